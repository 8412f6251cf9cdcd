namespace Korva.Utilites;

// State of the three quest slots, numbered from 1. Another number logs an error and gives a value that means nothing.
partial class DataMgr
{
    PlayerDailyQuestInfo DailyQuests => records.Single<PlayerDailyQuestInfo>();

    public bool GetDailyQuest(int n) => n is >= 1 and <= 3 && Pick(n, ref DailyQuests.sdq1, ref DailyQuests.sdq2, ref DailyQuests.sdq3) != 0;
    public string GetDailyQuestText(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqt1, ref DailyQuests.dqt2, ref DailyQuests.dqt3) : "";
    public string GetDailyQuestDescription(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqd1, ref DailyQuests.dqd2, ref DailyQuests.dqd3) : "";
    public int GetDailyQuestCount(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqc1, ref DailyQuests.dqc2, ref DailyQuests.dqc3) : -1;
    public int GetDailyQuestReward(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqr1, ref DailyQuests.dqr2, ref DailyQuests.dqr3) : -1;

    public DailyQuest GetDailyQuestImage(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqi1, ref DailyQuests.dqi2, ref DailyQuests.dqi3) : DailyQuest.none;

    public void SetDailyQuestImage(int n, DailyQuest image)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.dqi1, ref DailyQuests.dqi2, ref DailyQuests.dqi3) = image;
    }

    public int GetDailyQuestCurrentCount(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqcc1, ref DailyQuests.dqcc2, ref DailyQuests.dqcc3) : -1;

    public void SetDailyQuestCurrentCount(int n, int count)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.dqcc1, ref DailyQuests.dqcc2, ref DailyQuests.dqcc3) = count;
    }

    /// <summary>The progress that the quest window showed last.</summary>
    public int GetDailyQuestOldCurrentCount(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqocc1, ref DailyQuests.dqocc2, ref DailyQuests.dqocc3) : -1;

    public void SetDailyQuestOldCurrentCount(int n, int count)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.dqocc1, ref DailyQuests.dqocc2, ref DailyQuests.dqocc3) = count;
        SaveData();
    }

    /// <summary>Counted in the running level, not yet in the quest.</summary>
    public int GetDailyNotCompleteCount(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.ncc1, ref DailyQuests.ncc2, ref DailyQuests.ncc3) : -1;

    public void SetDailyQuestNotCompleteCount(int n, int count)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.ncc1, ref DailyQuests.ncc2, ref DailyQuests.ncc3) = count;
    }

    public int GetDailyQuestCompleteTierCount(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.dqctc1, ref DailyQuests.dqctc2, ref DailyQuests.dqctc3) : -1;

    public void SetDailyQuestCompleteTierCount(int n, int count)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.dqctc1, ref DailyQuests.dqctc2, ref DailyQuests.dqctc3) = count;
    }

    public bool GetDailyQuestTierComplete(int n) => IsQuestSlot(n) && Pick(n, ref DailyQuests.tc1, ref DailyQuests.tc2, ref DailyQuests.tc3) != 0;

    public void SetDailyQuestTierComplete(int n, bool complete)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.tc1, ref DailyQuests.tc2, ref DailyQuests.tc3) = complete ? 1 : 0;
    }

    public bool GetDailyQuestNew(int n) => IsQuestSlot(n) && Pick(n, ref DailyQuests.ndq1, ref DailyQuests.ndq2, ref DailyQuests.ndq3) != 0;

    public void SetDailyQuestNew(int n, bool is_new)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.ndq1, ref DailyQuests.ndq2, ref DailyQuests.ndq3) = is_new ? 1 : 0;
    }

    public bool GetDailyQuestRewardGet(int n) => IsQuestSlot(n) && Pick(n, ref DailyQuests.dqrg1, ref DailyQuests.dqrg2, ref DailyQuests.dqrg3) != 0;

    public void SetDailyQuestRewardGet(int n, bool taken)
    {
        if (IsQuestSlot(n)) Pick(n, ref DailyQuests.dqrg1, ref DailyQuests.dqrg2, ref DailyQuests.dqrg3) = taken ? 1 : 0;
    }

    public bool GetTutorialDailyQuestState(int n) =>
        IsQuestSlot(n, "Invalid tutorial quest number: ") && Pick(n, ref DailyQuests.tdq1, ref DailyQuests.tdq2, ref DailyQuests.tdq3) != 0;

    public void CompleteTutorialDailyQuest(int n)
    {
        if (IsQuestSlot(n, "Invalid tutorial quest number: ")) Pick(n, ref DailyQuests.tdq1, ref DailyQuests.tdq2, ref DailyQuests.tdq3) = 1;
    }

    public string GetFirstDailyQuestDescription(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.fqd1, ref DailyQuests.fqd2, ref DailyQuests.fqd3) : "";
    public string GetSecondDailyQuestDescription(int n) => IsQuestSlot(n) ? Pick(n, ref DailyQuests.sqd1, ref DailyQuests.sqd2, ref DailyQuests.sqd3) : "";

    public void SetFirstDailyQuestDescription(int n, string text)
    {
        if (n is >= 1 and <= 3) Pick(n, ref DailyQuests.fqd1, ref DailyQuests.fqd2, ref DailyQuests.fqd3) = text;
    }

    public void SetSecondDailyQuestDescription(int n, string text)
    {
        if (n is >= 1 and <= 3) Pick(n, ref DailyQuests.sqd1, ref DailyQuests.sqd2, ref DailyQuests.sqd3) = text;
    }

    /// <summary>Empties a slot for the next quest.</summary>
    public void SetDailyQuestNotComplete(int n)
    {
        if (!IsQuestSlot(n)) return;

        Pick(n, ref DailyQuests.sdq1, ref DailyQuests.sdq2, ref DailyQuests.sdq3) = 0;
        Pick(n, ref DailyQuests.dqcc1, ref DailyQuests.dqcc2, ref DailyQuests.dqcc3) = 0;
    }

    static ref T Pick<T>(int n, ref T first, ref T second, ref T third)
    {
        if (n == 1) return ref first;
        if (n == 2) return ref second;
        return ref third;
    }

    static bool IsQuestSlot(int n, string complaint = "Invalid quest number: ")
    {
        if (n is >= 1 and <= 3) return true;

        App.Log.Error(complaint + n);
        return false;
    }
}

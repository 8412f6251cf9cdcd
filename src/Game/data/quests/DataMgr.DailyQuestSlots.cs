/*
 * Lets the rest of DataMgr reach a quest slot by its number without knowing how the slot stores
 * its values. The accessors, GetDailyQuest aside, go through the lookup QuestSlot, which returns
 * an element of QuestSlots, or logs and returns null. A getter turns that null into a fallback
 * such as an empty text, -1 or false, and a setter then does nothing. Saving is left to the
 * caller, except in SetDailyQuestOldCurrentCount.
 */
namespace Korva.Utilites;

// The quest slots, counted from 1. Any other number logs an error and gives a meaningless value.
partial class DataMgr
{
    /// <summary>
    /// Slot n has to stand at index n - 1, because the lookups here count on it.
    /// </summary>
    public QuestSlot[] QuestSlots { get; }

    PlayerDailyQuestInfo DailyQuests => records.Single<PlayerDailyQuestInfo>();

    /// <summary>
    /// Checks the range itself, so a wrong number is simply false and logs nothing.
    /// </summary>
    public bool GetDailyQuest(int n) => n is >= 1 and <= QuestRules.Slots && QuestSlots[n - 1].IsActive;
    public string GetDailyQuestText(int n) => QuestSlot(n)?.Type ?? "";
    public string GetDailyQuestDescription(int n) => QuestSlot(n)?.Key ?? "";
    /// <summary>
    /// An emptied slot still tells the count of its last quest; -1 stands for a wrong number.
    /// </summary>
    public int GetDailyQuestCount(int n) => QuestSlot(n)?.Count ?? -1;
    public int GetDailyQuestReward(int n) => QuestSlot(n)?.Reward ?? -1;
    public DailyQuest GetDailyQuestImage(int n) => QuestSlot(n)?.Image ?? DailyQuest.none;
    public void SetDailyQuestImage(int n, DailyQuest image) => QuestSlot(n)?.Image = image;
    public int GetDailyQuestCurrentCount(int n) => QuestSlot(n)?.Done ?? -1;
    public void SetDailyQuestCurrentCount(int n, int count) => QuestSlot(n)?.Done = count;
    public int GetDailyQuestOldCurrentCount(int n) => QuestSlot(n)?.Shown ?? -1;

    public void SetDailyQuestOldCurrentCount(int n, int count)
    {
        QuestSlot(n)?.Shown = count;
        SaveData();
    }

    public int GetDailyNotCompleteCount(int n) => QuestSlot(n)?.Pending ?? -1;
    public void SetDailyQuestNotCompleteCount(int n, int count) => QuestSlot(n)?.Pending = count;
    public int GetDailyQuestCompleteTierCount(int n) => QuestSlot(n)?.Rounds ?? -1;
    public void SetDailyQuestCompleteTierCount(int n, int count) => QuestSlot(n)?.Rounds = count;
    public bool GetDailyQuestTierComplete(int n) => QuestSlot(n)?.IsOver ?? false;
    public void SetDailyQuestTierComplete(int n, bool complete) => QuestSlot(n)?.IsOver = complete;
    public bool GetDailyQuestNew(int n) => QuestSlot(n)?.IsNew ?? false;
    public void SetDailyQuestNew(int n, bool isNew) => QuestSlot(n)?.IsNew = isNew;
    /// <summary>
    /// Here n is the number of a chest: TakeQuestChest opens the first one for which this is false.
    /// </summary>
    public bool GetDailyQuestRewardGet(int n) => QuestSlot(n)?.IsChestTaken ?? false;
    public void SetDailyQuestRewardGet(int n, bool taken) => QuestSlot(n)?.IsChestTaken = taken;
    public bool GetTutorialDailyQuestState(int n) => QuestSlot(n, "Invalid tutorial quest number: ")?.IsLearnt ?? false;
    public void CompleteTutorialDailyQuest(int n) => QuestSlot(n, "Invalid tutorial quest number: ")?.IsLearnt = true;
    public string GetFirstDailyQuestDescription(int n) => QuestSlot(n)?.First ?? "";
    public void SetFirstDailyQuestDescription(int n, string text) => QuestSlot(n)?.First = text;
    public string GetSecondDailyQuestDescription(int n) => QuestSlot(n)?.Second ?? "";
    public void SetSecondDailyQuestDescription(int n, string text) => QuestSlot(n)?.Second = text;

    /// <summary>Empties a slot for the next quest.</summary>
    public void SetDailyQuestNotComplete(int n)
    {
        // The key stays, so that the next draw can avoid it. SetDailyQuest fills inactive slots
        // alone, so the flag is what lets a new quest in.
        if (QuestSlot(n) is { } slot) (slot.IsActive, slot.Done) = (false, 0);
    }

    QuestSlot? QuestSlot(int n, string complaint = "Invalid quest number: ")
    {
        if (n is >= 1 and <= QuestRules.Slots) return QuestSlots[n - 1];

        App.Log.Error(complaint + n);
        return null;
    }
}

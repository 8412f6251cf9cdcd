namespace Korva.Utilites;

partial class DataMgr
{
    public const int RewardOfEachPlace = 50; // coins

    public sealed record Quest(string Tier, string QuestType, string QuestDescription, int Count, int Reward, DailyQuest Image)
    {
        public void DisplayQuest() => CDebug.LogFormat("Tier: {0}, QuestType: {1}, Description: {2}, Count: {3}, Reward: {4}, Image: {5}",
            Tier, QuestType, QuestDescription, Count, Reward, Image);
    }

    public void AddQuest(Quest quest) => quests.Add(quest);
    public Quest? GetRandomQuestByTier(string tier, string last, string first) => quests.DrawQuest(tier, last, first);
    public void GetDailyQuestRewardData(out PlayerItemType[] types, out int[] amounts) => quests.DrawPrize(out types, out amounts);

    /// <summary>Draws a quest for each slot that has none.</summary>
    public void SetDailyQuest()
    {
        quests.Collect();
        AssignRandomQuestForTier("1", 1);
        AssignRandomQuestForTier("2", 2);
        AssignRandomQuestForTier("3", 3);
        SaveData();
    }

    public void AssignRandomQuestForTier(string tier, int slot)
    {
        if (GetDailyQuest(slot) || GetDailyQuestTierComplete(slot)) return;
        if (GetTutorStart()) AssignTutorialQuests(slot);
        else if (GetRandomQuestByTier(tier, GetDailyQuestDescription(slot), GetFirstDailyQuestDescription(slot)) is { } quest) PutQuest(slot, quest);
        else App.Log.Warning($"No random quest available for Tier {tier}.");
    }

    public void AssignTutorialQuests(int slot)
    {
        if (GetTutorStart() && QuestBook.OfLesson(slot, GetDailyQuestCompleteTierCount(slot)) is { } quest) PutQuest(slot, quest);
        else App.Log.Error($"No quest assigned for Tier {slot}. Conditions not met.");
        SaveData();
    }

    /// <summary>Puts a quest into an empty slot; later places pay more for it.</summary>
    public void SetDailyQuest(int slot, bool active, string tier, string type, string description, int count, int reward, DailyQuest image)
    {
        if (!IsQuestSlot(slot) || GetDailyQuest(slot)) return;

        var row = DailyQuests;
        Pick(slot, ref row.sdq1, ref row.sdq2, ref row.sdq3) = active ? 1 : 0;
        Pick(slot, ref row.dqt1, ref row.dqt2, ref row.dqt3) = type;
        Pick(slot, ref row.dqd1, ref row.dqd2, ref row.dqd3) = description;
        Pick(slot, ref row.dqc1, ref row.dqc2, ref row.dqc3) = count;
        Pick(slot, ref row.dqr1, ref row.dqr2, ref row.dqr3) = reward + GetPlayerLoc() * RewardOfEachPlace;
        Pick(slot, ref row.dqi1, ref row.dqi2, ref row.dqi3) = image;
        SaveData();
    }

    void PutQuest(int slot, Quest quest) =>
        SetDailyQuest(slot, true, quest.Tier, quest.QuestType, quest.QuestDescription, quest.Count, quest.Reward, quest.Image);
}

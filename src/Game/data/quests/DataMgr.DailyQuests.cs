/*
 * Chooses quests and puts them into the slots. SetDailyQuest without arguments refreshes the quest
 * book, then tries each tier; AssignRandomQuestForTier takes a lesson quest or a random one, and
 * PutQuest hands it to the long SetDailyQuest, which writes the slot and saves. A slot that is
 * occupied or over for today is passed by, so asking again doesn't disturb a running quest.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    public sealed record Quest(string Tier, string QuestType, string QuestDescription, int Count, int Reward, DailyQuest Image)
    {
        public void DisplayQuest() => CDebug.LogFormat("Tier: {0}, QuestType: {1}, Description: {2}, Count: {3}, Reward: {4}, Image: {5}",
            Tier, QuestType, QuestDescription, Count, Reward, Image);
    }

    public void AddQuest(Quest quest) => quests.Add(quest);
    /// <summary>
    /// Null when the tier has no quest that the player can do; last and first are keys to avoid
    /// while there are others.
    /// </summary>
    public Quest? GetRandomQuestByTier(string tier, string last, string first) => quests.DrawQuest(tier, last, first);
    public void GetDailyQuestRewardData(out PlayerItemType[] types, out int[] amounts) => quests.DrawPrize(out types, out amounts);

    /// <summary>Draws a quest for each slot that has none.</summary>
    public void SetDailyQuest()
    {
        // Has to come before the draws, which see just what the book has collected.
        quests.Collect();
        AssignRandomQuestForTier("1", 1);
        AssignRandomQuestForTier("2", 2);
        AssignRandomQuestForTier("3", 3);
        SaveData();
    }

    public void AssignRandomQuestForTier(string tier, int slot)
    {
        if (GetDailyQuest(slot) || GetDailyQuestTierComplete(slot)) return;
        // An empty slot still holds its last key, which is why it can be passed on here as the one
        // to avoid.
        if (GetTutorStart()) AssignTutorialQuests(slot);
        else if (GetRandomQuestByTier(tier, GetDailyQuestDescription(slot), GetFirstDailyQuestDescription(slot)) is { } quest) PutQuest(slot, quest);
        else App.Log.Warning($"No random quest available for Tier {tier}.");
    }

    public void AssignTutorialQuests(int slot)
    {
        // The finished rounds choose the quest: slot 2 gets the black cards at 0 and the saved
        // cards at 1; from 2 on there is none and the error is logged.
        if (GetTutorStart() && QuestBook.OfLesson(slot, GetDailyQuestCompleteTierCount(slot)) is { } quest) PutQuest(slot, quest);
        else App.Log.Error($"No quest assigned for Tier {slot}. Conditions not met.");
        SaveData();
    }

    /// <summary>Puts a quest into an empty slot, where it begins at nothing.</summary>
    public void SetDailyQuest(int slot, bool active, string tier, string type, string description, int count, int reward, DailyQuest image)
    {
        // An occupied slot or a wrong number ends it here. Pass the reward as the table has it,
        // since the place is added below: 200 in place 2 is stored as 300.
        if (QuestSlot(slot) is not { IsActive: false } free) return;

        (free.IsActive, free.Type, free.Key) = (active, type, description);
        (free.Count, free.Reward, free.Image) = (count, QuestBook.Pay(reward, GetPlayerLoc()), image);
        free.Done = free.Shown = free.Pending = 0;
        SaveData();
    }

    /// <summary>For developers: this quest takes the place of what the day has drawn.</summary>
    /// <returns>false when the table doesn't have it.</returns>
    public bool AskForQuest(string key)
    {
        if (Array.Find(tables.Get<CSVDailyQuestData>(), row => row.questdescripions == key) is not { } row) return false;
        // A tier that matches no slot's number falls back to the first slot.
        var slot = Array.Find(QuestSlots, slot => row.Tier == slot.Number.ToString(GameCulture.Numbers)) ?? QuestSlots[0];
        // Both flags must go first: SetDailyQuest refuses an active slot, and a quest in a slot
        // that is over could not be finished.
        slot.IsActive = slot.IsOver = false;
        SetDailyQuest(slot.Number, true, row.Tier, row.questtype, key, row.count, row.reward, row.image);
        return true;
    }

    void PutQuest(int slot, Quest quest) =>
        SetDailyQuest(slot, true, quest.Tier, quest.QuestType, quest.QuestDescription, quest.Count, quest.Reward, quest.Image);
}

namespace Korva.Utilites;

partial class DataMgr
{
    const int BetX2Level = 23, BetX4Level = 27; // the bets open with these levels
    const int RewardOfEachPlace = 50; // coins

    public sealed record Quest(string Tier, string QuestType, string QuestDescription, int Count, int Reward, DailyQuest Image)
    {
        public void DisplayQuest() => CDebug.LogFormat("Tier: {0}, QuestType: {1}, Description: {2}, Count: {3}, Reward: {4}, Image: {5}",
            Tier, QuestType, QuestDescription, Count, Reward, Image);
    }

    readonly Dictionary<string, List<Quest>> questsByTier = [];
    readonly List<int> usedRewards = []; // columns of the chest that were drawn since it was last refilled

    /// <summary>Draws a quest for each slot that has none.</summary>
    public void SetDailyQuest()
    {
        questsByTier.Clear();
        foreach (var row in GetCSVTable<CSVDailyQuestData>())
            if (IsQuestPossible(row.questdescripions))
                AddQuest(new Quest(row.Tier, row.questtype, row.questdescripions, row.count, row.reward, row.image));

        AssignRandomQuestForTier("1", 1);
        AssignRandomQuestForTier("2", 2);
        AssignRandomQuestForTier("3", 3);
        SaveData();
    }

    public void AddQuest(Quest quest)
    {
        if (!questsByTier.TryGetValue(quest.Tier, out var quests)) questsByTier[quest.Tier] = quests = [];
        quests.Add(quest);
    }

    /// <summary>Not the quest of yesterday again, nor the very first one, unless the tier has no other.</summary>
    public Quest? GetRandomQuestByTier(string tier, string last, string first)
    {
        if (!questsByTier.TryGetValue(tier, out var quests) || quests.Count == 0)
        {
            App.Log.Warning($"No quests available for tier: {tier}");
            return null;
        }
        var fresh = quests.FindAll(quest => quest.QuestDescription != last && quest.QuestDescription != first);
        if (fresh.Count == 0)
        {
            App.Log.Warning($"No new quests available for tier: {tier}, falling back to original list.");
            fresh = quests;
        }
        return fresh[Draw(0, fresh.Count)];
    }

    public void AssignRandomQuestForTier(string tier, int slot)
    {
        if (GetTutorStart())
        {
            AssignTutorialQuests(slot);
            return;
        }

        // the player's level may have gone down since the quests were collected
        if (questsByTier.TryGetValue(tier, out var quests)) quests.RemoveAll(quest => !IsQuestPossible(quest.QuestDescription));
        var quest = GetRandomQuestByTier(tier, GetDailyQuestDescription(slot), GetFirstDailyQuestDescription(slot));
        if (quest == null) App.Log.Warning($"No random quest available for Tier {tier}.");
        else SetDailyQuest(slot, true, tier, quest.QuestType, quest.QuestDescription, quest.Count, quest.Reward, quest.Image);
    }

    /// <summary>The lesson gives two fixed quests in each slot, one after the other.</summary>
    public void AssignTutorialQuests(int slot)
    {
        var target = GetDailyQuestCount(slot); // of the quest before it
        var quest = (GetTutorStart() ? GetDailyQuestCompleteTierCount(slot) : -1, slot) switch
        {
            (0, 1) => new Quest("1", "passing_levels", QuestKey.WinLevels, 1, 200, DailyQuest.DQ_Win),
            (0, 2) => new Quest("2", "collecting_cards", QuestKey.BlackCards, 5, 300, DailyQuest.DQ_Collect_Black),
            (0, 3) => new Quest("3", "collecting_combo", QuestKey.Series, 1, 400, DailyQuest.DQ_Collect_Series),
            (1, 1) => new Quest("1", "collecting_cards", QuestKey.Jacks, 1, 200, DailyQuest.DQ_J),
            (1, 2) => new Quest("2", "save_card", QuestKey.SavedCards, target, 300, DailyQuest.DQ_Save),
            (1, 3) => new Quest("3", "use_bonus", QuestKey.UseExtraCards, target, 400, DailyQuest.DQ_Plus5),
            _ => null,
        };
        if (quest == null) App.Log.Error($"No quest assigned for Tier {slot}. Conditions not met.");
        else SetDailyQuest(slot, true, quest.Tier, quest.QuestType, quest.QuestDescription, quest.Count, quest.Reward, quest.Image);
        SaveData();
    }

    /// <summary>Puts a quest into an empty slot; later places pay more for it.</summary>
    public void SetDailyQuest(int slot, bool active, string tier, string type, string description, int count, int reward, DailyQuest image)
    {
        if (!IsQuestSlot(slot) || GetDailyQuest(slot)) return;

        var quests = DailyQuests;
        Pick(slot, ref quests.sdq1, ref quests.sdq2, ref quests.sdq3) = active ? 1 : 0;
        Pick(slot, ref quests.dqt1, ref quests.dqt2, ref quests.dqt3) = type;
        Pick(slot, ref quests.dqd1, ref quests.dqd2, ref quests.dqd3) = description;
        Pick(slot, ref quests.dqc1, ref quests.dqc2, ref quests.dqc3) = count;
        Pick(slot, ref quests.dqr1, ref quests.dqr2, ref quests.dqr3) = reward + GetPlayerLoc() * RewardOfEachPlace;
        Pick(slot, ref quests.dqi1, ref quests.dqi2, ref quests.dqi3) = image;
        SaveData();
    }

    /// <summary>What the chest gives: each of its six rewards once, before any comes again.</summary>
    public void GetDailyQuestRewardData(out PlayerItemType[] types, out int[] amounts)
    {
        if (usedRewards.Count > 5) usedRewards.Clear();
        int column;
        do column = Draw(1, 7);
        while (usedRewards.Contains(column));
        usedRewards.Add(column);

        ReadReward(RowOfLocation<CSVDailyQuestReward>()?.Rewards[column - 1] ?? "", out types, out amounts);
        CDebug.LogFormat("REWARD: {0}, type: {1}, value: {2}", column, string.Join(',', types), string.Join(',', amounts));
    }

    bool IsQuestPossible(string description) => description switch
    {
        QuestKey.WinAtBetX2 => GetPlayerWinLevel() + 1 >= BetX2Level,
        QuestKey.WinAtBetX4 => GetPlayerWinLevel() + 1 >= BetX4Level,
        _ => true,
    };
}

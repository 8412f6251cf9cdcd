using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>Draws the quests of the day, one for each of three tiers, and what their chest gives.</summary>
public sealed class QuestBook(PlayerTables records, GameTables tables)
{
    const int Prizes = 6;
    const int MoreInEachPlace = 50; // coins

    readonly Dictionary<string, List<DataMgr.Quest>> byTier = [];
    readonly List<int> drawnPrizes = []; // columns of the chest that were drawn since it was last refilled

    /// <summary>Reads the quests that the player can do by now.</summary>
    public void Collect()
    {
        byTier.Clear();
        foreach (var row in tables.Get<CSVDailyQuestData>())
            if (IsPossible(row.questdescripions)) Add(new(row.Tier, row.questtype, row.questdescripions, row.count, row.reward, row.image));
    }

    /// <summary>What a quest gives: more in each later place.</summary>
    public static int Pay(int reward, int place) => reward + place * MoreInEachPlace;

    public void Add(DataMgr.Quest quest)
    {
        if (!byTier.TryGetValue(quest.Tier, out var quests)) byTier[quest.Tier] = quests = [];
        quests.Add(quest);
    }

    /// <summary>Draws neither the slot's last quest again nor the one it began the day with, unless the tier has no other.</summary>
    public DataMgr.Quest? DrawQuest(string tier, string last, string first)
    {
        var quests = GetChoice(tier, last, first);
        return quests.Count == 0 ? null : quests[Draw(0, quests.Count)];
    }

    public List<DataMgr.Quest> GetChoice(string tier, string last, string first)
    {
        // the player's level may have gone down since the quests were collected
        if (!byTier.TryGetValue(tier, out var all) || all.FindAll(quest => IsPossible(quest.QuestDescription)) is not { Count: > 0 } quests)
        {
            App.Log.Warning($"No quests available for tier: {tier}");
            return [];
        }
        var fresh = quests.FindAll(quest => quest.QuestDescription != last && quest.QuestDescription != first);
        if (fresh.Count == 0)
        {
            App.Log.Warning($"No new quests available for tier: {tier}, falling back to original list.");
            fresh = quests;
        }
        return fresh;
    }

    /// <summary>The lesson gives two fixed quests in each slot, one after the other.</summary>
    /// <param name="done">How many of them the player has finished.</param>
    public static DataMgr.Quest? OfLesson(int slot, int done) => (done, slot) switch
    {
        (0, 1) => new("1", "passing_levels", QuestKey.WinLevels, 1, 200, DailyQuest.DQ_Win),
        (0, 2) => new("2", "collecting_cards", QuestKey.BlackCards, 5, 300, DailyQuest.DQ_Collect_Black),
        (0, 3) => new("3", "collecting_combo", QuestKey.Series, 1, 400, DailyQuest.DQ_Collect_Series),
        (1, 1) => new("1", "collecting_cards", QuestKey.Jacks, 1, 200, DailyQuest.DQ_J),
        (1, 2) => new("2", "save_card", QuestKey.SavedCards, 3, 300, DailyQuest.DQ_Save),
        (1, 3) => new("3", "use_bonus", QuestKey.UseExtraCards, 2, 400, DailyQuest.DQ_Plus5),
        _ => null,
    };

    /// <summary>What the chest gives: each of its six prizes once, before any comes again.</summary>
    public void DrawPrize(out PlayerItemType[] types, out int[] amounts)
    {
        if (drawnPrizes.Count >= Prizes) drawnPrizes.Clear();
        int column;
        do column = Draw(0, Prizes);
        while (drawnPrizes.Contains(column));
        drawnPrizes.Add(column);

        DailyBonusBook.ReadReward(tables.RowOfPlace<CSVDailyQuestReward>(records.General.play_location)?.Rewards[column] ?? "",
            "Daily quest bonus type array and value array do not match", out types, out amounts);
        CDebug.LogFormat("REWARD: {0}, type: {1}, value: {2}", column + 1, string.Join(',', types), string.Join(',', amounts));
    }

    bool IsPossible(string key) => key switch
    {
        QuestKey.WinAtBetX2 => records.General.player_level + 1 >= LevelEntrance.BetX2Level,
        QuestKey.WinAtBetX4 => records.General.player_level + 1 >= LevelEntrance.BetX4Level,
        _ => true,
    };
}

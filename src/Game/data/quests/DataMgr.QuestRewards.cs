using static QuestRules;

namespace Korva.Utilites;

// What finished quests and their chests give, each in one step.
partial class DataMgr
{
    const int ChestWithoutTable = 500, CoinsOfTheLesson = 1800;

    /// <summary>A finished quest waits in the book for its coins, and the player knows the book.</summary>
    public bool IsQuestToBePaid => GetPlayerWinLevel() > WinsBeforeBook
        && (GetTutorStart() ? GetDailyQuestCompleteCount() < QuestsOfTheLesson
            : GetDailyQuestCompleteCount() < QuestsOfADay && GetDailyQuestTutorCompleteCount() != QuestsOfTheLesson)
        && Array.Exists(QuestSlots, IsQuestDone);

    static bool IsQuestDone(QuestSlot slot) => slot is { IsActive: true, IsOver: false } && slot.Done >= slot.Count;

    /// <summary>Pays for a quest that has reached its count, puts the next one of its tier into the slot, and saves.</summary>
    /// <returns>The coins; 0 while there is still something to do.</returns>
    public int FinishDailyQuest(int slot) => QuestSlot(slot) is { } done ? Finish(done) : 0;

    int Finish(QuestSlot slot)
    {
        if (!IsQuestDone(slot)) return 0;

        var coins = slot.Reward;
        if (++slot.Rounds == 1)
        {
            slot.First = slot.Key;
            CompleteTutorialDailyQuest(1);
        }
        AddPlayerItem(PlayerItemType.coins, coins);
        SetDailyQuestCompleteCount(GetDailyQuestCompleteCount() + 1);
        (slot.IsActive, slot.Done, slot.Shown) = (false, 0, 0);
        if (slot.Rounds >= (GetTutorStart() ? RoundsOfTheLesson : RoundsOfADay)) slot.IsOver = true;
        else
        {
            quests.Collect();
            AssignRandomQuestForTier(slot.Number.ToString(GameCulture.Numbers), slot.Number);
            slot.IsNew = true;
        }
        SaveData();
        return coins;
    }

    /// <summary>Opens the first chest that enough finished quests have earned, and saves.</summary>
    /// <param name="chest">1 to 3; 0 when none is due.</param>
    public Dictionary<PlayerItemType, int> TakeQuestChest(out int chest)
    {
        var done = GetDailyQuestCompleteCount();
        chest = Enumerable.Range(1, Chests).FirstOrDefault(number => !GetDailyQuestRewardGet(number));
        if (chest == 0 || done < chest * QuestsOfAChest)
        {
            chest = 0;
            return [];
        }
        var goods = GetTutorStart() ? PrizeOfTheLesson(chest) : DrawPrize();
        purse.Add(goods);
        SetDailyQuestRewardGet(chest, true);
        if (GetTutorStart())
        {
            SetDailyQuestTutorCompleteCount(chest * QuestsOfAChest);
            if (chest == RoundsOfTheLesson) TutorStart(false);
        }
        SaveData();
        return goods;
    }

    /// <summary>Pays for what was done today, though nobody has opened the quest book since.</summary>
    public Dictionary<PlayerItemType, int> EndQuestDay()
    {
        Dictionary<PlayerItemType, int> goods = [];
        foreach (var slot in QuestSlots) Add(PlayerItemType.coins, Finish(slot));
        while (TakeQuestChest(out _) is { Count: > 0 } prize)
            foreach (var (item, count) in prize) Add(item, count);
        return goods;

        void Add(PlayerItemType item, int count)
        {
            if (count > 0) goods[item] = goods.GetValueOrDefault(item) + count;
        }
    }

    static Dictionary<PlayerItemType, int> PrizeOfTheLesson(int chest) => chest == 1
        ? new() { [PlayerItemType.free] = 1, [PlayerItemType.extra] = 1 }
        : new() { [PlayerItemType.undo] = 1, [PlayerItemType.free] = 1, [PlayerItemType.extra] = 1, [PlayerItemType.coins] = CoinsOfTheLesson };

    Dictionary<PlayerItemType, int> DrawPrize()
    {
        GetDailyQuestRewardData(out var types, out var amounts);
        return ToGoods(types, amounts, ChestWithoutTable);
    }
}

/// <summary>What a level does for the quests of the day. The first levels come before there are any.</summary>
public sealed partial class LevelBooks
{
    const int GreatStars = 3;

    void BookQuests()
    {
        if (dataMgr.IsCoreGameplay()) return;
        foreach (var (quest, count) in DeedsOfWin())
            if (count > 0) dailyQuestMgr.SetDailyQuest(quest, count);
        dailyQuestMgr.CompleteLevel(true);
        dataMgr.SetBuffInactive();
    }

    (string Quest, int Count)[] DeedsOfWin() =>
    [
        (QuestKey.WinInARow, 1),
        (QuestKey.WinLevel, 1),
        (QuestKey.WinLevels, 1),
        (QuestKey.Stars, gs.level_complete_star),
        (QuestKey.WinThreeStars, field.GetUserStarCount() >= GreatStars ? 1 : 0),
        (QuestKey.WinAtBetX2, gs.play_level_xbt is 2 or 4 ? 1 : 0),
        (QuestKey.WinAtBetX4, gs.play_level_xbt == 4 ? 1 : 0),
        (QuestKey.Coins, matchMgr.GetUserGameCoins() + matchMgr.GetLevelCoinsReward()),
        (QuestKey.SavedCards, field.GetUserEndDeckCard() > 0 ? 1 : 0),
    ];

    // What was gathered in a lost level doesn't count, and a series of wins starts again.
    static void BreakQuests()
    {
        dailyQuestMgr.CompleteLevel(false);
        if (dailyQuestMgr.GetProgressBeforeLevel(3) > 0 && dataMgr.GetDailyQuestDescription(3) == QuestKey.WinInARow)
        {
            CDebug.Log($"Count: {dataMgr.GetDailyQuestCurrentCount(3)}");
            dataMgr.SetDailyQuestCurrentCount(3, 0);
        }
        if (dataMgr.GetDailyQuestDescription(2) == QuestKey.WinLevel) dataMgr.SetDailyQuestNotComplete(2);
    }
}

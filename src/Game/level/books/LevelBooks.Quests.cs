/// <summary>What a level does for the quests of the day. The first levels come before there are any.</summary>
public sealed partial class LevelBooks
{
    const int GreatStars = 3;

    void BookQuests()
    {
        if (dataMgr.IsCoreGameplay()) return;
        Add(QuestKey.WinInARow, 1);
        Add(QuestKey.WinLevel, 1);
        Add(QuestKey.WinLevels, 1);
        Add(QuestKey.Stars, gs.level_complete_star);
        Add(QuestKey.WinThreeStars, field.GetUserStarCount() >= GreatStars ? 1 : 0);
        Add(QuestKey.WinAtBetX2, gs.play_level_xbt is 2 or 4 ? 1 : 0);
        Add(QuestKey.WinAtBetX4, gs.play_level_xbt == 4 ? 1 : 0);
        Add(QuestKey.Coins, matchMgr.GetUserGameCoins() + matchMgr.GetLevelCoinsReward());
        Add(QuestKey.SavedCards, field.GetUserEndDeckCard() > 0 ? 1 : 0);
        dailyQuestMgr.CompleteLevel(true);
        dataMgr.SetBuffInactive();

        static void Add(string quest, int count)
        {
            if (count > 0) dailyQuestMgr.SetDailyQuest(quest, count);
        }
    }

    // What was gathered in a lost level doesn't count, and a row of wins begins anew.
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

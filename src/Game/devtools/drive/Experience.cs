namespace Mirelune.Drive;

/// <summary>Makes a new player one who has won some levels: with everything seen and learnt that lies on the way there.</summary>
public static class Experience
{
    /// <summary>Tips of the main screen and of the boosters, with the wins after which they are over.</summary>
    static readonly (int Won, int[] Tips)[] lessons =
    [
        (3, [1, 2, 3, 4, 5, 11, 12, 13, 14]), // the collection and the free coins
        (8, [7, 8]), // the slot machine
        (10, [1011, 1012, 1014]), // boosters
        (13, [46, 47, 48]), // quests
        (14, [42]), // the card of the day
        (15, [17, 18, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31, 32, 33, 34, 37, 40, 43, 44, 45]), // the salon and the piggy bank
        (26, [35, 36]), // bets
    ];

    /// <summary>Waits for the save and the dialogues, so that the rest of the start meets the experienced player.</summary>
    public static void GiveWhenLoaded(int won)
    {
        var events = WorldModelLocator.Need<EventMgr>();
        events.AddReceiver(null, EventMsgType.LoadingSettingsComplete, (_, _) => WorldModelLocator.Need<DataMgr>().SetGdprConfirm(true));
        var missing = 2;
        foreach (var type in new[] { EventMsgType.LoadLocalData, EventMsgType.DialogDataReady })
            events.AddReceiver(null, type, (_, _) =>
            {
                if (--missing == 0) Give(WorldModelLocator.Need<DataMgr>(), won);
            });
    }

    public static void Give(DataMgr data, int won)
    {
        while (data.GetPlayerWin() < won) WinLevel(data);
        foreach (var tips in lessons.Where(lesson => won >= lesson.Won).SelectMany(lesson => lesson.Tips))
        {
            data.SetCustomTipsActiveNoLastActive(tips);
            data.SetCustomTipsComplete(tips);
        }
        if (won >= 3) data.SetFreeCoinsStarted();
        if (won >= 13) data.CompleteTutor();
        data.SetXbetX2TutorState(won >= 22);
        data.SetXbetX4TutorState(won >= 26);
        data.SaveData();
    }

    static void WinLevel(DataMgr data)
    {
        var level = data.GetPlayerLevelInfo();
        if (level.change_level_type_index) data.AddPlayerLevelTypeIndex(level.level_num);
        foreach (var mechanic in data.GetTipsLevel(level.level_num)) data.SetLevelTipsComplete(mechanic);
        data.AddPlayerExtraIndex();
        data.AddPlayerTotalStartCount();
        data.OnLevelCounter(level);
        data.OnWinLevel();
        data.AddPlayerItem(PlayerItemType.coins, level.reward_level);
        data.AddPlayerItem(PlayerItemType.star, Math.Min(level.star_limit, 3));
        data.AddPlayerItem(PlayerItemType.crescent, level.crescent);
        if (level.change_level_index) data.AddPlayerLevelIndex();
        data.GrantSpins(data.GetPlayerWinLevel());
        if (data.IsEndPlacementSwitchToNext()) data.SetPlayerPlayLoc(data.GetPlayerLoc() + 1);
        HearDialogues(data);
    }

    static void HearDialogues(DataMgr data)
    {
        if (data.GetDialogBeforeLevelStart(data.GetPlayerWin(), out var before)) data.SetDialogComplete(before);
        if (data.GetDialogAfterLevelComplete(data.GetPlayerWin(), out var after)) data.SetDialogComplete(after);
        if (data.GetDialogOnLocationStart(data.GetPlayerLoc(), out var place)) data.SetDialogComplete(place);
    }
}

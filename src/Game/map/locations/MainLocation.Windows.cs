/// <summary>
/// What opens by itself when the map has nothing else to do: the first thing that is due, and the way on to the next place when nothing is.
/// Payments, offers, the daily bonus, the question for a rating, the salon's opening and the piggy bank will join them with their windows;
/// until then nothing waits for them and nothing counts as seen.
/// </summary>
public sealed partial class MainLocation
{
    bool is_jingle_sound;

    public override void OnUpdate()
    {
        if (!matchMgr.IsGameStarted() && IsReadyToDefaultWnd()) ShowDefaultWindows();
    }

    /// <returns>true when something has opened.</returns>
    public bool ShowDefaultWindows()
    {
        if (ShowReward() || ShowGift() || CheckLocStartPlayDialog() || ActivateCustomTips() || Activate014Tips() || Activate05Tips() || GoToNextPlace())
            return true;

        if (locMgr.IsUpdatePlayerWin())
        {
            wndMgr.GetWindowObj<MainPanel>()?.SetPlayerLevelText();
            locMgr.ClearUpdatePlayerWin();
        }
        if (is_jingle_sound) return false;
        is_jingle_sound = true;
        soundMgr.SendWwiseEvent(WwiseName.jingle_new_game_location, 0);
        return false;
    }

    bool IsReadyToDefaultWnd() => acttype == LocActType.show && interactiveState == InteractiveState.start
        && !locMgr.IsCameraScroll() && !wndMgr.IsAnyActWndExists() && !wndMgr.IsWndExists(WndActType.close)
        && !wndMgr.IsWndActiveExists(WndType.tips) && !wndMgr.IsCoinsToMainPanel() && !matchMgr.IsBisyGame();

    bool ShowReward()
    {
        var slot = wndMgr.IsSlotReward();
        if (!slot && !wndMgr.IsDailyQuestReward()) return false;
        // each kind takes its own rewards, or they would be shown again and again
        if (wndMgr.ShowWndIfNotExists<Reward>(WndType.window, out var window) && window is not null)
            window.reward_type = slot ? RewardWndType.slot : RewardWndType.daily_quest;
        return true;
    }

    bool ShowGift()
    {
        if (dataMgr.GetGiftCount() <= 0) return false;
        wndMgr.ShowWndIfNotExists<Gift>(WndType.window, out _);
        return true;
    }

    bool CheckLocStartPlayDialog() =>
        (dataMgr.GetDialogOnLocationStart(loc_index, out var dialog) || dataMgr.GetDialogOnLocationStartAfterSeance(loc_index, out dialog))
        && ShowBaloon(dialog);

    bool CheckStartAfterPlayDialog() =>
        (dataMgr.GetDialogAfterLevelCompleteActive(out var dialog) || dataMgr.GetDialogTLEAfterLevelCompleteActive(out dialog))
        && ShowBaloon(dialog);

    public bool ShowBaloon(DialogWrapData? dialog)
    {
        if (dialog is null || !locMgr.CanFollow(dialog)) return false;
        wndMgr.CreateWindow<Baloon>(dialog.GetWndType()).SetDialogData(dialog);
        dataMgr.SetDialogComplete(dialog);
        dataMgr.SaveData();
        return true;
    }

    bool GoToNextPlace()
    {
        if (!locMgr.IsSwitchToNextLocation()) return false;
        var place = dataMgr.GetPlayerLoc();
        if (downloadMgr.IsLocFilesReadyExistsInfo(place)) locMgr.StartNextLocation(place, false);
        // its files are still on their way: their window leads on when they have come, and lets the player stay when they don't
        else wndMgr.CreateWindow<DownloadContent>(WndType.window).SetDownloadLocItem(place, DownloadContent.StartType.change_location_with_play);
        locMgr.ClearSwitchToNextStageLocation();
        return true;
    }
}

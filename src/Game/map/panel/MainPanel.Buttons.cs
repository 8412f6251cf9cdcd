// What the buttons do. The template calls these methods by name.
public sealed partial class MainPanel
{
    /// <summary>Whether one of the panel's own windows may open now.</summary>
    public bool CanTopWndOpen() => !LocationMgr.IsToPointScroll() && !wndMgr.IsInteractiveMainPanel();

    public bool IsLocationActive() => locMgr.IsWaitAfterPlayStartLevel();

    /// <summary>
    /// The tap is dropped while a start is already under way, a window is open or asked for, coins
    /// are on their way to the counter, or a game has started. Otherwise a second entrance could
    /// open over the first.
    /// </summary>
    public void OnPlayFist() // sic: given name
    {
        if (!_btnplay.IsEmpty || IsLocationActive() || IsWindowOpen() || wndMgr.IsCoinsToMainPanel() || matchMgr.IsGameStarted()) return;
        LevelEntrance.Open();
        dataMgr.SecondsToMidnight(dataMgr.GetCurrentUnixTime());
    }

    public void OnStage()
    {
        // A number above 0 names a place that has to be downloaded first; 0 or less goes straight
        // on to the workshop.
        if (dataMgr.GetPlayerLoadLoc() is > 0 and var place)
        {
            wndMgr.CreateWindow<DownloadContent>(WndType.window).SetDownloadLocItem(place, DownloadContent.StartType.change_location_with_play);
            wndMgr.SetWndInteractable<MainPanel>(false); // a second tap must not ask again
        }
        else if (!locMgr.StartTaroLocation()) NotOpenYet.Tell();
    }

    public void OnStageInfo() => NotOpenYet.Tell();

    public void OnOptions() => NotOpenYet.Tell();

    /// <summary>
    /// The report goes out only for a tap that gets past the guard, and it sends the level index
    /// plus one, so index 0 is reported as 1.
    /// </summary>
    public void OnStore()
    {
        if (!CanTopWndOpen() || wndMgr.IsCoinsToMainPanel()) return;
        NotOpenYet.Tell();
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DOpenStore(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, "Map", "other",
            dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetLastCardOpenPeaceAnalyticNum(),
            dataMgr.GetPlayerStarTarotDelta(), dataMgr.GetPlayerPurchaseUserCategory());
    }

    public void OnTeam()
    {
        if (wndMgr.IsCoinsToMainPanel()) return;
        NotOpenYet.Tell();
        analyticMgr.D2DTeamAction("Open_icon");
    }

    public void OnTop() => NotOpenYet.Tell();

    public void OnJokerStore() => NotOpenYet.Tell();

    public void OnSlot()
    {
        // IsSlotOpen needs the lesson to be active and at least one chip. With 0 chips the bubble
        // names the next slot machine level.
        if (IsSlotOpen) NotOpenYet.Tell();
        else bubbles.Show(slot_bubble, string.Format(LocalizationUtility.Get("slot_end"), dataMgr.GetNextSlotMachineLevel()));
    }

    public void OnSalon()
    {
        if (!locMgr.StartSalonLocation()) NotOpenYet.Tell();
    }

    public void OnOffer1() => NotOpenYet.Tell();

    public void OnOffer2() => NotOpenYet.Tell();

    public void OnOffer3() => NotOpenYet.Tell();

    public void OnOffer4() => NotOpenYet.Tell();

    public void OnPiggiBank() => NotOpenYet.Tell(); // sic

    public void OnFeeCoins() // sic
    {
        // The waiting time has run out at 0 or below. The window also needs a map that is not
        // scrolling and no other window open or asked for.
        if (dataMgr.GetTimeToFreeCoins() <= 0 && CanTopWndOpen() && !IsWindowOpen()) wndMgr.CreateWindow<FreeCoins>(WndType.window);
    }

    public void OpenDailyQuest()
    {
        dataMgr.SecondsToMidnight(dataMgr.GetCurrentUnixTime());
        var isLessonDone = dataMgr.GetDailyQuestTutorCompleteCount() == LessonQuests;
        // The bubble needs the tutorial to be at rest, and then either exactly LessonQuests lesson
        // quests done or at least AllQuests of the ordinary ones. In all other cases the notice
        // comes.
        if (!dataMgr.GetTutorStart() && (isLessonDone || dataMgr.GetDailyQuestCompleteCount() >= AllQuests))
            bubbles.Show(quest_bubble, LocalizationUtility.Get("daily_quest_complete"));
        else NotOpenYet.Tell();
    }

    public void OnWipe() => NotOpenYet.Tell();

    /// <summary>
    /// A window that was asked for but is not active yet counts too, so two quick taps don't bring
    /// two windows.
    /// </summary>
    bool IsWindowOpen() => wndMgr.IsWndActiveExists(WndType.window) || wndMgr.IsWndAsked(WndType.window);
}

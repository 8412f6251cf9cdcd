/// <summary>What opens by itself when the map has nothing else to do.</summary>
public sealed partial class MainLocation
{
    const int WinsBeforeSalon = 3;

    bool isJingleSound;

    /// <summary>
    /// One row for each thing, the most urgent first: when it is due, and what opens it. The first row that answers true ends the round. A row
    /// answers false if something else may open beside it.
    /// </summary>
    bool OpenWhatIsDue() =>
        // rewards of the slot machine
        wndMgr.IsSlotReward() && Open<Reward>(static window => window.reward_type = RewardWndType.slot)
        // rewards of the daily quests
        || wndMgr.IsDailyQuestReward() && Open<Reward>(static window => window.reward_type = RewardWndType.daily_quest)
        // a payment that came late
        || PaymentDeferred.OpenIfDue()
        // the offers, and the shop for a sale of the server (let others open beside them)
        || ShowOffers()
        // progress that differs from the server's
        || dataMgr.IsNeedCopareData() && TellOfProgress()
        // gifts
        || dataMgr.GetGiftCount() > 0 && Open<Gift>()
        // what the player's part in the team's chest has earned
        || IsTeamChestReward() && Open<PlayerTeamChest>(static window => window.SetOpenAction(PlayerTeamChest.OpenAction.get_play_reward))
        // the daily bonus, unless it may turn out that the player has taken it elsewhere
        || dataMgr.IsDailyBonus() && !dataMgr.IsCopyUnderWay && Open<DailyBonus>(static _ => dataMgr.EnableTips014Show())
        // the first visits to the salon, unless a new place has its own word first, or it may turn out that the player has been there elsewhere
        || MayTeach && !IsGreetingDue && !dataMgr.IsCopyUnderWay && LeadToSalon()
        // dialogues and lessons need the map to themselves
        || wndMgr.IsWndAsked(WndType.window)
        // a dialogue: what a level has set off, when the game ended before it was told, and what begins a place
        || CheckStartAfterPlayDialog() || CheckLocStartPlayDialog()
        // lessons: one that waits, one for stars that lie idle, the first about the tarot cards
        || MayTeach && (ActivateCustomTips() || Activate014Tips() || Activate05Tips())
        // the quest book, when a level has finished a quest
        || IsQuestBookDue && Open<DailyQuestBriefing>()
        // the question for a rating
        || dataMgr.IsRateUsShow() && IsPeaceOffered && Open<RateUs>()
        // the event that has come to town, and what its talisman still owes
        || MayTeach && TellOfEvent() || dataMgr.IsTLETalismanUpgaredReward(TLEType.tle) && TLETalisman.Open(TLETalisman.Mode.upgrade_reward)
        // the introduction to the daily quests (lets others open before it)
        || IntroduceQuests()
        // the opening of the salon
        || dataMgr.GetPlayerWinLevel() >= WinsBeforeSalon && !dataMgr.IsPlayerSalonSeanceShowOpen() && Open<SalonOpen>()
        // the piggy bank
        || ShowPiggyBank()
        // the way on to the next place
        || GoToNextPlace();

    // On the way to the next place the buttons that lessons point at are hidden.
    static bool MayTeach => !locMgr.IsSwitchToNextLocation();

    static bool IsPeaceOffered => dataMgr.GetNoAdsOfferFirstTimeSession() || dataMgr.GetNoAdsBuy();

    // The offer against adverts comes before it, and so does the next place, since the book leads on to a level.
    static bool IsQuestBookDue =>
        !locMgr.IsSwitchToNextLocation() && locMgr.IsUpdatePlayerWin() && dataMgr.IsQuestToBePaid && (IsPeaceOffered || !adsMgr.IsInterstitialOn);

    public override void OnUpdate()
    {
        if (IsReadyToDefaultWnd()) ShowDefaultWindows();
        else if (dataMgr.IsNeedCopareData() && IsLevelQuiet) TellOfProgress();
    }

    /// <summary>A newer copy doesn't wait for the level's end: a beginner's first levels follow each other without a map between them.</summary>
    static bool IsLevelQuiet => matchMgr.IsGame() && !matchMgr.IsGameShowInProgress() && matchMgr.GetExitGame() is null && !matchMgr.IsGameComplete()
        && !wndMgr.IsAnyWndOpen() && !wndMgr.IsWndAsked(WndType.window);

    bool TellOfProgress() => dataMgr.IsProgressToChoose() ? Open<PlayerProgress>() : Open<PlayerProgressNotify>();

    /// <returns>true when something has opened.</returns>
    public bool ShowDefaultWindows()
    {
        if (OpenWhatIsDue()) return true;

        if (locMgr.IsUpdatePlayerWin())
        {
            wndMgr.GetWindowObj<MainPanel>()?.SetPlayerLevelText();
            locMgr.ClearUpdatePlayerWin();
        }
        if (isJingleSound) return false;
        isJingleSound = true;
        soundMgr.SendWwiseEvent(WwiseName.jingle_new_game_location, 0);
        return false;
    }

    /// <summary>Opens a window unless it is open already. Either way nothing else opens in this round.</summary>
    bool Open<T>(Action<T>? prepare = null) where T : BaseWindow, new()
    {
        if (wndMgr.ShowWndIfNotExists<T>(WndType.window, out var window) && window is not null) prepare?.Invoke(window);
        return true;
    }

    /// <summary>Each reward that the servers report is offered once.</summary>
    bool IsTeamChestReward()
    {
        if (!World.Any<ContestChestRewardComponent>()) return false;
        World.RemoveAll<ContestChestRewardComponent>();
        return dataMgr.IsChestRewardRow();
    }

    bool GoToNextPlace()
    {
        if (!locMgr.IsSwitchToNextLocation()) return false;
        var place = dataMgr.GetPlayerLoc();
        if (downloadMgr.IsLocFilesReadyExistsInfo(place)) locMgr.StartNextLocation(place, false);
        else
        {
            // its files are still being fetched: that window goes on to the place when they are there. A player who doesn't wait is asked again
            dataMgr.SetPlayerLoadLoc(place);
            dataMgr.SaveData();
            wndMgr.CreateWindow<DownloadContent>(WndType.window).SetDownloadLocItem(place, DownloadContent.StartType.change_location_with_play);
        }
        locMgr.ClearSwitchToNextStageLocation();
        return true;
    }
}

/// <summary>The event's own panel: the next level, the talisman with its coins, and the way back.</summary>
public sealed partial class TLEPanel : BaseConsole
{
    const float TimerSeconds = .2f; // real ones

    EcsFilter<CoinsMainPanelComponent> CoinsToMp => field ??= World.Filter<CoinsMainPanelComponent>();
    CoinCounter Coins => field ??= new(CoinsToMp, Node, Part("Top/Container/Panel/Body/Coin"), Part("Top/Container/Panel/Body/Coin/Icon"),
        Part<Label>("Top/Container/Panel/Body/Coin/Text"), Part("Bottom"));
    Node BtnPlayGo => field ??= Part("Bottom/Container/ButtonPlay");
    double lastTimerTime;
    int fair; // start of the event's run that the player has entered

    // ---- life ----

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (fistTime) dataMgr.GetTLETime(TLEType.tle, out fair, out _);
        RefreshAll();
    }

    protected override void OnShow()
    {
        base.OnShow();
        BtnPlayGo.Active = !dataMgr.IsTLE1Complete(TLEType.tle);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Coins.End();
    }

    protected override void OnStartInteractive()
    {
        Coins.Start();
        RefreshAll();
    }

    protected override void OnEndInteractive() => Coins.Rest();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Coins.Run(App.Clock.Delta);
        if (App.Clock.Real - lastTimerTime <= TimerSeconds) return;
        lastTimerTime = App.Clock.Real;
        ShowXBT(); // a discount ends by the clock
        RunTalismanTimer();
        RunOfferTimer();
        RunEventTimer();
    }

    void RefreshAll()
    {
        ShowXBT();
        StartTalisman();
        StartOffer();
        Coins.Show();
    }

    /// <summary>
    /// Sends the player back to the map when the event's time is over, even if the next run has begun meanwhile. He may first finish his level
    /// or what he is reading.
    /// </summary>
    void RunEventTimer()
    {
        var isHere = dataMgr.GetTLETime(TLEType.tle, out var start, out _) > 0 && start == fair;
        if (isHere || interactiveState != InteractiveState.start || IsBusy || !CoinsToMp.IsEmpty || wndMgr.IsTLEWin()) return;
        Hint.Show(LocalizationUtility.Get("ui_tle_over"));
        OnTLEClose();
    }

    // ---- the next level ----

    /// <summary>A window, a level or another place is open or opening.</summary>
    bool IsBusy => wndMgr.IsWndOpenOrAsked(WndType.window) || matchMgr.IsGameStarted() || locMgr.IsNextLocation();

    void ShowXBT()
    {
        var isFree = dataMgr.GetPlayerItemCount(PlayerItemType.free) > 0;
        Part("Bottom/Container/ButtonPlay/Cost/iconFree").Active = Part("Bottom/Container/ButtonPlay/Cost/textFree").Active = isFree;
        Part("Bottom/Container/ButtonPlay/Cost/iconCoin").Active = Part("Bottom/Container/ButtonPlay/Cost/textCoin").Active = !isFree;
        Part<Label>("Bottom/Container/ButtonPlay/Cost/textCoin").Text = LocalizationUtility.GetFormatNumber(LevelEntrance.GetPrice(1));
    }

    public void OnPlayFist() // sic
    {
        if (!IsBusy && !dataMgr.IsTLE1Complete(TLEType.tle)) matchMgr.ShowTLEGame();
    }

    public void OnTLEClose()
    {
        if (IsBusy) return;
        SetInteractable(false);
        locMgr.StartNextLocation(dataMgr.GetPlayerLoc(), false);
    }

    // ---- the bars, while a won level is celebrated ----

    public override void BlockPanelOnCameraMove() => MoveEndAndBlock();

    public override void UnBlockPanelOnCameraMove() => UnBlock();

    public override void UnBlockPanelAndMove()
    {
        UnBlock();
        MoveStartPanelTween();
    }
}

using static QuestRules;

/// <summary>The main screen over the map: what the player owns, how far he has come, and the doors to everything else.</summary>
public sealed partial class MainPanel : BaseConsole
{
    const float SmallCheckSeconds = .25f, EffectSeconds = 2f;

    EcsFilter<StartBtnPlayMainPanel> BtnPlayFilter => field ??= World.Filter<StartBtnPlayMainPanel>();
    EcsFilter<StarToMainPanelComponent> Stars => field ??= World.Filter<StarToMainPanelComponent>();
    EcsFilter<CoinsMainPanelComponent> CoinsFilter => field ??= World.Filter<CoinsMainPanelComponent>();
    EcsFilter<StartInteractiveMainPanel> Starts => field ??= World.Filter<StartInteractiveMainPanel>();

    /// <summary>The bars that can be held in or out of view.</summary>
    PanelTween[] bars = [];

    readonly HintBubbles bubbles = new(); // a word beside a button that can't open yet
    double lastTimeCheckSmall;
    bool built;

    public override void Init(bool fistTime)
    {
        base.Init(fistTime);
        if (!fistTime) return;

        bars = [Part<PanelTween>("Top/Container"), Part<PanelTween>("Bottom/Container")];
        SalonAlarm.Active = false;
        if (dataMgr.GetPlayerWinLevel() <= WinsOfNewcomers) dataMgr.SetSalonSeanceFirstTimeSession();
        built = true;
        RefreshAll();

        eventMgr.AddReceiver(Node, EventMsgType.MainPanelShowResource, (_, data) => showData = data as ShowResData);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!Starts.IsEmpty)
        {
            wndMgr.ClearBlockMainPanel();
            StartInteractive(true);
            wndMgr.ClearStartInteractiveMainPanel();
            wndMgr.ClearInteractiveMainPanel();
        }
        if (App.Clock.Real - lastTimeCheckSmall > SmallCheckSeconds)
        {
            lastTimeCheckSmall = App.Clock.Real;
            CheckSmall();
        }
        var delta = App.Clock.Delta;
        RunSale(delta);
        RunBtnPlay(delta);
        Coins.Run(delta);
        RunStarMainPanel(delta);
        RunPeriods(delta);
        bubbles.Run(delta);
        RunQuests();
        RunChatNotify(delta);
    }

    /// <summary>While nothing covers it, the panel takes taps and its bars are visible.</summary>
    public override void StartInteractive(bool start)
    {
        canInteractable = start;
        StartCanvas(start);
        interactiveState = start ? InteractiveState.start : InteractiveState.end;
        if (start) Wake();
        else Rest();
        HideBubble();
    }

    void Wake()
    {
        // if the panel has to leave again at once, nobody would see coins fly: they are counted when it stays
        var isLeavingAgain = locMgr.IsSwitchToNextLocation() || locMgr.GetCurrentLocObj<MainLocation>() is { IsDialogueDue: true };
        if (isLeavingAgain) wndMgr.ClearCoinsToMainPanel();
        if (locMgr.IsSwitchToNextLocation()) return;
        if (!locMgr.IsCheckAftrePlay() && !matchMgr.IsGameStarted())
        {
            UnBlockPanelOnCameraMove();
            Coins.Start();
        }
        if (!isLeavingAgain) MoveStartPanelTween();
        OnStartInteractive();
        CheckShowResources();
        CheckStarMainPanel();
        RenewOffers();
    }

    void Rest()
    {
        Coins.Rest();
        // a level's result window leaves the top bar usable
        if (wndMgr.IsExceptTopActive()) StartCanvas(true);
        else UnBlockPanelOnCameraMove();
        MoveEndPanelTween();
        OnEndInteractive();
        LandStars();
    }

    protected override void OnHide()
    {
        base.OnHide();
        ClearStarPool();
        Coins.End();
    }

    public void BlockAllPanelOnCameraMoveTop()
    {
        foreach (var bar in bars)
        {
            bar.MoveEndCurrent();
            bar.Block();
        }
    }

    public override void UnBlockPanelOnCameraMove()
    {
        foreach (var bar in bars) bar.UnBlock();
    }

    public void UnBlockAndRemovePanel()
    {
        UnBlockPanelOnCameraMove();
        MoveEndPanelTween();
    }

    /// <summary>Everything that another place or another level changes.</summary>
    public void RefreshForPlace()
    {
        if (!built) return;
        CheckTipsObjectActive();
        RefreshStarCount();
        InitStageProgress();
        InitBtnSalonPers();
        SetPlayerLevelText();
        HideBubble();
        CheckCrescentAlarm();
    }

    void RefreshAll()
    {
        RefreshForPlace();
        Coins.Show();
        RefreshOffers();
        InitBtnFreeCoins();
        CompleteTutor();
    }

    // In this order; each looks after its own countdown.
    void CheckSmall()
    {
        CheckOffers();
        CheckPiggiBank();
        InitBtnFreeCoins();
        FollowChips();
        CheckCardDayTutor();
        CheckCoinsCount();
        if (Stars.IsEmpty) RefreshStarCount();
        CheckDailyQuest();
        CheckEvent();
        CheckNewDay();
    }

    // ---- what the features share ----

    /// <summary>Whether one of the panel's own windows may open now.</summary>
    public bool CanTopWndOpen() => !wndMgr.IsInteractiveMainPanel();

    /// <summary>Only one way out at a time, even for two fingers.</summary>
    static bool IsLeaving => waitMgr.Holds(Held.doors);

    /// <returns>None when another one is open or on its way.</returns>
    T? OpenForPlayer<T>() where T : BaseWindow, new() => IsLeaving ? null : wndMgr.CreateWindow<T>(WndType.window);

    public void HideBubble() => bubbles.Hide();

    /// <summary>What a lesson has opened, and what may be taught next.</summary>
    public void CheckTipsObjectActive()
    {
        CheckSlot();
        TeachDayCard();
        TeachQuests();
        ReportEvent();
    }

    /// <summary>The map begins the lesson as soon as nothing else is open.</summary>
    /// <returns>false when it has been learnt, waits already, or can't be taught now.</returns>
    bool Teach(int lesson)
    {
        if (dataMgr.IsCustomTipsComplete(lesson) || wndMgr.IsLessonWaiting(lesson) || wndMgr.IsLessonOpen()) return false;
        if (locMgr.GetCurrentLocObj<MainLocation>() is null) return false; // at the fair nobody would see what it points at
        wndMgr.AddCustomTips(lesson);
        return true;
    }

    Node? CreateElement(string name) => App.Resources.Template("Windows/Element/MainPanel/" + name)?.Create(Node);

    void Sparkle(Node on)
    {
        if (CreateElement("FlyCoins_Particle") is not { } effect) return;
        effect.Position = on.Position;
        effect.Destroy(EffectSeconds);
    }

    static void Glint(Particles particles, bool on)
    {
        if (on == particles.IsAlive && on) return;
        if (on) particles.Play();
        else particles.Stop();
    }
}

/// <summary>A won level: the panel's chest flies in and opens, and its contents are counted. Only the button closes it.</summary>
public sealed partial class LevelComplete : BaseWindow
{
    const float AnimTm = 2.3f, TmView = .15f; // seconds until the rewards show, and for how long they fade in
    const float ButtonSeconds = .2f, LeaveSeconds = .8f, ButtonBelow = -400f;
    const float StarsWait = 1.5f;
    const float HurryPace = 4f;

    GameConsole? gameConsole;
    Node BtnNextGameMainGo => field ??= Part("Center/ButtonsGroup/ButtonNextMain/ButtonNext");

    int bet, playLevelNum, star, realStarCount, chips, crescent, cups, wands, sword, pentacles, gameCoins, rewardCoins;
    bool isBtnEndGameClicked, isReadyToClose, isHurried;

    /// <summary>What the level has given; to be told before the window opens.</summary>
    public void SetResults(int star, int realStarCount, int chips, int gameCoins, int rewardCoins,
        int cups, int wands, int sword, int pentacles, int crescent, int playLevelNum, int bet)
    {
        CDebug.Log($"STAR COUNT: {star}");
        CDebug.Log($"crescent problem: level complete={crescent}");
        (this.star, this.realStarCount, this.chips, this.crescent) = (star, realStarCount, chips, crescent);
        (this.gameCoins, this.rewardCoins, this.playLevelNum, this.bet) = (gameCoins, rewardCoins, playLevelNum, bet);
        (this.cups, this.wands, this.sword, this.pentacles) = (cups, wands, sword, pentacles);
    }

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        gameConsole = wndMgr.GetWindowObj<GameConsole>();
        BtnNextGameMainGo.Active = false;
        HideDoubling();
        InitRows();
        InitCount();
        InitChest();
        analyticMgr.Tutorial(AnalyticMgr.GetTutotialIdLevelCompleteStart(playLevelNum));
    }

    protected override void OnAfterActive()
    {
        soundMgr.SendWwiseEvent(WwiseName.fade_in_whoosh);
        soundMgr.SendWwiseEvent(WwiseName.music_phase_minus);
        soundMgr.SendWwiseEvent(WwiseName.levelcomplete_loop);
    }

    protected override void OnUpdate()
    {
        RunChest();
        RunCount();
        RunCoins();
        RunSparkles();
        RunDoubling();
    }

    /// <summary>The back key must not skip what the button does, let alone begin and charge the next level: it presses it.</summary>
    public override bool BeforeCloseCheck()
    {
        if (isReadyToClose) return true;
        if (BtnNextGameMainGo.Active) OnBtnEndGame();
        else Hurry(true);
        return false;
    }

    /// <summary>A tap beside the window brings the button sooner, for a player who has seen all this often enough.</summary>
    public void OnHurry()
    {
        if (!BtnNextGameMainGo.Active) Hurry(true);
    }

    /// <summary>The chest and all that comes out of it pass quickly.</summary>
    void Hurry(bool hurried)
    {
        if (hurried == isHurried) return;
        isHurried = hurried;
        App.Clock.Scale *= hurried ? HurryPace : 1f / HurryPace;
    }

    void ShowButtons()
    {
        Hurry(false);
        BtnNextGameMainGo.Active = true;
        tweenMgr.Move(BtnNextGameMainGo, new(0f, ButtonBelow, 0f), Vector3.Zero, ButtonSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutQuad);
        OfferDoubling();
    }

    /// <summary>The button to go on. It works once.</summary>
    public void OnBtnEndGame()
    {
        if (isBtnEndGameClicked || video.IsAsked) return;
        isBtnEndGameClicked = true;
        wndMgr.CreateStarToMainPanel(star, 0, StarsWait);
        gameConsole?.StartShowPlayerCoins(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        tweenMgr.Move(BtnNextGameMainGo, Vector3.Zero, new(0f, ButtonBelow, 0f), ButtonSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutQuad);
        HideDoubling();
        matchMgr.ResetPlayNext();
        tweenMgr.Wait(LeaveSeconds, Node, () =>
        {
            gameConsole?.MoveEndCoinsPanelTween();
            if (wndMgr.GetWindowObj<MainPanel>() is { HasBody: true } panel) panel.CheckTipsObjectActive();
            isReadyToClose = true;
            CloseWindow();
        });
    }

    protected override void OnJournalNext() => OnBtnEndGame();

    protected override void OnClose()
    {
        Hurry(false);
        StopSounds();
        wndMgr.HideWindow<GameConsole>();
        if (wndMgr.GetWindowObj<MainPanel>() is { HasBody: true } panel) panel.CheckCrescentAlarm();
        if (matchMgr.GetExitGame() is not null) matchMgr.SetExitGameState(isBtnEndGameClicked ? ExitGameState.checkcore : ExitGameState.next_game);
        tmShow = TmView;
        base.OnClose();
        analyticMgr.Tutorial(AnalyticMgr.GetTutotialIdLevelCompleteWndClose(playLevelNum));
    }
}

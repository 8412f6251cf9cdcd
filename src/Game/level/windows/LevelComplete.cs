/// <summary>A won level: the panel's chest flies in and opens, and what it held is counted. Only its button leads on.</summary>
public sealed partial class LevelComplete : BaseWindow
{
    const float anim_tm = 2.3f, tm_view = .15f; // seconds until the rewards show, and for how long they fade in
    const float ButtonSeconds = .2f, LeaveSeconds = .8f, ButtonBelow = -400f;
    const float StarsWait = 1.5f;
    const float HurryPace = 4f;

    GameConsole? game_console;
    Node btn_next_game_main_go => field ??= Part("Center/ButtonsGroup/ButtonNextMain/ButtonNext");

    int bet, play_level_num, star, real_star_count, chips, crescent, cups, wands, sword, pentacles, game_coins, reward_coins;
    bool is_btn_end_game_clicked, is_ready_to_close, is_hurried;

    /// <summary>What the level has given; to be told before the window opens.</summary>
    public void SetResults(int star, int real_star_count, int chips, int game_coins, int reward_coins,
        int cups, int wands, int sword, int pentacles, int crescent, int play_level_num, int bet)
    {
        CDebug.Log($"STAR COUNT: {star}");
        CDebug.Log($"crescent problem: level complete={crescent}");
        (this.star, this.real_star_count, this.chips, this.crescent) = (star, real_star_count, chips, crescent);
        (this.game_coins, this.reward_coins, this.play_level_num, this.bet) = (game_coins, reward_coins, play_level_num, bet);
        (this.cups, this.wands, this.sword, this.pentacles) = (cups, wands, sword, pentacles);
    }

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        game_console = wndMgr.GetWindowObj<GameConsole>();
        btn_next_game_main_go.Active = false;
        InitDoubling();
        InitRows();
        InitCount();
        InitChest();
        analyticMgr.Tutorial(AnalyticMgr.GetTutotialIdLevelCompleteStart(play_level_num));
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

    /// <summary>
    /// The back key must not skip what the button does, let alone begin and charge the next level: it presses it.
    /// </summary>
    public override bool BeforeCloseCheck()
    {
        if (is_ready_to_close) return true;
        if (btn_next_game_main_go.Active) OnBtnEndGame();
        else Hurry(true);
        return false;
    }

    /// <summary>A tap beside the window: who has seen it often enough gets the button sooner.</summary>
    public void OnHurry()
    {
        if (!btn_next_game_main_go.Active) Hurry(true);
    }

    /// <summary>The chest and all that comes out of it pass quickly.</summary>
    void Hurry(bool hurried)
    {
        if (hurried == is_hurried) return;
        is_hurried = hurried;
        App.Clock.Scale *= hurried ? HurryPace : 1f / HurryPace;
    }

    void ShowButtons()
    {
        Hurry(false);
        btn_next_game_main_go.Active = true;
        tweenMgr.Move(btn_next_game_main_go, new(0f, ButtonBelow, 0f), Vector3.Zero, ButtonSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutQuad);
        OfferDoubling();
    }

    /// <summary>The button that leads on. It works once.</summary>
    public void OnBtnEndGame()
    {
        if (is_btn_end_game_clicked || video.IsAsked) return;
        is_btn_end_game_clicked = true;
        wndMgr.CreateStarToMainPanel(star, 0, StarsWait);
        game_console?.StartShowPlayerCoins(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        tweenMgr.Move(btn_next_game_main_go, Vector3.Zero, new(0f, ButtonBelow, 0f), ButtonSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutQuad);
        EndDoubling();
        matchMgr.ResetPlayNext();
        tweenMgr.Wait(LeaveSeconds, Node, () =>
        {
            game_console?.MoveEndCoinsPanelTween();
            if (wndMgr.GetWindowObj<MainPanel>() is { HasBody: true } panel) panel.CheckTipsObjectActive();
            is_ready_to_close = true;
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
        if (matchMgr.GetExitGame() is not null) matchMgr.SetExitGameState(is_btn_end_game_clicked ? ExitGameState.checkcore : ExitGameState.next_game);
        tmShow = tm_view;
        base.OnClose();
        analyticMgr.Tutorial(AnalyticMgr.GetTutotialIdLevelCompleteWndClose(play_level_num));
    }
}

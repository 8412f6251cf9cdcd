/// <summary>The way into a level: the entry is paid, the map leaves, the level is read, a dialogue may follow, the cards are dealt.</summary>
public sealed partial class GameProcessing
{
    const float ShowPanelSeconds = .6f, ShowBackSeconds = .25f;
    const int WildLessonLevel = 3240;

    void OnShowGame(ShowGameComponent show)
    {
        switch (show.state)
        {
            case ShowGameState.checkhappy: CheckEntry(show); break;
            case ShowGameState.closehappystartgame: show.state = ShowGameState.hidegamepanel; break;
            case ShowGameState.closehappy or ShowGameState.closelevelstart: CancelStart(show); break;
            case ShowGameState.hidegamepanel:
                LeaveMap(show);
                LoadLevel(show);
                break;
            case ShowGameState.loaddata: LoadLevel(show); break;
            case ShowGameState.check_dialog: CheckDialog(show); break;
            case ShowGameState.waitgamepanel: PrepareTable(show); break;
            case ShowGameState.hidemainpanel: HideMap(show); break;
            case ShowGameState.loadres:
                if (matchMgr.IsGameResLoadComplete() && IsSceneThere) LayTable(show);
                break;
            case ShowGameState.showgamepanel: ShowPanel(show); break;
        }
    }

    void LeaveMap(ShowGameComponent show)
    {
        locMgr.GetCurrentLocObj<MainLocation>()?.PrepareTable();
        if (show.showtype == GameType.tle) locMgr.GetCurrentLocObj<TLELocation>()?.SetPanelsInteractable(false);
        else wndMgr.SetWndInteractable<MainPanel>(false);
        locMgr.StartAnalyticTimer(show.showtype == GameType.tle ? AnalyticTimerType.TLE : AnalyticTimerType.Levels);
        wndMgr.BlockMainPanel(TopOnStart.top_on_end, false, false);
    }

    void LoadLevel(ShowGameComponent show)
    {
        show.state = ShowGameState.waitloaddata;
        if (matchMgr.IsGame())
        {
            // nothing would build its field, and the player would wait for ever
            App.Log.Error("A level was asked for while another one runs.");
            FailStart(show);
            return;
        }
        if (show.starteditonly)
        {
            matchMgr.EditorPrepareGame(show.fast_play_level_num, show.coins_spent, show.used_free);
            return;
        }
        var level = show.showtype == GameType.tle
            ? matchMgr.PrepareTLEGame(show.coins_spent, show.used_free)
            : matchMgr.PrepareGame(show.play_level_xbt, show.piggy_bank_enable, show.coins_spent, show.used_free);
        show.game_level_num = level.level_num;
        CountStart(show.showtype, level);
        dataMgr.SaveData();
    }

    void CountStart(GameType type, in LevelInfo level)
    {
        if (type == GameType.game && level.change_level_type_index) dataMgr.AddPlayerLevelTypeIndex(level.level_num);
        if (dataMgr.GetTimeToBuff() > 0) dataMgr.SetBuffActive();
        else dataMgr.SetBuffInactive(); // a lost level may have left it active
        dataMgr.AddPlayerExtraIndex();
        dataMgr.AddPlayerTotalStartCount();
        dataMgr.AddPlayerLevelStartCount();
        if (level.level_num != WildLessonLevel) return;
        CDebug.Log("wild problem: set tips 1014 active and complete");
        dataMgr.SetCustomTipsActive(LessonId.Wild);
        dataMgr.SetCustomTipsComplete(LessonId.Wild);
    }

    void CheckDialog(ShowGameComponent show)
    {
        if (!dataMgr.GetDialogBeforeLevelStart(show.game_level_num, out var dialog) || dialog is null)
        {
            PrepareTable(show);
            return;
        }
        show.state = ShowGameState.wait_dialog;
        wndMgr.CreateWindow<Baloon>(dialog.GetWndType()).dialog_data = dialog;
        dataMgr.SetDialogComplete(dialog);
    }

    void PrepareTable(ShowGameComponent show)
    {
        if (matchMgr.GetGameStart() is not { } game)
        {
            App.Log.Error("game filter not created before  ShowGameState.waitgamepanel");
            FailStart(show);
            return;
        }
        matchMgr.SendAnalyticOnStart(game);
        wndMgr.BlockMainPanel(TopOnStart.top_on_end, false, false);
        matchMgr.LoadGameRes();
        dataMgr.SetGameStarted();
        show.state = ShowGameState.hidemainpanel;
    }

    void HideMap(ShowGameComponent show)
    {
        show.state = ShowGameState.loadres;
        if (show.showtype == GameType.tle)
        {
            locMgr.GetCurrentLocObj<TLELocation>()?.HidePanel();
            return;
        }
        wndMgr.HideWindow<MainPanel>();
        wndMgr.ClearMaunPanelPlayBtn();
        wndMgr.CompleteCoinsToMainPanel();
    }

    void LayTable(ShowGameComponent show)
    {
        var game = matchMgr.StartGame();
        BindScene(game);
        if (show.showtype == GameType.game && show.show_game_back) locMgr.GetCurrentLocObj<MainLocation>()?.ShowBack(game.GetBackName(), ShowBackSeconds);
        wndMgr.CreateHideWindow<GameConsole>(WndType.console);
        analyticMgr.Tutorial(AnalyticMgr.GetTutotialIdGameTaskStart(game.play_level_num));
        show.state = ShowGameState.startshowfield;
    }

    // The panel comes in while the open cards turn over. When both are done, the player may begin.
    void ShowPanel(ShowGameComponent show)
    {
        if (show.curTime < .00001f)
        {
            wndMgr.GetWindowObj<GameConsole>()?.UnBlockPanelTweenTop();
            wndMgr.ShowWindow<GameConsole>();
            eventMgr.AddSender(null, EventMsgType.MimicSwitch, MimicSwitchType.joy);
            eventMgr.AddSender(null, EventMsgType.GameStart);
        }
        show.curTime += App.Clock.Delta;
        if (show.curTime <= ShowPanelSeconds || show.is_dealing) return;

        if (matchMgr.GetGameStart() is { } game) game.tmStart = App.Clock.Real;
        show.state = ShowGameState.removecomponent;
        locMgr.ClearCheckAfterPlay();
        world.RemoveEntity(shows.FirstEntity);
    }

    /// <summary>The level can't start: the player gets back what he has paid, and the map.</summary>
    void FailStart(ShowGameComponent show)
    {
        GiveEntryBack(show);
        wndMgr.HideWindow<GameConsole>();
        CancelStart(show);
        wndMgr.StartInteractiveMainPanel();
    }

    /// <summary>The player stays on the map.</summary>
    void CancelStart(ShowGameComponent show)
    {
        ShowMap(show.showtype);
        wndMgr.ClearInteractiveMainPanel();
        ClearGameComponents();
        matchMgr.ClearGameResComponent();
    }
}

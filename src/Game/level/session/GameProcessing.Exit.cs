/// <summary>The way out of a level: its result is shown, then the next level begins or the map comes back.</summary>
public sealed partial class GameProcessing
{
    const float AfterWinSeconds = .2f;

    void OnExitGame(ExitGameComponent exit)
    {
        switch (exit.exitstate)
        {
            case ExitGameState.hidegamepanel: ShowResult(exit); break;
            case ExitGameState.checkcore when dataMgr.IsCoreGameplay(): StartCoreLevel(); break;
            case ExitGameState.checkcore: matchMgr.SetExitGameState(ExitGameState.starthidegameback); break;
            case ExitGameState.next_game: StartNextLevel(); break;
            case ExitGameState.starthidegameback: BringMapBack(exit); break;
            case ExitGameState.hidegameback:
                ClearViewsOnExit();
                matchMgr.SetExitGameState(ExitGameState.showmainpanel);
                break;
            case ExitGameState.showmainpanel: ShowMainPanel(exit); break;
            case ExitGameState.removecomponent:
                chatMgr.ConnectCallback(true);
                wndMgr.ClearUIInfinity();
                ClearGameComponents();
                matchMgr.ClearGameResComponent();
                break;
        }
    }

    void ShowResult(ExitGameComponent exit)
    {
        matchMgr.EnableEditor(false, false);
        exit.curTime = 0f;
        switch (exit.showlevelcomplete)
        {
            case ExitGameResult.win: ShowWin(); break;
            case ExitGameResult.pause or ExitGameResult.lose: ShowLoss(); break;
            case ExitGameResult.silent_exit:
                wndMgr.HideWindow<GameConsole>();
                BringMapBack(exit);
                break;
        }
        // a lost level among the first ones is restarted at once, and the music plays on
        if (exit.showlevelcomplete is ExitGameResult.pause or ExitGameResult.lose && dataMgr.IsCoreGameplay()) return;
        soundMgr.SendWwiseEvent(WwiseName.music_phase_0);
        soundMgr.SendWwiseEvent(WwiseName.music_intense);
    }

    void ShowWin()
    {
        matchMgr.AddPlayNext(); // the result window's button resets it
        if (dataMgr.IsCoreGameplay())
        {
            matchMgr.SetExitGameState(ExitGameState.checkcore);
            return;
        }
        matchMgr.SetExitGameState(ExitGameState.waitgamecomplete);
        if (games.First is not { } game) return;
        wndMgr.CreateWindow<LevelComplete>(WndType.dialog).SetResults(
            game.level_complete_star, game.fieldinfo.GetUserStarCount(), game.level_complete_chips,
            matchMgr.GetUserGameCoins(), matchMgr.GetLevelCoinsReward(),
            matchMgr.GetUserGameCups(), matchMgr.GetUserGameWands(), matchMgr.GetUserGameSword(), matchMgr.GetUserGamePentacles(),
            game.level_complete_crescent, game.play_level_num, game.play_level_xbt);
        CDebug.Log($"gs.level_complete_star: {game.level_complete_star}");
        locMgr.CreateUpdatePlayerWin();
    }

    void ShowLoss()
    {
        if (dataMgr.IsCoreGameplay()) matchMgr.SetExitGameState(ExitGameState.checkcore);
        else
        {
            matchMgr.SetExitGameState(ExitGameState.waitgamecomplete);
            wndMgr.CreateWindow<LevelLose>(WndType.dialog).SetResults(matchMgr.GetCoinsOnLoseLevel(), games.First?.play_level_num ?? 0);
            wndMgr.HideWindow<GameConsole>();
        }
    }

    /// <summary>The first levels follow each other without a map between them, and cost nothing.</summary>
    void StartCoreLevel()
    {
        var level = dataMgr.GetPlayerLevelInfo().level_num;
        wndMgr.GetWindowObj<GameConsole>()?.MoveToEndTop(); // there is no result window that needs the chest, and a dialogue may come before the next deal
        var show = ChainLevel();
        show.fast_play_level_num = level;
        (show.play_level_xbt, show.nolevelstart) = (1, true);
        show.show_game_back = show.checklife = false;
    }

    void StartNextLevel()
    {
        var bet = games.First?.Bet ?? 1;
        var show = ChainLevel();
        (show.play_level_xbt, show.nolevelstart, show.show_game_back) = (bet, true, false);
        (show.piggy_bank_enable, show.checklife) = (false, true);
    }

    ShowGameComponent ChainLevel()
    {
        wndMgr.ShowFrontPlane(false);
        ClearGameComponents();
        matchMgr.ClearGameResComponent();
        return matchMgr.ShowGame();
    }

    void ShowMainPanel(ExitGameComponent exit)
    {
        if (exit.showlevelcomplete == ExitGameResult.win) locMgr.StartInteractiveAftrePlay(AfterWinSeconds);
        else if (exit.showlevelcomplete != ExitGameResult.silent_exit && Offer1.IsDueAfterLevel) Offer1.Present();
        wndMgr.ClearBtnTipsCmp();
        wndMgr.ClearBtnBoosterCmp();
        matchMgr.SetExitGameState(ExitGameState.removecomponent);
        if (games.First is { } game) matchMgr.SendAnalyticOnEnd(game, exit.showlevelcomplete);
        if (exit.showlevelcomplete == ExitGameResult.silent_exit) return;
        for (var attempt = 0; attempt < 2; attempt++) adsMgr.TryShowInterstitial("inter_debrifing"); // sic; the offer against adverts counts attempts
    }

    void ClearViewsOnExit()
    {
        matchMgr.GetFieldInfo()?.ClearViewTables();
        matchMgr.ClearHideField();
    }
}

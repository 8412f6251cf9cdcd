/// <summary>The map comes back after a level, with whatever the level has set off there.</summary>
public sealed partial class GameProcessing
{
    const int WinsBeforeOwnSeance = 14, LevelsBeforePlaces = 6;

    void BringMapBack(ExitGameComponent exit)
    {
        matchMgr.SetExitGameState(ExitGameState.hidegameback);
        var won = exit.showlevelcomplete == ExitGameResult.win;
        if (exit.showtype == GameType.game && won) AfterWin();
        else if (exit.showtype == GameType.tle)
        {
            if (won) AfterEventWin();
            else locMgr.GetCurrentLocObj<TLELocation>()?.SetPanelsInteractable(true);
        }
        if (!games.IsEmpty) matchMgr.StartHideField();
        ShowMap(exit.showtype);
    }

    void AfterWin()
    {
        wndMgr.BlockMainPanel(TopOnStart.top_on_end, false, false);
        wndMgr.SetWndInteractable<MainPanel>(false);
        if (TellAfterLevel()) CDebug.Log("tips 27 problem: disable by dislog");
        else if (Offer1.IsDueAfterLevel && !dataMgr.IsOfferShow() && !locMgr.IsOfferStartShow())
        {
            Offer1.Present();
            TeachQuiz();
        }
        else if (dataMgr.GetPlayerWinLevel() >= LevelsBeforePlaces)
        {
            locMgr.FetchMissingPlace();
            TeachQuiz();
        }
        if (dataMgr.GetPlayerWin() == WinsBeforeOwnSeance) dataMgr.SetCustomTipsActive(LessonId.OwnSeance);

        static void TeachQuiz()
        {
            if (dataMgr.IsSalonBlitzReady()) wndMgr.OfferLesson(LessonId.Quiz);
        }
    }

    void AfterEventWin()
    {
        wndMgr.StartTLEWin(games.First?.level_info.placement_index ?? 0);
        TellAfterLevel();
        locMgr.GetCurrentLocObj<TLELocation>()?.ShowBackOnCompleteLTE();
    }

    /// <returns>Whether a dialogue follows the level.</returns>
    bool TellAfterLevel()
    {
        if (!dataMgr.GetDialogAfterLevelComplete(games.First?.play_level_num ?? 0, out var dialog) || dialog is null) return false;
        wndMgr.CreateWindow<Baloon>(dialog.GetWndType()).dialog_data = dialog;
        dataMgr.SetDialogComplete(dialog);
        return true;
    }

    void ShowMap(GameType type)
    {
        if (type == GameType.tle) locMgr.GetCurrentLocObj<TLELocation>()?.ShowPanel();
        else
        {
            locMgr.GetCurrentLocObj<MainLocation>()?.HideBack(MatchExtensions.BackName, 0f);
            wndMgr.ShowWindow<MainPanel>();
        }
        wndMgr.ShowFrontPlane(false);
        soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
        soundMgr.SendWwiseEvent(type == GameType.tle ? WwiseName.music_state_newyear : WwiseName.music_state_lobby);
        if (!matchMgr.IsGameplayMusic()) soundMgr.SendWwiseEvent(WwiseName.state_music_gameplay_on);
        locMgr.StartAnalyticTimer(AnalyticTimerType.Lobby);
    }

    /// <summary>Forgets the level with all that belonged to it, but for its templates.</summary>
    void ClearGameComponents()
    {
        CDebug.Log("GAME: ClearGameComponents");
        games.First?.fieldinfo.ClearViewTables();
        world.RemoveAll<ShowGameComponent>();
        world.RemoveAll<InitGameFieldComponent>();
        world.RemoveAll<ExitGameComponent>();
        world.RemoveAll<GameComponent>();
        world.RemoveAll<QuickGameCompleteComponent>();
        world.RemoveAll<LevelStartCondComponent>();
        matchMgr.ClearHideField();
    }
}

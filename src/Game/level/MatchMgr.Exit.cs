namespace Korva.Utilites;

/// <summary>How a level is restarted, and how it ends.</summary>
public sealed partial class MatchMgr
{
    /// <summary>The same field once more; what the player has spent stays spent.</summary>
    public void RestartGame()
    {
        if (GetGameStart() is { } game)
        {
            ResetGameStartOnRestart(game);
            game.level_sale_percent_count++;
            game.fieldinfo.RestartField();
            wndMgr.GetWindowObj<GameConsole>()?.GameRestart();
        }
        OnGameStart(.3f);
    }

    /// <summary>Play begins: the combos and the first lesson show themselves.</summary>
    public void OnGameStart(float tmMove)
    {
        if (GetFieldInfo() is not { } field)
        {
            App.Log.Error("RestartGame: can't find active game progress");
            return;
        }
        ShowComboRow(field, tmMove);
        field.ShowTips();
    }

    /// <summary>The row of lights unfolds after a moment.</summary>
    public static void ShowComboRow(GameFieldInfo field, float tmMove)
    {
        var show = field.AddView<ShowCombo>(-1);
        (show.tmmove, show.curtmmove) = (tmMove, 0f);
    }

    /// <summary>Leads the player out of the level. The first call decides the result.</summary>
    public ExitGameComponent ExitGame(ExitGameResult showWnd, bool showPiggyBank = false)
    {
        CDebug.Log("ExitGame");
        if (exitFilter.First is { } leaving) return leaving;

        var exit = world.New<ExitGameComponent>();
        (exit.exitstate, exit.curTime) = (ExitGameState.hidegamepanel, 0f);
        (exit.showlevelcomplete, exit.show_piggi_bank) = (showWnd, showPiggyBank);
        if (GetGameStart() is { } game)
        {
            locMgr.SetCheckAfterPlay().result = showWnd;
            exit.showtype = game.showtype;
        }
        world.Apply(); // a second call in this frame must find it
        ClearEnabledBooster();
        return exit;
    }

    public ExitGameComponent? GetExitGame() => exitFilter.First;

    /// <summary>Sends the exit on, once its result window has closed.</summary>
    public void SetExitGameState(ExitGameState state)
    {
        if (exitFilter.First is { } exit) (exit.exitstate, exit.curTime) = (state, 0f);
    }

    public void ClearEnabledBooster() => world.RemoveAll<GameBoosterComponent>();

    public void StartHideField()
    {
        if (!hideFieldFilter.IsEmpty) return;
        world.New<HideGameFiled>().init = false;
        world.Apply();
    }

    public void ClearHideField() => world.RemoveAll<HideGameFiled>();
}

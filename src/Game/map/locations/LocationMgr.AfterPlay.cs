namespace Korva.Utilites;

/// <summary>The map after a level, and how long the player stays in each part of the game.</summary>
public sealed partial class LocationMgr
{
    readonly EcsFilter<AfterPlayMoveComponent> _afterplay = world.Filter<AfterPlayMoveComponent>();
    readonly EcsFilter<AnalyticTimerComponent> _analytic_timer = world.Filter<AnalyticTimerComponent>();
    readonly EcsFilter<UpdatePlayerWinLevelComponent> _update_player_win = world.Filter<UpdatePlayerWinLevelComponent>();

    public AfterPlayMoveComponent SetCheckAfterPlay()
    {
        var after = _world.New<AfterPlayMoveComponent>();
        _world.Apply();
        return after;
    }

    /// <summary>The map may take taps again, after a moment.</summary>
    public void StartInteractiveAftrePlay(float time) // sic
    {
        if (_afterplay.First is not { } after) return;
        (after.tmstart_interactive, after.start_interactive, after.curtmstart_interactive) = (time, true, 0f);
    }

    /// <summary>The level is over and done with: the main screen takes taps, and PLAY shows its new number.</summary>
    public void GiveMapBack()
    {
        wndMgr.StopWaitPlayMainPanelBtn();
        wndMgr.StartInteractiveMainPanel();
        ClearCheckAfterPlay();
    }

    public bool IsCheckAftrePlay() => !_afterplay.IsEmpty; // sic

    public bool IsWaitAfterPlayStartLevel() => _afterplay.First is { wait_levelstart: true };

    public void ClearCheckAfterPlay() => _world.RemoveAll<AfterPlayMoveComponent>();

    /// <summary>The map stands still, but it counts as moving until a level is over and done with.</summary>
    public bool IsCameraScroll() => IsCheckAftrePlay();

    /// <summary>The map never travels to a point by itself.</summary>
    public static bool IsToPointScroll() => false;

    /// <summary>Asks the map to show the player's new level.</summary>
    public void CreateUpdatePlayerWin() => _world.One<UpdatePlayerWinLevelComponent>();

    public bool IsUpdatePlayerWin() => !_update_player_win.IsEmpty;

    public void ClearUpdatePlayerWin() => _world.RemoveAll<UpdatePlayerWinLevelComponent>();

    /// <summary>Begins to count the stay in a part of the game, and so ends the stay before.</summary>
    public void StartAnalyticTimer(AnalyticTimerType type, float tm_wait_start = 0f)
    {
        foreach (var (_, running) in _analytic_timer) running.is_active = false;
        var timer = _world.New<AnalyticTimerComponent>();
        (timer.timer_type, timer.tm_wait_start, timer.is_active) = (type, tm_wait_start, true);
        _world.Apply();
    }
}

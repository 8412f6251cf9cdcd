namespace Korva.Utilites;

/// <summary>The map after a level, and how long the player stays in each part of the game.</summary>
public sealed partial class LocationMgr
{
    readonly EcsFilter<AfterPlayMoveComponent> afterPlay = world.Filter<AfterPlayMoveComponent>();
    readonly EcsFilter<AnalyticTimerComponent> analyticTimer = world.Filter<AnalyticTimerComponent>();
    readonly EcsFilter<UpdatePlayerWinLevelComponent> updatePlayerWin = world.Filter<UpdatePlayerWinLevelComponent>();

    public AfterPlayMoveComponent SetCheckAfterPlay()
    {
        var after = world.New<AfterPlayMoveComponent>();
        world.Apply();
        return after;
    }

    /// <summary>The map may take taps again, after a moment.</summary>
    public void StartInteractiveAftrePlay(float time) // sic
    {
        if (afterPlay.First is not { } after) return;
        (after.tmstart_interactive, after.start_interactive, after.curtmstart_interactive) = (time, true, 0f);
    }

    /// <summary>The level is over: the main screen takes taps, and PLAY shows its new number.</summary>
    public void GiveMapBack()
    {
        wndMgr.StopWaitPlayMainPanelBtn();
        wndMgr.StartInteractiveMainPanel();
        ClearCheckAfterPlay();
    }

    public bool IsCheckAftrePlay() => !afterPlay.IsEmpty; // sic

    public bool IsWaitAfterPlayStartLevel() => afterPlay.First is { wait_levelstart: true };

    public void ClearCheckAfterPlay() => world.RemoveAll<AfterPlayMoveComponent>();

    /// <summary>The map never scrolls by itself, but it counts as moving until it has taken over from a level.</summary>
    public bool IsCameraScroll() => IsCheckAftrePlay();

    /// <summary>The map never travels to a point by itself.</summary>
    public static bool IsToPointScroll() => false;

    /// <summary>Asks the map to show the player's new level.</summary>
    public void CreateUpdatePlayerWin() => world.One<UpdatePlayerWinLevelComponent>();

    public bool IsUpdatePlayerWin() => !updatePlayerWin.IsEmpty;

    public void ClearUpdatePlayerWin() => world.RemoveAll<UpdatePlayerWinLevelComponent>();

    /// <summary>Starts timing the stay in a part of the game, which ends the stay in the one before.</summary>
    public void StartAnalyticTimer(AnalyticTimerType type, float tmWaitStart = 0f)
    {
        foreach (var (_, running) in analyticTimer) running.is_active = false;
        var timer = world.New<AnalyticTimerComponent>();
        (timer.timer_type, timer.tm_wait_start, timer.is_active) = (type, tmWaitStart, true);
        world.Apply();
    }
}

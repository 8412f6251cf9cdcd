namespace Korva.Utilites;

/// <summary>The places of the map.</summary>
public sealed partial class LocationMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<AfterPlayMoveComponent> _afterplay = world.Filter<AfterPlayMoveComponent>();

    public AfterPlayMoveComponent SetCheckAfterPlay() => _world.New<AfterPlayMoveComponent>();

    public void ClearCheckAfterPlay()
    {
        foreach (var (entity, _) in _afterplay.Backwards) _world.RemoveEntity(entity);
        _world.Apply();
    }

    /// <summary>The map may take taps again, after a moment.</summary>
    public void StartInteractiveAftrePlay(float time) // sic: given name
    {
        if (_afterplay.First is not { } after) return;
        (after.tmstart_interactive, after.start_interactive, after.curtmstart_interactive) = (time, true, 0f);
    }

    /// <summary>Asks the map to show the player's new level.</summary>
    public void CreateUpdatePlayerWin() { }

    /// <summary>Tells how long the player stays in each part of the game. A new part ends the one before.</summary>
    public void StartAnalyticTimer(AnalyticTimerType type, float tm_wait_start = 0f) { }

    public T? GetCurrentLocObj<T>() where T : Behaviour => null;
}

public enum AnalyticTimerType { Levels, Challenge, Taro, Shop, Slots, Lobby, TLE, Salon }

/// <summary>The map of a place, and its table behind the cards.</summary>
public sealed class MainLocation : Behaviour
{
    public void ShowBack(string backName, float tmShow) { }

    public void HideBack(string backName, float tmShow) { }
}

/// <summary>A level has ended, and the map comes back.</summary>
public sealed class AfterPlayMoveComponent
{
    public ExitGameResult result;
    public bool wait_levelstart, start_interactive;
    public float tmcountmove, curtmmove, tmstart_interactive, curtmstart_interactive;
}

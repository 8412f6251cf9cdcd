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
}

/// <summary>A level has ended, and the map comes back.</summary>
public sealed class AfterPlayMoveComponent
{
    public ExitGameResult result;
    public bool wait_levelstart, start_interactive;
    public float tmcountmove, curtmmove, tmstart_interactive, curtmstart_interactive;
}

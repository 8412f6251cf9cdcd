namespace Korva.Utilites;

/// <summary>Base of every manager: a long-lived service that holds state and offers operations.</summary>
public abstract class BaseMgr(EcsWorld world)
{
    protected readonly EcsWorld world = world;

    /// <summary>Where a manager asks for others that must be finished before it is. It is registered already, so they may ask for each other.</summary>
    public virtual void GetBroadCastMgr() { }

    /// <summary>Finishes the set-up, when all that it fetched have finished theirs.</summary>
    public virtual void AfterInit() { }
}

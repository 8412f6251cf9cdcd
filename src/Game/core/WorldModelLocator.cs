namespace Korva.Utilites;

/// <summary>The one registry of managers, by their exact type. Main thread only.</summary>
public static class WorldModelLocator
{
    static readonly List<(BaseMgr Manager, Action Forget)> instances = [];

    /// <summary>
    /// The manager of this type, created on first need. Creation goes depth first: whatever a new manager fetches is
    /// finished before it is. Two managers that fetch each other meet half-built, so fetching must not use the other yet.
    /// </summary>
    public static T InitModelInstance<T>(EcsWorld? world) where T : BaseMgr
    {
        if (world is null) App.Log.Error($"world is null for {typeof(T).Name}");
        if (Slot<T>.There is { } there) return there;

        if (Activator.CreateInstance(typeof(T), world) is not T manager)
            throw new InvalidOperationException($"{typeof(T).Name} needs a constructor that takes the world.");
        Slot<T>.There = manager; // before the fetch step, which may lead back here
        instances.Add((manager, static () => Slot<T>.There = null));
        manager.GetBroadCastMgr();
        manager.AfterInit();
        return manager;
    }

    /// <summary>The registered manager, or nothing and an error line: it is never created here.</summary>
    public static T? GetModelInstance<T>() where T : BaseMgr
    {
        if (Slot<T>.There is { } manager) return manager;

        App.Log.Error($"WorldModel Manager:{typeof(T).Name} not init");
        return null;
    }

    public static void Cleanup()
    {
        App.Log.Trace("ModelLocator::cleanup");
        foreach (var (manager, _) in instances) (manager as IDisposable)?.Dispose();
        foreach (var (_, forget) in instances) forget();
        instances.Clear();
    }

    /// <summary>Where the one manager of a type stands: as quick to read as a field. Behind <see cref="Managers"/>.</summary>
    internal static class Slot<T> where T : BaseMgr
    {
        public static T? There;

        public static T Manager => There ?? throw Missing();

        static InvalidOperationException Missing() => new($"{typeof(T).Name} does not exist yet: create it with InitModelInstance.");
    }
}

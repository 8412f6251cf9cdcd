namespace Korva.Utilites;

/// <summary>The one registry of managers, by their exact type. Main thread only.</summary>
public static class WorldModelLocator
{
    static readonly Dictionary<Type, BaseMgr> m_instances = [];

    /// <summary>
    /// The manager of this type, created on first need. Creation goes depth first: whatever a new manager fetches is
    /// finished before it is. Two managers that fetch each other meet half-built, so fetching must not use the other yet.
    /// </summary>
    public static T InitModelInstance<T>(EcsWorld? world) where T : BaseMgr
    {
        if (world == null) App.Log.Error($"world is null for {typeof(T).Name}");
        if (GetInstance<T>() is { } there) return there;

        if (Activator.CreateInstance(typeof(T), world) is not T manager)
            throw new InvalidOperationException($"{typeof(T).Name} needs a constructor that takes the world.");
        m_instances[typeof(T)] = manager; // before the fetch step, which may lead back here
        manager.GetBroadCastMgr();
        manager.AfterInit();
        return manager;
    }

    /// <summary>The registered manager, or nothing and an error line: it is never created here.</summary>
    public static T? GetModelInstance<T>() where T : BaseMgr
    {
        if (GetInstance<T>() is { } manager) return manager;

        App.Log.Error($"WorldModel Manager:{typeof(T).Name} not init");
        return null;
    }

    /// <summary>For code that only runs in a started game, where every manager exists.</summary>
    public static T Need<T>() where T : BaseMgr =>
        GetInstance<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} does not exist yet: create it with InitModelInstance.");

    public static void Cleanup()
    {
        App.Log.Trace("ModelLocator::cleanup");
        foreach (var manager in m_instances.Values) (manager as IDisposable)?.Dispose();
        m_instances.Clear();
    }

    static T? GetInstance<T>() where T : BaseMgr => m_instances.GetValueOrDefault(typeof(T)) as T;
}

/// <summary>One step of the game's frame. It takes the managers and filters that it needs in its constructor.</summary>
public interface IEcsSystem
{
    /// <summary>Once, in run order, when all systems exist.</summary>
    void Initialize(EcsWorld world) { }

    void Run();

    void Destroy() { }
}

/// <summary>A part of a larger system, which initialises and runs it.</summary>
public interface IEcsChildRunSystem
{
    void Initialize(EcsWorld world) { }

    /// <summary>Before each level.</summary>
    void InitField();

    void Run(float dtTime);
}

/// <summary>The run list: every system once a frame, in this order, its changes shown before the next one runs.</summary>
public sealed class EcsSystems(EcsWorld world) : IDisposable
{
    readonly List<IEcsSystem> systems = [];

    public EcsSystems Add(IEcsSystem system)
    {
        systems.Add(system);
        return this;
    }

    public void Initialize()
    {
        foreach (var system in systems)
        {
            system.Initialize(world);
            world.Apply();
        }
    }

    // A failing system is named in the log; the others go on.
    public void Run()
    {
        foreach (var system in systems)
        {
            Try(system, static system => system.Run());
            world.Apply();
        }
    }

    public void Dispose()
    {
        foreach (var system in systems) Try(system, static system => system.Destroy()); // one of them writes the last save
        systems.Clear();
    }

    static void Try(IEcsSystem system, Action<IEcsSystem> act)
    {
        try { act(system); }
        catch (Exception e) { App.Log.Exception(e, system.GetType().Name); }
    }
}

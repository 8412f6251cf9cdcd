namespace Mirelune.Stage;

/// <summary>
/// What a node is or does. Life: created (<see cref="OnCreate"/>), first shown (<see cref="OnStart"/>), switched on and off,
/// destroyed. Implement <see cref="IUpdate"/> or <see cref="ILateUpdate"/> to be called on every frame.
/// </summary>
public abstract class Behaviour
{
    Node? node;
    bool enabled = true, running, started;

    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} is on no node yet.");

    /// <summary>False while it is being made: values may be set before it has its node.</summary>
    protected bool IsOnNode => node is not null && !IsDestroyed;

    public string Name => Node.Name;

    public bool IsDestroyed { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set { enabled = value; RefreshLife(); }
    }

    /// <summary>True while switched on and shown.</summary>
    public bool Running => running;

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Right after it was put on its node, which may still be inactive and without its later parts.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Once, before its first frame.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    internal void Join(Node to)
    {
        if (node is not null) throw new InvalidOperationException($"{GetType().Name} is on {node.Path} already.");
        node = to;
        OnCreate();
        RefreshLife();
    }

    internal void RefreshLife()
    {
        var now = enabled && !IsDestroyed && node is { ActiveInTree: true };
        if (now == running) return;
        running = now;
        if (now) App.Scene.Enter(this);
        else App.Scene.Leave(this);
        try
        {
            if (now) OnEnable();
            else OnDisable();
        }
        catch (Exception e) { Report(e); }
    }

    internal void StartOnce()
    {
        if (started) return;
        started = true;
        try { OnStart(); }
        catch (Exception e) { Report(e); }
    }

    internal void End()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        RefreshLife();
        try { OnDestroy(); }
        catch (Exception e) { Report(e); }
    }

    // A behaviour that fails is named in the log, and the others on its node go on as usual.
    void Report(Exception e) => App.Log.Exception(e, $"{GetType().Name} on {node?.Name}");
}

/// <summary>Called on every frame while running.</summary>
public interface IUpdate { void Update(); }

/// <summary>Called on every frame after all updates and routines.</summary>
public interface ILateUpdate { void LateUpdate(); }

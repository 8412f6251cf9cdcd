namespace Mirelune.Stage;

/// <summary>
/// The running tree and its frame. Loaded scenes are nodes right below <see cref="Root"/>; objects are looked up by their
/// path within a scene, whichever that is. What lies in <see cref="Lasting"/> outlives every scene.
/// </summary>
public sealed class Scene
{
    readonly List<Behaviour> starting = [];
    readonly List<IUpdate?> updates = [];
    readonly List<ILateUpdate?> lateUpdates = [];
    readonly List<(Node Node, float Left)> dying = [];
    readonly List<Camera> cameras = [];

    public Node Root { get; } = new("Scenes");

    public Node Lasting { get; } = new("Lasting");

    /// <summary>All running cameras.</summary>
    internal List<Camera> Cameras => cameras;

    internal void Open()
    {
        Root.MakeRoot();
        Lasting.SetParent(Root, keepWorld: false);
    }

    /// <summary>Ends the run: first the scenes, then <see cref="Lasting"/>, which they rely on.</summary>
    public void Close()
    {
        foreach (var scene in Root.Children.ToArray())
            if (scene != Lasting) scene.Destroy();
        Root.Destroy();
    }

    /// <summary>An active object by its path within its scene, such as "Camera2d/FieldMain".</summary>
    public Node? Find(string path)
    {
        foreach (var scene in Root.Children)
            if (scene.Find(path) is { ActiveInTree: true } found) return found;
        return null;
    }

    /// <summary>Starts what is new, then runs all updates in the order in which they came.</summary>
    internal void Update()
    {
        for (var i = 0; i < starting.Count; i++)
            if (starting[i].Running) starting[i].StartOnce();
        starting.Clear();
        // what joined during this very walk has not started yet
        Walk(updates, static u => { ((Behaviour)u).StartOnce(); u.Update(); });
    }

    internal void LateUpdate() => Walk(lateUpdates, static u => u.LateUpdate());

    internal void DestroyDue(float delta)
    {
        for (var i = dying.Count - 1; i >= 0; i--)
        {
            var (node, left) = dying[i];
            if (left > delta && node.Exists())
            {
                dying[i] = (node, left - delta);
                continue;
            }
            dying.RemoveAt(i);
            node.Destroy();
        }
    }

    internal void DestroyLater(Node node, float delay) => dying.Add((node, delay));

    internal void Enter(Behaviour behaviour)
    {
        starting.Add(behaviour);
        if (behaviour is IUpdate update) updates.Add(update);
        if (behaviour is ILateUpdate late) lateUpdates.Add(late);
        if (behaviour is Camera camera) cameras.Add(camera);
    }

    // Leaves a gap in the lists, so that a walk that is under way keeps its place.
    internal void Leave(Behaviour behaviour)
    {
        if (behaviour is IUpdate update) Clear(updates, update);
        if (behaviour is ILateUpdate late) Clear(lateUpdates, late);
        if (behaviour is Camera camera) cameras.Remove(camera);

        static void Clear<T>(List<T?> list, T item) where T : class
        {
            var at = list.IndexOf(item);
            if (at >= 0) list[at] = null;
        }
    }

    // A failing behaviour is named in the log and must not keep the others from running.
    static void Walk<T>(List<T?> list, Action<T> step) where T : class
    {
        var gaps = false;
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i] is not { } item) { gaps = true; continue; }
            try { step(item); }
            catch (Exception e) { App.Log.Exception(e, item.GetType().Name); }
        }
        if (gaps) list.RemoveAll(static i => i is null);
    }
}

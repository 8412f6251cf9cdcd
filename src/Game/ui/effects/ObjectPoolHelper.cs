/// <summary>
/// Ready-made copies of scene objects that come and go all the time. One that is given back is hidden and waits for its next use; when all
/// of a kind are in use, an extra one is made, and destroyed when it comes back.
/// </summary>
public sealed class ObjectPoolHelper
{
    public enum ObjectType
    {
        fxrocketv, fxrocketh, fxbomb, fxjem1, fxjem2, fxjem3, fxjem4, fxjem5, jem1, jem2, jem3, jem4, jem5,
        wnd_levelstart, game_field_task, game_field_task_fx, game_field_task_shadow,
    }

    sealed class CopyInfo(ObjectType type, Node go)
    {
        public readonly ObjectType Type = type;
        public readonly Particles? Particles = go.GetBelow<Particles>();
        public readonly Node Go = go;
        public bool IsUsed;
    }

    /// <summary>Far behind the field.</summary>
    static readonly Vector3 hidePlace = new(0f, 0f, -10000f);

    static ObjectPoolHelper? instance;

    readonly Dictionary<ObjectType, Node> originals = [];
    readonly List<CopyInfo> copies = [];
    readonly List<(Node Go, float Left)> waiting = [];

    public static ObjectPoolHelper Instance => instance ??= new();

    /// <summary>Makes the copies of a kind; the original stays with the caller.</summary>
    public void AddOriginalGO(Node go, ObjectType type)
    {
        if (originals.GetValueOrDefault(type).Exists()) return;
        originals[type] = go;
        for (var i = 0; i < CountOf(type); i++)
        {
            var copy = new CopyInfo(type, go.Clone(go.Parent));
            copies.Add(copy);
            Park(copy);
        }
    }

    /// <summary>A copy to use, or nothing when no original of the kind is there.</summary>
    public Node? GetCopy(ObjectType type)
    {
        copies.RemoveAll(static copy => !copy.Go.Exists()); // destroyed together with their parents
        var copy = copies.Find(c => c.Type == type && !c.IsUsed);
        var original = originals.GetValueOrDefault(type);
        if ((copy?.Go ?? (original.Exists() ? original.Clone(original.Parent) : null)) is not { } go) return null;
        copy?.IsUsed = true;
        go.Active = true;
        (copy?.Particles ?? go.GetBelow<Particles>())?.Play();
        return go;
    }

    /// <summary>Takes a copy back, now or after some seconds; asked again, the wait begins anew.</summary>
    public static void DestroyCopy(Node go, float seconds = 0f)
    {
        Instance.waiting.RemoveAll(w => w.Go == go);
        if (seconds > .0001f) Instance.waiting.Add((go, seconds));
        else Instance.TakeBack(go);
    }

    /// <summary>Once a frame while a level runs.</summary>
    public static void OnUpdate(float frameTime)
    {
        var waiting = Instance.waiting;
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            var (go, left) = waiting[i];
            if (left - frameTime > .0001f)
            {
                waiting[i] = (go, left - frameTime);
                continue;
            }
            waiting.RemoveAt(i);
            Instance.TakeBack(go);
        }
    }

    /// <summary>Moves the copies under the card field, where they are used.</summary>
    public static void SetPoolParentTr()
    {
        if (App.Scene.Find("Camera2d/FieldMain") is not { } field) return;
        foreach (var copy in Instance.copies)
            if (copy.Type < ObjectType.wnd_levelstart && copy.Go.Exists()) copy.Go.SetParent(field, keepWorld: false);
    }

    void TakeBack(Node go)
    {
        if (copies.Find(c => c.Go == go) is { } copy) Park(copy);
        else go.Destroy();
    }

    static void Park(CopyInfo copy)
    {
        copy.IsUsed = false;
        if (!copy.Go.Exists()) return;
        copy.Particles?.Stop();
        copy.Go.Active = false;
        copy.Go.LocalScale = Vector3.One;
        copy.Go.LocalPosition = hidePlace;
    }

    static int CountOf(ObjectType type) => type switch
    {
        <= ObjectType.fxbomb => 10,
        <= ObjectType.jem5 => 15,
        ObjectType.wnd_levelstart => 1,
        _ => 8,
    };
}

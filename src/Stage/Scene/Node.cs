namespace Mirelune.Stage;

/// <summary>
/// One thing in the tree of the scene: a card, a window, a label, an empty joint. Sprites and interface share this one
/// tree and one world space; y goes up and angles run counter-clockwise.
/// </summary>
[System.Diagnostics.DebuggerDisplay("{Path}")]
public sealed partial class Node
{
    readonly List<Node> children = [];
    readonly List<Behaviour> behaviours = [];
    bool active = true;

    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        if (parent is not null) SetParent(parent, keepWorld: false);
    }

    public string Name { get; set; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    public int ChildCount => children.Count;

    /// <summary>True once destroyed. Ask with <see cref="Existence.Exists(Node?)"/>, which takes null as well.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>While a frame is drawn: the camera that names this node.</summary>
    internal View? Eye { get; set; }

    /// <summary>The names from the scene down to this node, for messages.</summary>
    public string Path => Parent is null or { Parent: null } ? Name : Parent.Path + "/" + Name;

    /// <summary>The node's own switch; it shows and runs only while all its ancestors are on as well.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            TellActive(value && Parent is { ActiveInTree: true });
        }
    }

    /// <summary>True for a living node under the scene whose ancestors are all active.</summary>
    public bool ActiveInTree { get; private set; }

    public Node Child(int index) => children[index];

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    public void SetFirst() => SiblingIndex = 0;

    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <param name="keepWorld">true: it stays where it is seen; false: it keeps its local values.</param>
    public void SetParent(Node? parent, bool keepWorld)
    {
        if (IsDestroyed || parent == Parent) return;
        for (var p = parent; p is not null; p = p.Parent)
            if (p == this) throw new InvalidOperationException($"{Path} cannot move into its own part {parent?.Path}.");

        var (position, angles, scale) = keepWorld ? (Position, Angles, WorldScale) : default;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        Touch();
        if (keepWorld) (WorldScale, Angles, Position) = (scale, angles, position);
        TellActive(active && parent is { ActiveInTree: true });
    }

    /// <summary>Destroys the node with all below it, now or after some seconds. A second call is harmless.</summary>
    public void Destroy(float delay = 0f)
    {
        if (IsDestroyed) return;
        if (delay > 0f)
        {
            App.Scene.DestroyLater(this, delay);
            return;
        }
        if (ActiveInTree) TellActive(false);
        if (Parent.Exists()) Parent.children.Remove(this); // a parent that is being destroyed still walks its list
        End();
    }

    void End()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        for (var i = 0; i < behaviours.Count; i++) behaviours[i].End();
        for (var i = 0; i < children.Count; i++) children[i].End();
        behaviours.Clear();
        children.Clear();
        Parent = null;
    }

    // The behaviours of a node hear of the change before those of its children, in the order in which they were made. Handlers may add, move and
    // destroy nodes, so the lists are walked by index.
    void TellActive(bool now)
    {
        if (ActiveInTree == now) return;
        ActiveInTree = now;
        for (var i = 0; i < behaviours.Count; i++) behaviours[i].RefreshLife();
        for (var i = 0; i < children.Count; i++)
            if (children[i].active) children[i].TellActive(now && ActiveInTree);
    }

    /// <summary>Makes this node the top of the running tree.</summary>
    internal void MakeRoot() => TellActive(true);
}

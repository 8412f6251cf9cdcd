namespace Mirelune.Stage;

/// <summary>
/// Moves its content behind a smaller view: by dragging, by the wheel, by itself after a quick drag. Past its ends it gives
/// way like rubber and comes back.
/// </summary>
public partial class ScrollArea : Control, IPointerHandler, ILateUpdate
{
    Vector2 fingerBegan, contentBegan, seen, speed;
    int finger = -1;

    /// <summary>The content has moved, by whatever cause; tells <see cref="Position"/>. Comes once a frame at most.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>What is moved; without one, the part "Content", directly below or in "Viewport".</summary>
    public Node? Content { get; set; }

    /// <summary>What the content is seen through; without one, the part "Viewport" or the area itself.</summary>
    public Node? Viewport { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Glides on after the finger has left.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Can be pulled past its ends.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>How far one turn of the wheel moves the content.</summary>
    public float WheelWay { get; set; } = 120f;

    /// <summary>Units a second; 10 counts as standing still.</summary>
    public Vector2 Velocity { get => speed; set => speed = value; }

    public bool IsDragged => finger >= 0;

    /// <summary>How far the content is scrolled: 0 = left and bottom, 1 = right and top.</summary>
    public Vector2 Position
    {
        get
        {
            var (view, content) = (View, Bounds);
            return new(Share(view.X, content.X, view.Width, content.Width), Share(view.Y, content.Y, view.Height, content.Height));

            static float Share(float viewMin, float min, float seen, float whole) =>
                whole - seen > .01f ? (viewMin - min) / (whole - seen) : viewMin > min ? 1f : 0f;
        }
        set
        {
            if (!IsOnNode) return; // a copy's content lies where that of the original does
            var (view, content) = (View, Bounds);
            var place = view.Min - (content.Size - view.Size) * value - content.Min;
            ContentRect.AnchoredPosition += new Vector2(
                content.Width > view.Width ? place.X : 0f, content.Height > view.Height ? place.Y : 0f);
        }
    }

    public virtual bool Handles(PointerKind kind) =>
        kind is PointerKind.Land or PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag or PointerKind.Scroll;

    public void OnPointer(PointerEvent e)
    {
        if (!CanAct) return;
        switch (e.Kind)
        {
            case PointerKind.Land when finger < 0: OnLand(); break;
            case PointerKind.BeginDrag when finger < 0: OnBeginDrag(e); break;
            case PointerKind.Drag when finger == e.Touch: OnDrag(e); break;
            case PointerKind.EndDrag when finger == e.Touch: OnEndDrag(e); break;
            case PointerKind.Scroll: OnWheel(e); break;
        }
    }

    /// <summary>A finger stops whatever glides.</summary>
    protected virtual void OnLand() => speed = default;

    protected virtual void OnBeginDrag(PointerEvent e)
    {
        finger = e.Touch;
        (fingerBegan, contentBegan) = (ViewRect.Node.ToLocal(e.Place), ContentRect.AnchoredPosition);
    }

    protected virtual void OnDrag(PointerEvent e)
    {
        var to = contentBegan + Allowed(ViewRect.Node.ToLocal(e.Place) - fingerBegan);
        var over = Excess(to - ContentRect.AnchoredPosition);
        to -= over;
        if (Elastic) to += new Vector2(Rubber(over.X, View.Width), Rubber(over.Y, View.Height));
        ContentRect.AnchoredPosition = to;
    }

    protected virtual void OnEndDrag(PointerEvent e) => finger = -1;

    protected virtual void OnWheel(PointerEvent e)
    {
        var way = Vertical ? new Vector2(0f, -e.Wheel) : new Vector2(e.Wheel, 0f);
        way = Allowed(way * WheelWay);
        ContentRect.AnchoredPosition += way - Excess(way);
        speed = default;
    }

    protected override void OnEnable() => seen = ContentRect.AnchoredPosition;

    protected override void OnDisable() => (finger, speed) = (-1, default);
}

namespace Korva.WrapContent;

/// <summary>
/// A list of any length, shown through a few views that are used again as it moves. It is dragged along one axis, glides on, and
/// gives way at its ends. Its first child is the room that it is seen in, whose first child is the pattern of all views. The owner
/// adds the records and then calls <see cref="Run"/> every frame.
/// </summary>
public abstract class BaseWrapContent<T, M> : Behaviour, IPointerHandler where M : Behaviour, IBaseItem<T>, new()
{
    const float WheelWay = 120f; // canvas units for a turn

    // set in the template
    public Direction wrapDirection;
    public float itemOffset, lasticDelta; // sic, as in the system below: given names
    public bool interactive = true;

    BaseChildSystem<T, M>? child_system;
    Rectangle? content;
    Vector2 prew_pos;
    bool is_drag;

    /// <summary>The room that a record takes.</summary>
    protected abstract float GetItemSize(T data);

    public void AddItem(T data) => Init()?.AddItem(data);

    /// <summary>Does something with the view of a record, if it is in sight.</summary>
    public void SetAction(int index, ViewAction action) => Init()?.SetAction(index, action);

    /// <summary>Brings a record into sight, at once when the move takes no time.</summary>
    public void ScrollTo(int index, float tm_move, float tm_wait) => Init()?.ScrollTo(index, tm_move, tm_wait);

    public void Run(float dt)
    {
        if (Init() is not { } system) return;
        if (content is not null) system.SetContentSize(GetContentSize(wrapDirection, content)); // the window may have changed its shape
        system.Run(dt);
    }

    public bool Handles(PointerKind kind) =>
        kind is PointerKind.Land or PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag or PointerKind.Scroll;

    public void OnPointer(PointerEvent e)
    {
        if (Init() is not { } system) return;
        switch (e.Kind)
        {
            case PointerKind.Land:
                system.StopInertia();
                break;
            case PointerKind.BeginDrag:
                (is_drag, prew_pos) = (true, e.Position);
                break;
            case PointerKind.Drag when is_drag && interactive:
                system.OnDrag(wndMgr.ScreenToUISpace(e.Position) - wndMgr.ScreenToUISpace(prew_pos));
                prew_pos = e.Position;
                break;
            case PointerKind.EndDrag when is_drag:
                is_drag = false;
                system.OnEndDrag();
                break;
            case PointerKind.Scroll when interactive:
                system.OnWheel(-e.Wheel * WheelWay);
                break;
        }
    }

    protected override void OnEnable() => Init();

    static float GetContentSize(Direction dir, Rectangle rec) => dir is Direction.top or Direction.bottom ? rec.Height : rec.Width;

    BaseChildSystem<T, M>? Init()
    {
        if (child_system is not null) return child_system;
        if (Node.ChildCount == 0)
        {
            App.Log.Error($"can't get content for wrap:{Name} type:{typeof(T).Name}");
            return null;
        }
        content = Node.Child(0).MakeRect();
        if (content.Node.ChildCount == 0)
        {
            App.Log.Error($"can't get content Item for wrap:{Name} type:{typeof(T).Name}");
            return null;
        }
        return child_system = new(new(
            wrapDirection, GetContentSize(wrapDirection, content), lasticDelta, itemOffset, content.Node.Child(0), GetItemSize));
    }
}

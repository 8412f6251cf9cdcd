namespace Korva.WrapContent;

/// <summary>What a finger can do with a list. All distances are in canvas units.</summary>
public interface IDragged
{
    void OnDrag(Vector2 delta);

    void OnEndDrag();

    /// <param name="step">Positive moves on.</param>
    void OnWheel(float step);

    void StopInertia();
}

/// <summary>The visible area of a list. It passes drags and the wheel on to the list.</summary>
public abstract class DraggedContent : Behaviour, IPointerHandler
{
    const float WheelWay = 120f; // canvas units for a turn

    // set in the template
    public Direction wrapDirection;
    public float itemOffset;
    public bool interactive = true;

    Vector2 lastPos;
    bool isDrag;

    protected abstract IDragged? Dragged { get; }

    public virtual bool Handles(PointerKind kind) =>
        kind is PointerKind.Land or PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag or PointerKind.Scroll;

    public virtual void OnPointer(PointerEvent e)
    {
        if (Dragged is not { } list) return;
        switch (e.Kind)
        {
            case PointerKind.Land:
                list.StopInertia();
                break;
            case PointerKind.BeginDrag:
                (isDrag, lastPos) = (true, e.Position);
                break;
            case PointerKind.Drag when isDrag && interactive:
                list.OnDrag(wndMgr.ScreenToUISpace(e.Position) - wndMgr.ScreenToUISpace(lastPos));
                lastPos = e.Position;
                break;
            case PointerKind.EndDrag when isDrag:
                isDrag = false;
                list.OnEndDrag();
                break;
            case PointerKind.Scroll when interactive:
                list.OnWheel(e.Wheel * (wrapDirection == Direction.bottom ? WheelWay : -WheelWay));
                break;
        }
    }

    protected float GetContentSize(Rectangle rec) => wrapDirection is Direction.top or Direction.bottom ? rec.Height : rec.Width;
}

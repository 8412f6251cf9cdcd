namespace Mirelune.Stage;

/// <summary>
/// Turns touches into events of the interface, once a frame before anything else runs. Each finger is followed on its own.
/// </summary>
public sealed partial class Pointers
{
    /// <summary>A share of the window's height; a finger that has gone farther drags.</summary>
    const float DragWay = 1f / 80f;

    readonly List<Pointer> pointers = [];
    readonly Hits hits = new();
    readonly Hits asked = new();

    /// <summary>One finger, or the mouse that rests over the interface.</summary>
    sealed class Pointer(int id)
    {
        public readonly int Id = id;
        public readonly PointerEvent Event = new() { Touch = id };
        public Camera? Camera;
        public Vector2 Began;
        public Node? Over, Pressed, Clickable, Draggable;
        public bool Dragging, HitSomething;
    }

    /// <summary>True while the first touch is on the interface: what lies behind must not react to it.</summary>
    public bool IsOverInterface
    {
        get
        {
            if (App.Input.Count == 0) return false;
            var touch = App.Input.Now[0];
            // what was touched in this frame may be gone already
            foreach (var pointer in pointers)
                if (pointer.Id == touch.Id && pointer.HitSomething) return true;
            return Top(touch.Position) is not null;
        }
    }

    /// <summary>All graphics that take touches at a point of the window, the front one first.</summary>
    public void Raycast(Vector2 pixel, List<Graphic> into)
    {
        into.Clear();
        asked.Search(pixel);
        for (var i = 0; i < asked.Count; i++) into.Add(asked[i]);
    }

    /// <summary>The graphic that a touch at this point would reach.</summary>
    public Graphic? Top(Vector2 pixel)
    {
        asked.Search(pixel);
        return asked.Count > 0 ? asked[0] : null;
    }

    /// <summary>Fingers that are down now click nothing when they are lifted.</summary>
    public void ForgetPresses()
    {
        foreach (var pointer in pointers) pointer.Clickable = null;
    }

    internal void Step()
    {
        var input = App.Input;
        for (var i = 0; i < input.Count; i++) Follow(input.Now[i]);
        FollowMouse();
    }

    void Follow(Touch touch)
    {
        var pointer = Of(touch.Id);
        var hit = Look(pointer, touch.Position);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                Press(pointer, hit);
                break;
            case TouchPhase.Ended:
                Move(pointer);
                Release(pointer, hit);
                break;
            case TouchPhase.Cancelled:
                Release(pointer, null);
                break;
            default:
                Move(pointer);
                break;
        }
        if (touch.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled)) return;
        // a finger that is lifted is over nothing; the mouse stays where it is
        if (touch.Id != 0 || App.Input.Mouse is null) Hover(pointer, null);
    }

    void FollowMouse()
    {
        if (App.Input.Mouse is not { } place)
        {
            if (Held(0) || Find(0) is not { } gone) return;
            gone.HitSomething = false;
            Hover(gone, null);
            return;
        }
        var mouse = Of(0);
        if (!Held(0)) Look(mouse, place);
        if (App.Input.Wheel is 0f || mouse.Event.Hit is not { } hit) return;
        mouse.Event.Wheel = App.Input.Wheel;
        Tell(Nearest(hit.Node, PointerKind.Scroll), PointerKind.Scroll, mouse);
    }

    // Finds what is under the pointer now and tells what it has left and entered.
    Graphic? Look(Pointer pointer, Vector2 position)
    {
        hits.Search(position);
        var hit = hits.Count > 0 ? hits[0] : null;
        if (hit is not null && pointer is { Pressed: null, Draggable: null }) pointer.Camera = hits.Camera(0);

        var e = pointer.Event;
        e.Delta = position - e.Position;
        e.Position = position;
        e.Place = pointer.Camera.Exists() ? pointer.Camera.ScreenToWorld(position) : position;
        e.Hit = hit;
        pointer.HitSomething = hit is not null;
        Hover(pointer, hit is null ? null : Nearest(hit.Node, PointerKind.Enter));
        return hit;
    }

    void Press(Pointer pointer, Graphic? hit)
    {
        (pointer.Began, pointer.Event.Delta, pointer.Dragging) = (pointer.Event.Position, default, false);
        Pressing?.Invoke(hit);
        pointer.Clickable = Nearest(hit?.Node, PointerKind.Click);
        pointer.Draggable = Nearest(hit?.Node, PointerKind.Drag);
        pointer.Pressed = Nearest(hit?.Node, PointerKind.Up);
        Tell(pointer.Draggable, PointerKind.Land, pointer);
        Tell(Nearest(hit?.Node, PointerKind.Down), PointerKind.Down, pointer);
    }

    void Move(Pointer pointer)
    {
        if (!pointer.Draggable.Exists()) return;
        var e = pointer.Event;
        if (!pointer.Dragging)
        {
            if (Vector2.Distance(e.Position, pointer.Began) < App.Screen.Height * DragWay) return;
            pointer.Dragging = true;
            pointer.Clickable = null;
            if (pointer.Pressed != pointer.Draggable) LetGo(pointer);
            Tell(pointer.Draggable, PointerKind.BeginDrag, pointer);
        }
        if (e.Delta != default) Tell(pointer.Draggable, PointerKind.Drag, pointer);
    }

    void Release(Pointer pointer, Graphic? hit)
    {
        LetGo(pointer);
        var clicked = pointer.Clickable;
        if (clicked is not null && clicked == Nearest(hit?.Node, PointerKind.Click)) Tell(clicked, PointerKind.Click, pointer);
        if (pointer.Dragging) Tell(pointer.Draggable, PointerKind.EndDrag, pointer);
        (pointer.Clickable, pointer.Draggable, pointer.Dragging) = (null, null, false);
    }

    void LetGo(Pointer pointer)
    {
        var pressed = pointer.Pressed;
        pointer.Pressed = null;
        Tell(pressed, PointerKind.Up, pointer);
    }

    void Hover(Pointer pointer, Node? over)
    {
        if (pointer.Over == over) return;
        var left = pointer.Over;
        pointer.Over = over;
        Tell(left, PointerKind.Exit, pointer);
        Tell(over, PointerKind.Enter, pointer);
    }

    Pointer Of(int touch)
    {
        if (Find(touch) is { } known) return known;
        var pointer = new Pointer(touch);
        pointers.Add(pointer);
        return pointer;
    }

    Pointer? Find(int touch)
    {
        foreach (var pointer in pointers)
            if (pointer.Id == touch) return pointer;
        return null;
    }

    static bool Held(int touch)
    {
        var input = App.Input;
        for (var i = 0; i < input.Count; i++)
            if (input.Now[i].Id == touch) return true;
        return false;
    }
}

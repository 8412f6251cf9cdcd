namespace Mirelune.Stage;

public enum PointerKind
{
    Down, Up, Click, Enter, Exit, BeginDrag, Drag, EndDrag, Scroll,

    /// <summary>Tells the handler that would take a drag that a finger has landed, even on a button inside: a gliding list stops.</summary>
    Land,
}

/// <summary>A touch on the interface, as its handlers see it. Positions are pixels from the lower left.</summary>
public sealed class PointerEvent
{
    public PointerKind Kind { get; internal set; }

    public int Touch { get; internal set; }

    public Vector2 Position { get; internal set; }

    /// <summary>The same place in the world, as the camera of what was hit sees it.</summary>
    public Vector2 Place { get; internal set; }

    /// <summary>How far it has moved since the last event of this touch, in pixels.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Turns of the wheel; up is positive.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The graphic that was hit.</summary>
    public Graphic? Hit { get; internal set; }
}

/// <summary>
/// Takes pointer events. An event climbs from the graphic that was hit to the nearest node with a handler of its kind; every
/// handler on that node gets it. A drag that has begun takes the click from what was pressed.
/// </summary>
public interface IPointerHandler
{
    bool Handles(PointerKind kind);

    void OnPointer(PointerEvent e);
}

/// <summary>Handlers that are put on a node and taken away while the game runs.</summary>
public sealed class PointerTrigger : Behaviour, IPointerHandler
{
    // replaced at each change, so that an entry may take itself away while the others still get their call
    (PointerKind Kind, Action<PointerEvent> Call)[] entries = [];

    public void On(PointerKind kind, Action<PointerEvent> call) => entries = [.. entries, (kind, call)];

    public void Off(PointerKind kind, Action<PointerEvent> call)
    {
        var at = Array.IndexOf(entries, (kind, call));
        if (at >= 0) entries = [.. entries[..at], .. entries[(at + 1)..]];
    }

    /// <summary>Takes away all entries of a kind.</summary>
    public void Clear(PointerKind kind) => entries = [.. entries.Where(e => e.Kind != kind)];

    public void Clear() => entries = [];

    public bool Handles(PointerKind kind)
    {
        foreach (var entry in entries)
            if (entry.Kind == kind) return true;
        return false;
    }

    public void OnPointer(PointerEvent e)
    {
        foreach (var entry in entries)
            if (entry.Kind == e.Kind) entry.Call(e);
    }
}

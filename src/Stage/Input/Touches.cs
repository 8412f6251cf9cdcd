namespace Mirelune.Stage;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <param name="Position">Pixels from the lower left of the window.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position);

/// <summary>
/// Fingers and keys as the game sees them. The mouse's first button is touch 0. Events wait in a queue, so that a quick tap
/// still begins in one frame and ends in the next; tests feed the same queue as the window does.
/// </summary>
public sealed partial class Touches
{
    readonly List<Touch> now = [];
    readonly Queue<Touch> waiting = [];
    readonly HashSet<Key> held = [], pressed = [], released = [];
    readonly HashSet<Key> latest = []; // held as of the last event, of which the frame may not know yet
    readonly Queue<(Key Key, bool Down)> keys = [];

    /// <summary>All touches of this frame, those that ended in it included.</summary>
    public IReadOnlyList<Touch> Now => now;

    public int Count => now.Count;

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>All keys that are down now.</summary>
    public IReadOnlySet<Key> Held => held;

    public bool WasPressed(Key key) => pressed.Contains(key);

    public bool WasReleased(Key key) => released.Contains(key);

    public void Feed(int id, TouchPhase phase, Vector2 position) => waiting.Enqueue(new(id, phase, position));

    public void Feed(Key key, bool down)
    {
        keys.Enqueue((key, down));
        if (down)
        {
            latest.Add(key);
            FeedStroke(key);
        }
        else latest.Remove(key);
    }

    /// <summary>Releases all keys, since another program has the focus now.</summary>
    public void LetGoOfKeys()
    {
        foreach (var key in latest.ToArray()) Feed(key, down: false);
    }

    internal void Step()
    {
        pressed.Clear();
        released.Clear();
        while (keys.TryDequeue(out var key))
        {
            if (key.Down)
            {
                if (held.Add(key.Key)) pressed.Add(key.Key);
            }
            else if (held.Remove(key.Key)) released.Add(key.Key);
        }

        StepMouse();
        StepWriting();

        now.RemoveAll(static t => IsOver(t.Phase));
        for (var i = 0; i < now.Count; i++) now[i] = now[i] with { Phase = TouchPhase.Stationary };
        while (waiting.TryPeek(out var next))
        {
            var i = Find(next.Id);
            if (next.Phase == TouchPhase.Began)
            {
                if (i >= 0 && IsOver(now[i].Phase)) break;      // a second tap in one frame waits
                if (i < 0) now.Add(next);
            }
            else if (i >= 0 && !IsOver(now[i].Phase))           // a motion after the release is dropped
            {
                var fresh = now[i].Phase == TouchPhase.Began;
                if (fresh && IsOver(next.Phase)) break;         // the end of a quick tap waits for the next frame
                now[i] = next with { Phase = fresh ? TouchPhase.Began : next.Phase };
            }
            waiting.Dequeue();
        }
    }

    int Find(int id)
    {
        for (var i = 0; i < now.Count; i++)
            if (now[i].Id == id) return i;
        return -1;
    }

    static bool IsOver(TouchPhase phase) => phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

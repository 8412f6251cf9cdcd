namespace Mirelune.Stage;

/// <summary>One step of writing: letters, or a key that changes the text or moves in it.</summary>
/// <param name="Control">Whether it was held with the key. A quick typist has released it before the frame.</param>
/// <param name="Shift">Likewise.</param>
public readonly record struct Stroke(Key? Key, string Letters, bool Control = false, bool Shift = false);

/// <summary>Text from the keyboard or the system's input method, for the field that has the focus.</summary>
public sealed partial class Touches
{
    readonly Queue<Stroke> waitingStrokes = [];
    readonly List<Stroke> strokes = [];

    /// <summary>What was written in this frame, in order; a held key repeats.</summary>
    public IReadOnlyList<Stroke> Strokes => strokes;

    /// <summary>
    /// Where text is being written, in pixels from the lower left; none while no field has the focus. The window opens the
    /// system's text input for as long as this is set.
    /// </summary>
    public Area? Writing { get; internal set; }

    public void FeedText(string letters) => waitingStrokes.Enqueue(new(null, letters));

    /// <summary>A key that the system repeats because it is held.</summary>
    public void FeedRepeat(Key key) => FeedStroke(key);

    void FeedStroke(Key key) => waitingStrokes.Enqueue(new(key, "", latest.Contains(Key.Control), latest.Contains(Key.Shift)));

    void StepWriting()
    {
        strokes.Clear();
        while (waitingStrokes.TryDequeue(out var stroke)) strokes.Add(stroke);
    }
}

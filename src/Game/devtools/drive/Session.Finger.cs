namespace Mirelune.Drive;

public sealed partial class Session
{
    const int TapFrames = 4, DragSteps = 8;

    Vector2 finger;

    public static Vector2 ToPixels(Vector2 place) => place * App.Screen.Unit;

    public static Vector2 ToUnits(Vector2 pixel) => pixel / App.Screen.Unit;

    public void Tap(Vector2 place)
    {
        Down(place);
        Frames(TapFrames);
        Up();
        Frames();
    }

    /// <summary>Pulls one part onto another.</summary>
    void Drag(string what, string where)
    {
        if (Parts.Find(what) is not { } from || Parts.Find(where) is not { } to) return;
        Drag(ToUnits(Parts.PixelOf(from, Vector2.Zero)), ToUnits(Parts.PixelOf(to, Vector2.Zero)));
    }

    void Drag(Vector2 start, Vector2 end)
    {
        Down(start);
        for (var step = 1; step <= DragSteps; step++) Move(Vector2.Lerp(start, end, step / (float)DragSteps));
        Up();
    }

    /// <summary>Two fingers at once, the second of which may leave a few frames later.</summary>
    public void Tap(Vector2 first, Vector2 second, int framesBetween)
    {
        App.Input.Feed(0, TouchPhase.Began, ToPixels(first));
        App.Input.Feed(1, TouchPhase.Began, ToPixels(second));
        Frames(TapFrames);
        App.Input.Feed(0, TouchPhase.Ended, ToPixels(first));
        Frames(framesBetween);
        App.Input.Feed(1, TouchPhase.Ended, ToPixels(second));
        Frames(2);
    }

    /// <summary>Taps a part of the interface, given as Window/part/part, or what the game finds by that name: "card 12".</summary>
    /// <returns>Why no finger could do that; nothing when it is done.</returns>
    public string? Tap(string target)
    {
        if (Parts.Find(target) is not { } part)
        {
            if (Game.Find(target, out var refusal) is not { } place) return refusal;
            Tap(ToUnits(place));
            return null;
        }
        if (Parts.Refusal(part, out var pixel) is { } reason) return reason;
        Tap(ToUnits(pixel));
        return null;
    }

    public void Down(Vector2 place) => Feed(TouchPhase.Began, place);

    public void Move(Vector2 place) => Feed(TouchPhase.Moved, place);

    public void Up() => Feed(TouchPhase.Ended, finger);

    public void Press(Key key, params ReadOnlySpan<Key> held)
    {
        foreach (var other in held) App.Input.Feed(other, down: true);
        if (held.Length > 0) Frames();
        App.Input.Feed(key, down: true);
        Frames();
        App.Input.Feed(key, down: false);
        Frames();
        foreach (var other in held) App.Input.Feed(other, down: false);
        if (held.Length > 0) Frames();
    }

    public void Type(string text)
    {
        App.Input.FeedText(text);
        Frames();
    }

    void Feed(TouchPhase phase, Vector2 place)
    {
        finger = place;
        App.Input.Feed(0, phase, ToPixels(place));
        Frames();
    }
}

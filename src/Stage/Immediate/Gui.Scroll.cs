namespace Mirelune.Stage;

/// <summary>A view of something larger, with bars and the mouse's wheel.</summary>
public sealed partial class Gui
{
    public const float BarWidth = 13f;

    const float WheelStep = 48f; // units for each turn
    const float DragWay = 8f; // pixels; less is a click

    readonly Stack<(Vector2 Origin, int Clip)> views = [];
    float grip;
    int dragged;
    float way; // pixels that a finger has gone

    /// <summary>What follows up to <see cref="EndScroll"/> has its places within the content.</summary>
    /// <param name="scroll">Which place of the content is at the upper left.</param>
    /// <returns>Where it is after wheel and bars.</returns>
    public Vector2 BeginScroll(in Area place, Vector2 scroll, in Area content, bool across = true)
    {
        if (IsMeasuring)
        {
            views.Push((origin, clip));
            return scroll;
        }
        var room = place.Size - new Vector2(BarWidth, across ? BarWidth : 0f);
        var most = Vector2.Max(content.Size - room, Vector2.Zero);
        views.Push((origin, clip));
        var view = ToPixels(place with { Width = room.X, Height = room.Y });
        scroll += Push(Number(), view);
        scroll.Y = Bar(new(place.X + room.X, place.Y, BarWidth, room.Y), scroll.Y, most.Y, room.Y, upright: true);
        if (across) scroll.X = Bar(new(place.X, place.Y + room.Y, room.X, BarWidth), scroll.X, most.X, room.X, upright: false);
        clip = Narrow(view);
        scroll = Vector2.Clamp(scroll, Vector2.Zero, most);
        origin += place.Min - content.Min - scroll;
        return scroll;
    }

    public void EndScroll() => (origin, clip) = views.Pop();

    // What wheel and finger move it by. Of views within views the innermost one is moved: it comes last.
    Vector2 Push(int name, in Area view)
    {
        if (IsOver(view))
        {
            nextWheelOwner = name;
            if (isDown) (dragged, way) = (name, 0f);
        }
        if (dragged == name && !isDown)
        {
            var moved = mouse - lastMouse;
            way += moved.Length();
            if (way < DragWay) return default;
            pressed = 0; // no click any more
            return -moved / Scale;
        }
        if (wheelOwner != name) return default;
        var turns = -App.Input.Wheel * WheelStep;
        return App.Input.IsHeld(Key.Shift) ? new(turns, 0f) : new(0f, turns);
    }

    float Bar(in Area place, float at, float most, float room, bool upright)
    {
        var pixels = ToPixels(place);
        Ground(pixels, GuiStyle.Field);
        var name = Number();
        if (most <= 0f) return 0f;

        var length = upright ? pixels.Height : pixels.Width;
        var handle = MathF.Max(MathF.Round(length * room / (room + most)), MathF.Min(20f, length));
        var step = (length - handle) / most;
        if (isDown && IsOver(pixels)) (pressed, grabbed) = (name, true);
        if (pressed == name)
        {
            // beside the handle it jumps there first
            var pointer = upright ? mouse.Y - pixels.Y : mouse.X - pixels.X;
            if (isDown && (pointer < at * step || pointer > at * step + handle)) at = (pointer - handle / 2f) / MathF.Max(step, 1e-3f);
            if (isDown) grip = pointer - at * step;
            at = (pointer - grip) / MathF.Max(step, 1e-3f);
        }
        at = Math.Clamp(at, 0f, most);
        var start = MathF.Round(at * step);
        var (side, rim) = (pressed == name ? .6f : .42f, 2f);
        Add(upright
            ? new(pixels.X + rim, pixels.Y + start + rim, pixels.Width - 2f * rim, handle - 2f * rim)
            : new(pixels.X + start + rim, pixels.Y + rim, handle - 2f * rim, pixels.Height - 2f * rim)).Color = Tone(side);
        return at;
    }
}

/*
 * Lets the user edit a string that the caller keeps: Field takes it in and returns it as changed
 * in this frame. The one writer serves the field whose number is in focus, takes the frame's
 * strokes and is emptied when the focus goes. A press on a field sets textPressed; without that,
 * EndFrame takes the focus away.
 */
namespace Mirelune.Stage;

/// <summary>Text fields. Only one at a time has the focus.</summary>
public sealed partial class Gui
{
    readonly Writer writer = new();
    /// <summary>
    /// The number of the field being written in; 0 is none, since Number counts controls from 1.
    /// </summary>
    int focus;
    bool textPressed;
    float blink;

    /// <returns>The text as it is now.</returns>
    public string Field(in Area place, string text, GuiStyle? style = null)
    {
        // Strokes are taken in the drawing pass only; in both passes each would be written twice.
        if (IsMeasuring) return text;
        style ??= GuiStyle.Field;
        var pixels = ToPixels(place);
        var name = Number();
        var pressedHere = isDown && IsOver(pixels);
        if (pressedHere)
        {
            (textPressed, grabbed, pressed, blink) = (true, true, name, 0f);
            if (focus != name) LeaveText();
            focus = name;
        }
        if (focus == name)
        {
            if (writer.Text != text) writer.Set(text);
            text = TakeStrokes();
        }

        Ground(pixels, style, focus == name ? .06f : 0f);
        var outer = clip;
        clip = Narrow(pixels);
        if (focus != name) Write(pixels, text, style);
        else Show(pixels, style, pressedHere, held: pressed == name);
        clip = outer;
        return text;
    }

    string TakeStrokes()
    {
        foreach (var stroke in App.Input.Strokes)
        {
            blink = 0f;
            if (stroke.Key is Key.Enter or Key.Escape)
            {
                // Kept before LeaveText empties the writer; later strokes of this frame are
                // dropped.
                var written = writer.Text;
                LeaveText();
                return written;
            }
            writer.Take(stroke);
        }
        return writer.Text;
    }

    // The text slides so that the caret stays in sight.
    void Show(in Area pixels, GuiStyle style, bool pressedHere, bool held)
    {
        App.Input.Writing = new(pixels.X, App.Screen.Height - pixels.Y - pixels.Height, pixels.Width, pixels.Height);
        var selection = count++; // its place in the order is behind the text
        // Add grows the array only when count equals its length, so a count raised past it here
        // would be missed.
        if (selection + 1 >= marks.Length) Array.Resize(ref marks, marks.Length * 2);
        var label = Write(pixels with { Width = 1e4f }, writer.Text, style with { Align = TextAlign.Left });
        ref var line = ref marks[count - 1];
        var room = pixels.Width - 2f * Inset * Scale.X;
        var start = label.PlaceOf(0).X;
        // With room for 90, a caret at 120 shifts the text by -30, one at 60 by 0.
        var shift = MathF.Min(0f, room - (label.PlaceOf(writer.Caret).X - start));
        line.Place = line.Place with { X = pixels.X + shift };

        var center = line.Place.Center.X;
        // The shift above used the caret from before this move, so the text slides after it in the
        // next frame.
        if (pressedHere || held && mouse != lastMouse) writer.Move(label.LetterAt(new(mouse.X - center, 0f)), selects: !pressedHere || App.Input.IsHeld(Key.Shift));

        var (from, to) = (label.PlaceOf(writer.Selection.From).X + center, label.PlaceOf(writer.Selection.To).X + center);
        var height = label.LineHeight;
        var y = MathF.Round(pixels.Center.Y - height / 2f);
        marks[selection] = new() { Place = new(from, y, to - from, height), Color = new(.45f, .6f, 1f, .4f), Clip = clip };
        blink += App.Clock.RawDelta;
        if (blink % 1f < .5f) Add(new(MathF.Round(label.PlaceOf(writer.Caret).X + center), y, 2f, height)).Color = ContentColor;
    }

    void LeaveText()
    {
        if (focus == 0) return;
        focus = 0;
        writer.Set("");
        App.Input.Writing = null;
    }
}

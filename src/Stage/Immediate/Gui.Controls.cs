/*
 * Draws controls at once and answers with their new state in the same call. Each turns its place
 * into pixels, then adds its ground, text or picture. While measuring they draw nothing and hand
 * back their input unchanged, so content may run twice in a frame without clicking twice. Button
 * and Toggle share the press logic in Press, and Toolbar is built from buttons.
 */
namespace Mirelune.Stage;

/// <summary>Controls at a place of the caller's choice.</summary>
public sealed partial class Gui
{
    public void Box(in Area place, string title = "", GuiStyle? style = null)
    {
        if (IsMeasuring) return;
        var pixels = ToPixels(place);
        Ground(pixels, style ?? GuiStyle.Box);
        if (title.Length > 0) Write(new(pixels.X, pixels.Y + 3f * Scale.Y, pixels.Width, pixels.Height - 6f * Scale.Y), title, style ?? GuiStyle.Box);
    }

    public void Text(in Area place, string text, GuiStyle? style = null)
    {
        if (!IsMeasuring && text.Length > 0) Write(ToPixels(place), text, style ?? GuiStyle.Label);
    }

    public void Fill(in Area place, in Color color)
    {
        if (!IsMeasuring) Add(ToPixels(place)).Color = color;
    }

    /// <summary>Shows a picture as large as it fits, in its own shape.</summary>
    public void Picture(in Area place, Picture? picture, float size = 1f)
    {
        if (IsMeasuring || picture is null) return;
        var pixels = ToPixels(place);
        // The tighter side sets the scale, then size shrinks or enlarges it round the middle: 100
        // by 50 in 200 by 200 pixels becomes 200 by 100, or half that with a size of .5.
        var fitting = picture.Size * MathF.Min(pixels.Width / picture.Size.X, pixels.Height / picture.Size.Y) * size;
        var corner = pixels.Center - fitting / 2f;
        Add(new(corner.X, corner.Y, fitting.X, fitting.Y)).Picture = picture;
    }

    /// <summary>Stretches a picture over the whole place.</summary>
    public void Texture(in Area place, Picture? picture)
    {
        if (!IsMeasuring && picture is not null) Add(ToPixels(place)).Picture = picture;
    }

    /// <returns>true in the frame in which it was clicked.</returns>
    public bool Button(in Area place, string text, GuiStyle? style = null, bool chosen = false)
    {
        if (IsMeasuring) return false;
        var pixels = ToPixels(place);
        var clicked = Press(pixels, out var over, out var held);
        // A button that is held while the mouse has left it looks idle, as letting go there does
        // not click.
        Ground(pixels, style ?? GuiStyle.Button, held && over ? -.1f : over ? .12f : 0f);
        if (text.Length > 0) Write(pixels, text, style ?? GuiStyle.Button, chosen ? chosenColor : null);
        return clicked;
    }

    /// <returns>Whether it is on now.</returns>
    public bool Toggle(in Area place, bool on, string text, GuiStyle? style = null)
    {
        if (IsMeasuring) return on;
        style ??= GuiStyle.Toggle;
        var pixels = ToPixels(place);
        // Switched before the mark is drawn, so the new state shows in this very frame.
        if (Press(pixels, out var over, out _)) on = !on;

        // The box follows the text size but is never higher than the place.
        var side = MathF.Round(MathF.Min(style.FontSize * 1.15f * TextScale, pixels.Height));
        var square = new Area(pixels.X + 2f, MathF.Round(pixels.Y + (pixels.Height - side) / 2f), side, side);
        Ground(square, GuiStyle.Field, over ? .12f : 0f);
        var rim = MathF.Round(side * .24f);
        if (on) Add(new(square.X + rim, square.Y + rim, side - 2f * rim, side - 2f * rim)).Color = chosenColor;
        var start = side + 2f;
        Write(new(pixels.X + start, pixels.Y, pixels.Width - start, pixels.Height), text, style with { Face = null });
        return on;
    }

    /// <summary>A row of buttons of which one is chosen.</summary>
    /// <returns>Which one.</returns>
    public int Toolbar(in Area place, int chosen, ReadOnlySpan<string> names, GuiStyle style)
    {
        // Three names in a width of 300 get 100 each, drawn 98 wide with 1 free on either side.
        // Without names the loop does not run and chosen comes back as it was.
        var width = place.Width / names.Length;
        for (var i = 0; i < names.Length; i++)
            if (Button(new(place.X + width * i + 1f, place.Y, width - 2f, place.Height), names[i], style, chosen: i == chosen)) chosen = i;
        return chosen;
    }

    // A click begins and ends on the same control.
    bool Press(in Area pixels, out bool over, out bool held)
    {
        var name = Number();
        // While another control is held, this one does not even count as under the mouse. Where
        // controls overlap, the one called first therefore takes the press.
        over = IsOver(pixels) && (pressed == 0 || pressed == name);
        if (isDown && over) pressed = name;
        held = pressed == name;
        // The press must have begun here and the mouse must be back over the control when it is
        // let go.
        return isUp && held && over;
    }
}

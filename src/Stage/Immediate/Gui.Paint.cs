/*
 * Collects what the controls draw in a frame and paints it later in the same order. Add appends
 * marks to a list that Update empties before the drawing pass, and Paint replays them. Each mark
 * carries the index of its clip, so painting needs no stack of nested views. Places count
 * downwards until Paint turns them over. Texts outlive the frame in a cache, which ForgetTexts
 * thins out.
 */
namespace Mirelune.Stage;

public sealed partial class Gui
{
    // One thing to draw, in pixels: a picture, a text or a plain colour.
    struct Mark
    {
        public Area Place;
        public Color Color;
        public Picture? Picture;
        public Label? Text;
        /// <summary>
        /// An index into clips, whose entries therefore have to stay until the next drawing pass.
        /// </summary>
        public int Clip;
    }

    /// <summary>A text as it is set: finding its letters takes long, moving them doesn't.</summary>
    readonly record struct TextKey(string Text, GuiStyle Style, float Scale, Vector2 Size);

    sealed class SetText(Label label)
    {
        public readonly Label Label = label;
        /// <summary>
        /// When it was last handed out; this shows both a second use in one frame and old age.
        /// </summary>
        public long Frame;
        public SetText? Twin; // the same text a second time in one frame
    }

    const int LongestRest = 600; // frames that a text is kept without being seen
    const int ManyTexts = 1000;

    readonly Dictionary<TextKey, SetText> texts = [];
    readonly List<Area> clips = [];
    Mark[] marks = new Mark[256];
    int count, clip;

    internal override void Paint(Pen pen)
    {
        var (toPixels, alpha, scale) = (pen.ToPixels, pen.Alpha, pen.Scale);
        var last = -1;
        foreach (ref readonly var mark in marks.AsSpan(0, count))
        {
            if (mark.Clip != last) Clip(pen, clips[last = mark.Clip], scale);
            if (mark.Text is { } text)
            {
                pen.Take(Matrix3x2.CreateTranslation(mark.Place.Center.X, -mark.Place.Center.Y) * toPixels, alpha, Color.White);
                text.Paint(pen);
                pen.Take(toPixels, alpha, Color.White);
                continue;
            }
            // Y becomes the lower edge when turned over: 10 with a height of 20 gives -30.
            var area = new Area(mark.Place.X, -mark.Place.Y - mark.Place.Height, mark.Place.Width, mark.Place.Height);
            if (mark.Picture is null) pen.Fill(area, mark.Color);
            else if (mark.Picture.Page is { } page) pen.Draw(page.Use(), area, mark.Picture.Inner, mark.Color);
        }
        pen.Painter.Clip(new(0, 0, pen.Painter.Width, pen.Painter.Height));
    }

    static void Clip(Pen pen, in Area area, float scale) => pen.Painter.Clip(new(
        (int)MathF.Round(area.X * scale), (int)MathF.Round(area.Y * scale),
        (int)MathF.Round((area.X + area.Width) * scale), (int)MathF.Round((area.Y + area.Height) * scale)));

    /// <summary>
    /// The reference is good only until the next Add, which may move the marks to a larger array.
    /// </summary>
    ref Mark Add(in Area pixels)
    {
        if (count == marks.Length) Array.Resize(ref marks, count * 2);
        ref var mark = ref marks[count++];
        mark = new() { Place = pixels, Color = Color.White, Clip = clip };
        return ref mark;
    }

    void Ground(in Area pixels, GuiStyle style, float more = 0f)
    {
        if (style.Edge is { } edge)
        {
            var (x, y, width, height) = pixels;
            if (style.Face is { } inside) Add(new(x + 1f, y + 1f, width - 2f, height - 2f)).Color = Tone(inside + more);
            // The upright strips leave out the corners, which the level ones cover already.
            foreach (var side in (ReadOnlySpan<Area>)[new(x, y, width, 1f), new(x, y + height - 1f, width, 1f), new(x, y + 1f, 1f, height - 2f), new(x + width - 1f, y + 1f, 1f, height - 2f)])
                Add(side).Color = Tone(edge);
        }
        else if (style.Face is { } face) Add(pixels).Color = Tone(face + more);
    }

    Color Tone(float level) => Color.Lerp(BackgroundColor, accentColor, level);

    /// <summary>Letters are drawn in the smaller of the two scales, so that they fit.</summary>
    float TextScale => MathF.Min(Scale.X, Scale.Y);

    Label Write(in Area pixels, string text, GuiStyle style, Color? color = null)
    {
        // Styles are records and compare by value, so a copy made anew in each frame still finds
        // its text.
        var key = new TextKey(text, style, TextScale, pixels.Size);
        if (!texts.TryGetValue(key, out var set)) texts[key] = set = new(Set(key));
        while (set.Frame == App.Clock.Frame) set = set.Twin ??= new(Set(key));
        set.Frame = App.Clock.Frame;
        set.Label.Color = color ?? ContentColor;
        Add(pixels).Text = set.Label;
        return set.Label;
    }

    Label Set(in TextKey key)
    {
        var style = key.Style;
        var label = new Node("Text").Add(new Label
        {
            Plain = true, Text = key.Text, Style = style.Lettering, Size = style.FontSize * key.Scale, Wraps = style.WordWrap,
            Align = style.Align, Anchor = style.Anchor,
        });
        label.Node.MakeRect().Size = key.Size - new Vector2(2f * Inset * Scale.X, 0f);
        return label;
    }

    void ForgetTexts()
    {
        if (texts.Count < ManyTexts) return;
        // Only the first of a chain is looked at: its twins are reached through it and are never
        // newer.
        foreach (var (key, set) in texts)
            if (App.Clock.Frame - set.Frame > LongestRest) texts.Remove(key);
    }

    /// <summary>
    /// Adds the part shared with the current clip and returns its index; the caller sets clip to it
    /// and restores it later. Of an outer 0 to 100, an area from 80 to 130 keeps 80 to 100; one
    /// wholly outside gets size 0, not a negative one.
    /// </summary>
    int Narrow(in Area pixels)
    {
        var outer = clips[clip];
        var (left, top) = (MathF.Max(outer.X, pixels.X), MathF.Max(outer.Y, pixels.Y));
        var right = MathF.Min(outer.X + outer.Width, pixels.X + pixels.Width);
        var bottom = MathF.Min(outer.Y + outer.Height, pixels.Y + pixels.Height);
        clips.Add(new(left, top, MathF.Max(right - left, 0f), MathF.Max(bottom - top, 0f)));
        return clips.Count - 1;
    }
}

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
        public int Clip;
    }

    readonly List<Label> texts = [];
    readonly List<Area> clips = [];
    Mark[] marks = new Mark[256];
    int count, clip, textCount;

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
            var area = new Area(mark.Place.X, -mark.Place.Y - mark.Place.Height, mark.Place.Width, mark.Place.Height);
            if (mark.Picture is null) pen.Fill(area, mark.Color);
            else if (mark.Picture.Page is { } page) pen.Draw(page.Use(), area, mark.Picture.Inner, mark.Color);
        }
        pen.Painter.Clip(new(0, 0, pen.Painter.Width, pen.Painter.Height));
    }

    static void Clip(Pen pen, in Area area, float scale) => pen.Painter.Clip(new(
        (int)MathF.Round(area.X * scale), (int)MathF.Round(area.Y * scale),
        (int)MathF.Round((area.X + area.Width) * scale), (int)MathF.Round((area.Y + area.Height) * scale)));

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
            Add(pixels).Color = Tone(edge, style.Opacity);
            var inner = new Area(pixels.X + 1f, pixels.Y + 1f, pixels.Width - 2f, pixels.Height - 2f);
            Add(inner).Color = Tone(style.Face + more ?? 0f, 1f);
        }
        else if (style.Face is { } face) Add(pixels).Color = Tone(face + more, style.Opacity);
    }

    Color Tone(float level, float opacity) => Color.Lerp(BackgroundColor, Accent, level) with { A = opacity };

    /// <summary>Letters are drawn in the smaller of the two scales, so that they fit.</summary>
    float TextScale => MathF.Min(Scale.X, Scale.Y);

    Label Write(in Area pixels, string text, GuiStyle style, Color? color = null)
    {
        if (textCount == texts.Count) texts.Add(new Node("Text").Add(new Label { Plain = true }));
        var label = texts[textCount++];
        var size = pixels.Size - new Vector2(2f * Inset * Scale.X, 0f);
        if (label.Node.MakeRect().Size != size) label.Node.MakeRect().Size = size;
        (label.Text, label.Style, label.Size, label.Wraps) = (text, style.Lettering, style.FontSize * TextScale, style.WordWrap);
        (label.Align, label.Anchor, label.Color) = (style.Align, style.Anchor, color ?? ContentColor);
        Add(pixels).Text = label;
        return label;
    }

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

using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>Which picture of a sign: its coat, its size in pixels, and how far its foot is from a whole pixel, in quarters.</summary>
readonly record struct GlyphKey(Typeface Face, int Id, Coat Coat, float PixelsPerUnit, float CoatUnit, short Turn, byte Right, byte Down);

/// <summary>A sign on a sheet: where, and how far its upper left corner is from the pixel of its foot.</summary>
readonly record struct GlyphPicture(Texture? Sheet, Vector4 Place, Vector2 Corner, Vector2 Size);

/// <summary>Draws signs at the size in which they are seen and keeps them on sheets, white unless their coat has a colour.</summary>
sealed class GlyphSheets(Painter painter)
{
    const int SheetSize = 1024, MostSheets = 12;
    public const int TurnSteps = 16;        // to a degree

    static readonly ConditionalWeakTable<Painter, GlyphSheets> all = [];

    readonly Dictionary<GlyphKey, GlyphPicture> pictures = [];
    readonly List<(Texture Texture, SKSurface Surface)> sheets = [];
    int x, y, rowHeight;
    long frame;

    public static GlyphSheets For(Painter painter) => all.GetValue(painter, static p => new(p));

    /// <summary>Changes when all pictures were thrown away.</summary>
    public int Edition { get; private set; }

    /// <summary>
    /// Throws all pictures away when there are many sizes, as after some resizing. Never within a frame, whose quads may still need them.
    /// </summary>
    public void Tidy()
    {
        if (frame == App.Clock.Frame) return;
        frame = App.Clock.Frame;
        if (sheets.Count <= MostSheets) return;
        foreach (var (texture, surface) in sheets)
        {
            surface.Dispose();
            texture.Dispose();
        }
        sheets.Clear();
        pictures.Clear();
        Edition++;
    }

    public GlyphPicture Get(in GlyphKey key)
    {
        if (!pictures.TryGetValue(key, out var picture)) pictures[key] = picture = Draw(key);
        return picture;
    }

    GlyphPicture Draw(in GlyphKey key)
    {
        var outline = key.Face.Outline(key.Id);
        if (outline.IsEmpty) return default;
        var place = SKMatrix.CreateScale(key.PixelsPerUnit, key.PixelsPerUnit)
            .PostConcat(SKMatrix.CreateRotationDegrees((float)key.Turn / TurnSteps))
            .PostConcat(SKMatrix.CreateTranslation(key.Right / 4f, key.Down / 4f));
        using var path = new SKPath(outline);
        path.Transform(place);
        var line = key.Coat.Line * key.CoatUnit;
        var ink = path.TightBounds;
        ink.Inflate(line / 2f, line / 2f);
        var (left, top) = ((int)MathF.Floor(ink.Left) - 1, (int)MathF.Floor(ink.Top) - 1);
        var (width, height) = ((int)MathF.Ceiling(ink.Right) + 1 - left, (int)MathF.Ceiling(ink.Bottom) + 1 - top);

        var (sheet, surface) = Room(ref width, ref height);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        if (line > 0f) (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, line, SKStrokeJoin.Round);
        if (key.Coat.Fill is [var single]) paint.Color = single;
        else if (key.Coat.Fill is { } fill)
            paint.Shader = SKShader.CreateLinearGradient(
                new(0f, -700f * key.CoatUnit / key.PixelsPerUnit), default, fill, key.Coat.Places, SKShaderTileMode.Clamp, place);

        var canvas = surface.Canvas;
        canvas.Save();
        canvas.Translate(x - left, y - top);
        canvas.DrawPath(path, paint);
        canvas.Restore();
        paint.Shader?.Dispose();
        sheet.MarkChanged(new(x, y, x + width, y + height));

        var picture = new GlyphPicture(sheet, new Vector4(x, y, x + width, y + height) / SheetSize, new(left, top), new(width, height));
        x += width + 1;
        return picture;
    }

    // Signs stand in rows; a sheet that is full stays as it is.
    unsafe (Texture, SKSurface) Room(ref int width, ref int height)
    {
        (width, height) = (Math.Min(width, SheetSize), Math.Min(height, SheetSize));
        if (x + width > SheetSize) (x, y, rowHeight) = (0, y + rowHeight + 1, 0);
        if (sheets.Count == 0 || y + height > SheetSize)
        {
            var texture = painter.Sheet(SheetSize, SheetSize);
            var pixels = texture.Bitmap ?? throw new InvalidOperationException("A sheet has its pixels in memory.");
            var info = new SKImageInfo(SheetSize, SheetSize, SKColorType.Bgra8888, SKAlphaType.Premul);
            sheets.Add((texture, SKSurface.Create(info, (nint)pixels.Pixels, pixels.Stride * sizeof(uint))));
            (x, y, rowHeight) = (0, 0, 0);
        }
        rowHeight = Math.Max(rowHeight, height);
        return sheets[^1];
    }
}

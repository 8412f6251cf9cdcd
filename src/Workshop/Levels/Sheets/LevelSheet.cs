/*
 * Lays levels out as a grid of tiles in one PNG. Write sizes the bitmap, moves the origin to each
 * tile and calls Draw, which changes the canvas freely because Write saves and restores it around
 * the call. Draw turns field units into pixels and leaves each card to CardPainter.
 */
using SkiaSharp;

namespace Mirelune.Workshop.Levels;

/// <summary>One level on a contact sheet.</summary>
public sealed record Tile(string Title, IReadOnlyList<Card> Cards);

/// <summary>Draws levels as small pictures, so that many can be judged at a glance.</summary>
public static class LevelSheet
{
    const float TileWidth = 640;
    const float TitleHeight = 22;
    /// <summary>
    /// A tile shows 2000 by 900 field units: at .32 that is 640 by 288 pixels, 310 with the title.
    /// </summary>
    const float Scale = TileWidth / 2000f;
    const float TileHeight = 900 * Scale + TitleHeight;

    public static void Write(string path, IReadOnlyList<Tile> tiles, int columns)
    {
        // Rounds up: 9 tiles in 4 columns need 3 rows.
        var rows = (tiles.Count + columns - 1) / columns;
        using var bitmap = new SKBitmap((int)(columns * TileWidth), (int)(rows * TileHeight));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0x10, 0x0b, 0x30));
        for (var i = 0; i < tiles.Count; i++)
        {
            canvas.Save();
            canvas.Translate(i % columns * TileWidth, i / columns * TileHeight);
            Draw(canvas, tiles[i]);
            canvas.Restore();
        }

        // The path needs a folder part; an existing file is overwritten.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    static void Draw(SKCanvas canvas, Tile tile)
    {
        using var ground = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, TileHeight), [new(0x24, 0x17, 0x54), new(0x35, 0x54, 0x8f)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(2, 2, TileWidth - 4, TileHeight - 4, ground);
        using var font = new SKFont(SKTypeface.FromFamilyName("DejaVu Sans", SKFontStyle.Bold), 14);
        using var ivory = new SKPaint { Color = new SKColor(0xf8, 0xee, 0xd8), IsAntialias = true };
        canvas.DrawText(tile.Title, 8, 17, SKTextAlign.Left, font, ivory);

        // Field y grows upwards, hence the negative scale. A card at (0, CentreY) lands at (320,
        // 166), the middle below the title.
        canvas.Translate(TileWidth / 2, TitleHeight + 450 * Scale);
        canvas.Scale(Scale, -Scale);
        canvas.Translate(0, -(float)FieldArea.CentreY);

        // Deeper numbers are painted later and so lie on top.
        var field = tile.Cards.Where(c => c.Place == StartCardPlace.field).OrderBy(c => c.Depth).ToList();
        foreach (var card in field)
        {
            var shape = new CardShape(card);
            // Open means that no other card of the same or a greater depth overlaps; a result of 0
            // already counts as overlap.
            var open = !field.Any(o => o != card && o.Depth >= card.Depth && shape.Overlap(new CardShape(o)) >= 0);
            canvas.Save();
            canvas.Translate((float)card.X, (float)card.Y);
            canvas.RotateDegrees((float)card.Angle);
            // Undoes the flip for the card alone, or its text would be mirrored.
            canvas.Scale(1, -1);
            CardPainter.Paint(canvas, card, open);
            canvas.Restore();
        }
    }
}

/*
 * Puts the chosen catalogue pictures on one PNG, each with its name below. Run checks the words
 * and filters; Save then works in two passes, because the height of the bitmap is known only once
 * each picture has its place. The first pass fills rows from left to right, the second draws.
 */
using Mirelune.Art;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>Pictures side by side with their names, to look at.</summary>
static class ContactSheet
{
    const float Width = 2400, Gap = 24, Label = 28, Largest = 420, Narrowest = 110;

    public static int Run(string[] words)
    {
        if (words.Length is 0 or > 2) throw new UsageException("sheet needs a file, and may take a part of the names.");
        var filter = words.ElementAtOrDefault(1) ?? "";
        // The atlas is part of the searched text, so its name selects all its pictures; case
        // doesn't matter.
        var pictures = Catalogue.Pictures.Where(p => $"{p.Atlas}/{p.Name}".Contains(filter, StringComparison.OrdinalIgnoreCase)).ToList();
        if (pictures.Count == 0) throw new UsageException($"No picture has '{filter}' in its name.");
        Save(words[0], pictures);
        return 0;
    }

    static void Save(string file, IEnumerable<Picture> pictures)
    {
        var places = new List<(Picture Picture, SKPoint At, float Scale)>();
        float x = Gap, y = Gap, row = 0;
        foreach (var picture in pictures.OrderBy(p => p.Atlas))
        {
            // Only shrinks: 840 by 600 becomes 420 by 300, while small pictures keep their size.
            var scale = Math.Min(1, Largest / Math.Max(picture.Area.Width, picture.Area.Height));
            var width = Math.Max(picture.Area.Width * scale, Narrowest);
            // Starts a new row below the tallest picture of the finished one, leaving room for the
            // labels.
            if (x + width > Width - Gap) (x, y, row) = (Gap, y + row + Label + Gap, 0);
            places.Add((picture, new(x, y), scale));
            x += width + Gap;
            row = Math.Max(row, picture.Area.Height * scale);
        }

        using var bitmap = new SKBitmap((int)Width, (int)(y + row + Label + Gap));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new(0xFF3A3566));
        var painter = new Painter(canvas);
        foreach (var (picture, at, scale) in places)
        {
            var area = picture.Area;
            // Subtracting the scaled corner puts the area's top left at its place, even if the
            // area doesn't begin at 0.
            painter.Draw(p => p.Inside(Shapes.Slab(area.Left, area.Top, area.Width, area.Height), picture.Draw),
                at.X - area.Left * scale, at.Y - area.Top * scale, scale);
            var name = Lettering.Small.Text(picture.Name, 12, .06);
            // A name wider than its cell is narrowed but keeps its height: 220 in a cell of 110
            // gives .5.
            var squeeze = Math.Min(1, Math.Max(area.Width * scale, Narrowest) / name.Bounds.Width);
            painter.Fill(name.Scaled(squeeze, 1).At(at.X, at.Y + area.Height * scale + 19), Palette.Gleam);
        }
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}

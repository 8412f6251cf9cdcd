/*
 * Renders simulated lives into one PNG with two charts over a shared level axis. Draw prepares the
 * canvas, has the purse chart drawn above and the win chart below, then writes the file. Both
 * charts get their horizontal positions from X and each has its own local Y, so a level stands at
 * the same place in both.
 */
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>Above the purses by level, a line for each habit with its poorest and richest tenth; below how often levels are won.</summary>
static class LivesPicture
{
    const int Width = 1600, Left = 90, Right = 250, Top = 50, PurseHeight = 620, Gap = 70, WinsHeight = 260;
    /// <summary>
    /// The last 60 pixels hold the level numbers beneath the lower chart.
    /// </summary>
    const int Height = Top + PurseHeight + Gap + WinsHeight + 60;

    static readonly SKColor ground = new(0x17, 0x12, 0x36), ivory = new(0xf8, 0xee, 0xd8), hard = new(0xe0, 0x5a, 0x5a);
    /// <summary>
    /// Indexed by half a habit's place in Habit.All: careful ×1, careful ×4, casual ×1, casual ×4.
    /// Reordering the habits there changes what the colours mean here.
    /// </summary>
    static readonly SKColor[] colours = // one for each player and bet
    [
        new(0x62, 0xd0, 0xa2), new(0xfb, 0xbe, 0x55), new(0x6f, 0xa8, 0xff), new(0xf0, 0x7f, 0xc0),
    ];

    public static void Draw(string file, Lives lives, Lives.Group[] groups)
    {
        using var bitmap = new SKBitmap(Width, Height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(ground);
        DrawPurses(canvas, groups);
        DrawWins(canvas, lives);

        // The full path gives a bare file name a folder too; without it the folder would be empty
        // and CreateDirectory would throw.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file)) ?? "");
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>By its square root, so that a nearly empty purse can be told from an empty one.</summary>
    static void DrawPurses(SKCanvas canvas, Lives.Group[] groups)
    {
        // The highest final median sets the scale, with a tenth of headroom; richer purses are
        // clamped to the top edge.
        var most = groups.Max(group => group.Median(Lives.LastLevel)) * 1.1;
        // With most at 400, a purse of 100 gives the root of .25, so it stands at half the height,
        // not a quarter.
        float Y(double purse) => Top + PurseHeight - (float)(PurseHeight * Math.Sqrt(Math.Clamp(purse / most, 0, 1)));
        Text(canvas, "Purse in entries", Left, Top - 18, ivory, 22);
        foreach (var purse in new[] { 0, 5, 10, 25, 50, 100, 200, 400, 800 }.Where(purse => purse < most)) Grid(canvas, $"{purse}", Y(purse));
        DrawPlaces(canvas, Top, PurseHeight);

        var labels = new List<float>();
        // Index is taken before sorting, so each habit keeps its colour and dash while the labels
        // are placed from the richest down.
        foreach (var (index, group) in groups.Index().OrderByDescending(pair => pair.Item.Median(Lives.LastLevel)))
        {
            var colour = colours[index / 2]; // habits that differ only in the levels a day share a colour, and one is dashed
            using var band = new SKPathBuilder();
            // The richest tenth runs left to right and the poorest comes back right to left, so
            // the outline encloses the band instead of crossing itself.
            band.AddPoly([.. Points(level => Y(group.Share(level, .9))), .. Points(level => Y(group.Share(level, .1))).Reverse()], close: true);
            using var area = band.Detach();
            using var fill = new SKPaint { Color = colour.WithAlpha(22), IsAntialias = true };
            canvas.DrawPath(area, fill);
            Line(canvas, [.. Points(level => Y(group.Median(level)))], colour, 2.5f, dashed: index % 2 == 0);

            // Keeps labels 22 pixels apart: if lines end at 100 and 105, the second label moves
            // down to 122. The first has nothing above it and stays at its line.
            var y = Math.Max(Y(group.Median(Lives.LastLevel)), labels.LastOrDefault(float.MinValue) + 22);
            labels.Add(y);
            Text(canvas, $"{group.Habit}", Width - Right + 12, y + 6, colour, 17);
        }
    }

    static void DrawWins(SKCanvas canvas, Lives lives)
    {
        const int upper = Top + PurseHeight + Gap;
        // The scale runs from 30 at the bottom to 100 at the top, so 65 lies halfway.
        float Y(double won) => upper + WinsHeight - (float)(WinsHeight * (won - 30) / 70);
        Text(canvas, "Games won of 100, without help", Left, upper - 18, ivory, 22);
        foreach (var won in new[] { 40, 60, 80, 100 }) Grid(canvas, $"{won}", Y(won));
        DrawPlaces(canvas, upper, WinsHeight);
        // Casual comes first, thin and pale, so that the careful line lies over it.
        foreach (var (casual, colour) in new[] { (true, colours[2]), (false, colours[0]) })
        {
            // Lessons are left out, and the line runs straight across their gaps.
            var stops = lives.Road.Where(level => !level.IsLesson)
                .Select(level => (level, Point: new SKPoint(X(level.Number), Y(lives.Games(level, casual).Average(game => game.WonAlone ? 100.0 : 0))))).ToArray();
            Line(canvas, [.. stops.Select(stop => stop.Point)], colour.WithAlpha(casual ? (byte)110 : (byte)255), casual ? 1.2f : 2);
            Text(canvas, casual ? "casual" : "careful", Width - Right + 12, stops[^1].Point.Y + (casual ? 18 : 0), colour, 17);
            // Hard stops are marked on the careful line alone.
            if (casual) continue;

            using var dot = new SKPaint { Color = hard, IsAntialias = true };
            foreach (var (_, point) in stops.Where(stop => Levels.Dial.IsHardStop(stop.level.Slot))) canvas.DrawCircle(point, 4, dot);
            Text(canvas, "hard stop", Width - Right + 12, upper + 16, hard, 17);
        }
    }

    /// <summary>Where the places end.</summary>
    static void DrawPlaces(SKCanvas canvas, float top, float height)
    {
        using var line = new SKPaint { Color = ivory.WithAlpha(60), StrokeWidth = 1 };
        foreach (var level in LivesReport.Marks)
        {
            canvas.DrawLine(X(level), top, X(level), top + height, line);
            Text(canvas, $"{level}", X(level) - 14, top + height + 22, ivory.WithAlpha(180), 16);
        }
    }

    static void Grid(SKCanvas canvas, string name, float y)
    {
        using var line = new SKPaint { Color = ivory.WithAlpha(35), StrokeWidth = 1 };
        canvas.DrawLine(Left, y, Width - Right, y, line);
        Text(canvas, name, Left - 45, y + 6, ivory.WithAlpha(180), 16);
    }

    /// <summary>
    /// Level 1 falls on the left edge at 90 and level 400 on the right one at 1350; 1f keeps the
    /// division from being cut to whole numbers.
    /// </summary>
    static float X(int level) => Left + (Width - Left - Right) * (level - 1f) / (Lives.LastLevel - 1);

    static IEnumerable<SKPoint> Points(Func<int, float> y) => Enumerable.Range(1, Lives.LastLevel).Select(level => new SKPoint(X(level), y(level)));

    static void Line(SKCanvas canvas, SKPoint[] points, SKColor colour, float width, bool dashed = false)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, close: false);
        using var way = path.Detach();
        // Without dashes the effect stays null, which Skia draws as a solid line.
        using var dashes = dashed ? SKPathEffect.CreateDash([8, 5], 0) : null;
        using var paint = new SKPaint { Color = colour, IsStroke = true, StrokeWidth = width, IsAntialias = true, PathEffect = dashes };
        canvas.DrawPath(way, paint);
    }

    /// <summary>
    /// x is the left end of the text and y its baseline, hence the small offsets that callers add
    /// to centre it on a line.
    /// </summary>
    static void Text(SKCanvas canvas, string text, float x, float y, SKColor colour, float size)
    {
        using var font = new SKFont(SKTypeface.FromFamilyName("DejaVu Sans"), size);
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, paint);
    }
}

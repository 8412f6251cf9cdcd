namespace Mirelune.Workshop.Levels;

using static Mirelune.Workshop.Levels.Strokes;

/// <summary>Small figures that many drawings share.</summary>
public static class Motifs
{
    /// <summary>Cards that point away from a middle, like the petals of a flower.</summary>
    public static Spot[] Petals(double x, double y, double radius, int n, double start = 90) =>
        [.. Enumerable.Range(0, n).Select(i =>
        {
            var direction = start - 360.0 * i / n;
            var radians = direction * Math.PI / 180;
            return new Spot(x + radius * Math.Cos(radians), y + radius * Math.Sin(radians), Fold(direction - 90));
        })];

    /// <summary>Cards turned around one middle: a star of paper.</summary>
    public static Spot[] Spark(double x, double y, params double[] angles) => [.. angles.Select(a => new Spot(x, y, a))];

    /// <summary>A row in which the cards lean to the left and to the right in turn.</summary>
    public static Spot[] Zigzag(double x0, double y0, double x1, double y1, int n, double tilt) =>
        Line(x0, y0, x1, y1, n).Tilted(tilt, -tilt);

    /// <summary>A pile that slides in one direction.</summary>
    public static Spot[] Slide(double x, double y, int n, double dx, double dy, double a = 0, double turn = 0) =>
        [.. Enumerable.Range(0, n).Select(i => new Spot(x + dx * i, y + dy * i, a + turn * i))];

    /// <summary>A rope that hangs between two points and sags by the given depth.</summary>
    public static Spot[] Garland(double x0, double y0, double x1, double y1, double sag, int n, double lean = .6) =>
        Trace(t => (x0 + (x1 - x0) * t, y0 + (y1 - y0) * t - sag * 4 * t * (1 - t)), n, lean);

    /// <summary>A wave over the whole width: from one x to another, with so many full swings.</summary>
    public static Spot[] Wave(double from, double to, double y, double height, double swings, int n, double lean = .5) =>
        Trace(t => (from + (to - from) * t, y + height * Math.Sin(t * swings * 2 * Math.PI)), n, lean);

    /// <summary>A diamond of bricks.</summary>
    public static Spot[] Diamond(double x, double top, double stepX, double stepY, int widest) =>
        Bricks(x, top, stepX, stepY, [.. Enumerable.Range(1, widest), .. Enumerable.Range(1, widest - 1).Reverse()]);

    /// <summary>A point of the outline of a heart, for <see cref="Strokes.Trace"/>.</summary>
    public static (double X, double Y) Heart(double t, double scaleX, double scaleY, double y = 20)
    {
        var u = 2 * Math.PI * t;
        return (
            scaleX * 16 * Math.Pow(Math.Sin(u), 3),
            y + scaleY * (13 * Math.Cos(u) - 5 * Math.Cos(2 * u) - 2 * Math.Cos(3 * u) - Math.Cos(4 * u)));
    }

    /// <summary>Cards scattered like the seeds of a sunflower, from the rim inwards.</summary>
    public static Spot[] Seeds(double x, double y, double rx, double ry, int n, double tilt) =>
        [.. Enumerable.Range(0, n).Reverse().Select(i =>
        {
            double r = Math.Sqrt((i + .5) / n), direction = i * 2.39996;
            return new Spot(x + rx * r * Math.Cos(direction), y + ry * r * Math.Sin(direction), tilt * Math.Sin(direction * 3));
        })];
}

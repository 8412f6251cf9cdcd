namespace Mirelune.Workshop.Levels;

/// <summary>A place for one card: its centre, measured from the middle of the field, and its angle.</summary>
public readonly record struct Spot(double X, double Y, double A = 0)
{
    public Spot Mirrored => new(-X, Y, -A);

    public bool OnAxis => Math.Abs(X) < .01 && Math.Abs(A) < .01;
}

/// <summary>In which order the cards of one stroke are laid; later cards cover earlier ones.</summary>
public enum Order
{
    Forward,
    Backward,

    /// <summary>Every second card lies on top of its two neighbours, the first card included.</summary>
    FirstOnTop,

    /// <summary>Every second card lies on top, the first card below.</summary>
    SecondOnTop,

    /// <summary>Every third card lies on top, its neighbours one and two layers lower.</summary>
    Thirds,

    MiddleOnTop,
    EndsOnTop,
}

/// <summary>
/// Lines of cards. Every stroke returns the places in the order in which it is drawn;
/// <c>lean</c> says how much a card turns with the line (0 upright, 1 fully).
/// </summary>
public static class Strokes
{
    const double Steepest = 50;

    /// <summary>Cards along a straight line, first and last place included.</summary>
    public static Spot[] Line(double x0, double y0, double x1, double y1, int n, double a0 = 0, double? a1 = null) =>
        [.. Enumerable.Range(0, n).Select(i =>
        {
            var t = n == 1 ? .5 : i / (n - 1.0);
            return new Spot(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t, a0 + ((a1 ?? a0) - a0) * t);
        })];

    /// <summary>A level row around its middle.</summary>
    public static Spot[] Row(double x, double y, int n, double step) =>
        Line(x - step * (n - 1) / 2, y, x + step * (n - 1) / 2, y, n);

    /// <summary>An upright column, from the top down.</summary>
    public static Spot[] Column(double x, double top, int n, double step) =>
        Line(x, top, x, top - step * (n - 1), n);

    /// <summary>
    /// Cards on an ellipse, from one direction to another (degrees, 0 right, 90 up).
    /// With lean 1 the cards stand on the line like soldiers, the top away from the middle.
    /// </summary>
    public static Spot[] Arc(double x, double y, double rx, double ry, double from, double to, int n, double lean = 0) =>
        Trace(t => Round(x, y, rx, ry, from + (to - from) * t), n, lean, closed: Math.Abs(Math.Abs(to - from) - 360) < .01);

    /// <summary>A whole ellipse, beginning at the top and going clockwise.</summary>
    public static Spot[] Ring(double x, double y, double rx, double ry, int n, double lean = 0) =>
        Arc(x, y, rx, ry, 90, -270, n, lean);

    /// <summary>A hand of cards that turns around a point below it.</summary>
    public static Spot[] Fan(double x, double y, double radius, double from, double to, int n) =>
        [.. Enumerable.Range(0, n).Select(i =>
        {
            var direction = from + (to - from) * (n == 1 ? .5 : i / (n - 1.0));
            var (px, py) = Round(x, y, radius, radius, direction);
            return new Spot(px, py, Fold(direction - 90));
        })];

    /// <summary>Cards at equal distances along a smooth line through the given points.</summary>
    public static Spot[] Curve(int n, double lean, params (double X, double Y)[] points) =>
        Trace(t => Smooth(points, t), n, lean, closed: false);

    /// <summary>Cards at equal distances along a line given by a formula over 0 to 1.</summary>
    public static Spot[] Trace(Func<double, (double X, double Y)> line, int n, double lean = 0, bool closed = false)
    {
        const int fine = 1200;
        var points = new (double X, double Y)[fine + 1];
        var length = new double[fine + 1];
        for (var i = 0; i <= fine; i++)
        {
            points[i] = line(i / (double)fine);
            length[i] = i == 0 ? 0 : length[i - 1] + Distance(points[i - 1], points[i]);
        }

        var spots = new Spot[n];
        for (int i = 0, k = 0; i < n; i++)
        {
            var share = closed ? i / (double)n : n == 1 ? .5 : i / (n - 1.0);
            var at = share * length[fine];
            while (k < fine - 1 && length[k + 1] < at) k++;
            var part = length[k + 1] > length[k] ? (at - length[k]) / (length[k + 1] - length[k]) : 0;
            var x = points[k].X + (points[k + 1].X - points[k].X) * part;
            var y = points[k].Y + (points[k + 1].Y - points[k].Y) * part;
            var (before, after) = (points[Math.Max(0, k - 8)], points[Math.Min(fine, k + 9)]);
            var direction = Math.Atan2(after.Y - before.Y, after.X - before.X) * 180 / Math.PI;
            spots[i] = new Spot(x, y, lean == 0 ? 0 : Math.Clamp(Fold(direction) * lean, -Steepest, Steepest));
        }

        return spots;
    }

    /// <summary>Rows of bricks: the counts from the top row down, each row centred.</summary>
    public static Spot[] Bricks(double x, double top, double stepX, double stepY, params int[] rows) =>
        [.. rows.SelectMany((n, i) => Row(x, top - stepY * i, n, stepX))];

    /// <summary>Turns a whole group around a point.</summary>
    public static Spot[] Turned(this IEnumerable<Spot> spots, double degrees, double x, double y)
    {
        double c = Math.Cos(degrees * Math.PI / 180), s = Math.Sin(degrees * Math.PI / 180);
        return [.. spots.Select(p => new Spot(
            x + (p.X - x) * c - (p.Y - y) * s,
            y + (p.X - x) * s + (p.Y - y) * c,
            Fold(p.A + degrees)))];
    }

    /// <summary>The same places with other angles.</summary>
    public static Spot[] Tilted(this IEnumerable<Spot> spots, Func<int, double> angle) =>
        [.. spots.Select((s, i) => s with { A = angle(i) })];

    public static Spot[] Tilted(this IEnumerable<Spot> spots, params double[] angles) =>
        spots.Tilted(i => angles[i % angles.Length]);

    /// <summary>Moves single cards, counted from 0: a card looks free when only the tip of another's corner lies on it.</summary>
    public static Spot[] Nudged(this IEnumerable<Spot> spots, params (int Card, double X, double Y)[] moves)
    {
        var places = spots.ToArray();
        foreach (var (card, x, y) in moves) places[card] = places[card] with { X = places[card].X + x, Y = places[card].Y + y };
        return places;
    }

    public static Spot[] In(this IEnumerable<Spot> spots, Order order)
    {
        var list = spots.ToArray();
        var middle = (list.Length - 1) / 2.0;
        var indices = Enumerable.Range(0, list.Length);
        return [.. (order switch
        {
            Order.Forward => indices,
            Order.Backward => indices.Reverse(),
            Order.FirstOnTop => indices.OrderBy(i => i % 2 == 0),
            Order.SecondOnTop => indices.OrderBy(i => i % 2 == 1),
            Order.Thirds => indices.OrderBy(i => i % 3),
            Order.MiddleOnTop => indices.OrderByDescending(i => Math.Abs(i - middle)),
            _ => indices.OrderBy(i => Math.Abs(i - middle)),
        }).Select(i => list[i])];
    }

    /// <summary>A rectangle looks the same upside down: brings an angle between -90 and 90.</summary>
    public static double Fold(double angle)
    {
        angle %= 180;
        return angle > 90 ? angle - 180 : angle <= -90 ? angle + 180 : angle;
    }

    static (double X, double Y) Round(double x, double y, double rx, double ry, double degrees) =>
        (x + rx * Math.Cos(degrees * Math.PI / 180), y + ry * Math.Sin(degrees * Math.PI / 180));

    static double Distance((double X, double Y) a, (double X, double Y) b) =>
        Math.Sqrt((a.X - b.X) * (a.X - b.X) + (a.Y - b.Y) * (a.Y - b.Y));

    /// <summary>Catmull-Rom through all points.</summary>
    static (double X, double Y) Smooth((double X, double Y)[] p, double t)
    {
        var at = t * (p.Length - 1);
        var i = Math.Min((int)at, p.Length - 2);
        var u = at - i;
        var a = p[Math.Max(0, i - 1)];
        var b = p[i];
        var c = p[i + 1];
        var d = p[Math.Min(p.Length - 1, i + 2)];
        return (Mix(a.X, b.X, c.X, d.X, u), Mix(a.Y, b.Y, c.Y, d.Y, u));

        static double Mix(double a, double b, double c, double d, double u) =>
            .5 * (2 * b + (c - a) * u + (2 * a - 5 * b + 4 * c - d) * u * u + (3 * b - a - 3 * c + d) * u * u * u);
    }
}

namespace Mirelune.Art;

/// <summary>Still water and what it mirrors.</summary>
static class Water
{
    /// <summary>Engraved ripples that grow towards the viewer.</summary>
    public static void Ripples(Painter p, double x, double y, double width, double height, int count, Brush colour, double length, double alpha, int seed)
    {
        var random = new Random(seed);
        p.Fill(Repeat(count, i =>
        {
            var near = i / (double)count;
            double half = random.Between(.25, 1) * length * (.35 + near * .9) / 2, row = y + height * Math.Pow(near, 1.2);
            var middle = x + random.Between(-.5, .5) * width * (.4 + .6 * near);
            return Burin([(middle - half, row), (middle, row + 1.5), (middle + half, row)], 2.4 + 5 * near);
        }), colour, alpha);
    }

    /// <summary>What stands at the far edge of the water, upside down and weaker towards the viewer.</summary>
    public static void Mirrored(Painter p, double left, double right, double edge, double depth, double alpha, Action<Painter> picture)
    {
        const int steps = 12;
        for (var i = 0; i < steps; i++)
            p.Inside(Slab(left, edge + depth * i / steps, right - left, depth / steps),
                q => q.Faded(alpha * (steps - i) / steps, r => r.Draw(s => s.Stretched(1, -.8, picture), 0, edge)));
    }

    /// <summary>Leaves of water lilies with a few flowers.</summary>
    public static void Lilies(Painter p, double x, double y, double width, int count, int seed)
    {
        var random = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            double near = (i + .5) / count, size = 34 + 44 * near, cx = x + random.Between(-.5, .5) * width, cy = y + near * 90;
            var leaf = Circle(size).Less(Polygon([(0, 0), Polar(size * 1.2, i * 70 + 14), Polar(size * 1.2, i * 70 - 14)])).Scaled(1, .3).At(cx, cy);
            p.Cut(leaf, Brush.Down("#5fb09a, #1d5c66"), 6);
            p.Fill(Repeat(5, k => Burin([(0, 0), Polar(size * .86, i * 70 + 50 + k * 52)], 3.4, .2)).Scaled(1, .3).At(cx, cy), "#a8e0c4", .6);
            if (i % 3 == 1) Lily(p, cx, cy - 4, size * .9);
        }
    }

    static void Lily(Painter p, double x, double y, double size) => p.Draw(q =>
    {
        foreach (var (angle, @long) in new[] { (-166, 1.0), (-14, 1), (-140, .96), (-40, .96), (-115, .9), (-65, .9), (-90, .86) })
            q.Cut(Leaf(0, 0, angle, 62 * @long, .3), angle % 4 == 0 ? "#f4c6d8" : "#fff1ea", 5, "#5a2a5e");
        q.Fill(Oval(12, 6, 0, -5), Amber);
    }, x, y, size / 60);
}

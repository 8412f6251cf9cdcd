namespace Mirelune.Art;

/// <summary>
/// The folded paper with a card's story, 1310 x 810 units. In units from its middle: the card's sign at 0,-282, the title at
/// 0,-150, the text from -110 to 215 and 1040 wide, the buttons of the pieces at 0,304 and 124 apart.
/// </summary>
static class ReadingSheet
{
    const double Width = 1310, Height = 810;

    static readonly Brush
        print = "#b98d52", fold = "#8a5a4a", disc = Brush.Round("0 #4a3a9a, .6 #231a5c, 1 #0f0a30", .4, .36, .7), lit = Brush.Round("0 #fffef4, .6 #ffeeb0, 1 #f0b85a", .36, .34, .8);

    public static void Paper(Painter p)
    {
        var random = new Random(2);
        (double, double)[] corners = [(-Width / 2, -Height / 2), (Width / 2, -Height / 2), (Width / 2, Height / 2), (-Width / 2, Height / 2)];
        var edge = corners.Index().SelectMany(c =>
        {
            var ((x, y), (toX, toY)) = (c.Item, corners[(c.Index + 1) % 4]);
            var steps = (int)(Math.Abs(toX - x) + Math.Abs(toY - y)) / 22;
            return Enumerable.Range(0, steps).Select(i => (x + (toX - x) * i / steps + random.Between(-2.4, 2.4), y + (toY - y) * i / steps + random.Between(-2.4, 2.4)));
        });
        var sheet = Polygon(edge);
        p.Shadow(sheet, 16);
        p.Line(sheet, "#6a3f34", 5);
        p.Fill(sheet, Ivory);
        p.Inside(sheet, Folds);

        p.Line(Scooped(Width - 56, Height - 56, 44), print, 4);
        p.Line(Scooped(Width - 76, Height - 76, 43), print, 1.8, .8);
        p.Fill(Sprig("-594,-250 -596,-310 -570,-352 -500,-366", 5, 6, 38, .08, .97, .3).Quartered, print, .8);
        p.Fill(Sparkle(15, .2).At(-612, -362).Quartered, print);
        p.Draw(q =>
        {
            q.Fill(Rays(76, 100, 32, 2.4, .66, false) + Ring(70, 3) + Ring(62, 1.6), print, .8);
            q.Fill(Circle(58), Brush.Round("0 #4b3f9e, 1 #1d1650"));
        }, 0, -282);
        p.Twice(q => q.Fill(Burin("112,-282 240,-282 400,-282", 5, .1, .6) + Sparkle(13, .2).At(420, -282) + Burin("40,236 200,236 480,236", 4, .1, .6), print, .8));
        p.Fill(Sparkle(14, .2).At(0, 236), print);
    }

    // Two creases, and light that changes from one part to the next.
    static void Folds(Painter p)
    {
        foreach (var (x, light) in new[] { (-Width / 6, 1), (Width / 6, -1) })
        {
            p.Fill(Slab(x - 90, -Height / 2, 90, Height), Brush.Across(light > 0 ? "#8a5a4a 0, #8a5a4a .08" : "#ffffff 0, #ffffff .2"));
            p.Fill(Slab(x, -Height / 2, 90, Height), Brush.Across(light > 0 ? "#ffffff .2, #ffffff 0" : "#8a5a4a .08, #8a5a4a 0"));
            p.Fill(Slab(x - .8, -Height / 2, 1.6, Height), fold, .45);
        }
        p.Fill(Slab(-Width / 2, -Height / 2, Width, Height), Brush.Round("0 #b07a50 0, .7 #b07a50 0, 1 #b07a50 .3", .5, .5, .62));
    }

    /// <summary>The moon waxes with each piece, 1 to 5; the last one is full.</summary>
    public static void Phase(Painter p, int piece)
    {
        Socket(p, SlantMetal);
        p.Fill(Circle(37), disc);
        const double radius = 29;
        var share = piece / 5.0;
        var bulge = Oval(radius * Math.Abs(1 - 2 * share), radius);
        var half = Circle(radius).Within(Slab(-radius, -radius, radius, 2 * radius));
        var light = piece == 5 ? Circle(radius) : share < .5 ? half.Less(bulge) : half.With(bulge);
        p.Fill(Circle(radius), Ink, .45);
        p.Fill(Circle(radius + 8), Moonlight, .5);
        p.Fill(light, lit);
        p.Line(Circle(radius), PaleGold, 1.4, .6);
    }

    /// <summary>A piece that has not been bought: no moon yet.</summary>
    public static void NewMoon(Painter p)
    {
        Socket(p, DarkMetal);
        p.Fill(Circle(37), "#1a1640");
        p.Line(Circle(27), "#6a64a0", 2, .8);
        p.Fill(Outline("M-9 0C-9 -15 9 -15 9 0L9 2L5 2L5 0C5 -9 -5 -9 -5 0L-5 2L-9 2Z") + Box(24, 16, 3, 0, 8), "#6a64a0");
    }

    public static void Selected(Painter p)
    {
        p.Blur(Ring(57, 13), "#ffb648", 7, .9);
        p.Line(Circle(51), "#c9621f", 8);
        p.Line(Circle(51), Amber, 5.6);
    }

    static void Socket(Painter p, Brush rim)
    {
        p.Shadow(Circle(44), 5);
        p.Fill(Circle(47), Ink);
        p.Fill(Circle(44), rim);
        p.Fill(Circle(39), Ink);
    }
}

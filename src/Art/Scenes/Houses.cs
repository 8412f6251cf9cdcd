using static Mirelune.Art.Masonry;

namespace Mirelune.Art;

/// <summary>The buildings of the riverside. x is their middle, y their foot.</summary>
static class Houses
{
    /// <summary>The fortune-teller's crooked house.</summary>
    public static void Seer(Painter p, double x, double y)
    {
        Wall(p, x + 196, y + 6, 170, 200, Shaded(TealWall, true), 3);
        Roof(p, x + 196, y - 186, 226, 180, Shaded(PlumRoof, true), 8, 12);
        p.Cut(Box(46, 170, 4, x - 96, y - 560), Shaded(PlumWall, true), 6);
        Ledge(p, x - 96, y - 645, 62, 16);
        Wall(p, x, y + 10, 290, 260, Shaded(PlumWall, true), 6);
        Wall(p, x, y - 236, 330, 170, Shaded(PlumWall, true), 9);
        Ledge(p, x, y - 238, 352, 18);
        foreach (var bracket in new[] { -150, -75, 75, 150 })
            p.Cut(Polygon([(x + bracket - 8, y - 228), (x + bracket + 8, y - 228), (x + bracket * .94 + 3, y - 196)]), DarkGold, 4);
        Roof(p, x, y - 392, 418, 330, Shaded(TealRoof, true), 13, -34);

        p.Glow(x - 8, y - 486, 110, .6);
        p.Cut(Circle(32, x - 8, y - 486), Palette.Window, 15);
        p.Line(Circle(32, x - 8, y - 486), Gold, 7);
        p.Line(Curve([(x - 8, y - 518), (x - 8, y - 454)]) + Curve([(x - 40, y - 486), (x + 24, y - 486)]), "#6b2a2a", 4);
        foreach (var window in new[] { -106, 0, 106 }) Window(p, x + window, y - 268, 52, 92);
        Door(p, x + 54, y);
        Window(p, x - 78, y - 56, 84, 100);
        Sign(p, x + 199, y - 110);
    }

    // Open, with a curtain on each side.
    static void Door(Painter p, double x, double y)
    {
        p.Glow(x - 4, y - 60, 210, .6);
        var opening = Silhouettes.Arch(x, y + 8, 96, 160);
        p.Cut(opening, Palette.Window, 16);
        p.Inside(opening, q =>
        {
            q.Cut(Outline("M-46 14L-46 -104C-34 -150 -14 -160 0 -160C-2 -90 -28 -56 -46 -40Z").At(x, y), "#7c1d3c", 3);
            q.Cut(Outline("M46 14L46 -104C34 -150 14 -160 0 -160C2 -90 28 -56 46 -40Z").At(x, y), "#a3304e", 3);
        });
        p.Line(opening, Gold, 7);
    }

    static void Sign(Painter p, double x, double y)
    {
        var arm = Curve([(x - 54, y - 58), (x + 37, y - 58)]);
        p.Line(arm, Ink, 10);
        p.Line(arm, Gold, 4.5);
        p.Line(Curve([(x - 23, y - 56), (x - 23, y - 38)]) + Curve([(x + 23, y - 56), (x + 23, y - 38)]), Gold, 3);
        p.Draw(q =>
        {
            q.Fill(Circle(40), Ink);
            q.Fill(Circle(37), SlantMetal);
            q.Fill(Circle(30), Indigo);
            Icons.Eye(q, 1.1);
        }, x, y);
    }

    /// <summary>A tower with an open dome and a telescope.</summary>
    public static void Observatory(Painter p, double x, double y)
    {
        Wall(p, x - 190, y + 4, 210, 170, Shaded(IndigoWall), 4);
        Roof(p, x - 190, y - 160, 262, 150, Shaded(PlumRoof), 7);
        Window(p, x - 226, y - 50, 34, 62);
        Window(p, x - 154, y - 50, 34, 62);
        Wall(p, x, y + 10, 220, 420, Shaded(StoneWall), 8);
        Ledge(p, x, y - 250, 236, 15);
        Window(p, x - 52, y - 284, 36, 74, true);
        Window(p, x + 52, y - 284, 36, 74, true);
        Window(p, x, y - 138, 46, 84, true);
        p.Cut(Circle(9, x - 70, y - 205) + Circle(9, x + 70, y - 205), Gold, 6);

        p.Glow(x, y - 30, 110, .5);
        var door = Silhouettes.Arch(x, y + 8, 70, 100);
        p.Cut(door, Wine, 14);
        p.Line(door, Gold, 6);
        p.Line(Curve([(x, y + 6), (x, y - 90)]), Ink, 2.4);
        p.Fill(Circle(4, x + 12, y - 40), PaleGold);

        p.Cut(Polygon([(x - 132, y - 410), (x + 132, y - 410), (x + 116, y - 384), (x - 116, y - 384)]), Shaded(IndigoWall, true), 6);
        p.Line(Repeat(13, i => Curve([(x - 126 + i * 21, y - 410), (x - 126 + i * 21, y - 444)])), DarkGold, 4);
        Dome(p, x, y - 450);
        Ledge(p, x, y - 447, 264, 10);
    }

    static void Dome(Painter p, double x, double y)
    {
        var dome = Outline("M-108 0C-112 -96 -52 -132 0 -132C52 -132 112 -96 108 0Z").At(x, y);
        p.Cut(dome, Shaded(TealRoof), 8);
        foreach (var rib in new[] { -.86, -.6, -.3, .32, .62, .88 })
            p.Fill(Burin([(x + 108 * rib, y - 4), (x + 100 * rib, y - 62), (x + 10 * rib, y - 128)], 4), Ink, .4);
        p.Fill(Burin([(x - 92, y - 20), (x - 78, y - 76), (x - 34, y - 112)], 9), "#d9fff2", .5);
        var slit = Outline("M-56 0C-58 -70 -36 -112 -14 -128L14 -130C-2 -104 -10 -60 -8 0Z").At(x, y);
        p.Cut(slit, "#ffce74", 8);
        p.Line(slit, DarkGold, 4);
        p.Draw(q =>
        {
            q.Cut(Polygon("-18,-16 126,-24 126,24 -18,16"), Metal, 6);
            q.Cut(Polygon("120,-30 150,-34 150,34 120,30"), SoftMetal, 6);
            q.Line(Lines("30,-19 30,19 / 44,-20 44,20"), Bronze, 3);
            q.Cut(Outline("M150 -32C162 -18 162 18 150 32Z"), "#bff0e4", 4);
        }, x - 26, y - 62, .82, 212);
        Ledge(p, x, y, 232, 14);
        Finial(p, x, y - 132);
    }

    /// <summary>A bridge of one arch; y is the water line.</summary>
    public static void Bridge(Painter p, double x, double y, double width, double height)
    {
        double span = width * .27, rise = height * .72;
        const string railing = "M-50 -42C-25 -110 25 -110 50 -42";
        var rail = Outline(railing).Scaled(width / 100, height / 100).At(x, y);
        var body = Outline(railing + "L50 1L27 1C27 -54 15 -72 0 -72C-15 -72 -27 -54 -27 1L-50 1Z").Scaled(width / 100, height / 100).At(x, y);
        p.Cut(body, Shaded(IndigoWall));
        p.Line(Repeat(15, i =>
        {
            var (cos, sin) = Polar(1, 180 + i * 180 / 14.0);
            return Curve([(x + cos * span * 1.02, y + sin * rise * 1.02), (x + cos * span * 1.16, y + sin * rise * 1.2)]);
        }), Ink, 3, .55);
        p.Line(rail, Ink, 20);
        p.Line(rail, DarkGold, 12);
        p.Line(rail.At(0, -4), PaleGold, 3, .8);
    }
}

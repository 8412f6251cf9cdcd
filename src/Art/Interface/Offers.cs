namespace Mirelune.Art;

/// <summary>What makes each offer its own.</summary>
public static class Offers
{
    static readonly Brush
        glass = Brush.Across("0 #bfeee6 .75, .2 #f4fffc .35, .6 #7fc4d4 .25, 1 #9fdfe0 .8"),
        sand = Brush.Down("#ffe9a6, #f3a94a, #c9621f"),
        skyEarly = Brush.Down("#123c56, #1f6f7c, #0f3a50"), skyMiddle = Brush.Down("#2c1852, #6a3a80, #341248"),
            skyLate = Brush.Down("#4a0c2e, #a83a56, #4c0c2c");

    /// <summary>A fool's cap, as large as the window; its medal holds a number.</summary>
    public static void Hat(Painter p)
    {
        var left = Outline("M-40 100C-170 110 -230 20 -290 60C-290 -60 -130 -130 -20 -40Z");
        var middle = Outline("M-116 96C-100 -30 -50 -110 10 -210C40 -110 96 -30 116 96Z");
        foreach (var (horn, cloth) in new[] { (left, Mauve), (left.Mirrored, Teal) })
        {
            p.Cut(horn, cloth, 17);
            var side = cloth == Mauve ? 1 : -1;
            p.Fill(Repeat(9, i => Polygon("0,-17 11,0 0,17 -11,0").At(side * (-64 - i % 5 * 42 - i / 5 * 20),
                44 - i / 5 * 44 - (i % 5 == 4 ? -6 : 0))), PaleGold, .28);
            p.Fill(Burin([(side * -60, -52), (side * -160, -62), (side * -262, 14)], 10), White, .35);
        }
        p.Cut(middle, Wine, 17);
        p.Inside(middle, q =>
        {
            q.Fill(Repeat(20, i => Polygon("0,-20 13,0 0,20 -13,0").At(i % 5 * 52 - 104 + i / 5 % 2 * 26, i / 5 * 58 - 120)), PaleGold, .25);
            q.Fill(Burin("-70,60 -40,-50 2,-170", 14), White, .22);
        });
        foreach (var (x, y) in new[] { (-292, 66), (292, 66), (10, -216) })
        {
            p.Cut(Circle(24, x, y), SlantMetal, 14);
            p.Line(Curve([(x - 15, y + 6), (x, y + 9), (x + 15, y + 6)]), Umber, 4);
        }
        p.Cut(Smooth("!-160,74 -80,94 0,100 80,94 !160,74 !166,124 80,146 0,152 -80,146 !-166,124"), Metal, 15);
        p.Fill(Repeat(7, i => Sparkle(12, .34).At(i * 46 - 138, 124 - Math.Abs(i - 3) * 5)), Umber);
        p.Draw(q => Plates.Burst(q, 92, Amber), 0, 82);
    }

    /// <summary>The ground of an offer's step: the moon waxes with what it is worth.</summary>
    public static void Step(Painter p, int step)
    {
        const double width = 540, height = 900;
        Plates.Sheet(p, width, height, step switch { 1 => Teal, 2 => Mauve, _ => Wine });
        var window = Outline("M-226 -130L-226 -250C-226 -370 -130 -418 0 -418C130 -418 226 -370 226 -250L226 -130Z");
        p.Line(window, Ink, 18);
        p.Fill(window, step switch { 1 => skyEarly, 2 => skyMiddle, _ => skyLate });
        p.Inside(window, q =>
        {
            q.Light(Circle(90 + step * 60, 0, -280), Moonlight, .6 + step * .13);
            q.Fill(Repeat(36, i => Burin([Polar(112, i * 10, 0, -280), Polar(i % 3 == 0 ? 150 + step * 16 : 138, i * 10, 0, -280)], 5, .2)), PaleGold, .3 + step * .16);
            foreach (var (x, y, r) in new[] { (-180, -220, 10), (-150, -330, 14), (170, -210, 13), (158, -330, 9), (-96, -384, 8), (100, -386, 11),
                (196, -270, 7), (-204, -280, 7) })
                q.Fill(Sparkle(r, .18).At(x, y), Gleam);
            q.Draw(r => Phase(r, step), 0, -280);
            q.Fill(Smooth("!-240,-160 -130,-190 -30,-166 80,-184 !240,-156 !240,-100 !-240,-100"), Ink, .5);
        });
        p.Line(window, Metal, 8);
    }

    static void Phase(Painter p, int step)
    {
        p.Fill(Circle(94), "#0d0a2e", .8);
        p.Line(Circle(94), PaleGold, 2, .6);
        if (step == 3) Faces.Moon(p, 94);
        else p.Inside(Circle(94).Less(Circle(step == 1 ? 84 : 150, step == 1 ? 46 : 150)), q => Faces.Moon(q, 94, step == 2));
    }

    /// <summary>An hourglass in which stars run down.</summary>
    public static void Hourglass(Painter p)
    {
        p.Blur(Oval(110, 14, 0, 168), Shade, 7, .7);
        var bulbs = Outline("M-84 -132L84 -132C84 -54 18 -34 18 0C18 34 84 54 84 132L-84 132C-84 54 -18 34 -18 0C-18 -34 -84 -54 -84 -132Z");
        foreach (var x in new[] { -98, 98 })
            p.Cut(Tube(Curve([(x, -136), (x * .94, -40), (x, 0), (x * .94, 40), (x, 136)]), [17, 12, 19, 12, 17]), SlantMetal, 11);
        p.Line(bulbs, Ink, 12);
        p.Fill(bulbs, "#2b3f86", .55);
        p.Inside(bulbs, q =>
        {
            q.Glow(0, 90, 130, .8);
            q.Fill(Smooth("!-90,-92 -30,-82 30,-86 !90,-94 !90,0 !14,0 !14,8 !-14,8 !-14,0 !-90,0"), sand);
            q.Fill(Smooth("!-100,140 -60,108 0,66 60,108 !100,140"), sand);
            q.Fill(Box(5, 80, 2, 0, 36), "#ffe9a6");
            q.Fill(Repeat(7, i => Sparkle(i % 2 == 0 ? 13 : 9, .24).At(i * 22 - 66, 118 - (3 - Math.Abs(i - 3)) * 10)), "#fffbe6");
            q.Fill(Repeat(3, i => Sparkle(8, .24).At((i - 1) * 9, 26 + i * 17)), "#fffbe6");
        });
        p.Fill(bulbs, glass);
        p.Line(bulbs, "#dffaf4", 3.4, .85);
        p.Fill(Burin("-66,-112 -62,-70 -36,-44", 9) + Burin("-64,108 -56,70 -36,46", 7), White, .75);
        foreach (var y in new[] { -148, 148 })
        {
            p.Cut(Box(244, 32, 12, 0, y), Metal, 12);
            p.Fill(Repeat(7, i => Sparkle(8, .34).At(i * 30 - 90, y)), Umber, .9);
        }
    }

    /// <summary>A film, struck out: no more adverts.</summary>
    public static void NoFilm(Painter p)
    {
        p.Fill(Circle(200), Candlelight, .5);
        p.Draw(Icons.Film, 0, 0, 2.3);
        var bar = Ring(154, 26).With(Box(296, 26).Turned(45));
        p.Shadow(Ring(154, 26), 8);
        p.Cut(bar, SlantMetal, 14);
        p.Line(Circle(141), Umber, 2, .7);
    }

    /// <summary>A bet, shown for a moment: as many chips as it costs.</summary>
    public static void Bet(Painter p, int bet)
    {
        Plates.Flag(p, 760, 170, bet switch { 1 => Teal, 2 => Mauve, _ => Wine });
        for (var i = 0; i < bet; i++) p.Draw(q => FlatChips.Simple(q, i), -130, 26 + (bet - 1) * 12 - i * 36, .84);
        p.Draw(q => SpecialCards.Golden(q, Lettering.Ranks.Centred($"x{bet}", 92)), 110, 0);
    }
}

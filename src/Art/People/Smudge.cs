namespace Mirelune.Art.People;

/// <summary>
/// Smudge, the salon's cat, who explains the game and dozes off. Each part is drawn round the joint where it hangs on the
/// next one; smudge.json tells how they fit together and how they move.
/// </summary>
public static class Smudge
{
    static readonly Brush
        fur = Brush.Round("0 #6a5fb0, .45 #3a3278, 1 #17123e", .38, .24, .9), dark = Brush.Down("#453b88, #241d56, #120d30"), rim = "#c4b8ff", crease = "#140e34",
        chest = Brush.Down("#f4f0ff, #b8acdc"), inner = Brush.Down("#e88aa4, #8a4a80"), bell = Brush.Round("0 #fff6d6, .4 #f7dc95, 1 #b47c30", .36, .3, .8);

    public static readonly IReadOnlyDictionary<string, Action<Painter>> Parts = new Dictionary<string, Action<Painter>>
    {
        ["Tail"] = Tail, ["Body"] = Body, ["Paw"] = Paw, ["Collar"] = Collar, ["Ear"] = Ear, ["Head"] = Head,
        ["EyesAwake"] = SmudgeFace.Awake, ["EyesTired"] = SmudgeFace.Tired, ["EyesWide"] = SmudgeFace.Wide, ["EyesAsleep"] = SmudgeFace.Asleep,
        ["EyesMerry"] = SmudgeFace.Merry, ["EyesSorry"] = SmudgeFace.Sorry,
        ["MouthSmile"] = SmudgeFace.Smile, ["MouthLaugh"] = SmudgeFace.Laugh, ["MouthYawn"] = SmudgeFace.Yawn, ["MouthPout"] = SmudgeFace.Pout,
        ["Dream"] = SmudgeFace.Dream,
    };

    public static readonly Puppet Puppet = ReadPuppet();

    static Puppet ReadPuppet()
    {
        using var table = Source.Open("smudge.json");
        return new(table);
    }

    /// <summary>The whole cat at rest; the ground is at 0,0.</summary>
    public static void Whole(Painter p)
    {
        foreach (var (picture, place) in Puppet.Posed("Rest")) p.Placed(place, Parts[picture]);
    }

    // It rises from 0,0 to the right and ends like a blot of ink.
    static void Tail(Painter p)
    {
        Shape line = "-20,10 40,4 84,-34 84,-96 112,-140";
        p.Cut(Tube(line, [34, 34, 32, 32, 20]), dark, 8);
        p.Fill(Burin("38,-8 70,-38 70,-96 92,-136", 6), rim, .55);
    }

    // Sitting; the ground is at 0,0.
    static void Body(Painter p)
    {
        var body = Smooth("-70,0 -90,-40 -80,-92 -50,-136 0,-156 50,-136 80,-92 90,-40 70,0 0,6");
        p.Cut(body, fur, 8);
        p.Inside(body, q =>
        {
            q.Fill(body.Less(body.At(-10, -6)), crease, .45);
            // A white blot, which gave her the name.
            q.Fill(Smooth("!-24,-140 -22,-108 !-34,-98 -16,-90 !-18,-70 -2,-80 !10,-58 14,-84 !32,-84 "
                + "22,-106 !26,-140") + Circle(5, -26, -74) + Circle(3.4, 20, -62), chest);
        });
        p.Fill(Burin("-82,-56 -70,-100 -44,-132", 7), rim, .7);
        p.Twice(q =>
        {
            q.Fill(Burin("-44,-8 -40,-44 -60,-66 -84,-62", 5), crease, .6);
            q.Cut(Smooth("-84,4 -82,-16 -60,-24 -38,-16 -36,4 -60,10"), fur, 7);
            q.Fill(Burins("-68,-8 -68,4 / -54,-8 -54,4", 4), crease, .8);
        });
    }

    // The right front leg; it hangs from the shoulder.
    static void Paw(Painter p)
    {
        p.Cut(Smooth("-15,-6 -17,30 -15,58 -20,84 -17,100 0,106 17,100 20,84 15,58 17,30 15,-6 0,-14"), fur, 8);
        p.Fill(Burins("-7,88 -7,102 / 7,88 7,102", 4), crease, .8);
        p.Fill(Burin("-12,6 -13,34 -11,62", 5), rim, .5);
    }

    // A ribbon with a bell, and the key of the house.
    static void Collar(Painter p)
    {
        p.Cut(Tube("-46,-10 0,6 46,-10", [19, 20, 19]), Wine, 7);
        p.Fill(Burin("-40,-12 0,1 40,-12", 3), "#ff9a9a", .7);
        p.Draw(q =>
        {
            q.Line(Circle(9), Ink, 11);
            q.Line(Circle(9), Metal, 5);
            q.Cut(Slab(-2.6, 9, 5.2, 26) + Slab(0, 27, 11, 5) + Slab(0, 18, 9, 5), Metal, 5);
        }, 16, 18, .8, -14);
        p.Cut(Circle(14, -4, 14), bell, 6);
        p.Fill(Slab(-16, 15, 24, 3.4) + Circle(3.4, -4, 21), Bronze);
    }

    // The right ear.
    static void Ear(Painter p)
    {
        p.Cut(Smooth("!-34,18 -20,-34 !14,-74 34,-34 !40,22"), dark, 8);
        p.Fill(Smooth("!-16,10 -8,-26 !12,-54 24,-24 !26,12"), inner);
        p.Fill(Burins("-10,10 0,-10 4,-30 / 2,12 8,-6 12,-22", 4), "#f4dcec", .7);
    }

    // The head without eyes and mouth; the neck is at 0,0.
    static void Head(Painter p)
    {
        var head = Smooth("!-112,-34 -100,-74 -76,-108 -40,-124 0,-128 40,-124 76,-108 100,-74 !112,-34 !94,-30 !100,-8 80,-6 44,10 0,14 -44,10 -80,-6 "
            + "!-100,-8 !-94,-30");
        p.Cut(head, fur, 8);
        p.Inside(head, q => q.Fill(head.Less(head.At(-11, -9)), crease, .42));
        p.Fill(Burin("-96,-60 -76,-98 -38,-116 6,-120", 8), rim, .75);
        p.Fill(Burins("-22,-118 -18,-100 -20,-86 / 0,-120 0,-98 0,-82 / 22,-118 18,-100 20,-86", 6), crease, .55);
        p.Fill(Burins("-78,-20 -118,-28 -150,-20 / -78,-12 -116,-10 -146,2 / 78,-20 118,-28 150,-20 / 78,-12 116,-10 146,2", 4, .3, .8), "#f4f0ff", .9);
    }
}

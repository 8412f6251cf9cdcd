namespace Mirelune.Art;

/// <summary>
/// The fortune-teller's salon: the room and what can be bought for it, piece by piece, its quiz and its books. Everything in
/// the room shares one pivot, the middle of the room, so that each piece finds its place by itself.
/// </summary>
static class SalonPictures
{
    static readonly (string Name, Action<Painter> Draw, Action<Painter>? Glow)[] pieces =
    [
        ("Salon", SalonRoom.Forgotten, null),
        ("SalonWall", p => { SalonRoom.Mended(p); SalonCurtains.Draw(p); SalonCorner.Draw(p); }, null),
        ("SalonMask", SalonHearth.Draw, SalonHearth.Glow),
        ("SalonLamp", SalonLamps.Draw, SalonLamps.Glow),
        ("SalonAquarium", SalonAquarium.Draw, SalonAquarium.Glow),
        ("SalonChair1", SalonChair.Old, null),
        ("SalonChair2", SalonChair.New, null),
        ("SalonTable1", p => { SalonTable.Old(p); p.Draw(SalonTreasures.Bottle, -640, 500); }, p => p.Draw(SalonTreasures.BottleGlow, -640, 500)),
        ("SalonTable2", p => { SalonTable.Covered(p); p.Draw(SalonTreasures.Candlestick, -850, 540); }, p => p.Draw(SalonTreasures.CandleGlow, -850, 540)),
        ("SalonTableF", p => { SalonTable.Starry(p); p.Draw(SalonTreasures.Candlestick, -850, 540); }, p => p.Draw(SalonTreasures.CandleGlow, -850, 540)),
        ("SalonLotos", p => p.Draw(SalonTreasures.Lotus, 680, 560), p => p.Draw(SalonTreasures.LotusGlow, 680, 560)),
        ("SalonGoodSmell", p => p.Draw(SalonTreasures.Incense, -550, 610), null),
    ];

    // What is shown when a piece arrives.
    static readonly (string Name, Action<Painter> Draw)[] decor =
    [
        ("salontable2", SalonTable.Plum),
        ("salonchair2", SalonChair.New),
        ("salonwall", p => { SalonWindow.Clear(p); SalonCurtains.Draw(p); }),
        ("salonlamp", SalonLamps.Three),
        ("salonmask", SalonHearth.Mask),
        ("salonlotos", SalonTreasures.Lotus),
        ("salongoodsmell", SalonTreasures.Incense),
        ("salontablef", SalonTable.Blue),
        ("salonaquarium", p => SalonAquarium.Tank(p, 560, 400)),
    ];

    public static void AddTo(Func<string, Atlas> atlas)
    {
        foreach (var (name, draw, glow) in pieces)
        {
            atlas(name).AddPart(name, draw);
            if (glow is not null) atlas(name).AddPart(name + "_Glow", glow);
        }
        foreach (var (name, draw) in decor)
        {
            var shown = Fitted(draw);
            atlas("SalonCardsAtlas").AddPart(name, shown);
            atlas("SalonCardsAtlas").AddPart(name + "_light", p => Place(p, shown));
        }
        AddQuiz(atlas("SalonBlitz"));
        AddBooks(atlas("AtlasUISalon2"));
        AddTalk(atlas("AtlasUISalon2"));
    }

    static void AddQuiz(Atlas quiz)
    {
        quiz.AddSized("Back", 2800, 1640, QuizStage.Draw);
        quiz.AddPart("Circle", QuizStage.Wheel);
        quiz.AddSized("ImageForText", 380, 190, p => Frames.Counter(p, 340, 150, Velvet), 70);
    }

    static void AddBooks(Atlas signs)
    {
        signs.AddSeries("Book1Num", 1, 10, (p, number) => SalonSigns.BookNumber(p, number, true));
        signs.AddSeries("Book2Num", 1, 10, (p, number) => SalonSigns.BookNumber(p, number, false));
        signs.AddPart("Button", p => SalonSigns.Book(p, false));
        signs.AddPart("Book2", SalonSigns.OpenBook);
        signs.AddPart("Book3", p => SalonSigns.Book(p, true));
        foreach (var (i, state) in new[] { "Complete", "Current", "Uncomplete" }.Index()) signs.Add("Home" + state, p => SalonSigns.House(p, i + 1));
        signs.AddPart("Scale", SalonSigns.ScalePost);
        signs.AddPart("Scale2", SalonSigns.ScaleBeam);
        signs.AddPart("Pan", SalonSigns.ScalePan);
    }

    static void AddTalk(Atlas signs)
    {
        signs.Add("narrator", p => Frames.Row(p, 150, 104), 36);
        signs.Add("client", p => Plates.Speech(p, 220, 130, Cream, false), 76);
        signs.Add("owner", p => Plates.Speech(p, 220, 130, Mauve, true), 76);
        signs.Add("answer", p => Plates.Field(p, 130, 110), 36);
        signs.Add("answerSelected", p => Plates.Field(p, 130, 110, Amber), 36);
        signs.Add("answerDisabled", p => p.Toned(.2, .6, q => Plates.Field(q, 130, 110)), 36);
    }

    // A drawing of any size, brought to that of a sign and put in the middle.
    static Action<Painter> Fitted(Action<Painter> draw)
    {
        const float size = 400;
        var area = new Lazy<SKRect>(() => Atlas.Covered(draw));
        return p =>
        {
            var scale = size / Math.Max(area.Value.Width, area.Value.Height);
            p.Draw(draw, -area.Value.MidX * scale, -area.Value.MidY * scale, scale);
        };
    }

    // The empty place where it belongs, in a rim of light.
    static void Place(Painter p, Action<Painter> shown)
    {
        p.Silhouette("#ffb648", shown, 22);
        p.Silhouette("#ffe9a6", shown, 7);
        p.Faded(.88, q => q.Silhouette("#2c1f60", shown));
    }
}

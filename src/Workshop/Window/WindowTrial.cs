using System.Diagnostics;
using System.Numerics;
using Mirelune.Drive;
using Mirelune.Stage;
using SkiaSharp;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>
/// Plays the program that players start, in its window and by mouse. How it must look and where to click is taken from a twin: the same game without
/// a window, which is played in the same way.
/// </summary>
sealed class WindowTrial(RealGame game, Session twin)
{
    const string SaidText = "Baloon/Back/Text", PlayButton = "MainPanel/ButtonPlay", UndoButton = "GameConsole/Bottom/Container/ButtonUndo";
    const int Won = 5; // levels, after which the map has a button to play, and nothing opens over it yet
    const int TaughtLevels = 3; // they are dealt alike to everybody, and saved with the last of them
    const int Reach = 50; // pixels around a place that are compared
    const float Alike = .01f, Unchanged = .04f; // what moving lights, and an arrow, change there, as a share of the way from black to white

    static readonly TimeSpan hesitation = TimeSpan.FromSeconds(3); // until a click without an effect is repeated

    static readonly string[] asInReadme = ["dotnet", "run", "--project", Path.Combine(Repository.Root, "src", "Desktop")];

    (Vector2 Place, List<(SKRectI Area, SKBitmap Picture)> Before)? clicked;

    /// <summary>Plays two evenings of a new player. With a program, only checks that it starts and ends.</summary>
    public static int Run(string[] words)
    {
        if (words.Length > 1) throw new UsageException("window takes one program at most.");
        var folder = Directory.CreateTempSubdirectory("mirelune-window-").FullName;
        try
        {
            if (words is [var program]) Play("The packed game", folder, [Path.GetFullPath(program)], static trial => trial.Agree());
            else
            {
                Play("The first evening", folder, asInReadme, static trial => trial.LearnToPlay());
                if (SaveTrial.Load(SavesIn(folder)).Wins != TaughtLevels) throw new TrialException($"The levels that were won aren't in the save: {folder}");
                GrowOlder(folder);
                Play("The second evening", folder, asInReadme, static trial => trial.HandleWindow());
            }
        }
        catch (TrialException fault)
        {
            Console.WriteLine(fault.Message);
            return 1;
        }
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    static void Play(string name, string folder, string[] command, Action<WindowTrial> evening)
    {
        var watch = Stopwatch.StartNew();
        // the twin begins with a copy of the player's files
        var copy = Directory.CreateDirectory(Path.Combine(folder, "twin")).FullName;
        foreach (var file in Directory.GetFiles(SavesIn(folder))) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)), overwrite: true);
        using var desk = new VirtualDesk();
        using var twin = new Session(new() { SaveFolder = copy, Language = "en" });
        using var game = new RealGame(desk, folder, command);
        game.Open();
        evening(new(game, twin));
        game.Close();
        Console.WriteLine($"{name} went well: {watch.Elapsed.TotalSeconds:0} s.");
    }

    static string SavesIn(string folder) => Directory.CreateDirectory(Path.Combine(folder, "Mirelune")).FullName;

    static void GrowOlder(string folder)
    {
        using var later = new Session(new() { SaveFolder = SavesIn(folder) }, new GameOptions { Won = Won });
        if (later.Until("map") is null || !later.Quit()) throw new TrialException($"The save of the first evening leads to no map: {folder}");
    }

    void Agree()
    {
        GoOn(nameof(Loading));
        Click("Loading/Terms/ButtonAgree");
    }

    void LearnToPlay()
    {
        Agree();
        for (var level = 1; level <= TaughtLevels; level++)
        {
            GoOn(nameof(Baloon));
            while (Parts.Find(SaidText) is not null) Click(SaidText);
            GoOn("level");
            while (NextCard() is { } card) Click("The next card", card);
        }
        GoOn(nameof(LevelComplete));
    }

    void HandleWindow()
    {
        GoOn("map");
        Await(PlayButton, PlaceOf(PlayButton));
        game.Resize(1440, 900);
        App.Screen.Set(1440, 900, fullScreen: false);
        Rest();
        Await(PlayButton, PlaceOf(PlayButton));
        game.Minimise();
        game.BringBack();
        Await(PlayButton, PlaceOf(PlayButton));
    }

    // ---- the twin goes ahead ----

    void GoOn(string until)
    {
        if (twin.Until(until) is null) throw new TrialException($"The twin doesn't come to {until}.");
        Rest();
    }

    void Rest()
    {
        twin.Frames(60);
        twin.Until("idle", 10f);
    }

    static Vector2 PlaceOf(string part) =>
        Parts.Find(part) is { } there ? Parts.PixelOf(there, Vector2.Zero) : throw new TrialException($"The twin has no {part}.");

    /// <summary>What the lesson points at, a card that fits, or the stock. A lesson that only talks goes on wherever it is touched.</summary>
    Vector2? NextCard()
    {
        if (twin.Game is not { Screen: "level", Level: { Result: null } level } || matchMgr.GetFieldInfo() is not { } field) return null;
        if (field.IsBtnTips() && !field.IsBtnDefaultClickTips()) return PlaceOf(UndoButton);
        var card = level.Cards.FirstOrDefault(card => card.Place != "hand" && field.IsCardTipsViewExists(card.Id))
            ?? level.Cards.FirstOrDefault(card => field.IsTipsActive() ? card.Place == "hand" : card.Playable);
        return card is null ? twin.Game.Find("stock", out _) : Session.ToPixels(new(card.X, card.Y));
    }

    // ---- and the window must follow ----

    void Click(string part) => Click(part, PlaceOf(part));

    void Click(string what, Vector2 place)
    {
        Await(what, place);
        clicked?.Before.ForEach(static before => before.Picture.Dispose());
        clicked = (place, [.. TellingPlaces(place).Select(Around).Select(area => (area, game.See(area)))]);
        Click(place);
        twin.Tap(Session.ToUnits(place));
        Rest();
    }

    /// <summary>Where a click shows its effect: the stock looks the same with one card less, but the hand has another card.</summary>
    IEnumerable<Vector2> TellingPlaces(Vector2 place) => twin.Game.Level is { Hand: [.., var top] } level
        ? [place, .. level.Cards.Where(card => card.Id == top).Select(static card => Session.ToPixels(new(card.X, card.Y)))]
        : [place];

    void Click(Vector2 place) => game.Click((int)place.X, App.Screen.Height - (int)place.Y);

    /// <summary>
    /// Waits until the window looks as the twin does. Both go on meanwhile: a shade may still be falling on either. A click that came too
    /// early for the window is repeated, as a player would.
    /// </summary>
    void Await(string what, Vector2 place)
    {
        var began = Stopwatch.GetTimestamp();
        game.Await(() =>
        {
            twin.Frames(6);
            using var expected = twin.Shoot();
            if (IsAsExpected(expected, place)) return true;
            if (clicked is { } last && Stopwatch.GetElapsedTime(began) > hesitation)
            {
                began = Stopwatch.GetTimestamp();
                if (last.Before.All(before => IsUnchanged(before.Area, before.Picture, expected))) Click(last.Place);
            }
            expected.Save(game.Expected);
            return false;
        }, $"{what} isn't where it belongs, or looks different");
    }

    /// <summary>Around this place, around the last click, and where somebody speaks.</summary>
    bool IsAsExpected(Shot expected, Vector2 place)
    {
        List<Vector2> places = [place];
        if (clicked is { } last) places.Add(last.Place);
        if (Parts.Find(SaidText) is not null) places.Add(PlaceOf(SaidText));
        return places.Select(Around).All(area => Difference(area, expected) < Alike);
    }

    /// <summary>Two cards may differ less than moving lights do, so the window must also look no more like the twin than like itself before.</summary>
    bool IsUnchanged(SKRectI area, SKBitmap before, Shot expected) =>
        Difference(area, (x, y) => ColorOf(before.GetPixel(x, y))) is var change && change < Unchanged && change < Difference(area, expected) + Alike;

    static SKRectI Around(Vector2 place)
    {
        var (x, y) = ((int)place.X, App.Screen.Height - (int)place.Y);
        return SKRectI.Intersect(new(x - Reach, y - Reach, x + Reach, y + Reach), new(0, 0, App.Screen.Width, App.Screen.Height));
    }

    float Difference(SKRectI area, Shot expected) => Difference(area, (x, y) => expected[area.Left + x, expected.Height - 1 - area.Top - y]);

    /// <param name="expected">The colour of each pixel, counted from the area's upper left.</param>
    float Difference(SKRectI area, Func<int, int, Color> expected)
    {
        using var seen = game.See(area);
        var sum = 0f;
        for (var y = 0; y < seen.Height; y++)
            for (var x = 0; x < seen.Width; x++)
            {
                var (here, there) = (ColorOf(seen.GetPixel(x, y)), expected(x, y));
                sum += MathF.Abs(here.R - there.R) + MathF.Abs(here.G - there.G) + MathF.Abs(here.B - there.B);
            }
        return sum / (3 * seen.Width * seen.Height);
    }

    static Color ColorOf(SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f);
}

using System.Globalization;
using System.Numerics;
using Mirelune.Drive;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>
/// A player's life with the game, through all its ends and beginnings. Each step is a line of text, a command of <c>drive</c> or one of those below, so
/// that the whole life can be written down and lived again. It ends with the first finding.
/// </summary>
sealed partial class Wanderer : IDisposable
{
    const float EagerSeconds = 4f;

    readonly string folder, baked;
    readonly List<string> steps = [], errors = [];
    readonly Books books = new();
    Session? session;
    DriveCommands? commands;

    public Wanderer()
    {
        folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
        baked = Link(Path.Combine(folder, "baked"));
    }

    /// <summary>What is wrong; nothing as long as all is well.</summary>
    public string? Finding { get; private set; }

    Session Session => session ?? throw new InvalidOperationException("A life begins with 'begin'.");

    public bool IsOver => session?.IsOver != false;

    /// <summary>Nothing more is to be done in this step, so that the picture shows the moment of the fault.</summary>
    bool IsSettled => IsOver || errors.Count > 0;

    public IGameView Game => Session.Game;

    public void Live(int seed)
    {
        var dice = new Random(Mix(seed));
        var beginning = Beginning.Draw(dice, seed);
        foreach (var step in beginning.Steps) Do(step);
        var whims = new Whims(this, dice, beginning.Taste, beginning.Manner);
        for (var rests = dice.Next(2, 6); rests > 0 && Finding is null; rests--)
        {
            for (var whim = dice.Next(8, 45); whim > 0 && Finding is null; whim--) Do(IsOver ? whims.NextStart("quit") : whims.Next());
            if (Finding is null && (IsOver || dice.Next(4) == 0)) Do(whims.NextStart(dice.Next(3) == 0 ? "quit" : "kill"));
            if (Finding is null) Do($"rest {dice.Next(1000)}");
        }
    }

    public void Do(string step)
    {
        steps.Add(step);
        var command = step.Split(" # ")[0];
        var words = command.Split(' ');
        try
        {
            switch (words[0])
            {
                case "begin": Begin(words[1..]); break;
                case "again": BeginAgain(words[1], TimeSpan.FromSeconds(int.Parse(words[2])), isOnline: words[3] == "on", words[4]); break;
                case "own": Own(words[1], int.Parse(words[2])); break;
                case "size": (App.Screen.Width, App.Screen.Height) = (int.Parse(words[1]), int.Parse(words[2])); break;
                case "both": Session.Tap(Place(words[1..3]), Place(words[3..5]), int.Parse(words[5])); break;
                case "eager": TapAtOnce(words[1] == "lesson", int.Parse(words[2]), int.Parse(words[3])); break;
                case "places": SetPlaces(words[1] == "on"); break;
                case "services": SetOnline(words[1] == "on"); break;
                case "play": Play(int.Parse(words[1])); break;
                case "win": Win(); break;
                case "rest": Rest(new(int.Parse(words[1]))); break;
                default: commands?.Answer(command); break; // a tap at something that has just left is as good as any
            }
            if (Finding is null && !IsOver) LookForLevelInRoom();
        }
        catch (Exception failure) { Find(failure.ToString()); }
        if (errors.Count > 0) Find("error lines: " + string.Join(" | ", errors));
    }

    /// <summary>Touches something as soon as a lesson or a window comes, before that covers the rest or listens; often the way back.</summary>
    void TapAtOnce(bool isLesson, int frames, int which)
    {
        var before = Game.Windows.Select(static window => window.Name).ToHashSet();
        if (Session.Until(() => Game.Windows.Any(HasCome), EagerSeconds) is null) return;
        Session.Frames(frames);
        var free = Parts.List(App.Scene.Root).FindAll(static part => part.Taps && !part.Path.Contains("Tips") && !part.Path.EndsWith("BackPlane"));
        if (which % 2 == 0 && free.FindAll(static part => part.Path.EndsWith("/ButtonX")) is { Count: > 0 } back) free = back;
        if (free.Count > 0) Session.Tap(new Vector2(free[which % free.Count].X, free[which % free.Count].Y));

        bool HasCome(WindowView window) => isLesson ? window is { Name: nameof(CustomTips), State: "show" } : window.IsReady && !before.Contains(window.Name);
    }

    public void Dispose()
    {
        End();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Consecutive seeds would begin with almost the same random numbers.</summary>
    static int Mix(int seed)
    {
        var mixed = (uint)seed * 0x9E3779B9;
        mixed = (mixed ^ mixed >> 16) * 0x85EBCA6B;
        return (int)(mixed ^ mixed >> 13);
    }

    static Vector2 Place(string[] words) => new(float.Parse(words[0], CultureInfo.InvariantCulture), float.Parse(words[1], CultureInfo.InvariantCulture));

    void Find(string what) => Finding ??= what;

    bool IsThere(string window) => Game.Windows.Any(shown => shown.IsReady && shown.Name == window);

    // Two fingers on two buttons must not deal a level into another room, whose way back would be lost.
    void LookForLevelInRoom()
    {
        if (Room is not { } room || Game.Screen is not ("level" or "deal")) return;
        Session.Frames(60);
        if (Room == room && Game.Screen is "level" or "deal") Find($"A level is dealt in a room: {room}.");
    }

    string? Room => Game.Windows.FirstOrDefault(static window => window is { State: "show", Name: "SalonLobby" or "SlotMachineGame" or "CollectionTarot" or "TLEPanel" })?.Name;
}

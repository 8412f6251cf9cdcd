using System.Diagnostics;

namespace Mirelune.Drive;

/// <summary>
/// The real game without a window: the same loop in steps of 1/60 s, as fast as it can, and a finger that touches what a player
/// would. Places are in canvas units from the lower left of the window.
/// </summary>
public sealed partial class Session : IDisposable
{
    const float Step = 1f / 60f;
    const float Still = 2f; // pixels in a frame
    const float SlowestPace = 10f; // frames a second; a busy machine that doesn't reach it gets more time

    static readonly TimeSpan lastWords = TimeSpan.FromSeconds(2);

    readonly int errorsBefore = App.Log.Errors;
    readonly Loop loop;

    public Session(StartOptions stage, GameOptions? game = null) : this(stage, () => GameStart.Begin(game ?? new())) { }

    public Session(StartOptions stage, Func<IGameView> begin)
    {
        App.Errands.AreSteady = true;
        loop = Loop.Start(stage with { Headless = true });
        Game = begin();
    }

    public IGameView Game { get; }

    /// <summary>Error lines since the start.</summary>
    public int Errors => App.Log.Errors - errorsBefore;

    public long Frame => App.Clock.Frame;

    /// <summary>How long frames have waited for other threads so far. In a window they don't: it shows the next one meanwhile.</summary>
    public TimeSpan Waited { get; private set; }

    /// <summary>Is told how long each frame took. Frames are then drawn, too, as in a window.</summary>
    public Action<TimeSpan>? Watch { get; set; }

    /// <summary>How long a frame waits for other threads at most. Long enough, a run is the same on a busy machine.</summary>
    public TimeSpan Grace { get; init; } = TimeSpan.FromSeconds(Step);

    public bool IsOver => App.Device.QuitAsked;

    public void Frames(int count = 1)
    {
        for (; count > 0 && !IsOver; count--)
        {
            if (Watch is null) loop.Frame(Step);
            else Time(Watch);
            // other threads get the time that they would have had, so that their answer comes at the same frame on any machine
            if (App.Errands.AreOut) WaitForErrands(Grace);
        }
    }

    /// <summary>Runs frames until a window of this class is open and takes touches, or the screen has this name, or all is "idle".</summary>
    /// <returns>How many frames it took; null when the time ran out.</returns>
    public int? Until(string what, float seconds = 30f) => Until(() => IsThere(what), seconds);

    public int? Until(Func<bool> condition, float seconds = 30f)
    {
        var most = (int)MathF.Ceiling(seconds / Step);
        for (var frames = 0; ; frames++)
        {
            if (condition()) return frames;
            if (frames == most || IsOver) return null;
            Frames();
        }
    }

    /// <summary>Runs frames at the pace of a window until the part rests where a finger can tap it: what others do takes real time.</summary>
    /// <returns>Why it can't; nothing when it can.</returns>
    public string? Wait(string path, float seconds = 30f)
    {
        var began = Stopwatch.GetTimestamp();
        var (place, rested) = (Vector2.Zero, 0);
        for (var frames = 0; ; frames++)
        {
            var frame = Stopwatch.GetTimestamp();
            var before = place;
            var refusal = Parts.Find(path) is { } part ? Parts.Refusal(part, out place) : $"There is no part {path}.";
            rested = refusal is null && Vector2.Distance(place, before) < Still ? rested + 1 : 0;
            if (rested > TapFrames) return null;
            if (IsOver) return "The game is over.";
            if (Stopwatch.GetElapsedTime(began).TotalSeconds >= seconds && frames >= seconds * SlowestPace) return refusal ?? $"{path} doesn't stand still.";
            Frames();
            var rest = TimeSpan.FromSeconds(Step) - Stopwatch.GetElapsedTime(frame);
            if (rest > TimeSpan.Zero) Thread.Sleep(rest);
        }
    }

    /// <summary>What a window does while it waits for the next frame.</summary>
    public void Tidy() => loop.Tidy();

    public Shot Shoot() => loop.Shoot();

    /// <summary>Closes the window as a player does, and lets the game finish.</summary>
    /// <returns>false when the game would not end and was cut off.</returns>
    public bool Quit()
    {
        App.Device.TellClosing();
        if (!IsOver)
        {
            Frames(1);
            if (wndMgr.IsWndExistsOrAsked<ConfirmQuit>()) App.Device.TellClosing(); // he is sure
        }
        var ended = Until(() => IsOver) is not null;
        if (ended) loop.Finish(() => WaitForErrands(Grace));
        else App.Device.Quit();
        Dispose();
        return ended;
    }

    /// <summary>Ends without a word to the game, as a crash or a power cut would.</summary>
    public void Dispose()
    {
        WaitForErrands(lastWords); // what it has sent must not arrive in the middle of the next run
        App.Scene.Close();
        App.Errands.AreSteady = false;
    }

    bool IsThere(string what)
    {
        if (what == "idle") return Game.IsStill;
        if (what == Game.Screen) return true;
        foreach (var window in Game.Windows)
            if (window.IsReady && window.Name == what) return true;
        return false;
    }

    void Time(Action<TimeSpan> watch)
    {
        var began = Stopwatch.GetTimestamp();
        loop.Frame(Step);
        loop.Draw();
        watch(Stopwatch.GetElapsedTime(began));
        loop.Tidy();
    }

    void WaitForErrands(TimeSpan most)
    {
        var began = Stopwatch.GetTimestamp();
        while (App.Errands.AreOut && Stopwatch.GetElapsedTime(began) < most) Thread.Sleep(1);
        Waited += Stopwatch.GetElapsedTime(began);
    }
}

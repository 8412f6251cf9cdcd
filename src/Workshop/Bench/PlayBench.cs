using System.Diagnostics;
using Korva.Utilites;
using Mirelune.Drive;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>
/// Measures our own code in single frames, without the drawing: while a level opens, when everything happens in it at once, at rest, and when a
/// window, a room or a place opens for the first time in a run.
/// </summary>
static class PlayBench
{
    /// <summary>Milliseconds that a player looks at the loading window, the map and the briefing.</summary>
    public const int LoadingTime = 3000;

    const double Most = 2, MostOnce = 4; // ms: of nearly all frames, and of the longest
    const int FullestLevel = 630, Wins = 30;
    const int BusyFrames = 900, RestFrames = 300, OpeningFrames = 240;

    public static int Run(string[] words)
    {
        if (words.Length > 0) throw new UsageException("bench play takes no arguments.");

        var folder = Directory.CreateTempSubdirectory("mirelune-");
        try
        {
            using var session = new Session(new StartOptions { Seed = 1, SaveFolder = folder.FullName }, new GameOptions { Won = Wins });
            session.Until("map");
            Thread.Sleep(LoadingTime);
            session.Until("idle"); // so that the map's first work isn't counted for the level
            var match = matchMgr;
            foreach (var which in (ReadOnlySpan<string>)["first", "next"])
            {
                if (match.IsGame()) match.ExitGame(ExitGameResult.silent_exit);
                session.Until(() => !match.IsGameStarted());
                match.ShowGame().checklife = false;
                Line($"the way into the {which} level, cards dealt", Frames(session, match.IsGameShowInProgress));
            }

            match.LoadAndStartGame(FullestLevel);
            session.Frames(120);
            var busy = 0;
            Line("moves, combos, coins and new cards at once", Frames(session, () => KeepBusy(session, match, busy++)));
            session.Frames(900);
            var rest = 0;
            Line("at rest", Frames(session, () => rest++ < RestFrames));
            var before = GC.GetAllocatedBytesForCurrentThread();
            session.Frames(RestFrames);
            Console.WriteLine($"{"at rest, allocated in a frame",-60} {(GC.GetAllocatedBytesForCurrentThread() - before) / RestFrames,8} bytes");
        }
        finally { folder.Delete(recursive: true); }
        foreach (var wins in RestBench.WinsToAPlace) Arrive(wins, null);
        foreach (var door in EveningBench.Doors) Arrive(Wins, door);
        return 0;
    }

    // A run of its own for each, so that everything comes for the first time.
    static void Arrive(int wins, string? door)
    {
        var folder = Directory.CreateTempSubdirectory("mirelune-");
        try
        {
            using var session = new Session(new StartOptions { Seed = 1, SaveFolder = folder.FullName }, new GameOptions { Won = wins });
            session.Frames(Loop.FramesOfStart);
            Thread.Sleep(LoadingTime);
            if (door is null)
            {
                Line($"the map comes after {wins} levels", Frames(session, () => session.Game.Screen != "map"));
                return;
            }
            var refusal = session.GoToMap();
            var tap = Time(session, () => refusal ??= session.Tap("MainPanel/MainPanel/" + door)); // what opens is built in one of its frames
            var frame = 0;
            var times = Frames(session, () => frame++ < OpeningFrames);
            times.Add(Math.Max(times[^1], tap));
            if (refusal is null) Line($"{session.Game.Windows.LastOrDefault(static w => w.IsReady)?.Name} opens", times);
            else Console.WriteLine($"{door}: {refusal}");
        }
        finally { folder.Delete(recursive: true); }
    }

    static bool KeepBusy(Session session, MatchMgr match, int frame)
    {
        if (match.GetFieldInfo() is not { } field || session.Game.Level is not { Result: null } level) return false;
        if (frame % 15 == 0 && level.Cards.FirstOrDefault(static card => card.Playable) is { } card) field.OnCardTap(card.Id);
        if (frame % 90 == 30) field.AddExtraCards(5);
        if (frame % 90 == 40) field.EditorCreateCoins200Combo();
        return frame < BusyFrames;
    }

    static List<double> Frames(Session session, Func<bool> goesOn)
    {
        List<double> times = new(1000);
        while (goesOn()) times.Add(Time(session, () => session.Frames()));
        times.Sort();
        return times;
    }

    static double Time(Session session, Action act)
    {
        var (began, waited) = (Stopwatch.GetTimestamp(), session.Waited);
        act();
        var time = Stopwatch.GetElapsedTime(began) - (session.Waited - waited);
        session.Tidy();
        return time.TotalMilliseconds;
    }

    static void Line(string what, List<double> times)
    {
        var nearly = times[times.Count * 99 / 100];
        Console.WriteLine($"{what,-60} {nearly,8:0.000} ms in 99 of 100 frames, the longest {times[^1]:0.0} ms   at most {Most} and {MostOnce} ms{(nearly > Most || times[^1] > MostOnce ? "   TOO MUCH" : "")}");
    }
}

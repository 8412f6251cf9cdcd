using Mirelune.Drive;
using Mirelune.Stage;

namespace Mirelune.Workshop;

/// <summary>
/// Plays levels, opens what the map offers, and measures every frame with its drawing. A frame that takes longer than a sixtieth of a second is seen
/// as a hitch.
/// </summary>
static class EveningBench
{
    const double Smooth = 1000 / 60.0; // ms
    const int FramesInAMinute = 3600, Thought = 30;

    /// <summary>What opens something on the main panel.</summary>
    public static readonly string[] Doors =
    [
        "TopRight/Container/CardsTarot", "TopRight/Container/ButtonSlot/Button", "BottomRight/Container/Grid/ButtonSalon/Button", "BottomRight/Container/ButtonTop",
        "BottomRight/Container/ButtonTeam", "BottomLeft/Container/ButtonOptions", "BottomLeft/Container/ButtonJokerStore", "Top/Container/Panel/Body/Coin/ButtonStore",
        "Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage", "Top/Container/Stages",
    ];

    public static int Run(string[] words)
    {
        var frames = Words.Number(words, usual: 10) * FramesInAMinute;

        var folder = Directory.CreateTempSubdirectory("mirelune-");
        try
        {
            using var session = new Session(new StartOptions { Seed = 1, SaveFolder = folder.FullName, Width = 1280, Height = 800 }, new GameOptions { Won = 40 });
            session.Watch = static _ => { }; // the start is drawn as well
            session.Frames(Loop.FramesOfStart);
            Thread.Sleep(PlayBench.LoadingTime);

            List<(double Time, string Where)> slow = [];
            var (count, levels) = (0, 0);
            session.Watch = time =>
            {
                count++;
                if (time.TotalMilliseconds > Smooth) slow.Add((time.TotalMilliseconds, Where(session)));
            };
            while (count < frames)
            {
                if ((session.GoToLevel() ?? PlayOn(session) ?? session.GoToMap()) is { } stuck)
                {
                    Console.WriteLine(stuck);
                    return 1;
                }
                // not everything is always available
                if (session.Tap("MainPanel/MainPanel/" + Doors[levels++ % Doors.Length]) is null) session.Frames(240);
            }
            Console.WriteLine($"{count:n0} frames, {levels} levels, {session.Errors} error lines, {Environment.WorkingSet >> 20} MB at the end");
            Console.WriteLine($"{slow.Count} frames took longer than {Smooth:0.0} ms{(slow.Count > 0 ? $", the longest {slow.Max(static s => s.Time):0} ms" : "")}");
            foreach (var place in slow.GroupBy(static s => s.Where).OrderByDescending(static g => g.Count()))
                Console.WriteLine($"{place.Count(),6}  {place.Max(static s => s.Time),5:0} ms  {place.Key}");
            return session.Errors == 0 ? 0 : 1;
        }
        finally { folder.Delete(recursive: true); }
    }

    /// <summary>Takes whatever fits, otherwise the next card of the deck.</summary>
    static string? PlayOn(Session session)
    {
        for (var taps = 0; taps < 1000; taps++)
        {
            if (session.Game.Level is not { Result: null } level) return null;
            var playable = level.Cards.Where(static card => card.Playable).ToList();
            var card = playable.Count > 0 ? playable[taps % playable.Count] : null; // a lesson may want a certain one
            if (session.Tap(card is null ? "stock" : $"card {card.Id}") is not null && card is null && level.Stock == 0) GiveUp(session);
            session.Frames(Thought);
        }
        return $"Level {session.Game.Level?.Number} did not end.";
    }

    static void GiveUp(Session session)
    {
        if (session.Tap("LevelQuit/ButtonYes") is not null && session.Tap("GameConsole/Bottom/Container/ButtonEndGame") is not null) session.Press(Key.Escape);
    }

    static string Where(Session session) =>
        $"{session.Game.Screen}: {string.Join(", ", session.Game.Windows.Where(static w => w.Name != "MainPanel").Select(static w => w.Name))}";
}

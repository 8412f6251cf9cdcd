using System.Globalization;
using Mirelune.Workshop.Levels;

namespace Mirelune.Workshop;

/// <summary>
/// How hard the map is: a careful and a casual player play each stop many times without boosters, with the rewards and the deal
/// that players meet there.
/// </summary>
static class Difficulty
{
    const int UsualGames = 100, GamesForADial = 400;
    const int GamesForAHardStop = 1600; // there a difference of a few games in 100 shows whether careful play pays

    /// <summary>One line a stop and one a place; 1 when <see cref="DifficultyRules"/> find a fault.</summary>
    public static int Run(string[] words)
    {
        var numbers = Words.Numbers(words);
        var games = Math.Max(1, numbers.FirstOrDefault(UsualGames));
        var asked = numbers.Skip(1).ToArray();

        using var quiet = new QuietLog();
        var levels = FindLevels().Where(level => asked is [] || level.Layouts.Intersect(asked).Any()).ToList();
        if (levels.Count == 0) throw new UsageException("There is no such level.");

        var stops = levels.AsParallel().AsOrdered().WithExecutionMode(ParallelExecutionMode.ForceParallelism).Select(level => Judge(level, games)).ToList();
        foreach (var stop in stops) Console.WriteLine(stop);
        var faults = 0;
        foreach (var place in stops.Where(stop => stop.IsOnMap).GroupBy(stop => stop.Level.Place))
        {
            Console.WriteLine($"place {place.Key + 1}: {string.Join(' ', place.Select(stop => stop.IsLesson ? "L" : $"{stop.Careful:0}"))}");
            if (asked is not [] || games < DifficultyRules.LeastGames) continue;
            foreach (var fault in DifficultyRules.Check([.. place]))
            {
                Console.WriteLine($"  {fault}");
                faults++;
            }
        }

        var played = stops.Where(stop => !stop.IsLesson && stop.IsOnMap).DefaultIfEmpty(stops[0]).ToList();
        Console.WriteLine(Text($"{stops.Count} levels; on the map a careful player wins {played.Average(stop => stop.Careful):0.0} of 100 games, a casual one {played.Average(stop => stop.Casual):0.0}; ")
            + (games < DifficultyRules.LeastGames ? $"faults are looked for from {DifficultyRules.LeastGames} games on" : $"{faults} faults"));
        return faults == 0 ? 0 : 1;
    }

    /// <summary>How a stop would be played with each rung of the ladder, or with dials that are named, to find the dial of a new level.</summary>
    public static int Dials(string[] words)
    {
        if (words.Length < 2) throw new UsageException("bot dials needs a place and a stop.");
        var numbers = Words.Numbers(words[..2]);
        var rungs = words.Length > 2 ? Dial.Read(string.Join(' ', words[2..])) : Dial.Ladder.SelectMany(static rung => new[] { rung, rung with { Plus = 1 } });

        using var quiet = new QuietLog();
        var level = FindLevels().FirstOrDefault(level => level.Slot == (numbers[0] - 1, numbers[1]) && !level.IsLesson) ?? throw new UsageException("There is no such stop, or it is a lesson.");
        var now = Dial.Of(level.Slot.Place)[level.Slot.Stop - 1];
        var stops = rungs.AsParallel().AsOrdered().WithExecutionMode(ParallelExecutionMode.ForceParallelism)
            .Select(dial => (dial, Judge(level with { Config = Set(level.Config, dial) }, GamesForADial)));
        foreach (var (dial, stop) in stops)
            Console.WriteLine($"{dial,-10} {stop}{($"{dial}" == $"{now}".TrimEnd('!') ? "  now" : "")}");
        return 0;
    }

    static GameFieldInfo.Config Set(GameFieldInfo.Config config, Dial dial)
    {
        (config.combo_len, config.star_limit, config.plus_count) = (Korva.Utilites.MatchMgr.GetComboInfo(dial.Combos), dial.Stars, dial.Plus);
        return config;
    }

    /// <summary>The map stop by stop, then the event, which is always dealt tight.</summary>
    static IEnumerable<MapLevel> FindLevels()
    {
        var road = MapRoad.Walk(Tour.Locations.Sum(location => location.Length));
        return road.Concat(MapTrial.GetEvent(road[^1].Config));
    }

    static StopReport Judge(MapLevel level, int games)
    {
        if (games >= DifficultyRules.LeastGames && Dial.IsHardStop(level.Slot)) games = Math.Max(games, GamesForAHardStop);
        var careful = MapTrial.Play(level, games, casual: false);
        var won = careful.Where(game => game.WonAlone).ToList();
        var stuck = careful.Where(game => game.Stops.Length > 0).ToList();
        return new StopReport(
            level,
            Dial.IsHardStop(level.Slot),
            Percent(won.Count, games),
            Percent(MapTrial.Play(level, games, casual: true).Count(game => game.WonAlone), games),
            won.Select(game => game.DeckLeft).DefaultIfEmpty().Average(),
            stuck.Select(game => game.Stops[0].FieldLeft).DefaultIfEmpty().Average(),
            Percent(careful.Count(game => game.IsBombed && game.Stops.Length == 0), games),
            stuck.Count,
            Percent(stuck.Count(game => game.Won && game.Stops.Length == 1), stuck.Count),
            Percent(stuck.Count(game => game.Won), stuck.Count));
    }

    static double Percent(int part, int all) => all == 0 ? 100 : part * 100.0 / all;

    public static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}

/// <summary>How a stop is played; shares are of 100.</summary>
/// <param name="DeckLeft">Stock cards left at a win.</param>
/// <param name="FieldLeft">Field cards left at a loss.</param>
/// <param name="Bombed">Games that a bomb has ended.</param>
/// <param name="Stuck">Games in which nothing fitted any more.</param>
/// <param name="SavedByOne">Of those, what one pack of extra cards would have won; two of them for <paramref name="SavedByTwo"/>.</param>
sealed record StopReport(
    MapLevel Level, bool IsHard, double Careful, double Casual, double DeckLeft, double FieldLeft, double Bombed, int Stuck, double SavedByOne, double SavedByTwo)
{
    public bool IsLesson => Level.IsLesson;

    public bool IsOnMap => Level.Slot.Stop > 0;

    public string Name => IsOnMap ? $"{Level.Slot.Place + 1}-{Level.Slot.Stop:00}" : $"event {Level.Number}";

    public override string ToString() => Difficulty.Text(
        $"{Name,-8} {LevelFile.GetLevelName(Level.Info.level_num)} {Level.Info.level_type,-24} careful {Careful,5:0.0} casual {Casual,5:0.0} stock left {DeckLeft,4:0.0} field left {FieldLeft,4:0.0} bombs {Bombed,4:0.0} +5 saves {SavedByOne,3:0}, two {SavedByTwo,3:0}{(IsHard ? "  hard" : "")}");
}

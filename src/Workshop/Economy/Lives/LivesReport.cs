using System.Globalization;
using Mirelune.Workshop.Levels;

namespace Mirelune.Workshop;

/// <summary>Shows how much players of each habit own along the map, and how often they win.</summary>
static class LivesReport
{
    const int Count = 200;
    const int Games = 60; // of each level and player; the lives draw from them

    /// <summary>The last level of each place, and two after the map.</summary>
    public static readonly int[] Marks = [.. Tour.Locations.Select((_, place) => Tour.Locations.Take(place + 1).Sum(stops => stops.Length)), 300, Lives.LastLevel];

    /// <summary>200 lives of each habit as a table and, with a file, as a picture.</summary>
    public static int Run(string[] words)
    {
        if (words.Length > 1) throw new UsageException("economy lives takes one file for the picture.");

        using var quiet = new QuietLog();
        var lives = new Lives(Games);
        var groups = Array.ConvertAll(Habit.All, habit => lives.Live(habit, Count, () => Feature.All));
        Console.WriteLine("purses in entries, half of the players have more; games won of 100");
        Line("level", "won", [.. groups.Select(group => $"{group.Habit}")]);
        foreach (var (before, level) in Marks.Prepend(0).Zip(Marks))
            Line($"{level}", $"{Won(lives, before, level, false):0} {Won(lives, before, level, true):0}", [.. groups.Select(group => Text(group.Median(level)))]);
        Line("poorest tenth", "", [.. groups.Select(group => Text(group.Share(Lives.LastLevel, .1)))]);
        Line("waits for coins", "", [.. groups.Select(group => Text(group.All.Average(life => life.Waits)))]);
        Line("all tarot cards", "", [.. groups.Select(group => Text(Lives.Share(group.All.Select(life => life.CollectionDone is > 0 and var level ? level : double.PositiveInfinity), .5)))]);

        Console.WriteLine("given (taken) in all, in entries");
        foreach (var (index, feature) in Feature.All.Index())
            Line(feature.Name, "", [.. groups.Select(group => Text(group.All.Average(life => life.Given[index])))]);

        if (words is [var file]) LivesPicture.Draw(file, lives, groups);
        return 0;
    }

    /// <summary>After prices have changed: what a win returns, and the purses of players who live from levels alone.</summary>
    public static void Summary()
    {
        using var quiet = new QuietLog();
        var lives = new Lives(Games / 2);
        Console.WriteLine("what a won level returns, in entries: the median and the lowest tenth");
        foreach (var place in lives.Road.Where(level => !level.IsLesson && level.Number <= Marks[Tour.Locations.Length - 1]).GroupBy(level => level.Place))
        {
            double[] returns = [.. place.SelectMany(level => lives.Games(level, casual: false).Where(game => game.WonAlone)
                .Select(game => (double)(game.Coins + level.Info.reward_level) / level.Info.cost_level))];
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"  place {place.Key + 1}: {Lives.Share(returns, .5):0.00} {Lives.Share(returns, .1):0.00}"));
        }

        Console.WriteLine($"purses without gifts, in entries, after the levels {string.Join(' ', Marks)}");
        foreach (var habit in Habit.All.Where(habit => habit.LevelsADay == 10))
        {
            var group = lives.Live(habit, Count / 4, () => Feature.Bare);
            Console.WriteLine($"  {(habit.Casual ? "casual " : "careful")} ×{habit.Bet}: {string.Join(' ', Marks.Select(level => Text(group.Median(level))))}");
        }
    }

    /// <summary>Usual and hard stops together, lessons left out.</summary>
    public static double Won(Lives lives, int after, int upTo, bool casual) => lives.Road
        .Where(level => level.Number > after && level.Number <= upTo && !level.IsLesson)
        .Average(level => lives.Games(level, casual).Average(game => game.WonAlone ? 100.0 : 0));

    static void Line(string name, string won, string[] cells) =>
        Console.WriteLine($"{name,-16}{won,-8}{string.Concat(cells.Select(cell => cell.PadLeft(19)))}");

    static string Text(double value) => double.IsInfinity(value) ? "-" : value.ToString(Math.Abs(value) < 10 ? "0.0" : "0", CultureInfo.InvariantCulture);
}

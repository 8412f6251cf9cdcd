using System.Globalization;

namespace Mirelune.Workshop;

/// <summary>Where a life begins: at a place and a moment where many features meet.</summary>
/// <param name="Steps">What leads there.</param>
/// <param name="Taste">Which room the player likes best.</param>
sealed record Beginning(IReadOnlyList<string> Steps, Taste Taste, Manner Manner)
{
    const int WinsBeforeMap = 3, MostWins = 250;

    const int WinsBeforeMissing = 81; // the next place is the first whose files come by themselves

    /// <summary>Wins after which a place is over.</summary>
    static readonly int[] ends = [24, 52, 82, 112, 144, 176, 210, 244];

    public static Beginning Draw(Random dice, int seed)
    {
        var taste = Taste.All[dice.Next(Taste.All.Length)];
        var isNew = dice.Next(3) == 0; // right where something comes for the first time, or a win before it
        var won = isNew ? taste.News[dice.Next(taste.News.Length)] - (dice.Next(4) == 0 ? 1 : 0) : dice.Next(10) switch
        {
            < 3 => ends[dice.Next(ends.Length)] - 1 - dice.Next(2) * dice.Next(3),
            < 5 => Math.Min(dice.Next(5), WinsBeforeMap - 1), // the first levels, and the first sight of the map
            < 8 => dice.Next(WinsBeforeMap, 28), // rooms open, lessons come
            _ => dice.Next(16, MostWins),
        };
        var isEnd = ends.Contains(won + 1);
        var clock = taste == Taste.Event ? Day(dice) : new DateTime(2027, 1, 1).AddDays(dice.Next(400));
        clock = dice.Next(4) == 0 ? clock.AddMinutes(24 * 60 - dice.Next(1, 9)) : clock.AddMinutes(dice.Next(24 * 60));
        if (taste == Taste.Event) won = Math.Max(won, 8);

        var isPlaceMissing = dice.Next(15) == 0;
        if (isPlaceMissing) won = WinsBeforeMissing - dice.Next(3);

        List<string> steps =
        [
            .. isPlaceMissing ? (string[])["places off"] : [],
            string.Create(CultureInfo.InvariantCulture,
                $"begin --seed {seed} --won {won} --visits {(isNew || won < WinsBeforeMap ? 0 : Math.Max(dice.Next(8) - 3, 0))} --services {(dice.Next(3) == 0 ? "off" : "on")} --clock {clock:yyyy-MM-ddTHH:mm}"),
        ];
        if (dice.Next(5) != 0) steps.Add("own coins 200000");
        if (dice.Next(isEnd ? 2 : 4) == 0) steps.Add($"own piggybank {(dice.Next(4) == 0 ? 0 : 1)}");
        if (dice.Next(isEnd ? 2 : 4) == 0) steps.Add("own rating 1");
        if (dice.Next(3) == 0) steps.Add("own quests 0");
        if (dice.Next(4) == 0) steps.Add("own star 40");
        if (dice.Next(3) == 0) steps.Add("own free 5");
        if (dice.Next(4) == 0) steps.Add($"own late {seed}");
        var manner = isNew && dice.Next(2) == 0 ? Manner.Eager
            : isEnd && dice.Next(2) == 0 ? Manner.Willing
            : (Manner)dice.Next(4);
        if (won >= WinsBeforeMap && (isNew || manner == Manner.Eager || dice.Next(3) == 0)) steps.AddRange(taste.Lessons.Select(static lesson => $"own unlearnt {lesson}"));
        return new(steps, taste, manner);
    }

    /// <summary>A day of an event, its last one in every second life.</summary>
    static DateTime Day(Random dice)
    {
        var runs = File.ReadLines(Path.Combine(Repository.Content, "Tables", "TLE1_Date.csv")).Skip(1)
            .Select(static line => DateTime.ParseExact(line.Split(',')[1], "yy_MM_dd", CultureInfo.InvariantCulture)).Where(static day => day.Year == 2027).ToArray();
        return runs[dice.Next(runs.Length)].AddDays(dice.Next(2) == 0 ? 6 : dice.Next(6));
    }
}

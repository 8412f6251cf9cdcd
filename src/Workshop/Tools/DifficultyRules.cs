/*
 * Turns the measured win shares of one place into sentences about what is too easy, too hard or
 * badly ordered. Check first passes on what CheckStop finds in single stops, then compares
 * neighbours, then judges the place as a whole. Both are iterators, so the rules run only while
 * the caller reads the faults. Difficulty asks for them only when the whole map was played with at
 * least LeastGames games.
 */
namespace Mirelune.Workshop;

/// <summary>What would bore or frustrate on the way through a place. Lessons are always won and don't count.</summary>
static class DifficultyRules
{
    /// <summary>Fewer games are not conclusive.</summary>
    public const int LeastGames = 300;

    const int FirstStops = 12, FirstLeast = 93; // a new player should get into the game
    /// <summary>
    /// Shares of 100 games won by the careful player; both ends of a range are allowed.
    /// </summary>
    const int UsualLeast = 70, UsualMost = 97, HardLeast = 48, HardMost = 73, AfterHardLeast = 80;
    const int StopsForEachHard = 7, LastAboveHardest = 4;
    const int MostFieldLeft = 8, MostBombed = 15, LeastSavedByOne = 70, LeastSavedByTwo = 90;
    const int LeastStuck = 20; // games, to judge what would have saved them
    const int LeastSkill = 3, HardCasualLeast = 40; // hard, but not hopeless, and careful play must pay

    /// <summary>
    /// The place must hold its stops in the order of play, lessons included, and at least one stop
    /// that is no lesson, since the average at the end throws on none.
    /// </summary>
    public static IEnumerable<string> Check(IReadOnlyList<StopReport> place)
    {
        var stops = place.Where(stop => !stop.IsLesson).ToList();
        foreach (var stop in stops.SelectMany(stop => CheckStop(stop).Select(fault => $"{stop.Name}: {fault}"))) yield return stop;

        // Pairs come from the whole place, so a lesson after a hard stop counts as the rest: hard,
        // lesson, hard is no fault. The last stop has no follower here, and the next place is not
        // looked at.
        foreach (var (before, stop) in place.Zip(place.Skip(1)).Where(pair => pair.First.IsHard))
        {
            if (stop.IsHard) yield return $"{stop.Name}: the second hard stop in a row";
            else if (!stop.IsLesson && stop.Careful < AfterHardLeast) yield return Difficulty.Text($"{stop.Name}: won {stop.Careful:0}, but after the hard {before.Name} it should be {AfterHardLeast} or more");
        }

        var name = $"place {place[0].Level.Place + 1}";
        var hard = stops.Where(stop => stop.IsHard).ToList();
        // Lessons count in the length: of 22 stops, 3 hard ones give 21 and are too few, 4 are
        // enough. The first place, number 0, needs none.
        if (place[0].Level.Place > 0 && hard.Count * StopsForEachHard < place.Count)
            yield return $"{name}: {hard.Count} hard stops among {place.Count}, one in {StopsForEachHard} is the least";
        // With the hardest stop won 52 times in 100, the last may be won up to 56 times.
        if (hard.Count > 0 && place[^1].Careful > hard.Min(stop => stop.Careful) + LastAboveHardest)
            yield return Difficulty.Text($"{place[^1].Name}: won {place[^1].Careful:0}, but the last stop should be as hard as {hard.MinBy(stop => stop.Careful)?.Name} with {hard.Min(stop => stop.Careful):0}");
        if (stops.Average(stop => stop.Careful - stop.Casual) is var skill and < LeastSkill)
            yield return Difficulty.Text($"{name}: a careful player wins only {skill:0.0} more than a casual one");
    }

    static IEnumerable<string> CheckStop(StopReport stop)
    {
        // Hard is asked first, so a hard stop among the first 12 keeps the hard range. The other
        // early stops have no upper limit, as no share exceeds 100.
        var (least, most) = stop.IsHard ? (HardLeast, HardMost) : stop.Level.Number <= FirstStops ? (FirstLeast, 100) : (UsualLeast, UsualMost);
        if (stop.Careful < least || stop.Careful > most)
            yield return Difficulty.Text($"won {stop.Careful:0.0}, a {(stop.IsHard ? "hard" : "usual")} stop should be between {least} and {most}");
        if (stop.IsHard && stop.Casual < HardCasualLeast) yield return Difficulty.Text($"a casual player wins {stop.Casual:0.0}, under {HardCasualLeast} is a wall");
        if (stop.IsHard && stop.Careful - stop.Casual < LeastSkill)
            yield return Difficulty.Text($"a careful player wins only {stop.Careful - stop.Casual:0.0} more than a casual one");
        // An average over the stuck games, and 0 when none got stuck, which passes.
        if (stop.FieldLeft > MostFieldLeft) yield return Difficulty.Text($"{stop.FieldLeft:0.0} cards are left at a loss, more than {MostFieldLeft} discourage");
        if (stop.Bombed > MostBombed) yield return Difficulty.Text($"bombs end {stop.Bombed:0} of 100 games, more than {MostBombed}");
        // Ends the rules for this stop, so only the two about extra cards may follow. With 20
        // stuck games they still apply.
        if (stop.Stuck < LeastStuck) yield break;
        if (stop.SavedByOne < LeastSavedByOne) yield return Difficulty.Text($"extra cards save {stop.SavedByOne:0} of 100 stuck games, {LeastSavedByOne} is the least");
        // Counts the games that one pack saved too: of 40 stuck games 36 must be won, which is
        // just 90.
        if (stop.SavedByTwo < LeastSavedByTwo) yield return Difficulty.Text($"two packs of extra cards save {stop.SavedByTwo:0} of 100 stuck games, {LeastSavedByTwo} is the least");
    }
}

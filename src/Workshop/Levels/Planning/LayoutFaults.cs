/*
 * Checks a level's field and yields one line of text for each fault. Of goes through single cards
 * and pairs first, then the totals, and last asks CountStuck whether the field can be emptied.
 * CountStuck works on the same list and the same Layering, so an index means the same card in both
 * methods.
 */
namespace Mirelune.Workshop.Levels;

/// <summary>What a player, or the game's own layout checks, would complain about in a finished level.</summary>
static class LayoutFaults
{
    const int FewestCards = 24, MostCards = 44;

    // less than Settling aims for, since it rounds the places afterwards
    const double LeastGap = Settling.LeastGap - 1.5, LeastCover = Settling.LeastCover - 1.5;

    /// <summary>
    /// Runs lazily: nothing is checked until the result is enumerated, and a second enumeration
    /// does all the work again on the level as it is then.
    /// </summary>
    public static IEnumerable<string> Of(Level level)
    {
        var field = level.Field.ToList();
        var shapes = field.Select(c => new CardShape(c)).ToArray();
        var layering = new Layering(field);
        for (var i = 0; i < field.Count; i++)
        {
            var card = field[i];
            var (x, y) = FieldArea.WayBack(shapes[i]);
            if (x != 0 || y != 0) yield return $"card {card.Id} outside by {x:0},{y:0}";
            // Starting at i + 1 visits each pair once and never compares a card with itself.
            for (var j = i + 1; j < field.Count; j++)
            {
                var other = field[j];
                var overlap = shapes[i].Overlap(shapes[j]);
                if (overlap is > -LeastGap and < LeastCover) yield return $"cards {card.Id} and {other.Id} touch by {overlap:0.0}";
                if (Math.Abs(card.X - other.X) + Math.Abs(card.Y - other.Y) < 20 && Math.Abs(card.Angle - other.Angle) < 5)
                    yield return $"cards {card.Id} and {other.Id} lie on one spot";
            }
            // The callback says that no card has gone yet, so this asks about the very start of
            // the game.
            if (layering.IsFree(i, static _ => false) && (CardRules.IsFaceUpCard(card.Face, CardChanger.none) || card.Covered))
                yield return $"special card {card.Id} is open from the start";
        }

        if (!level.IsLesson && field.Count is < FewestCards or > MostCards) yield return $"{field.Count} cards";
        if (!level.IsLesson && field.Count % 5 == 0) yield return $"{field.Count} cards: a multiple of five";
        if (field.Count(c => c.Face == CardType.sun) != field.Count(c => c.Face == CardType.moon)) yield return "suns and moons do not match";
        if (CountStuck(field, layering) is > 0 and var stuck) yield return $"{stuck} cards can never leave";
    }

    /// <summary>Takes every card that lies free, whatever its rank, until none does. A sun leaves only with a moon.</summary>
    static int CountStuck(List<Card> field, Layering layering)
    {
        // Marks cards by their index in field; a card that has gone never comes back, so the loop
        // must end.
        var gone = new bool[field.Count];
        while (true)
        {
            // ToLookup runs at once, so the whole round is judged by the state before it. Cards
            // uncovered in this round leave in the next one.
            var free = Enumerable.Range(0, field.Count).Where(i => !gone[i] && layering.IsFree(i, j => gone[j])).ToLookup(i => field[i].Face);
            // Zip stops at the shorter side: two free suns and one free moon make one pair, and
            // the other sun waits for a later round.
            var pairs = free[CardType.sun].Zip(free[CardType.moon]).SelectMany(pair => (int[])[pair.First, pair.Second]);
            int[] leaving = [.. free.Where(group => group.Key is not (CardType.sun or CardType.moon)).SelectMany(group => group), .. pairs];
            // A round without a leaving card would repeat forever, so whatever still lies there is
            // stuck. An empty field ends here at once with 0.
            if (leaving.Length == 0) return gone.Count(static isGone => !isGone);
            foreach (var card in leaving) gone[card] = true;
        }
    }
}

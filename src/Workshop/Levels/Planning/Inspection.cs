/*
 * Measures a finished field and lists what is wrong with it. Of keeps the field cards and builds a
 * shape for each and one Layering for them together, then checks single cards, pairs and totals.
 * Visible samples points to tell how much of a card shows, and PlayOut empties the field to find
 * cards that are stuck and the average choice. A fault is only reported as text in the result and
 * stops nothing, so a caller has to read Faults and Faint itself.
 */
namespace Mirelune.Workshop.Levels;

/// <summary>Looks at a finished field with the eyes of a player and of the game's layout checks.</summary>
/// <param name="Cards">Field cards.</param>
/// <param name="Open">Cards that are free at the start.</param>
/// <param name="Layers">Different depths.</param>
/// <param name="Alone">Cards that neither cover a card nor are covered.</param>
/// <param name="Buried">Cards of which next to nothing can be seen.</param>
/// <param name="Choice">How many cards are free on average while the field is played.</param>
/// <param name="Faults">What the game's checks would complain about.</param>
/// <param name="Faint">Special cards that show too little of themselves.</param>
public sealed record Inspection(
    int Cards,
    int Open,
    int Layers,
    int Alone,
    int Buried,
    double Choice,
    IReadOnlyList<string> Faults,
    IReadOnlyList<string> Faint)
{
    const int FewestCards = 24;
    const int MostCards = 44;
    /// <summary>
    /// Visible tests 176 points a card, so a card counts as buried with 8 visible points or fewer,
    /// and a special card as faint with 38 or fewer.
    /// </summary>
    const double LeastVisible = .05;
    const double LeastSpecialVisible = .22;

    /// <summary>
    /// A lesson is excused only from the two rules about the number of cards; every other check
    /// holds for it too.
    /// </summary>
    public static Inspection Of(IReadOnlyList<Card> cards, bool lesson = false)
    {
        var field = cards.Where(c => c.Place == StartCardPlace.field).ToList();
        // The index i means the same card in field, shapes and layering, so none of them may be
        // sorted or filtered alone.
        var shapes = field.Select(c => new CardShape(c)).ToArray();
        var layering = new Layering(field);
        var faults = new List<string>();
        for (var i = 0; i < field.Count; i++)
        {
            var (x, y) = FieldArea.WayBack(shapes[i]);
            if (x != 0 || y != 0) faults.Add($"card {field[i].Id} outside by {x:0},{y:0}");
            for (var j = i + 1; j < field.Count; j++)
            {
                var overlap = shapes[i].Overlap(shapes[j]);
                // Two cards should either lie clearly apart or clearly cover each other. An
                // overlap between the two limits leaves a player guessing whether one blocks the
                // other.
                if (overlap is > -LeastGap and < LeastCover) faults.Add($"cards {field[i].Id} and {field[j].Id} touch by {overlap:0.0}");
                // The distances in x and y are added: centres 12 and 7 apart make 19 and count as
                // one spot, 12 and 8 make 20 and do not. The angles must also differ by less than
                // 5 degrees.
                if (Math.Abs(field[i].X - field[j].X) + Math.Abs(field[i].Y - field[j].Y) < 20 && Math.Abs(field[i].Angle - field[j].Angle) < 5)
                {
                    faults.Add($"cards {field[i].Id} and {field[j].Id} lie on one spot");
                }
            }

            // Face-up and covered cards need at least one card above them at the start.
            if (layering.Above(i).Length == 0 && (CardRules.IsFaceUpCard(field[i].Face, CardChanger.none) || field[i].Covered))
            {
                faults.Add($"special card {field[i].Id} is open from the start");
            }
        }

        if (!lesson && field.Count is < FewestCards or > MostCards) faults.Add($"{field.Count} cards");
        if (!lesson && field.Count % 5 == 0) faults.Add($"{field.Count} cards: a multiple of five");
        if (field.Count(c => c.Face == CardType.sun) != field.Count(c => c.Face == CardType.moon))
        {
            faults.Add("suns and moons do not match");
        }

        // Runs even when faults were found before, so one call reports everything at once.
        var (left, choice) = PlayOut(field, layering);
        if (left > 0) faults.Add($"{left} cards can never leave");
        // The arguments go by position, and several neighbours are ints, so a swapped pair would
        // still compile. Open counts cards with nothing above them; Alone counts those whose
        // overlap with every other card is below zero.
        return new Inspection(
            field.Count,
            Enumerable.Range(0, field.Count).Count(i => layering.Above(i).Length == 0),
            field.Select(c => c.Depth).Distinct().Count(),
            Enumerable.Range(0, field.Count).Count(i => !shapes.Where((s, j) => j != i && s.Overlap(shapes[i]) >= 0).Any()),
            Enumerable.Range(0, field.Count).Count(i => Visible(i, shapes, field) < LeastVisible),
            choice,
            faults,
            [.. Enumerable.Range(0, field.Count).Where(i => !field[i].IsPlain && Visible(i, shapes, field) < LeastSpecialVisible)
                .Select(i => $"{field[i].Id} {(field[i].Face == CardType.none ? field[i].Modifier : field[i].Face)} {Visible(i, shapes, field) * 100:0}")]);
    }

    /// <summary>
    /// Both limits are 1.5 looser than the ones in Settling, so that a small shift from rounding is
    /// not reported as a fault.
    /// </summary>
    const double LeastGap = Settling.LeastGap - 1.5;
    const double LeastCover = Settling.LeastCover - 1.5;

    /// <summary>
    /// Gives the visible share of a card, from 0 to 1, by testing a grid of points on it against
    /// the cards that lie higher.
    /// </summary>
    static double Visible(int card, CardShape[] shapes, List<Card> field)
    {
        int seen = 0, all = 0;
        for (double dx = -80; dx <= 80; dx += 16)
        {
            // 11 steps across and 16 down make 176 points, spread around the centre of the card.
            for (double dy = -120; dy <= 120; dy += 16)
            {
                var angle = field[card].Angle * Math.PI / 180;
                // Turns the point by the card's own angle before moving it to the card's place, so
                // the grid follows a tilted card.
                var x = field[card].X + dx * Math.Cos(angle) - dy * Math.Sin(angle);
                var y = field[card].Y + dx * Math.Sin(angle) + dy * Math.Cos(angle);
                all++;
                // Only a strictly greater depth hides a point. Cards of equal depth do not hide
                // each other, and the card itself drops out by the same test.
                seen += shapes.Where((s, i) => field[i].Depth > field[card].Depth && s.Contains(x, y)).Any() ? 0 : 1;
            }
        }

        return seen / (double)all;
    }

    /// <summary>Takes all free cards without looking at ranks; tells how many free cards there are on average.</summary>
    static (int Left, double Choice) PlayOut(List<Card> field, Layering layering)
    {
        // The seed is the number of cards, so the same field gives the same average each time it
        // is inspected.
        var random = new Random(field.Count);
        var gone = new bool[field.Count];
        double free = 0;
        var steps = 0;
        while (true)
        {
            var open = Enumerable.Range(0, field.Count).Where(i => !gone[i] && layering.IsFree(i, j => gone[j])).ToList();
            // These are positions in open, not in field, hence the detour through open when the
            // cards are marked as gone.
            int sun = open.FindIndex(i => field[i].Face == CardType.sun), moon = open.FindIndex(i => field[i].Face == CardType.moon);
            if (sun >= 0 && moon >= 0)
            {
                gone[open[sun]] = gone[open[moon]] = true;
                // A pair leaves without counting as a step. The free cards are then looked up
                // anew, since the pair may have uncovered others.
                continue;
            }

            // A sun or moon without its partner cannot be taken, so it adds nothing to the choice.
            // If only such cards are free, the game ends and they count as left.
            open.RemoveAll(i => field[i].Face is CardType.sun or CardType.moon);
            if (open.Count == 0) return (gone.Count(g => !g), steps == 0 ? 0 : free / steps);

            // Three cards side by side give 3 + 2 + 1 = 6 free cards over 3 steps, an average
            // choice of 2.
            free += open.Count;
            steps++;
            gone[open[random.Next(open.Count)]] = true;
        }
    }
}

/*
 * Nudges cards in small rounds until no pair overlaps ambiguously and none needs bringing back
 * into the field. Push gathers the shifts from unchanged places, then Apply makes them symmetrical
 * and moves the cards together. Indices stay the same throughout, because partners refers to cards
 * by index, with -1 for none.
 */
namespace Mirelune.Workshop.Levels;

/// <summary>
/// Small corrections after a drawing: a card must either clearly lie on another or clearly beside it,
/// otherwise the player cannot see why a card is blocked.
/// </summary>
public static class Settling
{
    public const double LeastCover = 15;
    public const double LeastGap = 4;
    const double AngleStep = 2.5;
    const double Margin = 2;

    public static Spot[] Settle(Spot[] spots, int[] partners)
    {
        var places = spots.Select(s => new Spot(s.X, s.Y, Math.Round(s.A / AngleStep) * AngleStep)).ToArray();
        var push = new (double X, double Y)[places.Length];
        for (var round = 0; round < 600; round++)
        {
            // Push adds to this array, so shifts left from the last round would count again.
            Array.Clear(push);
            if (!Push(places, push)) break;

            Apply(places, push, partners);
        }

        return [.. places.Select(p => new Spot(Math.Round(p.X * 2) / 2, Math.Round(p.Y * 2) / 2, p.A))];
    }

    static bool Push(Spot[] places, (double X, double Y)[] push)
    {
        var moved = false;
        for (var i = 0; i < places.Length; i++)
        {
            var shape = Shape(places[i]);
            for (var j = i + 1; j < places.Length; j++)
            {
                var overlap = shape.Overlap(Shape(places[j]), out var dx, out var dy);
                // A negative overlap is a gap. From 6.75 up to 15 the cards are drawn together to
                // 16; below that they part to a gap of 5.
                var wanted = overlap switch
                {
                    >= LeastCover or <= -LeastGap => overlap,
                    >= LeastCover * .45 => LeastCover + 1,
                    _ => -LeastGap - 1,
                };
                if (wanted != overlap)
                {
                    // Overlap 3 wants -5, so the step is 2.4 for either card; the rest is left to
                    // later rounds.
                    var step = (overlap - wanted) * .3;
                    push[i] = (push[i].X - dx * step, push[i].Y - dy * step);
                    push[j] = (push[j].X + dx * step, push[j].Y + dy * step);
                    moved = true;
                }
            }

            // Spots count from the middle of the field, hence the added CentreY; between two cards
            // that offset would cancel out.
            var (backX, backY) = FieldArea.WayBack(new CardShape(places[i].X, places[i].Y + FieldArea.CentreY, places[i].A), Margin);
            if (backX != 0 || backY != 0)
            {
                push[i] = (push[i].X + backX, push[i].Y + backY);
                moved = true;
            }
        }

        return moved;
    }

    static void Apply(Spot[] places, (double X, double Y)[] push, int[] partners)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var other = partners[i];
            if (other > i)
            {
                // Mirror images must move in mirror: pushes (3, 1) and (1, 3) become (1, 2) and
                // (-1, 2).
                double x = (push[i].X - push[other].X) / 2, y = (push[i].Y + push[other].Y) / 2;
                push[i] = (x, y);
                push[other] = (-x, y);
            }
            else if (other < 0 && places[i].OnAxis) push[i].X = 0;
        }

        for (var i = 0; i < places.Length; i++) places[i] = places[i] with { X = places[i].X + push[i].X, Y = places[i].Y + push[i].Y };
    }

    static CardShape Shape(Spot s) => new(s.X, s.Y, s.A);
}

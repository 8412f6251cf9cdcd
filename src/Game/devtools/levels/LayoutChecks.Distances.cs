/*
 * Reports gaps and overlaps that are too small, and extra deck cards whose kind is already set.
 * Each check returns the ids of the offending cards, and GetCheckErrors turns the lists that
 * aren't empty into messages through AddError. The gap check takes the nearest suitable neighbour
 * of each field card and compares its distance with fixed bounds.
 */
using static GameFieldInfo;

// Checks for cards that neither clearly touch nor clearly lie apart.
public static partial class LayoutChecks
{
    public static ErrorInfo[] GetCheckErrors(this GameFieldInfo field)
    {
        var errors = new List<ErrorInfo>();
        AddError(errors, "между картами недопустимое расстояние [{0}]", field.GetDistError());
        AddError(errors, "между картами недопустимое расстояние(на перекрытие) [{0}]", field.GetDistErrorIntersect());
        AddError(errors, "установленные карты в доп колоде [{0}]", field.GetDeckCardNotDefaultError());
        return [.. errors];
    }

    public static string[] GetCheckErrorsString(this GameFieldInfo field) => Array.ConvertAll(field.GetCheckErrors(), e => e.msg);

    /// <summary>
    /// The lower bound drops both the -1 for no neighbour and cards that practically touch: .5 is
    /// reported, 0 and 1.2 are not.
    /// </summary>
    public static int[] GetDistError(this GameFieldInfo field) =>
        field.Ids(c => c.place == StartCardPlace.field && field.GetCardMinDistance(c) is > .01f and <= .9f);

    /// <summary>
    /// An area of -1 is left out, while 0 is within the range.
    /// </summary>
    public static int[] GetDistErrorIntersect(this GameFieldInfo field) =>
        field.Ids(c => c.place == StartCardPlace.field && field.GetCardIntersectArea(c) is > -1 and <= 220);

    public static int[] GetDeckCardNotDefaultError(this GameFieldInfo field) => field.Ids(c => c.place == StartCardPlace.add_deck && c.card != CardType.none);

    /// <summary>The shortest distance from a corner of the card to an edge of the other.</summary>
    static float Distance(Cell card, Cell other)
    {
        // Only this card's corners are measured. A corner of the other card near the middle of
        // this one's edge is found when GetDistError comes to the other card, so one card of a
        // pair may be reported alone.
        var shortest = float.MaxValue;
        foreach (var corner in (ReadOnlySpan<Vector2>)[card.up_left, card.up_right, card.low_left, card.low_right])
        {
            shortest = MathF.Min(shortest, GlobalUtilites.DistancePointToSegment(other.up_left, other.up_right, corner));
            shortest = MathF.Min(shortest, GlobalUtilites.DistancePointToSegment(other.up_right, other.low_right, corner));
            shortest = MathF.Min(shortest, GlobalUtilites.DistancePointToSegment(other.low_left, other.low_right, corner));
            shortest = MathF.Min(shortest, GlobalUtilites.DistancePointToSegment(other.up_left, other.low_left, corner));
        }
        return shortest;
    }

    /// <summary>How near the next card lies that neither touches this one nor is far above or below it; -1 without one.</summary>
    public static float GetCardMinDistance(this CardTable field, Cell card)
    {
        var shortest = -1f;
        foreach (var other in field.cardArr.Items)
        {
            if (other.place != StartCardPlace.field || other.card_id == card.card_id) continue;
            // For a card at depth 4 only depths 3 to 5 count, and overlapping cards are left to
            // the area check.
            if (Math.Abs(other.depth - card.depth) > 1 || field.Intersects_2(card, other)) continue;
            var distance = Distance(card, other);
            // A negative value means that no neighbour has been measured yet.
            if (shortest < 0 || distance < shortest) shortest = distance;
        }
        return shortest;
    }
}

/*
 * Checks a built field for layout errors and reports each as a message with the ids of the cards
 * concerned. GetFieldErrors runs the checks in a fixed order; two of them, for reward kinds and
 * for the stock size, run only when their CheckType flag is set. Each check returns an array that
 * is empty when all is well, and AddError turns the others into messages. The checks only read the
 * field, so they can also be called singly.
 */
using static GameFieldInfo;

/// <summary>Checks of a level's layout, run on a field that was built for editing.</summary>
public static partial class LayoutChecks
{
    /// <summary>Six stock cards for ten field cards.</summary>
    const float LevelDeckShare = .6f;

    public static ErrorInfo[] GetFieldErrors(this GameFieldInfo field, CheckType checkType)
    {
        var errors = new List<ErrorInfo>();
        AddError(errors, "есть перекрывающие карты одной глубины [{0}]", field.GetDepthError());
        AddError(errors, "карты за пределами поля [{0}]", field.GetOutFieldError());
        AddError(errors, "перевернутые карты: [{0}]", field.GetAngleError());
        AddError(errors, "неверная x позиция карты в руке: [{0}]", field.GetHandCardError());
        if (checkType.HasFlag(CheckType.card_type)) AddError(errors, "карты бонусных типов: [{0}]", field.GetCardTypeError());
        AddError(errors, "карты слишком близко: [{0}]", field.GetPosError());
        AddError(errors, "пары кролик-морковка не полные: [{0}]", field.GetCarrotRabbitError());
        AddError(errors, "карты для типса отсутствуют на поле: [{0}]", field.GetOutTipsCardError());
        // The pattern needs exactly two numbers, so the empty array of a correct stock skips the
        // block. The message shows the counts, while the ids are those of the extra deck.
        if (checkType.HasFlag(CheckType.deck_count) && field.GetDeckCardCountError() is [var wanted, var found])
        {
            errors.Add(new ErrorInfo
            {
                cards = [.. field.Ids(c => c.place == StartCardPlace.add_deck)],
                msg = $"карты в доп колоде не соответсвуют расчетным расетные:{wanted} установленные:{found}",
            });
        }

        return [.. errors];
    }

    public static string[] GetFieldErrorsStr(this GameFieldInfo field, CheckType checkType) => Array.ConvertAll(field.GetFieldErrors(checkType), e => e.msg);

    static void AddError(List<ErrorInfo> errors, string format, int[] cards)
    {
        // Ids 4 and 9 fill the placeholder as 4,9; without ids there is no message.
        if (cards.Length > 0) errors.Add(new ErrorInfo { cards = cards, msg = string.Format(format, string.Join(',', cards)) });
    }

    static int[] Ids(this GameFieldInfo field, Func<Cell, bool> match)
    {
        var ids = new List<int>();
        foreach (var card in field.cardArr.Items)
            if (match(card)) ids.Add(card.card_id);
        return [.. ids];
    }

    /// <summary>Cards that lie on each other at one depth block each other for good.</summary>
    public static int[] GetDepthError(this GameFieldInfo field)
    {
        var ids = new HashSet<int>();
        foreach (var card in field.cardArr.Items)
        {
            // Adding only the other card is enough, since the outer loop also reaches the pair
            // from its other side. The set drops the repeats.
            foreach (var other in field.GetIntersectCards(card).Items)
                if (other.depth == card.depth) ids.Add(other.card_id);
        }

        return [.. ids];
    }

    public static int[] GetOutFieldError(this GameFieldInfo field)
    {
        // The limits are margins measured inwards from the edges of a field centred on zero: an
        // extent of 500 with a left limit of 20 and a right one of 30 gives -480 and 470.
        float left = field.leftLimit - field.horzExtent, right = field.horzExtent - field.rightLimit;
        float top = field.vertExtent - field.topLimit, bottom = field.bottomLimit - field.vertExtent;
        Vector2 upLeft = new(left, top), lowLeft = new(left, bottom), upRight = new(right, top), lowRight = new(right, bottom);
        return field.Ids(c => c.place == StartCardPlace.field && !field.IsCardInRectangle(c, upLeft, lowLeft, upRight, lowRight));
    }

    public static bool IsCardInRectangle(this GameFieldInfo field, Cell card, Vector2 upLeft, Vector2 lowLeft, Vector2 upRight, Vector2 lowRight)
    {
        // One corner outside is enough to fail the card.
        return IsInside(card.up_left) && IsInside(card.up_right) && IsInside(card.low_left) && IsInside(card.low_right);

        // The diagonal from the upper left to the lower right splits the rectangle into two
        // triangles, and a corner may lie in either.
        bool IsInside(Vector2 corner) =>
            CardTable.PointInTriangle(upLeft, upRight, lowRight, corner) || CardTable.PointInTriangle(lowLeft, lowRight, upLeft, corner);
    }

    /// <summary>
    /// A quarter turn is allowed either way: 270 becomes -90 and passes, 180 fails.
    /// </summary>
    public static int[] GetAngleError(this GameFieldInfo field) => field.Ids(c => c.place == StartCardPlace.field && MathF.Abs(HalfTurn(c.angle)) > 90);

    /// <summary>The same angle between -180 and 180 degrees.</summary>
    internal static float HalfTurn(float angle)
    {
        // Brings any angle into one turn first: 190 ends as -170, and -190 as 170. The clamp
        // catches rounding, as a tiny negative angle can come out at 360, which then becomes 0.
        angle = Math.Clamp(angle - 360 * MathF.Floor(angle / 360), 0, 360);
        return angle > 180 ? angle - 360 : angle;
    }

    /// <summary>
    /// Hand cards have to lie at x 0, give or take .1.
    /// </summary>
    public static int[] GetHandCardError(this GameFieldInfo field) => field.Ids(c => c.place == StartCardPlace.hand && MathF.Abs(c.x) > .1f);

    public static int[] GetCardTypeError(this GameFieldInfo field) => field.Ids(c =>
        c.card is CardType.wild or CardType.jackpot or CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3
        || c.modifier is CardModifier.coins or CardModifier.chips);

    /// <summary>Of two cards that lie almost exactly on each other the player sees only one.</summary>
    public static int[] GetPosError(this GameFieldInfo field)
    {
        var ids = new HashSet<int>();
        foreach (var card in field.cardArr.Items)
        {
            if (card.place != StartCardPlace.field) continue;

            var pile = field.GetPile(card);
            var (below, above) = NeighbourDepths(pile, card);
            foreach (var other in pile)
            {
                // Only the layers next to the card in the pile are compared; a near match further
                // down or up is ignored.
                if (other == card || other.depth != below && other.depth != above) continue;

                var distance = Vector2.Distance(new(card.x, card.y), new(other.x, other.y));
                // HalfTurn makes angles of 359.5 and 0 differ by half a degree, not by 359.5.
                if (distance < 20 && MathF.Abs(HalfTurn(other.angle - card.angle)) < 1) ids.Add(other.card_id);
            }
        }

        return [.. ids];
    }

    /// <summary>A card with all that overlap it, from the bottom up.</summary>
    internal static Cell[] GetPile(this CardTable field, Cell card) => [.. field.GetIntersectCards(card).Items.ToArray().Append(card).OrderBy(c => c.depth)];

    /// <summary>
    /// Gives the depths of the pile's entries just before and after the card, -1 where there is
    /// none. GetPile puts the card behind others of its own depth, so for depths 1, 2, 2 and 3 with
    /// the card third, the result is 2 and 3.
    /// </summary>
    static (int Below, int Above) NeighbourDepths(Cell[] pile, Cell card)
    {
        var place = Array.IndexOf(pile, card);
        return (place > 0 ? pile[place - 1].depth : -1, place < pile.Length - 1 ? pile[place + 1].depth : -1);
    }

    /// <summary>A sun leaves only together with a moon.</summary>
    public static int[] GetCarrotRabbitError(this GameFieldInfo field)
    {
        var pairs = field.Ids(c => c.card is CardType.sun or CardType.moon);
        // Twice the suns equals the whole only if there are as many moons. Two suns and one moon
        // give 4 against 3, and all three ids are returned, as no single card can be blamed.
        return field.Ids(c => c.card == CardType.sun).Length * 2 == pairs.Length ? [] : pairs;
    }

    /// <summary>
    /// These ids come from the tips and match no card of the field.
    /// </summary>
    public static int[] GetOutTipsCardError(this GameFieldInfo field) =>
        [.. field.GetTipsArr().SelectMany(t => t.cls).Select(c => c.id).Where(id => field.GetCard(id) is null)];

    /// <summary>Nothing when the stock has its right size, else the right one and the one found.</summary>
    public static int[] GetDeckCardCountError(this GameFieldInfo field)
    {
        int wanted = field.GetCreateDeckCardCount(LevelDeckShare), found = field.GetDeckCardCount();
        return wanted == found ? [] : [wanted, found];
    }
}

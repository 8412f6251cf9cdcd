// Checks of a level's layout, run on a field that was built for editing.
public sealed partial class GameFieldInfo
{
    public struct ErrorInfo
    {
        public int[] cards; // the cards that the error names
        public string msg;
    }

    [Flags]
    public enum CheckType
    {
        none = 0,
        card_type = 1,
        deck_count = 2,
    }

    /// <summary>Six stock cards for ten field cards.</summary>
    const float LevelDeckShare = 0.6f;

    public ErrorInfo[] GetFieldErrors(CheckType check_type)
    {
        var errors = new List<ErrorInfo>();
        AddError(errors, "есть перекрывающие карты одной глубины [{0}]", GetDepthError());
        AddError(errors, "карты за пределами поля [{0}]", GetOutFieldError());
        AddError(errors, "перевернутые карты: [{0}]", GetAngleError());
        AddError(errors, "неверная x позиция карты в руке: [{0}]", GetHandCardError());
        if (check_type.HasFlag(CheckType.card_type)) AddError(errors, "карты бонусных типов: [{0}]", GetCardTypeError());
        AddError(errors, "карты слишком близко: [{0}]", GetPosError());
        AddError(errors, "пары кролик-морковка не полные: [{0}]", GetCarrotRabbitError());
        AddError(errors, "карты для типса отсутствуют на поле: [{0}]", GetOutTipsCardError());
        if (check_type.HasFlag(CheckType.deck_count) && GetDeckCardCountError() is [var wanted, var found])
        {
            errors.Add(new ErrorInfo
            {
                cards = [.. Ids(c => c.place == StartCardPlace.add_deck)],
                msg = $"карты в доп колоде не соответсвуют расчетным расетные:{wanted} установленные:{found}",
            });
        }

        return [.. errors];
    }

    public string[] GetFieldErrorsStr(CheckType check_type) => Array.ConvertAll(GetFieldErrors(check_type), e => e.msg);

    static void AddError(List<ErrorInfo> errors, string format, int[] cards)
    {
        if (cards.Length > 0) errors.Add(new ErrorInfo { cards = cards, msg = string.Format(format, string.Join(',', cards)) });
    }

    int[] Ids(Func<Cell, bool> match)
    {
        var ids = new List<int>();
        foreach (var card in cardarr.Items)
        {
            if (match(card)) ids.Add(card.card_id);
        }

        return [.. ids];
    }

    /// <summary>Cards that lie on each other at one depth block each other for good.</summary>
    public int[] GetDepthError()
    {
        var ids = new HashSet<int>();
        foreach (var card in cardarr.Items)
        {
            foreach (var other in GetIntersectCards(card).Items)
            {
                if (other.depth == card.depth) ids.Add(other.card_id);
            }
        }

        return [.. ids];
    }

    public int[] GetOutFieldError()
    {
        float left = left_limit - horzExtent, right = horzExtent - right_limit;
        float top = vertExtent - top_limit, bottom = bottom_limit - vertExtent;
        Vector2 upLeft = new(left, top), lowLeft = new(left, bottom), upRight = new(right, top), lowRight = new(right, bottom);
        return Ids(c => c.place == StartCardPlace.field && !IsCardInRectangle(c, upLeft, lowLeft, upRight, lowRight));
    }

    public bool IsCardInRectangle(Cell card, Vector2 up_left, Vector2 low_left, Vector2 up_right, Vector2 low_right)
    {
        return IsInside(card.up_left) && IsInside(card.up_right) && IsInside(card.low_left) && IsInside(card.low_right);

        bool IsInside(Vector2 corner) =>
            PointInTriangle(up_left, up_right, low_right, corner) || PointInTriangle(low_left, low_right, up_left, corner);
    }

    public int[] GetAngleError() => Ids(c => c.place == StartCardPlace.field && MathF.Abs(HalfTurn(c.angle)) > 90);

    /// <summary>The same angle between -180 and 180 degrees.</summary>
    static float HalfTurn(float angle)
    {
        angle = Math.Clamp(angle - 360 * MathF.Floor(angle / 360), 0, 360);
        return angle > 180 ? angle - 360 : angle;
    }

    public int[] GetHandCardError() => Ids(c => c.place == StartCardPlace.hand && MathF.Abs(c.x) > 0.1f);

    public int[] GetCardTypeError() => Ids(c =>
        c.card is CardType.wild or CardType.jackpot or CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3
        || c.modifier is CardModifier.coins or CardModifier.chips);

    /// <summary>Of two cards that lie almost exactly on each other the player sees only one.</summary>
    public int[] GetPosError()
    {
        var ids = new HashSet<int>();
        foreach (var card in cardarr.Items)
        {
            if (card.place != StartCardPlace.field) continue;

            var pile = GetPile(card);
            var (below, above) = NeighbourDepths(pile, card);
            foreach (var other in pile)
            {
                if (other == card || other.depth != below && other.depth != above) continue;

                var distance = Vector2.Distance(new(card.x, card.y), new(other.x, other.y));
                if (distance < 20 && MathF.Abs(HalfTurn(other.angle - card.angle)) < 1) ids.Add(other.card_id);
            }
        }

        return [.. ids];
    }

    /// <summary>A card with all that overlap it, from the bottom up.</summary>
    Cell[] GetPile(Cell card) => [.. GetIntersectCards(card).Items.ToArray().Append(card).OrderBy(c => c.depth)];

    static (int Below, int Above) NeighbourDepths(Cell[] pile, Cell card)
    {
        var place = Array.IndexOf(pile, card);
        return (place > 0 ? pile[place - 1].depth : -1, place < pile.Length - 1 ? pile[place + 1].depth : -1);
    }

    /// <summary>A sun leaves only together with a moon.</summary>
    public int[] GetCarrotRabbitError()
    {
        var pairs = Ids(c => c.card is CardType.sun or CardType.moon);
        return Ids(c => c.card == CardType.sun).Length * 2 == pairs.Length ? [] : pairs;
    }

    public int[] GetOutTipsCardError() =>
        [.. originaltipsdata.SelectMany(t => t.cls).Select(c => c.id).Where(id => GetCard(id) == null)];

    /// <summary>Nothing when the stock has its right size, else the right one and the one found.</summary>
    public int[] GetDeckCardCountError()
    {
        int wanted = GetCreateDeckCardCount(LevelDeckShare), found = GetDeckCardCount();
        return wanted == found ? [] : [wanted, found];
    }
}

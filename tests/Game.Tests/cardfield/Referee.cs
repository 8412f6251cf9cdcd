/// <summary>
/// Watches a game with rules and geometry of its own and objects to every move that a player could not make. It learns
/// where the cards lie when the level begins; cards of the field never move.
/// </summary>
sealed class Referee
{
    /// <summary>
    /// Refused whatever the hand holds, even a wild card.
    /// </summary>
    static readonly CardType[] neverPlayed =
    [
        CardType.wild, CardType.jackpot, CardType.jackpot_1, CardType.jackpot_2, CardType.jackpot_3, CardType.sun, CardType.moon,
        CardType.plus, CardType.plus_2, CardType.plus_3, CardType.plus_4, CardType.plus_5, CardType.plus_6, CardType.plus_7, CardType.plus_8, CardType.plus_9,
    ];

    readonly GameFieldInfo field;
    readonly Dictionary<int, int[]> covers = []; // card → what lies on it

    /// <summary>
    /// Has to run with the level as dealt. A card of equal depth counts as a cover too, so two
    /// touching cards of one layer block each other.
    /// </summary>
    public Referee(GameFieldInfo field, GameWrapData level)
    {
        this.field = field;
        var cards = level.carr.Where(c => c.pl == StartCardPlace.field).ToArray();
        var corners = cards.ToDictionary(c => c.id, Corners);
        foreach (var card in cards)
        {
            covers[card.id] = [.. cards.Where(o => o != card && o.d >= card.d && Touch(corners[card.id], corners[o.id])).Select(o => o.id)];
        }
    }

    /// <summary>One step of the bot, judged before and after.</summary>
    public BotResult Step()
    {
        field.FinishShows();
        // Read before the bot moves, since its move changes all three.
        Cell? hand = field.GetUpHandCard(), card = field.GetBotTapCard(), top = field.GetTopDeckCard();
        if (card is not null && hand is not null) Assert.True(MayPlay(card, hand), $"{Name(card)} can't be played on {Name(hand)}");

        var guided = field.IsCardTapTips(); // such a tip refuses all cards but its own
        var result = field.OnBotCardTap();
        var now = field.GetUpHandCard();
        if (result == BotResult.card_deck_click) Assert.True(now == top || guided && now == hand, "a draw takes the top card of the stock");
        // Ice and locks leave the card on the field and take the hand card away instead, so either
        // outcome is legal.
        if (result == BotResult.card_field_click) Assert.True(now == card || hand is { inHand: false }, "a move takes the card or spends the one on the hand");
        Look();
        return result;
    }

    bool MayPlay(Cell card, Cell hand)
    {
        // The place is tested first because IsFree looks the card up in covers, which knows only
        // cards that began on the field.
        if (card.place != StartCardPlace.field || !IsFree(card) || neverPlayed.Contains(card.card)) return false;
        if (card.modifier == CardModifier.curtain && !card.is_open) return false;
        if (hand.card == CardType.wild) return true;

        var black = hand.suit is SuitType.spades or SuitType.clubs;
        // The order of the cases matters: coloured ice and locks ignore rank, so they come before
        // it. Plain ice reaches the last case, where neighbours differ by 1 and king and ace by
        // 12.
        return card.modifier switch
        {
            CardModifier.color_ice => true,
            CardModifier.color_ice_black => black,
            CardModifier.color_ice_red => !black,
            CardModifier.bsuit => new[] { card.modifier_suit, card.modifier_suit_1, card.modifier_suit_2, card.modifier_suit_3 }.Contains(hand.suit),
            _ when card.card == CardType.suit || hand.card == CardType.suit => card.suit == hand.suit,
            _ => Math.Abs(card.card - hand.card) is 1 or 12,
        };
    }

    /// <summary>
    /// A cover stops counting once it is in the hand or no longer found.
    /// </summary>
    bool IsFree(Cell card) => !covers[card.card_id].Any(id => field.GetCard(id) is { inHand: false });

    /// <summary>Whatever happened, the table must still make sense.</summary>
    void Look()
    {
        var ids = new HashSet<int>();
        foreach (var card in field.cardArr.Items)
        {
            Assert.True(ids.Add(card.card_id), $"{Name(card)} is there twice");
            if (!field.IsFieldCard(card)) continue;

            // Checked both ways: a free card must be face up and a covered one face down.
            Assert.True(IsFree(card) == card.is_up, $"{Name(card)} is {(card.is_up ? "up, though covered" : "down, though free")}");
            // Coloured ice may lie over a card whose face is not known yet, so a missing rank or
            // suit is accepted there.
            var hidden = card.modifier is CardModifier.color_ice or CardModifier.color_ice_black or CardModifier.color_ice_red;
            Assert.False(card.is_up && !hidden && (card.card == CardType.none || card.suit == SuitType.none), $"{Name(card)} lies open without a face");
        }
    }

    static string Name(Cell card) => $"card {card.card_id} ({card.card}, {card.suit}, {card.modifier})";

    /// <summary>
    /// The corners of a 175 by 255 card, turned about its middle and then moved. They must stay in
    /// this circular order, because Contains relies on the inside being on the same side of all
    /// four edges.
    /// </summary>
    static Vector2[] Corners(CellData card)
    {
        var turn = Matrix3x2.CreateRotation(card.a * MathF.PI / 180);
        return Array.ConvertAll<Vector2, Vector2>([new(-87.5f, -127.5f), new(87.5f, -127.5f), new(87.5f, 127.5f), new(-87.5f, 127.5f)], c => Vector2.Transform(c, turn) + new Vector2(card.x, card.y));
    }

    /// <summary>Two cards touch when their edges cross, or when the middle of a card or of an edge lies in the other card.</summary>
    static bool Touch(Vector2[] a, Vector2[] b)
    {
        for (var i = 0; i < 4; i++)
        {
            for (var j = 0; j < 4; j++)
            {
                if (Cross(a[i], a[(i + 1) % 4], b[j], b[(j + 1) % 4])) return true;
            }

            // Edges that lie on each other do not cross, so middles are tested as well. For cards
            // at x 0 and 175 the middle of the shared edge, 87.5, lies on the border of both.
            if (Contains(a, (b[i] + b[(i + 1) % 4]) / 2) || Contains(b, (a[i] + a[(i + 1) % 4]) / 2)) return true;
        }

        return Contains(a, (b[0] + b[2]) / 2);
    }

    /// <summary>
    /// Strict on purpose of the signs: each edge must have the ends of the other on opposite sides,
    /// and an end exactly on the line gives 0 and no crossing.
    /// </summary>
    static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) => Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;

    /// <summary>
    /// Zero is included, so a point on the border counts as inside.
    /// </summary>
    static bool Contains(Vector2[] card, Vector2 point) => Enumerable.Range(0, 4).All(i => Side(card[i], card[(i + 1) % 4], point) >= 0);

    /// <summary>
    /// Positive when the point is to the left of the line from a to b with y upwards. For the lower
    /// edge of an unturned card and its middle it is 175 * 127.5.
    /// </summary>
    static float Side(Vector2 a, Vector2 b, Vector2 point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);
}

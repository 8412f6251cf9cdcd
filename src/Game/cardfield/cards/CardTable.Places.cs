// Where things lie on the field: the hand at the bottom, the fan of the stock to its left.
public abstract partial class CardTable
{
    internal float hand_y; // also for a hand whose last card has gone into a lock

    public Vector2 GetHandCardPos()
    {
        var card = GetInitHandCard() ?? (hand_card_arr.Count > 0 ? hand_card_arr.Items[0] : null);
        return new(0, card?.y ?? hand_y);
    }

    /// <summary>The place of the n-th stock card, counted from the top card 0.</summary>
    public Vector2 GetDeckCardPos(int n)
    {
        var hand = GetHandCardPos();
        return new(hand.X - 1.25f * card_width - card_width / 10 * Math.Min(max_deck_card, n), hand.Y);
    }

    public static int GetDeckCardDepth(int n) => max_deck_card - n + 1;

    public Vector2 GetFieldCenter() => (FieldMin + FieldMax) / 2;

    internal Vector2 FieldMin => new(left_limit - horzExtent, bottom_limit - vertExtent);

    internal Vector2 FieldMax => new(horzExtent - right_limit, vertExtent - top_limit);

    public float GetTopAnchor() => top_anchor;

    public float GetBottomAnchor() => bottom_anchor;
}

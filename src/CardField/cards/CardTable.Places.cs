// Where things lie on the field: the hand at the bottom, the fan of the stock to its left.
public abstract partial class CardTable
{
    internal float handY; // also for a hand whose last card has gone into a lock

    public Vector2 GetHandCardPos()
    {
        var card = GetInitHandCard() ?? (handCardArr.Count > 0 ? handCardArr.Items[0] : null);
        return new(0, card?.y ?? handY);
    }

    /// <summary>The place of the n-th stock card, counted from the top card 0.</summary>
    public Vector2 GetDeckCardPos(int n)
    {
        var hand = GetHandCardPos();
        return new(hand.X - 1.25f * cardWidth - cardWidth / 10 * Math.Min(MaxDeckCard, n), hand.Y);
    }

    public static int GetDeckCardDepth(int n) => MaxDeckCard - n + 1;

    public Vector2 GetFieldCenter() => (FieldMin + FieldMax) / 2;

    internal Vector2 FieldMin => new(leftLimit - horzExtent, bottomLimit - vertExtent);

    internal Vector2 FieldMax => new(horzExtent - rightLimit, vertExtent - topLimit);

    public float GetTopAnchor() => topAnchor;

    public float GetBottomAnchor() => bottomAnchor;
}

// Cards are turned rectangles of one size. This part finds out which of them touch, and which lies under a point.
public abstract partial class CardTable
{
    internal float cardWidth, cardHeight, camSize;
    internal float cardWidthHalf, cardHeightHalf;
    internal float vertExtent, horzExtent; // half of what the camera sees
    internal float topLimit, topAnchor, bottomAnchor, bottomLimit, leftLimit, rightLimit;

    internal void SetSizes(float cardWidth, float cardHeight, float camSize)
    {
        this.cardWidth = cardWidth;
        this.cardHeight = cardHeight;
        this.camSize = camSize;
        cardWidthHalf = cardWidth / 2;
        cardHeightHalf = cardHeight / 2;
        topLimit = 270;
        topAnchor = 150;
        bottomAnchor = 128;
        bottomLimit = 470;
        leftLimit = rightLimit = 90;
        GetFieldSize();
        handY = -(vertExtent - bottomAnchor);
    }

    public void GetFieldSize()
    {
        vertExtent = camSize;
        horzExtent = camSize * 1.3333334f;
    }

    /// <summary>Touching edges count as an overlap.</summary>
    public static bool Intersects(Cell card, Vector2 ul, Vector2 ur, Vector2 ll, Vector2 lr) =>
        IsAxisCollision(card, ul, ur, ll, lr, card.up_right - card.up_left)
        && IsAxisCollision(card, ul, ur, ll, lr, card.up_right - card.low_right)
        && IsAxisCollision(card, ul, ur, ll, lr, ul - ll)
        && IsAxisCollision(card, ul, ur, ll, lr, ul - ur);

    public bool Intersects_2(Cell card, Cell other)
    {
        // most pairs are too far apart to touch; the margin allows for rounding
        var (dx, dy) = (card.x - other.x, card.y - other.y);
        if (dx * dx + dy * dy > cardWidth * cardWidth + cardHeight * cardHeight + 10) return false;
        return Intersects(card, other.up_left, other.up_right, other.low_left, other.low_right);
    }

    static bool IsAxisCollision(Cell card, Vector2 ul, Vector2 ur, Vector2 ll, Vector2 lr, Vector2 axis)
    {
        var (minA, maxA) = Shadow(ul, ur, ll, lr, axis);
        var (minB, maxB) = Shadow(card.up_left, card.up_right, card.low_left, card.low_right, axis);
        return minB <= maxA && maxB >= minA;
    }

    static (float Min, float Max) Shadow(Vector2 ul, Vector2 ur, Vector2 ll, Vector2 lr, Vector2 axis)
    {
        var a = Vector2.Dot(ul, axis);
        var b = Vector2.Dot(ur, axis);
        var c = Vector2.Dot(ll, axis);
        var d = Vector2.Dot(lr, axis);
        return (MathF.Min(MathF.Min(a, b), MathF.Min(c, d)), MathF.Max(MathF.Max(a, b), MathF.Max(c, d)));
    }

    /// <summary>The cards of any place that touch this one. The list is the scratch list: good until its next user.</summary>
    public cPoolInfo<Cell> GetIntersectCards(Cell card)
    {
        tmpCardArr.Clear();
        foreach (var other in cardArr.Items)
            if (other.card_id != card.card_id && Intersects_2(card, other)) tmpCardArr.AddItem(other);
        return tmpCardArr;
    }

    public static int GetCardIndex(cPoolInfo<Cell> pool, Cell card)
    {
        for (var i = 0; i < pool.Count; i++)
            if (pool.Items[i].card_id == card.card_id) return i;
        return -1;
    }

    public bool PointInRectangle(Cell card, float x, float y)
    {
        card.InitCornerPoints(cardWidthHalf, cardHeightHalf);
        // measured along two edges: a test of two triangles would miss points on the diagonal, and with them the very middle
        var (across, down, way) = (card.up_right - card.up_left, card.low_left - card.up_left, new Vector2(x, y) - card.up_left);
        var (right, low) = (Vector2.Dot(way, across), Vector2.Dot(way, down));
        return right >= 0 && right < across.LengthSquared() && low >= 0 && low <= down.LengthSquared();
    }

    public static bool PointInTriangle(Vector2 a, Vector2 b, Vector2 c, Vector2 p)
    {
        var toC = c - a;
        var toB = b - a;
        var toP = p - a;
        var cc = Vector2.Dot(toC, toC);
        var cb = Vector2.Dot(toC, toB);
        var cp = Vector2.Dot(toC, toP);
        var bb = Vector2.Dot(toB, toB);
        var bp = Vector2.Dot(toB, toP);
        var k = 1 / (cc * bb - cb * cb);
        var u = k * (bb * cp - cb * bp);
        var v = k * (cc * bp - cb * cp);
        return u >= 0 && v >= 0 && u + v < 1;
    }

    /// <summary>1 when the card lies on another or under one, else -1.</summary>
    public int GetCardIntersectArea(Cell card) => GetIntersectCards(card).Count > 0 ? 1 : -1;
}

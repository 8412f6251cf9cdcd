/// <summary>One card of the level while it is played.</summary>
public sealed class Cell : BaseView
{
    public SuitType suit;
    public CardType card;
    public CardChanger changer;
    public StartCardPlace place;
    public CardModifier modifier;
    public SuitType modifier_suit, modifier_suit_1, modifier_suit_2, modifier_suit_3;
    public float x, y; // centre, field units
    public float angle; // degrees, counter-clockwise
    public int depth; // in the hand: the place in the hand list
    public bool is_up; // nothing lies on it
    public bool is_open; // false only under a closed curtain
    public int mod_count; // moves that a bomb has seen
    public bool wait_act; // on its way out with its pair
    public Vector2 up_left, up_right, low_left, low_right;

    internal bool inHand; // lies in the hand list
    internal Cell? cover; // the card that covered it last, checked first the next time

    /// <summary><c>place</c> stays as it was: the caller sets it.</summary>
    public override void OnInit()
    {
        mod_count = 0;
        wait_act = false;
        card = CardType.none;
        changer = CardChanger.none;
        card_id = 0;
        suit = SuitType.none;
        modifier = CardModifier.none;
        modifier_suit = modifier_suit_1 = modifier_suit_2 = modifier_suit_3 = SuitType.none;
        x = y = angle = 0;
        depth = 0;
        is_up = is_open = inHand = false;
        cover = null;
    }

    public void SetDefault() => OnInit();

    public void InitCornerPoints(float cardWidthHalf, float cardHeightHalf)
    {
        var (sin, cos) = MathF.SinCos(angle * .017453292f);
        var right = new Vector2(cardWidthHalf * cos, cardWidthHalf * sin);
        var up = new Vector2(-cardHeightHalf * sin, cardHeightHalf * cos);
        var centre = new Vector2(x, y);
        up_left = centre - right + up;
        up_right = centre + right + up;
        low_left = centre - right - up;
        low_right = centre + right - up;
    }

    public Vector2 GetUpperLeftCorner() => up_left;
    public Vector2 GetUpperRightCorner() => up_right;
    public Vector2 GetLowerLeftCorner() => low_left;
    public Vector2 GetLowerRightCorner() => low_right;
    public ref Vector2 GetUpperLeftCornerRef() => ref up_left;
    public ref Vector2 GetUpperRightCornerRef() => ref up_right;
    public ref Vector2 GetLowerLeftCornerRef() => ref low_left;
    public ref Vector2 GetLowerRightCornerRef() => ref low_right;

    public static Vector2 UpperLeftCorner(float cardWidthHalf, float cardHeightHalf, float x, float y, float angle) =>
        Corner(-cardWidthHalf, cardHeightHalf, x, y, angle);

    public static Vector2 UpperRightCorner(float cardWidthHalf, float cardHeightHalf, float x, float y, float angle) =>
        Corner(cardWidthHalf, cardHeightHalf, x, y, angle);

    public static Vector2 LowerLeftCorner(float cardWidthHalf, float cardHeightHalf, float x, float y, float angle) =>
        Corner(-cardWidthHalf, -cardHeightHalf, x, y, angle);

    public static Vector2 LowerRightCorner(float cardWidthHalf, float cardHeightHalf, float x, float y, float angle) =>
        Corner(cardWidthHalf, -cardHeightHalf, x, y, angle);

    static Vector2 Corner(float dx, float dy, float x, float y, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * .017453292f);
        return new Vector2(x + dx * cos - dy * sin, y + dx * sin + dy * cos);
    }
}

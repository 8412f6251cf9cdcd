/// <summary>What everything that moves on the table has in common: progress, hops, turns, heights.</summary>
static class Motion
{
    /// <summary>How much higher than the resting cards things fly, in drawing orders.</summary>
    public const int FlightLift = 150, BreakLift = 155, PairLift = 160;

    /// <summary>How deep flights to the panel dip on their way.</summary>
    public const float FlightDip = 120f; // canvas units

    /// <summary>Right of this a card spins counter-clockwise, left of it clockwise: always inwards.</summary>
    const float SpinBorder = 60f; // field units

    /// <summary>Where a lifted card throws its shadow.</summary>
    public static readonly Vector2 ShadowOffset = new(60f, -60f);

    public static int DepthOrder(int depth) => depth * MatchMgr.CardDeltaDepth();

    /// <summary>How far a move has come, 0 to 1. A move without a duration has arrived.</summary>
    public static float Share(float passed, float duration) => duration > 0f ? Math.Clamp(passed / duration, 0f, 1f) : 1f;

    /// <summary>The same, going on beyond 1 with the last frame: curves that overshoot need it.</summary>
    public static float Progress(float passed, float duration) => duration > 0f ? passed / duration : 1f;

    /// <summary>The height of a hop, 0 to 1.</summary>
    public static float Hop(float t) => Math.Clamp(MathF.Sin(MathF.PI * t), 0f, 1f);

    public static float FullTurn(float x) => x > SpinBorder ? 360f : -360f;

    /// <summary>A full turn that ends at the given angle.</summary>
    public static float TurnInto(float angle, float turn, float t) => (angle + turn) * t - turn;

    public static Vector2 Between(Vector2 from, Vector2 to, float across, float up) =>
        new(float.Lerp(from.X, to.X, Math.Clamp(across, 0f, 1f)), float.Lerp(from.Y, to.Y, up));

    public static void Put(Node? node, Vector2 place) => node?.LocalPosition = new(place, 0f);

    public static void Put(Node? node, Vector2 place, float angle)
    {
        if (node is null) return;
        node.LocalPosition = new(place, 0f);
        node.LocalAngles = new(0f, 0f, angle);
    }

    public static Vector2 PlaceOf(Node? node) => node is null ? default : new(node.LocalPosition.X, node.LocalPosition.Y);

    /// <summary>A place on a card in field units, turned with the card.</summary>
    public static Vector2 OnCard(Node card, Vector2 place) =>
        PlaceOf(card) + Vector2.Transform(place, Matrix3x2.CreateRotation(card.LocalAngle * MathF.PI / 180f));

    /// <summary>Where a card's badge lies in field units.</summary>
    public static Vector2 BadgePlace(CardModifierView badge) => badge.tr is { } tr ? OnCard(tr, PlaceOf(tr.Find("Body"))) : new(badge.init_x, badge.init_y);

    /// <summary>Shows the shadow of a card that has just left the table.</summary>
    public static void ShowShadow(BaseCardView card)
    {
        if (card.shadow_tr is not { } shadow || card.tr is not { } tr) return;
        Put(shadow, PlaceOf(tr) + ShadowOffset, tr.LocalAngle);
        shadow.Active = true;
    }

    public static void SetAlpha(List<Sprite> sprites, float alpha)
    {
        foreach (var sprite in sprites) sprite.Alpha = alpha;
    }

    public static void SetGrey(List<Sprite> sprites, float level)
    {
        foreach (var sprite in sprites) sprite.Color = Color.Grey(level);
    }
}

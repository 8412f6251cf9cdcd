/// <summary>
/// Gives cards some weight: they rise a little when they leave the table, lean into their flight, and squash when they land. The clips move the card's
/// inner parts only, so they never disturb its place on the field.
/// </summary>
static class CardWeight
{
    const float LeanDegrees = 14f;

    public static void Lift(Node? card) => Play(card, "Lift");

    public static void Land(Node? card) => Play(card, "Land");

    /// <param name="way">From the beginning of the flight to its end.</param>
    /// <param name="t">How far it has come, 0 to 1.</param>
    public static void Lean(Node? card, Vector2 way, float t)
    {
        if (card is null || way == default) return;
        var lean = Vector2.Normalize(way) * (LeanDegrees * MathF.Sin(MathF.PI * Math.Clamp(t, 0f, 1f)));
        card.LocalAngles += new Vector3(-lean.Y, lean.X, 0f);
    }

    static void Play(Node? card, string clip)
    {
        if (card.Exists() && card.Get<Animator>() is { } animator) animator.Play(clip);
    }
}

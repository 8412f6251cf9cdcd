/// <summary>How the scales swing before they come to rest. Angles in degrees; positive lowers the side of the money.</summary>
public readonly record struct ScalesSwing(float ToAngle)
{
    const float Wait = 1.8f, After = .3f; // seconds
    const float Tremble = 10f, Heaviest = 30f, Level = .001f;

    public bool IsLevel => MathF.Abs(ToAngle) < Level;

    float Swings => IsLevel ? 1.5f : .4f;

    float Tilts => IsLevel ? 0f : 1f;

    /// <summary>Until what lies on them may be taken.</summary>
    public float Length => Wait + Swings + Tilts + After;

    public static float GetAngle(int reputation, int money)
    {
        var (left, right) = (Math.Max(money, 0), Math.Max(reputation, 0));
        return left == right ? 0f : Heaviest * (left - right) / Math.Max(left, right);
    }

    public float At(float time)
    {
        time -= Wait;
        if (time <= 0f) return 0f;
        if (time < Swings) return (1f - time / Swings) * MathF.Sin(time * (IsLevel ? 3f : 2f) * MathF.Tau) * Tremble;
        return IsLevel ? 0f : ToAngle * Math.Min(Easing.EaseInCubic((time - Swings) / Tilts), 1f);
    }
}

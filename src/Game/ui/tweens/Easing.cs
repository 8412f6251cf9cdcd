/*
 * Maps the share of time passed, t, to the share of the way covered. EaseTween takes an Ease as an
 * index into the curves table and calls the function found there; each curve can also be called
 * directly, and two further ones at the end have no Ease member. The functions depend on t alone
 * and do not clamp it, so callers keep it within 0 and 1. Elastic and Back curves leave that range
 * on their way, which the receiver of the value must bear.
 */
namespace Korva.Utilites;

/// <summary>Curves from 0 to 1, in single precision. They shape every move of the game.</summary>
public static class Easing
{
    public enum Ease
    {
        Linear, EaseInOut,
        EaseInQuad, EaseOutQuad, EaseInOutQuad,
        EaseInCubic, EaseOutCubic, EaseInOutCubic,
        EaseInQuart, EaseOutQuart, EaseInOutQuart,
        EaseInQuint, EaseOutQuint, EaseInOutQuint,
        EaseInSine, EaseOutSine, EaseInOutSine,
        EaseInExpo, EaseOutExpo, EaseInOutExpo,
        EaseInCirc, EaseOutCirc, EaseInOutCirc,
        EaseInElastic, EaseOutElastic, EaseInOutElastic,
        EaseInBack, EaseOutBack, EaseInOutBack,
        EaseInBounce, EaseOutBounce, EaseInOutBounce,
        /// <summary>
        /// Stands one past the last curve, so as an index it falls outside the table and EaseTween
        /// gives 0 for it.
        /// </summary>
        ALL,
    }

    const float Tau = MathF.Tau, HalfPi = MathF.PI / 2f;
    const float Overshoot = 1.70158f, InOutOvershoot = Overshoot * 1.525f;
    const float Period = .3f, InOutPeriod = .45f;

    /// <summary>
    /// Must keep the order of Ease: entry and member are matched by position alone, so a curve
    /// added to only one list shifts those after it.
    /// </summary>
    static readonly Func<float, float>[] curves =
    [
        Linear, EaseInOut,
        EaseInQuad, EaseOutQuad, EaseInOutQuad,
        EaseInCubic, EaseOutCubic, EaseInOutCubic,
        EaseInQuart, EaseOutQuart, EaseInOutQuart,
        EaseInQuint, EaseOutQuint, EaseInOutQuint,
        EaseInSine, EaseOutSine, EaseInOutSine,
        EaseInExpo, EaseOutExpo, EaseInOutExpo,
        EaseInCirc, EaseOutCirc, EaseInOutCirc,
        EaseInElastic, EaseOutElastic, EaseInOutElastic,
        EaseInBack, EaseOutBack, EaseInOutBack,
        EaseInBounce, EaseOutBounce, EaseInOutBounce,
    ];

    /// <summary>The value of a curve; 0 for an unknown one.</summary>
    public static float EaseTween(Ease ease, float t) => (uint)ease < (uint)curves.Length ? curves[(int)ease](t) : 0f;

    public static float Linear(float t) => t;

    /// <summary>
    /// The speed is 1 - cos(Tau * t), which is 0 at both ends and 2 in the middle.
    /// </summary>
    public static float EaseInOut(float t) => t - MathF.Sin(Tau * t) / Tau;

    public static float EaseInQuad(float t) => t * t;
    public static float EaseOutQuad(float t) => -t * (t - 2f);
    /// <summary>
    /// InOut drops the sign of its power, so even and odd powers share one formula: t = .75 gives 1
    /// - .25 / 2 = .875 here and 1 - .125 / 2 = .9375 for the cubic.
    /// </summary>
    public static float EaseInOutQuad(float t) => InOut(t, 2);

    public static float EaseInCubic(float t) => t * t * t;
    public static float EaseOutCubic(float t) => Power(t - 1f, 3) + 1f;
    public static float EaseInOutCubic(float t) => InOut(t, 3);

    public static float EaseInQuart(float t) => Power(t, 4);
    /// <summary>
    /// An even power loses the minus sign of t - 1, so it is subtracted from 1; the odd powers keep
    /// the sign and are added.
    /// </summary>
    public static float EaseOutQuart(float t) => 1f - Power(t - 1f, 4);
    public static float EaseInOutQuart(float t) => InOut(t, 4);

    public static float EaseInQuint(float t) => Power(t, 5);
    public static float EaseOutQuint(float t) => Power(t - 1f, 5) + 1f;
    public static float EaseInOutQuint(float t) => InOut(t, 5);

    public static float EaseInSine(float t) => 1f - MathF.Cos(t * HalfPi);
    public static float EaseOutSine(float t) => MathF.Sin(t * HalfPi);
    public static float EaseInOutSine(float t) => -(MathF.Cos(MathF.PI * t) - 1f) / 2f;

    /// <summary>
    /// The power alone would give 2^-10, about .001, at t = 0, so the start is set to 0 by hand.
    /// </summary>
    public static float EaseInExpo(float t) => t == 0f ? 0f : MathF.Pow(2f, 10f * (t - 1f));
    public static float EaseOutExpo(float t) => t == 1f ? 1f : 1f - MathF.Pow(2f, -10f * t);
    public static float EaseInOutExpo(float t) => t switch
    {
        0f or 1f => t,
        < .5f => MathF.Pow(2f, 10f * (2f * t - 1f)) / 2f,
        _ => (2f - MathF.Pow(2f, -10f * (2f * t - 1f))) / 2f,
    };

    /// <summary>
    /// Beyond t = 1 the root is taken of a negative number and the result is NaN.
    /// </summary>
    public static float EaseInCirc(float t) => 1f - MathF.Sqrt(1f - t * t);
    public static float EaseOutCirc(float t) => MathF.Sqrt(1f - (t - 1f) * (t - 1f));
    public static float EaseInOutCirc(float t) => 2f * t < 1f
        ? (1f - MathF.Sqrt(1f - 4f * t * t)) / 2f
        : (MathF.Sqrt(1f - Power(2f * t - 2f, 2)) + 1f) / 2f;

    public static float EaseInElastic(float t) => t is 0f or 1f ? t
        : MathF.Pow(2f, 10f * (t - 1f)) * MathF.Sin(-Tau * ((t - 1f) / Period - .25f));
    public static float EaseOutElastic(float t) => t is 0f or 1f ? t
        : MathF.Pow(2f, -10f * t) * MathF.Sin(Tau * (t / Period - .25f)) + 1f;
    public static float EaseInOutElastic(float t)
    {
        if (t is 0f or 1f) return t;
        var v = 2f * t - 1f;
        // v runs from -1 to 1. At v = 0 the wave is -1, so both halves meet at .5.
        var wave = MathF.Sin(Tau * (v / InOutPeriod - .25f));
        return v < 0f ? -.5f * MathF.Pow(2f, 10f * v) * wave : .5f * MathF.Pow(2f, -10f * v) * wave + 1f;
    }

    /// <summary>
    /// Stays below 0 until t is about .63 and reaches its lowest point, about -.1, near t = .42.
    /// </summary>
    public static float EaseInBack(float t) => t * t * ((Overshoot + 1f) * t - Overshoot);
    public static float EaseOutBack(float t) => Power(t - 1f, 2) * ((Overshoot + 1f) * (t - 1f) + Overshoot) + 1f;
    public static float EaseInOutBack(float t)
    {
        var u = 2f * t;
        return u < 1f
            ? u * u * ((InOutOvershoot + 1f) * u - InOutOvershoot) / 2f
            : (Power(u - 2f, 2) * ((InOutOvershoot + 1f) * (u - 2f) + InOutOvershoot) + 2f) / 2f;
    }

    public static float EaseInBounce(float t) => 1f - EaseOutBounce(1f - t);
    /// <summary>
    /// Four arcs of one parabola that meet at 1. The second dips to .75 at t = 1.5 / 2.75 and is
    /// back at .5 * .5 + .75 = 1 when t = 2 / 2.75.
    /// </summary>
    public static float EaseOutBounce(float t) => t switch
    {
        < 1f / 2.75f => 7.5625f * t * t,
        < 2f / 2.75f => 7.5625f * Power(t - 1.5f / 2.75f, 2) + .75f,
        < 2.5f / 2.75f => 7.5625f * Power(t - 2.25f / 2.75f, 2) + .9375f,
        _ => 7.5625f * Power(t - 2.625f / 2.75f, 2) + .984375f,
    };
    public static float EaseInOutBounce(float t) =>
        t < .5f ? (1f - EaseOutBounce(1f - 2f * t)) / 2f : EaseOutBounce(2f * t - 1f) / 2f + .5f;

    /// <summary>Leans back a little on its way.</summary>
    public static float EaseInQustom(float t) => t + MathF.Sin(-MathF.PI * t) * t / 6f; // sic

    /// <summary>The speed of <see cref="EaseInOutSine"/>.</summary>
    public static float EaseInOutSineD(float t) => MathF.Sin(MathF.PI * t) * HalfPi;

    // Speeds up over the first half and slows down over the second.
    static float InOut(float t, int power) => 2f * t < 1f
        ? Power(2f * t, power) / 2f
        : 1f - MathF.Abs(Power(2f * t - 2f, power)) / 2f;

    /// <summary>
    /// Multiplies power - 1 times and keeps the sign of t for odd powers; power must be at least 1.
    /// </summary>
    static float Power(float t, int power)
    {
        var result = t;
        while (--power > 0) result *= t;
        return result;
    }
}

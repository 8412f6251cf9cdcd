namespace Mirelune.Stage;

/// <summary>How a movement spends its time: from 0 to 1, some of them a little beyond on the way.</summary>
public enum Ease { Linear, In, Out, InOut, Back, BackIn, Bounce, Elastic, Hold }

public static class Easing
{
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.In => t * t,
        Ease.Out => 1f - (1f - t) * (1f - t),
        Ease.InOut => t * t * (3f - 2f * t),
        Ease.BackIn => t * t * (2.7f * t - 1.7f),
        Ease.Back => 1f - Ease.BackIn.At(1f - t),
        Ease.Bounce => Bounce(t),
        Ease.Elastic => t is <= 0f or >= 1f ? t : 1f - MathF.Pow(2f, -10f * t) * MathF.Cos(t * MathF.Tau * 3f),
        Ease.Hold => t < 1f ? 0f : 1f,
        _ => t,
    };

    // A ball that falls onto 1 and jumps three times, each time half as long.
    static float Bounce(float t)
    {
        var (middle, half) = (0f, 4f / 11f);
        while (t > middle + half)
        {
            middle += half * 1.5f;
            half /= 2f;
            if (half < .04f) return 1f;
        }
        var off = (t - middle) / (4f / 11f);
        return off * off + 1f - half * half / (16f / 121f);
    }
}

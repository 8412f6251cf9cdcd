namespace Mirelune.Sound;

/// <summary>The last touch: no rumble, the wanted loudness, no peak above -1 dB.</summary>
public static class Master
{
    const float Ceiling = 0.891f;

    /// <param name="air">How much is added above 2.6 kHz; music played softly needs some.</param>
    /// <returns>How far the loudest peak had to be held back, in dB.</returns>
    public static double Finish(Clip clip, double lufs, bool loop, float air)
    {
        Settle(clip.Left, loop, air);
        Settle(clip.Right, loop, air);
        double now = loop ? Loudness.Integrated(clip) : Loudness.Momentary(clip);
        clip.Scale((float)Math.Pow(10, (lufs - now) / 20));
        float peak = clip.Peak();
        if (peak > Ceiling) Hold(clip, loop);
        return Math.Max(0, 20 * Math.Log10(peak / Ceiling));
    }

    /// <summary>
    /// Takes away what lies below hearing and lifts the heights a little.
    /// A loop is run through twice, so that its seam stays whole.
    /// </summary>
    static void Settle(Span<float> side, bool loop, float air)
    {
        Filter low = new(24), high = new(2600, 0.6f);
        for (int turn = loop ? 0 : 1; turn < 2; turn++)
            foreach (ref float x in side)
            {
                low.Step(x);
                high.Step(low.High);
                if (turn == 1) x = low.High + air * high.High;
            }
    }

    /// <summary>Turns down smoothly round every peak above the ceiling, a few milliseconds ahead of it.</summary>
    static void Hold(Clip clip, bool loop)
    {
        int n = clip.Length, ahead = Math.Min(n / 2, Clip.Samples(0.006));
        var need = new float[n];
        for (int i = 0; i < n; i++)
            need[i] = Math.Min(1, Ceiling / Math.Max(1e-9f, Math.Max(Math.Abs(clip.Left[i]), Math.Abs(clip.Right[i]))));

        int Wrap(int i) => loop ? (i + n) % n : Math.Clamp(i, 0, n - 1);
        var lowest = new float[n];
        // places within reach, in the order of their gains; the first is the lowest
        var window = new int[n + 2 * ahead];
        int first = 0, end = 0;
        for (int i = -ahead; i < n + ahead; i++)
        {
            while (end > first && need[Wrap(window[end - 1])] >= need[Wrap(i)]) end--;
            window[end++] = i;
            while (window[first] < i - 2 * ahead) first++;
            if (i >= ahead) lowest[i - ahead] = need[Wrap(window[first])];
        }
        double sum = 0;
        for (int i = -ahead; i <= ahead; i++) sum += lowest[Wrap(i)];
        for (int i = 0; i < n; i++)
        {
            float g = (float)(sum / (2 * ahead + 1));
            clip.Left[i] *= g;
            clip.Right[i] *= g;
            sum += lowest[Wrap(i + ahead + 1)] - lowest[Wrap(i - ahead)];
        }
    }
}

namespace Mirelune.Stage;

/// <summary>
/// Adds up all that sounds, on the sound card's own thread. It never waits and allocates nothing, but stops during garbage collections, so the card
/// must have enough to play meanwhile. Loudness always changes gradually.
/// </summary>
sealed class Mixer(TimeProvider clock)
{
    public const int Rate = 44100, Channels = 2;

    const int MostVoices = 32;
    const float Loud = .7f; // peaks above this are compressed, so that many sounds at once don't distort

    readonly Lock gate = new();
    volatile Voice[] voices = [];
    volatile bool paused;
    float open = 1f;
    long pass;

    /// <summary>Everything fades out and stands still where it is.</summary>
    public bool Paused { get => paused; set => paused = value; }

    /// <summary>false when there are too many already.</summary>
    public bool Add(Voice voice)
    {
        lock (gate)
        {
            var there = Array.FindAll(voices, static v => !v.Done);
            if (there.Length >= MostVoices) return false;
            voice.Asked = clock.GetTimestamp();
            voices = [.. there, voice];
            return true;
        }
    }

    /// <summary>The next part of what the player hears: left and right in turn.</summary>
    public void Mix(Span<float> sum)
    {
        sum.Clear();
        var goal = paused ? 0f : 1f;
        if (goal == 0f && open == 0f) return;

        pass++;
        var now = clock.GetTimestamp();
        foreach (var voice in voices)
            if (!voice.Done) voice.AddTo(voice is { Begins: true, Series: { } series } ? sum[Delay(series, voice.Asked, now, sum.Length)..] : sum, pass);
        for (var i = 0; i < sum.Length; i++)
        {
            if (i % Channels == 0) open = Glide(open, goal);
            sum[i] = Bend(sum[i] * open);
        }
    }

    // The card asks for many milliseconds at a time. If all sounds began when it does, those of a series would limp.
    int Delay(Series series, long asked, long now, int most)
    {
        var waited = clock.GetElapsedTime(asked, now).TotalSeconds;
        if (clock.GetElapsedTime(series.Last, asked).TotalSeconds > Series.Pause) series.Wait = 0d;
        series.Last = asked;
        series.Wait = Math.Min(Math.Max(series.Wait, waited), (double)most / Channels / Rate);
        return Math.Clamp((int)((series.Wait - waited) * Rate) * Channels, 0, most);
    }

    /// <summary>One sample's step towards a loudness: all but there after 20 ms, which is quick to the ear and still no click.</summary>
    public static float Glide(float now, float goal) => MathF.Abs(goal - now) < .0003f ? goal : now + (goal - now) * .005f;

    static float Bend(float sample)
    {
        var size = MathF.Abs(sample);
        return size <= Loud ? sample : MathF.CopySign(Loud + (1f - Loud) * MathF.Tanh((size - Loud) / (1f - Loud)), sample);
    }
}

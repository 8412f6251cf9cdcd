namespace Mirelune.Stage;

/// <summary>
/// One sound on its way from its file to the card. The decoding thread writes samples, the card's thread reads them; the game only
/// says how loud it is and when it ends.
/// </summary>
/// <param name="start">Shared by sounds that begin in one moment; none = at once.</param>
/// <param name="series">Shared by all of one name; none = it is heard as early as possible.</param>
sealed class Voice(float gain, Start? start = null, Series? series = null) : IVoice
{
    volatile float[] samples = [];
    volatile bool complete, stopped, done;
    volatile float goal = gain;
    float level = gain;
    long written, read;

    public bool Done => done;

    /// <summary>How many samples have gone to the card.</summary>
    public long Heard => Volatile.Read(ref read);

    /// <summary>When it was asked for, by the mixer's clock.</summary>
    public long Asked { get; set; }

    public Series? Series => series;

    /// <summary>Its first samples are next.</summary>
    public bool Begins => read == 0 && Volatile.Read(ref written) > 0;

    public void SetGain(float gain) => goal = gain;

    public void Stop() => stopped = true;

    /// <summary>Plays samples that lie ready as a whole.</summary>
    public void Play(float[] all) => Play(all, all.Length);

    /// <summary>Plays samples of which only the first are ready; called again whenever there are more.</summary>
    public void Play(float[] all, int ready)
    {
        samples = all;
        var isFirst = written == 0;
        Volatile.Write(ref written, ready);
        complete = ready == all.Length;
        if (isFirst) start?.Ready();
    }

    /// <summary>Prepares for samples that come piece by piece.</summary>
    public void Open(int room) => samples = new float[room];

    /// <summary>How many more samples <see cref="Put"/> takes now.</summary>
    public int Room => samples.Length - (int)(written - Heard);

    public void Put(ReadOnlySpan<float> part)
    {
        var at = (int)(written % samples.Length);
        var first = Math.Min(part.Length, samples.Length - at);
        part[..first].CopyTo(samples.AsSpan(at));
        part[first..].CopyTo(samples);
        Volatile.Write(ref written, written + part.Length);
        if (written == part.Length) start?.Ready();
    }

    /// <summary>Nothing will come of it: its file can't be read.</summary>
    public void GiveUp()
    {
        done = true;
        if (written == 0) start?.Ready();
    }

    /// <param name="pass">Counts how often the card has asked.</param>
    public void AddTo(Span<float> sum, long pass)
    {
        if (start is not null && !start.HasBegun(pass)) return;
        var last = complete; // read before the count, which is then the final one
        var count = (int)Math.Min(sum.Length, Volatile.Read(ref written) - read);
        var (from, to) = (samples, stopped ? 0f : goal);
        var at = from.Length == 0 ? 0 : (int)(read % from.Length);
        for (var i = 0; i < count; i += Mixer.Channels)
        {
            level = Mixer.Glide(level, to);
            sum[i] += from[at] * level;
            sum[i + 1] += from[at + 1] * level;
            if ((at += Mixer.Channels) == from.Length) at = 0;
        }
        Volatile.Write(ref read, read + count);
        if ((stopped && (level == 0f || count == 0)) || (last && read == written)) done = true;
    }
}

/// <summary>Sounds that follow each other quickly, such as falling coins, keep their distance. What the player does in between is heard at once.</summary>
sealed class Series
{
    public const double Pause = .25; // seconds; after a longer one another series begins

    /// <summary>When the last of them was asked for, and how many seconds later they are heard.</summary>
    public long Last;
    public double Wait;
}

/// <summary>Lets sounds begin together, when the last of them is ready: the layers of one piece must stay in step.</summary>
sealed class Start
{
    int awaited = 1; // the caller, until all sounds are added
    long first = long.MaxValue;

    public void Await() => Interlocked.Increment(ref awaited);

    public void Ready() => Interlocked.Decrement(ref awaited);

    // from the next pass on: some of them may have been asked in this one already
    public bool HasBegun(long pass)
    {
        if (first == long.MaxValue && Volatile.Read(ref awaited) == 0) first = pass + 1;
        return pass >= first;
    }
}

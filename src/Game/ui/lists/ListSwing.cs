namespace Korva.WrapContent;

/// <summary>
/// How far a list has been moved from its beginning, and what moves it: the finger, its own swing, and calls that ask for a place.
/// The owner says how much there is and how much of it is seen, and places its views by <see cref="Way"/>.
/// </summary>
public sealed class ListSwing
{
    const float ReturnTime = .25f; // seconds
    const float PulledBack = .775f; // what a drag loses when the list gives way no farther
    const float LeastFlick = 9f, StillSample = 3f, Stopped = .1f, Glide = .95f; // units a frame, and what is left of them after one
    const float FramesPerSecond = 60f;

    sealed class ListMove : WaitMove
    {
        public float from, to;
        public Easing.Ease ease;
    }

    ListMove? move;
    float velocity, samplesSum, lastSample, sampleBefore;
    int samples;

    public float Way { get; private set; }

    /// <summary>All that there is, and what is seen at once.</summary>
    public float Total, Seen;

    /// <summary>How far it can be pulled past an end.</summary>
    public float Give;

    /// <summary>What doesn't fit into view.</summary>
    public float Hidden => Math.Max(Total - Seen, 0f);

    /// <summary>How far it has been pulled past an end; 0 within.</summary>
    public float Over => Way < 0f ? Way : Math.Max(Way - Hidden, 0f);

    /// <summary>Somebody has asked for a place, and it isn't there yet.</summary>
    public bool IsOnItsWay => move is not null;

    /// <param name="step">Positive moves on.</param>
    public void Drag(float step)
    {
        velocity = 0f;
        move = null; // the finger leads
        step = Math.Clamp(step, -Seen / 4f, Seen / 4f);
        if (Give > 1f) step *= 1f - PulledBack * Math.Min(MathF.Abs(Over) / Give, 1f);
        Way = Total < Seen ? 0f : Math.Clamp(Way + step, -Give, Hidden + Give);
        if (Over != 0f) (samples, samplesSum) = (0, 0f); // it won't fly on from there
        samples++;
        samplesSum += step;
        (sampleBefore, lastSample) = (lastSample, step);
    }

    public void Release()
    {
        velocity = Over == 0f ? Flick() : 0f;
        (samples, samplesSum) = (0, 0f);
        if (Over != 0f) GoTo(Way - Over, ReturnTime, 0f, Easing.Ease.EaseOutSine);
    }

    public void Wheel(float step)
    {
        Stop();
        move = null;
        Way = Math.Clamp(Way + step, 0f, Hidden);
    }

    /// <summary>A finger has landed: it glides no farther.</summary>
    public void Stop() => velocity = 0f;

    public void GoTo(float way, float tmMove, float tmWait, Easing.Ease ease = Easing.Ease.Linear) =>
        move = new() { from = Way, to = Math.Clamp(way, 0f, Hidden), tm_move = tmMove, tm_wait = tmWait, ease = ease };

    /// <summary>Back at the beginning, at rest.</summary>
    public void Reset() => (Way, velocity, move) = (0f, 0f, null);

    /// <summary>After there has become less of it.</summary>
    public void KeepWithin() => Way = Math.Clamp(Way, 0f, Hidden);

    /// <returns>Whether it has moved.</returns>
    public bool Run(float dt)
    {
        var before = Way;
        RunGlide(dt);
        if (move is { } asked && asked.Run(dt))
        {
            Way = asked.IsOver ? asked.to : float.Lerp(asked.from, asked.to, Easing.EaseTween(asked.ease, asked.Share));
            if (asked.IsOver) move = null;
        }
        return Way != before;
    }

    // Halfway between the last step and the mean of all: neither a stumble at the end nor a slow beginning decides alone.
    float Flick()
    {
        if (samples == 0 || Total < Seen) return 0f;
        var speed = lastSample + (samplesSum / samples - lastSample) * .5f;
        var rests = samples >= 3 && MathF.Abs(lastSample) < StillSample && MathF.Abs(sampleBefore) < StillSample;
        return rests || MathF.Abs(speed) < LeastFlick ? 0f : speed;
    }

    void RunGlide(float dt)
    {
        if (MathF.Abs(velocity) < Stopped) return;
        var frames = dt * FramesPerSecond;
        var to = Way + velocity * frames;
        velocity = to >= 0f && to <= Hidden ? velocity * MathF.Pow(Glide, frames) : 0f;
        Way = Math.Clamp(to, 0f, Hidden);
    }
}

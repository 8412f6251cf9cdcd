namespace Korva.WrapContent;

/// <summary>What moves a list: the finger, its own swing, and whoever asks for a record.</summary>
public sealed partial class BaseChildSystem<T, M>
{
    const float ReturnTime = .25f; // seconds
    const float PulledBack = .775f; // what a drag loses when the list gives way no farther
    const float LeastFlick = 9f, StillSample = 3f, Stopped = .1f, Glide = .95f; // units a frame, and what is left of them after one
    const float FramesPerSecond = 60f;

    sealed class ListMove : WaitMove
    {
        public float from, to;
    }

    ListMove? scroll_move, lastic_move;
    float velocity, samples_sum, last_sample, sample_before;
    int samples;

    public void OnDrag(Vector2 delta)
    {
        if (!is_view_items_ready) return;
        velocity = 0f;
        scroll_move = lastic_move = null; // the finger leads
        var step = CheckDeltaScrollVal((IsUpright ? delta.Y : delta.X) * Sign);
        var give = CanGiveWay ? config.lastic_delta : 0f;
        MoveTo(total_size < content_size ? 0f : Math.Clamp(way + step, -give, Hidden + give));
        if (GetLasticDelta() != 0f) (samples, samples_sum) = (0, 0f); // it won't fly on from there
        samples++;
        samples_sum += step;
        (sample_before, last_sample) = (last_sample, step);
    }

    public void OnEndDrag()
    {
        velocity = GetVelocity();
        (samples, samples_sum) = (0, 0f);
        var over = GetLasticDelta();
        if (over == 0f) return;
        velocity = 0f;
        lastic_move = new() { from = way, to = way - over, tm_move = ReturnTime };
    }

    /// <param name="step">Positive moves on.</param>
    public void OnWheel(float step)
    {
        StopInertia();
        scroll_move = lastic_move = null;
        MoveTo(Math.Clamp(way + step, 0f, Hidden));
    }

    public void StopInertia() => velocity = 0f;

    public void ScrollTo(int index, float tm_move, float tm_wait) =>
        scroll_move = new() { from = way, to = GetScrollValForIndex(index), tm_move = tm_move, tm_wait = tm_wait };

    // A list that begins below or on the left leaves room for what came before the record.
    float GetScrollValForIndex(int index)
    {
        if (data_arr.Count == 0) return 0f;
        index = Math.Clamp(index, 0, data_arr.Count - 1);
        return start_arr.Items[index] - (CanGiveWay ? (content_size / 2f + size_arr.Items[index]) / 2f : 0f);
    }

    bool CanGiveWay => config.direction is Direction.bottom or Direction.left;

    /// <summary>How far it has been pulled past an end; 0 within.</summary>
    float GetLasticDelta() => way < 0f ? way : Math.Max(way - Hidden, 0f);

    float CheckDeltaScrollVal(float step)
    {
        step = Math.Clamp(step, -content_size / 4f, content_size / 4f);
        if (config.lastic_delta <= 1f) return step;
        return step * (1f - PulledBack * Math.Min(MathF.Abs(GetLasticDelta()) / config.lastic_delta, 1f));
    }

    // Halfway between the last step and the mean of all: neither a stumble at the end nor a slow beginning decides alone.
    float GetVelocity()
    {
        if (samples == 0 || total_size < content_size) return 0f;
        var speed = last_sample + (samples_sum / samples - last_sample) * .5f;
        var rests = samples >= 3 && MathF.Abs(last_sample) < StillSample && MathF.Abs(sample_before) < StillSample;
        return rests || MathF.Abs(speed) < LeastFlick ? 0f : speed;
    }

    void OnIneria(float dt) // sic: given name
    {
        if (MathF.Abs(velocity) < Stopped) return;
        var frames = dt * FramesPerSecond;
        var to = way + velocity * frames;
        velocity = to >= 0f && to <= Hidden ? velocity * MathF.Pow(Glide, frames) : 0f;
        MoveTo(Math.Clamp(to, 0f, Hidden));
    }

    void RunScrollMove(float dt)
    {
        if (scroll_move is not { } move || !move.Run(dt)) return;
        MoveTo(Math.Clamp(float.Lerp(move.from, move.to, Math.Min(move.Share, 1f)), 0f, Hidden));
        if (move.IsOver) scroll_move = null;
    }

    void RunLasticMove(float dt)
    {
        if (lastic_move is not { } move || !move.Run(dt)) return;
        MoveTo(move.IsOver ? move.to : float.Lerp(move.from, move.to, Easing.EaseOutSine(move.Share)));
        if (move.IsOver) lastic_move = null;
    }
}

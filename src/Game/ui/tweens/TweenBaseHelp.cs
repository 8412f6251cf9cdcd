/*
 * Ties a tween to the time its node is shown. Enabling leads through Begin, at once or after a
 * wait, to StartTween, which calls the subclass's Create and applies the settings; disabling kills
 * both the tween and the wait. Only their ids are kept between the calls.
 */
namespace Korva.Utilites;

/// <summary>Starts a tween of its own node whenever the node is shown.</summary>
public abstract class TweenBaseHelp : Behaviour
{
    public Vector3 from, to;
    /// <summary>
    /// startDelay passes once, before the tween is made; delay belongs to the tween and passes
    /// again before every loop.
    /// </summary>
    public float time = 1f, startDelay, delay;
    public Easing.Ease ease;
    public bool loop;
    public LoopType loopType;

    uint tween, wait;

    protected override void OnEnable() => Begin();

    protected override void OnDisable() => End();

    public void RestartTween()
    {
        // Create does not ask for a take-over, so without this two tweens would drive the node.
        End();
        Begin();
    }

    protected abstract TweenBaseComponent Create(TweenMgr tweens);

    protected virtual void StartTween()
    {
        var made = Create(tweenMgr).SetEase(ease);
        if (delay > .001f) made.SetDelay(delay);
        if (loop) made.SetLoop(loopType, -1);
        tween = made.id;
    }

    void Begin()
    {
        // With Node as owner, the wait starts nothing once the node is gone.
        if (startDelay > 0f) wait = tweenMgr.Wait(startDelay, Node, StartTween).id;
        else StartTween();
    }

    void End()
    {
        tweenMgr.Kill(tween);
        tweenMgr.Kill(wait);
    }
}

public sealed class TweenPosHelp : TweenBaseHelp
{
    protected override TweenBaseComponent Create(TweenMgr tweens) => tweens.Move(Node, from, to, time);
}

public sealed class TweenRotateHelp : TweenBaseHelp
{
    protected override TweenBaseComponent Create(TweenMgr tweens) => tweens.Rotate(Node, from, to, time);
}

public sealed class TweenScaleHelp : TweenBaseHelp
{
    /// <summary>
    /// A default vector is zero and would shrink the node to nothing.
    /// </summary>
    public TweenScaleHelp() => from = to = Vector3.One;

    protected override TweenBaseComponent Create(TweenMgr tweens) => tweens.Scale(Node, from, to, time);
}

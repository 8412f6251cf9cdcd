/*
 * Holds the records that turn the progress of a tween into a visible value. The base class's
 * OnMove calls MoveValue during a play and SetEndValue at its end; the target class checks that
 * the element still exists and passes these on to Apply and Finish. The vector and alpha classes
 * do the arithmetic there and leave only Set to their subclasses. The colour kind has no target
 * and reports to a callback instead.
 */
namespace Korva.Utilites;

/// <summary>A tween that drives an element of the scene; it goes on without effect when the element is gone.</summary>
public abstract class TweenTargetComponent<TTarget> : TweenBaseComponent where TTarget : class
{
    internal TTarget? target;

    public override bool IsRemoved() => !Existence.IsThere(target);

    public override void MoveValue(float deltaTime)
    {
        // The check comes first because a reference can outlive its scene element; the pattern
        // then only rules out null.
        if (!IsRemoved() && this.target is { } target) Apply(target, Eased);
    }

    public override void SetEndValue()
    {
        if (!IsRemoved() && this.target is { } target) Finish(target);
    }

    /// <summary>
    /// Lets go of the element as well as the sequence, so a removed record does not keep it alive.
    /// </summary>
    public override void BeforeRemove()
    {
        base.BeforeRemove();
        target = null;
    }

    /// <param name="share">0 at the start, 1 at the end; curves may go beyond both.</param>
    protected abstract void Apply(TTarget target, float share);

    protected virtual void Finish(TTarget target) => Apply(target, 1f);
}

/// <summary>The kinds that lead from one point to another.</summary>
public abstract class TweenVectorComponent<TTarget> : TweenTargetComponent<TTarget> where TTarget : class
{
    public Vector3 frompos, topos;

    /// <summary>
    /// Called between two PingPong plays, after the end value is set. The curve itself is not
    /// reversed: an ease-in starts slowly on the way back too.
    /// </summary>
    public override void ChangeEndPoints() => (frompos, topos) = (topos, frompos);

    /// <summary>
    /// Not clamped: from 0 to 10, a share of 1.1 gives 11, which lets Back and Elastic curves
    /// overshoot.
    /// </summary>
    protected sealed override void Apply(TTarget target, float share) => Set(target, frompos + (topos - frompos) * share);

    /// <summary>
    /// Writes topos itself, so the end is exact and free of rounding from the sum above.
    /// </summary>
    protected sealed override void Finish(TTarget target) => Set(target, topos);

    protected abstract void Set(TTarget target, Vector3 value);
}

public sealed class TweenMoveComponent : TweenVectorComponent<Node>
{
    /// <summary>
    /// Decides in which space frompos and topos are read; the numbers are not converted when it
    /// changes.
    /// </summary>
    public bool isLocal = true;

    protected override void Set(Node target, Vector3 value)
    {
        if (isLocal) target.LocalPosition = value;
        else target.Position = value;
    }
}

public sealed class TweenRecMoveComponent : TweenVectorComponent<Rectangle>
{
    /// <summary>
    /// Judged by the node of the rectangle, which may be destroyed while the rectangle object can
    /// still be reached.
    /// </summary>
    public override bool IsRemoved() => target is null || target.Node.IsDestroyed;

    protected override void Set(Rectangle target, Vector3 value) => target.AnchoredPosition = new(value.X, value.Y);
}

public sealed class TweenScaleComponent : TweenVectorComponent<Node>
{
    public bool isLocal = true;

    protected override void Set(Node target, Vector3 value) => target.LocalScale = value;
}

public sealed class TweenRotateComponent : TweenVectorComponent<Node>
{
    /// <summary>
    /// Each angle is blended as a plain number: 350 to 10 runs down through 180, not up across 360.
    /// Give 370 as the end for the short way.
    /// </summary>
    protected override void Set(Node target, Vector3 value) => target.Angles = value;
}

/// <summary>The kinds that fade something; its colours stay.</summary>
public abstract class TweenAlphaComponent<TTarget> : TweenTargetComponent<TTarget> where TTarget : class
{
    public float fromAlpha, toAlpha;

    public override void ChangeEndPoints() => (fromAlpha, toAlpha) = (toAlpha, fromAlpha);

    /// <summary>
    /// Not clamped either, so a curve that overshoots hands Set an alpha outside the two ends.
    /// </summary>
    protected sealed override void Apply(TTarget target, float share) => Set(target, fromAlpha + (toAlpha - fromAlpha) * share);

    protected sealed override void Finish(TTarget target) => Set(target, toAlpha);

    protected abstract void Set(TTarget target, float alpha);
}

public sealed class TweenCGAlphaComponent : TweenAlphaComponent<Group>
{
    protected override void Set(Group target, float alpha) => target.Alpha = alpha;
}

public sealed class TweenSpriteAlphaComponent : TweenAlphaComponent<Sprite>
{
    protected override void Set(Sprite target, float alpha) => target.Alpha = alpha;
}

public sealed class TweenUIAlphaComponent : TweenAlphaComponent<Graphic>
{
    protected override void Set(Graphic target, float alpha) => target.Alpha = alpha;
}

/// <summary>Fades all pictures of a node and its parts.</summary>
public sealed class TweenVertexAlpha : TweenAlphaComponent<Node>
{
    protected override void Set(Node target, float alpha)
    {
        // Gives all pictures the same alpha, so differences between them are lost from the first
        // step on.
        foreach (var graphic in target.All<Graphic>()) graphic.Alpha = alpha;
    }
}

public sealed class TweenSliderComponent : TweenTargetComponent<Slider>
{
    public float fromValue, toValue;

    public override void ChangeEndPoints() => (fromValue, toValue) = (toValue, fromValue);

    protected override void Apply(Slider target, float share) => target.Value = fromValue + (toValue - fromValue) * share;

    protected override void Finish(Slider target) => target.Value = toValue;
}

/// <summary>Counts a whole number up or down in a label.</summary>
public sealed class TweenNumMoveComponent : TweenTargetComponent<Label>
{
    /// <summary>
    /// cur is the number last shown, tmp the one just worked out; comparing them tells whether the
    /// label must change.
    /// </summary>
    public int from, to, cur, tmp;
    public string templ = "";

    // A curve that overshoots must not show a number past the end.
    protected override void Apply(Label target, float share)
    {
        // Halves go to the even number: from 0 to 4, a share of .375 gives 1.5 and shows 2, and
        // .625 gives 2.5 and also shows 2.
        tmp = (int)MathF.Round(from + (to - from) * Math.Clamp(share, 0f, 1f), MidpointRounding.ToEven);
        if (tmp != cur) Show(target, tmp);
    }

    /// <summary>
    /// Skips the comparison with cur, so the end number is written in any case.
    /// </summary>
    protected override void Finish(Label target) => Show(target, to);

    public override void BeforeRemove()
    {
        base.BeforeRemove();
        templ = "";
    }

    void Show(Label target, int number)
    {
        cur = number;
        // Without a template the number is still kept in cur, but the label is left alone.
        if (templ.Length > 0) target.Text = string.Format(templ, cur);
    }
}

/// <summary>Fills a round picture in whole hundredths.</summary>
public sealed class TweenCircleComponent : TweenTargetComponent<Image>
{
    public int from, to, tmp, cur;

    public override void ChangeEndPoints() => (from, to) = (to, from);

    protected override void Apply(Image target, float share)
    {
        // Rounds up in both directions: 10.1 becomes 11 on the way up, and 89.9 becomes 90 on the
        // way down.
        tmp = (int)MathF.Ceiling(from + (to - from) * share);
        if (tmp == cur) return;
        cur = tmp;
        target.FillAmount = cur / 100f;
    }

    protected override void Finish(Image target) => target.FillAmount = to / 100f;
}

/// <summary>Has no element: the colour goes to its callback.</summary>
public sealed class TweenColorComponent : TweenBaseComponent
{
    public Color from, to, curval;
    /// <summary>
    /// Hides the field of the base class, which takes no colour. Code that holds the record as a
    /// TweenBaseComponent sees the other field.
    /// </summary>
    public new Action<Color>? updatecallback;

    public override void MoveValue(float deltaTime) => Tell(Color.Lerp(from, to, Eased));

    public override void SetEndValue() => Tell(to);

    public override void OnRemoveComp()
    {
        base.OnRemoveComp();
        // The base class clears only its own field of this name, so this one must be cleared here.
        updatecallback = null;
    }

    void Tell(Color color)
    {
        curval = color;
        // curval is kept up to date even when nobody listens or the owner is gone.
        if (callonupdate && (!checkgoonupdate || Existence.IsThere(gocallback))) updatecallback?.Invoke(color);
    }
}

/*
 * Slides its node's rectangle through tweenMgr, one tween at a time, from wherever it stands to
 * startPos or endPos. The state names the last goal, not an arrival, and SetState uses it to drop
 * repeated orders.
 */
namespace Korva.Utilites;

/// <summary>Slides a bar between its place in view and one outside.</summary>
public sealed class PanelTween : Behaviour
{
    public enum State { none, start, end }

    public Easing.Ease startMethod = Easing.Ease.EaseInBack, endMethod = Easing.Ease.EaseOutBack;
    public float startDuration = .4f, endDuration = .4f;
    public Vector2 startPos, endPos;

    uint tweenId;
    bool block;
    State state;

    Rectangle Rect => Node.MakeRect();

    public void MoveStart() => SetState(State.start);

    public void MoveEnd() => SetState(State.end);

    public void SetState(State newState)
    {
        // A repeat of the goal under way would restart the slide. The state begins as none, so the
        // first order for either side passes.
        if (newState != state && !block) Slide(newState);
    }

    /// <summary>Slides whatever the state, blocked or not.</summary>
    public void MoveStartCurrent() => Slide(State.start);

    public void MoveEndCurrent() => Slide(State.end);

    /// <summary>Puts the bar outside at once.</summary>
    public void SetEnd()
    {
        if (block) return;
        KillTween();
        Rect.AnchoredPosition = endPos;
        state = State.end;
    }

    /// <summary>
    /// Holds off SetState and SetEnd only; a slide already running goes on.
    /// </summary>
    public void Block() => block = true;

    public void UnBlock() => block = false;

    public void KillTween()
    {
        if (tweenId != 0) tweenMgr.Kill(tweenId);
        tweenId = 0;
    }

    void Slide(State to)
    {
        state = to;
        KillTween();
        var (target, time, ease) = to == State.start ? (startPos, startDuration, startMethod) : (endPos, endDuration, endMethod);
        // The id is kept so that the next slide can end this one; two tweens would pull at the
        // same position.
        tweenId = tweenMgr.RecMove(Rect, new(Rect.AnchoredPosition, 0f), new(target, 0f), time).SetEase(ease).id;
    }
}

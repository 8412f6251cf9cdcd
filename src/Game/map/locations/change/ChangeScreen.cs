using System.Collections;

/// <summary>A curtain of night covers the screen while one place is replaced by another.</summary>
public abstract class ChangeScreen : BaseWindow
{
    protected const float CurtainSeconds = .7f;

    Animator Anim => field ??= Part<Animator>("Body");

    // ---- how the screens differ; times in seconds ----

    /// <summary>Until the place behind the curtain may go.</summary>
    protected abstract float TmShowChild { get; }

    /// <summary>How long it still counts as an open window after the player may act in the new place.</summary>
    protected virtual float TmHideChild => .1f;

    protected abstract AnalyticTimerType Timer { get; }

    /// <summary>Lets go of the place behind the curtain.</summary>
    protected abstract void ReleaseLocation(uint id);

    /// <summary>Runs from when the new place is ready until the player may act there.</summary>
    protected abstract IEnumerator Leave();

    // ---- life ----

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        eventMgr.AddReceiver(Node, EventMsgType.LocationReady, (_, _) =>
        {
            soundMgr.SendWwiseEvent(WwiseName.exit_layout, 0);
            App.Routines.Start(Node, Leave());
        });
        soundMgr.SendWwiseEvent(WwiseName.enter_layout, 0);
    }

    protected override void OnShow()
    {
        canClose = false;
        Node.Active = true;
        OnAfterActive();
        Anim.SetTrigger("Open");
        tweenMgr.Wait(TmShowChild, Node, () => ReleaseLocation(locMgr.GetCurrentLocId()));
    }

    // The player may go on while the curtain is still opening.
    protected override void OnClose()
    {
        eventMgr.RemoveReceiver(Node);
        StartInteractive(false);
        tweenMgr.Wait(TmHideChild, null, () => wndMgr.DestroyWindow(wndId)); // not tied to the node, which may be gone a frame earlier
        Node.Destroy(Math.Max(CurtainSeconds, TmHideChild));
    }

    protected void OpenCurtain() => Anim.SetTrigger("Close");

    protected void End(Action tellPlace)
    {
        canClose = true;
        tellPlace();
        locMgr.StartAnalyticTimer(Timer);
        CloseWindow();
    }
}

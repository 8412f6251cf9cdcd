using System.Collections;

/// <summary>Night falls before the screen while one place leaves and another comes.</summary>
public abstract class ChangeScreen : BaseWindow
{
    protected const float CurtainSeconds = .7f;

    Animator Anim => field ??= Part<Animator>("Body");

    // ---- how the screens differ; times in seconds ----

    /// <summary>From the first moment until the place behind may go.</summary>
    protected abstract float TmShowChild { get; }

    /// <summary>How long it still counts as a window once the player has the new place.</summary>
    protected virtual float TmHideChild => .1f;

    protected abstract AnalyticTimerType Timer { get; }

    /// <summary>Lets the place go that stands behind the curtain.</summary>
    protected abstract void ReleaseLocation(uint id);

    /// <summary>From the new place being ready until the player has it.</summary>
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

    // The player may go on while the curtain still opens.
    protected override void OnClose()
    {
        eventMgr.RemoveReceiver(Node);
        StartInteractive(false);
        tweenMgr.Wait(TmHideChild, null, () => wndMgr.DestroyWindow(wndId)); // not the node's own wait: it may end a frame before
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

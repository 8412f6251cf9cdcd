using System.Collections;

/// <summary>Night falls before the screen while the map goes from one place to another.</summary>
public sealed class ChangeNight : BaseWindow
{
    const float tmShowChild = .4f, LastLook = .4f, CurtainSeconds = .7f;

    LocationMgr locMgr = null!;
    EventMgr eventMgr = null!;
    Animator anim = null!;

    public ChangeNight() => tmHide = .1f;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        locMgr = WorldModelLocator.Need<LocationMgr>();
        eventMgr = WorldModelLocator.Need<EventMgr>();
        anim = Part<Animator>("Body");
        eventMgr.AddReceiver(Node, EventMsgType.LocationReady, (_, _) => OnLocationReady());
        soundMgr.SendWwiseEvent(WwiseName.enter_layout, 0);
    }

    protected override void OnShow()
    {
        canClose = false;
        Node.Active = true;
        OnAfterActive();
        anim.SetTrigger("Open");
        tweenMgr.Wait(tmShowChild, Node, ReleaseLocation);
    }

    // The player may go on while the curtain still opens.
    protected override void OnClose()
    {
        eventMgr.RemoveReceiver(Node);
        StartInteractive(false);
        tweenMgr.Wait(tmHide, Node, () => wndMgr.DestroyWindow(wndId));
        Node.Destroy(CurtainSeconds);
    }

    void ReleaseLocation()
    {
        locMgr.UnloadLocationToNext(locMgr.GetCurrentLocId());
        locMgr.SetNextLocState(StartNextLocState.unloadcurloc, 0f);
    }

    void OnLocationReady()
    {
        soundMgr.SendWwiseEvent(WwiseName.exit_layout, 0);
        App.Routines.Start(Node, Leave());
    }

    IEnumerator Leave()
    {
        yield return new Seconds(LastLook);
        anim.SetTrigger("Close");
        canClose = true;
        locMgr.SetNextLocState(StartNextLocState.closechangescreen, 0f);
        locMgr.StartAnalyticTimer(AnalyticTimerType.Lobby);
        CloseWindow();
    }
}

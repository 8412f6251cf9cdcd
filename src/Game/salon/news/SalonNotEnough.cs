/// <summary>A word about missing crescents. It leaves by itself, or with a tap.</summary>
public sealed class SalonNotEnough : BaseWindow
{
    const float Darkness = .5f, FadeSeconds = .2f, ReadSeconds = .8f, StaySeconds = 3f;

    /// <summary>
    /// animComplete lets a tap through after .8 s, when there has been time to read.
    /// </summary>
    bool animComplete, closeInit;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        tweenMgr.UIAlpha(Part<Image>("backImage"), 0f, Darkness, FadeSeconds);
        tweenMgr.Wait(ReadSeconds, Node, () => animComplete = true);
        tweenMgr.Wait(StaySeconds, Node, Leave);
    }

    public void OnCloseClick()
    {
        if (animComplete) Leave();
    }

    public override void OnBackKey() => OnCloseClick();

    void Leave()
    {
        // A tap and the 3 s timer both end here. The first sets closeInit, so the fade and
        // CloseWindow aren't started again by the other.
        if (closeInit || canvasGroup is null) return;
        closeInit = true;
        tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 0f, FadeSeconds, checkObj: true).OnComplete(Node, CloseWindow);
    }
}

/// <summary>A word about missing crescents. It leaves by itself, or with a tap.</summary>
public sealed class SalonNotEnough : BaseWindow
{
    const float Darkness = .5f, FadeSeconds = .2f, ReadSeconds = .8f, StaySeconds = 3f;

    bool anim_complete, close_init;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        tweenMgr.UIAlpha(Part<Image>("backImage"), 0f, Darkness, FadeSeconds);
        tweenMgr.Wait(ReadSeconds, Node, () => anim_complete = true);
        tweenMgr.Wait(StaySeconds, Node, Leave);
    }

    public void OnCloseClick()
    {
        if (anim_complete) Leave();
    }

    public override void OnBackKey() => OnCloseClick();

    void Leave()
    {
        if (close_init || canvasGroup is null) return;
        close_init = true;
        tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 0f, FadeSeconds, checkobj: true).OnComplete(Node, CloseWindow);
    }
}

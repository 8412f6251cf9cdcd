/// <summary>Dims the screen and holds all touches back while the game waits for somebody. Only its owner can end it.</summary>
public sealed class LockScreen : BaseWindow
{
    const float Shade = .5f;
    const float Patience = .4f; // seconds; a short wait should not flash
    const float PhaseTime = .2f, Phase = 45f; // the moon turns through its phases

    Node Sign => field ??= Part("Sign");
    Node Wait => field ??= Part("Sign/Wait");
    float shown;

    protected override void OnShow()
    {
        StartInteractive(false);
        Node.Active = true;
        OnAfterActive();
        canClose = false;
        Sign.Active = false;
        shown = 0f;
        if (canvasGroup is null) return;
        canvasGroup.Interactable = canvasGroup.TakesTouches = true;
        tweenMgr.UIAlpha(Part<Image>("Dim"), 0f, Shade, tmShow, checkObj: true);
    }

    protected override void OnUpdate()
    {
        shown += App.Clock.RawDelta;
        Sign.Active = shown >= Patience;
        Wait.LocalAngle = -Phase * MathF.Floor(shown / PhaseTime);
    }

    protected override void OnClose()
    {
        StartInteractive(false);
        if (canvasGroup is null) return;
        canvasGroup.TakesTouches = true; // until it has faded: what the game has waited for may still be opening
        tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 0f, tmShow, checkObj: true).OnComplete(Node, End);
    }
}

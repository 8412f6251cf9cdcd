/// <summary>Good news of the salon. It fades in over the room, has its say, and leaves by itself.</summary>
public abstract class SalonNews : BaseWindow
{
    protected const float FadeSeconds = 0.25f;

    /// <summary>It stands before the player.</summary>
    protected virtual void OnShown() { }

    protected override void OnShow()
    {
        canClose = false;
        StartInteractive(false);
        Node.Active = true;
        OnAfterActive();
        if (canvasGroup is null) return;
        tweenMgr.CGAlpha(canvasGroup, 0f, 1f, FadeSeconds, checkobj: true).OnComplete(Node, () =>
        {
            GiveToPlayer();
            OnShown();
        });
    }

    protected override void CloseAction(Action onComplete)
    {
        StartInteractive(false);
        if (canvasGroup is not null) tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 0f, FadeSeconds, checkobj: true).OnComplete(Node, onComplete);
    }

    protected static Picture? GetSalonSprite(string name) => locMgr.GetCurrentLocObj<SalonLocation>()?.GetSprite(name);
}

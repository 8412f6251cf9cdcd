/// <summary>Good news about the salon. It fades in over the room and, once told, closes by itself.</summary>
public abstract class SalonNews : BaseWindow
{
    protected const float FadeSeconds = .25f;

    bool isMissing;

    /// <summary>All of it has been shown.</summary>
    protected abstract bool IsTold { get; }

    /// <summary>It has faded in.</summary>
    protected virtual void OnShown() { }

    public override bool BeforeCloseCheck() => IsTold || isMissing;

    protected override void OnShow()
    {
        canClose = false;
        StartInteractive(false);
        Node.Active = true;
        if (isMissing) // there is nothing to show
        {
            canClose = true;
            tweenMgr.Wait(0f, Node, CloseWindow);
            return;
        }
        OnAfterActive();
        if (canvasGroup is null) return;
        tweenMgr.CGAlpha(canvasGroup, 0f, 1f, FadeSeconds, checkObj: true).OnComplete(Node, () =>
        {
            GiveToPlayer();
            OnShown();
        });
    }

    protected override void CloseAction(Action onComplete)
    {
        StartInteractive(false);
        if (canvasGroup is not null) tweenMgr.CGAlpha(canvasGroup, canvasGroup.Alpha, 0f, FadeSeconds, checkObj: true).OnComplete(Node, onComplete);
    }

    /// <summary>Without this picture the news is skipped.</summary>
    protected Picture? GetSalonSprite(string name)
    {
        var picture = locMgr.GetCurrentLocObj<SalonLocation>()?.GetSprite(name);
        if (picture is not null) return picture;
        App.Log.Error($"{GetType().Name}: the salon has no picture \"{name}\"");
        isMissing = true;
        return null;
    }
}

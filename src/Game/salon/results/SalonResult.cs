/// <summary>The end of a reading: its title rises, and then the room goes back to how it was.</summary>
public abstract class SalonResult : BaseWindow
{
    const float Appears = .15f, RisesAfter = .95f, Rises = .5f, Height = 500f; // seconds; canvas units

    /// <summary>It has begun to leave.</summary>
    protected bool animComplete;

    protected static SalonLocation? Room => locMgr.GetCurrentLocObj<SalonLocation>();

    public override bool BeforeCloseCheck() => animComplete;

    protected override void OnAfterActive()
    {
        var title = Part<Label>("TextTitle");
        tweenMgr.UIAlpha(title, 0f, 1f, Appears);
        var place = new Vector3(title.Node.MakeRect().AnchoredPosition, 0f);
        tweenMgr.RecMove(title.Node.MakeRect(), place with { Y = place.Y - Height }, place, Rises).SetDelay(RisesAfter).SetEase(Easing.Ease.EaseInOut);
    }

    /// <summary>The room goes back to how it was. The window disappears at once and closes a little later.</summary>
    protected void Leave(float after)
    {
        animComplete = true;
        if (canvasGroup is { } all) tweenMgr.CGAlpha(all, 1f, 0f, Appears, checkObj: true);
        tweenMgr.Wait(after, Node, CloseWindow);
        if (Room is not { } room) return;
        room.EnableBlack(false);
        room.UnBlur();
        room.MoveLocFromPos();
        room.MovePersFromPos();
    }
}

namespace Korva.Utilites;

/// <summary>
/// Stands in for something outside the game, and is marked so. It answers exactly once, in the frame after the tap; closing it in any other way
/// answers with the first choice.
/// </summary>
public abstract class TestDialog<TChoice> : BaseWindow where TChoice : struct, Enum
{
    Action<TChoice>? answered;

    public void Ask(Action<TChoice> answered) => this.answered = answered;

    protected void Answer(TChoice choice)
    {
        if (answered is not { } tell) return;
        answered = null;
        App.Routines.InNextFrame(wndMgr, () => tell(choice));
        wndMgr.CloseWindow(wndId);
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (canvasGroup is { } group) group.TakesTouches = true; // nothing else can be bought through it while it opens
    }

    protected override void OnClose()
    {
        Answer(default);
        base.OnClose();
    }
}

/// <summary>A reading that can be left in the middle.</summary>
public interface ISeance
{
    /// <summary>The room returns to how it was before the guest sat down.</summary>
    void BeforeClose();
}

/// <summary>Asks whether to leave a guest in the middle of his story.</summary>
public sealed class SalonConfirmQuit : BaseWindow
{
    bool isPaid;

    /// <param name="isPaid">An answer has cost something, which is lost.</param>
    public void SetData(bool isPaid) => this.isPaid = isPaid;

    public override void Init(bool fistTime)
    {
        if (isPaid) Part<Label>("Text").Key = "ui_seancequit_paid";
    }

    public void OnYesClick()
    {
        if (!canClose) return;
        (wndMgr.GetWindowObj(wndMgr.GetPrewWndId(wndId)) as ISeance)?.BeforeClose();
        ClosePreviosWnd();
        CloseWindow();
    }

    public void OnNoClick() => CloseWindow();
}

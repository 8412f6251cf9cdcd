/// <summary>A reading that can be left in the middle.</summary>
public interface ISeance
{
    /// <summary>The room returns to how it was before the guest sat down.</summary>
    void BeforeClose();
}

/// <summary>Asks whether to leave a guest in the middle of his story.</summary>
public sealed class SalonConfirmQuit : BaseWindow
{
    bool is_paid;

    /// <param name="is_paid">An answer has cost something, which is lost.</param>
    public void SetData(bool is_paid) => this.is_paid = is_paid;

    public override void Init(bool fistTime)
    {
        if (is_paid) Part<Label>("Text").Key = "ui_seancequit_paid";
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

/// <summary>A reading that can be left in the middle.</summary>
public interface ISeance
{
    /// <summary>The room returns to how it was before the guest sat down.</summary>
    void BeforeClose();
}

/// <summary>Asks whether to leave a guest in the middle of his story.</summary>
public sealed class SalonConfirmQuit : BaseWindow
{
    public void OnYesClick()
    {
        if (!canClose) return;
        (wndMgr.GetWindowObj(wndMgr.GetPrewWndId(wndId)) as ISeance)?.BeforeClose();
        ClosePreviosWnd();
        CloseWindow();
    }

    public void OnNoClick() => CloseWindow();
}

/// <summary>Asks at the map whether to leave the game, and anywhere else when something would be lost.</summary>
public sealed class ConfirmQuit : BaseWindow
{
    const float Farewell = .3f; // seconds

    bool isLeaving, isOverAll;

    /// <summary>The text that tells what the player would lose by leaving now; none when it is nothing.</summary>
    public static string? Loss =>
        dataMgr.is_save_unwritten ? "ui_confirmquit_unwritten" :
        matchMgr.IsEntryAtStake() ? "ui_confirmquit_level" : null;

    /// <summary>Asks on top of everything that is open.</summary>
    public static void OpenOverAll() => wndMgr.CreateWindow<ConfirmQuit>(WndType.top_loading).isOverAll = true;

    public override void Init(bool fistTime)
    {
        isLeaving = false;
        Part("Dim").Active = isOverAll;
        Part<Label>("Text").Key = Loss ?? "ui_confirmquit_text";
    }

    /// <summary>The same as closing the program's window: everything is saved first.</summary>
    public void OnYesClick()
    {
        if (isLeaving) return;
        isLeaving = true;
        tweenMgr.Wait(Farewell, Node, App.Device.TellClosing);
    }

    public void OnNoClick() => CloseWindow();
}

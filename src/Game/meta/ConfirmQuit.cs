/// <summary>Asks at the map whether to leave the game.</summary>
public sealed class ConfirmQuit : BaseWindow
{
    const float Farewell = .3f; // seconds

    bool isLeaving;

    public override void Init(bool fistTime) => isLeaving = false;

    /// <summary>The same as closing the program's window: everything is saved first.</summary>
    public void OnYesClick()
    {
        if (isLeaving) return;
        isLeaving = true;
        tweenMgr.Wait(Farewell, Node, App.Device.TellClosing);
    }

    public void OnNoClick() => CloseWindow();
}

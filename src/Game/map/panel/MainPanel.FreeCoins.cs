// Free coins, from time to time.
public sealed partial class MainPanel
{
    Node FreeCoinsReady => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Active");
    Node FreeCoinsWait => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive");
    Label FreeCoinsTime => field ??= Part<Label>("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive/TextTimer");

    public void OnFeeCoins() // sic
    {
        if (dataMgr.GetTimeToFreeCoins() <= 0 && !IsLeaving) wndMgr.CreateWindow<FreeCoins>(WndType.window);
    }

    public void InitBtnFreeCoins()
    {
        var time = dataMgr.GetTimeToFreeCoins();
        (FreeCoinsReady.Active, FreeCoinsWait.Active) = (time <= 0, time > 0);
        if (time > 0) FreeCoinsTime.Text = LocalizationUtility.GetTimeLabel(time);
    }
}

// Free coins, from time to time.
public sealed partial class MainPanel
{
    Node FcActive => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Active");
    Node FcDisactive => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive");
    Label FcText => field ??= Part<Label>("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive/TextTimer");

    public void OnFeeCoins() // sic
    {
        if (dataMgr.GetTimeToFreeCoins() <= 0 && !IsLeaving) wndMgr.CreateWindow<FreeCoins>(WndType.window);
    }

    public void InitBtnFreeCoins()
    {
        var time = dataMgr.GetTimeToFreeCoins();
        (FcActive.Active, FcDisactive.Active) = (time <= 0, time > 0);
        if (time > 0) FcText.Text = LocalizationUtility.GetClockText(time);
    }
}

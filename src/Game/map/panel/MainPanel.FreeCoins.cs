// Free coins, from time to time.
public sealed partial class MainPanel
{
    Node fc_active => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Active");
    Node fc_disactive => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive");
    Label fc_text => field ??= Part<Label>("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive/TextTimer");

    public void OnFeeCoins() // sic
    {
        if (dataMgr.GetTimeToFreeCoins() <= 0 && !IsLeaving) wndMgr.CreateWindow<FreeCoins>(WndType.window);
    }

    public void InitBtnFreeCoins()
    {
        var time = dataMgr.GetTimeToFreeCoins();
        (fc_active.Active, fc_disactive.Active) = (time <= 0, time > 0);
        if (time > 0) fc_text.Text = LocalizationUtility.GetClockText(time);
    }
}

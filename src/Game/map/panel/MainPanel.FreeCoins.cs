// Free coins, from time to time.
public sealed partial class MainPanel
{
    Node fc_active => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Active");
    Node fc_disactive => field ??= Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive");
    Label fc_text => field ??= Part<Label>("BottomRight/Container/Grid/ButtonFreeCoins/Button/Disactive/TextTimer");
    bool is_fc_timer;

    public void OnFeeCoins() // sic
    {
        if (dataMgr.GetTimeToFreeCoins() <= 0 && CanTopWndOpen() && !IsWindowOpen()) wndMgr.CreateWindow<FreeCoins>(WndType.window);
    }

    public void InitBtnFreeCoins()
    {
        is_fc_timer = dataMgr.GetTimeToFreeCoins() > 0;
        (fc_active.Active, fc_disactive.Active) = (!is_fc_timer, is_fc_timer);
    }

    void RunFreeCoinsTimer()
    {
        if (!is_fc_timer) return;
        var time = dataMgr.GetTimeToFreeCoins();
        if (time > 0) fc_text.Text = LocalizationUtility.GetTimeLabel(time);
        else InitBtnFreeCoins();
    }
}

// The talisman, the first offer, and the doors that every panel has.
public sealed partial class TLEPanel
{
    Node talisman_btn_go => field ??= Part("BottomRight/Container/Grid/ButtonTalisman");
    Node talisman_btn_full_go => field ??= Part("BottomRight/Container/Grid/ButtonTalisman/Button/Full");
    Node talisman_btn_not_full_go => field ??= Part("BottomRight/Container/Grid/ButtonTalisman/Button/NotFull");
    Label talisman_timer_text => field ??= Part<Label>("BottomRight/Container/Grid/ButtonTalisman/Button/NotFull/TextTimer");
    Label talisman_timer_coins => field ??= Part<Label>("BottomRight/Container/Grid/ButtonTalisman/Button/Full/Text");
    Node offer1_go => field ??= Part("TopLeft/Container/Grid/ButtonOffer1");
    Label offer_timer => field ??= Part<Label>("TopLeft/Container/Grid/ButtonOffer1/Button/Timer/Text");

    void StartTalisman()
    {
        talisman_btn_go.Active = dataMgr.GetTLETalismanLevel(TLEType.tle) > 0;
        talisman_btn_full_go.Active = dataMgr.GetTLETalismanTimeDelay(TLEType.tle) <= 0;
        talisman_btn_not_full_go.Active = !talisman_btn_full_go.Active;
        talisman_timer_coins.Text = $"+{LocalizationUtility.GetFormatNumber(dataMgr.GetTLETalismanFreeCoins(TLEType.tle))}";
    }

    void RunTalismanTimer()
    {
        if (!talisman_btn_go.Active || !talisman_btn_not_full_go.Active) return;
        var delay = dataMgr.GetTLETalismanTimeDelay(TLEType.tle);
        talisman_timer_text.Text = LocalizationUtility.GetTimeText(delay);
        if (delay <= 0) StartTalisman();
    }

    public void OnFreeCoins()
    {
        if (IsBusy) return;
        if (dataMgr.TakeTLETalisman(TLEType.tle) is not (> 0 and var taken))
        {
            TLETalisman.Open(TLETalisman.Mode.no_active_info);
            return;
        }
        wndMgr.CreateCoinsToMainPanel(taken);
        coins.Start();
        StartTalisman();
        TLETalisman.Report("Gift_FreeCoins", taken);
    }

    void StartOffer() => offer1_go.Active = dataMgr.IsOfferEnabled() && dataMgr.IsOfferStarted();

    void RunOfferTimer()
    {
        if (!offer1_go.Active) return;
        var left = dataMgr.GetLeftOfferTime();
        offer_timer.Text = LocalizationUtility.GetTimeText(left);
        if (left > 0) return;
        dataMgr.StopOffer();
        offer1_go.Active = false;
    }

    public void OnOffer1()
    {
        if (!IsBusy) wndMgr.CreateWindow<Offer1>(WndType.window).SetAnalyticAction("View");
    }

    public void OnOptions()
    {
        if (!IsBusy) wndMgr.CreateWindow<Options>(WndType.window);
    }

    public void OnStore()
    {
        if (IsBusy) return;
        var (level, next) = (dataMgr.GetLevelInfo(), dataMgr.GetTLELevelInfo());
        wndMgr.CreateWindow<Store>(WndType.window).SetAnalyticInfo("TLE", "other", next.placement_index + 1);
        analyticMgr.D2DOpenStore(level.loc_level_index + 1, level.level_table_id, level.level_num, next.placement_index + 1, "TLE", "other",
            dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetLastCardOpenPeaceAnalyticNum(),
            dataMgr.GetPlayerStarTarotDelta(), dataMgr.GetPlayerPurchaseUserCategory());
    }
}

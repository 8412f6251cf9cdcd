// The talisman, the first offer, and the buttons that every panel has.
public sealed partial class TLEPanel
{
    Node TalismanBtnGo => field ??= Part("BottomRight/Container/Grid/ButtonTalisman");
    Node TalismanBtnFullGo => field ??= Part("BottomRight/Container/Grid/ButtonTalisman/Button/Full");
    Node TalismanBtnNotFullGo => field ??= Part("BottomRight/Container/Grid/ButtonTalisman/Button/NotFull");
    Label TalismanTimerText => field ??= Part<Label>("BottomRight/Container/Grid/ButtonTalisman/Button/NotFull/TextTimer");
    Label TalismanTimerCoins => field ??= Part<Label>("BottomRight/Container/Grid/ButtonTalisman/Button/Full/Text");
    Node Offer1Go => field ??= Part("TopLeft/Container/Grid/ButtonOffer1");
    Label OfferTimer => field ??= Part<Label>("TopLeft/Container/Grid/ButtonOffer1/Button/Timer/Text");

    /// <summary>
    /// Sets the whole button from the data. It is called on a refresh, after the coins are taken
    /// and when the countdown ends, so the other methods needn't touch its parts.
    /// </summary>
    void StartTalisman()
    {
        TalismanBtnGo.Active = dataMgr.GetTLETalismanLevel(TLEType.tle) > 0;
        // A delay of zero or less means that the coins are ready. Full and NotFull are always
        // opposites, and RunTalismanTimer relies on that.
        TalismanBtnFullGo.Active = dataMgr.GetTLETalismanTimeDelay(TLEType.tle) <= 0;
        TalismanBtnNotFullGo.Active = !TalismanBtnFullGo.Active;
        TalismanTimerCoins.Text = $"+{LocalizationUtility.GetFormatNumber(dataMgr.GetTLETalismanFreeCoins(TLEType.tle))}";
    }

    void RunTalismanTimer()
    {
        // OnUpdate calls this at most once in .2 real seconds. There is nothing to count for a
        // hidden button or a full talisman.
        if (!TalismanBtnGo.Active || !TalismanBtnNotFullGo.Active) return;
        var delay = dataMgr.GetTLETalismanTimeDelay(TLEType.tle);
        TalismanTimerText.Text = LocalizationUtility.GetTimeLabel(delay);
        // This switches NotFull off, so the next call returns at the check above.
        if (delay <= 0) StartTalisman();
    }

    public void OnFreeCoins()
    {
        if (IsBusy) return;
        // Zero or less means that nothing could be taken, and the window with the countdown opens
        // instead. Otherwise taken holds the sum for the flying coins and the report.
        if (dataMgr.TakeTLETalisman(TLEType.tle) is not (> 0 and var taken))
        {
            TLETalisman.Open(TLETalisman.Mode.no_active_info);
            return;
        }
        wndMgr.CreateCoinsToMainPanel(taken);
        Coins.Start();
        // Comes after the taking, so that the button shows the new delay and sum.
        StartTalisman();
        TLETalisman.Report("Gift_FreeCoins", taken);
    }

    void StartOffer() => Offer1Go.Active = dataMgr.IsOfferEnabled() && dataMgr.IsOfferStarted();

    void RunOfferTimer()
    {
        // The hidden button is also the sign that the offer is over, so StopOffer is called once
        // for each time the button was shown.
        if (!Offer1Go.Active) return;
        var left = dataMgr.GetLeftOfferTime();
        OfferTimer.Text = LocalizationUtility.GetTimeLabel(left);
        if (left > 0) return;
        dataMgr.StopOffer();
        Offer1Go.Active = false;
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
        // The report needs both the level on the player's map and the next one of the event.
        // Indexes count from 0 and reports from 1, so placement 0 is sent as 1.
        var (level, next) = (dataMgr.GetLevelInfo(), dataMgr.GetTLELevelInfo());
        wndMgr.CreateWindow<Store>(WndType.window).SetAnalyticInfo("TLE", "other", next.placement_index + 1);
        analyticMgr.D2DOpenStore(level.loc_level_index + 1, level.level_table_id, level.level_num, next.placement_index + 1, "TLE", "other",
            dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetLastCardOpenPeaceAnalyticNum(),
            dataMgr.GetPlayerStarTarotDelta(), dataMgr.GetPlayerPurchaseUserCategory());
    }
}

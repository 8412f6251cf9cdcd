/// <summary>Offers, sales and the piggy bank that open by themselves: each of them once, and none before the player knows his way around.</summary>
public sealed partial class MainLocation
{
    const int WinsBeforeSale = 5;

    int LastChanceSeconds => field > 0 ? field : field = dataMgr.GetConstVal(ConstType.piggy_last_chance_time);

    /// <returns>false: they keep nothing else from opening.</returns>
    bool ShowOffers()
    {
        // winnings, a new place's greeting and the way to an event that was just announced come first
        if (!dataMgr.GetSalonSeanceFirstTimeSession() || waitMgr.Holds(Held.offers) || IsGreetingDue || IsWayToEventDue) return false;

        if (dataMgr.IsOfferEnabled() && !locMgr.IsOfferStartShow())
        {
            if (dataMgr.GetLeftOfferTime() <= 0) dataMgr.StopOffer();
            else Offer1.Present();
        }
        if (dataMgr.IsOffer2Exists() && (!locMgr.IsOffer2StartShow() || !dataMgr.IsPlayerOffer2Show()))
        {
            if (wndMgr.ShowWndIfNotExists<Offer2>(WndType.window, out var offer)) offer?.SetAnalyticAction("Show");
            locMgr.SetOffer2StartShow(true);
            dataMgr.SetPlayerOffer2Show();
        }
        if (dataMgr.IsOffer3Exists() && !dataMgr.IsPlayerOffer3Show())
        {
            if (wndMgr.ShowWndIfNotExists<Offer3>(WndType.window, out var offer)) offer?.SetAnalyticAction("Show");
            dataMgr.SetPlayerOffer3Show();
        }
        Offer4.Present();
        ShowSale();
        return false;
    }

    void ShowSale()
    {
        var server = PVServerManager.Instance;
        if (server.Is_showed_shop_at_server_sale || wndMgr.GetWindowObj<MainPanel>() is not { IsSaleOn: true } || dataMgr.GetPlayerWinLevel() <= WinsBeforeSale) return;

        // the sale takes the place of all offers this time
        server.Is_showed_shop_at_server_sale = true;
        locMgr.SetOfferStartShow(true);
        locMgr.SetOffer2StartShow(true);
        dataMgr.SetOfferShow();
        dataMgr.SetPlayerOffer2Show();
        dataMgr.SetPlayerOffer3Show();
        dataMgr.SetPlayerOffer4Show();
        dataMgr.SaveData();
        wndMgr.CreateWindow<Store>(WndType.window).ShowSaleMessage();
    }

    bool ShowPiggyBank()
    {
        if (!dataMgr.GetSalonSeanceFirstTimeSession() || dataMgr.IsPlayerPiggiBankBuy() || dataMgr.GetPlayerPiggiBankEndDeltaTime() <= 0) return false;

        var isLeaving = dataMgr.GetPlayerPiggiBankEndDeltaTime() < LastChanceSeconds;
        if (dataMgr.IsPlayerPiggiBankEnabledToBuy() && !dataMgr.IsPlayerPiggiBankShowedToBuy())
        {
            Open<PiggiBank>(static bank => bank.ShowEnabledToBuyMSg());
            dataMgr.SetPlayerPiggiBankShowedToBuy(true);
        }
        else if (dataMgr.IsPlayerPiggiBankFull() && !dataMgr.IsPlayerPiggiBankShowedFullMsg())
        {
            Open<PiggiBank>(static bank => bank.ShowFullMSg());
            dataMgr.SetPlayerPiggiBankShowedFullMsg(true);
        }
        else if (!locMgr.IsPiggiBankShow() || isLeaving && !dataMgr.IsPlayerPiggiBankEndShow())
        {
            Open<PiggiBank>();
            if (isLeaving) dataMgr.SetPlayerPiggiBankEndShow();
        }
        else return false;

        locMgr.SetPiggiBankShow(true);
        dataMgr.SaveData();
        return true;
    }
}

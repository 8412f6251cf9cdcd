/// <summary>Offers, sales and the piggy bank present themselves: each of them once, and none before the player knows his way.</summary>
public sealed partial class MainLocation
{
    const int WinsBeforeSale = 5;

    int LastChanceSeconds => field > 0 ? field : field = dataMgr.GetConstVal(ConstType.piggy_last_chance_time);

    /// <returns>false: they keep nothing else from opening.</returns>
    bool ShowOffers()
    {
        // what was won arrives first, a new place greets its player, and the way to an event that was just announced is shown
        if (!dataMgr.GetSalonSeanceFirstTimeSession() || waitMgr.Holds(Held.offers) || IsGreetingDue || IsWayToEventDue) return false;

        if (dataMgr.IsOfferEnabled() && !locMgr.IsOfferStartShow())
        {
            if (dataMgr.GetLeftOfferTime() <= 0) dataMgr.StopOffer();
            else Offer1.Present();
        }
        if (dataMgr.IsOffer2Exists() && (!locMgr.IsOffer2StartShow() || !dataMgr.IsPlayerOffer2Show()) && locMgr.TakeTurnToAsk())
        {
            if (wndMgr.ShowWndIfNotExists<Offer2>(WndType.window, out var offer)) offer?.SetAnalyticAction("Show");
            locMgr.SetOffer2StartShow(true);
            dataMgr.SetPlayerOffer2Show();
        }
        if (dataMgr.IsOffer3Exists() && !dataMgr.IsPlayerOffer3Show() && locMgr.TakeTurnToAsk())
        {
            if (wndMgr.ShowWndIfNotExists<Offer3>(WndType.window, out var offer)) offer?.SetAnalyticAction("Show");
            dataMgr.SetPlayerOffer3Show();
        }
        if (Offer4.IsDue && locMgr.TakeTurnToAsk()) Offer4.Present();
        ShowSale();
        return false;
    }

    void ShowSale()
    {
        var server = PVServerManager.Instance;
        if (server.Is_showed_shop_at_server_sale || wndMgr.GetWindowObj<MainPanel>() is not { IsSaleOn: true }) return;
        if (dataMgr.GetPlayerWinLevel() <= WinsBeforeSale || !locMgr.TakeTurnToAsk()) return;

        // the sale is enough for this time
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
        var isReady = dataMgr.IsPlayerPiggiBankEnabledToBuy() && !dataMgr.IsPlayerPiggiBankShowedToBuy();
        var isFull = dataMgr.IsPlayerPiggiBankFull() && !dataMgr.IsPlayerPiggiBankShowedFullMsg();
        var isToBeSeen = !locMgr.IsPiggiBankShow() || isLeaving && !dataMgr.IsPlayerPiggiBankEndShow();
        if (!(isReady || isFull || isToBeSeen) || !locMgr.TakeTurnToAsk()) return false;

        if (isReady)
        {
            Open<PiggiBank>(static bank => bank.ShowEnabledToBuyMSg());
            dataMgr.SetPlayerPiggiBankShowedToBuy(true);
        }
        else if (isFull)
        {
            Open<PiggiBank>(static bank => bank.ShowFullMSg());
            dataMgr.SetPlayerPiggiBankShowedFullMsg(true);
        }
        else
        {
            Open<PiggiBank>();
            if (isLeaving) dataMgr.SetPlayerPiggiBankEndShow();
        }

        locMgr.SetPiggiBankShow(true);
        dataMgr.SaveData();
        return true;
    }
}

/// <summary>Sells levels without adverts between them.</summary>
public sealed class OfferNoAds : PurchaseWindow
{
    bool isBought;

    /// <summary>Each group of players has a product of its own.</summary>
    static string TierName => "noadsoffer_" + PVServerManager.Instance.TestGroup.ToLowerInvariant();

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.offer_no_ads;

    protected override bool ClosesOnProblem => false;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        ShowPrice(Part<Label>("ButtonBuy/Text"), TierName);
        dataMgr.SetNoAdsOfferFirstTimeSession(true);
    }

    public void OnNoAds() => InitPurchase(StoreSettings.ProductId(TierName));

    protected override void OnBuyComplete(Purchase purchase)
    {
        isBought = true;
        CloseWindow();
    }

    protected override void SendInAppAnalytic(Purchase purchase) { } // the store's own reports say it all

    /// <summary>A player who leaves without buying may be shown his daily quests.</summary>
    protected override void OnClose()
    {
        base.OnClose();
        if (isBought || locMgr.GetCurrentLocObj<MainLocation>() is null) return; // they begin on the map, not at the fair
        wndMgr.GetWindowObj<MainPanel>()?.CheckDailyTutor();
        if (dataMgr.IsQuestToBePaid) wndMgr.ShowWndIfNotExists<DailyQuestBriefing>(WndType.window, out _);
    }
}

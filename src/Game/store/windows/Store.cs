/// <summary>The shop: coins, coins with boosters, and a few coins for a video.</summary>
public sealed partial class Store : PurchaseWindow
{
    const float HeaderSeconds = .35f, HeaderRise = 240f;

    string analyticTypeGeneral = "", analyticTypeDetailed = "";
    int levelTle;
    bool isBuyExists, showSaleMessage;
    CSVStoreData? bought;

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.store;

    protected override (string General, string Detailed) Source => (analyticTypeGeneral, analyticTypeDetailed);

    /// <summary>Where the player came from.</summary>
    /// <param name="levelTle">The event's level, from 1; 0 outside of it.</param>
    public void SetAnalyticInfo(string typeGeneral, string typeDetailed, int levelTle) =>
        (analyticTypeGeneral, analyticTypeDetailed, this.levelTle) = (typeGeneral, typeDetailed, levelTle);

    /// <summary>Tells of the sale when it opens.</summary>
    public void ShowSaleMessage() => showSaleMessage = true;

    public override void Init(bool fistTime)
    {
        Part<Label>("back/Coin/Text").Text = LocalizationUtility.GetFormatNumber(Coins);
        if (!fistTime) return;
        Enter(CreateCards(Part("Body/Scroll View/Viewport/Grid"), dataMgr.GetStoreStageData(), Buy));
        InitVideo();
        foreach (var part in (ReadOnlySpan<string>)["back/Coin", "back/Head/Ribbon", "back/ButtonX"])
        {
            var rect = Part(part).MakeRect();
            var place = new Vector3(rect.AnchoredPosition, 0f); // counted from its corner, which may move meanwhile
            tweenMgr.RecMove(rect, place + new Vector3(0f, HeaderRise, 0f), place, HeaderSeconds);
        }
        ApplyMainSafeArea();
        if (showSaleMessage) wndMgr.OpenTips(LessonId.Sale);
    }

    // Its cards come in one by one, so the window doesn't spring open like others.
    protected override void OnShow()
    {
        canClose = false;
        StartInteractive(false);
        Node.Active = true;
        OnAfterActive();
        if (matchMgr.IsGame()) soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_on);
        tweenMgr.Wait(tmShow, Node, GiveToPlayer);
    }

    protected override void OnUpdate()
    {
        RunVideo();
        if (GetSafeArea() != lastSafeArea) ApplyMainSafeArea();
        base.OnUpdate();
    }

    protected override void OnClose()
    {
        if (!isBuyExists)
        {
            dataMgr.InitOffer4();
            if (matchMgr.IsGame()) Offer4.Present(); // otherwise the map does
        }
        if (matchMgr.IsGame()) soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
        base.OnClose();
    }

    void Buy(CSVStoreData row, string product)
    {
        bought = row;
        InitPurchase(product);
    }

    protected override void OnBuyComplete(Purchase purchase)
    {
        isBuyExists = true;
        base.OnBuyComplete(purchase);
    }

    protected override void SendInAppAnalytic(Purchase purchase)
    {
        ReportGoods(bought?.id ?? purchase.Id, purchase.Goods);
        ReportAction(purchase.Id, purchase.Category, analyticTypeGeneral, analyticTypeDetailed, levelTle);
    }
}

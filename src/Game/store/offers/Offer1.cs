/// <summary>The welcome offer: one pack at a reduced price, once.</summary>
public sealed class Offer1 : OfferWindow
{
    /// <summary>
    /// Init reads it on its first call only, so it must be set by then; left empty, no opening is
    /// reported.
    /// </summary>
    string analyticAction = "";

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.offer;

    protected override int SecondsLeft => dataMgr.GetLeftOfferTime();

    /// <summary>Why it opens: "View" when the player asked for it, "Show" when the game did.</summary>
    public void SetAnalyticAction(string action) => analyticAction = action;

    /// <summary>It waits until the player knows that he can buy adverts off: one thing at a time.</summary>
    public static bool IsDueAfterLevel =>
        dataMgr.IsOfferEnabled() && dataMgr.GetLeftOfferTime() > 0 && (dataMgr.GetNoAdsOfferFirstTimeSession() || dataMgr.GetNoAdsBuy());

    /// <summary>Opens by itself.</summary>
    public static void Present()
    {
        // If no new window comes, nothing is marked or saved, so the offer isn't recorded as
        // shown.
        if (!wndMgr.ShowWndIfNotExists<Offer1>(WndType.window, out var offer)) return;
        offer?.SetAnalyticAction("Show");
        // Marked before SaveData so that the mark is in the save.
        dataMgr.SetOfferShow();
        dataMgr.SaveData();
        locMgr.SetOfferStartShow(true);
    }

    public override void Init(bool fistTime)
    {
        // The window is filled once; later calls would set the button and send the report again.
        if (!fistTime) return;
        // Takes the first row and ignores the rest; with an empty table the window stays unfilled,
        // but the panel's offer still starts.
        if (dataMgr.GetCSVTable<CSVOffer1>() is [var offer, ..])
        {
            InitOffer(Body, offer);
            Part<BaseButton>("Body/ButtonBuy").SetCallback(() => InitPurchase(offer.id));
            if (analyticAction.Length > 0) ReportOffer(offer.id, analyticAction);
        }
        if (wndMgr.GetWindowObj<MainPanel>() is { HasBody: true } panel) panel.StartOffer();
    }

    /// <summary>
    /// Needs only the window node and a row, so the game and the sample in Show fill it alike. With
    /// the sample's sale of 60 the hat says "60%".
    /// </summary>
    static void InitOffer(Node window, CSVOffer1 offer)
    {
        window.Part<Label>("back/Hat/TextSale").Text = $"{offer.sale}%";
        window.Part<Label>("Text").Text = LocalizationUtility.GetFormatKey("ui_offer1_text", offer.sale);
        window.Part<Label>("Body/Coins/text").Text = LocalizationUtility.GetFormatNumber(offer.coins);
        window.Part<Label>("Body/ButtonBuy/Text").Text = GetPrice(offer.label, offer.usd);
        foreach (var (name, type, count) in (ReadOnlySpan<(string, PlayerItemType, int)>)
            [("Undo", PlayerItemType.undo, offer.undo), ("Plus", PlayerItemType.extra, offer.plus),
            ("Wild", PlayerItemType.wild, offer.wild), ("Free", PlayerItemType.free, offer.free)])
        {
            var item = window.Part($"Body/GridItems/Item{name}");
            // A count of 0 hides the item; the sample's 3 free ones give "x3".
            item.Active = count > 0;
            item.Part<Label>("text").Text = $"x{count}";
            Explain(item.Part<Image>("icon"), type);
        }
    }

    protected override void SendInAppAnalytic(Purchase purchase)
    {
        ReportGoods(purchase.Id, purchase.Goods);
        ReportAction(purchase.Id, purchase.Category, "Offer", "Offer");
        // Goes through the same report as "View" and "Show" on opening, with the purchase's id in
        // place of the row's.
        ReportOffer(purchase.Id, "Buy");
    }

    [Sample("Windows/Prefabs/Offer1")]
    public static void Show(Node window) =>
        InitOffer(window, new() { coins = 2500, free = 3, plus = 2, undo = 2, wild = 1, sale = 60, usd = .99 });
}

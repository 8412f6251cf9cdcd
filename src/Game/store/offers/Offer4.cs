/// <summary>One pack for half an hour.</summary>
public sealed partial class Offer4 : OfferWindow
{
    const int ItemsInFirstRow = 3;

    OfferInfo? offer;
    string openAction = "";

    Label Timer => field ??= Part<Label>("Body/Timer");

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.offer4;

    protected override int SecondsLeft => dataMgr.GetPlayerOffer4DurationTime();

    /// <inheritdoc cref="Offer1.SetAnalyticAction"/>
    public void SetAnalyticAction(string openAction) => this.openAction = openAction;

    /// <summary>Opens by itself, once in each of its half hours.</summary>
    public static void Present()
    {
        // The mark set at the end stops later calls here for as long as it holds. It is set even
        // if the window was open already and no new one was made.
        if (!dataMgr.IsOffer4Exists() || dataMgr.IsPlayerOffer4Show()) return;
        if (wndMgr.ShowWndIfNotExists<Offer4>(WndType.window, out var offer)) offer?.SetAnalyticAction("Show");
        dataMgr.SetPlayerOffer4Show();
    }

    public override void Init(bool fistTime)
    {
        if (!fistTime || !dataMgr.TryGetOffer4(out var row)) return;
        // Only the first exported pack is sold, so the export must hold at least one.
        offer = dataMgr.ExportOffer4(row)[0];
        CreateBody(Part("Body"), offer.Value);
        ShowPrice(Part<Label>("Body/ButtonBuy/Text"), row.tier_name);
        // The pack is on show by now; only the reports are skipped. The action is read here once,
        // so one set after Init isn't reported.
        if (openAction.Length == 0) return;
        Report(openAction);
        if (dataMgr.TryGetTier(row.tier_name, out var tier)) ReportOffer(tier.id, openAction);
    }

    static void CreateBody(Node body, OfferInfo offer)
    {
        body.Part("Coins").Active = offer.coins > 0;
        body.Part<Label>("Coins/text").Text = LocalizationUtility.GetFormatNumber(offer.coins);
        for (var k = 0; k < offer.items.Length; k++)
        {
            // The first child of each grid is the pattern for its cells, and copies go under the
            // same parent. Four items put three in Grid1 and one in Grid2.
            var pattern = body.Part(k < ItemsInFirstRow ? "GridItems/Grid1" : "GridItems/Grid2").Child(0);
            ShowItem(pattern.Clone(pattern.Parent), offer.items[k].item, $"x{offer.items[k].count}");
        }
        // Comes after the loop, so that the copies are made from visible patterns. Hiding them
        // also keeps an unfilled cell off the screen.
        foreach (var grid in body.Part("GridItems").Children) grid.Child(0).Active = false;
        // Exactly three items fit the first row, so the second shows from the fourth on.
        body.Part("GridItems/Grid2").Active = offer.items.Length > ItemsInFirstRow;
    }

    protected override void OnUpdate()
    {
        // The text is refreshed first; the base call then closes the sale if the time is up and no
        // purchase is running.
        RunTimerText(Timer, SecondsLeft);
        base.OnUpdate();
    }

    public void OnBuy()
    {
        // Does nothing until Init has stored a pack, or when its tier is unknown. InitPurchase
        // gets the product id, not the tier name.
        if (offer is { } pack && dataMgr.TryGetTier(pack.tier_name, out var tier)) InitPurchase(tier.id);
    }

    /// <summary>
    /// The id, category and goods come from the purchase, while Report describes the pack kept from
    /// Init.
    /// </summary>
    protected override void SendInAppAnalytic(Purchase purchase)
    {
        Report("Buy");
        ReportAction(purchase.Id, purchase.Category, "Offer", "other");
        ReportGoods(purchase.Id, purchase.Goods);
        ReportOffer(purchase.Id, "Buy");
    }

    void Report(string action)
    {
        // Sends nothing without a pack. The price comes from the same lookup by tier name that
        // Offer2 and Offer3 use.
        if (offer is { } pack)
            analyticMgr.D2DOffer4(Level.loc_level_index + 1, Level.level_table_id, Coins, action, dataMgr.GetOffer4UserTypeStr(), pack.variant,
                dataMgr.GetOffer2UsdByName(pack.tier_name));
    }

    /// <summary>
    /// Fills only the body, which reads neither the tier nor the sale, so both are left out. Its
    /// four items show both rows.
    /// </summary>
    [Sample("Windows/Prefabs/Offer4")]
    public static void Show(Node window) => CreateBody(window.Part("Body"), new()
    {
        coins = 4750, items = [new(PlayerItemType.wild, 2), new(PlayerItemType.free, 2), new(PlayerItemType.extra, 4), new(PlayerItemType.undo, 3)],
    });
}

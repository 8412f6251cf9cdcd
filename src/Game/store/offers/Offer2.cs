/// <summary>The timed offer of two packs, of which the player takes one.</summary>
public sealed partial class Offer2 : OfferWindow
{
    public enum Buy { left, right }

    /// <summary>One side as it is shown.</summary>
    readonly record struct Pack(string Tier, int Coins, int Discount, int Sale, Dictionary<PlayerItemType, int> Items)
    {
        public static Pack Of(CSVOffer2 row, Buy side) => side == Buy.left
            ? new(row.tier1_name, row.coins1, row.discount1, row.sale1, ProductGoods.Pack(0, row.Items(1)))
            : new(row.tier2_name, row.coins2, row.discount2, row.sale2, ProductGoods.Pack(0, row.Items(2)));
    }

    /// <summary>
    /// Stays null until Init has found an offer; buying and the purchase report do nothing without
    /// it.
    /// </summary>
    CSVOffer2? offerInfo;
    string analyticAction = "";

    Label TimerText => field ??= Part<Label>("Timer/TextTimer");

    protected override NoteAlternativePayment.ShowType ShowType => NoteAlternativePayment.ShowType.offer2;

    protected override int SecondsLeft => dataMgr.GetPlayerOffer2ToNextTime();

    /// <inheritdoc cref="Offer1.SetAnalyticAction"/>
    public void SetAnalyticAction(string action) => analyticAction = action;

    public override void Init(bool fistTime)
    {
        // On a later Init the first test ends the method before the lookup, so the row on show is
        // kept and the opening isn't reported twice.
        if (!fistTime || !dataMgr.TryGetOffer2(out offerInfo)) return;
        foreach (var side in Enum.GetValues<Buy>())
        {
            var pack = Pack.Of(offerInfo, side);
            ShowPack(PartOf(Body, side), pack);
            ShowPrice(PartOf(Body, side).Part<Label>("ButtonBuy/Text"), pack.Tier);
        }
        SendOpenAnalytic(offerInfo);
    }

    static Node PartOf(Node window, Buy side) => window.Part(side == Buy.left ? "Body1" : "Body2");

    static void ShowPack(Node view, Pack pack)
    {
        view.Part<Label>("Coins/Text").Text = LocalizationUtility.GetFormatNumber(pack.Coins);
        view.Part("Discount").Active = pack.Discount > 0;
        view.Part<Label>("Discount/Text").Text = $"-{pack.Discount}%";
        view.Part("Sale").Active = pack.Sale > 0;
        view.Part<Label>("Sale/Text").Text = LocalizationUtility.GetFormatKey("offer2_sale", pack.Sale);
        CreateGrid(view.Part("GridItems"), pack.Items);
    }

    /// <summary>Two in a row.</summary>
    static void CreateGrid(Node grid, Dictionary<PlayerItemType, int> items)
    {
        // Both nodes serve as patterns and are never filled themselves. They are hidden before the
        // first copy is made, so a copied row doesn't begin with a visible cell that would count
        // as one of its two.
        var (row, cell) = (grid.Part("Grid1"), grid.Part("Grid1/Item1"));
        row.Active = cell.Active = false;
        Node? last = null;
        foreach (var (item, count) in items)
        {
            // Only active cells count, which leaves out the hidden pattern. Five items start a new
            // row at the first, third and fifth, giving rows of two, two and one; no items give no
            // row.
            var isFull = last is null || last.Children.Count(static child => child.Active) == 2;
            if (isFull) last = row.Clone(grid);
            // The row was copied from a hidden pattern, so it has to be switched on.
            last!.Active = true;
            ShowItem(cell.Clone(last), item, $"{count}");
        }
    }

    protected override void OnUpdate()
    {
        // The base call after this is where OfferWindow ends the sale at zero seconds; without it
        // the buy buttons would outlive the offer.
        RunTimerText(TimerText, SecondsLeft);
        base.OnUpdate();
    }

    public void OnLeftBuy() => BuyPack(Buy.left);

    public void OnRightBuy() => BuyPack(Buy.right);

    void BuyPack(Buy side)
    {
        // The tier name is turned into the product id that InitPurchase takes. A click does
        // nothing while no offer is loaded or when the tier is unknown.
        if (offerInfo is { } row && dataMgr.TryGetTier(Pack.Of(row, side).Tier, out var tier)) InitPurchase(tier.id);
    }

    [Sample("Windows/Prefabs/Offer2")]
    public static void Show(Node window)
    {
        Dictionary<PlayerItemType, int> items = new()
        {
            [PlayerItemType.wild] = 1, [PlayerItemType.free] = 3, [PlayerItemType.extra] = 5, [PlayerItemType.undo] = 4,
        };
        // ShowPack doesn't read the tier, so the sample needs none. The left pack shows only the
        // discount badge (30), the right one only the sale badge (55), and four items fill two
        // rows.
        ShowPack(window.Part("Body1"), new("", 2100, 30, 0, items));
        ShowPack(window.Part("Body2"), new("", 6500, 0, 55, items));
    }
}

// Its reports.
public sealed partial class Offer2
{
    /// <summary>
    /// Runs once from Init, after both packs are shown. The general report is sent in each case;
    /// the one for analyticAction needs an action set before Init and names the left pack's product
    /// only.
    /// </summary>
    void SendOpenAnalytic(CSVOffer2 row)
    {
        var (left, type) = (Pack.Of(row, Buy.left), GetDiscountType(row, Buy.left));
        analyticMgr.D2DOffer2Open(Level.loc_level_index + 1, Level.level_table_id, Coins, dataMgr.GetOffer2UserTypeStr(), row.tier_type, row.variant,
            type, GetDiscontValue(row, Buy.left), row.coins1, row.coins2, dataMgr.GetOffer2UsdByName(row.tier1_name), dataMgr.GetOffer2UsdByName(row.tier2_name));
        if (analyticAction.Length > 0 && dataMgr.TryGetTier(left.Tier, out var tier)) ReportOffer(tier.id, analyticAction);
    }

    protected override void SendInAppAnalytic(Purchase purchase)
    {
        if (offerInfo is not { } row) return;
        // A purchase carries a product id, not a tier name, so the left name is looked up first.
        // Whatever doesn't match it counts as the right pack and is reported as 2.
        var side = dataMgr.TryGetTier(row.tier1_name, out var left) && left.id == purchase.Id ? Buy.left : Buy.right;
        analyticMgr.D2DOffer2Buy(Level.loc_level_index + 1, Level.level_table_id, Coins, side == Buy.left ? 1 : 2, dataMgr.GetOffer2UserTypeStr(),
            row.tier_type, row.variant, GetDiscountType(row, side), GetDiscontValue(row, side), row.coins1, row.coins2,
            dataMgr.GetOffer2UsdByName(row.tier1_name), dataMgr.GetOffer2UsdByName(row.tier2_name));
        ReportAction(purchase.Id, purchase.Category, "Offer", "other");
        ReportGoods(purchase.Id, purchase.Goods);
        ReportOffer(purchase.Id, "Buy");
    }

    /// <summary>
    /// A discount wins over a sale: with 30 and 55 this gives "discount", and GetDiscontValue gives
    /// 30.
    /// </summary>
    static string GetDiscountType(CSVOffer2 row, Buy side) => Pack.Of(row, side) switch
    {
        { Discount: > 0 } => "discount",
        { Sale: > 0 } => "sale",
        _ => "",
    };

    /// <summary>
    /// Keeps the same precedence as GetDiscountType, so the type and value in one report agree. A
    /// negative sale counts as 0.
    /// </summary>
    static int GetDiscontValue(CSVOffer2 row, Buy side) => Pack.Of(row, side) is { Discount: > 0 } pack ? pack.Discount : Math.Max(Pack.Of(row, side).Sale, 0);
}

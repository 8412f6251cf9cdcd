// Its reports.
public sealed partial class Offer3
{
    void SendOpenAnalytic()
    {
        // Without an action nobody asked for the report, and without steps there is no first one
        // to read below. Tier 0 in the report means that no step was bought.
        if (openAction.Length == 0 || offerArr.Length == 0) return;
        ReportStep(openAction, tier: 0, discount: 0);
        if (dataMgr.TryGetTier(offerArr[0].tier_name, out var tier)) ReportOffer(tier.id, openAction);
    }

    protected override void SendInAppAnalytic(Purchase purchase)
    {
        // The free step's purchase has free_name as its id, which equals the tier name itself; a
        // paid one has the product id, so the tier must be looked up. No match means no report.
        var index = Array.FindIndex(offerArr, step => step.tier_name == purchase.Id || dataMgr.TryGetTier(step.tier_name, out var tier) && tier.id == purchase.Id);
        if (index < 0) return;
        ReportStep("Buy", index + 1, offerArr[index].sale);
        ReportAction(purchase.Id, purchase.Category, "Offer", "other");
        if (purchase.Id == free_name) ReportGoods(purchase.Id, purchase.Goods, "Gift_FreeCoins");
        else ReportGoods(purchase.Id, purchase.Goods);
        ReportOffer(purchase.Id, "Buy");
    }

    void ReportStep(string action, int tier, int discount)
    {
        // Needs at least three steps in offerArr, as the coins and prices of all three go into
        // each report. Type and variant are taken from the first.
        var (a, b, c) = (offerArr[0], offerArr[1], offerArr[2]);
        analyticMgr.D2DOffer3(Level.loc_level_index + 1, Level.level_table_id, Coins, action, tier, dataMgr.GetOffer3UserTypeStr(), a.tier_type, a.variant,
            "sale", discount, a.coins, b.coins, c.coins,
            dataMgr.GetOffer2UsdByName(a.tier_name), dataMgr.GetOffer2UsdByName(b.tier_name), dataMgr.GetOffer2UsdByName(c.tier_name));
    }
}

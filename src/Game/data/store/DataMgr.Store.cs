/*
 * Builds the shop's packs for the player's level and finds prices. GetStoreStageData loads the
 * rows and has TakePrice fill in each one's tier price and any server sale, anew on each call; the
 * sale check, the price lookup and the list of product ids all start from those rows. Labels
 * reported by the store come in through SetBillingProductsData and are used for sale items only.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>Prices that the store has reported.</summary>
    public List<BillingProductData> billing_products_data = [];

    public void SetBillingProductsData(List<BillingProductData> products) => billing_products_data = products;

    public string GetDataPath()
    {
        var path = MainTables.OfStore(GetPlayerLevelDataIndex() + 1);
        CDebug.LogFormat("store problem: global steps = {0}", path);
        return path;
    }

    /// <summary>The packs for the player's stage of the game, with today's prices.</summary>
    public CSVStoreData[] GetStoreStageData()
    {
        var rows = GetDataFomCSVMain<CSVStoreData>(GetDataPath());
        foreach (var row in rows)
        {
            if (row.type == CSVStoreData.ItemType.rewvideo && row.tier_name.Length == 0) continue; // paid with a video
            // A row whose tier is unknown is logged but stays in the result, without a price from
            // here.
            if (TryGetTier(row.tier_name, out var tier)) TakePrice(row, tier);
            else App.Log.Error("can't find tier name: " + row.tier_name);
        }
        return rows;
    }

    /// <summary>A sale runs, and something in it is for this player: some of it is for first buyers only.</summary>
    public bool IsSaleOn(out DateTime endUtc) =>
        PVServerManager.Instance.Is_active_server_sale(out endUtc) && Array.Exists(GetStoreStageData(), static row => row.sale_inapp.Length > 0);

    /// <summary>The price of a product. A discounted one is looked up by its regular name; the last row that fits decides.</summary>
    public bool GetDataCount(string productId, out double realCount, out double usd, out string label, out string currency)
    {
        (realCount, usd, label, currency) = (0, 0, "", "");
        // Table rows may have an empty id, which GetStoreProductsId filters out; an empty argument
        // must not match them.
        if (productId.Length == 0) return false;

        var id = RegularId(productId);
        // The order of the tables is their rank: if a product costs 4.99 in the first and 3.99 in
        // the last, the result is 3.99.
        var prices = GetStoreStageData().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency))
            .Concat(GetCSVTable<CSVOfferCardDay>().Where(row => row.id == id).Select(row => (row.realcount1, row.usd1, row.label1, row.currency)))
            .Concat(GetCSVTable<CSVStoreBundleData>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .Concat(GetCSVTable<CSVOffer1>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .Concat(GetCSVTable<CSVSlotData>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .Concat(GetCSVTable<CSVOffer2TierType>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .ToArray();
        // The results stay 0 and empty here. BookOrder ignores the return value and works with
        // that 0.
        if (prices.Length == 0) return false;

        (realCount, usd, label, currency) = prices[^1];
        return true;
    }

    public string[] GetStoreProductsId()
    {
        var ids = GetStoreStageData().Select(row => row.id)
            .Concat(GetCSVTable<CSVStoreBundleData>().Select(row => row.id))
            .Concat(GetCSVTable<CSVSlotData>().Select(row => row.id))
            .Concat(GetCSVTable<CSVOffer1>().Select(row => row.id))
            .Where(id => id.Length > 0)
            .ToList();
        // Tiers add only ids that the other tables lack, each once.
        return [.. ids, .. GetCSVTable<CSVOffer2TierType>().Select(tier => tier.id).Except(ids)];
    }

    void TakePrice(CSVStoreData row, CSVOffer2TierType tier)
    {
        (row.usd, row.id, row.label) = (tier.usd, tier.id, tier.label);
        // Cleared before the early returns, so that a row filled again can't keep a sale that has
        // ended. IsSaleOn counts a row only by its sale_inapp.
        row.sale = row.sale_inapp = "";
        if (IsPlayerPurchaseExists() && (row.id.Contains("pack1") || row.id.Contains("bundle1"))) return; // first buyers only
        // The sale is looked up by the id just taken from the tier, so the tier's values must be
        // set first.
        if (!PVServerManager.Instance.IsServerSaleItem(row.id, out var sale)) return;

        // Keeps the regular label before the sale's may replace it below. If the store hasn't
        // reported the sale product, both stay the same.
        row.discount_base_label = row.label;
        row.sale = sale.sale_text;
        row.sale_inapp = sale.sale_inapp;
        if (billing_products_data.Find(product => product.Inapp == sale.sale_inapp) is { } reported) row.label = reported.Lable;
    }
}

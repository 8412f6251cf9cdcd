namespace Korva.Utilites;

partial class DataMgr
{
    const int BoughtChips = 10; // premium chips of a slot pack that is delivered late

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
            if (TryGetTier(row.tier_name, out var tier)) TakePrice(row, tier);
            else App.Log.Error("can't find tier name: " + row.tier_name);
        }
        return rows;
    }

    /// <summary>
    /// What a product gives, whatever table it stands in. Empty when nothing knows it: such a payment must be kept, not
    /// consumed.
    /// </summary>
    public Dictionary<PlayerItemType, int> GetStoreItems(string product_id)
    {
        CDebug.Log("Get Store Items for product: " + product_id);
        if (IsOffer3ProductId(product_id) && IsOffer3Exists()) return GetOffer3Products(product_id);
        if (IsOffer2ProductId(product_id) && IsOffer2Exists()) return GetOffer2Products(product_id);
        if (IsOffer4ProductId(product_id) && IsOffer4Exists()) return GetOffer4Products(product_id);
        if (IsOffer2ProductId(product_id)) return GetOffer2Products(product_id);

        var items = new Dictionary<PlayerItemType, int>();
        foreach (var row in GetStoreStageData().Where(row => row.id == product_id))
        {
            SetBoosters(items, row.free, row.plus, row.undo, row.wild);
            (items[PlayerItemType.coins], items[PlayerItemType.star]) = (row.coins, row.star);
            (items[PlayerItemType.chips], items[PlayerItemType.chips_premium]) = (row.chips, 0);
        }
        foreach (var row in GetCSVTable<CSVStoreBundleData>().Where(row => row.id == product_id))
        {
            SetBoosters(items, row.free, row.extra, row.undo, row.wild);
            (items[PlayerItemType.coins], items[PlayerItemType.chips], items[PlayerItemType.chips_premium]) = (row.coins, 0, 0);
        }
        foreach (var _ in GetCSVTable<CSVSlotData>().Where(row => row.id == product_id))
        {
            SetBoosters(items, 0, 0, 0, 0);
            (items[PlayerItemType.coins], items[PlayerItemType.chips_premium]) = (0, BoughtChips);
        }
        foreach (var row in GetCSVTable<CSVOffer1>().Where(row => row.id == product_id))
        {
            SetBoosters(items, row.free, row.plus, row.undo, row.wild);
            (items[PlayerItemType.coins], items[PlayerItemType.chips], items[PlayerItemType.chips_premium]) = (row.coins, 0, 0);
        }
        if (IsPiggiBankProduct(product_id)) AddPiggyBank(items);
        if (items.Count > 0) return items;

        // paid for while the offer still ran
        return IsOffer3ProductId(product_id) ? GetOffer3Products(product_id) : GetOffer4Products(product_id);
    }

    public bool IsPiggiBankProduct(string product_id) => product_id.Contains("piggybank");

    /// <summary>The price of a product. A discounted one is looked up by its regular name; the last row that fits decides.</summary>
    public bool GetDataCount(string product_id, out double realcount, out double usd, out string label, out string currency)
    {
        (realcount, usd, label, currency) = (0, 0, "", "");
        if (product_id.Length == 0) return false;

        var id = product_id.Replace("discount", "");
        var prices = GetStoreStageData().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency))
            .Concat(GetCSVTable<CSVOfferCardDay>().Where(row => row.id == id).Select(row => (row.realcount1, row.usd1, row.label1, row.currency)))
            .Concat(GetCSVTable<CSVStoreBundleData>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .Concat(GetCSVTable<CSVOffer1>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .Concat(GetCSVTable<CSVSlotData>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .Concat(GetCSVTable<CSVOffer2TierType>().Where(row => row.id == id).Select(row => (row.realcount, row.usd, row.label, row.currency)))
            .ToArray();
        if (prices.Length == 0) return false;

        (realcount, usd, label, currency) = prices[^1];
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
        foreach (var tier in GetCSVTable<CSVOffer2TierType>())
            if (!ids.Contains(tier.id)) ids.Add(tier.id);
        return [.. ids];
    }

    void TakePrice(CSVStoreData row, CSVOffer2TierType tier)
    {
        (row.usd, row.id, row.label) = (tier.usd, tier.id, tier.label);
        row.sale = row.sale_inapp = "";
        if (IsPlayerPurchaseExists() && (row.id.Contains("pack1") || row.id.Contains("bundle1"))) return; // first buyers only
        if (PVServerManager.Instance?.IsServerSaleItem(row.id, out var sale) != true || sale == null) return;

        row.discount_base_label = row.label;
        row.sale = sale.sale_text;
        row.sale_inapp = sale.sale_inapp;
        if (billing_products_data.Find(product => product.Inapp == sale.sale_inapp) is { } reported) row.label = reported.Lable;
    }

    void AddPiggyBank(Dictionary<PlayerItemType, int> items)
    {
        if (IsPlayerPiggiBankFull())
        {
            SetBoosters(items, GetPlayerPiggiBankFree(), GetPlayerPiggiBankExtra(), GetPlayerPiggiBankUndo(), GetPlayerPiggiBankWild());
            (items[PlayerItemType.chips], items[PlayerItemType.chips_premium]) = (GetPlayerPiggiBankChips(), 0);
        }
        items[PlayerItemType.coins] = GetPlayerPiggiBankCoins();
    }

    static void SetBoosters(Dictionary<PlayerItemType, int> items, int free, int extra, int undo, int wild)
    {
        (items[PlayerItemType.free], items[PlayerItemType.extra]) = (free, extra);
        (items[PlayerItemType.undo], items[PlayerItemType.wild]) = (undo, wild);
    }
}

namespace Korva.Utilites;

// What products give, and how it reaches the player.
partial class DataMgr
{
    /// <summary>Packs of wild cards.</summary>
    static readonly Dictionary<string, Dictionary<PlayerItemType, int>> jokers = new()
    {
        ["foolset1"] = new() { [PlayerItemType.wild] = 2 },
        ["foolset2"] = new() { [PlayerItemType.wild] = 6 },
        ["foolset3"] = new() { [PlayerItemType.wild] = 11 },
        ["foolset4"] = new() { [PlayerItemType.wild] = 23 },
        ["foolset5"] = new() { [PlayerItemType.wild] = 30 },
        ["foolpack"] = new() { [PlayerItemType.coins] = 50000, [PlayerItemType.wild] = 35, [PlayerItemType.extra] = 3, [PlayerItemType.undo] = 3 },
    };

    /// <summary>A purchase begins: what the player is offered now is what he will get, whenever the payment comes.</summary>
    public void WriteOrder(string productId)
    {
        GetDataCount(productId, out _, out var usd, out _, out _);
        orders.Write(productId, GetProductGoods(productId), usd, GetSaleEnd(productId));
        SaveData();
    }

    /// <summary>For a purchase that will certainly never be paid: forgets the last order of this product.</summary>
    public void CancelOrder(string productId) => orders.Cancel(productId);

    /// <summary>What a payment is for. Empty when neither the player's orders nor the tables know the product.</summary>
    public ProductGoods GetOrderGoods(string productId, string orderId, int time) =>
        orders.Find(productId, orderId, time) is { } order && OrderBook.Goods(order) is { IsEmpty: false } goods ? goods : GetProductGoods(productId);

    /// <summary>Hands out what was paid for: books the purchase, the goods and the end of the offer that sold them, and saves.</summary>
    /// <param name="time">Of the payment.</param>
    /// <returns>What the player got. Empty when the product is unknown, so that the payment stays open, and when he has had the goods of this order already.</returns>
    public ProductGoods GiveOrder(string productId, string orderId, int time)
    {
        var goods = BookOrder(productId, orderId, time);
        if (!goods.IsEmpty) SaveData();
        return goods;
    }

    ProductGoods BookOrder(string productId, string orderId, int time)
    {
        var goods = GetOrderGoods(productId, orderId, time);
        if (goods.IsEmpty || IsOrderGiven(orderId)) return new([]);

        var order = orders.Find(productId, orderId, time);
        var run = order?.run ?? GetSaleEnd(productId);
        GetDataCount(productId, out _, out var usd, out _, out _);
        purchases.Add(productId, orderId, order?.storeCount is > 0 and var paid ? paid : usd, time);
        NotePack(productId);
        purse.Add(goods.Items);
        if (goods.Right == ProductRight.no_adverts) SetNoAdsBuy();
        if (goods.Right == ProductRight.day_card) SetPlayerSalonSeanceFirstTimeFalse(); // the next card costs nothing
        if (productId == GetSlotPack()?.id) SetSlotBuy(true); // only one until spins are granted again
        if (run != 0 && run == GetSaleEnd(productId)) EndSale(productId);
        if (order is not null) OrderBook.Close(order, orderId);
        RemoveYMId(orderId);
        return goods;
    }

    void NotePack(string productId)
    {
        if (Array.Find(GetCSVTable<CSVOffer1>(), row => row.id == productId) is { } offer) AddPurchasePackInfo((int)PurchaseType.offer, offer.pack);
        else if (Array.Find(GetStoreStageData(), row => row.id == RegularId(productId)) is { } shop) AddPurchasePackInfo((int)PurchaseType.store, shop.pack);
    }

    /// <summary>What a product gives if it is bought now.</summary>
    public ProductGoods GetProductGoods(string productId) => StoreSettings.TierWord(productId) switch
    {
        "noadsoffer_a" or "noadsoffer_b" => new([], ProductRight.no_adverts),
        "daily.daycard2" => new([], ProductRight.day_card),
        _ => new(GetStoreItems(productId)),
    };

    /// <summary>The items of a product, whatever table it stands in.</summary>
    public Dictionary<PlayerItemType, int> GetStoreItems(string productId)
    {
        CDebug.Log("Get Store Items for product: " + productId);
        if (GetRunningOffer(productId) is { } offer) return offer.GetItems(productId);
        if (IsOffer2ProductId(productId)) return GetOffer2Products(productId);
        if (jokers.TryGetValue(StoreSettings.TierWord(productId), out var joker)) return new(joker);

        var items = new Dictionary<PlayerItemType, int>();
        var regular = RegularId(productId);
        foreach (var row in GetStoreStageData().Where(row => row.id == regular))
        {
            SetBoosters(items, row.free, row.plus, row.undo, row.wild);
            (items[PlayerItemType.coins], items[PlayerItemType.star]) = (row.coins, row.star);
            (items[PlayerItemType.chips], items[PlayerItemType.chips_premium]) = (row.chips, 0);
        }
        foreach (var row in GetCSVTable<CSVStoreBundleData>().Where(row => row.id == regular))
        {
            SetBoosters(items, row.free, row.extra, row.undo, row.wild);
            (items[PlayerItemType.coins], items[PlayerItemType.chips], items[PlayerItemType.chips_premium]) = (row.coins, 0, 0);
        }
        foreach (var _ in GetCSVTable<CSVSlotData>().Where(row => row.id == productId))
        {
            SetBoosters(items, 0, 0, 0, 0);
            (items[PlayerItemType.coins], items[PlayerItemType.chips_premium]) = (0, GetConstVal(ConstType.slotBuyChips)); // as the machine's window says
        }
        foreach (var row in GetCSVTable<CSVOffer1>().Where(row => row.id == productId))
        {
            SetBoosters(items, row.free, row.plus, row.undo, row.wild);
            (items[PlayerItemType.coins], items[PlayerItemType.chips], items[PlayerItemType.chips_premium]) = (row.coins, 0, 0);
        }
        if (IsPiggiBankProduct(productId)) AddPiggyBank(items);
        if (items.Count > 0) return items;

        // paid for while the offer still ran
        return IsOffer3ProductId(productId) ? offer3.GetItems(productId) : offer4.GetItems(productId);
    }

    public bool IsPiggiBankProduct(string productId) => productId.Contains("piggybank");

    bool IsWelcomeProduct(string productId) => Array.Exists(GetCSVTable<CSVOffer1>(), row => row.id == productId);

    /// <summary>A product at a reduced price gives the same as the regular one.</summary>
    static string RegularId(string productId) => productId.Replace("discount", "");

    /// <summary>The timed offer that sells the product now.</summary>
    ITimedOffer? GetRunningOffer(string productId) => Array.Find<ITimedOffer>([offer3, offer2, offer4], offer => offer.IsRunning && offer.Sells(productId));

    /// <summary>When the offer or piggy bank that sells a product ends; 0 for what is always sold.</summary>
    int GetSaleEnd(string productId)
    {
        if (IsPiggiBankProduct(productId)) return PlayerPiggiBankInfo().time_end;
        if (IsWelcomeProduct(productId)) return GetPlayerGeneralInfo().offer_start_time;
        return GetRunningOffer(productId)?.TimeEnd ?? 0;
    }

    void EndSale(string productId)
    {
        if (IsPiggiBankProduct(productId)) SetPlayerPiggiBankBuy();
        else if (IsWelcomeProduct(productId))
        {
            StopOffer();
            BuyOffer();
        }
        else GetRunningOffer(productId)?.CountPurchase();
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

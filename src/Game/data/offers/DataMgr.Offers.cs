namespace Korva.Utilites;

// What the three timed offers share. Only one of them runs at a time.
partial class DataMgr
{
    public bool IsOfferStarted() => offerCalendar.IsWelcomeOver;
    public bool IsOffer2Start() => offerCalendar.IsOpen;

    public bool TryGetTier(string name, [NotNullWhen(true)] out CSVOffer2TierType? row) => (row = prices.ByName(name)) != null;
    public double GetOffer2UsdByName(string name) => prices.ByName(name)?.usd ?? 0;

    /// <summary>The price class of a product; it decides which offers follow.</summary>
    public int GetOffer2TypeById(string product_id) => prices.ById(product_id)?.tier_type ?? 1;

    string GetUserTypeStr(int user_category) =>
        Array.Find(GetCSVTable<CSVOffer2UserType>(), row => row.user_category == user_category)?.user_type ?? "";

    /// <summary>The contents of a pack; an item named twice counts once, as written last.</summary>
    static Dictionary<PlayerItemType, int> Goods(int coins, params ReadOnlySpan<(PlayerItemType Item, int Count)> items)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        if (coins > 0) goods[PlayerItemType.coins] = coins;
        foreach (var (item, count) in items)
            if (item != PlayerItemType.none && count > 0) goods[item] = count;
        return goods;
    }
}

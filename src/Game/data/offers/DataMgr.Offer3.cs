using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    const int Offer3Tiers = 3;

    PlayerOffer3Info Offer3Info => records.Single<PlayerOffer3Info>();

    public void InitOffer3()
    {
        if (!IsOffer2Start() || IsOffer2Exists() || IsOffer4Exists() || GetPlayerOffer3ToNextTime() > 0) return;

        var type = GetOffer2TypeById(GetLastPurchaseProductId());
        var category = GetPlayerPurchaseUserCategory();
        var variant = GetOffer3Variant(type, category);
        if (ServerOffer3() is { } pack) StartOffer3(category, type, variant, Now + pack.Duration_min * Minute, pack.Duration_min * Minute);
        else if (GetOffer3Shedule(out var end, out var duration)) StartOffer3(category, type, variant, end, duration);
        else StartOffer3(category, type, variant, Offer3Info.time_end, Offer3Info.duration); // prepared, but not running
    }

    public bool IsOffer3Exists() => Offer3Info.time_end > Now && !Offer3Info.is_buy;
    public int GetPlayerOffer3ToNextTime() => Left(Offer3Info.time_end);
    public bool IsPlayerOffer3Buy() => Offer3Info.is_buy;
    public void SetPlayerOffer3Buy() => Offer3Info.is_buy = true;
    public bool IsPlayerOffer3Show() => Offer3Info.is_show;
    public void SetPlayerOffer3Show() => Offer3Info.is_show = true;
    public void AddPlayerOffer3BuyIndex() => Offer3Info.buy_index++;
    public int GetPlayerOffer3BuyIndex() => Offer3Info.buy_index;
    public string GetOffer3UserTypeStr() => GetUserTypeStr(Offer3Info.user_category);

    public void GetOffer3(out int user_category, out int tier_type, out int variant, out int buy_index)
    {
        var info = Offer3Info;
        (user_category, tier_type, variant, buy_index) = (info.user_category, info.tier_type, info.variant, info.buy_index);
    }

    public int GetPlayerOffer3Variant(int tier_type, int user_category) => Offer3VariantInfo(tier_type, user_category).variant;
    public void SetPlayerOffer3Variant(int tier_type, int user_category, int variant) => Offer3VariantInfo(tier_type, user_category).variant = variant;

    public int GetOffer3Variant(int tier_type, int user_category)
    {
        var next = GetPlayerOffer3Variant(tier_type, user_category) + 1;
        if (!Array.Exists(GetCSVTable<CSVOffer3>(), row => (row.tier_type, row.user_category, row.variant) == (tier_type, user_category, next))) next = 1;
        SetPlayerOffer3Variant(tier_type, user_category, next);
        return next;
    }

    public bool GetOffer3Shedule(out int end, out int duration) => offerCalendar.TryGetRunning<CSVOffer3Manager>(out end, out duration);
    public DateTime[] GetNextOffer3Shedules() => offerCalendar.GetNext<CSVOffer3Manager>();

    public bool TryGetOffer3([NotNullWhen(true)] out CSVOffer3? row, out int buy_index)
    {
        GetOffer3(out var category, out var type, out var variant, out buy_index);
        if (Offer3CSVGenerateFromServerData(out row, null)) return true;

        var rows = GetCSVTable<CSVOffer3>();
        row = Array.Find(rows, row => (row.user_category, row.tier_type, row.variant) == (category, type, variant)) ?? rows.FirstOrDefault();
        return row != null;
    }

    /// <summary>Sold by any row of the table, or by the offer that the server sent.</summary>
    public bool IsOffer3ProductId(string product_id)
    {
        if (prices.ById(product_id) is not { } tier) return false;

        CSVOffer3[] rows = TryGetOffer3(out var shown, out _) ? [shown, .. GetCSVTable<CSVOffer3>()] : [];
        return Array.Exists(rows, row => TierNames(row).Contains(tier.tier_name));
    }

    public Offer3.OfferInfo[] ExportOffer3(CSVOffer3 row) =>
    [
        Export(row, 1, row.tier1_name, row.sale1, row.coins1),
        Export(row, 2, row.tier2_name, row.sale2, row.coins2),
        Export(row, 3, row.tier3_name, row.sale3, row.coins3),
    ];

    /// <summary>Pays a bought pack out; the last one ends the offer.</summary>
    public void OnBuyOffer3(Offer3.OfferInfo[] offers, int index)
    {
        AddPlayerItem(PlayerItemType.coins, offers[index].coins);
        foreach (var item in offers[index].items) AddPlayerItem(item.item, item.count);
        AddPlayerOffer3BuyIndex();
        if (index == Offer3Tiers - 1) SetPlayerOffer3Buy();
        SaveData();
    }

    /// <summary>The goods of the pack that the product names, whether the offer still runs or not.</summary>
    Dictionary<PlayerItemType, int> GetOffer3Products(string product_id)
    {
        if (prices.ById(product_id) is not { } tier || !TryGetOffer3(out var shown, out var next)) return [];

        foreach (var row in GetCSVTable<CSVOffer3>().Prepend(shown))
        {
            var packs = ExportOffer3(row);
            // two packs may cost the same: the one whose turn it is comes first
            var isNext = next >= 0 && next < packs.Length && packs[next].tier_name == tier.tier_name;
            var index = isNext ? next : Array.FindIndex(packs, pack => pack.tier_name == tier.tier_name);
            if (index >= 0) return Goods(packs[index].coins, Array.ConvertAll(packs[index].items, item => (item.item, item.count)));
        }
        return [];
    }

    static Offer3.OfferInfo Export(CSVOffer3 row, int tier, string name, int sale, int coins) => new()
    {
        user_category = row.user_category,
        tier_type = row.tier_type,
        variant = row.variant,
        tier_name = name,
        sale = sale,
        coins = coins,
        items = [.. row.Items(tier).Where(IsGiven).Select(item => new Offer3.ItemInfo(item.Item, item.Count))],
    };

    static bool IsGiven((PlayerItemType Item, int Count) item) => item.Item != PlayerItemType.none && item.Count > 0;

    static string[] TierNames(CSVOffer3 row) => [row.tier1_name, row.tier2_name, row.tier3_name];

    void StartOffer3(int user_category, int tier_type, int variant, int end, int duration)
    {
        var info = Offer3Info;
        (info.user_category, info.tier_type, info.variant, info.buy_index) = (user_category, tier_type, variant, 0);
        (info.time_end, info.duration) = (end, duration);
        info.is_buy = info.is_show = false;
    }

    PlayerOffer3VariantInfo Offer3VariantInfo(int tier_type, int user_category) => records.Row<PlayerOffer3VariantInfo, (int Type, int Category)>(
        (tier_type, user_category),
        static (row, key) => (row.tier_type, row.user_category) == key,
        static (row, key) => (row.tier_type, row.user_category) = key);
}

using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    PlayerOffer2Info Offer2Info => records.Single<PlayerOffer2Info>();

    public void InitOffer2()
    {
        if (!IsOffer2Start() || IsOffer3Exists() || IsOffer4Exists()) return;
        if (GetPlayerOffer2ToNextTime() > 0 || !GetOffer2Shedule(out var end, out var duration)) return;

        var type = GetOffer2TypeById(GetLastPurchaseProductId());
        var category = GetPlayerPurchaseUserCategory();
        StartOffer2(category, type, GetOffer2Variant(type, category), end, duration);
    }

    public bool IsOffer2Exists() => Offer2Info.time_end > Now && !Offer2Info.is_buy;
    public int GetPlayerOffer2ToNextTime() => Left(Offer2Info.time_end);
    public bool IsPlayerOffer2Buy() => Offer2Info.is_buy;
    public void SetPlayerOffer2Buy() => Offer2Info.is_buy = true;
    public bool IsPlayerOffer2Show() => Offer2Info.is_show;
    public void SetPlayerOffer2Show() => Offer2Info.is_show = true;
    public string GetOffer2UserTypeStr() => GetUserTypeStr(Offer2Info.user_category);

    public void GetOffer2(out int user_category, out int tier_type, out int variant)
    {
        var info = Offer2Info;
        (user_category, tier_type, variant) = (info.user_category, info.tier_type, info.variant);
    }

    public int GetPlayerOffer2Variant(int tier_type, int user_category) => Offer2VariantInfo(tier_type, user_category).variant;
    public void SetPlayerOffer2Variant(int tier_type, int user_category, int variant) => Offer2VariantInfo(tier_type, user_category).variant = variant;

    /// <summary>The variants of a key take turns.</summary>
    public int GetOffer2Variant(int tier_type, int user_category)
    {
        var next = GetPlayerOffer2Variant(tier_type, user_category) + 1;
        if (!Array.Exists(GetCSVTable<CSVOffer2>(), row => (row.tier_type, row.user_category, row.variant) == (tier_type, user_category, next))) next = 1;
        SetPlayerOffer2Variant(tier_type, user_category, next);
        return next;
    }

    public bool GetOffer2Shedule(out int end, out int duration) => offerCalendar.TryGetRunning<CSVOffer2Manager>(out end, out duration);
    public DateTime[] GetNextOffer2Shedules() => offerCalendar.GetNext<CSVOffer2Manager>();

    public bool TryGetOffer2([NotNullWhen(true)] out CSVOffer2? row)
    {
        GetOffer2(out var category, out var type, out var variant);
        var rows = GetCSVTable<CSVOffer2>();
        row = Array.Find(rows, row => (row.user_category, row.tier_type, row.variant) == (category, type, variant)) ?? rows.FirstOrDefault();
        return row != null;
    }

    public bool IsOffer2ProductId(string product_id) =>
        prices.ById(product_id) is { } tier && Array.Exists(GetCSVTable<CSVOffer2>(), row => row.tier1_name == tier.tier_name || row.tier2_name == tier.tier_name);

    /// <summary>
    /// What a product of this offer gives: the pack of that price in the offer as it was shown last. If that one has no such
    /// pack, the money was paid for an earlier offer, and the first row that sells the product decides.
    /// </summary>
    public Dictionary<PlayerItemType, int> GetOffer2Products(string product_id)
    {
        if (prices.ById(product_id) is not { } tier || !TryGetOffer2(out var shown)) return [];

        foreach (var row in GetCSVTable<CSVOffer2>().Prepend(shown))
        {
            if (row.tier1_name == tier.tier_name) return Goods(row.coins1, row.Items(1));
            if (row.tier2_name == tier.tier_name) return Goods(row.coins2, row.Items(2));
        }
        return [];
    }

    void StartOffer2(int user_category, int tier_type, int variant, int end, int duration)
    {
        var info = Offer2Info;
        (info.user_category, info.tier_type, info.variant) = (user_category, tier_type, variant);
        (info.time_end, info.duration) = (end, duration);
        info.is_buy = info.is_show = false;
    }

    PlayerOffer2VariantInfo Offer2VariantInfo(int tier_type, int user_category) => records.Row<PlayerOffer2VariantInfo, (int Type, int Category)>(
        (tier_type, user_category),
        static (row, key) => (row.tier_type, row.user_category) == key,
        static (row, key) => (row.tier_type, row.user_category) = key);
}

using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>The timed offer of two packs.</summary>
public sealed class Offer2Book(PlayerTables records, GameTables tables, OfferCalendar calendar, PurchaseBook purchases, PriceList prices) : ITimedOffer
{
    public PlayerOffer2Info Info => records.Single<PlayerOffer2Info>();

    public bool IsRunning => Info.time_end > Now && !Info.is_buy;

    public int TimeEnd => Info.time_end;

    /// <summary>The row shown last, or else the first of the table.</summary>
    public CSVOffer2? Row
    {
        get
        {
            var (info, rows) = (Info, tables.Get<CSVOffer2>());
            return Array.Find(rows, row => (row.user_category, row.tier_type, row.variant) == (info.user_category, info.tier_type, info.variant)) ?? rows.FirstOrDefault();
        }
    }

    public void TryStart()
    {
        if (!calendar.IsOpen || Left(Info.time_end) > 0 || !calendar.TryGetRunning<CSVOffer2Manager>(out var end, out var duration)) return;

        var (type, category) = (prices.ClassOf(purchases.LastProduct), purchases.UserCategory);
        Start(category, type, NextVariant(type, category), end, duration);
    }

    public void Start(int userCategory, int tierType, int variant, int end, int duration)
    {
        var info = Info;
        (info.user_category, info.tier_type, info.variant) = (userCategory, tierType, variant);
        (info.time_end, info.duration) = (end, duration);
        info.is_buy = info.is_show = false;
    }

    /// <summary>The variants for a payer group and price class take turns.</summary>
    public int NextVariant(int tierType, int userCategory)
    {
        var last = VariantOf(tierType, userCategory);
        var next = last.variant + 1;
        var exists = Array.Exists(tables.Get<CSVOffer2>(), row => (row.tier_type, row.user_category, row.variant) == (tierType, userCategory, next));
        return last.variant = exists ? next : 1;
    }

    public PlayerOffer2VariantInfo VariantOf(int tierType, int userCategory) => records.Row<PlayerOffer2VariantInfo, (int Type, int Category)>(
        (tierType, userCategory),
        static (row, key) => (row.tier_type, row.user_category) == key,
        static (row, key) => (row.tier_type, row.user_category) = key);

    public void CountPurchase() => Info.is_buy = true;

    public bool Sells(string productId) =>
        prices.ById(productId) is { } tier && Array.Exists(tables.Get<CSVOffer2>(), row => row.tier1_name == tier.tier_name || row.tier2_name == tier.tier_name);

    /// <summary>
    /// What a product of this offer gives: the pack of that price in the offer as it was shown last. If that one has no such pack, the money was paid for
    /// an earlier offer, and the first row that sells the product decides.
    /// </summary>
    public Dictionary<PlayerItemType, int> GetItems(string productId)
    {
        if (prices.ById(productId) is not { } tier || Row is not { } shown) return [];

        foreach (var row in tables.Get<CSVOffer2>().Prepend(shown))
        {
            if (row.tier1_name == tier.tier_name) return ProductGoods.Pack(row.coins1, row.Items(1));
            if (row.tier2_name == tier.tier_name) return ProductGoods.Pack(row.coins2, row.Items(2));
        }
        return [];
    }
}

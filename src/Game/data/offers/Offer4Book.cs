using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>The half-hour offer. It can't start again before its schedule allows.</summary>
public sealed class Offer4Book(PlayerTables records, GameTables tables, OfferCalendar calendar, PurchaseBook purchases, PriceList prices) : ITimedOffer
{
    const int Time = 30 * Minute;

    public PlayerOffer4Info Info => records.Single<PlayerOffer4Info>();

    public bool IsRunning => Info.time_end_offer > Now && !Info.is_buy;

    public int TimeEnd => Info.time_end;

    /// <summary>The row shown last, or else the first of the table.</summary>
    public CSVOffer4? Row
    {
        get
        {
            var (info, rows) = (Info, tables.Get<CSVOffer4>());
            return Array.Find(rows, row => (row.user_category, row.variant) == (info.user_category, info.variant)) ?? rows.FirstOrDefault();
        }
    }

    public bool TryStart()
    {
        if (!calendar.IsOpen || Left(Info.time_end) > 0 || !calendar.TryGetRunning<CSVOffer4Manager>(out var end, out var duration)) return false;

        var category = purchases.UserCategory;
        Start(category, NextVariant(category), end, duration, pause: 1);
        return true;
    }

    /// <param name="next">When it may start again, but never while it still runs.</param>
    /// <param name="pause">Seconds between the two, at least.</param>
    public void Start(int userCategory, int variant, int next, int duration, int pause)
    {
        var info = Info;
        (info.user_category, info.variant) = (userCategory, variant);
        (info.time_end_offer, info.duration) = (Now + Time, duration);
        info.time_end = next < Now + Time ? Now + Time + pause : next;
        info.is_buy = info.is_show = false;
    }

    /// <summary>The variants of a payer group take turns.</summary>
    public int NextVariant(int userCategory)
    {
        var last = VariantOf(userCategory);
        var next = last.variant + 1;
        return last.variant = Array.Exists(tables.Get<CSVOffer4>(), row => (row.user_category, row.variant) == (userCategory, next)) ? next : 1;
    }

    public PlayerOffer4VariantInfo VariantOf(int userCategory) => records.Row<PlayerOffer4VariantInfo, int>(
        userCategory, static (row, key) => row.user_category == key, static (row, key) => row.user_category = key);

    public void CountPurchase() => Info.is_buy = true;

    public bool Sells(string productId) =>
        prices.ById(productId) is { } tier && Array.Exists(tables.Get<CSVOffer4>(), row => row.tier_name == tier.tier_name);

    /// <summary>The goods that the product was sold with, whether the offer still runs or not.</summary>
    public Dictionary<PlayerItemType, int> GetItems(string productId)
    {
        if (prices.ById(productId) is not { } tier || Row is not { } shown) return [];

        var row = Array.Find([shown, .. tables.Get<CSVOffer4>()], row => row.tier_name == tier.tier_name);
        return row is null ? [] : ProductGoods.Sum(row.coins, row.Items);
    }
}

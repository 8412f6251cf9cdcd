using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>What the player has paid so far. Offers are tuned by it.</summary>
public sealed class PurchaseBook(PlayerTables records, GameTables tables)
{
    const int DefaultUserCategory = 1;

    public PlayerPurchaseInfo? Last => records.Get<PlayerPurchaseInfo>() is [.., var last] ? last : null;

    public string LastProduct => Last?.product_id ?? "";

    public double TotalUsd => records.Get<PlayerPurchaseInfo>().Sum(purchase => purchase.storeCount);

    /// <summary>−1 without purchases.</summary>
    public int DaysSinceLast => Last is { } last ? Today - GlobalUtilites.GetTotalDays(last.datePurchase) : -1;

    /// <summary>The payer group, by days since the last purchase and dollars spent.</summary>
    public int UserCategory
    {
        get
        {
            var (days, usd) = (DaysSinceLast, TotalUsd);
            var groups = tables.Get<CSVOffer2UserType>().OrderBy(row => row.recently_time);
            return groups.FirstOrDefault(row => row.recently_time >= days && row.gross_min < usd && usd <= row.gross_max)?.user_category ?? DefaultUserCategory;
        }
    }

    public bool Has(string orderId) => Has(records.Get<PlayerPurchaseInfo>(), orderId);

    public static bool Has(PlayerPurchaseInfo[] purchases, string orderId)
    {
        foreach (var purchase in purchases)
            if (purchase.orderid == orderId) return true;
        return false;
    }

    /// <summary>Books an order. From now on it counts as given, whatever it cost.</summary>
    public void Add(string productId, string orderId, double usd, int time)
    {
        var purchase = records.Create<PlayerPurchaseInfo>();
        purchase.datePurchase = time;
        purchase.storeCount = usd;
        purchase.orderid = orderId;
        purchase.product_id = productId;
    }
}

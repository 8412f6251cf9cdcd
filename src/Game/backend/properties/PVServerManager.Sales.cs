using System.Globalization;
using MPVSDK;

/// <summary>A product that the server has put on sale: the regular product, the one sold in its place, and the caption.</summary>
public sealed record ServerSaleItem(string base_inapp, string sale_inapp, string sale_text);

partial class PVServerManager
{
    // the number of a promotion is an index into this list
    static readonly string[] serverSaleInappIds =
    [
        "pack1", "pack3", "bundle1", "bundle2", "bundle3", "slotmachine1", "piggybank", "offer.welcome", "offertier1",
        "offertier2", "offertier3", "offertier5", "offertier7", "offertier9", "offertier11", "offertier16", "offertier23",
        "offertier35", "offertier44",
    ];

    public static readonly string[] Billing_sale_inapp_ids =
    [
        "discountpack1", "discountpack2", "discountpack3", "discountpack4", "discountpack5", "discountpack6",
        "discountbundle1", "discountbundle2", "discountbundle3",
    ];

    readonly List<ServerSaleItem> serverSaleInapps = [];

    public List<ServerSaleItem> Server_sale_inapps => serverSaleInapps;

    /// <summary>The main screen opens the store once in each run while a sale is on.</summary>
    public bool Is_showed_shop_at_server_sale;

    public void GetPromo() => Promo.Get(new(GameID, "46922", GlobalUtilites.AppVersion, StoreID, PromoCB));

    public void PromoCB(List<Promo.Item>? items)
    {
        if (items is null) return;

        serverSaleInapps.Clear();
        foreach (var item in items)
        {
            if (!int.TryParse(item.id, NumberStyles.Integer, GameCulture.Numbers, out var id) || id < 0 || id >= serverSaleInappIds.Length) continue;

            var regular = StoreSettings.ProductId(serverSaleInappIds[id]);
            var sale = GetSaleInapp(regular);
            if (sale.Length > 0) serverSaleInapps.Add(new(regular, sale, item.text));
        }
    }

    /// <summary>The discounted form of a regular product; few have one.</summary>
    public string GetSaleInapp(string baseInapp)
    {
        var word = StoreSettings.TierWord(baseInapp);
        var sale = Array.Find(Billing_sale_inapp_ids, id => id.Contains(word));
        var result = sale is null ? "" : StoreSettings.ProductId(sale);
        CDebug.Log($"GetSaleInapp called for base_inapp: {baseInapp}, resulted in sale_inapp: {result}");
        return result;
    }

    // A sale without a known end lasts as long as it is listed.
    bool IsSaleOver => TryGetPropertyValue(PVServerPropertyType.Sale_time, out DateTime end) && end > DateTime.MinValue && end <= App.Clock.UtcNow;

    public bool IsServerSaleItem(string inapp, [NotNullWhen(true)] out ServerSaleItem? item)
    {
        item = IsSaleOver ? null : serverSaleInapps.Find(sale => sale.base_inapp == inapp);
        return item is not null;
    }

    public bool Is_active_server_sale() => Is_active_server_sale(out _);

    public bool Is_active_server_sale(out DateTime saleEndTimeUtc)
    {
        saleEndTimeUtc = default;
        return serverSaleInapps.Count > 0 && TryGetPropertyValue(PVServerPropertyType.Sale_time, out saleEndTimeUtc) && saleEndTimeUtc > App.Clock.UtcNow;
    }
}

using Plugins.NativePlugin;

namespace Korva.Utilites;

partial class DataMgr
{
    const int DefaultUserCategory = 1;

    /// <summary>Books a paid purchase. What costs nothing is none.</summary>
    public void AddPurchaseInfo(string sku, string order_id, double usd, int time)
    {
        if (usd == 0) return;

        var purchase = CreateDataTableItem<PlayerPurchaseInfo>();
        purchase.datePurchase = time;
        purchase.storeCount = usd;
        purchase.orderid = order_id;
        purchase.product_id = sku;
    }

    /// <summary>Books a purchase of the device's store, without its product: offers that follow take it for the lowest price class.</summary>
    public void AddPurchaseInfo(NativePlugin.Purchase purchase, double usd)
    {
        CDebug.LogFormat("ADD STORE INFO: orderid=[{0}], storeCount={1}", purchase.orderId, usd);
        AddPurchaseInfo("", purchase.orderId, usd, Now);
    }

    public void ClearPurchaseInfo() => AddDataTable<PlayerPurchaseInfo>();

    public bool IsPlayerPurchaseExists() => GetPlayerPurchaseCount() > 0;
    public int GetPlayerPurchaseCount() => GetDataTable<PlayerPurchaseInfo>().Length;
    public double GetPlayerPurchaseUSDTotal() => GetDataTable<PlayerPurchaseInfo>().Sum(purchase => purchase.storeCount);
    public string GetLastPurchaseProductId() => LastPurchase?.product_id ?? "";

    /// <summary>−1 without purchases.</summary>
    public int GetLastPurchaseDayLeft() => LastPurchase is { } last ? Today - GlobalUtilites.GetTotalDays(last.datePurchase) : -1;

    /// <summary>−1 without purchases.</summary>
    public int GetLastPurchaseSeconsLeft() => LastPurchase is { } last ? Now - last.datePurchase : -1;

    public PlayerPurchasePackInfo GetPurchasePackInfo(int type, int pack) => RowOf<PlayerPurchasePackInfo, (int Type, int Pack)>(
        (type, pack),
        static (row, key) => row.type == key.Type && row.pack == key.Pack,
        static (row, key) => (row.type, row.pack) = key);

    public void AddPurchasePackInfo(int type, int pack) => GetPurchasePackInfo(type, pack);

    public bool IsPurchasePackExists(int type, int pack) =>
        Array.Exists(GetDataTable<PlayerPurchasePackInfo>(), row => row.type == type && row.pack == pack);

    public void AddPurchaseBundle(CSVStoreBundleData row)
    {
        AddPlayerItem(PlayerItemType.coins, row.coins);
        AddPlayerItem(PlayerItemType.undo, row.undo);
        AddPlayerItem(PlayerItemType.wild, row.wild);
        AddPlayerItem(PlayerItemType.free, row.free);
        AddPlayerItem(PlayerItemType.extra, row.extra);
    }

    public void AddPurchase(CSVStoreData row) => AddPlayerItem(PlayerItemType.coins, row.coins);

    /// <summary>The payer group, by days since the last purchase and dollars spent; offers are tuned by it.</summary>
    public int GetPlayerPurchaseUserCategory()
    {
        var days = GetLastPurchaseDayLeft();
        var usd = GetPlayerPurchaseUSDTotal();
        var groups = GetCSVTable<CSVOffer2UserType>().OrderBy(row => row.recently_time);
        return groups.FirstOrDefault(row => row.recently_time >= days && row.gross_min < usd && usd <= row.gross_max)?.user_category ?? DefaultUserCategory;
    }

    /// <summary>The price group of the card of the day, drawn by the server's test group.</summary>
    public int CreatePlayerCardDayPack()
    {
        var active = Array.FindAll(GetCSVTable<CSVOfferCardDay>(), row => row.active > 0);
        var pack = active.Length > 0 ? active[Math.Clamp(GetPlayerTestGroup(), 0, active.Length - 1)].pack : -1;
        return GetPlayerGeneralInfo().offer_pack = pack;
    }

    public int GetPlayerTestGroup() => GetPlayerGeneralInfo().test_group;

    PlayerPurchaseInfo? LastPurchase => GetDataTable<PlayerPurchaseInfo>() is [.., var last] ? last : null;
}

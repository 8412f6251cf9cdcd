/*
 * Books purchases in the player's records and answers questions about them, mostly through the
 * purchase book. An order passes two stages: IsOrderGiven finds it as soon as it is booked,
 * IsOrderSaved only after OnSaved has taken over the rows of a written file. Packs bought are
 * noted in a table of their own, by type and number.
 */
using Plugins.NativePlugin;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>Books a purchase, unless it cost nothing.</summary>
    public void AddPurchaseInfo(string sku, string orderId, double usd, int time)
    {
        if (usd != 0) purchases.Add(sku, orderId, usd, time);
    }

    /// <summary>Books a purchase of the device's store, without its product: offers that follow take it for the lowest price class.</summary>
    public void AddPurchaseInfo(NativePlugin.Purchase purchase, double usd)
    {
        CDebug.LogFormat("ADD STORE INFO: orderid=[{0}], storeCount={1}", purchase.orderId, usd);
        AddPurchaseInfo("", purchase.orderId, usd, Now);
    }

    /// <summary>
    /// Replaced as a whole by OnSaved; empty before that, so no order counts as saved yet.
    /// </summary>
    PlayerPurchaseInfo[] savedPurchases = [];

    public bool IsOrderGiven(string orderId) => purchases.Has(orderId);

    /// <summary>The player's file holds it, so it can be confirmed to the store.</summary>
    public bool IsOrderSaved(string orderId) => PurchaseBook.Has(savedPurchases, orderId);

    /// <summary>The player's file holds these records now.</summary>
    public void OnSaved(WrapData data) => (savedPurchases, savedDeals) = (data.pp ?? [], data.ptd ?? []);

    public void ClearPurchaseInfo() => AddDataTable<PlayerPurchaseInfo>();

    public bool IsPlayerPurchaseExists() => GetPlayerPurchaseCount() > 0;
    public int GetPlayerPurchaseCount() => GetDataTable<PlayerPurchaseInfo>().Length;
    public double GetPlayerPurchaseUSDTotal() => purchases.TotalUsd;
    public string GetLastPurchaseProductId() => purchases.LastProduct;

    /// <summary>−1 without purchases.</summary>
    public int GetLastPurchaseDayLeft() => purchases.DaysSinceLast;

    /// <summary>−1 without purchases.</summary>
    public int GetLastPurchaseSeconsLeft() => purchases.Last is { } last ? Now - last.datePurchase : -1;

    /// <summary>
    /// Not a pure read: the last function writes the key into a new row when none matches, and
    /// AddPurchasePackInfo relies on that.
    /// </summary>
    public PlayerPurchasePackInfo GetPurchasePackInfo(int type, int pack) => records.Row<PlayerPurchasePackInfo, (int Type, int Pack)>(
        (type, pack),
        static (row, key) => row.type == key.Type && row.pack == key.Pack,
        static (row, key) => (row.type, row.pack) = key);

    public void AddPurchasePackInfo(int type, int pack) => GetPurchasePackInfo(type, pack);

    /// <summary>
    /// Searches the table directly, because GetPurchasePackInfo would add the very row that is
    /// asked about.
    /// </summary>
    public bool IsPurchasePackExists(int type, int pack) =>
        Array.Exists(GetDataTable<PlayerPurchasePackInfo>(), row => row.type == type && row.pack == pack);

    /// <summary>
    /// Adds the items only. Unlike GiveOrder, it neither books the purchase nor saves.
    /// </summary>
    public void AddPurchaseBundle(CSVStoreBundleData row)
    {
        AddPlayerItem(PlayerItemType.coins, row.coins);
        AddPlayerItem(PlayerItemType.undo, row.undo);
        AddPlayerItem(PlayerItemType.wild, row.wild);
        AddPlayerItem(PlayerItemType.free, row.free);
        AddPlayerItem(PlayerItemType.extra, row.extra);
    }

    public void AddPurchase(CSVStoreData row) => AddPlayerItem(PlayerItemType.coins, row.coins);

    public int GetPlayerPurchaseUserCategory() => purchases.UserCategory;

    public int GetPlayerTestGroup() => GetPlayerGeneralInfo().test_group;
}

/*
 * Flattens a pack of three tiers, each with a list of items, into the numbered columns of a
 * CSVOffer3 row. Names, coins, sales and items come from the pack; user category, tier type and
 * variant come from the player's offer.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>Makes a row of the offer from a pack that the configuration service sent.</summary>
    public bool Offer3CSVGenerateFromServerData([NotNullWhen(true)] out CSVOffer3? row, Offer3SPackData? data)
    {
        // A pack handed in wins; the server is asked only when there is none.
        data ??= ServerOffer3();
        row = null;
        if (data == null) return false;

        row = new CSVOffer3();
        // Writes straight into the new row's fields; the buy index has no place in a row and is
        // discarded.
        GetOffer3(out row.user_category, out row.tier_type, out row.variant, out _);
        (row.tier1_name, row.coins1, row.sale1) = (data.t1.tn, data.t1.tc, data.t1.ts);
        (row.tier2_name, row.coins2, row.sale2) = (data.t2.tn, data.t2.tc, data.t2.ts);
        (row.tier3_name, row.coins3, row.sale3) = (data.t3.tn, data.t3.tc, data.t3.ts);
        (row.item1_1, row.item1_1_count) = Item(data.t1, 0);
        (row.item1_2, row.item1_2_count) = Item(data.t1, 1);
        (row.item1_3, row.item1_3_count) = Item(data.t1, 2);
        (row.item1_4, row.item1_4_count) = Item(data.t1, 3);
        (row.item2_1, row.item2_1_count) = Item(data.t2, 0);
        (row.item2_2, row.item2_2_count) = Item(data.t2, 1);
        (row.item2_3, row.item2_3_count) = Item(data.t2, 2);
        (row.item2_4, row.item2_4_count) = Item(data.t2, 3);
        (row.item3_1, row.item3_1_count) = Item(data.t3, 0);
        (row.item3_2, row.item3_2_count) = Item(data.t3, 1);
        (row.item3_3, row.item3_3_count) = Item(data.t3, 2);
        (row.item3_4, row.item3_4_count) = Item(data.t3, 3);
        return true;
    }

    /// <summary>
    /// A slot beyond the list becomes none with a count of 0: a tier with two items fills its first
    /// two slots and leaves the third and fourth empty.
    /// </summary>
    static (PlayerItemType, int) Item(Offer3SData tier, int index) =>
        index < tier.ti.Count ? (tier.ti[index].item, tier.ti[index].count) : (PlayerItemType.none, 0);

    /// <summary>
    /// Null when there is no server manager or it has no value for the property; the caller then
    /// returns false.
    /// </summary>
    static Offer3SPackData? ServerOffer3() =>
        PVServerManager.Instance is { } server && server.TryGetPropertyValue<Offer3SPackData>(PVServerPropertyType.cup_offer_, out var pack) ? pack : null;
}

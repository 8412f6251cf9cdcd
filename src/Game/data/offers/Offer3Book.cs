/*
 * Runs the offer of three packs that are bought in turn, and tells payments which goods a product
 * stands for. TryStart picks the payer group, price class and variant, and Start writes them with
 * the end time into the one PlayerOffer3Info record. Row later finds the same table row by those
 * three keys, unless the server sends a pack, which Read turns into a row. GetItems and Sells
 * search that row before the table, and GetItems uses buy_index to tell apart packs of equal
 * price. CountPurchase moves buy_index on, so ask for the goods first.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>The timed offer of three packs, bought one after another. The server may send one of its own.</summary>
public sealed class Offer3Book(PlayerTables records, GameTables tables, OfferCalendar calendar, PurchaseBook purchases, PriceList prices) : ITimedOffer
{
    const int Packs = 3;

    public PlayerOffer3Info Info => records.Single<PlayerOffer3Info>();

    /// <summary>
    /// Buying the last pack ends it early: CountPack sets is_buy while time_end stays as it was.
    /// </summary>
    public bool IsRunning => Info.time_end > Now && !Info.is_buy;

    public int TimeEnd => Info.time_end;

    /// <summary>The server's, else what was shown last, else the first of the table.</summary>
    public CSVOffer3? Row
    {
        get
        {
            // Null comes back only when the server has no pack and the table is empty; Sells and
            // GetItems then answer with nothing.
            if (ServerPack is { } pack) return Read(pack);

            var (info, rows) = (Info, tables.Get<CSVOffer3>());
            return Array.Find(rows, row => (row.user_category, row.tier_type, row.variant) == (info.user_category, info.tier_type, info.variant)) ?? rows.FirstOrDefault();
        }
    }

    public static Offer3SPackData? ServerPack =>
        PVServerManager.Instance.TryGetPropertyValue<Offer3SPackData>(PVServerPropertyType.cup_offer_, out var pack) ? pack : null;

    public void TryStart()
    {
        // The check looks at the time alone, not at is_buy, so an offer bought out early still
        // holds back the next one until its time_end.
        if (!calendar.IsOpen || Left(Info.time_end) > 0) return;

        var (type, category) = (prices.ClassOf(purchases.LastProduct), purchases.UserCategory);
        // This moves the turn on in the record, so a call that gets here uses up a variant even if
        // it only prepares the offer.
        var variant = NextVariant(type, category);
        // The server's pack needs no calendar row: its time counts from now, so with a
        // Duration_min of 90 the offer ends 90 minutes after this call.
        if (ServerPack is { } pack) Start(category, type, variant, Now + pack.Duration_min * Minute, pack.Duration_min * Minute);
        else if (calendar.TryGetRunning<CSVOffer3Manager>(out var end, out var duration)) Start(category, type, variant, end, duration);
        else Start(category, type, variant, Info.time_end, Info.duration); // prepared, but not running
    }

    public void Start(int userCategory, int tierType, int variant, int end, int duration)
    {
        var info = Info;
        (info.user_category, info.tier_type, info.variant, info.buy_index) = (userCategory, tierType, variant, 0);
        (info.time_end, info.duration) = (end, duration);
        // A new offer must drop is_buy, or IsRunning would stay false after an earlier one was
        // bought out.
        info.is_buy = info.is_show = false;
    }

    /// <summary>The variants for a payer group and price class take turns.</summary>
    public int NextVariant(int tierType, int userCategory)
    {
        var last = VariantOf(tierType, userCategory);
        var next = last.variant + 1;
        // Variants must be numbered from 1 without gaps. With 1, 2 and 3 in the table, a saved 2
        // gives 3, and a saved 3 finds no 4 and goes back to 1.
        var exists = Array.Exists(tables.Get<CSVOffer3>(), row => (row.tier_type, row.user_category, row.variant) == (tierType, userCategory, next));
        return last.variant = exists ? next : 1;
    }

    public PlayerOffer3VariantInfo VariantOf(int tierType, int userCategory) => records.Row<PlayerOffer3VariantInfo, (int Type, int Category)>(
        (tierType, userCategory),
        static (row, key) => (row.tier_type, row.user_category) == key,
        static (row, key) => (row.tier_type, row.user_category) = key);

    public void CountPurchase() => CountPack(Info.buy_index);

    /// <summary>A pack was bought; the last one ends the offer.</summary>
    public void CountPack(int index)
    {
        Info.buy_index++;
        // Packs count from 0, so index 2 is the last. The argument decides, not buy_index, which
        // has already moved on: when CountPurchase passes 2, the record holds 3 by now.
        if (index == Packs - 1) Info.is_buy = true;
    }

    /// <summary>Sold by any row of the table, or by the offer that the server sent.</summary>
    public bool Sells(string productId)
    {
        if (prices.ById(productId) is not { } tier) return false;

        // The shown row is added because a server's pack isn't in the table. A table row is then
        // there twice, which changes nothing for Exists.
        CSVOffer3[] rows = Row is { } shown ? [shown, .. tables.Get<CSVOffer3>()] : [];
        return Array.Exists(rows, row => row.tier1_name == tier.tier_name || row.tier2_name == tier.tier_name || row.tier3_name == tier.tier_name);
    }

    /// <summary>The goods of the pack that the product names, whether the offer still runs or not.</summary>
    public Dictionary<PlayerItemType, int> GetItems(string productId)
    {
        if (prices.ById(productId) is not { } tier || Row is not { } shown) return [];

        // After the last pack this is 3, one past the array, hence the range check below.
        var next = Info.buy_index;
        foreach (var row in tables.Get<CSVOffer3>().Prepend(shown))
        {
            var packs = Export(row);
            // two packs may cost the same: the one whose turn it is comes first
            var isNext = next >= 0 && next < packs.Length && packs[next].tier_name == tier.tier_name;
            // Say the tier names are A, B, A. At buy_index 2 a product of tier A gives the third
            // pack, where FindIndex alone would give the first. If no pack of the row matches,
            // index is -1 and the next row is tried.
            var index = isNext ? next : Array.FindIndex(packs, pack => pack.tier_name == tier.tier_name);
            if (index >= 0) return packs[index].Goods;
        }
        return [];
    }

    /// <summary>
    /// The array keeps the order of purchase: buy_index 0 is column set 1. GetItems indexes it
    /// directly, so the packs can't be reordered here.
    /// </summary>
    public static Offer3.OfferInfo[] Export(CSVOffer3 row) =>
    [
        Export(row, 1, row.tier1_name, row.sale1, row.coins1),
        Export(row, 2, row.tier2_name, row.sale2, row.coins2),
        Export(row, 3, row.tier3_name, row.sale3, row.coins3),
    ];

    /// <summary>Makes a row of the offer from a pack that the server sent.</summary>
    public CSVOffer3 Read(Offer3SPackData data)
    {
        var info = Info;
        // The keys come from the saved record, not from the pack. The row is a new object on each
        // call, so changes made to it are lost.
        var row = new CSVOffer3 { user_category = info.user_category, tier_type = info.tier_type, variant = info.variant };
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
        return row;
    }

    static Offer3.OfferInfo Export(CSVOffer3 row, int tier, string name, int sale, int coins) => new()
    {
        user_category = row.user_category,
        tier_type = row.tier_type,
        variant = row.variant,
        tier_name = name,
        sale = sale,
        coins = coins,
        items = [.. row.Items(tier).Where(ProductGoods.IsGiven).Select(item => new Offer3.ItemInfo(item.Item, item.Count))],
    };

    /// <summary>
    /// A row has four slots for each pack. A list of two fills the first two, the others get none
    /// with a count of 0, and a fifth item would be left out.
    /// </summary>
    static (PlayerItemType, int) Item(Offer3SData tier, int index) =>
        index < tier.ti.Count ? (tier.ti[index].item, tier.ti[index].count) : (PlayerItemType.none, 0);
}

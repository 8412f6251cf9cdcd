using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>What a product can give besides items.</summary>
public enum ProductRight { none, no_adverts, day_card }

/// <summary>What a product gives. Nothing at all when no table knows it: such a payment must be kept, not consumed.</summary>
public sealed record ProductGoods(Dictionary<PlayerItemType, int> Items, ProductRight Right = ProductRight.none)
{
    public bool IsEmpty => Right == ProductRight.none && Items.Values.All(static count => count <= 0);

    public static bool IsGiven((PlayerItemType Item, int Count) item) => item.Item != PlayerItemType.none && item.Count > 0;

    /// <summary>The contents of a pack whose window lists every entry: an item named twice is given twice.</summary>
    public static Dictionary<PlayerItemType, int> Sum(int coins, IEnumerable<(PlayerItemType Item, int Count)> items)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        foreach (var (item, count) in items.Prepend((PlayerItemType.coins, coins)).Where(IsGiven)) goods[item] = goods.GetValueOrDefault(item) + count;
        return goods;
    }

    /// <summary>The contents of a pack; an item named twice counts once, with its last count. Coins among the items are added to the pack's own.</summary>
    public static Dictionary<PlayerItemType, int> Pack(int coins, (PlayerItemType Item, int Count)[] items)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        if (coins > 0) goods[PlayerItemType.coins] = coins;
        foreach (var item in items)
            if (IsGiven(item)) goods[item.Item] = item.Count + (item.Item == PlayerItemType.coins ? coins : 0);
        return goods;
    }
}

/// <summary>
/// Writes down what the player is about to pay for. A payment can take days: by then the offer is over or the next piggy bank has begun, but the goods
/// are those of the purchase.
/// </summary>
public sealed class OrderBook(PlayerTables records)
{
    const int Kept = 60 * Day; // what isn't paid by then never will be

    /// <summary>Orders that may still be paid.</summary>
    public PlayerOrderInfo[] Open => Array.FindAll(records.Get<PlayerOrderInfo>(), IsOpen);

    /// <param name="usd">The price.</param>
    /// <param name="run">When the offer or bank that sells it ends; 0 for what is always sold.</param>
    public void Write(string productId, ProductGoods goods, double usd, int run)
    {
        records.Set(Array.FindAll(records.Get<PlayerOrderInfo>(), static row => !IsOpen(row) || Now - row.time < Kept));
        var order = records.Create<PlayerOrderInfo>();
        (order.product_id, order.time, order.run, order.right, order.storeCount) = (productId, Now, run, (int)goods.Right, usd);
        order.items = [.. goods.Items.Where(static item => item.Value > 0).SelectMany(static item => new[] { (int)item.Key, item.Value })];
    }

    /// <summary>The last order before the payment; or the oldest open one, if the player's clock was set back in between.</summary>
    public PlayerOrderInfo? Find(string productId, string payment, int time)
    {
        var orders = Array.FindAll(records.Get<PlayerOrderInfo>(), row => row.product_id == productId);
        if (Array.Find(orders, row => row.payment == payment) is { } given) return given;
        orders = Array.FindAll(orders, IsOpen);
        return Array.FindLast(orders, row => row.time <= time) ?? orders.FirstOrDefault();
    }

    public static ProductGoods Goods(PlayerOrderInfo order)
    {
        var items = new Dictionary<PlayerItemType, int>();
        for (var i = 0; i + 1 < order.items.Length; i += 2) items[(PlayerItemType)order.items[i]] = order.items[i + 1];
        return new(items, (ProductRight)order.right);
    }

    /// <summary>Adds the orders of other progress, which may still be paid, too. Of an order that is in both, the one with its payment counts.</summary>
    public void Join(PlayerOrderInfo[] others) => records.Set<PlayerOrderInfo>([..
        records.Get<PlayerOrderInfo>().Concat(others).OrderBy(IsOpen).DistinctBy(static row => (row.product_id, row.time)).OrderBy(static row => row.time)]);

    /// <summary>
    /// Notes all purchases as orders that were handed out, even those without an order. A player who starts over loses his list of purchases, and
    /// from then on only this book tells what he has had.
    /// </summary>
    public void Remember(PlayerPurchaseInfo[] purchases)
    {
        foreach (var purchase in purchases)
        {
            if (Array.Exists(records.Get<PlayerOrderInfo>(), order => order.payment == purchase.orderid)) continue;
            var order = records.Create<PlayerOrderInfo>();
            (order.product_id, order.time, order.payment) = (purchase.product_id, purchase.datePurchase, purchase.orderid);
        }
    }

    /// <summary>Drops the newest open order of a product.</summary>
    public void Cancel(string productId)
    {
        var orders = records.Get<PlayerOrderInfo>();
        var last = Array.FindLastIndex(orders, row => row.product_id == productId && IsOpen(row));
        if (last >= 0) records.Set<PlayerOrderInfo>([.. orders[..last], .. orders[(last + 1)..]]);
    }

    /// <summary>Marks an order as handed out. It is kept, since the same payment may have to be handed out again in other progress.</summary>
    public static void Close(PlayerOrderInfo order, string payment) => order.payment = payment;

    static bool IsOpen(PlayerOrderInfo order) => order.payment.Length == 0;
}

using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>What a product can give besides items.</summary>
public enum ProductRight { none, no_adverts, day_card }

/// <summary>What a product gives. Nothing at all when no table knows it: such a payment must be kept, not consumed.</summary>
public sealed record ProductGoods(Dictionary<PlayerItemType, int> Items, ProductRight Right = ProductRight.none)
{
    public bool IsEmpty => Right == ProductRight.none && Items.Values.All(static count => count <= 0);

    public static bool IsGiven((PlayerItemType Item, int Count) item) => item.Item != PlayerItemType.none && item.Count > 0;

    /// <summary>The contents of a pack; an item named twice counts once, as written last.</summary>
    public static Dictionary<PlayerItemType, int> Pack(int coins, (PlayerItemType Item, int Count)[] items)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        if (coins > 0) goods[PlayerItemType.coins] = coins;
        foreach (var item in items)
            if (IsGiven(item)) goods[item.Item] = item.Count;
        return goods;
    }
}

/// <summary>
/// Writes down what the player is about to pay for. A payment can take days: by then the offer is over or the next piggy bank has begun, but the goods
/// are those of the purchase.
/// </summary>
public sealed class OrderBook(PlayerTables records)
{
    /// <param name="run">When the offer or bank that sells it ends; 0 for what is always sold.</param>
    public void Write(string product_id, ProductGoods goods, int run)
    {
        var order = records.Row<PlayerOrderInfo, string>(product_id, static (row, key) => row.product_id == key, static (row, key) => row.product_id = key);
        (order.time, order.run, order.right) = (Now, run, (int)goods.Right);
        order.items = [.. goods.Items.Where(static item => item.Value > 0).SelectMany(static item => new[] { (int)item.Key, item.Value })];
    }

    public bool TryRead(string product_id, [NotNullWhen(true)] out ProductGoods? goods, out int run)
    {
        var order = Array.Find(records.Get<PlayerOrderInfo>(), row => row.product_id == product_id);
        (goods, run) = (null, order?.run ?? 0);
        if (order == null) return false;

        var items = new Dictionary<PlayerItemType, int>();
        for (var i = 0; i + 1 < order.items.Length; i += 2) items[(PlayerItemType)order.items[i]] = order.items[i + 1];
        goods = new(items, (ProductRight)order.right);
        return !goods.IsEmpty;
    }

    public void Remove(string product_id) =>
        records.Set(Array.FindAll(records.Get<PlayerOrderInfo>(), row => row.product_id != product_id));
}

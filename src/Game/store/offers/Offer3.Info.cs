// What it sells.
public sealed partial class Offer3
{
    public struct ItemInfo(PlayerItemType item, int count)
    {
        public PlayerItemType item = item;
        public int count = count;
    }

    /// <summary>One pack as it is shown and paid out.</summary>
    public struct OfferInfo
    {
        public int user_category, tier_type, variant;
        public string tier_name;
        public int sale, coins;
        public ItemInfo[] items;

        public readonly Dictionary<PlayerItemType, int> Goods => ProductGoods.Sum(coins, items.Select(static item => (item.item, item.count)));
    }
}

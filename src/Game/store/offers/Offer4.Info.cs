// What it sells.
public sealed partial class Offer4
{
    public struct ItemInfo(PlayerItemType item, int count)
    {
        public PlayerItemType item = item;
        public int count = count;
    }

    /// <summary>The pack as it is shown and paid out.</summary>
    public struct OfferInfo
    {
        public int user_category, variant;
        public string tier_name;
        public int sale, coins;
        public ItemInfo[] items;
    }
}

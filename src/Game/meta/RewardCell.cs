namespace Korva.Utilites;

/// <summary>One thing that the player gets, with its number: the shared part "Cell" of the templates.</summary>
public static class RewardCell
{
    const float Step = 290f; // canvas units

    public static void Fill(Node cell, PlayerItemType item, int count)
    {
        cell.Part<Image>("Icon").Picture = App.Resources.Picture("AtlasUICompress/" + WindowMgr.GetUIPlayerItem_154SpriteName(item));
        cell.Part<Label>("Text").Text = LocalizationUtility.GetFormatNumber(count);
    }

    /// <summary>All that a product gives, in copies beside the pattern. Their parent sets them in order.</summary>
    public static void Fill(Node pattern, ProductGoods goods)
    {
        foreach (var (item, count) in goods.Items)
            if (count > 0) Fill(Copy(), item, count);
        if (goods.Right != ProductRight.none)
        {
            var cell = Copy();
            cell.Part<Image>("Icon").Picture = App.Resources.Picture(goods.Right == ProductRight.no_adverts ? "Offers/OfferNoAds" : "MainPanel/ButtonSalon");
            cell.Part("Icon").LocalPosition = default;
            cell.Part("Text").Active = false;
        }
        pattern.Active = false;

        Node Copy() => pattern.Clone(pattern.Parent);
    }

    /// <summary>A row of copies beside the pattern, which is hidden itself.</summary>
    public static List<Node> Row(Node pattern, IReadOnlyDictionary<PlayerItemType, int> items)
    {
        List<Node> row = [];
        pattern.Active = false;
        foreach (var (item, count) in items)
        {
            var cell = pattern.Clone(pattern.Parent);
            cell.Name = item.ToString();
            cell.LocalPosition = new(Step * (row.Count - (items.Count - 1) / 2f), 0f, 0f);
            cell.Active = true;
            Fill(cell, item, count);
            row.Add(cell);
        }
        return row;
    }
}

// How its three steps look.
public sealed partial class Offer3
{
    /// <summary>
    /// Tints the picture of a locked step; the current and the taken ones stay white.
    /// </summary>
    static readonly Color waiting = Color.Grey(.8f);

    /// <param name="ahead">0 for the step that can be taken now; below it what is taken already, above it what is still locked.</param>
    static void ShowStep(Node view, OfferInfo step, int ahead)
    {
        view.Part("Discount").Active = step.sale > 0;
        view.Part<Label>("Discount/Text").Text = LocalizationUtility.GetFormatKey("offer2_sale", step.sale);
        view.Part("GridItems/Coins").Active = step.coins > 0;
        view.Part<Label>("GridItems/Coins/Text").Text = LocalizationUtility.GetFormatNumber(step.coins);
        for (var k = 0; k < 4; k++)
        {
            // Maps k to two rows of two: 0 is Grid1/Item1, 1 is Grid1/Item2, 2 is Grid2/Item1 and
            // 3 is Grid2/Item2. Items past the fourth aren't shown.
            var (row, item) = (view.Part($"GridItems/Grid{k / 2 + 1}"), view.Part($"GridItems/Grid{k / 2 + 1}/Item{k % 2 + 1}"));
            item.Active = k < step.items.Length;
            // The first cell of a row decides for the whole row, since cells fill in order. Two
            // items hide Grid2; three keep it with one cell.
            if (k % 2 == 0) row.Active = item.Active;
            if (item.Active) ShowItem(item, step.items[k].item, $"{step.items[k].count}");
        }
        // With buyIndex 1, the first step gets -1 and shows Done, the second gets 0 and shows the
        // light and the working button, and the third gets 1 and shows the lock and the dead
        // button.
        view.Part("Light").Active = view.Part("ButtonBuy").Active = ahead == 0;
        view.Part("ButtonBuyFalse").Active = view.Part("Lock").Active = ahead > 0;
        view.Part("Done").Active = ahead < 0;
        view.Part<Image>("Image").Color = ahead > 0 ? waiting : Color.White;
    }

    /// <summary>The more coins, the fuller the moon.</summary>
    static void SortBack(Node[] views, OfferInfo[] steps)
    {
        // Holds step indexes from the fewest coins to the most. Coins of 4000, 500 and 8000 give
        // 1, 0, 2, so the second view gets picture 1 and the first gets picture 2. Equal amounts
        // keep the order of the steps.
        var order = Enumerable.Range(0, steps.Length).OrderBy(index => steps[index].coins).ToArray();
        for (var rank = 0; rank < order.Length; rank++)
            views[order[rank]].Part<Image>("Image").Picture = App.Resources.Picture($"AtlasUICompress/Offer3_{rank + 1}");
    }

    [Sample("Windows/Prefabs/Offer3")]
    public static void Show(Node window)
    {
        OfferInfo[] steps =
        [
            Step(500, 0, (PlayerItemType.free, 1), (PlayerItemType.undo, 1)),
            Step(4000, 50, (PlayerItemType.wild, 2), (PlayerItemType.free, 3), (PlayerItemType.extra, 2), (PlayerItemType.undo, 2)),
            Step(8000, 70, (PlayerItemType.wild, 5), (PlayerItemType.free, 5), (PlayerItemType.extra, 8), (PlayerItemType.undo, 6)),
        ];
        Node[] views = [window.Part("Body1"), window.Part("Body2"), window.Part("Body3")];
        // Gives -1, 0 and 1, so the sample shows a taken, a current and a locked step at once.
        for (var i = 0; i < steps.Length; i++) ShowStep(views[i], steps[i], i - 1);
        SortBack(views, steps);
        window.Part<Group>("Coin").Alpha = 0f;

        static OfferInfo Step(int coins, int sale, params (PlayerItemType Item, int Count)[] items) =>
            new() { coins = coins, sale = sale, items = [.. items.Select(static item => new ItemInfo(item.Item, item.Count))] };
    }
}

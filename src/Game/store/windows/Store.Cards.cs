// The cards of the shop: what a pack holds and what it costs.
public sealed partial class Store
{
    /// <summary>
    /// Up to this many kinds of items a bundle keeps the columns of its template; the fifth brings
    /// in a third column.
    /// </summary>
    const int ItemsInTwoColumns = 4;
    const float StrikeRoom = 16f; // canvas units, for both ends of the line

    /// <returns>The cards in the order in which they come in.</returns>
    static List<Node> CreateCards(Node grid, CSVStoreData[] rows, Action<CSVStoreData, string> buy)
    {
        // Bundle1 and Set1 are patterns that get copied for each use, while RewVideo is the one
        // video card and is used itself.
        var (bundle, set, video) = (grid.Part("Bundle1"), grid.Part("Set1"), grid.Part("RewVideo"));
        List<Node> bodies = [];
        for (var i = 0; i < rows.Length; i++)
            switch (rows[i].type)
            {
                case CSVStoreData.ItemType.rewvideo:
                    // The copies join the same parent, so moving the video card to the end at its
                    // own row keeps it in the order of the rows.
                    video.SetLast();
                    bodies.Add(video.Part("Body"));
                    break;
                case CSVStoreData.ItemType.bundle:
                    bodies.Add(Copy(bundle).Part("Body"));
                    FillBundle(bodies[^1], rows[i], buy);
                    break;
                case CSVStoreData.ItemType.tier: // two stand side by side
                    // One copy of the set takes up to two neighbouring tier rows. For tier, tier,
                    // bundle, tier the first two share a copy, and the last gets its own with the
                    // right half hidden.
                    var pair = Copy(set);
                    bodies.Add(pair.Part("Tier1/Body"));
                    FillCard(bodies[^1], rows[i], buy);
                    if (i + 1 < rows.Length && rows[i + 1].type == CSVStoreData.ItemType.tier)
                    {
                        bodies.Add(pair.Part("Tier2/Body"));
                        // The step of i uses up the second row here, so the loop doesn't make
                        // another card of it.
                        FillCard(bodies[^1], rows[++i], buy);
                    }
                    else pair.Part("Tier2/Body").Active = false;
                    break;
            }
        // Hidden only after the loop, as every copy is taken from these nodes while they are still
        // shown.
        bundle.Active = set.Active = false;
        return bodies;

        static Node Copy(Node pattern) => pattern.Clone(pattern.Parent);
    }

    static void FillBundle(Node body, CSVStoreData row, Action<CSVStoreData, string> buy)
    {
        // Coins, price, sale and flag are the same as on a plain card; only the other items are
        // added below.
        FillCard(body, row, buy);
        var shown = 0;
        // The names complete the node paths "GridItems/Item…", so they have to match the template:
        // row.plus, for one, is shown in ItemPlus.
        foreach (var (name, type, count) in (ReadOnlySpan<(string, PlayerItemType, int)>)
            [("Undo", PlayerItemType.undo, row.undo), ("Plus", PlayerItemType.extra, row.plus), ("Wild", PlayerItemType.wild, row.wild),
            ("Free", PlayerItemType.free, row.free), ("Chips", PlayerItemType.chips, row.chips), ("Star", PlayerItemType.star, row.star)])
        {
            var item = body.Part($"GridItems/Item{name}");
            // An item with a count of 0 is hidden and not counted in shown, which decides the
            // number of columns.
            item.Active = count > 0;
            item.Part<Label>("text").Text = $"x{count}";
            Explain(item.Part<Image>("Icon"), type);
            if (count > 0) shown++;
        }
        if (shown <= ItemsInTwoColumns) return;
        // Three cells of two thirds the width need the room of two whole ones: with a width of
        // 150, 3 × 100 = 2 × 150, spacing aside.
        var items = body.Part<Arranger>("GridItems");
        (items.Columns, items.Cell) = (3, items.Cell with { X = items.Cell.X * 2f / 3f });
    }

    static void FillCard(Node body, CSVStoreData row, Action<CSVStoreData, string> buy)
    {
        var icon = body.Part<Image>("icon");
        icon.Picture = App.Resources.Picture("AtlasUICompress/" + row.texture);
        // Without a picture the size becomes zero, so the icon takes no room.
        icon.Node.MakeRect().Size = icon.Picture?.Size ?? Vector2.Zero; // dearer packs have larger pictures
        body.Part<Label>("Coins/text").Text = LocalizationUtility.GetFormatNumber(row.coins);

        // A sale is marked only by its text, such as "-22%". An empty one hides the badge and
        // leaves the plain price on the button.
        var isSale = row.sale.Length > 0;
        body.Part("Sale").Active = isSale;
        body.Part<Label>("Sale/Text").Text = row.sale;

        body.Part("Flag").Active = row.flagsprite.Length > 0;
        if (row.flagsprite.Length > 0)
        {
            body.Part<Image>("Flag").Picture = App.Resources.Picture("AtlasUI/" + row.flagsprite);
            body.Part<Label>("Flag/Text").Text = LocalizationUtility.Get(row.flagtext);
        }

        var price = GetPrice(row.label, row.usd);
        body.Part("ButtonBuy/Text").Active = !isSale;
        body.Part("ButtonBuy/Discount").Active = isSale;
        // Both labels get the price that is asked now; isSale has already chosen which of them can
        // be seen.
        body.Part<Label>("ButtonBuy/Text").Text = body.Part<Label>("ButtonBuy/Discount/sale_new_price").Text = price;
        var before = body.Part<Label>("ButtonBuy/Discount/sale_old_price");
        // Without a base label from the store the old price falls back to the row's price in
        // dollars.
        before.Text = GetPrice(row.discount_base_label, row.usd);
        var strike = body.Part("ButtonBuy/Discount/Line").MakeRect();
        // Measured after the text is set, since the line must fit this very price: a text 80 wide
        // gets a line of 96.
        strike.Size = strike.Size with { X = before.TextSize.X + StrikeRoom };
        var product = row.sale_inapp.Length > 0 ? row.sale_inapp : row.id; // at the price that is shown, also when the sale ends meanwhile
        // The row goes along with the product because Store reports the goods under row.id, while
        // the purchase and its action report use the product, which may be the one of the sale.
        body.Part<BaseButton>("ButtonBuy").SetCallback(() => buy(row, product));
    }

    /// <summary>
    /// Fills the cards from fixed rows, with buttons that do nothing. It covers pairs of tiers, two
    /// sales and a flag; no bundle here has more than four kinds of items, so the three columns
    /// don't show up.
    /// </summary>
    [Sample("Windows/Prefabs/Store")]
    public static void Show(Node window) => CreateCards(window.Part("Body/Scroll View/Viewport/Grid"),
    [
        new() { type = CSVStoreData.ItemType.rewvideo },
        new() { texture = "Store_Bundle1", coins = 1900, undo = 3, plus = 3, wild = 2, free = 4, usd = 2.99 },
        new() { type = CSVStoreData.ItemType.tier, texture = "Store_Coins1", coins = 1000, usd = .99 },
        new() { type = CSVStoreData.ItemType.tier, texture = "Store_Coins2", coins = 2100, usd = 1.99 },
        new()
        {
            texture = "Store_Bundle2", coins = 3500, undo = 10, plus = 12, wild = 8, free = 8, usd = 6.99,
            sale = "-22%", label = "$5.49", discount_base_label = "$6.99",
        },
        new()
        {
            type = CSVStoreData.ItemType.tier, texture = "Store_Coins3", coins = 5750, usd = 4.99,
            sale = "-20%", label = "$3.99", discount_base_label = "$4.99",
        },
        new() { type = CSVStoreData.ItemType.tier, texture = "Store_Coins4", coins = 12000, usd = 9.99 },
        new()
        {
            texture = "Store_Bundle3", coins = 11000, undo = 15, plus = 15, wild = 15, free = 20, usd = 12.99,
            flagsprite = "Store_Flag", flagtext = "store_flag_value",
        },
        new() { type = CSVStoreData.ItemType.tier, texture = "Store_Coins5", coins = 20000, usd = 14.99 },
        new() { type = CSVStoreData.ItemType.tier, texture = "Store_Coins6", coins = 29000, usd = 19.99 },
    ], static (_, _) => { });
}

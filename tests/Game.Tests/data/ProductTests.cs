/// <summary>Every pack of the tables gives what its row says, wherever the player is in the game.</summary>
[Collection("managers")]
public sealed class ProductTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_shops_packs_on_every_stage()
    {
        foreach (var stage in Data.GetCSVTable<CSVStageLevelData>())
        {
            // The stage follows from the level to be played next, which is one more than the
            // levels won: a stage from level 11 on is reached with 10 wins.
            Data.SetPlayerWinLevel(stage.gs_level - 1);
            var packs = Array.FindAll(Data.GetStoreStageData(), pack => pack.type != CSVStoreData.ItemType.rewvideo);
            Assert.Equal(9, packs.Length);
            foreach (var pack in packs)
                Gives(pack.id, pack.coins, (PlayerItemType.free, pack.free), (PlayerItemType.extra, pack.plus), (PlayerItemType.undo, pack.undo),
                    (PlayerItemType.wild, pack.wild), (PlayerItemType.chips, pack.chips), (PlayerItemType.star, pack.star));
            // Asked after the purchases above, as it is GiveOrder that records the packs as
            // bought.
            Assert.All(packs, pack => Assert.True(Data.IsPurchasePackExists((int)PurchaseType.store, pack.pack)));
        }
        foreach (var pack in Data.GetCSVTable<CSVOffer1>())
            Gives(pack.id, pack.coins, (PlayerItemType.free, pack.free), (PlayerItemType.extra, pack.plus), (PlayerItemType.undo, pack.undo), (PlayerItemType.wild, pack.wild));
    }

    [Fact]
    public void The_jesters_pack_costs_less_than_its_parts_on_every_stage()
    {
        // Prices the pack by its parts: a card costs its share of the card set, and a coin costs
        // what it does in the stage's cheapest coin tier. The coin price changes with the stage,
        // so the comparison is made anew for each one.
        var (pack, cards) = (Data.GetStoreItems(StoreSettings.ProductId("foolpack")), Data.GetStoreItems(StoreSettings.ProductId("foolset5")));
        var card = Data.GetOffer2UsdByName("foolset5") / cards[PlayerItemType.wild];
        foreach (var stage in Data.GetCSVTable<CSVStageLevelData>())
        {
            Data.SetPlayerWinLevel(stage.gs_level - 1);
            var coin = Data.GetStoreStageData().Where(row => row.type == CSVStoreData.ItemType.tier).Min(row => row.usd / row.coins);
            // The lower bound of .01 makes a missing price fail as well, where 0 would otherwise
            // look like a bargain.
            Assert.InRange(Data.GetOffer2UsdByName("foolpack"), .01, pack[PlayerItemType.coins] * coin + pack[PlayerItemType.wild] * card);
        }
    }

    [Fact]
    public void The_packs_of_every_timed_offer()
    {
        foreach (var offer in Data.GetCSVTable<CSVOffer2>())
        {
            // Starts exactly this row as the running offer before its packs are ordered, so that
            // the goods are looked up for this user category, tier type and variant.
            Data.InitOffer2AIMGUI(offer.user_category, offer.tier_type, offer.variant);
            Gives(Id(offer.tier1_name), offer.coins1, offer.Items(1));
            Gives(Id(offer.tier2_name), offer.coins2, offer.Items(2));
        }
        foreach (var offer in Data.GetCSVTable<CSVOffer3>())
        {
            Data.InitOffer3AIMGUI(offer.user_category, offer.tier_type, offer.variant);
            Gives(Id(offer.tier2_name), offer.coins2, offer.Items(2));
            Gives(Id(offer.tier3_name), offer.coins3, offer.Items(3));
        }
        foreach (var offer in Data.GetCSVTable<CSVOffer4>())
        {
            Data.InitOffer4AIMGUI(offer.user_category, offer.variant);
            Gives(Id(offer.tier_name), offer.coins, offer.Items);
        }
    }

    /// <summary>
    /// Throws with the tier's name, so a row that points to no tier shows which name is wrong.
    /// </summary>
    string Id(string tierName) => Data.TryGetTier(tierName, out var tier) ? tier.id : throw new KeyNotFoundException(tierName);

    /// <summary>Through a purchase from beginning to end, as the store makes it.</summary>
    void Gives(string product, int coins, params (PlayerItemType Item, int Count)[] items)
    {
        Data.WriteOrder(product);
        // The order id is new each time because an id that was already delivered gives nothing.
        var goods = Data.GiveOrder(product, Guid.NewGuid().ToString(), GlobalUtilites.ToUnix(App.Clock.Now)).Items;

        // Both sides become sorted texts such as "100 coins" and "2 wild", so order does not
        // matter and a failure is easy to read. Counts of 0 are left out, as the goods need not
        // list them. The goods have one entry per item, so the expected items must also name each
        // one once.
        var expected = items.Append((Item: PlayerItemType.coins, Count: coins)).Where(item => item.Count > 0).Select(item => $"{item.Count} {item.Item}");
        Assert.Equal(expected.Order(), goods.Where(item => item.Value > 0).Select(item => $"{item.Value} {item.Key}").Order());
    }
}

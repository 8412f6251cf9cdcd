/// <summary>
/// Checks what the player is offered, what a purchase gives and how long its effects last. A
/// purchase runs in two steps: WriteOrder notes what the product holds at that moment, and
/// GiveOrder later hands out the goods for an order id and payment time and records the purchase.
/// Saves travel between devices as wrap data, which SetCurrentWrapData puts in place and TakeAlong
/// merges into the present state. Tests let time pass with App.Clock.Sleep, which draws no frames,
/// so they call the Init methods themselves to let offers and the piggy bank react.
/// </summary>
[Collection("managers")]
public sealed class OfferTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    static string Pack => StoreSettings.ProductId("pack1");

    /// <summary>The welcome offer was long ago.</summary>
    public OfferTests() => Data.GetPlayerGeneralInfo().offer_start_time = 1;

    public void Dispose() => game.Dispose();

    void InitOffers()
    {
        Data.InitOffer2();
        Data.InitOffer3();
        Data.InitOffer4();
    }

    [Fact]
    public void Through_a_year_one_offer_runs_at_a_time_and_all_take_their_turn()
    {
        var seen = new Dictionary<string, int>();
        // Goes through 8760 hours one by one, as if the player looked in hourly. The offers are
        // brought up to date after each step and before they are asked whether they exist.
        for (var hour = 0; hour < 365 * 24; hour++)
        {
            App.Clock.Sleep(TimeSpan.FromHours(1));
            InitOffers();
            var running = new[] { Data.IsOffer2Exists() ? "2" : "", Data.IsOffer3Exists() ? "3" : "", Data.IsOffer4Exists() ? "4" : "" };
            Assert.True(running.Count(name => name.Length > 0) <= 1);
            // As at most one name is not empty, the joined string is that offer's name, or "" for
            // an hour without an offer.
            seen[string.Concat(running)] = seen.GetValueOrDefault(string.Concat(running)) + 1;
        }

        Assert.Equal(["", "2", "3", "4"], seen.Keys.Order());
        // The 20 hours are a total over the year for each state, the one without an offer
        // included.
        Assert.All(seen.Values, hours => Assert.True(hours >= 20));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Variants_take_turns()
    {
        // Asking is what moves the turn on: five calls with the same arguments give different
        // variants.
        var shown = Enumerable.Range(0, 5).Select(_ => Data.GetOffer2Variant(1, 1));

        Assert.Equal([1, 2, 1, 2, 1], shown);
    }

    /// <summary>
    /// The sum decides here and not the age: 5 dollars lead to group 2 after 3 days as well as
    /// after 100. A purchase of 0 dollars leaves the player in group 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(5, 3, 2)]
    [InlineData(10, 3, 2)] // the upper bound belongs to the group
    [InlineData(50, 3, 3)]
    [InlineData(5, 100, 2)]
    public void Payers_are_grouped_by_what_they_paid_and_when(double usd, int daysAgo, int category)
    {
        Data.AddPurchaseInfo(Pack, "order", usd, GlobalUtilites.ToUnix(App.Clock.Now.AddDays(-daysAgo)));

        Assert.Equal(category, Data.GetPlayerPurchaseUserCategory());
    }

    [Fact]
    public void An_older_purchase_from_another_device_does_not_hide_the_latest_one()
    {
        Data.AddPurchaseInfo(Pack, "there", 3, GlobalUtilites.ToUnix(App.Clock.Now.AddDays(-50)));
        var there = Data.GetCurrentWrapData();
        // Emptying the list after the save was taken makes this the second device, which knows
        // nothing of the purchase 50 days ago.
        Data.ClearPurchaseInfo();
        Data.AddPurchaseInfo(Pack, "here", 3, GlobalUtilites.ToUnix(App.Clock.Now));

        Data.TakeAlong(there);

        // The merged purchase is added last but is older. The days since the last purchase must
        // therefore be 0, not 50.
        Assert.Equal((2, 0), (Data.GetPlayerPurchaseCount(), Data.GetLastPurchaseDayLeft()));
    }

    /// <summary>A payment can take days: by then the offer is over, but the goods are paid for.</summary>
    [Fact]
    public void Whatever_can_be_bought_gives_something_also_when_it_is_delivered_late()
    {
        string[] offeredByServer = ["offertier23", "offertier35", "offertier44"];
        // The names are looked for inside the ids, because a store id may hold more than the short
        // name.
        var products = Data.GetStoreProductsId().Distinct().Where(id => !offeredByServer.Any(id.Contains)).ToArray();
        // Guards the loop below, which would pass without checking anything if the list came out
        // empty.
        Assert.True(products.Length > 40);

        // The piggy bank's product gives the coins that are in it, so an empty one would have
        // nothing to give.
        Data.PlayerPiggiBankInfo().coins = 100;
        foreach (var product in products)
        {
            Assert.False(Data.GetProductGoods(product).IsEmpty, product);
            Assert.True(Data.GetDataCount(product, out _, out var usd, out _, out _) && usd > 0, product);
        }
        Assert.True(Data.GetProductGoods("unknown").IsEmpty);
        Assert.Equal(Data.GetStoreItems(StoreSettings.ProductId("pack3")), Data.GetStoreItems(StoreSettings.ProductId("discountpack3")));
    }

    [Fact]
    public void What_was_paid_for_on_the_other_device_gives_what_was_ordered_there()
    {
        var bank = StoreSettings.ProductId("piggybank");
        Data.PlayerPiggiBankInfo().coins = 500;
        Data.WriteOrder(bank);
        // This save has the order for 500 coins but not yet its payment. It is the common past of
        // both devices.
        var here = Data.GetCurrentWrapData();
        App.Clock.Sleep(TimeSpan.FromDays(1));
        var paid = GlobalUtilites.ToUnix(App.Clock.Now);
        Data.GiveOrder(bank, "there", paid);
        App.Clock.Sleep(TimeSpan.FromDays(90));
        // A newer order for another product, written 90 days later, must not get in the way of the
        // paid one when the save is merged.
        Data.WriteOrder(StoreSettings.ProductId("pack1"));
        var there = Data.GetCurrentWrapData();

        // Back to the state before the payment. The 500 coins and the purchase can now come only
        // from TakeAlong.
        Data.SetCurrentWrapData(here);
        Data.PlayerPiggiBankInfo().coins = 900;
        Data.WriteOrder(bank);
        // Gives the local order of 900 coins a time closer to the payment than that of the other
        // device's order. Matching by time alone would pick it and hand out 900 instead of 500.
        Data.GetDataTable<PlayerOrderInfo>()[^1].time = paid - 1; // just before
        // Merging the same save a second time must not pay again.
        for (var i = 0; i < 2; i++)
        {
            Data.TakeAlong(there);
            Assert.Equal((500, 1), (Data.GetPlayerItemCount(PlayerItemType.coins), Data.GetPlayerPurchaseCount()));
        }
        // The local order is still open after the merges and gives its own 900 coins.
        Assert.Equal(900, Data.GiveOrder(bank, "here", paid).Items[PlayerItemType.coins]);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)] // bought again, because the first payment took so long
    public void A_piggy_bank_that_is_paid_late_gives_what_was_in_it(int times)
    {
        var product = StoreSettings.ProductId("piggybank");
        Data.SetPlayerWin(15);
        Data.InitPlayerPiggiBank();
        while (!Data.IsPlayerPiggiBankFull()) Data.AddPlayerPiggiBankCoins();
        var coins = Data.GetPlayerPiggiBankCoins();
        // The order is written while the bank is full, and it keeps these coins even after the
        // bank is replaced.
        Data.WriteOrder(product);
        if (times == 2)
        {
            Data.WriteOrder(product);
            // With two orders, the payment that arrives first must leave the other order open for
            // the late one.
            Assert.Equal(coins, Data.GiveOrder(product, "now", GlobalUtilites.ToUnix(App.Clock.Now)).Items[PlayerItemType.coins]);
        }

        App.Clock.Sleep(TimeSpan.FromDays(8));
        Data.InitPlayerPiggiBank(); // the next one
        Data.AddPlayerPiggiBankCoins();
        var next = Data.GetPlayerPiggiBankCoins();
        // Sends the state through its saved form, so the open order has to survive a save and a
        // load.
        Data.SetCurrentWrapData(Data.GetCurrentWrapData());
        // Puts the payment among the waiting ones. Its time of 1 lies long before the order was
        // written, and the order must be found all the same.
        Data.AddYMError(product, "late", 1, false);

        Assert.Equal(coins, Data.GiveOrder(product, "late", 1).Items[PlayerItemType.coins]);
        Assert.Equal((times * coins, times), (Data.GetPlayerItemCount(PlayerItemType.coins), Data.GetPlayerPurchaseCount()));
        // The new bank keeps its coins and does not count as bought, since the payment belonged to
        // the one before it.
        Assert.Equal((next, false), (Data.GetPlayerPiggiBankCoins(), Data.IsPlayerPiggiBankBuy()));
        // Delivery has also taken the payment off the waiting list.
        Assert.False(Data.TryGetYMErrorPayment(out _, out _, out _, out _));
    }

    [Theory]
    [InlineData("noadsoffer_b")]
    [InlineData("daily.daycard2")]
    public void A_product_may_give_a_right_instead_of_items(string product)
    {
        // Sets the mark that the day card takes away. The checks below cross over, so they also
        // show that neither product gives the other's right.
        Data.SetPlayerSalonSeanceFirstTime();

        Assert.False(Data.GiveOrder(StoreSettings.ProductId(product), "1", 1).IsEmpty);

        Assert.Equal(product.Contains("noads"), Data.GetNoAdsBuy());
        Assert.Equal(product.Contains("daycard"), !Data.IsPlayerSalonSeanceFirstTime());
    }

    [Fact]
    public void What_has_no_price_in_a_servers_table_is_handed_out_once()
    {
        // This table has no price column. The second call with the same order id must come back
        // empty although no price is known.
        Data.AddCSVTable("Tables/Offer2/Offer2_TierType", CSVUtillity.GetCSVArray<CSVOffer2TierType>("tier_name,androidstorid\npack1," + Pack));
        Assert.False(Data.GiveOrder(Pack, "1", 1).IsEmpty);
        Assert.True(Data.GiveOrder(Pack, "1", 1).IsEmpty);
    }

    [Fact]
    public void A_payment_for_something_unknown_waits_and_keeps_no_other_waiting()
    {
        Data.AddYMError("unknown", "1", 1, false);
        Data.AddYMError(Pack, "2", 1, false);

        Assert.True(Data.GiveOrder("unknown", "1", 1).IsEmpty);

        // The unknown payment was put in first. After its failed delivery the next one to try is
        // order "2", while both entries stay in the table.
        Assert.True(Data.TryGetYMErrorPayment(out _, out var order, out _, out _));
        Assert.Equal("2", order);
        Assert.Equal(2, Data.GetDataTable<PlayerYMErrorInfo>().Length);
        Assert.False(Data.IsPlayerPurchaseExists());
    }

    [Fact]
    public void A_late_pack_of_the_three_step_offer_is_the_one_that_was_paid()
    {
        Data.InitOffer3AIMGUI(1, 1, 1);
        Assert.True(Data.TryGetOffer3(out var row, out _));
        var packs = Data.ExportOffer3(row);
        Assert.True(Data.TryGetTier(packs[2].tier_name, out var tier));

        App.Clock.Sleep(TimeSpan.FromDays(9)); // over, with none of it bought

        // The offer is no longer running, yet the id of its third pack must still lead to that
        // pack's coins.
        Assert.Equal(packs[2].coins, Data.GetStoreItems(tier.id)[PlayerItemType.coins]);
    }

    [Fact]
    public void What_a_pack_shows_twice_is_given_twice()
    {
        Data.InitOffer4AIMGUI(1, 1);
        Assert.True(Data.TryGetOffer4(out var row));
        Assert.True(Data.TryGetTier(row.tier_name, out var tier));
        (row.item1_1, row.item1_1_count, row.item1_2, row.item1_2_count) = (PlayerItemType.wild, 2, PlayerItemType.wild, 3);

        var shown = Data.ExportOffer4(row)[0].items.Where(static item => item.item == PlayerItemType.wild).Sum(static item => item.count);
        // The same item stands in two slots with 2 and 3, so the goods must add them up to at
        // least 5. Letting the later slot overwrite the earlier one would lose some.
        Assert.Equal(shown, Data.GetStoreItems(tier.id)[PlayerItemType.wild]);
    }

    [Fact]
    public void The_piggy_bank_fills_with_wins_and_rests_after_it_was_bought()
    {
        Data.SetPlayerWin(14);
        Data.InitPlayerPiggiBank();
        // The bank opens with the 15th win. At 14 it has no end time and is not full.
        Assert.Equal(0, Data.GetPlayerPiggiBankEndDeltaTime());
        Assert.False(Data.IsPlayerPiggiBankFull());

        Data.SetPlayerWin(15);
        Data.InitPlayerPiggiBank();
        var first = Data.PlayerPiggiBankInfo().last_rewards_index;
        for (var win = 0; win < 100; win++) Data.AddPlayerPiggiBankCoins();
        Assert.True(Data.IsPlayerPiggiBankFull());
        Assert.Equal(Data.GetPlayerPiggiBankMaxCoins(), Data.GetPlayerPiggiBankCoins());
        var more = Data.PlayerPiggiBankInfo().coins += 500; // from before an update that has made banks smaller
        // A bank above its maximum neither grows nor gets cut down to it.
        Data.AddPlayerPiggiBankCoins();
        Assert.Equal(more, Data.GetPlayerPiggiBankCoins());

        Data.SetPlayerPiggiBankBuy();
        // One minute short of the 2880 minutes of the pause, so no new bank may open yet. The two
        // minutes after it pass the limit.
        App.Clock.Sleep(TimeSpan.FromMinutes(2879)); // the built-in pause is two days
        Data.InitPlayerPiggiBank();
        Assert.Equal(0, Data.GetPlayerPiggiBankEndDeltaTime());
        App.Clock.Sleep(TimeSpan.FromMinutes(2));
        Data.InitPlayerPiggiBank();
        Assert.True(Data.GetPlayerPiggiBankEndDeltaTime() > 0);
        Assert.NotEqual(first, Data.PlayerPiggiBankInfo().last_rewards_index);
    }

    [Fact]
    public void A_piggy_bank_without_its_settings_can_not_be_bought()
    {
        // Replaces the settings with an empty table. Without a row there is no maximum to compare
        // with, so the bank counts as neither full nor for sale.
        Data.AddDataTable<PiggiBankJsonData>();

        Assert.False(Data.IsPlayerPiggiBankFull() || Data.IsPlayerPiggiBankEnabledToBuy());
        Assert.Equal(0, Data.GetPlayerPiggiBankWild());

        (Data.PlayerPiggiBankInfo().coins, Data.PlayerPiggiBankInfo().time_end) = (500, int.MaxValue);
        // The bank holds coins and has not run out, so it is the missing settings alone that keep
        // the amount at 500.
        Data.AddPlayerPiggiBankCoins();
        Assert.Equal(500, Data.GetPlayerPiggiBankCoins());
    }

    [Fact]
    public void Adverts_wait_after_a_purchase_and_after_the_first_start()
    {
        Assert.False(Data.IsIterstitialAdsDisableByPurchase());
        Data.AddPurchaseInfo(Pack, "1", .99, GlobalUtilites.ToUnix(App.Clock.Now));
        Assert.True(Data.IsIterstitialAdsDisableByPurchase() && Data.GetNoAdsOfferFirstTimeSession());

        Data.SetApplicationFistStartTime();
        Assert.True(Data.IsInterstitialAdsDisableByStart());
        // The pause counts from the start time set above and is over two hours later.
        App.Clock.Sleep(TimeSpan.FromHours(2));
        Assert.False(Data.IsInterstitialAdsDisableByStart());
    }
}

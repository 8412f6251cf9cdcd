/*
 * Buys in the test store, where the button pressed in the TestStore window decides how a purchase
 * ends, and checks the answers, the coins and the orders left waiting. Some tests restart the game
 * in between, or damage or lock the store's ledger file, to see what the game remembers by itself.
 * Orders that are paid later are found with TryGetYMErrorPayment and handed over with GiveOrder.
 */
using static StoreGame;

/// <summary>Bought in the test store, and what the end of the program does to it.</summary>
public sealed class PurchaseTests : IDisposable
{
    readonly StoreGame game = new();

    /// <summary>
    /// Put together at each use, so it follows the save folder the game has at that moment.
    /// </summary>
    static string Ledger => Path.Combine(App.Files.Save, "test_store.json");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// ButtonLater counts as not bought: the buyer is answered false at once, and the goods come
    /// later as a waiting order.
    /// </summary>
    [Theory]
    [InlineData("ButtonBuy", true)]
    [InlineData("ButtonCancel", false)]
    [InlineData("ButtonX", false)]
    [InlineData("ButtonFail", false)]
    [InlineData("ButtonLater", false)]
    public void A_purchase_ends_as_the_player_chooses_and_is_answered_once(string button, bool bought)
    {
        var coins = Coins;
        var answers = game.Buy(nameof(TestStore), button);
        Assert.NotNull(game.Session.Until(() => answers.Count > 0));

        game.Session.Frames(60);

        Assert.Equal([bought], answers);
        Assert.Equal(bought ? coins + Worth : coins, Coins);
        Assert.False(wndMgr.IsWndExists<LockScreen>());
        Assert.Equal(0, game.Session.Errors);
    }

    [Fact]
    public void After_a_month_without_an_end_a_purchase_is_still_answered()
    {
        LongRun.Month(game.Session);
        // Read after the month, as the days played may have changed the coins themselves.
        var coins = Coins;
        var answers = game.Buy(nameof(TestStore), "ButtonBuy");

        Assert.NotNull(game.Session.Until(() => answers.Count > 0, 5f));
        game.Session.Frames(60);

        Assert.Equal([true], answers);
        Assert.True(Coins >= coins + Worth); // the day may have brought its own
        Assert.Equal((false, 0), (wndMgr.IsWndExists<LockScreen>(), game.Session.Errors));
    }

    [Fact]
    public void What_is_paid_later_waits_for_the_player_and_comes_once()
    {
        var (coins, worth) = (Coins, Worth);
        var answers = game.Buy(nameof(TestStore), "ButtonLater");
        Assert.NotNull(game.Session.Until(() => answers.Count > 0));
        Assert.False(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));

        game.Restart(); // before the money came
        // With the store's own record unreadable, the order found after the next restart can only
        // come from what the game saved itself.
        File.WriteAllText(Ledger, "{ damaged");
        game.Restart(); // and again before the player took his goods
        Assert.True(dataMgr.TryGetYMErrorPayment(out var product, out var order, out var time, out var cancelConsume));
        // True here, unlike for the payment service: the order is closed by GiveOrder alone, and
        // the last restart shows that it doesn't return.
        Assert.Equal((Product, true), (product, cancelConsume));
        Assert.Equal(worth, dataMgr.GiveOrder(product, order, time).Items[PlayerItemType.coins]);
        // Handing over the same order again gives nothing, so a repeated call can't double the
        // coins.
        Assert.True(dataMgr.GiveOrder(product, order, time).IsEmpty);
        game.Session.Frames(60);

        game.Restart();
        Assert.False(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));
        Assert.Equal(coins + worth, Coins);
    }

    [Fact]
    public void A_store_that_could_not_open_does_so_for_the_next_purchase()
    {
        // FileShare.None keeps the ledger from being opened while the game starts. The file is
        // free again as soon as Restart returns.
        using (new FileStream(Ledger, FileMode.Create, FileAccess.Write, FileShare.None)) game.Restart();
        // This first attempt is still refused and must leave no order behind; the one after it
        // goes through.
        storeMgr.InitPurchaseBilling(Product, static (success, _) => Assert.False(success));
        Assert.NotNull(game.Session.Until(static () => !storeMgr.IsPurchase()));
        Assert.Empty(dataMgr.GetDataTable<PlayerOrderInfo>());

        game.Buy(nameof(TestStore), "ButtonBuy");
        Assert.NotNull(game.Session.Until(static () => dataMgr.IsPlayerPurchaseExists()));
    }

    [Fact]
    public void A_second_purchase_is_refused_at_once()
    {
        var answers = new List<bool>();
        storeMgr.InitPurchaseBilling(Product, (_, _) => { });
        // No frame runs between the two calls or before the check, so the refusal has to come
        // within the call itself.
        storeMgr.InitPurchaseBilling(Product, (success, _) => answers.Add(success));

        Assert.Equal([false], answers);
    }

    [Fact]
    public void Prices_come_from_the_store()
    {
        Assert.True(dataMgr.GetDataCount(Product, out var price, out var usd, out var label, out var currency));
        Assert.Equal((.99, .99, "$0.99", "USD"), (price, usd, label, currency));
        Assert.Equal("$3.99", dataMgr.billing_products_data.Find(static product => product.Inapp == StoreSettings.ProductId("discountpack3"))?.Lable);
    }
}

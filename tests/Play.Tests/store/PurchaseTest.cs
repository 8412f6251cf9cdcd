/*
 * Buys a product in the test store and follows the order through answers, restarts and delivery.
 * Buy taps the chosen button and returns when the first answer is in; callers then look at the
 * coins through Coins and Worth. Restart disposes the session and starts another on the same
 * saves, so what the player has or is owed must come from there.
 */
using Mirelune.Drive;

/// <summary>Bought in the test store by a player on the map, and what the end of the program does to it.</summary>
public sealed class PurchaseTest : IDisposable
{
    const string Product = "mirelune.pack1";

    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;
    Session session;

    public PurchaseTest() => session = Start(won: 12);

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    static int Coins => dataMgr.GetPlayerItemCount(PlayerItemType.coins);

    static int Worth => dataMgr.GetProductGoods(Product).Items[PlayerItemType.coins];

    [Theory]
    [InlineData("ButtonBuy", true)]
    [InlineData("ButtonCancel", false)]
    [InlineData("ButtonX", false)]
    [InlineData("ButtonFail", false)]
    [InlineData("ButtonLater", false)]
    public void A_purchase_ends_as_the_player_chooses_and_is_answered_once(string button, bool bought)
    {
        var coins = Coins;
        var answers = Buy(button);

        // Buy stops at the first answer. These frames give a second one time to arrive, and the
        // list would then no longer equal a single value.
        session.Frames(60);

        Assert.Equal([bought], answers);
        Assert.Equal(bought ? coins + Worth : coins, Coins);
        Assert.False(wndMgr.IsWndExists<LockScreen>());
        Assert.Equal(0, session.Errors);
    }

    [Fact]
    public void What_is_paid_later_waits_for_the_player_and_comes_once()
    {
        var (coins, worth) = (Coins, Worth);
        Buy("ButtonLater");
        // The purchase was answered with a failure and nothing is owed yet; the order turns up
        // after the restarts.
        Assert.False(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));

        session = Restart(); // closed before the money came, and again before the player took his goods
        session = Restart();
        Assert.True(dataMgr.TryGetYMErrorPayment(out var product, out var order, out var time, out var cancel_consume));
        Assert.Equal((Product, true), (product, cancel_consume));
        Assert.Equal(worth, dataMgr.GiveOrder(product, order, time).Items[PlayerItemType.coins]);
        // The same order a second time gives no goods, so repeating the call can't pay out twice.
        // The coins after the next restart confirm it: the start value plus one pack.
        Assert.True(dataMgr.GiveOrder(product, order, time).IsEmpty);
        session.Frames(60);

        session = Restart();
        Assert.False(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));
        Assert.Equal(coins + worth, Coins);
    }

    [Fact]
    public void A_second_purchase_is_refused_at_once()
    {
        var answers = new List<bool>();
        storeMgr.InitPurchaseBilling(Product, (_, _) => { });
        // The first purchase is still open here. No frame is played before the check, so the
        // refusal must come within the call itself.
        storeMgr.InitPurchaseBilling(Product, (success, _) => answers.Add(success));

        Assert.Equal([false], answers);
    }

    [Fact]
    public void Prices_are_the_stores()
    {
        Assert.True(dataMgr.GetDataCount(Product, out var price, out var usd, out var label, out var currency));
        Assert.Equal((.99, .99, "$0.99", "USD"), (price, usd, label, currency));
    }

    List<bool> Buy(string button)
    {
        var answers = new List<bool>();
        storeMgr.InitPurchaseBilling(Product, (success, _) => answers.Add(success));
        Assert.NotNull(session.Until(nameof(TestStore)));
        session.Tap($"{nameof(TestStore)}/{button}");
        Assert.NotNull(session.Until(() => answers.Count > 0));
        return answers;
    }

    Session Restart()
    {
        // Disposed before the next start, so that two sessions never use the same saves at once.
        // The 0 wins passed on do not matter to the orders, which are read from the saves.
        session.Dispose();
        return Start(won: 0);
    }

    Session Start(int won)
    {
        var begun = new Session(new() { Seed = 5, SaveFolder = saves, Language = "en" }, new GameOptions { Won = won });
        Assert.NotNull(begun.Until("map"));
        Assert.NotNull(begun.Until("idle"));
        return begun;
    }
}

/*
 * Buys a product through a payment service running on this machine and checks the answer, the
 * coins and what a restart finds. The constructor starts the service first, because the session
 * needs its address; the service then keeps running while tests dispose the session and Start a
 * new one on the same saves. Buy opens the purchase and taps a button of the test form, but leaves
 * the waiting to the caller.
 */
using Mirelune.Drive;
using Mirelune.Services;

/// <summary>Bought through the payment service, which really runs here; only the bank is a test form.</summary>
public sealed class PaymentServiceTest : IDisposable
{
    const string Product = "mirelune.pack1";

    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly LocalServices services;
    Session session;

    public PaymentServiceTest()
    {
        var files = new Files(saves);
        services = LocalServices.Start(new() { Data = saves, Game = new(files.Content, files.Baked) });
        session = Start(won: 12);
    }

    public void Dispose()
    {
        // The session goes first because it uses the service, and the folder last because both
        // keep files in it.
        session.Dispose();
        services.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    static int Coins => dataMgr.GetPlayerItemCount(PlayerItemType.coins);

    static int Worth => dataMgr.GetProductGoods(Product).Items[PlayerItemType.coins];

    [Theory]
    [InlineData("ButtonPay", true)]
    [InlineData("ButtonAsk", true)]
    [InlineData("ButtonRefuse", false)]
    [InlineData("ButtonCancel", false)]
    public void The_bank_decides(string button, bool bought)
    {
        // Takes the place of the browser: it posts the form that confirms the payment and blocks
        // until the reply is there, so the game learns at once whether the page worked.
        App.Device.OpenLink = static page =>
        {
            using var browser = new HttpClient();
            return browser.PostAsync(page, new FormUrlEncodedContent([new("pay", "yes")])).Result.IsSuccessStatusCode;
        };
        var coins = Coins;
        var answers = Buy(button);
        Assert.NotNull(session.Until(() => answers.Count > 0, 60f));
        session.Frames(120);

        Assert.Equal([bought], answers);
        // The coins are compared after 120 more frames, so a second answer or delivery would show
        // as well.
        Assert.Equal(bought ? coins + Worth : coins, Coins);
        Assert.Equal(0, session.Errors);

        session.Dispose();
        session = Start(won: 0);
        session.Frames(300);
        Assert.False(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));
    }

    [Fact]
    public void What_was_paid_when_the_program_ended_waits_at_the_service()
    {
        var (coins, worth) = (Coins, Worth);
        var answers = Buy("ButtonPay");
        session.Frames(240); // paid by now, but not yet confirmed
        Assert.Empty(answers);

        for (var delivered = 0; delivered < 2; delivered++)
        {
            session.Dispose();
            session = Start(won: 0);
            // The first restart must find the paid order; the second must not, because the order
            // has been consumed by then, and its shorter limit just bounds the wait for nothing.
            var isWaiting = session.Until(() => dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _), delivered == 0 ? 30f : 5f) is not null;
            Assert.Equal(delivered == 0, isWaiting);
            if (!isWaiting) break;
            dataMgr.TryGetYMErrorPayment(out var product, out var order, out var time, out var cancel_consume);
            Assert.False(cancel_consume);
            dataMgr.GiveOrder(product, order, time);
            storeMgr.YMConsumePurchase(product, order);
            // Time for the consumption to reach the service before the session is disposed.
            session.Frames(120);
        }
        Assert.Equal(coins + worth, Coins);
    }

    List<bool> Buy(string button)
    {
        var answers = new List<bool>();
        WorldMgr.Instance.SetRUCountryName();
        storeMgr.InitPurchaseBilling(Product, (success, _) => answers.Add(success));
        Assert.NotNull(session.Until(nameof(TestPayment)));
        Assert.Null(session.Tap($"{nameof(TestPayment)}/{button}"));
        return answers;
    }

    Session Start(int won)
    {
        var begun = new Session(new() { Seed = 5, SaveFolder = saves, Language = "en" }, new GameOptions { Won = won, Services = services.Address });
        Assert.NotNull(begun.Until("map"));
        Assert.NotNull(begun.Until("idle"));
        return begun;
    }
}

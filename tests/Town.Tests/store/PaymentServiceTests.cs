/*
 * Buys through the payment service and checks the answer the buyer gets, what his coins become and
 * which payments still wait after a restart. Every test has its own StoreGame with services on;
 * Buy presses a button in the TestPayment window and returns a list that collects the answers. The
 * bank speaks only through App.Device.OpenLink, whose handler takes the address of its page, and
 * through Answer, which posts "yes" or "no" to it. The session moves on only when a test asks it
 * to with Frames or Until, so the waits belong to what is tested.
 */
using Mirelune.Drive;
using Plugins.NativePlugin;
using static StoreGame;

/// <summary>Bought through the payment service, which really runs here; only the bank is a test form.</summary>
public sealed class PaymentServiceTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test and each data row, so no row sees the
    /// coins or orders of another.
    /// </summary>
    readonly StoreGame game = new(services: true);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("ButtonPay", true)]
    [InlineData("ButtonAsk", true)]
    [InlineData("ButtonRefuse", false)]
    [InlineData("ButtonCancel", false)]
    public void The_bank_decides(string button, bool bought)
    {
        // Set before Buy, as the page may be opened while the purchase is being made. It says
        // "yes" to whatever is opened, so a false in the refuse and cancel rows can't come from
        // the bank's answer.
        App.Device.OpenLink = static page => Answer(page, "yes");
        var coins = Coins;
        var answers = game.Buy(nameof(TestPayment), button);
        Assert.NotNull(game.Session.Until(() => answers.Count > 0, 60f));
        // The first answer is already there; the further frames give a second one, or a second
        // gift of coins, time to show itself before the checks.
        game.Session.Frames(120);

        // Comparing the whole list checks the number of answers too: [true, true] would fail.
        Assert.Equal([bought], answers);
        Assert.Equal(bought ? coins + Worth : coins, Coins);
        Assert.DoesNotContain(dataMgr.GetDataTable<PlayerOrderInfo>(), static order => order.payment.Length == 0); // a later payment mustn't give what it was for
        Assert.Equal(0, game.Session.Errors);

        // A start asks the service again. Nothing may be found waiting in any row: a bought order
        // has been closed, and a refused one never became a payment.
        game.Restart();
        game.Session.Frames(300);
        Assert.False(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));
    }

    [Theory]
    [InlineData("yes", true, false)]
    [InlineData("no", false, false)]
    [InlineData("yes", true, true)]
    [InlineData("no", false, true)]
    public void A_slow_bank_keeps_nobody_and_is_paid_once(string answer, bool bought, bool isRestarted)
    {
        var (page, coins) = ((Uri?)null, Coins);
        // Only keeps the address, so the bank stays silent until the test posts its answer further
        // down.
        App.Device.OpenLink = address => (page = address) is not null;
        var answers = game.Buy(nameof(TestPayment), "ButtonAsk");
        // The purchase must end by itself while the bank is still undecided, or the player would
        // be held in it.
        Assert.NotNull(game.Session.Until(static () => !storeMgr.IsPurchase()));
        if (isRestarted)
        {
            game.Restart();
            WorldMgr.Instance.SetRUCountryName();
            game.Session.Frames(120); // the service is asked what he has paid
        }
        // The same product again, with the first payment still open. It must be refused quickly,
        // so the list holds one false for the attempt that took too long and one for this.
        storeMgr.InitPurchaseBilling(Product, (success, _) => answers.Add(success));
        Assert.NotNull(game.Session.Until(static () => !storeMgr.IsPurchase(), 1f));
        Assert.Equal([false, false], answers);

        Assert.True(Answer(page, answer));
        // After "yes" the goods arrive with the PaymentDeferred window. After "no" the window must
        // stay away, so Until runs to its limit and gives null, which equals bought == false.
        Assert.Equal(bought, game.Session.Until(nameof(PaymentDeferred), 15f) is not null);
        Assert.Equal(bought ? coins + Worth : coins, Coins);
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until("idle"));
        game.Buy(nameof(TestPayment), "ButtonCancel"); // now he may buy another one
        Assert.Equal(0, game.Session.Errors);
    }

    /// <summary>
    /// Blocks the calling thread until the service has replied; with the handler of
    /// The_bank_decides that is the thread that opened the link. If no link was ever opened, page
    /// is null and PostAsync throws, so the test fails there.
    /// </summary>
    static bool Answer(Uri? page, string answer)
    {
        using var browser = new HttpClient();
        return browser.PostAsync(page, new FormUrlEncodedContent([new("pay", answer)])).Result.IsSuccessStatusCode;
    }

    [Theory]
    [InlineData("ButtonOk", "selma@mirelune.example")]
    [InlineData("ButtonSkip", "")]
    public void A_player_who_has_never_paid_here_is_asked_for_his_address_and_comes_back_to_the_shop(string answer, string address)
    {
        const string bundle = "Body/Scroll View/Viewport/Grid/Bundle1/Body/ButtonBuy";
        var (session, coins) = (game.Session, Coins);
        WorldMgr.Instance.SetRUCountryName();
        wndMgr.GetWindowObj<MainPanel>()?.OnStore();
        Assert.NotNull(session.Until(nameof(Store)));
        storeMgr.InitStoreErrorShow(initXsolla: true, isXsollaError: false); // the store turned out not to sell here
        Tap(nameof(NoteAlternativePayment), "ButtonStore");
        Assert.NotNull(session.Until(nameof(PaymentEmailRequest)));
        // The window must survive this: the next Tap waits for it again and would fail had Escape
        // closed it.
        session.Press(Key.Escape); // it wants one of its two answers
        if (address.Length > 0)
        {
            Tap(nameof(PaymentEmailRequest), "Body/InputField");
            session.Type(address);
        }
        Tap(nameof(PaymentEmailRequest), address.Length > 0 ? "Body/ButtonOk" : answer);
        // Read from the card before it is tapped, to be compared with the price the payment window
        // names.
        var price = TextOf(bundle + "/Text");
        Tap(nameof(Store), bundle);
        Assert.NotNull(session.Until(nameof(TestPayment)));
        Assert.Equal(price, TextOf("TestPayment/Product/Price"));
        Tap(nameof(TestPayment), "ButtonPay");
        Assert.NotNull(session.Until(static () => !storeMgr.IsPurchase(), 60f));

        Assert.True(Coins > coins);
        Assert.Equal((address, 0), (dataMgr.GetEmail(), session.Errors));

        static string? TextOf(string path) => Parts.Find(path)?.Get<Label>()?.Text;

        // A window can be there before its parts take a tap. Session.Tap gives null once the tap
        // was taken, so this tries again until then, and fails after the limit.
        void Tap(string window, string part)
        {
            Assert.NotNull(session.Until(window));
            Assert.NotNull(session.Until(() => session.Tap($"{window}/{part}") is null, 3f));
        }
    }

    [Fact]
    public void A_player_who_turns_out_to_pay_here_sees_the_services_prices()
    {
        game.Buy(nameof(TestPayment), "ButtonCancel"); // from now on the service is asked at every start
        game.Restart();
        game.Session.Frames(120);
        dataMgr.GetDataCount(Product, out _, out _, out var before, out _);
        WorldMgr.Instance.SetRUCountryName();
        game.Session.Frames(60);
        dataMgr.GetDataCount(Product, out _, out _, out var price, out _);
        // The dollar sign stands first and the rouble sign last, so one label is cut at its start
        // and the other at its end: "$0.99" gives "$".
        Assert.Equal(("$", "₽"), (before[..1], price[^1..]));

        // a portal's store tells its prices late
        var store = new NativePlugin.Inventory { products = [new() { productId = Product, price = "$1", price_currency_code = "USD" }] };
        // Tells the game another price for the same product after the service's own is in place;
        // the label must not change.
        App.Scene.Lasting.Part(nameof(NativeBridge)).Get<NativeBridge>()?.OnStoreInitialized(store.ToJson());
        dataMgr.GetDataCount(Product, out _, out _, out var same, out _);
        Assert.Equal(price, same);
    }

    [Fact]
    public void A_payment_before_a_start_without_a_connection_needn_t_be_made_again()
    {
        game.Buy(nameof(TestPayment), "ButtonPay");
        game.Session.Frames(240);
        game.Restart(online: false);
        Assert.False(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));

        WorldMgr.Instance.SetRUCountryName();
        // This attempt brings the earlier payment to light: none was known after the start without
        // a connection, and one is waiting once the attempt has been refused.
        storeMgr.InitPurchaseBilling(Product, static (success, _) => Assert.False(success));
        Assert.NotNull(game.Session.Until(static () => !storeMgr.IsPurchase()));
        Assert.True(dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _));
    }

    [Fact]
    public void What_was_paid_when_the_program_ended_waits_at_the_service_and_comes_once()
    {
        var (coins, worth) = (Coins, Worth);
        var answers = game.Buy(nameof(TestPayment), "ButtonPay");
        game.Session.Frames(240); // paid by now, but not yet confirmed
        Assert.Empty(answers);

        game.Restart();
        Assert.NotNull(game.Session.Until(static () => dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _)));
        dataMgr.TryGetYMErrorPayment(out var product, out var order, out var time, out var cancelConsume);
        // False means the service still has to be told that the goods were handed over, which
        // YMConsumePurchase does after GiveOrder. The goods go first, so that an end of the
        // program between the two can't lose them.
        Assert.False(cancelConsume);
        dataMgr.GiveOrder(product, order, time);
        storeMgr.YMConsumePurchase(product, order);
        game.Session.Frames(120);

        game.Restart();
        // Here null is the good result: the whole limit passes and the confirmed payment doesn't
        // come back.
        Assert.Null(game.Session.Until(static () => dataMgr.TryGetYMErrorPayment(out _, out _, out _, out _), 5f));
        Assert.Equal(coins + worth, Coins);
    }
}

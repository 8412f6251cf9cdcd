/*
 * Checks the calls that the game makes to the Android side, and what it does with the answers.
 * OtherSide takes the place of that side: it records a call as text with the path to its object,
 * and keeps the listeners of the latest call only. A test therefore makes a request, reads Calls,
 * and then plays the answer through Listeners before making the next request. The tests cover the
 * native plugin, billing, the socket connection and the payment form.
 */
using Plugins.BillingPlugin;
using Plugins.BillingPlugin.Domain;
using Plugins.NativePlugin;
using RealtimePlugin;

/// <summary>What the phone's own side is asked, in which words, and how its answers come back.</summary>
public sealed class AndroidPhoneTests : IDisposable
{
    /// <summary>
    /// Type 0 goes into the first list given to initStore and type 1 into the second; c, of type 2,
    /// is in neither.
    /// </summary>
    const string Ids = """{"ids":[{"id":"a","type":0},{"id":"b","type":1},{"id":"c","type":2},{"id":"d","type":0}]}""";

    readonly DataGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(NativePlugin.StoreType.GooglePlay, "NativePlugin")]
    [InlineData(NativePlugin.StoreType.HuaweiAppGallery, "huawei.NativePlugin")]
    [InlineData(NativePlugin.StoreType.AmazonAppStore, "AmazonPlugin")]
    public void Each_store_has_its_own_side(NativePlugin.StoreType store, string main)
    {
        // The store is a shared setting and has to be set before CreatePlugin, which chooses the
        // class by it.
        NativePluginSettings.AndroidStore = store;
        var side = new OtherSide("com.korvagames.nativebridge.");
        side.Phone().CreatePlugin("Bridge").InitiatePurchase("a");
        // The path instance.purchaser appears in the record because the recorder answers an
        // unknown name with a function that adds its own name in front of the next call.
        Assert.Equal([$"{main}.init(Bridge, , False)", $"{main}.instance.purchaser.initiatePurchase(a)"], side.Calls);
    }

    [Fact]
    public void Operations_keep_their_names_and_the_order_of_what_they_carry()
    {
        var side = new OtherSide("com.korvagames.nativebridge.");
        var phone = side.Phone().CreatePlugin("Bridge");
        // Drops the init call made by CreatePlugin, so that the record matches the table row by
        // row.
        side.Calls.Clear();
        (Action Call, string Said)[] table =
        [
            (() => phone.InitStore(Ids), "initStore([a d], [b])"),
            (() => phone.ScheduleLocalNotification("t", "x", 5), "instance.notifier.scheduleLocalNotification(t, x, 5)"),
            (() => phone.ShowShareDialog("t", "come", "url"), "instance.showShareDialog(t, come\nurl)"),
            (() => phone.AppRequestVk("invite", "7", "x", "k"), "instance.vksocial.sendRequest(invite, 7, x, k)"),
            (() => phone.SubmitScoreGameService("top", 9), "instance.gameservice.submitScore(top, 9)"),
            (() => phone.LoadRewardAd("slot"), "instance.advertiser.loadRewardAd(slot)"),
            (() => Assert.True(phone.IsLoggedInVk()), "instance.vksocial.isLoggedIn()"),
            (() => Assert.Equal("anna", phone.GetPlayerGameService()), "instance.gameservice.getPlayer()"),
            (() => Assert.Equal(7ul, phone.AvailableInternalSize()), $"availableInternalSize({game.Folder})"),
        ];
        foreach (var (call, _) in table) call();
        // The whole record is compared at once, so a missing call, an extra one or a changed order
        // of arguments fails.
        Assert.Equal(table.Select(static row => "NativePlugin." + row.Said), side.Calls);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1, "Activity.requestPermissions([android.permission.POST_NOTIFICATIONS], 1)")]
    public void A_start_asks_whether_reminders_may_come_until_they_may(int permission, params string[] asked)
    {
        var side = new OtherSide { Permission = permission };
        // AfterInit finds the phone through this shared field. It is emptied straight afterwards,
        // so nothing later in the run reaches this recorder.
        OtherPlatform.Own = side.Phone();
        game.Data.AfterInit();
        OtherPlatform.Own = null;
        // The check comes first in both rows. A result of 0 ends it there, while -1 is followed by
        // one request.
        Assert.Equal(["Activity.checkSelfPermission(android.permission.POST_NOTIFICATIONS)", .. asked], side.Calls);
    }

    [Fact]
    public void Prices_and_purchases_come_from_the_phones_store()
    {
        var side = new OtherSide("com.korva.billing.");
        var billing = new Billing(side.Phone().CreateBilling());
        ProductDetailsBag? details = null;
        // Subscriptions are added first here, yet the record shows addInApp before addSubs: the
        // client fills the phone's bag by kind, not in the order of adding.
        billing.QuerySkuDetails(new ProductBag().AddSubs("s").AddInApp("a", true), bag => details = bag, static _ => Assert.Fail("no prices"));
        Assert.Equal(["dto.BillingOptions.<init>()", "dto.BillingOptions.setMarketplace(GooglePlay)", "dto.BillingOptions.setDebugging(False)", "dto.BillingOptions.setTimeout(20000)",
            "dto.BillingOptions.setClientVersion(0.2.2)", "bridge.NativeBridge.<init>(dto.BillingOptions)", "domain.ProductBag.<init>()",
            "domain.ProductBag.clear()", "domain.ProductBag.addInApp(a, True)", "domain.ProductBag.addSubs(s)",
            "bridge.NativeBridge.billingService.invokeQuerySkuDetails(domain.ProductBag, …, …)"], side.Calls);
        // The first listener takes success, the second failure. The answer is JSON in UTF-8 bytes,
        // and its field "new" must not disturb the reading.
        side.Listeners[0].Hear("""[{"title":"Pack","sku":"a","price":"€7.99","priceCurrencyCode":"EUR","priceAmount":7990,"new":1}]"""u8.ToArray());
        Assert.Equal(("€7.99", 7990L), (details?.Get("a")?.Price, details?.Get("a")?.PriceAmount));

        var errors = new List<int>();
        billing.LaunchBillingFlow("a", static _ => Assert.Fail("cancelled"), error => errors.Add(error.code));
        // A cancelled purchase comes back as an error with code 1030; it must reach the error
        // callback, and the other one would fail the test.
        side.Listeners[1].Hear("""{"code":1030,"message":"cancelled"}"""u8.ToArray());
        Assert.Equal([Billing.ERROR_CODE_PURCHASE_CANCELED_BY_USER], errors);
    }

    [Fact]
    public void A_missing_store_is_looked_for_again()
    {
        var side = new OtherSide();
        var isThere = false;
        // Until isThere is set, looking up a class throws as it does when the class is missing.
        // Billing turns this into its own exception and must not remember the failure.
        var billing = new Billing(new AndroidBillingClient((name, arguments) => isThere ? side.Call(name, arguments) : throw new TypeLoadException(name)));
        Assert.Throws<BillingPluginException>(Ask);
        isThere = true;
        Ask();
        // Two listeners, for success and failure, show that the second query got through to the
        // other side.
        Assert.Equal(2, side.Listeners.Length);

        void Ask() => billing.QuerySkuDetails(new(), static _ => { }, static _ => { });
    }

    [Fact]
    public void A_phones_connection_carries_records_lists_and_texts()
    {
        var side = new OtherSide("com.korva.realtimeplugin.");
        var line = side.Phone().CreateSocket("/chat");
        Assert.Contains("Options.setNsp(/chat)", side.Calls);
        Assert.Equal("SocketBridge.Init(Options, …)", side.Calls[^1]);
        Assert.True(line.IsConnected());

        var heard = new List<string>();
        // An answer must be played right after its request, since the next call replaces
        // side.Listeners. Records arrive as JSON bytes, plain texts as strings, and an event that
        // carries nothing as null.
        line.On<Chat.User>("user_joined", user => heard.Add(user.first_name));
        side.Listeners[0].Hear("""{"id":7,"first_name":"Анна"}"""u8.ToArray());
        line.On("connect", () => heard.Add("connected"));
        side.Listeners[0].Hear(null);
        line.On<string>("disconnect", heard.Add);
        side.Listeners[0].Hear("[transport] gone");
        line.Once<Chat.Room[]>("get_rooms", rooms => heard.Add($"{rooms.Length} rooms"), heard.Add);
        // An empty list is a good answer with 0 rooms, not a failure.
        side.Listeners[0].Hear("[]"u8.ToArray());
        line.Once<Chat.Room>("join_room", static _ => Assert.Fail("refused"), heard.Add);
        // The second listener of Once takes the refusal, and its text reaches the error callback
        // unchanged.
        side.Listeners[1].Hear("Room contains maximum");
        Assert.Equal(["Анна", "connected", "[transport] gone", "0 rooms", "Room contains maximum"], heard);
        Assert.Equal("SocketBridge.Once(join_room, …, …)", side.Calls[^1]);
    }

    [Fact]
    public void A_request_without_an_answer_fails_once_unless_the_connection_is_closed()
    {
        var side = new OtherSide();
        var line = side.Phone().CreateSocket("/chat");
        var heard = new List<string>();
        line.Once("leave_room", () => heard.Add("left"), heard.Add);
        // Kept by hand, because the late answer has to go to the listener of this first request.
        var late = side.Listeners[0];
        // Long enough for the wait to run out; Deliver then hands the failure to the callback.
        game.Frames(11 * 60);
        line.Deliver();
        late.Hear(null); // the window has gone on
        Assert.Equal(["No connection available"], heard);

        line.Once("leave_room", () => heard.Add("left"), heard.Add);
        line.Close();
        game.Frames(11 * 60);
        // Closing drops the waiting request, so after the same time heard still has its single
        // entry.
        line.Deliver();
        Assert.Single(heard);
    }

    [Fact]
    public void The_payment_service_opens_its_own_form()
    {
        var side = new OtherSide();
        OtherPlatform.Own = side.Phone();
        // The client is made while the phone is set as the platform, and it goes on using that
        // phone after the field is emptied.
        var client = new Node("YoomoneyCore", App.Scene.Lasting).Add<Yoomoney.YoomoneyCore>();
        var id = game.Data.GetAdvertisingId();
        OtherPlatform.Own = null;
        Assert.Equal("7f3a", id);

        client.PurchaseItem("me", new("pack1", "Pack", "Coins", "99", "82"), 99.5, "RUB", static () => { }, static (_, _) => { }, static (_, _) => { }, "", "RU");
        // The form isn't opened at once: only the request for the UI thread is recorded, and
        // opening happens when its listener is run.
        Assert.Equal("Activity.runOnUiThread(…)", side.Calls[^1]);
        side.Listeners[0].Hear(null);
        // The sum in the call is the 99.5 passed to PurchaseItem, not the 99 of the item.
        Assert.Equal($"app.yoomoney.YoomoneyTokenizeActivity.Tokenize(Activity, , , , pack1, Pack, Coins, 99.5, RUB, {NativePluginSettings.AppLinkTemplate}, False)", side.Calls[^1]);
    }
}

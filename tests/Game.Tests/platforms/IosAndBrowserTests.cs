/*
 * Checks iOS and web pages, where the other side offers plain functions and answers through
 * numbered handles. OtherSide records the calls and keeps the handles of the latest one. A test
 * plays an answer by giving a handle, a text and a flag to NativeHandles.Entry, and the flag says
 * whether the handle is finished with.
 */
using Plugins.BillingPlugin;
using Plugins.BillingPlugin.Domain;
using Plugins.NativePlugin;
using RealtimePlugin;

/// <summary>The same where the other side has functions only.</summary>
public sealed class IosAndBrowserTests : IDisposable
{
    readonly DataGame game = new();
    readonly OtherSide side = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_phones_library_is_called_by_its_own_names()
    {
        var phone = new IosPhone(side.Call).CreatePlugin("Bridge");
        (Action Call, string Said)[] table =
        [
            (() => phone.InitStore("""{"ids":[{"id":"a","type":0},{"id":"b","type":2}]}"""), "_initStore(Bridge, [a b])"),
            (() => phone.ShowShareDialog("t", "come", "url"), "_showShareDialog(Bridge, come, url)"),
            (() => phone.AppRequestVk("invite", "7", "x", "k"), "_vkSendRequest(Bridge, invite, 7, x, k)"),
            (() => phone.UnlockAchievementGameService("loc1"), "_gkReportAchievement(Bridge, loc1, 100)"),
            (() => Assert.True(phone.IsConnectGameService()), "_gkIsAuthenticated(Bridge)"),
        ];
        foreach (var (call, _) in table) call();
        // There are no objects here, so the bridge's name is passed along with the calls. The
        // record isn't cleared, which is why the expected list starts with _init.
        Assert.Equal(table.Select(static row => row.Said).Prepend("_init(Bridge, , False)"), side.Calls);
    }

    [Theory]
    [InlineData(false, "_init(Bridge, False)", "_initStore()", "_initiatePurchase(, a)")]
    [InlineData(true, "_vkInit(Bridge, False)", "_vkInitStore()", "_vkInitiatePurchase(, a)")]
    public void A_web_page_sells(bool isVk, params string[] said)
    {
        // The flag only chooses the family of names, _vk or plain; the steps and their arguments
        // are the same.
        var page = new Browser(side.Call, isVk).CreatePlugin("Bridge");
        page.InitStore("");
        page.InitiatePurchase("a");
        Assert.Equal(said, side.Calls);
    }

    [Fact]
    public void A_store_answers_by_the_numbers_of_handlers()
    {
        var billing = new Billing(new IosPhone(side.Call).CreateBilling());
        var prices = new List<string>();
        billing.QuerySkuDetails(new ProductBag().AddInApp("a", true).AddSubs("s"), bag => prices.Add(string.Join(' ', bag.GetAll().Select(static p => p.Price))), error => prices.Add(error.message));
        Assert.Equal(["""Initialize({"debugging":false,"timeout":20000,"clientVersion":"0.2.2"}, …)""",
            """InvokeQuerySkuDetails({"inapps":[{"sku":"a","consumable":true}],"subs":[{"sku":"s"}]}, …, …)"""], side.Calls);
        var answer = side.Handles[0];
        NativeHandles.Entry(answer, """[{"sku":"a","price":"€7.99"}]""", false);
        // The first answer left the handle open, so this second one still arrives. With true it is
        // released afterwards.
        NativeHandles.Entry(answer, "[]", true);
        // Handle 0 means that nobody waits; it is passed over without an error.
        NativeHandles.Entry(0, "[]", true);
        Assert.Empty(game.Errors);
        // The handle was released above, so this answer reaches no callback and is logged. That
        // leaves two prices, the second empty because the list was.
        NativeHandles.Entry(answer, "[]", true);
        Assert.Equal(["€7.99", ""], prices);
        Assert.Contains("Callback not found", game.Errors[^1]);
    }

    [Fact]
    public void A_web_page_has_a_connection_of_its_own()
    {
        var line = new Browser(side.Call, isVk: false).CreateSocket("/chat");
        Assert.Contains("\"forceNew\":true,\"nsp\":\"/chat\",\"reconnectAttempts\":-1", side.Calls[0]);
        var heard = new List<string>();
        line.Once<Chat.Room[]>("get_rooms", rooms => heard.Add($"{rooms.Length}"), heard.Add);
        Assert.Equal("_once(/chat, get_rooms, …, …)", side.Calls[^1]);
        // The first handle is for success, and true fits a request that is answered once.
        NativeHandles.Entry(side.Handles[0], "[]", true);
        Assert.Equal(["0"], heard);
    }
}

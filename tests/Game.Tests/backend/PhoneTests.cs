/*
 * Checks the calls that NativePluginAndroid makes to the phone by handing it recorders in place of
 * native objects. Make chooses the store and builds the plugin; from then on each native call
 * lands as one line of text in the shared list, which the tests compare with the expected words.
 * The order of the lines counts as well, and the constructor itself already leaves an init line
 * there.
 */
using Plugins.NativePlugin;

/// <summary>What the phone's own side is asked, and in which words.</summary>
public sealed class PhoneTests : IDisposable
{
    /// <summary>Writes down every call with the way to its object.</summary>
    sealed class Recorder(string path, List<string> calls) : INativeObject, IPurchaser
    {
        /// <summary>
        /// Each step into a field makes a new recorder with a longer path but the same list, so a
        /// line reads like "NativePlugin.instance.purchaser.restorePurchase(a)".
        /// </summary>
        public INativeObject Get(string field) => new Recorder($"{path}.{field}", calls);

        public object? Call(string method, params object[] arguments)
        {
            // A string array is written in brackets with spaces between, as [a d], so that it can
            // be told from separate arguments.
            calls.Add($"{path}.{method}({string.Join(", ", arguments.Select(static a => a is string[] list ? $"[{string.Join(' ', list)}]" : a.ToString()))})");
            // Fixed answers for the methods whose results the tests check; the others get null.
            return method switch { "isLoggedIn" => true, "availableInternalSize" => 7L, "getPlayer" => "anna", _ => null };
        }

        /// <summary>
        /// As a purchaser the recorder writes "portal" instead of its path, which shows that a call
        /// took this way and not the one through the native object.
        /// </summary>
        public void InitStore(string json) => calls.Add("portal init");
        public void InitiatePurchase(string productId) => calls.Add($"portal buy {productId}");
        public void RestoreNonConsumablePurchases() => calls.Add("portal restore");
        public void GetNextConsumablePurchase(string previousSku, string previousToken) => calls.Add("portal next");
    }

    /// <summary>
    /// Type 0 goes into the first list of initStore and type 1 into the second; c, with type 2,
    /// must appear in neither.
    /// </summary>
    const string Ids = """{"ids":[{"id":"a","type":0},{"id":"b","type":1},{"id":"c","type":2},{"id":"d","type":0}]}""";

    readonly DataGame game = new();
    readonly List<string> calls = [];

    public void Dispose() => game.Dispose();

    NativePluginAndroid Make(NativePlugin.StoreType store)
    {
        // A static setting, set before the plugin is built because the choice of the native class
        // depends on it. It outlives the test, so each test sets it through Make.
        NativePluginSettings.AndroidStore = store;
        return new("Bridge", new(name => new Recorder(name.Replace("com.korvagames.nativebridge.", ""), calls), new Recorder("", calls)));
    }

    /// <summary>
    /// In the last row only the purchase goes to the portal; init and restore still go to the
    /// native plugin.
    /// </summary>
    [Theory]
    [InlineData(NativePlugin.StoreType.GooglePlay, "NativePlugin", "NativePlugin.instance.purchaser.initiatePurchase(a)")]
    [InlineData(NativePlugin.StoreType.HuaweiAppGallery, "huawei.NativePlugin", "huawei.NativePlugin.instance.purchaser.initiatePurchase(a)")]
    [InlineData(NativePlugin.StoreType.AmazonAppStore, "AmazonPlugin", "AmazonPlugin.instance.purchaser.initiatePurchase(a)")]
    [InlineData(NativePlugin.StoreType.UDPStore, "NativePlugin", "portal buy a")]
    public void Each_store_has_its_own_side(NativePlugin.StoreType store, string main, string purchase)
    {
        var phone = Make(store);
        phone.InitiatePurchase("a");
        phone.RestorePurchase("a");
        Assert.Equal([$"{main}.init(Bridge, , False)", purchase, $"{main}.instance.purchaser.restorePurchase(a)"], calls);
    }

    [Fact]
    public void Operations_keep_their_names_and_the_order_of_what_they_carry()
    {
        var phone = Make(NativePlugin.StoreType.GooglePlay);
        // Drops the init line that building the plugin has left.
        calls.Clear();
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
        // The calls run in the order of the table, so the list can be compared row by row.
        foreach (var (call, _) in table) call();
        Assert.Equal(table.Select(static row => "NativePlugin." + row.Said), calls);
    }
}

/*
 * Turns plugin operations into calls by name on the phone's own side, under a prefix that depends
 * on the store of the build. Some calls return a value at once, which is checked for its type and
 * replaced by a default when it doesn't fit; other results arrive later through the bridge. In a
 * build for the UDP store that was given a portal, setting up the store, buying and going through
 * consumables are handed to one UdpPurchaser instead, which keeps its state between those calls.
 */
namespace Plugins.NativePlugin;

/// <summary>
/// Hands every operation to the app's own side of the phone, which answers by calling the methods of <see cref="NativeBridge"/>. The names are
/// that side's.
/// </summary>
public sealed class NativePluginAndroid(string gameObjectName, NativeFunction phone, IPortalStore? portal) : NativePlugin(gameObjectName)
{
    /// <summary>
    /// The switch binds tighter than the plus, so the store chooses only the ending. With Huawei's
    /// store, "init" becomes "com.korvagames.nativebridge.huawei.NativePlugin.init". Each ending
    /// keeps its last dot, because Call appends the name directly.
    /// </summary>
    static string Class => "com.korvagames.nativebridge." + NativePluginSettings.AndroidStore switch
    {
        StoreType.AmazonAppStore => "AmazonPlugin.",
        StoreType.HuaweiAppGallery => "huawei.NativePlugin.",
        _ => "NativePlugin.",
    };

    /// <summary>
    /// Null unless there is a portal and the build is for its store, so callers use it as the test
    /// for which way to go. The object is created at the first use and then kept: it remembers the
    /// purchases that are still to be consumed, and a new one for each call would lose them. The
    /// bridge is passed as a function, so it is looked up when there is something to answer.
    /// </summary>
    UdpPurchaser? UdpPurchaser => portal is not null && NativePluginSettings.AndroidStore == StoreType.UDPStore ? field ??= new(portal, () => Answer) : null;

    public override void Init() => Call("init", gameObjectName, NativePluginSettings.BaseUrl, NativePluginSettings.IsDebug);

    public override void PresentLocalNotificationNow(string title, string text) => Call("instance.notifier.presentLocalNotificationNow", title, text);
    public override void ScheduleLocalNotification(string title, string text, int delay) => Call("instance.notifier.scheduleLocalNotification", title, text, delay);
    public override void CancelAllLocalNotifications() => Call("instance.notifier.cancelAllLocalNotifications");
    public override void ClearLocalNotifications() => Call("instance.notifier.clearLocalNotifications");

    public override void InitStore(string json)
    {
        // The portal supplies its own list of products, so the ids in the json aren't read on this
        // path.
        if (UdpPurchaser is not null)
        {
            UdpPurchaser.InitStore();
            return;
        }
        // The phone's side takes two lists of ids, first those bought once, then the consumables.
        // Products a (Consumable), b (NonConsumable) and c (Consumable) are sent as [b] and [a,
        // c]. A product of another type would be in neither list, and a type without products
        // gives an empty list.
        var products = RecordJson.Read<ProductIds>(json).ids;
        Call("initStore", Of(ProductType.NonConsumable), Of(ProductType.Consumable));

        string[] Of(ProductType type) => [.. products.Where(product => product.type == type).Select(static product => product.id)];
    }

    public override void InitiatePurchase(string productId)
    {
        if (UdpPurchaser is not null) UdpPurchaser.InitiatePurchase(productId);
        else Call("instance.purchaser.initiatePurchase", productId);
    }

    public override void RestorePurchase(string productId) => Call("instance.purchaser.restorePurchase", productId);

    public override void RestoreNonConsumablePurchases()
    {
        if (UdpPurchaser is not null) UdpPurchaser.RestoreNonConsumablePurchases();
        else Call("instance.purchaser.restoreNonConsumablePurchases");
    }

    /// <summary>
    /// The sku and token name the purchase that the game has finished with; on the portal's path
    /// they are what allows it to be consumed.
    /// </summary>
    public override void GetNextConsumablePurchase(string previousSku, string previousToken)
    {
        if (UdpPurchaser is not null) UdpPurchaser.GetNextConsumablePurchase(previousSku, previousToken);
        else Call("instance.purchaser.getNextConsumablePurchase", previousSku, previousToken);
    }

    public override int GetStoreId() => (int)NativePluginSettings.AndroidStore;

    /// <summary>
    /// The pattern needs a boxed int. Null or a value of another type gives 0, so a caller can't
    /// tell a missing answer from a real 0.
    /// </summary>
    public override int RequestReview() => Call("instance.requestReview") is int result ? result : 0;
    public override AreaInsets SafeAreaInsets() => new();
    /// <summary>
    /// Asks about the folder of the saves. The answer has to be a long, as Java's are: even an int
    /// wouldn't match the pattern and would count as 0.
    /// </summary>
    public override ulong AvailableInternalSize() => Call("availableInternalSize", App.Files.Save) is long free ? (ulong)free : 0;
    public override void ShowAppUpdateDialog() => Call("instance.showAppUpdateDialog");
    public override void ShowGdprConfirmDialog() => Call("instance.showGdprConfirmDialog");
    /// <summary>
    /// The dialog takes one text, so the address goes on a line of its own below the message.
    /// </summary>
    public override void ShowShareDialog(string title, string message, string url) => Call("instance.showShareDialog", title, $"{message}\n{url}");
    public override void SetPreferenceString(string key, string value) => Call("instance.setPreferenceString", key, value);
    public override string GetPreferenceString(string key) => Text("instance.getPreferenceString", key);
    /// <summary>
    /// Nothing is asked of the phone here; the bridge goes straight to its fallback, so whoever
    /// waits for the outcome still gets one.
    /// </summary>
    public override void RequestTracking() => NativeBridge.FallBackFromTracking();

    public override void InitVk(string appId, string scope) => Call("initVk", appId, scope);
    public override void AuthorizeVk() => Call("instance.vksocial.authorize");
    public override string GetAccessTokenVk() => Text("instance.vksocial.currentToken");
    public override void LogoutVk() => Call("instance.vksocial.logout");
    /// <summary>
    /// Comparing with true also covers null and values that aren't bool, which count as not logged
    /// in.
    /// </summary>
    public override bool IsLoggedInVk() => Call("instance.vksocial.isLoggedIn") is true;
    public override void AppRequestVk(string type, string userId, string text, string key) => Call("instance.vksocial.sendRequest", type, userId, text, key);
    public override void JoinGroupVk(string groupId) => Call("instance.vksocial.joinGroup", groupId);

    public override void ConnectGameService() => Call("connectGameService");
    public override void DisconnectGameService() => Call("disconnectGameService");
    public override bool IsConnectGameService() => Call("isSignInGameService") is true;
    public override void UnlockAchievementGameService(string achievementId) => Call("instance.gameservice.unlockAchievement", achievementId);
    public override void IncrementAchievementGameService(string achievementId, int steps) => Call("instance.gameservice.incrementAchievement", achievementId, steps);
    public override void ShowAchievementsUIGameService() => Call("instance.gameservice.showAchievementsUI");
    public override void SubmitScoreGameService(string leaderboardId, long score) => Call("instance.gameservice.submitScore", leaderboardId, score);
    public override void ShowLeaderboardUIGameService(string leaderboardId) => Call("instance.gameservice.showLeaderboardUI", leaderboardId);
    public override string GetPlayerGameService() => Text("instance.gameservice.getPlayer");

    public override void LoadRewardAd(string slotId) => Call("instance.advertiser.loadRewardAd", slotId);
    public override void ShowRewardAd() => Call("instance.advertiser.showRewardAd");

    /// <summary>
    /// The prefix is worked out anew at each call, so names are given here without it. The result
    /// is null or a boxed value, which the caller must check before use.
    /// </summary>
    object? Call(string name, params object[] arguments) => phone(Class + name, arguments);

    /// <summary>
    /// For calls that answer with a text. Null or another type becomes "", so callers never get
    /// null.
    /// </summary>
    string Text(string name, params object[] arguments) => Call(name, arguments) as string ?? "";
}

/*
 * Carries out the platform's operations on Android by calling methods of a native class by name.
 * Main finds that class once, according to the store in the settings; Plugin and the properties
 * below it fetch their objects at each use. When the store is UDPStore, starting the store,
 * buying, restoring the non-consumables and fetching the next purchase go to phone.Portal instead.
 * Immediate results of native calls arrive as untyped objects, so they are tested for their type
 * and replaced by 0, false or an empty text when they don't fit.
 */
namespace Plugins.NativePlugin;

/// <summary>
/// Hands every operation to the app's own side of the phone, which answers by calling the methods of <see cref="NativeBridge"/>. The names are
/// that side's.
/// </summary>
public sealed class NativePluginAndroid(string gameObjectName, Phone phone) : NativePlugin(gameObjectName)
{
    INativeObject? main;

    /// <summary>
    /// switch binds tighter than +, so it picks only the last part of the name: AmazonAppStore
    /// gives AmazonPlugin after the prefix, while GooglePlay and UDPStore fall to NativePlugin. The
    /// class is looked up on first use, which is Init, called by the base constructor.
    /// </summary>
    INativeObject Main => main ??= phone.FindClass("com.korvagames.nativebridge." + NativePluginSettings.AndroidStore switch
    {
        StoreType.AmazonAppStore => "AmazonPlugin",
        StoreType.HuaweiAppGallery => "huawei.NativePlugin",
        _ => "NativePlugin",
    });

    INativeObject Plugin => Main.Get("instance");
    INativeObject Notifier => Plugin.Get("notifier");
    INativeObject Purchaser => Plugin.Get("purchaser");
    INativeObject Advertiser => Plugin.Get("advertiser");
    INativeObject Social => Plugin.Get("vksocial");
    INativeObject GameService => Plugin.Get("gameservice");

    static bool IsPortal => NativePluginSettings.AndroidStore == StoreType.UDPStore;

    /// <summary>
    /// The name tells the native side which object its answers are for. The base constructor has
    /// stored it before it calls this.
    /// </summary>
    public override void Init() => Main.Call("init", gameObjectName, NativePluginSettings.BaseUrl, NativePluginSettings.IsDebug);

    public override void PresentLocalNotificationNow(string title, string text) => Notifier.Call("presentLocalNotificationNow", title, text);
    public override void ScheduleLocalNotification(string title, string text, int delay) => Notifier.Call("scheduleLocalNotification", title, text, delay);
    public override void CancelAllLocalNotifications() => Notifier.Call("cancelAllLocalNotifications");
    public override void ClearLocalNotifications() => Notifier.Call("clearLocalNotifications");

    public override void InitStore(string json)
    {
        if (IsPortal)
        {
            // The portal takes the JSON as it is; the native plugin gets two arrays of ids
            // instead.
            phone.Portal.InitStore(json);
            return;
        }
        var products = RecordJson.Read<ProductIds>(json).ids;
        // With a as NonConsumable and b and c as Consumable this passes [a] and [b, c]. A
        // Subscription is in neither array, and a type without products gives an empty one.
        Main.Call("initStore", Of(ProductType.NonConsumable), Of(ProductType.Consumable));

        string[] Of(ProductType type) => [.. products.Where(product => product.type == type).Select(static product => product.id)];
    }

    public override void InitiatePurchase(string productId)
    {
        if (IsPortal) phone.Portal.InitiatePurchase(productId);
        else Purchaser.Call("initiatePurchase", productId);
    }

    public override void RestorePurchase(string productId) => Purchaser.Call("restorePurchase", productId);

    public override void RestoreNonConsumablePurchases()
    {
        if (IsPortal) phone.Portal.RestoreNonConsumablePurchases();
        else Purchaser.Call("restoreNonConsumablePurchases");
    }

    public override void GetNextConsumablePurchase(string previousSku, string previousToken)
    {
        if (IsPortal) phone.Portal.GetNextConsumablePurchase(previousSku, previousToken);
        else Purchaser.Call("getNextConsumablePurchase", previousSku, previousToken);
    }

    public override int GetStoreId() => (int)NativePluginSettings.AndroidStore;

    /// <summary>
    /// A null or a value that isn't an int counts as 0.
    /// </summary>
    public override int RequestReview() => Plugin.Call("requestReview") is int result ? result : 0;
    public override AreaInsets SafeAreaInsets() => new();
    /// <summary>
    /// Only a boxed long matches; anything else, null or an int included, gives 0.
    /// </summary>
    public override ulong AvailableInternalSize() => Main.Call("availableInternalSize", App.Files.Save) is long free ? (ulong)free : 0;
    public override void ShowAppUpdateDialog() => Plugin.Call("showAppUpdateDialog");
    public override void ShowGdprConfirmDialog() => Plugin.Call("showGdprConfirmDialog");
    /// <summary>
    /// The native method gets one body text, so the link goes on a line of its own below the
    /// message.
    /// </summary>
    public override void ShowShareDialog(string title, string message, string url) => Plugin.Call("showShareDialog", title, $"{message}\n{url}");
    public override void SetPreferenceString(string key, string value) => Plugin.Call("setPreferenceString", key, value);
    public override string GetPreferenceString(string key) => Text(Plugin.Call("getPreferenceString", key));
    /// <summary>
    /// No native call: the fallback event is raised before this returns.
    /// </summary>
    public override void RequestTracking() => NativeBridge.FallBackFromTracking();

    public override void InitVk(string appId, string scope) => Main.Call("initVk", appId, scope);
    public override void AuthorizeVk() => Social.Call("authorize");
    public override string GetAccessTokenVk() => Text(Social.Call("currentToken"));
    public override void LogoutVk() => Social.Call("logout");
    /// <summary>
    /// The test with is true also turns a null answer into false.
    /// </summary>
    public override bool IsLoggedInVk() => Social.Call("isLoggedIn") is true;
    public override void AppRequestVk(string type, string userId, string text, string key) => Social.Call("sendRequest", type, userId, text, key);
    public override void JoinGroupVk(string groupId) => Social.Call("joinGroup", groupId);

    public override void ConnectGameService() => Main.Call("connectGameService");
    public override void DisconnectGameService() => Main.Call("disconnectGameService");
    public override bool IsConnectGameService() => Main.Call("isSignInGameService") is true;
    public override void UnlockAchievementGameService(string achievementId) => GameService.Call("unlockAchievement", achievementId);
    public override void IncrementAchievementGameService(string achievementId, int steps) => GameService.Call("incrementAchievement", achievementId, steps);
    public override void ShowAchievementsUIGameService() => GameService.Call("showAchievementsUI");
    public override void SubmitScoreGameService(string leaderboardId, long score) => GameService.Call("submitScore", leaderboardId, score);
    public override void ShowLeaderboardUIGameService(string leaderboardId) => GameService.Call("showLeaderboardUI", leaderboardId);
    /// <summary>
    /// Without an answer this is an empty text; playerGameService catches a failure to read it.
    /// </summary>
    public override string GetPlayerGameService() => Text(GameService.Call("getPlayer"));

    public override void LoadRewardAd(string slotId) => Advertiser.Call("loadRewardAd", slotId);
    public override void ShowRewardAd() => Advertiser.Call("showRewardAd");

    static string Text(object? answer) => answer as string ?? "";
}

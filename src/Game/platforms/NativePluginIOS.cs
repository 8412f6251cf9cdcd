/*
 * Maps plugin operations to functions of the phone's library, whose names start with an
 * underscore. Call puts the name of the game object before the other arguments, so that the
 * library knows whom to answer. Values that are returned at once are matched against one exact
 * type and otherwise replaced by a default. Operations without an override here, such as local
 * notifications, are inherited from the desktop plugin.
 */
namespace Plugins.NativePlugin;

/// <summary>
/// Hands what the phone's library has functions for to them; it answers by calling the methods of <see cref="NativeBridge"/>. The names are that side's. The rest
/// is as on a computer.
/// </summary>
public sealed class NativePluginIOS(string gameObjectName, NativeFunction library) : NativePluginDesktop(gameObjectName)
{
    public override void Init() => Call("_init", NativePluginSettings.BaseUrl, NativePluginSettings.IsDebug);

    /// <summary>
    /// The cast keeps the ids together as one argument. A string array also converts to object[],
    /// so without it params would spread the ids: a and b would arrive as two arguments after the
    /// object's name, instead of one array.
    /// </summary>
    public override void InitStore(string json) => Call("_initStore", (object)RecordJson.Read<ProductIds>(json).ids.Select(static product => product.id).ToArray());
    public override void InitiatePurchase(string productId) => Call("_initiatePurchase", productId);
    public override void RestorePurchase(string productId) => Call("_restorePurchase", productId);
    public override void RestoreNonConsumablePurchases() => Call("_restoreNonConsumablePurchases");
    public override int GetStoreId() => (int)NativePluginSettings.IOSStore;

    public override int RequestReview() => Call("_requestReview") is int result ? result : 0;
    /// <summary>
    /// Only an array of exactly four numbers is accepted; anything else means no insets.
    /// </summary>
    public override AreaInsets SafeAreaInsets() => Call("_safeAreaInsets") is int[] { Length: 4 } sides ? new(sides) : new();
    /// <summary>
    /// The library's number has to be a boxed ulong. On Android the same question is answered with
    /// a long, so the two patterns can't be swapped.
    /// </summary>
    public override ulong AvailableInternalSize() => Call("_availableInternalSize") is ulong free ? free : 0;
    public override void ShowAppUpdateDialog() => Call("_showAppUpdateDialog");
    public override void ShowGdprConfirmDialog() => Call("_showGdprConfirmDialog");
    public override void ShowShareDialog(string title, string message, string url) => Call("_showShareDialog", message, url);
    public override void RequestTracking() => Call("_requestIdfa");

    public override void InitVk(string appId, string scope) => Call("_vkInit", appId, scope);
    public override void AuthorizeVk() => Call("_vkAuthorize");
    public override string GetAccessTokenVk() => Text("_vkGetAccessToken");
    public override void LogoutVk() => Call("_vkLogout");
    public override bool IsLoggedInVk() => Call("_vkIsLoggedIn") is true;
    public override void AppRequestVk(string type, string userId, string text, string key) => Call("_vkSendRequest", type, userId, text, key);
    public override void JoinGroupVk(string groupId) => Call("_vkJoinGroup", groupId);

    public override void ConnectGameService() => Call("_gkConnect");
    /// <summary>
    /// There is nothing to call for this, so the bridge is answered directly, before the method
    /// returns.
    /// </summary>
    public override void DisconnectGameService() => Answer.OnGameServiceDisconnected("not supported method");
    public override bool IsConnectGameService() => Call("_gkIsAuthenticated") is true;
    /// <summary>
    /// Unlocking and incrementing share one library function, which takes a float: unlocking
    /// reports 100, incrementing the number it was given. The steps are cast because a boxed int
    /// would arrive as another type.
    /// </summary>
    public override void UnlockAchievementGameService(string achievementId) => Call("_gkReportAchievement", achievementId, 100f);
    public override void IncrementAchievementGameService(string achievementId, int steps) => Call("_gkReportAchievement", achievementId, (float)steps);
    public override void ShowAchievementsUIGameService() => Call("_gkShowAchievementsUI");
    public override void SubmitScoreGameService(string leaderboardId, long score) => Call("_gkReportScore", leaderboardId, score);
    public override void ShowLeaderboardUIGameService(string leaderboardId) => Call("_gkShowLeaderboardUI");
    public override string GetPlayerGameService() => Text("_gkLocalPlayer");

    /// <summary>
    /// Overrides must not pass the object's name themselves. Call("_vkLogout") reaches the library
    /// with that name as its only argument.
    /// </summary>
    object? Call(string name, params object[] arguments) => library(name, [gameObjectName, .. arguments]);

    string Text(string name) => Call(name) as string ?? "";
}

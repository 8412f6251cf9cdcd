/*
 * Offers the platform's operations to the game as static methods. They work through Platform,
 * which makes the bridge's node and the platform object on first use and makes both anew when the
 * node is gone or App.Scene has changed. Answers come back to that node by its name and are raised
 * as events, some of them before the request returns, so listeners belong in place before the
 * call. Apart from its start, requests to the social network are checked against isInitializedVk
 * and, while it is false, are answered here with a failure or ignored.
 */
namespace Plugins.NativePlugin;

/// <summary>
/// The only connection between the game and its platform. The first call creates it, and it lasts for the whole run. Answers that
/// come later arrive as events.
/// </summary>
public sealed partial class NativeBridge : Behaviour
{
    static NativeBridge? bridge;
    static Scene? run;
    static bool isInitializedVk;

    /// <summary>
    /// Kept on the bridge, so a new bridge starts without a platform object and without the old
    /// one's products.
    /// </summary>
    NativePlugin? instance;

    static NativePlugin Platform
    {
        get
        {
            if (!bridge.Exists() || run != App.Scene)
            {
                run = App.Scene;
                bridge = new Node(nameof(NativeBridge), App.Scene.Lasting).Add<NativeBridge>();
                // The new platform object hasn't started the social network yet, whatever the old
                // one had done.
                isInitializedVk = false;
            }
            // The node and bridge exist before the platform object is made, because its
            // constructor runs Init, which may already pass the name on for answers. The desktop
            // version serves when OtherPlatform offers none.
            return bridge.instance ??= OtherPlatform.Own?.CreatePlugin(bridge.Node.Name) ?? new NativePluginDesktop(bridge.Node.Name);
        }
    }

    public static NativePlugin.Product[] products { get => Platform.products; set => Platform.products = value; }

    /// <summary>
    /// isInitializedVk is tested first, so the platform isn't asked before the network has started.
    /// Not started and an empty text both give a blank token.
    /// </summary>
    public static NativePlugin.AccessToken accessTokenVk =>
        isInitializedVk && Platform.GetAccessTokenVk() is { Length: > 0 } token ? RecordJson.Read<NativePlugin.AccessToken>(token) : new();

    /// <summary>Without an id and a name when the platform doesn't know the player.</summary>
    public static NativePlugin.Player playerGameService
    {
        get
        {
            try
            {
                var player = new NativePlugin.Player();
                // A failed call or unreadable JSON ends in the catch, which returns a fresh blank
                // record, not this one half filled.
                player.FromJson(Platform.GetPlayerGameService());
                // An id such as abcdef1234 appears as …1234; one of four characters or fewer
                // appears as … alone, since its end would be all of it.
                App.Log.Trace($"$$$ playerGameService: {Masked(player.id)}");
                return player;
            }
            catch (Exception failure)
            {
                App.Log.Trace($"$$$ playerGameService: {failure.Message}");
                return new();
            }
        }
    }

    /// <summary>A player's id opens his account, so logs show only its end.</summary>
    public static string Masked(string id) => id.Length <= 4 ? "…" : "…" + id[^4..];

    /// <summary>
    /// The platform's constructor has already run Init, so on first use this runs it a second time.
    /// </summary>
    public static void Init() => Platform.Init();

    public static void PresentLocalNotificationNow(string title, string text) => Platform.PresentLocalNotificationNow(title, text);
    public static void ScheduleLocalNotification(string title, string text, int delay) => Platform.ScheduleLocalNotification(title, text, delay);
    public static void CancelAllLocalNotifications() => Platform.CancelAllLocalNotifications();
    public static void ClearLocalNotifications() => Platform.ClearLocalNotifications();

    public static void InitStore(string json) => Platform.InitStore(json);
    public static void InitiatePurchase(string productId) => Platform.InitiatePurchase(productId);
    public static void RestorePurchase(string productId) => Platform.RestorePurchase(productId);
    public static void RestoreNonConsumablePurchases() => Platform.RestoreNonConsumablePurchases();
    public static void GetNextConsumablePurchase(string previousSku, string previousToken) => Platform.GetNextConsumablePurchase(previousSku, previousToken);

    /// <summary>A <see cref="NativePlugin.StoreType"/>.</summary>
    public static int GetStoreId() => Platform.GetStoreId();

    public static int RequestReview() => Platform.RequestReview();
    public static NativePlugin.AreaInsets SafeAreaInsets() => Platform.SafeAreaInsets();
    /// <summary>
    /// The Android and desktop versions return 0 when the size can't be found, so 0 may mean
    /// unknown as well as full.
    /// </summary>
    public static ulong AvailableInternalSize() => Platform.AvailableInternalSize();
    public static void SetPreferenceString(string key, string value) => Platform.SetPreferenceString(key, value);
    public static string GetPreferenceString(string key) => Platform.GetPreferenceString(key);
    public static void RequestTracking() => Platform.RequestTracking();

    /// <summary>Answers at once when the dialog is switched off.</summary>
    public static void ShowAppUpdateDialog()
    {
        if (NativePluginSettings.CheckAppUpdate) Platform.ShowAppUpdateDialog();
        else onAppUpdateResult?.Invoke();
    }

    public static void ShowGdprConfirmDialog()
    {
        // As with the update dialog, switching this one off counts as an answer, so a caller can
        // wait for the event in both cases.
        if (NativePluginSettings.IsGdprConfirmDialog) Platform.ShowGdprConfirmDialog();
        else onGdprConfirmResult?.Invoke();
    }

    /// <param name="lang">Two letters, as the shared page may exist in several languages.</param>
    public static void ShowShareDialog(string title, string message, string lang) =>
        Platform.ShowShareDialog(title, message, NativePluginSettings.AppLinkTemplate.Replace("{0}", lang));

    // ---- the social network, which must have started first ----

    public static void InitVk() => Platform.InitVk(NativePluginSettings.VkId, NativePluginSettings.VkScope);

    public static void AuthorizeVk()
    {
        // Refused here, the request still gets its answer, so a caller isn't left waiting.
        if (isInitializedVk) Platform.AuthorizeVk();
        else onVkAuthorizeFailed?.Invoke();
    }

    public static void LogoutVk()
    {
        if (isInitializedVk) Platform.LogoutVk();
    }

    public static bool IsLoggedInVk() => isInitializedVk && Platform.IsLoggedInVk();

    public static void AppRequestVk(string type, string userId, string text, string key)
    {
        if (isInitializedVk) Platform.AppRequestVk(type, userId, text, key);
        else onVkRequestFailed?.Invoke("vksdk not initialized");
    }

    public static void JoinGroupVk(string groupId)
    {
        if (isInitializedVk) Platform.JoinGroupVk(groupId);
        else onVkGroupJoinFailed?.Invoke("vksdk not initialized");
    }

    // ---- the platform's game service ----

    public static void ConnectGameService() => Platform.ConnectGameService();
    public static void DisconnectGameService() => Platform.DisconnectGameService();
    public static bool IsConnectGameService() => Platform.IsConnectGameService();
    public static void UnlockAchievementGameService(string achievementId) => Platform.UnlockAchievementGameService(achievementId);
    public static void IncrementAchievementGameService(string achievementId, int steps) => Platform.IncrementAchievementGameService(achievementId, steps);
    public static void ShowAchievementsUIGameService() => Platform.ShowAchievementsUIGameService();
    public static void SubmitScoreGameService(string leaderboardId, long score) => Platform.SubmitScoreGameService(leaderboardId, score);
    public static void ShowLeaderboardUIGameService(string leaderboardId) => Platform.ShowLeaderboardUIGameService(leaderboardId);

    /// <summary>
    /// The slot comes from the settings; onRewardAdLoaded or onRewardAdLoadFailed tells the
    /// outcome.
    /// </summary>
    public static void LoadRewardAd() => Platform.LoadRewardAd(NativePluginSettings.AdSlotId);
    public static void ShowRewardAd() => Platform.ShowRewardAd();
}

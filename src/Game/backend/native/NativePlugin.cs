/*
 * Defines what a platform must offer, so that NativeBridge can work with different ones through
 * one type. Requests that take time return nothing; a derived class, or the native side it calls,
 * answers through NativeBridge's methods on the node named gameObjectName. Values that are at
 * hand, such as the store number or a preference, are returned directly. The constructor stores
 * that name and then runs the derived class's Init.
 */
namespace Plugins.NativePlugin;

/// <summary>
/// The platform beneath the game. What takes time is answered later, by the methods of <see cref="NativeBridge"/>; every request for
/// such an answer gets exactly one.
/// </summary>
public abstract partial class NativePlugin
{
    /// <summary>The object whose <see cref="NativeBridge"/> gets the answers.</summary>
    protected readonly string gameObjectName;

    /// <summary>What the store sells.</summary>
    public Product[] products = [];

    protected NativePlugin(string gameObjectName)
    {
        this.gameObjectName = gameObjectName;
        // Runs before the derived class's constructor body: captured primary constructor
        // parameters and field initializers are ready by then, but nothing set in such a body is.
        // The name is stored first because Init may use it.
        Init();
    }

    /// <summary>
    /// Looked up by name at each use rather than kept, so it throws once the node or its bridge is
    /// gone.
    /// </summary>
    protected NativeBridge Answer => App.Scene.Lasting.Find(gameObjectName)?.Get<NativeBridge>() ?? throw new InvalidOperationException("The bridge is gone.");

    public abstract void Init();

    public abstract void PresentLocalNotificationNow(string title, string text);
    public abstract void ScheduleLocalNotification(string title, string text, int delay);
    public abstract void CancelAllLocalNotifications();
    public abstract void ClearLocalNotifications();

    public abstract void InitStore(string json);
    public abstract void InitiatePurchase(string productId);
    public abstract void RestorePurchase(string productId);
    public abstract void RestoreNonConsumablePurchases();
    public abstract void GetNextConsumablePurchase(string previousSku, string previousToken);
    public abstract int GetStoreId();

    public abstract int RequestReview();
    public abstract AreaInsets SafeAreaInsets();
    public abstract ulong AvailableInternalSize();
    public abstract void ShowAppUpdateDialog();
    public abstract void ShowGdprConfirmDialog();
    public abstract void ShowShareDialog(string title, string message, string url);
    public abstract void SetPreferenceString(string key, string value);
    public abstract string GetPreferenceString(string key);
    public abstract void RequestTracking();

    public abstract void InitVk(string appId, string scope);
    public abstract void AuthorizeVk();
    /// <summary>
    /// JSON of an AccessToken, or an empty text for none, which NativeBridge turns into a blank
    /// record.
    /// </summary>
    public abstract string GetAccessTokenVk();
    public abstract void LogoutVk();
    public abstract bool IsLoggedInVk();
    public abstract void AppRequestVk(string type, string userId, string text, string key);
    public abstract void JoinGroupVk(string groupId);

    public abstract void ConnectGameService();
    public abstract void DisconnectGameService();
    public abstract bool IsConnectGameService();
    public abstract void UnlockAchievementGameService(string achievementId);
    public abstract void IncrementAchievementGameService(string achievementId, int steps);
    public abstract void ShowAchievementsUIGameService();
    public abstract void SubmitScoreGameService(string leaderboardId, long score);
    public abstract void ShowLeaderboardUIGameService(string leaderboardId);
    /// <summary>
    /// JSON of a Player; NativeBridge reads it and gives a blank player if that fails.
    /// </summary>
    public abstract string GetPlayerGameService();

    public abstract void LoadRewardAd(string slotId);
    public abstract void ShowRewardAd();
}

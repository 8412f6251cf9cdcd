/*
 * Stands in for a phone's platform on a computer, keeping its data in App.Preferences. Requests
 * are mostly answered within the call itself, through Answer, so a listener must be set before the
 * request is made. Purchases and adverts are answered with failures, the social network is left to
 * TestNetwork, and the game service is imitated with a stored player id, achievements and scores.
 * ConnectGameService and DisconnectGameService switch connected, which only IsConnectGameService
 * reads.
 */
using Korva.Social;
using Korva.Utilites.ThreadJob;

namespace Plugins.NativePlugin;

/// <summary>
/// A computer has no store and no adverts, so requests for them fail. A test page signs the player in to the social network. In place of a game service he
/// has a lasting id on this machine, and his achievements stay in his folder.
/// </summary>
public class NativePluginDesktop(string gameObjectName) : NativePlugin(gameObjectName)
{
    const string PlayerKey = "game_service_player", AchievementKey = "achievement_", ScoreKey = "leaderboard_";
    const string NotHere = "not available on this platform";

    bool connected;

    public override void Init() { }

    // reminders are scheduled by the game itself, see GlobalUtilites.SendNotification
    public override void PresentLocalNotificationNow(string title, string text) { }
    public override void ScheduleLocalNotification(string title, string text, int delay) { }
    public override void CancelAllLocalNotifications() { }
    public override void ClearLocalNotifications() { }

    public override void InitStore(string json) => Answer.OnStoreInitializeFailed(NotHere);
    public override void InitiatePurchase(string productId) => Answer.OnPurchaseFailed(NotHere);
    public override void RestorePurchase(string productId) => Answer.OnPurchaseRestoreFailed(NotHere);
    /// <summary>
    /// An empty inventory, not a failure: listeners get an empty array of purchases.
    /// </summary>
    public override void RestoreNonConsumablePurchases() => Answer.OnPurchasesNonConsumableRestored(new Inventory().ToJson());
    public override void GetNextConsumablePurchase(string previousSku, string previousToken) => Answer.OnPurchaseGetNextFailed(NotHere);
    public override int GetStoreId() => (int)NativePluginSettings.AndroidStore;

    public override int RequestReview() => 0;
    public override AreaInsets SafeAreaInsets() => new();

    public override ulong AvailableInternalSize()
    {
        // The path is made absolute first, so that a relative save folder still leads to its
        // drive. The figure is what the current user may still use, and 0 stands for unknown.
        try { return (ulong)new DriveInfo(Path.GetFullPath(App.Files.Save)).AvailableFreeSpace; }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            App.Log.Warning($"free space is unknown: {failure.Message}");
            return 0;
        }
    }

    public override void ShowAppUpdateDialog() => Answer.OnAppUpdateResult("");
    public override void ShowGdprConfirmDialog() => Answer.OnGdprConfirmResult("");
    public override void ShowShareDialog(string title, string message, string url) => App.Device.Clipboard = $"{message} {url}";

    public override void SetPreferenceString(string key, string value) => Keep(key, value);
    public override string GetPreferenceString(string key) => App.Preferences.GetText(key);
    public override void RequestTracking() => Answer.OnRequestTrackingFallback();

    public override void InitVk(string appId, string scope)
    {
        TestNetwork.Start();
        Answer.OnVkInitialized("");
    }

    public override void AuthorizeVk() => TestNetwork.SignIn(Answer);
    /// <summary>
    /// A pass from signing in comes first, then a token built from the settings. IsLoggedInVk looks
    /// only at the pass, so the settings' token alone doesn't count as signed in.
    /// </summary>
    public override string GetAccessTokenVk() => TestNetwork.Pass is { Length: > 0 } pass
        ? pass
        : new AccessToken { user_id = VkontakteSettings.GetUserEditor(), access_token = VkontakteSettings.GetTokenEditor() }.ToJson();
    public override void LogoutVk() => TestNetwork.SignOut();
    public override bool IsLoggedInVk() => TestNetwork.Pass.Length > 0;
    public override void AppRequestVk(string type, string userId, string text, string key) => TestNetwork.Invite(userId, Answer);
    public override void JoinGroupVk(string groupId) => Answer.OnVkGroupJoinFailed(NotHere);

    public override void ConnectGameService()
    {
        // Set before the answer, so that a listener that asks IsConnectGameService gets true.
        connected = true;
        Answer.OnGameServiceConnected(GetPlayerGameService());
    }

    public override void DisconnectGameService()
    {
        connected = false;
        Answer.OnGameServiceDisconnected("");
    }

    public override bool IsConnectGameService() => connected;

    public override void UnlockAchievementGameService(string achievementId)
    {
        Keep(AchievementKey + achievementId, "unlocked");
        Answer.OnAchievementUnlocked(achievementId);
    }

    public override void IncrementAchievementGameService(string achievementId, int steps)
    {
        // One key holds either a count or the word unlocked, and an unlocked achievement keeps its
        // word. A count of 3 with 2 more steps is stored as 5; no total unlocks it here, and no
        // answer is sent.
        if (GetPreferenceString(AchievementKey + achievementId) != "unlocked")
            Keep(AchievementKey + achievementId, (App.Preferences.GetInt(AchievementKey + achievementId) + steps).ToString());
    }

    public override void ShowAchievementsUIGameService() { }
    public override void SubmitScoreGameService(string leaderboardId, long score) => Keep(ScoreKey + leaderboardId, score.ToString());
    public override void ShowLeaderboardUIGameService(string leaderboardId) { }

    public override string GetPlayerGameService()
    {
        // The id is chosen once and then kept: first the one in the saved server copy, otherwise a
        // new one of 32 hexadecimal digits. Later calls find the stored text and skip this.
        if (App.Preferences.GetText(PlayerKey).Length == 0) Keep(PlayerKey, FindPlayer() ?? Guid.NewGuid().ToString("N"));
        return new Player(App.Preferences.GetText(PlayerKey), "", "").ToJson();
    }

    // The preferences are new, but perhaps the player isn't: without his id he would lose his team and the server's copy of his progress.
    static string? FindPlayer()
    {
        var copy = new LocalLoadFileJobItem<ServerCopyInfo> { path = SavePath.ServerCopy };
        // The job's two steps are called here one after the other, so the result can be read
        // straight after them.
        copy.DoWork();
        copy.OnFinished();
        // Missing data and a null or empty player all give null, so the caller makes a new id.
        return copy.data is { player: { Length: > 0 } player } ? player : null;
    }

    public override void LoadRewardAd(string slotId) => Answer.OnRewardAdLoadFailed(NotHere);
    public override void ShowRewardAd() => Answer.OnRewardAdShowFailed(NotHere);

    static void Keep(string key, string value)
    {
        App.Preferences.Set(key, value);
        // Saved at each write, so a value isn't left waiting for a later save.
        App.Preferences.Save();
    }
}

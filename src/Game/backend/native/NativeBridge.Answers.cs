/*
 * Turns the platform's answers into events for the game. The platform knows the bridge by its
 * node's name and calls a method here; JSON answers are read into records, the others are passed
 * on as text or dropped, and the matching event or callback is raised. Store answers also replace
 * products, and the social network's start answers set isInitializedVk, which the requests in
 * NativeBridge check. Both are updated before the listeners run, so a listener can rely on them.
 * Without a listener an answer is lost, since nothing is queued.
 */
namespace Plugins.NativePlugin;

// The platform calls these methods by name, with one text; each raises an event.
partial class NativeBridge
{
    /// <summary>
    /// Static, so subscriptions outlast the bridge that raises them and carry over to a new one; a
    /// listener stays subscribed until it is removed.
    /// </summary>
    public static event Action<NativePlugin.Purchase[]>? onStoreInitialized, onPurchasesNonConsumableRestored;
    public static event Action? onStoreInitializeFailed, onAppUpdateResult, onGdprConfirmResult, onVkGroupJoined, onAchievementUnlocked, onRewardAdLoaded,
        onRewardAdShowed, onRewardAdClosed, onRewardAdRewarded, onRequestTrackingFallback;
    public static event Action<NativePlugin.Purchase>? onPurchaseProcessingResult, onPurchaseResult, onPurchaseGetNextResult;
    public static event Action<NativePlugin.Player>? onGameServiceConnected;
    public static event Action<string>? onPurchaseFailed, onPurchaseGetNextFailed, onPurchaseRestored, onPurchaseRestoreFailed, onGameServiceDisconnected,
        onGameServiceConnectFailed, onRewardAdLoadFailed, onRewardAdShowFailed, onRequestTrackingResult, onXsollaClosed;

    // one listener each, set before every request
    public static Action<string>? onVkInitialized, onVkInitializeFailed, onVkRequestResult, onVkRequestFailed, onVkGroupJoinFailed;
    /// <summary>
    /// A plain delegate, not an event: assigning it replaces the previous listener and can be done
    /// from outside the class.
    /// </summary>
    public static Action<NativePlugin.AccessToken>? onVkAuthorized;
    public static Action? onVkAuthorizeFailed;

    public event Action<string>? notifierDidFinishWithResult;

    public void NotifierDidFinishWithResult(string result) => notifierDidFinishWithResult?.Invoke(result);

    public void OnStoreInitialized(string json)
    {
        var inventory = RecordJson.Read<NativePlugin.Inventory>(json);
        // The setter stores the list in the current platform object. It comes before the event so
        // that a listener that reads products finds the new list; the event itself carries only
        // the purchases.
        products = inventory.products;
        onStoreInitialized?.Invoke(inventory.purchases);
    }

    public void OnStoreInitializeFailed(string error)
    {
        // Products of an earlier start are dropped, and the error text isn't passed on.
        products = [];
        onStoreInitializeFailed?.Invoke();
    }

    /// <summary>
    /// With no listener, ?. skips its argument too, so the JSON isn't read at all.
    /// </summary>
    public void OnPurchaseProcessingResult(string json) => onPurchaseProcessingResult?.Invoke(Purchase(json));
    public void OnPurchaseResult(string json) => onPurchaseResult?.Invoke(Purchase(json));
    public void OnPurchaseFailed(string error) => onPurchaseFailed?.Invoke(error);
    public void OnPurchaseGetNextResult(string json) => onPurchaseGetNextResult?.Invoke(Purchase(json));
    public void OnPurchaseGetNextFailed(string error) => onPurchaseGetNextFailed?.Invoke(error);
    public void OnPurchaseRestored(string productId) => onPurchaseRestored?.Invoke(productId);
    public void OnPurchasesNonConsumableRestored(string json) =>
        onPurchasesNonConsumableRestored?.Invoke(RecordJson.Read<NativePlugin.Inventory>(json).purchases);
    public void OnPurchaseRestoreFailed(string error) => onPurchaseRestoreFailed?.Invoke(error);

    /// <summary>
    /// The result text is dropped: listeners learn only that the dialog is over, the same signal
    /// that ShowAppUpdateDialog gives when the dialog is switched off.
    /// </summary>
    public void OnAppUpdateResult(string result) => onAppUpdateResult?.Invoke();
    public void OnGdprConfirmResult(string result) => onGdprConfirmResult?.Invoke();
    public void OnRequestTrackingResult(string result) => onRequestTrackingResult?.Invoke(result);
    public void OnRequestTrackingFallback() => FallBackFromTracking();

    /// <summary>This platform doesn't ask the player whether he may be tracked.</summary>
    public static void FallBackFromTracking() => onRequestTrackingFallback?.Invoke();

    public void OnVkInitialized(string result)
    {
        // Set before the callback, so that the callback can call AuthorizeVk at once; with the
        // flag still false that call would end in onVkAuthorizeFailed.
        isInitializedVk = true;
        onVkInitialized?.Invoke(result);
    }

    public void OnVkInitializeFailed(string error)
    {
        isInitializedVk = false;
        onVkInitializeFailed?.Invoke(error);
    }

    public void OnVkAuthorized(string json) => onVkAuthorized?.Invoke(RecordJson.Read<NativePlugin.AccessToken>(json));
    public void OnVkAuthorizeFailed(string error) => onVkAuthorizeFailed?.Invoke();
    public void OnVkRequestResult(string result) => onVkRequestResult?.Invoke(result);
    public void OnVkRequestFailed(string error) => onVkRequestFailed?.Invoke(error);
    public void OnVkGroupJoined() => onVkGroupJoined?.Invoke();
    public void OnVkGroupJoinFailed(string error) => onVkGroupJoinFailed?.Invoke(error);

    public void OnGameServiceConnected(string json)
    {
        // Read even without a listener, as the trace needs the id.
        var player = RecordJson.Read<NativePlugin.Player>(json);
        App.Log.Trace($"OnGameServiceConnected id [{Masked(player.id)}]");
        onGameServiceConnected?.Invoke(player);
    }

    public void OnGameServiceDisconnected(string result)
    {
        App.Log.Trace($"OnGameServiceDisconnected result: {result}");
        onGameServiceDisconnected?.Invoke(result);
    }

    public void OnGameServiceConnectFailed(string error) => onGameServiceConnectFailed?.Invoke(error);
    public void OnAchievementUnlocked(string result) => onAchievementUnlocked?.Invoke();

    public void OnRewardAdLoaded() => onRewardAdLoaded?.Invoke();
    public void OnRewardAdLoadFailed(string error) => onRewardAdLoadFailed?.Invoke(error);
    public void OnRewardAdShowed() => onRewardAdShowed?.Invoke();
    public void OnRewardAdClosed() => onRewardAdClosed?.Invoke();
    public void OnRewardAdRewarded() => onRewardAdRewarded?.Invoke();
    public void OnRewardAdShowFailed(string error) => onRewardAdShowFailed?.Invoke(error);

    public void OnXsollaClosed(string json)
    {
        CDebug.Log($"OnXsollaClosed: {json.Length} characters"); // it holds what was paid, and by whom
        onXsollaClosed?.Invoke(json);
    }

    static NativePlugin.Purchase Purchase(string json) => RecordJson.Read<NativePlugin.Purchase>(json);
}

/*
 * Carries out the sign-in, sign-out and achievement requests that lie in the world as components,
 * and turns the bridge's answers into game events. Consent leads to OnConsent, which has gcMgr
 * make a request or announces the result at once. Run starts a request through Begin, and the
 * answer arrives later in OnConnected, OnConnectFailed or OnDisconnected. Each of these calls
 * Finish, which removes the requests and closes the lock screen. Initialize must come before Run,
 * or nobody hears the bridge's answers.
 */
using Plugins.NativePlugin;

namespace Korva.Utilites;

/// <summary>
/// Signs the player in to the platform's game service as soon as he has answered the question of consent, and announces how that
/// went. The start of the game waits for this answer, so there always is one.
/// </summary>
public sealed class GameCenterProcessing(EcsWorld world) : IEcsSystem
{
    const string Cancelled = "12501"; // the service's code for a sign-in that the player has cancelled

    readonly EcsWorld world = world;
    readonly EcsFilter<InitGCComponent> init = world.Filter<InitGCComponent>();
    readonly EcsFilter<AchievGCComponent> achiev = world.Filter<AchievGCComponent>();

    public void Initialize(EcsWorld world)
    {
        NativeBridge.onGameServiceConnected += OnConnected;
        NativeBridge.onGameServiceConnectFailed += OnConnectFailed;
        NativeBridge.onGameServiceDisconnected += OnDisconnected;
        eventMgr.Once(EventMsgType.GDPRConfirm, OnConsent);
    }

    /// <summary>
    /// Takes off the three handlers that Initialize put on. The events belong to the bridge, so a
    /// handler left there would still be called after this system is gone.
    /// </summary>
    public void Destroy()
    {
        NativeBridge.onGameServiceConnected -= OnConnected;
        NativeBridge.onGameServiceConnectFailed -= OnConnectFailed;
        NativeBridge.onGameServiceDisconnected -= OnDisconnected;
    }

    public void Run()
    {
        // A new request has tmStrt −1. Begin stamps it with the clock, so later frames pass over
        // it while it waits for its answer.
        if (init.First is { tmStrt: <= 0 } request) Begin(request);

        foreach (var (entity, achievement) in achiev.Backwards)
        {
            // without a login nothing is lost: all are sent again at the next one
            if (NativeBridge.IsConnectGameService()) Unlock(achievement.achievId);
            world.RemoveEntity(entity);
        }
    }

    /// <summary>
    /// Where no request is made, the event carries the permission: true for a player who is already
    /// signed in, false for one who may not be, even if the service is connected.
    /// </summary>
    static void OnConsent()
    {
        var allowed = dataMgr.IsCanGameCenterConnect();
        CDebug.Log($"Loading: InitGameCenter CanGameCenterConnect={allowed}");
        // the service gives no answer when the player is already signed in
        if (allowed && !NativeBridge.IsConnectGameService()) gcMgr.InitGameCenter(true, false, null, null);
        else eventMgr.AddSender(null, EventMsgType.GameCenterConnected, allowed);
    }

    /// <summary>
    /// Ends the request at once if the service is already in the wanted state or signing in isn't
    /// allowed. The callback may still be told by Finish, but no event goes out on this path.
    /// </summary>
    void Begin(InitGCComponent request)
    {
        request.tmStrt = App.Clock.Real;
        var isSignedIn = NativeBridge.IsConnectGameService();
        if (request.connect)
        {
            App.Log.Trace($"$$$ IsConnectGameService: {isSignedIn} IsCanGameCenterConnect: {dataMgr.IsCanGameCenterConnect()} ");
            if (isSignedIn || !dataMgr.IsCanGameCenterConnect())
            {
                Finish();
                return;
            }
            CDebug.Log("connect GAME_SERVICE");
        }
        else if (!isSignedIn)
        {
            Finish();
            return;
        }
        if (request.showLockScreen) wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        if (request.connect) NativeBridge.ConnectGameService();
        else NativeBridge.DisconnectGameService();
    }

    void OnConnected(NativePlugin.Player player)
    {
        App.Log.Trace($"$$$ OnGameServiceConnected: {NativeBridge.Masked(player.id)} _init.EntitiesCount: {init.Count}");
        // The service may also connect without a request; then no event is sent. The request is
        // read here because Finish removes it.
        if (init.First is { } request)
        {
            eventMgr.AddSender(null, EventMsgType.GameCenterConnected, true);
            if (request.load_server_data) dataMgr.LoadPlayerServerData();
        }
        Finish();
        Allow(true);
    }

    void OnConnectFailed(string error)
    {
        if (error.Length > 0) App.Log.Trace($"GAME_SERVICE Connect FAILED (OnGameServiceConnectFailed) [{error}]");
        if (!init.IsEmpty)
        {
            if (error.Length > 0) App.Log.Error(error);
            eventMgr.AddSender(null, EventMsgType.GameCenterConnected, false);
        }
        Finish();
        // Only a cancelled sign-in, found by its code anywhere in the text, switches off the
        // automatic one. After another error the stored choice stays as it was.
        if (error.Contains(Cancelled)) Allow(false);
    }

    void OnDisconnected(string result)
    {
        App.Log.Trace($"Game Service Disconnect {result}");
        chatMgr.DisconnectChat();
        dataMgr.LogoutDBServer();
        if (!init.IsEmpty) eventMgr.AddSender(null, EventMsgType.GameCenterDisconnected, false);
        Allow(false);
        Finish();
    }

    /// <summary>Whether the player is signed in automatically at the next start.</summary>
    void Allow(bool connect)
    {
        dataMgr.SetCanGameCenterConnect(connect);
        dataMgr.SaveSettings();
    }

    void Finish()
    {
        foreach (var (entity, request) in init.Backwards)
        {
            // The callback gets the state the bridge reports now, not the outcome of the request:
            // after a failed sign-out it would be true.
            if (request is { callback: { } callback, callback_check_go: true } && request.callbackgo.Exists()) callback(NativeBridge.IsConnectGameService());
            (request.callback, request.callbackgo) = (null, null);
            world.RemoveEntity(entity);
        }
        world.Apply();
        wndMgr.CloseWindow<LockScreen>();
    }

    static void Unlock(string id)
    {
        try { NativeBridge.UnlockAchievementGameService(id); }
        catch (Exception failure) { App.Log.Error($"UnlockAchievementGameService={id}, err [{failure.Message}]"); }
    }
}

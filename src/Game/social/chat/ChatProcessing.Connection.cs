using Plugins.NativePlugin;
using RealtimePlugin;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// The connection to the server. When it is lost the player goes on playing, and the chat comes back by itself.
partial class ChatProcessing
{
    const int LongestWait = 300; // seconds between two tries
    const float SignInPause = 3f; // seconds between two sign-ins, at least
    const float ShortestSleep = 20f; // seconds; the server hangs up after 45 without a sign of life, and the last one may be 25 old

    readonly EcsFilter<DisconnectComponent> disconnect = world.Filter<DisconnectComponent>();
    readonly EcsFilter<ChatConnectCallback> connectCallback = world.Filter<ChatConnectCallback>();
    int tries; // since the connection was lost; those of a window that waits for it, several a second, don't count
    double nextTry; // real seconds since start; 0 = none is needed
    string refused = ""; // a token that the server doesn't know any more
    double lastSignIn = -SignInPause;
    bool isSigningIn;
    double lastRun; // seconds since the device was switched on, sleep included

    void Connect(InitChatComponent start)
    {
        nextTry = 0f;
        var token = dataMgr.GetServerToken();
        if (token.Length == 0 || token == refused)
        {
            CDebug.Log("CHAT: InitChat CHAT: backend token is empty clear init procedure");
            AddChatCallback(ChatResult.stopinit);
            CloseLine();
            world.RemoveAll<ChatComponent>();
            SignInAgain();
            return;
        }
        if (chatFilter.First is not { } connection)
        {
            CDebug.Log("CHAT: InitChat - fist create"); // sic
            Open(world.One<ChatComponent>(), token);
            return;
        }
        CDebug.LogFormat("CHAT: InitChat isConnected={0}", Chat.isConnected);
        if (Chat.isConnected && connection.token == token)
        {
            connection.chatstate = ChatState.init;
            AddChatCallback(ChatResult.stopwaitinit);
            ListenToServer();
            chatMgr.SetUpdateRequered(false);
        }
        else if (!Chat.isConnected && connection.chatstate is ChatState.wait or ChatState.init)
        {
            CloseLine();
            connection.chatstate = ChatState.restart;
            AddChatCallback(ChatResult.restartinit);
            CDebug.Log("CHAT: InitChat RESTART");
        }
        else
        {
            (start.strat_act_time, start.wait_act_time) = (SinceStart, .25f);
            Open(connection, token);
        }
    }

    void Open(ChatComponent connection, string token)
    {
        CloseLine();
        (connection.chat, connection.token, connection.chatstate) = (chat, token, ChatState.wait);
        ListenToServer();
        chat.Open(token);
        chatMgr.SetUpdateRequered(false);
        chatMgr.StartInitState();
    }

    void CloseLine()
    {
        StopListening();
        chat.Close();
        // no answer will come any more
        EndWaits();
        rooms.End();
        scores.End();
        rewards.End();
        ForgetAnswers();
    }

    void OnChatConnect()
    {
        CDebug.Log("CHAT: Connected OnChatConnect");
        tries = 0;
        if (chatFilter.First is { } connection) connection.chatstate = ChatState.init;
        AddChatCallBackPool(ChatResult.stopwaitinit);
        chatMgr.SetInitState(ChatInitState.open);
    }

    void OnTokenRefused(string reason)
    {
        refused = chatFilter.First?.token ?? "";
        OnLineLost(reason);
    }

    void OnLineLost(string reason)
    {
        CDebug.LogFormat("CHAT: Event error: [{0}]", reason);
        chatMgr.OnDissconectChat();
        if (chatFilter.First is { } connection) connection.chatstate = ChatState.wait;
        world.Apply();
        chatMgr.ClearCallbacks();
        AddChatCallback(ChatResult.stopinit);
        AddChatCallback(ChatResult.stopwaitrefroom);
        TryAgainLater();
    }

    void TryAgainLater()
    {
        var settings = RealtimePluginSettings.Instance;
        if (settings._reconnects && (settings._reconnectAttempts < 0 || tries < settings._reconnectAttempts))
            nextTry = SinceStart + MathF.Min(settings._reconnectWait * MathF.Pow(2f, tries), LongestWait);
    }

    /// <summary>
    /// While the device slept, a server on another computer may have hung up, which the game notices only when it sends something. This request finds out,
    /// so that none of the player's own is lost.
    /// </summary>
    void CheckAfterSleep()
    {
        var now = App.Clock.Uptime.TotalSeconds;
        if (now - lastRun > ShortestSleep && chatMgr.IsChat()) chat.Me(static _ => { }, static _ => { });
        lastRun = now;
    }

    void RunReconnect()
    {
        if (nextTry == 0f || SinceStart < nextTry) return;
        nextTry = 0f;
        tries++;
        if (!chatMgr.IsInitChatWait()) SignInAgain(); // the server may not know the old token any more
    }

    void SignInAgain()
    {
        if (isSigningIn || !NativeBridge.IsConnectGameService()) return;
        if (SinceStart - lastSignIn < SignInPause)
        {
            TryAgainLater();
            return;
        }
        (isSigningIn, lastSignIn) = (true, SinceStart);
        dataMgr.LoginDBServer(success =>
        {
            isSigningIn = false;
            if (success) chatMgr.InitChat();
            else TryAgainLater();
        });
    }

    void RunDisconnect()
    {
        if (disconnect.IsEmpty) return;
        nextTry = 0f;
        if (chatMgr.IsChat() && chatFilter.First is { } connection)
        {
            connection.chatstate = ChatState.disconnect;
            CloseLine();
            chatMgr.OnDissconectChat();
        }
        world.RemoveAll<DisconnectComponent>();
    }

    void RunConnectCallback()
    {
        if (connectCallback.First is not { } wish) return;
        if (!chatFilter.IsEmpty && wish.connect) ListenToServer();
        else if (!chatFilter.IsEmpty) StopListening();
        world.RemoveAll<ChatConnectCallback>();
    }
}

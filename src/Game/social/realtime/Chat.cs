/*
 * Holds the one static connection that requests, event handlers and Deliver all go through.
 * Constructing a Chat creates it, Open connects it with a token, and Deliver must then run every
 * frame so that replies and events reach their handlers. While there is no client object, the
 * calls here do nothing and isConnected is false.
 */
namespace RealtimePlugin;

/// <summary>The client of the chat server: requests, and events that the server sends by itself. They share one connection.</summary>
public sealed partial class Chat : IDisposable
{
    public const string NAMESPACE_CHAT = "/chat";

    public const string EVENT_CONNECT = "connect", EVENT_DISCONNECT = "disconnect", EVENT_ERROR = "error", EVENT_CONNECT_ERROR = "connect_error";

    public const string EVENT_MESSAGE = "message", EVENT_LIFE_ACCEPTED = "life_accepted",
        EVENT_USER_JOINED = "user_joined", EVENT_USER_LEAVED = "user_leaved", EVENT_USER_ACCEPTED = "user_accepted", EVENT_USER_REJECTED = "user_rejected",
        EVENT_USER_DISMISSED = "user_dismissed",
        EVENT_CONTEST_STARTED = "contest_started", EVENT_CONTEST_ENDED = "contest_ended", EVENT_CONTEST_STAGE_CHANGED = "contest_stage_changed";

    /// <summary>
    /// Ask hands this to onFail at once, with nothing sent, when there is no client or it isn't
    /// connected.
    /// </summary>
    internal const string NoConnection = "No connection available";

    static SocketClient? socketClient;

    public Chat() => socketClient = SocketClient.Create(NAMESPACE_CHAT);

    public static bool isConnected => socketClient?.IsConnected() ?? false;

    /// <summary>Hands out what has arrived; once a frame.</summary>
    public static void Deliver() => socketClient?.Deliver();

    public void Open(string token) => socketClient?.Open(token);
    public void Close() => socketClient?.Close();
    public void On(string eventName, Action callback) => socketClient?.On(eventName, callback);
    public void On<T>(string eventName, Action<T> callback) where T : notnull => socketClient?.On(eventName, callback);
    public void Off(string eventName) => socketClient?.Off(eventName);

    /// <summary>
    /// Close comes first because it reaches the client through the field that is cleared next.
    /// Requests still open get neither onComplete nor onFail.
    /// </summary>
    public void Dispose()
    {
        Close();
        socketClient = null;
    }
}

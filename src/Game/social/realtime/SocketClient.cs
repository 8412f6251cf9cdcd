namespace RealtimePlugin;

/// <summary>
/// A connection to one part of the realtime server. Every platform has its own client; all of them call handlers on the main thread only. Payloads are JSON.
/// </summary>
public abstract class SocketClient(string nsp)
{
    /// <summary>Which part of the server: "/chat".</summary>
    protected readonly string nsp = nsp;

    public static SocketClient Create(string nsp)
    {
        if (RealtimePluginSettings.Instance._debugging) App.Log.Trace($"Init socket({nsp}): {RealtimePluginSettings.BaseUrl}");
        return OtherPlatform.Own?.CreateSocket(nsp) ?? new SocketClientDesktop(nsp);
    }

    public abstract bool IsConnected();

    public abstract void Open(string token);

    /// <summary>Open questions are dropped without an answer.</summary>
    public abstract void Close();

    public abstract void Emit(string eventName, string args);

    public abstract void Off(string eventName);

    /// <summary>To be called every frame: hands what has arrived to the handlers.</summary>
    public abstract void Deliver();

    public void On(string eventName, Action callback) => Listen(eventName, _ => callback());

    /// <typeparam name="T">A record, several of them, or a text.</typeparam>
    public void On<T>(string eventName, Action<T> callback) where T : notnull => Listen(eventName, data => callback(Read<T>(data)));

    /// <summary>Waits for one reply. Of several that wait for the same event, the oldest gets the first.</summary>
    public void Once(string eventName, Action onComplete, Action<string> onFail) => Expect(eventName, _ => onComplete(), onFail);

    /// <inheritdoc cref="Once(string, Action, Action{string})"/>
    public void Once<T>(string eventName, Action<T> onComplete, Action<string> onFail) where T : notnull => Expect(eventName, data =>
    {
        T reply;
        try { reply = Read<T>(data); }
        catch (RecordJsonException damage)
        {
            onFail($"{eventName}: {damage.Message}");
            return;
        }
        onComplete(reply);
    }, onFail);

    protected virtual T Read<T>(string data) where T : notnull => RecordJson.Read<T>(data);

    protected abstract void Listen(string eventName, Action<string> callback);

    protected abstract void Expect(string eventName, Action<string> onReply, Action<string> onFail);
}

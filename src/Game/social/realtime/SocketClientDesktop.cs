namespace RealtimePlugin;

/// <summary>The client of a desktop program. Each opening makes a new <see cref="SocketLine"/>, so that nothing from an older one is delivered.</summary>
sealed class SocketClientDesktop(string nsp) : SocketClient(nsp)
{
    readonly Dictionary<string, Action<string>> handlers = [];
    readonly HashSet<string> nonsense = []; // events that couldn't be handled; a server that sends one such sends many
    SocketLine? line;
    bool isConnected; // as far as the game has been told

    public override bool IsConnected() => isConnected;

    public override void Open(string token)
    {
        Close();
        line = new(new(RealtimePluginSettings.BaseUrl + nsp), token, Hear);
    }

    public override void Close()
    {
        line?.Dispose();
        (line, isConnected) = (null, false);
    }

    public override void Emit(string eventName, string args) => line?.Send(eventName, args);

    public override void Off(string eventName) => handlers.Remove(eventName);

    public override void Deliver()
    {
        while (line?.TryHear(out var news) ?? false)
        {
            try { news(); }
            catch (Exception failure) { App.Log.Exception(failure, nsp); } // the other handlers still get their turn
        }
    }

    protected override void Listen(string eventName, Action<string> callback) => handlers[eventName] = callback;

    protected override void Expect(string eventName, Action<string> onReply, Action<string> onFail)
    {
        if (line is null) onFail(Chat.NoConnection);
        else line.Expect(eventName, onReply, onFail);
    }

    void Hear(string name, string json)
    {
        if (name == Chat.EVENT_CONNECT) isConnected = true;
        else if (name is Chat.EVENT_DISCONNECT or Chat.EVENT_ERROR or Chat.EVENT_CONNECT_ERROR) isConnected = false;
        if (!handlers.TryGetValue(name, out var handler)) return;
        try { handler(json); }
        catch (Exception) when (!nonsense.Add(name)) { } // the first of them is in the log
    }
}

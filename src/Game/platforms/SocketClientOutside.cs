namespace RealtimePlugin;

/// <summary>A connection that the platform's own side keeps. That side calls on the main thread and renews a lost connection by itself, but may fail to answer.</summary>
public abstract class SocketClientOutside(string nsp) : SocketClient(nsp)
{
    protected const string PluginVersion = "0.1.2";

    readonly LinkedList<(double End, Action<string> OnFail)> questions = []; // the oldest first

    public sealed override bool IsConnected() => Call("Connected") is true;
    public sealed override void Open(string token) => Call("Open", token);
    public sealed override void Emit(string eventName, string args) => Call("Emit", eventName, args);
    public sealed override void Off(string eventName) => Call("Off", eventName);

    public sealed override void Close()
    {
        questions.Clear();
        Call("Close");
    }

    /// <summary>Ends the questions that have waited too long.</summary>
    public sealed override void Deliver()
    {
        while (questions.First is { } eldest && App.Clock.Real > eldest.Value.End) End(eldest, eldest.Value.OnFail, Chat.NoConnection);
    }

    protected abstract object? Call(string method, params object[] arguments);

    /// <summary>What that side takes for a handler.</summary>
    protected abstract object Handler(Action<string> callback);

    protected sealed override void Listen(string eventName, Action<string> callback) => Call("On", eventName, Handler(callback));

    protected sealed override void Expect(string eventName, Action<string> onReply, Action<string> onFail)
    {
        var question = questions.AddLast((App.Clock.Real + RealtimePluginSettings.Instance._timeout, onFail));
        Call("Once", eventName, Handler(data => End(question, onReply, data)), Handler(reason => End(question, onFail, reason)));
    }

    /// <summary>That side sends a text as it is.</summary>
    protected sealed override T Read<T>(string data) => data is T text ? text : base.Read<T>(data);

    void End(LinkedListNode<(double, Action<string>)> question, Action<string> handler, string data)
    {
        if (question.List is null) return; // nobody waits any more
        questions.Remove(question);
        handler(data);
    }
}

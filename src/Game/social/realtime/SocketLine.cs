using System.Collections.Concurrent;
using System.Text.Json;
using Microsoft.Extensions.DependencyInjection;
using SocketIOClient;
using SocketIOClient.Common;
using SocketIOClient.Protocol.WebSocket;

namespace RealtimePlugin;

/// <summary>
/// One connection, from its opening to its end. It lives on threads of its own; what arrives waits until the main thread asks for it. The server answers in
/// the order in which it was asked, so a reply belongs to the oldest question of its name. A connection on which one stays unanswered is given up.
/// </summary>
sealed class SocketLine : IDisposable
{
    readonly SocketIO socket;
    readonly Action<string, string> hear;
    readonly TimeSpan patience = TimeSpan.FromSeconds(RealtimePluginSettings.Instance._timeout);
    readonly ConcurrentQueue<(Action News, long Frame)> arrived = [];
    readonly Dictionary<string, Queue<Question>> questions = []; // also the lock for all that follows
    Task sending = Task.CompletedTask;
    bool isOver;

    /// <param name="token">Identifies the player. It is sent in the first frame and not in the address: addresses end up in logs.</param>
    /// <param name="hear">Told the name and the payload of each event, on the main thread.</param>
    public SocketLine(Uri address, string token, Action<string, string> hear)
    {
        this.hear = hear;
        socket = new(address, new SocketIOOptions
        {
            Auth = new { token },
            Path = RealtimePluginSettings.Instance._socketPath,
            Transport = TransportProtocol.WebSocket,
            Reconnection = false,
            ConnectionTimeout = patience,
        }, static services => services
            .AddScoped<IWebSocketClient, GuardedSocket>()
            .AddSingleton(new WebSocketOptions { RemoteCertificateValidationCallback = ServiceHosts.Game is { } host ? host.IsGenuine : null }));
        socket.OnConnected += (_, _) => Tell(Chat.EVENT_CONNECT);
        socket.OnDisconnected += (_, reason) => End(Chat.EVENT_DISCONNECT, reason);
        socket.OnError += (_, reason) => End(Chat.EVENT_ERROR, reason);
        socket.OnAny(Take);
        App.Errands.Begin();
        _ = Connect(address);
    }

    public bool TryHear([MaybeNullWhen(false)] out Action news)
    {
        news = null;
        if (!arrived.TryPeek(out var first) || App.Errands.IsEarly(first.Frame) || !arrived.TryDequeue(out first)) return false;
        news = first.News;
        return true;
    }

    public void Expect(string name, Action<string> onReply, Action<string> onFail)
    {
        var question = new Question(onReply, onFail);
        lock (questions)
        {
            if (isOver)
            {
                Arrive(() => onFail(Chat.NoConnection));
                return;
            }
            if (!questions.TryGetValue(name, out var same)) questions[name] = same = [];
            same.Enqueue(question);
        }
        App.Errands.Begin();
        _ = Watch(question, name);
    }

    public void Send(string name, string json)
    {
        lock (questions) sending = SendAfter(sending, name, json);
    }

    public void Dispose()
    {
        TryFinish(out _);
        arrived.Clear();
    }

    async Task Connect(Uri address)
    {
        try
        {
            if (!GameHost.IsPrivate(address)) throw new InvalidOperationException("Everybody on the way could read what is said");
            await socket.ConnectAsync();
        }
        catch (Exception failure) { End(Chat.EVENT_CONNECT_ERROR, failure.Message); } // whatever the library throws, there is no connection
        finally { App.Errands.End(); }
    }

    async Task SendAfter(Task before, string name, string json)
    {
        await before;
        try { await socket.EmitAsync(name, [JsonSerializer.Deserialize<JsonElement>(json)]); }
        catch (Exception failure) { End(Chat.EVENT_DISCONNECT, failure.Message); }
    }

    async Task Watch(Question question, string name)
    {
        await Task.Delay(patience);
        if (!question.IsAnswered) End(Chat.EVENT_DISCONNECT, $"No answer to {name} for {patience.TotalSeconds:0} seconds");
    }

    Task Take(string name, IEventContext context)
    {
        var payload = JsonSerializer.Deserialize<JsonElement[]>(context.RawText) is [_, var first, ..] ? first : default;
        var question = default(Question);
        lock (questions)
            if (questions.TryGetValue(name, out var same) && same.TryDequeue(out question)) question.IsAnswered = true;
        if (question is null) Tell(name, payload);
        else
        {
            Arrive(payload.ValueKind == JsonValueKind.Object && payload.TryGetProperty("error", out var error)
                ? () => question.OnFail(error.ToString())
                : () => question.OnReply(Text(payload)));
            App.Errands.End();
        }
        return Task.CompletedTask;
    }

    void Tell(string name, JsonElement payload = default) => Arrive(() => hear(name, Text(payload)));

    void Arrive(Action news) => arrived.Enqueue((news, App.Clock.Frame));

    /// <summary>The connection has ended by itself: first the open questions fail, then everybody is told.</summary>
    void End(string name, string reason)
    {
        if (!TryFinish(out var open)) return;
        foreach (var question in open) Arrive(() => question.OnFail($"{Chat.NoConnection}: {reason}"));
        Tell(name, JsonSerializer.SerializeToElement(reason));
    }

    /// <returns>false when it was over before.</returns>
    bool TryFinish(out List<Question> open)
    {
        lock (questions)
        {
            open = [.. questions.Values.SelectMany(static same => same)];
            questions.Clear();
            if (isOver) return false;
            isOver = true;
        }
        foreach (var question in open)
        {
            question.IsAnswered = true;
            App.Errands.End();
        }
        _ = Task.Run(socket.Dispose);
        return true;
    }

    static string Text(JsonElement payload) => payload.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null ? "\"\"" : payload.GetRawText();

    sealed class Question(Action<string> onReply, Action<string> onFail)
    {
        public readonly Action<string> OnReply = onReply, OnFail = onFail;
        public volatile bool IsAnswered;
    }
}

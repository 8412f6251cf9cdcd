using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Mirelune.Services.Tests;

/// <summary>A player's line to the chat, frame by frame.</summary>
sealed class Line(Device device) : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    readonly ClientWebSocket socket = new();
    readonly Channel<JsonElement[]> heard = Channel.CreateUnbounded<JsonElement[]>();

    /// <summary>Messages that the server sent by itself, and that no test has read yet.</summary>
    public List<(string Name, JsonElement Payload)> News { get; } = [];

    public long Account { get; private set; }

    /// <summary>Where the player has signed in.</summary>
    public Device Device => device;

    /// <summary>A new player with a name, in no team.</summary>
    public static async Task<Line> Open(Town town, string name)
    {
        var line = await SignedIn(new(town.Address));
        await line.Ask("set_username", new { first_name = name });
        return line;
    }

    /// <summary>The same player, later or on another device.</summary>
    public Task<Line> Again(Town town) => SignedIn(new(town.Address) { Player = device.Player });

    /// <summary>Connected, but not signed in.</summary>
    public static async Task<Line> Raw(Device device)
    {
        var line = new Line(device);
        await line.socket.ConnectAsync(new($"ws://{device.Web.BaseAddress!.Authority}/socket/?EIO=4&transport=websocket"), CancellationToken.None);
        Assert.StartsWith("0{", await line.Frame());
        return line;
    }

    static async Task<Line> SignedIn(Device device)
    {
        var token = (await device.SignIn()).Response;
        var line = await Raw(device);
        await line.Send($$"""40/chat,{"token":"{{token}}"}""");
        Assert.StartsWith("40/chat,", await line.Frame());
        _ = line.Listen();
        line.Account = (await line.Ask("get_user")).GetProperty("id").GetInt64();
        return line;
    }

    public Task Send(string frame) => Send(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text);

    public Task Send(byte[] frame, WebSocketMessageType type) => socket.SendAsync(frame, type, true, CancellationToken.None);

    /// <returns>The reply; other messages that arrive first go to <see cref="News"/>.</returns>
    public async Task<JsonElement> Ask(string name, object? payload = null)
    {
        await Send($"42/chat,{JsonSerializer.Serialize(new[] { name, payload ?? new { } })}");
        return await Hear(name);
    }

    /// <summary>Founds a team.</summary>
    /// <returns>Its number.</returns>
    public async Task<uint> Found(string title = "Night owls", bool isPrivate = false) =>
        (await Ask("create_room", new { title, cover_id = 1, description = "Hoo!", is_private = isPrivate })).GetProperty("id").GetUInt32();

    /// <summary>Asks for something that will be refused.</summary>
    public async Task<string> Refused(string name, object? payload = null) => (await Ask(name, payload)).GetProperty("error").GetString()!;

    /// <summary>Waits for a message of this name, or takes one that has already come.</summary>
    public async Task<JsonElement> Hear(string name)
    {
        using var late = new CancellationTokenSource(patience);
        while (true)
        {
            var at = News.FindIndex(push => push.Name == name);
            if (at >= 0)
            {
                var found = News[at].Payload;
                News.RemoveAt(at);
                return found;
            }
            var parts = await heard.Reader.ReadAsync(late.Token);
            News.Add((parts[0].GetString()!, parts.ElementAtOrDefault(1)));
        }
    }

    /// <returns>Null when the server has closed the connection.</returns>
    public async Task<string?> Frame()
    {
        using var late = new CancellationTokenSource(patience);
        using var frame = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            WebSocketReceiveResult part;
            try { part = await socket.ReceiveAsync(buffer, late.Token); }
            catch (WebSocketException) { return null; }
            if (part.MessageType == WebSocketMessageType.Close) return null;
            frame.Write(buffer, 0, part.Count);
            if (part.EndOfMessage) return Encoding.UTF8.GetString(frame.ToArray());
        }
    }

    public void Dispose()
    {
        socket.Dispose();
        device.Dispose();
    }

    async Task Listen()
    {
        try
        {
            while (await Frame() is { } frame)
                if (frame.StartsWith("42/chat,")) heard.Writer.TryWrite(JsonSerializer.Deserialize<JsonElement[]>(frame[8..])!);
        }
        catch (Exception e) when (e is ObjectDisposedException or OperationCanceledException) { }
        heard.Writer.TryComplete();
    }
}

/*
 * Checks the chat connection alone, mostly against a real `Town` server and, where a test must
 * dictate the frames, against a WebSocket server built by `Pretend`. Callbacks write into one
 * shared list, `heard`. `Hear` empties that list, pumps `Chat.Deliver` until enough entries have
 * come and returns them in order of arrival. A test therefore provokes something first and then
 * compares the whole sequence. The address in `ServiceHosts` has to be set before `chat.Open`.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Device = Mirelune.Services.Tests.Device;
using Town = Mirelune.Services.Tests.Town;
using RealtimePlugin;

/// <summary>The connection to the chat alone, against the real server.</summary>
public sealed class SocketTests : IDisposable
{
    readonly Town town = new();
    readonly HttpListener door = new();
    readonly List<string> heard = [];
    readonly Chat chat;

    public SocketTests()
    {
        Loop.Start(new() { Headless = true });
        ServiceHosts.Embedded = town.Address;
        chat = new();
        chat.On(Chat.EVENT_CONNECT, () => heard.Add("connected"));
        // The payload is dropped and the event's own name recorded, so tests compare which end
        // came and not its wording.
        foreach (var end in new[] { Chat.EVENT_CONNECT_ERROR, Chat.EVENT_ERROR, Chat.EVENT_DISCONNECT }) chat.On<string>(end, _ => heard.Add(end));
    }

    public void Dispose()
    {
        // The client goes before the servers it talks to. The two addresses are static and would
        // outlive this instance, so they are reset as well.
        chat.Dispose();
        door.Close();
        (ServiceHosts.Embedded, ServiceHosts.Chosen) = (null, null);
        town.Dispose();
    }

    [Fact]
    public async Task Replies_reach_their_requests_and_a_lost_connection_leaves_none_open()
    {
        using var device = new Device(town.Address);
        var token = (await device.SignIn()).Response;
        // Without a connection the failure callback runs inside the call itself: `heard` is read
        // with no `Hear` and so no `Chat.Deliver` between.
        chat.Me(_ => Assert.Fail("nobody can answer yet"), heard.Add);
        Assert.Equal("No connection available", Assert.Single(heard));

        chat.Open("a wrong token");
        Assert.Equal([Chat.EVENT_ERROR], Hear(1));
        chat.Open(token);
        Assert.Equal(["connected"], Hear(1));

        // Six requests go out without waiting, so each reply must find its own callback. The
        // quotes, the backslash and the Cyrillic letters must survive the way there and back.
        chat.SetUserName("\"Анна\" \\", () => heard.Add("named"), heard.Add);
        chat.Me(me => heard.Add(me.first_name), heard.Add);
        chat.GetRoom(1, room => heard.Add($"team {room.id}"), heard.Add);
        chat.GetRoom(99999, _ => Assert.Fail("there is no such team"), heard.Add);
        chat.GetRoom(2, room => heard.Add($"team {room.id}"), heard.Add);
        chat.SendBroadcastMessage("to all", () => Assert.Fail("players may not"), heard.Add);
        Assert.Equal(["named", "\"Анна\" \\", "team 1", "Room does not found", "team 2", "This is not possible here"], Hear(6));
        Assert.False(App.Errands.AreOut);

        town.Restart(() => chat.Me(_ => Assert.Fail("the server is gone"), _ => heard.Add("no answer")));
        // The disconnect and the failed request may come in either order, hence the sorting.
        Assert.Equal([Chat.EVENT_DISCONNECT, "no answer"], Hear(2).Order());
        Assert.False(App.Errands.AreOut);
        Assert.False(Chat.isConnected);
    }

    [Fact]
    public async Task Signing_out_ends_the_connection()
    {
        using var device = new Device(town.Address);
        chat.Open((await device.SignIn()).Response);
        Assert.Equal(["connected"], Hear(1));
        await device.Post(("action", "logout"));
        chat.Me(_ => Assert.Fail("he is nobody"), heard.Add);
        Assert.Equal(["You need to sign in first", Chat.EVENT_DISCONNECT], Hear(2));
    }

    [Theory]
    [InlineData("", "connected")]
    [InlineData("0", Chat.EVENT_CONNECT_ERROR)]
    public async Task Only_the_server_with_the_right_certificate_gets_the_token(string wrong, string answer)
    {
        using var friends = new Town(alone: true);
        using var device = new Device(friends.Address);
        var token = (await device.SignIn()).Response;
        var address = friends.Address.OriginalString;
        // For the wrong address only the last character is exchanged: "0" becomes "1", and
        // whatever else stands there becomes "0", so it differs in each case.
        ServiceHosts.Chosen = GameHost.Read(wrong.Length == 0 ? address : address[..^1] + (address[^1] == '0' ? '1' : '0'));

        chat.Open(token);
        Assert.Equal([answer], Hear(1));
    }

    [Fact]
    public async Task A_server_whose_message_never_ends_is_disconnected()
    {
        using var server = await Pretend();
        // The letters alone number 2 << 20 = 2,097,152. The frame is marked as final, so it is the
        // size that ends the connection.
        await Say(server, $"42/chat,[\"message\",\"{new string('a', 2 << 20)}\"]");
        Assert.Equal([Chat.EVENT_DISCONNECT], Hear(1));
    }

    [Fact]
    public async Task An_unreadable_event_is_logged_once_and_later_ones_still_arrive()
    {
        using var server = await Pretend();
        chat.On<Chat.User>(Chat.EVENT_USER_JOINED, user => heard.Add(user.first_name));
        var errors = App.Log.Errors;
        // Neither the text as `id` nor the array as `first_name` fits `Chat.User`. Fifty such
        // events may raise the error count by one only.
        for (var i = 0; i < 50; i++) await Say(server, """42/chat,["user_joined",{"id":"x","first_name":[]}]""");
        await Say(server, """42/chat,["user_joined",{"id":5,"first_name":"Ben"}]""");
        Assert.Equal(["Ben"], Hear(1));
        Assert.Equal(errors + 1, App.Log.Errors);
    }

    [Fact]
    public async Task A_connection_on_which_nobody_answers_is_given_up()
    {
        // Set before `Pretend` opens the connection. The request then has to fail first, and the
        // disconnect follows.
        RealtimePluginSettings.Instance._timeout = 1;
        using var server = await Pretend();
        chat.Me(_ => Assert.Fail("nobody has answered"), _ => heard.Add("failed"));
        Assert.Equal(["failed", Chat.EVENT_DISCONNECT], Hear(2));
        Assert.False(App.Errands.AreOut);
    }

    /// <summary>Connects to a server that says what the test wants.</summary>
    async Task<WebSocket> Pretend()
    {
        // Port 0 lets the system pick a free port. The listener is stopped at once, because
        // `HttpListener` needs that number in its prefix and must bind it itself.
        var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        var address = $"http://{free.LocalEndpoint}/";
        free.Stop();
        door.Prefixes.Add(address);
        door.Start();
        ServiceHosts.Embedded = new($"{address}#{new string('k', 24)}");
        chat.Open("token");

        var server = (await (await door.GetContextAsync()).AcceptWebSocketAsync(null)).WebSocket;
        // Socket.IO's handshake: `0` opens the session and `40` confirms the namespace `/chat`.
        // Frames that start with `42` carry events.
        await Say(server, """0{"sid":"1","upgrades":[],"pingInterval":9000,"pingTimeout":9000}""");
        await Say(server, """40/chat,{"sid":"2"}""");
        Assert.Equal(["connected"], Hear(1));
        return server;
    }

    static Task Say(WebSocket server, string frame) => server.SendAsync(System.Text.Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);

    /// <summary>What has been heard since the last time.</summary>
    string[] Hear(int count)
    {
        // Whatever came before this call is discarded. More entries than `count` are returned too,
        // so a surplus event makes the caller's comparison fail.
        heard.Clear();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Chat.Deliver();
            return heard.Count >= count;
        }, TimeSpan.FromSeconds(20)), string.Join(", ", heard));
        return [.. heard];
    }
}

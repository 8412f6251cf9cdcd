/*
 * Talks to an embedded Town server through one Chat and follows it from no connection over a
 * refused and a valid token to a lost line. Events and replies all end up as text in the list
 * heard, so their order can be compared. Hear calls Chat.Deliver until enough entries are there,
 * and each step depends on the connection that the previous one left.
 */
using Device = Mirelune.Services.Tests.Device;
using Town = Mirelune.Services.Tests.Town;
using RealtimePlugin;

/// <summary>The line to the chat alone, against the real server.</summary>
public sealed class SocketTest : IDisposable
{
    readonly Town town = new();
    readonly List<string> heard = [];
    readonly Chat chat;

    public SocketTest()
    {
        Loop.Start(new() { Headless = true });
        ServiceHosts.Embedded = town.Address;
        chat = new();
        chat.On(Chat.EVENT_CONNECT, () => heard.Add("connected"));
        foreach (var end in new[] { Chat.EVENT_CONNECT_ERROR, Chat.EVENT_ERROR, Chat.EVENT_DISCONNECT }) chat.On<string>(end, _ => heard.Add(end));
    }

    public void Dispose()
    {
        // The chat closes before the server it is connected to.
        chat.Dispose();
        ServiceHosts.Embedded = null;
        town.Dispose();
    }

    [Fact]
    public async Task Replies_find_their_questions_and_a_lost_line_leaves_none_open()
    {
        using var device = new Device(town.Address);
        var token = (await device.SignIn()).Response;
        chat.Me(_ => Assert.Fail("nobody can answer yet"), heard.Add);
        // Without a line the error comes at once, with no Deliver in between.
        Assert.Equal("No connection available", Assert.Single(heard));

        chat.Open("a wrong token");
        Assert.Equal([Chat.EVENT_ERROR], Hear(1));
        chat.Open(token);
        Assert.Equal(["connected"], Hear(1));

        // Quotes, a backslash and Cyrillic letters have to survive the way to the server and back,
        // as the next question shows.
        chat.SetUserName("\"Анна\" \\", () => heard.Add("named"), heard.Add);
        chat.Me(me => heard.Add(me.first_name), heard.Add);
        chat.GetRoom(1, room => heard.Add($"team {room.id}"), heard.Add);
        chat.GetRoom(99999, _ => Assert.Fail("there is no such team"), heard.Add);
        chat.GetRoom(2, room => heard.Add($"team {room.id}"), heard.Add);
        chat.SendBroadcastMessage("to all", () => Assert.Fail("players may not"), heard.Add);
        Assert.Equal(["named", "\"Анна\" \\", "team 1", "Room does not found", "team 2", "This is not possible here"], Hear(6));
        Assert.False(App.Errands.AreOut);

        town.Restart(() => chat.Me(_ => Assert.Fail("the server is gone"), _ => heard.Add("no answer")));
        // Sorted, because either of the two may be heard first.
        Assert.Equal([Chat.EVENT_DISCONNECT, "no answer"], Hear(2).Order());
        Assert.False(App.Errands.AreOut);
        Assert.False(Chat.isConnected);
    }

    /// <summary>What has been heard since the last time.</summary>
    string[] Hear(int count)
    {
        // The questions are sent before this, so their replies must not be delivered until the
        // loop below runs.
        heard.Clear();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Chat.Deliver();
            return heard.Count >= count;
        }, TimeSpan.FromSeconds(20)), string.Join(", ", heard));
        return [.. heard];
    }
}

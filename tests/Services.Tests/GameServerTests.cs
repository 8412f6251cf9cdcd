/*
 * Tests the game server from outside, by the forms that a Device posts and the status and JSON
 * that come back. It covers accounts that move between devices, sessions, encryption,
 * leaderboards, a replaced table and malformed forms. The tests use the town field for the server,
 * its files and its clock, which Pass moves without waiting. A device has to load the latest copy
 * of an account before it may save over it, so the order of Save and Wins calls matters
 * throughout.
 */
using System.Text.Json;

namespace Mirelune.Services.Tests;

public sealed class GameServerTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so each starts with its own town
    /// and account numbers begin at 1001 again.
    /// </summary>
    readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public async Task A_game_follows_its_player_to_a_second_device()
    {
        using var first = new Device(town.Address);
        using var second = new Device(town.Address);
        Assert.Equal(Device.Ok, (await first.SignIn()).Status);
        Assert.Equal((Device.Ok, """{"id":1001}"""), await first.Call("loaddata"));
        Assert.Equal(Device.Ok, (await first.Save(wins: 10)).Status);
        // Authorize registers a name it doesn't know and checks the secret of one it does. It
        // returns the player's public number, or null if the secret is wrong, and ignores the case
        // of the name.
        var anna = await first.Authorize("Anna Moon", "lantern");
        Assert.Equal(Device.Ok, (await first.Account("assign-account", Device.Network, anna!)).Status);

        // The second device starts with an account of its own, 1002, which is the id that the late
        // save below still carries.
        await second.SignIn();
        await second.Save(wins: 1);
        Assert.Equal(Device.Failed, (await second.Account("assign-account", Device.Network, anna!)).Status); // anybody can know her number
        Assert.Null(await second.Authorize("anna moon", "a guess"));
        Assert.Equal(anna, await second.Authorize("anna moon", "lantern"));
        Assert.Equal(Device.Ok, (await second.Account("assign-account", Device.Network, anna!)).Status);
        // Tuple items are evaluated from left to right: the save is refused because this device
        // hasn't loaded Anna's game yet, and then Wins loads it and finds 10.
        Assert.Equal((Device.Failed, 10), ((await second.Save(wins: 2)).Status, await Wins(second)));
        Assert.Equal((Device.Failed, 10), ((await second.Save(wins: 3, id: 1002)).Status, await Wins(second))); // sent before that, but late

        // a device that hasn't seen the latest copy may not overwrite it
        Assert.Equal(Device.Ok, (await second.Save(wins: 12)).Status);
        // The first device last knew 10 wins, but the second has saved 12 since. The refused save
        // is followed by a load, which is what permits the wipe on the next line.
        Assert.Equal((Device.Failed, 12), ((await first.Save(wins: 11)).Status, await Wins(first)));
        Assert.Equal(Device.Ok, (await first.Save(wins: 0)).Status); // it has seen the copy, and may wipe it

        // when its session has expired, the game signs in with its last id; on this device even the public one will do
        town.Pass(TimeSpan.FromHours(2));
        Assert.Equal(Device.Denied, (await second.Call("loaddata")).Status);
        Assert.Equal(Device.Ok, (await second.Account("login", Device.Network, anna!)).Status);
        // Signing in again isn't enough to save: the first device has wiped the game since this
        // one saved 12, so it must load the 0 first.
        Assert.Equal((Device.Failed, 0), ((await second.Save(wins: 13)).Status, await Wins(second)));
        using var stranger = new Device(town.Address);
        Assert.Equal(Device.Failed, (await stranger.Account("login", Device.Network, anna!)).Status);
    }

    [Fact]
    public async Task A_player_who_signs_in_after_somebody_else_on_the_same_device_gets_his_own_account()
    {
        using var device = new Device(town.Address);
        await device.SignIn();
        await device.Save(wins: 10);
        // Anna takes over the device's account 1001 with its 10 wins. When Ben comes, that account
        // already belongs to somebody, so he gets a new one, 1002, without wins.
        await Become("Anna Moon");
        await Become("Ben Moon");
        Assert.Equal((Device.Ok, """{"id":1002}"""), await device.Call("loaddata"));
        await device.Save(wins: 11);
        await Become("Anna Moon");
        Assert.Equal(10, await Wins(device));

        async Task Become(string name) => Assert.Equal(Device.Ok, (await device.Account("assign-account", Device.Network, (await device.Authorize(name, "lantern"))!)).Status);
    }

    [Fact]
    public async Task A_session_lasts_while_it_is_used_and_ends_when_the_player_signs_out()
    {
        using var player = new Device(town.Address);
        Assert.Equal(64, (await player.SignIn()).Response.Length);
        // Five steps of 24 minutes make two hours, the time after which an unused session is
        // denied in the first test. Here each call must extend it.
        for (var i = 0; i < 5; i++)
        {
            town.Pass(TimeSpan.FromMinutes(24));
            Assert.Equal(Device.Ok, (await player.Call("loaddata")).Status);
        }
        town.Restart();
        // This device never signs in, so the logout succeeds only if the session behind the cookie
        // has outlived the restart.
        using var after = new Device(town.Address) { Cookie = player.Cookie };
        Assert.Equal(Device.Ok, (await after.Post(("action", "logout"))).Status);
        Assert.Equal(Device.Denied, (await after.Call("loaddata")).Status);
    }

    [Fact]
    public async Task Encrypted_calls_get_encrypted_answers()
    {
        using var player = new Device(town.Address);
        // There is no session yet, so the guest call carries a signature; the encrypted calls
        // after the sign-in do without one.
        var guest = await player.Post(("action", "backend-guest"), ("method", "public.get_test_settings"), ("data", player.Encrypt("'{}'")), ("sign", player.Signature), ("v", "1.0.7"));
        Assert.Equal("""{"test":0,"result":""}""", player.Decrypt(guest.Response));
        await player.SignIn();
        // The parameters are JSON inside single quotes, and the name has single quotes too, so
        // only the outer pair may be stripped.
        var saved = await player.Post(("method", "savedata"), ("action", "backend-encrypt"), ("data", player.Encrypt("""'{"md":{"name":"Ёж &quot; 'A'"},"sw":{}}'""")));
        Assert.Equal((Device.Ok, ""), (saved.Status, player.Decrypt(saved.Response)));
        var loaded = player.Decrypt((await player.Post(("method", "loaddata"), ("action", "backend-encrypt"), ("data", player.Encrypt("'{}'")))).Response);
        Assert.DoesNotContain("&", loaded); // the game would turn "&quot;" into the end of the text
        // The raw text has no "&", yet parsing brings it back, so the server has to write it as a
        // JSON escape.
        Assert.Equal("Ёж &quot; 'A'", JsonDocument.Parse(loaded).RootElement.GetProperty("md").GetProperty("name").GetString());
    }

    [Fact]
    public async Task Saved_stars_count_in_the_leaderboards()
    {
        using var player = new Device(town.Address);
        await player.SignIn();
        var anna = await player.Authorize("Anna Moon", "lantern");
        await player.Account("assign-account", Device.Network, anna!);
        await player.Save(wins: 10, "Anna & Co", stars: 5000);
        await player.Save(wins: 11, "\u200bAnna", stars: 5001); // a name that looks like another's doesn't count

        // The second save is accepted although its name is not: the entry keeps the name of the
        // first save and takes the 5001 stars of the second.
        var best = (await Json("top_users_by_star", "{}"))[0];
        Assert.Equal(("Anna & Co", 5001, 0), (best.GetProperty("first_name").GetString(), best.GetProperty("score").GetInt32(), best.GetProperty("room_id").GetInt32()));
        Assert.Equal(1, Assert.Single((await Json("chat.get_leaderboard_spot", $$"""{"user_id":{{best.GetProperty("id")}}}""")).EnumerateArray()).GetProperty("spot").GetInt32());
        // A number nobody has and a text that is no number are left out without failing the call.
        // Anna leads because her 5001 stars beat those of neighbour 1.
        var friends = await Json("top_friends_by_star", $$"""{"friends":["{{anna}}","1","999999","nobody"]}""");
        Assert.Equal([anna, "1"], friends.EnumerateArray().Select(friend => friend.GetProperty("friend_id").GetString()));

        var team = (await Json("top_rooms_by_star", "{}"))[0];
        // ToString gives the JSON text as it was sent, so both calls must agree on field order and
        // spelling as well as on values.
        Assert.Equal(team.ToString(), (await Json("chat.get_room_by_id", $$"""{"id":{{team.GetProperty("id")}}}""")).ToString());
        Assert.Equal(Device.Failed, (await player.Call("chat.get_room_by_id", """{"id":999999}""")).Status);

        async Task<JsonElement> Json(string method, string parameters) => JsonDocument.Parse((await player.Call(method, parameters)).Response).RootElement;
    }

    [Fact]
    public async Task The_leaderboard_reaches_down_to_the_last_player()
    {
        // With the player below this makes 71 devices, so a list of more than 100 must include at
        // least 30 entries that belong to none of them. A list cut off at 100 would fail.
        for (var i = 0; i < 70; i++)
        {
            using var other = new Device(town.Address);
            await other.SignIn();
        }
        using var player = new Device(town.Address);
        await player.SignIn();
        await player.Save(wins: 1, "Last", stars: 0);
        var top = JsonDocument.Parse((await player.Call("top_users_by_star", "{}")).Response).RootElement.EnumerateArray().ToList();
        Assert.True(top.Count > 100);
        Assert.Equal("Last", top[^1].GetProperty("first_name").GetString());
    }

    [Fact]
    public async Task A_table_in_the_servers_folder_replaces_the_games_own()
    {
        using var player = new Device(town.Address);
        Assert.Equal("", player.Decrypt((await Table()).Response));
        // The server isn't restarted, so it has to notice the file while running. Before that it
        // answers with an empty text.
        File.WriteAllText(town.File("Main_Table.csv"), "path,data\n");
        Assert.Equal("path,data\n", player.Decrypt((await Table()).Response));

        Task<(int Status, string Response)> Table() =>
            player.Post(("action", "backend-guest"), ("method", "public.get_main_table"), ("data", player.Encrypt("'{}'")), ("sign", player.Signature));
    }

    [Theory]
    [InlineData("")]
    [InlineData("action=proxy&r=example.org")]
    [InlineData("action=login&user=1&platform=5&hashsum=0")]
    [InlineData("action=login&user=&platform=5&hashsum=")]
    [InlineData("action=backend-guest&method=public.get_test_settings&data=&sign=")]
    [InlineData("action=backend-guest&method=savedata&data=AAAA&sign=AAAAAAAAAAAAAAAAAAAAAA==")]
    [InlineData("action=backend&method=savedata&params='")]
    [InlineData("action=backend&method=savedata&params='{\"md\":{},\"sw\":{\"str\":\"x'; DROP TABLE account; --\"}}'")]
    [InlineData("action=backend&method=savedata&params='{\"md\":[],\"sw\":{}}'")]
    [InlineData("action=backend&method=savedata&params='null'")]
    [InlineData("action=backend-encrypt&method=loaddata&data=%00%ff")]
    [InlineData("action=backend&method=..%2f..%2fetc%2fpasswd&params='{}'")]
    [InlineData("action=assign-account&user=1&platform=99999999999&hashsum=0")]
    [InlineData("action=AppVersion", "application/x-www-form-urlencoded2")]
    public async Task Forms_that_no_game_sends_are_refused(string form, string type = "application/x-www-form-urlencoded")
    {
        using var player = new Device(town.Address);
        // Signing in first makes sure that a refusal is due to the form and not to a missing
        // session.
        await player.SignIn();
        // The form goes out as raw text because Post would encode it properly and couldn't send
        // broken ones.
        using var request = new HttpRequestMessage(HttpMethod.Post, "/web/") { Content = new StringContent(form, null, type) };
        request.Headers.Add("Cookie", player.Cookie);
        using var answer = await player.Web.SendAsync(request);
        Assert.Equal(Device.Failed, JsonDocument.Parse(await answer.Content.ReadAsStringAsync()).RootElement.GetProperty("status_code").GetInt32());
        // The same session must still work, and an answer with nothing but the id shows that no
        // refused save was stored.
        Assert.Equal((Device.Ok, """{"id":1001}"""), await player.Call("loaddata"));
        Assert.Empty(town.Warnings);
    }

    /// <summary>
    /// Loading also counts as having seen the latest copy, so this call changes whether the
    /// device's next save is accepted. It throws for an account without a save, whose answer has no
    /// "md".
    /// </summary>
    static async Task<int> Wins(Device device) => JsonDocument.Parse((await device.Call("loaddata")).Response).RootElement.GetProperty("md").GetProperty("wins").GetInt32();
}

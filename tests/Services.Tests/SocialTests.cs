/*
 * Follows three people through the network's friend list. Anna's network account is tied to a game
 * account, Boris only has one at the network, and Clara asks for the list with the access token
 * that Token fetches for her. The list must put Anna among the gamers and Boris among the friends,
 * with portraits that can be loaded.
 */
using System.Net.Http.Json;
using System.Text.Json;

namespace Mirelune.Services.Tests;

public sealed class SocialTests
{
    [Fact]
    public async Task Friends_who_play_are_listed_apart_from_those_who_do_not()
    {
        using var town = new Town();
        using var anna = new Device(town.Address);
        using var boris = new Device(town.Address);
        using var clara = new Device(town.Address);
        await anna.SignIn();
        // This call makes Anna a gamer: it ties the id from Authorize to the account that SignIn
        // gave her device. Boris never does this.
        await anna.Account("assign-account", Device.Network, (await anna.Authorize("Anna Moon", "lantern"))!);
        Assert.Null(await boris.Authorize("error_code", "lantern")); // the game would take every list that he is in for a failure
        await boris.Authorize("Борис", "lantern");

        var token = await Token(clara, "Clara", "lantern");
        var friends = (await clara.Web.GetFromJsonAsync<JsonElement>($"/method/execute.GetFriends?&access_token={token}&v=5.63&https=1&test_mode=0")).GetProperty("response");
        // Single also shows that Clara isn't listed as her own friend.
        Assert.Equal("Борис", Assert.Single(friends.GetProperty("friends").EnumerateArray()).GetProperty("first_name").GetString());
        Assert.Equal("Moon", friends.GetProperty("gamers")[0].GetProperty("last_name").GetString());

        // each has a face of his own, townspeople have theirs in the game
        var (first, second) = (await clara.Web.GetByteArrayAsync(Photo("friends")), await clara.Web.GetByteArrayAsync(Photo("gamers")));
        // A PNG file begins with one byte that isn't text, followed by the letters PNG, hence the
        // start at 1.
        Assert.Equal("PNG"u8, first.AsSpan(1, 3));
        Assert.NotEqual(first, second);
        Assert.Equal("", friends.GetProperty("gamers")[1].GetProperty("photo_max").GetString());
        Assert.Contains("error_code", await clara.Web.GetStringAsync("/method/users.get?access_token=guess"));

        string? Photo(string list) => friends.GetProperty(list)[0].GetProperty("photo_max").GetString();
    }

    static async Task<string?> Token(Device device, string name, string word)
    {
        using var answer = await device.Web.PostAsync("/authorize", new FormUrlEncodedContent([new("name", name), new("word", word)]));
        return (await answer.Content.ReadFromJsonAsync<JsonElement>()).GetProperty("access_token").GetString();
    }
}

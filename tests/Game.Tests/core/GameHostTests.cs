/// <summary>
/// Checks which server addresses are accepted and how a server is recognised again. An address
/// carries its key after "#" and may add a fingerprint after a dot, which `Read` returns as
/// `Print`.
/// </summary>
public sealed class GameHostTests
{
    const string Key = "oLuvEHS9yXGhEDwEzXFS2e6A";
    /// <summary>
    /// A fingerprint has exactly 64 characters, and the first test adds one more to see it refused.
    /// </summary>
    static readonly string print = new('a', 64);

    [Theory]
    [InlineData("http://127.0.0.1:7777/#" + Key, true)]
    [InlineData("https://friends.example#" + Key, true)]
    [InlineData("http://friends.example/#" + Key, false)] // everybody on the way could listen
    [InlineData("https://friends.example/", false)]
    [InlineData("https://friends.example/#short", false)]
    [InlineData("file:///etc/passwd#" + Key, false)]
    [InlineData("on", false)]
    public void A_server_needs_its_key_and_a_connection_that_nobody_can_overhear(string address, bool good)
    {
        Assert.Equal(good, GameHost.Read(address) is not null);
        Assert.Equal(good ? print : null, GameHost.Read($"{address}.{print}")?.Print);
        Assert.Null(GameHost.Read($"{address}.{print}0"));
    }

    [Theory]
    [InlineData("https://192.168.0.7:7777/#", "https://10.0.0.2:8000/#", 'a', true)] // the same server in another network
    [InlineData("https://192.168.0.7:7777/#", "https://192.168.0.7:7777/#", 'b', false)] // somebody who plays there has taken over its key and address
    [InlineData("https://friends.example/#", "https://friends.example:8443/#", ' ', true)]
    [InlineData("https://friends.example/#", "https://strangers.example/#", ' ', false)]
    public void A_server_is_recognised_by_what_nobody_else_can_have(string one, string other, char print, bool same)
    {
        // A blank `print` stands for no fingerprint on either side. Otherwise the first address
        // always gets 'a', so 'b' means a changed fingerprint. With fingerprints the address does
        // not matter; without them the host name decides and the port does not, so 8443 is still
        // the same server.
        Assert.Equal(same, Id(one, print == ' ' ? print : 'a') == Id(other, print));

        static string Id(string address, char print) => GameHost.Read(address + Key + (print == ' ' ? "" : $".{new string(print, 64)}"))!.IdOf("anna");
    }
}

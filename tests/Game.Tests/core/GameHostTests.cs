public sealed class GameHostTests
{
    const string Key = "oLuvEHS9yXGhEDwEzXFS2e6A";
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
}

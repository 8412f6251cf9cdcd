/*
 * Checks how the player's country is taken from a server's answer, with one local host standing in
 * for both servers, so a second request shows up as a second entry in its `Starts`.
 */
using System.Text;

[Collection("managers")]
public sealed class CountryTests : IDisposable
{
    readonly DataGame game = new();

    public void Dispose()
    {
        ServiceHosts.Embedded = null;
        game.Dispose();
    }

    [Theory]
    [InlineData("ru\n", "RU", 1)]
    [InlineData("r", "", 2)]
    [InlineData("<!doctype html>", "", 2)]
    public void Only_a_country_counts_as_one_and_otherwise_the_second_server_is_asked(string answer, string country, int requests)
    {
        using var host = new ContentHostStub(Encoding.ASCII.GetBytes(answer));
        ServiceHosts.Embedded = host.Address;

        WorldMgr.Instance.CheckCountry();
        // An expected empty country may match before anything was asked, so the request count is
        // awaited too.
        for (var i = 0; i < 2000 && (host.Starts.Count < requests || WorldMgr.Instance.GetCountryName() != country); i++)
        {
            game.Frame();
            Thread.Sleep(1);
        }

        Assert.Equal((country, requests), (WorldMgr.Instance.GetCountryName(), host.Starts.Count));
    }
}

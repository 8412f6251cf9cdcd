/*
 * Checks how sign-ins outlive a restart of the services, and what happens when their database
 * can't be read. Each test has a town of its own, since xUnit creates the class anew for each.
 */
namespace Mirelune.Services.Tests;

public sealed class AccountTest : IDisposable
{
    readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public async Task A_damaged_file_is_kept_aside_and_players_begin_anew()
    {
        using (var before = new Device(town.Address)) Assert.Equal(Device.Ok, (await before.SignIn()).Status);
        town.Restart(() => File.WriteAllBytes(town.File("services.db"), new byte[5000]));

        using var player = new Device(town.Address);
        Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        Assert.Contains("damaged", Assert.Single(town.Warnings));
        // The ending is the town's clock, which stands still unless a test moves it, so the exact
        // name can be expected.
        Assert.True(File.Exists(town.File("services.db.damaged-20270105-100000")));
    }

    [Fact]
    public async Task Signing_in_gives_a_token_and_lasts_over_a_restart()
    {
        using var player = new Device(town.Address);
        var (status, token) = await player.SignIn();
        Assert.Equal((Device.Ok, 64), (status, token.Length));
        town.Restart();
        using var again = new Device(town.Address) { Cookie = player.Cookie };
        // The old cookie still works after the restart; the second try is denied because this one
        // has ended the session.
        Assert.Equal(Device.Ok, (await again.Post(("action", "logout"))).Status);
        Assert.Equal(Device.Denied, (await again.Post(("action", "logout"))).Status);
    }
}

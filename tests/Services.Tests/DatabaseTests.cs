namespace Mirelune.Services.Tests;

public sealed class DatabaseTests
{
    [Fact]
    public async Task A_damaged_file_is_kept_aside_and_players_begin_anew()
    {
        using var town = new Town();
        using (var before = new Device(town.Address)) await before.SignIn();
        town.Restart(() => File.WriteAllBytes(town.File("services.db"), new byte[5000]));

        using var player = new Device(town.Address);
        Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        Assert.Contains("damaged", Assert.Single(town.Warnings));
        Assert.True(File.Exists(town.File("services.db.damaged-20270105-100000")));
    }
}

namespace Mirelune.Services.Tests;

public sealed class ServerOfFriendsTests : IDisposable
{
    readonly Town town = new(alone: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public async Task Its_address_stays_and_vouches_for_its_certificate()
    {
        using (var player = new Device(town.Address)) Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        var address = town.Address;
        using (var betrayed = new Device(new($"{town.Address.GetLeftPart(UriPartial.Query)}{address.Fragment[..^1]}x")))
            await Assert.ThrowsAsync<HttpRequestException>(betrayed.SignIn);

        town.Restart();
        Assert.Equal(address.Fragment, town.Address.Fragment);
        using var later = new Device(town.Address);
        Assert.Contains("keeps a copy of your progress", await later.Web.GetStringAsync("/terms"));
    }

    [Fact]
    public async Task Other_machines_cannot_try_one_login_after_the_other()
    {
        using var player = new Device(town.Address);
        for (var i = 0; i < 12; i++) Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        player.Web.DefaultRequestHeaders.Add("X-Forwarded-For", "203.0.113.5"); // a proxy says who calls
        for (var i = 0; i < 10; i++) Assert.Equal(Device.Ok, (await player.SignIn()).Status);
        Assert.Equal(Device.Failed, (await player.SignIn()).Status);
    }
}

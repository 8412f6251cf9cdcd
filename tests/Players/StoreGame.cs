using Mirelune.Drive;
using Mirelune.Services;

/// <summary>A player on the map who buys the first pack. His game can end at any moment and go on from what it left.</summary>
sealed class StoreGame : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly LocalServices? services;

    // the services take a player's country from the machine's language, and in Russia he pays elsewhere from the start
    static StoreGame() => Environment.SetEnvironmentVariable("LANG", "en_US.UTF-8");

    /// <param name="services">With the payment service, which replaces the store of the platform.</param>
    public StoreGame(bool services = false)
    {
        var files = new Files(saves);
        if (services) this.services = LocalServices.Start(new() { Data = saves, Game = new(files.Content, files.Baked) });
        Session = Start(won: 12);
    }

    public Session Session { get; private set; }

    public static string Product => StoreSettings.ProductId("pack1");

    public static int Coins => dataMgr.GetPlayerItemCount(PlayerItemType.coins);

    public static int Worth => dataMgr.GetProductGoods(Product).Items[PlayerItemType.coins];

    /// <returns>Filled with the results of the purchase as they arrive.</returns>
    public List<bool> Buy(string dialog, string button)
    {
        var answers = new List<bool>();
        if (services is not null) WorldMgr.Instance.SetRUCountryName();
        storeMgr.InitPurchaseBilling(Product, (success, _) => answers.Add(success));
        Assert.NotNull(Session.Until(dialog));
        Assert.Null(Session.Tap($"{dialog}/{button}"));
        return answers;
    }

    /// <summary>The program is killed, and started again.</summary>
    /// <param name="online">Otherwise the services are found only after the start.</param>
    public void Restart(bool online = true)
    {
        Session.Dispose();
        Session = Start(won: 0, online);
        ServiceHosts.Embedded = services?.Address;
    }

    public void Dispose()
    {
        Session.Dispose();
        services?.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    Session Start(int won, bool online = true)
    {
        var session = new Session(new() { Seed = 5, SaveFolder = saves, Language = "en" }, new GameOptions { Won = won, Services = online ? services?.Address : null });
        Assert.NotNull(session.Until("map"));
        Assert.NotNull(session.Until("idle"));
        return session;
    }
}

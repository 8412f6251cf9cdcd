/// <summary>How a game begins, beyond what the stage needs to know.</summary>
public sealed record GameOptions
{
    /// <summary>Where the outside world on this machine answers: game server, chat, content, payments. None = it is not there.</summary>
    public Uri? Services { get; init; }

    /// <summary>Another game server than the build's, to play with its players.</summary>
    public GameHost? Server { get; init; }

    /// <summary>Begins as a player who has won so many levels; 0 for a new one.</summary>
    public int Won { get; init; }

    /// <summary>… and has had so many visits in the salon.</summary>
    public int Visits { get; init; }

    /// <summary>Opens the developers' console, which only a development build has.</summary>
    public bool Console { get; init; }

    /// <summary>Only a table with a few cards, to try the stage.</summary>
    public bool Demo { get; init; }
}

/// <summary>Begins the game in a run of the stage that has just started. The window, the workshop and the tests all come through here.</summary>
public static class GameStart
{
    /// <returns>What tools and tests see of the game.</returns>
    public static Mirelune.Drive.IGameView Begin(GameOptions options)
    {
        if (options.Demo) return new DemoTable();
        (ServiceHosts.Embedded, ServiceHosts.Chosen) = (options.Services, options.Server);
        if (ServiceHosts.Game is { Print.Length: > 0 } server) Web.Trust(server.Address.Host, server.IsGenuine);
        GameScenes.Start();
        // the splash would do it in the first frame
        WorldMgr.Init();
        dataMgr.ReadMainTableAhead();
        if (App.Options.Developing) DeveloperConsole.Listen(options.Console);
        if (options.Won > 0) Mirelune.Drive.Experience.GiveWhenLoaded(options.Won, options.Visits);
        return new Mirelune.Drive.GameView();
    }
}

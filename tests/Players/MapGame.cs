using Mirelune.Drive;

/// <summary>A player on the map, with no window open.</summary>
sealed class MapGame : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly int errorsBefore;

    public MapGame(int won = 12, DateTime? clock = null)
    {
        // time for servers on a busy machine, so that they always answer in the same frame
        Session = new(new() { Seed = 5, SaveFolder = saves, Language = "en", Clock = clock }, new GameOptions { Won = won }) { Grace = TimeSpan.FromSeconds(2) };
        Assert.NotNull(Session.Until("map"));
        Assert.NotNull(Session.Until(() => IsFree));
        errorsBefore = Session.Errors;
    }

    public Session Session { get; }

    public DataMgr Data => dataMgr;

    public LocationMgr Places => locMgr;

    public WindowMgr Windows => wndMgr;

    public MainPanel Panel => Windows.GetWindowObj<MainPanel>() ?? throw new InvalidOperationException("There is no main screen.");

    /// <summary>The player may tap the main screen.</summary>
    public bool IsFree => Windows.GetWindowObj<MainPanel>()?.Interactive == InteractiveState.start && Windows.GetActiveWndType() == WndType.none;

    public int Errors => Session.Errors - errorsBefore;

    public string Text(string path) => Panel.Part<Label>(path).Text;

    public void Dispose()
    {
        var progress = Data.GetCurrentWrapData();
        Session.Dispose();
        Directory.Delete(saves, recursive: true);
        Assert.Empty(SavedNumbers.ForgottenMoments(progress));
    }
}

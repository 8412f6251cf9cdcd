using Mirelune.Drive;

/// <summary>A player in the middle of the first place, with a level dealt before him.</summary>
sealed class LevelGame : IDisposable
{
    static readonly DateTime noon = new(2027, 1, 5, 12, 0, 0); // so that no day ends during a test that runs late in the evening

    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public LevelGame(int seed = 5, int won = 12, bool deal = true)
    {
        Session = Start(seed, new GameOptions { Won = won });
        if (deal) Deal();
    }

    public Session Session { get; private set; }

    public DataMgr Data => dataMgr;

    public MatchMgr Match => matchMgr;

    public WindowMgr Windows => wndMgr;

    public GameFieldInfo Field => Match.GetFieldInfo() ?? throw new InvalidOperationException("No level runs.");

    public LevelView Level => Session.Game.Level ?? throw new InvalidOperationException("No level runs.");

    public int Errors => Session.Errors - errorsBefore;

    int errorsBefore;

    public void Dispose()
    {
        var progress = Data.GetCurrentWrapData();
        Session.Dispose();
        Directory.Delete(saves, recursive: true);
        Assert.Empty(SavedNumbers.ForgottenMoments(progress));
    }

    /// <summary>Starts the game again after a power cut.</summary>
    public void Restart()
    {
        Session.Dispose();
        Session = Start(seed: 1, new());
    }

    Session Start(int seed, GameOptions options)
    {
        Session session = new(new() { Seed = seed, SaveFolder = saves, Language = "en", Clock = noon }, options);
        Need(session.Until("map"), "the map");
        session.Frames(30);
        return session;
    }

    public int Has(PlayerItemType item) => Data.GetPlayerItemCount(item);

    public void Deal(int bet = 1)
    {
        Match.ShowGame().play_level_xbt = bet;
        Need(Session.Until("level"), "the level");
        errorsBefore = Session.Errors;
    }

    public LevelCard? Playable() => Level.Cards.FirstOrDefault(static card => card.Playable);

    public void Play(string target) => Assert.Null(Session.Tap(target));

    /// <summary>Plays whatever fits, else draws, with new cards for an empty stock, until the level has a result.</summary>
    /// <param name="onlyToTheLastCard">Stops in the frame in which the last card leaves the field.</param>
    public void PlayToTheEnd(bool onlyToTheLastCard = false)
    {
        for (var move = 0; move < 200; move++)
        {
            if (onlyToTheLastCard && Field.IsWon) return;
            Need(Session.Until("idle"), "a rest");
            if (Match.GetExitGame() is not null || Level.Result is not null) return;
            if (Match.IsGameTipsActive()) Session.Tap(new Vector2(1300f, 600f));
            else if (Playable() is { } card) Play($"card {card.Id}");
            else if (Level.Stock > 0) Play("stock");
            else Field.AddExtraCards(5);
        }
    }

    static void Need(int? frames, string what) => Assert.True(frames is not null, $"{what} did not come");
}

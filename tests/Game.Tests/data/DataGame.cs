/// <summary>The data part of the game alone: its managers and systems in a headless run, with a save folder of its own.</summary>
sealed class DataGame : IDisposable
{
    public static readonly DateTime Start = new(2027, 1, 5, 10, 0, 0);

    readonly EcsWorld world = new();
    readonly EcsSystems systems;
    readonly Loop loop;
    bool ownsFolder;

    public EcsWorld World => world;
    public string Folder { get; }
    public DataMgr Data { get; }
    public List<string> Errors { get; } = [];

    /// <param name="folder">A folder of an earlier run, to go on with what it saved.</param>
    /// <param name="clock">What the device's clock shows.</param>
    /// <param name="on">How long the device has been on.</param>
    public DataGame(string? folder = null, DateTime? clock = null, TimeSpan on = default)
    {
        ownsFolder = folder is null;
        Folder = folder ?? Directory.CreateTempSubdirectory("mirelune").FullName;
        loop = Loop.Start(new StartOptions { Headless = true, Seed = 7, SaveFolder = Folder, Clock = (clock ?? Start) - on });
        App.Clock.Sleep(on);
        App.Log.Sink = (kind, line) => { if (kind >= LogKind.Error) lock (Errors) Errors.Add(line); };

        WorldModelLocator.Cleanup();
        WorldMgr.InitWorldManagers(world);
        Data = dataMgr;
        systems = new EcsSystems(world).Add(new ClockProcessing()).Add(new LocalizationProcessing(world)).Add(new DataProcessing(world)).Add(new EventProcessing(world));
        systems.Initialize();
    }

    /// <summary>A game with all tables and the player's data loaded, as after the loading window.</summary>
    public static DataGame Loaded(string? folder = null, DateTime? clock = null, TimeSpan on = default)
    {
        var game = new DataGame(folder, clock, on);
        game.Data.StartLoadSettings();
        game.Until(EventMsgType.LoadingSettingsComplete);
        game.Send(EventMsgType.GameCenterConnected);
        game.Until(EventMsgType.TableCSVReady);
        game.Data.StartLoadDialogData();
        game.Until(EventMsgType.DialogDataReady);
        game.Data.StartLoadPiggyBankConfig();
        game.Data.StartLoadLocalData();
        game.Until(EventMsgType.LoadServerData);
        while (game.Data.GetDataTable<PiggiBankJsonData>().Length == 0) game.Frame(); // has no event of its own
        return game;
    }

    /// <summary>Ends the game and starts it anew on the same folder. The device was off in between.</summary>
    public DataGame Again(DateTime clock, TimeSpan on = default)
    {
        var owns = ownsFolder;
        ownsFolder = false;
        Dispose();
        var next = Loaded(Folder, clock, on);
        next.ownsFolder = owns;
        return next;
    }

    public void Send(EventMsgType type) => eventMgr.AddSender(null, type);

    public object? Until(EventMsgType type)
    {
        var (isThere, data) = (false, (object?)null);
        var receiver = eventMgr.AddReceiver(null, type, (_, sent) => (isThere, data) = (true, sent));
        for (var frame = 0; !isThere; frame++)
        {
            Assert.True(frame < 5000, $"{type} never came");
            Frame();
            Thread.Sleep(1); // workers have real time
        }
        eventMgr.RemoveReceiver(receiver);
        return data;
    }

    public void Frame()
    {
        loop.Frame(1 / 60f);
        systems.Run();
    }

    public void Frames(int count)
    {
        for (; count > 0; count--) Frame();
    }

    public void Dispose()
    {
        systems.Dispose();
        WorldModelLocator.Cleanup();
        if (ownsFolder) Directory.Delete(Folder, recursive: true);
        Assert.Empty(SavedNumbers.ForgottenMoments(Data.GetCurrentWrapData()));
    }
}

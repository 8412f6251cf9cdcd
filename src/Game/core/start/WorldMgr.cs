/// <summary>The root of the game: builds the entity world with its managers and systems once, and runs the systems every frame.</summary>
public sealed partial class WorldMgr : Singleton<WorldMgr>, IUpdate
{
    EcsWorld? world;
    EcsSystems? systems;
    bool init;

    public static bool IsInit() => Instance.init;

    public static EcsWorld GetWorld() => Instance.world ?? throw new InvalidOperationException("The game has not started: call WorldMgr.Init first.");

    public static void Init()
    {
        if (Instance.init) return;
        GlobalUtilites.ClearNotifications();
        Instance.CreateWorld();
        Instance.init = true;
    }

    public void Update() => systems?.Run();

    protected override void OnDestroy()
    {
        App.Device.Paused -= OnApplicationPause;
        App.Device.Closing -= OnApplicationQuit;
        systems?.Dispose();
        BackendMgr.Destroy();
        WorldModelLocator.Cleanup();
    }

    void CreateWorld()
    {
        CDebug.ShowColor(false); // a terminal shows the tags, not the colours
        CDebug.Log("create world singleton");
        var world = this.world = new();
        InitWorldManagers(world);
        App.Device.Paused += OnApplicationPause;
        App.Device.Closing += OnApplicationQuit;
        // the order in which they run in a frame
        systems = new EcsSystems(world)
            .Add(new ClockProcessing()) // before anybody asks what is due
            .Add(new LoadProcessing(world))
            .Add(new LocationProcessing(world))
            .Add(new CameraScrollProcessing(world))
            .Add(new ShowFieldProcessing(world))
            .Add(new GameProcessing(world))
            .Add(new HideFieldProcessing(world))
            .Add(new LocalizationProcessing(world))
            .Add(new WndProcessing(world))
            .Add(new WaitProcessing())
            .Add(new SoundProcessing(world))
            .Add(new TweenProcessing(world))
            .Add(new GameCenterProcessing(world))
            .Add(new StoreProcessing(world, new TestPurchasing()))
            .Add(new ChatProcessing(world))
            .Add(new DataProcessing(world))
            .Add(new AnalyticProcessing(world))
            .Add(new VibrationProcessing(world))
            .Add(new AdsProcessing(world))
            .Add(new DownloadProcessing(world))
            .Add(new EventProcessing(world));
        systems.Initialize();
    }

    /// <summary>Every manager, in this one list; <see cref="Managers"/> gives each its name.</summary>
    public static void InitWorldManagers(EcsWorld world)
    {
        WorldModelLocator.InitModelInstance<LoadMgr>(world);
        WorldModelLocator.InitModelInstance<EventMgr>(world);
        WorldModelLocator.InitModelInstance<WindowMgr>(world);
        WorldModelLocator.InitModelInstance<TweenMgr>(world);
        WorldModelLocator.InitModelInstance<LocationMgr>(world);
        WorldModelLocator.InitModelInstance<SoundMgr>(world);
        WorldModelLocator.InitModelInstance<LocalizationMgr>(world);
        WorldModelLocator.InitModelInstance<DataMgr>(world);
        WorldModelLocator.InitModelInstance<MatchMgr>(world);
        WorldModelLocator.InitModelInstance<AnalyticMgr>(world);
        WorldModelLocator.InitModelInstance<ChatMgr>(world);
        WorldModelLocator.InitModelInstance<VibrationMgr>(world);
        WorldModelLocator.InitModelInstance<DownloadMgr>(world);
        WorldModelLocator.InitModelInstance<DailyQuestMgr>(world);
        WorldModelLocator.InitModelInstance<GameCenterMgr>(world);
        WorldModelLocator.InitModelInstance<StoreMgr>(world);
        WorldModelLocator.InitModelInstance<AdsMgr>(world);
        WorldModelLocator.InitModelInstance<WaitMgr>(world);
    }
}

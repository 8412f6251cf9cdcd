using Plugins.NativePlugin;

/// <summary>The first scene: shows the first picture, begins everything else, and fades when the loading window is there.</summary>
public sealed class Splash : Behaviour, IUpdate
{
    const float LeastTime = 1f, ShortDelay = .3f, FadeTime = .3f; // seconds

    double timeStart;

    /// <summary>Whether the game server has a newer version, once it has answered.</summary>
    public static bool needUpdate { get; private set; }

    public static bool updateCheckComplete { get; private set; }

    protected override void OnStart()
    {
        Node.Part<Camera>("SplashCamera2d").Sees.Add(Node.Part("Loading"));
        Update();
        WorldMgr.Init();
        eventMgr.AddReceiver(Node, EventMsgType.LoadingSceneComplete, OnLoadingComplete);
        GameScenes.Load(GameScenes.Main);
        needUpdate = updateCheckComplete = false;
        BackendMgr.CallPublic("AppVersion", new NativePlugin.AppVersion().toJson(), (_, _) => needUpdate = updateCheckComplete = true, (_, _) => updateCheckComplete = true);
        timeStart = App.Clock.Real;
    }

    public void Update() => Loading.SetImageLoadingSize(Node.Part("Loading").MakeRect(), Node.Part("Loading/Image").MakeRect());

    protected override void OnDestroy()
    {
        eventMgr.AddSender(null, EventMsgType.SplashSceneDestroy);
        eventMgr.RemoveReceiver(Node);
    }

    void OnLoadingComplete(Node? sender, object? data)
    {
        var elapsed = App.Clock.Real - timeStart;
        tweenMgr
            .CGAlpha(Node.Part<Group>("Loading"), 1f, 0f, FadeTime, checkObj: true)
            .SetDelay(elapsed < LeastTime ? (float)elapsed : ShortDelay)
            .OnComplete(Node, () => Node.Destroy());
    }
}

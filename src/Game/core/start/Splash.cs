/// <summary>The first scene: shows the first picture, begins everything else, and fades when the loading window stands.</summary>
public sealed class Splash : Behaviour, IUpdate
{
    const float LeastTime = 1f, ShortDelay = .3f, FadeTime = .3f; // seconds

    float time_start;

    protected override void OnStart()
    {
        Node.Part<Camera>("SplashCamera2d").Sees.Add(Node.Part("Loading"));
        Update();
        WorldMgr.Init();
        eventMgr.AddReceiver(Node, EventMsgType.LoadingSceneComplete, OnLoadingComplete);
        GameScenes.Load(GameScenes.Main);
        time_start = App.Clock.Real;
    }

    public void Update() => Loading.SetImageLoadingSize(Node.Part("Loading").MakeRect(), Node.Part("Loading/Image").MakeRect());

    protected override void OnDestroy()
    {
        eventMgr.AddSender(null, EventMsgType.SplashSceneDestroy);
        eventMgr.RemoveReceiver(Node);
    }

    void OnLoadingComplete(Node? sender, object? data)
    {
        var elapsed = App.Clock.Real - time_start;
        tweenMgr
            .CGAlpha(Node.Part<Group>("Loading"), 1f, 0f, FadeTime, checkobj: true)
            .SetDelay(elapsed < LeastTime ? elapsed : ShortDelay)
            .OnComplete(Node, () => Node.Destroy());
    }
}

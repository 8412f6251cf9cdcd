using System.Collections;

/// <summary>The main scene's canvas: brings up the settings and texts, then opens the way for the loading window.</summary>
public sealed class Main : Behaviour
{
    ReceiverEventComponent? localizationR;
    bool isSplash; // the game began there, and not in this scene

    protected override void OnStart()
    {
        Connect();
        Loading.SetImageLoadingSize(Node.MakeRect(), Node.Part("Image").MakeRect());
        Node.Part("TopLogo").Active = true;
        Node.Part("Image").Active = true;
        App.Routines.Start(this, Begin());
    }

    protected override void OnDestroy() => eventMgr.RemoveReceiver(Node);

    IEnumerator Begin()
    {
        yield return null;
        GameCulture.MakeDefault();
        isSplash = WorldMgr.IsInit();
        WorldMgr.Init();
        localizationR = eventMgr.AddReceiver(Node, EventMsgType.NewLocalizationReady, OnCompleteLocalization);
        PVServerManager.Instance.LoadServerProperties();
        dataMgr.StartLoadSettings();
        eventMgr.AddReceiver(Node, EventMsgType.LoadingSceneComplete, OnStartLoading);
    }

    void OnCompleteLocalization(Node? sender, object? data)
    {
        eventMgr.AddSender(Node, EventMsgType.LoadingSceneInit);
        if (localizationR is not null) eventMgr.RemoveReceiver(localizationR);
    }

    void OnStartLoading(Node? sender, object? data)
    {
        CDebug.Log(LogColor.green, $"{GetType().Name} start loading");
        eventMgr.RemoveReceiver(Node, EventMsgType.LoadingSceneComplete);
        if (!isSplash) eventMgr.AddSender(Node, EventMsgType.SplashSceneDestroy);
    }

    // The card field and the canvas share one camera and so one drawing order; the places have their own.
    void Connect()
    {
        if (Node.Parent is not { } scene) return;
        var camera = scene.Part<Camera>("Camera2d");
        camera.Sees.Add(camera.Node);
        camera.Sees.Add(Node);
        Node.Part<Group>("Image").Alpha = 1f;
        if (Get<RootCanvas>() is { } canvas) canvas.Camera = camera;
        foreach (var name in (ReadOnlySpan<string>)["Camera3d", "CameraSP"])
        {
            var place = scene.Part<Camera>(name);
            place.Sees.Add(place.Node);
        }
    }
}

/// <summary>Windows over an empty place, frame by frame, each with an empty template of its name.</summary>
sealed class WindowGame : IDisposable
{
    const float Frame = 1f / 60f;

    /// <summary>
    /// Serves as content and save folder at once, so a run touches no real game files; Dispose
    /// deletes it.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Loop loop;
    readonly EcsWorld world = new();
    readonly EcsSystems systems;

    /// <summary>
    /// Only the names given here get a template, a single node called Body. A window type that is
    /// left out has none, which tests use to make loading fail.
    /// </summary>
    public WindowGame(params ReadOnlySpan<string> templates)
    {
        Directory.CreateDirectory(Path.Combine(folder, "Windows/Prefabs"));
        foreach (var name in templates)
            File.WriteAllText(Path.Combine(folder, $"Windows/Prefabs/{name}.xml"), """<node name="Body" anchor="fill"/>""");
        WorldModelLocator.Cleanup();
        loop = Loop.Start(new() { Headless = true, Content = folder, SaveFolder = folder });
        App.Log.Sink = (_, line) => Log.Add(line);
        Canvas = new("Canvas", App.Scene.Root);
        Canvas.MakeRect().Size = new(2600, 1625);
        foreach (var plane in (string[])["BackPlane", "FrontPlane"])
        {
            var image = new Node(plane, Canvas).Add<Image>();
            image.Node.MakeRect().Fill();
            image.TakesTouches = true;
        }
        var camera = new Node("Camera", App.Scene.Root).Add<Camera>();
        // Half the canvas height of 1625.
        camera.Size = 1625 / 2f;
        camera.Sees.Add(Canvas);
        Canvas.Add<Canvas>();

        WorldMgr.InitWorldManagers(world);
        systems = new EcsSystems(world).Add(new WndProcessing(world)).Add(new TweenProcessing(world)).Add(new EventProcessing(world));
        systems.Initialize();
        // The camera can be handed over only after the managers have been built.
        wndMgr.GetOrMakeCameraCmp().camera2d = camera;
        foreach (var type in (EventMsgType[])[EventMsgType.StartLocationInteractive, EventMsgType.EndLocationInteractive])
            eventMgr.AddReceiver(null, type, (_, _) => Heard.Add(type));
        eventMgr.AddSender(Canvas, EventMsgType.LoadingSceneInit);
        Frames(1);
        // The request for the loading scene has had its frame. Its act is cleared so that it does
        // not stand in the way of the windows under test.
        wndMgr.ClearWndAct<Loading>(); // the loading window has done its work
        // Emptied last, so that tests see only the events and log lines that they cause
        // themselves.
        Heard.Clear();
        Log.Clear();
    }

    public Node Canvas { get; }

    public List<string> Log { get; } = [];

    public List<EventMsgType> Heard { get; } = [];

    public void Frames(int count)
    {
        for (; count > 0; count--)
        {
            loop.Frame(Frame);
            systems.Run();
        }
    }

    /// <summary>
    /// Rounds up to whole frames: .5 s gives 30, and a part of a frame counts as one.
    /// </summary>
    public void Seconds(float time) => Frames((int)MathF.Ceiling(time / Frame));

    public void Dispose()
    {
        // Without this the shared sink would go on writing into the list of a finished test.
        App.Log.Sink = static (_, line) => Console.Error.WriteLine(line);
        WorldModelLocator.Cleanup();
        Directory.Delete(folder, recursive: true);
    }
}

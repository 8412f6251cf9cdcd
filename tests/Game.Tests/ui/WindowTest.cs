/// <summary>Windows open over an empty place, frame by frame.</summary>
public sealed class WindowTest : IDisposable
{
    const float Frame = 1f / 60f;

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> log = [];
    readonly Loop loop;
    readonly EcsWorld world = new();
    readonly EcsSystems systems;
    readonly WindowMgr windows;
    readonly Node canvas;
    readonly List<EventMsgType> heard = [];

    class Plain : BaseWindow
    {
        public int Firsts, Returns;

        public override void Init(bool fistTime)
        {
            if (fistTime) Firsts++;
            else Returns++;
        }
    }

    sealed class Menu : Plain;
    sealed class Question : Plain;
    sealed class Cover : Plain;
    sealed class Lost : Plain;

    sealed class Panel : BaseConsole;

    public WindowTest()
    {
        foreach (var name in (string[])["Menu", "Question", "Cover", "Panel"]) Write(name);
        WorldModelLocator.Cleanup();
        loop = Loop.Start(new() { Headless = true, Content = folder, SaveFolder = folder });
        App.Log.Sink = (_, line) => log.Add(line);
        canvas = new("Canvas", App.Scene.Root);
        canvas.MakeRect().Size = new(2600, 1625);
        foreach (var plane in (string[])["BackPlane", "FrontPlane"])
        {
            var image = new Node(plane, canvas).Add<Image>();
            image.Node.MakeRect().Fill();
            image.TakesTouches = true;
        }
        var camera = new Node("Camera", App.Scene.Root).Add<Camera>();
        camera.Size = 1625 / 2f;
        camera.Sees.Add(canvas);
        canvas.Add<Canvas>();

        systems = new EcsSystems(world).Add(new WndProcessing()).Add(new TweenProcessing()).Add(new EventProcessing(world));
        systems.Initialize();
        windows = WorldModelLocator.Need<WindowMgr>();
        windows.GetOrMakeCameraCmp().camera2d = camera;
        var events = WorldModelLocator.Need<EventMgr>();
        foreach (var type in (EventMsgType[])[EventMsgType.StartLocationInteractive, EventMsgType.EndLocationInteractive])
            events.AddReceiver(null, type, (_, _) => heard.Add(type));
        events.AddSender(canvas, EventMsgType.LoadingSceneInit);
        Frames(1);
        windows.ClearWndAct<Loading>(); // the loading window has done its work
        heard.Clear();
        log.Clear();
    }

    public void Dispose()
    {
        App.Log.Sink = static (_, line) => Console.Error.WriteLine(line);
        WorldModelLocator.Cleanup();
        Directory.Delete(folder, recursive: true);
    }

    void Write(string name)
    {
        Directory.CreateDirectory(Path.Combine(folder, "Windows/Prefabs"));
        File.WriteAllText(Path.Combine(folder, $"Windows/Prefabs/{name}.xml"), """<node name="Body" anchor="fill"/>""");
    }

    void Frames(int count)
    {
        for (; count > 0; count--)
        {
            loop.Frame(Frame);
            systems.Run();
        }
    }

    void Seconds(float time) => Frames((int)MathF.Ceiling(time / Frame));

    [Fact]
    public void Two_windows_of_a_kind_open_one_after_another_the_newest_first()
    {
        var first = windows.CreateWindow<Menu>(WndType.window);
        var second = windows.CreateWindow<Question>(WndType.window);
        Frames(2);
        Assert.Equal((false, true), (first.Running, second.Running));

        Seconds(.5f);
        second.CloseWindow();
        Seconds(.5f);
        Assert.Equal((true, false), (first.Running, second.Exists()));
        Assert.Equal([EventMsgType.EndLocationInteractive], heard);

        first.CloseWindow();
        Seconds(1f);
        Assert.Equal([EventMsgType.EndLocationInteractive, EventMsgType.StartLocationInteractive], heard);
        Assert.False(canvas.Part("BackPlane").Active);
    }

    [Fact]
    public void A_window_hides_for_its_child_and_comes_back_after_it()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        Seconds(.5f);
        var question = menu.SetPreviousWnd<Question>();
        Seconds(.5f);
        Assert.Equal((false, true), (menu.Running, question.Running));

        question.CloseWindow();
        Seconds(.5f);
        Assert.Equal((true, false), (menu.Running, question.Exists()));
        Assert.Equal((1, 1), (menu.Firsts, menu.Returns));
        Assert.True(menu.CanClose);
    }

    [Fact]
    public void A_parent_that_is_called_back_at_once_stays_in_view()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        Seconds(.5f);
        menu.HideWindow();
        windows.ShowWindow(menu.Id);
        Seconds(.5f);
        Assert.True(menu.Running);
    }

    [Fact]
    public void A_cover_that_is_closed_before_it_stands_never_covers()
    {
        var cover = windows.CreateWindow<Cover>(WndType.lockscreen);
        Frames(1);
        windows.CloseWindow<Cover>();
        Seconds(.5f);
        Assert.False(cover.Exists());
        Assert.False(windows.IsWndExists<Cover>());
    }

    [Fact]
    public void A_window_without_a_template_gives_way_to_the_next()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        Seconds(.5f);
        menu.SetPreviousWnd<Lost>();
        Seconds(1f);
        Assert.Contains(log, static line => line.Contains("can't load window object for"));
        Assert.True(menu.Running);

        windows.CloseWindow(menu.Id);
        var question = windows.CreateWindow<Question>(WndType.window);
        Seconds(.5f);
        Assert.True(question.Running);
    }

    [Fact]
    public void A_tap_beside_a_window_closes_it_once_it_has_opened()
    {
        var menu = windows.CreateWindow<Menu>(WndType.window);
        Frames(5);
        Tap();
        Assert.Equal(WndActType.show, menu.Act);

        Seconds(.5f);
        Tap();
        Seconds(.5f);
        Assert.False(menu.Exists());
    }

    [Fact]
    public void A_panel_is_in_the_players_hands_only_while_no_window_is_open()
    {
        var panel = windows.CreateWindow<Panel>(WndType.console);
        Seconds(.2f);
        Assert.Equal(InteractiveState.start, panel.Interactive);

        var menu = windows.CreateWindow<Menu>(WndType.window);
        Seconds(.5f);
        Assert.Equal(InteractiveState.end, panel.Interactive);

        menu.CloseWindow();
        Seconds(.2f);
        Assert.Equal(InteractiveState.start, panel.Interactive);
    }

    void Tap()
    {
        App.Input.Feed(0, TouchPhase.Began, new(100, 100));
        Frames(1);
        App.Input.Feed(0, TouchPhase.Ended, new(100, 100));
        Frames(1);
    }
}

/// <summary>
/// A few words over the whole window, for when the game can't begin. They are written here and drawn without any file of the content,
/// which may be what is damaged.
/// </summary>
public static class PlainNotice
{
    static readonly Color night = new(.09f, .06f, .17f), gold = new(.97f, .86f, .58f), pale = new(.94f, .9f, 1f), plate = new(.36f, .23f, .55f);

    public static void TellAlreadyPlaying() => Show(
        ("Mirelune is already open", "Мирелюн уже открыт"),
        ("Two games at once would overwrite each other’s progress.\nPlease go on in the window that is open. If you have just closed it,\nthe game is still being saved: try again in a moment.",
            "Две игры сразу затирали бы прогресс друг друга.\nПродолжайте, пожалуйста, в уже открытом окне. Если вы только что\nего закрыли, игра ещё сохраняется: попробуйте чуть позже."));

    public static void TellWrongAddress() => Show(
        ("The game can’t read the address", "Игра не может прочесть адрес"),
        ("Only its whole address leads to a friend’s server.\nPlease copy it once more, from “--services” to the very end.",
            "К серверу друга ведёт только полный адрес.\nСкопируйте его, пожалуйста, ещё раз: от «--services» до самого конца."));

    /// <returns>What stands over the window now.</returns>
    public static Node TellDamaged() => Show(
        ("The game can’t start", "Игра не запускается"),
        ("Some of its files are damaged. Please install it again.\nYour progress is safe.",
            "Часть её файлов повреждена. Установите игру, пожалуйста, ещё раз.\nВаш прогресс в сохранности."));

    static Node Show((string English, string Russian) title, (string English, string Russian) text)
    {
        var russian = IsRussianChosen();
        var camera = new Node("Notice", App.Scene.Root).Add<Camera>();
        camera.Depth = int.MaxValue;
        var canvas = new Node("Canvas", camera.Node);
        camera.Sees.Add(canvas);
        canvas.Add<RootCanvas>();
        canvas.Add<Canvas>();

        var ground = canvas.Add(new Image { Color = night, TakesTouches = true });
        ground.Node.MakeRect().Size = canvas.MakeRect().Size + new Vector2(8f); // its own edge would be seen
        Write(ground.Node, "Title", russian ? title.Russian : title.English, 230f, 84f, gold);
        Write(ground.Node, "Text", russian ? text.Russian : text.English, 20f, 50f, pale);

        var button = new Node("Close", ground.Node);
        button.MakeRect().Size = new(440f, 130f);
        button.MakeRect().AnchoredPosition = new(0f, -260f);
        button.Add(new Image { Color = plate, TakesTouches = true });
        button.Add<Button>().Clicked += App.Device.Quit;
        button.Add<QuitKeys>();
        Write(button, "Text", russian ? "Закрыть" : "Close", 0f, 50f, pale);
        return camera.Node;
    }

    static void Write(Node parent, string name, string text, float height, float size, Color color)
    {
        var node = new Node(name, parent);
        node.MakeRect().Size = new(2200f, 200f);
        node.MakeRect().AnchoredPosition = new(0f, height);
        node.Add(new Label { Text = text, Size = size, Color = color, Wraps = true, LineSpacing = 1.25f });
    }

    // The game isn't there to ask, so the player's choice is read from where it was saved.
    static bool IsRussianChosen()
    {
        var chosen = "";
        try
        {
            var settings = new SettingsData();
            settings.FromJson(LocalSaveData.Open(File.ReadAllText(SavePath.Settings)));
            chosen = settings.selectedLang;
        }
        catch (Exception) { } // without settings the system's language does
        return chosen.Length > 0 ? chosen == "RU" : App.Device.Language == "ru";
    }

    sealed class QuitKeys : Behaviour, IUpdate
    {
        public void Update()
        {
            if (App.Input.WasPressed(Key.Enter) || App.Input.WasPressed(Key.Escape)) App.Device.Quit();
        }
    }
}

/// <summary>Tells the player when the game's first windows or pictures are missing, instead of showing an empty screen for ever.</summary>
public sealed class StartGuard : Behaviour, IUpdate
{
    const float Patience = 8f; // seconds; the loading window usually takes one

    static readonly string[] needed = ["Scenes/" + GameScenes.Splash, "Scenes/" + GameScenes.Main, WindowMgr.GetWndResPath(nameof(Loading))];

    readonly double began = App.Clock.Real;
    Node? notice;

    public void Update()
    {
        if (IsLoading())
        {
            notice?.Destroy(); // nothing was damaged, the disk was only slow
            Node.Destroy();
            return;
        }
        if (notice is not null) return;
        var isWhole = Array.TrueForAll(needed, static path => App.Resources.Template(path) is { IsEmpty: false }) && App.Resources.Atlas(nameof(Loading)) is not null;
        if (isWhole && App.Clock.Real - began < Patience) return;
        notice = PlainNotice.TellDamaged();
        if (!isWhole) Node.Destroy();
    }

    static bool IsLoading() => WorldModelLocator.GetModelInstance<WindowMgr>()?.GetWndComponent(typeof(Loading)) is { ready: true, obj.Running: true };
}

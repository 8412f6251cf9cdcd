/// <summary>A field on the screen as in play: the real rules, templates and player of records, but no panel and no way in or out.</summary>
sealed class TableScene : IDisposable
{
    /// <summary>
    /// One step for the loop, the view and the field alike; 60 frames make a second of play.
    /// </summary>
    public const float FrameSeconds = 1f / 60f;

    readonly Loop loop = Loop.Start(new() { Headless = true, Seed = 3 });
    readonly EcsWorld world;
    readonly EcsFilter<WwiseComponent> sounds;
    readonly EcsFilter<WwiseLoopComponent> singles;
    readonly LevelBooks books;
    readonly List<string> errors = [];

    /// <summary>
    /// Order matters here: the world and its managers come first, then camera and canvas, then the
    /// game component with its templates, and the field's views last, because they are built from
    /// all of these.
    /// </summary>
    public TableScene(GameFieldInfo field)
    {
        // The sink is shared by the whole program, so Dispose has to replace it, or later errors
        // would still go into this scene's list.
        App.Log.Sink = (kind, line) => { if (kind == LogKind.Error) errors.Add(line); };
        GameVocabulary.Register();
        WorldModelLocator.Cleanup();
        world = new();
        WorldMgr.InitWorldManagers(world);
        Field = field;

        var camera = new Node("Camera2d", App.Scene.Root).Add<Camera>();
        var canvas = new Node("Canvas", App.Scene.Root);
        canvas.MakeRect().Size = new(2600, 1625);
        // Makes the canvas as high as the camera's view, which is twice its Size: 1625 units
        // become 2 * Size, so a Size of 812.5 would give a scale of 1.
        canvas.LocalScale = new(2f * camera.Size / 1625f);
        canvas.Add<Canvas>();
        var table = new Node("FieldMain", camera.Node);
        camera.Sees.Add(canvas);
        camera.Sees.Add(table);

        View = new(world);
        var windows = wndMgr.GetOrMakeCameraCmp();
        (windows.camera2d, windows.canvas) = (camera, canvas.Get<Canvas>());
        matchMgr.SetGameAtlas(App.Resources.Atlas("AtlasField"));

        var game = world.New<GameComponent>();
        (game.fieldinfo, game.fieldtr, game.canvastr, game.guicamera) = (field, table, canvas, camera);
        var templates = world.New<GameResComponent>();
        // Place returns a reference, so the assignment writes the loaded template into its own
        // slot of the component.
        foreach (var entry in GameResComponent.Entries) entry.Place(templates) = App.Resources.Template(entry.Path);
        world.Apply();
        books = new(game);

        sounds = world.Filter<WwiseComponent>();
        singles = world.Filter<WwiseLoopComponent>();
        field.ClearViewTables(); // the field was set up without a screen
        // The tables are filled again only after the old ones are cleared, and before InitField,
        // which starts the view on them.
        field.UpdateViewTables();
        View.InitField();
        View.SetFieldScalePos();
        matchMgr.StartField();
        Frames(1);
        // Errors from building the scene and from its first frame are dropped, so a test sees only
        // its own. Sounds of that frame stay in Heard.
        errors.Clear();
    }

    public GameFieldInfo Field { get; }

    public ViewChildProcessing View { get; }

    public IReadOnlyList<string> Errors => errors;

    /// <summary>The sounds since the last look, in order.</summary>
    public List<WwiseName> Heard { get; } = [];

    /// <summary>
    /// Runs the view before the field and the field before the books, so a level that ends in a
    /// frame is booked in that frame. Sounds are collected after that and their entities removed,
    /// which is why a sound is heard once.
    /// </summary>
    public void Frames(int count)
    {
        for (; count > 0; count--)
        {
            loop.Frame(FrameSeconds);
            View.Run(FrameSeconds);
            Field.OnUpdate(FrameSeconds);
            books.Run();
            world.Apply();
            // Single sounds are read before loop sounds, so within one frame Heard is ordered by
            // kind; only between frames does it follow time.
            foreach (var (entity, sound) in sounds) { Heard.Add(sound.name); world.RemoveEntity(entity); }
            foreach (var (entity, sound) in singles) { Heard.Add(sound.name); world.RemoveEntity(entity); }
            world.Apply();
        }
    }

    public void Shoot(string file)
    {
        using var shot = loop.Shoot();
        shot.Save(file);
    }

    /// <summary>
    /// Fails with the card's number when it has no view, so a test needn't deal with null.
    /// </summary>
    public Node Card(int id) => View.GetCardView(id)?.tr ?? throw new InvalidOperationException($"card {id} isn't on the screen");

    public Vector2 Place(int id) => new(Card(id).LocalPosition.X, Card(id).LocalPosition.Y);

    /// <summary>What is still under way, with the cards that it moves.</summary>
    public IEnumerable<string> Busy() =>
        from table in Field.viewTables
        let kind = table.GetType().GenericTypeArguments[0]
        where table.Count > 0 && !kind.IsSubclassOf(typeof(BaseCardView)) && !kind.IsAssignableTo(typeof(CardModifierView)) && kind != typeof(CardSurpriceChanger) && kind != typeof(SoundLoopEventView)
        select $"{table.Count} {kind.Name}";

    public void Dispose()
    {
        App.Log.Sink = static (_, line) => Console.Error.WriteLine(line);
        WorldModelLocator.Cleanup();
    }
}

/// <summary>
/// Runs a level on the screen. In each frame it does one of three things: it leads the player into a level, it leads him out, or it
/// lets him play. Requests for a level, or for its end, come before play.
/// </summary>
public sealed partial class GameProcessing(EcsWorld world) : IEcsSystem
{
    /// <summary>What runs in play, in this order.</summary>
    readonly IEcsChildRunSystem[] children =
        [new ViewChildProcessing(world), new MoveChildProcessing(world), new TouchChildProcessing(world), new HelpChildProcessing(world), new BlurLevelChildProcessing(world)];

    readonly EcsWorld world = world;
    readonly EcsFilter<GameComponent> games = world.Filter<GameComponent>();
    readonly EcsFilter<ExitGameComponent> exits = world.Filter<ExitGameComponent>();
    readonly EcsFilter<ShowGameComponent> shows = world.Filter<ShowGameComponent>();
    readonly EcsFilter<GameEditorComponent> editors = world.Filter<GameEditorComponent>();
    readonly EcsFilter<GameEditorPosComponent> editorPlaces = world.Filter<GameEditorPosComponent>();
    readonly EcsFilter<HideGameFiled> hides = world.Filter<HideGameFiled>();
    readonly EcsFilter<InitGameFieldComponent> newFields = world.Filter<InitGameFieldComponent>();
    readonly EcsFilter<BotComponent> bots = world.Filter<BotComponent>();

    LevelBooks? books;
    Camera? guiCamera;
    Node? fieldTr, canvasTr;

    public void Initialize(EcsWorld world)
    {
        eventMgr.Once(EventMsgType.SplashSceneDestroy, OnStartLoading);
        eventMgr.AddReceiver(null, EventMsgType.CloseGameTips, (_, _) =>
        {
            if (matchMgr.IsGame()) wndMgr.ClearBtnTipsCmp();
        });
    }

    public void Run()
    {
        ObjectPoolHelper.OnUpdate(App.Clock.Delta);
        if (shows.First is { } show) OnShowGame(show);
        else if (exits.First is { } exit) OnExitGame(exit);
        else if (games.First is { } game) OnGame(game);
    }

    /// <summary>A quick start asks for its first level while the splash still fades.</summary>
    bool IsSceneThere => fieldTr is not null;

    /// <summary>The scene is there: makes the root node of the cards, and initialises the systems that play them.</summary>
    void OnStartLoading()
    {
        var camera = App.Scene.Find("Camera2d") ?? throw new InvalidOperationException("The scene has no Camera2d.");
        guiCamera = camera.Get<Camera>();
        canvasTr = App.Scene.Find("Canvas");
        fieldTr = new("FieldMain", camera) { LocalPosition = MatchMgr.GetFieldPos() };
        if (canvasTr is not null) fieldTr.LocalScale = canvasTr.LocalScale;
        foreach (var child in children) child.Initialize(world);
    }

    void OnGame(GameComponent game)
    {
        if (waitMgr.Holds(Held.level)) return;

        if (!newFields.IsEmpty)
        {
            BindScene(game);
            foreach (var child in children) child.InitField();
            books = new(game);
        }
        foreach (var child in children) child.Run(App.Clock.Delta);
        var direction = UpdateField(game);
        SetPosField(direction);
        world.RemoveAll<InitGameFieldComponent>();
    }

    void BindScene(GameComponent game)
    {
        game.fieldtr = game.camera2dtr = fieldTr;
        game.canvastr = canvasTr;
        game.guicamera = guiCamera;
    }

    /// <returns>How far the field moves aside: 1 makes room for the level editor, 0 is its usual place.</returns>
    float UpdateField(GameComponent game)
    {
        if (editors.First is { } editor)
        {
            switch (editor.editorstate)
            {
                case GameEditorState.play: OnUpdateGameField(game); break;
                case GameEditorState.startplay:
                    matchMgr.DisableActiveEditorType();
                    editor.editorstate = GameEditorState.play;
                    break;
                case GameEditorState.prepareplay: editor.editorstate = GameEditorState.startplay; break;
            }
            return 1f;
        }
        if (hides.IsEmpty) OnUpdateGameField(game);
        return 0f;
    }

    void OnUpdateGameField(GameComponent game)
    {
        game.fieldinfo.OnUpdate(App.Clock.Delta);
        books?.Run();
        if (!bots.IsEmpty) game.fieldinfo.OnBotCardTap();
    }

    void SetPosField(float dir)
    {
        if (editorPlaces.First is not { is_field_pos: false } place || fieldTr is null) return;
        var share = place.is_show_tips ? 0f : place.is_hide_tips ? 1f : dir;
        fieldTr.LocalPosition = MatchMgr.GetFieldPos() + new Vector3(share * place.editor_delta_field_x, 0f, 0f);
        place.is_field_pos = true;
    }
}

/// <summary>
/// Runs a level on the screen. In each frame it does one of three things: it leads the player into a level, it leads him out, or it
/// lets him play. Whoever asks for a level or ends one is served before play goes on.
/// </summary>
public sealed partial class GameProcessing : IEcsSystem
{
    /// <summary>What runs in play, in this order.</summary>
    readonly IEcsChildRunSystem[] children =
        [new ViewChildProcessing(), new MoveChildProcessing(), new TouchChildProcessing(), new HelpChildProcessing(), new BlurLevelChildProcessing()];

    EcsWorld _world = null!;
    EcsFilter<GameComponent> _games = null!;
    EcsFilter<ExitGameComponent> _exits = null!;
    EcsFilter<ShowGameComponent> _shows = null!;
    EcsFilter<GameEditorComponent> _editors = null!;
    EcsFilter<GameEditorPosComponent> _editorPlaces = null!;
    EcsFilter<HideGameFiled> _hides = null!;
    EcsFilter<InitGameFieldComponent> _newFields = null!;
    EcsFilter<BotComponent> _bots = null!;
    EcsFilter<WaitLoadingCloseComponent> _loadings = null!;

    EventMgr eventMgr = null!;
    LocationMgr locMgr = null!;
    WindowMgr wndMgr = null!;
    MatchMgr matchMgr = null!;
    DataMgr dataMgr = null!;
    SoundMgr soundMgr = null!;
    AnalyticMgr analyticMgr = null!;
    DailyQuestMgr dailyQuestMgr = null!;

    Camera? guicamera;
    Node? fieldtr, canvastr;

    public void Initialize(EcsWorld world)
    {
        _world = world;
        _games = world.Filter<GameComponent>();
        _exits = world.Filter<ExitGameComponent>();
        _shows = world.Filter<ShowGameComponent>();
        _editors = world.Filter<GameEditorComponent>();
        _editorPlaces = world.Filter<GameEditorPosComponent>();
        _hides = world.Filter<HideGameFiled>();
        _newFields = world.Filter<InitGameFieldComponent>();
        _bots = world.Filter<BotComponent>();
        _loadings = world.Filter<WaitLoadingCloseComponent>();
        eventMgr = WorldModelLocator.InitModelInstance<EventMgr>(world);
        locMgr = WorldModelLocator.InitModelInstance<LocationMgr>(world);
        wndMgr = WorldModelLocator.InitModelInstance<WindowMgr>(world);
        matchMgr = WorldModelLocator.InitModelInstance<MatchMgr>(world);
        dataMgr = WorldModelLocator.InitModelInstance<DataMgr>(world);
        soundMgr = WorldModelLocator.InitModelInstance<SoundMgr>(world);
        analyticMgr = WorldModelLocator.InitModelInstance<AnalyticMgr>(world);
        dailyQuestMgr = WorldModelLocator.InitModelInstance<DailyQuestMgr>(world);

        ReceiverEventComponent? scene = null;
        scene = eventMgr.AddReceiver(null, EventMsgType.SplashSceneDestroy, (_, _) =>
        {
            OnStartLoading();
            if (scene is not null) eventMgr.RemoveReceiver(scene);
        });
        eventMgr.AddReceiver(null, EventMsgType.CloseGameTips, (_, _) =>
        {
            if (matchMgr.IsGame()) wndMgr.ClearBtnTipsCmp();
        });
    }

    public void Run()
    {
        ObjectPoolHelper.OnUpdate(App.Clock.Delta);
        if (_shows.First is { } show) OnShowGame(show);
        else if (_exits.First is { } exit) OnExitGame(exit);
        else if (_games.First is { } game) OnGame(game);
    }

    /// <summary>The scene stands: gives the cards their root and wakes those who play them.</summary>
    void OnStartLoading()
    {
        var camera = App.Scene.Find("Camera2d") ?? throw new InvalidOperationException("The scene has no Camera2d.");
        guicamera = camera.Get<Camera>();
        canvastr = App.Scene.Find("Canvas");
        fieldtr = new("FieldMain", camera) { LocalPosition = MatchMgr.GetFieldPos() };
        if (canvastr is not null) fieldtr.LocalScale = canvastr.LocalScale;
        foreach (var child in children) child.Initialize(_world);
    }

    void OnGame(GameComponent game)
    {
        if (!_loadings.IsEmpty) return;

        if (!_newFields.IsEmpty)
        {
            BindScene(game);
            foreach (var child in children) child.InitField();
        }
        foreach (var child in children) child.Run(App.Clock.Delta);
        var direction = UpdateField(game);
        SetPosField(direction);
        foreach (var (entity, _) in _newFields.Backwards) _world.RemoveEntity(entity);
    }

    void BindScene(GameComponent game)
    {
        game.fieldtr = game.camera2dtr = fieldtr;
        game.canvastr = canvastr;
        game.guicamera = guicamera;
    }

    /// <returns>Which way the field makes room: 1 for the level editor.</returns>
    float UpdateField(GameComponent game)
    {
        if (_editors.First is { } editor)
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
        if (_hides.IsEmpty) OnUpdateGameField(game);
        return 0f;
    }

    void OnUpdateGameField(GameComponent game)
    {
        game.fieldinfo.OnUpdate(App.Clock.Delta);
        if (!_bots.IsEmpty) game.fieldinfo.OnBotCardTap();
    }

    void SetPosField(float dir)
    {
        if (_editorPlaces.First is not { is_field_pos: false } place || fieldtr is null) return;
        var share = place.is_show_tips ? 0f : place.is_hide_tips ? 1f : dir;
        fieldtr.LocalPosition = MatchMgr.GetFieldPos() + new Vector3(share * place.editor_delta_field_x, 0f, 0f);
        place.is_field_pos = true;
    }
}

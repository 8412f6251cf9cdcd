/// <summary>
/// Shows the card field: makes the objects of new cards, and plays every record that the field writes for the screen. Records of one
/// kind are played together, in a fixed order, so what one adds for a later kind shows in the same frame.
/// </summary>
public partial class ViewChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    protected readonly EcsWorld _world = world;
    protected readonly EcsFilter<CameraComponent> _camera = world.Filter<CameraComponent>();
    protected readonly EcsFilter<GameComponent> _gameFilter = world.Filter<GameComponent>();
    protected readonly EcsFilter<GameBoosterComponent> _boosterFilter = world.Filter<GameBoosterComponent>();
    protected readonly EcsFilter<ShowGameComponent> _showFilter = world.Filter<ShowGameComponent>();
    protected readonly EcsFilter<GameResComponent> _resFilter = world.Filter<GameResComponent>();
    protected readonly EcsFilter<GameEditorComponent> _editorFilter = world.Filter<GameEditorComponent>();
    protected readonly EcsFilter<QuickGameCompleteComponent> _quick = world.Filter<QuickGameCompleteComponent>();

    // ---- the level that is played; bound before its first frame ----

    protected GameComponent gs = null!;
    protected GameResComponent res = null!;
    protected GameFieldInfo fieldinfo = null!;

    /// <summary>Under it stand the cards, in field units.</summary>
    protected Node fieldtr = null!;

    /// <summary>Under it stand lessons and flights to the panel, in canvas units.</summary>
    protected Node canvastr = null!;

    /// <summary>Half the height of what the cards' camera sees.</summary>
    protected float camsize;

    protected GameConsole? game_console;
    protected int scrHeigth, scrWidth; // sic: given name

    /// <summary>Seconds of this frame.</summary>
    protected float dtTime;

    public virtual void InitField()
    {
        BindField();
        InitPlay();
        check_tips_area = false;
    }

    public virtual void Run(float dtTime)
    {
        this.dtTime = dtTime;
        DoBaseView();
        PlayViews();
    }

    /// <summary>Takes the running level: its records, its nodes and the field's tables.</summary>
    protected void BindField()
    {
        gs = _gameFilter.First ?? throw new InvalidOperationException("No level runs: call MatchMgr.PrepareGame first.");
        res = _resFilter.First ?? throw new InvalidOperationException("The level's templates are not loaded: call MatchMgr.LoadGameRes first.");
        fieldinfo = gs.fieldinfo;
        fieldtr = gs.fieldtr ?? throw new InvalidOperationException("The level has no field to lay its cards on.");
        canvastr = gs.canvastr ?? throw new InvalidOperationException("The level has no canvas.");
        camsize = gs.guicamera?.Size ?? GetCameraYExtent();
        game_console = wndMgr.GetWindowObj<GameConsole>();
        if (game_console is not null) game_console.fieldinfo = fieldinfo;
        BindTables(fieldinfo);
        (scrHeigth, scrWidth) = (App.Screen.Height, App.Screen.Width);
    }
}

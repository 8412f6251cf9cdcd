using static Motion;

/// <summary>
/// A level as the screen knows it: its orders and templates, the roots of its objects, the panel, and how places are converted between them.
/// All order players share it.
/// </summary>
public sealed class LevelScene
{
    const float FieldWidth = 2000f, FieldHeight = 1300f, EffectSeconds = 2f;

    readonly EcsFilter<CameraComponent> cameras;
    readonly List<Graphic> raised = [];
    float camSize; // half the height of what the cards' camera sees

    /// <summary>Takes the running level.</summary>
    public LevelScene(EcsWorld world)
    {
        cameras = world.Filter<CameraComponent>();
        Gs = world.Filter<GameComponent>().First ?? throw new InvalidOperationException("No level runs: call MatchMgr.PrepareGame first.");
        Res = world.Filter<GameResComponent>().First ?? throw new InvalidOperationException("The level's templates are not loaded: call MatchMgr.LoadGameRes first.");
        FieldTr = Gs.fieldtr ?? throw new InvalidOperationException("The level has no field to lay its cards on.");
        CanvasTr = Gs.canvastr ?? throw new InvalidOperationException("The level has no canvas.");
        camSize = Gs.guicamera?.Size ?? GetCameraYExtent();
        if (Gs.scrWidth == 0) (Gs.scrWidth, Gs.scrHeigth) = (App.Screen.Width, App.Screen.Height);
        GameConsole = wndMgr.GetWindowObj<GameConsole>();
        GameConsole?.fieldinfo = FieldInfo;
    }

    public readonly GameComponent Gs;
    public readonly GameResComponent Res;
    public readonly GameConsole? GameConsole;

    /// <summary>The parent of the cards, in field units.</summary>
    public readonly Node FieldTr;

    /// <summary>The parent of lessons and of flights to the panel, in canvas units.</summary>
    public readonly Node CanvasTr;

    /// <summary>Seconds of this frame.</summary>
    public float DtTime;

    public GameFieldInfo FieldInfo => Gs.fieldinfo;

    /// <summary>The field's orders of one kind.</summary>
    public lPoolInfoView<T> Table<T>() where T : BaseView, new() => FieldInfo.AddViewTable<T>();

    // ---- new objects ----

    /// <summary>A copy of the template among the cards; an empty node when there is none.</summary>
    public Node CreateFieldGO(Template? template) => template?.Create(FieldTr) ?? new Node("", FieldTr);

    /// <summary>A copy of the template on the interface canvas.</summary>
    public Node CreateCanvasGO(Template? template) => template?.Create(CanvasTr) ?? new Node("", CanvasTr);

    /// <summary>A burst on the field that clears up after itself.</summary>
    public Node CreateEffect(Template? template, Vector2 place, float angle = 0f)
    {
        var effect = CreateFieldGO(template);
        Put(effect, place, angle);
        if (Light > 0) Raise(effect, Light);
        effect.Destroy(EffectSeconds);
        return effect;
    }

    /// <summary>Plays a copy of particles that lie ready on a card; what they lie on may go at once.</summary>
    /// <param name="place">Seen from the middle of the card.</param>
    public void PlayCopy(Node? on, Node? particles, Vector2 place)
    {
        if (on is null || particles is null) return;
        var copy = particles.Clone(FieldTr);
        Put(copy, OnCard(on, place), on.LocalAngle);
        if (Light > 0) Raise(copy, Light);
        copy.Active = true;
        copy.Get<Particles>()?.Play();
        copy.Destroy(EffectSeconds);
    }

    /// <summary>The drawing order of things in flight: above everything at rest, and above the dark plane of a lesson.</summary>
    public int InFlight(int order, int lift = FlightLift) => order + lift + Light;

    int Light => FieldInfo.IsAnyView<BackTipsView>() ? WindowMgr.GetTipsSortOrder() : 0;

    /// <summary>Lifts a copy of a template among the cards; its own layers keep their order.</summary>
    public void Raise(Node node, int orders)
    {
        raised.Clear();
        node.Collect(raised);
        foreach (var graphic in raised)
            if (graphic is Sprite sprite) sprite.Order += orders;
            else if (graphic is Particles particles) particles.Order += orders;
    }

    // ---- places ----

    public bool IsCameraThere => !cameras.IsEmpty;

    public float GetCameraYExtent() => cameras.First?.camera2d?.Size ?? 0f;

    public float GetTopAnchorY() => cameras.First?.camera2d is { } camera ? camera.Size - FieldInfo.GetTopAnchor() : 1f;

    public Vector3 GetFldPos(float x, float y) => new(x * FieldTr.LocalScale.X, y * FieldTr.LocalScale.Y, 0f);

    public Vector3 GetFldPos(Vector2 pos) => GetFldPos(pos.X, pos.Y);

    public Vector2 FieldToWorld(Vector2 place) => FieldTr.ToWorld(place);

    public Vector2 FieldToCanvas(float x, float y) => ToCanvas(FieldTr.Position + GetFldPos(x, y));

    public static Vector2 ToCanvas(Vector3 place) => wndMgr.WorldToUISpace(place) is var flat ? new(flat.X, flat.Y) : default;

    /// <summary>A light of the combo strip on the canvas.</summary>
    public Vector2 PointPos(int comboCount, int pointCount) => ToCanvas(GameConsole?.GetPointPos(comboCount, pointCount) ?? default);

    /// <summary>Makes the field as large as the window allows.</summary>
    public void SetFieldScalePos()
    {
        var place = MatchMgr.GetFieldPos();
        if (matchMgr.GetGameEditor() is { is_aimgui: false }) place.X = matchMgr.GetEditorFieldPosX();
        FieldTr.LocalPosition = place;

        camSize = Gs.guicamera?.Size ?? camSize; // it sees more in a wide window
        float width = App.Screen.Width, height = App.Screen.Height;
        var (a, b) = (2f * camSize / width, 2f * camSize / height);
        var unit = width > height ? MathF.Max(a, b) : MathF.Min(a, b);
        var scale = MathF.Min(width / FieldWidth, height / FieldHeight) * unit;
        FieldTr.LocalScale = new(scale, scale, 1f);
    }
}

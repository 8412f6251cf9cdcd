namespace Mirelune.Stage;

/// <summary>
/// Controls that are drawn and answer in one call, for developers' tools; players see templates. What it shows is
/// described anew in each frame, twice: first to measure, then to draw and to listen. Places count from the upper left, y downwards.
/// All of it exists only between <see cref="Open"/> and <see cref="Close"/>.
/// </summary>
public sealed partial class Gui : Graphic, IUpdate
{
    internal const float Inset = 5f; // between the edge of a control and its text

    static readonly Color accentColor = new(.86f, .78f, 1f), chosenColor = new(.97f, .8f, .42f);

    readonly List<Node> shields = [];
    readonly List<(int Window, Area Place)> covered = [], covering = [];
    Camera? eye;
    Action<Gui> describe = static _ => { };
    Vector2 origin;
    int windows, window, control, pressed, wheelOwner, nextWheelOwner, shieldCount;
    Vector2 mouse, lastMouse;
    bool isDown, isUp, grabbed; // grabbed: the finger drags a window, a bar or a text, and scrolls no list

    public static Gui Open(Action<Gui> describe)
    {
        var camera = new Node(nameof(Gui), App.Scene.Lasting).Add<Camera>();
        camera.Depth = int.MaxValue;
        var canvas = new Node("Canvas", camera.Node);
        camera.Sees.Add(canvas);
        canvas.Add<Canvas>();
        return canvas.Add(new Gui { describe = describe, eye = camera });
    }

    public void Close() => eye?.Node.Destroy();

    /// <summary>Pixels for each unit. Letters keep their shape when the two differ.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    public Color BackgroundColor { get; set; } = Color.Black;

    public Color ContentColor { get; set; } = Color.White;

    /// <summary>The first of the two passes, in which nothing is drawn and nothing answers.</summary>
    public bool IsMeasuring { get; private set; }

    /// <summary>A text is being written.</summary>
    public bool IsWriting => focus != 0;

    /// <summary>The pointer, in pixels.</summary>
    public Vector2 Pointer => mouse;

    /// <summary>Whether a point, in pixels, lies on what was drawn last.</summary>
    public bool Covers(Vector2 point) => covered.Exists(part => part.Place.Contains(point));

    /// <summary>Where a text stands, in pixels; the front one of several. For tests and tools that drive the game.</summary>
    public Area? Find(string text)
    {
        for (var i = count - 1; i >= 0; i--)
            if (marks[i].Text?.Text == text) return marks[i].Place;
        return null;
    }

    /// <summary>The button went down in this frame.</summary>
    public bool IsPressedNow => isDown;

    public void Update()
    {
        FollowWindow();
        Listen();
        (IsMeasuring, windows, control) = (true, 0, 0);
        describe(this);

        (IsMeasuring, windows, control) = (false, 0, 0);
        (count, clip, shieldCount, nextWheelOwner) = (0, 0, 0, 0);
        clips.Clear();
        clips.Add(new(0f, 0f, App.Screen.Width, App.Screen.Height));
        covering.Clear();
        describe(this);
        EndFrame();
    }

    protected override void OnDestroy() => LeaveText();

    // One unit of the node is one pixel, from the upper left.
    void FollowWindow()
    {
        eye?.Size = App.Screen.Height / 2f;
        Node.LocalPosition = new(-App.Screen.Width / 2f, App.Screen.Height / 2f, 0f);
    }

    void Listen()
    {
        lastMouse = mouse;
        var input = App.Input;
        (isDown, isUp) = (false, false);
        if (input.Count > 0)
        {
            var touch = input.Now[0];
            mouse = new(touch.Position.X, App.Screen.Height - touch.Position.Y);
            if (touch.Phase == TouchPhase.Began) (isDown, lastMouse) = (true, mouse);
            isUp = touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;
        }
        else if (input.Mouse is { } place) mouse = new(place.X, App.Screen.Height - place.Y);
        if (isDown) textPressed = grabbed = false;
    }

    void EndFrame()
    {
        if (isUp) pressed = dragged = 0;
        if (grabbed) dragged = 0;
        if (isDown && !textPressed) LeaveText();
        wheelOwner = nextWheelOwner;
        ForgetTexts();
        covered.Clear();
        covered.AddRange(covering);
        for (var i = shieldCount; i < shields.Count; i++) shields[i].Active = false;
    }

    /// <summary>Draws a window's worth of controls over the earlier ones; touches within its place reach neither those nor the game.</summary>
    public void Layer(in Area place, Action content)
    {
        var outer = (window, control);
        (window, control) = (++windows, 0);
        if (!IsMeasuring)
        {
            var pixels = ToPixels(place);
            covering.Add((window, pixels));
            Shield(pixels);
        }
        content();
        (window, control) = outer;
    }

    // Invisible images that take the touches in front of the game's own interface.
    void Shield(in Area pixels)
    {
        if (shieldCount == shields.Count)
        {
            var node = new Node("Shield", Node);
            node.Add(new Image { Color = Color.Clear, TakesTouches = true });
            shields.Add(node);
        }
        var shield = shields[shieldCount++];
        shield.Active = true;
        shield.MakeRect().Size = pixels.Size;
        shield.LocalPosition = new(pixels.Center.X, -pixels.Center.Y, 0f);
    }

    // The same number for the same control in each frame, as long as its window shows the same ones before it.
    int Number() => window << 16 | ++control;

    bool IsOver(in Area pixels) => pixels.Contains(mouse) && clips[clip].Contains(mouse) && IsInFront();

    bool IsInFront()
    {
        for (var i = covered.Count - 1; i >= 0; i--)
            if (covered[i].Place.Contains(mouse)) return covered[i].Window == window;
        return true;
    }

    /// <summary>Whole pixels, so that edges are sharp.</summary>
    Area ToPixels(in Area area)
    {
        var (from, to) = ((origin + area.Min) * Scale, (origin + area.Min + area.Size) * Scale);
        var (x, y) = (MathF.Round(from.X), MathF.Round(from.Y));
        return new(x, y, MathF.Round(to.X) - x, MathF.Round(to.Y) - y);
    }
}

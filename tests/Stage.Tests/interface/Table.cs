using Mirelune.Stage;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

/// <summary>
/// A running scene with one canvas over the whole window, where a unit is a pixel and 0, 0 is the middle; and a finger that
/// moves over it frame by frame.
/// </summary>
sealed class Table
{
    readonly Loop loop = Loop.Start(new() { Headless = true, Width = 1280, Height = 800 });

    public Table()
    {
        var camera = new Node("Camera", App.Scene.Root).Add<Camera>();
        camera.Size = 400f;
        Canvas = new Node("Canvas", App.Scene.Root);
        Canvas.MakeRect().Size = new(1280, 800);
        Canvas.Add<Canvas>();
        camera.Sees.Add(Canvas);
    }

    public Node Canvas { get; }

    public Node Plate(string name, Node parent, float x, float y, float width, float height, bool takesTouches = true)
    {
        var node = new Node(name, parent);
        node.MakeRect().Size = new(width, height);
        node.Rect?.AnchoredPosition = new(x, y);
        node.Add<Image>().TakesTouches = takesTouches;
        return node;
    }

    public Table Frames(int count = 1)
    {
        for (var i = 0; i < count; i++) loop.Frame(1 / 60f);
        return this;
    }

    public Table Down(float x, float y, int finger = 0) => Feed(TouchPhase.Began, x, y, finger);

    public Table Move(float x, float y, int finger = 0) => Feed(TouchPhase.Moved, x, y, finger);

    public Table Up(float x, float y, int finger = 0) => Feed(TouchPhase.Ended, x, y, finger);

    /// <summary>Down and up within one frame, as a quick finger does.</summary>
    public Table Tap(float x, float y)
    {
        App.Input.Feed(0, TouchPhase.Began, Pixel(x, y));
        App.Input.Feed(0, TouchPhase.Ended, Pixel(x, y));
        return Frames(2);
    }

    /// <summary>The colour that is seen at a place now.</summary>
    public Color Shoot(float x, float y)
    {
        using var shot = loop.Shoot();
        return shot[(int)(640 + x), (int)(400 + y)];
    }

    public static Vector2 Pixel(float x, float y) => new(640 + x, 400 + y);

    Table Feed(TouchPhase phase, float x, float y, int finger)
    {
        App.Input.Feed(finger, phase, Pixel(x, y));
        return Frames();
    }
}

namespace Mirelune.Stage;

/// <summary>
/// Gives the interface below it a place in the drawing order. A nested canvas with an order of its own lifts its part over,
/// or sinks it under, everything else.
/// </summary>
public sealed class Canvas : Behaviour
{
    /// <summary>The order of the root canvas: resting and flying cards lie below it, what a tip lifts lies above.</summary>
    public const int RootOrder = 400;

    public int Order { get; set; } = RootOrder;

    /// <summary>Whether a nested canvas uses its own order.</summary>
    public bool OwnOrder { get; set; } = true;

    /// <summary>Whether touches reach the graphics of this canvas; a nested one without it takes none.</summary>
    public bool TakesTouches { get; set; } = true;
}

/// <summary>Fades and blocks everything below it as one.</summary>
public sealed class Group : Behaviour
{
    public float Alpha { get; set; } = 1f;

    public bool Interactable { get; set; } = true;

    /// <summary>false: touches pass through all below to whatever is behind.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>Fades as one picture, so that lower parts don't shine through upper ones. Costs a target.</summary>
    public bool Together { get; set; }
}

/// <summary>Hides what is below it in the tree and outside its rectangle.</summary>
public sealed class Clip : Behaviour
{
    /// <summary>How much farther in it hides, on the left and on the right.</summary>
    public Vector2 Inset { get; set; }
}

/// <summary>
/// Looks at the world. A node is seen by the nearest camera that its ancestors name through <see cref="Sees"/>; cameras draw
/// one over the other by their depth.
/// </summary>
public sealed class Camera : Behaviour
{
    /// <summary>Half the height of what is seen, in world units.</summary>
    public float Size { get; set; } = 834f;

    /// <summary>Later ones draw over earlier ones.</summary>
    public int Depth { get; set; }

    /// <summary>The trees that this camera draws.</summary>
    public List<Node> Sees { get; } = [];

    /// <summary>0 = sharp, 1 = as blurred as it gets.</summary>
    public float Blur { get; set; }

    /// <summary>The camera that draws a node; none when no camera does.</summary>
    public static Camera? Of(Node? node)
    {
        for (; node is not null; node = node.Parent)
            foreach (var camera in App.Scene.Cameras)
                if (camera.Sees.Contains(node)) return camera;
        return null;
    }

    /// <summary>Pixels from the lower left of the window to a place in the world.</summary>
    public Vector2 ScreenToWorld(Vector2 pixel)
    {
        var screen = App.Screen;
        return Center + (pixel - new Vector2(screen.Width, screen.Height) / 2f) * (2f * Size / screen.Height);
    }

    public Vector2 WorldToScreen(Vector2 place)
    {
        var screen = App.Screen;
        return (place - Center) * (screen.Height / (2f * Size)) + new Vector2(screen.Width, screen.Height) / 2f;
    }

    /// <summary>Shares of the window, from the lower left, to a place in the world.</summary>
    public Vector2 ViewToWorld(Vector2 share) => ScreenToWorld(share * new Vector2(App.Screen.Width, App.Screen.Height));

    Vector2 Center => new(Node.Position.X, Node.Position.Y);
}

namespace Mirelune.Stage;

/// <summary>Whatever is drawn and may be touched.</summary>
public abstract class Graphic : Behaviour
{
    /// <summary>Multiplies what is drawn.</summary>
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color with { A = value };
    }

    /// <summary>Multiplies the colour as well. Buttons use it for their states, so that the colour itself stays the game's.</summary>
    internal Color Shade { get; set; } = Color.White;

    /// <summary>Adds its light to what is below instead of covering it.</summary>
    public bool Additive { get; set; }

    /// <summary>Whether a touch stops here. Labels and decoration let it through to what lies below.</summary>
    public bool TakesTouches { get; set; }

    /// <summary>Its own place in the drawing order; none = that of the canvas around it.</summary>
    internal virtual int? OwnOrder => null;

    /// <summary>The picture that it needs, so that it can be loaded in time.</summary>
    internal virtual Picture? Shown => null;

    /// <summary>Draws it, in each frame in which it is seen. Must not allocate once all is in place.</summary>
    internal virtual void Paint(Pen pen) { }
}

/// <summary>A picture that stands in the world at its own size: cards, places, effects on the field.</summary>
public sealed partial class Sprite : Graphic
{
    public Picture? Picture { get; set; }

    /// <summary>Higher ones lie on top, canvases included; equal ones follow the tree.</summary>
    public int Order { get; set; }

    public bool FlipX { get; set; }
}

public enum FillKind { Whole, Horizontal, Vertical, Radial }

/// <summary>A picture stretched over an interface rectangle, or a plain colour when it has none.</summary>
public sealed partial class Image : Graphic
{
    public Picture? Picture { get; set; }

    /// <summary>Draws only a share of the picture: bars and clocks.</summary>
    public FillKind Fill { get; set; }

    /// <summary>0 to 1; from the left, from below, or clockwise from the top.</summary>
    public float FillAmount { get; set; } = 1f;

    /// <summary>Keeps the picture's shape within the rectangle.</summary>
    public bool KeepShape { get; set; }
}

/// <summary>Lines between points in the node's space.</summary>
public sealed partial class Line : Graphic
{
    public List<Vector2> Points { get; } = [];

    public float Width { get; set; } = 4f;

    public bool Closed { get; set; }

    public int Order { get; set; }
}

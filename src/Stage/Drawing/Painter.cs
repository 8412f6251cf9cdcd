namespace Mirelune.Stage;

/// <summary>
/// A piece of a texture on the picture: a corner with two edges in pixels (y downwards), and the same on the texture in shares
/// of its size. Colours are multiplied by their alpha; light that is added has alpha 0.
/// </summary>
struct Quad
{
    public Vector2 At, Across, Down;
    public Vector2 From, FromAcross, FromDown;
    public Vector4 Tint;

    /// <summary>Only the triangle between the corner and the ends of both edges.</summary>
    public bool Half;
}

/// <summary>Puts quads on a picture in the order in which they come: by the graphics card, or by our own code without one.</summary>
abstract class Painter : IDisposable
{
    /// <summary>The part of <see cref="White"/> that is white throughout.</summary>
    public static readonly Vector4 WhitePlace = new(.5f, .5f, .75f, .75f);

    Texture? white;

    /// <summary>Quads since the last <see cref="Present"/>, and how often they went to the graphics card.</summary>
    public int Quads { get; protected set; }

    public int Calls { get; protected set; }

    /// <summary>Stopwatch ticks that the system's code took of that time.</summary>
    public long Outside { get; protected set; }

    /// <summary>Starts the counters from zero.</summary>
    public void Count() => (Quads, Calls, Outside) = (0, 0, 0);

    /// <summary>Size of what is drawn on now: the window's inside or a target.</summary>
    public abstract int Width { get; }

    public abstract int Height { get; }

    /// <summary>For plain colours: white, and clear at its left end, so that the edges of lines can fade.</summary>
    public Texture White => white is { IsDisposed: false } ? white : white = MakeWhite();

    /// <summary>A texture of these pixels. The painter takes them over.</summary>
    public abstract Texture Load(Bitmap pixels);

    /// <summary>An empty texture that is written to while the game runs, through its <see cref="Texture.Bitmap"/>.</summary>
    public abstract Texture Sheet(int width, int height);

    /// <summary>An empty texture that can be drawn on.</summary>
    public abstract Texture Target(int width, int height);

    public abstract void Draw(Texture texture, in Quad quad);

    /// <summary>Keeps what follows within an area; each target has its own, the whole of it at first.</summary>
    public abstract void Clip(in PixelArea area);

    /// <summary>Draws on a target from here on; none = the window's picture.</summary>
    public abstract void Into(Texture? target);

    /// <summary>Fills the whole of what is drawn on; clear = all zero.</summary>
    public abstract void Clear(in Color color);

    /// <summary>The picture that is drawn on now.</summary>
    public abstract Bitmap Read();

    /// <summary>Shows the finished picture.</summary>
    public abstract void Present();

    /// <summary>Follows the window's size.</summary>
    public abstract void Resize(int width, int height);

    internal abstract void Free(Texture texture);

    /// <summary>Where <see cref="White"/> has this strength, 0 to 1.</summary>
    public static Vector2 Strength(float strength) => new((.5f + strength) / 4f, .5f);

    public virtual void Dispose() => white?.Dispose();

    Texture MakeWhite()
    {
        var pixels = new Bitmap(4, 4);
        for (var y = 0; y < 4; y++) pixels.Row(y)[1..].Fill(uint.MaxValue);
        return Load(pixels);
    }
}

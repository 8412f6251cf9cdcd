namespace Korva.Utilites;

/// <summary>
/// Stands on a window's body and makes the window smaller where the screen is too low for it, as on wide monitors, and larger where a narrow one
/// has room, so that letters can be read. It still reaches all edges.
/// </summary>
public sealed class WindowFit : Behaviour, IUpdate
{
    public const float MostGrowth = 1.4f;

    const float Filled = .97f;
    const float UsualScreen = 1650f; // canvas units up: that of 16:10, and a little more

    Vector2 fitted;

    /// <summary>Canvas units that the window needs; set in the templates of those that are taller than any panel with its ribbon.</summary>
    public float height = 1440f;

    /// <summary>And across; 0 = the width of its panel. A window with neither never grows.</summary>
    public float width;

    /// <summary>The same, across and up, for parts that stand <see cref="Upright"/>; they do so wherever that makes the window no smaller.</summary>
    public Vector2? upright;

    protected override void OnEnable() => Fit();

    public void Update() => Fit();

    /// <summary>
    /// Happens by itself. Windows whose parts slide into place call it before they fill themselves, so that those places are final.
    /// </summary>
    public void Fit()
    {
        // The window, not its body: that one springs when it opens.
        if (Node.Parent is not { Rect: { } window, Parent.Rect: { } screen } || screen.Size == fitted) return;
        fitted = screen.Size;
        var parts = Node.All<Upright>();
        foreach (var part in parts) part.Stand(false);
        var scale = ScaleFor(new(width > 0f ? width : Node.Find("Panel")?.Rect?.Size.X ?? fitted.X, height));
        if (upright is { } room && ScaleFor(room) is var other && other >= scale)
        {
            scale = other;
            foreach (var part in parts) part.Stand(true);
        }
        window.Node.LocalScale = new(scale, scale, 1f);
        window.SizeDelta = fitted * (1f / scale - 1f);
    }

    float ScaleFor(Vector2 needed)
    {
        var growth = Math.Clamp(fitted.X * Filled / needed.X, 1f, MostGrowth);
        return MathF.Min(Math.Clamp(fitted.Y / UsualScreen, 1f, growth), fitted.Y / needed.Y);
    }
}

namespace Korva.Utilites;

/// <summary>
/// Stands on a window's body and makes the window smaller where the screen is too low for it, as on wide monitors, and larger where an
/// upright one has room. It still reaches all edges.
/// </summary>
public sealed class WindowFit : Behaviour, IUpdate
{
    const float Filled = .94f, MostGrowth = 1.4f;

    Vector2 fitted;

    /// <summary>Canvas units that the window needs; set in the templates of those that are taller than any panel with its ribbon.</summary>
    public float height = 1440f;

    /// <summary>And across; 0 = the width of its panel.</summary>
    public float width;

    protected override void OnEnable() => Fit();

    public void Update() => Fit();

    // The window, not its body: that one springs when it opens.
    void Fit()
    {
        if (Node.Parent is not { Rect: { } window, Parent.Rect: { } screen } || screen.Size == fitted) return;
        fitted = screen.Size;
        var scale = MathF.Min(fitted.Y > fitted.X ? Growth() : 1f, fitted.Y / height);
        window.Node.LocalScale = new(scale, scale, 1f);
        window.SizeDelta = fitted * (1f / scale - 1f);
    }

    // Upright screens are narrow: the letters would be too small there.
    float Growth()
    {
        var needed = width > 0f ? width : Node.Find("Panel")?.Rect?.Size.X ?? fitted.X;
        return Math.Clamp(fitted.X * Filled / needed, 1f, MostGrowth);
    }
}

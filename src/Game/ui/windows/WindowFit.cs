namespace Korva.Utilites;

/// <summary>Makes a window smaller where the screen is too low for the largest ones, as on very wide monitors. It still reaches all edges.</summary>
public sealed class WindowFit : Behaviour, IUpdate
{
    const float Height = 1440f; // canvas units: the tallest panel with its ribbon

    Vector2 fitted;

    protected override void OnEnable() => Fit();

    public void Update() => Fit();

    void Fit()
    {
        if (Node.Parent?.Rect is not { } screen || Node.Rect is not { } window || screen.Size == fitted) return;
        fitted = screen.Size;
        var scale = MathF.Min(1f, fitted.Y / Height);
        Node.LocalScale = new(scale, scale, 1f);
        window.SizeDelta = fitted * (1f / scale - 1f);
    }
}

namespace Korva.Utilites;

/// <summary>
/// Fits a canvas to the window: its units are the largest with which the reference size still fits, so it grows on the side where the
/// window has more.
/// </summary>
public sealed class RootCanvas : Behaviour, IUpdate
{
    const float CameraSize = 834f;

    (int, int, float) fitted;

    /// <summary>The camera that draws it; its size decides what a canvas unit is in the world.</summary>
    public Camera? Camera { get; set; }

    protected override void OnCreate() => Fit();

    public void Update() => Fit();

    void Fit()
    {
        var screen = App.Screen;
        var size = Camera?.Size ?? CameraSize;
        if ((screen.Width, screen.Height, size) == fitted) return;
        fitted = (screen.Width, screen.Height, size);
        var unit = screen.Unit * 2f * size / screen.Height;
        Node.LocalScale = new(unit, unit, 1f);
        Node.MakeRect().Size = new Vector2(screen.Width, screen.Height) / screen.Unit;
    }
}

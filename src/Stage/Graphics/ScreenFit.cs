namespace Mirelune.Stage;

/// <summary>
/// Keeps a root canvas as large as the window. Its units are as large as they can be while <see cref="Least"/> of them are seen;
/// in a window of another shape the canvas grows to one side.
/// </summary>
public sealed class ScreenFit : Behaviour, IUpdate
{
    public Vector2 Least { get; set; } = new(2600f, 1300f);

    protected override void OnEnable() => Update();

    public void Update()
    {
        if (Camera.Of(Node) is not { } camera) return;
        var (width, height) = (App.Screen.Width, App.Screen.Height);
        var unit = MathF.Min(width / Least.X, height / Least.Y);
        var scale = unit * 2f * camera.Size / height;

        var (rect, size) = (Node.MakeRect(), new Vector2(width, height) / unit);
        if (rect.Size != size) rect.Size = size;
        if (Node.LocalScale.X != scale) Node.LocalScale = new(scale, scale, 1f);
        var (place, middle) = (Node.Position, camera.Node.Position);
        if (place.X != middle.X || place.Y != middle.Y) Node.Position = new(middle.X, middle.Y, place.Z);
    }
}

namespace Mirelune.Stage;

/// <summary>One camera's part of a frame.</summary>
sealed class View
{
    public required Camera Camera { get; set; }

    public Layer Seen { get; } = new();

    /// <summary>From the world to pixels of the picture, y downwards.</summary>
    public Matrix3x2 ToPixels { get; private set; }

    public void Begin(Camera camera, int width, int height)
    {
        Camera = camera;
        Seen.Clear();
        var scale = height / (2f * camera.Size);
        var place = camera.Node.Position;
        ToPixels = new(scale, 0f, 0f, -scale, width / 2f - place.X * scale, height / 2f + place.Y * scale);
    }
}

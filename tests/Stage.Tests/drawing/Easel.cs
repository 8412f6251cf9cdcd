using Mirelune.Stage;
using SkiaSharp;

/// <summary>A small window of 200 x 100 pixels, one for each unit; its middle is 0,0. Its only atlas holds one framed picture.</summary>
sealed class Easel : IDisposable
{
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    readonly string baked = Directory.CreateTempSubdirectory("easel").FullName;

    public Easel(bool developing = false)
    {
        Directory.CreateDirectory(Path.Combine(baked, "pictures"));
        DrawFrame(Path.Combine(baked, "pictures", "Frames.png"));
        File.WriteAllText(Path.Combine(baked, "pictures", "index.json"), """
            {"pages":[],"pictures":[{"atlas":"Frames","name":"Frame","page":"Frames.png","rect":[4,4,24,24],"size":[24,24],"pivot":[0.5,0.5],"border":10}]}
            """);
        Loop = Loop.Start(new() { Headless = true, Width = 200, Height = 100, Baked = baked, Developing = developing });
        Eye = new Node("Camera", App.Scene.Root).Add<Camera>();
        Eye.Size = 50;
        World = new("World", App.Scene.Root);
        Eye.Sees.Add(World);
        Canvas = new("Canvas", World);
        Canvas.MakeRect().Size = new(200, 100);
        Canvas.Add<Canvas>();
    }

    public Loop Loop { get; }

    public Camera Eye { get; }

    /// <summary>The field, in which the canvas stands as well.</summary>
    public Node World { get; }

    public Node Canvas { get; }

    // 8 red all round, green inside, on a clear ground
    static void DrawFrame(string file)
    {
        using var page = new SKBitmap(new SKImageInfo(32, 32, SKColorType.Bgra8888, SKAlphaType.Premul));
        page.Erase(SKColors.Transparent);
        page.Erase(SKColors.Red, new SKRectI(4, 4, 28, 28));
        page.Erase(SKColors.Lime, new SKRectI(12, 12, 20, 20));
        using var to = File.Create(file);
        page.Encode(to, SKEncodedImageFormat.Png, 100);
    }

    public Image Plate(Node parent, float x, float y, float width, float height, Color color)
    {
        var node = new Node("Plate", parent);
        node.MakeRect().Size = new(width, height);
        node.LocalPosition = new(x, y, 0);
        return node.Add(new Image { Color = color });
    }

    /// <summary>A bar in the field, with an order as cards have it.</summary>
    public Line Bar(float x, float y, float width, float height, Color color, int order)
    {
        var line = new Node("Bar", World) { LocalPosition = new(x, y, 0) }.Add(new Line { Width = height, Color = color, Order = order });
        line.Points.AddRange([new(-width / 2, 0), new(width / 2, 0)]);
        return line;
    }

    /// <summary>Draws and checks the colours at some places, told in units.</summary>
    public void Sees(params (float X, float Y, Color Color)[] places)
    {
        using var shot = Loop.Shoot();
        foreach (var (x, y, color) in places)
        {
            var found = shot[(int)(x + 100), (int)(y + 50)];
            var away = Math.Max(Math.Abs(found.R - color.R), Math.Max(Math.Abs(found.G - color.G), Math.Abs(found.B - color.B)));
            Assert.True(away < .02f, $"{color} expected at {x},{y}, {found} found");
        }
    }

    public void Dispose() => Directory.Delete(baked, recursive: true);
}

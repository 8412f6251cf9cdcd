using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>A finished picture of a frame, see <see cref="Loop.Shoot"/>.</summary>
public sealed unsafe class Shot : IDisposable
{
    readonly Bitmap pixels;

    internal Shot(Bitmap pixels) => this.pixels = pixels;

    public int Width => pixels.Width;

    public int Height => pixels.Height;

    /// <summary>The colour of a pixel, counted from the lower left as everywhere.</summary>
    public Color this[int x, int y]
    {
        get
        {
            var p = pixels.Row(Height - 1 - y)[x];
            return new((p >> 16 & 255) / 255f, (p >> 8 & 255) / 255f, (p & 255) / 255f);
        }
    }

    /// <summary>Writes a PNG, or a JPEG of the best quality if the name ends so.</summary>
    public void Save(string file)
    {
        using var image = new SKPixmap(new(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque), (nint)pixels.Pixels, pixels.Stride * sizeof(uint));
        using var to = File.Create(file);
        if (Path.GetExtension(file) is ".jpg" or ".jpeg") image.Encode(to, SKEncodedImageFormat.Jpeg, 100);
        else image.Encode(to, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4));
    }

    public void Dispose() => pixels.Dispose();
}

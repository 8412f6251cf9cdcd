using System.Runtime.InteropServices;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>How a page is stored. The build encodes all pages and the game's start waits for some, so quick formats win over small ones.</summary>
sealed record PageFormat(string Extension, Func<Stream, SKPixmap, bool> Encode)
{
    static readonly PageFormat exact = new(".png", (file, page) => page.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4)));

    static readonly PageFormat view = new(".jpg", (file, page) =>
        page.Encode(file, new SKJpegEncoderOptions(94, SKJpegEncoderDownsample.Downsample444, SKJpegEncoderAlphaOption.Ignore)));

    /// <summary>A view that fills its page is stored as JPEG, which is much smaller and looks the same. All other pages are stored exactly.</summary>
    public static PageFormat For(SKPixmap page)
    {
        // alpha is the highest byte of a pixel
        var pixels = MemoryMarshal.Cast<byte, uint>(page.GetPixelSpan());
        return pixels.ContainsAnyExceptInRange(0xFF000000, uint.MaxValue) ? exact : view;
    }

    public void Save(string path, SKPixmap page)
    {
        using var file = File.Create(path);
        if (!Encode(file, page)) throw new IOException($"{path} cannot be written.");
    }
}

using System.Runtime.InteropServices;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>How pages are stored: as WebP, which needs less than half the space of PNG.</summary>
static class PageFormat
{
    /// <summary>A view that fills its page loses a little noise, which nobody sees, and most of its size. All other pages are kept exactly.</summary>
    public static void Save(string path, SKPixmap page)
    {
        using var file = File.Create(path);
        page.Encode(file, IsView(page)
            ? new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 95)
            : new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 50));
    }

    // Alpha is the highest byte of a pixel.
    static bool IsView(SKPixmap page) =>
        !MemoryMarshal.Cast<byte, uint>(page.GetPixelSpan()).ContainsAnyExceptInRange(0xFF000000, uint.MaxValue);
}

using Mirelune.Art;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>The icon that Windows shows for the program's file. It looks for one of the right size, from lists to large tiles.</summary>
static class ProgramIcon
{
    const float Width = 948f; // units: the tile without its shadow, which small icons have no pixels for
    const int HeaderSize = 6, EntrySize = 16;

    static readonly int[] sizes = [16, 20, 24, 32, 40, 48, 64, 128, 256];

    public static void Save(string file)
    {
        var pictures = sizes.Select(Draw).ToArray();
        using var to = new BinaryWriter(File.Create(file));
        to.Write((short)0);
        to.Write((short)1); // an icon, not a pointer
        to.Write((short)sizes.Length);
        var place = HeaderSize + EntrySize * sizes.Length;
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            to.Write((byte)size); // 0 stands for 256
            to.Write((byte)size);
            to.Write((short)0);
            to.Write((short)1);
            to.Write((short)32); // bits for each pixel
            to.Write(picture.Length);
            to.Write(place);
            place += picture.Length;
        }
        foreach (var picture in pictures) to.Write(picture);
    }

    static byte[] Draw(int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(size / 2f, size / 2f);
        surface.Canvas.Scale(size / Width);
        AppIcon.Draw(new(surface.Canvas));
        using var picture = surface.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}

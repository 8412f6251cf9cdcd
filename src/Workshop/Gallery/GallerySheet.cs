/*
 * Scales finished pictures into a grid at most four columns wide and saves it as one PNG, each
 * cell captioned with its file name; the list must hold at least one picture.
 */
using Mirelune.Art;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>Finished pictures side by side, small and with their names.</summary>
static class GallerySheet
{
    const int Columns = 4, Width = 640, Gap = 16, Label = 36;

    public static void Save(string file, IReadOnlyList<string> pictures)
    {
        using var first = SKBitmap.Decode(pictures[0]);
        // The first picture sets the height for the whole sheet: 1280x800 gives cells of 640x400,
        // and pictures of other proportions are stretched into them.
        var height = Width * first.Height / first.Width;
        var columns = Math.Min(Columns, pictures.Count);
        // Rounds up, so 5 pictures in 4 columns take 2 rows.
        var rows = (pictures.Count + columns - 1) / columns;
        using var sheet = new SKBitmap(Gap + columns * (Width + Gap), Gap + rows * (height + Label + Gap));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new(0xFF15112E));
        var painter = new Art.Painter(canvas);
        for (var i = 0; i < pictures.Count; i++)
        {
            using var picture = SKImage.FromEncodedData(pictures[i]);
            var (x, y) = (Gap + i % columns * (Width + Gap), Gap + i / columns * (height + Label + Gap));
            canvas.DrawImage(picture, SKRect.Create(x, y, Width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            painter.Fill(Lettering.Small.Text(Path.GetFileNameWithoutExtension(pictures[i]), 14, .06).At(x, y + height + 24), Palette.Gleam);
        }
        using var to = File.Create(file);
        sheet.Encode(to, SKEncodedImageFormat.Png, 100);
    }
}

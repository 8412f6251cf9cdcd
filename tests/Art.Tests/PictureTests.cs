using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text.Json;
using Mirelune.Stage;
using SkiaSharp;

/// <summary>What lies on the baked pages, seen through their index as the game sees it.</summary>
public class PictureTests
{
    static readonly string folder = Path.Combine(new Files(null).Baked, "pictures");

    // The pages at half size show the same as the large ones and are read four times as fast.
    [Fact]
    public void Every_picture_shows_something_and_keeps_clear_of_its_neighbours()
    {
        using var index = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, "index.json")));
        var pictures = index.RootElement.GetProperty("pictures").EnumerateArray().Select(p => (
            Name: $"{p.GetProperty("atlas")}/{p.GetProperty("name")}",
            Page: p.GetProperty("page").ToString(),
            Rect: p.GetProperty("rect").EnumerateArray().Select(n => n.GetInt32() / 2).ToArray())).ToList();

        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(pictures.GroupBy(p => p.Page), page =>
        {
            using var pixels = SKBitmap.Decode(Path.Combine(folder, "half", page.Key));
            foreach (var (name, _, rect) in page)
            {
                var place = SKRectI.Create(rect[0], rect[1], rect[2], rect[3]);
                if (!Has(pixels, place)) faults.Add($"{name} is empty");
                if (Rim(place).Any(side => Has(pixels, side))) faults.Add($"{name} has a neighbour at its edge");
            }
        });
        Assert.Empty(faults);
    }

    static IEnumerable<SKRectI> Rim(SKRectI place) =>
    [
        new(place.Left - 1, place.Top - 1, place.Right + 1, place.Top), new(place.Left - 1, place.Bottom, place.Right + 1, place.Bottom + 1),
        new(place.Left - 1, place.Top, place.Left, place.Bottom), new(place.Right, place.Top, place.Right + 1, place.Bottom),
    ];

    // Whether anything can be seen there; what lies outside the page cannot. Alpha is the highest byte of a pixel.
    static bool Has(SKBitmap pixels, SKRectI area)
    {
        area.Intersect(pixels.Info.Rect);
        var all = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        for (var y = area.Top; y < area.Bottom; y++)
            if (all.Slice(y * pixels.Width + area.Left, area.Width).ContainsAnyExceptInRange(0u, 0x02ffffffu)) return true;
        return false;
    }
}

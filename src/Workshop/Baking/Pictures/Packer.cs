using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>Lays boxes out in rows, the tallest first, on as few pages as it takes. Even boxes get even places.</summary>
static class Packer
{
    const int LargestPage = 4096, Padding = 4;

    public sealed record Page(int Width, int Height, IReadOnlyDictionary<int, SKPointI> Places);

    public static IEnumerable<Page> Pack(IReadOnlyList<SKSizeI> boxes)
    {
        // A large box gets a page of its own. It has no neighbours, so it needs no padding either.
        foreach (var (i, box) in boxes.Index())
            if (IsPage(box)) yield return new(box.Width, box.Height, new Dictionary<int, SKPointI> { [i] = default });

        var waiting = boxes.Index().Where(b => !IsPage(b.Item)).OrderByDescending(b => b.Item.Height).ThenBy(b => b.Index).ToList();
        var area = waiting.Sum(b => (long)(b.Item.Width + Padding) * (b.Item.Height + Padding));
        var widest = waiting.Select(b => b.Item.Width + 2 * Padding).DefaultIfEmpty().Max();
        var width = Math.Clamp((int)(Math.Sqrt(area) * 1.05) / 2 * 2, widest, Math.Max(widest, LargestPage));
        while (waiting.Count > 0)
        {
            var places = new Dictionary<int, SKPointI>();
            int x = Padding, y = Padding, row = 0;
            foreach (var (i, box) in waiting)
            {
                if (x + box.Width + Padding > width) (x, y, row) = (Padding, y + row, 0);
                if (y + box.Height + Padding > LargestPage) break;
                places[i] = new(x, y);
                x += box.Width + Padding;
                row = Math.Max(row, box.Height + Padding);
            }
            waiting.RemoveRange(0, places.Count);
            yield return new(width, y + row, places);
        }
    }

    static bool IsPage(SKSizeI box) => Math.Max(box.Width, box.Height) >= LargestPage / 2;
}

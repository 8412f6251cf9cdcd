using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Mirelune.Art;
using SkiaSharp;

namespace Mirelune.Workshop;

/// <summary>
/// Draws all pictures into atlases and writes an index of them, index.json. Pages whose drawings have not changed are kept.
/// For each picture the index has its atlas and name, the page, its rectangle there in pixels, its size in canvas units, its
/// pivot (share of the size, from the upper left) and, if it can be stretched, the border in units that keeps its size.
/// The folder half/ holds the same pages at half size, for small windows: all rectangles halve exactly.
/// </summary>
sealed class PictureBaker(string folder)
{
    public const string HalfFolder = "half";

    sealed record Entry(string Atlas, string Name, string Page, int[] Rect, float[] Size, float[] Pivot, double? Border);

    sealed record Page(string File, string Key);

    sealed record Index(IReadOnlyList<Page> Pages);

    sealed record Drawing(Picture Picture, SKPicture Record, string Hash);

    sealed record Layout(string Name, Packer.Page Page, IReadOnlyList<(Drawing Drawing, SKPointI At)> Content);

    static readonly JsonSerializerOptions json = new(JsonSerializerDefaults.Web) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    public void Run()
    {
        Directory.CreateDirectory(Path.Combine(folder, HalfFolder));
        var file = Path.Combine(folder, "index.json");
        var kept = PagesOf(file).Where(p => File.Exists(InFolder(p.File)) && File.Exists(InFolder(p.File, HalfFolder))).ToDictionary(p => p.Key);
        File.Delete(file); // if this run is interrupted, the next one can't tell which pages are old, new or half written

        var entries = new ConcurrentBag<Entry>();
        var pages = new ConcurrentBag<Page>();
        var drawings = new Drawing[Catalogue.Pictures.Count];
        Parallel.For(0, drawings.Length, i => drawings[i] = Record(Catalogue.Pictures[i]));
        Parallel.ForEach(drawings.GroupBy(d => d.Picture.Atlas).SelectMany(atlas => Arrange(atlas.Key, [.. atlas])), layout =>
        {
            var content = string.Join(' ', layout.Content.Select(c => $"{c.Drawing.Picture.Name} {c.At} {c.Drawing.Hash}"));
            var key = Hash(Encoding.UTF8.GetBytes($"{layout.Name} {content}"));
            var page = kept.GetValueOrDefault(key) ?? new(Draw(layout), key);
            pages.Add(page);
            foreach (var (drawing, at) in layout.Content) entries.Add(Describe(drawing.Picture, page.File, at));
        });

        var written = pages.Select(p => p.File).ToHashSet();
        foreach (var page in (string[])[.. Directory.GetFiles(folder), .. Directory.GetFiles(InFolder(HalfFolder))])
            if (!written.Contains(Path.GetFileName(page))) File.Delete(page);
        File.WriteAllText(file, $$"""
            {"pages":[
            {{Lines(pages.OrderBy(p => p.File, StringComparer.Ordinal))}}
            ],"pictures":[
            {{Lines(entries.OrderBy(e => e.Atlas, StringComparer.Ordinal).ThenBy(e => e.Name, StringComparer.Ordinal))}}
            ]}
            """);
        Console.WriteLine($"{entries.Count} pictures on {pages.Count} pages, {pages.Except(kept.Values).Count()} of them drawn anew");
    }

    /// <summary>None when a full disk or a power cut has left half an index: then everything is drawn again.</summary>
    static IReadOnlyList<Page> PagesOf(string index)
    {
        if (!File.Exists(index)) return [];
        try { return JsonSerializer.Deserialize<Index>(File.ReadAllText(index), json)?.Pages ?? []; }
        catch (JsonException) { return []; }
    }

    string InFolder(string page, string set = "") => Path.Combine(folder, set, page);

    static string Lines<T>(IEnumerable<T> items) => string.Join(",\n", items.Select(item => JsonSerializer.Serialize(item, json)));

    static string Hash(ReadOnlySpan<byte> data) => Convert.ToHexString(SHA256.HashData(data))[..16];

    static Drawing Record(Picture picture)
    {
        using var recorder = new SKPictureRecorder();
        picture.Draw(new Painter(recorder.BeginRecording(picture.Area)));
        var record = recorder.EndRecording();
        using var data = record.Serialize();
        return new(picture, record, Hash(data.AsSpan()));
    }

    static IEnumerable<Layout> Arrange(string atlas, IReadOnlyList<Drawing> drawings)
    {
        var pages = Packer.Pack([.. drawings.Select(d => PixelSize(d.Picture))]).ToList();
        return pages.Select((page, i) => new Layout(pages.Count == 1 ? atlas : $"{atlas}-{i + 1}", page,
            [.. page.Places.Select(place => (drawings[place.Key], place.Value))]));
    }

    // Even, so that the page can be halved; the picture is stretched by the pixel that this may add.
    static SKSizeI PixelSize(Picture picture)
    {
        int Even(float units) => (int)MathF.Ceiling(units * (float)picture.Detail / 2) * 2;
        return new(Even(picture.Area.Width), Even(picture.Area.Height));
    }

    static Entry Describe(Picture picture, string page, SKPointI at)
    {
        var size = PixelSize(picture);
        return new(picture.Atlas, picture.Name, page, [at.X, at.Y, size.Width, size.Height], [picture.Area.Width, picture.Area.Height],
            [picture.Pivot.X, picture.Pivot.Y], picture.Border > 0 ? picture.Border : null);
    }

    string Draw(Layout layout)
    {
        using var bitmap = new SKBitmap(layout.Page.Width, layout.Page.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var pixels = bitmap.PeekPixels();
        Parallel.ForEach(layout.Content.SelectMany(c => Bands(c.Drawing, c.At)), band =>
        {
            using var part = pixels.ExtractSubset(band.Place);
            using var surface = SKSurface.Create(part);
            var (canvas, area, size) = (surface.Canvas, band.Drawing.Picture.Area, PixelSize(band.Drawing.Picture));
            canvas.Translate(0, -band.Top);
            canvas.Scale(size.Width / area.Width, size.Height / area.Height);
            canvas.Translate(-area.Left, -area.Top);
            canvas.DrawPicture(band.Drawing.Record);
        });
        var format = PageFormat.For(pixels);
        var file = layout.Name + format.Extension;
        format.Save(InFolder(file), pixels);

        using var half = new SKBitmap(bitmap.Info.WithSize(bitmap.Width / 2, bitmap.Height / 2));
        using var halfPixels = half.PeekPixels();
        pixels.ScalePixels(halfPixels, new SKSamplingOptions(SKFilterMode.Linear));
        format.Save(InFolder(file, HalfFolder), halfPixels);
        return file;
    }

    // All cores share the work: small pictures are drawn as a whole, large ones in horizontal bands.
    static IEnumerable<(Drawing Drawing, int Top, SKRectI Place)> Bands(Drawing drawing, SKPointI at)
    {
        const int band = 256;
        var size = PixelSize(drawing.Picture);
        for (var top = 0; top < size.Height; top += band)
            yield return (drawing, top, SKRectI.Create(at.X, at.Y + top, size.Width, Math.Min(band, size.Height - top)));
    }
}

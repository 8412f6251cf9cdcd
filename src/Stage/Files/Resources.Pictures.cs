using System.Text.Json;
using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>The baked pictures, by the names in their index.</summary>
public sealed partial class Resources
{
    sealed class BakedAtlas : Atlas
    {
        public bool Asked { get; set; }

        public Dictionary<string, Picture> Pictures { get; } = [];

        public override IEnumerable<Picture> All => Pictures.Values;

        public override Picture? Find(string name) => Pictures.GetValueOrDefault(name);
    }

    readonly HashSet<string> missed = [];
    Dictionary<string, BakedAtlas>? atlases;
    Picture? placeholder;

    internal Pages Pages { get; } = new(Path.Combine(App.Files.Baked, "pictures"));

    // An atlas that is asked for will soon be shown, so its pages begin to load.
    BakedAtlas? LoadAtlas(string path)
    {
        var atlas = FindAtlas(path);
        if (atlas is { Asked: false })
        {
            atlas.Asked = true;
            Prepare(path);
        }
        return atlas;
    }

    // The game names atlases by longer paths than the index does; the last name decides.
    BakedAtlas? FindAtlas(string path)
    {
        atlases ??= ReadIndex();
        var found = atlases.GetValueOrDefault(path[(path.LastIndexOf('/') + 1)..]);
        if (found is null && missed.Add(path)) App.Log.Error($"There is no atlas \"{path}\".");
        return found;
    }

    Picture? FindPicture(string path, Entry? asker = null)
    {
        var slash = Math.Max(path.LastIndexOf('/'), 0);
        if (FindAtlas(path[..slash])?.Find(path[(slash + 1)..]) is { } found) return found;
        if (missed.Add(path)) App.Log.Error($"{(asker is { } line ? line.Place + ": " : "")}There is no picture \"{path}\".");
        return App.Options.Developing ? Placeholder : null;
    }

    /// <summary>Cuts a picture file that came after the program into equal frames, row by row from the top. Sizes are in pixels.</summary>
    /// <returns>None when it can't be read, or is too small for so many.</returns>
    public Picture[] Frames(string file, int width, int height, int columns, int rows)
    {
        using var codec = SKCodec.Create(file);
        if (codec is null || Math.Min(Math.Min(width, height), Math.Min(columns, rows)) <= 0) return [];
        if ((long)width * columns > codec.Info.Width || (long)height * rows > codec.Info.Height) return [];
        var page = new Page(Pages, file);
        var frames = new Picture[columns * rows];
        for (var i = 0; i < frames.Length; i++)
        {
            var (x, y) = (i % columns * width, i / columns * height);
            frames[i] = new() { Name = $"{i}", Size = new(width, height), Page = page };
            page.Put(frames[i], new(x, y, x + width, y + height));
        }
        return frames;
    }

    /// <summary>A picture file that came after the program, as a whole.</summary>
    /// <returns>Nothing when it can't be read, or is larger than anybody needs.</returns>
    public Picture? Photo(string file)
    {
        const int most = 4096; // pixels in a row

        using var codec = SKCodec.Create(file);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > most) return null;
        return Frames(file, codec.Info.Width, codec.Info.Height, 1, 1) is [var photo] ? photo : null;
    }

    Picture Placeholder
    {
        get
        {
            if (placeholder is not null) return placeholder;
            var page = new Page(Pages, null);
            placeholder = new() { Name = "?", Size = new(128f), Page = page };
            page.Put(placeholder, new(0, 0, 128, 128));
            return placeholder;
        }
    }

    Dictionary<string, BakedAtlas> ReadIndex()
    {
        Dictionary<string, BakedAtlas> all = [];
        var file = Path.Combine(Pages.Folder, "index.json");
        if (!File.Exists(file))
        {
            App.Log.Error($"No pictures are baked: {file} is missing.");
            return all;
        }
        AddPictures(all, File.ReadAllBytes(file), null);
        return all;
    }

    void AddPictures(Dictionary<string, BakedAtlas> all, byte[] json, Bundle? bundle)
    {
        using var index = JsonDocument.Parse(json);
        Dictionary<string, Page> pages = [];
        foreach (var entry in index.RootElement.GetProperty("pictures").EnumerateArray())
        {
            var (atlas, pageName) = (Text("atlas"), Text("page"));
            if (!pages.TryGetValue(pageName, out var page)) pages[pageName] = page = new(Pages, pageName, bundle);
            if (!all.TryGetValue(atlas, out var into)) all[atlas] = into = new() { Name = atlas };

            JsonElement size = entry.GetProperty("size"), pivot = entry.GetProperty("pivot"), rect = entry.GetProperty("rect");
            var picture = new Picture
            {
                Name = Text("name"),
                Size = new(size[0].GetSingle(), size[1].GetSingle()),
                Pivot = new(pivot[0].GetSingle(), 1f - pivot[1].GetSingle()),
                Border = entry.TryGetProperty("border", out var border) ? new(border.GetSingle()) : default,
                Page = page,
                Atlas = into,
            };
            var (x, y) = (rect[0].GetInt32(), rect[1].GetInt32());
            page.Put(picture, new(x, y, x + rect[2].GetInt32(), y + rect[3].GetInt32()));
            into.Pictures[picture.Name] = picture;

            string Text(string name) => entry.GetProperty(name).GetString() ?? "";
        }
    }
}

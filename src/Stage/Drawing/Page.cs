using SkiaSharp;

namespace Mirelune.Stage;

/// <summary>
/// A large picture that holds many small ones. It is in memory only while something shows it, at the size that the window needs.
/// </summary>
/// <param name="file">Its name in the folder of the pages; none = checkers, which stand for whatever is missing.</param>
/// <param name="bundle">Where it lies instead, if it came after the program.</param>
sealed unsafe class Page(Pages pages, string? file, Bundle? bundle = null)
{
    sealed record Load(Bitmap Pixels, SKSizeI Full, float Share);

    readonly List<(Picture Picture, SKRectI Place)> pictures = [];
    Task<Load>? loading;
    Texture? texture;
    float detail = float.MaxValue, share;
    SKRectI? cut; // the part of the file that it holds; none = all of it

    /// <summary>The last frame in which something was drawn from it, or was about to be.</summary>
    public long UsedAt { get; private set; }

    public long Bytes => texture is null ? 0 : texture.Width * (long)texture.Height * sizeof(uint);

    public bool IsLoading => loading is not null;

    /// <summary>Its pixels are here and only need to go to the painter.</summary>
    public bool IsReady => loading is { IsCompleted: true };

    /// <summary>It can be drawn from without a wait.</summary>
    public bool IsHere => loading?.IsCompleted ?? texture is not null;

    public void Put(Picture picture, SKRectI place)
    {
        pictures.Add((picture, place));
        detail = Math.Min(detail, place.Width / picture.Size.X);
    }

    /// <summary>The texture to draw from in this frame. Waits for its pixels unless they were prepared in time.</summary>
    public Texture Use()
    {
        UsedAt = pages.Frame;
        if (texture is not null) return texture;
        pages.PrepareSeen?.Invoke();
        return Take();
    }

    float Wanted => Share(pages.Scale / detail);

    /// <summary>Begins to load on another thread, unless the pixels are here at the right size.</summary>
    public void Prepare()
    {
        UsedAt = pages.Frame;
        var wanted = Wanted;
        if (loading is not null || texture is not null && wanted == share) return;
        loading = Task.Run(() => Read(wanted));
        if (pages.AreWatched) App.Errands.Count(loading);
        pages.Begun(this);
    }

    /// <summary>Hands the loaded pixels to the painter.</summary>
    public Texture Take()
    {
        Prepare();
        while (loading is not null)
        {
            var load = loading.GetAwaiter().GetResult();
            loading = null;
            if (load.Share == Wanted) Put(load);
            else
            {
                // the window has changed meanwhile
                load.Pixels.Dispose();
                Prepare();
            }
        }
        return texture ?? throw new InvalidOperationException($"The page {file} has no pixels.");
    }

    /// <summary>A picture on its own, for the system; its colours are not multiplied by their alpha.</summary>
    public SKBitmap? Copy(Picture picture, float scale)
    {
        if (file is null) return null;
        using var codec = Open(file);
        using var page = codec is null ? null : SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Bgra8888).WithAlphaType(SKAlphaType.Premul));
        using var part = new SKBitmap();
        if (page is null || !page.ExtractSubset(part, pictures.Find(p => p.Picture == picture).Place)) return null;
        using var small = part.Resize(part.Info.WithSize((int)(picture.Size.X * scale), (int)(picture.Size.Y * scale)), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var plain = new SKBitmap(small.Info.WithAlphaType(SKAlphaType.Unpremul));
        using var pixels = small.PeekPixels();
        pixels.ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes);
        return plain;
    }

    /// <summary>The same picture on a page of its own.</summary>
    public Picture Cut(Picture picture)
    {
        var place = pictures.Find(p => p.Picture == picture).Place;
        using var whole = file is null || cut is not null ? null : Open(file);
        if (whole is null || whole.Info.Width == place.Width) return picture;
        var page = new Page(pages, file, bundle) { cut = place };
        var alone = new Picture { Name = picture.Name, Size = picture.Size, Pivot = picture.Pivot, Border = picture.Border, Page = page };
        page.Put(alone, new(0, 0, place.Width, place.Height));
        return alone;
    }

    public void Release()
    {
        texture?.Dispose();
        texture = null;
    }

    // Each shrinking blurs a little, so small steps are left to the painter.
    static float Share(float exact) => exact switch
    {
        > .75f => 1f,
        > .4f and <= .55f => .5f,
        _ => MathF.Max(exact, .05f),
    };

    void Put(Load load)
    {
        texture?.Dispose();
        texture = App.Painter.Load(load.Pixels);
        share = load.Share;
        Arrange(texture, load.Full);
    }

    void Arrange(Texture texture, SKSizeI full)
    {
        var size = new Vector4(full.Width, full.Height, full.Width, full.Height);
        foreach (var (picture, place) in pictures)
        {
            // a picture that fills its page has no clear rim
            var rim = place.Width < full.Width || place.Height < full.Height ? 1f : 0f;
            picture.Inner = new Vector4(place.Left, place.Top, place.Right, place.Bottom) / size;
            picture.Place = picture.Inner + new Vector4(-rim / texture.Width, -rim / texture.Height, rim / texture.Width, rim / texture.Height);
            picture.Rim = rim * full.Width / texture.Width * picture.Size.X / place.Width;
            var corner = -picture.Size * picture.Pivot - new Vector2(picture.Rim);
            picture.Outer = new(corner.X, corner.Y, picture.Size.X + 2f * picture.Rim, picture.Size.Y + 2f * picture.Rim);
        }
    }

    SKCodec? Open(string name)
    {
        if (bundle is null) return Path.Combine(pages.Folder, name) is var path && File.Exists(path) ? SKCodec.Create(path) : null;
        return bundle.Read(name) is { } bytes ? SKCodec.Create(SKData.CreateCopy(bytes)) : null;
    }

    Load Read(float wanted)
    {
        if (file is null) return Checkers(wanted);
        try
        {
            if (cut is { } part) return Read(file, part, wanted);
            using var half = wanted <= .5f ? Open("half/" + file) : null;
            var halved = half is not null;
            using var whole = halved ? null : Open(file);
            var codec = half ?? whole ?? throw new IOException("there is no readable picture");
            var left = halved ? wanted * 2f : wanted;
            var full = codec.Info.Size;
            // shrinking small pages saves nothing
            var size = left < 1f && full.Width * full.Height > 256 * 256 ? codec.GetScaledDimensions(left) : full;
            var pixels = new Bitmap(size.Width, size.Height);
            var info = new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
            if (codec.GetPixels(info, (nint)pixels.Pixels, pixels.Stride * sizeof(uint), default) is not SKCodecResult.Success and var result)
                App.Log.Error($"The page {file} is damaged: {result}.");
            return new(pixels, halved ? new(full.Width * 2, full.Height * 2) : full, wanted);
        }
        catch (IOException e)
        {
            App.Log.Error($"The page {file} cannot be shown: {e.Message}.");
            return Checkers(wanted);
        }
    }

    Load Read(string name, SKRectI part, float wanted)
    {
        using var codec = Open(name) ?? throw new IOException("there is no readable picture");
        using var whole = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Bgra8888).WithAlphaType(SKAlphaType.Premul)) ?? throw new IOException("its picture is damaged");
        using var from = whole.PeekPixels();
        var pixels = new Bitmap(part.Width, part.Height);
        from.ReadPixels(new(part.Width, part.Height, SKColorType.Bgra8888, SKAlphaType.Premul), (nint)pixels.Pixels, pixels.Stride * sizeof(uint), part.Left, part.Top);
        return new(pixels, part.Size, wanted);
    }

    Load Checkers(float wanted)
    {
        var full = pictures.Aggregate(SKRectI.Empty, static (all, p) => SKRectI.Union(all, p.Place)).Size;
        var pixels = new Bitmap(full.Width / 8, full.Height / 8);
        for (var y = 0; y < pixels.Height; y++)
            for (var x = 0; x < pixels.Width; x++) pixels.Row(y)[x] = (x / 2 + y / 2) % 2 == 0 ? 0xffff00ff : 0xff202020;
        return new(pixels, full, wanted);
    }
}

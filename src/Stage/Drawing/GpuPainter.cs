using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirelune.Stage;

/// <summary>Draws through the graphics card. Quads with the same texture go to it in one call.</summary>
sealed unsafe class GpuPainter : Painter
{
    const int Room = 8192;

    struct Corner
    {
        public Vector2 At;
        public Vector4 Tint;
        public Vector2 From;
    }

    static readonly Corner[] corners = GC.AllocateUninitializedArray<Corner>(Room * 4, pinned: true);
    static readonly int[] order = MakeOrder();

    readonly SDL_Window* window;
    readonly SDL_Renderer* renderer;
    readonly List<Texture> textures = [];
    Texture? texture, target;
    int count, width, height;

    GpuPainter(SDL_Window* window, SDL_Renderer* renderer)
    {
        this.window = window;
        this.renderer = renderer;
        // the default repeats a texture beyond its edges
        SDL_SetRenderTextureAddressMode(renderer, SDL_TextureAddressMode.SDL_TEXTURE_ADDRESS_CLAMP, SDL_TextureAddressMode.SDL_TEXTURE_ADDRESS_CLAMP);
        Measure();
    }

    public override int Width => target?.Width ?? width;

    public override int Height => target?.Height ?? height;

    /// <summary>The painter of a window, or none when no graphics card can serve it.</summary>
    public static GpuPainter? For(SDL_Window* window)
    {
        if (!IsThere())
        {
            App.Log.Warning("The system has no graphics card; drawing without one.");
            return null;
        }
        // SDL's own software renderer blends turned pictures wrongly, so it is not on the list
        var renderer = SDL_CreateRenderer(window, "direct3d11,metal,opengl,opengles2");
        if (renderer is not null && !IsImitated()) return new(window, renderer);
        App.Log.Warning($"No graphics card to draw with ({(renderer is null ? SDL_GetError() : "only an imitation of one")}); drawing without one.");
        if (renderer is not null) SDL_DestroyRenderer(renderer);
        return null;
    }

    // Linux has a device for each card. Where there is none, asking its libraries all the same would hold up the first picture.
    static bool IsThere() =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");

    // Systems without a card may offer a library that does its work on the processor, much slower than our own painter.
    static bool IsImitated()
    {
        const uint nameOfCard = 0x1f01; // GL_RENDERER
        if (SDL_GL_GetCurrentContext() is null) return false;
        var ask = (delegate* unmanaged[Cdecl]<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var name = ask is null ? null : Marshal.PtrToStringUTF8((nint)ask(nameOfCard));
        return name is not null && (name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader"));
    }

    public override Texture Load(Bitmap pixels)
    {
        var made = Make(pixels.Width, pixels.Height, isTarget: false);
        Send(made, pixels, new(0, 0, pixels.Width, pixels.Height));
        pixels.Dispose();
        return made;
    }

    public override Texture Sheet(int width, int height)
    {
        var made = Make(width, height, isTarget: false);
        made.Bitmap = new(width, height);
        Send(made, made.Bitmap, new(0, 0, width, height));
        return made;
    }

    public override Texture Target(int width, int height) => Make(width, height, isTarget: true);

    public override void Draw(Texture from, in Quad q)
    {
        if (from != texture || count == Room)
        {
            Flush();
            texture = from;
        }
        if (from is { Bitmap: { } sheet, Changed: { IsEmpty: false } changed })
        {
            Send(from, sheet, changed);
            from.MarkSent();
        }
        var c = corners.AsSpan(count++ * 4, 4);
        Put(ref c[0], q.At, q.From, q.Tint);
        Put(ref c[1], q.At + q.Across, q.From + q.FromAcross, q.Tint);
        // a triangle's second half has no area
        Put(ref c[2], q.Half ? q.At + q.Down : q.At + q.Across + q.Down, q.Half ? q.From + q.FromDown : q.From + q.FromAcross + q.FromDown, q.Tint);
        Put(ref c[3], q.At + q.Down, q.From + q.FromDown, q.Tint);

        static void Put(ref Corner corner, Vector2 at, Vector2 from, in Vector4 tint) => (corner.At, corner.Tint, corner.From) = (at, tint, from);
    }

    public override void Clip(in PixelArea area)
    {
        Flush();
        var part = new SDL_Rect { x = area.Left, y = area.Top, w = Math.Max(area.Width, 0), h = Math.Max(area.Height, 0) };
        Check(SDL_SetRenderClipRect(renderer, &part));
    }

    public override void Into(Texture? to)
    {
        Flush();
        target = to;
        Check(SDL_SetRenderTarget(renderer, to is null ? null : (SDL_Texture*)to.Handle));
        Check(SDL_SetRenderClipRect(renderer, null));
    }

    public override void Clear(in Color color)
    {
        Flush();
        Check(SDL_SetRenderDrawColorFloat(renderer, color.R * color.A, color.G * color.A, color.B * color.A, color.A));
        Check(SDL_RenderClear(renderer));
    }

    public override Bitmap Read()
    {
        Flush();
        var copy = new Bitmap(Width, Height);
        var read = SDL_RenderReadPixels(renderer, null);
        var plain = read is null ? null : SDL_ConvertSurface(read, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        if (plain is null) App.Log.Error($"The picture cannot be read back: {SDL_GetError()}");
        else
            for (var y = 0; y < Math.Min(copy.Height, plain->h); y++)
                new Span<uint>((void*)(plain->pixels + y * plain->pitch), Math.Min(copy.Width, plain->w)).CopyTo(copy.Row(y));
        SDL_DestroySurface(plain);
        SDL_DestroySurface(read);
        return copy;
    }

    public override void Present()
    {
        Flush();
        var began = Stopwatch.GetTimestamp();
        Check(SDL_RenderPresent(renderer));
        Outside += Stopwatch.GetTimestamp() - began;
    }

    // the graphics card resizes its picture with the window
    public override void Resize(int width, int height) => Measure();

    /// <summary>The card has lost all textures: sheets are sent again, the others are made anew when they are needed.</summary>
    public void Restore()
    {
        foreach (var lost in textures.ToArray())
        {
            SDL_DestroyTexture((SDL_Texture*)lost.Handle);
            lost.Handle = 0;
            if (lost.Bitmap is { } sheet)
            {
                lost.Handle = Create(lost.Width, lost.Height, isTarget: false);
                Send(lost, sheet, new(0, 0, lost.Width, lost.Height));
            }
            else lost.Dispose();
        }
    }

    internal override void Free(Texture gone)
    {
        if (texture == gone)
        {
            Flush();
            texture = null;
        }
        textures.Remove(gone);
        if (gone.Handle != 0) SDL_DestroyTexture((SDL_Texture*)gone.Handle);
        gone.Handle = 0;
    }

    public override void Dispose()
    {
        base.Dispose();
        foreach (var left in textures.ToArray()) left.Dispose();
        SDL_DestroyRenderer(renderer);
    }

    Texture Make(int width, int height, bool isTarget)
    {
        var made = new Texture(this, width, height) { Handle = Create(width, height, isTarget) };
        textures.Add(made);
        return made;
    }

    nint Create(int width, int height, bool isTarget)
    {
        var access = isTarget ? SDL_TextureAccess.SDL_TEXTUREACCESS_TARGET : SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC;
        var handle = SDL_CreateTexture(renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, access, width, height);
        if (handle is null) App.Log.Error($"No texture of {width} x {height}: {SDL_GetError()}");
        SDL_SetTextureBlendMode(handle, SDL_BlendMode.SDL_BLENDMODE_BLEND_PREMULTIPLIED);
        SDL_SetTextureScaleMode(handle, SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
        return (nint)handle;
    }

    static void Send(Texture to, Bitmap pixels, in PixelArea part)
    {
        var area = new SDL_Rect { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
        Check(SDL_UpdateTexture((SDL_Texture*)to.Handle, &area, (nint)(pixels.Pixels + (long)part.Top * pixels.Stride + part.Left), pixels.Stride * sizeof(uint)));
    }

    void Flush()
    {
        if (count > 0 && texture is { Handle: not 0 })
        {
            var began = Stopwatch.GetTimestamp();
            fixed (Corner* c = corners)
            fixed (int* i = order)
                Check(SDL_RenderGeometryRaw(renderer, (SDL_Texture*)texture.Handle, &c->At.X, sizeof(Corner), (SDL_FColor*)&c->Tint, sizeof(Corner),
                    &c->From.X, sizeof(Corner), count * 4, (nint)i, count * 6, sizeof(int)));
            (Quads, Calls, Outside) = (Quads + count, Calls + 1, Outside + Stopwatch.GetTimestamp() - began);
        }
        count = 0;
    }

    void Measure()
    {
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        (width, height) = (w, h);
    }

    static void Check(SDLBool done)
    {
        if (!done) App.Log.Error($"The graphics card refuses: {SDL_GetError()}");
    }

    static int[] MakeOrder()
    {
        ReadOnlySpan<int> two = [0, 1, 2, 0, 2, 3];
        var all = GC.AllocateUninitializedArray<int>(Room * 6, pinned: true);
        for (var i = 0; i < all.Length; i++) all[i] = i / 6 * 4 + two[i % 6];
        return all;
    }
}

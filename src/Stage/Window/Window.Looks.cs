using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Mirelune.Stage;

/// <summary>The window's icon and its mouse pointer: pictures of the atlas "Program", if the program has one.</summary>
public sealed unsafe partial class Window
{
    const float IconSize = 256f;

    Task<(SKBitmap? Icon, SKBitmap? Cursor)>? looks;
    SDL_Cursor* cursor;

    // The pictures are read while the first frames are drawn, and used when they are ready.
    void BeginLooks()
    {
        var (icon, arrow) = (App.Resources.Picture("Program/Icon"), App.Resources.Picture("Program/Cursor"));
        var unit = MathF.Max(App.Screen.Height / 1625f, .5f);
        looks = Task.Run(() => (Copy(icon, IconSize / (icon?.Size.X ?? 1f)), Copy(arrow, unit)));
        static SKBitmap? Copy(Picture? picture, float scale) => picture?.Page?.Copy(picture, scale);
    }

    void PutOnLooks()
    {
        if (looks is not { IsCompleted: true }) return;
        var (icon, arrow) = looks.GetAwaiter().GetResult();
        looks = null;
        if (icon is not null)
        {
            var surface = Surface(icon);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
        if (arrow is not null)
        {
            var surface = Surface(arrow);
            var tip = App.Resources.Picture("Program/Cursor")?.Pivot ?? new(0f, 1f);
            cursor = SDL_CreateColorCursor(surface, (int)(tip.X * arrow.Width), (int)((1f - tip.Y) * arrow.Height));
            SDL_SetCursor(cursor);
            SDL_DestroySurface(surface);
        }
        icon?.Dispose();
        arrow?.Dispose();
    }

    // it uses the bitmap's own pixels
    static SDL_Surface* Surface(SKBitmap picture) =>
        SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, picture.GetPixels(), picture.RowBytes);
}

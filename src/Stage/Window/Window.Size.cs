using SDL;
using static SDL.SDL3;

namespace Mirelune.Stage;

/// <summary>How large the window is.</summary>
public sealed unsafe partial class Window
{
    const int LeastWidth = 1024, LeastHeight = 640;
    const int Frame = 40; // the bar that the system adds above; it can't be measured before the window is there

    ulong resized; // when the size changed last

    // As large as the options say in the units of this display, but no larger than it has room.
    static (int Width, int Height) FirstSize(SDL_DisplayID display)
    {
        var (width, height) = (App.Options.Width, App.Options.Height);
        // also 1 where the system enlarges windows itself
        var unit = SDL_GetDisplayContentScale(display) is > 0f and var scale ? scale : 1f;
        SDL_Rect room;
        var most = SDL_GetDisplayUsableBounds(display, &room) ? MathF.Min((float)room.w / width, (room.h - Frame * unit) / height) : unit;
        unit = MathF.Min(unit, most);
        return ((int)(width * unit), (int)(height * unit));
    }

    void SetSize(int width, int height, bool fullScreen)
    {
        SDL_SetWindowFullscreen(window, fullScreen);
        SDL_SyncWindow(window);     // a window that still fills the screen can't be resized
        var density = SDL_GetWindowPixelDensity(window);
        if (!fullScreen) SDL_SetWindowSize(window, (int)(width / density), (int)(height / density));
    }

    void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var full = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        if ((width, height) != (App.Screen.Width, App.Screen.Height)) resized = SDL_GetTicksNS();
        App.Screen.Follow(Math.Max(width, 1), Math.Max(height, 1), full);
        var mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(window));
        if (mode is not null) App.Screen.Monitor = ((int)(mode->w * mode->pixel_density), (int)(mode->h * mode->pixel_density));
    }
}

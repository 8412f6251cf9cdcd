using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirelune.Stage;

/// <summary>
/// The program's window: shows the frames, 60 a second, and feeds the run with touches, keys and text. All of it happens on the
/// thread that opened it.
/// </summary>
public sealed unsafe partial class Window : IDisposable
{
    const ulong FrameTime = 1_000_000_000 / 60;

    readonly Loop loop;
    readonly SDL_Window* window;
    readonly SoftPainter? soft;
    bool minimised;

    Window(Loop loop, SDL_Window* window, (int Width, int Height) size)
    {
        this.loop = loop;
        this.window = window;
        SDL_SetWindowMinimumSize(window, Math.Min(LeastWidth, size.Width), Math.Min(LeastHeight, size.Height));
        SDL_SetWindowAspectRatio(window, 1.6f, 1.6f);
        Measure();

        App.Painter.Dispose();
        App.Painter = (Painter?)(App.Options.GraphicsCard ? GpuPainter.For(window) : null) ?? new SoftPainter(App.Screen.Width, App.Screen.Height);
        soft = App.Painter as SoftPainter;
        App.Screen.Window = SetSize;
        App.Device.OpenLink = static address => address.Scheme is "https" or "http" or "mailto" && SDL_OpenURL(address.AbsoluteUri);
        App.Device.Rumble = Rumble;
        App.Device.CanRumble = () => pads.Count > 0;
        App.Device.ReadClipboard = static () => SDL_GetClipboardText() ?? "";
        App.Device.WriteClipboard = static text => SDL_SetClipboardText(text);
    }

    /// <summary>Opens the window for a run that was started without <see cref="StartOptions.Headless"/>; none on a machine without a display.</summary>
    /// <param name="meanwhile">Builds the first scene on another thread, as the system takes its time.</param>
    /// <param name="fullScreen">It fills the screen from the beginning.</param>
    public static Window? Open(Loop loop, string title, Action? meanwhile = null, bool fullScreen = false)
    {
        // the drawing library looks at all fonts of the system when it first needs a brush
        Task.Run(static () => new SkiaSharp.SKPaint().Dispose());
        var scene = Task.Run(() =>
        {
            meanwhile?.Invoke();
            foreach (var graphic in App.Scene.Root.All<Graphic>(inactive: false)) graphic.Shown?.Page?.Prepare();
            Lettering.Prepare();
        });
        var opened = Create(loop, title, fullScreen);
        scene.GetAwaiter().GetResult();
        return opened;
    }

    static Window? Create(Loop loop, string title, bool fullScreen)
    {
        // neither mouse nor finger imitates the other
        SDL_SetHint("SDL_TOUCH_MOUSE_EVENTS", "0");
        SDL_SetHint("SDL_MOUSE_TOUCH_EVENTS", "0");
        // a click that brings the window back also counts within it
        SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        // pictures of our own go straight to the screen, not through a graphics library that has no card
        SDL_SetHint("SDL_FRAMEBUFFER_ACCELERATION", "0");
        // an idle game must not keep the screen awake, nor switch off the desktop's effects
        SDL_SetHint("SDL_VIDEO_ALLOW_SCREENSAVER", "1");
        SDL_SetHint("SDL_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR", "0");
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            var size = FirstSize(SDL_GetPrimaryDisplay());
            var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
            if (fullScreen) flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
            var window = SDL_CreateWindow(title, size.Width, size.Height, flags);
            if (window is not null) return new(loop, window, size);
        }
        App.Log.Error($"No window can be opened: {SDL_GetError()}");
        return null;
    }

    /// <summary>Whether a graphics card paints the frames, and not the processor.</summary>
    public bool HasGraphicsCard => soft is null;

    /// <summary>The language that the player has set for the system, two letters.</summary>
    public static string SystemLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        return locales is { Count: > 0 } ? SDL3Text(locales[0].language) ?? "en" : "en";
    }

    /// <summary>Runs frames until the program is asked to end.</summary>
    public void Run()
    {
        // a system that shuts down, a terminal that closes, and a developer who presses Ctrl+C close the window as a player would
        using var shutdown = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var hangup = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        ulong last = SDL_GetTicksNS(), due = last;
        while (!App.Device.QuitAsked)
        {
            TakeEvents();
            if (minimised)
            {
                SDL_Delay(50);
                last = due = SDL_GetTicksNS();
                continue;
            }
            var now = SDL_GetTicksNS();
            // after a standstill the game goes on where it was
            loop.Frame(Math.Min((now - last) / 1e9f, .1f));
            last = now;
            FollowWriting();
            loop.Draw();
            if (soft is not null) Show(soft);
            if (App.Clock.Frame == 1) Settle();
            PutOnLooks();

            // no catching up after a late frame
            due = Math.Max(due + FrameTime, SDL_GetTicksNS());
            if (App.Clock.Frame <= Loop.FramesOfStart) continue;
            if (due > SDL_GetTicksNS() + FrameTime / 2) loop.Tidy();
            Wait(due);
        }
        // the last save may take a moment, and a window that doesn't answer would tempt the player to kill the program
        App.Sound.Suspend();
        SDL_HideWindow(window);
        loop.Finish(() => Wait(due += FrameTime));
    }

    // Starts what takes a moment and can wait until the first picture is shown.
    void Settle()
    {
        App.Log.Trace($"First picture after {Clock.SinceLaunch:0.00} s.");
        if (SoundBoard.Open() is { } sounds) App.Sound = sounds;
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        BeginLooks();
    }

    public void Dispose()
    {
        foreach (var pad in pads.Values) SDL_CloseGamepad((SDL_Gamepad*)pad);
        (App.Sound as IDisposable)?.Dispose();
        SDL_DestroyCursor(cursor);
        App.Painter.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    static void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        App.Device.IsShuttingDown = true;
        var e = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&e);
    }

    static void Wait(ulong due)
    {
        var now = SDL_GetTicksNS();
        if (due > now) SDL_DelayNS(due - now);
    }

    // Only what has changed goes to the screen.
    void Show(SoftPainter soft)
    {
        var surface = SDL_GetWindowSurface(window);
        if (surface is null) return;
        var picture = soft.Picture;
        var changes = soft.Changes;
        var parts = stackalloc SDL_Rect[changes.Length];
        var count = 0;
        foreach (var change in changes)
        {
            var part = change.Within(new(0, 0, surface->w, surface->h));
            if (part.IsEmpty) continue;
            for (var y = part.Top; y < part.Bottom; y++)
                picture.Row(y)[part.Left..part.Right].CopyTo(new((uint*)(surface->pixels + y * surface->pitch) + part.Left, part.Width));
            if (count > 0 && parts[count - 1] is var last && (last.x, last.w, last.y + last.h) == (part.Left, part.Width, part.Top)) parts[count - 1].h += part.Height;
            else parts[count++] = new() { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
        }
        changes.Clear();
        if (count > 0) SDL_UpdateWindowSurfaceRects(window, parts, count);
    }

    static string? SDL3Text(byte* text) => System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)text);
}

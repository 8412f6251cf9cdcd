using SDL;
using static SDL.SDL3;

namespace Mirelune.Stage;

public sealed unsafe partial class Window
{
    const int Mouse = 0;
    const ulong Echo = 20_000_000; // ns; no finger clicks again so soon, but some window managers report a quick tap twice
    const ulong DoubleClick = 500_000_000; // ns; its second click is dropped when the first one has resized the window

    readonly Dictionary<ulong, int> fingers = [];
    readonly Dictionary<uint, nint> pads = [];
    bool pressed, writing;
    Vector2 mouse;
    int releasedFor;
    ulong released;

    void TakeEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
        CheckRelease();
    }

    void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: App.Device.TellClosing(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED: Measure(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: soft?.ShowAll(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Pause(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: Pause(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: LetGo(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE: App.Input.FeedMouse(null); break;
            case SDL_EventType.SDL_EVENT_RENDER_DEVICE_RESET:
            case SDL_EventType.SDL_EVENT_RENDER_TARGETS_RESET:
                App.Resources.Pages.ReleaseAll();
                (App.Painter as GpuPainter)?.Restore();
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                mouse = Pixel(e.motion.x, e.motion.y);
                App.Input.FeedMouse(mouse);
                if (pressed) App.Input.Feed(Mouse, TouchPhase.Moved, mouse);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                var pause = e.button.timestamp - released;
                if (pause < Echo || (pause < DoubleClick && resized > released)) break;
                (pressed, releasedFor, mouse) = (true, 0, Pixel(e.button.x, e.button.y));
                App.Input.Feed(Mouse, TouchPhase.Began, mouse);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                (mouse, released) = (Pixel(e.button.x, e.button.y), e.button.timestamp);
                Release(TouchPhase.Ended);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                App.Input.FeedSecond(e.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: App.Input.FeedWheel(e.wheel.y); break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN: TakeFinger(e.tfinger, TouchPhase.Began); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: TakeFinger(e.tfinger, TouchPhase.Moved); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: TakeFinger(e.tfinger, TouchPhase.Ended); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: TakeFinger(e.tfinger, TouchPhase.Cancelled); break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.Of(e.key.key) is { } key:
                if (e.key.repeat) App.Input.FeedRepeat(key);
                else App.Input.Feed(key, true);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when Keys.Of(e.key.key) is { } key: App.Input.Feed(key, false); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: App.Input.FeedText(e.text.GetText() ?? ""); break;

            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                if (SDL_OpenGamepad(e.gdevice.which) is var pad && pad is not null) pads[(uint)e.gdevice.which] = (nint)pad;
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                if (pads.Remove((uint)e.gdevice.which, out var gone)) SDL_CloseGamepad((SDL_Gamepad*)gone);
                break;
        }
    }

    // Window places count from the upper left, in points.
    Vector2 Pixel(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        return new(x * density, App.Screen.Height - y * density);
    }

    void TakeFinger(in SDL_TouchFingerEvent e, TouchPhase phase)
    {
        var name = (ulong)e.fingerID;
        if (phase == TouchPhase.Began)
        {
            // the first finger is the first touch, as the mouse is
            var id = pressed ? 1 : 0;
            while (fingers.ContainsValue(id)) id++;
            fingers[name] = id;
        }
        if (!fingers.TryGetValue(name, out var touch)) return;
        App.Input.Feed(touch, phase, new(e.x * App.Screen.Width, (1f - e.y) * App.Screen.Height));
        if (phase is TouchPhase.Ended or TouchPhase.Cancelled) fingers.Remove(name);
    }

    // Some systems don't report the release when the mouse has left the window.
    void CheckRelease()
    {
        if (!pressed) return;
        float x, y;
        var held = (SDL_GetGlobalMouseState(&x, &y) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;
        releasedFor = held ? 0 : releasedFor + 1;
        if (releasedFor >= 2) Release(TouchPhase.Ended);
    }

    void Release(TouchPhase phase)
    {
        if (!pressed) return;
        pressed = false;
        App.Input.Feed(Mouse, phase, mouse);
    }

    // Another program takes over: nothing stays pressed here.
    void LetGo()
    {
        Release(TouchPhase.Cancelled);
        foreach (var touch in fingers.Values) App.Input.Feed(touch, TouchPhase.Cancelled, default);
        fingers.Clear();
        App.Input.LetGoOfKeys();
        App.Input.FeedSecond(false);
    }

    void Pause(bool now)
    {
        if (minimised == now) return;
        minimised = now;
        if (now) App.Sound.Suspend();
        else App.Sound.Wake();
        App.Device.TellPaused(now);
    }

    // The system's text input (with its suggestions, or a keyboard on the screen) is open only while a field is written in.
    void FollowWriting()
    {
        if (App.Input.Writing is { } area)
        {
            var density = SDL_GetWindowPixelDensity(window);
            var place = new SDL_Rect
            {
                x = (int)(area.X / density), y = (int)((App.Screen.Height - area.Top) / density),
                w = (int)(area.Width / density), h = (int)(area.Height / density),
            };
            SDL_SetTextInputArea(window, &place, 0);
            if (!writing) SDL_StartTextInput(window);
            writing = true;
        }
        else if (writing)
        {
            SDL_StopTextInput(window);
            writing = false;
        }
    }

    void Rumble(float slow, float quick, float seconds)
    {
        foreach (var pad in pads.Values)
            SDL_RumbleGamepad((SDL_Gamepad*)pad, Strength(slow), Strength(quick), (uint)(seconds * 1000f));
        static ushort Strength(float share) => (ushort)(Math.Clamp(share, 0f, 1f) * ushort.MaxValue);
    }
}

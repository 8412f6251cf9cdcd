namespace Korva.Utilites;

/// <summary>
/// Questions about windows; the newest match answers. In their names an "ActWnd" was asked for and hasn't opened yet, and an "Active" one is shown or
/// about to be.
/// </summary>
public sealed partial class WindowMgr
{
    public WndComponent? GetWndComponent(uint id) => Newest(id, static (window, id) => window.id == id);

    public WndComponent? GetWndComponent(Type type) => Newest(type, static (window, type) => window.stype == type);

    public WndActComponent? GetWndActComponent(Type type)
    {
        foreach (var (_, act) in acts.Backwards)
            if (!act.killed && act.stype == type) return act;
        return null;
    }

    public BaseWindow? GetWindowObj(uint id) => GetWndComponent(id)?.obj;

    public BaseWindow? GetWindowObj(Type type) => GetWndComponent(type)?.obj;

    public T? GetWindowObj<T>() where T : BaseWindow => GetWndComponent(typeof(T))?.obj as T;

    /// <summary>The newest window of this class, or with this interface.</summary>
    public T? GetOpenWindow<T>() where T : class => Newest(0, static (window, _) => window.obj is T)?.obj as T;

    /// <summary>By the name of its class; only open windows are looked at.</summary>
    public BaseWindow? GetWindowObj(string className) => Newest(className, static (window, name) => window.stype?.Name == name)?.obj;

    public bool TryGetWnd<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? window) where T : BaseWindow
    {
        window = GetWindowObj<T>();
        return window is not null;
    }

    public Type? GetWindowType(uint id) => GetWndComponent(id)?.stype;

    public WndType GetWndType(uint id) => GetWndComponent(id)?.wndtype ?? WndType.window;

    public string? GetWndName(uint id) => GetWndComponent(id)?.wndname;

    public uint GetPrewWndId(uint id) => GetWndComponent(id)?.prevId ?? 0;

    public bool IsWndExists(Type type) => GetWndComponent(type) is not null;

    public bool IsWndExists<T>() where T : BaseWindow => IsWndExists(typeof(T));

    public bool IsWndExists(WndActType actType) => Newest(actType, static (window, act) => window.acttype == act) is not null;

    public bool IsActWndExists(Type type) => GetWndActComponent(type) is not null;

    public bool IsActWndExists<T>() where T : BaseWindow => IsActWndExists(typeof(T));

    /// <summary>Whether anything waits to open; taken requests count until the end of their run.</summary>
    public bool IsAnyActWndExists() => !acts.IsEmpty;

    /// <summary>Whether a window of this kind waits to open.</summary>
    public bool IsWndAsked(WndType wndType)
    {
        foreach (var (_, act) in acts)
            if (!act.killed && act.wndtype == wndType) return true;
        return false;
    }

    /// <summary>Panels are left out: nothing waits for them to close.</summary>
    public bool IsAnyWndOpen() => Newest(0, static (window, _) => window.wndtype != WndType.console && IsWndActive(window.acttype)) is not null;

    /// <inheritdoc cref="IsAnyActWndExists"/>
    public bool IsWndActExists() => IsAnyActWndExists();

    /// <summary>Whether nothing keeps the window from opening any more.</summary>
    public bool MayOpen(WndActComponent act) => act.wndtype switch
    {
        WndType.console => act.stype is { } type && !IsWndExists(type),
        WndType.top_loading => !IsWndActiveExists(WndType.top_loading),
        WndType.window or WndType.tips or WndType.dialog when IsWndActiveExists(WndType.top_loading) => false, // nothing may cover it
        WndType.window or WndType.tips or WndType.dialog or WndType.lockscreen => !IsWndActiveExists(act.wndtype) && !IsWndExists<Loading>(),
        _ => false,
    };

    /// <summary>Whether it exists or was asked for.</summary>
    public bool IsWndExistsOrAsked<T>() where T : BaseWindow => IsWndExists<T>() || IsActWndExists<T>();

    /// <summary>Whether it opens within a frame or two. Until then it covers nothing.</summary>
    public bool IsWndComing<T>() where T : BaseWindow =>
        GetWindowObj<T>() is { Act: WndActType.none } || GetWndActComponent(typeof(T)) is { } asked && MayOpen(asked);

    /// <summary>Whether one of this kind is open or was asked for.</summary>
    public bool IsWndOpenOrAsked(WndType wndType) => IsWndActiveExists(wndType) || IsWndAsked(wndType);

    public uint GetWndActiveId(Type type) =>
        Newest(type, static (window, type) => window.stype == type && IsWndActive(window.acttype))?.id ?? 0;

    public uint GetWndActiveId<T>() where T : BaseWindow => GetWndActiveId(typeof(T));

    public bool IsWndActive(Type type) => GetWndActiveId(type) != 0;

    public bool IsWndActive<T>() where T : BaseWindow => IsWndActive(typeof(T));

    public bool IsWndActiveExists(WndType wndType) => ActiveOf(wndType) is not null;

    public BaseWindow? GetActiveWnd(WndType wndType) => ActiveOf(wndType)?.obj;

    public Type? GetActiveWndSType(WndType wndType) => ActiveOf(wndType)?.stype;

    /// <summary>The kind of the modal window in front, or none.</summary>
    public WndType GetActiveWndType() =>
        Newest(0, static (window, _) => window.IsModal && IsWndActive(window.acttype))?.wndtype ?? WndType.none;

    /// <summary>The level's result, over which the main screen's top bar stays in reach.</summary>
    public static bool IsExceptTop(Type? type) => type == typeof(LevelComplete);

    public bool IsExceptTopActive() => IsWndActive<LevelComplete>();

    /// <summary>Whether a story dialogue is open, whose place has to stay in view.</summary>
    public bool IsStoryTold() => IsWndActive<Baloon>();

    /// <param name="type">Not looked at: only one window may stay under another from the main panel.</param>
    public uint GetHideTopWndForMp(Type type) => GetWndActiveId<LevelComplete>();

    /// <summary>The loading window opens without a sound.</summary>
    public static bool IsExceptSound(Type? type) => type == typeof(Loading);

    public WndSessionComponent GetSessionComponent() => world.One<WndSessionComponent>();

    public bool IsStartInteractive() => GetSessionComponent().IsInteractive();

    /// <summary>Whether panels must stay out of reach for now.</summary>
    public bool IsWaitConsole() => world.Any<WaitConsoleComponent>();

    public CameraComponent? GetCameraCmp() => camera.First;

    /// <summary>The one record of cameras and canvas, made at the first call.</summary>
    public CameraComponent GetOrMakeCameraCmp()
    {
        var cameras = world.One<CameraComponent>();
        cameras.ismainlist = true;
        return cameras;
    }

    WndComponent? ActiveOf(WndType wndType) =>
        Newest(wndType, static (window, type) => window.wndtype == type && IsWndActive(window.acttype));

    WndComponent? Newest<T>(T sought, Func<WndComponent, T, bool> fits)
    {
        foreach (var (_, window) in windows.Backwards)
            if (fits(window, sought)) return window;
        return null;
    }
}

namespace Korva.Utilites;

/// <summary>
/// What the game asks of its windows. Requests are only noted here; <see cref="WndProcessing"/> carries them out. The object
/// of a new window is there at once, so that its caller can hand it data before it opens.
/// </summary>
public sealed partial class WindowMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<WndActComponent> acts = world.Filter<WndActComponent>();
    readonly EcsFilter<WndComponent> windows = world.Filter<WndComponent>();
    readonly EcsFilter<CameraComponent> camera = world.Filter<CameraComponent>();
    uint wid;

    public void ReportError(string text) => analyticMgr.AppError(text);

    public static bool IsWindow(WndType wnd) => wnd is WndType.window or WndType.dialog;

    public static bool IsWndActive(WndActType actType) => actType is WndActType.loading or WndActType.show;

    public static string GetWndResPath(string name) => "Windows/Prefabs/" + name;

    /// <summary>How long panels slide, and how long a panel takes to close, in seconds.</summary>
    public static float GetWndShowTime() => .4f;

    public T CreateWindow<T>(WndType wndType) where T : BaseWindow, new() => GetOrCreateWindow<T>(wndType, 0, "");

    public T CreateWindow<T>(WndType wndType, string assetName) where T : BaseWindow, new() => GetOrCreateWindow<T>(wndType, 0, assetName);

    /// <param name="prevId">The window that comes back when this one closes.</param>
    public T CreateWindow<T>(WndType wndType, uint prevId) where T : BaseWindow, new() => GetOrCreateWindow<T>(wndType, prevId, "");

    /// <summary>
    /// A new request, but for two cases: a cover that waits already is given back, and a panel that exists is hidden and given back.
    /// </summary>
    public T GetOrCreateWindow<T>(WndType wndType, uint prevId, string assetName) where T : BaseWindow, new()
    {
        CDebug.Log($"create window: [{typeof(T)}]");
        if (wndType is WndType.lockscreen or WndType.top_loading
            && !IsWndActiveExists(wndType) && GetWndActComponent(typeof(T))?.obj is T waiting) return waiting;
        if (wndType == WndType.console && HideConsole<T>() is { } console) return console;
        return CreateWindowCmp<T>(wndType, prevId, assetName, out _);
    }

    public T CreateHideWindow<T>(WndType wndType, uint prevId = 0, string assetName = "") where T : BaseWindow, new()
    {
        if (wndType == WndType.console && HideConsole<T>() is { } console) return console;
        var window = CreateWindowCmp<T>(wndType, prevId, assetName, out var act);
        act.startstate = WndStartState.hide;
        return window;
    }

    public T CreateWindowCmp<T>(WndType wndType, uint prevId, string assetName, out WndActComponent wndAct) where T : BaseWindow, new()
    {
        // stays inactive until its template is below it
        var window = new Node(typeof(T).Name, App.Scene.Root) { Active = false }.Add<T>();
        wndAct = world.New<WndActComponent>();
        (wndAct.stype, wndAct.wndtype, wndAct.obj) = (typeof(T), wndType, window);
        (wndAct.id, wndAct.prevId) = (++wid, prevId);
        wndAct.assetname = assetName.Length > 0 ? assetName : typeof(T).Name;
        world.Apply();
        if (wndType is WndType.window or WndType.tips) analyticMgr.WindowOpen(typeof(T).Name);
        ClearCustomWaitTips();
        return window;
    }

    public bool ShowWndIfNotExists<T>(WndType wndType, out T? t) where T : BaseWindow, new()
    {
        t = IsWndExistsOrAsked<T>() ? null : CreateWindow<T>(wndType);
        return t is not null;
    }

    T? HideConsole<T>() where T : BaseWindow
    {
        if (GetWndActComponent(typeof(T)) is { obj: T waiting } act)
        {
            act.startstate = WndStartState.hide;
            return waiting;
        }
        if (GetWndComponent(typeof(T)) is not { obj: T open } window) return null;
        (window.startstate, window.acttype) = (WndStartState.hide, WndActType.hide);
        return open;
    }
}

namespace Korva.Utilites;

/// <summary>Shows, hides and closes windows. A call only notes the state that a window should have; <see cref="WndProcessing"/> carries it out.</summary>
public sealed partial class WindowMgr
{
    public void ShowWindow(uint id) => SetAct(GetWndComponent(id), WndActType.show);

    public void HideWindow(uint id) => SetAct(GetWndComponent(id), WndActType.hide);

    /// <summary>Forgets a window whose object ends by itself.</summary>
    public void DestroyWindow(uint id) => SetAct(GetWndComponent(id), WndActType.unload);

    /// <summary>Closes a window unless it refuses; the one behind it comes back.</summary>
    public void CloseWindow(uint id)
    {
        if (GetWndComponent(id) is not { } window) return;
        if (window.obj.Exists() && !window.obj.BeforeCloseCheck()) return;
        window.acttype = WndActType.close;
        if (window.obj.Exists()) window.obj.InteractableCanvas(false); // what another finger has pressed there no longer counts
        if (window.prevId != 0) ShowWindow(window.prevId);
    }

    /// <summary>Closes the shown windows of a kind that allow it, up to the first that has one behind it.</summary>
    public bool CloseShowWnd(WndType wndType)
    {
        var closed = false;
        foreach (var (_, window) in windows.Backwards)
        {
            if (window.wndtype != wndType || window.acttype != WndActType.show) continue;
            CDebug.Log(LogColor.orange, $"close show window id={window.id}, name={window.wndname}, acttype={window.acttype}");
            if (window.obj.Exists() && !window.obj.CanClose) continue;
            CloseWindow(window.id);
            closed = true;
            if (window.prevId != 0) break;
        }
        return closed;
    }

    /// <summary>Closes the active windows of a kind, up to the first that has one behind it.</summary>
    public bool CloseActiveWnd(WndType wndType)
    {
        foreach (var (_, window) in windows.Backwards)
        {
            if (window.wndtype != wndType || !IsWndActive(window.acttype)) continue;
            CloseWindow(window.id);
            if (window.prevId != 0) break;
        }
        return false;
    }

    public void ShowWindow<T>() where T : BaseWindow
    {
        CDebug.Log($"PlayerProgress: ShowWindow type={typeof(T)}");
        SetAct(GetWndComponent(typeof(T)), WndActType.show);
    }

    public void HideWindow<T>() where T : BaseWindow => SetAct(GetWndComponent(typeof(T)), WndActType.hide);

    /// <summary>Closes a window without asking it, even one that was only requested so far. The one behind it doesn't come back.</summary>
    public void CloseWindow<T>() where T : BaseWindow
    {
        ClearWndAct<T>();
        SetAct(GetWndComponent(typeof(T)), WndActType.close);
    }

    /// <summary>Takes back all requests for a class.</summary>
    public void ClearWndAct<T>() where T : BaseWindow
    {
        foreach (var (entity, act) in acts.Backwards)
        {
            if (act.killed || act.stype != typeof(T)) continue;
            if (act.obj.Exists()) act.obj.Node.Destroy();
            world.RemoveEntity(entity);
        }
    }

    /// <summary>Takes back all requests, whatever they are for.</summary>
    public void ForgetRequests()
    {
        foreach (var (entity, act) in acts.Backwards)
        {
            if (act.obj.Exists()) act.obj.Node.Destroy();
            world.RemoveEntity(entity);
        }
    }

    public void SetWndInteractable<T>(bool interactable) where T : BaseWindow => GetWindowObj<T>()?.SetInteractable(interactable);

    /// <summary>Draws a window over all others.</summary>
    public void SetWndToTopSibling<T>() where T : BaseWindow => GetWindowObj<T>()?.Node.SetLast();

    public void ClearPrewWndId(uint id)
    {
        foreach (var (_, window) in windows)
            if (window.id == id) window.prevId = 0;
    }

    public void AddWndWait() => world.New<WndWaitComponent>();

    public void ClearWndWait() => world.RemoveAll<WndWaitComponent>();

    /// <summary>Darkens everything under the windows, or lets the light back in.</summary>
    public void ShowFrontPlane(bool enable)
    {
        var plane = world.One<FrontPlaneComponent>();
        (plane.curMoveTime, plane.enable) = (0f, enable);
    }

    static void SetAct(WndComponent? window, WndActType act)
    {
        window?.acttype = act;
    }
}

namespace Korva.Utilites;

/// <summary>
/// Opens, drives and forgets windows, once a frame. One window of a kind is open at a time, the others wait their turn. When the last
/// modal window goes, the place behind it is told that it is in the player's hands again.
/// </summary>
public sealed partial class WndProcessing(EcsWorld world) : IEcsSystem
{
    readonly Planes planes = new(world);

    readonly EcsWorld world = world;
    readonly EcsFilter<WndActComponent> acts = world.Filter<WndActComponent>();
    readonly EcsFilter<WndComponent> windows = world.Filter<WndComponent>();
    readonly EcsFilter<UIDataRefreshComponent> changes = world.Filter<UIDataRefreshComponent>();
    Node? canvas;

    // set when a modal window is there, or was called for, in this run
    bool isActiveWnd, isCreateWnd;

    public void Initialize(EcsWorld world) => StartWhenAsked();

    public void Run()
    {
        var delta = App.Clock.Delta;
        isActiveWnd = isCreateWnd = false;
        var told = changes.Count; // what changes while the windows are driven waits for the next run, when all of them see it
        foreach (var (entity, act) in acts.Backwards)
            if (!act.killed && wndMgr.MayOpen(act)) Activate(entity, act);
        foreach (var (entity, window) in windows.Backwards) Drive(entity, window);
        if (!isActiveWnd && !IsModalAsked()) planes.EndSession();
        planes.RunBack(delta);
        foreach (var (entity, _) in changes)
            if (told-- > 0) world.RemoveEntity(entity);
        planes.RunFront(delta);
        RunServices(delta);
    }

    void Activate(int entity, WndActComponent act)
    {
        var window = world.New<WndComponent>();
        (window.stype, window.wndtype, window.wndname) = (act.stype, act.wndtype, act.assetname);
        (window.obj, window.id, window.prevId) = (act.obj, act.id, act.prevId);
        (window.interactiveState, window.startstate, window.acttype) = (act.interactiveState, act.startstate, WndActType.loading);
        world.Apply(); // it counts for the requests that are looked at after it
        window.obj?.SetParam(window.id, world);
        act.Clear();
        world.RemoveEntity(entity);
        if (!window.IsModal) return;
        isCreateWnd = true;
        world.RemoveAll<WaitConsoleComponent>();
    }

    void Drive(int entity, WndComponent window)
    {
        if (!window.ready && !Build(entity, window)) return;

        // whoever speaks to a window that has just ended must not keep its place taken
        if (window.acttype == WndActType.unload || !window.obj.Exists())
        {
            world.RemoveEntity(entity);
            return;
        }
        if (window.acttype is (WndActType.show or WndActType.hide or WndActType.close) && !Tell(entity, window, window.obj)) return;
        if (!window.IsModal) return;
        var colored = window.wndtype == WndType.window;
        if (window.acttype == WndActType.show && planes.IsColored != colored) planes.EnableBack(window.id, colored);
        isActiveWnd |= WindowMgr.IsWndActive(window.acttype);
    }

    // A window that fails is closed, so that it neither leaves the player alone with a dark screen nor locks him out of the others. The panels
    // of the map and of a level stay: without them nothing could be reached.
    bool Tell(int entity, WndComponent window, BaseWindow obj)
    {
        try
        {
            obj.SetStatus(window.acttype);
            return true;
        }
        catch (Exception e)
        {
            App.Log.Exception(e, obj.GetType().Name);
            if (obj.Node.Active && !window.IsModal) return true;
            Fail(entity, window);
            return false;
        }
    }

    // A window may have been closed or hidden before it was there: then that holds, not the state it was asked for in.
    bool Build(int entity, WndComponent window)
    {
        if (window.obj is not { } obj || !obj.Exists() || window.acttype is WndActType.close or WndActType.unload)
        {
            Drop(entity, window);
            return false;
        }
        // its caller may hand it data until the frame after this one
        if (!window.called)
        {
            window.called = true;
            isActiveWnd |= window.IsModal;
            return false;
        }

        if (window.body is null && !Create(entity, window, obj) || window.body is not { } body) return false;
        // the frames go on meanwhile, and the first one that shows the window doesn't have to stop for its pictures
        if (!App.Resources.PrepareToShow(body) && window.TakesScreen)
        {
            isActiveWnd = true;
            return false;
        }
        obj.Node.SetParent(canvas, keepWorld: false);
        obj.Node.SetLast();
        obj.Node.MakeRect().Fill();
        if (window.IsModal || window.wndtype == WndType.top_loading) body.GetOrAdd<WindowFit>().Fit();
        if (window.acttype == WndActType.loading)
            window.acttype = window.startstate == WndStartState.show ? WndActType.show : WndActType.hide;
        window.ready = true;
        return true;
    }

    bool Create(int entity, WndComponent window, BaseWindow obj)
    {
        var path = WindowMgr.GetWndResPath(window.wndname ?? "");
        if (App.Resources.Template(path) is not { } template)
        {
            App.Log.Error($"can't load window object for {window.stype}, path=[{path}]");
            Fail(entity, window);
            return false;
        }
        obj.Node.MakeRect();
        try { window.body = template.Create(obj.Node); }
        catch (Exception e)
        {
            App.Log.Exception(e, path);
            Fail(entity, window);
            return false;
        }
        if (window.TakesScreen) planes.EnableBack(window.id, window.wndtype == WndType.window);
        return true;
    }

    // A window that can't be built must not keep its kind blocked nor the one behind it hidden.
    void Fail(int entity, WndComponent window)
    {
        wndMgr.ReportError($"can't create window path=[{WindowMgr.GetWndResPath(window.wndname ?? "")}], name=[{window.wndname}]");
        if (window.prevId != 0) wndMgr.ShowWindow(window.prevId);
        Drop(entity, window);
    }

    void Drop(int entity, WndComponent window)
    {
        if (window.obj.Exists()) window.obj.Node.Destroy();
        world.RemoveEntity(entity);
    }

    bool IsModalAsked()
    {
        if (isCreateWnd) return true;
        foreach (var (_, act) in acts)
            if (WindowMgr.IsWindow(act.wndtype)) return true;
        return false;
    }
}

namespace Korva.Utilites;

/// <summary>
/// Opens, updates and removes windows, once a frame. Only one window of a kind is open at a time, the others wait their turn. When the last modal
/// window has gone, the place behind it takes touches again.
/// </summary>
public sealed partial class WndProcessing(EcsWorld world) : IEcsSystem
{
    readonly Planes planes = new(world);

    readonly EcsWorld world = world;
    readonly EcsFilter<WndActComponent> acts = world.Filter<WndActComponent>();
    readonly EcsFilter<WndComponent> windows = world.Filter<WndComponent>();
    readonly EcsFilter<UIDataRefreshComponent> changes = world.Filter<UIDataRefreshComponent>();
    Node? canvas;

    // whether this run has seen a modal window, or opened one
    bool isActiveWnd, isCreateWnd;

    public void Initialize(EcsWorld world) => StartWhenAsked();

    public void Run()
    {
        var delta = App.Clock.Delta;
        isActiveWnd = isCreateWnd = false;
        var told = changes.Count; // changes made by the windows themselves wait for the next run, so that all windows see them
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
        world.Apply(); // the requests after this one must know of it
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

        // a late call may have changed its state, but a destroyed window must not block its kind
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

    // A window that fails is closed, or the player would be stuck with a dark screen. The panels of the map and of a level stay: nothing could be
    // reached without them.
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

    // A window that was closed or hidden before it was built stays so, whatever state it was first asked for in.
    bool Build(int entity, WndComponent window)
    {
        if (window.obj is not { } obj || !obj.Exists() || window.acttype is WndActType.close or WndActType.unload)
        {
            Drop(entity, window);
            return false;
        }
        // leaves its caller a frame to hand it data
        if (!window.called)
        {
            window.called = true;
            isActiveWnd |= window.IsModal;
            return false;
        }

        if (window.body is null && !Create(entity, window, obj) || window.body is not { } body) return false;
        // its pictures load meanwhile, so that its first frame needn't wait for them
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

namespace Korva.Utilites;

/// <summary>
/// The two planes that cover the whole canvas under the windows. The back one darkens the screen under a window and takes the taps
/// beside it; the front one darkens the change between the map and a level.
/// </summary>
sealed class Planes(EcsWorld world)
{
    const float BackTime = .6f, FrontTime = .4f; // seconds
    const float BackShade = .5f, FrontShade = .7f;

    readonly EcsWorld world = world;
    readonly EcsFilter<BackPlaneComponent> backs = world.Filter<BackPlaneComponent>();
    readonly EcsFilter<FrontPlaneComponent> fronts = world.Filter<FrontPlaneComponent>();
    readonly EcsFilter<WndWaitComponent> waits = world.Filter<WndWaitComponent>();
    Image? back, night, front;

    /// <summary>Whether the back plane darkens now; under a dialog it only takes taps.</summary>
    public bool IsColored { get; private set; }

    WndSessionComponent Session => wndMgr.GetSessionComponent();

    public void Find(Node canvas, Action<PointerEvent> onBackClick)
    {
        back = canvas.Part<Image>("BackPlane");
        night = back.Node.Find("Night")?.Get<Image>();
        front = canvas.Part<Image>("FrontPlane");
        foreach (var plane in (ReadOnlySpan<Image>)[back, front])
        {
            plane.Alpha = 0f;
            plane.Node.Active = false;
        }
        var trigger = back.Node.GetOrAdd<PointerTrigger>();
        trigger.Clear();
        trigger.On(PointerKind.Click, onBackClick);
        trigger.On(PointerKind.Drag, static _ => { }); // takes drags, which would otherwise end as a click and close the window
    }

    /// <summary>A modal window has come to the front.</summary>
    public void EnableBack(uint id, bool colored)
    {
        wndMgr.ClearWndWait();
        var session = Session;
        if (session.state == WndSessionState.start || colored != IsColored)
        {
            var fade = world.One<BackPlaneComponent>();
            fade.downonly = !colored;
            fade.curMoveTime = BackTime * Share(colored ? 2f * Alpha : 1f - 2f * Alpha);
            eventMgr.AddSender(null, EventMsgType.EndLocationInteractive);
        }
        back?.Node.Active = true;
        (session.lastActivatedWndId, session.state, IsColored) = (id, WndSessionState.end, colored);
    }

    /// <summary>No modal window is left: the screen brightens, and the place behind takes touches again.</summary>
    public void EndSession()
    {
        var session = Session;
        if (session.state == WndSessionState.end)
        {
            var fade = world.One<BackPlaneComponent>();
            fade.downonly = false;
            fade.curMoveTime = Alpha < .01f ? BackTime : BackTime * Share(1f - 2f * Alpha);
            eventMgr.AddSender(null, EventMsgType.StartLocationInteractive);
        }
        (session.lastActivatedWndId, session.state, IsColored) = (0, WndSessionState.start, false);
    }

    public void RunBack(float delta)
    {
        if (!waits.IsEmpty || back is null) return;
        foreach (var (entity, fade) in backs)
        {
            fade.curMoveTime += delta;
            var open = Session.state == WndSessionState.end;
            var share = Share(fade.curMoveTime / BackTime);
            var alpha = open && !fade.downonly ? BackShade * share : BackShade * (1f - share);
            if (fade.curMoveTime > BackTime)
            {
                if (!open) back.Node.Active = false;
                world.RemoveEntity(entity);
            }
            back.Alpha = alpha;
        }
        RunNight(delta);
    }

    // It is darker behind a window, so that no moon shines through a title. Dialogues leave the place behind them in view.
    void RunNight(float delta)
    {
        if (night is null) return;
        var (way, step) = ((wndMgr.IsStoryTold() ? 0f : Alpha) - night.Alpha, BackShade * delta / BackTime);
        night.Alpha += Math.Clamp(way, -step, step);
    }

    public void RunFront(float delta)
    {
        if (fronts.First is not { } fade || front is null) return;
        if (fade.curMoveTime < .00001f)
        {
            front.Node.Active = true;
            var done = Share(front.Alpha / FrontShade);
            fade.curMoveTime = FrontTime * (fade.enable ? done : 1f - done);
        }
        fade.curMoveTime += delta;
        var shade = FrontShade * Share(fade.curMoveTime / FrontTime);
        front.Alpha = fade.enable ? shade : FrontShade - shade;
        if (fade.curMoveTime <= FrontTime) return;
        world.RemoveAll<FrontPlaneComponent>();
        if (!fade.enable) front.Node.Active = false;
    }

    float Alpha => back?.Alpha ?? 0f;

    static float Share(float value) => Math.Clamp(value, 0f, 1f);
}

/*
 * Sets the interface up once the loading scene reports its canvas, and then moves blurs,
 * fireworks, delayed tips and similar requests along in every run. Initialize calls
 * StartWhenAsked, whose event leads to OnStartLoading; Run calls RunServices last, after the
 * windows have been driven. The requests are components in the world, and a loop here removes each
 * one when it is done. The loops go backwards because they remove entities while they walk.
 */
namespace Korva.Utilites;

/// <summary>The start of the interface, and the small things that the window system moves along.</summary>
public sealed partial class WndProcessing
{
    readonly EcsFilter<BlockMainPanelTweenComponent> blocks = world.Filter<BlockMainPanelTweenComponent>();
    readonly EcsFilter<CustomTipsWaitComponent> waitingTips = world.Filter<CustomTipsWaitComponent>();
    readonly EcsFilter<FireworkComponent> fireworks = world.Filter<FireworkComponent>();
    readonly EcsFilter<BlurCamera3dComponent> blurs = world.Filter<BlurCamera3dComponent>();
    readonly SeanceFlights flights = new(world);
    readonly EditorPlaces editor = new(world);

    void StartWhenAsked()
    {
        eventMgr.Once(EventMsgType.LoadingSceneInit, sender =>
        {
            // The canvas may have been destroyed by the time the event arrives; without it no
            // window would have a parent.
            if (sender.Exists()) OnStartLoading(sender);
        });
        eventMgr.AddReceiver(null, EventMsgType.NewLocalizationReady, (_, _) => App.Words.Refresh());
    }

    /// <param name="root">The canvas under which all windows will stand.</param>
    void OnStartLoading(Node root)
    {
        var resources = App.Resources;
        wndMgr.SetAtlas(resources.Atlas("Windows/Atlas/AtlasUI"));
        wndMgr.SetSalonAtlas(resources.Atlas("Windows/Atlas/AtlasUISalon2"));
        wndMgr.SetAtlasCompress(resources.Atlas("Windows/Atlas/AtlasUICompress"));
        wndMgr.SetLocAtlas(resources.Atlas("Windows/Atlas/AtlasLocIcons"));
        wndMgr.SetAtlasCoinsAnim(resources.Atlas("Windows/Atlas/AtlasCoinsAnim"));
        wndMgr.SetTarotNumberAtlas(resources.Atlas("Windows/Atlas/TarotNumbers"));
        wndMgr.SetStreakAtlas(resources.Atlas("Windows/Atlas/StreakAtlas"));
        matchMgr.SetGameAtlas(resources.Atlas("Field/AtlasField"));
        matchMgr.PrepareCardSprite();

        // Has to be set before windows are built, since Build puts them under this node. The
        // atlases above come first for the same reason: the loading window may already need their
        // pictures.
        canvas = root;
        wndMgr.GetOrMakeCameraCmp().canvas = root.Get<Canvas>();
        planes.Find(root, OnBackPlaneClick);
        // Only notes the request; the window is opened by a later pass of Run over the requests.
        wndMgr.CreateWindow<Loading>(WndType.window);
    }

    // A tap beside the window in front closes it, if it allows that, and never one behind it.
    void OnBackPlaneClick(PointerEvent e) => wndMgr.CloseShowWnd(wndMgr.GetActiveWndType());

    void RunServices(float delta)
    {
        foreach (var (entity, block) in blocks.Backwards)
        {
            if (wndMgr.GetWindowObj<MainPanel>() is { } panel)
            {
                if (block.top_on_start == TopOnStart.top_on_end) panel.BlockAllPanelOnCameraMoveTop();
                else panel.UnBlockPanelOnCameraMove();
            }
            // Removed even when there is no main panel, so a request never waits for a panel that
            // appears later.
            world.RemoveEntity(entity);
        }
        editor.Run();
        RunBlur(delta);
        RunFireworks(delta);
        RunTips(delta);
        flights.Run(delta);
        // Whatever noted a store problem is visible until the end of this run only.
        world.RemoveAll<StoreProblemComponent>();
    }

    void RunBlur(float delta)
    {
        foreach (var (entity, blur) in blurs.Backwards)
        {
            // Without a camera the time stands still, so the blur starts or goes on once there is
            // one.
            if (!blur.active || wndMgr.GetCameraCmp()?.camera3d is not { } camera) continue;
            blur.curtmshow += delta;
            // With from 0, to 4 and tmshow .5, a curtmshow of .25 gives 2. The clamp makes the
            // last step, which overshoots the time, land exactly on the target.
            camera.Blur = blur.curblurval = blur.from + (blur.to - blur.from) * Math.Clamp(blur.curtmshow / blur.tmshow, 0f, 1f);
            if (blur.curtmshow <= blur.tmshow) continue;
            blur.active = false;
            // A finished sharpening is removed, while a finished blurring stays as an inactive
            // component.
            if (!blur.isshow) world.RemoveEntity(entity);
        }
    }

    void RunFireworks(float delta)
    {
        foreach (var (entity, firework) in fireworks.Backwards)
        {
            if (!firework.init)
            {
                // Tried again in the next run while the canvas or the template is missing; tmwait
                // does not count down meanwhile.
                if (canvas is null || App.Resources.Template("Windows/Element/Tarot/Firework") is not { } template) continue;
                firework.ps = template.Create(canvas).GetBelow<Particles>();
                firework.init = true;
            }
            // The order matters: tmwait only runs down once is_destroy is set, so until then the
            // firework stays however long it takes.
            if (!firework.is_destroy || (firework.tmwait -= delta) >= 0f) continue;
            if (firework.ps.Exists()) firework.ps.Node.Destroy();
            world.RemoveEntity(entity);
        }
    }

    void RunTips(float delta)
    {
        foreach (var (entity, tips) in waitingTips.Backwards)
        {
            tips.tm_wait -= delta;
            // With tm_wait .1 and steps of .04 it goes .06, .02, -.02, and the tip is due in the
            // third run.
            if (tips.tm_wait >= 0f) continue;
            var id = tips.id;
            world.RemoveEntity(entity);
            // A tip that falls due during a game is dropped, not postponed, as its component has
            // already gone.
            if (!matchMgr.IsGameStarted()) wndMgr.OpenTips(id);
        }
    }
}

/*
 * Fades a blur in and out over the playing field by means of a second camera. InitField must run
 * first: it fetches the game component and registers the two request tables, and without them Run
 * does nothing. A show request creates the camera and raises its blur from 0 to 1, and a hide
 * request lowers it again. Run handles the first request of each table, so further ones wait until
 * it is removed.
 */
namespace Korva.Utilites;

/// <summary>Blurs the cards behind a sharp interface. While they are blurred they have a camera of their own.</summary>
public sealed class BlurLevelChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    readonly EcsFilter<GameComponent> startFilter = world.Filter<GameComponent>();
    GameComponent? gs;
    lPoolInfoView<GameBlurShow> showPool = new();
    lPoolInfoView<GameBlurHide> hidePool = new();
    Camera? camera2dRT;

    public void InitField()
    {
        gs = startFilter.First;
        if (gs is null) return;
        showPool = gs.fieldinfo.AddViewTable<GameBlurShow>();
        hidePool = gs.fieldinfo.AddViewTable<GameBlurHide>();
    }

    public void Run(float dtTime)
    {
        if (gs is null) return;
        if (showPool.Count > 0) Show(gs, showPool.Items[0], dtTime);
        // Comes after Show, so a camera created in this same frame can already be used. Without a
        // camera the hide request stays in the table.
        if (hidePool.Count > 0 && camera2dRT.Exists()) Hide(gs, hidePool.Items[0], camera2dRT, dtTime);
    }

    void Show(GameComponent gs, GameBlurShow view, float dtTime)
    {
        // Without a main camera or a field the request keeps its place and its time does not run.
        if (wndMgr.GetCameraCmp()?.camera2d is not { } camera2d || gs.fieldtr is not { } field) return;
        if (!view.init)
        {
            camera2dRT = new Node("Camera2dRT", camera2d.Node).Add<Camera>();
            camera2dRT.Size = camera2d.Size;
            // The lower depth makes this camera draw before the main one, so the interface stays
            // on top.
            camera2dRT.Depth = camera2d.Depth - 1;
            camera2dRT.Sees.Add(field);
            view.init = true;
        }
        view.curtmmove += dtTime;
        if (camera2dRT.Exists()) camera2dRT.Blur = Share(view.curtmmove, view.tmcountmove);
        if (view.curtmmove >= view.tmcountmove) gs.fieldinfo.RemoveView(view);
    }

    static void Hide(GameComponent gs, GameBlurHide view, Camera blurred, float dtTime)
    {
        if (!view.init)
        {
            // the camera goes with the record, even if the level ends first
            (view.tr, view.start_val, view.init) = (blurred.Node, blurred.Blur, true);
        }
        view.curtmmove += dtTime;
        // Fades from the blur found at the start, not from 1, so a half-finished show does not
        // jump: from .6 it is at .3 halfway through.
        blurred.Blur = view.start_val * (1f - Share(view.curtmmove, view.tmcountmove));
        if (view.curtmmove >= view.tmcountmove) gs.fieldinfo.RemoveView(view);
    }

    /// <summary>
    /// A duration of zero or less counts as finished, which also avoids a division by zero.
    /// </summary>
    static float Share(float passed, float whole) => whole <= 0f ? 1f : Math.Clamp(passed / whole, 0f, 1f);
}

/*
 * Takes the player from the map to a room behind a curtain, with one small class for each room.
 * Once the curtain has had TmShowChild seconds to close, the base class calls ReleaseLocation,
 * which hides the main panel, unloads the map and moves the room's state on. When the new place
 * reports ready, Leave opens the curtain, lets the room begin, waits and then ends the change. A
 * room's class gives its times, its analytics timer and the two location calls; Unload and
 * SetState must speak of the same room, or the states go to a place that is not being loaded.
 */
using System.Collections;

/// <summary>To a place beside the map, which has panels of its own. They come while the curtain opens.</summary>
public abstract class ChangeToRoom : ChangeScreen
{
    protected abstract void Unload(uint id);

    protected abstract void SetState(SecondaryLocState state, float wait);

    protected override void ReleaseLocation(uint id)
    {
        wndMgr.HideWindow<MainPanel>();
        Unload(id);
        SetState(SecondaryLocState.unloadcurloc, 0f);
    }

    protected override IEnumerator Leave()
    {
        OpenCurtain();
        SetState(SecondaryLocState.startclosechangescreen, 0f);
        // TmHideChild counts twice: here before the player may act, and again in OnClose before
        // the window is destroyed. With the default .1 the window goes about .2 seconds after the
        // curtain starts to open.
        yield return new Seconds(TmHideChild);
        End(() => SetState(SecondaryLocState.closechangescreen, 0f));
    }
}

public sealed class ChangeNightToSalon : ChangeToRoom
{
    protected override float TmShowChild => .35f;

    protected override AnalyticTimerType Timer => AnalyticTimerType.Salon;

    protected override void Unload(uint id) => locMgr.UnloadLocationToSalon(id);

    protected override void SetState(SecondaryLocState state, float wait) => locMgr.SetSalonLocState(state, wait);
}

public sealed class ChangeNightToSlot : ChangeToRoom
{
    protected override float TmShowChild => .5f;

    protected override AnalyticTimerType Timer => AnalyticTimerType.Slots;

    protected override void Unload(uint id) => locMgr.UnloadLocationToSlot(id);

    protected override void SetState(SecondaryLocState state, float wait) => locMgr.SetSlotLocState(state, wait);
}

public sealed class ChangeNightToTaro : ChangeToRoom
{
    protected override float TmShowChild => .5f;

    protected override AnalyticTimerType Timer => AnalyticTimerType.Taro;

    protected override void Unload(uint id) => locMgr.UnloadLocationToTaro(id);

    protected override void SetState(SecondaryLocState state, float wait) => locMgr.SetTaroLocState(state, wait);
}

public sealed class ChangeNightToTLE : ChangeToRoom
{
    protected override float TmShowChild => 1f;

    /// <summary>
    /// Longer than the default, so the player may act after .6 seconds and the window goes at about
    /// 1.2. The node still lives for CurtainSeconds after closing, as .7 is the larger of the two.
    /// </summary>
    protected override float TmHideChild => .6f;

    protected override AnalyticTimerType Timer => AnalyticTimerType.TLE;

    protected override void Unload(uint id) => locMgr.UnloadLocationToTLE(id);

    protected override void SetState(SecondaryLocState state, float wait) => locMgr.SetTLELocState(state, wait);
}

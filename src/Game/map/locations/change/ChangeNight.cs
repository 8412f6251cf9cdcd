using System.Collections;

/// <summary>To another place of the map. The main screen stays.</summary>
public sealed class ChangeNight : ChangeScreen
{
    const float LastLook = .4f, FirstLook = 1f;

    protected override float TmShowChild => .4f;

    // Windows that open by themselves wait until the curtain is gone. A new place is seen for a moment before its greeting.
    protected override float TmHideChild => CurtainSeconds + (locMgr.GetCurrentLocObj<MainLocation>() is { IsGreetingDue: true } ? FirstLook : 0f);

    protected override AnalyticTimerType Timer => AnalyticTimerType.Lobby;

    protected override void ReleaseLocation(uint id)
    {
        locMgr.UnloadLocationToNext(id);
        locMgr.SetNextLocState(StartNextLocState.unloadcurloc, 0f);
    }

    protected override IEnumerator Leave()
    {
        yield return new Seconds(LastLook);
        OpenCurtain();
        End(() => locMgr.SetNextLocState(StartNextLocState.closechangescreen, 0f));
    }
}

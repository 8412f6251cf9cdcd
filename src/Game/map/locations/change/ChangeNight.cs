using System.Collections;

/// <summary>To another place of the map. The main screen stays.</summary>
public sealed class ChangeNight : ChangeScreen
{
    const float LastLook = .4f, FirstLook = 1f;

    protected override float TmShowChild => .4f;

    // What opens by itself waits for the whole curtain. A place that greets its player is seen before it speaks.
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

using System.Collections;

/// <summary>To another place of the map. The main screen stays.</summary>
public sealed class ChangeNight : ChangeScreen
{
    const float LastLook = .4f;

    protected override float tmShowChild => .4f;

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

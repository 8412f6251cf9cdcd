namespace Korva.Utilites;

/// <summary>Checks the device's clock in every frame, before anything can fall due only because it was changed.</summary>
public sealed class ClockProcessing : IEcsSystem
{
    public void Run() => dataMgr.FollowClock();
}

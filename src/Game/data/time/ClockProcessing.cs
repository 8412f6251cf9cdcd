namespace Korva.Utilites;

/// <summary>Looks at the device's clock in every frame, so that nothing is given which only a turned clock makes due.</summary>
public sealed class ClockProcessing : IEcsSystem
{
    public void Run() => dataMgr.FollowClock();
}

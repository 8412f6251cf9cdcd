namespace Korva.Utilites;

/// <summary>Turns what happens in the game into events for those who watch how it is played.</summary>
public sealed partial class AnalyticMgr(EcsWorld world) : BaseMgr(world)
{
    public void WindowOpen(string name) { }

    public void AppError(string text) { }

    public void D2DSettings(int location, int placement, string name, string action) { }
}

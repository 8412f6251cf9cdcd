/// <summary>The way into a level.</summary>
public sealed partial class GameProcessing
{
    void OnShowGame(ShowGameComponent show) { _ = show; }
}

/// <summary>The way out of a level.</summary>
public sealed partial class GameProcessing
{
    void OnExitGame(ExitGameComponent exit) { _ = exit; }
}

/// <summary>A lost level, and what it gives back.</summary>
public sealed partial class LevelLose : BaseWindow
{
    public void SetResults(int total_coins, int play_level_num) { }
}

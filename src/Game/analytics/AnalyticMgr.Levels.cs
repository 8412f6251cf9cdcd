namespace Korva.Utilites;

/// <summary>How levels are played.</summary>
public sealed partial class AnalyticMgr
{
    public void LevelStart(int location, int location2, int placement, int level, int xbt, int player_coins, int player_stars, int player_chips, int buff_active) { }

    public void TLELevelStart(int location, int placement, int level, int player_coins, int player_chips) { }

    public void D2DStartProgressionEvent() { }

    public void D2DEndProgressionEvent(int level_num) { }
}

/// <summary>What opens when the player wants to play: an offer of cheaper levels, once, or the briefing.</summary>
public static class LevelEntrance
{
    /// <summary>Each higher bet opens with a level.</summary>
    public const int BetX2Level = 23, BetX4Level = 27;

    public static void Open()
    {
        if (IsDiscountOffered) wndMgr.CreateWindow<DiscountLevel>(WndType.window);
        else wndMgr.CreateWindow<Briefing>(WndType.window);
    }

    /// <summary>
    /// The coins that a level costs at this bet: free entries pay for as many of its steps as there are. The first levels are free, also when the player has
    /// come to the map too early: he has no coins yet.
    /// </summary>
    public static int GetPrice(int bet) => dataMgr.IsCoreGameplay() ? 0 :
        dataMgr.GetLevelCost(dataMgr.GetDiscountActive()) * Math.Max(bet - dataMgr.GetPlayerItemCount(PlayerItemType.free), 0);

    /// <summary>By how much levels are cheaper for those who have earned it; 0 while nothing is offered.</summary>
    public static int DiscountPercent => Outside.ServerValue(PVServerPropertyType.level_discount_tier_) switch { 1 => 25, 2 => 50, 3 => 75, _ => 0 };

    // It is paid for with a video: while none can be shown, nothing is offered, and nothing counts as offered.
    static bool IsDiscountOffered =>
        adsMgr.IsRewardedVideoReady() && DiscountPercent > 0 && !dataMgr.GetDiscountActive() && !dataMgr.GetFirstDiscountSession()
        && dataMgr.GetPlayerWinLevel() >= Outside.ServerValue(PVServerPropertyType.level_price_discount_);
}

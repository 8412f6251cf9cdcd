// The reports of purchases.
public abstract partial class PurchaseWindow
{
    /// <summary>
    /// Stands for the payment in the coin, chip and bonus reports, and as the default coinsSource
    /// it marks coins as bought unless a caller says otherwise.
    /// </summary>
    const string Paid = "IAP";

    /// <summary>The level that is played, or the next one.</summary>
    protected static LevelInfo Level => matchMgr.GetGameStart()?.level_info ?? dataMgr.GetLevelInfo();

    /// <summary>
    /// Read anew at each use, so a report sent after a purchase carries the balance with the new
    /// coins already in it.
    /// </summary>
    protected static int Coins => dataMgr.GetPlayerItemCount(PlayerItemType.coins);

    protected static void ReportAction(string id, int category, string general, string detailed, int levelTle = 0)
    {
        // Level is looked up again at each access; one local keeps the index, table and number of
        // a report from the same level.
        var level = Level;
        analyticMgr.D2DIAPAction(level.loc_level_index + 1, level.level_table_id, level.level_num, levelTle, id, general, detailed,
            Coins, dataMgr.GetLastCardOpenPeaceAnalyticNum(), dataMgr.GetPlayerStarTarotDelta(), category);
    }

    /// <summary>Coins come first, chips last.</summary>
    /// <param name="coinsSource">Why there are coins, when they were not paid for.</param>
    protected static void ReportGoods(string id, IReadOnlyDictionary<PlayerItemType, int> goods, string coinsSource = Paid)
    {
        var level = Level;
        // The index counts from 0 and is reported from 1, so index 0 goes out as 1.
        var (location, placement, bet) = (level.loc_level_index + 1, level.level_table_id, dataMgr.GetXbt());
        // The sort is stable: chips, wild, undo, coins become coins, wild, undo, chips, as equal
        // ranks keep the order of the dictionary.
        foreach (var (item, count) in goods.OrderBy(static good => good.Key switch { PlayerItemType.coins => 0, PlayerItemType.chips => 2, _ => 1 }))
            switch (item)
            {
                case PlayerItemType.coins:
                    // count is what this purchase gave, Coins what the player holds after it.
                    analyticMgr.D2DCoinsGet(location, placement, level.level_num, 0, bet, Paid, coinsSource, id, count, Coins);
                    break;
                case PlayerItemType.chips:
                    analyticMgr.D2DChipsGet(location, placement, Paid, id, count, 1, dataMgr.GetPlayerTotalChipsCount());
                    break;
                case PlayerItemType.star: break; // usually they are won, and bought ones have no report
                default:
                    analyticMgr.D2DBonusGet(location, placement, level.level_num, item, Paid, id, count, bet, dataMgr.GetPlayerItemCount(item));
                    break;
            }
    }

    protected static void ReportOffer(string id, string action) =>
        analyticMgr.D2DOffer(Level.loc_level_index + 1, Level.level_table_id, id, action, Coins);
}

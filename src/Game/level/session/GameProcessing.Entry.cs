/// <summary>What a level costs: free entries first, one for each step of the bet, then coins for the rest.</summary>
public sealed partial class GameProcessing
{
    /// <summary>
    /// Settles the entry and sets the next state: hidegamepanel when the level may start,
    /// closehappy when the player can't pay. Both amounts are zeroed first, so that GiveEntryBack
    /// can't return what an earlier entry cost.
    /// </summary>
    void CheckEntry(ShowGameComponent show)
    {
        (show.coins_spent, show.used_free) = (0, 0);
        var bet = show.play_level_xbt;
        // With no check wanted or no bet, nothing is charged, and OnShowGame is called at once.
        if (!show.checklife || bet <= 0)
        {
            show.state = ShowGameState.hidegamepanel;
            OnShowGame(show);
            return;
        }

        var level = show.showtype == GameType.tle ? dataMgr.GetTLELevelInfo() : dataMgr.GetLevelInfo();
        if (show.showtype == GameType.game)
        {
            // reports count the dialogue before a level as a step before the level, though it is shown once the entry is paid
            if (dataMgr.GetDialogBeforeLevelStart(level.level_num, out var dialog))
                analyticMgr.Tutorial(AnalyticMgr.GetTutorialIdBaloonOpen(dataMgr.GetDialogIndex(dialog)));
            analyticMgr.Tutorial(AnalyticMgr.GetTutotialIdGameBeginStart(level.level_num));
        }
        if (!Pay(show, level, bet))
        {
            // nothing was taken: the store opens, and the map comes back behind it
            OpenStore(show.showtype, level);
            // Pay has taken nothing, so price minus coins is still the true gap: a price of 500
            // with 300 coins reports 200.
            TellWhatIsMissing(bet);
            show.state = ShowGameState.closehappy;
            return;
        }
        show.state = ShowGameState.hidegamepanel;
    }

    /// <summary>
    /// Takes all or nothing: the coins are checked before any item is removed, so a refusal leaves
    /// the player's items as they were.
    /// </summary>
    bool Pay(ShowGameComponent show, in LevelInfo level, int bet)
    {
        if (show.is_xbt_tutor)
        {
            // In the tutorial the whole bet is noted as free but no ticket is taken, which is why
            // GiveEntryBack leaves tickets out in that case.
            show.used_free = bet;
            return true;
        }
        var (free, coins) = (dataMgr.GetPlayerItemCount(PlayerItemType.free), dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        // No more tickets are used than the bet has steps: 5 tickets and a bet of 3 use 3, while 2
        // tickets and a bet of 3 use 2.
        var tickets = Math.Min(free, bet);
        var price = LevelEntrance.GetPrice(bet);
        if (coins < price) return false;

        if (tickets > 0) dataMgr.RemovePlayerItem(PlayerItemType.free, tickets);
        if (price > 0) dataMgr.RemovePlayerItem(PlayerItemType.coins, price);
        (show.used_free, show.coins_spent) = (tickets, price);
        var place = show.showtype == GameType.tle ? level.placement_index + 1 : 0;
        // The balances reported are worked out from the counts read before the removal. Coins are
        // reported only when some were spent, tickets even when none were.
        if (price > 0) analyticMgr.D2DCoinsSpend(level.loc_level_index + 1, level.level_table_id, level.level_num, place, bet, show.showtype, "Enter", "Play", price, coins - price);
        analyticMgr.D2DBonusSpend(level.loc_level_index + 1, level.level_table_id, level.level_num, place, bet, PlayerItemType.free, tickets, free - tickets);
        return true;
    }

    /// <summary>
    /// Returns what Pay recorded, then zeroes it, so a second call gives nothing more. The data is
    /// saved in either case.
    /// </summary>
    void GiveEntryBack(ShowGameComponent show)
    {
        if (show.coins_spent > 0) dataMgr.AddPlayerItem(PlayerItemType.coins, show.coins_spent);
        if (show.used_free > 0 && !show.is_xbt_tutor) dataMgr.AddPlayerItem(PlayerItemType.free, show.used_free);
        (show.coins_spent, show.used_free) = (0, 0);
        dataMgr.SaveData();
    }

    /// <summary>How many coins are missing, and where to get some for free.</summary>
    static void TellWhatIsMissing(int bet) => Hint.Show(LocalizationUtility.GetFormatKey(dataMgr.GetTimeToFreeCoins() > 0 ? "ui_store_missing" : "ui_store_missing_free",
        LocalizationUtility.GetFormatNumber(LevelEntrance.GetPrice(bet) - dataMgr.GetPlayerItemCount(PlayerItemType.coins))));

    void OpenStore(GameType type, in LevelInfo level)
    {
        // Timed events report their place counted from 1; other levels report 0.
        var (source, place) = type == GameType.tle ? ("TLE", level.placement_index + 1) : ("Level_Play", 0);
        wndMgr.CreateWindow<Store>(WndType.window).SetAnalyticInfo(source, "Map_Enter", place);
        analyticMgr.D2DOpenStore(level.loc_level_index + 1, level.level_table_id, level.level_num, place, source, "Map_Enter",
            dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetLastCardOpenPeaceAnalyticNum(),
            dataMgr.GetPlayerStarTarotDelta(), dataMgr.GetPlayerPurchaseUserCategory());
    }
}

/// <summary>Analytics reports on a finished level.</summary>
public sealed partial class LevelBooks
{
    /// <summary>
    /// Indexes count from 0 and reports from 1, so index 0 is sent as place 1.
    /// </summary>
    int LocationNumber => gs.level_info.loc_level_index + 1;

    /// <summary>
    /// 0 stands for a level on the map; in the event, placement index 2 is sent as 3.
    /// </summary>
    int EventPlace => gs.showtype == GameType.tle ? gs.level_info.placement_index + 1 : 0;

    /// <summary>
    /// Called when the prizes are already given, so the balances sent include them. The reward for
    /// finishing a place is not in them, as LeavePlace comes later and reports it itself.
    /// </summary>
    void ReportWin()
    {
        if (gs.showtype == GameType.game) ReportMilestone();
        var level = gs.level_info;
        var (coins, chips) = (dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetPlayerTotalChipsCount());
        analyticMgr.D2DLevelUp(dataMgr.GetPlayerWin());
        if (gs.showtype == GameType.tle)
            analyticMgr.TLELevelWin(LocationNumber, level.level_table_id, EventPlace, level.extra_count, gs.used_wild, gs.used_undo, gs.used_extra,
                matchMgr.GetUserGameCoins(), coins, gs.level_complete_chips, chips);
        else
            analyticMgr.LevelWin(LocationNumber, level.level_table_id, level.level_num, gs.play_level_xbt, level.extra_count,
                MatchMgr.GetComboLength(level.combo_len), gs.used_wild, gs.used_undo, gs.used_extra, matchMgr.GetUserGameCoins(), coins,
                gs.level_complete_star, dataMgr.GetPlayerStarTarotDelta(), gs.level_complete_chips, chips, level.level_plan + 1,
                field.GetStartFieldCardCount(), field.GetBeforeExtraFieldCardCount(), dataMgr.GetPlayerItemCount(PlayerItemType.crescent),
                dataMgr.GetSeanceBuffInfoInt());
        analyticMgr.Tutorial(AnalyticMgr.GetTutotialIdGameTaskComplete(level.level_num));
        if (gs.level_complete_crescent > 0)
            analyticMgr.D2DMoonGet(LocationNumber, level.level_table_id, gs.level_complete_crescent, dataMgr.GetPlayerItemCount(PlayerItemType.crescent));
        ReportEarnings();
        SendComboRate();
        SendComboWillRate();
    }

    void ReportLoss()
    {
        // Both parts already have the bet in them: with 40 coins paid during play and 5 given
        // back, 45 is sent. BookLoss pays the refund before this call, so the balance below
        // includes it.
        var (level, won) = (gs.level_info, gs.coins_paid + matchMgr.GetCoinsOnLoseLevel()); // coins from cards stay with the player
        var (coins, chips) = (dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetPlayerTotalChipsCount());
        if (gs.showtype == GameType.tle)
            analyticMgr.TLELevelLose(LocationNumber, level.level_table_id, EventPlace, level.extra_count, gs.used_wild, gs.used_undo, gs.used_extra,
                won, coins, 0, chips);
        else
            analyticMgr.LevelLose(LocationNumber, level.level_table_id, level.level_num, gs.play_level_xbt, level.extra_count,
                MatchMgr.GetComboLength(level.combo_len), gs.used_wild, gs.used_undo, gs.used_extra, won, coins,
                0, dataMgr.GetPlayerStarTarotDelta(), 0, chips, level.level_plan + 1, field.GetStartFieldCardCount(), field.GetBeforeExtraFieldCardCount(),
                dataMgr.GetSeanceBuffInfoInt());
        SendComboRate();
        SendComboWillRate();
    }

    /// <summary>
    /// Splits the win by source. The coin sums were counted without the bet, so Coins multiplies
    /// them: 30 at a Bet of 2 is sent as 60. Chips and perks go out as they are, since the chips
    /// are what the player really got and the perk getters apply the bet themselves.
    /// </summary>
    void ReportEarnings()
    {
        var table = gs.level_info.level_table_id;
        var source = gs.showtype == GameType.tle ? "TLE" : "Reward_level";
        // The balance is taken once, so all the coin lines carry the same final sum and not a
        // running one.
        var coins = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
        analyticMgr.D2DChipsGet(LocationNumber, table, source, "none", gs.level_complete_chips, gs.play_level_xbt, dataMgr.GetPlayerTotalChipsCount());
        Coins("Reward_Win", gs.coins_level_win_earned);
        Coins("Reward_Jackpot", gs.coins_combo_jackpot_earned);
        Coins("Reward_Coins_on_Cards", gs.coins_card_earned);
        Coins("Reward_Coins_Matching", gs.coins_combo_progress_earned);
        Coins("Reward_AddCards", gs.coins_deck_card_earned);
        Perk(PlayerItemType.cups, matchMgr.GetUserGameCups());
        Perk(PlayerItemType.wands, matchMgr.GetUserGameWands());
        Perk(PlayerItemType.sword, matchMgr.GetUserGameSword());
        Perk(PlayerItemType.pentacles, matchMgr.GetUserGamePentacles());

        void Coins(string reason, int amount) =>
            analyticMgr.D2DCoinsGet(LocationNumber, table, gs.level_info.level_num, EventPlace, gs.play_level_xbt, source, reason, "none", amount * gs.Bet, coins);

        void Perk(PlayerItemType perk, int amount)
        {
            // A perk that wasn't won is left out, whereas coin lines are sent even with 0.
            if (amount > 0) analyticMgr.PerksGet(LocationNumber, table, perk, amount);
        }
    }

    void ReportMilestone()
    {
        // Exact matches, so a milestone is reported at that number of wins and not at later ones.
        // Event wins don't come here.
        switch (dataMgr.GetPlayerMainLocWin())
        {
            case 10: analyticMgr.AppsFlyerLevel10Win(); break;
            case 18: analyticMgr.AppsFlyerLevel18Win(); break;
            case 32: analyticMgr.AppsFlyerLevel32Win(); break;
        }
    }

    void SendComboRate()
    {
        var level = gs.level_info;
        analyticMgr.D2DComboRate(LocationNumber, level.level_table_id, level.level_num, level.star_limit, level.analytic_combo_len,
            Rate(gs.combo_3_complete, ref gs.combo_3_start), Rate(gs.combo_4_complete, ref gs.combo_4_start),
            Rate(gs.combo_5_complete, ref gs.combo_5_start), Rate(gs.combo_6_complete, ref gs.combo_6_start),
            Rate(gs.combo_7_complete, ref gs.combo_7_start), Rate(gs.combo_8_complete, ref gs.combo_8_start));
    }

    /// <summary>
    /// Divides by all combos begun, not by the completed ones. With 4 begun, 2 completed and 1 of
    /// those with a wild, the rate here is 0.25, and 0.5 in SendComboRate.
    /// </summary>
    void SendComboWillRate()
    {
        var level = gs.level_info;
        analyticMgr.D2DComboWildRate(LocationNumber, level.level_table_id, level.level_num, level.star_limit, level.analytic_combo_len,
            Rate(gs.combo_3_wild_complete, ref gs.combo_3_start), Rate(gs.combo_4_wild_complete, ref gs.combo_4_start),
            Rate(gs.combo_5_wild_complete, ref gs.combo_5_start), Rate(gs.combo_6_wild_complete, ref gs.combo_6_start),
            Rate(gs.combo_7_wild_complete, ref gs.combo_7_start), Rate(gs.combo_8_wild_complete, ref gs.combo_8_start));
    }

    // the rate of a length that never came up is 0
    static double Rate(int complete, ref int start)
    {
        // Keeps the division from having 0 below the line: 0 of 0 becomes 0 of 1. Through the ref
        // the 1 stays in the record, so a counter read after the reports no longer tells none from
        // one.
        start = Math.Max(start, 1);
        // The cast is needed, as two ints would divide to 0 for any combo not always completed.
        return GlobalUtilites.RoundCorrectToDouble((float)complete / start, 2);
    }
}

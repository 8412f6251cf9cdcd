// The field's orders that only count: where coins come from, how far combos get.
public sealed partial class LevelBooks
{
    /// <summary>
    /// Run calls this before it pays and books, so the reports on a win already hold what the last
    /// step brought. Undo reports are thrown away uncounted.
    /// </summary>
    void Count()
    {
        CountCoins();
        CountWonCards();
        CountCombos();
        ReportWildCombos();
        field.ClearViewTable<UndoAnalyticView>();
    }

    void CountCoins()
    {
        // The table is walked backwards because each report is removed inside the loop; going
        // forwards, a removal would shift the ones not yet seen.
        foreach (var report in field.AddViewTable<CoinsAnalyticView>().Backwards)
        {
            // Sums are kept without the bet, and ReportEarnings multiplies them by it. A report of
            // a type not listed here is removed without being counted.
            switch (report.coins_type)
            {
                case CoinsAnalyticView.CoinsType.combo_200: gs.coins_combo_earned += report.coins; break;
                case CoinsAnalyticView.CoinsType.combo_jackpot: gs.coins_combo_jackpot_earned += report.coins; break;
                case CoinsAnalyticView.CoinsType.combo_progress: gs.coins_combo_progress_earned += report.coins; break;
                case CoinsAnalyticView.CoinsType.card: gs.coins_card_earned += report.coins; break;
                case CoinsAnalyticView.CoinsType.deck_card: gs.coins_deck_card_earned += report.coins; break;
                case CoinsAnalyticView.CoinsType.stars: gs.coins_stars_earned += report.coins; break;
                case CoinsAnalyticView.CoinsType.level_win: gs.coins_level_win_earned += report.coins; break;
            }
            field.RemoveView(report);
        }
    }

    void CountWonCards()
    {
        foreach (var report in field.AddViewTable<CardAnalyticView>().Backwards)
        {
            // Wild is asked first, so a wild card can't be counted as a deck card as well. Cards
            // that are neither are just removed.
            if (report.card == CardType.wild) matchMgr.AddGameWildcardCombo(report.count);
            else if (MatchMgr.GetPlusCardCount(report.card) > 0) matchMgr.AddGameDeckCardCombo(report.count);
            field.RemoveView(report);
        }
    }

    void CountCombos()
    {
        foreach (var report in field.AddViewTable<ComboAnalyticView>().Backwards)
        {
            // A combo is complete once its steps reach its length, and the wild count is a part of
            // the complete ones. Length 5 with 5 steps and one wild adds 1 to start, complete and
            // wild complete; with 3 steps it adds 1 to start only.
            var (complete, wild) = (report.step >= report.combo ? 1 : 0, report.step >= report.combo && report.wild_count > 0 ? 1 : 0);
            switch (report.combo)
            {
                case 3: gs.combo_3_start++; gs.combo_3_complete += complete; gs.combo_3_wild_complete += wild; break;
                case 4: gs.combo_4_start++; gs.combo_4_complete += complete; gs.combo_4_wild_complete += wild; break;
                case 5: gs.combo_5_start++; gs.combo_5_complete += complete; gs.combo_5_wild_complete += wild; break;
                case 6: gs.combo_6_start++; gs.combo_6_complete += complete; gs.combo_6_wild_complete += wild; break;
                case 7: gs.combo_7_start++; gs.combo_7_complete += complete; gs.combo_7_wild_complete += wild; break;
                case 8: gs.combo_8_start++; gs.combo_8_complete += complete; gs.combo_8_wild_complete += wild; break;
            }
            var level = gs.level_info;
            // Sent for each report, even when its length is outside 3 to 8 and has no counters.
            analyticMgr.D2DComboFU(LocationNumber, level.level_table_id, level.level_num, level.star_limit, level.analytic_combo_len,
                report.combo, report.step);
            field.RemoveView(report);
        }
    }

    void ReportWildCombos()
    {
        foreach (var report in field.AddViewTable<ComboWildAnalyticView>().Backwards)
        {
            var level = gs.level_info;
            analyticMgr.D2DComboWildStape(LocationNumber, level.level_table_id, level.level_num, level.star_limit, level.analytic_combo_len,
                Step(3), Step(4), Step(5), Step(6), Step(7), Step(8), report.field_card_count);
            field.RemoveView(report);

            // Puts the steps in the column of their length and 0 in the other five: length 5 with
            // 4 steps is sent as 0, 0, 4, 0, 0, 0.
            int Step(int combo) => report.combo == combo ? report.step : 0;
        }
    }
}

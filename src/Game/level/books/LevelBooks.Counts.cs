// Records that only count, and the marks of the bot.
public partial class ViewChildProcessing
{
    void RunCoinsAnalytic()
    {
        for (var i = coins_analytic_table.Count - 1; i >= 0; i--)
        {
            var report = coins_analytic_table.Items[i];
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
            fieldinfo.RemoveView(report);
        }
    }

    void RunCardAnalytic()
    {
        for (var i = card_analytic_table.Count - 1; i >= 0; i--)
        {
            var report = card_analytic_table.Items[i];
            if (report.card == CardType.wild) matchMgr.AddGameWildcardCombo(report.count);
            else if (MatchMgr.GetPlusCardCount(report.card) > 0) matchMgr.AddGameDeckCardCombo(report.count);
            fieldinfo.RemoveView(report);
        }
    }

    void RunComboFUAnalytic()
    {
        for (var i = combofu_analytic_table.Count - 1; i >= 0; i--)
        {
            var report = combofu_analytic_table.Items[i];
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
            analyticMgr.D2DComboFU(level.loc_level_index + 1, level.level_table_id, level.level_num, level.star_limit, level.analytic_combo_len,
                report.combo, report.step);
            fieldinfo.RemoveView(report);
        }
    }

    void RunComboWildAnalytic()
    {
        for (var i = combo_wild_analytic_table.Count - 1; i >= 0; i--)
        {
            var report = combo_wild_analytic_table.Items[i];
            var level = gs.level_info;
            analyticMgr.D2DComboWildStape(level.loc_level_index + 1, level.level_table_id, level.level_num, level.star_limit, level.analytic_combo_len,
                Step(3), Step(4), Step(5), Step(6), Step(7), Step(8), report.field_card_count);
            fieldinfo.RemoveView(report);

            int Step(int combo) => report.combo == combo ? report.step : 0;
        }
    }

    void RunUndoFuAnalytic() => RemoveAll(undo_fu_analytic_table);

    void RunBotCardView()
    {
        for (var i = bot_card_table.Count - 1; i >= 0; i--)
        {
            var mark = bot_card_table.Items[i];
            if (!mark.init)
            {
                mark.tr = CreateFieldGO(res.bot_clickobj);
                Put(mark.tr, mark.pos);
                mark.sr = mark.tr.GetBelow<Sprite>();
                mark.init = true;
            }
            mark.curtmmove += dtTime;
            if (mark.curtmmove < mark.tmmove) mark.sr?.Alpha = 1f - mark.curtmmove / mark.tmmove;
            else fieldinfo.RemoveView(mark);
        }
    }

    void RunBotTapWait()
    {
        for (var i = bot_tap_wait_table.Count - 1; i >= 0; i--)
        {
            var wait = bot_tap_wait_table.Items[i];
            wait.curtmmove += dtTime;
            if (wait.curtmmove > wait.tmmove) fieldinfo.RemoveView(wait);
        }
    }
}

/*
 * Plays the timed orders that change the combo strip: adding and taking back lights, bringing in
 * the next combo or an earlier one, and showing the first combo or the wild one. Each Run method
 * walks its table once per call, advances the clocks of its orders, passes due ones to
 * game_console and removes them. The orders are tied together by combo_id and by combo_cell_show,
 * which tells that a row has been set: lights wait for their row, and a row waits for the lights
 * of the one before it. The walks go backwards because orders are removed on the way.
 */
using static Motion;

/// <summary>The combo strip follows the field: lights go on and off, and one combo takes the place of another.</summary>
public sealed class ComboRow(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<ConsoleStarChainView> console_star_chain_table = scene.Table<ConsoleStarChainView>();
    readonly lPoolInfoView<ComboPointView> combo_point_table = scene.Table<ComboPointView>();
    readonly lPoolInfoView<ComboPerkView> combo_perk_table = scene.Table<ComboPerkView>();
    readonly lPoolInfoView<ComboPointUndoView> combo_point_undo_table = scene.Table<ComboPointUndoView>();
    readonly lPoolInfoView<ComboNextView> combo_next_table = scene.Table<ComboNextView>();
    readonly lPoolInfoView<ComboNextUndoView> combo_next_undo_table = scene.Table<ComboNextUndoView>();
    readonly lPoolInfoView<ShowCombo> show_combo_table = scene.Table<ShowCombo>();
    readonly lPoolInfoView<WildCardComboMove> wild_card_combo_table = scene.Table<WildCardComboMove>();

    // A light waits for its row: while the next one is on its way, it would land in the old one.
    public void RunAddComboPoint()
    {
        foreach (var point in combo_point_table.Backwards)
        {
            // IsDue stands first, so the wait is looked at in every call, even while the row is
            // still missing. A light whose wait ends early then goes on as soon as the row is set.
            if (!IsDue(ref point.curtmwait, point.tmwait) || IsComboNextExists(point.combo_id)) continue;
            game_console?.AddComboPoint(point.combo_id, point.combo_count, point.point_count, point.suit_type);
            fieldinfo.RemoveView(point);
        }
    }

    public void RunAddComboPerk()
    {
        foreach (var perk in combo_perk_table.Backwards)
        {
            if (!IsDue(ref perk.curtmwait, perk.tmwait) || IsComboNextExists(perk.combo_id)) continue;
            game_console?.AddComboPerk(perk.combo_id, perk.combo_count, perk.point_count, perk.mod_type);
            fieldinfo.RemoveView(perk);
        }
    }

    public void RunAddComboPointUndo()
    {
        // Taking a light back has no wait: it happens in the first run that meets the order.
        foreach (var point in combo_point_undo_table.Backwards)
        {
            game_console?.RemoveComboPoint(point.combo_id, point.combo_count, point.point_count);
            fieldinfo.RemoveView(point);
        }
    }

    public void RunAddNextCombo()
    {
        foreach (var next in combo_next_table.Backwards)
        {
            // Of several silent orders for one combo the earliest in the table is kept. With two
            // orders for combo 5, the second finds the first and is dropped; the first finds
            // itself, gets null and goes on.
            if (!next.play_sound && FindBefore(next) is { } same)
            {
                // a run that ends before its row has come: that one begins without a light all the same
                if (same.combo_cell_show) game_console?.ClearComboPoints(next.combo_id, next.combo_count);
                fieldinfo.RemoveView(next);
                continue;
            }
            // The row must be free just for the moment of setting it. Once combo_cell_show is
            // true, that test is skipped and the order merely runs out its time.
            if (!IsDue(ref next.curtmwait, next.tmwait) || !next.combo_cell_show && !IsRowFree(next)) continue;
            if (!next.combo_cell_show)
            {
                next.combo_cell_show = true;
                // The console's answer is kept, because the showing and the sound come later, when
                // tmmove is over. Without a console it is false, and the order ends silently.
                next.show_combo = game_console?.SetNextCombo(next.combo_id, next.combo_count, next.combo_type) ?? false;
                game_console?.SetComboNormalScale();
                if (next.show_combo && console_star_chain_table.Count == 0) game_console?.DisableComboImg();
            }
            next.curtmmove += dtTime;
            if (next.curtmmove <= next.tmmove) continue;
            if (next.show_combo)
            {
                game_console?.SetXbtNum();
                game_console?.ShowCombo(next.combo_id, next.combo_type, true);
                if (next.play_sound) soundMgr.SendWwiseEvent(WwiseName.combo_appears);
            }
            fieldinfo.RemoveView(next);
        }
    }

    ComboNextView? FindBefore(ComboNextView next)
    {
        foreach (var other in combo_next_table.Items)
            if (other.combo_id == next.combo_id) return other == next ? null : other;
        return null;
    }

    // A row makes way once all its lights are on, and the next ones come in their order.
    bool IsRowFree(ComboNextView next)
    {
        // Lights whose combo still has an unset row don't hold that row up; they wait for it
        // themselves, and both would wait for ever. With lights for combos 4 and 5 and a row
        // ordered for 5, the light for 4 blocks the row and the light for 5 doesn't.
        foreach (var point in combo_point_table.Items)
            if (!IsComboNextExists(point.combo_id)) return false;
        // Among rows not yet set, the first in the table goes first, whichever wait ends earlier.
        foreach (var other in combo_next_table.Items)
            if (!other.combo_cell_show) return other == next;
        return true;
    }

    public void RunNextComboUndo()
    {
        foreach (var next in combo_next_undo_table.Backwards)
        {
            if (!IsDue(ref next.curtmwait, next.tmwait)) continue;
            if (!next.combo_cell_show)
            {
                // The row is set before its lights, which are put back together from the arrays in
                // the order instead of one by one.
                next.combo_cell_show = true;
                game_console?.SetNextCombo(next.combo_id, next.combo_count, next.combo_type);
                game_console?.SetComboPoint(next.combo_id, next.combo_count, next.point_count, next.suit_arr, next.mod_arr);
            }
            next.curtmmove += dtTime;
            if (next.curtmmove <= next.tmmove) continue;
            game_console?.SetXbtNum(); // the next combo may have been on its way, without it yet
            game_console?.ShowCombo(next.combo_id, next.combo_type, true);
            soundMgr.SendWwiseEvent(WwiseName.combo_appears);
            fieldinfo.RemoveView(next);
        }
    }

    // The first combo of a level comes when the cards lie.
    public void RunShowCombo()
    {
        foreach (var show in show_combo_table.Backwards)
        {
            if (!show.init)
            {
                // The combo is read from the field once, at the start, and kept in the order, so
                // the one shown at the end is the one that was hidden here.
                fieldinfo.GetComboInfo(out show.combo_id, out _, out show.combo_type);
                game_console?.HideCombo(show.combo_id);
                if (show.combo_type != ComboType.star) game_console?.DisableComboImg();
                show.init = true;
            }
            show.curtmmove += dtTime;
            if (show.curtmmove < show.tmmove) continue;
            game_console?.ShowCombo(show.combo_id, show.combo_type, true);
            game_console?.SetXbtNum();
            if (fieldinfo.IsComboEnabled()) soundMgr.SendWwiseEvent(WwiseName.combo_appears);
            fieldinfo.RemoveView(show);
        }
    }

    public void RunWildComboView()
    {
        foreach (var wild in wild_card_combo_table.Backwards)
        {
            wild.curtmwait += dtTime;
            if (wild.curtmwait <= wild.tmwait) continue;
            game_console?.ShowWildCardCombo();
            soundMgr.SendWwiseEvent(WwiseName.wildcard_spin);
            fieldinfo.RemoveView(wild);
        }
    }

    /// <summary>
    /// True while a row is ordered but not set. An order that has set its row stays in the table
    /// until its time is over, yet no longer counts here.
    /// </summary>
    public bool IsComboNextExists(int combo_id)
    {
        foreach (var next in combo_next_table.Items)
            if (next.combo_id == combo_id && !next.combo_cell_show) return true;
        return false;
    }
}

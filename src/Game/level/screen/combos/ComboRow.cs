/// <summary>The combo strip follows the field: lights go on and off, and one combo takes the place of another.</summary>
public sealed class ComboRow(LevelScene scene) : OrderPlayer(scene)
{
    /// <summary>
    /// Read only for its count: while a star chain is there, RunAddNextCombo leaves the combo
    /// picture on.
    /// </summary>
    readonly lPoolInfoView<ConsoleStarChainView> consoleStarChainTable = scene.Table<ConsoleStarChainView>();
    readonly lPoolInfoView<ComboPointView> comboPointTable = scene.Table<ComboPointView>();
    readonly lPoolInfoView<ComboPerkView> comboPerkTable = scene.Table<ComboPerkView>();
    readonly lPoolInfoView<ComboPointUndoView> comboPointUndoTable = scene.Table<ComboPointUndoView>();
    /// <summary>
    /// A record lives in two phases. Until combo_cell_show is set, its row is still to come and
    /// lights for it wait; afterwards it only counts the time until the combo is shown.
    /// </summary>
    readonly lPoolInfoView<ComboNextView> comboNextTable = scene.Table<ComboNextView>();
    readonly lPoolInfoView<ComboNextUndoView> comboNextUndoTable = scene.Table<ComboNextUndoView>();
    readonly lPoolInfoView<ShowCombo> showComboTable = scene.Table<ShowCombo>();
    readonly lPoolInfoView<WildCardComboMove> wildCardComboTable = scene.Table<WildCardComboMove>();

    // A light waits until its row is there, or it would land in the one before.
    public void RunAddComboPoint()
    {
        foreach (var point in comboPointTable.Backwards)
        {
            // IsDue is asked first, so it is called even while the row is missing. A light whose
            // wait has passed by then lands in the first run after the row has come.
            if (!IsDue(ref point.curtmwait, point.tmwait) || IsComboNextExists(point.combo_id)) continue;
            GameConsole?.AddComboPoint(point.combo_id, point.combo_count, point.point_count, point.suit_type);
            FieldInfo.RemoveView(point);
        }
    }

    public void RunAddComboPerk()
    {
        foreach (var perk in comboPerkTable.Backwards)
        {
            if (!IsDue(ref perk.curtmwait, perk.tmwait) || IsComboNextExists(perk.combo_id)) continue;
            GameConsole?.AddComboPerk(perk.combo_id, perk.combo_count, perk.point_count, perk.mod_type);
            FieldInfo.RemoveView(perk);
        }
    }

    public void RunAddComboPointUndo()
    {
        foreach (var point in comboPointUndoTable.Backwards)
        {
            // Taking a light back has no delay and doesn't ask for its row, so the record is gone
            // after one run.
            GameConsole?.RemoveComboPoint(point.combo_id, point.combo_count, point.point_count);
            FieldInfo.RemoveView(point);
        }
    }

    public void RunAddNextCombo()
    {
        foreach (var next in comboNextTable.Backwards)
        {
            // A silent record whose combo already has an earlier one is folded into that one. Only
            // if the earlier record has already set the row are there lights to clear.
            if (!next.play_sound && FindBefore(next) is { } same)
            {
                // the run has ended before its row was there, so the row begins without a light
                if (same.combo_cell_show) GameConsole?.ClearComboPoints(next.combo_id, next.combo_count);
                FieldInfo.RemoveView(next);
                continue;
            }
            // The "and" binds first: a record goes on waiting if it isn't due, or if its row isn't
            // set yet and the strip isn't free. Once the row is set, IsRowFree no longer matters
            // to it.
            if (!IsDue(ref next.curtmwait, next.tmwait) || !next.combo_cell_show && !IsRowFree(next)) continue;
            if (!next.combo_cell_show)
            {
                // From here on this record no longer holds back lights in IsComboNextExists. The
                // flag also keeps the row from being set again on the next run.
                next.combo_cell_show = true;
                next.show_combo = GameConsole?.SetNextCombo(next.combo_id, next.combo_count, next.combo_type) ?? false;
                GameConsole?.SetComboNormalScale();
                if (next.show_combo && consoleStarChainTable.Count == 0) GameConsole?.DisableComboImg();
            }
            next.curtmmove += DtTime;
            // The row is already in place during this time; the combo itself follows when it is
            // over, and only if SetNextCombo returned true.
            if (next.curtmmove <= next.tmmove) continue;
            if (next.show_combo)
            {
                GameConsole?.SetXbtNum();
                GameConsole?.ShowCombo(next.combo_id, next.combo_type, true);
                if (next.play_sound) soundMgr.SendWwiseEvent(WwiseName.combo_appears);
            }
            FieldInfo.RemoveView(next);
        }
    }

    ComboNextView? FindBefore(ComboNextView next)
    {
        // The first record with this combo id decides. With two records A and B for combo 3, in
        // that order, A finds itself and gets null, while B gets A, so only the later one is
        // dropped.
        foreach (var other in comboNextTable.Items)
            if (other.combo_id == next.combo_id) return other == next ? null : other;
        return null;
    }

    // A row makes way once all its lights are on, and the next ones come in their order.
    bool IsRowFree(ComboNextView next)
    {
        // A light whose row has come but which hasn't landed blocks the change; lights of rows
        // still to come don't. Say lights for combos 4 and 5 wait, and row 5 is still to come: the
        // light of 4 blocks row 5, and once it has landed the light of 5 doesn't.
        foreach (var point in comboPointTable.Items)
            if (!IsComboNextExists(point.combo_id)) return false;
        foreach (var other in comboNextTable.Items)
            if (!other.combo_cell_show) return other == next;
        return true;
    }

    public void RunNextComboUndo()
    {
        foreach (var next in comboNextUndoTable.Backwards)
        {
            if (!IsDue(ref next.curtmwait, next.tmwait)) continue;
            if (!next.combo_cell_show)
            {
                // Row and lights come back in one step, the lights after the row that they belong
                // to. Unlike a new row, this one doesn't ask IsRowFree.
                next.combo_cell_show = true;
                GameConsole?.SetNextCombo(next.combo_id, next.combo_count, next.combo_type);
                GameConsole?.SetComboPoint(next.combo_id, next.combo_count, next.point_count, next.suit_arr, next.mod_arr);
            }
            next.curtmmove += DtTime;
            if (next.curtmmove <= next.tmmove) continue;
            GameConsole?.SetXbtNum(); // the undone move may have hidden it
            GameConsole?.ShowCombo(next.combo_id, next.combo_type, true);
            soundMgr.SendWwiseEvent(WwiseName.combo_appears);
            FieldInfo.RemoveView(next);
        }
    }

    // The first combo of a level is shown once the cards are dealt.
    public void RunShowCombo()
    {
        foreach (var show in showComboTable.Backwards)
        {
            if (!show.init)
            {
                // The combo is read when the record first runs, not when it was made. It is hidden
                // at once and shown again when the time is up.
                FieldInfo.GetComboInfo(out show.combo_id, out _, out show.combo_type);
                GameConsole?.HideCombo(show.combo_id);
                if (show.combo_type != ComboType.star) GameConsole?.DisableComboImg();
                show.init = true;
            }
            show.curtmmove += DtTime;
            if (show.curtmmove < show.tmmove) continue;
            GameConsole?.ShowCombo(show.combo_id, show.combo_type, true);
            GameConsole?.SetXbtNum();
            // The combo is shown in either case; only the sound depends on this.
            if (FieldInfo.IsComboEnabled()) soundMgr.SendWwiseEvent(WwiseName.combo_appears);
            FieldInfo.RemoveView(show);
        }
    }

    public void RunWildComboView()
    {
        foreach (var wild in wildCardComboTable.Backwards)
        {
            wild.curtmwait += DtTime;
            if (wild.curtmwait <= wild.tmwait) continue;
            GameConsole?.ShowWildCardCombo();
            soundMgr.SendWwiseEvent(WwiseName.wildcard_spin);
            FieldInfo.RemoveView(wild);
        }
    }

    public bool IsComboNextExists(int comboId)
    {
        // False also for a combo that has no record here, which is the usual case of a light for
        // the row already shown.
        foreach (var next in comboNextTable.Items)
            if (next.combo_id == comboId && !next.combo_cell_show) return true;
        return false;
    }
}

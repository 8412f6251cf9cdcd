/*
 * Plays the orders for panel boosters, bombs and curtains, one Run method for each table of
 * orders. A Run method applies an order, often guarded by its init flag, and removes it at once or
 * when its time is spent. Bomb orders find their bomb by card id; Count shows the new number and,
 * at zero, sets off the explosion, the table's shake and the end of the bomb's sounds. A curtain
 * order stays in its table until TryDraw reports that it is settled.
 */
using System.Collections;

// Boosters of the panel, bombs, curtains.
public partial class ViewChildProcessing
{
    const float BoosterSeconds = 0.15f;
    const float QuakeSeconds = 0.45f, QuakeWay = 34f; // world units

    /// <summary>
    /// True while a shake is under way; Shake clears it in its last step, once the field is back at
    /// rest.
    /// </summary>
    bool quakes;

    /// <summary>
    /// Works in two passes. The first goes forward and applies new orders, so with "off" and then
    /// "on" for one booster the button ends up on. The second goes backwards, because it removes
    /// orders whose BoosterSeconds have run out.
    /// </summary>
    void RunEnableBooster()
    {
        // in the order in which they were given: a move may switch a button on and off again
        foreach (var set in enable_booster_table.Items)
        {
            if (set.init) continue;
            game_console?.EnableBooster(set.booster_type, set.enable);
            (set.tmmove, set.init) = (BoosterSeconds, true);
        }
        for (var i = enable_booster_table.Count - 1; i >= 0; i--)
        {
            var set = enable_booster_table.Items[i];
            set.tmmove -= dtTime;
            if (set.tmmove <= 0f) fieldinfo.RemoveView(set);
        }
    }

    void RunUpdateBoosterLabel()
    {
        for (var i = update_booster_label_table.Count - 1; i >= 0; i--)
        {
            var set = update_booster_label_table.Items[i];
            game_console?.SetBoosterLabel(set.booster_type);
            fieldinfo.RemoveView(set);
        }
    }

    void RunEditorUpdateInfo()
    {
        // However many orders wait, the labels are refreshed once and the whole table is cleared.
        if (editor_update_info_table.Count == 0) return;
        game_console?.SetLabelFieldCardInfo();
        game_console?.SetCardNum();
        fieldinfo.ClearViewTable<EditorUpdateInfoView>();
    }

    void RunBombChangeCount()
    {
        for (var i = bomb_change_count_table.Count - 1; i >= 0; i--)
        {
            var change = bomb_change_count_table.Items[i];
            if (!change.init)
            {
                if (GetView(bomb_mod_table, change.card_id) is not { } bomb)
                {
                    fieldinfo.RemoveView(change);
                    continue;
                }
                (change.tmdel, change.curtmdel, change.init) = (0f, 0f, true);
                // Comes after tmdel is set to 0, because Count raises it to 1 for an explosion. An
                // ordinary change therefore leaves the table in this same pass, while an explosion
                // keeps its order for about a second.
                Count(bomb, change);
            }
            change.curtmdel += dtTime;
            if (change.curtmdel >= change.tmdel) fieldinfo.RemoveView(change);
        }
    }

    /// <summary>
    /// Shows the new number and picks the animation and sound for it. Zero and anything below it
    /// count as an explosion; 1 starts the ticking loop; higher numbers end that loop.
    /// </summary>
    void Count(CardBombModifierView bomb, CardBombChangeCount change)
    {
        bomb.sr_number?.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetBombCardSpriteName(change.new_count));
        switch (change.new_count)
        {
            case <= 0:
                change.tmdel = 1f;
                // Needs the bomb's place, so it stands before the bomb's view is removed.
                CreateEffect(res.bomb_splinterobj, BadgePlace(bomb));
                Quake();
                game_console?.MoveToEndBefoLevelComplete(); // the level is lost: there is nothing to help any more
                fieldinfo.RemoveView(bomb);
                StopBombSounds(change.card_id);
                soundMgr.StartWwiseSingleEvent(WwiseName.bomb_explosion, 0.2f);
                return;
            case 1:
                bomb.anim?.SetTrigger("Count1");
                // Returns instead of breaking, or the clearing after the switch would silence the
                // loop just started.
                fieldinfo.CreateSoundLoopEvent(WwiseName.bomb_tick_after_1_loop, WwiseName.bomb_tick_after_1_loop_stop, 0f, change.card_id);
                return;
            case 2:
                bomb.anim?.SetTrigger("Count2");
                break;
            default:
                // Drops triggers left from a lower count, so that they can't compete with
                // ChangeCount when the number rises, say from 1 to 3.
                bomb.anim?.ResetTrigger("Count1");
                bomb.anim?.ResetTrigger("Count2");
                bomb.anim?.SetTrigger("ChangeCount");
                break;
        }
        fieldinfo.ClearSoundLoopEvent(WwiseName.bomb_tick_after_1_loop, change.card_id);
    }

    /// <summary>The blow shakes the whole table.</summary>
    void Quake()
    {
        if (quakes) return; // it would come to rest beside its place
        quakes = true;
        App.Routines.Start(fieldtr, Shake());

        IEnumerator Shake()
        {
            var rest = fieldtr.LocalPosition;
            for (var t = 0f; t < QuakeSeconds; t += App.Clock.Delta)
            {
                // Falls from 1 towards 0 and is squared below, so the swing dies away quickly: at
                // half time left is .5 and the reach is 34 * .25 = 8.5 units.
                var left = 1f - t / QuakeSeconds;
                fieldtr.LocalPosition = rest + new Vector3(MathF.Sin(t * 70f), MathF.Cos(t * 90f), 0f) * (QuakeWay * left * left);
                yield return null;
            }
            // The loop ends without a last step at zero swing, so the exact place is put back
            // here.
            fieldtr.LocalPosition = rest;
            quakes = false;
        }
    }

    /// <summary>
    /// Loops are kept by card id, so other bombs on the table go on sounding.
    /// </summary>
    void StopBombSounds(int card_id)
    {
        fieldinfo.ClearSoundLoopEvent(WwiseName.bomb_fuse_loop, card_id);
        fieldinfo.ClearSoundLoopEvent(WwiseName.bomb_tick_after_1_loop, card_id);
    }

    // A bomb that was taken off in time falls apart.
    void RunBombBreak()
    {
        for (var i = bomb_break_table.Count - 1; i >= 0; i--)
        {
            var move = bomb_break_table.Items[i];
            if (!move.init)
            {
                // The bomb may already be gone; then there is nothing to break and the order is
                // dropped.
                if (GetView(bomb_mod_table, move.card_id) is not { } bomb)
                {
                    fieldinfo.RemoveView(move);
                    continue;
                }
                move.tr = CreateFieldGO(res.bombsplinterobj);
                Put(move.tr, BadgePlace(bomb));
                fieldinfo.RemoveView(bomb);
                StopBombSounds(move.card_id);
                move.init = true;
            }
            move.curtmmove += dtTime;
            if (move.curtmmove > move.tmmove) fieldinfo.RemoveView(move);
        }
    }

    void RunCurtainChangeOpen()
    {
        // Here is_moved means that the order still has to wait. TryDraw is called only when tmwait
        // is spent, and orders are drawn in the sequence given; removal follows in a separate
        // backward pass.
        foreach (var change in curtain_change_open_table.Items)
        {
            change.tmwait -= dtTime;
            change.is_moved = change.tmwait > 0f || !TryDraw(change);
        }
        for (var i = curtain_change_open_table.Count - 1; i >= 0; i--)
            if (curtain_change_open_table.Items[i] is { is_moved: false } change) fieldinfo.RemoveView(change);
    }

    // A curtain that can't be seen yet opens or closes once it is.
    bool TryDraw(CardCurtainChangeOpen change)
    {
        // True means the order is finished, also when the card has no curtain. False keeps it, and
        // since tmwait stays spent it is tried again on the next pass.
        if (GetView(curtain_mod_table, change.card_id) is not { } curtain) return true;
        if (curtain.tr is { Active: false }) return false;
        if (change.immedeantly) curtain.SetOpenImmedently(change.is_open);
        else
        {
            curtain.SetOpen(change.is_open);
            soundMgr.SendWwiseEvent(change.is_open ? WwiseName.cards_curtain_fold : WwiseName.cards_curtain_unfold);
        }
        return true;
    }
}

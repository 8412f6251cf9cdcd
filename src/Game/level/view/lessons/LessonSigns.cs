/*
 * Shows the signs of a lesson on the canvas and times them. The View methods create nodes for new
 * orders and mark them init; the Run methods then move, fade, hide or end things as their clocks
 * run out. Move orders carry the id of the balloon or pointer they belong to and find it through
 * its table, so the sign must have been created before its move starts. PlaceTips is shared by
 * balloons and pointers, and a moved pointer raises check_tips_area, upon which RunTipsCheckArea
 * fits the pointers into the safe area.
 */
using static Motion;

/// <summary>What a lesson puts over the field, and for how long: the dark plane, the balloon, the pointer, and the panel's lifted buttons.</summary>
public sealed class LessonSigns(LevelScene scene) : OrderPlayer(scene)
{
    static readonly Vector2 AboveButton = new(0f, 130f);

    readonly lPoolInfoView<BackTipsView> back_tips_table = scene.Table<BackTipsView>();
    readonly lPoolInfoView<BaloonTipsView> baloon_tips_table = scene.Table<BaloonTipsView>();
    readonly lPoolInfoView<ArrowTipsView> arrow_tips_table = scene.Table<ArrowTipsView>();
    readonly lPoolInfoView<BaloonTipsMoveView> baloon_tips_move_table = scene.Table<BaloonTipsMoveView>();
    readonly lPoolInfoView<ArrowTipsMoveView> arrow_tips_move_table = scene.Table<ArrowTipsMoveView>();
    readonly lPoolInfoView<TipsBtnView> btn_tips_table = scene.Table<TipsBtnView>();
    readonly lPoolInfoView<CloseTipsBtnView> close_btn_tips_table = scene.Table<CloseTipsBtnView>();
    readonly lPoolInfoView<TipsActWaitView> tips_act_wait_table = scene.Table<TipsActWaitView>();
    readonly lPoolInfoView<TipsNoClickWaitView> tips_noclick_wait_table = scene.Table<TipsNoClickWaitView>();
    readonly lPoolInfoView<ShowNextTipsView> tips_show_next_table = scene.Table<ShowNextTipsView>();
    readonly lPoolInfoView<TipsTimerView> tips_card_timer_table = scene.Table<TipsTimerView>();

    /// <summary>Pointers keep clear of what covers the screen's edges; set when one has moved.</summary>
    bool check_tips_area;
    /// <summary>
    /// Starts with the present area, so nothing is fitted until the area changes or a pointer
    /// moves.
    /// </summary>
    Area safe_rec = App.Screen.SafeArea;

    public void ViewBackTips()
    {
        // The flag spares the walk while the table is unchanged, and it is lowered once the new
        // planes have their nodes.
        if (!back_tips_table.Changed) return;
        foreach (var back in back_tips_table.Items)
            if (!back.init) (back.tr, back.init) = (Scene.CreateCanvasGO(res.tips_backobj), true);
        // who outlives his lesson goes on talking above the new plane
        foreach (var baloon in baloon_tips_table.Items)
            if (baloon is { init: true, is_close_on_exit: true, tr: { } tr }) tr.SetLast();
        back_tips_table.Changed = false;
    }

    // A balloon whose object cheers on elsewhere gets a new one, so all are looked at, not only new orders.
    public void ViewBaloonTips()
    {
        foreach (var baloon in baloon_tips_table.Items)
        {
            if (baloon.init) continue;
            if (gs.play_level_num == 1) analyticMgr.TutorialStart();
            var tr = baloon.tr = Scene.CreateCanvasGO(res.tips_baloonobj);
            baloon.tips_text = tr.Find("body/baloon/Text")?.Get<Label>();
            baloon.key_info_text = tr.Find("body/baloon/TextKey")?.Get<Label>();
            baloon.spine_animation_state = tr.Find("body/Pers/Pers")?.Get<Figure>();
            SetTipsText(baloon, baloon.lockey);
            PlaceTips(tr, baloon.anchor, ref baloon.pos);
            baloon.init = true;
        }
        baloon_tips_table.Changed = false;
    }

    public void ViewArrowTips()
    {
        if (!arrow_tips_table.Changed) return;
        foreach (var arrow in arrow_tips_table.Items)
        {
            if (arrow.init) continue;
            // If both hand flags are set, the left hand wins; with neither it is an arrow. One
            // step above the tips order keeps the pointer over what the lesson has lifted to that
            // order.
            arrow.tr = Scene.CreateCanvasGO(arrow.is_hand_left ? res.tips_hand_left_obj : arrow.is_hand_right ? res.tips_hand_right_obj : res.tips_arrowobj);
            arrow.tr.GetOrAdd<Canvas>().Order = WindowMgr.GetTipsSortOrder() + 1;
            PlaceTips(arrow.tr, arrow.anchor, ref arrow.pos);
            arrow.init = true;
        }
        arrow_tips_table.Changed = false;
    }

    public void ViewBtnTips()
    {
        if (!btn_tips_table.Changed) return;
        // Such an order is used up in one go: the button is lifted, and the table is emptied at
        // once.
        foreach (var button in btn_tips_table.Items) wndMgr.AddBtnTipsCmp(button.gcb);
        fieldinfo.ClearViewTable<TipsBtnView>();
        btn_tips_table.Changed = false;
    }

    public void CloseBtnTips()
    {
        if (!close_btn_tips_table.Changed) return;
        // A changed table may also be an empty one, and then the lifted buttons stay as they are.
        if (close_btn_tips_table.Count > 0) wndMgr.ClearBtnTipsCmp();
        fieldinfo.ClearViewTable<CloseTipsBtnView>();
        close_btn_tips_table.Changed = false;
    }

    // The balloon takes its next text and place, and fades in again if it has gone far.
    public void RunBaloonTipsMove()
    {
        foreach (var move in baloon_tips_move_table.Backwards)
        {
            // If the balloon is gone, the move still runs out its time and is removed.
            var baloon = baloon_tips_table.Find(move.card_id)?.tr;
            if (!move.init) StartMove(move, baloon);
            move.curtmwait += dtTime;
            if (move.curtmwait < move.tmwait) continue;
            // StartMove hides the balloon under the same condition, a wait above .01 s. The two
            // limits must stay equal, or a balloon would remain hidden.
            if (move.tmwait > .01f && baloon.Exists()) baloon.Active = true;

            move.curtmshow += dtTime;
            // Being over is tested before the division, so a tmshow of 0 gives full alpha at once
            // and nothing is divided by zero. With a tmshow of .4, the alpha after .1 s is .25.
            var over = move.curtmshow >= move.tmshow;
            if (move.cg.Exists()) move.cg.Alpha = over ? 1f : Math.Clamp(move.curtmshow / move.tmshow, 0f, 1f);
            if (over) fieldinfo.RemoveView(move);
        }
    }

    void StartMove(BaloonTipsMoveView move, Node? tr)
    {
        if (tr.Exists() && baloon_tips_table.Find(move.card_id) is { } baloon)
        {
            move.cg = tr.GetOrAdd<Group>();
            SetTipsText(baloon, move.lockey);
            // For a booster lesson the order's own place is overruled. The scale factor becomes 0,
            // because this place wasn't chosen for a field size and PlaceTips must not correct it.
            if (IsBoosterLesson(move.card_id, out var button)) (move.anchor, move.pos, move.scale_factor) = (WndElAnchor.bottom, BesideHand(button), 0f);
            PlaceTips(tr, move.anchor, ref move.pos, move.scale_factor);
            if (move.tmwait > .01f) tr.Active = false;
        }
        // The step is reported even if there is no balloon to move.
        analyticMgr.Tutorial(GetTutorilByTipsBaloonKey(move.lockey));
        move.init = true;
    }

    public void RunArrowTipsMove()
    {
        foreach (var move in arrow_tips_move_table.Backwards)
        {
            var arrow = arrow_tips_table.Find(move.card_id)?.tr;
            if (!move.init)
            {
                if (arrow.Exists())
                {
                    // Without a console, or without a place for the button, the pointer goes where
                    // the order says. An arrow stands 130 units above the button, while a hand is
                    // laid on the button's own place.
                    if (IsBoosterLesson(move.card_id, out var button) && game_console?.GetTipsBtnPos(button) is { } place)
                    {
                        var isArrow = arrow_tips_table.Find(move.card_id) is { is_arrow: true };
                        (move.anchor, move.pos) = (WndElAnchor.center, place + (isArrow ? AboveButton : default));
                    }
                    PlaceTips(arrow, move.anchor, ref move.pos, move.scale_factor);
                    if (arrow.Find("body") is { } body) body.LocalAngles = new(0f, 0f, move.angle);
                    check_tips_area = true;
                    // Hidden until the wait is over; the test further down uses the same limit to
                    // show it again.
                    if (move.tmwait > .01f) arrow.Active = false;
                }
                move.init = true;
            }
            move.curtmwait += dtTime;
            if (move.curtmwait <= move.tmwait) continue;
            if (move.tmwait > .01f && arrow.Exists()) arrow.Active = true;
            fieldinfo.RemoveView(move);
        }
    }

    /// <summary>The field's own lessons about boosters don't know how the panel is laid out: they go to where their button is.</summary>
    static bool IsBoosterLesson(int id, out TipsGCBtnType button)
    {
        // Two ids of the field's own lessons are known here, and any other gives none and false.
        // The callers rely on that to keep the order's own place.
        button = id switch { GameFieldInfo.UndoTip => TipsGCBtnType.booster1, GameFieldInfo.ExtraTip => TipsGCBtnType.booster2, _ => TipsGCBtnType.none };
        return button != TipsGCBtnType.none;
    }

    // on the side of the hand where the button isn't
    static Vector2 BesideHand(TipsGCBtnType button) => new(button == TipsGCBtnType.booster1 ? -700f : 700f, 562f);

    void SetTipsText(BaloonTipsView baloon, string key)
    {
        // Both labels are optional, as the balloon's template may lack them. The second one shows
        // the key itself and not its translation.
        baloon.tips_text?.Text = LocalizationUtility.Get(key);
        baloon.key_info_text?.Text = key;
        // nothing shines and nothing points: the dark table alone doesn't tell what to do
        if (baloon.tr?.Find("body/baloon/TapToGoOn") is { } hint) hint.Active = baloon.card_id >= 0 && fieldinfo.IsAnyTapTips();
    }

    /// <param name="scale_factor">How large the field was, in canvas units, when the place was chosen; 0 for a place that doesn't depend on it.</param>
    void PlaceTips(Node tr, WndElAnchor anchor, ref Vector2 pos, float scale_factor = 0f)
    {
        // pos belongs to the caller's order and is changed in place. A second call with the same
        // pos would add the shifts again, so callers come here once per order, behind its init
        // flag.
        if (matchMgr.GetGameEditor() is { is_aimgui: false }) pos.X += matchMgr.GetEditorFieldPosX();
        if (tr.Find("body") is not { } body) return;
        // The anchor is set before the position, which is measured from it. A place chosen at
        // scale 1 for a body 400 high moves up by 80 when the scale is now 1.2, and down by 40
        // when it is .9.
        var rect = body.MakeRect();
        WindowMgr.SetAnchor(rect, anchor);
        // the bottom row is higher where the field is larger
        if (anchor is WndElAnchor.bottom or WndElAnchor.field_bottom && scale_factor > .01f)
            pos.Y += rect.Height * (wndMgr.GetScaleFactor() - scale_factor);
        rect.AnchoredPosition = pos;
    }

    public void RunTipsAct()
    {
        foreach (var act in tips_act_wait_table.Backwards)
        {
            if (!act.init)
            {
                // The button is told the whole wait at the start and plays by itself; the order
                // stays to time the end, where booster3 gets its sound.
                game_console?.ShowTipsBtnAct(act.tmwait, act.tips_btn);
                act.init = true;
            }
            act.curtmwait += dtTime;
            if (act.curtmwait <= act.tmwait) continue;
            if (act.tips_btn == TipsGCBtnType.booster3) soundMgr.SendWwiseEvent(WwiseName.wildcard_appears);
            fieldinfo.RemoveView(act);
        }
    }

    public void RunTipsNoClick()
    {
        // This does nothing but keep the order in its table for a time; being there is what the
        // order is for.
        foreach (var wait in tips_noclick_wait_table.Backwards)
        {
            wait.curtmwait += dtTime;
            if (wait.curtmwait > wait.tmwait) fieldinfo.RemoveView(wait);
        }
    }

    public void RunShowNextTips()
    {
        foreach (var next in tips_show_next_table.Backwards)
        {
            next.curtmwait += dtTime;
            if (next.curtmwait <= next.tmwait) continue;
            // The order is removed before the next lesson is asked for, so what that call sets up
            // doesn't meet the old order in the table.
            fieldinfo.RemoveView(next);
            fieldinfo.ShowNextTips(1);
        }
    }

    // Who finds nothing for a while is helped. The clock stands still while he looks at something else.
    public void RunTipsCardTimer()
    {
        // The comparison with true lets a missing console count as one whose options are closed.
        if (tips_card_timer_table.Count == 0 || game_console?.IsOptions() == true || !wndMgr.IsStartInteractive()) return;
        foreach (var timer in tips_card_timer_table.Backwards)
        {
            timer.curtmwait += dtTime;
            if (timer.curtmwait <= timer.tmwait) continue;
            fieldinfo.CreateCardTipsClick();
            // Leaving at once means one call for help per run, however many timers are over. The
            // timer isn't removed here.
            return;
        }
    }

    public void RunTipsCheckArea()
    {
        var area = App.Screen.SafeArea;
        // Two reasons to go on: the screen's safe area has changed, or a pointer was placed since
        // the last check. The flag is lowered before the work, and then every pointer with a node
        // is fitted, not just the moved one.
        if (area == safe_rec && !check_tips_area) return;
        (safe_rec, check_tips_area) = (area, false);
        foreach (var arrow in arrow_tips_table.Items)
            if (arrow is { init: true, tr: { } tr }) WindowMgr.ApplySafeArea(tr.Rect, safe_rec);
    }

    /// <summary>
    /// Maps a balloon's text key to the step number reported to analytics: "tips004" gives 7, and a
    /// key that isn't listed gives 0.
    /// </summary>
    public static int GetTutorilByTipsBaloonKey(string key) => key switch { "tips003" => 3, "tips004" => 7, "tips026" => 36, _ => 0 }; // sic
}

/// <summary>Lessons over the field: the dark plane, the balloon with its cat, the pointer, and the panel's lifted buttons.</summary>
public partial class ViewChildProcessing
{
    static readonly Vector2 AboveButton = new(0f, 130f);

    /// <summary>Pointers keep clear of what covers the screen's edges; set when one has moved.</summary>
    bool check_tips_area;

    /// <summary>The first lesson of this run has been reported.</summary>
    bool send_tutorial_start;

    void ViewBackTips()
    {
        if (!back_tips_table.Changed) return;
        foreach (var back in back_tips_table.Items)
            if (!back.init) (back.tr, back.init) = (CreateCanvasGO(res.tips_backobj), true);
        // who outlives his lesson goes on talking above the new plane
        foreach (var baloon in baloon_tips_table.Items)
            if (baloon is { init: true, is_close_on_exit: true, tr: { } tr }) tr.SetLast();
        back_tips_table.Changed = false;
    }

    // A balloon whose object cheers on elsewhere gets a new one, so all are looked at, not only new records.
    void ViewBaloonTips()
    {
        foreach (var baloon in baloon_tips_table.Items)
        {
            if (baloon.init) continue;
            if (gs.play_level_num == 1 && !send_tutorial_start)
            {
                analyticMgr.TutorialStart();
                send_tutorial_start = true;
            }
            var tr = baloon.tr = CreateCanvasGO(res.tips_baloonobj);
            baloon.tips_text = tr.Find("body/baloon/Text")?.Get<Label>();
            baloon.key_info_text = tr.Find("body/baloon/TextKey")?.Get<Label>();
            baloon.spine_animation_state = tr.Find("body/Pers/Pers")?.Get<Figure>();
            SetTipsText(baloon, baloon.lockey);
            PlaceTips(tr, baloon.anchor, ref baloon.pos);
            baloon.init = true;
        }
        baloon_tips_table.Changed = false;
    }

    void ViewArrowTips()
    {
        if (!arrow_tips_table.Changed) return;
        foreach (var arrow in arrow_tips_table.Items)
        {
            if (arrow.init) continue;
            arrow.tr = CreateCanvasGO(arrow.is_hand_left ? res.tips_hand_left_obj : arrow.is_hand_right ? res.tips_hand_right_obj : res.tips_arrowobj);
            CreateCurrentCanvas(arrow.tr, WindowMgr.GetTipsSortOrder() + 1);
            PlaceTips(arrow.tr, arrow.anchor, ref arrow.pos);
            arrow.init = true;
        }
        arrow_tips_table.Changed = false;
    }

    void ViewBtnTips()
    {
        if (!btn_tips_table.Changed) return;
        foreach (var button in btn_tips_table.Items) wndMgr.AddBtnTipsCmp(button.gcb);
        fieldinfo.ClearViewTable<TipsBtnView>();
        btn_tips_table.Changed = false;
    }

    void CloseBtnTips()
    {
        if (!close_btn_tips_table.Changed) return;
        if (close_btn_tips_table.Count > 0) wndMgr.ClearBtnTipsCmp();
        fieldinfo.ClearViewTable<CloseTipsBtnView>();
        close_btn_tips_table.Changed = false;
    }

    // The balloon takes its next text and place, and fades in again if it has gone far.
    void RunBaloonTipsMove()
    {
        for (var i = baloon_tips_move_table.Count - 1; i >= 0; i--)
        {
            var move = baloon_tips_move_table.Items[i];
            var baloon = GetView(baloon_tips_table, move.card_id)?.tr;
            if (!move.init) StartMove(move, baloon);
            move.curtmwait += dtTime;
            if (move.curtmwait < move.tmwait) continue;
            if (move.tmwait > 0.01f && baloon.Exists()) baloon.Active = true;

            move.curtmshow += dtTime;
            var over = move.curtmshow >= move.tmshow;
            if (move.cg.Exists()) move.cg.Alpha = over ? 1f : Math.Clamp(move.curtmshow / move.tmshow, 0f, 1f);
            if (over) fieldinfo.RemoveView(move);
        }
    }

    void StartMove(BaloonTipsMoveView move, Node? tr)
    {
        if (tr.Exists() && GetView(baloon_tips_table, move.card_id) is { } baloon)
        {
            move.cg = tr.GetOrAdd<Group>();
            SetTipsText(baloon, move.lockey);
            if (IsBoosterLesson(move.card_id, out var button)) (move.anchor, move.pos, move.scale_factor) = (WndElAnchor.bottom, BesideHand(button), 0f);
            PlaceTips(tr, move.anchor, ref move.pos, move.scale_factor);
            if (move.tmwait > 0.01f) tr.Active = false;
        }
        analyticMgr.Tutorial(GetTutorilByTipsBaloonKey(move.lockey));
        move.init = true;
    }

    void RunArrowTipsMove()
    {
        for (var i = arrow_tips_move_table.Count - 1; i >= 0; i--)
        {
            var move = arrow_tips_move_table.Items[i];
            var arrow = GetView(arrow_tips_table, move.card_id)?.tr;
            if (!move.init)
            {
                if (arrow.Exists())
                {
                    if (IsBoosterLesson(move.card_id, out var button) && game_console?.GetTipsBtnPos(button) is { } place)
                    {
                        var isArrow = GetView(arrow_tips_table, move.card_id) is { is_arrow: true };
                        (move.anchor, move.pos) = (WndElAnchor.center, place + (isArrow ? AboveButton : default));
                    }
                    PlaceTips(arrow, move.anchor, ref move.pos, move.scale_factor);
                    if (arrow.Find("body") is { } body) body.LocalAngles = new(0f, 0f, move.angle);
                    check_tips_area = true;
                    if (move.tmwait > 0.01f) arrow.Active = false;
                }
                move.init = true;
            }
            move.curtmwait += dtTime;
            if (move.curtmwait <= move.tmwait) continue;
            if (move.tmwait > 0.01f && arrow.Exists()) arrow.Active = true;
            fieldinfo.RemoveView(move);
        }
    }

    /// <summary>The field's own lessons about boosters don't know how the panel is laid out: they go to where their button is.</summary>
    static bool IsBoosterLesson(int id, out TipsGCBtnType button)
    {
        button = id switch { GameFieldInfo.UndoTip => TipsGCBtnType.booster1, GameFieldInfo.ExtraTip => TipsGCBtnType.booster2, _ => TipsGCBtnType.none };
        return button != TipsGCBtnType.none;
    }

    // on the side of the hand where the button isn't
    static Vector2 BesideHand(TipsGCBtnType button) => new(button == TipsGCBtnType.booster1 ? -700f : 700f, 562f);

    static void SetTipsText(BaloonTipsView baloon, string key)
    {
        baloon.tips_text?.Text = LocalizationUtility.Get(key);
        baloon.key_info_text?.Text = key;
    }

    /// <param name="scale_factor">How large the field was, in canvas units, when the place was chosen; 0 for a place that doesn't depend on it.</param>
    void PlaceTips(Node tr, WndElAnchor anchor, ref Vector2 pos, float scale_factor = 0f)
    {
        if (matchMgr.GetGameEditor() is { is_aimgui: false }) pos.X += matchMgr.GetEditorFieldPosX();
        if (tr.Find("body") is not { } body) return;
        var rect = body.MakeRect();
        WindowMgr.SetAnchor(rect, anchor);
        // the bottom row is higher where the field is larger
        if (anchor is WndElAnchor.bottom or WndElAnchor.field_bottom && scale_factor > 0.01f)
            pos.Y += rect.Height * (wndMgr.GetScaleFactor() - scale_factor);
        rect.AnchoredPosition = pos;
    }
}

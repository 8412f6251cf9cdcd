/// <summary>What a lesson puts over the field, and for how long: the dark plane, the balloon, the pointer, and the panel's lifted buttons.</summary>
public sealed class LessonSigns(LevelScene scene) : OrderPlayer(scene)
{
    static readonly Vector2 aboveButton = new(0f, 130f);

    readonly lPoolInfoView<BackTipsView> backTipsTable = scene.Table<BackTipsView>();
    readonly lPoolInfoView<BaloonTipsView> baloonTipsTable = scene.Table<BaloonTipsView>();
    readonly lPoolInfoView<ArrowTipsView> arrowTipsTable = scene.Table<ArrowTipsView>();
    readonly lPoolInfoView<BaloonTipsMoveView> baloonTipsMoveTable = scene.Table<BaloonTipsMoveView>();
    readonly lPoolInfoView<ArrowTipsMoveView> arrowTipsMoveTable = scene.Table<ArrowTipsMoveView>();
    readonly lPoolInfoView<TipsBtnView> btnTipsTable = scene.Table<TipsBtnView>();
    readonly lPoolInfoView<CloseTipsBtnView> closeBtnTipsTable = scene.Table<CloseTipsBtnView>();
    readonly lPoolInfoView<TipsActWaitView> tipsActWaitTable = scene.Table<TipsActWaitView>();
    readonly lPoolInfoView<TipsNoClickWaitView> tipsNoClickWaitTable = scene.Table<TipsNoClickWaitView>();
    readonly lPoolInfoView<ShowNextTipsView> tipsShowNextTable = scene.Table<ShowNextTipsView>();
    readonly lPoolInfoView<TipsTimerView> tipsCardTimerTable = scene.Table<TipsTimerView>();

    /// <summary>Pointers keep clear of what covers the screen's edges; set when one has moved.</summary>
    bool checkTipsArea;
    Area safeRec = App.Screen.SafeArea;

    public void ViewBackTips()
    {
        if (!backTipsTable.Changed) return;
        foreach (var back in backTipsTable.Items)
            if (!back.init) (back.tr, back.init) = (Scene.CreateCanvasGO(Res.tips_backobj), true);
        // a balloon that outlives its lesson stays above the new plane
        foreach (var baloon in baloonTipsTable.Items)
            if (baloon is { init: true, is_close_on_exit: true, tr: { } tr }) tr.SetLast();
        backTipsTable.Changed = false;
    }

    // All balloons are looked at, not only new ones: one may have handed its object to another order, in which the cat still cheers.
    public void ViewBaloonTips()
    {
        foreach (var baloon in baloonTipsTable.Items)
        {
            if (baloon.init) continue;
            if (Gs.play_level_num == 1) analyticMgr.TutorialStart();
            var tr = baloon.tr = Scene.CreateCanvasGO(Res.tips_baloonobj);
            SetTipsText(baloon, baloon.lockey);
            PlaceTips(tr, baloon.anchor, ref baloon.pos);
            baloon.init = true;
        }
        baloonTipsTable.Changed = false;
    }

    public void ViewArrowTips()
    {
        if (!arrowTipsTable.Changed) return;
        foreach (var arrow in arrowTipsTable.Items)
        {
            if (arrow.init) continue;
            var tr = Scene.CreateCanvasGO(arrow.is_hand_left ? Res.tips_hand_left_obj : arrow.is_hand_right ? Res.tips_hand_right_obj : Res.tips_arrowobj);
            arrow.tr = tr;
            tr.GetOrAdd<Canvas>().Order = WindowMgr.GetTipsSortOrder() + 1;
            PlaceTips(tr, arrow.anchor, ref arrow.pos);
            arrow.init = true;
        }
        arrowTipsTable.Changed = false;
    }

    public void ViewBtnTips()
    {
        if (!btnTipsTable.Changed) return;
        foreach (var button in btnTipsTable.Items) wndMgr.AddBtnTipsCmp(button.gcb);
        FieldInfo.ClearViewTable<TipsBtnView>();
        btnTipsTable.Changed = false;
    }

    public void CloseBtnTips()
    {
        if (!closeBtnTipsTable.Changed) return;
        if (closeBtnTipsTable.Count > 0) wndMgr.ClearBtnTipsCmp();
        FieldInfo.ClearViewTable<CloseTipsBtnView>();
        closeBtnTipsTable.Changed = false;
    }

    // The balloon takes its next text and place, and fades in again if it has gone far.
    public void RunBaloonTipsMove()
    {
        foreach (var move in baloonTipsMoveTable.Backwards)
        {
            var baloon = baloonTipsTable.Find(move.card_id)?.tr;
            if (!move.init) StartMove(move, baloon);
            move.curtmwait += DtTime;
            if (move.curtmwait < move.tmwait) continue;
            if (move.tmwait > .01f && baloon.Exists()) baloon.Active = true;

            move.curtmshow += DtTime;
            var over = move.curtmshow >= move.tmshow;
            if (baloon.Exists()) baloon.GetOrAdd<Group>().Alpha = over ? 1f : Math.Clamp(move.curtmshow / move.tmshow, 0f, 1f);
            if (over) FieldInfo.RemoveView(move);
        }
    }

    void StartMove(BaloonTipsMoveView move, Node? tr)
    {
        if (tr.Exists() && baloonTipsTable.Find(move.card_id) is { } baloon)
        {
            SetTipsText(baloon, move.lockey);
            if (IsBoosterLesson(move.card_id, out var button)) (move.anchor, move.pos, move.scale_factor) = (WndElAnchor.bottom, BesideHand(button), 0f);
            PlaceTips(tr, move.anchor, ref move.pos, move.scale_factor);
            if (move.tmwait > .01f) tr.Active = false;
        }
        analyticMgr.Tutorial(GetTutorilByTipsBaloonKey(move.lockey));
        move.init = true;
    }

    public void RunArrowTipsMove()
    {
        foreach (var move in arrowTipsMoveTable.Backwards)
        {
            var arrow = arrowTipsTable.Find(move.card_id)?.tr;
            if (!move.init) StartMove(move, arrow);
            move.curtmwait += DtTime;
            if (move.curtmwait <= move.tmwait) continue;
            if (move.tmwait > .01f && arrow.Exists()) arrow.Active = true;
            FieldInfo.RemoveView(move);
        }
    }

    void StartMove(ArrowTipsMoveView move, Node? arrow)
    {
        move.init = true;
        if (!arrow.Exists()) return;

        if (IsBoosterLesson(move.card_id, out var button) && GameConsole?.GetTipsBtnPos(button) is { } place)
        {
            var isArrow = arrowTipsTable.Find(move.card_id) is { is_arrow: true };
            (move.anchor, move.pos) = (WndElAnchor.center, place + (isArrow ? aboveButton : default));
        }
        PlaceTips(arrow, move.anchor, ref move.pos, move.scale_factor);
        if (arrow.Find("body") is { } body) body.LocalAngles = new(0f, 0f, move.angle);
        checkTipsArea = true;
        if (move.tmwait > .01f) arrow.Active = false;
    }

    /// <summary>The field's own lessons about boosters don't know how the panel is laid out: they go to where their button is.</summary>
    static bool IsBoosterLesson(int id, out TipsGCBtnType button)
    {
        button = id switch { GameFieldInfo.UndoTip => TipsGCBtnType.booster1, GameFieldInfo.ExtraTip => TipsGCBtnType.booster2, _ => TipsGCBtnType.none };
        return button != TipsGCBtnType.none;
    }

    // on the side of the hand where the button isn't
    static Vector2 BesideHand(TipsGCBtnType button) => new(button == TipsGCBtnType.booster1 ? -700f : 700f, 562f);

    void SetTipsText(BaloonTipsView baloon, string key)
    {
        baloon.tr?.Find("body/baloon/Text")?.Get<Label>()?.Text = LocalizationUtility.Get(key);
        baloon.tr?.Find("body/baloon/TextKey")?.Get<Label>()?.Text = key;
        // when any tap goes on, no card is lit and nothing points: the player has to be told
        if (baloon.tr?.Find("body/baloon/TapToGoOn") is { } hint) hint.Active = baloon.card_id >= 0 && FieldInfo.IsAnyTapTips();
    }

    /// <param name="scaleFactor">How large the field was, in canvas units, when the place was chosen; 0 for a place that doesn't depend on it.</param>
    void PlaceTips(Node tr, WndElAnchor anchor, ref Vector2 pos, float scaleFactor = 0f)
    {
        if (matchMgr.GetGameEditor() is { is_aimgui: false }) pos.X += matchMgr.GetEditorFieldPosX();
        if (tr.Find("body") is not { } body) return;
        var rect = body.MakeRect();
        WindowMgr.SetAnchor(rect, anchor);
        // the bottom row is higher where the field is larger
        if (anchor is WndElAnchor.bottom or WndElAnchor.field_bottom && scaleFactor > .01f)
            pos.Y += rect.Height * (wndMgr.GetScaleFactor() - scaleFactor);
        rect.AnchoredPosition = pos;
    }

    public void RunTipsAct()
    {
        foreach (var act in tipsActWaitTable.Backwards)
        {
            if (!act.init)
            {
                GameConsole?.ShowTipsBtnAct(act.tmwait, act.tips_btn);
                act.init = true;
            }
            act.curtmwait += DtTime;
            if (act.curtmwait <= act.tmwait) continue;
            if (act.tips_btn == TipsGCBtnType.booster3) soundMgr.SendWwiseEvent(WwiseName.wildcard_appears);
            FieldInfo.RemoveView(act);
        }
    }

    public void RunTipsNoClick()
    {
        foreach (var wait in tipsNoClickWaitTable.Backwards)
        {
            wait.curtmwait += DtTime;
            if (wait.curtmwait > wait.tmwait) FieldInfo.RemoveView(wait);
        }
    }

    public void RunShowNextTips()
    {
        foreach (var next in tipsShowNextTable.Backwards)
        {
            next.curtmwait += DtTime;
            if (next.curtmwait <= next.tmwait) continue;
            FieldInfo.RemoveView(next);
            FieldInfo.ShowNextTips(1);
        }
    }

    // Helps a player who finds no card for a while. The timer stops while he looks at something else.
    public void RunTipsCardTimer()
    {
        if (tipsCardTimerTable.Count == 0 || GameConsole?.IsOptions() == true || !wndMgr.IsStartInteractive()) return;
        foreach (var timer in tipsCardTimerTable.Backwards)
        {
            timer.curtmwait += DtTime;
            if (timer.curtmwait <= timer.tmwait) continue;
            FieldInfo.CreateCardTipsClick();
            return;
        }
    }

    public void RunTipsCheckArea()
    {
        var area = App.Screen.SafeArea;
        if (area == safeRec && !checkTipsArea) return;
        (safeRec, checkTipsArea) = (area, false);
        foreach (var arrow in arrowTipsTable.Items)
            if (arrow is { init: true, tr: { } tr }) WindowMgr.ApplySafeArea(tr.Rect, safeRec);
    }

    public static int GetTutorilByTipsBaloonKey(string key) => key switch { "tips003" => 3, "tips004" => 7, "tips026" => 36, _ => 0 }; // sic
}

// Lessons lift one of the panel's buttons above the darkened screen; a tap on it answers the lesson.
public sealed partial class GameConsole
{
    /// <summary>A lesson has come to a button.</summary>
    public void ShowTipsBtnAct(float tmMove, TipsGCBtnType button)
    {
        // The combo buttons have no case here, as they need no label and no motion.
        switch (button)
        {
            case TipsGCBtnType.booster1: SetBoosterLabel(PlayerItemType.undo); break;
            case TipsGCBtnType.booster2: SetBoosterLabel(PlayerItemType.extra); break;
            case TipsGCBtnType.booster3:
                var wild = boosterDic[PlayerItemType.wild].main_go;
                // Both ends are given, so the button slides in from below wherever it was before.
                tweenMgr.Move(wild, startWildPos - new Vector3(0f, WildHiddenBelow, 0f), startWildPos, tmMove, checkObj: true)
                    .SetEase(Easing.Ease.EaseOutBack);
                SetBoosterLabel(PlayerItemType.wild);
                break;
        }
    }

    public void CloseTips(TipsGCBtnType button) => fieldinfo?.OnBtnTipsClick(button);

    protected override void OnStartInteractive()
    {
        // Needs both the game and the field; the labels and coins are left alone between levels.
        if (matchMgr.GetGameStart() is not { } game || fieldinfo is null) return;
        SetBoosterLabels();
        if (!startShowPlayerCoins) StartShowPlayerCoins(game.player_total_coins); // a store may have been open
    }

    /// <summary>The middle of a button that a lesson is about, on the canvas.</summary>
    public Vector2? GetTipsBtnPos(TipsGCBtnType button) => built && TipsNode(button) is { } node ? ToCanvas(node) : null;

    void RunBtnTips()
    {
        // Runs each frame and takes a lesson through two steps: ready, when its button has been
        // prepared, and isdoneP, when it has been lifted. Both may happen in one frame.
        foreach (var (_, tips) in BtnTips.Backwards)
        {
            if (tips is { isup: true, ready: false }) PrepareTips(tips);
            // A button that is not visible yet is tried again in the next frame, since isdoneP
            // stays false until it has been lifted.
            if (!tips.isup || tips.isdoneP || tips.canvasP is not { Node.ActiveInTree: true } canvas) continue;
            canvas.Order = WindowMgr.GetTipsSortOrder();
            canvas.OwnOrder = tips.isdoneP = true;
        }
    }

    void PrepareTips(GCBtnTipsComponent tips)
    {
        // Set before the search, so a lesson without a button is not prepared again each frame;
        // its canvasP is then left unset here.
        tips.ready = true;
        if (TipsNode(tips.btntype) is not { } node) return;
        // A canvas already on the button is used again. A new one starts without an order of its
        // own, so nothing is lifted until RunBtnTips does it.
        tips.canvasP = node.Get<Canvas>() ?? node.Add(new Canvas { OwnOrder = false });
        // Such a button gets its canvas but no trigger, so a tap on it does not reach CloseTips
        // from here.
        if (WindowMgr.IsBtnDefaultClickGameTips(tips.btntype)) return;

        var type = tips.btntype;
        tips.triggerP = node.GetOrAdd<PointerTrigger>();
        tips.trigger_entry = _ => CloseTips(type);
        tips.triggerP.On(PointerKind.Click, tips.trigger_entry);
    }

    /// <summary>
    /// Null for a button that the panel does not have. The booster cases need boosterDic to be
    /// filled, which is why GetTipsBtnPos checks built first.
    /// </summary>
    Node? TipsNode(TipsGCBtnType button) => button switch
    {
        TipsGCBtnType.booster1 => boosterDic[PlayerItemType.undo].main_go,
        TipsGCBtnType.booster2 => boosterDic[PlayerItemType.extra].main_go,
        TipsGCBtnType.booster3 => boosterDic[PlayerItemType.wild].main_go,
        TipsGCBtnType.combo_1 or TipsGCBtnType.combo_2 => TopComboPt.Node,
        _ => null,
    };
}

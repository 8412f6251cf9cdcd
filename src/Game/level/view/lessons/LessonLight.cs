/// <summary>What lessons do to cards and light, and how long they hold the player's hand.</summary>
public partial class ViewChildProcessing
{
    /// <summary>How dark the plane becomes; the field only says which share of it.</summary>
    const float TipsDarkness = 0.5f;

    Area safe_rec;
    int lit_card_id = -1;

    // The record stays: it tells that the card is lifted. A card in flight is lifted when it has landed.
    void RunCardTipsDepth()
    {
        foreach (var lift in card_tips_depth_table.Items)
        {
            if (lift.init || GetView(move_deck_hand_table, lift.card_id) is not null) continue;
            ShiftDepth(lift.card_id, lift.depth);
            lift.init = true;
        }
    }

    void RunCardTipsBackDepth()
    {
        for (var i = card_tips_back_depth_table.Count - 1; i >= 0; i--)
        {
            var back = card_tips_back_depth_table.Items[i];
            if (GetView(card_tips_depth_table, back.card_id) is not { } lift) continue;
            if (lift.init) ShiftDepth(back.card_id, back.depth); // one still in flight was never lifted
            fieldinfo.RemoveView(lift);
            fieldinfo.RemoveView(back);
        }
        LightOpenCard();
    }

    void ShiftDepth(int card_id, int by)
    {
        var card = GetCardView(card_id);
        var depth = (card?.GetDepth() ?? 0) + by;
        card?.SetDepth(depth);
        SetCardModDepth(card_id, depth);
        SetChangerDepth(card_id, depth);
        GetView(card_tips_table, card_id)?.SetDepth(depth);
    }

    // The lesson compares its cards with the open one, so that one is lit as well.
    void LightOpenCard()
    {
        if (back_tips_table.Count == 0 && lit_card_id < 0) return;
        var hand = fieldinfo.GetHandArr().Items;
        var open = back_tips_table.Count > 0 && card_tips_table.Count > 0 && hand.Length > 0 ? hand[^1].card_id : -1;
        if (lit_card_id >= 0 && lit_card_id != open)
        {
            // in flight it has left the light already
            if (GetCardView(lit_card_id) is { } lit && lit.GetDepth() >= WindowMgr.GetTipsSortOrder()) ShiftDepth(lit_card_id, -WindowMgr.GetTipsSortOrder());
            lit_card_id = -1;
        }
        if (open < 0 || GetCardView(open) is not { tr: not null } card || card.GetDepth() >= WindowMgr.GetTipsSortOrder() || IsOnItsWay(open)) return;
        ShiftDepth(lit_card_id = open, WindowMgr.GetTipsSortOrder());
    }

    bool IsOnItsWay(int card_id) =>
        GetView(move_hand_table, card_id) is not null || GetView(move_deck_hand_table, card_id) is not null
        || GetView(move_hand_undo_table, card_id) is not null || GetView(wild_move_hand_table, card_id) is not null;

    // A plane that has darkened keeps its record, from which it brightens again.
    void RunBackTipsAlpha()
    {
        for (var i = back_tips_alpha_table.Count - 1; i >= 0; i--)
        {
            var fade = back_tips_alpha_table.Items[i];
            if (!fade.init)
            {
                if (GetView(back_tips_table, -1)?.tr?.GetBelow<Image>() is not { } image)
                {
                    fieldinfo.RemoveView(fade);
                    continue;
                }
                (fade.image, fade.init) = (image, true);
                Darken(image, fade.cur = fade.from);
            }
            fade.tmwait -= dtTime;
            if (fade.tmwait > 0f) continue;
            if (!fade.image.Exists())
            {
                fieldinfo.RemoveView(fade);
                continue;
            }
            fade.curtmmove += dtTime;
            Darken(fade.image, fade.cur = fade.curtmmove < fade.tmmove ? float.Lerp(fade.from, fade.to, fade.curtmmove / fade.tmmove) : fade.to);
            if (fade.curtmmove < fade.tmmove || !fade.clear_back) continue;
            fieldinfo.RemoveView(fade);
            fieldinfo.RemoveView<BackTipsView>(-1);
        }
    }

    static void Darken(Image plane, float alpha) => plane.Alpha = TipsDarkness * alpha / GameFieldInfo.max_tips_alpha;

    void RunTipsAct()
    {
        for (var i = tips_act_wait_table.Count - 1; i >= 0; i--)
        {
            var act = tips_act_wait_table.Items[i];
            if (!act.init)
            {
                game_console?.ShowTipsBtnAct(act.tmwait, act.tips_btn);
                act.init = true;
            }
            act.curtmwait += dtTime;
            if (act.curtmwait <= act.tmwait) continue;
            if (act.tips_btn == TipsGCBtnType.booster3) soundMgr.SendWwiseEvent(WwiseName.wildcard_appears);
            fieldinfo.RemoveView(act);
        }
    }

    void RunTipsNoClick()
    {
        for (var i = tips_noclick_wait_table.Count - 1; i >= 0; i--)
        {
            var wait = tips_noclick_wait_table.Items[i];
            wait.curtmwait += dtTime;
            if (wait.curtmwait > wait.tmwait) fieldinfo.RemoveView(wait);
        }
    }

    void RunShowNextTips()
    {
        for (var i = tips_show_next_table.Count - 1; i >= 0; i--)
        {
            var next = tips_show_next_table.Items[i];
            next.curtmwait += dtTime;
            if (next.curtmwait <= next.tmwait) continue;
            fieldinfo.RemoveView(next);
            fieldinfo.ShowNextTips(1);
        }
    }

    // Who finds nothing for a while is helped. The clock stands still while he looks at something else.
    void RunTipsCardTimer()
    {
        if (tips_card_timer_table.Count == 0 || game_console?.IsOptions() == true || !wndMgr.IsStartInteractive()) return;
        for (var i = tips_card_timer_table.Count - 1; i >= 0; i--)
        {
            var timer = tips_card_timer_table.Items[i];
            timer.curtmwait += dtTime;
            if (timer.curtmwait <= timer.tmwait) continue;
            fieldinfo.CreateCardTipsClick();
            return;
        }
    }

    void RunTipsCheckArea()
    {
        var area = App.Screen.SafeArea;
        if (area == safe_rec && !check_tips_area) return;
        (safe_rec, check_tips_area) = (area, false);
        foreach (var arrow in arrow_tips_table.Items)
            if (arrow is { init: true, tr: { } tr }) WindowMgr.ApplySafeArea(tr.Rect, safe_rec);
    }
}

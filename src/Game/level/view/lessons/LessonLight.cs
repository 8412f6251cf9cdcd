using static Motion;

/// <summary>A lesson darkens the table and lifts its cards out of the dark.</summary>
public sealed class LessonLight(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    /// <summary>How dark the plane becomes; the field only says which share of it.</summary>
    const float TipsDarkness = .5f;

    readonly lPoolInfoView<BackTipsView> back_tips_table = scene.Table<BackTipsView>();
    readonly lPoolInfoView<CardTipsView> card_tips_table = scene.Table<CardTipsView>();
    readonly lPoolInfoView<CardTipsDepthMove> card_tips_depth_table = scene.Table<CardTipsDepthMove>();
    readonly lPoolInfoView<CardTipsDepthBackMove> card_tips_back_depth_table = scene.Table<CardTipsDepthBackMove>();
    readonly lPoolInfoView<BackTipsAlphaMove> back_tips_alpha_table = scene.Table<BackTipsAlphaMove>();
    readonly lPoolInfoView<MoveDeckHandView> move_deck_hand_table = scene.Table<MoveDeckHandView>();

    int lit_card_id = -1;

    // The order stays: it tells that the card is lifted. A card in flight is lifted when it has landed.
    public void RunCardTipsDepth()
    {
        foreach (var lift in card_tips_depth_table.Items)
        {
            if (lift.init || move_deck_hand_table.Find(lift.card_id) is not null) continue;
            if (!IsLit(lift.card_id)) cards.ShiftDepth(lift.card_id, lift.depth); // the next lesson may want the same card
            lift.init = true;
        }
    }

    public void RunCardTipsBackDepth()
    {
        foreach (var back in card_tips_back_depth_table.Backwards)
        {
            if (card_tips_depth_table.Find(back.card_id) is not { } lift) continue;
            if (lift.init && IsLit(back.card_id)) cards.ShiftDepth(back.card_id, back.depth); // one still in flight was never lifted
            fieldinfo.RemoveView(lift);
            fieldinfo.RemoveView(back);
        }
        LightOpenCard();
    }

    // The lesson compares its cards with the open one, so that one is lit as well.
    void LightOpenCard()
    {
        if (back_tips_table.Count == 0 && lit_card_id < 0) return;
        var hand = fieldinfo.GetHandArr().Items;
        var open = back_tips_table.Count > 0 && card_tips_table.Count > 0 && hand.Length > 0 ? hand[^1].card_id : -1;
        if (open >= 0 && cards.IsFlying(open)) return; // until it lands, the one below is the open card
        if (lit_card_id >= 0 && lit_card_id != open)
        {
            // in flight a card has a light of its own
            if (!cards.IsFlying(lit_card_id) && IsLit(lit_card_id)) cards.ShiftDepth(lit_card_id, -WindowMgr.GetTipsSortOrder());
            lit_card_id = -1;
        }
        if (open < 0 || cards.GetCardView(open) is not { tr: not null } || IsLit(open)) return;
        cards.ShiftDepth(lit_card_id = open, WindowMgr.GetTipsSortOrder());
    }

    bool IsLit(int card_id) => cards.GetCardView(card_id)?.GetDepth() >= WindowMgr.GetTipsSortOrder();

    // A plane that has darkened keeps its order, from which it brightens again.
    public void RunBackTipsAlpha()
    {
        foreach (var fade in back_tips_alpha_table.Backwards)
        {
            if (!fade.init)
            {
                if (back_tips_table.Find(-1)?.tr?.GetBelow<Image>() is not { } image)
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
}

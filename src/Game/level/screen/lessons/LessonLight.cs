/// <summary>A lesson darkens the table and lifts its cards out of the dark.</summary>
public sealed class LessonLight(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    /// <summary>How dark the plane becomes; the field only says which share of it.</summary>
    const float TipsDarkness = .5f;

    readonly lPoolInfoView<BackTipsView> backTipsTable = scene.Table<BackTipsView>();
    readonly lPoolInfoView<CardTipsView> cardTipsTable = scene.Table<CardTipsView>();
    readonly lPoolInfoView<CardTipsDepthMove> cardTipsDepthTable = scene.Table<CardTipsDepthMove>();
    readonly lPoolInfoView<CardTipsDepthBackMove> cardTipsBackDepthTable = scene.Table<CardTipsDepthBackMove>();
    readonly lPoolInfoView<BackTipsAlphaMove> backTipsAlphaTable = scene.Table<BackTipsAlphaMove>();
    readonly lPoolInfoView<MoveDeckHandView> moveDeckHandTable = scene.Table<MoveDeckHandView>();

    int litCardId = -1;

    // The order stays: it tells that the card is lifted. A card in flight is lifted when it has landed.
    public void RunCardTipsDepth()
    {
        foreach (var lift in cardTipsDepthTable.Items)
        {
            if (lift.init || moveDeckHandTable.Find(lift.card_id) is not null) continue;
            if (!IsLit(lift.card_id)) cards.ShiftDepth(lift.card_id, lift.depth); // the next lesson may want the same card
            lift.init = true;
        }
    }

    public void RunCardTipsBackDepth()
    {
        foreach (var back in cardTipsBackDepthTable.Backwards)
        {
            if (cardTipsDepthTable.Find(back.card_id) is not { } lift) continue;
            if (lift.init && IsLit(back.card_id)) cards.ShiftDepth(back.card_id, back.depth); // one still in flight was never lifted
            FieldInfo.RemoveView(lift);
            FieldInfo.RemoveView(back);
        }
        LightOpenCard();
    }

    // The lesson compares its cards with the open one, so that one is lit as well.
    void LightOpenCard()
    {
        if (backTipsTable.Count == 0 && litCardId < 0) return;
        var hand = FieldInfo.GetHandArr().Items;
        var open = backTipsTable.Count > 0 && cardTipsTable.Count > 0 && hand.Length > 0 ? hand[^1].card_id : -1;
        if (open >= 0 && cards.IsFlying(open)) return; // until it lands, the one below is the open card
        if (litCardId >= 0 && litCardId != open)
        {
            // a flying card is drawn above the dark plane anyway
            if (!cards.IsFlying(litCardId) && IsLit(litCardId)) cards.ShiftDepth(litCardId, -WindowMgr.GetTipsSortOrder());
            litCardId = -1;
        }
        if (open < 0 || cards.GetCardView(open) is not { tr: not null } || IsLit(open)) return;
        litCardId = open;
        cards.ShiftDepth(open, WindowMgr.GetTipsSortOrder());
    }

    bool IsLit(int cardId) => cards.GetCardView(cardId)?.GetDepth() >= WindowMgr.GetTipsSortOrder();

    // A plane that has darkened keeps its order, from which it brightens again.
    public void RunBackTipsAlpha()
    {
        foreach (var fade in backTipsAlphaTable.Backwards)
        {
            if (!fade.init && !Begin(fade))
            {
                FieldInfo.RemoveView(fade);
                continue;
            }
            fade.tmwait -= DtTime;
            if (fade.tmwait > 0f) continue;
            if (!fade.tr.Exists())
            {
                FieldInfo.RemoveView(fade);
                continue;
            }
            fade.curtmmove += DtTime;
            var isOver = fade.curtmmove >= fade.tmmove;
            fade.cur = isOver ? fade.to : float.Lerp(fade.from, fade.to, fade.curtmmove / fade.tmmove);
            Darken(fade.tr, fade.cur);
            if (!isOver || !fade.clear_back) continue;
            FieldInfo.RemoveView(fade);
            FieldInfo.RemoveView<BackTipsView>(-1);
        }
    }

    /// <returns>false when there is no plane.</returns>
    bool Begin(BackTipsAlphaMove fade)
    {
        if (backTipsTable.Find(-1)?.tr?.GetBelow<Image>() is not { } image) return false;
        fade.Borrow(image.Node);
        fade.init = true;
        fade.cur = fade.from;
        Darken(image.Node, fade.cur);
        return true;
    }

    static void Darken(Node? plane, float alpha) => plane?.Get<Image>()?.Alpha = TipsDarkness * alpha / GameFieldInfo.MaxTipsAlpha;
}

/*
 * Applies direct orders from the field to cards that are already on the table. Position and depth
 * orders are played front to back and the whole table is then emptied; face, on/off and alpha
 * orders are removed one by one in a backward walk. All take effect in the pass that finds them,
 * except alpha, which waits and then fades over several passes. An order whose card can't be found
 * changes nothing on the card and is still removed.
 */
using static Motion;

/// <summary>What the field tells a card to be at once: its place, depth, face and strength.</summary>
public sealed class CardOrders(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    readonly lPoolInfoView<SetCardPosView> card_pos_table = scene.Table<SetCardPosView>();
    readonly lPoolInfoView<SetCardDepthView> card_depth_table = scene.Table<SetCardDepthView>();
    readonly lPoolInfoView<SetCardUpView> card_up_table = scene.Table<SetCardUpView>();
    readonly lPoolInfoView<SetCardAlphaView> card_alpha_table = scene.Table<SetCardAlphaView>();
    readonly lPoolInfoView<CardDisabledDepthView> card_disabled_depth_table = scene.Table<CardDisabledDepthView>();

    public void RunCardPos()
    {
        foreach (var set in card_pos_table.Items)
        {
            if (!set.active) continue;
            set.init = true;
            var order = DepthOrder(set.depth);
            // Card, badges and cover get the same place, angle and order, so they stay together.
            cards.SetCardParam(set.card_type, set.card_id, set.x, set.y, set.angle, order, set.is_up);
            cards.SetCardModParam(set.card_id, set.x, set.y, set.angle, order, set.is_up, set.is_open);
            cards.SetChangerParam(set.changer, set.card_id, set.x, set.y, set.angle, order, set.is_up);
        }
        RemoveAll(card_pos_table);
    }

    public void RunCardDepth()
    {
        foreach (var set in card_depth_table.Items)
        {
            if (!set.active) continue;
            set.init = true;
            // Only a finished card takes the depth here; CardBuilder gives an unfinished one its
            // order from the view's own depth.
            if (cards.GetCardView(set.card_type, set.card_id) is { init: true } card) card.SetDepth(DepthOrder(set.depth));
            cards.SetCardModDepth(set.card_id, DepthOrder(set.depth));
        }
        RemoveAll(card_depth_table);
    }

    public void RunCardUp()
    {
        foreach (var set in card_up_table.Backwards)
        {
            // Only a CardView carries a suit and value; they are stored first, so that SetUp turns
            // the card with the new ones in place.
            if (cards.GetCardView(set.card_type, set.card_id) is CardView card)
            {
                (card.init_suit, card.init_card) = (set.suit_type, set.card_type);
                card.SetUp(set.is_up, matchMgr);
            }
            fieldinfo.RemoveView(set);
        }
    }

    public void RunDisabledCardDepth()
    {
        foreach (var set in card_disabled_depth_table.Backwards)
        {
            // Switches the card's whole node off or on, not just its drawing order.
            cards.GetCardView(set.card_id)?.tr?.Active = !set.is_desabled;
            fieldinfo.RemoveView(set);
        }
    }

    public void RunCardAlpha()
    {
        foreach (var fade in card_alpha_table.Backwards)
        {
            // With a wait of .1 and passes of .04 it goes .06, .02, -.02, so the fade begins in
            // the third pass with that pass's full time.
            fade.tm_wait -= dtTime;
            if (fade.tm_wait > 0f) continue;

            var card = cards.GetCardView(fade.card_id);
            fade.cur_tm_move += dtTime;
            card?.SetAlpha(float.Lerp(fade.from_alpha, fade.to_alpha, Share(fade.cur_tm_move, fade.tm_move)));
            // A card that has gone ends its fade at once, but only after the wait is over.
            if (card is null || fade.tm_move < fade.cur_tm_move) fieldinfo.RemoveView(fade);
        }
    }
}

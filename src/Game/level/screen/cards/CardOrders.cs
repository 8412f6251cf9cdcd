/*
 * Carries out orders that change a card without a flight, one table for each Run method. Place,
 * depth, face and visibility are set in a single call, after which the order is removed; only a
 * fade stays in its table over several calls, until its time is up. Cards are found through
 * TableCards by id, and a card that isn't there is skipped.
 */
using static Motion;

/// <summary>What a card takes over at once: its place, depth, face and opacity.</summary>
public sealed class CardOrders(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    readonly lPoolInfoView<SetCardPosView> cardPosTable = scene.Table<SetCardPosView>();
    readonly lPoolInfoView<SetCardDepthView> cardDepthTable = scene.Table<SetCardDepthView>();
    readonly lPoolInfoView<SetCardUpView> cardUpTable = scene.Table<SetCardUpView>();
    readonly lPoolInfoView<SetCardAlphaView> cardAlphaTable = scene.Table<SetCardAlphaView>();
    readonly lPoolInfoView<CardDisabledDepthView> cardDisabledDepthTable = scene.Table<CardDisabledDepthView>();

    public void RunCardPos()
    {
        foreach (var set in cardPosTable.Items)
        {
            if (!set.active) continue;
            set.init = true;
            // Worked out once, so that card, badges and cover all start from the same drawing
            // order.
            var order = DepthOrder(set.depth);
            cards.SetCardParam(set.card_type, set.card_id, set.x, set.y, set.angle, order, set.is_up);
            cards.SetCardModParam(set.card_id, set.x, set.y, set.angle, order, set.is_up, set.is_open);
            cards.SetChangerParam(set.changer, set.card_id, set.x, set.y, set.angle, order, set.is_up);
        }
        RemoveAll(cardPosTable);
    }

    public void RunCardDepth()
    {
        foreach (var set in cardDepthTable.Items)
        {
            if (!set.active) continue;
            set.init = true;
            // A card that isn't built yet is passed by here; CardBuilder sets its order from its
            // own depth when it makes the node.
            if (cards.GetCardView(set.card_type, set.card_id) is { init: true } card) card.SetDepth(DepthOrder(set.depth));
            cards.SetCardModDepth(set.card_id, DepthOrder(set.depth));
        }
        RemoveAll(cardDepthTable);
    }

    public void RunCardUp()
    {
        foreach (var set in cardUpTable.Backwards)
        {
            // card_type serves twice, to find the card and as the rank it is then given. Other
            // kinds of card have no such face and are left alone.
            if (cards.GetCardView(set.card_type, set.card_id) is CardView card)
            {
                (card.init_suit, card.init_card) = (set.suit_type, set.card_type);
                card.SetUp(set.is_up, matchMgr);
            }
            FieldInfo.RemoveView(set);
        }
    }

    public void RunDisabledCardDepth()
    {
        foreach (var set in cardDisabledDepthTable.Backwards)
        {
            cards.GetCardView(set.card_id)?.tr?.Active = !set.is_desabled;
            FieldInfo.RemoveView(set);
        }
    }

    public void RunCardAlpha()
    {
        foreach (var fade in cardAlphaTable.Backwards)
        {
            fade.tm_wait -= DtTime;
            // A wait of .1 with frames of .04 runs .06, .02, -.02, so the fade begins on the third
            // call, and with that whole frame.
            if (fade.tm_wait > 0f) continue;

            var card = cards.GetCardView(fade.card_id);
            fade.cur_tm_move += DtTime;
            card?.SetAlpha(float.Lerp(fade.from_alpha, fade.to_alpha, Share(fade.cur_tm_move, fade.tm_move)));
            // A fade whose card has gone is dropped as well, or it would stay in the table until
            // its time ran out.
            if (card is null || fade.tm_move < fade.cur_tm_move) FieldInfo.RemoveView(fade);
        }
    }
}

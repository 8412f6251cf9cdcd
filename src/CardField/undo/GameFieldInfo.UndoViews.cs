// Cards on their way back.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// The cell has to hold its field place, angle and depth already, since the flight ends at what
    /// is read from it here. Only the start comes from the caller. Moving and turning get the same
    /// time.
    /// </summary>
    void MoveCardToHandUndo(Cell card, Vector2 from, float tmMove)
    {
        var view = AddView<MoveHandUndoView>(card.card_id);
        view.from_pos = from;
        view.field_to_pos = new(card.x, card.y);
        view.card_angle = card.angle;
        view.depth = card.depth;
        view.tmmove = view.tmrotate = tmMove;
    }

    /// <summary>Back to the top of the stock, face down.</summary>
    void MoveDeckCardToHandUndo(Cell card, float tmMove)
    {
        var view = AddView<MoveDeckHandUndoView>(card.card_id);
        // The view that showed this card on its way out is dropped, so that two views don't show
        // the same card at once.
        RemoveView<MoveDeckHandView>(card.card_id);
        view.from_pos = new(card.x, card.y);
        view.field_to_pos = GetDeckCardPos(0);
        view.init_card = card.card;
        view.init_suit = card.suit;
        view.start_angle = card.angle;
        view.tmmove = tmMove;
        // A little under half the flight: a tmMove of .4 gives .17. Below .06 the result would be
        // negative.
        view.tmupdown = tmMove * .5f - .03f;
        view.depth = GetDeckCardDepth(0);

        // The cell itself is sent to the stock only now, because from_pos, init_card and
        // start_angle above have to describe the card as it lay.
        card.depth = view.depth;
        MoveTo(card, view.field_to_pos);
    }

    void MoveDestroyCardBackOnUndo(Cell card, float tmMove)
    {
        var view = AddView<MoveDestroyCardBack>(card.card_id);
        view.tmmove = tmMove;
        view.card_angle = card.angle;
        view.card_depth = view.depth = card.depth;
        view.from_alpha = .2f;
        view.to_alpha = 1;
        view.from_scale = 1.15f;
        view.to_scale = 1;
    }

    void MoveDestroyCardFromDeckOnUndo(Cell card, float tmMove)
    {
        var view = AddView<MoveDestroyCardFromDeck>(card.card_id);
        view.tmmove = tmMove;
        view.depth = card.depth;
        view.from_alpha = 1;
        view.to_alpha = 0;
        view.from = new(card.x, card.y);
        // 2.3 half heights are 1.15 card heights, so the fading card ends a little more than its
        // own height from where it lay.
        view.to = view.from + new Vector2(0, 2.3f * cardHeightHalf);
    }

    void MoveDestroyCardToHandUndo(Cell card, float tmMove)
    {
        var view = AddView<MoveDestroyCardToHandView>(card.card_id);
        view.tmmove = tmMove;
        view.depth = card.depth;
        view.from_alpha = 0;
        view.to_alpha = 1;
        view.to = new(card.x, card.y);
        // Worked out from view.to, which therefore has to be set first. The offset is the same as
        // in MoveDestroyCardFromDeckOnUndo, but here the card comes in from it.
        view.from = view.to + new Vector2(0, 2.3f * cardHeightHalf);
    }

    void MoveCardModUndo(Cell card, float tmWait, float tmMove)
    {
        var view = AddView<CardModUndoView>(card.card_id);
        view.from_alpha = 0;
        view.to_alpha = 1;
        view.tmwait = tmWait;
        view.tmmove = tmMove;
    }
}

/*
 * Moves cards from the stock to the hand, and back again when a draw is undone. Two runners go
 * through their tables once per frame and advance each order by the frame's time. An order first
 * takes over its card and ends the card's other moves, then follows an arc while a second clock
 * narrows the card, changes its side and widens it. All progress is kept in the order, which is
 * removed on landing. The hand pile is told when an undo starts and when the last draw has landed.
 */
using static Motion;

/// <summary>Between the stock and the hand: drawn cards turn over on their way.</summary>
public sealed class DrawMoves(LevelScene scene, TableCards cards, HandPile pile) : OrderPlayer(scene)
{
    readonly lPoolInfoView<MoveDeckHandView> moveDeckHandTable = scene.Table<MoveDeckHandView>();
    readonly lPoolInfoView<MoveDeckHandUndoView> moveDeckHandUndoTable = scene.Table<MoveDeckHandUndoView>();

    public void RunMoveDeckHandTable()
    {
        foreach (var order in moveDeckHandTable.Backwards) Draw(order);
    }

    void Draw(MoveDeckHandView move)
    {
        move.curtmwait += DtTime;
        if (move.curtmwait < move.tmwait) return;
        // The card is taken over only after the wait, so its other moves go on until then.
        if (!move.init && !StartDraw(move)) return;

        move.curtmmove += DtTime;
        var t = Progress(move.curtmmove, move.tmmove);
        // The arc is a straight line plus a hop. The last frame is left out because the exact end
        // place is put below.
        if (move.curtmmove < move.tmmove) Put(move.tr, Vector2.Lerp(move.view_from_pos, move.view_to_pos, t) + new Vector2(0f, move.move_dist * Hop(t)));
        // Travel and turn have separate clocks. The turn also runs on the landing frame, before
        // the scale is set back to one, so a half-widened card doesn't stay narrow.
        TurnDrawnCard(move);
        if (move.curtmmove < move.tmmove) return;

        Put(move.tr, move.view_to_pos);
        move.tr?.LocalScale = Vector3.One;
        CardWeight.Land(move.tr);
        FieldInfo.RemoveView(move);
        soundMgr.SendWwiseEvent(WwiseName.cards_place_card);
        // The count has to be read after RemoveView, or the order that has just landed would be
        // counted as a draw still on its way.
        if (moveDeckHandTable.Count == 0) pile.DisableHandCardOnMove();
    }

    bool StartDraw(MoveDeckHandView move)
    {
        if (!cards.TryCard(move, cards.GetCardView(move.init_card, move.card_id), out var card)) return false;
        // Two orders driving one card would fight over its place and scale, so the others end
        // before this one borrows it.
        cards.EndOtherMoves(move);
        // rank and suit are decided when the card is drawn
        if (move.init_card != CardType.wild) (card.init_suit, card.init_card) = (move.init_suit, move.init_card);
        move.Borrow(card);
        move.tr?.Collect(move.sprites, inactive: false);
        card.SetDepth(Scene.InFlight(DepthOrder(move.depth)));
        (move.view_from_pos, move.view_to_pos) = (move.from_pos, move.field_to_pos);
        // The height of the hop grows with the way: 600 units give 200 here, while the way back to
        // the stock uses half, 300.
        move.move_dist = Vector2.Distance(move.from_pos, move.field_to_pos) / 3f;
        move.is_down_pos = true;
        soundMgr.SendWwiseEvent(move.init_place == StartCardPlace.hand ? WwiseName.cards_take_card_first
            : move.init_card == CardType.wild ? WwiseName.wildcard_from_deck
            : WwiseName.cards_take_card);
        GameConsole?.SetLabelFieldCardInfo();
        return move.init = true;
    }

    /// <summary>
    /// The turn has two halves of tmupdown each. In the first the width goes from 1 to .1 and the
    /// colour darkens to half; in the second the card, now face up, widens again.
    /// </summary>
    void TurnDrawnCard(MoveDeckHandView move)
    {
        move.curtmupdown += DtTime;
        var u = Share(move.curtmupdown, move.tmupdown);
        if (move.is_down_pos && move.curtmupdown <= move.tmupdown)
        {
            move.tr?.LocalScale = new(1f - .9f * u, 1f, 1f);
            SetGrey(move.sprites, 1f - .5f * u);
            return;
        }
        // Entered once, when the first half has run out. The clock and u start again at 0, so the
        // code below draws this same frame at width .1, where the first half ended.
        if (move.is_down_pos)
        {
            (move.curtmupdown, move.is_down_pos, u) = (0f, false, 0f);
            TurnCard(cards.GetCardView(move.init_card, move.card_id), isUp: true);
            SetGrey(move.sprites, 1f);
            // The shadow gets what is left of the travel: if the card turns .2 seconds into a move
            // of .5, the offset shrinks to nothing over the last .3, and the shadow meets the card
            // as it lands.
            move.shadow_pos = new(80f, -60f, 0f);
            (move.tmshadow, move.curtmshadow) = (move.tmmove - move.curtmmove, 0f);
            move.shadow_tr?.LocalAngles = move.tr?.LocalAngles ?? default;
            move.shadow_tr?.Active = true;
        }
        else move.curtmshadow += DtTime;

        move.tr?.LocalScale = new(.1f + .9f * u, 1f, 1f);
        if (move.shadow_tr is not { } shadow || move.tr is not { } tr) return;
        shadow.LocalScale = new(.25f + .75f * u, 1f, 1f);
        shadow.LocalPosition = tr.LocalPosition + move.shadow_pos * (1f - Share(move.curtmshadow, move.tmshadow));
    }

    void TurnCard(BaseCardView? card, bool isUp)
    {
        // A missing view is only logged; the order goes on and still reaches its end.
        if (card is null) App.Log.Error("cant find CardView EmptyMoveView");
        else card.SetUp(isUp, matchMgr);
    }

    public void RunMoveDeckHandUndoTable()
    {
        foreach (var order in moveDeckHandUndoTable.Backwards) PutBack(order);
    }

    void PutBack(MoveDeckHandUndoView move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.init_card, move.card_id), out var card)) return;
            cards.EndOtherMoves(move);
            move.Borrow(card.tr);
            // The flight depth holds only for the way; the plain depth is set again on landing.
            card.SetDepth(Scene.InFlight(DepthOrder(move.depth)));
            (move.view_from_pos, move.view_to_pos) = (move.from_pos, move.field_to_pos);
            move.move_dist = Vector2.Distance(move.from_pos, move.field_to_pos) * .5f;
            (move.curtmupdown, move.is_down_pos) = (0f, true);
            move.init = true;
            pile.EnableHandCardOnMove();
            GameConsole?.SetLabelFieldCardInfo();
        }

        // Unlike a draw, an undo has no wait: it starts in the first frame that sees it. Its
        // target and depth are asked for again on every frame, so the card lands where the stock
        // has it now, not where it was at the start.
        move.curtmmove += DtTime;
        (move.view_to_pos, move.depth) = cards.InStock(move.card_id, move.view_to_pos, move.depth);
        if (move.curtmmove >= move.tmmove)
        {
            Put(move.tr, move.view_to_pos);
            move.tr?.LocalScale = Vector3.One;
            if (cards.GetCardView(move.init_card, move.card_id) is { } card) card.SetDepth(DepthOrder(move.depth));
            else App.Log.Error("cant find CardView EmptyMoveView");
            FieldInfo.RemoveView(move);
            return;
        }

        var t = Progress(move.curtmmove, move.tmmove);
        Put(move.tr, Vector2.Lerp(move.view_from_pos, move.view_to_pos, t) + new Vector2(0f, move.move_dist * Hop(t)));
        move.curtmupdown += DtTime;
        // The side has to change before u is worked out. With the clock back at 0 the width goes
        // on from .1; with the old clock it would jump to full.
        if (move.is_down_pos && move.curtmupdown > move.tmupdown)
        {
            (move.curtmupdown, move.is_down_pos) = (0f, false);
            TurnCard(cards.GetCardView(move.init_card, move.card_id), isUp: false);
        }
        var u = Share(move.curtmupdown, move.tmupdown);
        move.tr?.LocalScale = new(move.is_down_pos ? 1f - .9f * u : .1f + .9f * u, 1f, 1f);
    }
}

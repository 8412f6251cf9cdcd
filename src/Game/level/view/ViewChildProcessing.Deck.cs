// The stock: drawn cards turn over on their way to the hand, the others move up.
public partial class ViewChildProcessing
{
    const float ExtraCardAngle = -160f;

    void RunMoveDeckHandTable()
    {
        // Backwards, because Draw removes its record when the card lands or can't be found.
        for (var i = move_deck_hand_table.Count - 1; i >= 0; i--) Draw(move_deck_hand_table.Items[i]);
    }

    /// <summary>
    /// Two clocks run side by side after the wait: curtmmove carries the card along its arc,
    /// curtmupdown turns it over. Their lengths are independent, so either may end first.
    /// </summary>
    void Draw(MoveDeckHandView move)
    {
        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        // When StartDraw fails, TryCard has already removed the record, so nothing more may be
        // done with it.
        if (!move.init && !StartDraw(move)) return;

        move.curtmmove += dtTime;
        var t = Progress(move.curtmmove, move.tmmove);
        // The arc is a straight line plus a hop. For 900 units of way move_dist is 300, so halfway
        // the card is 300 above the line, and at both ends it is on it.
        if (move.curtmmove < move.tmmove) Put(move.tr, Vector2.Lerp(move.view_from_pos, move.view_to_pos, t) + new Vector2(0f, move.move_dist * Hop(t)));
        TurnDrawnCard(move);
        if (move.curtmmove < move.tmmove) return;

        Put(move.tr, move.view_to_pos);
        // A flight that ends before the turn does would otherwise leave the card narrowed for
        // good, since the record that widens it is gone.
        move.tr?.LocalScale = Vector3.One;
        CardWeight.Land(move.tr);
        fieldinfo.RemoveView(move);
        soundMgr.SendWwiseEvent(WwiseName.cards_place_card);
        // Counted after the removal, so this happens when the last draw has landed, and not while
        // others fly or wait.
        if (move_deck_hand_table.Count == 0) DisableHandCardOnMove();
    }

    bool StartDraw(MoveDeckHandView move)
    {
        if (!TryCard(move, GetCardView(move.init_card, move.card_id), out var card)) return false;
        // Must come before the first step of the flight, or an older move of the same card would
        // go on writing its place.
        EndOtherMoves(move);
        // what the card is gets decided when it is drawn
        if (move.init_card != CardType.wild) (card.init_suit, card.init_card) = (move.init_suit, move.init_card);
        (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
        move.sprite_arr.Clear();
        // Gathered once per draw, so the greying in each frame needs no search through the node.
        // Hidden sprites are left out.
        move.tr?.Collect(move.sprite_arr, inactive: false);
        card.SetDepth(DepthOrder(move.depth) + FlightLift);
        (move.view_from_pos, move.view_to_pos) = (move.from_pos, move.field_to_pos);
        move.move_dist = Vector2.Distance(move.from_pos, move.field_to_pos) / 3f;
        move.is_down_pos = true;
        soundMgr.SendWwiseEvent(move.init_place == StartCardPlace.hand ? WwiseName.cards_take_card_first
            : move.init_card == CardType.wild ? WwiseName.wildcard_from_deck
            : WwiseName.cards_take_card);
        game_console?.SetLabelFieldCardInfo();
        return move.init = true;
    }

    /// <summary>
    /// The turn has two halves of tmupdown each: the card narrows and darkens, is switched to its
    /// face while it is thinnest, then widens again.
    /// </summary>
    void TurnDrawnCard(MoveDeckHandView move)
    {
        move.curtmupdown += dtTime;
        var u = Share(move.curtmupdown, move.tmupdown);
        if (move.is_down_pos && move.curtmupdown <= move.tmupdown)
        {
            // Halfway through the first half u is 0.5, which gives a width of 0.55 and a grey of
            // 0.75.
            move.tr?.LocalScale = new(1f - 0.9f * u, 1f, 1f);
            SetGrey(move.sprite_arr, 1f - 0.5f * u);
            return;
        }
        if (move.is_down_pos)
        {
            (move.curtmupdown, move.is_down_pos, u) = (0f, false, 0f);
            TurnCard(GetCardView(move.init_card, move.card_id), is_up: true);
            SetGrey(move.sprite_arr, 1f);
            // The shadow starts this far off and closes in over what is left of the flight, so
            // both meet at the landing. With tmmove 0.5 and a turn at 0.2 it has 0.3 seconds; 0.1
            // later two thirds of the offset remain, about (53, -40).
            move.shadow_pos = new(80f, -60f, 0f);
            (move.tmshadow, move.curtmshadow) = (move.tmmove - move.curtmmove, 0f);
            move.shadow_tr?.LocalAngles = move.tr?.LocalAngles ?? default;
            move.shadow_tr?.Active = true;
        }
        else move.curtmshadow += dtTime;

        // After the turn u has been set back to 0, so the width goes on from 0.1 without a jump.
        // Share stops at 1, so a card that has finished turning stays at full width.
        move.tr?.LocalScale = new(0.1f + 0.9f * u, 1f, 1f);
        if (move.shadow_tr is not { } shadow || move.tr is not { } tr) return;
        shadow.LocalScale = new(0.25f + 0.75f * u, 1f, 1f);
        shadow.LocalPosition = tr.LocalPosition + move.shadow_pos * (1f - Share(move.curtmshadow, move.tmshadow));
    }

    /// <summary>
    /// A missing card is only logged; the flight that asked goes on.
    /// </summary>
    void TurnCard(BaseCardView? card, bool is_up, string error = "cant find CardView EmptyMoveView")
    {
        if (card is null) App.Log.Error(error);
        else card.SetUp(is_up, matchMgr);
    }

    void RunMoveDeckHandUndoTable()
    {
        for (var i = move_deck_hand_undo_table.Count - 1; i >= 0; i--) PutBack(move_deck_hand_undo_table.Items[i]);
    }

    /// <summary>
    /// The way back of a draw, without a wait: the card hops half the distance high instead of a
    /// third, and turns face down.
    /// </summary>
    void PutBack(MoveDeckHandUndoView move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.init_card, move.card_id), out var card)) return;
            EndOtherMoves(move);
            move.tr = card.tr;
            card.SetDepth(DepthOrder(move.depth) + FlightLift);
            (move.view_from_pos, move.view_to_pos) = (move.from_pos, move.field_to_pos);
            move.move_dist = Vector2.Distance(move.from_pos, move.field_to_pos) * 0.5f;
            (move.curtmupdown, move.is_down_pos) = (0f, true);
            move.init = true;
            EnableHandCardOnMove();
            game_console?.SetLabelFieldCardInfo();
        }

        // The target is asked for anew in each frame, so the path bends towards a place in the
        // stock that shifts during the flight.
        move.curtmmove += dtTime;
        (move.view_to_pos, move.depth) = InStock(move.card_id, move.view_to_pos, move.depth);
        if (move.curtmmove >= move.tmmove)
        {
            Put(move.tr, move.view_to_pos);
            move.tr?.LocalScale = Vector3.One;
            // Brings the card down from the flight layer to the order of its depth in the stock,
            // which may differ from the one it set off with.
            if (GetCardView(move.init_card, move.card_id) is { } card) card.SetDepth(DepthOrder(move.depth));
            else App.Log.Error("cant find CardView EmptyMoveView");
            fieldinfo.RemoveView(move);
            return;
        }

        var t = Progress(move.curtmmove, move.tmmove);
        Put(move.tr, Vector2.Lerp(move.view_from_pos, move.view_to_pos, t) + new Vector2(0f, move.move_dist * Hop(t)));
        move.curtmupdown += dtTime;
        if (move.is_down_pos && move.curtmupdown > move.tmupdown)
        {
            (move.curtmupdown, move.is_down_pos) = (0f, false);
            TurnCard(GetCardView(move.init_card, move.card_id), is_up: false);
        }
        // Read after the possible reset. Shrinking ends at 0.1 and growing starts at 0.1, so the
        // width is continuous across the turn.
        var u = Share(move.curtmupdown, move.tmupdown);
        move.tr?.LocalScale = new(move.is_down_pos ? 1f - 0.9f * u : 0.1f + 0.9f * u, 1f, 1f);
    }

    void RunMoveCardTable()
    {
        for (var i = move_card_table.Count - 1; i >= 0; i--) Slide(move_card_table.Items[i]);
    }

    void Slide(MoveCardView move)
    {
        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        if (!move.init)
        {
            // Checked when the slide falls due and not when it is ordered, since the other flight
            // may have begun during the wait.
            if (IsJoiningStock(move.card_id))
            {
                fieldinfo.RemoveView(move); // its flight ends in the right place
                return;
            }
            if (!TryCard(move, GetCardView(move.card_type, move.card_id), out var card)) return;
            move.tr = card.tr;
            // Before SetDepth, because TakeOver may replace start_depth as well as both ends of
            // the path.
            TakeOver(move);
            card.SetDepth(DepthOrder(move.start_depth));
            move.init = true;
        }

        move.curtmmove += dtTime;
        Put(move.tr, Vector2.Lerp(move.from, move.to, Share(move.curtmmove, move.tmmove)));
        // Share stops at 1, so the card lies exactly on its target in the frame that passes
        // tmmove, and the record can go without a last placing.
        if (move.curtmmove <= move.tmmove) return;
        move.tr?.LocalScale = Vector3.One;
        fieldinfo.RemoveView(move);
    }

    // An earlier slide may still run, and the stock may have moved on while this one waited: the card goes from where it is to where it belongs.
    void TakeOver(MoveCardView move)
    {
        // If the slide was planned to x 300 and the stock now has the card at 340, the targets
        // differ, and the card starts from where it is instead of jumping to the planned start.
        var planned = move.to;
        (move.to, move.start_depth) = InStock(move.card_id, move.to, move.start_depth);
        var late = move.to != planned;
        // An older slide is not removed here, as the table is being walked. Without a node it
        // moves nothing, and with its time used up it is removed in its next step.
        foreach (var other in move_card_table.Items)
            if (other != move && other.card_id == move.card_id && other.init)
                (other.tr, other.curtmmove, late) = (null, other.tmmove, true); // ends on its turn
        if (late) move.from = PlaceOf(move.tr);
    }

    /// <summary>Where a card of the stock belongs by now: players draw and take back while others are still on their way.</summary>
    (Vector2 Place, int Depth) InStock(int card_id, Vector2 place, int depth) =>
        fieldinfo.GetCard(card_id) is { } card && fieldinfo.IsDeckCard(card) ? (new(card.x, card.y), card.depth) : (place, depth);

    bool IsJoiningStock(int card_id) =>
        GetView(move_deck_hand_undo_table, card_id) is not null || GetView(extra_addmove_table, card_id) is not null
        || GetView(add_combo_deck_table, card_id) is not null;

    // The whole bottom row leaves the screen or comes back.
    void RunMoveHandDeckUpDownTable()
    {
        for (var i = move_hand_deck_table.Count - 1; i >= 0; i--) SlideRow(move_hand_deck_table.Items[i]);
    }

    void SlideRow(MoveHandDeckUpDown move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.card_type, move.card_id), out var card)) return;
            move.tr = card.tr;
            // Placed before the wait, so the card already stands at its start while it waits.
            Put(move.tr, move.from);
            move.init = true;
        }

        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        move.curtmmove += dtTime;
        var over = move.curtmmove > move.tmmove;
        // Progress isn't limited to 1, but a time beyond tmmove takes the other branch, so the
        // curve gets no more than 1.
        var place = over ? move.to : Vector2.Lerp(move.from, move.to, Easing.EaseInOut(Progress(move.curtmmove, move.tmmove)));
        Put(move.tr, place);
        // A tip mark is a node of its own and has to be moved along; without one this does
        // nothing.
        Put(GetView(card_tips_table, move.card_id)?.tr, place);
        GetCardView(move.card_type, move.card_id)?.shadow_tr?.Active = false; // a drawn card may still be on its way
        if (!over) return;
        move.tr?.LocalScale = Vector3.One;
        fieldinfo.RemoveView(move);
    }

    // Extra cards whirl into the stock from below.
    void RunExtraCardAddMove()
    {
        for (var i = extra_addmove_table.Count - 1; i >= 0; i--) AddToStock(extra_addmove_table.Items[i]);
    }

    void AddToStock(ExtraAddMoveCardView move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.card_type, move.card_id), out var card)) return;
            (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
            // Pose, layer and face are set before the wait, so a waiting card is already at its
            // start, tilted and face down.
            Put(move.tr, move.from, ExtraCardAngle);
            Put(move.shadow_tr, move.from, ExtraCardAngle);
            move.shadow_tr?.Active = true;
            card.SetDepth(move.depth * 2 + FlightLift); // closer together than resting cards: there may be many
            card.SetUp(false, matchMgr);
            move.init = true;
        }

        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        move.curtmmove += dtTime;
        (move.to, move.depth) = InStock(move.card_id, move.to, move.depth);
        if (move.curtmmove >= move.tmmove)
        {
            // Looked up again, as the view may have gone during the flight. The record ends in
            // either case.
            if (GetCardView(move.card_type, move.card_id) is { } card)
            {
                card.SetDepth(DepthOrder(move.depth));
                Put(card.tr, move.to, 0f);
                CardWeight.Land(card.tr);
            }
            else App.Log.Error("cant find CardView EmptyMoveView");
            fieldinfo.RemoveView(move);
            return;
        }

        var t = Progress(move.curtmmove, move.tmmove);
        // Sideways the pace is even, upwards it slows down: halfway in time the card has half its
        // way in x but 0.875 of it in y.
        var place = new Vector2(float.Lerp(move.from.X, move.to.X, t), float.Lerp(move.from.Y, move.to.Y, Easing.EaseOutCubic(t)));
        // The whirl is fast at first: halfway in time about 21 of the 160 degrees are left, and at
        // the end none.
        var angle = ExtraCardAngle * (1f - Easing.EaseOutCirc(t));
        Put(move.tr, place, angle);
        // The shadow's offset follows the hop: nothing at the start, full halfway, nothing again
        // on arrival.
        Put(move.shadow_tr, place + ShadowOffset * Hop(t), angle);
    }
}

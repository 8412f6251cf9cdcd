// The gesture of the game: a card hops from the field onto the hand. And its refusals.
public partial class ViewChildProcessing
{
    const float HandHop = 240f;

    /// <summary>Right of this a card spins counter-clockwise, left of it clockwise: always inwards.</summary>
    const float SpinBorder = 60f;

    /// <summary>
    /// Exactly at the border the turn is clockwise: 60 gives -360, 61 gives 360.
    /// </summary>
    static float FullTurn(float x) => x > SpinBorder ? 360f : -360f;

    void RunMoveHandView()
    {
        // A pass of its own for moves that haven't started: FlyToHand sets init, so sound and card
        // number must come before it. The last card has its own sound, which takes precedence;
        // with a combo enabled the ordinary choice is silent.
        foreach (var move in move_hand_table.Items)
        {
            if (move.init) continue;
            if (move.is_complete_card) soundMgr.SendWwiseEvent(WwiseName.cards_last_card);
            else if (!move.is_combo_enabled) soundMgr.SendWwiseEvent(WwiseName.cards_choice);
            game_console?.SetCardNum();
        }
        // From the end, because a card that lands is removed from the table.
        for (var i = move_hand_table.Count - 1; i >= 0; i--) FlyToHand(move_hand_table.Items[i]);
    }

    void FlyToHand(MoveHandView move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.card_type, move.card_id), out var card)) return;
            EndOtherMoves(move);
            ShowShadow(card);
            (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
            // Lifted by FlightLift for the time of the flight, above the depth it is meant to have
            // in the hand.
            card.SetDepth(DepthOrder(move.depth) + FlightLift);
            // The spin starts from the angle kept in the card's view, not from the one its node
            // has now.
            move.start_angle = card.init_angle;
            (move.tmshadow, move.curtmshadow) = (0.95f * move.tmmove, 0f);
            move.init = true;
            CardWeight.Lift(move.tr);
        }

        move.curtmmove += dtTime;
        move.curtmshadow += dtTime;
        // Checked before any division by the durations, so a tmmove of zero lands the card in its
        // first frame.
        if (move.curtmmove >= move.tmmove)
        {
            Put(move.tr, move.field_to_pos, 0f);
            CardWeight.Land(move.tr);
            Raise(CreateEffect(res.hit01_splinterobj, move.field_to_pos), BreakLift - 1); // right below the card
            fieldinfo.RemoveView(move); // puts the shadow away
            // Counted after the removal, so only the landing of the last flying card gets here.
            if (move_hand_table.Count == 0) DisableHandCardOnMove();
            return;
        }

        var (from, to, t) = (move.from_pos, move.field_to_pos, Progress(move.curtmmove, move.tmmove));
        // The spin takes 95% of the flight: with tmmove 0.4 it ends at 0.38. A card that starts at
        // 10 degrees and x = 100 turns from 10 to 360, then is held at 0, which looks the same.
        var angle = move.curtmshadow < move.tmshadow
            ? float.Lerp(move.start_angle, FullTurn(from.X), Easing.EaseOutCubic(move.curtmshadow / move.tmshadow))
            : 0f;
        // Only the height gets the easing that first draws back, and the hop on top of it; x just
        // follows t.
        var place = new Vector2(float.Lerp(from.X, to.X, t), float.Lerp(from.Y, to.Y, Easing.EaseInBack(t)) + HandHop * Hop(t));
        Put(move.tr, place, angle);
        CardWeight.Lean(move.tr, to - from, t);
        // The shadow closes in on the card as it comes down and meets it at t = 1.
        Put(move.shadow_tr, place + ShadowOffset * (1f - t), angle);
    }

    // The wild card of the booster rises from its button, turns over the hand and drops onto it.
    void RunWildMoveHandView()
    {
        for (var i = wild_move_hand_table.Count - 1; i >= 0; i--) DropWildCard(wild_move_hand_table.Items[i]);
    }

    /// <summary>
    /// Two flights of tmmove each, told apart by isdown: while it is true the card goes from the
    /// button to the turning point, afterwards from there to the hand. The card is placed at the
    /// button before the wait, so it already lies there while tmwait runs.
    /// </summary>
    void DropWildCard(WildCardMoveView move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetView(wild_card_table, move.card_id), out var card)) return;
            (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
            card.SetDepth(DepthOrder(move.depth) + FlightLift);
            // Without a console there is no button to start from, so the hand's place serves as
            // the start.
            move.from = game_console is null ? move.hand_pos : fieldtr.ToLocal(game_console.GetWildWorldPos());
            // The turning point takes x from the start and y from the hand: a start at (300, -400)
            // and a hand at (0, -300) give (130, -125).
            move.to = new(move.from.X - 170f, move.hand_pos.Y + 175f);
            Put(move.tr, move.from);
            Put(move.shadow_tr, move.from, move.tr?.LocalAngle ?? 0f);
            move.shadow_tr?.Active = true;
            move.init = true;
            CardWeight.Lift(move.tr);
        }

        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        move.curtmmove += dtTime;
        // The turning point becomes the start and the hand the goal. The clock restarts and tmwait
        // becomes zero, so the second flight follows without a pause, its first place being drawn
        // in this same frame.
        if (move.isdown && move.curtmmove > move.tmmove)
        {
            Put(move.tr, move.to);
            (move.curtmmove, move.tmwait, move.curtmwait) = (0f, 0f, 0f);
            (move.from, move.to) = (move.to, move.hand_pos);
            CDebug.LogFormat("wild move problem: change from={0}, to={1}, hand={2}", move.from, move.to, move.hand_pos);
            move.isdown = false;
        }

        // Can't follow directly on the block above for a normal duration, as that has just set
        // curtmmove to 0.
        if (!move.isdown && move.curtmmove > move.tmmove)
        {
            Put(move.tr, move.to);
            CardWeight.Land(move.tr);
            game_console?.ShowBooster(PlayerItemType.wild);
            fieldinfo.RemoveView(move);
            return;
        }

        var (from, to, t) = (move.from, move.to, Progress(move.curtmmove, move.tmmove));
        // x is held between its two ends, while y may overshoot them through its easing.
        var x = float.Lerp(from.X, to.X, Math.Clamp(t, 0f, 1f));
        var y = float.Lerp(from.Y, to.Y, move.isdown ? Easing.EaseOutBack(t) : Easing.EaseInBack(t));
        Put(move.tr, new(x, y));
        // The shadow moves away from the card on the way up and comes back to it on the way down.
        Put(move.shadow_tr, new Vector2(x, y) + ShadowOffset * (move.isdown ? t : 1f - t));
    }

    void RunMoveHandUndoView()
    {
        for (var i = move_hand_undo_table.Count - 1; i >= 0; i--) FlyBackToField(move_hand_undo_table.Items[i]);
    }

    void FlyBackToField(MoveHandUndoView move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetView(card_table, move.card_id), out var card)) return;
            EndOtherMoves(move);
            ShowShadow(card);
            (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
            // a card that was made anew in the hand has never lain on the field
            if (fieldinfo.GetCard(move.card_id) is { } cell) card.init_angle = cell.angle;
            // Kept in the move as the angle to land at; the line above may just have taken it from
            // the field.
            move.card_angle = card.init_angle;
            (move.tmrotate, move.curtmrotate) = (0.9f * move.tmmove, 0f);
            // EnableHandCardOnMove also supplies the depth from which the card is lifted, so it
            // leaves from the hand's level and not from that of its place on the field.
            card.SetDepth(DepthOrder(EnableHandCardOnMove()) + FlightLift);
            move.init = true;
            CardWeight.Lift(move.tr);
        }

        move.curtmmove += dtTime;
        if (move.curtmmove >= move.tmmove)
        {
            // Only now does the card get its depth on the field; during the flight it had the
            // lifted one.
            GetView(card_table, move.card_id)?.SetDepth(DepthOrder(move.depth));
            Put(move.tr, move.field_to_pos, move.card_angle);
            CardWeight.Land(move.tr);
            fieldinfo.RemoveView(move);
            return;
        }

        var (from, to, t) = (move.from_pos, move.field_to_pos, Progress(move.curtmmove, move.tmmove));
        var angle = move.tr?.LocalAngle ?? 0f;
        // The card keeps its angle for the first tenth and spins for the rest: with tmmove 0.5 the
        // spin starts at 0.05 and takes 0.45.
        if (move.curtmmove >= move.tmmove - move.tmrotate)
        {
            move.curtmrotate += dtTime;
            // For a card angle of 15 and a turn of 360 this runs from -360, which looks like 0,
            // over -172.5 halfway to exactly 15.
            angle = TurnInto(move.card_angle, FullTurn(from.X), Share(move.curtmrotate, move.tmrotate));
        }
        // The card shoots a little past its place in height and settles back.
        var place = new Vector2(float.Lerp(from.X, to.X, t), float.Lerp(from.Y, to.Y, Easing.EaseOutBack(t)));
        Put(move.tr, place, angle);
        CardWeight.Lean(move.tr, to - from, t);
        Put(move.shadow_tr, place + ShadowOffset * (1f - t), angle);
    }

    // A full turn that ends at the given angle.
    static float TurnInto(float angle, float turn, float t) => (angle + turn) * t - turn;

    // A card that can't be played shakes its head.
    void RunEmptyMoveView()
    {
        for (var i = empty_table.Count - 1; i >= 0; i--) Shake(empty_table.Items[i]);
    }

    void Shake(EmptyMoveView move)
    {
        move.tmwait -= dtTime;
        if (move.tmwait > 0f) return;
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.card_type, move.card_id), out var card)) return;
            (move.tr, move.shade_tr, move.sr_shade) = (card.tr, card.shade_tr, card.sr_shade);
            // Put in place before it is switched on, so the shade doesn't show up where it was
            // last used.
            Put(move.shade_tr, PlaceOf(move.tr), move.tr?.LocalAngle ?? 0f);
            move.shade_tr?.Active = true;
            move.curtmmove = 0f;
            soundMgr.SendWwiseEvent(WwiseName.card_not_match);
            move.init = true;
        }

        move.curtmmove += dtTime;
        var over = move.curtmmove >= move.tmmove;
        // Five swings a second that fade out over tmmove. With tmmove 0.4, at 0.05 the sine is 1
        // and the fade 0.875: 17.5 degrees, 1.13 high, shade alpha 0.35. In the last frame swing
        // is 0, which puts the card back to rest and also avoids dividing by a zero tmmove.
        var swing = over ? 0f : MathF.Sin(10f * MathF.PI * move.curtmmove) * (1f - move.curtmmove / move.tmmove);
        var (angle, scale) = (move.init_angle + 20f * swing, new Vector3(1f, 1f + 0.15f * swing, 1f));
        SetCardPose(move.tr, move.card_id, angle, scale);
        if (move.shade_tr is { } shade)
        {
            Put(shade, PlaceOf(move.tr), angle);
            shade.LocalScale = scale;
            shade.Active = !over;
            // The swing goes below zero on every other half, and alpha must not.
            move.sr_shade?.Alpha = MathF.Abs(0.4f * swing);
        }
        if (over) fieldinfo.RemoveView(move);
    }

    // A card that an undo has returned pulses and swings out: 12, 9, 6 and 3 degrees to either side.
    void RunUndoEmptyMoveView()
    {
        for (var i = undo_empty_table.Count - 1; i >= 0; i--) SwingOut(undo_empty_table.Items[i]);
    }

    /// <summary>
    /// Plays four swings, each from init_angle outwards, with a pulse on a clock of its own. With
    /// tmmove 0.2 the swings take 0.2, 0.16, 0.12 and 0.08.
    /// </summary>
    void SwingOut(UndoCardEmptyMove move)
    {
        if (!move.init)
        {
            if (!TryCard(move, GetCardView(move.card_type, move.card_id), out var card)) return;
            move.tr = card.tr;
            (move.curtmmove, move.angle, move.dist, move.last_dist, move.count) = (0f, 12f, 10f, 0f, 3);
            move.init = true;
        }

        move.curtmscale += dtTime;
        if (move.curtmscale < move.tmscale)
        {
            var t = Share(move.curtmscale, move.tmscale);
            // A positive scale_dir grows the card to 1.2, otherwise it shrinks from 1.2 to 1.
            var size = move.scale_dir > 0f ? float.Lerp(1f, 1.2f, t) : float.Lerp(1.2f, 1f, t);
            SetCardScale(move.tr, move.card_id, new(size, size, 1f));
        }

        move.curtmmove += dtTime;
        if (move.curtmmove < move.tmmove)
        {
            SetCardAngle(move.tr, move.card_id, move.init_angle + move.angle * move.dir * Share(move.curtmmove, move.tmmove));
            return;
        }
        // count is 0 during the fourth swing, so its end comes here and restores the exact pose.
        if (move.count <= 0)
        {
            SetCardPose(move.tr, move.card_id, move.init_angle, Vector3.One);
            fieldinfo.RemoveView(move);
            return;
        }
        // A short tmmove can fall below zero here; such a swing then ends in its first frame.
        move.tmmove -= 0.04f;
        move.last_dist = move.dir * move.dist;
        move.dir = -move.dir;
        move.angle -= 3f;
        move.curtmmove = 0f;
        // Reaches 0 after the third swing. Only then does a second pulse start, the other way
        // round and as long as the last swing.
        if (--move.count > 0) return;
        (move.tmscale, move.curtmscale, move.scale_dir) = (move.tmmove, 0f, -move.scale_dir);
    }

    /// <summary>Brings a card to rest at once, with all that lies on it.</summary>
    void EndShakes(int card_id)
    {
        // Looks again after each removal, so several moves of one card are all ended; the removal
        // is what lets the loop finish.
        while (GetView(empty_table, card_id) is { } shake)
        {
            // A move that is still waiting hasn't touched the card, so there is no pose to
            // restore.
            if (shake.init) SetCardPose(shake.tr, card_id, shake.init_angle, Vector3.One);
            shake.shade_tr?.Active = false;
            fieldinfo.RemoveView(shake);
        }
        while (GetView(undo_empty_table, card_id) is { } swing)
        {
            if (swing.init) SetCardPose(swing.tr, card_id, swing.init_angle, Vector3.One);
            fieldinfo.RemoveView(swing);
        }
    }

    void SetCardPose(Node? card, int card_id, float angle, Vector3 scale)
    {
        SetCardAngle(card, card_id, angle);
        SetCardScale(card, card_id, scale);
    }

    // A card, and what lies on it.
    void SetCardAngle(Node? card, int card_id, float angle)
    {
        // The card may be null: what lies on it is looked up by card_id and still gets the angle.
        var angles = new Vector3(0f, 0f, angle);
        card?.LocalAngles = angles;
        SetCardModAngle(card_id, angles);
        SetCardTipsAngle(card_id, angles);
    }

    void SetCardScale(Node? card, int card_id, Vector3 scale)
    {
        card?.LocalScale = scale;
        SetCardModScale(card_id, scale);
        SetCardTipsScale(card_id, scale);
    }
}

/*
 * Plays the flights between field, booster button and hand, one step per frame. The Run methods
 * walk their tables of orders backwards, because a finished order is removed during the walk. An
 * order's first step borrows the card's view, lifts it above the resting cards and sets init;
 * later steps advance the clocks by DtTime and place card and shadow from them. On landing the
 * card is put exactly on its target before the order goes. Flights to the hand tell the pile when
 * the last ordinary one has ended, and a flight back asks the pile for its depth.
 */
using static Motion;

/// <summary>The main move of the game: a card hops from the field onto the hand, and back when the move is taken back.</summary>
public sealed class HandMoves(LevelScene scene, TableCards cards, HandPile pile) : OrderPlayer(scene)
{
    /// <summary>
    /// Limits for the hop's height in field units; HandHopOf picks a value between them.
    /// </summary>
    const float HandHop = 240f, LeastHandHop = 60f;

    readonly lPoolInfoView<CardView> cardTable = scene.Table<CardView>();
    readonly lPoolInfoView<WildCardView> wildCardTable = scene.Table<WildCardView>();
    readonly lPoolInfoView<MoveHandView> moveHandTable = scene.Table<MoveHandView>();
    readonly lPoolInfoView<WildCardMoveView> wildMoveHandTable = scene.Table<WildCardMoveView>();
    readonly lPoolInfoView<MoveHandUndoView> moveHandUndoTable = scene.Table<MoveHandUndoView>();
    /// <summary>
    /// Whether a wild card was still dropping at the end of the last frame. The button is shown
    /// only on the change from true to an empty table, not on each frame without a drop.
    /// </summary>
    bool isWildDropping;

    public void RunMoveHandView()
    {
        // Has to run before the flights: FlyToHand sets init, and a started order is skipped here,
        // so the other way round its sound would be lost.
        foreach (var move in moveHandTable.Items)
        {
            if (move.init) continue;
            if (move.is_complete_card) soundMgr.SendWwiseEvent(WwiseName.cards_last_card);
            else if (!move.is_combo_enabled) soundMgr.SendWwiseEvent(WwiseName.cards_choice);
            GameConsole?.SetCardNum();
        }
        foreach (var order in moveHandTable.Backwards) FlyToHand(order);
    }

    void FlyToHand(MoveHandView move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            cards.EndOtherMoves(move);
            ShowShadow(card);
            move.Borrow(card);
            card.SetDepth(Scene.InFlight(DepthOrder(move.depth)));
            move.start_angle = card.init_angle;
            (move.tmshadow, move.curtmshadow) = (.95f * move.tmmove, 0f);
            move.init = true;
            CardWeight.Lift(move.tr);
        }

        move.curtmmove += DtTime;
        move.curtmshadow += DtTime;
        if (move.curtmmove >= move.tmmove)
        {
            // The last step may overshoot tmmove, so the end pose is set outright and not
            // calculated from the time.
            Put(move.tr, move.field_to_pos, 0f);
            CardWeight.Land(move.tr);
            Scene.Raise(Scene.CreateEffect(Res.hit01_splinterobj, move.field_to_pos), BreakLift - 1); // right below the card
            FieldInfo.RemoveView(move); // puts the shadow away
            // The order has just left the table, so a count of 0 means that no other ordinary card
            // is still on its way.
            if (moveHandTable.Count == 0) pile.DisableHandCardOnMove();
            return;
        }

        var (from, to, t) = (move.from_pos, move.field_to_pos, Progress(move.curtmmove, move.tmmove));
        // The turn takes 95% of the flight. With a tmmove of .4 s it ends after .38 s, and the
        // card comes down for the last .02 s at angle 0, the angle it lands with.
        var angle = move.curtmshadow < move.tmshadow
            ? float.Lerp(move.start_angle, FullTurn(from.X), Easing.EaseOutCubic(move.curtmshadow / move.tmshadow))
            : 0f;
        // X runs evenly, while EaseInBack first takes Y a little away from the hand and then down
        // to it; the hop is added on top.
        var place = new Vector2(float.Lerp(from.X, to.X, t), float.Lerp(from.Y, to.Y, Easing.EaseInBack(t)) + HandHopOf(from, to) * Hop(t));
        Put(move.tr, place, angle);
        CardWeight.Lean(move.tr, to - from, t);
        // The shadow closes up with the card as it comes down and lies right under it at t = 1.
        Put(move.shadow_tr, place + ShadowOffset * (1f - t), angle);
    }

    // Cards of the upper rows hop lower: beyond the edge of the screen nobody would see them fly.
    float HandHopOf(Vector2 from, Vector2 to)
    {
        var swing = .1f * (from.Y - to.Y); // the flight takes a run-up of a tenth of its way
        // What is left between the card's upper edge and the edge of the screen. If the extent is
        // 600 at scale 1, the card height 200, from.Y 300 and to.Y -400, the swing is 70 and the
        // room 600 - 100 - 300 - 70 = 130. From 400 the room is only 20 and is raised to 60.
        var room = Scene.GetCameraYExtent() / Scene.FieldTr.LocalScale.Y - CardRules.DefaultCardHeight / 2f - from.Y - swing;
        return Math.Clamp(room, LeastHandHop, HandHop);
    }

    // The wild card of the booster rises from its button, turns over the hand and drops onto it.
    public void RunWildMoveHandView()
    {
        foreach (var order in wildMoveHandTable.Backwards) DropWildCard(order);
        // its button comes back once the card has landed, or was spent on ice before that
        if (isWildDropping && wildMoveHandTable.Count == 0) GameConsole?.ShowBooster(PlayerItemType.wild);
        // Set last, since the check above needs the value of the frame before.
        isWildDropping = wildMoveHandTable.Count > 0;
    }

    /// <summary>
    /// Flies two legs of tmmove seconds each. While isdown is set the card rises from the button to
    /// the turning point; once it is cleared the card drops onto the hand.
    /// </summary>
    void DropWildCard(WildCardMoveView move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, wildCardTable.Find(move.card_id), out var card)) return;
            move.Borrow(card);
            card.SetDepth(Scene.InFlight(DepthOrder(move.depth)));
            move.from = GameConsole is null ? move.hand_pos : Scene.FieldTr.ToLocal(GameConsole.GetWildWorldPos());
            // The turning point: 170 to the left of the button and 175 above the hand. A button at
            // (400, -500) and a hand at (0, -450) give (230, -275).
            move.to = new(move.from.X - 170f, move.hand_pos.Y + 175f);
            Put(move.tr, move.from);
            Put(move.shadow_tr, move.from, move.tr?.LocalAngle ?? 0f);
            move.shadow_tr?.Active = true;
            move.init = true;
            CardWeight.Lift(move.tr);
        }

        move.curtmwait += DtTime;
        // The card has been borrowed and laid on the button by now, so it is in place there during
        // the wait.
        if (move.curtmwait < move.tmwait) return;
        move.curtmmove += DtTime;
        // End of the first leg. Its target becomes the new start, and the wait is cleared along
        // with the clock, or the card would wait a second time in the air.
        if (move.isdown && move.curtmmove > move.tmmove)
        {
            Put(move.tr, move.to);
            (move.curtmmove, move.tmwait, move.curtmwait) = (0f, 0f, 0f);
            (move.from, move.to) = (move.to, move.hand_pos);
            CDebug.LogFormat("wild move problem: change from={0}, to={1}, hand={2}", move.from, move.to, move.hand_pos);
            move.isdown = false;
        }

        if (!move.isdown && move.curtmmove > move.tmmove)
        {
            Put(move.tr, move.to);
            CardWeight.Land(move.tr);
            FieldInfo.RemoveView(move);
            if (moveHandTable.Count == 0) pile.DisableHandCardOnMove();
            return;
        }

        var (from, to, t) = (move.from, move.to, Progress(move.curtmmove, move.tmmove));
        var x = float.Lerp(from.X, to.X, Math.Clamp(t, 0f, 1f));
        // Rising, the card overshoots the turning point a little and settles; dropping, it swings
        // up a little first.
        var y = float.Lerp(from.Y, to.Y, move.isdown ? Easing.EaseOutBack(t) : Easing.EaseInBack(t));
        Put(move.tr, new(x, y));
        // The shadow moves away on the rise and returns on the drop, so it meets the card at the
        // button and at the hand.
        Put(move.shadow_tr, new Vector2(x, y) + ShadowOffset * (move.isdown ? t : 1f - t));
    }

    public void RunMoveHandUndoView()
    {
        foreach (var order in moveHandUndoTable.Backwards) FlyBackToField(order);
    }

    void FlyBackToField(MoveHandUndoView move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cardTable.Find(move.card_id), out var card)) return;
            cards.EndOtherMoves(move);
            ShowShadow(card);
            move.Borrow(card);
            // an object that was made in the hand doesn't know the card's angle on the field
            if (FieldInfo.GetCard(move.card_id) is { } cell) card.init_angle = cell.angle;
            move.card_angle = card.init_angle;
            cards.SetCardAngle(null, move.card_id, move.card_angle); // its badge waits on the field, but a shake in the hand has straightened it
            (move.tmrotate, move.curtmrotate) = (.9f * move.tmmove, 0f);
            // In flight the card uses the depth that the pile returns; its own depth on the field
            // is set only on landing.
            card.SetDepth(Scene.InFlight(DepthOrder(pile.EnableHandCardOnMove())));
            move.init = true;
            CardWeight.Lift(move.tr);
        }

        move.curtmmove += DtTime;
        if (move.curtmmove >= move.tmmove)
        {
            // The view is looked up again by its id; if it is gone, just the depth is skipped and
            // the order still ends.
            cardTable.Find(move.card_id)?.SetDepth(DepthOrder(move.depth));
            Put(move.tr, move.field_to_pos, move.card_angle);
            CardWeight.Land(move.tr);
            FieldInfo.RemoveView(move);
            return;
        }

        cards.FlyAndTurn(move, FullTurn(move.from_pos.X));
    }
}

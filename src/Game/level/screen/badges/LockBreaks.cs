/*
 * Plays three kinds of lock break, each from its own table of orders, advancing them by DtTime
 * whenever a Run method is called. The path is the same for all of them: StartBreak takes over the
 * hand card once, FlyToLock moves it and reports the impact, the Run method then plays that lock's
 * effects, and Leave turns the order to its second leg. From there FlyToLock hands over to
 * FlyAway, which clears card and order at the end. Progress lives in the orders themselves, in
 * init, state and curtmmove.
 */
using static Motion;

/// <summary>Locks on cards: the hand's top card flies onto one, shatters it and tumbles off the screen.</summary>
public sealed class LockBreaks(LevelScene scene, TableCards cards, HandPile pile) : OrderPlayer(scene)
{
    const float LeaveSeconds = 1f, LeaveHop = 250f;

    readonly lPoolInfoView<CardSuitIceModifierView> suitIceModTable = scene.Table<CardSuitIceModifierView>();
    readonly lPoolInfoView<MoveIceBreakCard> moveIceBreakTable = scene.Table<MoveIceBreakCard>();
    readonly lPoolInfoView<MoveSuitIceBreakCard> moveSuitIceBreakTable = scene.Table<MoveSuitIceBreakCard>();
    readonly lPoolInfoView<MoveColorIceBreakCard> moveColorIceBreakTable = scene.Table<MoveColorIceBreakCard>();

    public void RunIceBreak()
    {
        // Walked from the end, since FlyToLock can reach FlyAway, which clears the order in hand.
        foreach (var move in moveIceBreakTable.Backwards)
        {
            // A new order starts and flies in the same frame. A failed start leaves init false and
            // skips the rest; what follows runs on the impact only.
            if (!move.init && !StartBreak(move, pile.EnableHandCardOnMove()) || !FlyToLock(move)) continue;

            Scene.CreateEffect(Res.icesplinersobj, move.field_to_pos);
            soundMgr.StartWwiseSingleEvent(WwiseName.cards_ice_breaks, .2f);
            FieldInfo.RemoveModifierViews(move.ice_card_id);
            Leave(move, Random(30f, 45f) * (IsFromLeft(move) ? -1f : 1f));
        }
    }

    public void RunMoveSuitIceBreak()
    {
        // The starting count is kept because the table may shrink while the loop runs.
        var (visited, first) = (0, moveSuitIceBreakTable.Count);
        for (var i = first - 1; i >= 0; i--, visited++)
        {
            // After removals an index taken from the old count can lie past the end.
            if (i >= moveSuitIceBreakTable.Count) continue;
            var move = moveSuitIceBreakTable.Items[i];
            // With three orders and none removed, visited - first + Count gives 0 for index 2, 1
            // for index 1 and 2 for index 0. The hand's share and the number of orders for the
            // same lock are added to that.
            if (!move.init)
            {
                // later breaks of one lock fly above earlier ones
                var above = visited - first + moveSuitIceBreakTable.Count + pile.EnableHandCardOnMove() + GetMoveIceAddDepth(move.ice_card_id);
                if (!StartBreak(move, above)) continue;
            }
            if (!FlyToLock(move)) continue;

            soundMgr.StartWwiseSingleEvent(WwiseName.cards_ice_breaks, .2f);
            BreakLock(move);
            Leave(move, Random(30f, 45f) * (IsFromLeft(move) ? -1f : 1f));
        }
    }

    int GetMoveIceAddDepth(int iceCardId)
    {
        // The asking order is itself in the table, so its own lock counts at least 1.
        var count = 0;
        foreach (var move in moveSuitIceBreakTable.Items)
            if (move.ice_card_id == iceCardId) count++;
        return count;
    }

    void BreakLock(MoveSuitIceBreakCard move)
    {
        // An earlier card may have removed the lock already; this one then only makes the touch
        // sound, and still leaves as usual.
        if (suitIceModTable.Find(move.ice_card_id) is not { } locks)
        {
            soundMgr.SendWwiseEvent(WwiseName.cards_bsuit_touch);
            return;
        }

        // Both chains are read before DisableSuit, because only the change from enabled to not
        // enabled tells which chain this blow released.
        var (chain1, chain2) = (locks.IsChain1Enabled(), locks.IsChain2Enabled());
        CDebug.LogFormat("suit ice problem: disable suit index={0}", move.break_index);
        locks.DisableSuit(move.break_index);
        Scene.PlayCopy(locks.tr, locks.tr?.Find(MatchMgr.IsBlack(move.hand_suit_type) ? "Particle_SuitBlack" : "Particle_SuitRed"), locks.GetSuitPos(move.break_index));
        // The single | runs both calls; with || a released first chain would keep the second from
        // being hidden.
        var released = Release(locks, chain1 && !locks.IsChain1Enabled(), "Chain1")
            | Release(locks, chain2 && !locks.IsChain2Enabled(), "Chain2");
        soundMgr.SendWwiseEvent(!locks.IsChain1Enabled() && !locks.IsChain2Enabled() ? WwiseName.cards_bsuit_break_final
            : released ? WwiseName.cards_bsuit_break
            : WwiseName.cards_bsuit_touch);
        locks.anim?.SetTrigger("Shake");
        if (move.is_break_complete) FieldInfo.RemoveView(locks);
    }

    bool Release(CardSuitIceModifierView locks, bool released, string chain)
    {
        if (!released) return false;
        locks.tr?.Find(chain)?.Active = false;
        var splinters = locks.tr?.Find("Particle_" + chain);
        Scene.PlayCopy(locks.tr, splinters, PlaceOf(splinters));
        return true;
    }

    public void RunColorIceBreak()
    {
        foreach (var move in moveColorIceBreakTable.Backwards)
        {
            if (!move.init)
            {
                // The face is stored on the iced card before the flight and shown by BreakColor on
                // impact. Without that card the hand card's views are cleared, and the remaining
                // orders wait for the next call.
                if (cards.GetCardView(move.ice_card_type, move.ice_card_id) is not { } iced)
                {
                    App.Log.Error("RunColorIceBreak can't get ice card");
                    FieldInfo.ClearViews(move.card_id);
                    return;
                }
                (iced.init_suit, iced.init_card) = (move.init_suit, move.init_card);
                if (!StartBreak(move, pile.EnableHandCardOnMove())) continue;
            }
            if (!FlyToLock(move)) continue;

            BreakColor(move);
            Leave(move, Random(-30f, 30f));
        }
    }

    void BreakColor(MoveColorIceBreakCard move)
    {
        var splinters = Scene.CreateEffect(move.mod_type switch
        {
            CardModifier.color_ice_black => Res.colorice_black_splinterobj,
            CardModifier.color_ice_red => Res.colorice_red_splinterobj,
            _ => Res.colorice_splinterobj,
        }, move.field_to_pos, move.field_angle);
        soundMgr.StartWwiseSingleEvent(WwiseName.cards_curtain, .2f);
        if (cards.GetCardView(move.ice_card_type, move.ice_card_id) is { } iced)
        {
            (iced.init_suit, iced.init_card) = (move.init_suit, move.init_card);
            // SetUp draws from init_card and init_suit, so both must be set before it.
            iced.SetUp(true, matchMgr);
        }
        if (cards.GetBadge(move.ice_card_id) is not { } ice) return;
        // The badge's depth places both the splinters and the hand card, so it is looked up before
        // the badge is removed.
        Scene.Raise(splinters, ice.depth + FlightLift);
        cards.GetCardView(move.hand_card_type, move.card_id)?.SetDepth(Scene.InFlight(ice.depth, BreakLift));
        FieldInfo.RemoveModifierViews(move.ice_card_id);
    }

    // ---- the flight, the same for all locks ----

    bool StartBreak<T>(T move, int above) where T : LockBreakView, new()
    {
        if (!cards.TryCard(move, cards.GetCardView(move.hand_card_type, move.card_id), out var card)) return false;
        cards.EndOtherMoves(move);
        ShowShadow(card);
        (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
        // The turn starts from the angle at which the card lies and gets nine tenths of the flight
        // time: .45 s of a .5 s flight.
        move.card_angle = card.init_angle;
        (move.tmrotate, move.curtmrotate) = (.9f * move.tmmove, 0f);
        card.SetDepth(Scene.InFlight(DepthOrder(above), BreakLift));
        soundMgr.SendWwiseEvent(WwiseName.card_flies);
        CardWeight.Lift(move.tr);
        // Set last, so that an order whose card can't be had is never taken for a started one.
        return move.init = true;
    }

    /// <summary>True on the frame in which the card hits the lock.</summary>
    bool FlyToLock(LockBreakView move)
    {
        // One clock serves both legs; Leave sets it back to 0 between them.
        move.curtmmove += DtTime;
        if (move.state == LockBreakStage.leaves)
        {
            FlyAway(move);
            return false;
        }
        // The card isn't moved on this frame; Leave puts it exactly on the lock.
        if (move.curtmmove >= move.tmmove) return true;

        cards.FlyAndTurn(move, FullTurn(move.field_to_pos.X));
        return false;
    }

    /// <summary>
    /// Holds for the first leg only, as Leave overwrites both places. Equal X counts as coming from
    /// the right.
    /// </summary>
    static bool IsFromLeft(LockBreakView move) => move.from_pos.X < move.field_to_pos.X;

    /// <summary>The blow tilts the card; from there it turns half-way round while it leaves by the far side.</summary>
    void Leave(LockBreakView move, float tilt)
    {
        // Taken before the places change, or the card would be judged by its way out.
        var side = IsFromLeft(move) ? 1f : -1f;
        move.from_pos = move.field_to_pos;
        move.field_to_pos.X += side * 2f * Scene.GetCameraYExtent();
        // Needs the old card_angle, which the next line replaces by the tilt. From the left with
        // angle 0 and tilt -40, the card turns from -40 to -180 on its way out.
        move.to_angle = move.card_angle - side * 180f;
        move.card_angle = tilt;
        Put(move.tr, move.from_pos, tilt);
        (move.state, move.tmmove, move.curtmmove) = (LockBreakStage.leaves, LeaveSeconds, 0f);
    }

    void FlyAway(LockBreakView move)
    {
        if (move.curtmmove > move.tmmove)
        {
            FieldInfo.ClearViews(move.card_id); // the card, and this order with it
            return;
        }
        var t = Progress(move.curtmmove, move.tmmove);
        var angle = float.Lerp(move.card_angle, move.to_angle, t);
        var place = Vector2.Lerp(move.from_pos, move.field_to_pos, t) + new Vector2(0f, LeaveHop * Hop(t));
        Put(move.tr, place, angle);
        // The shadow's offset shrinks to nothing by the end: at t = .25 three quarters of it are
        // left.
        Put(move.shadow_tr, place + ShadowOffset * (1f - t), angle);
    }

    static float Random(float least, float most) => float.Lerp(least, most, App.Scatter.NextSingle());
}

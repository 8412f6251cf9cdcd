/*
 * Moves cards within the stock and brings extra cards into it, one step of dtTime per call. Both
 * kinds of order ask cards.InStock for the card's place and depth, since the stock may have
 * changed after the order was given. A slide asks once, when its wait is over; an extra card asks
 * on each pass of its flight. A slide gives way to any order that is bringing the same card into
 * the stock, so that two orders don't set one card's place.
 */
using static Motion;

/// <summary>The stock itself: cards move up, make room, come and go.</summary>
public sealed class StockMoves(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float ExtraCardAngle = -160f;

    readonly lPoolInfoView<MoveDeckHandUndoView> move_deck_hand_undo_table = scene.Table<MoveDeckHandUndoView>();
    readonly lPoolInfoView<MoveCardView> move_card_table = scene.Table<MoveCardView>();
    readonly lPoolInfoView<ExtraAddMoveCardView> extra_addmove_table = scene.Table<ExtraAddMoveCardView>();
    readonly lPoolInfoView<AddComboDeckCardView> add_combo_deck_table = scene.Table<AddComboDeckCardView>();

    public void RunMoveCardTable()
    {
        foreach (var order in move_card_table.Backwards) Slide(order);
    }

    void Slide(MoveCardView move)
    {
        move.curtmwait += dtTime;
        // The wait comes before the set-up, so the card and its place are looked up as they are
        // when the slide really starts.
        if (move.curtmwait < move.tmwait) return;
        if (!move.init)
        {
            if (IsJoiningStock(move.card_id))
            {
                fieldinfo.RemoveView(move); // its flight ends in the right place
                return;
            }
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            move.tr = card.tr;
            // Needs move.tr, which it may read for the starting place, and must come before
            // SetDepth, because it can change start_depth.
            TakeOver(move);
            card.SetDepth(DepthOrder(move.start_depth));
            move.init = true;
        }

        move.curtmmove += dtTime;
        Put(move.tr, Vector2.Lerp(move.from, move.to, Share(move.curtmmove, move.tmmove)));
        if (move.curtmmove <= move.tmmove) return;
        move.tr?.LocalScale = Vector3.One;
        fieldinfo.RemoveView(move);
    }

    // An earlier slide may still run, and the stock may have moved on while this one waited: the card goes from where it is to where it belongs.
    void TakeOver(MoveCardView move)
    {
        // Kept for comparison: if the order said x = 100 and the stock now says 160, the slide is
        // late and starts from where the card stands.
        var planned = move.to;
        (move.to, move.start_depth) = cards.InStock(move.card_id, move.to, move.start_depth);
        var late = move.to != planned;
        // Only slides that have started are stopped; one still waiting hasn't taken the card.
        // Losing tr keeps the old slide from moving the card, and with its clock at tmmove the
        // next step carries it past the end, where Slide removes it.
        foreach (var other in move_card_table.Items)
            if (other != move && other.card_id == move.card_id && other.init)
                (other.tr, other.curtmmove, late) = (null, other.tmmove, true); // ends on its turn
        if (late) move.from = PlaceOf(move.tr);
    }

    bool IsJoiningStock(int card_id) =>
        move_deck_hand_undo_table.Find(card_id) is not null || extra_addmove_table.Find(card_id) is not null
        || add_combo_deck_table.Find(card_id) is not null;

    // Extra cards whirl into the stock from below.
    public void RunExtraCardAddMove()
    {
        foreach (var order in extra_addmove_table.Backwards) AddToStock(order);
    }

    void AddToStock(ExtraAddMoveCardView move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            (move.tr, move.shadow_tr) = (card.tr, card.shadow_tr);
            // Set before the wait is counted, so a waiting card already lies at its start, turned
            // by the full angle.
            Put(move.tr, move.from, ExtraCardAngle);
            Put(move.shadow_tr, move.from, ExtraCardAngle);
            move.shadow_tr?.Active = true;
            card.SetDepth(Scene.InFlight(move.depth * 2)); // closer together than resting cards: there may be many
            card.SetUp(false, matchMgr);
            move.init = true;
        }

        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        // The target is asked for anew on each pass, so the flight bends towards the card's place
        // if the stock shifts meanwhile.
        move.curtmmove += dtTime;
        (move.to, move.depth) = cards.InStock(move.card_id, move.to, move.depth);
        if (move.curtmmove >= move.tmmove)
        {
            // The card is looked up again for the landing. If it is gone, that is logged and the
            // order still ends.
            if (cards.GetCardView(move.card_type, move.card_id) is { } card)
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
        // Height runs ahead of the sideways way: at t = 0.5 the card is halfway across but has
        // done 87.5% of its climb.
        var place = new Vector2(float.Lerp(move.from.X, move.to.X, t), float.Lerp(move.from.Y, move.to.Y, Easing.EaseOutCubic(t)));
        // Most of the turn comes early too: at t = 0.5 about -21 of the -160 degrees are left.
        var angle = ExtraCardAngle * (1f - Easing.EaseOutCirc(t));
        Put(move.tr, place, angle);
        Put(move.shadow_tr, place + ShadowOffset * Hop(t), angle);
    }
}

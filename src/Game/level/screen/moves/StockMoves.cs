/*
 * Moves cards within the stock and brings extra cards into it. Both kinds of order ask
 * TableCards.InStock where the card belongs now, because the stock can change while they wait or
 * fly. Slides give way to flights that are bringing the same card into the stock, and a new slide
 * takes the card over from an earlier one. Finished orders are removed during the backward walk.
 */
using static Motion;

/// <summary>The stock itself: cards move up, make room, come and go.</summary>
public sealed class StockMoves(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float ExtraCardAngle = -160f;

    readonly lPoolInfoView<MoveDeckHandUndoView> moveDeckHandUndoTable = scene.Table<MoveDeckHandUndoView>();
    readonly lPoolInfoView<MoveCardView> moveCardTable = scene.Table<MoveCardView>();
    readonly lPoolInfoView<ExtraAddMoveCardView> extraAddMoveTable = scene.Table<ExtraAddMoveCardView>();
    readonly lPoolInfoView<AddComboDeckCardView> addComboDeckTable = scene.Table<AddComboDeckCardView>();

    public void RunMoveCardTable()
    {
        foreach (var order in moveCardTable.Backwards) Slide(order);
    }

    void Slide(MoveCardView move)
    {
        move.curtmwait += DtTime;
        // Nothing is looked up or borrowed before the wait is over, so an earlier slide keeps the
        // card until then.
        if (move.curtmwait < move.tmwait) return;
        if (!move.init)
        {
            if (IsJoiningStock(move.card_id))
            {
                FieldInfo.RemoveView(move); // its flight ends in the right place
                return;
            }
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            move.Borrow(card.tr);
            // Needs the borrowed transform to read where the card is, and has to come before
            // SetDepth, as it may renew start_depth.
            TakeOver(move);
            card.SetDepth(DepthOrder(move.start_depth));
            move.init = true;
        }

        move.curtmmove += DtTime;
        Put(move.tr, Vector2.Lerp(move.from, move.to, Share(move.curtmmove, move.tmmove)));
        if (move.curtmmove <= move.tmmove) return;
        move.tr?.LocalScale = Vector3.One;
        FieldInfo.RemoveView(move);
    }

    // An earlier slide may still run, and the stock may have moved on while this one waited: the card goes from where it is to where it belongs.
    void TakeOver(MoveCardView move)
    {
        var planned = move.to;
        (move.to, move.start_depth) = cards.InStock(move.card_id, move.to, move.start_depth);
        // If the plan said (100, 0) and the stock now says (130, 0), the planned start is out of
        // date too, and the slide begins at the card's present place.
        var late = move.to != planned;
        // Earlier slides of the card lose its transform and have their clock set to the end. They
        // move nothing more and remove themselves on their next step, so this loop doesn't change
        // the table it walks.
        foreach (var other in moveCardTable.Items)
            if (other != move && other.card_id == move.card_id && other.init)
                (other.tr, other.curtmmove, late) = (null, other.tmmove, true); // ends on its turn
        // Without this the card would jump back to the planned start.
        if (late) move.from = PlaceOf(move.tr);
    }

    /// <summary>
    /// Looks for the card in the three tables whose flights end in the stock.
    /// </summary>
    bool IsJoiningStock(int cardId) =>
        moveDeckHandUndoTable.Find(cardId) is not null || extraAddMoveTable.Find(cardId) is not null
        || addComboDeckTable.Find(cardId) is not null;

    // Extra cards whirl into the stock from below.
    public void RunExtraCardAddMove()
    {
        foreach (var order in extraAddMoveTable.Backwards) AddToStock(order);
    }

    void AddToStock(ExtraAddMoveCardView move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            move.Borrow(card);
            Put(move.tr, move.from, ExtraCardAngle);
            Put(move.shadow_tr, move.from, ExtraCardAngle);
            move.shadow_tr?.Active = true;
            card.SetDepth(Scene.InFlight(move.depth * 2)); // closer together than resting cards: there may be many
            card.SetUp(false, matchMgr);
            move.init = true;
        }

        // The wait comes after the setup: the card lies ready at its start, turned by -160
        // degrees, until its turn comes.
        move.curtmwait += DtTime;
        if (move.curtmwait < move.tmwait) return;
        move.curtmmove += DtTime;
        (move.to, move.depth) = cards.InStock(move.card_id, move.to, move.depth);
        // Place and depth have just been asked for anew, so the card lands where the stock is now,
        // even if it moved during the flight.
        if (move.curtmmove >= move.tmmove)
        {
            // The view is looked up again for the landing. If it is gone the error is logged, and
            // the order is removed all the same, so this happens once.
            if (cards.GetCardView(move.card_type, move.card_id) is { } card)
            {
                card.SetDepth(DepthOrder(move.depth));
                Put(card.tr, move.to, 0f);
                CardWeight.Land(card.tr);
            }
            else App.Log.Error("cant find CardView EmptyMoveView");
            FieldInfo.RemoveView(move);
            return;
        }

        var t = Progress(move.curtmmove, move.tmmove);
        var place = new Vector2(float.Lerp(move.from.X, move.to.X, t), float.Lerp(move.from.Y, move.to.Y, Easing.EaseOutCubic(t)));
        // Most of the way up and most of the turn come early: at t = .5 the card has done half of
        // its way in X but 87.5% in Y, and its angle is down from -160 to about -21 degrees.
        var angle = ExtraCardAngle * (1f - Easing.EaseOutCirc(t));
        Put(move.tr, place, angle);
        Put(move.shadow_tr, place + ShadowOffset * Hop(t), angle);
    }
}

using static Motion;

/// <summary>The hand and the stock as one row: it stands at the height of the panel's buttons, makes room for windows, and leaves at the end.</summary>
public sealed class BottomRow(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float HandDownSeconds = .3f;

    readonly lPoolInfoView<EmptyMoveView> emptyTable = scene.Table<EmptyMoveView>();
    readonly lPoolInfoView<MoveHandView> moveHandTable = scene.Table<MoveHandView>();
    readonly lPoolInfoView<WildCardMoveView> wildMoveHandTable = scene.Table<WildCardMoveView>();
    readonly lPoolInfoView<MoveDeckHandView> moveDeckHandTable = scene.Table<MoveDeckHandView>();
    readonly lPoolInfoView<MoveDeckHandUndoView> moveDeckHandUndoTable = scene.Table<MoveDeckHandUndoView>();
    readonly lPoolInfoView<MoveDestroyCardToHandView> moveDestroyCardToHandUndoTable = scene.Table<MoveDestroyCardToHandView>();
    readonly lPoolInfoView<MoveCardView> moveCardTable = scene.Table<MoveCardView>();
    readonly lPoolInfoView<MoveHandDeckUpDown> moveHandDeckTable = scene.Table<MoveHandDeckUpDown>();
    readonly lPoolInfoView<ExtraAddMoveCardView> extraAddMoveTable = scene.Table<ExtraAddMoveCardView>();
    readonly lPoolInfoView<CorrectBottomView> correctBottomTable = scene.Table<CorrectBottomView>();
    bool hasLeft; // the level is over, and no new window size brings the row back

    /// <summary>Lays the hand and the stock at the height of the panel's buttons.</summary>
    public void RunCorrectBottom()
    {
        if (correctBottomTable.Count == 0 || IsRowMoving()) return;
        FieldInfo.ClearViewTable<CorrectBottomView>();
        var y = FieldInfo.handY = GetBottomAnchorY();
        foreach (var card in FieldInfo.cardArr.Items)
        {
            if (!IsRowCard(card)) continue;
            FieldInfo.SetCorrectCardPos(card.card_id, card.x, y);
            if (cards.GetCardView(card.card_id) is { } view) MoveToRow(view, new(card.x, y));
            // after a win the stock leaves card by card
            else if (!FieldInfo.IsGameComplete()) App.Log.Error("cant find CardView EmptyMoveView");
        }
    }

    static bool IsRowCard(Cell card) => card.inHand || card.place is StartCardPlace.hand or StartCardPlace.add_deck;

    /// <summary>In field units: the panel keeps a place for the cards beside its buttons.</summary>
    float GetBottomAnchorY() =>
        GameConsole is { HasBody: true } console ? Scene.FieldTr.ToLocal(console.GetWildWorldStaticPos()).Y : FieldInfo.GetHandCardPos().Y;

    void MoveToRow(BaseCardView view, Vector2 place)
    {
        (view.init_x, view.init_y) = (place.X, place.Y);
        foreach (var shake in emptyTable.Items)
            if (shake.card_id == view.card_id) (shake.init_x, shake.init_y) = (place.X, place.Y); // where it settles
        Put(view.tr, place);
        if (cards.GetMark(view.card_id) is not { } tip) return;
        if (tip.tr is { } mark) Put(mark, place);
        else App.Log.Error($"RunCorrectBottom->CardTipsView transform is null id={view.card_id}");
    }

    // Brings the field to a new window size, and its bottom row in the next frame, when the panel has followed.
    public void CheckCardPos()
    {
        if (hasLeft || !Scene.IsCameraThere || IsRowMoving()) return;
        if ((App.Screen.Width, App.Screen.Height) == (Gs.scrWidth, Gs.scrHeigth)) return;

        CDebug.Log("screen problem: ViewChildProcessing CheckCardPos");
        (Gs.scrWidth, Gs.scrHeigth) = (App.Screen.Width, App.Screen.Height);
        Scene.SetFieldScalePos();
        GameConsole?.SetWildCardFieldScale();
        FieldInfo.CreateBottomCorrect();
        FieldInfo.EditorCorrectTipsPos();
        matchMgr.CheckEditBackScale();
    }

    /// <summary>Cards on their way to the row land first, or they would lie at its old height.</summary>
    bool IsRowMoving() =>
        moveCardTable.Count + moveDeckHandTable.Count + moveDeckHandUndoTable.Count + moveHandTable.Count + wildMoveHandTable.Count
        + moveDestroyCardToHandUndoTable.Count + extraAddMoveTable.Count + moveHandDeckTable.Count > 0;

    // The whole bottom row leaves the screen or comes back.
    public void RunMoveHandDeckUpDownTable()
    {
        foreach (var order in moveHandDeckTable.Backwards) SlideRow(order);
        if (!FieldInfo.IsRowAway || moveHandDeckTable.Count > 0) return;
        // it stays below, though the window may change and cards that were won still arrive
        foreach (var card in FieldInfo.cardArr.Items)
            if (IsRowCard(card)) PutWithMark(card.card_id, cards.GetCardView(card.card_id)?.tr, new(card.x, card.y - GameFieldInfo.HandDownWay));
    }

    void PutWithMark(int cardId, Node? card, Vector2 place)
    {
        Put(card, place);
        Put(cards.GetMark(cardId)?.tr, place);
    }

    void SlideRow(MoveHandDeckUpDown move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            move.Borrow(card.tr);
            Put(move.tr, move.from);
            move.init = true;
        }

        move.curtmwait += DtTime;
        if (move.curtmwait < move.tmwait) return;
        move.curtmmove += DtTime;
        if (!move.is_down && FieldInfo.GetCard(move.card_id) is { } cell) move.to = new(cell.x, cell.y); // the stock may have moved on
        var over = move.curtmmove > move.tmmove;
        var place = over ? move.to : Vector2.Lerp(move.from, move.to, Easing.EaseInOut(Progress(move.curtmmove, move.tmmove)));
        PutWithMark(move.card_id, move.tr, place);
        cards.GetCardView(move.card_type, move.card_id)?.shadow_tr?.Active = false; // a drawn card may still be on its way
        if (!over) return;
        move.tr?.LocalScale = Vector3.One;
        FieldInfo.RemoveView(move);
    }

    /// <summary>The hand leaves the screen, each card from where it was to lie.</summary>
    public void MoveHandCardDown()
    {
        hasLeft = true;
        var hand = FieldInfo.GetHandArr();
        CDebug.Log($"move hand card down problem: pool={hand.Count}");
        foreach (var card in hand.Items)
        {
            if (cards.GetCardView(card.card_id) is not { } view) CDebug.Log("move hand card down problem: can't get view");
            else if (view.tr is not { } tr) CDebug.Log("move hand card down problem: can't get tr");
            else SlideDown(card.card_id, tr);
        }
    }

    void SlideDown(int cardId, Node tr)
    {
        var from = tr.LocalPosition;
        if (moveHandTable.Find(cardId) is { } move)
        {
            from = new(move.field_to_pos, 0f);
            FieldInfo.RemoveView(move);
        }
        tweenMgr.Move(tr, from, from - new Vector3(0f, GameFieldInfo.HandDownWay, 0f), HandDownSeconds, checkObj: true).SetEase(Easing.Ease.EaseInOut);
    }
}

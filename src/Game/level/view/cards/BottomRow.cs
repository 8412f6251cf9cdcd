using static Motion;

/// <summary>The hand and the stock as one row: it stands at the height of the panel's buttons, makes room for windows, and leaves at the end.</summary>
public sealed class BottomRow(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    const float HandDownWay = 500f, HandDownSeconds = .3f;

    readonly lPoolInfoView<CardView> card_table = scene.Table<CardView>();
    readonly lPoolInfoView<EmptyMoveView> empty_table = scene.Table<EmptyMoveView>();
    readonly lPoolInfoView<MoveHandView> move_hand_table = scene.Table<MoveHandView>();
    readonly lPoolInfoView<WildCardMoveView> wild_move_hand_table = scene.Table<WildCardMoveView>();
    readonly lPoolInfoView<MoveDeckHandView> move_deck_hand_table = scene.Table<MoveDeckHandView>();
    readonly lPoolInfoView<MoveDeckHandUndoView> move_deck_hand_undo_table = scene.Table<MoveDeckHandUndoView>();
    readonly lPoolInfoView<MoveDestroyCardToHandView> move_destroy_card_to_hand_undo_table = scene.Table<MoveDestroyCardToHandView>();
    readonly lPoolInfoView<MoveCardView> move_card_table = scene.Table<MoveCardView>();
    readonly lPoolInfoView<MoveHandDeckUpDown> move_hand_deck_table = scene.Table<MoveHandDeckUpDown>();
    readonly lPoolInfoView<ExtraAddMoveCardView> extra_addmove_table = scene.Table<ExtraAddMoveCardView>();
    readonly lPoolInfoView<CorrectBottomView> correct_bottom_table = scene.Table<CorrectBottomView>();

    /// <summary>Lays the hand and the stock at the height of the panel's buttons.</summary>
    public void RunCorrectBottom()
    {
        if (correct_bottom_table.Count == 0) return;
        var y = fieldinfo.hand_y = GetBottomAnchorY();
        // as the row is now: cards may have come or left since it was asked to move
        foreach (var card in fieldinfo.cardarr.Items)
            if (GameFieldInfo.IsRowCard(card)) Correct(card, y);
        fieldinfo.ClearViewTable<CorrectBottomView>();
    }

    void Correct(Cell card, float y)
    {
        fieldinfo.SetCorrectCardPos(card.card_id, card.x, y);
        if (cards.GetCardView(card.card_id) is { } view) MoveToRow(view, card.x, y);
        // after a win the stock leaves card by card
        else if (!fieldinfo.IsGameComplete()) App.Log.Error("cant find CardView EmptyMoveView");
    }

    /// <summary>In field units: the panel keeps a place for the cards beside its buttons.</summary>
    float GetBottomAnchorY() =>
        game_console is { HasBody: true } console ? Scene.fieldtr.ToLocal(console.GetWildWorldStaticPos()).Y : fieldinfo.GetHandCardPos().Y;

    void MoveToRow(BaseCardView view, float x, float y)
    {
        (view.init_x, view.init_y) = (x, y);
        foreach (var shake in empty_table.Items)
            if (shake.card_id == view.card_id) (shake.init_x, shake.init_y) = (x, y); // where it settles
        if (!IsLandingAt(view.card_id, new(x, y)) && view.tr is { } card) card.LocalPosition = new(x, y, 0f);
        if (cards.GetMark(view.card_id) is not { } tip) return;
        if (tip.tr is { } mark) mark.LocalPosition = new(x, y, 0f);
        else App.Log.Error($"RunCorrectBottom->CardTipsView transform is null id={view.card_id}");
    }

    /// <summary>Leads a card that flies to the row to its new place.</summary>
    bool IsLandingAt(int card_id, Vector2 place)
    {
        if (move_hand_table.Find(card_id) is { } played) played.field_to_pos = place;
        else if (wild_move_hand_table.Find(card_id) is { } dropped) dropped.hand_pos = place;
        else if (move_deck_hand_table.Find(card_id) is { } drawn) drawn.field_to_pos = drawn.view_to_pos = place;
        else if (move_deck_hand_undo_table.Find(card_id) is { } returned) returned.field_to_pos = returned.view_to_pos = place;
        else if (move_destroy_card_to_hand_undo_table.Find(card_id) is { } restored) restored.to = place;
        else if (move_card_table.Find(card_id) is { } slid) slid.to = place;
        else if (extra_addmove_table.Find(card_id) is { } added) added.to = place;
        else return false;
        return true;
    }

    // Brings the field and its bottom row to a new window size. Cards on their way to the row land first, or they would lie at its old height.
    public void CheckCardPos()
    {
        if (!Scene.IsCameraThere || IsRowMoving()) return;
        if ((App.Screen.Width, App.Screen.Height) == (gs.scrWidth, gs.scrHeigth)) return;

        CDebug.Log("screen problem: ViewChildProcessing CheckCardPos");
        var any = false;
        foreach (var card in card_table.Items)
        {
            if (!card.active || !card.init) continue;
            any = true;
            if (card.init_place != StartCardPlace.field) card.tr?.LocalPosition = new(card.init_x, card.init_y, 0f);
        }
        if (any)
        {
            (gs.scrWidth, gs.scrHeigth) = (App.Screen.Width, App.Screen.Height);
            game_console?.SetWildCardFieldScale();
            fieldinfo.CreateBottomCorrect();
            fieldinfo.EditorCorrectTipsPos();
            matchMgr.CheckEditBackScale();
        }
        Scene.SetFieldScalePos();
    }

    bool IsRowMoving() =>
        move_card_table.Count + move_deck_hand_table.Count + move_deck_hand_undo_table.Count + move_hand_table.Count + wild_move_hand_table.Count
        + move_destroy_card_to_hand_undo_table.Count + extra_addmove_table.Count + move_hand_deck_table.Count > 0;

    // The whole bottom row leaves the screen or comes back.
    public void RunMoveHandDeckUpDownTable()
    {
        foreach (var order in move_hand_deck_table.Backwards) SlideRow(order);
    }

    void SlideRow(MoveHandDeckUpDown move)
    {
        if (!move.init)
        {
            if (!cards.TryCard(move, cards.GetCardView(move.card_type, move.card_id), out var card)) return;
            move.tr = card.tr;
            Put(move.tr, move.from);
            move.init = true;
        }

        move.curtmwait += dtTime;
        if (move.curtmwait < move.tmwait) return;
        move.curtmmove += dtTime;
        if (!move.is_down && fieldinfo.GetCard(move.card_id) is { } cell) move.to = new(cell.x, cell.y); // the row may have moved on
        var over = move.curtmmove > move.tmmove;
        var place = over ? move.to : Vector2.Lerp(move.from, move.to, Easing.EaseInOut(Progress(move.curtmmove, move.tmmove)));
        Put(move.tr, place);
        Put(cards.GetMark(move.card_id)?.tr, place);
        cards.GetCardView(move.card_type, move.card_id)?.shadow_tr?.Active = false; // a drawn card may still be on its way
        if (!over) return;
        move.tr?.LocalScale = Vector3.One;
        fieldinfo.RemoveView(move);
    }

    /// <summary>The hand leaves the screen, each card from where it was to lie.</summary>
    public void MoveHandCardDown()
    {
        var hand = fieldinfo.GetHandArr();
        CDebug.Log($"move hand card down problem: pool={hand.Count}");
        foreach (var card in hand.Items)
        {
            if (cards.GetCardView(card.card_id) is not { } view) CDebug.Log("move hand card down problem: can't get view");
            else if (view.tr is not { } tr) CDebug.Log("move hand card down problem: can't get tr");
            else SlideDown(card.card_id, tr);
        }
    }

    void SlideDown(int card_id, Node tr)
    {
        var from = tr.LocalPosition;
        if (move_hand_table.Find(card_id) is { } move)
        {
            from = new(move.field_to_pos, 0f);
            fieldinfo.RemoveView(move);
        }
        tweenMgr.Move(tr, from, from - new Vector3(0f, HandDownWay, 0f), HandDownSeconds, checkobj: true).SetEase(Easing.Ease.EaseInOut);
    }
}

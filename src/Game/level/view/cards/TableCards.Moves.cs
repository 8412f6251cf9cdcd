/// <summary>What every order that moves a card asks first.</summary>
public sealed partial class TableCards
{
    readonly lPoolInfoView<EmptyMoveView> empty_table = scene.Table<EmptyMoveView>();
    readonly lPoolInfoView<UndoCardEmptyMove> undo_empty_table = scene.Table<UndoCardEmptyMove>();
    readonly lPoolInfoView<MoveHandView> move_hand_table = scene.Table<MoveHandView>();
    readonly lPoolInfoView<WildCardMoveView> wild_move_hand_table = scene.Table<WildCardMoveView>();
    readonly lPoolInfoView<MoveHandUndoView> move_hand_undo_table = scene.Table<MoveHandUndoView>();
    readonly lPoolInfoView<MoveDeckHandView> move_deck_hand_table = scene.Table<MoveDeckHandView>();
    readonly lPoolInfoView<MoveIceBreakCard> move_ice_break_table = scene.Table<MoveIceBreakCard>();
    readonly lPoolInfoView<MoveSuitIceBreakCard> move_suit_ice_break_table = scene.Table<MoveSuitIceBreakCard>();
    readonly lPoolInfoView<MoveColorIceBreakCard> move_color_ice_break_table = scene.Table<MoveColorIceBreakCard>();

    /// <summary>The standing order of a moving card. Without one the move has nothing to carry, and ends.</summary>
    public bool TryCard<T>(T record, BaseCardView? found, [NotNullWhen(true)] out BaseCardView? card, string error = "cant find CardView EmptyMoveView")
        where T : BaseView, new()
    {
        card = found is { init: true } ? found : null;
        if (card is not null) return true;
        App.Log.Error(error);
        fieldinfo.RemoveView(record);
        return false;
    }

    /// <summary>
    /// A card that sets off drops whatever it was still doing. Players are quicker than cards: they take a move back before it has landed,
    /// and play a card that is still shaking its head.
    /// </summary>
    public void EndOtherMoves<T>(T move) where T : MoveView
    {
        EndShakes(move.card_id);
        End<MoveHandView>();
        End<MoveHandUndoView>();
        End<MoveDeckHandView>();
        End<MoveDeckHandUndoView>();
        End<MoveCardView>();
        End<MoveHandDeckUpDown>();

        void End<TOther>() where TOther : MoveView, new()
        {
            if (move is not TOther) fieldinfo.RemoveView<TOther>(move.card_id);
        }
    }

    /// <summary>Between field, stock and hand. In a lesson such a card has a light of its own.</summary>
    public bool IsFlying(int card_id) =>
        move_hand_table.Find(card_id) is not null || move_deck_hand_table.Find(card_id) is not null
        || move_hand_undo_table.Find(card_id) is not null || wild_move_hand_table.Find(card_id) is not null
        || move_ice_break_table.Find(card_id) is not null || move_suit_ice_break_table.Find(card_id) is not null
        || move_color_ice_break_table.Find(card_id) is not null;

    /// <summary>Brings a card to rest at once, with all that lies on it.</summary>
    void EndShakes(int card_id)
    {
        while (empty_table.Find(card_id) is { } shake)
        {
            if (shake.init) SetCardPose(shake.tr, card_id, shake.init_angle, Vector3.One);
            shake.shade_tr?.Active = false;
            fieldinfo.RemoveView(shake);
        }
        while (undo_empty_table.Find(card_id) is { } swing)
        {
            if (swing.init) SetCardPose(swing.tr, card_id, swing.init_angle, Vector3.One);
            fieldinfo.RemoveView(swing);
        }
    }

    /// <summary>Where a card of the stock belongs by now: players draw and take back while others are still on their way.</summary>
    public (Vector2 Place, int Depth) InStock(int card_id, Vector2 place, int depth) =>
        fieldinfo.GetCard(card_id) is { } card && fieldinfo.IsDeckCard(card) ? (new(card.x, card.y), card.depth) : (place, depth);

    /// <summary>Takes a card off the field that now shows itself in large. One that an undo has brought back in the meantime stays.</summary>
    public void ClearShownCard(int field_card_id)
    {
        if (field_card_id >= 0 && fieldinfo.GetCard(field_card_id) is null) fieldinfo.ClearViews(field_card_id);
    }
}

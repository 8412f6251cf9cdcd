using static Motion;

/// <summary>What all orders that move a card have in common.</summary>
public sealed partial class TableCards
{
    readonly lPoolInfoView<EmptyMoveView> emptyTable = scene.Table<EmptyMoveView>();
    readonly lPoolInfoView<UndoCardEmptyMove> undoEmptyTable = scene.Table<UndoCardEmptyMove>();
    readonly lPoolInfoView<MoveHandView> moveHandTable = scene.Table<MoveHandView>();
    readonly lPoolInfoView<WildCardMoveView> wildMoveHandTable = scene.Table<WildCardMoveView>();
    readonly lPoolInfoView<MoveHandUndoView> moveHandUndoTable = scene.Table<MoveHandUndoView>();
    readonly lPoolInfoView<MoveDeckHandView> moveDeckHandTable = scene.Table<MoveDeckHandView>();
    readonly lPoolInfoView<MoveIceBreakCard> moveIceBreakTable = scene.Table<MoveIceBreakCard>();
    readonly lPoolInfoView<MoveSuitIceBreakCard> moveSuitIceBreakTable = scene.Table<MoveSuitIceBreakCard>();
    readonly lPoolInfoView<MoveColorIceBreakCard> moveColorIceBreakTable = scene.Table<MoveColorIceBreakCard>();

    /// <summary>The standing order of a moving card. Without one the move has nothing to carry, and ends.</summary>
    public bool TryCard<T>(T record, BaseCardView? found, [NotNullWhen(true)] out BaseCardView? card, string error = "cant find CardView EmptyMoveView")
        where T : BaseView, new()
    {
        card = found is { init: true } ? found : null;
        if (card is not null) return true;
        App.Log.Error(error);
        fieldInfo.RemoveView(record);
        return false;
    }

    /// <summary>
    /// A card that starts to move ends whatever it was still doing: a move may be taken back before its card has landed, and a card may be
    /// played while it still shakes.
    /// </summary>
    public void EndOtherMoves<T>(T move) where T : MoveView
    {
        EndShakes(move.card_id);
        End<MoveHandView>();
        End<MoveHandUndoView>();
        End<WildCardMoveView>();
        End<MoveDeckHandView>();
        End<MoveDeckHandUndoView>();
        End<MoveCardView>();
        End<MoveHandDeckUpDown>();
        End<MoveDestroyCardToHandView>();

        void End<TOther>() where TOther : MoveView, new()
        {
            if (move is not TOther) fieldInfo.RemoveView<TOther>(move.card_id);
        }
    }

    /// <summary>Between field, stock and hand. Such a card is drawn above a lesson's dark plane anyway.</summary>
    public bool IsFlying(int cardId) =>
        moveHandTable.Find(cardId) is not null || moveDeckHandTable.Find(cardId) is not null
        || moveHandUndoTable.Find(cardId) is not null || wildMoveHandTable.Find(cardId) is not null
        || moveIceBreakTable.Find(cardId) is not null || moveSuitIceBreakTable.Find(cardId) is not null
        || moveColorIceBreakTable.Find(cardId) is not null;

    /// <summary>Moves a flying card on. It turns in the last part of its way.</summary>
    /// <param name="turn">A full turn, in degrees.</param>
    public void FlyAndTurn(TurningCardView move, float turn)
    {
        var (from, to, t) = (move.from_pos, move.field_to_pos, Progress(move.curtmmove, move.tmmove));
        var angle = move.tr?.LocalAngle ?? 0f;
        if (move.curtmmove >= move.tmmove - move.tmrotate)
        {
            move.curtmrotate += scene.DtTime;
            angle = TurnInto(move.card_angle, turn, Share(move.curtmrotate, move.tmrotate));
        }
        var place = new Vector2(float.Lerp(from.X, to.X, t), float.Lerp(from.Y, to.Y, Easing.EaseOutBack(t)));
        Put(move.tr, place, angle);
        CardWeight.Lean(move.tr, to - from, t);
        Put(move.shadow_tr, place + ShadowOffset * (1f - t), angle);
    }

    /// <summary>Brings a card to rest at once, with all that lies on it.</summary>
    void EndShakes(int cardId)
    {
        while (emptyTable.Find(cardId) is { } shake)
        {
            if (shake.init) SetCardPose(shake.tr, cardId, shake.init_angle, Vector3.One);
            shake.shade_tr?.Active = false;
            fieldInfo.RemoveView(shake);
        }
        while (undoEmptyTable.Find(cardId) is { } swing)
        {
            if (swing.init) SetCardPose(swing.tr, cardId, swing.init_angle, Vector3.One);
            fieldInfo.RemoveView(swing);
        }
    }

    /// <summary>Where a card of the stock belongs by now: more may have been drawn or taken back since it set off.</summary>
    public (Vector2 Place, int Depth) InStock(int cardId, Vector2 place, int depth) =>
        fieldInfo.GetCard(cardId) is { } card && fieldInfo.IsDeckCard(card) ? (new(card.x, card.y), card.depth) : (place, depth);

    /// <summary>Removes a card from the field that is now shown large. One that an undo has brought back in the meantime stays.</summary>
    public void ClearShownCard(int fieldCardId)
    {
        if (fieldCardId >= 0 && fieldInfo.GetCard(fieldCardId) is null) fieldInfo.ClearViews(fieldCardId);
    }
}

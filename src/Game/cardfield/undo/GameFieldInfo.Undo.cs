// Takes back the last move, with everything that it caused but the coins.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Moves up to the floor are final. With the floor at 4 and the index at 6, moves 6 and 5 can
    /// be taken back, then no more.
    /// </summary>
    bool IsUndoLeft => user_move_index > undo_floor;

    /// <summary>Is there a card on the hand that could go back?</summary>
    public bool IsCardUndoExists() => hand_card_arr.Count > 1;

    /// <summary>
    /// Looks only at the notes of the current move, the one that the next undo would take back.
    /// </summary>
    public bool IsLastMoveDestroyFromHandExists()
    {
        foreach (var act in AddUndoTable<UserActCardInfo>().Items)
            if (act.move_index == user_move_index && act.act_type == CardActType.destroy_from_hand) return true;
        return false;
    }

    /// <summary>Bought cards and wild cards stay: what lies before them can't be taken back any more.</summary>
    public void DisableGameUndo()
    {
        // Raising the floor to the current move makes IsUndoLeft false until another move is made.
        // The notes stay in their tables but are out of reach.
        undo_floor = user_move_index;
        EnableBoosterView(PlayerItemType.undo, false);
    }

    /// <summary>
    /// Takes back one move. Each step finds its notes by user_move_index, so the index may go down
    /// only after the last of them; lowered earlier, the remaining steps would work on the move
    /// before.
    /// </summary>
    public void CardPlayUndo()
    {
        if (!IsUndoLeft) return;

        // Counted before any step, to tell afterwards whether the stock went from empty to filled
        // or the other way. Extra cards are offered only for an empty stock.
        var deck = GetDeckCardCount();
        UndoDestroyCardInfo();
        UndoCardInfo();
        UndoModInfo();
        UndoComboPointInfo();
        UndoPlusCardInfo();
        UndoWildCardInfo();
        UndoCoins();
        UndoStar();
        UndoChips();
        UndoUserChainCount();
        UndoUserChainPaln();
        user_move_index--;

        if (!undo_tips_enabled_infinity) undo_tips_enabled = false;
        var left = GetDeckCardCount();
        // For example, the last stock card was drawn and now lies in the stock again: 0 before, 1
        // after, so the offer goes away.
        if (deck == 0 && left > 0) EnableBoosterView(PlayerItemType.extra, false);
        if (deck > 0 && left == 0 && !IsPlusCardShow()) EnableBoosterView(PlayerItemType.extra, true); // the move had won all of them
        if (IsUndoLeft) UpdateBoosterLabel(PlayerItemType.undo);
        else EnableBoosterView(PlayerItemType.undo, false);

        // The loss count is passed on before it is set to 0; the other way round the view would
        // get nothing.
        AddView<UndoAnalyticView>(-1).lose_card = user_card_lose;
        user_card_lose = 0;
        ClearViewTable<WildCardComboMove>();
    }

    /// <summary>Cards that left the game come back first: the other steps need them.</summary>
    void UndoDestroyCardInfo()
    {
        var table = AddUndoTable<UserActCardInfo>();
        if (table.Count == 0) LogTrace?.Invoke("undo error: card arr info is empty");
        // Goes backwards because notes are removed on the way, and because the latest change has
        // to be undone first. All undo steps here walk their tables like this.
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            if (act.act_type == CardActType.destroy_from_hand) BringBackToHand(act);
            else if (act.act_type != CardActType.destroy_from_field || !BringBackToField(act)) continue;
            table.RemoveItem(i);
        }
    }

    /// <summary>
    /// The card had left cardarr, so a new one is made under the old id, with rank, suit and place
    /// from the note. Old views of that id go first, or they would act on the new card.
    /// </summary>
    void BringBackToHand(UserActCardInfo act)
    {
        var hand = GetHandCardPos();
        ClearViews(act.card_id); // the spent card may still be on its way to the lock
        var card = AddCard(act.card_id, hand.X, hand.Y, 0);
        card.card = act.card_type;
        card.suit = act.suit_type;
        card.place = act.card_place;
        card.is_up = card.is_open = true;
        PutOnHand(card);
        // Asked for only once the card is on the hand, since it is the depth of a hand card.
        card.depth = GetCardHandDepth(card);
        PrepareViews(card);
        MoveDestroyCardToHandUndo(card, 0.35f);
        // The card is back, but with no stock left and cards still on the field the player may
        // need the extra cards again. A running plus card show is about to fill the stock, so then
        // there is no offer.
        if (GetTopDeckCard() == null && IsGameFieldCardExists() && !IsPlusCardShow()) EnableBoosterView(PlayerItemType.extra, true);
    }

    bool BringBackToField(UserActCardInfo act)
    {
        // Place, angle and depth come from the level record, as the note doesn't hold them.
        // Without an entry there is nowhere to put the card, and false tells the caller to keep
        // the note.
        if (GetLevelCard(act.card_id) is not { } data)
        {
            LogTrace?.Invoke($"undo error: can't find original data id={act.card_id}");
            return false;
        }
        ClearViews(act.card_id);
        var card = cardarr.AddItem();
        SetCardData(card, data);
        // The note wins over the level here: rank and suit may have changed in play since the card
        // was laid out.
        card.card = act.card_type;
        card.suit = act.suit_type;
        card.is_up = card.is_open = true;
        PrepareViews(card);
        MoveDestroyCardBackOnUndo(card, 0.25f);
        return true;
    }

    /// <summary>
    /// The record isn't changed by play, so it still knows where a field card lay before it moved
    /// to the hand.
    /// </summary>
    CellData? GetLevelCard(int id) => originaldata == null ? null : Array.Find(originaldata.carr, card => card.id == id);

    /// <summary>
    /// Runs after UndoDestroyCardInfo, so a card that was destroyed in this move can be found
    /// again. A note whose card is missing is removed all the same, or it would stay behind after
    /// its move is gone.
    /// </summary>
    void UndoCardInfo()
    {
        var table = AddUndoTable<UserActCardInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            if (GetCard(act.card_id) is { } card)
            {
                if (act.act_type == CardActType.face_up) TurnDown(card, act);
                else if (act.act_type == CardActType.to_hand && card.in_hand) TakeBack(card, act);
            }
            table.RemoveItem(i);
        }
    }

    void TurnDown(Cell card, UserActCardInfo act)
    {
        card.is_up = act.is_up;
        // Cards that count as face-up by rule get the state but no turning show.
        if (!CardRules.IsFaceUpCard(card.card, card.changer)) CreateCardChangeDownView(card, 0.15f);
    }

    /// <summary>
    /// A stock card goes back face down to the stock, a field card to its place in the level. The
    /// field count is set to the noted value instead of being counted again.
    /// </summary>
    void TakeBack(Cell card, UserActCardInfo act)
    {
        user_total_field_card_count = act.user_total_field_card_count;
        if (card.place == StartCardPlace.add_deck)
        {
            card.is_up = false;
            MoveDeckCardToHandUndo(card, 0.35f);
            MoveCardDeckQueryBack();
            LeaveHand(card);
            return;
        }

        // The card may still be flying to the hand. That move and the points it set off are
        // stopped before the way back starts.
        RemoveView<MoveHandView>(card.card_id);
        ClearViewTable<ComboPointView>();
        ClearViewTable<FlyComboSuitView>();
        // Kept before MoveTo, which puts the card at its final place at once. The show needs to
        // know where it comes from.
        var from = new Vector2(card.x, card.y);
        if (GetLevelCard(card.card_id) is { } data)
        {
            card.angle = data.a;
            card.depth = data.d;
            MoveTo(card, new(data.x, data.y));
        }
        MoveCardToHandUndo(card, from, 0.35f);
        LeaveHand(card);
    }

    /// <summary>A card that has come back from a lock may lie above the one that leaves.</summary>
    void LeaveHand(Cell card)
    {
        TakeFromHand(card);
        // In the hand a card's depth equals its index. If depths 0, 1 and 3 are left, the last
        // becomes 2; only cards that change have their view updated.
        for (var i = 0; i < hand_card_arr.Count; i++)
        {
            var left = hand_card_arr.Items[i];
            if (left.depth == i) continue;
            left.depth = i;
            ViewCardDepth(left);
        }
    }

    void UndoPlusCardInfo()
    {
        var table = AddUndoTable<UserActPlusCardInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            LogTrace?.Invoke($"plus card problem: undo id={act.combo_id}");
            RemoveView<ShowPlusCardView>(act.combo_id);
            // The note lists all cards this plus card has made. Each leaves the stock, and then
            // the stock closes up.
            foreach (var id in act.create_card_id_arr) RemoveFromDeck(id);
            table.RemoveItem(i);
            MoveDeckAfterUndo();
        }
    }

    void UndoWildCardInfo()
    {
        var table = AddUndoTable<UserActPlusWildCardInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            RemoveView<ShowWildCardView>(act.create_card_id);
            RemoveFromDeck(act.create_card_id);
            table.RemoveItem(i);
            MoveDeckAfterUndo();
        }
    }

    void RemoveFromDeck(int card_id)
    {
        // a plus card whose show hasn't reached the stock yet has brought nothing
        if (GetCard(card_id) is not { } card) return;
        RemoveView<AddComboDeckCardView>(card_id);
        // The show needs the card, so it is set up before RemoveCard takes the card out of the
        // game.
        MoveDestroyCardFromDeckOnUndo(card, 0.35f);
        RemoveCard(card_id);
    }

    /// <summary>Coins that a move has paid stay paid.</summary>
    void UndoCoins()
    {
        var table = AddUndoTable<UserActCoinsInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
            if (table.Items[i].move_index == user_move_index) table.RemoveItem(i);
    }

    void UndoStar()
    {
        var table = AddUndoTable<UserActStarInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            // The count is lowered first, so the view below starts from the new value. A chain
            // show still running would tell the old one.
            ChangeUserStarCount(-act.star_count);
            ClearViewTable<ConsoleStarChainView>();
            CreateConsoleUndoStarView(user_star_count, 0);
            table.RemoveItem(i);
        }
    }

    void UndoChips()
    {
        var table = AddUndoTable<UserActChipsInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            if (act.count > user_chips_count) LogTrace?.Invoke("undo problem: user_chips_count < 0");
            // Never takes more than there is: with 5 noted and 3 left, 3 go and the count ends at
            // 0.
            ChangeUserChipsCount(-Math.Min(act.count, user_chips_count));
            CreateConsoleChipsUndoViewWnd(user_chips_count, 0);
            // Drawn only if the card is still there, 20 inside its edges on both axes. The count
            // has been corrected either way.
            if (GetCard(act.card_id) is { } card) CreateComboChipsUndoWnd(card, card_width_half - 20, 20 - card_heigth_half, 0);
            CreateConsoleChest(0.1f);
            table.RemoveItem(i);
        }
    }

    void UndoUserChainCount()
    {
        var table = AddUndoTable<UserActChainCountInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            // Noted values are written back as they are. Should a move have left several notes,
            // the earliest is applied last and wins, which is the state before the move.
            user_chain_count = act.user_chain_count;
            user_real_chain_count = act.user_real_chain_count;
            table.RemoveItem(i);
        }
    }

    /// <summary>The plan gets its entry back, though at its end: the same run won't come again at once.</summary>
    void UndoUserChainPaln() // sic: given name
    {
        var table = AddUndoTable<UserActChainCardCountInfo>();
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var act = table.Items[i];
            if (act.move_index != user_move_index) continue;
            used_deck_card_count = act.used_deck_card_count;
            user_chain_card_count = act.user_chain_card_count;
            if (act.chain_length >= 0) chain_length.AddItem(act.chain_length);
            // The part of a run that was never played had been counted as lost. For a run of 5
            // with 2 played that is 3, so a lost count of 4 goes back to 1. A negative length adds
            // nothing to the plan and gives 0 here.
            var lost = Math.Max(0, act.chain_length - act.user_chain_card_count);
            lost_user_chain_card_count = Math.Max(0, lost_user_chain_card_count - lost);
            table.RemoveItem(i);
        }
    }

    public void EditorUndo()
    {
        LogTrace?.Invoke($"editor undo problem: undo selected_change_save_index={selected_change_save_index} data_change_save_array.Count={data_change_save_array.Count}");
        StepEditor(-1, FieldMode.undo);
    }

    public void EditorRedo()
    {
        LogTrace?.Invoke($"editor undo-redo: redo selected_change_save_index={selected_change_save_index} data_change_save_array.Count={data_change_save_array.Count}");
        StepEditor(1, FieldMode.redo);
    }

    /// <summary>
    /// Both ends of the history are limits: a step beyond the first or last state does nothing. The
    /// mode passed on keeps Init from clearing the list that the next step reads.
    /// </summary>
    void StepEditor(int step, FieldMode mode)
    {
        var index = selected_change_save_index + step;
        if (index < 0 || index >= data_change_save_array.Count) return;
        selected_change_save_index = index;
        CreateField(data_change_save_array[index], mode);
    }
}

// Takes back the last move, with everything that it caused but the coins.
public sealed partial class GameFieldInfo
{
    /// <summary>Is there a card on the hand that could go back?</summary>
    public bool IsCardUndoExists() => handCardArr.Count > 1;

    /// <summary>
    /// Looks for a note of a spent hand card, the kind that BringBackToHand answers.
    /// </summary>
    public bool IsLastMoveDestroyFromHandExists() => undo.Exists<UserActCardInfo>(act => act.act_type == CardActType.destroy_from_hand);

    /// <summary>Bought cards and wild cards stay, so earlier moves can't be taken back any more.</summary>
    public void DisableGameUndo()
    {
        undo.Bar();
        EnableBoosterView(PlayerItemType.undo, false);
    }

    /// <summary>
    /// Each TakeBack hands the notes of one kind to its handler. Card notes go through twice: the
    /// first pass rebuilds cards that left the game, the second turns cards down or takes them off
    /// the hand. Modifiers, combos and chips follow because their handlers look cards up by id and
    /// would miss one that isn't back yet.
    /// </summary>
    public void CardPlayUndo()
    {
        if (!undo.IsUndoLeft) return;

        if (!undo.Exists<UserActCardInfo>(static _ => true)) LogTrace?.Invoke("undo error: card arr info is empty");
        undo.TakeBack<UserActCardInfo>(UndoDestroyCardInfo); // first: the other steps need the cards that left the game
        undo.TakeBack<UserActCardInfo>(UndoCardInfo);
        undo.TakeBack<UserActModInfo>(UndoModInfo);
        undo.TakeBack<UserActComboInfo>(UndoComboPointInfo);
        undo.TakeBack<UserActPlusCardInfo>(UndoPlusCardInfo);
        undo.TakeBack<UserActPlusWildCardInfo>(UndoWildCardInfo);
        undo.TakeBack<UserActStarInfo>(UndoStar);
        undo.TakeBack<UserActChipsInfo>(UndoChips);
        undo.TakeBack<UserActChainCountInfo>(UndoUserChainCount);
        undo.TakeBack<UserActChainCardCountInfo>(UndoUserChainPlan);
        // Closes the move before UpdateBoostersAfterUndo asks IsUndoLeft whether another one can
        // be taken back.
        undo.EndTakeBack();
        UpdateBoostersAfterUndo();

        // The analytic view must get the value before the next line sets it to 0.
        AddView<UndoAnalyticView>(-1).lose_card = userCardLose;
        userCardLose = 0;
        ClearViewTable<WildCardComboMove>();
    }

    /// <summary>
    /// The move may have put a card back in the stock or taken plus cards out of it, so the extra
    /// booster is judged anew: it is on when the stock is empty and no plus card is being shown.
    /// The undo booster gets a new label while moves are left, and is switched off after the last.
    /// </summary>
    void UpdateBoostersAfterUndo()
    {
        tips.EndUndoTip();
        EnableBoosterView(PlayerItemType.extra, GetTopDeckCard() is null && !IsPlusCardShow());
        if (undo.IsUndoLeft) UpdateBoosterLabel(PlayerItemType.undo);
        else EnableBoosterView(PlayerItemType.undo, false);
    }

    /// <summary>
    /// True means that the card is back in the game. Notes of other kinds give false and are left
    /// for UndoCardInfo.
    /// </summary>
    bool UndoDestroyCardInfo(UserActCardInfo act)
    {
        if (act.act_type == CardActType.destroy_from_field) return BringBackToField(act);
        if (act.act_type != CardActType.destroy_from_hand) return false;

        BringBackToHand(act);
        return true;
    }

    /// <summary>
    /// The spent card no longer exists, so a new one is made under the old id, with rank, suit and
    /// place from the note. It is put on the hand before its depth is worked out and its views are
    /// prepared.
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
        card.depth = GetCardHandDepth(card);
        PrepareViews(card);
        MoveDestroyCardToHandUndo(card, .35f);
    }

    /// <summary>
    /// The level's data gives the card its place on the field, and the note gives what it was when
    /// it left. A card that the level doesn't list can't be rebuilt, which is logged and answered
    /// with false.
    /// </summary>
    bool BringBackToField(UserActCardInfo act)
    {
        if (GetLevelCard(act.card_id) is not { } data)
        {
            LogTrace?.Invoke($"undo error: can't find original data id={act.card_id}");
            return false;
        }
        ClearViews(act.card_id);
        var card = cardArr.AddItem();
        SetCardData(card, data);
        // Rank and suit must come after SetCardData, so that the values from the note win over
        // those of the level.
        card.card = act.card_type;
        card.suit = act.suit_type;
        card.is_up = card.is_open = true;
        PrepareViews(card);
        MoveDestroyCardBackOnUndo(card, .25f);
        return true;
    }

    /// <summary>
    /// Null when no level data is there or the id isn't in it, so callers must test the result.
    /// </summary>
    CellData? GetLevelCard(int id) => originalData is null ? null : Array.Find(originalData.carr, card => card.id == id);

    void UndoCardInfo(UserActCardInfo act)
    {
        if (GetCard(act.card_id) is not { } card) return;
        // A card that is no longer on the hand is left alone, and so are destroy notes, which
        // match neither case.
        if (act.act_type == CardActType.face_up) TurnDown(card, act);
        else if (act.act_type == CardActType.to_hand && card.inHand) TakeBack(card, act);
    }

    /// <summary>
    /// The note holds the opposite of the state at the time it was taken: a card noted while face
    /// up has false here and goes face down again.
    /// </summary>
    void TurnDown(Cell card, UserActCardInfo act)
    {
        card.is_up = act.is_up;
        if (!CardRules.IsFaceUpCard(card.card, card.changer)) CreateCardChangeDownView(card, .15f);
    }

    /// <summary>
    /// A card from the stock turns face down and goes back there; any other returns to its place on
    /// the field. Both ways end in LeaveHand, once the move back has been set up.
    /// </summary>
    void TakeBack(Cell card, UserActCardInfo act)
    {
        userTotalFieldCardCount = act.user_total_field_card_count;
        if (card.place == StartCardPlace.add_deck)
        {
            card.is_up = false;
            MoveDeckCardToHandUndo(card, .35f);
            MoveCardDeckQueryBack();
            LeaveHand(card);
            return;
        }

        // A flight to the hand that is still under way would compete with the way back.
        RemoveView<MoveHandView>(card.card_id);
        RemoveView<MovePerkBreakCard>(card.card_id);
        // Read before MoveTo gives the card its field position, or the flight would start where it
        // ends.
        var from = new Vector2(card.x, card.y);
        // A card without level data keeps its position, but still gets its flight and leaves the
        // hand.
        if (GetLevelCard(card.card_id) is { } data)
        {
            card.angle = data.a;
            card.depth = data.d;
            MoveTo(card, new(data.x, data.y));
            if (card.changer != data.ch)
            {
                // it came back from a lock without its cover
                card.changer = data.ch;
                PrepareChangerView(card);
            }
        }
        MoveCardToHandUndo(card, from, .35f);
        LeaveHand(card);
    }

    /// <summary>A card that has come back from a lock may lie above the one that leaves.</summary>
    void LeaveHand(Cell card)
    {
        // Taken out first, so that the loop numbers just the cards that stay. Depth must equal the
        // index: if depths 0, 1, 2 lose the middle one, the card at 2 gets 1, and only that card
        // has its view updated.
        TakeFromHand(card);
        for (var i = 0; i < handCardArr.Count; i++)
        {
            var left = handCardArr.Items[i];
            if (left.depth == i) continue;
            left.depth = i;
            ViewCardDepth(left);
        }
    }

    /// <summary>
    /// The plus cards may still be in their show, which is found by the combo id, or already in the
    /// stock, where they are found by their own ids. Both are cleaned up, and the stock closes its
    /// gaps once at the end.
    /// </summary>
    void UndoPlusCardInfo(UserActPlusCardInfo act)
    {
        LogTrace?.Invoke($"plus card problem: undo id={act.combo_id}");
        RemoveView<ShowPlusCardView>(act.combo_id);
        foreach (var id in act.create_card_id_arr) RemoveFromDeck(id);
        MoveDeckAfterUndo();
    }

    void UndoWildCardInfo(UserActPlusWildCardInfo act)
    {
        RemoveView<ShowWildCardView>(act.create_card_id);
        RemoveFromDeck(act.create_card_id);
        MoveDeckAfterUndo();
    }

    void RemoveFromDeck(int cardId)
    {
        // a plus card whose show hasn't reached the stock yet has brought nothing
        if (GetCard(cardId) is not { } card) return;
        RemoveView<AddComboDeckCardView>(cardId);
        // Needs the card, so it comes before RemoveCard.
        MoveDestroyCardFromDeckOnUndo(card, .35f);
        RemoveCard(cardId);
    }

    /// <summary>
    /// The note holds what the move gained, so 3 stars are taken off by adding -3. Gains still on
    /// their way to the console are cleared before the new total is shown.
    /// </summary>
    void UndoStar(UserActStarInfo act)
    {
        ChangeUserStarCount(-act.star_count);
        ClearViewTable<ConsoleStarChainView>();
        CreateConsoleUndoStarView(combos.user_star_count, 0);
    }

    void UndoChips(UserActChipsInfo act)
    {
        if (act.count > userChipsCount) LogTrace?.Invoke("undo problem: user_chips_count < 0");
        // Never takes more than there is: with 8 in the note and 5 left, 5 go and the count ends
        // at 0.
        ChangeUserChipsCount(-Math.Min(act.count, userChipsCount));
        RemoveView<MoveChipsBreakCard>(act.card_id); // what is still to arrive would count again
        ClearViewTable<ConsoleChipsChainView>();
        CreateConsoleChipsUndoViewWnd(userChipsCount, 0);
        // The offset lies 20 inside two edges of the card. A card that isn't in the game gets no
        // chips view, but the count has changed all the same.
        if (GetCard(act.card_id) is { } card) CreateComboChipsUndoWnd(card, cardWidthHalf - 20, 20 - cardHeightHalf, 0);
        CreateConsoleChest(.1f);
    }

    /// <summary>
    /// Unlike stars and chips, these are whole values from before the move, so they are set and not
    /// subtracted.
    /// </summary>
    void UndoUserChainCount(UserActChainCountInfo act)
    {
        userChainCount = act.user_chain_count;
        userRealChainCount = act.user_real_chain_count;
    }

    void UndoUserChainPlan(UserActChainCardCountInfo act)
    {
        usedDeckCardCount = act.used_deck_card_count;
        dealer.Plan.TakeBackDraw(act);
    }
}

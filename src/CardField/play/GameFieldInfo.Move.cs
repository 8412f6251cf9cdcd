// A tap, from the finger to the move.
public sealed partial class GameFieldInfo
{
    const float HandMoveTime = .5f; // seconds

    public void OnCardTap(int cardId)
    {
        tips.NoteTap();
        cardPool.Recycle();
        if (IsGameComplete() || tips.IsTipsActWait() || !IsGameFieldCardExists() || tips.TakeTap()) return;

        var card = GetCard(cardId);
        if (card is { inHand: false, place: StartCardPlace.add_deck })
        {
            // any card of the stock stands for its top card
            card = GetTopDeckCard();
            if (card is null || IsDeckWaitViewCard(card.card_id)) return;
        }
        if (IsTapTaken(card)) Move(card);
    }

    /// <summary>Whether the tap becomes a move. Any other is answered here.</summary>
    bool IsTapTaken([NotNullWhen(true)] Cell? card)
    {
        var tip = tips.IsCardTapTips();
        if (card is null)
        {
            if (tip) tips.RefuseTap();
            return false;
        }
        if (card.inHand)
        {
            if (tip && !tips.IsCardTips(card.card_id)) tips.RefuseTap();
            else CreateEmptyMoveView(card, 0);
            return false;
        }
        if (card.place != StartCardPlace.add_deck && (!card.is_up || !card.is_open))
        {
            if (tip) tips.CreateCardTipsClick();
            else if (card.is_up) CreateEmptyMoveView(card, 0);
            return false;
        }
        if (tip && !tips.IsCardTips(card.card_id))
        {
            tips.RefuseTap();
            return false;
        }
        if (card.place == StartCardPlace.add_deck) return true;
        if (GetUpHandCard() is not { } hand) return false;
        if (IsPutCard_2(card, hand)) return true;

        CreateEmptyMoveView(card, 0);
        tips.ClearWaitTipsTimer();
        return false;
    }

    /// <summary>
    /// One move from its beginning to its end. The order of the steps matters: undo notes things before they change, the
    /// table reacts before the card leaves it, and a badge pays before the card uncovers others.
    /// </summary>
    void Move(Cell card)
    {
        undo.BeginMove();
        dealer.BeginMove();
        stockRanOut = false;

        var missed = false;
        if (card.place == StartCardPlace.add_deck)
        {
            NoteDraw(card);
            dealer.Plan.NextChain();
            missed = ShakeMissedCards();
            userChainCount = userRealChainCount = 0; // the run ends
            ChangeUpDownMod(card); // bombs tick, curtains swing, ranks step
            PlaceDeckCardToHand(card); // it gets its rank, and the combo starts again
            usedDeckCardCount++;
        }
        else
        {
            userCardLose = 0;
            ChangeUpDownMod(card);
            if (IsModifierBlockCard(card) || card.modifier == CardModifier.ice) BreakLock(card); // costs the hand's top card
            else
            {
                CollectModifier(card); // badges pay
                PutFieldCardToHand(card); // others turn face up, the run pays, the combo counts
            }
            userRealChainCount++;
            if (config.wild_enabled) AddComboWildCardShow();
            CreateVibration(VibrationType.selection, 0);
        }

        tips.ClearWaitTipsTimer();
        tips.EndMove(missed, stockRanOut);
    }

    void NoteDraw(Cell card)
    {
        AddUserChainCardActInfo();
        if (combos.IsPlayed) AddComboActInfo(card.card_id, ComboActType.reset_by_deck);
        AddCardActInfo(card, CardActType.to_hand);
        AddUserChainActInfo();
    }

    /// <summary>Shakes every card that could have been played instead; true when there was one.</summary>
    bool ShakeMissedCards()
    {
        if (GetUpHandCard() is not { } hand) return false;

        var missed = GetNextChainCard_2(hand);
        foreach (var card in missed.Items) CreateEmptyMoveView(card, .3f);
        userCardLose = missed.Count > 0 ? userCardLose + 1 : 0;
        return missed.Count > 0;
    }

    void ClearComboFlights()
    {
        ClearViewTable<WildCardComboMove>();
        ClearViewTable<ComboPointView>();
        ClearViewTable<ComboNextUndoView>();
        ClearViewTable<ComboPerkView>();
        ClearViewTable<FlyComboSuitView>();
        ClearViewTable<FlyComboPerkView>();
        CreateEditorUpdateInfoView();
    }

    void PutFieldCardToHand(Cell card)
    {
        var (fx, fy) = (card.x, card.y);
        AddCardActInfo(card, CardActType.to_hand);
        PutOnHand(card);
        if (!ActivateUpFieldCards()) dealer.Plan.CountPlayedCard(card);
        MoveCardToHand(card, HandMoveTime);
        CountCollectedCard(card.card);
        AddCardChainReward(card, fx, fy);
        EnableBoosterView(PlayerItemType.undo, true);
        if (combos.IsPlayed) AddCardCombo(card, fx, fy, HandMoveTime);
        card.modifier = CardModifier.none; // not before: the combo has counted it
        userTotalFieldCardCount++;
    }

    void CountCollectedCard(CardType card)
    {
        var quest = card switch
        {
            CardType.c_j => QuestKey.Jacks,
            CardType.c_q => QuestKey.Queens,
            CardType.c_k => QuestKey.Kings,
            CardType.c_a => QuestKey.Aces,
            _ => null,
        };
        if (quest is not null) CountQuest?.Invoke(quest, 1);
    }

    public void MoveCardToHand(Cell card, float tmMove)
    {
        var hand = GetHandCardPos();
        var view = AddView<MoveHandView>(card.card_id);
        view.card_type = card.card;
        view.from_pos = new(card.x, card.y);
        view.field_to_pos = hand;
        view.start_angle = card.angle;
        view.tmmove = tmMove;
        view.depth = GetCardHandDepth(card);
        view.total_field_card_count = userTotalFieldCardCount;
        view.is_complete_card = !IsGameFieldCardExists();
        view.is_combo_enabled = config.combo_enabled;

        card.angle = 0;
        card.depth = view.depth;
        MoveTo(card, hand);
    }

    /// <summary>A refused card shakes.</summary>
    public void CreateEmptyMoveView(Cell card, float tmWait)
    {
        var view = AddView<EmptyMoveView>(card.card_id);
        view.card_type = card.card;
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.tmwait = tmWait;
        view.tmmove = .35f;
    }

    public void ClearEmptyMoveView()
    {
        foreach (var view in AddViewTable<EmptyMoveView>().Items)
        {
            view.tmwait = 0;
            view.curtmmove = view.tmmove;
        }
    }

    public void CreateUndoEmptyMoveView(Cell card)
    {
        var view = AddView<UndoCardEmptyMove>(card.card_id);
        view.card_type = card.card;
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.tmmove = view.tmscale = .15f;
        view.scale_dir = 1;
    }
}

// The bottom row: cards come from the stock onto the hand, and the stock closes up behind them.
public sealed partial class GameFieldInfo
{
    bool stockRanOut; // with this move

    void PlaceDeckCardToHand(Cell card)
    {
        var combo = combos.Current.card_count;
        var (step, wilds) = (combos.user_combo_card_count, combos.user_combo_wild_card_count);

        PutOnHand(card);
        ResetCardComboCount();
        card.is_up = true;
        if (card.card == CardType.none) dealer.CreateDeckCardType(card, missed: userCardLose > 0);
        if (card.suit == SuitType.none) card.suit = dealer.GetRandomSuitType(card.card);
        MoveDeckCardToHand(card, .3f);
        MoveCardDeckQueryForward(0);

        if (GetTopDeckCard() is null && IsGameFieldCardExists() && !IsPlusCardShow())
        {
            EnableBoosterView(PlayerItemType.extra, true);
            stockRanOut = true;
        }
        if (step > 0)
        {
            CreateViewNextCombo(0, 0, false);
            CreateComboFUAnalytic(combo, step, wilds);
        }
        EnableBoosterView(PlayerItemType.undo, true);
        userTotalFieldCardCount = 0;
        ChangeUserComboMusicInstance();
        ClearComboFlights();
    }

    public void MoveDeckCardToHand(Cell card, float tmMove) => MoveDeckCardToHand2(card, card.x, card.y, tmMove, 0);

    void MoveDeckCardToHand2(Cell card, float fromPosX, float fromPosY, float tmMove, float tmWait)
    {
        var hand = GetHandCardPos();
        var view = AddView<MoveDeckHandView>(card.card_id);
        view.from_pos = new(fromPosX, fromPosY);
        view.field_to_pos = hand;
        view.tmwait = tmWait;
        view.tmmove = tmMove;
        view.tmupdown = tmMove * .5f - .03f;
        view.start_angle = card.angle;
        view.depth = GetCardHandDepth(card);
        view.init_place = card.place;
        view.init_card = card.card;
        view.init_suit = card.suit;
        view.is_up = card.is_up;

        card.depth = view.depth;
        MoveTo(card, hand);
    }

    /// <summary>The whole stock slides one place toward the hand.</summary>
    void MoveCardDeckQueryForward(float tmWait)
    {
        var deck = GetDeckSortArrDown();
        for (var k = 0; k < deck.Count; k++)
            SlideDeckCard(deck.Items[k], GetDeckCardPos(k + 1), GetDeckCardPos(k), GetDeckCardDepth(k), tmWait, .25f);
    }

    /// <summary>Makes room for a drawn card that comes back. It still counts as a card of the hand here.</summary>
    void MoveCardDeckQueryBack()
    {
        var deck = GetDeckSortArrDown();
        for (var k = 0; k < deck.Count; k++)
        {
            var card = deck.Items[k];
            ClearCardMoveUndo(GetDeckCardDepth(k + 1), card.card_id);
            SlideDeckCard(card, GetDeckCardPos(k), GetDeckCardPos(k + 1), GetDeckCardDepth(k + 1), 0, .3f);
        }
    }

    /// <summary>Moves the cards of the stock to their places, wherever they lie now.</summary>
    public void MoveDeckAfterUndo()
    {
        var deck = GetDeckSortArrDown();
        for (var k = 0; k < deck.Count; k++)
        {
            var card = deck.Items[k];
            RemoveView<MoveCardView>(card.card_id);
            SlideDeckCard(card, new(card.x, card.y), GetDeckCardPos(k), GetDeckCardDepth(k), 0, .25f);
        }
    }

    void SlideDeckCard(Cell card, Vector2 from, Vector2 to, int depth, float tmWait, float tmMove)
    {
        card.depth = depth;
        MoveTo(card, to);
        var view = AddView<MoveCardView>(card.card_id);
        view.card_type = card.card;
        view.from = from;
        view.to = to;
        view.tmwait = tmWait;
        view.tmmove = tmMove;
        view.start_depth = depth;
    }

    void ClearCardMoveUndo(int newDepth, int cardId)
    {
        foreach (var view in AddViewTable<MoveDeckHandUndoView>().Items)
            if (view.card_id == cardId) view.depth = newDepth;
        RemoveView<MoveCardView>(cardId);
    }

    /// <summary>A card that a combo brought has landed: only its place in the pile may be wrong.</summary>
    public void CheckDeckDepth(int cardId, int checkDepth)
    {
        if (GetCard(cardId) is not { } card || !IsDeckCard(card) || card.depth == checkDepth) return;
        var place = new Vector2(card.x, card.y);
        SlideDeckCard(card, place, place, card.depth, 0, 0);
    }

    /// <summary>Turns the cards that a move has uncovered. True when there was one.</summary>
    public bool ActivateUpFieldCards()
    {
        var turned = CheckFieldCardsUp();
        upCardCount += turned.Count;
        Span<float> waits = stackalloc float[turned.Count];
        var wait = .35f;
        for (var i = 0; i < turned.Count; i++)
        {
            var card = turned.Items[i];
            card.is_open = card.modifier != CardModifier.curtain;
            if (!HasFace(card)) dealer.CreateCardType(card);
            else if (card.changer == CardChanger.surprice) wait += .6f;
            waits[i] = wait;

            if (card.suit == SuitType.none) card.suit = dealer.GetRandomSuitType(card.card);
            SetRandomModSuitCard(card, wait);
            dealer.CountTurned(card);
            AddCardActInfo(card, CardActType.face_up);
            CreateCardChangeView(card);
        }

        // special cards act only now: they may leave, take others with them and uncover the next ones
        for (var i = 0; i < turned.Count; i++)
        {
            var card = turned.Items[i];
            if (card.active && IsFieldCard(card)) ComboCardToDec(card, card.x, card.y, waits[i]);
            if (card.active && IsFieldCard(card)) PairCardAct(card, waits[i]);
        }
        var any = turned.Count > 0;
        cardPool.Recycle(turned);
        return any;
    }

    static bool HasFace(Cell card) => card.card != CardType.none || IsHideCard(card.modifier);

    public void MoveHandDeckCardDown() => MoveHandDeck(true);

    public void MoveHandDeckCardUp() => MoveHandDeck(false);

    internal const float HandDownWay = 500; // field units

    /// <summary>The hand and the stock have made room for something else, below the screen.</summary>
    internal bool IsRowAway { get; private set; }

    void MoveHandDeck(bool down)
    {
        IsRowAway = down;
        ClearViewTable<MoveHandDeckUpDown>();
        foreach (var card in cardArr.Items)
            if (IsDeckCard(card)) MoveHandDeck(card, new(card.x, card.y), down);
        foreach (var card in handCardArr.Items) MoveHandDeck(card, GetHandCardPos(), down);
    }

    void MoveHandDeck(Cell card, Vector2 place, bool down)
    {
        var below = place - new Vector2(0, HandDownWay);
        var view = AddView<MoveHandDeckUpDown>(card.card_id);
        view.card_type = card.card;
        view.from = down ? place : below;
        view.to = down ? below : place;
        view.tmmove = .3f;
        view.start_depth = card.depth;
        view.is_down = down;
    }
}

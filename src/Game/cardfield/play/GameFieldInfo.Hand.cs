// The bottom row: cards come from the stock onto the hand, and the stock closes up behind them.
public sealed partial class GameFieldInfo
{
    public cPoolInfo<Cell> GetHandArr() => hand_card_arr;

    /// <summary>
    /// Goes by the start place, so the card is still found when others lie on top of it. With
    /// several such cards the first in cardarr order wins; null when there is none.
    /// </summary>
    public Cell? GetInitHandCard()
    {
        foreach (var card in cardarr.Items)
            if (card.place == StartCardPlace.hand) return card;
        return null;
    }

    /// <summary>
    /// One pass that keeps the greatest depth so far. The comparison is strict, so of two equal
    /// depths the earlier card in cardarr stays. Null means the stock is empty, and callers use
    /// that as the test for it.
    /// </summary>
    public Cell? GetTopDeckCard()
    {
        Cell? top = null;
        foreach (var card in cardarr.Items)
            if (card.depth > (top?.depth ?? int.MinValue) && IsDeckCard(card)) top = card;
        return top;
    }

    /// <summary>
    /// With an empty stock the left side is null, which equals no id, so the answer is false.
    /// </summary>
    public bool IsTopDeck(Cell card) => GetTopDeckCard()?.card_id == card.card_id;

    /// <summary>
    /// A card that is not on the hand has a negative index, which becomes 0 here, the same depth as
    /// the first card of the hand. So put the card on the hand before asking.
    /// </summary>
    public int GetCardHandDepth(Cell card) => Math.Max(0, hand_card_arr.GetIndex(card));

    public bool IsPreparedChainCard(Cell card) => prepared_chain_card.GetIndex(card) >= 0;

    /// <summary>The stock from its top card down. The list is the scratch list.</summary>
    cPoolInfo<Cell> GetDeckSortArrDown()
    {
        // GetOriginalCardPool and GetNoModCardPool fill this same list, so a result must be used
        // up before any of the three is called again.
        tmp_card_arr.Clear();
        foreach (var card in cardarr.Items)
            if (IsDeckCard(card)) tmp_card_arr.AddItem(card);
        tmp_card_arr.Sort(SortCardDepthDown.Instance);
        return tmp_card_arr;
    }

    /// <summary>Every card that started at a place, in play or not. The list is the scratch list.</summary>
    public cPoolInfo<Cell> GetOriginalCardPool(StartCardPlace place)
    {
        tmp_card_arr.Clear();
        foreach (var card in cardarr.Items)
            if (card.place == place) tmp_card_arr.AddItem(card);
        return tmp_card_arr;
    }

    void PlaceDeckCardToHand(Cell card, out bool show_extra_tips)
    {
        show_extra_tips = false;
        // Both lines read the counts before ResetCardComboCount below, because the report at the
        // end still needs what the broken combo had reached.
        var combo = GetComboInfo().card_count;
        var (step, wilds) = (user_combo_card_count, user_combo_wild_card_count);

        // Comes before the moves: the flight takes its depth from the card's index in the hand,
        // and the stock can close up only when this card no longer counts in it.
        PutOnHand(card);
        ResetCardComboCount();
        card.is_up = true;
        // Rank first, since the suit is drawn for a given rank. Both must be set before the flight
        // starts, because its view copies rank, suit and is_up.
        if (card.card == CardType.none) CreateDeckCardType(card);
        if (card.suit == SuitType.none) card.suit = GetRandomSuitType(card.card);
        MoveDeckCardToHand(card, 0.3f);
        MoveCardDeckQueryForward(0);

        // The stock has run out with cards left to clear. A plus card still on show will bring new
        // stock cards, so the extra cards are not offered while one is pending.
        if (GetTopDeckCard() == null && IsGameFieldCardExists() && !IsPlusCardShow())
        {
            EnableBoosterView(PlayerItemType.extra, true);
            show_extra_tips = true;
        }
        if (step > 0)
        {
            CreateViewNextCombo(0, 0, false);
            CreateComboFUAnalytic(combo, step, wilds);
        }
        EnableBoosterView(PlayerItemType.undo, true);
        user_total_field_card_count = 0;
        ChangeUserComboMusicInstance();
    }

    public void MoveDeckCardToHand(Cell card, float tmmove) => MoveDeckCardToHand_2(card, card.x, card.y, tmmove, 0);

    void MoveDeckCardToHand_2(Cell card, float from_pos_x, float from_pos_y, float tmmove, float tmwait)
    {
        var hand = GetHandCardPos();
        var view = AddView<MoveDeckHandView>(card.card_id);
        view.from_pos = new(from_pos_x, from_pos_y);
        view.field_to_pos = hand;
        view.tmwait = tmwait;
        view.tmmove = tmmove;
        // Half the flight less 0.03 s: a flight of 0.3 s gives 0.12 s. The result is positive only
        // for flights longer than 0.06 s.
        view.tmupdown = tmmove * 0.5f - 0.03f;
        view.curtmwait = view.curtmmove = view.curtmupdown = view.curtmshadow = 0;
        view.start_angle = card.angle;
        view.is_down_pos = false;
        view.depth = GetCardHandDepth(card);
        view.init_place = card.place;
        view.init_card = card.card;
        view.init_suit = card.suit;
        view.is_up = card.is_up;

        // The card takes its final depth and place at once, and the view alone plays the way
        // there. The start values therefore have to be in the view before this point.
        card.depth = view.depth;
        MoveTo(card, hand);
    }

    /// <summary>The whole stock slides one place toward the hand.</summary>
    void MoveCardDeckQueryForward(float tmwait)
    {
        // The drawn card must already be out of this list: the first card left goes from place 1
        // to place 0, the next from 2 to 1.
        var deck = GetDeckSortArrDown();
        for (var k = 0; k < deck.Count; k++)
            SlideDeckCard(deck.Items[k], GetDeckCardPos(k + 1), GetDeckCardPos(k), GetDeckCardDepth(k), tmwait, 0.25f);
    }

    /// <summary>Makes room for a drawn card that comes back. It still counts as a card of the hand here.</summary>
    void MoveCardDeckQueryBack()
    {
        var deck = GetDeckSortArrDown();
        for (var k = 0; k < deck.Count; k++)
        {
            var card = deck.Items[k];
            // Has to run before the slide, as it removes the card's MoveCardView and would
            // otherwise take away the new one. Place 0 ends up free for the returning card.
            ClearCardMoveUndo(GetDeckCardDepth(k + 1), card.card_id);
            SlideDeckCard(card, GetDeckCardPos(k), GetDeckCardPos(k + 1), GetDeckCardDepth(k + 1), 0, 0.3f);
        }
    }

    /// <summary>Lays the stock out anew, wherever its cards lie now.</summary>
    public void MoveDeckAfterUndo()
    {
        var deck = GetDeckSortArrDown();
        for (var k = 0; k < deck.Count; k++)
        {
            var card = deck.Items[k];
            RemoveView<MoveCardView>(card.card_id);
            SlideDeckCard(card, new(card.x, card.y), GetDeckCardPos(k), GetDeckCardDepth(k), 0, 0.25f);
        }
    }

    void SlideDeckCard(Cell card, Vector2 from, Vector2 to, int depth, float tmwait, float tmmove)
    {
        // Depth and place are final from here on, whatever the delay; code that reads the card
        // during the slide sees the target, not the point on screen.
        card.depth = depth;
        MoveTo(card, to);
        var view = AddView<MoveCardView>(card.card_id);
        view.card_type = card.card;
        view.from = from;
        view.to = to;
        view.tmwait = tmwait;
        view.tmmove = tmmove;
        view.curtmwait = view.curtmmove = 0;
        view.start_depth = depth;
    }

    void ClearCardMoveUndo(int new_depth, int card_id)
    {
        // A card still flying back from an earlier undo carries its own copy of the depth, which
        // has to follow the new place in the pile.
        foreach (var view in AddViewTable<MoveDeckHandUndoView>().Items)
            if (view.card_id == card_id) view.depth = new_depth;
        RemoveView<MoveCardView>(card_id);
    }

    /// <summary>A card that a combo brought has landed: only its place in the pile may be wrong.</summary>
    public void CheckDeckDepth(int card_id, int check_depth)
    {
        // Nothing to do when the card is gone, has left the stock meanwhile, or was shown at the
        // right depth. Otherwise card.depth is what counts, not check_depth.
        if (GetCard(card_id) is not { } card || !IsDeckCard(card) || card.depth == check_depth) return;
        // Same start and end with zero times: the slide goes nowhere and just hands the right
        // depth to the view.
        var place = new Vector2(card.x, card.y);
        SlideDeckCard(card, place, place, card.depth, 0, 0);
    }

    /// <summary>Turns the cards that a move has uncovered. True when there was one.</summary>
    public bool ActivateUpFieldCards()
    {
        // Works in two passes: first each changed card gets its face, then special cards act.
        // Acting removes cards and calls this method again, and the nested call finds only what
        // has changed since, which ends the recursion.
        var turned = CheckFieldCardsUp();
        up_card_count += turned.Count;
        Span<float> waits = stackalloc float[turned.Count];
        // The delay grows along the list. With three cards that have faces, the second a surprice,
        // the waits are 0.35, 0.95 and 0.95 s.
        var wait = 0.35f;
        for (var i = 0; i < turned.Count; i++)
        {
            var card = turned.Items[i];
            // A curtain card turns up closed: is_up is true but is_open is false, and taps on it
            // are refused until a later move opens it.
            card.is_open = card.modifier != CardModifier.curtain;
            if (!HasFace(card)) CreateCardType(card);
            else if (card.changer == CardChanger.surprice) wait += 0.6f;
            waits[i] = wait;

            if (card.suit == SuitType.none) card.suit = GetRandomSuitType(card.card);
            SetRandomModSuitCard(card, wait);
            last_card_up = card.card;
            AddCardActInfo(card, CardActType.face_up);
            CreateCardChangeView(card);
        }

        // special cards act only now: they may leave, take others with them and uncover the next ones
        for (var i = 0; i < turned.Count; i++)
        {
            var card = turned.Items[i];
            // Checked anew before both calls, since the card may have left through an earlier card
            // of this loop, through a nested call, or through the call just made.
            if (card.active && IsFieldCard(card)) ComboCardToDec(card, card.x, card.y, waits[i]);
            if (card.active && IsFieldCard(card)) PairCardAct(card, waits[i]);
        }
        // Read before the list goes back to the cache, after which its contents are no longer
        // ours.
        var any = turned.Count > 0;
        card_pool.Recycle(turned);
        return any;
    }

    /// <summary>
    /// Colour ice counts as a face even without a rank, so such a card turns up undecided and gets
    /// its rank when the lock breaks.
    /// </summary>
    static bool HasFace(Cell card) => card.card != CardType.none || IsHideCard(card.modifier);

    /// <summary>Looks at the field cards anew and returns those that were covered or uncovered. Give the list back to the cache.</summary>
    cPoolInfo<Cell> CheckFieldCardsUp()
    {
        // Taken from the cache and not the scratch list, because ActivateUpFieldCards can run
        // again while its caller is still walking through this one.
        var changed = card_pool.Get();
        changed.Clear();
        foreach (var card in cardarr.Items)
        {
            if (!IsFieldCard(card)) continue;
            var up = IsCardDepthTop(card);
            if (up == card.is_up) continue;
            card.is_up = up;
            changed.AddItem(card);
        }
        return changed;
    }

    public void MoveHandDeckCardDown() => MoveHandDeck(true);

    public void MoveHandDeckCardUp() => MoveHandDeck(false);

    void MoveHandDeck(bool down)
    {
        ClearViewTable<MoveHandDeckUpDown>();
        foreach (var card in cardarr.Items)
            if (IsDeckCard(card)) MoveHandDeck(card, new(card.x, card.y), down);
        // Hand cards all start from the one hand place, while stock cards use their own.
        foreach (var card in hand_card_arr.Items) MoveHandDeck(card, GetHandCardPos(), down);
    }

    void MoveHandDeck(Cell card, Vector2 place, bool down)
    {
        // The card's own x and y stay untouched, so the way up can end exactly where the way down
        // began.
        var below = place - new Vector2(0, 500);
        var view = AddView<MoveHandDeckUpDown>(card.card_id);
        view.card_type = card.card;
        view.from = down ? place : below;
        view.to = down ? below : place;
        view.tmmove = 0.3f;
        view.tmwait = view.curtmwait = view.curtmmove = 0;
        view.start_depth = card.depth;
        view.is_down = down;
    }

    /// <summary>The editor finishes a level at once.</summary>
    public void SetEditLevelComplete()
    {
        foreach (var card in cardarr.Items)
        {
            if (!IsFieldCard(card)) continue;
            card.is_up = true;
            // Cards that never turned up may lack rank and suit; they need both before the views
            // below copy them.
            if (card.card == CardType.none) card.card = GetRandomCard();
            if (card.suit == SuitType.none) card.suit = GetRandomSuitType_2();
            card.modifier = CardModifier.none;
            PutOnHand(card);
            ViewCardUp(card);
            // Needs PutOnHand first: the depth comes from the hand, and the view notes whether any
            // field card is left.
            MoveCardToHand(card, 0.1f);
        }
        ClearViewTable<CardTipsView>();
        ClearViewTable<BaloonTipsView>();
        ClearViewTable<BaloonTipsMoveView>();
        ClearViewTable<ArrowTipsView>();
        ClearViewTable<TipsNoClickWaitView>();
        ClearViewTable<BackTipsView>();
        ClearViewTable<BackTipsAlphaMove>();
        foreach (var card in cardarr.Items) RemoveModifierViews(card.card_id);
        CreateGameComplete();
    }
}

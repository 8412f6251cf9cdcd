// Boosters, and the new cards that rewards bring into the stock.
public sealed partial class GameFieldInfo
{
    public bool IsWildEnabled() => config.wild_enabled;

    public bool IsUndoEnabled() => config.undo_enabled;

    /// <summary>
    /// Only wild, undo and extra can be switched off by the level's config. Other types count as
    /// allowed.
    /// </summary>
    public bool IsBoosterPermEnable(PlayerItemType type) => type switch
    {
        PlayerItemType.wild => config.wild_enabled,
        PlayerItemType.undo => config.undo_enabled,
        PlayerItemType.extra => config.extra_enabled,
        _ => true,
    };

    public void EnableBoosterView(PlayerItemType type, bool enable)
    {
        var view = AddView<EnableBoosterView>(-1);
        view.booster_type = type;
        // The config can veto switching on but never switching off: with extra_enabled false, a
        // call with enable true still sends false. The id -1 stands for no card.
        view.enable = enable && IsBoosterPermEnable(type);
    }

    /// <summary>
    /// The order names only the booster and holds no amount, so the number has to be looked up when
    /// the label is redrawn.
    /// </summary>
    public void UpdateBoosterLabel(PlayerItemType type) => AddView<UpdateBoosterLabelView>(-1).booster_type = type;

    /// <summary>The button of a booster hasn't yet been told whether it may be pressed.</summary>
    public bool IsBoosterEnableWait(PlayerItemType itemType)
    {
        // An order counts while it is in the table, whether it switches the button on or off.
        foreach (var view in AddViewTable<EnableBoosterView>().Items)
            if (view.booster_type == itemType) return true;
        return false;
    }

    public bool IsHandWild()
    {
        // An empty hand is a normal answer here: it is traced and gives false.
        if (GetUpHandCard() is { } hand) return hand.card == CardType.wild;
        LogTrace?.Invoke("IsHandWild: up card is null");
        return false;
    }

    /// <summary>The wild booster: a card that any other may follow.</summary>
    public void AddWildCard()
    {
        var hand = GetHandCardPos();
        var card = AddNewCard(hand, StartCardPlace.combo);
        card.card = CardType.wild;
        card.is_up = card.is_open = true;
        // The card joins the hand before its depth is asked for, and the order below copies that
        // depth. PrepareViews follows once face, place and depth are set.
        PutOnHand(card);
        card.depth = GetCardHandDepth(card);
        combos.user_combo_wild_card_count++;
        PrepareViews(card);

        var view = AddView<WildCardMoveView>(card.card_id);
        view.hand_pos = view.from = view.to = hand;
        view.depth = card.depth;
        view.tmwait = .06f;
        view.tmmove = .25f;
        view.isdown = true;

        DisableGameUndo();
        CreateComboWildAnalytic(combos.Current.card_count, combos.user_combo_card_count, GetFieldCardCount());
        ClearViewTable<WildCardComboMove>();
        CreateSoundEvent(0, WwiseName.cardwild_activation, card.card_id);
        totalUserComboWildCardCount++;
    }

    /// <summary>The extra booster: new cards for an empty stock.</summary>
    public void AddExtraCards(int count)
    {
        // Fills places 0 to count - 1 without sliding anything aside, so the stock must be empty.
        // Otherwise new and old cards would share places; AddDecCard makes room first.
        for (var i = 0; i < count; i++)
        {
            var card = AddDeckCard(NewCardId(), CardType.none, i);
            var view = AddView<ExtraAddMoveCardView>(card.card_id);
            view.card_type = card.card;
            view.to = new(card.x, card.y);
            view.from = view.to - new Vector2(0, cardHeight + 100);
            view.depth = card.depth;
            // The last place starts first: with count 5, card 4 waits .14 and card 0 waits .38.
            view.tmwait = (count - i) * .06f + .08f;
            view.tmmove = .4f;
        }

        // Must stay ahead of AddBoughtCards, because the use count is read from the same plan.
        // Only the first use stores the field count, so later ones don't overwrite it.
        if (GetUserExtraUseCount() == 0) beforeExtraFieldCardCount = GetFieldCardCount();
        dealer.Plan.AddBoughtCards(count);
        tips.EndExtraTip();
        EnableBoosterView(PlayerItemType.extra, false);
        DisableGameUndo();
        ClearViewTable<WildCardComboMove>();
        CreateSoundEvent(.06f, WwiseName.plus_five_use, -1);
    }

    /// <summary>
    /// Stops at zero: 3 left less 5 gives 0.
    /// </summary>
    public void AddLevelUseExtra(int count) => dealer.Plan.totalLevelExtra = Math.Max(0, dealer.Plan.totalLevelExtra - count);

    public void AddUserAdsExtraCount() => userAdsPlus5LevelCount++;

    /// <summary>Field cards under ice, the hand's among them. The list is the scratch list.</summary>
    public cPoolInfo<Cell> GetBlockDeckCardPool()
    {
        // CreateCardFall refills the same list, so use the result before calling either method
        // again.
        tmpCardArr.Clear();
        foreach (var card in cardArr.Items)
            if (card.place == StartCardPlace.field && IsBlockCard(card.modifier)) tmpCardArr.AddItem(card);
        return tmpCardArr;
    }

    /// <summary>New cards slip in below the top of the stock, never on it.</summary>
    int GetInsertionPoint(int stock) => stock switch
    {
        0 => 0,
        < 4 => 1,
        _ => random.Range(1, stock / 2),
    };

    Cell AddDecWildCard(CardType cardType, float tmWait)
    {
        var startAddNum = GetInsertionPoint(GetDeckCardCount());
        // The sorted stock is taken and moved before the new card exists. If the card were added
        // first, it would be in the list and be pushed along too.
        MoveDeckOnAddCard(GetDeckSortArrDown(), 1, startAddNum, tmWait);
        var card = AddDeckCard(NewCardId(), cardType, startAddNum);
        EnableBoosterView(PlayerItemType.extra, false);
        return card;
    }

    /// <summary>The cards that a plus card hands out, once its show has reached them.</summary>
    public void AddDecCard(int fieldCardId, int[] createCardArr, CardType cardType, float tmWait)
    {
        var startAddNum = GetInsertionPoint(GetDeckCardCount());
        MoveDeckOnAddCard(GetDeckSortArrDown(), createCardArr.Length, startAddNum, tmWait);
        for (var i = 0; i < createCardArr.Length; i++)
        {
            // The ids are given by the caller, not made here, and keep their order: the first id
            // takes startAddNum, the next one the place below.
            var card = AddDeckCard(createCardArr[i], cardType, startAddNum + i);
            var view = AddView<AddComboDeckCardView>(card.card_id);
            view.card = cardType;
            view.wait_action = true;
            // Unlike card_pos and to, which are places on the field, this is only a height of .75
            // of a card.
            view.from = new(0, .75f * cardHeight);
            view.card_pos = new(card.x, card.y);
            view.to = view.card_pos + new Vector2(0, 2.3f * cardHeightHalf);
            view.tmscale = .25f;
            view.tmmove = .55f;
            view.field_card_id = fieldCardId;
            view.depth = card.depth;
        }
        EnableBoosterView(PlayerItemType.extra, false);
    }

    Cell AddDeckCard(int cardId, CardType cardType, int place)
    {
        var pos = GetDeckCardPos(place);
        var card = AddCard(cardId, pos.X, pos.Y, 0);
        card.place = StartCardPlace.add_deck;
        // The type may be none, as for extra cards. PlaceDeckCardToHand then chooses the face when
        // the card is drawn.
        card.card = cardType;
        card.is_open = true;
        card.depth = GetDeckCardDepth(place);
        PrepareViews(card);
        return card;
    }

    void MoveDeckOnAddCard(cPoolInfo<Cell> deckPool, int cardCount, int startAddNum, float tmWait)
    {
        // Needs the list in order of place, since the index serves as the place. With 6 cards,
        // cardCount 2 and startAddNum 2, places 0 and 1 stay, 2 to 5 move to 4 to 7, and 2 and 3
        // become free.
        for (var j = startAddNum; j < deckPool.Count; j++)
            SlideDeckCard(deckPool.Items[j], GetDeckCardPos(j), GetDeckCardPos(cardCount + j), GetDeckCardDepth(cardCount + j), tmWait, .3f);
    }
}

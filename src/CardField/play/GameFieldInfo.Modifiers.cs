// Modifiers: ice and locks, bombs, curtains, ranks that step, and the badges that pay.
public sealed partial class GameFieldInfo
{
    /// <summary>The open cards react to a move. The card that makes it is left out.</summary>
    void ChangeUpDownMod(Cell tapCard)
    {
        var exploded = false;
        foreach (var card in cardArr.Items)
        {
            // A closed curtain passes this test, since only is_up is asked, and so it can swing
            // open again. Face-down cards keep their rank, count and curtain until they are
            // turned.
            if (!card.is_up || ReferenceEquals(card, tapCard)) continue;
            switch (card.modifier)
            {
                case CardModifier.c_up or CardModifier.c_down:
                    // Noted while the card still has its old rank; the view below is given the new
                    // one.
                    AddModActInfo(card, CardActModType.change);
                    card.card = card.modifier == CardModifier.c_up ? CardRules.NextRank(card.card) : CardRules.PreviousRank(card.card);
                    CreateUpDownChangeView(card, card.card);
                    break;
                case CardModifier.bomb_9 or CardModifier.bomb_8 or CardModifier.bomb_7:
                    AddModActInfo(card, CardActModType.change);
                    card.mod_count++;
                    CreateBombChangeCount(card);
                    CreateSoundEvent(0, WwiseName.bomb_tick, card.card_id);
                    // The count grows by one per move, so equality is met on the very move that
                    // reaches the limit. The |= keeps an earlier bomb's result when a later one
                    // has not gone off.
                    exploded |= card.mod_count == CardRules.GetBombModCoint(card.modifier);
                    break;
                case CardModifier.curtain:
                    AddModActInfo(card, CardActModType.change);
                    // Swings on each move: a card that is closed now can be tapped after the next
                    // move, and is refused again after the one after that.
                    card.is_open = !card.is_open;
                    CreateCardCurtainChangeOpen(card, 0, false);
                    break;
            }
        }
        // Acted on only after the loop, so all open cards have reacted and several bombs in one
        // move still cause a single fall.
        if (!exploded) return;

        CreateCardFall();
        MoveHandDeckCardDown();
    }

    /// <summary>A lock costs the top card of the hand; what it locked stays on the field.</summary>
    void BreakLock(Cell card)
    {
        if (GetUpHandCard() is not { } hand) return;

        // Kept aside because the modifier may be none by the time the view is chosen below.
        var lockMod = card.modifier;
        if (IsHideCard(lockMod))
        {
            // What the lock hid is drawn only where it is still none, so a rank or suit that is
            // already set survives.
            if (card.card == CardType.none) dealer.CreateCardType(card);
            if (card.suit == SuitType.none) card.suit = dealer.GetRandomSuitType();
        }
        // With two suits left on a bsuit lock the count is 2 and the record says change; with one
        // left it says destroy. Other locks go at the first hit. It is asked before
        // GetSuitIceBreak runs.
        AddModActInfo(card, lockMod == CardModifier.bsuit && GetSuitIceCount(card) > 1 ? CardActModType.change : CardActModType.destroy);
        AddUserChainActInfo();

        var index = -1;
        var suit = SuitType.none;
        if (lockMod == CardModifier.bsuit) GetSuitIceBreak(hand, card, out index, out suit);
        // A bsuit lock keeps its modifier until IsSuitIceBreak agrees, so it can cost several hand
        // cards, one per tap.
        if (lockMod != CardModifier.bsuit || IsSuitIceBreak(card)) card.modifier = CardModifier.none;
        // The hand card leaves the game here, but its Cell is still needed as the starting point
        // of the flights below.
        SpendHandCard(hand);

        if (lockMod == CardModifier.ice) MoveIceBreakFromHand(hand, card);
        else if (lockMod == CardModifier.bsuit) MoveSuitIceBreakFromHand(hand, card, suit, index);
        else MoveColorIceBreakFromHand(hand, card, lockMod);
    }

    /// <summary>Takes the top card of the hand out of the game. The stock fills an empty hand.</summary>
    void SpendHandCard(Cell hand)
    {
        AddCardActInfo(hand, CardActType.destroy_from_hand);
        TakeFromHand(hand);
        RemoveCard(hand.card_id);
        // Tested after the card was taken, so a hand of one counts as empty here. When the stock
        // has run out too, the hand stays empty.
        if (handCardArr.Count == 0 && GetTopDeckCard() is { } next)
        {
            // The combo is reset as for a drawn card, but this refill does not make the table
            // react a second time.
            if (combos.IsPlayed) AddComboActInfo(next.card_id, ComboActType.reset_by_deck);
            AddCardActInfo(next, CardActType.to_hand);
            PlaceDeckCardToHand(next);
        }
        EnableBoosterView(PlayerItemType.undo, true);
    }

    /// <summary>Pays what a card carries, or removes what lay on it, before it goes onto the hand.</summary>
    void CollectModifier(Cell card)
    {
        // The modifier itself stays set here; PutFieldCardToHand clears it once the combo has
        // counted it.
        if (card.modifier != CardModifier.none) AddModActInfo(card, CardActModType.destroy);
        AddUserChainActInfo();
        switch (card.modifier)
        {
            case CardModifier.none:
                break;
            case CardModifier.coins:
                // When PayCoins returns false there is no amount to show, so only the badge's view
                // is cleared.
                if (PayCoins(CoinsActType.coins_mod, card.card_id, config.coins_modifier, CoinsAnalyticView.CoinsType.card, out var coins)) MoveCoinsBreak(card, coins);
                else ClearCardModView(card, card.modifier);
                break;
            case CardModifier.chips:
                AddChipsActInfo(card.card_id, 1);
                ChangeUserChipsCount(1);
                MoveChipsBreak(card, userChipsCount);
                break;
            case CardModifier.cups or CardModifier.wands or CardModifier.sword or CardModifier.pentacles:
                MovePerkBreak(card);
                break;
            case CardModifier.c_up or CardModifier.c_down or CardModifier.bomb_9 or CardModifier.bomb_8 or CardModifier.bomb_7 or CardModifier.curtain:
                if (card.modifier == CardModifier.curtain) CreateSoundEvent(0, WwiseName.cards_curtain_collect, card.card_id);
                ClearCardModView(card, card.modifier);
                break;
            // An unlisted modifier is reported, yet its view is still cleared and the move goes
            // on.
            default:
                LogError?.Invoke($"CollectModifier (GameFieldInfo.Modifiers.cs) doesn't say what CardModifier.{card.modifier} gives.");
                ClearCardModView(card, card.modifier);
                break;
        }
    }

    /// <summary>A lock gets suits where its level names none.</summary>
    void SetRandomModSuitCard(Cell card, float tmMove)
    {
        if (card.modifier != CardModifier.bsuit) return;
        for (var i = 0; i < 4; i++)
        {
            // The ref makes the drawn suit land in the card; a plain local would lose it. With two
            // of the four suits named, only the other two are drawn.
            ref var suit = ref ModifierSuit(card, i);
            if (suit == SuitType.none) suit = dealer.GetRandomSuitType();
        }
        ShowLockSuits(card, tmMove);
    }
}

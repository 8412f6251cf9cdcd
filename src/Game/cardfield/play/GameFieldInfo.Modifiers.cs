// Modifiers: ice and locks, bombs, curtains, ranks that step, and the badges that pay.
public sealed partial class GameFieldInfo
{
    /// <summary>The open cards react to a move. The card that makes it is left out.</summary>
    void ChangeUpDownMod(Cell tap_card)
    {
        // The explosion waits until the loop is over, so all cards have reacted to the move before
        // the field falls.
        var exploded = false;
        foreach (var card in cardarr.Items)
        {
            // Covered cards stand still: a bomb starts to count and a rank starts to step once the
            // card lies face up.
            if (!card.is_up || ReferenceEquals(card, tap_card)) continue;
            switch (card.modifier)
            {
                case CardModifier.c_up or CardModifier.c_down:
                    // Reported before the change, while the card still has its old rank; the same
                    // order holds for the bomb and the curtain.
                    AddModActInfo(card, CardActModType.change);
                    card.card = card.modifier == CardModifier.c_up ? CardRules.NextRank(card.card) : CardRules.PreviousRank(card.card);
                    CreateUpDownChangeView(card, card.card);
                    break;
                case CardModifier.bomb_9 or CardModifier.bomb_8 or CardModifier.bomb_7:
                    AddModActInfo(card, CardActModType.change);
                    card.mod_count++;
                    CreateBombChangeCount(card);
                    CreateSoundEvent(0, WwiseName.bomb_tick, card.card_id);
                    // The count has just gone up, so equality is met on the very move that reaches
                    // the limit. The |= keeps an explosion found earlier in the loop.
                    exploded |= card.mod_count == CardRules.GetBombModCoint(card.modifier);
                    break;
                case CardModifier.curtain:
                    AddModActInfo(card, CardActModType.change);
                    // Flips on each move. A curtain that turned up closed opens with the next move
                    // and closes with the one after it.
                    card.is_open = !card.is_open;
                    CreateCardCurtainChangeOpen(card, 0, false);
                    break;
            }
        }
        if (!exploded) return;

        CreateCardFall();
        MoveHandDeckCardDown();
    }

    /// <summary>A lock costs the top card of the hand; what it locked stays on the field.</summary>
    void BreakLock(Cell card, Cell hand, out bool show_extra_tips)
    {
        // Kept aside because PutFieldCardToHand_MoveMod may clear the modifier, and the choice of
        // animation at the end still depends on it.
        var lock_mod = card.modifier;
        // The face under colour ice is about to show, so a missing rank and suit are settled now.
        if (IsHideCard(lock_mod))
        {
            if (card.card == CardType.none) CreateCardType(card);
            if (card.suit == SuitType.none) card.suit = GetRandomSuitType();
        }
        // Counts the suits before one is broken: with two left the lock merely changes, with one
        // left it is destroyed. Ice and colour ice go in a single blow.
        AddModActInfo(card, lock_mod == CardModifier.bsuit && GetSuitIceCount(card) > 1 ? CardActModType.change : CardActModType.destroy);
        AddUserChainActInfo();

        var index = -1;
        var suit = SuitType.none;
        // Must come before the next call, which drops the modifier of a suit lock only when no
        // suit is left. For other locks index and suit keep -1 and none, and nobody reads them.
        if (lock_mod == CardModifier.bsuit) GetSuitIceBreak(hand, card, out index, out suit);
        PutFieldCardToHand_MoveMod(card, out show_extra_tips);

        if (lock_mod == CardModifier.ice) MoveIceBreakFromHand(hand, card);
        else if (lock_mod == CardModifier.bsuit) MoveSuitIceBreakFromHand(hand, card, suit, index);
        else MoveColorIceBreakFromHand(hand, card, lock_mod);
    }

    /// <summary>Pays what a card carries, or takes down what it was under, before it goes onto the hand.</summary>
    void CollectModifier(Cell card)
    {
        // The modifier itself stays on the card here; PlayFieldCard clears it once the combo has
        // been counted.
        if (card.modifier != CardModifier.none) AddModActInfo(card, CardActModType.destroy);
        AddUserChainActInfo();
        switch (card.modifier)
        {
            case CardModifier.none:
                break;
            case CardModifier.coins:
                AddCoinsActInfo(CoinsActType.coins_mod, CoinsAnalyticView.CoinsType.card, card.card_id, coins_modifier);
                ChangeUserCoinsCount(coins_modifier, CoinsAnalyticView.CoinsType.card);
                MoveCoinsBreak(card, coins_modifier);
                break;
            case CardModifier.chips:
                AddChipsActInfo(card.card_id, 1);
                ChangeUserChipsCount(1);
                // Reads the total after the chip has been added.
                MoveChipsBreak(card, user_chips_count);
                break;
            case CardModifier.cups or CardModifier.wands or CardModifier.sword or CardModifier.pentacles:
                MovePerkBreak(card);
                break;
            // Bombs, stepping ranks and curtains pay nothing, so just their view goes.
            default:
                if (card.modifier == CardModifier.curtain) CreateSoundEvent(0, WwiseName.cards_curtain_collect, card.card_id);
                ClearCardModView(card, card.modifier);
                break;
        }
    }

    /// <summary>Lays the suits of the tarot on plain cards: each gets its share of half the field.</summary>
    void CreatePerkModifier()
    {
        if (perk_proportion_arr.Length == 0) return;
        // Half the field rounded up: 7 cards give 4.
        var share = (GetFieldCardCount() + 1) / 2;
        LogTrace?.Invoke($"perk problem: create perk f_card_count={share}, c_arr={perk_proportion_arr.Length}");
        foreach (var perk in perk_proportion_arr)
        {
            // A percentage of the share, rounded up: 30 of a share of 4 is (120 + 99) / 100 = 2,
            // while a proportion of 0 gives 0. Because of the rounding the counts can add up to
            // more than the share.
            var count = (share * perk.proportion + 99) / 100;
            // Fetched anew for each perk, so cards that an earlier perk has marked are no longer
            // in it.
            var pool = GetNoModCardPool();
            LogTrace?.Invoke($"perk problem: count={count}, mod={perk.mod}, empty_pool={pool.Count}");
            // Ends early when the plain cards run out; the perks later in the array then get fewer
            // or none.
            for (; count > 0 && pool.Count > 0; count--)
            {
                var card = TakeRandom(pool);
                card.modifier = perk.mod;
                LogTrace?.Invoke($"perk problem: create mod={perk.mod}, card={card.card_id}");
            }
        }
    }

    Cell TakeRandom(cPoolInfo<Cell> pool)
    {
        // The pool must not be empty. The card is removed from it, so one pool never yields the
        // same card twice.
        var index = random.Range(pool.Count);
        var card = pool.Items[index];
        pool.RemoveItem(index);
        return card;
    }

    /// <summary>Plain field cards that carry nothing yet. The list is the scratch list.</summary>
    public cPoolInfo<Cell> GetNoModCardPool()
    {
        tmp_card_arr.Clear();
        foreach (var card in cardarr.Items)
            if (IsPlainCard(card)) tmp_card_arr.AddItem(card);
        return tmp_card_arr;
    }

    /// <summary>
    /// A card without a rank counts as plain, as its rank is drawn when it turns up.
    /// </summary>
    bool IsPlainCard(Cell card) =>
        card.modifier == CardModifier.none && (card.card == CardType.none || IsDefaultCard(card)) && IsFieldCard(card);

    /// <summary>
    /// Leaves out the suit lock (bsuit), which also costs a hand card to break.
    /// </summary>
    public static bool IsBlockCard(CardModifier modifier) => modifier == CardModifier.ice || IsHideCard(modifier);

    /// <summary>Colour ice hides the card: it may have no rank yet.</summary>
    public static bool IsHideCard(CardModifier modifier) =>
        modifier is CardModifier.color_ice_black or CardModifier.color_ice_red or CardModifier.color_ice;

    /// <summary>
    /// The other way round from IsBlockCard: suit locks are in, plain ice is out. PlayFieldCard
    /// adds ice itself to cover all the locks.
    /// </summary>
    public static bool IsModifierBlockCard(Cell card) => IsHideCard(card.modifier) || card.modifier == CardModifier.bsuit;

    /// <summary>
    /// Also true for a card with no modifier at all.
    /// </summary>
    public static bool IsModifierChain(Cell card) => !CardRules.IsBomb(card.modifier);

    /// <summary>
    /// Tells that the card has a curtain, not that the curtain is open; is_open holds that.
    /// </summary>
    public static bool IsOpenedCard(Cell card) => card.modifier == CardModifier.curtain;

    /// <summary>The suits of a lock that still hold.</summary>
    public static int GetSuitIceCount(Cell card) =>
        (card.modifier_suit != SuitType.disabled ? 1 : 0) + (card.modifier_suit_1 != SuitType.disabled ? 1 : 0)
        + (card.modifier_suit_2 != SuitType.disabled ? 1 : 0) + (card.modifier_suit_3 != SuitType.disabled ? 1 : 0);

    public static bool IsSuitIceExists(Cell card, Cell hand_card)
    {
        var suit = hand_card.suit;
        // Without this a card with no suit would match a slot still waiting for its suit, and a
        // disabled one would match a broken slot.
        if (suit is SuitType.none or SuitType.disabled) return false;
        return card.modifier_suit == suit || card.modifier_suit_1 == suit || card.modifier_suit_2 == suit || card.modifier_suit_3 == suit;
    }

    public static bool IsSuitIceBreak(Cell card) => card.modifier == CardModifier.bsuit && GetSuitIceCount(card) == 0;

    /// <summary>Breaks one suit of a lock. True when none is left.</summary>
    static bool GetSuitIceBreak(Cell hand_card, Cell card, out int index, out SuitType suit)
    {
        index = -1;
        suit = SuitType.none;
        // A wild breaks the first suit that still holds, whichever it is.
        var any = hand_card.card == CardType.wild;
        for (var i = 0; i < 4; i++)
        {
            ref var held = ref ModifierSuit(card, i);
            // Skips broken slots, and for an ordinary hand card those of another suit. If nothing
            // matches, index stays -1 and the lock is unchanged.
            if (held == SuitType.disabled || !any && held != hand_card.suit) continue;
            index = i;
            suit = held;
            // Writes through the reference into the card itself, so the suit has to be copied out
            // first. One suit goes per move: if two slots hold the same suit, the second stays.
            held = SuitType.disabled;
            break;
        }
        return GetSuitIceCount(card) == 0;
    }

    /// <summary>
    /// Returns the field itself, not its value, so callers can change the card through it. Pass 0
    /// to 3; any other index also lands on the last slot.
    /// </summary>
    static ref SuitType ModifierSuit(Cell card, int index)
    {
        if (index == 0) return ref card.modifier_suit;
        if (index == 1) return ref card.modifier_suit_1;
        if (index == 2) return ref card.modifier_suit_2;
        return ref card.modifier_suit_3;
    }

    /// <summary>A lock gets suits where its level names none.</summary>
    void SetRandomModSuitCard(Cell card, float tmmove)
    {
        if (card.modifier != CardModifier.bsuit) return;
        for (var i = 0; i < 4; i++)
        {
            ref var suit = ref ModifierSuit(card, i);
            // Fills only the undecided slots. A disabled slot stays out of the lock, and a suit
            // already named is kept, so a repeated call draws nothing new.
            if (suit == SuitType.none) suit = GetRandomSuitType_2();
        }
        ChangeSitIceChangeView(card, tmmove);
    }
}

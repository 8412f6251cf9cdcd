/// <summary>Which suit a new card gets. Locked cards need their suits on the hand, so those come in turns.</summary>
sealed class SuitChooser(CardTable table, FieldRandom random)
{
    static readonly SuitType[] suitarr = [SuitType.spades, SuitType.clubs, SuitType.diamonds, SuitType.heart];

    /// <summary>Hearts, diamonds, spades, clubs, by their values.</summary>
    const int AllSuits = 0b11110;

    /// <summary>
    /// These move only while an open lock waits. suit_cur_block_count is the number of suits chosen
    /// so far, suit_set_block_count the number at which a wanted suit is next due, and
    /// suit_block_wait_next the base from which that due number is drawn.
    /// </summary>
    int suit_block_wait_next, suit_set_block_count, suit_cur_block_count;

    public void Clear()
    {
        suit_cur_block_count = 0;
        suit_block_wait_next = 3;
        suit_set_block_count = random.Range(3);
    }

    public SuitType GetRandomSuitType() => suitarr[random.Range(0, suitarr.Length)];

    /// <summary>
    /// With 1 due at first and an offset of 1 drawn later, choice 0 is ordinary, choice 1 takes the
    /// wanted suit and sets the due number to 3 + 1 = 4, choices 2 and 3 are ordinary, and choice 4
    /// takes a wanted suit again.
    /// </summary>
    public SuitType GetRandomSuitType(CardType card_type)
    {
        if (!TryGetRandomSuitBlock(out var wanted)) return GetRandomSuitTypeForCard(card_type);

        SuitType suit;
        if (suit_cur_block_count < suit_set_block_count)
        {
            suit = GetRandomSuitTypeForCard(card_type);
        }
        else
        {
            suit_set_block_count = suit_block_wait_next + random.Range(0, 3);
            suit = wanted;
            // A suit that already shows more than once gives way to the ordinary choice, yet the
            // turn is spent, because the next due number is already set.
            if (table.GetUpCardCount(wanted) > 1)
            {
                table.LogTrace?.Invoke($"SUIT: {wanted}");
                suit = GetRandomSuitTypeForCard(card_type);
            }
        }

        if (suit_cur_block_count >= suit_block_wait_next) suit_block_wait_next += 3;
        suit_cur_block_count++;
        return suit;
    }

    /// <summary>A suit that some open lock still waits for.</summary>
    bool TryGetRandomSuitBlock(out SuitType suit)
    {
        var locks = 0;
        foreach (var card in table.cardarr.Items)
        {
            if (card.modifier != CardModifier.bsuit || !card.is_open || !table.IsUpFieldCard(card)) continue;
            locks |= 1 << (int)card.modifier_suit | 1 << (int)card.modifier_suit_1 | 1 << (int)card.modifier_suit_2 | 1 << (int)card.modifier_suit_3;
        }

        locks &= AllSuits;
        suit = locks == 0 ? SuitType.none : PickSuit(locks);
        return locks != 0;
    }

    /// <summary>
    /// Needs at least one bit set, which both callers check. Each skip clears the lowest bit:
    /// 0b10100 with one skip leaves 0b10000, so the suit with value 4 is returned.
    /// </summary>
    SuitType PickSuit(int suits)
    {
        for (var skip = random.Range(0, BitOperations.PopCount((uint)suits)); skip > 0; skip--) suits &= suits - 1;
        return (SuitType)BitOperations.TrailingZeroCount(suits);
    }

    /// <summary>A suit in which this rank can't be seen anywhere, if there is one left.</summary>
    SuitType GetRandomSuitTypeForCard(CardType card_type)
    {
        var free = GetFreeCardSuit(card_type);
        var suit = free == 0 ? GetRandomSuitType() : PickSuit(free);
        // Takes four steps at most, so it ends even when the rank is crowded in every suit.
        for (var i = 0; i < suitarr.Length && table.GetUpCardCount(card_type, suit) > 1; i++) suit = suitarr[i];
        return suit;
    }

    int GetFreeCardSuit(CardType card_type)
    {
        var free = AllSuits;
        foreach (var card in table.cardarr.Items)
        {
            if (card.card == card_type && table.IsUpFieldCard(card)) free &= ~(1 << (int)card.suit);
        }

        // Only the last three hand cards count; with fewer, the lower bound keeps the index from
        // going negative.
        for (var i = Math.Max(0, table.hand_card_arr.Count - 3); i < table.hand_card_arr.Count; i++)
        {
            if (table.hand_card_arr[i] is { } card && card.card == card_type) free &= ~(1 << (int)card.suit);
        }

        return free;
    }
}

/// <summary>Which suit a new card gets. Suits that open locks need come up regularly.</summary>
sealed class SuitChooser(CardTable table, FieldRandom random)
{
    static readonly SuitType[] suitArr = [SuitType.spades, SuitType.clubs, SuitType.diamonds, SuitType.heart];

    /// <summary>Hearts, diamonds, spades, clubs, by their values.</summary>
    const int AllSuits = 0b11110;

    /// <summary>
    /// Calls are counted only while an open lock waits. A lock's suit is due once suitCurBlockCount
    /// reaches suitSetBlockCount, and suitBlockWaitNext is the base for the next due count.
    /// </summary>
    int suitBlockWaitNext, suitSetBlockCount, suitCurBlockCount;

    public void Clear()
    {
        suitCurBlockCount = 0;
        suitBlockWaitNext = 3;
        suitSetBlockCount = random.Range(3);
    }

    public SuitType GetRandomSuitType() => suitArr[random.Range(0, suitArr.Length)];

    public SuitType GetRandomSuitType(CardType cardType)
    {
        if (!TryGetRandomSuitBlock(out var wanted)) return GetRandomSuitTypeForCard(cardType);

        SuitType suit;
        if (suitCurBlockCount < suitSetBlockCount) suit = GetRandomSuitTypeForCard(cardType);
        else
        {
            // The next due count is 0 to 2 above the base: with base 3 it is 3, 4 or 5. It moves
            // even if the wanted suit is then refused, so a refusal uses up the turn.
            suitSetBlockCount = suitBlockWaitNext + random.Range(0, 3);
            suit = wanted;
            if (table.GetUpCardCount(wanted) > 1)
            {
                table.LogTrace?.Invoke($"SUIT: {wanted}");
                suit = GetRandomSuitTypeForCard(cardType);
            }
        }

        // Tested before the count goes up, so the base steps from 3 to 6 at count 3, then to 9 at
        // count 6.
        if (suitCurBlockCount >= suitBlockWaitNext) suitBlockWaitNext += 3;
        suitCurBlockCount++;
        return suit;
    }

    /// <summary>A suit that some open lock still waits for.</summary>
    bool TryGetRandomSuitBlock(out SuitType suit)
    {
        var locks = 0;
        foreach (var card in table.cardArr.Items)
        {
            if (card.modifier != CardModifier.bsuit || !card.is_open || !table.IsUpFieldCard(card)) continue;
            locks |= 1 << (int)card.modifier_suit | 1 << (int)card.modifier_suit_1 | 1 << (int)card.modifier_suit_2 | 1 << (int)card.modifier_suit_3;
        }

        // Drops bits outside 1 to 4, so a lock slot with another value asks for nothing.
        locks &= AllSuits;
        suit = locks == 0 ? SuitType.none : PickSuit(locks);
        return locks != 0;
    }

    SuitType PickSuit(int suits)
    {
        // Clears the lowest set bit skip times: 0b10110 with skip 1 leaves 0b10100, so value 2.
        // Callers must rule out an empty set.
        for (var skip = random.Range(0, BitOperations.PopCount((uint)suits)); skip > 0; skip--) suits &= suits - 1;
        return (SuitType)BitOperations.TrailingZeroCount(suits);
    }

    /// <summary>A suit in which this rank can't be seen anywhere, if there is one left.</summary>
    SuitType GetRandomSuitTypeForCard(CardType cardType)
    {
        var free = GetFreeCardSuit(cardType);
        var suit = free == 0 ? GetRandomSuitType() : PickSuit(free);
        // Takes the last suit untested, so the loop ends even when every suit is crowded.
        for (var i = 0; i < suitArr.Length && table.GetUpCardCount(cardType, suit) > 1; i++) suit = suitArr[i];
        return suit;
    }

    int GetFreeCardSuit(CardType cardType)
    {
        var free = AllSuits;
        foreach (var card in table.cardArr.Items)
            if (card.card == cardType && table.IsUpFieldCard(card)) free &= ~(1 << (int)card.suit);
        // Looks at the top three hand cards, or fewer in a short hand.
        for (var i = Math.Max(0, table.handCardArr.Count - 3); i < table.handCardArr.Count; i++)
            if (table.handCardArr[i] is { } card && card.card == cardType) free &= ~(1 << (int)card.suit);
        return free;
    }
}

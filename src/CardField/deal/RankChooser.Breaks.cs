// Ranks that end a run: they fit neither the hand nor any open card.
sealed partial class RankChooser
{
    /// <summary>The ranks, one bit each, that are next to no open card.</summary>
    int GetFieldBreakTypePool()
    {
        var pool = (1 << Ranks) - 1;
        foreach (var card in table.cardArr.Items)
            if (CardRules.IsRank(card.card) && table.IsUpFieldCard(card)) pool &= ~RankNeighbours(card.card);
        return pool;
    }

    int GetBreakPool(ReadOnlySpan<int> counts)
    {
        var pool = GetFieldBreakTypePool();
        if (table.GetUpHandCard() is { } hand) pool &= ~RankNeighbours(hand.card);
        for (var i = 0; i < Ranks; i++)
            if (counts[i] >= 3) pool &= ~(1 << i);
        return pool;
    }

    public CardType GetFieldAndHandBreakCardType()
    {
        Span<int> counts = stackalloc int[Ranks];
        table.CountUpRanks(counts);
        var pool = GetBreakPool(counts);
        if ((pool & (pool - 1)) != 0 && CardRules.IsRank(lastCardUp)) pool &= ~(1 << CardRules.RankIndex(lastCardUp));
        if (pool == 0) return GetUniqueUpCardType(GetRandomCard());

        if (SeenTimes(pool, counts, 0) is var unseen and not 0) return Pick(unseen);

        var other = GetRandomCard();
        return SeenTimes(pool, counts, 1) is var once and not 0 ? Pick(once) : GetUniqueUpCardType(other);
    }

    /// <summary>For a drawn card. It lies on the hand already, still without a rank.</summary>
    public CardType GetFieldAndHandBreakCardTypeForHand()
    {
        Span<int> counts = stackalloc int[Ranks];
        table.CountUpRanks(counts);
        var pool = GetBreakPool(counts);
        if ((pool & (pool - 1)) != 0 && GetPrewHandCard(out var below) && CardRules.IsRank(below.card)) pool &= ~(1 << CardRules.RankIndex(below.card));

        for (var times = 0; times <= 2; times++)
            if (SeenTimes(pool, counts, times) is var ranks and not 0) return Pick(ranks);
        return GetUniqueUpCardType(GetRandomCard());
    }

    static int SeenTimes(int pool, ReadOnlySpan<int> counts, int times)
    {
        var ranks = 0;
        for (var i = 0; i < Ranks; i++)
            if (counts[i] == times) ranks |= 1 << i;
        return pool & ranks;
    }

    /// <summary>The card below the top of the hand.</summary>
    bool GetPrewHandCard([NotNullWhen(true)] out Cell? cell)
    {
        cell = table.handCardArr.Count > 1 ? table.handCardArr[table.handCardArr.Count - 2] : null;
        return cell is not null;
    }
}

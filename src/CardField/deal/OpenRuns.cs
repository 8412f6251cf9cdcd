/// <summary>The runs that lie ready among the face-up cards.</summary>
sealed class OpenRuns(CardTable table)
{
    readonly sPoolInfo<ReadyChain> allChains = new();

    /// <summary>The open ranks as they were read last.</summary>
    public ChainSearch Search { get; } = new();

    /// <summary>Reads the face-up cards for a search; returns the place of the card that is still to get its rank.</summary>
    public int ReadUpCards(Cell? trial = null)
    {
        var place = -1;
        Search.Clear();
        foreach (var card in table.cardArr.Items)
        {
            if (card == trial) place = Search.Add(ChainSearch.NoRank);
            else if (CardRules.IsRank(card.card) && table.IsUpFieldCard(card)) Search.Add(CardRules.RankIndex(card.card));
        }

        return place;
    }

    /// <summary>The length of the longest run that begins with this card, itself included.</summary>
    public int GetReadyChainsLength(Cell checkCard)
    {
        var rank = CardRules.RankIndex(checkCard.card);
        var place = ReadUpCards(checkCard);
        if (place < 0) return Search.FromOutside(rank).Count;

        Search.Change(place, rank);
        return Search.From(place).Count;
    }

    public int GetMaxReadyChainLength()
    {
        ReadUpCards();
        return Search.Longest();
    }

    /// <summary>The longest run from each card that was read; the list is good until the next call.</summary>
    public sPoolInfo<ReadyChain> GetAllChain()
    {
        allChains.Clear();
        for (var i = 0; i < Search.Count; i++)
            if (Search.IsRanked(i)) allChains.AddItem(Search.From(i));
        return allChains;
    }
}

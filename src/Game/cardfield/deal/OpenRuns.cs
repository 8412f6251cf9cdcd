// The runs that lie ready among the face-up cards.
public sealed partial class GameFieldInfo
{
    readonly ChainSearch up_chains = new();
    readonly sPoolInfo<ReadyChain> all_chains = new();

    /// <summary>Place in the ring of ranks; anything without a rank counts as a two.</summary>
    static int RankIndex(CardType card) => CardRules.IsRank(card) ? card - CardType.c_2 : 0;

    static CardType RankAt(int index) => CardType.c_2 + index;

    static int RankNeighbours(CardType card) => ChainSearch.Neighbours(RankIndex(card));

    bool IsUpFieldCard(Cell card) => card.is_up && IsFieldCard(card);

    /// <summary>Takes down the face-up cards for a search; returns the place of a card that is still to get its rank.</summary>
    int ReadUpCards(Cell? trial = null)
    {
        var place = -1;
        up_chains.Clear();
        foreach (var card in cardarr.Items)
        {
            if (card == trial) place = up_chains.Add(ChainSearch.NoRank);
            else if (CardRules.IsRank(card.card) && IsUpFieldCard(card)) up_chains.Add(RankIndex(card.card));
        }

        return place;
    }

    /// <summary>The number of cards in the longest run that begins at a card, itself counted.</summary>
    public int GetReadyChainsLength(Cell? check_card)
    {
        if (check_card == null) return 0;

        var place = ReadUpCards(check_card);
        if (place < 0) return up_chains.FromOutside(RankIndex(check_card.card)).Count;

        up_chains.Change(place, RankIndex(check_card.card));
        return up_chains.From(place).Count;
    }

    int GetMaxReadyChainLength()
    {
        ReadUpCards();
        return up_chains.Longest();
    }

    /// <summary>The longest run from each face-up card; the list is good until the next call.</summary>
    sPoolInfo<ReadyChain> GetAllChain()
    {
        all_chains.Clear();
        for (var i = 0; i < up_chains.Count; i++)
        {
            if (up_chains.IsRanked(i)) all_chains.AddItem(up_chains.From(i));
        }

        return all_chains;
    }

    /// <summary>The star row would give a star too many with a run of this length.</summary>
    bool IsComboStarLimit(int max_chain_length) =>
        originaltipsdata.Length == 0 && combo_config.Length > 0
        && user_star_count > star_limit
        && max_chain_length + user_combo_card_count >= GetComboInfo().card_count - 1;

    bool IsComboNextStarLimit(int max_chain_length) =>
        originaltipsdata.Length == 0 && combo_arr.Count > 0
        && user_star_count >= star_limit
        && max_chain_length >= GetComboInfo().card_count - 1;
}

/// <summary>Which rank a new card gets: one that continues a run, or one that fits nowhere.</summary>
sealed partial class RankChooser(CardTable table, FieldRandom random, OpenRuns runs)
{
    const int Ranks = 13;

    /// <summary>At most this many open cards have the same rank.</summary>
    const int MostSameUpCards = 5;

    static readonly int[] rareLimits = [1, 2, 3, 6, 10];

    readonly int[] cardCountDict = new int[Ranks]; // cards of each rank that the level has seen, the two first
    readonly int[] chainCardType = new int[Ranks]; // cards of each rank that were made for the current run
    readonly sPoolInfo<CardType> rankCandidates = new();
    CardType lastCardUp; // turned face up most recently, none after every tap

    public void Clear()
    {
        Array.Clear(cardCountDict);
        ClearChain();
        lastCardUp = CardType.none;
    }

    public void ClearChain() => Array.Clear(chainCardType);

    public void SetLastCardUp(CardType card) => lastCardUp = card;

    public void AddChainCardCount(CardType card) => cardCountDict[CardRules.RankIndex(card)]++;

    public void AddChainCardType(CardType card) => chainCardType[CardRules.RankIndex(card)]++;

    /// <summary>A random rank among those that the level has seen least.</summary>
    public CardType GetRandomCard()
    {
        foreach (var limit in rareLimits)
        {
            var rare = 0;
            for (var i = 0; i < Ranks; i++)
                if (cardCountDict[i] <= limit) rare |= 1 << i;
            if (rare != 0) return Pick(rare);
        }

        return CardRules.RankAt(random.Range(0, Ranks));
    }

    /// <summary>One of the ranks whose bits are set.</summary>
    CardType Pick(int ranks)
    {
        for (var skip = random.Range(0, BitOperations.PopCount((uint)ranks)); skip > 0; skip--) ranks &= ranks - 1;
        return CardRules.RankAt(BitOperations.TrailingZeroCount(ranks));
    }

    public CardType GetUniqueUpCardType(CardType checkType) =>
        table.GetUpCardCount(checkType) < MostSameUpCards ? checkType : GetRandomCard();

    /// <summary>The rank of the pool that is seen least; chance decides between equals.</summary>
    CardType GetMinFieldCountCard(ReadOnlySpan<CardType> pool)
    {
        Span<int> counts = stackalloc int[Ranks];
        table.CountUpRanks(counts);
        int least = int.MaxValue, equals = 0;
        var choice = CardType.none;
        foreach (var card in pool)
        {
            var count = counts[CardRules.RankIndex(card)];
            if (count > least) continue;

            equals = count < least ? 1 : equals + 1;
            least = count;
            if (random.Range(0, equals) == 0) choice = card;
        }

        return choice;
    }

    /// <summary>The rank of the pool that the current run has used least.</summary>
    CardType GetMinChainCard(ReadOnlySpan<CardType> pool)
    {
        var choice = GetMinFieldCountCard(pool);
        var min = 0;
        var seen = false;
        foreach (var card in pool)
        {
            var uses = chainCardType[CardRules.RankIndex(card)];
            if (uses > 0 && seen && uses >= min) continue;

            choice = card;
            min = uses;
            seen |= uses > 0;
        }

        return choice;
    }

    /// <summary>A rank that extends the longest open run, for drawn cards and the first cards of a level.</summary>
    public CardType GetRandomNextChainCardField()
    {
        var choice = GetRandomCard();
        runs.ReadUpCards();
        var longest = default(ReadyChain);
        foreach (var chain in runs.GetAllChain().Items)
            if (chain.Count > longest.Count) longest = chain;
        if (longest.Count > 0)
        {
            rankCandidates.Clear();
            AddNeighbours(longest.First);
            if (longest.Count > 1) AddNeighbours(longest.Last);
            choice = GetMinFieldCountCard(rankCandidates.Items);
        }

        return GetUniqueUpCardType(choice);
    }

    void AddNeighbours(int rank)
    {
        rankCandidates.AddItem(CardRules.RankAt(Next(rank)));
        rankCandidates.AddItem(CardRules.RankAt(Previous(rank)));
    }

    /// <summary>The two ranks next to a card's, one bit each.</summary>
    static int RankNeighbours(CardType card) => ChainSearch.Neighbours(CardRules.RankIndex(card));

    static int Next(int rank) => (rank + 1) % Ranks;

    static int Previous(int rank) => (rank + Ranks - 1) % Ranks;

    /// <summary>A rank with which a turned card extends the run from the hand, but not beyond the plan; none if there is no such rank.</summary>
    /// <param name="leaveLast">The run must not clear the field: the last cards are for bought ones.</param>
    public CardType GetRandomNextChainCardField(Cell checkCard, int rest, bool leaveLast)
    {
        var hand = table.GetUpHandCard();
        if (hand is null || rest <= 0) return CardType.none;

        var handRank = CardRules.RankIndex(hand.card);
        var place = runs.ReadUpCards(checkCard);
        var chain = runs.Search.FromOutside(handRank);
        if (rest < chain.Count - 1) return CardType.none;

        var field = table.GetFieldCardCount();
        rankCandidates.Clear();
        foreach (var rank in (ReadOnlySpan<int>)[Next(chain.Last), Previous(chain.Last)])
        {
            runs.Search.Change(place, rank);
            var length = runs.Search.FromOutside(handRank).Count - 1;
            if (rest >= length && (length < field - 2 || !leaveLast)) rankCandidates.AddItem(CardRules.RankAt(rank));
        }

        return rankCandidates.Count == 0 ? CardType.none : GetRareCandidate(2);
    }

    /// <summary>A rank that makes a later run longer, but no longer than planned, and that can't be played yet.</summary>
    public CardType GetRandomLimitChainCardField(Cell checkCard, int nextChainLength)
    {
        var fallback = GetFieldAndHandBreakCardType();
        var playable = RankNeighbours(table.GetUpHandCard()?.card ?? CardType.none);
        var place = runs.ReadUpCards(checkCard);
        int fits = 0, tried = 0;
        rankCandidates.Clear();
        foreach (var chain in runs.GetAllChain().Items)
        {
            if (chain.Count > nextChainLength || (chain.Ranks & playable) != 0) continue;

            TryNeighbours(chain.First);
            if (chain.Count > 1) TryNeighbours(chain.Last);
        }

        return rankCandidates.Count == 0 ? fallback : GetRareCandidate(1);

        void TryNeighbours(int end)
        {
            TryRank(Next(end));
            TryRank(Previous(end));
        }

        void TryRank(int rank)
        {
            var bit = 1 << rank;
            if ((playable & bit) != 0) return;

            if ((tried & bit) == 0)
            {
                tried |= bit;
                runs.Search.Change(place, rank);
                if (runs.Search.Longest() < nextChainLength) fits |= bit;
            }

            if ((fits & bit) != 0) rankCandidates.AddItem(CardRules.RankAt(rank));
        }
    }

    CardType GetRareCandidate(int mostSeen)
    {
        var rank = GetMinChainCard(rankCandidates.Items);
        if (table.GetUpCardCount(rank) > mostSeen) rank = GetMinFieldCountCard(rankCandidates.Items);
        return GetUniqueUpCardType(rank);
    }
}

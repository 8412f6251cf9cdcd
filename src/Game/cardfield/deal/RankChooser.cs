/// <summary>Which rank a new card gets: one that continues a run, or one that fits nowhere.</summary>
sealed partial class RankChooser(CardTable table, FieldRandom random, OpenRuns runs)
{
    const int Ranks = 13;

    /// <summary>The same rank lies open at most this often.</summary>
    const int MostSameUpCards = 5;

    static readonly int[] RareLimits = [1, 2, 3, 6, 10];

    readonly int[] card_count_dict = new int[Ranks]; // cards of each rank that the level has seen, the two first
    readonly int[] chain_card_type = new int[Ranks]; // cards of each rank that were made for the current run
    readonly sPoolInfo<CardType> rank_candidates = new();
    CardType last_card_up; // turned face up most recently, none after every tap

    public void Clear()
    {
        Array.Clear(card_count_dict);
        ClearChain();
        last_card_up = CardType.none;
    }

    public void ClearChain() => Array.Clear(chain_card_type);

    public void SetLastCardUp(CardType card) => last_card_up = card;

    public void AddChainCardCount(CardType card) => card_count_dict[CardRules.RankIndex(card)]++;

    public void AddChainCardType(CardType card) => chain_card_type[CardRules.RankIndex(card)]++;

    /// <summary>A random rank among those that the level has seen least.</summary>
    public CardType GetRandomCard()
    {
        foreach (var limit in RareLimits)
        {
            var rare = 0;
            for (var i = 0; i < Ranks; i++)
            {
                if (card_count_dict[i] <= limit) rare |= 1 << i;
            }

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

    public CardType GetUniqueUpCardType(CardType check_type) =>
        table.GetUpCardCount(check_type) < MostSameUpCards ? check_type : GetRandomCard();

    /// <summary>The rank of the pool that is seen least; chance decides between equals.</summary>
    CardType GetMinFildCountCard(ReadOnlySpan<CardType> pool)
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
        var choice = GetMinFildCountCard(pool);
        var min = 0;
        var seen = false;
        foreach (var card in pool)
        {
            var uses = chain_card_type[CardRules.RankIndex(card)];
            if (uses > 0 && seen && uses >= min) continue;

            choice = card;
            min = uses;
            seen |= uses > 0;
        }

        return choice;
    }

    /// <summary>A rank that prolongs the longest open run, for drawn cards and the first cards of a level.</summary>
    public CardType GetRandomNextChainCardField()
    {
        var choice = GetRandomCard();
        runs.ReadUpCards();
        var longest = default(ReadyChain);
        foreach (var chain in runs.GetAllChain().Items)
        {
            if (chain.Count > longest.Count) longest = chain;
        }

        if (longest.Count > 0)
        {
            rank_candidates.Clear();
            AddNeighbours(longest.First);
            if (longest.Count > 1) AddNeighbours(longest.Last);
            choice = GetMinFildCountCard(rank_candidates.Items);
        }

        return GetUniqueUpCardType(choice);
    }

    void AddNeighbours(int rank)
    {
        rank_candidates.AddItem(CardRules.RankAt(Next(rank)));
        rank_candidates.AddItem(CardRules.RankAt(Previous(rank)));
    }

    /// <summary>The two ranks next to a card's, one bit each.</summary>
    static int RankNeighbours(CardType card) => ChainSearch.Neighbours(CardRules.RankIndex(card));

    static int Next(int rank) => (rank + 1) % Ranks;

    static int Previous(int rank) => (rank + Ranks - 1) % Ranks;

    /// <summary>A rank with which a turned card prolongs the run from the hand, but not beyond the plan; none if there is none.</summary>
    /// <param name="leave_last">The run must not clear the field: the last cards are for bought ones.</param>
    public CardType GetRandomNextChainCardField(Cell check_card, int rest, bool leave_last)
    {
        var hand = table.GetUpHandCard();
        if (hand is null || rest <= 0) return CardType.none;

        var handRank = CardRules.RankIndex(hand.card);
        var place = runs.ReadUpCards(check_card);
        var chain = runs.Search.FromOutside(handRank);
        if (rest < chain.Count - 1) return CardType.none;

        var field = table.GetFieldCardCount();
        rank_candidates.Clear();
        foreach (var rank in (ReadOnlySpan<int>)[Next(chain.Last), Previous(chain.Last)])
        {
            runs.Search.Change(place, rank);
            var length = runs.Search.FromOutside(handRank).Count - 1;
            if (rest >= length && (length < field - 2 || !leave_last)) rank_candidates.AddItem(CardRules.RankAt(rank));
        }

        return rank_candidates.Count == 0 ? CardType.none : GetRareCandidate(2);
    }

    /// <summary>A rank that makes a later run longer, but no longer than planned, and that can't be played yet.</summary>
    public CardType GetRandomLimitChainCardField(Cell check_card, int next_chain_length)
    {
        var fallback = GetFieldAndHandBreakCardType();
        var playable = RankNeighbours(table.GetUpHandCard()?.card ?? CardType.none);
        var place = runs.ReadUpCards(check_card);
        int fits = 0, tried = 0;
        rank_candidates.Clear();
        foreach (var chain in runs.GetAllChain().Items)
        {
            if (chain.Count > next_chain_length || (chain.Ranks & playable) != 0) continue;

            TryNeighbours(chain.First);
            if (chain.Count > 1) TryNeighbours(chain.Last);
        }

        return rank_candidates.Count == 0 ? fallback : GetRareCandidate(1);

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
                if (runs.Search.Longest() < next_chain_length) fits |= bit;
            }

            if ((fits & bit) != 0) rank_candidates.AddItem(CardRules.RankAt(rank));
        }
    }

    CardType GetRareCandidate(int most_seen)
    {
        var rank = GetMinChainCard(rank_candidates.Items);
        if (table.GetUpCardCount(rank) > most_seen) rank = GetMinFildCountCard(rank_candidates.Items);
        return GetUniqueUpCardType(rank);
    }
}

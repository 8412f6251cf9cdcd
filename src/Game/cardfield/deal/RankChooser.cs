using System.Numerics;

// Which rank a new card gets: one that continues a run, or one that fits nowhere.
public sealed partial class GameFieldInfo
{
    const int Ranks = 13;

    /// <summary>The same rank lies open at most this often.</summary>
    const int MostSameUpCards = 5;

    static readonly int[] RareLimits = [1, 2, 3, 6, 10];

    readonly sPoolInfo<CardType> rank_candidates = new();

    /// <summary>A random rank among those that the level has seen least.</summary>
    CardType GetRandomCard()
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

        return RankAt(random.Range(0, Ranks));
    }

    /// <summary>For cards that are only shown, such as those that fall off a lost field.</summary>
    void CreateRandomForCard(Cell card)
    {
        if (card.suit == SuitType.none) card.suit = GetRandomSuitType();
        if (card.card == CardType.none) card.card = GetRandomCard();
    }

    /// <summary>One of the ranks whose bits are set.</summary>
    CardType Pick(int ranks)
    {
        for (var skip = random.Range(0, BitOperations.PopCount((uint)ranks)); skip > 0; skip--) ranks &= ranks - 1;
        return RankAt(BitOperations.TrailingZeroCount(ranks));
    }

    CardType GetUniqueUpCardType(CardType check_type) =>
        GetUpCardCount(check_type) < MostSameUpCards ? check_type : GetRandomCard();

    /// <summary>The rank of the pool that is seen least; chance decides between equals.</summary>
    CardType GetMinFildCountCard(ReadOnlySpan<CardType> pool)
    {
        Span<int> counts = stackalloc int[Ranks];
        CountUpRanks(counts);
        int least = int.MaxValue, equals = 0;
        var choice = CardType.none;
        foreach (var card in pool)
        {
            var count = counts[RankIndex(card)];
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
            var uses = chain_card_type[RankIndex(card)];
            if (uses > 0 && seen && uses >= min) continue;

            choice = card;
            min = uses;
            seen |= uses > 0;
        }

        return choice;
    }

    /// <summary>A rank that prolongs the longest open run, for drawn cards and the first cards of a level.</summary>
    CardType GetRandomNextChainCardField()
    {
        var choice = GetRandomCard();
        ReadUpCards();
        var longest = default(ReadyChain);
        foreach (var chain in GetAllChain().Items)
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
        rank_candidates.AddItem(RankAt(Next(rank)));
        rank_candidates.AddItem(RankAt(Previous(rank)));
    }

    static int Next(int rank) => (rank + 1) % Ranks;

    static int Previous(int rank) => (rank + Ranks - 1) % Ranks;

    /// <summary>A rank with which a turned card prolongs the run from the hand, but not beyond the plan; none if there is none.</summary>
    CardType GetRandomNextChainCardField(Cell check_card, int rest)
    {
        var hand = GetUpHandCard();
        if (hand == null || rest <= 0) return CardType.none;

        var handRank = RankIndex(hand.card);
        var place = ReadUpCards(check_card);
        var chain = up_chains.FromOutside(handRank);
        if (rest < chain.Count - 1) return CardType.none;

        var field = GetFieldCardCount();
        rank_candidates.Clear();
        foreach (var rank in (ReadOnlySpan<int>)[Next(chain.Last), Previous(chain.Last)])
        {
            up_chains.Change(place, rank);
            var length = up_chains.FromOutside(handRank).Count - 1;
            if (rest >= length && (length < field - 2 || total_level_extra <= 0)) rank_candidates.AddItem(RankAt(rank));
        }

        return rank_candidates.Count == 0 ? CardType.none : GetRareCandidate(2);
    }

    /// <summary>A rank that makes a later run longer, but no longer than planned, and that can't be played yet.</summary>
    CardType GetRandomLimitChainCardField(Cell check_card, int next_chain_length)
    {
        var fallback = GetFieldAndHandBreakCardType();
        var playable = RankNeighbours(GetUpHandCard()?.card ?? CardType.none);
        var place = ReadUpCards(check_card);
        int fits = 0, tried = 0;
        rank_candidates.Clear();
        foreach (var chain in GetAllChain().Items)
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
                up_chains.Change(place, rank);
                if (up_chains.Longest() < next_chain_length) fits |= bit;
            }

            if ((fits & bit) != 0) rank_candidates.AddItem(RankAt(rank));
        }
    }

    CardType GetRareCandidate(int most_seen)
    {
        var rank = GetMinChainCard(rank_candidates.Items);
        if (GetUpCardCount(rank) > most_seen) rank = GetMinFildCountCard(rank_candidates.Items);
        return GetUniqueUpCardType(rank);
    }
}

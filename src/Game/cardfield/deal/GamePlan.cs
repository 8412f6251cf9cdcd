/// <summary>What a plan must know of its level beside the cards on the table.</summary>
/// <param name="Field">Field cards at the start.</param>
/// <param name="Stock">Stock cards at the start.</param>
/// <param name="Fuu">How kind the deal is, in percent of cards to spare.</param>
/// <param name="IsLesson">It has tips, and is dealt as its author wants it.</param>
/// <param name="StarCombos">The length of each combo that may give a star.</param>
readonly record struct PlanTerms(int Field, int Stock, int Fuu, bool IsLesson, int[] StarCombos);

/// <summary>
/// The game plan: one chain length for each draw from the stock. While a chain is due, new cards continue a run;
/// afterwards they fit nowhere, until the player draws again.
/// </summary>
sealed partial class GamePlan(CardTable table, FieldRandom random, OpenRuns runs)
{
    /// <summary>Up to this setting the deal is tight; above it, the setting is the share of cards to spare.</summary>
    const int LastTightPlan = 14;

    const float MaxPotion = .5f;

    readonly sPoolInfo<int> tmp_chain_length = new(); // a plan before it is shuffled
    PlanTerms terms;

    internal readonly sPoolInfo<int> chain_length = new(); // the chain that is due now is the first

    public void CreateGamePlan(PlanTerms terms)
    {
        this.terms = terms;
        if (terms.Fuu <= LastTightPlan)
        {
            CreateMainGamePlan();
            return;
        }

        var potion = Math.Min(terms.Fuu * .01f, MaxPotion);
        if (total_level_extra > 0) CreateGamePlanExtra(potion);
        else CreateGamePlanNoExtra(potion);
    }

    void CreateMainGamePlan()
    {
        ClearPlan();
        var blocks = table.GetBlockCardCount();
        int field = terms.Field, stock = terms.Stock;

        var reserve = random.Range(0, 2) + table.GetFieldModCount(CardModifier.bsuit) + (blocks != 0 ? blocks / 2 + 3 : 1);
        var chains = random.Range(5, 7);
        var last = random.Range(1, 4);
        if (total_level_extra > 0 && !terms.IsLesson) reserve = -(3 + random.Range(0, 2));

        var draws = stock < field ? stock + GetFieldPlusWildCardPlan() - chains - 1 - reserve : field;
        var zeros = Share(random.Range(.4f, .5f), draws);
        var ones = Share(random.Range(.3f, .4f), draws);

        var (stars, starCards) = PlanStarCombos();
        var (surprise, surpriseCount) = random.Range(0, 100) < 5 ? (random.Range(7, 9), 1) : (0, 0);
        if (surpriseCount > 0) tmp_chain_length.AddItem(surprise);
        AddChains(1, ones);
        AddChains(0, zeros);

        var rest = field - (last + ones + starCards + surprise);
        var free = stock - 1 - (reserve + chains + zeros + ones + stars + surpriseCount);
        free -= AddLongChains(rest, chains);
        AddChains(0, free);

        CorrectChainWithBlockCards(tmp_chain_length, blocks);
        CorrectChainWithBlockCards(tmp_chain_length, blocks);
        RandomizeMaxChain(tmp_chain_length);
        chain_length.AddItem(last);
        CheckMaxChainLength();
    }

    void CreateGamePlanExtra(float potion)
    {
        ClearPlan();
        var spared = Ceiling(terms.Field * potion);
        var chains = random.Range(3, 5);
        var last = random.Range(1, 3);
        var empty = random.Range(.5f, .6f);

        var draws = terms.Stock + GetFieldPlusWildCardPlan();
        var ones = Share(1 - empty, draws);
        var zeros = Share(empty, draws);
        AddChains(1, ones);
        AddChains(0, zeros);

        var free = draws - zeros - ones - 1;
        if (terms.Field + last - spared - ones >= 1) free -= chains;
        AddChains(0, free);

        RandomizeMaxChain(tmp_chain_length);
        chain_length.AddItem(last);
        CheckMaxChainLength();
    }

    void CreateGamePlanNoExtra(float potion)
    {
        ClearPlan();
        int stock = terms.Stock, plus = GetFieldPlusWildCardPlan();
        var spared = Ceiling(stock * potion);
        var chains = random.Range(3, 5);
        var last = random.Range(1, 3);
        var afterLast = random.Range(3, 5);
        var late = random.Range(1, 5);
        var latest = random.Range(2, 4);
        var zeroShare = random.Range(.4f, .5f);
        var oneShare = random.Range(.3f, .4f);

        var draws = stock + plus - spared;
        var ones = Share(oneShare, draws);
        var zeros = Share(zeroShare, draws);
        AddChains(1, ones);
        AddChains(0, zeros);

        var free = draws - chains - 1 - zeros - ones + plus;
        free -= AddLongChains(terms.Field + last - ones, chains);
        AddChains(0, free);

        CorrectChainWithBlockCards(tmp_chain_length, table.GetBlockCardCount());
        RandomizeMaxChain(tmp_chain_length);
        chain_length.AddItem(last);
        chain_length.AddItem(afterLast);
        chain_length.AddItem(late);
        chain_length.AddItem(latest);
        CheckMaxChainLength();
    }

    void ClearPlan()
    {
        chain_length.Clear();
        tmp_chain_length.Clear();
        prepared_chain_card.Clear();
    }

    /// <summary>Single precision decides the last card, so both factors must be floats.</summary>
    static int Share(float part, int count) => Ceiling(Math.Max(part, 0f) * count) - 1;

    static int Ceiling(float value) => (int)MathF.Ceiling(value);

    void AddChains(int length, int count)
    {
        for (var i = 0; i < count; i++) tmp_chain_length.AddItem(length);
    }

    /// <summary>Plans one chain for each star the level may give; three entries, whatever the limit.</summary>
    (int Stars, int Cards) PlanStarCombos()
    {
        var combos = terms.StarCombos;
        if (combos.Length == 0) return (0, 0);

        for (var i = 0; i < 3; i++) tmp_chain_length.AddItem(i < combos.Length ? combos[i] : 0);
        return (combos.Length, combos.Sum());
    }

    /// <summary>Shares the cards among at most so many chains of nearly equal length; tells how many were made.</summary>
    int AddLongChains(int cards, int chains)
    {
        if (cards < 1) return 0;

        var usual = Math.Max(cards / chains, 3);
        var made = 0;
        while (cards >= 1 && made < chains)
        {
            var length = Math.Min(random.Range(usual - 1, usual + 1), cards);
            made++;
            if (made == chains) length = cards;
            tmp_chain_length.AddItem(length);
            cards -= length;
        }

        return made;
    }

    /// <summary>Breaking ice costs a card of the run, so the long chains grow by one card for each block.</summary>
    internal static void CorrectChainWithBlockCards(sPoolInfo<int> pool_chain, int block_count)
    {
        for (var pass = 0; pass < 5; pass++)
        {
            for (var i = 0; i < pool_chain.Count; i++)
            {
                if (block_count <= 0) return;
                if (pass < 4 && pool_chain[i] < 3) continue;
                pool_chain[i]++;
                block_count--;
            }
        }
    }

    void RandomizeMaxChain(sPoolInfo<int> pool_chain)
    {
        while (pool_chain.Count > 0)
        {
            var k = random.Range(0, pool_chain.Count);
            chain_length.AddItem(pool_chain[k]);
            pool_chain.RemoveItem(k);
        }
    }

    /// <summary>Brings a longest chain that would come too late forward, and breaks up long rows of empty draws.</summary>
    internal void CheckMaxChainLength()
    {
        var longest = GetMaxChainLength(out var length);
        if (longest > terms.Field - longest + 6)
        {
            chain_length.RemoveItem(longest);
            chain_length.InsertItem(Math.Min(random.Range(0, length), chain_length.Count), length);
        }

        var poor = 0;
        for (var i = 0; i < chain_length.Count; i++)
        {
            if (chain_length[i] > 1)
            {
                poor = 0;
            }
            else if (poor < 5)
            {
                poor++;
            }
            else
            {
                poor = 0;
                var partner = GetChainLengthPlanIndex(3, i, longest);
                if (partner < 0) partner = GetChainLengthPlanIndex(2, i, longest);
                if (partner < 0) chain_length[i] = 3;
                else (chain_length[i], chain_length[partner]) = (chain_length[partner], chain_length[i]);
            }
        }
    }

    int GetMaxChainLength(out int length)
    {
        var index = -1;
        length = -1;
        for (var i = 0; i < chain_length.Count; i++)
        {
            if (chain_length[i] <= Math.Max(length, 1)) continue;
            index = i;
            length = chain_length[i];
        }

        return index;
    }

    int GetChainLengthPlanIndex(int least, int from, int except)
    {
        for (var i = chain_length.Count - 2; i >= from; i--)
        {
            if (i != except && chain_length[i] >= least) return i;
        }

        return -1;
    }
}

/// <summary>What a plan must know of its level beside the cards on the table.</summary>
/// <param name="Field">Field cards at the start.</param>
/// <param name="Stock">Stock cards at the start.</param>
/// <param name="Fuu">How kind the deal is, in percent of cards to spare.</param>
/// <param name="IsLesson">It has tips, and is dealt as its author wants it.</param>
/// <param name="StarCombos">The length of each combo that may give a star.</param>
readonly record struct PlanTerms(int Field, int Stock, int Fuu, bool IsLesson, int[] StarCombos);

/// <summary>
/// The game plan: one entry for each draw from the stock, the number of cards that can be played after it. That many new cards continue the run;
/// later ones fit nowhere, until the player draws again.
/// </summary>
sealed partial class GamePlan(CardTable table, FieldRandom random, OpenRuns runs)
{
    /// <summary>Up to this setting the deal is tight; above it, the setting is the share of cards to spare.</summary>
    const int LastTightPlan = 14;

    const float MaxPotion = .5f;

    readonly sPoolInfo<int> tmpChainLength = new(); // a plan before it is shuffled
    PlanTerms terms;

    internal readonly sPoolInfo<int> chainLength = new(); // the chain that is due now is the first

    public void CreateGamePlan(PlanTerms terms)
    {
        this.terms = terms;
        if (terms.Fuu <= LastTightPlan)
        {
            CreateMainGamePlan();
            return;
        }

        var potion = Math.Min(terms.Fuu * .01f, MaxPotion);
        if (totalLevelExtra > 0) CreateGamePlanExtra(potion);
        else CreateGamePlanNoExtra(potion);
    }

    void CreateMainGamePlan()
    {
        ClearPlan();
        var blocks = table.GetBlockCardCount();
        int field = terms.Field, stock = terms.Stock;

        // stock cards that the plan does without; below 0 it also counts on cards that are still to be bought
        var reserve = random.Range(0, 2) + table.GetFieldModCount(CardModifier.bsuit) + (blocks != 0 ? blocks / 2 + 3 : 1);
        var longChains = random.Range(5, 7);
        var last = random.Range(1, 4);
        if (totalLevelExtra > 0 && !terms.IsLesson) reserve = -(3 + random.Range(0, 2));

        var draws = stock < field ? stock + GetFieldPlusWildCardPlan() - longChains - 1 - reserve : field;
        var emptyDraws = Share(random.Range(.4f, .5f), draws);
        var singles = Share(random.Range(.3f, .4f), draws);

        var (stars, starCards) = PlanStarCombos();
        var (surprise, surpriseCount) = random.Range(0, 100) < 5 ? (random.Range(7, 9), 1) : (0, 0);
        if (surpriseCount > 0) tmpChainLength.AddItem(surprise);
        AddChains(1, singles);
        AddChains(0, emptyDraws);

        var cards = field - (last + singles + starCards + surprise);
        var spare = stock - 1 - (reserve + longChains + emptyDraws + singles + stars + surpriseCount);
        spare -= AddLongChains(cards, longChains);
        AddChains(0, spare);

        CorrectChainWithBlockCards(tmpChainLength, blocks);
        CorrectChainWithBlockCards(tmpChainLength, blocks);
        RandomizeMaxChain(tmpChainLength);
        chainLength.AddItem(last);
        CheckMaxChainLength();
    }

    void CreateGamePlanExtra(float potion)
    {
        ClearPlan();
        var spared = Ceiling(terms.Field * potion);
        var longChains = random.Range(3, 5);
        var last = random.Range(1, 3);
        var emptyShare = random.Range(.5f, .6f);

        var draws = terms.Stock + GetFieldPlusWildCardPlan();
        var singles = Share(1 - emptyShare, draws);
        var emptyDraws = Share(emptyShare, draws);
        AddChains(1, singles);
        AddChains(0, emptyDraws);

        var spare = draws - emptyDraws - singles - 1;
        if (terms.Field + last - spared - singles >= 1) spare -= longChains;
        AddChains(0, spare);

        RandomizeMaxChain(tmpChainLength);
        chainLength.AddItem(last);
        CheckMaxChainLength();
    }

    void CreateGamePlanNoExtra(float potion)
    {
        ClearPlan();
        int stock = terms.Stock, plus = GetFieldPlusWildCardPlan();
        var spared = Ceiling(stock * potion);
        var longChains = random.Range(3, 5);
        var last = random.Range(1, 3);
        var afterLast = random.Range(3, 5);
        var late = random.Range(1, 5);
        var latest = random.Range(2, 4);
        var zeroShare = random.Range(.4f, .5f);
        var oneShare = random.Range(.3f, .4f);

        var draws = stock + plus - spared;
        var singles = Share(oneShare, draws);
        var emptyDraws = Share(zeroShare, draws);
        AddChains(1, singles);
        AddChains(0, emptyDraws);

        var spare = draws - longChains - 1 - emptyDraws - singles + plus;
        spare -= AddLongChains(terms.Field + last - singles, longChains);
        AddChains(0, spare);

        CorrectChainWithBlockCards(tmpChainLength, table.GetBlockCardCount());
        RandomizeMaxChain(tmpChainLength);
        chainLength.AddItem(last);
        chainLength.AddItem(afterLast);
        chainLength.AddItem(late);
        chainLength.AddItem(latest);
        CheckMaxChainLength();
    }

    void ClearPlan()
    {
        chainLength.Clear();
        tmpChainLength.Clear();
        preparedChainCard.Clear();
    }

    /// <summary>Both factors must be floats: in double precision some products round up to another number.</summary>
    static int Share(float part, int count) => Ceiling(Math.Max(part, 0f) * count) - 1;

    static int Ceiling(float value) => (int)MathF.Ceiling(value);

    void AddChains(int length, int count)
    {
        for (var i = 0; i < count; i++) tmpChainLength.AddItem(length);
    }

    /// <summary>Plans one chain for each star the level may give; three entries, whatever the limit.</summary>
    (int Stars, int Cards) PlanStarCombos()
    {
        var combos = terms.StarCombos;
        if (combos.Length == 0) return (0, 0);

        for (var i = 0; i < 3; i++) tmpChainLength.AddItem(i < combos.Length ? combos[i] : 0);
        return (combos.Length, combos.Sum());
    }

    /// <summary>Shares the cards among at most this many chains of nearly equal length; returns how many were made.</summary>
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
            tmpChainLength.AddItem(length);
            cards -= length;
        }

        return made;
    }

    /// <summary>Breaking ice costs a card of the run, so the long chains grow by one card for each block.</summary>
    internal static void CorrectChainWithBlockCards(sPoolInfo<int> poolChain, int blockCount)
    {
        for (var pass = 0; pass < 5; pass++)
        {
            for (var i = 0; i < poolChain.Count; i++)
            {
                if (blockCount <= 0) return;
                if (pass < 4 && poolChain[i] < 3) continue;
                poolChain[i]++;
                blockCount--;
            }
        }
    }

    void RandomizeMaxChain(sPoolInfo<int> poolChain)
    {
        while (poolChain.Count > 0)
        {
            var k = random.Range(0, poolChain.Count);
            chainLength.AddItem(poolChain[k]);
            poolChain.RemoveItem(k);
        }
    }

    /// <summary>Brings a longest chain that would come too late forward, and breaks up long rows of poor draws.</summary>
    internal void CheckMaxChainLength()
    {
        var place = GetMaxChainLength(out var length);
        if (place > terms.Field - place + 6)
        {
            chainLength.RemoveItem(place);
            chainLength.InsertItem(Math.Min(random.Range(0, length), chainLength.Count), length);
        }

        var poor = 0; // draws in a row that are worth one card at most
        for (var i = 0; i < chainLength.Count; i++)
        {
            if (chainLength[i] > 1) poor = 0;
            else if (poor < 5) poor++;
            else
            {
                poor = 0;
                var partner = GetChainLengthPlanIndex(3, i, place);
                if (partner < 0) partner = GetChainLengthPlanIndex(2, i, place);
                if (partner < 0) chainLength[i] = 3;
                else (chainLength[i], chainLength[partner]) = (chainLength[partner], chainLength[i]);
            }
        }
    }

    /// <returns>The place of the longest chain; -1 when none has two cards.</returns>
    int GetMaxChainLength(out int length)
    {
        var index = -1;
        length = -1;
        for (var i = 0; i < chainLength.Count; i++)
        {
            if (chainLength[i] <= Math.Max(length, 1)) continue;
            index = i;
            length = chainLength[i];
        }

        return index;
    }

    /// <summary>The last entry from a place on that is long enough to swap with; the very last one stays.</summary>
    int GetChainLengthPlanIndex(int least, int from, int except)
    {
        for (var i = chainLength.Count - 2; i >= from; i--)
            if (i != except && chainLength[i] >= least) return i;
        return -1;
    }
}

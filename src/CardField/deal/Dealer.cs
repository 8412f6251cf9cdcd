/// <summary>
/// Gives cards their ranks and suits while the level is played: when a card turns face up, or when it is drawn. The
/// plan says whether the card should continue a run; the choosers find a rank that does or doesn't.
/// </summary>
sealed class Dealer
{
    readonly CardTable table;
    readonly FieldRandom random;
    readonly LevelCombos combos;
    readonly OpenRuns runs;
    readonly RankChooser ranks;
    readonly SuitChooser suits;
    bool isLesson;

    public Dealer(CardTable table, FieldRandom random, LevelCombos combos)
    {
        (this.table, this.random, this.combos) = (table, random, combos);
        runs = new(table);
        ranks = new(table, random, runs);
        suits = new(table, random);
        Plan = new(table, random, runs);
    }

    public GamePlan Plan { get; }

    public void Clear()
    {
        Plan.Clear();
        ranks.Clear();
        suits.Clear();
        isLesson = false;
    }

    /// <summary>Plans the level and gives the cards that lie open at its start their ranks and suits.</summary>
    public void Begin(PlanTerms terms)
    {
        isLesson = terms.IsLesson;
        Plan.CreateGamePlan(terms);
        InitCardChain();
    }

    /// <summary>A tap begins: what it turns up may show the ranks of earlier taps again.</summary>
    public void BeginMove() => ranks.SetLastCardUp(CardType.none);

    public void CountTurned(Cell card) => ranks.SetLastCardUp(card.card);

    /// <summary>Counts a rank that the level itself has given.</summary>
    public void AddChainCardCount(CardType card) => ranks.AddChainCardCount(card);

    public SuitType GetRandomSuitType() => suits.GetRandomSuitType();

    public SuitType GetRandomSuitType(CardType card) => suits.GetRandomSuitType(card);

    public CardType GetRandomCard() => ranks.GetRandomCard();

    public int GetReadyChainsLength(Cell checkCard) => runs.GetReadyChainsLength(checkCard);

    /// <summary>For cards that are only shown, such as those that fall off a lost field.</summary>
    public void CreateRandomForCard(Cell card)
    {
        if (card.suit == SuitType.none) card.suit = suits.GetRandomSuitType();
        if (card.card == CardType.none) card.card = ranks.GetRandomCard();
    }

    void InitCardChain()
    {
        while (GetRandomUnrankedCard() is { } card)
        {
            if (IsComboNextStarLimit(runs.GetMaxReadyChainLength()))
            {
                Plan.MoveChainRandomUp();
                card.card = ranks.GetFieldAndHandBreakCardType();
            }
            else if (Plan.IsChainCard())
            {
                card.card = ranks.GetRandomNextChainCardField();
                Plan.userChainCardCount++;
            }
            else card.card = ranks.GetFieldAndHandBreakCardType();
            if (card.suit == SuitType.none) card.suit = suits.GetRandomSuitType(card.card);
            ranks.AddChainCardCount(card.card);
        }

        if (table.GetUpHandCard() is { card: CardType.none } hand)
        {
            hand.card = Plan.IsChainCard() ? ranks.GetRandomNextChainCardField() : ranks.GetFieldAndHandBreakCardType();
        }

        foreach (var card in table.cardArr.Items)
            if (card.is_up && card.suit == SuitType.none) card.suit = suits.GetRandomSuitType(card.card);
    }

    /// <summary>Cards under colour ice get their ranks when it breaks.</summary>
    Cell? GetRandomUnrankedCard()
    {
        var seen = 0;
        Cell? choice = null;
        foreach (var card in table.cardArr.Items)
        {
            if (card.card != CardType.none || CardTable.IsHideCard(card.modifier) || !table.IsUpFieldCard(card)) continue;
            if (random.Range(0, ++seen) == 0) choice = card;
        }

        return choice;
    }

    /// <summary>The rank of a field card that turns face up, or whose colour ice breaks.</summary>
    public void CreateCardType(Cell upCard)
    {
        int length = Plan.GetChainLength(), made = Plan.userChainCardCount; // as they stand before bought cards are planned
        var ready = runs.GetMaxReadyChainLength();
        if (IsComboStarLimit(ready))
        {
            Plan.MoveChainRandomUp();
            upCard.card = ranks.GetFieldAndHandBreakCardType();
            ranks.ClearChain();
        }
        else if (Plan.IsChainCard() && CardTable.IsModifierChain(upCard))
        {
            upCard.card = GetChainRank(upCard, length - made, ready);
            Plan.AddPreparedCard(upCard);
            ranks.AddChainCardType(upCard.card);
        }
        else upCard.card = GetRankForLater(upCard, ready);
        ranks.AddChainCardCount(upCard.card);
    }

    CardType GetChainRank(Cell upCard, int rest, int ready)
    {
        var rank = ranks.GetRandomNextChainCardField(upCard, rest, leaveLast: Plan.totalLevelExtra > 0);
        if (rank != CardType.none) return rank;

        var next = Plan.GetNotZeroChainLength() - 1;
        var chance = random.Range(0, 100);
        return next < ready || next <= 0 || chance > 64 || IsComboStarLimit(next)
            ? ranks.GetFieldAndHandBreakCardType()
            : ranks.GetRandomLimitChainCardField(upCard, next);
    }

    /// <summary>The current run is complete: the card joins a later one, or fits nowhere.</summary>
    CardType GetRankForLater(Cell upCard, int ready)
    {
        var next = Plan.GetNotZeroChainLength() - 1;
        if (next <= 0 || next < ready || IsComboNextStarLimit(ready))
        {
            ranks.ClearChain();
            return ranks.GetFieldAndHandBreakCardType();
        }

        var rank = ranks.GetRandomLimitChainCardField(upCard, next);
        if (table.GetUpCardNoHandCount(rank) > 0) rank = ranks.GetFieldAndHandBreakCardType();
        ranks.AddChainCardType(rank);
        return rank;
    }

    /// <summary>The rank of a stock card that has just come onto the hand.</summary>
    /// <param name="missed">The player has left playable cards behind, so the new card isn't made to fit.</param>
    public void CreateDeckCardType(Cell card, bool missed)
    {
        if (!Plan.IsChainCard()) card.card = ranks.GetFieldAndHandBreakCardTypeForHand();
        else if (missed) card.card = ranks.GetUniqueUpCardType(ranks.GetRandomCard());
        else
        {
            card.card = ranks.GetRandomNextChainCardField();
            Plan.userChainCardCount++;
        }

        ranks.AddChainCardCount(card.card);
    }

    bool IsComboStarLimit(int maxChainLength) => !isLesson && combos.IsComboStarLimit(maxChainLength);

    bool IsComboNextStarLimit(int maxChainLength) => !isLesson && combos.IsComboNextStarLimit(maxChainLength);
}

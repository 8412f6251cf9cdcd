// How the plan is read and changed while the level is played.
sealed partial class GamePlan
{
    readonly cPoolInfo<Cell> preparedChainCard = new(); // field cards made for the current chain
    internal bool isPlus5Chain; // bought cards wait to be planned

    /// <summary>Packs of extra cards that the player may still buy. While there are any, the last cards are kept for them.</summary>
    internal int totalLevelExtra;

    internal int userPlus5LevelCount; // packs bought
    internal int userChainCardCount; // cards made for the current chain
    internal int lostUserChainCardCount; // planned, but never made

    public void Clear()
    {
        ClearPlan();
        terms = default;
        userChainCardCount = lostUserChainCardCount = userPlus5LevelCount = 0;
        isPlus5Chain = false;
    }

    /// <summary>The length of the chain that is due now, -1 without a plan.</summary>
    public int GetChainLength() => chainLength.Count > 0 ? chainLength[0] : -1;

    /// <summary>The next chain of two cards or more, as long as it is near enough to be prepared already.</summary>
    public int GetNotZeroChainLength()
    {
        if (chainLength.Count == 0) return -1;
        if (chainLength.Count == 1) return 3;

        for (var i = 1; i < chainLength.Count; i++)
            if (chainLength[i] >= 2) return i < chainLength[i] ? chainLength[i] : -1;
        return chainLength.Count < 4 ? 3 : -1;
    }

    /// <summary>Whether the next card continues the current chain.</summary>
    public bool IsChainCard()
    {
        if (totalLevelExtra > 0)
        {
            if (isPlus5Chain)
            {
                if (!PlanBoughtCards()) return false;
            }
            else if (table.GetFieldCardCount() is var field && (field < 2 || runs.GetMaxReadyChainLength() >= field - 1))
            {
                // the last cards wait until the player has bought extra cards
                return false;
            }
        }

        return userChainCardCount < GetChainLength();
    }

    /// <summary>The first bought pack helps only half of the time, later ones always and more.</summary>
    bool PlanBoughtCards()
    {
        userChainCardCount = 0;
        isPlus5Chain = false;
        switch (userPlus5LevelCount)
        {
            case 1:
                var chance = random.Range(0, 100);
                table.LogTrace?.Invoke($"r_index: {chance}");
                if (chance >= 50) return false;
                chainLength.AddItem(1);
                break;
            case 2:
                chainLength.AddItem(random.Range(1, 3));
                break;
            default:
                chainLength.AddItem(random.Range(2, 4));
                break;
        }

        AddZeros(random.Range(0, 3));
        return true;
    }

    void AddZeros(int count)
    {
        for (; count > 0; count--) chainLength.AddItem(0);
    }

    /// <summary>Moves what is left of the current chain to another draw, so that no star is earned with it now.</summary>
    public void MoveChainRandomUp()
    {
        var rest = GetChainLength() - userChainCardCount;
        if (rest <= 0) return;

        var k = random.Range(0, chainLength.Count);
        chainLength[k] += rest;
        chainLength[0] = userChainCardCount;
    }

    /// <summary>The player has bought extra cards: they shouldn't be empty draws, unless there are more than the field needs.</summary>
    public void AddBoughtCards(int count)
    {
        ClearZeroChain();
        var field = table.GetFieldCardCount();
        if (field < count && totalLevelExtra > 0) AddZeros(random.Range(count - field + 1));
        userPlus5LevelCount++;
        isPlus5Chain = true;
    }

    void ClearZeroChain()
    {
        for (var i = chainLength.Count - 1; i >= 0; i--)
            if (chainLength[i] == 0) chainLength.RemoveItem(i);
    }

    public void AddPreparedCard(Cell card)
    {
        userChainCardCount++;
        preparedChainCard.AddItem(card);
    }

    /// <summary>A field card went onto the hand and uncovered nothing: it counts as one of the chain, unless it was made as one.</summary>
    public void CountPlayedCard(Cell card)
    {
        if (preparedChainCard.GetIndex(card) < 0) userChainCardCount++;
    }

    /// <summary>Ends the current chain: a card is drawn, and the plan goes on with its next entry.</summary>
    public void NextChain()
    {
        lostUserChainCardCount += Math.Max(0, GetChainLength() - userChainCardCount);
        userChainCardCount = 0;
        preparedChainCard.Clear();
        chainLength.RemoveItem(0);
        if (chainLength.Count == 0) CreateLastChainFromZero();
    }

    /// <summary>A draw is taken back. Its entry returns at the end of the plan: the same run won't come again at once.</summary>
    public void TakeBackDraw(UserActChainCardCountInfo act)
    {
        userChainCardCount = act.user_chain_card_count;
        if (act.chain_length >= 0) chainLength.AddItem(act.chain_length);
        var lost = Math.Max(0, act.chain_length - act.user_chain_card_count);
        lostUserChainCardCount = Math.Max(0, lostUserChainCardCount - lost);
    }

    /// <summary>More draws than planned, after won or bought cards: shares the cards that are left among them.</summary>
    internal void CreateLastChainFromZero()
    {
        chainLength.Clear();
        tmpChainLength.Clear();
        int field = table.GetFieldCardCount(), stock = table.GetDeckCardCount();
        if (stock <= 1)
        {
            chainLength.AddItem(stock);
            return;
        }

        if (field >= stock)
        {
            tmpChainLength.AddItem(1);
            for (var i = 0; i < stock - 1; i++) tmpChainLength.AddItem(field / stock + (i < 2 ? 1 : 0));
            RandomizeMaxChain(tmpChainLength);
            return;
        }

        for (var i = Math.Max(stock - field - 2, 0); i > 0; i--) tmpChainLength.AddItem(random.Range(0, 2));
        tmpChainLength.AddItem(random.Range(0, 2) + 2);
        tmpChainLength.AddItem(1);
        RandomizeMaxChain(tmpChainLength);
        chainLength.AddItem(1);
    }

    /// <summary>Stock cards that the field's plus and wild cards are worth.</summary>
    int GetFieldPlusWildCardPlan()
    {
        var count = 0;
        foreach (var card in table.cardArr.Items)
        {
            if (!table.IsFieldCard(card)) continue;
            count += card.card == CardType.wild ? 3 : CardRules.GetPlusCardCount(card.card);
        }

        return count;
    }
}

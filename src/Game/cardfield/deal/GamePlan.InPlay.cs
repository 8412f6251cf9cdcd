// How the plan is read and changed while the level is played.
sealed partial class GamePlan
{
    readonly cPoolInfo<Cell> prepared_chain_card = new(); // field cards made for the current chain
    internal bool is_plus_5_chain; // bought cards wait to be planned

    /// <summary>Packs of extra cards that the player may still buy. While there are any, the last cards are kept for them.</summary>
    internal int total_level_extra;

    internal int user_plus_5_level_count; // packs bought
    internal int user_chain_card_count; // cards made for the current chain
    internal int lost_user_chain_card_count; // planned, but never made

    public void Clear()
    {
        ClearPlan();
        terms = default;
        user_chain_card_count = lost_user_chain_card_count = user_plus_5_level_count = 0;
        is_plus_5_chain = false;
    }

    /// <summary>The length of the chain that is due now, -1 without a plan.</summary>
    public int GetChainLength() => chain_length.Count > 0 ? chain_length[0] : -1;

    /// <summary>The next chain of two cards or more, as long as it is near enough to be prepared already.</summary>
    public int GetNotZeroChainLength()
    {
        if (chain_length.Count == 0) return -1;
        if (chain_length.Count == 1) return 3;

        for (var i = 1; i < chain_length.Count; i++)
        {
            if (chain_length[i] >= 2) return i < chain_length[i] ? chain_length[i] : -1;
        }

        return chain_length.Count < 4 ? 3 : -1;
    }

    /// <summary>Whether the next card continues the current chain.</summary>
    public bool IsChainCard()
    {
        if (total_level_extra > 0)
        {
            if (is_plus_5_chain)
            {
                if (!PlanBoughtCards()) return false;
            }
            else if (table.GetFieldCardCount() is var field && (field < 2 || runs.GetMaxReadyChainLength() >= field - 1))
            {
                // the last cards wait until the player has bought extra cards
                return false;
            }
        }

        return user_chain_card_count < GetChainLength();
    }

    /// <summary>The first bought pack helps only every other time, later ones always and more.</summary>
    bool PlanBoughtCards()
    {
        user_chain_card_count = 0;
        is_plus_5_chain = false;
        switch (user_plus_5_level_count)
        {
            case 1:
                var chance = random.Range(0, 100);
                table.LogTrace?.Invoke($"r_index: {chance}");
                if (chance >= 50) return false;
                chain_length.AddItem(1);
                break;
            case 2:
                chain_length.AddItem(random.Range(1, 3));
                break;
            default:
                chain_length.AddItem(random.Range(2, 4));
                break;
        }

        AddZeros(random.Range(0, 3));
        return true;
    }

    void AddZeros(int count)
    {
        for (; count > 0; count--) chain_length.AddItem(0);
    }

    /// <summary>Moves what is left of the current chain to another draw, so that no star is earned with it now.</summary>
    public void MoveChainRandomUp()
    {
        var rest = GetChainLength() - user_chain_card_count;
        if (rest <= 0) return;

        var k = random.Range(0, chain_length.Count);
        chain_length[k] += rest;
        chain_length[0] = user_chain_card_count;
    }

    /// <summary>The player has bought extra cards: they shall not be empty draws, unless there are more than the field needs.</summary>
    public void AddBoughtCards(int count)
    {
        ClearZeroChain();
        var field = table.GetFieldCardCount();
        if (field < count && total_level_extra > 0) AddZeros(random.Range(count - field + 1));
        user_plus_5_level_count++;
        is_plus_5_chain = true;
    }

    void ClearZeroChain()
    {
        for (var i = chain_length.Count - 1; i >= 0; i--)
        {
            if (chain_length[i] == 0) chain_length.RemoveItem(i);
        }
    }

    public void AddPreparedCard(Cell card)
    {
        user_chain_card_count++;
        prepared_chain_card.AddItem(card);
    }

    /// <summary>A field card went onto the hand and uncovered nothing: it counts as one of the chain, unless it was made as one.</summary>
    public void CountPlayedCard(Cell card)
    {
        if (prepared_chain_card.GetIndex(card) < 0) user_chain_card_count++;
    }

    /// <summary>Ends the current chain: a card is drawn, and the plan goes on with its next entry.</summary>
    public void NextChain()
    {
        lost_user_chain_card_count += Math.Max(0, GetChainLength() - user_chain_card_count);
        user_chain_card_count = 0;
        prepared_chain_card.Clear();
        chain_length.RemoveItem(0);
        if (chain_length.Count == 0) CreateLastChainFromZero();
    }

    /// <summary>A draw is taken back. Its entry returns at the end of the plan: the same run won't come again at once.</summary>
    public void TakeBackDraw(UserActChainCardCountInfo act)
    {
        user_chain_card_count = act.user_chain_card_count;
        if (act.chain_length >= 0) chain_length.AddItem(act.chain_length);
        var lost = Math.Max(0, act.chain_length - act.user_chain_card_count);
        lost_user_chain_card_count = Math.Max(0, lost_user_chain_card_count - lost);
    }

    /// <summary>More draws than planned, after won or bought cards: shares the cards that are left among them.</summary>
    internal void CreateLastChainFromZero()
    {
        chain_length.Clear();
        tmp_chain_length.Clear();
        int field = table.GetFieldCardCount(), stock = table.GetDeckCardCount();
        if (stock <= 1)
        {
            chain_length.AddItem(stock);
            return;
        }

        if (field >= stock)
        {
            tmp_chain_length.AddItem(1);
            for (var i = 0; i < stock - 1; i++) tmp_chain_length.AddItem(field / stock + (i < 2 ? 1 : 0));
            RandomizeMaxChain(tmp_chain_length);
            return;
        }

        for (var i = Math.Max(stock - field - 2, 0); i > 0; i--) tmp_chain_length.AddItem(random.Range(0, 2));
        tmp_chain_length.AddItem(random.Range(0, 2) + 2);
        tmp_chain_length.AddItem(1);
        RandomizeMaxChain(tmp_chain_length);
        chain_length.AddItem(1);
    }

    /// <summary>Stock cards that the field's plus and wild cards are worth.</summary>
    int GetFieldPlusWildCardPlan()
    {
        var count = 0;
        foreach (var card in table.cardarr.Items)
        {
            if (!table.IsFieldCard(card)) continue;
            count += card.card == CardType.wild ? 3 : CardRules.GetPlusCardCount(card.card);
        }

        return count;
    }
}

// How the plan is read and changed while the level is played.
public sealed partial class GameFieldInfo
{
    /// <summary>The length of the chain that is due now, -1 without a plan.</summary>
    public int GetChainLength() => chain_length.Count > 0 ? chain_length[0] : -1;

    /// <summary>The next chain of two cards or more, as long as it is near enough to be prepared already.</summary>
    int GetNotZeroChainLength()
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
    bool IsChainCard()
    {
        if (total_level_extra > 0)
        {
            if (is_plus_5_chain)
            {
                if (!PlanBoughtCards()) return false;
            }
            else if (GetFieldCardCount() is var field && (field < 2 || GetMaxReadyChainLength() >= field - 1))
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
                LogTrace?.Invoke($"r_index: {chance}");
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

        for (var zeros = random.Range(0, 3); zeros > 0; zeros--) chain_length.AddItem(0);
        return true;
    }

    /// <summary>Moves what is left of the current chain to another draw, so that no star is earned with it now.</summary>
    void MoveChainRandomUp()
    {
        var rest = GetChainLength() - user_chain_card_count;
        if (rest <= 0) return;

        var k = random.Range(0, chain_length.Count);
        chain_length[k] += rest;
        chain_length[0] = user_chain_card_count;
    }

    /// <summary>Bought cards shall not be empty draws.</summary>
    public void ClearZeroChain()
    {
        for (var i = chain_length.Count - 1; i >= 0; i--)
        {
            if (chain_length[i] == 0) chain_length.RemoveItem(i);
        }
    }

    /// <summary>Ends the current chain: a card is drawn, and the plan goes on with its next entry.</summary>
    void NextChain()
    {
        lost_user_chain_card_count += Math.Max(0, GetChainLength() - user_chain_card_count);
        user_chain_card_count = 0;
        prepared_chain_card.Clear();
        chain_length.RemoveItem(0);
        AddRandomChainInGame();
    }

    void AddRandomChainInGame()
    {
        if (chain_length.Count == 0) CreateLastChainFromZero();
    }

    /// <summary>More draws than planned, after won or bought cards: shares the cards that are left among them.</summary>
    internal void CreateLastChainFromZero()
    {
        chain_length.Clear();
        tmp_chain_length.Clear();
        int field = GetFieldCardCount(), stock = GetDeckCardCount();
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
        foreach (var card in cardarr.Items)
        {
            if (!IsFieldCard(card)) continue;
            count += card.card == CardType.wild ? 3 : CardRules.GetPlusCardCount(card.card);
        }

        return count;
    }
}

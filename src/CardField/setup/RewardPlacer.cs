/// <summary>Hides a level's jackpot, wild and plus cards deep under others, and lays out its badges.</summary>
sealed class RewardPlacer(CardTable table, FieldRandom random)
{
    struct CardDownDepthInfo
    {
        /// <summary>
        /// Only cards exactly one depth higher count; one that lies two depths higher adds nothing.
        /// </summary>
        public int down_depth; // cards of the next depth that lie on it
        public Cell card;
    }

    /// <summary>
    /// Holds covered cards only. GetDownDepthInfo refills it, and must run before anything reads
    /// it.
    /// </summary>
    readonly sPoolInfo<CardDownDepthInfo> cardDownDepthArr = new();

    public void Place(in GameFieldInfo.Config config)
    {
        // Perks, coins and chips all draw on cards without a modifier, so the order decides who
        // goes short when these run out.
        CreatePerkModifier(config.perk_proportion_arr ?? []);
        PrepareRewardCard(config.jackpot_size, config.wild_count, config.plus_count);
        PrepareRewardMod(CardModifier.coins, config.coins_count);
        PrepareRewardMod(CardModifier.chips, config.chips_count);
    }

    void PrepareRewardCard(int jackpotSize, int wildCount, int plusCount)
    {
        var count = (jackpotSize > 0 ? 1 : 0) + wildCount + plusCount;
        if (count == 0) return;

        var jackpot = jackpotSize switch { 3 => CardType.jackpot_3, 2 => CardType.jackpot_2, _ => CardType.jackpot_1 };
        var cards = GetLostRewardsRandomCard(count);
        for (var i = 0; i < cards.Count; i++)
        {
            // The jackpot takes the first card, then come wilds, then plus cards. With a jackpot,
            // 1 wild and 1 plus, i = 0, 1, 2 gives place -1, 0, 1. If fewer cards were found than
            // asked for, the plus cards are the first to be lost.
            var place = jackpotSize > 0 ? i - 1 : i;
            cards.Items[i].suit = SuitType.none;
            cards.Items[i].card = place < 0 ? jackpot : place < wildCount ? CardType.wild : CardType.plus_2;
        }
        table.cardPool.Recycle(cards);
    }

    void PrepareRewardMod(CardModifier modifier, int count)
    {
        if (count <= 0) return;
        var pool = table.GetNoModCardPool();
        // Stops early when no free card is left; the rest of the count is dropped.
        for (; count > 0 && pool.Count > 0; count--) TakeRandom(pool).modifier = modifier;
    }

    /// <summary>Cards for rewards, apart from each other where there is room. Give the list back to the cache.</summary>
    cPoolInfo<Cell> GetLostRewardsRandomCard(int count)
    {
        GetDownDepthInfo();
        var chosen = table.cardPool.Get();
        // A list from the cache may still hold cards of its last use.
        chosen.Clear();
        var pool = table.cardPool.Get();
        GetLostRewardsCardPool(pool);
        Choose(chosen, pool, count);

        // not enough deep ones: any covered card will do, at first still apart from the others
        for (var round = 0; round < 5 && chosen.Count < count; round++)
        {
            pool.Clear();
            foreach (var info in cardDownDepthArr.Items)
                if (!CardTable.IsPoolCardExists(info.card, chosen)) pool.AddItem(info.card);
            // Rounds 0 to 2 keep away from all cards chosen so far. Rounds 3 and 4 allow their
            // neighbours, though Choose still parts the cards it draws within one round. The
            // result may stay short of count if too few cards are covered.
            if (round < 3)
                foreach (var card in chosen.Items) DropNeighbours(pool, card);
            Choose(chosen, pool, count);
        }
        table.cardPool.Recycle(pool);
        return chosen;
    }

    void Choose(cPoolInfo<Cell> chosen, cPoolInfo<Cell> pool, int count)
    {
        while (chosen.Count < count && pool.Count > 0)
        {
            var card = TakeRandom(pool);
            DropNeighbours(pool, card);
            chosen.AddItem(card);
        }
    }

    /// <summary>
    /// Neighbours overlap and differ by exactly one in depth: an overlapping pair at depths 3 and 5
    /// may both be chosen. The loop runs backwards so that a removal doesn't shift cards still to
    /// be checked.
    /// </summary>
    void DropNeighbours(cPoolInfo<Cell> pool, Cell card)
    {
        for (var i = pool.Count - 1; i >= 0; i--)
        {
            var other = pool.Items[i];
            if (Math.Abs(other.depth - card.depth) == 1 && table.Intersects_2(card, other)) pool.RemoveItem(i);
        }
    }

    void GetDownDepthInfo()
    {
        cardDownDepthArr.Clear();
        foreach (var card in table.cardArr.Items)
        {
            // Rewards replace the card's kind, so only plain cards without a suit qualify.
            if (card.suit != SuitType.none || !table.IsPlainCard(card)) continue;
            var above = 0;
            foreach (var other in table.cardArr.Items)
                if (other.depth == card.depth + 1 && table.IsFieldCard(other) && table.Intersects_2(card, other)) above++;
            if (above > 0) cardDownDepthArr.AddItem(new() { down_depth = above, card = card });
        }
    }

    /// <summary>
    /// Picks cards just short of the most covered. If the most is 4, those with 3 are taken, then
    /// those with 2 and 1 while the pool has no more than 3 cards. The most covered themselves can
    /// only come in through the later rounds of GetLostRewardsRandomCard.
    /// </summary>
    void GetLostRewardsCardPool(cPoolInfo<Cell> pool)
    {
        pool.Clear();
        var most = 0;
        foreach (var info in cardDownDepthArr.Items) most = Math.Max(most, info.down_depth);
        // Nothing lies under more than one card, so there are no grades to choose by.
        if (most <= 1)
        {
            foreach (var info in cardDownDepthArr.Items) pool.AddItem(info.card);
            return;
        }
        for (var less = 1; less <= 3 && pool.Count <= 3; less++)
            foreach (var info in cardDownDepthArr.Items)
                if (info.down_depth == most - less) pool.AddItem(info.card);
    }

    /// <summary>Lays the suits of the tarot on plain cards: each gets its share of half the field.</summary>
    void CreatePerkModifier(GameFieldInfo.Config.PerkInfo[] perks)
    {
        if (perks.Length == 0) return;
        var share = (table.GetFieldCardCount() + 1) / 2;
        table.LogTrace?.Invoke($"perk problem: create perk f_card_count={share}, c_arr={perks.Length}");
        foreach (var perk in perks)
        {
            // Both divisions round up: 25 field cards give a share of 13, and 20 percent of that
            // is 2.6, so 3 cards.
            var count = (share * perk.proportion + 99) / 100;
            // Fetched anew for each perk, as the one before has used up some cards.
            var pool = table.GetNoModCardPool();
            table.LogTrace?.Invoke($"perk problem: count={count}, mod={perk.mod}, empty_pool={pool.Count}");
            for (; count > 0 && pool.Count > 0; count--)
            {
                var card = TakeRandom(pool);
                card.modifier = perk.mod;
                table.LogTrace?.Invoke($"perk problem: create mod={perk.mod}, card={card.card_id}");
            }
        }
    }

    /// <summary>
    /// The pool must not be empty, which callers check. The card leaves the pool, so it can't be
    /// drawn from it twice.
    /// </summary>
    Cell TakeRandom(cPoolInfo<Cell> pool)
    {
        var index = random.Range(pool.Count);
        var card = pool.Items[index];
        pool.RemoveItem(index);
        return card;
    }
}

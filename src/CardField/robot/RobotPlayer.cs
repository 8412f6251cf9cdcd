/// <summary>What one step of the bot did.</summary>
public enum BotResult
{
    none,
    cant_find_card,
    wait_field_active,
    default_tips_click,
    card_field_click,
    card_deck_click,
    card_extra_click,
    card_bomb_wild_click,
    tap_count_error,
    game_complete,
}

/// <summary>
/// Plays a field, one ordinary tap a step, and notes how the game went. It sees what a player sees and does what a
/// player can do.
/// </summary>
sealed class RobotPlayer(GameFieldInfo field)
{
    /// <summary>A game that needs more draws than this will not end.</summary>
    const int MostBotDraws = 100;

    const int BotExtraCards = 5;

    const float BotPause = 1.2f; // seconds, so that a player can follow

    // one entry a move
    readonly sPoolInfo<int> realChainLength = new();
    readonly sPoolInfo<int> sameCardPool = new();
    readonly sPoolInfo<int> upCardCountLength = new();

    bool IsAlone() => field.config.bot_no_editor_view;

    public void Clear()
    {
        realChainLength.Clear();
        sameCardPool.Clear();
        upCardCountLength.Clear();
    }

    public int[] GetRealChainLength() => realChainLength.GetArray();

    public int[] GetRealUpCardCount() => upCardCountLength.GetArray();

    public int[] GetSameCardCount() => sameCardPool.GetArray();

    public BotResult OnBotCardTap()
    {
        if (IsAlone()) field.FinishShows();
        else if (field.IsGameComplete() || field.IsTipsActWait() || field.IsAnyView<BotTapWait>()) return BotResult.wait_field_active;

        if (!field.IsGameFieldCardExists()) return BotResult.game_complete;

        if (field.IsTips() && (!field.IsCardTapTips() || field.IsDefaultClickTips() || field.IsBtnTips()))
        {
            field.ShowNextTips(1);
            return BotResult.default_tips_click;
        }

        var tap = GetBotTapCard();
        var deck = field.GetTopDeckCard();
        if (IsBotBombAlarm())
        {
            field.AddWildCard();
            CreateBotPause();
            return BotResult.card_bomb_wild_click;
        }

        if (tap is not null)
        {
            upCardCountLength.AddItem(field.upCardCount);
            field.upCardCount = 0;
            BotTap(tap);
            if (!field.IsGameFieldCardExists()) realChainLength.AddItem(field.userRealChainCount);
            CountSameCards();
            return BotResult.card_field_click;
        }

        if (deck is not null)
        {
            realChainLength.AddItem(field.userRealChainCount);
            BotTap(deck);
            if (field.IsCardTapTips() && !deck.inHand) field.ShowNextTips(1); // the tip wants a card that nobody can play, and refuses all others
            CountSameCards();
            return BotResult.card_deck_click;
        }

        if (field.GetUsedDeckCardCount() > MostBotDraws) return BotResult.tap_count_error;

        field.AddExtraCards(BotExtraCards);
        field.AddLevelUseExtra(1);
        return BotResult.card_extra_click;
    }

    void BotTap(Cell card)
    {
        var place = new Vector2(card.x, card.y);
        field.OnCardTap(card.card_id);
        CreateBotTapView(card, place);
    }

    void CreateBotTapView(Cell card, Vector2 tapPos)
    {
        if (IsAlone()) return;

        var finger = field.AddView<BotCardTapView>(card.card_id);
        finger.pos = tapPos;
        finger.tmmove = .5f;
        CreateBotPause();
    }

    void CreateBotPause()
    {
        if (IsAlone()) return;

        var pause = field.AddView<BotTapWait>(-1);
        pause.tmmove = BotPause;
    }

    void CountSameCards()
    {
        field.GetSameUpCardCount(out var same, out _);
        sameCardPool.AddItem(same);
    }

    /// <summary>The field card that the bot would play now.</summary>
    public Cell? GetBotTapCard()
    {
        if (field.IsTips() && field.IsCardTapTips()) return GetPutCardTips();

        Cell? best = null;
        var most = -1;
        var pool = GetBotPutCardPool();
        foreach (var card in pool.Items)
        {
            var weight = GetPutCardWeight(card);
            if (weight <= most) continue;

            most = weight;
            best = card;
        }

        field.cardPool.Recycle(pool);
        return best;
    }

    /// <summary>Every field card that can be played now. The caller gives the list back.</summary>
    public cPoolInfo<Cell> GetBotPutCardPool()
    {
        var pool = field.cardPool.Get();
        pool.Clear();
        foreach (var card in field.cardArr.Items)
            if (field.IsPlayable(card)) pool.AddItem(card);
        return pool;
    }

    /// <summary>The first playable card among those that the current tip asks for.</summary>
    Cell? GetPutCardTips()
    {
        foreach (var tip in field.GetTipsData(field.UserTipsIndex)?.cls ?? [])
            if (field.GetCard(tip.id) is { } card && field.IsPutCard(card)) return card;
        return null;
    }

    /// <summary>Long runs first; what blocks or threatens counts more than any run.</summary>
    int GetPutCardWeight(Cell card) => field.GetReadyChainsLength(card) + card.modifier switch
    {
        CardModifier.none => 0,
        CardModifier.ice or CardModifier.c_up or CardModifier.c_down => 10,
        _ when CardRules.IsBomb(card.modifier) => BombMovesLeft(card) < 3 ? 21 : 11,
        _ => 1,
    };

    /// <summary>A bomb goes off with the next move, unless a wild card can still take it.</summary>
    bool IsBotBombAlarm()
    {
        if (field.GetUpHandCard()?.card == CardType.wild) return false;

        foreach (var card in field.cardArr.Items)
            if (CardRules.IsBomb(card.modifier) && card.is_up && BombMovesLeft(card) < 2 && field.IsFieldCard(card)) return true;
        return false;
    }

    static int BombMovesLeft(Cell card) => CardRules.GetBombModCoint(card.modifier) - card.mod_count;
}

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

// The field plays itself, one ordinary tap a step.
public sealed partial class GameFieldInfo
{
    /// <summary>A game that needs more draws than this will not end.</summary>
    const int MostBotDraws = 100;

    const int BotExtraCards = 5;

    const float BotPause = 1.2f; // seconds, so that a player can follow

    public BotResult OnBotCardTap()
    {
        if (bot_no_editor_view) FinishShows();
        else if (IsGameComplete() || IsTipsActWait() || GetViewTable<BotTapWait>() is { Count: > 0 }) return BotResult.wait_field_active;

        if (!IsGameFieldCardExists()) return BotResult.game_complete;

        if (IsTips() && (!IsCardTapTips() || IsDefaultClickTips() || IsBtnTips()))
        {
            ShowNextTips(1);
            return BotResult.default_tips_click;
        }

        var tap = GetBotTapCard();
        var deck = GetTopDeckCard();
        if (IsBotBombAlarm())
        {
            AddWildCard();
            CreateBotPause();
            return BotResult.card_bomb_wild_click;
        }

        if (tap != null)
        {
            up_card_count_length.AddItem(up_card_count);
            up_card_count = 0;
            BotTap(tap);
            if (!IsGameFieldCardExists()) real_chain_length.AddItem(user_real_chain_count);
            CountSameCards();
            return BotResult.card_field_click;
        }

        if (deck != null)
        {
            real_chain_length.AddItem(user_real_chain_count);
            BotTap(deck);
            if (IsCardTapTips() && !deck.in_hand) ShowNextTips(1); // the tip wants a card that nobody can play, and refuses all others
            CountSameCards();
            return BotResult.card_deck_click;
        }

        if (used_deck_card_count > MostBotDraws) return BotResult.tap_count_error;

        AddExtraCards(BotExtraCards);
        total_level_extra = Math.Max(0, total_level_extra - 1);
        return BotResult.card_extra_click;
    }

    /// <summary>With nobody looking everything has been shown at once, and the cards that a show brings are in the stock.</summary>
    public void FinishShows()
    {
        foreach (var show in Views<ShowPlusCardView>())
            if (show.state == 0) AddDecCard(show.field_card_id, show.create_card_arr, CardType.none, 0);
        ClearViewTables();
    }

    void BotTap(Cell card)
    {
        var place = new Vector2(card.x, card.y);
        OnCardTap(card.card_id);
        CreateBotTapView(card, place);
    }

    void CreateBotTapView(Cell card, Vector2 tap_pos)
    {
        if (bot_no_editor_view) return;

        var finger = AddView<BotCardTapView>(card.card_id);
        finger.pos = tap_pos;
        finger.tmmove = 0.5f;
        finger.curtmmove = 0;
        CreateBotPause();
    }

    void CreateBotPause()
    {
        if (bot_no_editor_view) return;

        var pause = AddView<BotTapWait>(-1);
        pause.tmmove = BotPause;
        pause.curtmmove = 0;
    }

    void CountSameCards()
    {
        GetSameUpCardCount(out var same, out _);
        same_card_pool.AddItem(same);
    }

    /// <summary>The field card that the bot would play now.</summary>
    public Cell? GetBotTapCard()
    {
        if (IsTips() && IsCardTapTips()) return GetPutCardTips();

        Cell? best = null;
        var most = -1;
        var pool = GetBotPutCardPool();
        foreach (var card in pool.Items)
        {
            var weight = GetPutCardWeigth(card);
            if (weight <= most) continue;

            most = weight;
            best = card;
        }

        card_pool.Recycle(pool);
        return best;
    }

    /// <summary>Every field card that can be played now. The caller gives the list back.</summary>
    public cPoolInfo<Cell> GetBotPutCardPool()
    {
        var pool = card_pool.Get();
        pool.Clear();
        foreach (var card in cardarr.Items)
        {
            if (card.is_up && card.is_open && IsFieldCard(card) && IsPutCard(card)) pool.AddItem(card);
        }

        return pool;
    }

    /// <summary>The first playable card among those that the current tip asks for.</summary>
    Cell? GetPutCardTips()
    {
        foreach (var tip in GetTipsData(user_tips_index)?.cls ?? [])
        {
            if (GetCard(tip.id) is { } card && IsPutCard(card)) return card;
        }

        return null;
    }

    /// <summary>Long runs first; what blocks or threatens counts more than any run.</summary>
    int GetPutCardWeigth(Cell card) => GetReadyChainsLength(card) + card.modifier switch
    {
        CardModifier.none => 0,
        CardModifier.ice or CardModifier.c_up or CardModifier.c_down => 10,
        _ when CardRules.IsBomb(card.modifier) => BombMovesLeft(card) < 3 ? 21 : 11,
        _ => 1,
    };

    /// <summary>A bomb goes off with the next move, unless a wild card can still take it.</summary>
    bool IsBotBombAlarm()
    {
        if (GetUpHandCard()?.card == CardType.wild) return false;

        foreach (var card in cardarr.Items)
        {
            if (CardRules.IsBomb(card.modifier) && card.is_up && BombMovesLeft(card) < 2 && IsFieldCard(card)) return true;
        }

        return false;
    }

    static int BombMovesLeft(Cell card) => CardRules.GetBombModCoint(card.modifier) - card.mod_count;

    public int GetBotComboCardCount() => bot_combo_card_count;

    public int GetBotComboWildCardCount() => bot_combo_wild_card_count;

    public int GetBotFiledCardCount() => bot_field_card_count;

    public int GetBotFiledWildCardCount() => bot_field_wild_card_count;
}

// What the player has collected in this level.
public sealed partial class GameFieldInfo
{
    void ClearCounters()
    {
        user_star_count = user_score_count = user_coins_count = user_chips_count = 0;
        user_cups_count = user_wands_count = user_sword_count = user_pentacles_count = 0;
        user_star_count_dic = user_coins_count_dic = user_chips_count_dic = 1;
        user_deck_end_coins = user_deck_end_card = 0;
        IsWon = IsLost = false;
        user_chain_count = user_real_chain_count = 0;
        user_total_field_card_count = user_field_card_count = 0;
        user_chain_card_count = lost_user_chain_card_count = 0;
        user_card_lose = user_move_index = undo_floor = user_tips_index = 0;
        user_plus_5_level_count = user_ads_plus_5_level_count = 0;
        is_plus_5_chain = false;
        user_combo_count = user_combo_index = 0;
        total_user_combo_wild_card_count = 0;
        ResetCardComboCount();
        bot_combo_card_count = bot_combo_wild_card_count = bot_field_card_count = bot_field_wild_card_count = 0;
        original_field_card_count = before_extra_field_card_count = original_deck_card_count = 0;
        up_card_count = used_deck_card_count = 0;
        last_card_up = CardType.none;
        suit_cur_block_count = 0;
        suit_block_wait_next = 3;
        suit_set_block_count = random.Range(3);
    }

    public void ChangeUserCoinsCount(int value, CoinsAnalyticView.CoinsType type)
    {
        if (ChangeDirection(ref user_coins_count_dic, value) && value > 0) ClearViewTable<ConsoleCoinsChainUndoView>();
        AddToCount(ref user_coins_count, value, "coins count error");
        CreateCoinsAnalytic(value, type);
    }

    public void ChangeUserChipsCount(int value)
    {
        if (ChangeDirection(ref user_chips_count_dic, value))
        {
            if (value > 0) ClearViewTable<ConsoleChipsChainUndoView>();
            AddView<ConsoleChipsChainSyncView>(-1).value = user_chips_count;
        }
        AddToCount(ref user_chips_count, value, "chips count error");
    }

    public void ChangeUserStarCount(int value)
    {
        if (ChangeDirection(ref user_star_count_dic, value))
        {
            if (value > 0) ClearViewTable<ConsoleUndoStarChainView>();
            AddView<ConsoleStarChainSyncView>(-1).value = user_star_count;
        }
        AddToCount(ref user_star_count, value, "star count error");
    }

    static bool ChangeDirection(ref int direction, int value)
    {
        var now = value > 0 ? 1 : -1;
        if (now == direction) return false;
        direction = now;
        return true;
    }

    void AddToCount(ref int count, int value, string error)
    {
        count += value;
        if (count >= 0) return;
        LogError?.Invoke(error);
        count = 0;
    }

    // read by the result windows and by the tools that check levels
    public int GetUserStarCount() => user_star_count;
    public int GetUserScoreStar() => user_star_count_dic;
    public int GetUserComboCount() => user_combo_count;
    public int GetUserChipsCount() => user_chips_count;
    public int GetUserCoinsCount() => user_coins_count;
    public int GetLevelCoinsRewardCount() => coins_level_reward;
    public int GetUserCupsCount() => user_cups_count;
    public int GetUserWandsCount() => user_wands_count;
    public int GetUserSwordCount() => user_sword_count;
    public int GetUserPentaclesCount() => user_pentacles_count;
    public int GetUserEndDeckCoins() => user_deck_end_coins;
    public int GetUserEndDeckCard() => user_deck_end_card;
    public int GetUserExtraUseCount() => user_plus_5_level_count;
    public int GetUserAdsExtraUseCount() => user_ads_plus_5_level_count;
    public int GetUserWildUseCount() => total_user_combo_wild_card_count;
    public int GetBeforeExtraFieldCardCount() => user_plus_5_level_count > 0 ? before_extra_field_card_count : GetFieldCardCount();
    public int GetStartFieldCardCount() => original_field_card_count;
    public int GetStartDeckCardCount() => original_deck_card_count;
    public int GetUsedDeckCardCount() => used_deck_card_count;
    public bool IsEndDeckCard() => GetDeckCardCount() == 0;
    public int[] GetRealChainLength() => real_chain_length.GetArray();
    public int[] GetRealUpCardCount() => up_card_count_length.GetArray();
    public int[] GetSameCardCount() => same_card_pool.GetArray();
}

// What the player has collected in this level, before the bet multiplies it.
public sealed partial class GameFieldInfo
{
    int user_coins_count, user_chips_count;
    int user_cups_count, user_wands_count, user_sword_count, user_pentacles_count;
    int user_star_count_dic = 1, user_coins_count_dic = 1, user_chips_count_dic = 1; // way of the last change: +1 or -1
    int user_deck_end_coins, user_deck_end_card;
    /// <summary>
    /// before_extra_field_card_count is reported only once the plan has counted an extra use; until
    /// then its getter gives the live field count.
    /// </summary>
    int user_ads_plus_5_level_count, before_extra_field_card_count;
    int total_user_combo_wild_card_count;
    int used_deck_card_count;
    int bot_combo_card_count, bot_combo_wild_card_count, bot_field_card_count, bot_field_wild_card_count; // brought by combos and by special cards

    /// <summary>
    /// The star and combo counts live in combos and the count of extra uses in the dealer's plan,
    /// so none of them is reset here.
    /// </summary>
    void ClearCounters()
    {
        user_coins_count = user_chips_count = 0;
        user_cups_count = user_wands_count = user_sword_count = user_pentacles_count = 0;
        // Starting at +1 means that a first gain is no change of direction, and so it neither
        // clears undo views nor adds a sync view.
        user_star_count_dic = user_coins_count_dic = user_chips_count_dic = 1;
        user_deck_end_coins = user_deck_end_card = 0;
        IsWon = IsLost = false;
        user_ads_plus_5_level_count = before_extra_field_card_count = 0;
        total_user_combo_wild_card_count = 0;
        used_deck_card_count = 0;
        bot_combo_card_count = bot_combo_wild_card_count = bot_field_card_count = bot_field_wild_card_count = 0;
        user_chain_count = user_real_chain_count = user_total_field_card_count = user_card_lose = 0;
    }

    /// <summary>Gives the player what a card or a combo is worth, less what it has paid before an undo. False when nothing is left.</summary>
    bool PayCoins(CoinsActType source, int id, int worth, CoinsAnalyticView.CoinsType type, out int coins)
    {
        // When nothing is left to pay, neither the count nor the analytics are touched.
        if (!paid.Pay(source, id, worth, out coins)) return false;

        ChangeUserCoinsCount(coins, type);
        return true;
    }

    public void ChangeUserCoinsCount(int value, CoinsAnalyticView.CoinsType type)
    {
        // ChangeDirection has to stand first in the condition: it also stores the new direction,
        // which must happen for losses too, although only a turn back to gains clears the undo
        // views.
        if (ChangeDirection(ref user_coins_count_dic, value) && value > 0) ClearViewTable<ConsoleCoinsChainUndoView>();
        AddToCount(ref user_coins_count, value, "coins count error");
        CreateCoinsAnalytic(value, type);
    }

    /// <summary>
    /// With 10 chips after a gain, a change of -3 turns the direction, adds a sync view with 10 and
    /// leaves 7. A following +5 turns it again, clears the undo views, adds a sync view with 7 and
    /// leaves 12. Further gains add no sync view.
    /// </summary>
    public void ChangeUserChipsCount(int value)
    {
        if (ChangeDirection(ref user_chips_count_dic, value))
        {
            if (value > 0) ClearViewTable<ConsoleChipsChainUndoView>();
            // Takes the count before the change, so this must run ahead of AddToCount.
            AddView<ConsoleChipsChainSyncView>(-1).value = user_chips_count;
        }
        AddToCount(ref user_chips_count, value, "chips count error");
    }

    /// <summary>
    /// Follows the same order as the chips: the sync view gets the old star count, and only then is
    /// the total in combos changed.
    /// </summary>
    public void ChangeUserStarCount(int value)
    {
        if (ChangeDirection(ref user_star_count_dic, value))
        {
            if (value > 0) ClearViewTable<ConsoleUndoStarChainView>();
            AddView<ConsoleStarChainSyncView>(-1).value = combos.user_star_count;
        }
        AddToCount(ref combos.user_star_count, value, "star count error");
    }

    /// <summary>
    /// Stores the sign of the change and tells whether it differs from the one before. Zero counts
    /// as a loss, so a change of 0 after a gain also turns the direction.
    /// </summary>
    static bool ChangeDirection(ref int direction, int value)
    {
        var now = value > 0 ? 1 : -1;
        if (now == direction) return false;
        direction = now;
        return true;
    }

    /// <summary>
    /// Keeps a total from going below zero: 2 with a change of -5 gives -3, which is logged as an
    /// error and becomes 0.
    /// </summary>
    void AddToCount(ref int count, int value, string error)
    {
        count += value;
        if (count >= 0) return;
        LogError?.Invoke(error);
        count = 0;
    }

    // read by the result windows and by the tools that check levels
    public int GetUserStarCount() => combos.user_star_count;
    /// <summary>
    /// Returns +1 or -1, the direction of the last star change, not a number of stars.
    /// </summary>
    public int GetUserScoreStar() => user_star_count_dic;
    public int GetUserComboCount() => combos.user_combo_count;
    public int GetUserChipsCount() => user_chips_count;
    public int GetUserCoinsCount() => user_coins_count;
    /// <summary>
    /// Comes from the level's configuration and does not depend on what the player has collected.
    /// </summary>
    public int GetLevelCoinsRewardCount() => config.coins_level_reward;
    public int GetUserCupsCount() => user_cups_count;
    public int GetUserWandsCount() => user_wands_count;
    public int GetUserSwordCount() => user_sword_count;
    public int GetUserPentaclesCount() => user_pentacles_count;
    public int GetUserEndDeckCoins() => user_deck_end_coins;
    public int GetUserEndDeckCard() => user_deck_end_card;
    public int GetUserExtraUseCount() => dealer.Plan.user_plus_5_level_count;
    public int GetUserAdsExtraUseCount() => user_ads_plus_5_level_count;
    public int GetUserWildUseCount() => total_user_combo_wild_card_count;
    /// <summary>
    /// After an extra use the live field count no longer serves, so the remembered one is returned
    /// instead.
    /// </summary>
    public int GetBeforeExtraFieldCardCount() => GetUserExtraUseCount() > 0 ? before_extra_field_card_count : GetFieldCardCount();
    public int GetStartFieldCardCount() => original_field_card_count;
    public int GetStartDeckCardCount() => original_deck_card_count;
    public int GetUsedDeckCardCount() => used_deck_card_count;
    public bool IsEndDeckCard() => GetDeckCardCount() == 0;
    public int GetBotComboCardCount() => bot_combo_card_count;
    public int GetBotComboWildCardCount() => bot_combo_wild_card_count;
    public int GetBotFiledCardCount() => bot_field_card_count; // sic
    public int GetBotFiledWildCardCount() => bot_field_wild_card_count; // sic
}

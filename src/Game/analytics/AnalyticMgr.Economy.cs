namespace Korva.Utilites;

/// <summary>What the player gets and spends. Nothing got or spent is nothing to tell.</summary>
public sealed partial class AnalyticMgr
{
    public void D2DCoinsGet(int location, int placement, int level, int level_tle, int xbt, string Source_Type_General,
        string Source_Type_Detailed, string? IAP_ID, int Amount, int player_coins)
    {
        if (Amount <= 0) return;
        Send(AnalyticEventType.d2d_coins_get, location, placement, level, level_tle, xbt, Source_Type_General, Source_Type_Detailed,
            string.IsNullOrEmpty(IAP_ID) ? "none" : IAP_ID, Amount, player_coins);
    }

    public void D2DCoinsSpend(int location, int placement, int level, int level_tle, int xbt, GameType game_type, string Spend_Type_General,
        string Spend_Type_Detailed, int Amount, int player_coins)
    {
        if (Amount <= 0) return;
        Send(AnalyticEventType.d2d_coins_spend, location, placement, level, level_tle, xbt, game_type == GameType.tle ? "TLE" : "Game",
            Spend_Type_General, Spend_Type_Detailed, Amount, player_coins);
    }

    public void D2DBonusGet(int location, int placement, int level, PlayerItemType booster, string Source_Type, string IAP_ID, int amount,
        int xbet, int player_balance)
    {
        if (amount <= 0) return;
        Send(AnalyticEventType.d2d_bonus_get, location, placement, level, GetBonusName(booster), Source_Type, amount, xbet, player_balance, IAP_ID);
    }

    public void D2DBonusSpend(int location, int placement, int level, int level_tle, int xbet, PlayerItemType booster, int amount,
        int player_balance)
    {
        if (amount <= 0) return;
        Send(AnalyticEventType.d2d_bonus_spend, location, placement, level, level_tle, GetBonusName(booster), xbet, amount, player_balance);
    }

    public void D2DChipsGet(int location, int placement, string source_type_general, string IAP_ID, int amount, int xbet, int player_balance)
    {
        if (amount <= 0) return;
        Send(AnalyticEventType.d2d_chips_get, location, placement, source_type_general, amount, xbet, player_balance, IAP_ID);
    }

    public void D2DChipsSpend(int location, int placement, PlayerItemType chips_type, int xbet, int start_player_balance, int player_balance,
        PlayerItemType reward_type, int reward_count) =>
        Send(AnalyticEventType.d2d_chips_spent, location, placement, ChipsName(chips_type), xbet, start_player_balance, player_balance,
            SlotRewardName(reward_type), reward_count);

    public void D2DStarsSpend(int location, int placement, int card_num, int piece_num, int amount, int player_balance) =>
        Send(AnalyticEventType.d2d_stars_spent, location, placement, card_num, piece_num, amount, player_balance);

    public void D2DDailyBonusGet(int location, int placement, int day, int coins_count, PlayerItemType booster_type, int booster_count,
        int coins_balance) =>
        Send(AnalyticEventType.d2d_dailybonus_get, location, placement, day, coins_count, GetBonusName(booster_type), booster_count, coins_balance);

    /// <summary>Something bought for what the player has, such as a new team.</summary>
    public AnalyticMap D2DHardBuy(string purchaseId, string purchaseType, int purchaseAmount, int purchasePrice, string purchaseCurrency) =>
        Send(AnalyticEventType.d2d_hard_buy, purchaseId, purchaseType, purchaseAmount, purchasePrice, purchaseCurrency);

    public AnalyticMap SpendVirtualCurrency(string item_name, string virtual_currency_name, long item_value) =>
        SendNamed(AnalyticEventType.spend_virtual_currency,
            (AnalyticParam.item_value, item_value), (AnalyticParam.item_name, item_name),
            (AnalyticParam.virtual_currency_name, virtual_currency_name));

    public AnalyticMap EarnVirtualCurrency(string virtual_currency_name, long item_value) => SendNamed(AnalyticEventType.earn_virtual_currency,
        (AnalyticParam.item_value, item_value), (AnalyticParam.virtual_currency_name, virtual_currency_name));
}

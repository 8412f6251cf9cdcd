/*
 * Turns gains and spendings of coins, boosters, chips and stars into events. Most methods put
 * their values in the order of the event, which often differs from that of their parameters, and
 * pass them to Send, after the helpers of this class have turned item types into reported names.
 * The two virtual currency methods name their values by AnalyticParam instead. Nothing is added up
 * here: balances come from the caller.
 */
namespace Korva.Utilites;

/// <summary>What the player gets and spends. Amounts of 0 aren't reported.</summary>
public sealed partial class AnalyticMgr
{
    public void D2DCoinsGet(int location, int placement, int level, int levelTle, int xbt, string sourceTypeGeneral,
        string sourceTypeDetailed, string? iapid, int amount, int playerCoins)
    {
        // Negative amounts are dropped too. D2DChipsSpend, D2DStarsSpend and D2DDailyBonusGet have
        // no such check and send whatever they are given.
        if (amount <= 0) return;
        // A gain without a purchase has no id, and null and "" both become "none", so the position
        // is always filled with text. The other methods with an iapid pass it on unchanged.
        Send(AnalyticEventType.d2d_coins_get, location, placement, level, levelTle, xbt, sourceTypeGeneral, sourceTypeDetailed,
            string.IsNullOrEmpty(iapid) ? "none" : iapid, amount, playerCoins);
    }

    public void D2DCoinsSpend(int location, int placement, int level, int levelTle, int xbt, GameType gameType, string spendTypeGeneral,
        string spendTypeDetailed, int amount, int playerCoins)
    {
        if (amount <= 0) return;
        // Every game type but tle is reported as "Game".
        Send(AnalyticEventType.d2d_coins_spend, location, placement, level, levelTle, xbt, gameType == GameType.tle ? "TLE" : "Game",
            spendTypeGeneral, spendTypeDetailed, amount, playerCoins);
    }

    public void D2DBonusGet(int location, int placement, int level, PlayerItemType booster, string sourceType, string iapid, int amount,
        int xbet, int playerBalance)
    {
        if (amount <= 0) return;
        // The purchase id moves to the end, although it comes before the amount in the parameters.
        Send(AnalyticEventType.d2d_bonus_get, location, placement, level, GetBonusName(booster), sourceType, amount, xbet, playerBalance, iapid);
    }

    public void D2DBonusSpend(int location, int placement, int level, int levelTle, int xbet, PlayerItemType booster, int amount,
        int playerBalance)
    {
        if (amount <= 0) return;
        // Here xbet stands before the amount, while D2DBonusGet sends it after. The two layouts
        // can't be copied from each other.
        Send(AnalyticEventType.d2d_bonus_spend, location, placement, level, levelTle, GetBonusName(booster), xbet, amount, playerBalance);
    }

    public void D2DChipsGet(int location, int placement, string sourceTypeGeneral, string iapid, int amount, int xbet, int playerBalance)
    {
        if (amount <= 0) return;
        Send(AnalyticEventType.d2d_chips_get, location, placement, sourceTypeGeneral, amount, xbet, playerBalance, iapid);
    }

    /// <summary>
    /// No amount is sent, only the balance before and after, so both have to be taken around the
    /// same spending. The reward goes through SlotRewardName, which writes "Wild" where
    /// GetBonusName writes "WildCard".
    /// </summary>
    public void D2DChipsSpend(int location, int placement, PlayerItemType chipsType, int xbet, int startPlayerBalance, int playerBalance,
        PlayerItemType rewardType, int rewardCount) =>
        Send(AnalyticEventType.d2d_chips_spent, location, placement, ChipsName(chipsType), xbet, startPlayerBalance, playerBalance,
            SlotRewardName(rewardType), rewardCount);

    public void D2DStarsSpend(int location, int placement, int cardNum, int pieceNum, int amount, int playerBalance) =>
        Send(AnalyticEventType.d2d_stars_spent, location, placement, cardNum, pieceNum, amount, playerBalance);

    /// <summary>
    /// A type that GetBonusName doesn't know is sent as "other", so the event goes out whatever the
    /// day gives.
    /// </summary>
    public void D2DDailyBonusGet(int location, int placement, int day, int coinsCount, PlayerItemType boosterType, int boosterCount,
        int coinsBalance) =>
        Send(AnalyticEventType.d2d_dailybonus_get, location, placement, day, coinsCount, GetBonusName(boosterType), boosterCount, coinsBalance);

    /// <summary>Something bought for what the player has, such as a new team.</summary>
    public AnalyticMap D2DHardBuy(string purchaseId, string purchaseType, int purchaseAmount, int purchasePrice, string purchaseCurrency) =>
        Send(AnalyticEventType.d2d_hard_buy, purchaseId, purchaseType, purchaseAmount, purchasePrice, purchaseCurrency);

    /// <summary>
    /// Uses the SendNamed that takes AnalyticParam keys and returns the map. The private one beside
    /// the offers takes plain text as names and returns nothing.
    /// </summary>
    public AnalyticMap SpendVirtualCurrency(string itemName, string virtualCurrencyName, long itemValue) =>
        SendNamed(AnalyticEventType.spend_virtual_currency,
            (AnalyticParam.item_value, itemValue), (AnalyticParam.item_name, itemName),
            (AnalyticParam.virtual_currency_name, virtualCurrencyName));

    public AnalyticMap EarnVirtualCurrency(string virtualCurrencyName, long itemValue) => SendNamed(AnalyticEventType.earn_virtual_currency,
        (AnalyticParam.item_value, itemValue), (AnalyticParam.virtual_currency_name, virtualCurrencyName));
}

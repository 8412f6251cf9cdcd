// What the player has collected in this level, before the bet multiplies it.
public sealed partial class GameFieldInfo
{
    int userCoinsCount, userChipsCount;
    int userCupsCount, userWandsCount, userSwordCount, userPentaclesCount;
    /// <summary>
    /// They start at +1, so a first gain is no change of direction but a first loss is.
    /// </summary>
    int userStarCountDic = 1, userCoinsCountDic = 1, userChipsCountDic = 1; // direction of the last change: +1 or -1
    int userDeckEndCoins, userDeckEndCard;
    int userAdsPlus5LevelCount, beforeExtraFieldCardCount;
    int totalUserComboWildCardCount;
    int usedDeckCardCount;
    int botComboCardCount, botComboWildCardCount, botFieldCardCount, botFieldWildCardCount; // brought by combos and by special cards

    /// <summary>
    /// Also resets state declared in other parts of the class, such as the end flags and the chain
    /// counts. The star count is kept in combos and isn't touched here.
    /// </summary>
    void ClearCounters()
    {
        userCoinsCount = userChipsCount = 0;
        userCupsCount = userWandsCount = userSwordCount = userPentaclesCount = 0;
        userStarCountDic = userCoinsCountDic = userChipsCountDic = 1;
        userDeckEndCoins = userDeckEndCard = 0;
        // If IsWon stayed true, CreateGameComplete would skip Win in the next level, and the stock
        // left over would not be counted or added to the coins.
        IsWon = IsLost = IsRowAway = false;
        userAdsPlus5LevelCount = beforeExtraFieldCardCount = 0;
        totalUserComboWildCardCount = 0;
        usedDeckCardCount = 0;
        botComboCardCount = botComboWildCardCount = botFieldCardCount = botFieldWildCardCount = 0;
        userChainCount = userRealChainCount = userTotalFieldCardCount = userCardLose = 0;
    }

    /// <summary>Gives the player what a card or a combo is worth, less what it has paid before an undo. False when nothing is left.</summary>
    bool PayCoins(CoinsActType source, int id, int worth, CoinsAnalyticView.CoinsType type, out int coins)
    {
        // When Pay returns false, neither the counter nor analytics hears of the call.
        if (!paid.Pay(source, id, worth, out coins)) return false;

        ChangeUserCoinsCount(coins, type);
        return true;
    }

    public void ChangeUserCoinsCount(int value, CoinsAnalyticView.CoinsType type)
    {
        // ChangeDirection must stay on the left of the test. Behind value > 0 it would not run for
        // a loss, the direction would stay +1, and the next gain would not clear the undo chain.
        if (ChangeDirection(ref userCoinsCountDic, value) && value > 0) ClearViewTable<ConsoleCoinsChainUndoView>();
        AddToCount(ref userCoinsCount, value, "coins count error");
        // Analytics gets the full value even when the counter is cut off at zero: with 5 coins and
        // -8, the counter shows 0 and analytics gets -8.
        CreateCoinsAnalytic(value, type);
    }

    public void ChangeUserChipsCount(int value)
    {
        if (ChangeDirection(ref userChipsCountDic, value))
        {
            if (value > 0) ClearViewTable<ConsoleChipsChainUndoView>();
            // Sends the count from before this change, so it must come ahead of AddToCount. With
            // 10 chips and a first loss of 3, the order carries 10 and the counter then goes to 7.
            AddView<ConsoleChipsChainSyncView>(-1).value = userChipsCount;
        }
        AddToCount(ref userChipsCount, value, "chips count error");
    }

    public void ChangeUserStarCount(int value)
    {
        if (ChangeDirection(ref userStarCountDic, value))
        {
            if (value > 0) ClearViewTable<ConsoleUndoStarChainView>();
            // Again the old count, sent only when gains turn into losses or back. Further changes
            // in the same direction send no sync.
            AddView<ConsoleStarChainSyncView>(-1).value = combos.user_star_count;
        }
        AddToCount(ref combos.user_star_count, value, "star count error");
    }

    static bool ChangeDirection(ref int direction, int value)
    {
        // Zero counts as a loss: after a gain, a value of 0 turns the direction to -1 and returns
        // true.
        var now = value > 0 ? 1 : -1;
        if (now == direction) return false;
        direction = now;
        return true;
    }

    void AddToCount(ref int count, int value, string error)
    {
        // The counter never stays negative: 2 with -5 gives -3, which is logged and set to 0.
        count += value;
        if (count >= 0) return;
        LogError?.Invoke(error);
        count = 0;
    }

    // read by the result windows and by the tools that check levels
    public int GetUserStarCount() => combos.user_star_count;
    /// <summary>
    /// Returns the direction of the last star change, +1 or -1, not an amount.
    /// </summary>
    public int GetUserScoreStar() => userStarCountDic;
    public int GetUserComboCount() => combos.user_combo_count;
    public int GetUserChipsCount() => userChipsCount;
    public int GetUserCoinsCount() => userCoinsCount;
    public int GetLevelCoinsRewardCount() => config.coins_level_reward;
    public int GetUserCupsCount() => userCupsCount;
    public int GetUserWandsCount() => userWandsCount;
    public int GetUserSwordCount() => userSwordCount;
    public int GetUserPentaclesCount() => userPentaclesCount;
    /// <summary>
    /// This and the card count below stay 0 until Win fills them.
    /// </summary>
    public int GetUserEndDeckCoins() => userDeckEndCoins;
    public int GetUserEndDeckCard() => userDeckEndCard;
    /// <summary>
    /// Read from the dealer's plan, while the uses gained through ads have their own counter here.
    /// </summary>
    public int GetUserExtraUseCount() => dealer.Plan.userPlus5LevelCount;
    public int GetUserAdsExtraUseCount() => userAdsPlus5LevelCount;
    public int GetUserWildUseCount() => totalUserComboWildCardCount;
    /// <summary>
    /// Before the first extra this is the live field count; afterwards it is the number stored by
    /// AddExtraCards at that first use.
    /// </summary>
    public int GetBeforeExtraFieldCardCount() => GetUserExtraUseCount() > 0 ? beforeExtraFieldCardCount : GetFieldCardCount();
    public int GetStartFieldCardCount() => originalFieldCardCount;
    public int GetStartDeckCardCount() => originalDeckCardCount;
    public int GetUsedDeckCardCount() => usedDeckCardCount;
    public bool IsEndDeckCard() => GetDeckCardCount() == 0;
    public int GetBotComboCardCount() => botComboCardCount;
    public int GetBotComboWildCardCount() => botComboWildCardCount;
    public int GetBotFiledCardCount() => botFieldCardCount; // sic
    public int GetBotFiledWildCardCount() => botFieldWildCardCount; // sic
}

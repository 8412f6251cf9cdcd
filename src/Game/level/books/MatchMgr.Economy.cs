/*
 * Keeps the running level's counts of boosters and turns them, and what the field has gathered,
 * into coins and prizes at the level's bet. AddBoosterUse raises the counters that GetBoosterCost
 * reads, so the price of a booster has to be asked before its use is noted. LevelBooks takes the
 * rewards from here when it books the level. Without a running level the counting methods do
 * nothing and the amounts are 0.
 */
namespace Korva.Utilites;

/// <summary>What boosters cost, what a level pays at its bet, and the reports on its start and end.</summary>
public sealed partial class MatchMgr
{
    public void AddGameCoinsSpent(int coins)
    {
        // Adds to the cost given when the level was prepared. IsEntryAtStake looks at this sum
        // together with used_free.
        if (GetGameStart() is { } game) game.coins_spent += coins;
    }

    public void AddGameWildcardCombo(int count)
    {
        if (GetGameStart() is { } game) game.wildcard_earned += count;
    }

    public void AddGameDeckCardCombo(int count)
    {
        if (GetGameStart() is { } game) game.pluscard_earned += count;
    }

    /// <param name="isBought">Paid with coins; else taken from what the player owns.</param>
    public void AddBoosterUse(PlayerItemType item, bool isBought)
    {
        if (GetGameStart() is not { } game) return;
        // Items other than these four are ignored.
        switch (item)
        {
            case PlayerItemType.wild: Count(ref game.used_wild, ref game.used_wild_bought, ref game.used_wild_inv); break;
            case PlayerItemType.undo: Count(ref game.used_undo, ref game.used_undo_bought, ref game.used_undo_inv); break;
            case PlayerItemType.free: Count(ref game.used_free, ref game.used_free_bought, ref game.used_free_inv); break;
            case PlayerItemType.extra: Count(ref game.used_extra, ref game.used_extra_bought, ref game.used_extra_inv); break;
        }

        void Count(ref int used, ref int bought, ref int inventory)
        {
            // The total grows with either kind of use. For free, it can be more than bought and
            // inventory together, because preparing a level gives used_free a starting value.
            used++;
            if (isBought) bought++;
            else inventory++;
        }
    }

    public int GetBoosterUseCount(PlayerItemType item) => GetGameStart() is not { } game ? 0 : item switch
    {
        PlayerItemType.wild => game.used_wild,
        PlayerItemType.undo => game.used_undo,
        PlayerItemType.free => game.used_free,
        PlayerItemType.extra => game.used_extra,
        _ => 0,
    };

    /// <summary>What the next one costs: undos and extra cards get more expensive up to the third.</summary>
    public int GetBoosterCost(PlayerItemType type) => GetGameStart() is not { } game ? 0 : game.Bet * type switch
    {
        PlayerItemType.wild => dataMgr.GetLevelWildCost(),
        PlayerItemType.undo => UndoCost(game.used_undo),
        PlayerItemType.extra => ExtraCost(game.used_extra),
        _ => 0,
    };

    public int GetLevelCoinsSpendCount()
    {
        if (GetGameStart() is not { } game) return 0;
        // Prices rise with use, so the sum is built up again use by use. Four undos cost the first
        // price, the second, and the third twice; the bet is applied once at the end.
        var cost = game.used_wild * dataMgr.GetLevelWildCost();
        for (var i = 0; i < game.used_undo; i++) cost += UndoCost(i);
        for (var i = 0; i < game.used_extra; i++) cost += ExtraCost(i);
        return game.Bet * cost;
    }

    /// <summary>
    /// The getters below share Reward, so they all have the bet in them and must not be multiplied
    /// by it again.
    /// </summary>
    public int GetUserGameCoins() => Reward(static field => field.GetUserCoinsCount());
    public int GetLevelCoinsReward() => Reward(static field => field.GetLevelCoinsRewardCount());
    public int GetUserGameCups() => Reward(static field => field.GetUserCupsCount());
    public int GetUserGameWands() => Reward(static field => field.GetUserWandsCount());
    public int GetUserGameSword() => Reward(static field => field.GetUserSwordCount());
    public int GetUserGamePentacles() => Reward(static field => field.GetUserPentaclesCount());

    /// <summary>A lost level gives a tenth of its entry back.</summary>
    public int GetCoinsOnLoseLevel()
    {
        if (GetGameStart() is not { } game) return 0;
        // Adding 9 rounds the tenth up, so any entry above 0 gives back at least 1 coin. The bet
        // comes before the rounding: a cost of 25 at a Bet of 2 gives 59 / 10 = 5, where rounding
        // first would give 6.
        return (game.level_info.cost_level * game.Bet + 9) / 10;
    }

    public void SendAnalyticOnStart(GameComponent gs)
    {
        var level = gs.level_info;
        var (coins, chips) = (dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetPlayerTotalChipsCount());
        if (gs.showtype == GameType.tle)
            analyticMgr.TLELevelStart(level.loc_level_index + 1, level.level_table_id, level.placement_index + 1, coins, chips);
        else
            analyticMgr.LevelStart(level.loc_level_index + 1, level.end_placement_loc_index + 1, level.level_table_id, level.level_num,
                gs.play_level_xbt, coins, dataMgr.GetPlayerStarTarotDelta(), chips, dataMgr.GetSeanceBuffInfoInt());
        analyticMgr.D2DStartProgressionEvent();
    }

    /// <summary>
    /// Closes the progression event that SendAnalyticOnStart opened.
    /// </summary>
    public void SendAnalyticOnEnd(GameComponent gs, ExitGameResult showLevelComplete)
    {
        _ = showLevelComplete; // the result was told when it was booked
        analyticMgr.D2DEndProgressionEvent(gs.play_level_num);
    }

    /// <summary>
    /// Takes the number already used, so 0 gives the price of the first undo, and from 2 on it
    /// stays at the third. The price is without the bet, which the callers apply.
    /// </summary>
    int UndoCost(int used) => used switch
    {
        0 => dataMgr.GetLevelUndo_1_Cost(),
        1 => dataMgr.GetLevelUndo_2_Cost(),
        _ => dataMgr.GetLevelUndo_3_Cost(),
    };

    int ExtraCost(int used) => used switch
    {
        0 => dataMgr.GetLevelExtra_1_Cost(),
        1 => dataMgr.GetLevelExtra_2_Cost(),
        _ => dataMgr.GetLevelExtra_3_Cost(),
    };

    /// <summary>
    /// A field count of 12 at a Bet of 2 gives 24. Counts are read from the field at each call, so
    /// the result grows while the level is played.
    /// </summary>
    int Reward(Func<GameFieldInfo, int> count) => GetGameStart() is { } game ? count(game.fieldinfo) * game.Bet : 0;
}

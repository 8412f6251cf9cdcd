/*
 * Looks up what the coming level costs and pays. Each row of the table holds from its gs_level up
 * to the next row's, and FindLevelData picks the row by the number of won levels.
 * GetPlayerLevelData returns that row or a fallback, and the getters below it read single columns.
 * The row is looked up on every call, so prices follow as soon as the count of won levels changes.
 * GetLevelCost can also take off a discount whose tier comes from ServerValue.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    static readonly int[] discountPercent = [25, 50, 75]; // of the tiers 1 to 3

    /// <summary>
    /// One instance serves every failed lookup, so callers must not write to it.
    /// </summary>
    static readonly CSVStageLevelData missingLevelData = new() { cost_level = 1000 };

    /// <summary>The row of prices and rewards for the level that the player is about to play.</summary>
    public CSVStageLevelData GetPlayerLevelData()
    {
        var rows = GetCSVTable<CSVStageLevelData>();
        var found = FindLevelData(rows);
        if (found >= 0) return rows[found];

        App.Log.Error($"can't get player level data player_win_level={GetPlayerWinLevel() + 1}, level array length={rows.Length}, found index={found}");
        return missingLevelData;
    }

    /// <summary>
    /// Gives 0 both for the first row and when no row fits, so it doesn't prove that a row exists.
    /// </summary>
    public int GetPlayerLevelDataIndex() => Math.Max(FindLevelData(GetCSVTable<CSVStageLevelData>()), 0);

    public int GetLevelCost(bool useServerDiscount)
    {
        var cost = GetPlayerLevelData().cost_level;
        var tier = useServerDiscount ? ServerValue(PVServerPropertyType.level_discount_tier_) : 0;
        // The discount is rounded down: cost 999 in tier 1 takes off 249 of 249.75 and leaves 750.
        // Tiers outside 1 to 3 leave the full cost.
        return tier is >= 1 and <= 3 ? cost - (int)(discountPercent[tier - 1] * (cost / 100f)) : cost;
    }

    public int GetLevelExtra_1_Cost() => GetPlayerLevelData().card_extra1;
    public int GetLevelExtra_2_Cost() => GetPlayerLevelData().card_extra2;
    public int GetLevelExtra_3_Cost() => GetPlayerLevelData().card_extra3;
    public int GetLevelUndo_1_Cost() => GetPlayerLevelData().undo1;
    public int GetLevelUndo_2_Cost() => GetPlayerLevelData().undo2;
    public int GetLevelUndo_3_Cost() => GetPlayerLevelData().undo3;
    public int GetLevelWildCost() => GetPlayerLevelData().wild;
    public int GetLevelJackpot_1_Cost() => GetPlayerLevelData().jackpot_1;
    public int GetLevelJackpot_2_Cost() => GetPlayerLevelData().jackpot_2;
    public int GetLevelJackpot_3_Cost() => GetPlayerLevelData().jackpot_3;
    public int GetStoreRewardAds() => GetPlayerLevelData().reward_video_store;
    public int GetFreeCoinsReward() => GetPlayerLevelData().free_coins;
    public int GetBlitz_1_Reward() => GetPlayerLevelData().blitz_answer1;
    public int GetBlitz_2_Reward() => GetPlayerLevelData().blitz_answer2;
    public int GetBlitz_3_Reward() => GetPlayerLevelData().blitz_answer3;
    public int GetBlitz_Lose_Reward() => GetPlayerLevelData().blitz_lose_coins;

    /// <summary>
    /// Needs rows in ascending gs_level, as it stops at the first one above the level. With rows
    /// from 1, 10 and 20, 14 won levels mean level 15 and index 1. The result is -1 for an empty
    /// table or one that starts above the level.
    /// </summary>
    int FindLevelData(CSVStageLevelData[] rows)
    {
        var level = GetPlayerWinLevel() + 1;
        var found = -1;
        while (found + 1 < rows.Length && rows[found + 1].gs_level <= level) found++;
        return found;
    }
}

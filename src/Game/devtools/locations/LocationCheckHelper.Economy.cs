/*
 * Keeps the books of the simulated player. OnWin receives the averages that PlayLevels has made of
 * one level's games, credits coins and stars, lets BuyTaroPiece spend the stars and adds a
 * ResultInfo to the list. Prices come from the row of the player's present place, so they must be
 * asked for before PlayLocation moves on. The constants and tables have to be loaded by
 * PrepareConfigData first. When the job ends, SaveReportResult writes one line for each entry of
 * the list.
 */
using System.Globalization;

// What the simulated player earns and spends, and the report of it.
public sealed partial class LocationCheckHelper
{
    /// <summary>Averages over the games of one level.</summary>
    record struct Outcome(
        double Stars, double Coins, double Extras, double ExtraCoins, double Wilds, double WildCoins, double DeckCoins, double DeckCards, double SameCards)
    {
        /// <summary>
        /// Turns sums into averages: 7 stars in 2 games become 3.5. The number of games must be
        /// above zero, which the do loop in PlayLevels ensures.
        /// </summary>
        public readonly Outcome Over(double games) => new(
            Stars / games, Coins / games, Extras / games, ExtraCoins / games, Wilds / games, WildCoins / games, DeckCoins / games, DeckCards / games, SameCards / games);
    }

    /// <summary>
    /// LevelRepeat is the number of earlier entries with the same level, so it is 0 the first time.
    /// </summary>
    sealed record ResultInfo(LevelInfo Level, int LevelRepeat, int LevelCost, int TaroReward, Outcome Outcome);

    readonly List<ResultInfo> result = [];

    void OnWin(LevelInfo level, Outcome outcome)
    {
        playerData.coins += outcome.Coins;
        playerData.stars += outcome.Stars;
        // A watching thread reads this through GetCurrentThreadCount. C# allows no volatile
        // double, hence Volatile; only the job's thread writes, so the sum needs no lock.
        Volatile.Write(ref curThreadCount, curThreadCount + outcome.Stars);
        playerData.play_level_index++;
        playerData.extra_index++;

        var cost = level.level_num is 1 or 2 or 3 ? 0 : level.cost_level; // the first lessons are free
        // The arguments are evaluated before Add, so this level isn't among its own repeats. The
        // purchase comes after the stars were credited, so they can already pay for a piece.
        result.Add(new ResultInfo(level, GetReportLevelCount(level.level_num), cost, BuyTaroPiece(), outcome));
        if (level.tips_field_modifier >= 2) SetLevelTipsComplete(level.tips_field_modifier);
        if (!level.is_tutorial_level) Plans.OnLevelEnd(level);
    }

    /// <summary>At most one piece a level; returns the coins that it pays.</summary>
    int BuyTaroPiece()
    {
        // The number of opened pieces is also the zero-based index of the next one. Stars left
        // over stay with the player: 40 stars and a cost of 25 leave 15.
        var cost = GetLocationTaroStarCount(playerData.play_location, playerData.taro_count);
        if (playerData.stars < cost) return 0;

        playerData.stars -= cost;
        playerData.taro_count++;
        // The piece that completes the card pays the fifth reward, however many there are. On a
        // card of 3 pieces the first two pay rewards 1 and 2, the third pays reward 5.
        var piece = playerData.taro_count < GetLocationTarotCount(playerData.play_location) ? playerData.taro_count : 5;
        return GetLocationTaroCoinsCount(playerData.play_location, piece);
    }

    public int GetReportLevelCount(int levelNum) => result.Count(r => r.Level.level_num == levelNum);

    /// <summary>The stars of all pieces.</summary>
    public int GetLocationStarCount(int locationIndex) => GetTarot(locationIndex)?.Costs.Sum() ?? -1;

    /// <summary>
    /// Entries without a cost are no pieces. A place without a tarot row gives -1.
    /// </summary>
    public int GetLocationTarotCount(int locationIndex) => GetTarot(locationIndex)?.Costs.Count(cost => cost > 0) ?? -1;

    /// <summary>
    /// Counts pieces from 0, while GetLocationTaroCoinsCount counts them from 1.
    /// </summary>
    public int GetLocationTaroStarCount(int locationIndex, int taroIndex) =>
        GetTarot(locationIndex) is { } tarot ? tarot.Costs.ElementAtOrDefault(taroIndex) : -1;

    public int GetLocationTaroCoinsCount(int locationIndex, int taroIndex) => GetTarot(locationIndex) is not { } tarot ? -1 : taroIndex switch
    {
        1 => tarot.reward1,
        2 => tarot.reward2,
        3 => tarot.reward3,
        4 => tarot.reward4,
        5 => tarot.reward5_coins,
        _ => 0,
    };

    CSVTarotData? GetTarot(int locationIndex)
    {
        if (locationIndex >= 0 && locationIndex < csvTarot.Length) return csvTarot[locationIndex];

        App.Log.Error("cvs play location not match tarot");
        return null;
    }

    /// <summary>The first two packs of extra cards have prices of their own.</summary>
    public int GetExtraCost(int extraCount)
    {
        if (extraCount <= 0 || GetStageLevelData() is not { } prices) return 0;

        // For 4 packs this is the first price, the second price and twice the third.
        return prices.card_extra1 + (extraCount > 1 ? prices.card_extra2 : 0) + Math.Max(0, extraCount - 2) * prices.card_extra3;
    }

    public int GetWildCost(int wildCount) => wildCount * (GetStageLevelData()?.wild ?? 0);

    /// <summary>
    /// Columns are matched by position only, so a change to this header needs the same change in
    /// Line.
    /// </summary>
    void SaveReportResult() => SaveReport(
        "bot_location.csv",
        "placemant_table,placemant_table_step,level_id,level_repeat,extra_config,extra_spent,extra_spent_coins,wild_spent,wild_spent_coins,level_cost_coins,coins_earn,star_limit,star_got,taro_reward_coins,card_end_deck_earn,coins_end_deck_earn,level_plan,same_card",
        result.Select(Line));

    static string Line(ResultInfo info)
    {
        var (level, o) = (info.Level, info.Outcome);
        return string.Join(',',
            level.level_table.Replace("Tables/Stage/", ""), level.level_table_id, level.level_num, info.LevelRepeat, level.extra_count,
            Number(o.Extras), Number(o.ExtraCoins), Number(o.Wilds), Number(o.WildCoins), info.LevelCost, Number(o.Coins),
            level.star_limit, Number(o.Stars), info.TaroReward, Number(o.DeckCards), Number(o.DeckCoins), (LevelCounterPlan)level.level_plan, Number(o.SameCards));
    }

    /// <summary>
    /// The invariant culture keeps the decimal point; a decimal comma would split the value into
    /// two columns.
    /// </summary>
    static string Number(double value) => value.ToString("G15", CultureInfo.InvariantCulture);
}

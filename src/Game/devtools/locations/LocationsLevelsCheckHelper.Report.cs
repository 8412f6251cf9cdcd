// One line a placement, with the averages of its games.
public sealed partial class LocationsLevelsCheckHelper
{
    /// <summary>
    /// Turns each placement's pool of games into one line. The combo is quoted because its lengths
    /// are joined by commas.
    /// </summary>
    void SaveReportResult() => SaveReport(
        "bot_location_line_extra.csv",
        "location,placement,level_num,placement_table,start_extra_count,start_fuu,start_starlimit,start_deck_card,start_field_card,combo,result_star,result_deck_card,result_field_card,result_extra_count,result_fuu",
        levelResult.Select(info =>
        {
            var r = GetResult(info.results);
            // with extra cards the share of the field that was left before them, else the share of the stock that was spared
            var fuu = r.start_extra_count > 0
                ? Percent(r.result_card_field_count, r.start_card_field_count)
                : Percent(r.result_card_deck_count, r.start_card_deck_count);
            return string.Join(',',
                info.location, info.placement, info.level_id, info.level_name, r.start_extra_count, r.start_fuu, r.start_star_limit,
                r.start_card_deck_count, r.start_card_field_count, $"\"{r.start_combo}\"", r.result_star_count, r.result_card_deck_count,
                r.result_card_field_count, r.result_extra_count, fuu);
        }));

    static LevelResult GetResult(List<LevelResult> pool)
    {
        // A job stopped before the placement's first game leaves an empty pool. The combo is set
        // since a string in a default struct is null.
        if (pool.Count == 0) return new LevelResult { start_combo = "" };

        // LevelResult is a struct, so this is a copy and the pool stays as it was. The start
        // values are those of the last game; the results are replaced by averages.
        var result = pool[^1];
        result.result_star_count = GetAverage(pool, r => r.result_star_count);
        result.result_card_deck_count = GetAverage(pool, r => r.result_card_deck_count);
        result.result_card_field_count = GetAverage(pool, r => r.result_card_field_count);
        result.result_extra_count = GetAverage(pool, r => r.result_extra_count);
        result.is_error = pool.Exists(r => r.is_error);
        return result;
    }

    /// <summary>
    /// Rounds up: 1 and 2 stars average 1.5 and are reported as 2. The pool must not be empty,
    /// which GetResult checks first.
    /// </summary>
    static int GetAverage(List<LevelResult> pool, Func<LevelResult, int> value) => (int)MathF.Ceiling(pool.Sum(value) / (float)pool.Count);

    /// <summary>
    /// Rounds up as well: 1 of 3 cards gives 34. Nothing to compare with gives 0.
    /// </summary>
    static int Percent(int part, int whole) => whole <= 0 ? 0 : (int)MathF.Ceiling(part / (float)whole * 100);
}

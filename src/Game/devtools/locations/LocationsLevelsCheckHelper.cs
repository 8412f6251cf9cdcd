using Korva.Utilites;

/// <summary>
/// Plays every placement of every place under the extra-card settings of the Extra table, one row of it a placement, and
/// reports how each comes out. No economy is kept.
/// </summary>
public sealed partial class LocationsLevelsCheckHelper : LocationBot
{
    struct PlayerData
    {
        public int location, level, extra_index;
    }

    /// <summary>One placement of the walk.</summary>
    sealed class Info
    {
        public int location, placement, level_id;
        public string level_name = "";
        public readonly List<LevelResult> results = [];
    }

    struct LevelResult
    {
        public int start_extra_count, start_fuu, start_star_limit, start_card_deck_count, start_card_field_count;
        public string start_combo;
        public int result_star_count, result_card_deck_count, result_card_field_count, result_extra_count;
        public bool is_error;
    }

    readonly LocationTables main_table;
    readonly LevelTurns level_indexes = new();
    readonly List<Info> level_result = [];
    PlayerData player_data;
    volatile int total_count;
    volatile int cur_count;

    public LocationsLevelsCheckHelper() : this(App.Files.Content, App.Files.Save) { }

    /// <summary>Writes the tables that depend on the level files anew, then reads them.</summary>
    public LocationsLevelsCheckHelper(string content, string reports) : base(content, reports)
    {
        new LevelCheckHelper(content, reports).CreateLevelsTotalData();
        main_table = new LocationTables($"{content}/Tables");
    }

    public int GetTotalThreadCount() => total_count;

    public int GetCurrentThreadCount() => cur_count;

    /// <param name="iteration_count">Games a placement.</param>
    public void StartBotThread(int iteration_count, Action? onComplete)
    {
        iteration_count = Math.Max(1, iteration_count);
        StartJob();
        player_data = default;
        level_result.Clear();
        level_indexes.Clear();
        total_count = iteration_count * main_table.stages.Sum(stage => GetLevelData(stage).Length);
        cur_count = 0;
        while (player_data.location < main_table.stages.Length && !is_thread_stopped) PlayPlacement(iteration_count);
        watch_time.Stop();
        SaveReportResult();
        onComplete?.Invoke();
    }

    CSVPlacementData[] GetLevelData(CSVStageData stage) => main_table.GetLevelData(LocationTables.GetStagePath(stage));

    void PlayPlacement(int iteration_count)
    {
        var stage = main_table.stages[player_data.location];
        var level = GetLevelInfo(stage);
        if (!LoadData(level.level_num, out var data))
        {
            is_thread_stopped = true;
            return;
        }

        level_result.Add(new Info
        {
            location = player_data.location + 1,
            placement = player_data.level + 1,
            level_id = level.level_num,
            level_name = level.level_table,
        });
        for (var i = 0; i < iteration_count && !is_thread_stopped; i++)
        {
            AddLevelResult(level.level_num, Play(level, data));
            cur_count++;
        }

        if (level.reset_level_index) level_indexes.ResetPlayerLevelIndexInfo(level.level_type);
        else level_indexes.AddPlayerLevelIndexInfo(level.level_type);
        player_data.extra_index++;
        if (++player_data.level < GetLevelData(stage).Length) return;

        player_data.location++;
        player_data.level = 0;
    }

    LevelResult Play(LevelInfo level, GameWrapData data)
    {
        var result = new LevelResult
        {
            start_extra_count = level.extra_count,
            start_fuu = level.fuu,
            start_star_limit = level.star_limit,
            start_combo = string.Join(',', level.combo_len.Select(combo => combo.card_count)),
        };
        result.is_error = !PlayLevel(data, LevelConfig(level), level.level_num);
        result.start_card_field_count = fieldinfo.GetStartFieldCardCount();
        result.start_card_deck_count = fieldinfo.GetStartDeckCardCount();
        result.result_star_count = fieldinfo.GetUserStarCount();
        result.result_card_deck_count = fieldinfo.GetUserEndDeckCard();
        result.result_card_field_count = fieldinfo.GetBeforeExtraFieldCardCount();
        result.result_extra_count = fieldinfo.GetUserExtraUseCount();
        return result;
    }

    /// <summary>A level that several placements use counts for each of them.</summary>
    void AddLevelResult(int level_id, LevelResult result)
    {
        foreach (var info in level_result)
        {
            if (info.level_id == level_id) info.results.Add(result);
        }
    }
}

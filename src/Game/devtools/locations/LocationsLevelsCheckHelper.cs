/// <summary>
/// Plays every placement of every place under the extra-card settings of the Extra table, one row of it a placement, and
/// reports how each comes out. No economy is kept.
/// </summary>
public sealed partial class LocationsLevelsCheckHelper : LocationBot
{
    struct PlayerData
    {
        /// <summary>
        /// All count from 0. The extra_index runs on from place to place, while level begins again
        /// in each.
        /// </summary>
        public int location, level, extra_index;
    }

    /// <summary>One placement of the walk.</summary>
    sealed class Info
    {
        /// <summary>
        /// Location and placement count from 1 here, for the report.
        /// </summary>
        public int location, placement, level_id;
        public string level_name = "";
        public readonly List<LevelResult> results = [];
    }

    struct LevelResult
    {
        /// <summary>
        /// The start card counts are known only once a game has been dealt, so Play fills them in
        /// after it.
        /// </summary>
        public int start_extra_count, start_fuu, start_star_limit, start_card_deck_count, start_card_field_count;
        public string start_combo;
        public int result_star_count, result_card_deck_count, result_card_field_count, result_extra_count;
        public bool is_error;
    }

    /// <summary>
    /// Read once in the constructor, so all jobs of this helper use the same tables.
    /// </summary>
    readonly LocationTables mainTable;
    readonly LevelTurns levelIndexes = new();
    readonly List<Info> levelResult = [];
    PlayerData playerData;
    /// <summary>
    /// Both counters are written by the job's thread alone and are volatile so that another thread
    /// can watch them.
    /// </summary>
    volatile int totalCount;
    volatile int curCount;

    public LocationsLevelsCheckHelper() : this(App.Files.Content, App.Files.Save) { }

    /// <summary>Generates the tables that depend on the level files, then reads them.</summary>
    public LocationsLevelsCheckHelper(string content, string reports) : base(content, reports)
    {
        new LevelCheckHelper(content, reports).CreateLevelsTotalData();
        mainTable = new LocationTables($"{content}/Tables");
    }

    public int GetTotalThreadCount() => totalCount;

    public int GetCurrentThreadCount() => curCount;

    /// <param name="iterationCount">Games a placement.</param>
    public void StartBotThread(int iterationCount, Action? onComplete)
    {
        iterationCount = Math.Max(1, iterationCount);
        // Clears the stop flag, so it has to come before the loop that checks it.
        StartJob();
        playerData = default;
        levelResult.Clear();
        levelIndexes.Clear();
        // Counts games, not placements: 2 games each for places with 10 and 12 rows make 44.
        totalCount = iterationCount * mainTable.Stages.Sum(stage => GetLevelData(stage).Length);
        curCount = 0;
        while (playerData.location < mainTable.Stages.Length && !isThreadStopped) PlayPlacement(iterationCount);
        // A stopped job gets here too, so the placements played so far are reported and the
        // callback is still called.
        watchTime.Stop();
        SaveReportResult();
        onComplete?.Invoke();
    }

    CSVPlacementData[] GetLevelData(CSVStageData stage) => mainTable.GetLevelData(LocationTables.GetStagePath(stage));

    /// <summary>
    /// Plays the placement at which the walk stands, then moves the walk one step on.
    /// </summary>
    void PlayPlacement(int iterationCount)
    {
        var stage = mainTable.Stages[playerData.location];
        var level = GetLevelInfo(stage);
        if (!LoadData(level.level_num, out var data))
        {
            // A level that can't be loaded ends the whole job, not just this placement; the flag
            // makes the loop in StartBotThread stop.
            isThreadStopped = true;
            return;
        }

        // Must be in the list before the first game, because AddLevelResult looks there for the
        // placements to credit.
        levelResult.Add(new Info
        {
            location = playerData.location + 1,
            placement = playerData.level + 1,
            level_id = level.level_num,
            level_name = level.level_table,
        });
        for (var i = 0; i < iterationCount && !isThreadStopped; i++)
        {
            AddLevelResult(level.level_num, Play(level, data));
            curCount++;
        }

        if (level.reset_level_index) levelIndexes.ResetPlayerLevelIndexInfo(level.level_type);
        else levelIndexes.AddPlayerLevelIndexInfo(level.level_type);
        // Advances for lessons too, so the rows of the Extra table stay in step with the
        // placements.
        playerData.extra_index++;
        // With 12 rows, level 11 becomes 12 and the walk goes on to level 0 of the next place.
        if (++playerData.level < GetLevelData(stage).Length) return;

        playerData.location++;
        playerData.level = 0;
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
        // The field is shared by all games and the counts below are read from it, so they must be
        // taken after this game and before the next.
        result.is_error = !PlayLevel(data, LevelConfig(level), level.level_num);
        result.start_card_field_count = fieldInfo.GetStartFieldCardCount();
        result.start_card_deck_count = fieldInfo.GetStartDeckCardCount();
        result.result_star_count = fieldInfo.GetUserStarCount();
        result.result_card_deck_count = fieldInfo.GetUserEndDeckCard();
        result.result_card_field_count = fieldInfo.GetBeforeExtraFieldCardCount();
        result.result_extra_count = fieldInfo.GetUserExtraUseCount();
        return result;
    }

    /// <summary>A level that several placements use counts for each of them.</summary>
    void AddLevelResult(int levelId, LevelResult result)
    {
        // Goes through all placements met so far, so a pool can hold more results than the games
        // of its own placement.
        foreach (var info in levelResult)
            if (info.level_id == levelId) info.results.Add(result);
    }
}

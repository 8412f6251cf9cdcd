// The statistics run: what the layouts are made of.
public sealed partial class LevelCheckHelper
{
    /// <summary>
    /// One level's row in the report. These are fields, not properties, because Describe passes
    /// several of them as out arguments.
    /// </summary>
    public struct UldaReportInfo
    {
        public string level_name;
        public int field_card_count, deck_card_count, group_count, group_single_count;
        public int open_card_count, open_second_card_count, before_end_depth_card_count, max_depth_card_count; // -1: not found
        public string group_depth;
        public int plus_card_count;
        public string mechanics;
        public List<string> meh_list;
        public int mechanics_count;
        public string[] blocks;
        public string[] index_blocks;
        public Dictionary<string, int> blocks_total;
    }

    /// <summary>The report always has a column for it.</summary>
    const string LongLine = "Линия  9";

    /// <summary>
    /// Does its work on the calling thread and checks isThreadStopped before each level. A stopped
    /// run writes no report, but onComplete is still called.
    /// </summary>
    public void StartUldaReport(Action? onComplete)
    {
        StartRun();
        // One field serves all levels; StartField clears it before each use.
        var field = new GameFieldInfo();
        var records = new List<UldaReportInfo>();
        for (var i = 0; i < levelsArr.Count && !isThreadStopped; i++)
        {
            if (!IsBotCheckLevel(levelsArr[i].levelname) || !TryLoadForBot(i, out var data)) continue;

            botActLevel = levelsArr[i].levelname;
            records.Add(Describe(field, data, levelsArr[i].levelname));
            // Counts described levels only; those skipped by name or unreadable don't move the
            // progress.
            currentCount++;
        }

        // The columns depend on all records, so nothing can be written before the loop is through.
        // LongLine is appended before Distinct, which gives it a column exactly once whether or
        // not a level has it.
        if (!isThreadStopped)
        {
            SaveUldaReportToCsv(
                records,
                records.Select(r => r.mechanics_count).DefaultIfEmpty().Max(),
                [.. records.SelectMany(r => r.blocks).Append(LongLine).Distinct()],
                [.. records.SelectMany(r => r.blocks_total.Keys).Distinct()]);
        }

        // The callback runs while lockObj is held, so it must not wait for another thread that
        // needs the same lock.
        lock (lockObj) onComplete?.Invoke();
    }

    /// <summary>
    /// The card counts and groups are read before GetBlocksByUpCard, while the field is still as
    /// dealt. An error from the block search is logged, and the level keeps its row.
    /// </summary>
    static UldaReportInfo Describe(GameFieldInfo field, GameWrapData data, string level)
    {
        StartField(field, data);
        var info = new UldaReportInfo { level_name = level, field_card_count = field.GetFieldCardCount(), deck_card_count = field.GetDeckCardCount() };
        var groups = field.GetCardGroups();
        var error = field.GetBlocksByUpCard(out info.blocks, out info.blocks_total, out info.index_blocks);
        if (error.Length > 0) App.Log.Error($"error: {error} on level: {level}");

        info.group_count = LayoutGroups.GetCardGroupsCount(groups);
        info.group_single_count = LayoutGroups.GetCardSingleGroupsCount(groups);
        info.group_depth = string.Join(',', LayoutGroups.GetGroupDepth(groups));
        info.meh_list = field.GetMechanics(out info.plus_card_count);
        info.mechanics = string.Join('+', info.meh_list);
        info.mechanics_count = info.meh_list.Count;

        // finding the blocks has played the field out
        StartField(field, data);
        // Needs the freshly created field from the line above, as the depths describe the
        // untouched layout.
        field.GetUldaDepthParam(out info.open_card_count, out info.open_second_card_count, out info.before_end_depth_card_count, out info.max_depth_card_count);
        return info;
    }

    /// <summary>
    /// Puts the field back to the start of the level, dropping whatever an earlier level or search
    /// left in it.
    /// </summary>
    static void StartField(GameFieldInfo field, GameWrapData data)
    {
        field.ClearViewTables();
        field.SetConfig(BotGame.PlainConfig);
        field.CreateField(data, FieldMode.play);
    }
}

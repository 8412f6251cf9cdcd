// The level of each placement: without lessons in between, and with the next row of extra cards.
public sealed partial class LocationsLevelsCheckHelper
{
    LevelInfo GetLevelInfo(CSVStageData stage)
    {
        var level = new LevelInfo
        {
            loc_level_index = playerData.location,
            placement_index = playerData.level,
            level_table = LocationTables.GetStagePath(stage),
            level_type = Regular,
            star_limit = 3,
            combo_len = MatchMgr.GetComboInfo([4, 5, 6]),
        };
        var rows = GetLevelData(stage);
        level.level_data_length = rows.Length;
        // The index is in range because PlayPlacement moves on to the next place after the last
        // row. A place without rows keeps the defaults above.
        if (rows.Length > 0) LocationTables.TakePlacement(ref level, rows[playerData.level]);

        // Must be noted before TakeLevelByType, which gives every other level a number too.
        var isFixed = level.level_num > 0;
        if (!isFixed) TakeLevelByType(ref level);
        if (!level.level_type.Contains(Tutorial)) TakeExtra(ref level);
        level.is_tutorial_level = isFixed || level.level_type.Contains(Tutorial);
        if (level.is_tutorial_level) SetTutorial(ref level);
        return level;
    }

    static void SetTutorial(ref LevelInfo level)
    {
        // Under this type PlayPlacement doesn't advance the turn of the type that the row of a
        // fixed level names.
        level.level_type = Tutorial;
        level.star_limit = 100;
        // Has to run after TakeExtra, or the extra cards would come back.
        level.jackpot_size = level.coins_count = level.wild_count = level.plus_count = level.extra_count = 0;
    }

    void TakeLevelByType(ref LevelInfo level)
    {
        var levels = mainTable.GetLevelsOfType(ref level);
        var turn = levelIndexes.GetPlayerLevelIndexInfo(level.level_type);
        level.level_type_index = turn < levels.Length ? turn : 0;
        // Without any level of the type, or a regular one in its stead, level 1 is played.
        level.level_num = levels.Length == 0 ? 1 : levels[level.level_type_index].id;
    }

    void TakeExtra(ref LevelInfo level)
    {
        // Once the rows are used up, placements keep the extra cards of their own row.
        if (playerData.extra_index >= mainTable.Extra.Length) return;

        var row = mainTable.Extra[playerData.extra_index];
        (level.extra_id, level.extra_count, level.fuu) = (row.id, Math.Max(0, row.extra_count), row.fuu);
    }
}

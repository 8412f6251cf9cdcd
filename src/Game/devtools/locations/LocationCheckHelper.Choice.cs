// The next level of the place, chosen as the game does it on the map.
public sealed partial class LocationCheckHelper
{
    /// <summary>
    /// A type's counter starts when TakeLevelByType first asks for it, and InitPlayData empties
    /// them all for a new job.
    /// </summary>
    readonly LevelTurns levelTurns = new();
    readonly HashSet<GameFieldModifier> levelTips = []; // mechanics that have been taught

    /// <summary>Nothing when the tables have no such place.</summary>
    LevelInfo? GetPlayerLevelNumber()
    {
        // GetLevelInfo only describes the level and notes in its flags what has to be reset; the
        // player's own counters change here.
        if (GetLevelInfo() is not { } level) return null;

        // With 5 rows and index 5, GetLevelInfo has already chosen row 0 of the next cycle. The
        // player is brought in line here, so OnWin then moves the index from 0 to 1 and the next
        // level comes from row 1.
        if (level.reset_level_index)
        {
            playerData.play_level_index = 0;
            playerData.play_level_cycle++;
        }

        if (level.reset_level_type_index) levelTurns.ResetPlayerLevelIndexInfo(level.level_type);
        return level;
    }

    /// <summary>
    /// Takes the defaults, then the prices of the place, then its placement row, and last a lesson
    /// or a level by type. Each step may overwrite what the one before it set, so the order
    /// matters.
    /// </summary>
    LevelInfo? GetLevelInfo()
    {
        if (GetStageData() is not { } stage || GetStageLevelData() is not { } prices) return null;

        var level = new LevelInfo
        {
            loc_level_index = playerData.play_location,
            placement_index = playerData.play_level_index,
            placement_cycle = playerData.play_level_cycle,
            level_table = LocationTables.GetStagePath(stage),
            level_type = Regular,
            star_limit = 3,
            change_level_index = true,
            combo_len = MatchMgr.GetComboInfo([4, 5, 6]),
        };
        level.TakePrices(prices);

        var rows = ConfigData.GetLevelData(level.level_table);
        // From cycle 1 on the index counts rows without the fixed ones, so they must be left out
        // before the range check below.
        if (level.placement_cycle >= 1) rows = LocationTables.WithoutFixed(rows);
        if (rows.Length > 0)
        {
            if (level.placement_index < 0 || level.placement_index >= rows.Length)
            {
                // The first cycle ends here, so its fixed rows go now; in later cycles they are
                // gone already. With 10 rows, 2 of them fixed, index 10 becomes row 0 of the
                // remaining 8. WithoutFixed keeps all rows if all are fixed, so row 0 exists.
                if (level.placement_cycle == 0) rows = LocationTables.WithoutFixed(rows);
                level.placement_index = 0;
                level.placement_cycle++;
                level.reset_level_index = true;
            }

            LocationTables.TakePlacement(ref level, rows[level.placement_index]);
        }

        level.level_data_length = rows.Length;
        // Past the end the last row stays in force: with 3 rows, an extra_index of 7 reads row 2.
        level.fuu = ConfigData.Extra.Length == 0 ? 0 : ConfigData.Extra[Math.Min(playerData.extra_index, ConfigData.Extra.Length - 1)].fuu;
        // A number is set by now only if the placement row names a fixed level.
        if (level.level_num > 0) SetLesson(ref level);
        else if (!TakeTipsLevel(ref level)) TakeLevelByType(ref level);
        return level;
    }

    /// <summary>Fixed levels and lessons bring their own rewards and stay out of the balance.</summary>
    static void SetLesson(ref LevelInfo level)
    {
        level.star_limit = 100;
        level.jackpot_size = level.coins_count = level.wild_count = level.plus_count = 0;
        level.level_plan = (int)LevelCounterPlan.main;
        level.is_tutorial_level = true;
    }

    /// <summary>The first level with a new mechanic is replaced by the lesson about it.</summary>
    bool TakeTipsLevel(ref LevelInfo level)
    {
        // The turn of the type doesn't advance, since change_level_type_index stays unset. OnWin
        // marks the mechanic as taught through tips_field_modifier.
        if (!GetTipsLevelNum(level.level_type, out var number, out var modifier)) return false;

        level.level_num = number;
        level.tips_field_modifier = (int)modifier;
        level.level_type = Tutorial;
        level.extra_count = 0;
        level.change_level_index = false;
        SetLesson(ref level);
        return true;
    }

    /// <summary>
    /// Tries the parts of a type between underscores from left to right, and takes the first
    /// untaught mechanic that has a lesson. The modifier means something only when the result is
    /// true.
    /// </summary>
    bool GetTipsLevelNum(string levelType, out int number, out GameFieldModifier modifier)
    {
        (number, modifier) = (0, GameFieldModifier.regular);
        if (levelType is "" or Regular or Tutorial) return false;

        foreach (var part in levelType.Split('_', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!Enum.TryParse(part, out modifier) || levelTips.Contains(modifier)) continue;

            // A lambda can't capture an out parameter, hence the copy.
            var taught = modifier;
            // Without a matching row the number is 0, and the next part is tried.
            number = Array.Find(ConfigData.LevelsTotal, row => row.tips == taught && !row.field_info.Contains(nameof(TLEType.tle)))?.id ?? 0;
            if (number > 0) return true;
        }

        return false;
    }

    void SetLevelTipsComplete(int fieldModifier) => levelTips.Add((GameFieldModifier)fieldModifier);

    void TakeLevelByType(ref LevelInfo level)
    {
        // This may turn the type into the regular one, so the turn must be asked for afterwards,
        // under the type that is really used.
        var levels = ConfigData.GetLevelsOfType(ref level);
        var turn = levelTurns.GetPlayerLevelIndexInfo(level.level_type);
        // With 3 levels the turns 0 to 2 pick them in order; turn 3 picks the first one and asks
        // for a reset.
        if (levels.Length > 0 && turn >= levels.Length)
        {
            level.level_num = levels[0].id;
            level.reset_level_type_index = true;
        }
        else
        {
            level.level_num = levels.Length == 0 ? 1 : levels[turn].id;
            level.level_type_index = turn;
            level.change_level_type_index = true;
        }

        if (level.level_type.Contains(Tutorial))
        {
            SetLesson(ref level);
            level.change_level_type_index = false;
        }
        else level.level_plan = (int)Plans.GetNext(level.extra_count);
    }

    /// <summary>
    /// Looks the type up by the level's id, in the last row that has it. An unknown id gives an
    /// empty type, which isn't counted.
    /// </summary>
    void AddPlayerLevelTypeIndex(int levelNum)
    {
        var type = Array.FindLast(ConfigData.LevelsTotal, row => row.id == levelNum)?.field_info ?? "";
        if (type.Length > 0 && !type.Contains(Tutorial)) levelTurns.AddPlayerLevelIndexInfo(type);
    }

    CSVStageData? GetStageData() => Row(ConfigData.Stages);

    CSVStageLevelData? GetStageLevelData() => Row(csvLevels);

    /// <summary>
    /// The location starts at 0 and only grows, so the upper bound is enough. Null here makes
    /// PlayLocation end the job.
    /// </summary>
    T? Row<T>(T[] table) where T : class
    {
        if (playerData.play_location < table.Length) return table[playerData.play_location];

        App.Log.Error("cvs play location not match levels");
        return null;
    }
}

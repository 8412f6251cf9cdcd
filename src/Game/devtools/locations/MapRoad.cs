/// <summary>A level as it comes to a player who hasn't lost any before: what is laid on its cards, how kindly it is dealt and what it costs.</summary>
/// <param name="Place">Where the player is, from 0.</param>
/// <param name="Slot">The stop that the level is taken from: after the last place, stops of earlier places come again.</param>
/// <param name="Layouts">The level files that may come here.</param>
public sealed record MapLevel(
    int Number, int Place, (int Place, int Stop) Slot, LevelInfo Info, CSVStageLevelData Prices, GameFieldInfo.Config Config, int[] Layouts)
{
    public bool IsLesson => Info.is_tutorial_level;
}

/// <summary>The levels of a player who wins every one, as the game itself chooses them.</summary>
public static class MapRoad
{
    /// <summary>The levels of a type take turns, and losses move a player on, so this many may come at the same stop.</summary>
    const int NextOfType = 3;

    public static MapLevel[] Walk(int levels)
    {
        WorldModelLocator.Cleanup();
        try
        {
            var world = new EcsWorld();
            WorldMgr.InitWorldManagers(world);
            var (data, match) = (dataMgr, matchMgr);
            var main = new MainTableCreatorHelper().GetAllCSVInfo();
            data.RegisterTables(MainTables.Main, main, MainTables.Parse(main));
            return [.. Enumerable.Range(1, levels).Select(number =>
            {
                var info = data.GetLevelInfo();
                var slot = (info.end_placement_loc_index >= 0 ? info.end_placement_loc_index : info.loc_level_index, info.level_table_id);
                var level = new MapLevel(number, data.GetPlayerLoc(), slot, info, data.GetPlayerLevelData(), match.GetGameConfig(info), Layouts(data, info));
                Mirelune.Drive.Experience.Give(data, won: number);
                return level;
            })];
        }
        finally
        {
            WorldModelLocator.Cleanup();
        }
    }

    static int[] Layouts(DataMgr data, LevelInfo info)
    {
        if (info.select_level_index > 0) return [info.level_num];

        var levels = Array.FindAll(data.GetCSVTable<CSVLevelsTotalData>(), level => level.field_info == info.level_type);
        return [.. Enumerable.Range(info.level_type_index, NextOfType).Select(turn => levels[turn % levels.Length].id).Distinct()];
    }
}

/// <summary>The tables from which the location tools choose levels. The main table is rebuilt from them, so the game uses the same ones.</summary>
sealed class LocationTables
{
    public const string Regular = nameof(GameFieldModifier.regular);

    readonly CSVMain[] mainTable;
    readonly Dictionary<string, CSVPlacementData[]> placements = [];

    public LocationTables(string pathToTables)
    {
        var creator = new MainTableCreatorHelper(pathToTables);
        mainTable = creator.GetAllCSVInfo();
        creator.CreateCSVMainTable(mainTable);
        Stages = Read<CSVStageData>("Tables/Stage/_Stages");
        LevelsTotal = Read<CSVLevelsTotalData>("Tables/LevelsTotal");
        Extra = Read<CSVExtra>("Tables/Stage/Extra");
    }

    public readonly CSVStageData[] Stages;
    public readonly CSVLevelsTotalData[] LevelsTotal;
    public readonly CSVExtra[] Extra; // how kindly levels are dealt, one row a started level

    public T[] Read<T>(string path) where T : new() => MainTableUtillity.GetDataFomCSVMain<T>(path, mainTable);

    public static string GetStagePath(CSVStageData stage) => $"Tables/Stage/{stage.level_table}";

    public CSVPlacementData[] GetLevelData(string path)
    {
        if (!placements.TryGetValue(path, out var rows)) placements[path] = rows = Read<CSVPlacementData>(path);
        return rows;
    }

    /// <summary>From the second time on, a place's fixed levels are left out.</summary>
    public static CSVPlacementData[] WithoutFixed(CSVPlacementData[] rows) =>
        Array.FindAll(rows, row => row.level_name == 0) is { Length: > 0 } rest ? rest : rows;

    /// <summary>All levels of this level's type. If there are none, the level becomes a regular one.</summary>
    public CSVLevelsTotalData[] GetLevelsOfType(ref LevelInfo level)
    {
        var type = level.level_type;
        if (!Array.Exists(LevelsTotal, row => row.field_info == type)) level.level_type = type = Regular;
        return Array.FindAll(LevelsTotal, row => row.field_info == type);
    }

    public static void TakePlacement(ref LevelInfo level, CSVPlacementData row)
    {
        if (row.level_type.Length > 0) level.level_type = row.level_type;
        level.combo_len = MatchMgr.GetComboInfo(DataMgr.GetLevelComboLength(row));
        level.extra_count = Math.Max(0, row.extra_count);
        level.star_limit = row.star_limit;
        level.jackpot_size = row.jackpot;
        level.coins_count = row.coins;
        level.plus_count = row.cardplus;
        level.wild_count = row.wild;
        level.level_table_id = row.id;
        level.crescent = row.crescent;
        level.level_num = Math.Max(0, row.level_name);
    }
}

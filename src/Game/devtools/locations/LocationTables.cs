using System.Globalization;
using Korva.Utilites;

/// <summary>The tables from which the location tools choose levels, read out of the main table.</summary>
sealed class LocationTables
{
    static readonly int[] UsualCombos = [4, 5];

    readonly CSVMain[] main_table;
    readonly Dictionary<string, CSVPlacementData[]> placements = [];

    public LocationTables(string path_to_tables)
    {
        var creator = new MainTableCreatorHelper(path_to_tables);
        main_table = creator.GetAllCSVInfo();
        stages = Read<CSVStageData>("Tables/Stage/_Stages");
        levels_total = Read<CSVLevelsTotalData>("Tables/LevelsTotal");
    }

    public readonly CSVStageData[] stages;
    public readonly CSVLevelsTotalData[] levels_total;

    public T[] Read<T>(string path) where T : new() => MainTableUtillity.GetDataFomCSVMain<T>(path, main_table);

    public static string GetStagePath(CSVStageData stage) => $"Tables/Stage/{stage.level_table}";

    public CSVPlacementData[] GetLevelData(string path)
    {
        if (!placements.TryGetValue(path, out var rows)) placements[path] = rows = Read<CSVPlacementData>(path);
        return rows;
    }

    /// <summary>From the second time on, a place's fixed levels are left out.</summary>
    public static CSVPlacementData[] WithoutFixed(CSVPlacementData[] rows) =>
        Array.FindAll(rows, row => row.level_name == 0) is { Length: > 0 } rest ? rest : rows;

    public static GameFieldInfo.ComboInfoConfig[] Combos(IEnumerable<int> lengths) =>
        [.. lengths.Select(length => new GameFieldInfo.ComboInfoConfig { type = ComboType.star, card_count = length })];

    public static int[] GetLevelComboLength(CSVPlacementData row)
    {
        if (row.combo_len.Length == 0) return UsualCombos;

        return Array.ConvertAll(row.combo_len.Split(',', StringSplitOptions.RemoveEmptyEntries), part =>
        {
            if (int.TryParse(part.Trim(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var length)) return length;

            App.Log.Error($"GMTable combo length error cant parse [{row.combo_len}]");
            return 0;
        });
    }
}

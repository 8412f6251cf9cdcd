// Two summaries for the level designers: levels a type, and cards a level.
public sealed partial class LevelCheckHelper
{
    public sealed class TotalLevelsReport
    {
        public string field_type = "";
        public int count;
    }

    public sealed class TotalLevelsCountReport
    {
        public int id, field_count, deck_count;
        public int[] tips = [];
        public string field_info = "", card_info = "";
    }

    /// <summary>
    /// Reads the level files anew on each call; use GetLevelsTotalReports when the rows are already
    /// loaded.
    /// </summary>
    public TotalLevelsReport[] GetTotalDataReport() => GetLevelsTotalReports(GetLevelsData());

    /// <summary>
    /// Counts whole type strings, so a combined type is separate from its parts: plus, wild, plus
    /// gives plus 2 and wild 1. Ordinal order keeps the output the same under any culture.
    /// </summary>
    public static TotalLevelsReport[] GetLevelsTotalReports(CSVLevelsTotalData[] data) =>
    [
        .. data.CountBy(row => row.field_info)
            .Select(type => new TotalLevelsReport { field_type = type.Key, count = type.Value })
            .OrderBy(report => report.field_type, StringComparer.Ordinal),
    ];

    /// <summary>
    /// Takes the rows as a parameter so that CreateLevelsTotalData can pass on what it has just
    /// loaded.
    /// </summary>
    public void CreateTotalLevelsReport(CSVLevelsTotalData[] data)
    {
        var path = $"{botReportPath}/LevelsTotalReport.csv";
        SaveReport(path, GetLevelsTotalReports(data).Select(r => $"{r.field_type},{r.count}").Prepend("id,field_info,card_info"));
        CDebug.LogFormat("save total level's report to [{0}]", path);
    }

    public void CreateLevelsCountReport() => CreateTotalCountReport(GetLevelCountReportData());

    /// <summary>
    /// Levels without a positive number in their name, or that can't be loaded, are left out.
    /// </summary>
    public TotalLevelsCountReport[] GetLevelCountReportData() => [.. NumberedLevels().Select(level => GetLevelsCountData(level.Number, level.Data))];

    /// <summary>
    /// Cards placed anywhere but the field or the extra deck enter neither count. Tips are numbered
    /// from 1, so three give 1,2,3 and none gives an empty list. The type comes straight from the
    /// level, without the event prefix that GetLevelsData adds.
    /// </summary>
    public static TotalLevelsCountReport GetLevelsCountData(int levelNum, GameWrapData levelData)
    {
        var total = GetLevelsTotalData(levelNum, levelData);
        return new TotalLevelsCountReport
        {
            id = levelNum,
            field_count = levelData.carr.Count(c => c.pl == StartCardPlace.field),
            deck_count = levelData.carr.Count(c => c.pl == StartCardPlace.add_deck),
            tips = [.. Enumerable.Range(1, levelData.tarr.Length)],
            field_info = total.field_info,
            card_info = total.card_info,
        };
    }

    public void CreateTotalCountReport(TotalLevelsCountReport[] data)
    {
        var path = $"{botReportPath}/LevelsCountReport.csv";
        // Only the tips need quotes; the type and card texts are joined with underscores.
        SaveReport(path, data
            .Select(r => $"{r.id},{r.field_count},{r.deck_count},\"{string.Join(',', r.tips)}\",{r.field_info},{r.card_info}")
            .Prepend("id,field_count,deck_count,tips,field_info,card_info"));
        CDebug.LogFormat("save total level's report to [{0}]", path);
    }
}

/*
 * Compares the list of levels with the level files, and with the tables that send players to
 * levels. Check first collects the ids that are reached, from LessonsOf and from the tables with a
 * level_name column, and only then reports the levels outside that set.
 */
namespace Mirelune.Workshop;

/// <summary>Every stop of the map needs a level, and every level must be played somewhere.</summary>
static class LevelRoads
{
    public static void Check(Faults faults)
    {
        var levels = TableFile.Get("Tables/LevelsTotal");
        var types = Enumerable.Range(0, levels.Rows.Length).ToLookup(row => levels.Cell(row, "field_info"), row => levels.Number(row, "id"));
        levels.Each("id", faults, id => File.Exists(Path.Combine(Repository.Content, LevelFile(id))) ? null : $"there is no {LevelFile(id)}");

        var reached = new HashSet<int>(LessonsOf(levels));
        foreach (var table in TableFile.All.Where(table => table.Has("level_name")))
        {
            for (var row = 0; row < table.Rows.Length; row++)
            {
                var type = table.Cell(row, "level_type") is { Length: > 0 } written ? written : "regular";
                reached.Add(table.Number(row, "level_name"));
                reached.Add(table.Number(row, "level_name_tips"));
                if (table.Number(row, "level_name") > 0) continue;

                reached.UnionWith(types[type]);
                if (!types.Contains(type)) faults.Add(table.Path, row + 2, "level_type", $"there is no level of type {type}");
            }
        }
        for (var row = 0; row < levels.Rows.Length; row++)
            if (!reached.Contains(levels.Number(row, "id"))) faults.Add(levels.Path, row + 2, "id", $"level {levels.Cell(row, "id")} is never played");
    }

    /// <summary>A level that teaches a mechanic comes when the mechanic does.</summary>
    static IEnumerable<int> LessonsOf(TableFile levels) =>
        Enumerable.Range(0, levels.Rows.Length).Where(row => levels.Cell(row, "tips").Length > 0).Select(row => levels.Number(row, "id"));

    /// <summary>
    /// Id 7 becomes Levels/gl_0007.json; an id of more than four digits stays whole.
    /// </summary>
    static string LevelFile(string id) => $"Levels/gl_{id.PadLeft(4, '0')}.json";
}

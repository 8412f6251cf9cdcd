/*
 * Sorts the collection's levels into one group for each location, one for the pool and one for the
 * event, and has LevelSheet draw each group on as many sheets as it needs.
 */
namespace Mirelune.Workshop.Levels;

/// <summary>Contact sheets of the whole collection, part by part.</summary>
internal static class Sheets
{
    const int Columns = 4;
    const int MostLevelsASheet = 32;

    public static void Write(Collection all, string folder)
    {
        // Slots with level 0 name no level yet and are skipped.
        for (var i = 0; i < all.Locations.Count; i++)
            Write(folder, $"location-{i + 1}", all.Locations[i].Where(s => s.Level > 0).Select(s => all.Levels[s.Level]));
        var placed = all.Locations.SelectMany(l => l).Select(s => s.Level).ToHashSet();
        Write(folder, "pool", all.Levels.Values.Where(l => l.Number < 100 && !placed.Contains(l.Number)));
        Write(folder, "event", all.Event.Select(e => all.Levels[e.Level]));
    }

    static void Write(string folder, string name, IEnumerable<Level> levels)
    {
        var tiles = levels.Select(l => new Tile($"{LevelFile.GetLevelName(l.Number)}  {l.Name}  {l.Field.Count()}", l.Cards)).ToArray();
        int sheets = (tiles.Length + MostLevelsASheet - 1) / MostLevelsASheet, sheet = 0;
        // Spreads levels evenly: 40 make two sheets of 20, not 32 and 8. Numbers are added only if
        // there are several sheets.
        foreach (var part in tiles.Chunk((tiles.Length + sheets - 1) / sheets))
        {
            var number = sheets == 1 ? "" : $"-{++sheet}";
            LevelSheet.Write(Path.Combine(folder, name + number + ".png"), part, Columns);
        }
    }
}

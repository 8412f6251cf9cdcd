using System.Text;

namespace Mirelune.Workshop.Levels;

/// <summary>Writes the whole collection into a content folder that has the list of places, and the built-in levels into the program's sources.</summary>
static class Publisher
{
    /// <summary>Levels that are built into the program, in case a file cannot be read.</summary>
    static readonly int[] reserve = [105, 3240, 110, 111, 212];

    /// <summary>The program's own copies of the second and the third lesson.</summary>
    static readonly int[] lessons = [2, 3];

    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static void Write(Collection all, string content, string reports)
    {
        var levels = Path.Combine(content, "Levels");
        var byHand = LevelsByHand.Read(content);
        if (Directory.Exists(levels))
        {
            foreach (var old in Directory.GetFiles(levels, "gl_*.json"))
                if (!byHand.Contains(LevelFile.GetLevelIndexByName(Path.GetFileNameWithoutExtension(old)))) File.Delete(old);
        }

        foreach (var (number, record) in all.Records)
        {
            if (byHand.Contains(number)) continue;
            var error = LevelFile.Write(record, Path.Combine(levels, LevelFile.GetLevelName(number) + ".json"));
            if (error.Length > 0) throw new IOException(error);
        }

        var tables = Path.Combine(content, "Tables");
        Save(RoadTables.Event(all), tables, "TLE1_Levels.csv");
        Save(RoadTables.Luck(), tables, "Stage", "Extra.csv");
        for (var i = 0; i < all.Locations.Count; i++) Save(RoadTables.Location(all.Locations[i]), tables, "Stage", $"L{i + 1:000}.csv");
        new LevelCheckHelper(content, reports).CreateLevelsTotalData();
    }

    /// <summary>The built-in levels are bare records, without the envelope.</summary>
    public static void WriteBuiltIn(Collection all, string folder)
    {
        for (var i = 0; i < reserve.Length; i++) Save(all.Records[reserve[i]].ToJson(), folder, $"reserve_{i + 1}.json");
        for (var i = 0; i < lessons.Length; i++) Save(all.Records[lessons[i]].ToJson(), folder, $"tutorial_{i + 1}.json");
    }

    static void Save(string text, params string[] path)
    {
        var file = Path.Combine(path);
        Directory.CreateDirectory(Path.GetDirectoryName(file) ?? "");
        File.WriteAllText(file, text, utf8);
    }
}

using Mirelune.Stage;

namespace Mirelune.Workshop.Levels;

/// <summary>Draws all levels of the game. The same sources always give the same files.</summary>
static class LevelForge
{
    /// <summary>Writes level files, their tables and the built-in levels; 1 when a layout has a fault.</summary>
    public static int Draw(string[] words)
    {
        if (words.Length > 0) throw new UsageException("levels draw takes no arguments.");

        using var quiet = new QuietLog();
        var all = new Collection();
        Publisher.Write(all, App.Files.Content, App.Files.Save);
        Publisher.WriteBuiltIn(all, Path.Combine(Repository.Root, "src", "Game", "level", "builtin"));
        var faults = all.Levels.Values
            .SelectMany(l => LayoutFaults.Of(l).Select(f => $"{LevelFile.GetLevelName(l.Number)} {l.Name}: {f}"))
            .ToList();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{all.Levels.Count} levels written, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>Pictures of all levels, many on a sheet, to judge them at a glance.</summary>
    public static int Sheet(string[] words)
    {
        if (words.Length != 1) throw new UsageException("levels sheet needs a folder.");

        Sheets.Write(new Collection(), words[0]);
        return 0;
    }
}

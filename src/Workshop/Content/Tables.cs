using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>The game reads all tables from one file, which the build packs; it is never edited by hand.</summary>
static class Tables
{
    static readonly Lazy<List<TableInfo>> all = new(() => MainTables.Parse(new MainTableCreatorHelper().GetAllCSVInfo()));

    static readonly Lazy<GameTables> game = new(static () =>
    {
        var tables = new GameTables();
        foreach (var table in all.Value) tables.Add(table);
        return tables;
    });

    public static List<TableInfo> All => all.Value;

    /// <summary>All of them, as the game's own rules ask for them.</summary>
    public static GameTables Game => game.Value;

    /// <summary>The rows of a table as the game reads them.</summary>
    public static T[] Rows<T>() => all.Value.Select(table => table.table).OfType<T[]>().First();

    public static int Run(string[] words)
    {
        var packer = new MainTableCreatorHelper();
        try
        {
            if (words is ["unpack", var folder]) Unpack(packer.GetMainTablePath(), folder);
            else if (words is []) packer.CreateMainTable();
            else throw new UsageException($"tables doesn't know '{string.Join(' ', words)}'.");
            return 0;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    static void Unpack(string main, string folder)
    {
        if (!File.Exists(main)) throw new FileNotFoundException($"There is no {main}.");

        var root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        foreach (var table in MainTableUtillity.GetMainTable(main))
        {
            // a table that came from a server may name any path
            var file = Path.GetFullPath(Path.Combine(root, table.path + ".csv"));
            if (!file.StartsWith(root, StringComparison.Ordinal)) throw new IOException($"'{table.path}' lies outside the folder.");

            Directory.CreateDirectory(Path.GetDirectoryName(file) ?? root);
            File.WriteAllText(file, MainTableUtillity.GetCSVStringFromMain(table.path, [table]));
        }
    }
}

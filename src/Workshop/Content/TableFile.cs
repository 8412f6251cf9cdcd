using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>A table as it is written, so that a fault can be named by row and column.</summary>
sealed class TableFile
{
    static readonly Dictionary<string, TableFile> read = [];

    /// <summary>Path below the content, such as "Tables/Stage/_Stages".</summary>
    public string Path { get; }
    public string Text { get; }
    public string[] Header { get; }
    public string[][] Rows { get; }

    TableFile(string path)
    {
        Path = path;
        Text = File.ReadAllText(FilePath(path));
        var rows = CSVUtillity.Parse(Text);
        Header = rows.Length > 0 ? rows[0] : [];
        Rows = rows.Length > 0 ? rows[1..] : [];
    }

    public static string FilePath(string path) => System.IO.Path.Combine(Repository.Content, path + ".csv");

    public static bool Exists(string path) => File.Exists(FilePath(path));

    public static TableFile Get(string path) => read.TryGetValue(path, out var table) ? table : read[path] = new TableFile(path);

    /// <summary>All tables of the game, but not the one they are packed into.</summary>
    public static IEnumerable<TableFile> All => Directory
        .EnumerateFiles(System.IO.Path.Combine(Repository.Content, "Tables"), "*.csv", SearchOption.AllDirectories)
        .Select(file => System.IO.Path.ChangeExtension(System.IO.Path.GetRelativePath(Repository.Content, file), null).Replace('\\', '/'))
        .Where(path => path != MainTables.Main)
        .Order(StringComparer.Ordinal)
        .Select(Get);

    public bool Has(string column) => Index(column) >= 0;

    /// <summary>Empty for a column or a cell that isn't there.</summary>
    public string Cell(int row, string column) => Index(column) is >= 0 and var index && index < Rows[row].Length ? Rows[row][index] : "";

    public int Number(int row, string column) => int.TryParse(Cell(row, column), out var number) ? number : 0;

    public IEnumerable<string> Column(string column) => Enumerable.Range(0, Rows.Length).Select(row => Cell(row, column));

    /// <summary>Hands every written cell of a column to a test that answers what is wrong with it, or nothing.</summary>
    public void Each(string column, Faults faults, Func<string, string?> test)
    {
        for (var row = 0; row < Rows.Length; row++)
            if (Cell(row, column) is { Length: > 0 } cell && test(cell) is { } fault) faults.Add(Path, row + 2, column, fault);
    }

    int Index(string column) => Array.FindIndex(Header, name => name.Equals(column, StringComparison.OrdinalIgnoreCase));
}

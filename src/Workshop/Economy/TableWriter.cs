using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>Writes tables as people would: quotes only around a cell that holds a comma, prices with two decimals.</summary>
static class TableWriter
{
    public static void Write(string path, string columns, IEnumerable<object[]> rows)
    {
        var header = columns.Split(' ');
        var lines = new List<string> { string.Join(',', header) };
        foreach (var row in rows)
        {
            if (row.Length != header.Length) throw new InvalidOperationException($"{path}: {row.Length} cells under {header.Length} columns");
            lines.Add(string.Join(',', row.Select(Cell)));
        }
        var file = TableFile.FilePath("Tables/" + path);
        Directory.CreateDirectory(Path.GetDirectoryName(file) ?? "");
        File.WriteAllText(file, string.Join('\n', lines) + "\n");
    }

    public static string Numbered(string format, int count) =>
        string.Join(' ', Enumerable.Range(1, count).Select(number => string.Format(format, number)));

    static string Cell(object value)
    {
        var text = value is double price ? price.ToString("0.00", GameCulture.Numbers) : $"{value}";
        return text.Contains(',') ? $"\"{text}\"" : text;
    }
}

using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>Writes tables as people would: quotes only around a cell that holds a comma, prices with two decimals.</summary>
static class TableWriter
{
    /// <summary>The folder that the tables go to, below a folder "Tables".</summary>
    public static string Content { get; set; } = Repository.Content;

    public static void Write(string path, string columns, IEnumerable<object[]> rows)
    {
        var header = columns.Split(' ');
        var lines = new List<string> { string.Join(',', header) };
        foreach (var row in rows)
        {
            if (row.Length != header.Length) throw new InvalidOperationException($"{path}: {row.Length} cells under {header.Length} columns");
            lines.Add(string.Join(',', row.Select(Cell)));
        }
        WriteText($"Tables/{path}.csv", string.Join('\n', lines) + "\n");
    }

    public static void WriteText(string path, string text)
    {
        var file = Path.Combine(Content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file) ?? "");
        File.WriteAllText(file, text);
    }

    public static string Numbered(string format, int count) =>
        string.Join(' ', Enumerable.Range(1, count).Select(number => string.Format(format, number)));

    static string Cell(object value)
    {
        var text = value is double price ? price.ToString("0.00", GameCulture.Numbers) : $"{value}";
        return text.Contains(',') ? $"\"{text}\"" : text;
    }
}

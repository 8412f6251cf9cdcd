using System.Globalization;
using System.Text;
using Microsoft.VisualBasic.FileIO;

namespace Mirelune.Services;

/// <summary>What can be bought, and its price in dollars, from all of the game's tables that have columns for them.</summary>
static class Goods
{
    static readonly (string Id, string Price)[] columns = [("androidstorid", "usd"), ("androidstorid", "androidstorid_usd"), ("androidstorid1", "usd1")];

    /// <param name="file">All tables in one file: each line has a path and the table itself, as Base64.</param>
    public static Dictionary<string, decimal> Read(string file)
    {
        var goods = new Dictionary<string, decimal>();
        foreach (var packed in Rows(File.ReadAllText(file)))
        {
            var table = Rows(Encoding.UTF8.GetString(Convert.FromBase64String(packed["data"]))).ToList();
            foreach (var row in table)
                foreach (var (id, price) in columns)
                    if (row.GetValueOrDefault(id) is { Length: > 0 } item && decimal.TryParse(row.GetValueOrDefault(price), CultureInfo.InvariantCulture, out var dollars))
                        goods[item] = dollars;
        }
        return goods;
    }

    static IEnumerable<Dictionary<string, string>> Rows(string table)
    {
        using var lines = new TextFieldParser(new StringReader(table)) { Delimiters = [","] };
        if (lines.ReadFields() is not { } names) yield break;
        while (lines.ReadFields() is { } cells) yield return names.Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second);
    }
}

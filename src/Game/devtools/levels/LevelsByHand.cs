using System.Globalization;

/// <summary>
/// The list of levels that were made or changed by hand. The workshop makes all others anew whenever it is asked to, and leaves these
/// as they are.
/// </summary>
public static class LevelsByHand
{
    public const string Table = "LevelsByHand.csv";
    const string Header = "id";

    /// <param name="content">The folder of all content.</param>
    public static SortedSet<int> Read(string content)
    {
        var file = Path.Combine(content, Table);
        if (!File.Exists(file)) return [];
        return [.. File.ReadLines(file).Skip(1).Where(static line => line.Length > 0).Select(static line => int.Parse(line, CultureInfo.InvariantCulture))];
    }

    public static void Add(string content, int number)
    {
        var numbers = Read(content);
        if (numbers.Add(number)) File.WriteAllText(Path.Combine(content, Table), $"{string.Join('\n', numbers.Select(static id => $"{id}").Prepend(Header))}\n");
    }
}

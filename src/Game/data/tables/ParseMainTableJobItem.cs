namespace Korva.Utilites.ThreadJob;

/// <summary>Unpacks the main table and parses every table in it, so that the main thread only has to register them.</summary>
public sealed class ParseMainTableJobItem : BaseCSVTableJobItem
{
    public Action<CSVMain[], List<TableInfo>>? callback;

    /// <summary>The same work, if it was begun before.</summary>
    public Task<(CSVMain[], List<TableInfo>)>? ahead;

    /// <summary>For a table that a server has sent, see <see cref="MainTables.Parse"/>.</summary>
    public CSVMain[]? own;

    CSVMain[] main = [];
    List<TableInfo> tables = [];

    public override void DoWork() => (main, tables) = ahead?.GetAwaiter().GetResult() ?? Read(text, own);

    public static (CSVMain[], List<TableInfo>) Read(string text, CSVMain[]? own = null)
    {
        var main = CSVUtillity.GetCSVArray<CSVMain>(text);
        return (main, Array.Exists(main, static row => row.path.Length > 0) ? MainTables.Parse(main, own) : []);
    }

    public override void OnFinished() => callback?.Invoke(main, tables);
}

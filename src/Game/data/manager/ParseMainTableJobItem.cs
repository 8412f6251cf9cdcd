namespace Korva.Utilites.ThreadJob;

/// <summary>Unpacks the main table and parses every table in it, so that the main thread only has to register them.</summary>
public sealed class ParseMainTableJobItem : BaseCSVTableJobItem
{
    public Action<CSVMain[], List<TableInfo>>? callback;
    CSVMain[] main = [];
    List<TableInfo> tables = [];

    public override void DoWork()
    {
        main = CSVUtillity.GetCSVArray<CSVMain>(text);
        tables = MainTables.Parse(main);
    }

    public override void OnFinished() => callback?.Invoke(main, tables);
}

namespace Korva.Utilites;

/// <summary>The tables that the game ships with. A type of row may stand under several paths, and the first one answers for it.</summary>
public sealed class GameTables
{
    readonly List<TableInfo> tables = []; // in order of registration

    /// <summary>Registers rows under a path; a path that exists keeps its place.</summary>
    public void Add(TableInfo info)
    {
        var index = IndexOf(info.path);
        if (index < 0) tables.Add(info);
        else tables[index] = info;
    }

    /// <summary>Tables of the game server take the place of the game's, as far as it may change them.</summary>
    public void Renew(List<TableInfo> sent)
    {
        foreach (var info in sent)
        {
            var old = IndexOf(info.path) is >= 0 and var index ? tables[index].table : null;
            if (MainTables.IsShipped(info.path)) continue;
            if (info.table.Length == 0) CDebug.Log($"external main table path is empty path:[{info.path}]");
            else if (MainTables.IsOfFixedLength(info.path) && old?.Length != info.table.Length) CDebug.Log($"external main table data count not match path:[{info.path}]");
            else
            {
                KeepPrices(old, info.table);
                Add(info);
            }
        }
    }

    /// <summary>The store has put its prices on the rows; the server doesn't know them.</summary>
    static void KeepPrices(Array? old, Array rows)
    {
        foreach (var row in rows.OfType<StorableRow>())
            if (old?.OfType<StorableRow>().FirstOrDefault(same => same.id == row.id) is { } priced) row.InitStorable(priced.currency, priced.label, priced.realcount);
        foreach (var row in rows.OfType<CSVOfferCardDay>())
            if (old?.OfType<CSVOfferCardDay>().FirstOrDefault(same => same.id == row.id) is { } priced) row.InitStorable(priced.currency, priced.label1, priced.realcount1);
    }

    /// <summary>The rows of the first table of this type.</summary>
    public T[] Get<T>() => IndexOf(typeof(T)) is >= 0 and var index ? (T[])tables[index].table : [];

    public T[] Get<T>(string path)
    {
        var index = IndexOf(path);
        if (index < 0) return [];
        if (tables[index].table is T[] rows) return rows;

        App.Log.Error($"wrong table type for name={path}, type={typeof(T)}");
        return [];
    }

    public int IndexOf(Type type)
    {
        for (var i = 0; i < tables.Count; i++)
            if (tables[i].type == type) return i;
        return -1;
    }

    public int IndexOf(string path)
    {
        for (var i = 0; i < tables.Count; i++)
            if (tables[i].path == path) return i;
        return -1;
    }

    public int GetConst(ConstType type) => MainTableUtillity.GetConstVal(Get<CSVConstData>(), type);

    /// <summary>The row of a place on the map; the last one serves all later places.</summary>
    public T? RowOfPlace<T>(int place) where T : class
    {
        var rows = Get<T>();
        return rows.Length == 0 ? null : rows[place >= 0 && place < rows.Length ? place : ^1];
    }

    public bool TryGetRow<T>(int index, [NotNullWhen(true)] out T? row) where T : class
    {
        var rows = Get<T>();
        row = index >= 0 && index < rows.Length ? rows[index] : null;
        return row is not null;
    }
}

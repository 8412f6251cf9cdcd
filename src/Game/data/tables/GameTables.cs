namespace Korva.Utilites;

/// <summary>The tables of the game. A type of row may stand under several paths, and the first one answers for it.</summary>
public sealed class GameTables
{
    readonly List<TableInfo> tables = []; // in order of registration
    readonly List<TableInfo> shipped = []; // the same without those of a server

    /// <summary>Registers rows under a path; a path that exists keeps its place.</summary>
    public void Add(TableInfo info)
    {
        Put(info, tables);
        Put(info, shipped);
    }

    /// <summary>Tables of the game server take the place of the game's, as far as it may change them. For all others the game's own hold again.</summary>
    public void Renew(List<TableInfo> sent)
    {
        TableInfo[] before = [.. tables];
        tables.Clear();
        tables.AddRange(shipped);
        foreach (var info in sent.FindAll(IsUsable)) Put(info with { table = Complete(info.table, TableOf(info.path)) }, tables);
        foreach (var info in tables) KeepPrices(Array.Find(before, old => old.path == info.path).table, info.table);
    }

    bool IsUsable(TableInfo info)
    {
        if (MainTables.IsShipped(info.path)) return false;
        if (info is { fault: null, table.Length: 0 })
        {
            CDebug.Log($"external main table path is empty path:[{info.path}]");
            return false;
        }
        if (MainTables.IsOfFixedLength(info.path) && TableOf(info.path)?.Length is var rows && rows != info.table.Length)
        {
            App.Log.Warning($"external main table data count not match path:[{info.path}]: {info.table.Length} rows in place of {rows}");
            return false;
        }
        if (TableCheck.FindFaults(info, this).FirstOrDefault() is not { } fault) return true;

        App.Log.Warning($"external main table can't be used path:[{info.path}]: {fault}");
        return false;
    }

    /// <summary>
    /// A server needn't name the constants, products and groups of quests that it leaves as they are. Places and the event get no shorter: whoever went
    /// through them there would miss the rest of their levels at home.
    /// </summary>
    static Array Complete(Array sent, Array? own)
    {
        return (sent, own) switch
        {
            (CSVConstData[] some, CSVConstData[] all) => Add(some, all, static row => row.id),
            (CSVOffer2TierType[] some, CSVOffer2TierType[] all) => Add(some, all, static row => row.tier_name),
            (CSVDailyQuestData[] some, CSVDailyQuestData[] all) => Add(some, all, static row => row.Tier),
            (CSVPlacementData[] some, CSVPlacementData[] all) when some.Length < all.Length => some.Concat(all[some.Length..]).ToArray(),
            (CSVTLELevelData[] some, CSVTLELevelData[] all) when some.Length < all.Length => some.Concat(all[some.Length..]).ToArray(),
            _ => sent,
        };

        static T[] Add<T, TKey>(T[] some, T[] all, Func<T, TKey> key) => [.. some, .. all.Where(row => !some.Select(key).Contains(key(row)))];
    }

    static void Put(TableInfo info, List<TableInfo> tables)
    {
        var index = tables.FindIndex(there => there.path == info.path);
        if (index < 0) tables.Add(info);
        else tables[index] = info;
    }

    /// <summary>The store has put its prices on the rows; the server doesn't know them.</summary>
    static void KeepPrices(Array? old, Array rows)
    {
        if (old == rows) return;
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

    public Array? TableOf(string path) => IndexOf(path) is >= 0 and var index ? tables[index].table : null;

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

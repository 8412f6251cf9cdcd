namespace Korva.Utilites;

partial class DataMgr
{
    // in order of registration: a type may stand under several paths, and the first one answers for it
    readonly List<TableInfo> table_arr = [];

    /// <summary>Registers rows under a path; a path that exists keeps its place.</summary>
    public void AddCSVTable<T>(string path, T[] rows) => AddTable(new(path, typeof(T), rows));

    void AddTable(TableInfo info)
    {
        var index = GetTableIndex(info.path);
        if (index < 0) table_arr.Add(info);
        else table_arr[index] = info;
    }

    /// <summary>The rows of the first table of this type.</summary>
    public T[] GetCSVTable<T>() => GetTableIndex(typeof(T)) is >= 0 and var index ? (T[])table_arr[index].table : [];

    public T[] GetCSVTable<T>(string path)
    {
        var index = GetTableIndex(path);
        if (index < 0) return [];
        if (table_arr[index].table is T[] rows) return rows;

        App.Log.Error($"wrong table type for name={path}, type={typeof(T)}");
        return [];
    }

    public int GetTableIndex(Type type)
    {
        for (var i = 0; i < table_arr.Count; i++)
            if (table_arr[i].type == type) return i;
        return -1;
    }

    public int GetTableIndex(string path)
    {
        for (var i = 0; i < table_arr.Count; i++)
            if (table_arr[i].path == path) return i;
        return -1;
    }

    public int GetConstVal(ConstType type) => MainTableUtillity.GetConstVal(GetCSVTable<CSVConstData>(), type);

    public string? GetAchiewId(AchievType type)
    {
        var rows = GetCSVTable<CSVAchievementData>();
        CDebug.LogFormat("GAME_SERVICE: ChackAllPlayerAchievSended GetAchiewId table={0} achievType={1}", rows.Length, type);
        return Array.Find(rows, row => row.achiev == type)?.id;
    }
}

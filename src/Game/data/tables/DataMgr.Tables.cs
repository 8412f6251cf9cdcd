/*
 * Passes table lookups and registration on to the shared GameTables, where a row type held under
 * several paths is answered by the first one registered.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>
    /// Rows under a known path replace the old ones and keep their index; they also become what
    /// Renew falls back to.
    /// </summary>
    public void AddCSVTable<T>(string path, T[] rows) => tables.Add(new(path, typeof(T), rows));
    public T[] GetCSVTable<T>() => tables.Get<T>();
    public T[] GetCSVTable<T>(string path) => tables.Get<T>(path);
    public int GetTableIndex(Type type) => tables.IndexOf(type);
    public int GetTableIndex(string path) => tables.IndexOf(path);
    public int GetConstVal(ConstType type) => tables.GetConst(type);

    /// <summary>
    /// Null when no row matches, also while the table isn't registered, since the lookup then gives
    /// an empty array.
    /// </summary>
    public string? GetAchiewId(AchievType type)
    {
        var rows = GetCSVTable<CSVAchievementData>();
        CDebug.LogFormat("GAME_SERVICE: ChackAllPlayerAchievSended GetAchiewId table={0} achievType={1}", rows.Length, type);
        return Array.Find(rows, row => row.achiev == type)?.id;
    }
}

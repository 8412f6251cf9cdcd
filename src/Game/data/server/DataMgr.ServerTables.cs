/*
 * Keeps rows from the server in serverTables, reached by their type.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    public void AddServerTable<T>(T[] rows, bool newTable) where T : IServerData => serverTables.Add(rows, newTable);
    public T[] GetServerTable<T>() where T : IServerData => serverTables.Get<T>();
    /// <summary>
    /// Searches only the rows passed in; −1 when none has this id.
    /// </summary>
    public int GetServerTableIndex<T>(T[] rows, uint id) where T : IServerData => Array.FindIndex(rows, row => row.row_id == id);
    public void ClearServerTable<T>() where T : IServerData => serverTables.Clear<T>();
}

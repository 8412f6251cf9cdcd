namespace Korva.Utilites;

partial class DataMgr
{
    public void AddServerTable<T>(T[] rows, bool new_table) where T : IServerData => serverTables.Add(rows, new_table);
    public T[] GetServerTable<T>() where T : IServerData => serverTables.Get<T>();
    public int GetServerTableIndex<T>(T[] rows, uint id) where T : IServerData => Array.FindIndex(rows, row => row.row_id == id);
    public void ClearServerTable<T>() where T : IServerData => serverTables.Clear<T>();
}

namespace Korva.Utilites;

/// <summary>A row that came from the game server.</summary>
public interface IServerData
{
    uint row_id { get; }
}

/// <summary>A team and its score.</summary>
public struct RoomData : IServerData
{
    public uint id;
    public int score;

    public readonly uint row_id => id;
}

/// <summary>A member of a team.</summary>
public struct RoomMembersData : IServerData
{
    public uint id;

    /// <summary>The member's number in the chat.</summary>
    public uint account;

    public string name;
    public int score;

    public readonly uint row_id => id;
}

/// <summary>Rows that the game server has sent, by their type. They are never saved.</summary>
public sealed class ServerTables
{
    readonly Dictionary<Type, Array> tables = [];

    public T[] Get<T>() where T : IServerData => tables.TryGetValue(typeof(T), out var rows) ? (T[])rows : [];

    /// <param name="anew">The rows replace the whole table. Otherwise each replaces the row with the same id, or is added at the end.</param>
    public void Add<T>(T[] rows, bool anew) where T : IServerData
    {
        var merged = anew ? [] : Get<T>().Where(static row => row.row_id != 0).ToList();
        foreach (var row in rows)
        {
            var same = anew ? -1 : merged.FindIndex(old => old.row_id == row.row_id);
            if (same < 0) merged.Add(row);
            else merged[same] = row;
        }
        tables[typeof(T)] = merged.ToArray();
    }

    public void Clear<T>() where T : IServerData => tables.Remove(typeof(T));
}

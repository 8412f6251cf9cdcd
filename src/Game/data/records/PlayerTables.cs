using System.Text.Json;

namespace Korva.Utilites;

/// <summary>The player's records, a table for each type. Everything that is saved about him lies here.</summary>
public sealed class PlayerTables
{
    // a table exists from the moment it is registered, even empty
    readonly Dictionary<Type, Array> tables = [];

    /// <summary>Tables that only a later version knows, kept for it.</summary>
    internal Dictionary<string, JsonElement>? Later { get; set; }

    /// <summary>How far the player has come, and his many small flags and counters.</summary>
    public PlayerGeneralInfo General => Single<PlayerGeneralInfo>();

    public IEnumerable<BaseData> All => tables.Values.SelectMany(static rows => (BaseData[])rows);

    /// <summary>Installs records, such as those that were just read.</summary>
    public void Set<T>(T[] rows) where T : BaseData => tables[typeof(T)] = rows;

    public T[] Get<T>() where T : BaseData => tables.TryGetValue(typeof(T), out var rows) ? (T[])rows : [];

    public T Create<T>() where T : BaseData, new()
    {
        var row = new T();
        Set(ArrayTool.AddToArray(Get<T>(), row));
        return row;
    }

    public void Clear()
    {
        tables.Clear();
        Later = null;
    }

    /// <summary>The record of a table that holds only one.</summary>
    public T Single<T>() where T : BaseData, new() => Get<T>() is [var row, ..] ? row : Create<T>();

    /// <summary>The record with this key, made when missing: reading never fails, and may grow the table.</summary>
    public T Row<T, TKey>(TKey key, Func<T, TKey, bool> has, Action<T, TKey> give) where T : BaseData, new()
    {
        foreach (var row in Get<T>())
            if (has(row, key)) return row;

        var created = Create<T>();
        give(created, key);
        return created;
    }

    /// <summary>Copies for a save, so that play goes on while a worker writes them.</summary>
    public static T[] Copy<T>(T[] rows) where T : BaseData<T>, new()
    {
        var copies = new T[rows.Length];
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].BeforeJson();
            copies[i] = rows[i].CreateCopy();
        }
        return copies;
    }
}

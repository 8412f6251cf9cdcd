using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>
/// All that the services keep, in one file. Every read and write holds the one lock, so nobody sees half of a change.
/// Queries are written as <c>$"… WHERE id = {id}"</c>: what stands in braces goes in as a parameter, never as text.
/// </summary>
sealed partial class Database : IDisposable
{
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> prepared = [];
    readonly Lock one = new();
    bool changing;

    /// <summary>Does all of the work or, if it throws, none of it. Others wait meanwhile.</summary>
    public T Change<T>(Func<T> work)
    {
        lock (one)
        {
            if (changing) return work(); // part of a larger change
            CopyEachDay();
            Run($"BEGIN IMMEDIATE");
            changing = true;
            try
            {
                var result = work();
                Run($"COMMIT");
                return result;
            }
            catch
            {
                try { Run($"ROLLBACK"); }
                catch (SqliteException) { } // on a full disk SQLite has done it already
                throw;
            }
            finally { changing = false; }
        }
    }

    public void Change(Action work) => Change(() =>
    {
        work();
        return 0;
    });

    /// <summary>Part of a change that may fail without undoing the rest.</summary>
    public void Attempt(Action work)
    {
        Run($"SAVEPOINT attempt");
        try { work(); }
        catch
        {
            try { Run($"ROLLBACK TO attempt; RELEASE attempt"); }
            catch (SqliteException) { } // on a full disk SQLite has taken back the whole change
            throw;
        }
        Run($"RELEASE attempt");
    }

    /// <returns>The number of rows changed.</returns>
    public int Run(FormattableString query)
    {
        lock (one) return Prepare(query).ExecuteNonQuery();
    }

    /// <returns>The first row, or the type's default if there is none.</returns>
    public T? One<T>(FormattableString query, Func<SqliteDataReader, T> read)
    {
        lock (one)
        {
            using var rows = Prepare(query).ExecuteReader();
            return rows.Read() ? read(rows) : default;
        }
    }

    public List<T> All<T>(FormattableString query, Func<SqliteDataReader, T> read)
    {
        lock (one)
        {
            using var rows = Prepare(query).ExecuteReader();
            var all = new List<T>();
            while (rows.Read()) all.Add(read(rows));
            return all;
        }
    }

    public void Dispose()
    {
        copyTimer?.DisposeAsync().AsTask().Wait();
        copying.Wait();
        lock (one)
        {
            foreach (var command in prepared.Values) command.Dispose();
            connection.Dispose();
        }
    }

    SqliteCommand Prepare(FormattableString query)
    {
        if (!prepared.TryGetValue(query.Format, out var command))
        {
            var names = Enumerable.Range(0, query.ArgumentCount).Select(i => $"$p{i}").ToArray<object>();
            command = connection.CreateCommand();
            command.CommandText = string.Format(query.Format, names);
            foreach (string name in names) command.Parameters.Add(new() { ParameterName = name });
            prepared[query.Format] = command;
        }
        for (var i = 0; i < query.ArgumentCount; i++) command.Parameters[i].Value = query.GetArgument(i) ?? DBNull.Value;
        return command;
    }
}

using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>The file, its daily copy, and what becomes of a damaged one.</summary>
partial class Database
{
    const int Corrupt = 11, NoDatabase = 26; // SQLite's result codes
    const string Draft = ".new";

    readonly string file, copy;
    readonly TimeProvider clock;
    readonly Action<string> warn;
    readonly Timer? copyTimer;
    DateTime copied; // the day of the last copy
    Task copying = Task.CompletedTask;

    Database(string file, string copy, TimeProvider clock, Action<string> warn)
    {
        (this.file, this.copy, this.clock, this.warn, copied) = (file, copy, clock, warn, clock.GetUtcNow().Date);
        connection = Connect(file);
        try
        {
            connection.Open();
            // this way a crash of the program loses nothing, and a power cut only the last moment
            Run($"PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            // pages: all but the last few changes are in the file itself, since some people back up nothing else
            Run($"PRAGMA wal_autocheckpoint = 100");
            if (One($"PRAGMA user_version", row => row.GetInt32(0)) > 0) Copy(isStart: true); // an empty copy would look like a backup
            else if (File.Exists(copy)) throw new SqliteException("Nothing is in it.", Corrupt); // a backup made without the -wal
            Change(SetUp);
            copyTimer = new(_ => CopyEachDay(), null, TimeSpan.FromMinutes(1), TimeSpan.FromMinutes(1));
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>A damaged file is renamed and replaced by its last copy or, if there is none, by a new file.</summary>
    public static Database Open(string folder, TimeProvider clock, Action<string> warn)
    {
        Directory.CreateDirectory(folder);
        var file = Path.Combine(folder, "services.db");
        var copy = Path.ChangeExtension(file, ".bak");
        File.Delete(copy + Draft); // left by a program that was killed while copying; on a full disk it would prevent the start
        var aside = $"{file}.damaged-{clock.GetUtcNow():yyyyMMdd-HHmmss}";
        if (!File.Exists(file) && File.Exists(copy)) GiveWay("is missing");
        if (File.Exists(file) && File.Exists(file + "-wal") && !IsSound(file))
        {
            warn($"{file}-wal doesn't match {file}, as if a backup had taken its place, and is kept as {aside}-wal.");
            PutAside("-wal", "-shm");
        }
        while (true)
        {
            try
            {
                if (!File.Exists(file)) CreateOwn(file);
                return new(file, copy, clock, warn);
            }
            catch (SqliteException e) when (IsDamage(e)) { GiveWay($"is damaged ({e.Message}) and is kept as {aside}"); }
        }

        void GiveWay(string reason)
        {
            warn($"{file} {reason}; {(File.Exists(copy) ? "its copy takes its place" : "a new one begins")}.");
            PutAside("", "-wal", "-shm");
            if (File.Exists(copy)) File.Move(copy, file);
        }

        void PutAside(params string[] ends)
        {
            foreach (var end in ends)
            {
                if (!File.Exists(file + end)) continue;
                if (File.Exists(aside + end)) File.Delete(file + end); // the copy is damaged too; the newer file has been kept already
                else File.Move(file + end, aside + end);
            }
        }
    }

    /// <summary>Reads only: when any other connection is closed, it writes the -wal into the file.</summary>
    static bool IsSound(string file)
    {
        try
        {
            using var reader = Connect(file, SqliteOpenMode.ReadOnly);
            reader.Open();
            Check(reader);
            return true;
        }
        catch (SqliteException e) { return !IsDamage(e); }
    }

    static void Check(SqliteConnection connection)
    {
        using var check = connection.CreateCommand();
        // quick_check misses an index that doesn't match its table, as in a backup of a folder in use; some players could never save again
        check.CommandText = "PRAGMA integrity_check(1)";
        if (check.ExecuteScalar() is not "ok") throw new SqliteException("The file is damaged.", Corrupt);
    }

    /// <summary>A server may run for a year. The copy doesn't wait for the day's first player, or a nightly backup would miss the last evening.</summary>
    void CopyEachDay()
    {
        lock (one)
        {
            var today = clock.GetUtcNow().Date;
            if (copied == today || !copying.IsCompleted) return;
            copied = today;
            copying = Task.Run(() => Copy(isStart: false));
        }
    }

    /// <summary>Has its own connection, so that players needn't wait for the seconds that a large file takes. A damaged file never replaces its copy.</summary>
    void Copy(bool isStart)
    {
        var draft = copy + Draft;
        try
        {
            using var source = Connect(file, SqliteOpenMode.ReadOnly); // or, if somebody has moved the file away, a new and empty one would replace the copy
            source.Open();
            Check(source);
            CreateOwn(draft);
            try
            {
                using (var other = Connect(draft)) source.BackupDatabase(other);
                File.Move(draft, copy, overwrite: true);
            }
            catch
            {
                File.Delete(draft); // players need what is left of a full disk
                throw;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SqliteException && !(isStart && IsDamage(e)))
        {
            warn($"{copy} was not written: {e.Message}");
        }
    }

    static bool IsDamage(Exception e) => e is SqliteException { SqliteErrorCode: Corrupt or NoDatabase };

    static SqliteConnection Connect(string file, SqliteOpenMode mode = SqliteOpenMode.ReadWriteCreate) =>
        new(new SqliteConnectionStringBuilder { DataSource = file, Mode = mode, Pooling = false, ForeignKeys = true }.ToString());

    /// <summary>It holds the server's keys, so only its owner may read it. SQLite gives the files beside it the same permissions.</summary>
    static void CreateOwn(string file)
    {
        if (!OperatingSystem.IsWindows())
            new FileStream(file, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite }).Dispose();
    }
}

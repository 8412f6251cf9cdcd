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
    DateTime copied; // on which day
    Task copying = Task.CompletedTask;

    Database(string file, string copy, TimeProvider clock, Action<string> warn)
    {
        (this.file, this.copy, this.clock, this.warn, copied) = (file, copy, clock, warn, clock.GetUtcNow().Date);
        connection = Connect(file);
        try
        {
            connection.Open();
            // a crash of the program loses nothing this way, a power cut at most the last moment
            Run($"PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            if (One($"PRAGMA user_version", row => row.GetInt32(0)) > 0) Copy(isStart: true); // an empty copy would pass for a backup
            else if (File.Exists(copy)) throw new SqliteException("Nothing is in it.", Corrupt); // a backup that was made without its -wal
            Change(SetUp);
            copyTimer = new(_ => CopyEachDay(), null, TimeSpan.FromMinutes(1), TimeSpan.FromMinutes(1));
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>A damaged file is put aside under another name and gives way to its last copy, or else to a new one.</summary>
    public static Database Open(string folder, TimeProvider clock, Action<string> warn)
    {
        Directory.CreateDirectory(folder);
        var file = Path.Combine(folder, "services.db");
        var copy = Path.ChangeExtension(file, ".bak");
        File.Delete(copy + Draft); // the program was killed while it copied; on a full disk it couldn't start again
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
                if (File.Exists(aside + end)) File.Delete(file + end); // a damaged copy, older than what lies there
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
        catch (SqliteException e) when (IsDamage(e)) { return false; }
    }

    static void Check(SqliteConnection connection)
    {
        using var check = connection.CreateCommand();
        // the quick one overlooks what a backup of a folder in use has torn apart: some players could never save again
        check.CommandText = "PRAGMA integrity_check(1)";
        if (check.ExecuteScalar() is not "ok") throw new SqliteException("The file is damaged.", Corrupt);
    }

    /// <summary>A server may run for a year. The copy doesn't wait for the day's first player, or a nightly backup would lack the last evening.</summary>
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

    /// <summary>Uses a connection of its own, since it takes seconds when the file is large, and players shouldn't wait. A damaged file never replaces its copy.</summary>
    void Copy(bool isStart)
    {
        var draft = copy + Draft;
        try
        {
            using var source = Connect(file);
            source.Open();
            Check(source);
            using var checkpoint = source.CreateCommand();
            // otherwise the file could lie empty beside its -wal for weeks, and some people back up only the file
            checkpoint.CommandText = "PRAGMA wal_checkpoint";
            checkpoint.ExecuteNonQuery();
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

    /// <summary>It holds the server's keys, so it is nobody else's to read; what SQLite puts beside it follows.</summary>
    static void CreateOwn(string file)
    {
        if (!OperatingSystem.IsWindows())
            new FileStream(file, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite }).Dispose();
    }
}

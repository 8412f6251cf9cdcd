using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>What somebody should look after. What goes wrong again and again, as on a full disk, is said once in a while only.</summary>
sealed class Complaints(Action<string> tell)
{
    const int Remembered = 100;

    static readonly TimeSpan pause = TimeSpan.FromMinutes(10);

    readonly Dictionary<string, long> lately = []; // when each was last said

    public void Tell(string line)
    {
        var now = Environment.TickCount64;
        lock (lately)
        {
            if (lately.TryGetValue(line, out var before) && now - before < pause.TotalMilliseconds) return;
            if (lately.Count >= Remembered) lately.Clear();
            lately[line] = now;
        }
        tell(line);
    }

    /// <summary>Where a fault of ours is, or in a few words what is the matter with the disk.</summary>
    public static string Of(Exception fault) => IsOfDisk(fault) ? fault.Message : fault.ToString();

    /// <summary>Nothing can be written now, by nobody.</summary>
    public static bool IsOfDisk(Exception fault) => fault is IOException or SqliteException { SqliteErrorCode: ReadOnly or DiskFailed or Full or CannotOpen };

    const int ReadOnly = 8, DiskFailed = 10, Full = 13, CannotOpen = 14; // SQLite's result codes
}

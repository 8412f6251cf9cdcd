using Microsoft.Data.Sqlite;

namespace Mirelune.Services;

/// <summary>Problems that somebody should look into. One that keeps coming back, as on a full disk, is reported only now and then.</summary>
sealed class Complaints(Action<string> tell)
{
    const int Remembered = 100;

    static readonly TimeSpan pause = TimeSpan.FromMinutes(10);

    readonly Dictionary<string, long> lately = []; // when each was last reported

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

    /// <summary>For a fault of ours the whole trace, for a disk problem only its message.</summary>
    public static string Of(Exception fault) => IsOfDisk(fault) ? fault.Message : fault.ToString();

    /// <summary>Whether the disk is the problem, so that nothing can be written now.</summary>
    public static bool IsOfDisk(Exception fault) => fault is IOException or SqliteException { SqliteErrorCode: ReadOnly or DiskFailed or Full or CannotOpen };

    const int ReadOnly = 8, DiskFailed = 10, Full = 13, CannotOpen = 14; // SQLite's result codes
}

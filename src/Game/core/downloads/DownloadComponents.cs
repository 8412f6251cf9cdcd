namespace Korva.Utilites;

// A download is an entity: waiting (with InitDownloadComponent), then fetched (with ProcessDownloadComponent), then saved.

public sealed class DownloadComponent : IEcsCleared
{
    public int bundle_version;
    public string file_name = "", md5 = "";

    /// <summary>In bytes.</summary>
    public int size;

    /// <summary>0 to 1.</summary>
    public float process;

    public WebRequest? request;

    /// <summary>Whether the file came with the program. Another thread finds out when the file can't be fetched.</summary>
    public Task<Shipped>? shipped;

    /// <summary>It continues what an earlier try has left.</summary>
    public bool is_resumed;

    public void Clear()
    {
        request?.Dispose();
        (request, shipped) = (null, null);
    }
}

public enum Shipped
{
    no,
    copied,
    shown_there,
}

public sealed class InitDownloadComponent;

public sealed class ProcessDownloadComponent;

/// <summary>A fetched file, which another thread checks and puts in its place.</summary>
public sealed class SaveFileComponent
{
    public string file_name = "", path = "", md5 = "";
    public int bundle_version, size;
    public bool is_resumed;

    /// <summary>The reason for a failure, or empty text; and whether the file isn't the one that was expected.</summary>
    public Task<(string Error, bool IsDamaged)> work = Task.FromResult(("", false));
}

/// <summary>A file that is fetched again from time to time until it is there.</summary>
public sealed class CheckDownloadComponent
{
    public string file_name = "", md5 = "";
    public int bundle_version, size;

    /// <summary>Real seconds since the start.</summary>
    public double last_check_time;
}

/// <summary>How a download ended; it can be read for some runs.</summary>
public sealed class DownloadResultComponent
{
    public bool success;
    public string file_name = "", error = "";
    public int frame_count;
}

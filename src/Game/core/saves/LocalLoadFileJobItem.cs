namespace Korva.Utilites.ThreadJob;

/// <summary>
/// Reads a save file into a new record. A missing or damaged file gives way to its backup, and a damaged one is set aside,
/// so that the next save can't make it the backup.
/// </summary>
public sealed class LocalLoadFileJobItem<T> : JobItem where T : BaseData, new()
{
    public enum Result { none, success, notexists, corrupt }

    public string path = "";

    /// <summary>Called once, on the main thread: the record or nothing, its save counter, and whether one was read.</summary>
    public Action<T?, uint, bool>? callback;

    public Result fileresult;
    public Result bakresult;
    public T? data;
    public uint iteration;
    public double startTime;
    public bool success;
    public string error = "";
    public string curdata = "";
    public bool curcompressed;

    /// <summary>The file was damaged, but its backup wasn't.</summary>
    public bool IsRescued => fileresult == Result.corrupt && bakresult == Result.success;

    /// <summary>There was something to read, but nothing of it can be read.</summary>
    public bool IsLost => !success && (fileresult == Result.corrupt || bakresult == Result.corrupt);

    public override void Init() => startTime = App.Clock.Real;

    public override void DoWork()
    {
        error = "";
        fileresult = GetDataFromFile(path);
        if (fileresult != Result.success) bakresult = GetDataFromFile(FileUtility.GetBackupPath(path));
        success = fileresult == Result.success || bakresult == Result.success;
        if (!success) data = null;
    }

    public Result GetDataFromFile(string fpath)
    {
        if (!File.Exists(fpath)) return Result.notexists;

        string text;
        try
        {
            text = Files.Patiently(() => FileUtility.ReadAllStrFromFile(fpath));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            error = failure.Message;
            SetAside(fpath); // it may be whole and only unreadable today, so no save may overwrite it
            return Result.corrupt;
        }

        try
        {
            Fill(text);
            return Result.success;
        }
        catch (Exception failure)
        {
            error = failure.Message;
            SetAside(fpath);
            return Result.corrupt;
        }
    }

    public override void OnFinished()
    {
        if (error.Length > 0)
        {
            // the text itself may hold the player's address, so its length has to do
            App.Log.Error($"[LocalLoadFileJobItem]:{typeof(T).FullName}, error={error}, path={path}, " +
                $"curdata={curdata.Length} characters, compressed={curcompressed}, backup={bakresult}");
        }
        var answer = callback;
        callback = null;
        answer?.Invoke(data, iteration, success);
    }

    void Fill(string text)
    {
        var envelope = new LocalSaveData();
        envelope.FromJson(text);
        if (envelope.dt.Length == 0) throw new InvalidDataException("the payload is empty");

        iteration = envelope.saveiter;
        curcompressed = envelope.compressed;
        curdata = envelope.dt;
        data = new T();
        data.FromJson(envelope.Open());
    }

    void SetAside(string file)
    {
        try
        {
            if (File.Exists(file)) App.Files.SetAside(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            error += "; " + failure.Message;
        }
    }
}

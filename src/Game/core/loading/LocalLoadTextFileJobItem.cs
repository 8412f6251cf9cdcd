/*
 * Reads a whole text file in DoWork and leaves the outcome in public fields; Init stamps the clock
 * and OnFinished logs a failed read.
 */
namespace Korva.Utilites.ThreadJob;

/// <summary>Reads a text file by its full path.</summary>
public sealed class LocalLoadTextFileJobItem : JobItem
{
    public enum Result { none, success, notexists, corrupt }

    public string path = "";
    public string? data;
    public Result fileresult;
    public double startTime;
    public bool success;
    public string error = "";

    public override void Init() => startTime = App.Clock.Real;

    public override void DoWork()
    {
        // A missing file leaves error empty and data null, so nothing is logged and only
        // fileresult tells of it.
        if (!FileUtility.IsFileExists(path))
        {
            fileresult = Result.notexists;
            return;
        }
        try
        {
            data = FileUtility.ReadAllStrFromFile(path);
            success = true;
            fileresult = Result.success;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Here corrupt means that reading threw; the text itself isn't checked.
            error = failure.Message;
            fileresult = Result.corrupt;
        }
    }

    public override void OnFinished()
    {
        if (error.Length > 0) App.Log.Error($"[LocalLoadTextFileJobItem]: error={error}, path={path}");
    }
}

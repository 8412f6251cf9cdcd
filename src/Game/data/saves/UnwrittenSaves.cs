using Korva.Utilites.ThreadJob;

namespace Korva.Utilites;

/// <summary>
/// Saves that aren't written yet. When the disk is full or not writable, the player is told once each time it happens, and each save is tried again
/// until it is written or a newer one has taken its place.
/// </summary>
public sealed class UnwrittenSaves(JobQueue files)
{
    const float PauseSeconds = 10f;

    readonly Dictionary<string, LocalSaveFileJobItem> newest = []; // by path, until it is written
    readonly List<LocalSaveFileJobItem> failed = [];
    readonly HashSet<string> open = []; // files whose newest save may take in what is newer still, once it has its turn
    float passed;
    bool isTold;

    /// <summary>The save of this file that is still to be begun, if there is one.</summary>
    public LocalSaveFileJobItem? FindWaiting(string path) => open.Contains(path) && newest.GetValueOrDefault(path) is { IsWaiting: true } save ? save : null;

    public void Begin(LocalSaveFileJobItem save)
    {
        if (save.path == SavePath.Player) open.Clear(); // what is noted about the player's progress is never written before it
        open.Add(save.path);
        newest[save.path] = save;
        failed.RemoveAll(old => old.path == save.path);
    }

    public void End(LocalSaveFileJobItem save)
    {
        if (newest.GetValueOrDefault(save.path) != save) return;
        if (save.error.Length > 0)
        {
            failed.Add(save);
            dataMgr.is_save_unwritten = true;
            return;
        }
        newest.Remove(save.path);
        if (newest.Count == 0) isTold = dataMgr.is_save_unwritten = false; // all is well again
    }

    public void Run(float delta)
    {
        if (failed.Count == 0) return;
        if (!isTold) isTold = Tell();
        passed += delta;
        if (passed >= PauseSeconds) TryAgain();
    }

    public void TryAgain()
    {
        passed = 0f;
        open.Clear(); // those that are tried again come behind the others
        foreach (var save in failed)
        {
            save.ResetJobState();
            files.AddJob(save);
        }
        failed.Clear();
    }

    // While the game loads nobody could read it.
    static bool Tell()
    {
        if (wndMgr.IsWndExists<Loading>() || wndMgr.GetCameraCmp()?.canvas is null) return false;
        Hint.Show(LocalizationUtility.Get("ui_save_unwritten"));
        return true;
    }
}

/*
 * Downloads the files that DownloadMgr asks for, one at a time, and puts each in its place once
 * its sum is right. Begin takes an entity from the waiting filter and Follow polls its request on
 * later runs; when that ends, StartSave hands the part file to a new save entity, whose task
 * checks and moves it. After a failed request the shipped copy is tried before the failure is
 * reported. Entity changes reach the filters only at the Apply after Run, so each stage starts on
 * a later run. The tasks work on files, while world and manager are changed from Run.
 */
namespace Korva.Utilites;

/// <summary>
/// Fetches one file after the other. What has come of a file stays when the connection is cut, and the next try goes on from there;
/// a file takes its place only when its sum is right.
/// </summary>
public sealed class DownloadProcessing(EcsWorld world) : IEcsSystem
{
    const int ResultRuns = 2, CheckRuns = 20;
    const float CheckPause = 300f; // seconds

    readonly EcsWorld world = world;
    readonly EcsFilter<DownloadComponent> downloads = world.Filter<DownloadComponent>();
    readonly EcsFilter<DownloadComponent, InitDownloadComponent> waiting = world.Filter<DownloadComponent, InitDownloadComponent>();
    readonly EcsFilter<DownloadComponent, ProcessDownloadComponent> fetched = world.Filter<DownloadComponent, ProcessDownloadComponent>();
    readonly EcsFilter<SaveFileComponent> saves = world.Filter<SaveFileComponent>();
    readonly EcsFilter<CheckDownloadComponent> checks = world.Filter<CheckDownloadComponent>();
    readonly EcsFilter<DownloadResultComponent> results = world.Filter<DownloadResultComponent>();
    int downloadCheckCounter;

    public void Run()
    {
        // A download that has just ended still stands in the filter until Apply, so the next one
        // begins a run later at the earliest.
        if (fetched.IsEmpty && !waiting.IsEmpty) Begin(waiting.FirstEntity, waiting[0].First);
        foreach (var (entity, download, _) in fetched.Backwards) Follow(entity, download);
        foreach (var (entity, save) in saves.Backwards) Follow(entity, save);
        // The count is raised after the test: starting from 0, a result stays on the runs that
        // read 0, 1 and 2 and goes on the one that reads 3.
        foreach (var (entity, result) in results.Backwards)
            if (result.frame_count++ > ResultRuns) world.RemoveEntity(entity);
        // The counter moves only while there are checks, so RunChecks comes on every 20th such
        // run; the pause for each file is tested in there.
        if (!checks.IsEmpty && ++downloadCheckCounter >= CheckRuns) RunChecks();
    }

    public void Destroy()
    {
        // The entities are not removed here, so each component is cleared directly.
        foreach (var (_, download) in downloads) download.Clear();
    }

    void Begin(int entity, DownloadComponent download)
    {
        // Takes the entity out of the queue; it lives on because its DownloadComponent is still
        // there.
        world.Remove<InitDownloadComponent>(entity);
        // two who asked for the same file need it once
        if (downloadMgr.IsFileReadyInfo(download.bundle_version, download.file_name) || IsSaved(download.file_name))
        {
            world.RemoveEntity(entity);
            return;
        }
        var path = DownloadContentHelper.GetDownloadLocalPath(download.bundle_version, download.file_name);
        // Has to be read before the request starts, as that writes to the same part file. It
        // decides later whether a wrong sum deserves a second try.
        download.is_resumed = File.Exists(Part(path));
        var address = DownloadContentHelper.GetWebFilePath(download.bundle_version, download.file_name);
        // A size of 0, which a row without a readable size gives, means no upper limit.
        download.request = App.Web.Download(address, Part(path), largest: download.size > 0 ? download.size : long.MaxValue);
        world.Add<ProcessDownloadComponent>(entity);
    }

    void Follow(int entity, DownloadComponent download)
    {
        if (download.request is not { } request) return;
        download.process = request.Progress;
        if (!request.Done) return;

        (downloadMgr.IsUnwritten, downloadMgr.IsDamaged) = (request.IsUnwritten, false);
        if (request.Error.Length > 0)
        {
            // The task is kept on the component, so it starts once and later runs only wait for
            // it.
            if (download.shipped is null) App.Errands.Count(download.shipped = Task.Run(() => TakeShipped(download)));
            if (!download.shipped.IsCompleted) return;
        }
        // No task means that the request went well. Otherwise the task has ended by now, so Result
        // doesn't block. A copied file lies where a fetched one would and goes through the same
        // check.
        if (download.shipped?.Result is not { } shipped || shipped == Shipped.copied) StartSave(download);
        else if (shipped == Shipped.shown_there)
        {
            // Nothing lies at this path, but the shipped file has the right sum. The mark is held
            // in memory only: GetAllFilesReadyInfo would look at the path again and drop it.
            downloadMgr.SetFileReadyInfo(DownloadContentHelper.GetDownloadLocalPath(download.bundle_version, download.file_name), true);
            Report(download.file_name, "");
        }
        else
        {
            var message = $"download problem: error{request.Error}, file:{download.file_name}";
            CDebug.Log(message);
            Report(download.file_name, message);
        }
        // The new save and this removal show at the same Apply, so IsDownloadProcess doesn't turn
        // false between the two stages.
        world.RemoveEntity(entity);
    }

    /// <summary>Even without a connection the player can go on to a place whose files came with the program.</summary>
    static Shipped TakeShipped(DownloadComponent download)
    {
        var shipped = DownloadContentHelper.GetShippedPath(download.file_name);
        var path = DownloadContentHelper.GetDownloadLocalPath(download.bundle_version, download.file_name);
        // With no shipped file of the right sum the part file is left alone, so a later try can
        // resume it.
        try { if (!File.Exists(shipped) || FileUtility.GetMD5Checksum(shipped) != download.md5) return Shipped.no; }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"{shipped} can't be read: {failure.Message}");
            return Shipped.no;
        }
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path) ?? "");
            // Replaces whatever the broken download had left in the part file.
            File.Copy(shipped, Part(path), overwrite: true);
            return Shipped.copied;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // a disk without room for a copy
            Files.GiveUp(Part(path));
            Files.GiveUp(path);
            return Shipped.shown_there;
        }
    }

    /// <summary>
    /// Copies all that the save needs, since the caller removes the download entity right
    /// afterwards.
    /// </summary>
    void StartSave(DownloadComponent download)
    {
        var save = world.New<SaveFileComponent>();
        (save.file_name, save.bundle_version, save.md5) = (download.file_name, download.bundle_version, download.md5);
        (save.size, save.is_resumed) = (download.size, download.is_resumed);
        var path = save.path = DownloadContentHelper.GetDownloadLocalPath(download.bundle_version, download.file_name);
        CDebug.LogFormat("download content: start save bundle to {0}", path);
        // Locals, so that the task holds plain strings and doesn't read the component from another
        // thread.
        var (name, md5) = (download.file_name, download.md5);
        save.work = Task.Run(() => Place(name, md5, path));
        App.Errands.Count(save.work);
    }

    void Follow(int entity, SaveFileComponent save)
    {
        if (!save.work.IsCompleted) return;
        // A wrong sum sets isDamaged; a file error leaves it false and counts as unwritten below.
        // After a wrong sum the part file is gone, so the new try starts from nothing, is not
        // marked as resumed, and can't lead to a third.
        var (error, isDamaged) = save.work.Result;
        if (error.Length == 0) downloadMgr.SetFileReadyInfo(save.path, true);
        // the first half may have come from an older file than the rest
        else if (save.is_resumed && isDamaged) downloadMgr.CreateDownload(save.file_name, save.bundle_version, save.md5, save.size);
        else
        {
            (downloadMgr.IsUnwritten, downloadMgr.IsDamaged) = (!isDamaged, isDamaged);
            App.Log.Error(error);
        }
        // Also reported when a new try has just been queued, so an error may be followed by a
        // success for the same name.
        Report(save.file_name, error);
        world.RemoveEntity(entity);
    }

    void RunChecks()
    {
        downloadCheckCounter = 0;
        foreach (var (entity, check) in checks.Backwards)
        {
            if (App.Clock.Real - check.last_check_time < CheckPause) continue;
            // Set before the tests below, so a file that is still under way is looked at again
            // only after another full pause.
            check.last_check_time = App.Clock.Real;
            if (IsUnderWay(check.file_name)) continue;
            if (downloadMgr.IsFileReadyInfo(check.bundle_version, check.file_name))
            {
                CDebug.LogFormat("download problem: check - clear component {0}", check.file_name);
                world.RemoveEntity(entity);
                continue;
            }
            CDebug.LogFormat("download problem: check - restart download {0}", check.file_name);
            // The check stays until a later look finds the file ready.
            downloadMgr.CreateDownload(check.file_name, check.bundle_version, check.md5, check.size);
        }
    }

    /// <summary>
    /// Goes by name alone: the same file under another bundle version counts as well.
    /// </summary>
    bool IsUnderWay(string name)
    {
        foreach (var (_, download) in downloads)
            if (download.file_name == name) return true;
        return IsSaved(name);
    }

    bool IsSaved(string name)
    {
        foreach (var (_, save) in saves)
            if (save.file_name == name) return true;
        return false;
    }

    void Report(string name, string error)
    {
        var result = world.New<DownloadResultComponent>();
        (result.file_name, result.error, result.success) = (name, error, error.Length == 0);
    }

    static string Part(string path) => path + ".part";

    /// <summary>
    /// Runs in a task and hands file errors back as text, so that Follow can act on them in the
    /// frame.
    /// </summary>
    static (string Error, bool IsDamaged) Place(string name, string md5, string path)
    {
        try
        {
            return Files.Patiently(() => // virus scanners look at each new file
            {
                var sum = FileUtility.GetMD5Checksum(Part(path));
                // An empty sum is never a match, even if the expected one is empty too.
                if (sum.Length > 0 && sum == md5)
                {
                    // Moved only after the check, so an unchecked file never stands under the
                    // final name.
                    File.Move(Part(path), path, overwrite: true);
                    return ("", false);
                }
                File.Delete(Part(path)); // or the next try would resume it
                return ($"download error: file [{name}] md5: [{sum}] not match csv md5:[{md5}]", true);
            });
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return ($"download content: save Error {failure.Message}", false);
        }
    }
}

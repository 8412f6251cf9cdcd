using static Korva.Utilites.DownloadContentHelper;

namespace Korva.Utilites;

/// <summary>
/// Knows which files of the places are here, and asks for the others. The first row of the download table lists what the game was
/// shipped with; each later row belongs to the place of the same number.
/// </summary>
public sealed class DownloadMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<DownloadComponent> downloads = world.Filter<DownloadComponent>();
    readonly EcsFilter<SaveFileComponent> saves = world.Filter<SaveFileComponent>();
    readonly EcsFilter<CheckDownloadComponent> checks = world.Filter<CheckDownloadComponent>();

    /// <summary>By local path: whether the file is here and whole.</summary>
    readonly Dictionary<string, bool> readyFilesDic = [];

    /// <summary>The files have been looked at in this run.</summary>
    public bool AreFilesKnown => readyFilesDic.Count > 0;

    /// <summary>The last download could not be written, because the disk is full or not writable.</summary>
    public bool IsUnwritten { get; internal set; }

    /// <summary>The last download brought a file with a wrong sum: the host's own copy is damaged, and trying again won't help.</summary>
    public bool IsDamaged { get; internal set; }

    /// <summary>Reads every downloaded file once, so it takes a moment.</summary>
    public void GetAllFilesReadyInfo()
    {
        readyFilesDic.Clear();
        var (rows, version) = (dataMgr.GetCSVTable<CSVDownloadData>(), GetBundleVersion());
        for (var i = 0; i < rows.Length; i++)
            foreach (var file in DownloadContentHelper.GetLocFilesInfo(rows[i]))
                SetFileReadyInfo(GetDownloadLocalPath(version, file.file_name), i == 0 || IsLocFilesReady(version, file));
    }

    /// <summary>Files of another version are never asked for again.</summary>
    public void ClearOldBundles()
    {
        var current = GetBundleVersion().ToString();
        foreach (var name in FileUtility.GetDirectories(GetDownloadBundlesDir()))
        {
            if (name == current) continue;
            try { FileUtility.RemoveDirectory($"{GetDownloadBundlesDir()}/{name}"); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                App.Log.Warning($"old bundles stay: {failure.Message}");
            }
        }
    }

    public int GetBundleVersion() => dataMgr.GetConstVal(ConstType.bundleVersion);

    public bool IsDownloadActive() => true;

    public bool IsBuildInFile(string name) => Array.Exists(GetLocFilesInfo(0) ?? [], file => file.file_name == name);

    public FilesInfo[]? GetLocFilesInfo(int location)
    {
        var rows = dataMgr.GetCSVTable<CSVDownloadData>();
        return location >= 0 && location < rows.Length ? DownloadContentHelper.GetLocFilesInfo(rows[location]) : null;
    }

    public bool IsLocFilesReady(int version, FilesInfo file)
    {
        var path = GetDownloadLocalPath(version, file.file_name);
        var sum = "";
        try { sum = FileUtility.GetMD5Checksum(path); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"{path} can't be read, so it counts as missing: {failure.Message}");
        }
        if (sum.Length == 0) CDebug.LogFormat("download problem: md5 is empty file:[{0}]", path);
        else if (sum != file.md5) CDebug.LogFormat("download problem: md5 not match file:[{0}] csv_md5={1}, local_md5={2}", path, file.md5, sum);
        return sum.Length > 0 && sum == file.md5;
    }

    /// <summary>Also true for a place that needs no files.</summary>
    public bool IsLocFilesReadyExistsInfo(int location) =>
        Array.TrueForAll(GetLocFilesInfo(location) ?? [], file => IsFileReadyInfo(GetBundleVersion(), file.file_name));

    public void SetFileReadyInfo(string path, bool ready) => readyFilesDic[path] = ready;

    public bool IsFileReadyInfo(string path) => readyFilesDic.GetValueOrDefault(path);

    public bool IsFileReadyInfo(int version, string name) => IsFileReadyInfo(GetDownloadLocalPath(version, name));

    /// <summary>Asks for all files of a place that are not here.</summary>
    /// <param name="withChecks">They are asked for again until they have come.</param>
    /// <returns>Their size in bytes.</returns>
    public int DownloadFiles(int location, bool withChecks)
    {
        var (version, sum) = (GetBundleVersion(), 0);
        foreach (var file in GetLocFilesInfo(location) ?? [])
        {
            if (IsFileReadyInfo(version, file.file_name)) continue;
            CreateDownload(file, version);
            if (withChecks) CreateCheck(file, version);
            sum += file.size;
        }
        world.Apply();
        return sum;
    }

    public void CreateDownload(FilesInfo file, int version) => CreateDownload(file.file_name, version, file.md5 ?? "", file.size);

    public void CreateDownload(string name, int version, string md5, int size)
    {
        var download = world.New<DownloadComponent>(out var entity);
        (download.file_name, download.bundle_version, download.md5, download.size) = (name, version, md5, size);
        world.Add<InitDownloadComponent>(entity);
    }

    public void CreateCheck(FilesInfo file, int version)
    {
        if (IsCheckExists(file, version)) return;
        var check = world.New<CheckDownloadComponent>();
        (check.file_name, check.bundle_version, check.md5, check.size) = (file.file_name, version, file.md5 ?? "", file.size);
        check.last_check_time = App.Clock.Real;
    }

    public bool IsCheckExists(FilesInfo file, int version)
    {
        foreach (var (_, check) in checks)
            if (check.bundle_version == version && check.file_name == file.file_name) return true;
        return false;
    }

    /// <summary>Bytes still to come.</summary>
    public int GetTotalDownloadSize()
    {
        var sum = 0;
        foreach (var (_, download) in downloads) sum += Math.Max(download.size - (int)MathF.Ceiling(download.process * download.size), 0);
        return sum;
    }

    /// <summary>Also while a fetched file is put in its place.</summary>
    public bool IsDownloadProcess() => !downloads.IsEmpty || !saves.IsEmpty;
}

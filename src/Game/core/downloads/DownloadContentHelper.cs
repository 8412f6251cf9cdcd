using System.Globalization;

namespace Korva.Utilites;

/// <summary>Where the files of the places lie, on the content host and here.</summary>
public static class DownloadContentHelper
{
    public const string Platform = "Android";

    public readonly record struct FilesInfo(string file_name, string? md5, int size);

    /// <summary>Empty when there is no host to ask.</summary>
    public static string GetWebFilePath(int bundleVersion, string fileName) =>
        ServiceHosts.Content is { Length: > 0 } host ? $"{host}/bundles/zq/{bundleVersion}/{Platform}/{Uri.EscapeDataString(CheckName(fileName))}.assetbundle" : "";

    public static string GetDownloadLocalPath(int bundleVersion, string fileName) =>
        $"{GetDownloadBundlesDir()}/{bundleVersion}/{CheckName(fileName)}.assetbundle";

    /// <summary>The program's own copy, which the embedded host hands out; others may have none.</summary>
    public static string GetShippedPath(string fileName) => $"{MainTableCreatorHelper.GetBundlesPath()}/{CheckName(fileName)}.assetbundle";

    public static string GetDownloadBundlesDir() => $"{App.Files.Save}/Bundles";

    /// <summary>The table may come from a server, so no name in it may lead out of the download folder.</summary>
    public static bool IsFileName(string name) => name.Length > 0 && name.All(static c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-');

    public static FilesInfo[] GetLocFilesInfo(CSVDownloadData row)
    {
        var (names, sums, sizes) = (GetNames(row), Split(row.md5), Split(row.size));
        var files = new List<FilesInfo>(names.Length);
        for (var i = 0; i < names.Length; i++)
        {
            if (!IsFileName(names[i]))
            {
                App.Log.Error($"[{names[i]}] in CSVDownloadData is no name of a file");
                continue;
            }
            if (i >= sums.Length) App.Log.Error($"can't get md5 sum for file [{names[i]}] from CSVDownloadData");
            var size = 0;
            if (i < sizes.Length && !int.TryParse(sizes[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out size))
                App.Log.Error($"can't parse size for file [{names[i]}] from CSVDownloadData");
            files.Add(new(names[i], i < sums.Length ? sums[i] : null, size));
        }
        return [.. files];
    }

    public static string[] GetNames(CSVDownloadData row) => Split(row.files);

    static string CheckName(string name) => IsFileName(name) ? name : throw new ArgumentException($"[{name}] is no name of a file");

    static string[] Split(string list) => list.Split(',', StringSplitOptions.RemoveEmptyEntries);
}

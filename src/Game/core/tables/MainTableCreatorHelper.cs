using System.Text;

namespace Korva.Utilites;

/// <summary>
/// Packs all tables into the one file that the game reads. On the way it fills in the checksums and sizes of the content
/// bundles, so that nobody has to keep them by hand.
/// </summary>
public sealed class MainTableCreatorHelper
{
    const string MainTable = "Main_Table";
    const string DownloadTable = "Download";
    const string Extension = ".csv";

    public string path_to_tables;
    public string path_to_bundles;

    public MainTableCreatorHelper()
    {
        path_to_tables = GetRootDir();
        path_to_bundles = GetBundlesPath();
    }

    public MainTableCreatorHelper(string pathToRoot)
    {
        CDebug.LogFormat("main table problem: init root={0}", pathToRoot);
        path_to_tables = pathToRoot;
        path_to_bundles = GetBundlesPath();
    }

    public static string GetRootDir() => $"{App.Files.Content}/Tables";

    public static string GetBundlesPath() => $"{App.Files.Baked}/Bundles/Android";

    public string GetMainTablePath() => $"{path_to_tables}/{MainTable}{Extension}";

    /// <summary>A failure throws before anything is written: the old table stays.</summary>
    public void CreateMainTable() => CreateCSVMainTable(GetAllCSVInfo());

    public CSVMain[] GetAllCSVInfo()
    {
        var files = Directory.GetFiles(path_to_tables, "*" + Extension, SearchOption.AllDirectories);
        Array.Sort(files, StringComparer.Ordinal); // the same tables always give the same file

        var rows = new List<CSVMain>();
        foreach (var file in files)
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (Path.GetExtension(file) != Extension || name == MainTable) continue;

            var hasBundles = Directory.Exists(path_to_bundles); // a build without any has nothing to sum up
            var text = name == DownloadTable && hasBundles ? CallculateCSVDownloadData(file) : FileUtility.ReadAllStrFromFile(file);
            rows.Add(new CSVMain { path = GetTablePath(file), data = Convert.ToBase64String(Encoding.UTF8.GetBytes(text)) });
        }
        return [.. rows];
    }

    public void CreateCSVMainTable(CSVMain[] arr)
    {
        App.Log.Trace($"dir: create MainTable count={arr.Length}");
        var text = new StringBuilder("path,data");
        foreach (var row in arr) text.Append("\r\n").Append(row.path).Append(',').Append(row.data);
        FileUtility.CreatePath(path_to_tables);
        SaveFile.ReplaceContent(GetMainTablePath(), text.ToString());
    }

    /// <summary>The download table with its sums and sizes. The file itself stays as it is; a missing bundle throws.</summary>
    public string CallculateCSVDownloadData(string pathToDownload)
    {
        var rows = CSVUtillity.GetCSVArray<CSVDownloadData>(FileUtility.ReadAllStrFromFile(pathToDownload));
        foreach (var row in rows)
        {
            if (row.files.Length == 0) continue;

            var names = row.files.Split(',', StringSplitOptions.RemoveEmptyEntries);
            var bundles = Array.ConvertAll(names, name => $"{path_to_bundles}/{name.Trim()}.assetbundle");
            row.md5 = string.Join(',', bundles.Select(FileUtility.GetMD5Checksum));
            row.size = string.Join(',', bundles.Select(FileUtility.GetFileLength));
        }
        return CSVUtillity.GetFileCSVString(rows);
    }

    string GetTablePath(string file) =>
        "Tables/" + Path.ChangeExtension(Path.GetRelativePath(path_to_tables, file), null).Replace('\\', '/');
}

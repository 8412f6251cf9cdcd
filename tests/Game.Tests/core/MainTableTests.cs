/// <summary>
/// Packs a folder of CSV tables into one main table and reads it back. Each test builds its files
/// with `Write` in a temporary folder of its own, lets `MainTableCreatorHelper` pack them and looks
/// at the result. For the download table, packing also fills in the sum and size of each listed
/// bundle.
/// </summary>
public sealed class MainTableTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("tables").FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    void Write(string file, string text)
    {
        var path = Path.Combine(root, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path) ?? root);
        File.WriteAllText(path, text);
    }

    [Fact]
    public void Every_table_comes_out_as_it_went_in_with_the_bundles_measured()
    {
        Write("Tables/Const.csv", "id,amount\r\nbundleVersion,7\r\n");
        Write("Tables/Stage/Empty.csv", "");
        // The first row names two bundles, so its sums and sizes become lists in the same order.
        // The second names none and keeps "old" and 5.
        Write("Tables/Download.csv", "stage,files,md5,size\r\n1,\"Loc01, Loc02\",,\r\n2,,old,5\r\n");
        // An earlier result lies among the sources. It must not be packed into itself, and its row
        // "Tables/Old" must not survive.
        Write("Tables/Main_Table.csv", "path,data\r\nTables/Old,\r\n");
        Write("Bundles/Loc01.assetbundle", "");
        Write("Bundles/Loc02.assetbundle", "moon");
        var packer = new MainTableCreatorHelper($"{root}/Tables") { path_to_bundles = $"{root}/Bundles" };

        packer.CreateMainTable();
        var main = MainTableUtillity.GetMainTable(packer.GetMainTablePath());

        // The rows are sorted by path, and a table without content still gets one.
        Assert.Equal(["Tables/Const", "Tables/Download", "Tables/Stage/Empty"], main.Select(row => row.path));
        Assert.Equal("", MainTableUtillity.GetCSVStringFromMain("Tables/Stage/Empty", main));
        Assert.Equal(7, MainTableUtillity.GetConstVal(MainTableUtillity.GetDataFomCSVMain<CSVConstData>("Tables/Const", main), ConstType.bundleVersion));
        var downloads = MainTableUtillity.GetDataFomCSVMain<CSVDownloadData>("Tables/Download", main);
        Assert.Equal("D41D8CD98F00B204E9800998ECF8427E,6D4DB5FF0C117864A02827BAD3C361B9", downloads[0].md5);
        // The text "moon" is four bytes long, hence the 4 for the second bundle.
        Assert.Equal("0,4", downloads[0].size);
        Assert.Equal("2||old|5", $"{downloads[1].stage}|{downloads[1].files}|{downloads[1].md5}|{downloads[1].size}");
        // other accounts may read the packed table as they may read its sources
        if (!OperatingSystem.IsWindows()) Assert.Equal(File.GetUnixFileMode($"{root}/Tables/Const.csv"), File.GetUnixFileMode(packer.GetMainTablePath()));
    }

    [Fact]
    public void A_missing_bundle_stops_the_packing_and_keeps_the_old_table()
    {
        Write("Tables/Download.csv", "stage,files,md5,size\r\n1,Loc09,,\r\n");
        Write("Tables/Main_Table.csv", "old");
        // Neighbours with similar names must not stand in for the missing Loc09.
        Write("Bundles/Loc01.assetbundle", "");
        Write("Bundles/Loc08.assetbundle", "");
        var packer = new MainTableCreatorHelper($"{root}/Tables") { path_to_bundles = $"{root}/Bundles" };

        Assert.Throws<FileNotFoundException>(packer.CreateMainTable);

        // The old table may be replaced only after all bundles have been measured, so a failed
        // packing leaves it as it was.
        Assert.Equal("old", File.ReadAllText(packer.GetMainTablePath()));
    }
}

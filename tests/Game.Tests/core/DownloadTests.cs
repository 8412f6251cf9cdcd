/*
 * Runs real downloads from a local content host into a temporary game folder and checks what ends
 * up on the disk. Each test first describes the file with `ListFiles`, then calls `Fetch`, which
 * starts the download and turns frames until the manager is idle. Unfinished bytes lie beside the
 * target under the ending ".part", and the target appears only once the sum matches. The content
 * address is shared by the whole process, so the constructor sets it and `Dispose` takes it back.
 */
using System.Security.Cryptography;

[Collection("managers")]
public sealed class DownloadTests : IDisposable
{
    const int Harbour = 1; // a place that is not shipped

    readonly DataGame game = new();
    readonly EcsSystems systems;
    readonly byte[] file = new byte[300_000];
    readonly ContentHostStub host;

    public DownloadTests()
    {
        // The fixed seed gives the same bytes in every run, and random bytes make a wrongly joined
        // file fail its sum.
        new Random(5).NextBytes(file);
        host = new(file);
        ServiceHosts.Embedded = host.Address;
        systems = new EcsSystems(game.World).Add(new DownloadProcessing(game.World));
        systems.Initialize();
        // This version names the folder below "Bundles" that `Place` points into.
        game.Data.AddCSVTable("Tables/Const", new CSVConstData[] { new() { id = ConstType.bundleVersion, amount = 3 } });
    }

    public void Dispose()
    {
        ServiceHosts.Embedded = null;
        host.Dispose();
        systems.Dispose();
        game.Dispose();
    }

    string Place => Path.Combine(game.Folder, "Bundles", "3", "Harbour.assetbundle");

    /// <summary>
    /// `Harbour` is the index of a row, so the "Library" row has to come first to put the tested
    /// file at index 1.
    /// </summary>
    void ListFiles(string names, string md5) => game.Data.AddCSVTable("Tables/Download",
        new CSVDownloadData[] { new() { files = "Library", md5 = "-" }, new() { files = names, md5 = md5, size = $"{file.Length}" } });

    /// <returns>The reason when it failed.</returns>
    string Fetch()
    {
        // The answer is the full size from the table, even when part of the file is already on the
        // disk.
        Assert.Equal(file.Length, downloadMgr.DownloadFiles(Harbour, false));
        var results = game.World.Filter<DownloadResultComponent>();
        // The download runs beside the test, so each round sleeps a little. After 5000 rounds the
        // assertion below fails instead of the test hanging.
        for (var i = 0; i < 5000 && downloadMgr.IsDownloadProcess(); i++)
        {
            game.Frame();
            systems.Run();
            Thread.Sleep(1);
        }
        Assert.False(downloadMgr.IsDownloadProcess());
        // The newest result is the last one, which matters to tests that fetch more than once.
        return results[results.Count - 1].error;
    }

    [Fact]
    public void A_download_goes_on_where_the_connection_was_cut()
    {
        ListFiles("Harbour", Convert.ToHexString(MD5.HashData(file)));
        // The host still announces all 300,000 bytes but sends 100,000, then forgets the limit.
        // The second fetch therefore asks from byte 100,000 and gets the rest.
        host.CutAfter = 100_000;

        Assert.NotEqual("", Fetch());
        Assert.False(downloadMgr.IsLocFilesReadyExistsInfo(Harbour));
        Assert.False(File.Exists(Place));

        Assert.Equal("", Fetch());
        Assert.True(downloadMgr.IsLocFilesReadyExistsInfo(Harbour));
        Assert.Equal(file, File.ReadAllBytes(Place));
        Assert.Equal([0, 100_000], host.Starts);

        // the next start finds it, and throws away what belongs to another version
        Directory.CreateDirectory(Path.Combine(game.Folder, "Bundles", "2"));
        downloadMgr.GetAllFilesReadyInfo();
        downloadMgr.ClearOldBundles();
        // Zero bytes to fetch means that the scan has recognised the finished file.
        Assert.Equal(0, downloadMgr.DownloadFiles(Harbour, true));
        Assert.Equal(["3"], FileUtility.GetDirectories(Path.Combine(game.Folder, "Bundles")));
    }

    [Fact]
    public void A_file_that_another_program_holds_counts_as_missing_and_is_asked_for_again()
    {
        ListFiles("Harbour", Convert.ToHexString(MD5.HashData(file)));
        Assert.Equal("", Fetch());
        // `FileShare.None` keeps the scan from opening the file, and only what the scan notes at
        // that moment counts afterwards.
        using (new FileStream(Place, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) downloadMgr.GetAllFilesReadyInfo();
        Assert.False(downloadMgr.IsLocFilesReadyExistsInfo(Harbour));
        Assert.Equal("", Fetch());
        Assert.True(downloadMgr.IsLocFilesReadyExistsInfo(Harbour));
    }

    [Fact]
    public void Half_of_an_older_file_is_given_up_for_the_whole_new_one()
    {
        ListFiles("Harbour", Convert.ToHexString(MD5.HashData(file)));
        Directory.CreateDirectory(Path.GetDirectoryName(Place) ?? "");
        // Continuing at byte 150,000 would join zeros to the new half and miss the sum, so this
        // one fetch has to start over from the beginning to succeed.
        File.WriteAllBytes(Place + ".part", new byte[150_000]);

        Assert.Equal("", Fetch());
        Assert.Equal(file, File.ReadAllBytes(Place));
    }

    [Fact]
    public void A_resumed_file_that_can_t_be_put_in_its_place_is_an_error_and_no_reason_to_fetch_it_without_end()
    {
        ListFiles("Harbour", Convert.ToHexString(MD5.HashData(file)));
        Directory.CreateDirectory(Place); // as on Windows while another program has an older file open
        // This half is genuine, so the joined file passes its sum and only the move to its place
        // can fail.
        File.WriteAllBytes(Place + ".part", file[..150_000]);

        Assert.Contains("save Error", Fetch());
        Assert.True(downloadMgr.IsUnwritten);

        Directory.Delete(Place);
        Assert.Equal("", Fetch());
        Assert.Equal(file, File.ReadAllBytes(Place));
    }

    [Fact]
    public void A_disk_without_room_is_told_from_a_missing_connection()
    {
        ListFiles("Harbour", Convert.ToHexString(MD5.HashData(file)));
        var inTheWay = Path.Combine(game.Folder, "Bundles");
        // A plain file named "Bundles" makes it impossible to create the folder of that name.
        File.WriteAllText(inTheWay, "");
        Assert.NotEqual("", Fetch());
        Assert.True(downloadMgr.IsUnwritten);

        File.Delete(inTheWay);
        host.CutAfter = 100_000;
        Assert.NotEqual("", Fetch());
        // The flag speaks of the latest attempt, so a cut connection must clear what the failed
        // write had set.
        Assert.False(downloadMgr.IsUnwritten);
    }

    [Fact]
    public void A_file_with_a_wrong_sum_is_never_put_in_its_place()
    {
        ListFiles("Harbour", Convert.ToHexString(MD5.HashData([1, 2, 3])));

        Assert.Contains("not match", Fetch());
        // No ".part" may stay behind either, or the next fetch would build on bad bytes.
        Assert.Empty(Directory.GetFiles(Path.Combine(game.Folder, "Bundles", "3")));
        Assert.False(downloadMgr.IsLocFilesReadyExistsInfo(Harbour));
    }

    [Fact]
    public void No_name_in_the_table_leads_out_of_the_folder()
    {
        ListFiles("../../player,Harbour/..", "-,-");

        // Such names are passed over when a place is fetched, but asking for their path directly
        // throws.
        Assert.Equal(0, downloadMgr.DownloadFiles(Harbour, false));
        Assert.Throws<ArgumentException>(() => DownloadContentHelper.GetDownloadLocalPath(3, "../../player"));
    }
}

/*
 * Checks that a save survives damage, locks and failed writes, with real files in a temporary
 * folder. Save and Load run the jobs directly, Execute first and then OnFinished, which hands over
 * the result. A save that is replaced becomes the backup, and loading turns to the backup when the
 * main file is missing or can't be read. The registry needs its EventMgr for each test, and
 * Dispose clears it together with the folder.
 */
using Korva.Utilites.ThreadJob;

[Collection("managers")]
public sealed class SaveFileTests : IDisposable
{
    internal class Progress : BaseData
    {
        public int wins;
        public string name = "";
        public int[] stars = [];
    }

    readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;

    string Main => $"{folder}/deep/player.data";
    string Backup => $"{folder}/deep/player.bak";

    public SaveFileTests() => WorldModelLocator.InitModelInstance<EventMgr>(new());

    public void Dispose()
    {
        WorldModelLocator.Cleanup();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Everything in the record follows from wins: Save(2) writes the counter 2, a name with "2" in
    /// quotes and the stars 0 and 1. Load can therefore check a whole record by its wins alone.
    /// </summary>
    LocalSaveFileJobItem Save(int wins, bool compress = false, bool encrypt = true)
    {
        var progress = new Progress { wins = wins, name = $"Мира \"{wins}\"", stars = [.. Enumerable.Range(0, wins)] };
        var job = new LocalSaveFileJobItem { path = Main, data = progress, saveiter = (uint)wins, compres = compress, encrypt = encrypt, dobackup = true };
        job.Execute();
        job.OnFinished();
        return job;
    }

    (int? Wins, uint Counter, LocalLoadFileJobItem<Progress> Job) Load()
    {
        (Progress? Record, uint Counter, bool Success) answer = default;
        var job = new LocalLoadFileJobItem<Progress> { path = Main, callback = (record, counter, success) => answer = (record, counter, success) };
        job.Execute();
        job.OnFinished();
        // Success has to agree with the record: no success with null, and no record without
        // success.
        Assert.Equal(answer.Success, answer.Record is not null);
        if (answer.Record is { } loaded)
        {
            Assert.Equal($"Мира \"{loaded.wins}\"", loaded.name);
            Assert.Equal(loaded.wins, loaded.stars.Length);
        }
        return (answer.Record?.wins, answer.Counter, job);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_save_reads_back_and_the_one_before_it_is_the_backup(bool compress, bool encrypt)
    {
        Save(300, compress, encrypt);
        // The first save finds nothing to replace, so there is no backup yet.
        Assert.False(File.Exists(Backup));
        var first = File.ReadAllText(Main);
        Save(301, compress, encrypt);

        Assert.Equal((301, 301u), (Load().Wins, Load().Counter));
        Assert.Equal(first, File.ReadAllText(Backup));
        // Without the main file, loading has to answer from the backup, with the backup's own
        // counter.
        File.Delete(Main);
        Assert.Equal((300, 300u), (Load().Wins, Load().Counter));
    }

    [Fact]
    public void The_envelope_of_an_open_save_is_plain_to_read()
    {
        Save(2, encrypt: false);

        // The record is a string inside the envelope, so its quotes are escaped once, and those
        // within the name a second time.
        Assert.Equal("""{"v":0,"si":2,"cmp":0,"en":0,"dt":"{\"wins\":2,\"name\":\"Мира \\\"2\\\"\",\"stars\":[0,1]}"}""", File.ReadAllText(Main));
    }

    [Fact]
    public void A_new_player_has_no_save_and_that_is_no_error()
    {
        var (wins, counter, job) = Load();

        Assert.Equal((null, 0u, ""), (wins, counter, job.error));
    }

    /// <summary>
    /// The cases break at different depths: no envelope, an envelope without data, text that is not
    /// base 64, data that can't be unpacked or decrypted as its flags say, a number too large for
    /// an int, and a negative counter where an unsigned one is kept.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"v":0,"si":1,"cmp":0,"en":0,"dt":""}""")]
    [InlineData("""{"v":0,"si":1,"cmp":1,"en":1,"dt":"no base 64"}""")]
    [InlineData("""{"v":0,"si":1,"cmp":1,"en":0,"dt":"////fwAA"}""")]
    [InlineData("""{"v":0,"si":1,"cmp":0,"en":1,"dt":"AAAAAAAAAAAAAAAAAAAAAA=="}""")]
    [InlineData("""{"v":0,"si":1,"cmp":0,"en":0,"dt":"{\"wins\":99999999999999999999}"}""")]
    [InlineData("""{"v":0,"si":-1,"cmp":0,"en":0,"dt":"{}"}""")]
    public void A_damaged_save_gives_way_to_its_backup_and_never_replaces_it(string damaged)
    {
        Save(1);
        Save(2);
        File.WriteAllText(Main, damaged);
        var (wins, _, job) = Load();
        Assert.Equal(1, wins);
        Assert.NotEqual("", job.error);
        Assert.Equal(damaged, File.ReadAllText(Main + ".damaged"));

        // Save 3 is overwritten with damage before it can become the backup, so save 4 finds only
        // a damaged file to replace. If it made that the backup, the last good record, with one
        // win, would be gone.
        Save(3);
        File.WriteAllText(Main, damaged); // this time nobody reads it before the next save
        Save(4);
        File.Delete(Main);
        Assert.Equal(1, Load().Wins);
    }

    [Fact]
    public void A_save_that_another_program_reads_for_a_moment_still_becomes_the_backup()
    {
        Save(1);
        Save(2);
        // With FileShare.None nobody else can open the file until the thread lets go after 50
        // milliseconds. The save has to wait for that, or the backup would stay at 1 instead of 2.
        var held = new FileStream(Main, FileMode.Open, FileAccess.Read, FileShare.None);
        new Thread(() =>
        {
            Thread.Sleep(50);
            held.Dispose();
        }).Start();
        Save(3);
        File.Delete(Main);

        Assert.Equal(2, Load().Wins);
    }

    [Fact]
    public void Random_damage_never_loses_more_than_the_last_save()
    {
        // The fixed seed makes a failing round come again in the next run.
        var random = new Random(7);
        for (var round = 0; round < 150; round++)
        {
            // Files of the round before, whole or damaged, must not answer for this one. The
            // folder itself is missing in the first round.
            foreach (var file in Directory.Exists($"{folder}/deep") ? Directory.GetFiles($"{folder}/deep") : []) File.Delete(file);
            Save(20, compress: round % 2 == 0);
            Save(21, compress: round % 2 == 0);
            var bytes = File.ReadAllBytes(Main);
            switch (round % 4)
            {
                // With the counter 21, the first 20 characters of the envelope end right after
                // "cmp", so the flipped bit lies behind the counter. Even rounds are compressed:
                // the cut in case 2 thus hits only compressed saves, and the random tail only
                // uncompressed ones.
                case 0 or 1: bytes[random.Next(20, bytes.Length)] ^= (byte)(1 << random.Next(8)); break;
                case 2: bytes = bytes[..random.Next(bytes.Length)]; break;
                default: random.NextBytes(bytes.AsSpan(random.Next(bytes.Length))); break;
            }
            File.WriteAllBytes(Main, bytes);

            // A null becomes 0 and falls out of the range. A flipped bit may also leave a readable
            // save, and then Load checks that its name and stars still fit its wins.
            Assert.InRange(Load().Wins ?? 0, 20, 21);
        }
    }

    [Fact]
    public void A_save_that_fails_says_so_and_keeps_the_old_one()
    {
        Save(1);
        // A folder in the place of the new file makes the write fail before the old save is
        // touched.
        Directory.CreateDirectory(Main + ".new"); // nothing can be written there

        var job = Save(2);

        Assert.NotEqual("", job.error);
        Assert.Equal(1, Load().Wins);
    }

    [Fact]
    public void Levels_can_be_read_by_every_account_on_the_machine_and_saves_only_by_their_own()
    {
        if (OperatingSystem.IsWindows()) return; // there the folders decide

        var (level, plain) = ($"{folder}/level.json", $"{folder}/plain");
        new LocalSaveFileJobItem { path = level, data = new Progress(), isContent = true }.Execute();
        // An ordinary file shows which rights this account gives by default, and the level has to
        // get the same.
        File.WriteAllText(plain, "");
        Save(1);

        Assert.Equal((File.GetUnixFileMode(plain), UnixFileMode.UserRead | UnixFileMode.UserWrite), (File.GetUnixFileMode(level), File.GetUnixFileMode(Main)));
    }

    [Fact]
    public void A_level_that_another_program_holds_for_a_moment_is_saved_at_once()
    {
        var place = Directory.CreateDirectory($"{folder}/level.json"); // nothing can replace a folder, as on Windows a file that is being read
        new Thread(() =>
        {
            Thread.Sleep(50);
            place.Delete();
        }).Start();
        var job = new LocalSaveFileJobItem { path = place.FullName, data = new Progress(), isContent = true };
        job.Execute();

        // Only Execute has run, so the wait for the free place happens there and not in
        // OnFinished.
        Assert.Equal("", job.error);
        Assert.True(File.Exists(job.path));
    }

    [Fact]
    public void Old_saves_open_with_the_default_password_for_ever()
    {
        // A fixed text, because encrypting and decrypting in one run would still agree after a
        // change of password or cipher, while the saves of players would no longer open.
        const string written = "qU98soxgWBNQ8CgnvAGrBQ==";

        Assert.Equal("moon", TextCipher.OfSaves.Decrypt(written));
        Assert.Equal("", TextCipher.OfSaves.Decrypt(TextCipher.OfSaves.Encrypt("")));
        // Even an empty text is padded to a whole block of 16 bytes, which are 24 characters in
        // base 64.
        Assert.Equal(24, TextCipher.OfSaves.Encrypt("").Length);
    }
}

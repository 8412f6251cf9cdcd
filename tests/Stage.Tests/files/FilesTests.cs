using Mirelune.Stage;

public sealed class FilesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void One_game_plays_in_a_save_folder_and_the_next_may_when_it_has_ended()
    {
        using (var first = new Files(folder).Claim())
        {
            Assert.NotNull(first);
            Assert.Null(new Files(folder).Claim());
            using var elsewhere = new Files(Path.Combine(folder, "other")).Claim();
            Assert.NotNull(elsewhere);
        }
        using var next = new Files(folder).Claim();
        Assert.NotNull(next);
    }

    [Fact]
    public async Task A_game_started_while_the_last_one_still_saves_waits_for_it()
    {
        var first = new Files(folder).Claim();
        var second = Task.Run(() => new Files(folder).Claim(TimeSpan.FromMinutes(1)));
        await Task.Delay(50);
        Assert.False(second.IsCompleted);
        first!.Dispose();
        using var next = await second;
        Assert.NotNull(next);
    }

    [Fact]
    public void A_save_folder_left_behind_by_another_user_can_still_be_used()
    {
        if (OperatingSystem.IsWindows()) return;
        var mark = Path.Combine(folder, "playing");
        File.WriteAllText(mark, "");
        File.SetUnixFileMode(mark, UnixFileMode.UserRead);
        using (var first = new Files(folder).Claim())
        {
            Assert.NotNull(first);
            Assert.Null(new Files(folder).Claim());
        }
        File.SetUnixFileMode(mark, UnixFileMode.None);
        using var next = new Files(folder).Claim();
        Assert.NotNull(next);
    }

    [Fact]
    public void Only_the_player_can_read_the_saved_files()
    {
        if (OperatingSystem.IsWindows()) return;
        var file = Path.Combine(folder, "record");
        File.WriteAllText(file, "of an older version");
        new Files(folder).Replace(file, "new"u8);
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    [Fact]
    public void The_game_can_be_played_without_a_writable_home_folder()
    {
        const string home = "XDG_DATA_HOME";
        if (!OperatingSystem.IsLinux()) return;
        var before = Environment.GetEnvironmentVariable(home);
        File.WriteAllText(Path.Combine(folder, "no folder"), "");
        Environment.SetEnvironmentVariable(home, Path.Combine(folder, "no folder"));
        try
        {
            var files = new Files(null);
            using var place = files.Claim();
            Assert.NotNull(place);
            Assert.False(new Preferences(files).Save());
            Assert.True(files.IsAnyUnwritten);
        }
        finally { Environment.SetEnvironmentVariable(home, before); }
    }

    [Fact]
    public void Preferences_that_cannot_be_read_or_written_stop_nothing_and_count_as_unwritten_until_they_are_saved()
    {
        // a folder of that name is as unreadable as the file of another user, for an administrator too
        var place = Directory.CreateDirectory(Path.Combine(folder, "preferences.json"));
        var files = new Files(folder);
        var preferences = new Preferences(files);
        preferences.Set("player", "Alba");

        Assert.False(preferences.Save());
        Assert.True(files.IsAnyUnwritten);
        place.Delete();
        Assert.True(preferences.Save());
        Assert.False(files.IsAnyUnwritten);
        Assert.Equal("Alba", new Preferences(files).GetText("player"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"player\":\"Al")]
    [InlineData("{\"player\":null}")]
    [InlineData("null")]
    [InlineData("{\"v\":0,\"si\":12,\"dt\":\"YQ==\"}")] // another file's content
    [InlineData("\0\0\0\0\0\0\0\0")]
    [InlineData("{\"player\":\"Alma\",\"checksum\":\"7A31CBF0\"}")] // one letter was changed
    [InlineData(null)]
    public void Preferences_survive_any_damage_to_their_file(string? damage)
    {
        var preferences = new Preferences(new(folder));
        preferences.Set("player", "Alba");
        preferences.Save();
        var path = Path.Combine(folder, "preferences.json");
        if (damage is null) File.Delete(path);
        else File.WriteAllText(path, damage);

        var next = new Preferences(new(folder));

        Assert.Equal("Alba", next.GetText("player"));
        next.Save();
        Assert.Equal(damage, File.Exists(path + ".damaged") ? File.ReadAllText(path + ".damaged") : null);
        File.Delete(Path.ChangeExtension(path, ".bak"));
        Assert.Equal("Alba", new Preferences(new(folder)).GetText("player"));
    }

    [Fact]
    public void A_file_that_another_program_reads_for_a_moment_is_still_replaced() // Windows refuses meanwhile
    {
        var (files, path) = (new Files(folder), Path.Combine(folder, "save"));
        foreach (var backup in (string?[])[null, path + ".bak"])
        {
            files.Replace(path, "old"u8);
            using var held = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            using var release = new Timer(_ => held.Dispose(), null, 150, Timeout.Infinite);
            files.Replace(path, "new"u8, backup);
            Assert.Equal("new", File.ReadAllText(path));
        }
    }

    [Fact]
    public void A_file_that_could_not_be_set_aside_stays_until_the_new_one_is_written()
    {
        var (files, path) = (new Files(folder), Path.Combine(folder, "save"));
        files.Replace(path, "whole"u8);
        var blocked = Directory.CreateDirectory(path + ".damaged"); // as on Windows while somebody reads the file
        Assert.ThrowsAny<Exception>(() => files.SetAside(path));
        blocked.Delete();
        var full = Directory.CreateDirectory(path + ".new"); // as on a full disk
        Assert.ThrowsAny<Exception>(() => files.Replace(path, "new"u8));
        full.Delete();
        Assert.Equal("whole", File.ReadAllText(path));

        files.Replace(path, "new"u8);
        Assert.Equal(("new", "whole"), (File.ReadAllText(path), File.ReadAllText(path + ".damaged")));
    }

    [Theory]
    [InlineData(150)] // short enough to wait for
    [InlineData(3000)]
    public void Preferences_that_another_program_holds_open_are_not_lost(int milliseconds)
    {
        var preferences = new Preferences(new(folder));
        preferences.Set("player", "Alba");
        preferences.Save();
        using var held = new FileStream(Path.Combine(folder, "preferences.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        using var release = new Timer(_ => held.Dispose(), null, milliseconds, Timeout.Infinite);

        Assert.Equal("Alba", new Preferences(new(folder)).GetText("player"));
    }
}

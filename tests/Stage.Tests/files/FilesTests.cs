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
    public void A_folder_that_another_user_has_left_can_still_be_played_in()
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
    public void A_preferences_file_that_is_closed_to_us_stops_nothing_and_what_could_not_be_written_is_told_until_it_is()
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
}

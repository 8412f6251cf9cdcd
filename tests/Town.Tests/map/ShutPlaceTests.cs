using Mirelune.Drive;

/// <summary>Content may be damaged: a place without its picture of the world is no place to go to.</summary>
public sealed class ShutPlaceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_place_that_cannot_be_loaded_keeps_its_door_shut()
    {
        using (new MapGame()) CopyContent(App.Files.Content);
        using var session = new Session(new() { Seed = 5, SaveFolder = folder, Content = Path.Combine(folder, "content") }, new GameOptions { Won = 12 });
        Assert.NotNull(session.Until("map"));
        session.Frames(60);
        var errors = session.Errors;

        Assert.False(locMgr.StartSlotLocation());
        Assert.True(locMgr.StartTLELocation());
        Assert.Equal(errors + 1, session.Errors);
    }

    [Fact]
    public void A_room_that_fails_behind_the_curtain_gives_the_map_back()
    {
        using (new MapGame()) CopyContent(App.Files.Content);
        File.WriteAllText(Path.Combine(folder, "content", "Bundles", "SlotMachine.xml"), "<node name=\"SlotMachine\" />");
        using var session = new Session(new() { Seed = 5, SaveFolder = folder, Content = Path.Combine(folder, "content") }, new GameOptions { Won = 12 });
        Assert.NotNull(session.Until("map"));
        session.Frames(60);

        Assert.True(locMgr.StartSlotLocation());
        session.Frames(60);
        Assert.Null(session.GoToLevel());
        Assert.False(wndMgr.IsWndExists<SlotMachine>());
    }

    /// <summary>All but the slot machine.</summary>
    void CopyContent(string content)
    {
        var bundles = Directory.CreateDirectory(Path.Combine(folder, "content", "Bundles")).FullName;
        foreach (var part in Directory.GetFileSystemEntries(content))
            if (Path.GetFileName(part) != "Bundles") Directory.CreateSymbolicLink(Path.Combine(folder, "content", Path.GetFileName(part)), part);
        foreach (var place in Directory.GetFiles(Path.Combine(content, "Bundles")))
            if (Path.GetFileName(place) != "SlotMachine.xml") File.Copy(place, Path.Combine(bundles, Path.GetFileName(place)));
    }
}

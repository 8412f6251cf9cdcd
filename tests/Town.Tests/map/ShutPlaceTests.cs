/*
 * Runs the game on a copy of its content in which the slot machine's scene is missing or empty,
 * and checks that the map stays playable. A missing file makes StartSlotLocation refuse at once.
 * An empty node is accepted at the door, so that failure comes only during the journey. Copy and
 * saves share one folder per test, which Dispose deletes after the session has ended.
 */
using Mirelune.Drive;

/// <summary>Content may be damaged: a place whose scene can't be built must not be entered.</summary>
public sealed class ShutPlaceTests : IDisposable
{
    static readonly string slotMachine = Path.Combine("Bundles", "SlotMachine.xml");

    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_place_that_cannot_be_loaded_keeps_its_door_shut()
    {
        var content = OwnContent.Copy(folder, static part => part != slotMachine);
        using var session = new Session(new() { Seed = 5, SaveFolder = folder, Content = content }, new GameOptions { Won = 12 });
        Assert.NotNull(session.Until("map"));
        session.Frames(60);
        // Counted once the map has settled, so the difference below belongs to the two starts: one
        // error for the refused door and none for the other place.
        var errors = session.Errors;

        Assert.False(locMgr.StartSlotLocation());
        Assert.True(locMgr.StartTLELocation());
        Assert.Equal(errors + 1, session.Errors);
    }

    [Fact]
    public void A_room_that_fails_behind_the_curtain_gives_the_map_back()
    {
        var content = OwnContent.Copy(folder, static part => part != slotMachine);
        File.WriteAllText(Path.Combine(content, slotMachine), "<node name=\"SlotMachine\" />");
        using var session = new Session(new() { Seed = 5, SaveFolder = folder, Content = content }, new GameOptions { Won = 12 });
        Assert.NotNull(session.Until("map"));
        session.Frames(60);

        Assert.True(locMgr.StartSlotLocation());
        session.Frames(60);
        // Reaching a level proves that the curtain is gone and the map takes taps again.
        Assert.Null(session.GoToLevel());
        Assert.False(wndMgr.IsWndExists<SlotMachine>());
    }
}

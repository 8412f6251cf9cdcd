/*
 * Checks how windows over the map and the main panel affect each other. The constructor brings a
 * session with 12 wins to the map and waits for the panel, which the tests rely on. They then open
 * a ConfirmQuit window over it, close it and look at the panel again, by tapping its button or
 * reading its coin counter.
 */
using Mirelune.Drive;

/// <summary>Windows over the map, and what comes to the map's own panel.</summary>
public sealed class MapWindowsTest : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly Session session;

    public MapWindowsTest()
    {
        session = new(new() { Seed = 3, SaveFolder = saves, Language = "en" }, new GameOptions { Won = 12 });
        Assert.NotNull(session.Until("map", 60f));
        Assert.NotNull(session.Until("MainPanel"));
    }

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(saves, recursive: true);
    }

    [Fact]
    public void A_question_covers_the_map_and_gives_it_back()
    {
        var windows = WorldModelLocator.Need<WindowMgr>();
        windows.CreateWindow<ConfirmQuit>(WndType.window);
        Assert.NotNull(session.Until("ConfirmQuit"));
        Assert.NotNull(session.Tap("MainPanel/Bottom/Container/ButtonPlay")); // refused

        Assert.Null(session.Tap("ConfirmQuit/ButtonNo"));
        Assert.NotNull(session.Until(() => !windows.IsWndExists<ConfirmQuit>(), 1f));
        Assert.NotNull(session.Until("MainPanel", 1f));
    }

    [Fact]
    public void Coins_won_elsewhere_fly_to_the_counter_which_ends_at_what_the_player_has()
    {
        var windows = WorldModelLocator.Need<WindowMgr>();
        var data = WorldModelLocator.Need<DataMgr>();
        var question = windows.CreateWindow<ConfirmQuit>(WndType.window);
        Assert.NotNull(session.Until("ConfirmQuit"));
        // The data has the coins at once; just the counter lags behind and catches up as they fly
        // in.
        data.AddPlayerItem(PlayerItemType.coins, 999);
        windows.CreateCoinsToMainPanel(999);
        question.CloseWindow();

        var counter = windows.GetWindowObj<MainPanel>()?.Part<Label>("Top/Container/Panel/Body/Coin/Text") ?? throw new InvalidOperationException();
        var all = data.GetPlayerItemCount(PlayerItemType.coins);
        Assert.NotNull(session.Until("MainPanel"));
        session.Frames(120);
        Assert.True(windows.IsCoinsToMainPanel());
        // The count must be under way but not finished. If the player now has 1999, the counter
        // began at 1000 and has to show 1001 to 1998.
        Assert.InRange(Shown(), all - 998, all - 1);

        Assert.NotNull(session.Until(() => !windows.IsCoinsToMainPanel(), 10f));
        Assert.Equal(all, Shown());

        // Keeps the digits alone, so a separator as in "1,234" does not disturb the parsing.
        int Shown() => int.Parse(string.Concat(counter.Text.Where(char.IsAsciiDigit)));
    }
}

/*
 * Starts the game as a player would and checks that loading ends, with consent, with reduced
 * content and after a restart. Begin uses the same save folder throughout a test, so a second
 * session continues what the first one saved before Quit. Until plays on until a window or
 * condition appears and gives null if it does not, which is why its result is asserted.
 */
using Mirelune.Drive;

/// <summary>From the first picture to the first thing to do.</summary>
public sealed class StartTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    Session Begin(string? content = null, int won = 0) =>
        new(new() { Seed = 5, SaveFolder = Path.Combine(folder, "save"), Content = content, Language = "en" }, new GameOptions { Won = won });

    static bool IsOver => !WorldModelLocator.Need<WindowMgr>().IsWndExists<Loading>();

    [Fact]
    public void A_new_player_is_asked_for_his_consent_once()
    {
        using (var first = Begin())
        {
            Assert.NotNull(first.Until("Loading"));
            first.Frames(600);
            Assert.False(IsOver);
            Assert.Null(first.Tap("Loading/ButtonAgree"));
            Assert.NotNull(first.Until(() => IsOver, 10f));
            first.Quit();
        }
        // The same save folder, but no tap on the button this time: loading has to end without
        // one.
        using var second = Begin();
        Assert.NotNull(second.Until("Loading"));
        Assert.NotNull(second.Until(() => IsOver, 10f));
    }

    [Fact]
    public void The_game_arrives_without_servers_tables_levels_and_story()
    {
        var content = Directory.CreateDirectory(Path.Combine(folder, "content")).FullName;
        // This session lives just long enough to tell where the full content lies. Tables, levels
        // and story get no link and are therefore missing from the new folder.
        using (var whole = new Session(new(), static () => new DemoTable()))
            foreach (var part in new[] { "Scenes", "Windows", "Localization", "Styles.xml" })
                File.CreateSymbolicLink(Path.Combine(content, part), Path.Combine(App.Files.Content, part));

        using var game = Begin(content, won: 30);
        Assert.NotNull(game.Until(() => WorldModelLocator.Need<WindowMgr>().IsWndExists<Loading>()));
        Assert.NotNull(game.Until(() => IsOver, 20f));
    }

    [Fact]
    public void Closing_the_window_loses_nothing()
    {
        int coins;
        using (var first = Begin(won: 30))
        {
            Assert.NotNull(first.Until("map"));
            WorldModelLocator.Need<DataMgr>().AddPlayerItem(PlayerItemType.coins, 777);
            coins = WorldModelLocator.Need<DataMgr>().GetPlayerItemCount(PlayerItemType.coins);
            first.Quit();
        }
        using var second = Begin();
        Assert.NotNull(second.Until("map"));
        var data = WorldModelLocator.Need<DataMgr>();
        // The second start is given 0 wins, so the 30 can come only from the save.
        Assert.Equal(30, data.GetPlayerWin());
        Assert.Equal(coins, data.GetPlayerItemCount(PlayerItemType.coins));

        // a minimised window leaves reminders behind, and takes them back
        App.Device.TellPaused(true);
        Assert.NotEmpty(GlobalUtilites.Notifications);
        App.Device.TellPaused(false);
        Assert.Empty(GlobalUtilites.Notifications);
    }
}

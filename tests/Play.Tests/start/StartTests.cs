/*
 * Follows the start of the game from the loading window to the map, the first level or a message
 * about damaged files. Begin keeps one save folder per test, so a second call after Quit is the
 * next start of the same player. Until plays on until its window or condition is there and gives
 * null when time runs out; Tap gives null when the tap was accepted. OwnContent.Copy and
 * CopyContent supply reduced or damaged content, and LocalServices plays the host that downloads
 * and sign-in need.
 */
using Korva.Social;
using Mirelune.Drive;
using Mirelune.Services;

/// <summary>From the first picture to the first thing to do.</summary>
public sealed class StartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    Session Begin(string? content = null, int won = 0, Uri? services = null) =>
        new(new() { Seed = 5, SaveFolder = Path.Combine(folder, "save"), Content = content, Language = "en" }, new GameOptions { Won = won, Services = services });

    /// <summary>
    /// Loading counts as over when its window is gone, which is also true before that window has
    /// appeared. Tests that need the difference wait for "Loading" first.
    /// </summary>
    static bool IsOver => !wndMgr.IsWndExists<Loading>();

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
        using var second = Begin();
        Assert.NotNull(second.Until("Loading"));
        Assert.NotNull(second.Until(() => IsOver, 10f));
    }

    [Fact]
    public void The_first_level_is_dealt_even_if_it_is_requested_during_the_start()
    {
        using (var first = Begin(won: 20))
        {
            Assert.NotNull(first.Until("map"));
            dataMgr.SetPlayerWin(0); // everything else is there, so the start needs no question and no download
            dataMgr.SaveDataNoCheck();
            first.Quit();
        }
        using var second = Begin();
        // With 0 wins in the save the start leads straight to the level, without a stop at the
        // map.
        Assert.NotNull(second.Until("level"));
        Assert.Equal(0, second.Errors);
    }

    [Fact]
    public void The_game_starts_without_servers_tables_levels_and_story()
    {
        // The first part of the path decides: "Windows/Prefabs/Loading.xml" gives "Windows" and is
        // kept, "Bundles/Loc01.xml" gives "Bundles" and is left out.
        var content = OwnContent.Copy(folder, static part => part.Split(Path.DirectorySeparatorChar)[0] is "Scenes" or "Windows" or "Localization" or "Styles.xml");
        using var game = Begin(content, won: 30);
        Assert.NotNull(game.Until(() => wndMgr.IsWndExists<Loading>()));
        Assert.NotNull(game.Until(() => IsOver, 20f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // without a host the program has its own copy
    public void The_files_of_a_later_place_are_fetched_before_the_map_opens(bool isOnline)
    {
        // Declared before the game, so it is disposed after it and the host outlives its client.
        // Without a host the variable is null, which "using" accepts, and the game gets no
        // address.
        using var services = isOnline ? LocalServices.Start(new() { Data = folder, Game = new(new Files(folder).Content, new Files(folder).Baked) }) : null;
        using var game = Begin(won: 160, services: services?.Address);
        Assert.NotNull(game.Until("DownloadContent"));
        Assert.NotNull(game.Until("map"));

        var place = dataMgr.GetLocationBundleName();
        Assert.Equal("Loc06", place);
        Assert.True(File.Exists(DownloadContentHelper.GetDownloadLocalPath(1, place)));
        // The name in the data says where the player should be; the first child of the location's
        // node shows which place was really built.
        Assert.Equal(place, locMgr.GetCurrentLocObj<MainLocation>()?.Node.Child(0).Name);
    }

    [Fact]
    public void A_full_disk_does_not_keep_the_player_from_a_later_place()
    {
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "save")).FullName, "Bundles"), ""); // no folder can be made there
        using var game = Begin(won: 160);
        Assert.NotNull(game.Until("map"));
        Assert.Equal("Loc06", locMgr.GetCurrentLocObj<MainLocation>()?.Node.Child(0).Name);
    }

    [Fact]
    public void A_player_who_is_asked_can_sign_in_before_the_game_opens()
    {
        Directory.CreateDirectory(Path.Combine(folder, "save", "social.data")); // his pass can't be saved, but he is signed in all the same
        using var services = LocalServices.Start(new() { Data = folder, Game = new(new Files(folder).Content, new Files(folder).Baked) });
        using var game = Begin(won: 12, services: services.Address);
        AskAndWait(game);
        // The first round has an empty word and cancels; "continue" still runs the step that sets
        // "moon", so the second round fills in the page and signs in. The loop ends once the
        // player is logged in.
        for (var word = ""; !SocialMgr.Instance.IsLoggedIn; word = "moon")
        {
            // The tap is part of the condition, so it is repeated until the button accepts it. A
            // single tap could come while the button can't be used yet.
            Assert.NotNull(game.Until(() => game.Tap("Loading/Button_Login/Button") is null));
            Assert.NotNull(game.Until(nameof(TestSignIn)));
            if (word.Length == 0)
            {
                Assert.Null(game.Tap("TestSignIn/ButtonCancel")); // changes his mind, twice
                game.Frames(60);
                Assert.False(IsOver);
                continue;
            }
            foreach (var (field, text) in (ReadOnlySpan<(string, string)>)[("Name", "Vera"), ("Word", word)])
                if (wndMgr.GetWindowObj<TestSignIn>() is { } page) page.Part<InputField>(field).Text = text;
            game.Frames(2);
            Assert.Null(game.Tap("TestSignIn/ButtonSignIn"));
            Assert.NotNull(game.Until(static () => SocialMgr.Instance.IsLoggedIn));
        }
        Assert.NotNull(game.Until("map"));
        // Cancelling and signing in happen within one start, so the start count must still be 1.
        Assert.Equal((1, 0), (dataMgr.GetApplicationStartCount(), game.Errors));
    }

    [Fact]
    public void Signing_in_without_a_connection_leads_on_as_a_guest()
    {
        using var game = Begin(won: 12);
        AskAndWait(game);
        Assert.Null(game.Tap("Loading/Button_Login/Button"));
        // The failed sign-in brings up a notice with its own play button, and that button leads on
        // to the map.
        Assert.NotNull(game.Until(() => game.Tap("Loading/NoInternet/ButtonPlay") is null));
        Assert.NotNull(game.Until("map"));
        Assert.Equal((1, 0), (dataMgr.GetApplicationStartCount(), game.Errors));
    }

    static void AskAndWait(Session game)
    {
        Assert.NotNull(game.Until("Loading"));
        // Makes the loading window offer the sign-in, which the tests then answer. The 60 frames
        // after the guest button appears show that loading waits for the choice and does not run
        // out by itself.
        wndMgr.GetWindowObj<Loading>()?.ShowFbBtn();
        Assert.NotNull(game.Until(static () => wndMgr.GetWindowObj<Loading>()?.Part("Body/Bottom/Container1/Button_Guest/Button").Active == true));
        game.Frames(60);
        Assert.False(IsOver);
    }

    [Fact]
    public void Closing_the_window_loses_nothing()
    {
        int coins;
        using (var first = Begin(won: 30))
        {
            Assert.NotNull(first.Until("map"));
            dataMgr.AddPlayerItem(PlayerItemType.coins, 777);
            coins = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
            first.Quit();
        }
        using var second = Begin();
        Assert.NotNull(second.Until("map"));
        var data = dataMgr;
        Assert.Equal(30, data.GetPlayerWin());
        Assert.Equal(coins, data.GetPlayerItemCount(PlayerItemType.coins));

        // a minimised window leaves reminders behind, and takes them back
        App.Device.TellPaused(true);
        Assert.NotEmpty(GlobalUtilites.Notifications);
        App.Device.TellPaused(false);
        Assert.Empty(GlobalUtilites.Notifications);
    }

    [Fact]
    public void A_player_who_would_lose_something_by_closing_is_warned_first()
    {
        using var game = Begin(won: 30);
        Assert.NotNull(game.Until("map"));
        Assert.NotNull(game.Until(static () => IsOver));
        // A folder with the name of the new save file keeps that file from being written, so the
        // save stays open until the folder is deleted.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, "save", "player.data.new")).FullName;
        dataMgr.SaveData();
        Assert.NotNull(game.Until(static () => dataMgr.is_save_unwritten));

        App.Device.TellClosing();
        Assert.NotNull(game.Until(nameof(ConfirmQuit)));
        Assert.False(game.IsOver);
        game.Frames(60);
        Assert.Null(game.Tap("ConfirmQuit/ButtonNo"));
        Directory.Delete(obstacle);
        // Nothing here saves again: once the obstacle is gone, the game has to write the open save
        // by itself. After that, closing ends the game at once and without a question.
        Assert.NotNull(game.Until(static () => !dataMgr.is_save_unwritten && !wndMgr.IsWndExists<ConfirmQuit>()));
        App.Device.TellClosing();
        Assert.True(game.IsOver);
    }

    /// <summary>
    /// The second text is all that is left of the file: XML cut off in the middle, a valid node
    /// with nothing in it, or no text at all.
    /// </summary>
    [Theory]
    [InlineData("Scenes/Splash.xml", "<node name='Splash'><node")]
    [InlineData("Scenes/MainScene.xml", "<node/>")]
    [InlineData("Windows/Prefabs/Loading.xml", "")]
    [InlineData("Localization/Localization.csv", "")]
    public void A_damaged_first_window_says_so_instead_of_showing_nothing(string file, string left)
    {
        using var game = Begin(CopyContent((file, left)));
        Assert.NotNull(game.Until(static () => IsDamageTold, 10f));
    }

    [Fact]
    public void A_slow_start_goes_on()
    {
        using var game = Begin();
        // Ten seconds pass before the test plays its first frame, and the consent button must
        // still accept a tap afterwards.
        App.Clock.Sleep(TimeSpan.FromSeconds(10));
        Assert.NotNull(game.Until(() => game.Tap("Loading/ButtonAgree") is null, 10f));
    }

    [Fact]
    public void A_game_that_was_copied_without_its_pictures_says_so()
    {
        // The folder for the baked files is the test's own one, which holds no pictures.
        using var game = new Session(new() { SaveFolder = Path.Combine(folder, "save"), Baked = folder });
        Assert.NotNull(game.Until(static () => IsDamageTold, 10f));
    }

    [Theory]
    [InlineData(12, "Loc01", "Loc02", "<node name='Loc01' />")]
    [InlineData(40, "Loc02", "Loc01", "<node name='Loc02'><node")]
    [InlineData(40, "Loc02", "Loc01", "")]
    public void A_player_whose_place_is_damaged_plays_on_in_another_one(int won, string own, string shown, string left)
    {
        using var game = Begin(CopyContent(($"Bundles/{own}.xml", left)), won);
        Assert.NotNull(game.Until("map"));
        // The player's own place stays the same in the data; just the place on show is another.
        // With 12 wins he belongs to Loc01 and sees Loc02, with 40 it is the other way round.
        Assert.Equal(own, dataMgr.GetLocationBundleName());
        Assert.Equal(shown, locMgr.GetCurrentLocObj<MainLocation>()?.Node.Child(0).Name);
        Assert.Null(game.GoToLevel());
        Assert.Equal(won, dataMgr.GetPlayerWin());
    }

    [Fact]
    public void A_damaged_download_does_not_keep_the_player_from_the_game()
    {
        var host = Path.Combine(folder, "host");
        var bundles = Directory.CreateDirectory(Path.Combine(host, "Bundles", "Android")).FullName;
        // The host does have the file for Loc06, but it is plain text and no bundle. The download
        // can therefore arrive and still be of no use, and the map opens with Loc03 and a hint.
        File.WriteAllText(Path.Combine(bundles, "Loc06.assetbundle"), "damaged");
        using var services = LocalServices.Start(new() { Data = folder, Game = new(new Files(folder).Content, host) });
        using var game = Begin(won: 160, services: services.Address);
        Assert.NotNull(game.Until("map"));
        Assert.Equal("Loc06", dataMgr.GetLocationBundleName());
        Assert.Equal("Loc03", locMgr.GetCurrentLocObj<MainLocation>()?.Node.Child(0).Name);
        Assert.NotNull(game.Until(static () => wndMgr.GetCameraCmp()?.canvas?.Node.Find("Hint") is not null));
    }

    [Fact]
    public void A_game_whose_places_are_all_damaged_says_so()
    {
        (string, string)[] places = [.. Enumerable.Range(1, 8).Select(static place => ($"Bundles/Loc0{place}.xml", "<node"))];
        // Loc01 to Loc08 are all cut off, so no other place is left to step in as it does for a
        // single damaged one.
        using var game = Begin(CopyContent(places), won: 12);
        Assert.NotNull(game.Until(static () => IsDamageTold, 20f));
    }

    [Theory]
    [InlineData("MainPanel")]
    [InlineData("GameConsole")]
    public void A_damaged_main_panel_is_reported(string panel)
    {
        using var game = Begin(CopyContent(($"Windows/Prefabs/{panel}.xml", "<node")), won: 12);
        Assert.NotNull(game.Until(static () => IsDamageTold, 20f));
    }

    /// <summary>
    /// The message is recognised by its Close node directly in the scene's canvas, not through the
    /// window manager, because the windows themselves may be what is damaged.
    /// </summary>
    static bool IsDamageTold => App.Scene.Find("Canvas/Close") is not null;

    string CopyContent(params ReadOnlySpan<(string File, string Left)> damaged)
    {
        // Takes over all the content first and then overwrites the named files, whose paths are
        // relative to the content folder. Without any names the copy stays whole.
        var content = OwnContent.Copy(folder, static _ => true);
        foreach (var (file, left) in damaged) File.WriteAllText(Path.Combine(content, file), left);
        return content;
    }
}

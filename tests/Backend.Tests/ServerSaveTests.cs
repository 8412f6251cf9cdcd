/*
 * Plays the same player on several devices, each a save folder under one temporary folder, against
 * real local services. A test begins a session, changes progress through the static managers,
 * quits and begins the next device, whose state then shows what the server passed on. Since
 * dataMgr, chatMgr and BackendMgr are static, they speak for the session that is running, and
 * values must be read before it ends. PlayerProgressNotify announces newer progress from
 * elsewhere; PlayerProgress asks the player to choose between two that went apart. The helpers at
 * the end produce that split, a purchase and a sign-in.
 */
using System.Collections.Concurrent;
using System.Net.Http.Json;
using System.Text.Json;
using Korva.Utilites.ThreadJob;
using Mirelune.Drive;
using Mirelune.Services;
using Plugins.NativePlugin;
using RealtimePlugin;
using Device = Mirelune.Services.Tests.Device;
using Town = Mirelune.Services.Tests.Town;

/// <summary>Progress that follows its player from device to device, through the real services.</summary>
public sealed class ServerSaveTests : IDisposable
{
    const int Saved = 700; // coins in a piggy bank

    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
    /// <summary>
    /// The services write their log lines here while the test reads them, hence a concurrent queue.
    /// Services started by Serve share it.
    /// </summary>
    readonly ConcurrentQueue<string> asked = [];
    readonly LocalServices services;

    public ServerSaveTests() => services = Serve("services");

    /// <summary>
    /// The name picks the data folder: services started again under the same name find their
    /// earlier data, while another name is another server.
    /// </summary>
    LocalServices Serve(string name) => LocalServices.Start(new()
    {
        Data = Path.Combine(folder, name), Game = new(new Files(folder).Content, new Files(folder).Baked), Log = asked.Enqueue,
    });

    public void Dispose()
    {
        // The services go first, because they work in the folder that is deleted next.
        services.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A device with its own save folder; two with the same platform account are two of the same player.</summary>
    /// <param name="embedded">The device's own services; the game server of all others is then a friend's.</param>
    Session Begin(string device, int won = 0, bool online = true, DateTime? clock = null, LocalServices? embedded = null, bool alone = false)
    {
        var save = Directory.CreateDirectory(Path.Combine(folder, device)).FullName;
        var player = Path.Combine(save, "preferences.json");
        // The first letter of the device's name makes the platform account: a1 and a2 are both
        // "aanna", b1 is "banna". An existing file is left alone, so a device that starts again or
        // was copied keeps its identity.
        if (!File.Exists(player)) File.WriteAllText(player, $$"""{"game_service_player":"{{device[0]}}anna"}""");
        // Without embedded services the shared ones are the device's own, or none when offline.
        // With them, the shared ones become the separate game server, unless alone is set.
        // Offline, that server keeps its fragment but gets port 1, so the game knows which server
        // it belongs to and can't reach it.
        var session = new Session(new() { Seed = 5, SaveFolder = save, Language = "en", Clock = clock }, new GameOptions
        {
            Won = won,
            Services = online || embedded is not null ? (embedded ?? services).Address : null,
            Server = embedded is null || alone ? null : GameHost.Read(online ? services.Address.OriginalString : $"http://127.0.0.1:1/{services.Address.Fragment}"),
        });
        // Only a device that hasn't agreed yet has to tap the button; the result is ignored
        // because the wait for the map tells whether the start went well.
        if (session.Until("Loading") is not null && !dataMgr.IsGdprConfirm()) session.Tap("Loading/ButtonAgree");
        if (session.Until("map") is not null) return session;
        // The caller disposes only a session that it gets, so one that fails to reach the map has
        // to be ended here.
        session.Dispose();
        throw new InvalidOperationException($"{device} never came to the map.");
    }

    /// <summary>
    /// Adds one win and 100 coins, then runs 30 frames so that the save can go on its way. Tests
    /// count on exactly one win a call.
    /// </summary>
    static void Win(Session session)
    {
        dataMgr.OnWinLevel();
        dataMgr.AddPlayerItem(PlayerItemType.coins, 100);
        dataMgr.SaveData();
        session.Frames(30);
    }

    static string PiggyBank => StoreSettings.ProductId("piggybank");

    static (int Wins, int Coins) Progress => (dataMgr.GetPlayerWin(), dataMgr.GetPlayerItemCount(PlayerItemType.coins));

    [Fact]
    public void Progress_made_only_on_another_device_is_taken_over_without_a_choice()
    {
        (int, int) there;
        // The device's 20 wins reach the server here; a2 starts with an empty folder below, so its
        // 20 can only come from there.
        Begin("a1", won: 20).Quit();
        using (var newcomer = Begin("a2")) // a new device, where he needn't begin again
        {
            Assert.Equal(20, dataMgr.GetPlayerWin());
            newcomer.Quit();
        }
        using (var first = Begin("a1"))
        {
            Win(first);
            // Kept in a variable because the static managers will speak for a2 by the time it is
            // compared.
            there = Progress;
            first.Quit();
        }
        // a2 still has the 20 wins it once took over and has done nothing since, so it gets the
        // notice and not the choice between two.
        using var second = Begin("a2");
        Assert.NotNull(second.Until("PlayerProgressNotify"));
        // Escape must not dismiss the notice: its button still has to take a tap 60 frames later.
        second.Press(Key.Escape);
        second.Frames(60);
        Assert.Null(second.Tap("PlayerProgressNotify/ButtonSelect"));
        Assert.NotNull(second.Until(static () => !dataMgr.IsNeedCopareData()));
        Assert.Equal(there, Progress);
        second.Quit();
        // The first device already holds what a2 has just taken over, so 120 frames must pass
        // without a comparison.
        using var again = Begin("a1");
        again.Frames(120);
        Assert.False(dataMgr.IsNeedCopareData());
        Assert.Equal(0, again.Errors);
    }

    /// <summary>
    /// The three cases are ways to leave a level: a plain quit, a quit after the game was
    /// minimised, and one while the device shuts down. In each, the 7 coins saved on disk must also
    /// get to the server.
    /// </summary>
    [Theory]
    [InlineData("closed")]
    [InlineData("minimised before")]
    [InlineData("shut down")]
    public void A_player_who_left_a_level_and_went_on_elsewhere_isn_t_asked_which_progress_is_his(string how)
    {
        Begin("a1", won: 20).Quit();
        using (var first = Begin("a1"))
        {
            Assert.NotNull(first.Until("idle"));
            dataMgr.AddPlayerItem(PlayerItemType.coins, 7);
            dataMgr.SaveOnDisk(); // as a level does with each card
            if (how == "minimised before") App.Device.TellPaused(true);
            App.Device.IsShuttingDown = how == "shut down";
            first.Quit();
        }
        using (var second = Begin("a2"))
        {
            Win(second);
            second.Quit();
        }
        using var back = Begin("a1");
        // Had the 7 coins stayed on a1, it would hold progress that a2 never saw, and the two
        // would have gone apart. The mere notice shows that a2 played on from them.
        Assert.NotNull(back.Until("PlayerProgressNotify"));
    }

    [Theory]
    [InlineData(3)] // in another zone
    [InlineData(365 * 24)] // its battery was empty
    public void A_gift_has_the_same_wait_left_on_a_device_with_another_clock(int hoursAhead)
    {
        int wait;
        using (var first = Begin("a1", won: 20, clock: DateTime.UtcNow.AddHours(hoursAhead)))
        {
            Assert.NotNull(first.Until("idle"));
            // A result other than 0 means that the gift was really taken, so the wait read next
            // has just begun.
            Assert.NotEqual(0, dataMgr.TakeFreeCoins());
            wait = dataMgr.GetTimeToFreeCoins();
            first.Quit();
        }
        using (var second = Begin("a2"))
        {
            // a2 runs without the shift. If a1's time were taken over as it stands, the wait would
            // be off by 3 hours or by a year; 60 either way only allows for the time the test
            // itself takes.
            Assert.InRange(dataMgr.GetTimeToFreeCoins(), wait - 60, wait + 60);
            Win(second);
            second.Quit();
        }
        // The way back is checked as well: a1, with its shifted clock, takes over what a2 saved
        // and must again see the same wait.
        using var back = Begin("a1", clock: DateTime.UtcNow.AddHours(hoursAhead));
        Assert.NotNull(back.Until("PlayerProgressNotify"));
        Assert.Null(back.Tap("PlayerProgressNotify/ButtonSelect"));
        Assert.InRange(dataMgr.GetTimeToFreeCoins(), wait - 60, wait + 60);
    }

    [Theory]
    [InlineData(40)]
    [InlineData(-6000)] // its battery was empty
    public void Correcting_the_clock_after_the_progress_has_arrived_delays_nothing(int daysAhead)
    {
        int wait;
        using (var first = Begin("a1", won: 20))
        {
            Assert.NotNull(first.Until("idle"));
            // Moves the stored start back by 100 days: 100 × 86400 = 8,640,000 seconds.
            dataMgr.GetPlayerGeneralInfo().appstarttime -= 100 * 86400;
            dataMgr.PlayerPiggiBankInfo().coins = Saved;
            Assert.NotEqual(0, dataMgr.TakeFreeCoins());
            wait = dataMgr.GetTimeToFreeCoins();
            first.Quit();
        }
        // The progress arrives on a2 while its clock is wrong, 40 days ahead or 6000 days, about
        // 16 years, behind. The next start has the right time, and neither the wait nor the 700
        // coins may have suffered.
        Begin("a2", clock: DateTime.UtcNow.AddDays(daysAhead)).Quit();
        using var right = Begin("a2");
        Assert.InRange(dataMgr.GetTimeToFreeCoins(), wait - 60, wait + 60);
        Assert.Equal(Saved, dataMgr.GetPlayerPiggiBankCoins());
    }

    [Fact]
    public void Progress_from_a_device_whose_clock_is_ahead_delays_no_gift()
    {
        using (var first = Begin("a1", won: 20, clock: DateTime.UtcNow.AddDays(2)))
        {
            Assert.NotNull(first.Until("idle"));
            dataMgr.GetPlayerGeneralInfo().appstarttime -= 100 * 86400;
            // By a1's clock the bonus is taken two days from now.
            dataMgr.TakeDailyBonus();
            first.Quit();
        }
        Begin("a2").Quit();
        using var later = Begin("a2", clock: DateTime.UtcNow.AddDays(2));
        // Two days later the real time has reached the moment that a1's clock showed. Taken
        // literally, the bonus would count as collected today; it must be due again.
        Assert.True(dataMgr.IsDailyBonus());
    }

    [Theory]
    [InlineData("slept")]
    [InlineData("saved and slept")]
    [InlineData("minimised")]
    [InlineData("played on")] // the next save finds out, as when he begins a level
    public async Task A_player_who_comes_back_to_the_open_game_is_told_that_he_went_on_elsewhere(string how)
    {
        using var session = Begin("a1", won: 20);
        Assert.NotNull(session.Until("idle"));
        // The first copy has to be on the server before the tablet loads it, and no save may be
        // under way that could land on top of the tablet's.
        Assert.NotNull(session.Until(static () => dataMgr.IsCanSaveServerData() && !dataMgr.IsCopyUnderWay));
        // The tablet is no second game but a bare client with the same player's id, since the
        // static managers allow only one session at a time.
        using var tablet = new Device(services.Address) { Player = NativeBridge.playerGameService.id };
        await tablet.SignIn();
        await tablet.Call("loaddata");
        var played = dataMgr.GetCurrentWrapData();
        await WinThere();

        if (how == "saved and slept") dataMgr.SaveData();
        // Both cases that end in "slept" pass a day. "played on" only saves, and "minimised" sends
        // the game away and back again.
        if (how.EndsWith("slept", StringComparison.Ordinal)) App.Clock.Sleep(TimeSpan.FromDays(1)); // there is a new bonus, too
        else if (how == "played on") dataMgr.SaveData();
        else foreach (var isAway in (ReadOnlySpan<bool>)[true, false]) App.Device.TellPaused(isAway);
        Assert.NotNull(session.Until("PlayerProgressNotify"));

        // The server's copy moves on while the notice is open. The tap has to bring 20 + 1 + 1 =
        // 22 wins, not the 21 that were there when the notice came up, and must not lead to
        // another question.
        await WinThere(); // he looks at it later
        Assert.Null(session.Tap("PlayerProgressNotify/ButtonSelect"));
        Assert.NotNull(session.Until(static () => !dataMgr.IsNeedCopareData()));
        session.Frames(60);
        Assert.Equal((22, false), (dataMgr.GetPlayerWin(), dataMgr.IsNeedCopareData()));

        async Task WinThere()
        {
            // Raises the win count in the data taken from the game and stores it as the tablet's
            // save. The status is checked here, or a refused save would only show as a notice that
            // doesn't come.
            played.ps![0].wincount++;
            Assert.Equal(Device.Ok, (await tablet.Call("savedata", $$"""{"md":{{played.ToJson()}},"sw":{"pn":"","lc":1,"str":0},"gf":0}""")).Status);
        }
    }

    [Fact]
    public async Task Progress_reaches_a_server_that_has_ended_the_session_without_the_game_noticing()
    {
        using var town = new Town();
        using var session = new Session(new() { Seed = 5, SaveFolder = folder, Language = "en" }, new GameOptions { Won = 20, Services = town.Address });
        Assert.NotNull(session.Until(static () => dataMgr.IsCanSaveServerData() && !dataMgr.IsCopyUnderWay));
        // Only the server's time moves on by two hours. The game's clock stays, so the game still
        // believes in its session and learns of the end from the server's reply.
        town.Pass(TimeSpan.FromHours(2)); // as when the answer to a call arrives only after the device has slept
        Win(session);
        Assert.NotNull(session.Until(static () => dataMgr.IsCanSaveServerData() && !dataMgr.IsCopyUnderWay));

        using var tablet = new Device(town.Address) { Player = NativeBridge.playerGameService.id };
        await tablet.SignIn();
        // 20 + 1 = 21 wins. The comma belongs to the search, as "wc":210 would otherwise match
        // too.
        Assert.Contains("\"wc\":21,", (await tablet.Call("loaddata")).Response);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // he has drawn his own card
    public void A_reading_without_a_reward_counts_on_the_other_device_too(bool isOwn)
    {
        // Both devices first hold the same 20 wins, so the reading is the only difference between
        // them afterwards.
        Begin("a1", won: 20).Quit();
        Begin("a2").Quit();
        using (var first = Begin("a1"))
        {
            // Neither branch adds a win, and the seance ends with an empty list; the server's copy
            // must still count as newer on a2.
            if (isOwn) dataMgr.DrawDayCard(SalonCardsPlayer.CARD_SUN);
            else dataMgr.FinishSalonSeance([]);
            first.Frames(30);
            first.Quit();
        }
        using var second = Begin("a2");
        Assert.NotNull(second.Until("PlayerProgressNotify"));
        Assert.Null(second.Tap("PlayerProgressNotify/ButtonSelect"));
        Assert.NotNull(second.Until(() => (isOwn ? dataMgr.GetCardDayCount() : dataMgr.GetPlayerSalonSeanceIndex()) == 1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // he has played on there
    public void A_talk_broken_off_on_one_device_costs_nothing_on_either_and_brings_no_question(bool isPlayed)
    {
        Begin("a1", won: 20).Quit();
        Begin("a2").Quit();
        using (var first = Begin("a1"))
        {
            // Two wands are paid and the session ends with the talk unfinished. The payment must
            // not last: both devices are to show 5 wands, where a lasting one would leave 3.
            Assert.True(dataMgr.PaySalonAnswer(PlayerItemType.wands, 2));
            first.Frames(30);
            first.Quit();
        }
        using (var second = Begin("a2"))
        {
            Assert.NotNull(second.Until(static () => dataMgr.IsCanSaveServerData()));
            Assert.Equal(5, dataMgr.GetPlayerItemCount(PlayerItemType.wands));
            if (isPlayed) Win(second);
            second.Quit();
        }
        using var back = Begin("a1");
        // If he has won on a2, the first device is behind and gets the notice. If not, it must
        // become ready to save with no question, although it paid for the talk.
        if (isPlayed)
        {
            Assert.NotNull(back.Until("PlayerProgressNotify"));
            Assert.Null(back.Tap("PlayerProgressNotify/ButtonSelect"));
        }
        Assert.NotNull(back.Until(static () => dataMgr.IsCanSaveServerData()));
        Assert.Equal(5, dataMgr.GetPlayerItemCount(PlayerItemType.wands));
    }

    [Fact]
    public void A_save_under_way_doesn_t_reach_the_account_of_another_player_who_signs_in_meanwhile()
    {
        using var session = Begin("a1", won: 12);
        Assert.NotNull(session.Until(dataMgr.IsCanSaveServerData));
        session.Frames(120);
        // Drops the lines of the start, which has its own loads and saves; what follows is judged
        // only by later lines.
        asked.Clear();
        // No frame runs between the save and the change of account, so the save is still pending
        // when the player changes. The loaddata line proves that the game did talk to the server
        // afterwards; without it the missing savedata would prove little.
        dataMgr.SaveServerData(dataMgr.GetCurrentWrapData());
        dataMgr.OnAccountAssigned(isOther: true);
        session.Frames(120);
        Assert.Contains(asked, static line => line.Contains("loaddata", StringComparison.Ordinal));
        Assert.DoesNotContain(asked, static line => line.Contains("savedata", StringComparison.Ordinal));
    }

    [Fact]
    public void Old_progress_that_the_server_sends_late_is_offered_in_the_first_level()
    {
        Begin("a1", won: 60).Quit();
        CopyDevice("a1", "a2");
        // a2 keeps the copied preferences, and with them the player, but loses his progress.
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "a2"), "player.*")) File.Delete(file);
        // Without GameOptions this session has no services, so it starts as a new player in the
        // first level. The address is set only once he is there, which makes the server's copy
        // arrive late.
        using var second = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "a2"), Language = "en" });
        Assert.Null(second.GoToLevel());

        ServiceHosts.Embedded = services.Address;
        dataMgr.LoadPlayerServerData();

        Assert.NotNull(second.Until("PlayerProgressNotify"));
        Assert.Null(second.Tap("PlayerProgressNotify/ButtonSelect"));
        // Accepting the notice also has to lead out of the level, to the map.
        Assert.NotNull(second.Until("map"));
        Assert.Equal(60, dataMgr.GetPlayerWin());
        Assert.Equal(0, second.Errors);
    }

    [Fact]
    public void Progress_whose_files_are_damaged_comes_back_from_the_server()
    {
        Begin("a1", won: 20).Quit();
        Begin("a1").Quit();
        // With both the save and its backup broken, nothing on the device can give back the 20
        // wins.
        foreach (var file in (ReadOnlySpan<string>)["player.data", "player.bak"]) File.WriteAllText(Path.Combine(folder, "a1", file), "{");

        using var session = Begin("a1");

        // The server's copy fills the gap before the map is reached, so saving is allowed and the
        // save doesn't count as lost.
        Assert.Equal((20, true, false), (dataMgr.GetPlayerWin(), dataMgr.IsCanSaveServerData(), dataMgr.is_save_lost));
    }

    [Fact]
    public void A_backup_doesn_t_replace_the_newer_copy_on_the_server()
    {
        Begin("a1", won: 20).Quit();
        // The start of a path, to which an ending is added: save + "data" is player.data in the
        // folder of a1.
        var save = Path.Combine(folder, "a1", "player.");
        using (var session = Begin("a1"))
        {
            // Taken before the win, so this file has 20 wins while the server is about to get 21.
            File.Copy(save + "data", save + "old");
            Win(session);
            session.Quit();
        }
        // The old file becomes the backup and the current one is broken, so the game falls back to
        // 20 wins. It has to ask, because saving these at once would replace the server's 21.
        File.Move(save + "old", save + "bak", overwrite: true);
        File.WriteAllText(save + "data", "{");

        using var later = Begin("a1");

        Assert.NotNull(later.Until("PlayerProgress"));
        Assert.Equal((20, 21), (dataMgr.GetPlayerWin(), dataMgr.GetCompareDtataPlayerWinCount()));
    }

    /// <summary>
    /// The button's name depends on which side is ahead. After PlayOnBothSides a2 has 20 + 2 = 22
    /// wins and the server 20 + 1 = 21, so the local side has ButtonFurther and the server's
    /// ButtonOther.
    /// </summary>
    [Theory]
    [InlineData("Local/ButtonFurther", 22)]
    [InlineData("Cloud/ButtonOther", 21)]
    public void A_player_who_played_on_both_devices_chooses_one_progress(string button, int wins)
    {
        PlayOnBothSides();
        using (var second = Begin("a2"))
        {
            Assert.NotNull(second.Until("PlayerProgress"));
            // The name is changed while the question is open and must survive either choice,
            // although the server's copy was stored before it.
            dataMgr.SetPlayerName("Mina");
            Assert.Null(second.Tap($"PlayerProgress/SelectProgress/{button}"));
            Assert.NotNull(second.Until(static () => !dataMgr.IsNeedCopareData()));
            Assert.Equal((wins, "Mina"), (dataMgr.GetPlayerWin(), dataMgr.GetPlayerName()));
            second.Frames(120);
            second.Quit();
        }
        // The choice has to be settled on the server too: a restart brings neither the old number
        // of wins nor the question back.
        using var after = Begin("a2");
        after.Frames(120);
        Assert.Equal((wins, false), (dataMgr.GetPlayerWin(), dataMgr.IsNeedCopareData()));
    }

    [Theory]
    [InlineData("a1", "Local/ButtonFurther")]
    [InlineData("a2", "Cloud/ButtonOther")]
    [InlineData("a1", "Local/ButtonFurther", 365)] // its battery was empty
    public void Purchases_on_either_device_stay_the_players(string buyer, string button, int daysAhead = 0)
    {
        // Each case picks the side that lacks the purchase: a1's is in the server's copy and the
        // local progress is chosen, a2's is local and the server's is chosen. The bought coins
        // therefore have to be carried across.
        PlayOnBothSides(buyer, daysAhead);
        using var second = Begin("a2");
        Assert.NotNull(second.Until("PlayerProgress"));
        // The coins of the side that is about to be chosen, read before the tap. They don't
        // include the purchase, so the result must be this number plus 700, with one purchase on
        // record.
        var coins = buyer == "a1" ? Progress.Coins : dataMgr.GetCompareDtataPlayerItemCount(PlayerItemType.coins);
        Assert.Null(second.Tap($"PlayerProgress/SelectProgress/{button}"));
        Assert.NotNull(second.Until(static () => !dataMgr.IsNeedCopareData()));
        Assert.Equal((coins + Saved, 1), (Progress.Coins, dataMgr.GetPlayerPurchaseCount()));
    }

    [Fact]
    public void The_same_pack_bought_on_both_devices_is_two_packs()
    {
        Begin("a1", won: 20).Quit();
        CopyDevice("a1", "a2");
        // The device's name serves as the order id, so the two orders differ though the product is
        // the same. a2 buys offline and an hour later by its clock, and the question below comes
        // after both.
        foreach (var (device, hour) in (ReadOnlySpan<(string, int)>)[("a1", 1), ("a2", 2)])
        {
            using var session = Begin(device, online: device == "a1", clock: DateTime.UtcNow.AddHours(hour));
            BuyPiggyBank(device);
            Win(session);
            session.Quit();
        }
        using var later = Begin("a2", clock: DateTime.UtcNow.AddHours(3));
        Assert.NotNull(later.Until("PlayerProgress"));
        Assert.Null(later.Tap("PlayerProgress/SelectProgress/Local/ButtonFurther"));
        // Two orders must remain. Merging by product instead of by order would leave 1.
        Assert.Equal(2, dataMgr.GetPlayerPurchaseCount());
    }

    [Fact]
    public void Purchases_on_a_new_device_are_added_to_the_old_progress()
    {
        Begin("a1", won: 20).Quit();
        // Offline, the new device can't find the old progress, so it starts one of its own with 3
        // wins and a purchase.
        using (var newcomer = Begin("a2", won: 3, online: false, clock: DateTime.UtcNow.AddHours(1)))
        {
            BuyPiggyBank();
            newcomer.Quit();
        }
        using var later = Begin("a2", clock: DateTime.UtcNow.AddHours(2));
        Assert.NotNull(later.Until("PlayerProgress"));
        var coins = dataMgr.GetCompareDtataPlayerItemCount(PlayerItemType.coins);
        Assert.Null(later.Tap("PlayerProgress/SelectProgress/Cloud/ButtonFurther"));
        Assert.NotNull(later.Until(static () => !dataMgr.IsNeedCopareData()));
        // The old progress wins with its 20 wins, and the 700 coins of the newcomer's purchase are
        // put on top.
        Assert.Equal((20, coins + Saved, 1), (Progress.Wins, Progress.Coins, dataMgr.GetPlayerPurchaseCount()));
    }

    [Fact]
    public void A_late_payment_goes_to_the_progress_that_the_player_chooses()
    {
        PlayOnBothSides();
        using (var second = Begin("a2", online: false))
        {
            Assert.NotNull(second.Until("idle"));
            dataMgr.PlayerPiggiBankInfo().coins = Saved;
            storeMgr.InitPurchaseBilling(PiggyBank, static (_, _) => { });
            Assert.NotNull(second.Until("TestStore"));
            // Later leaves the payment open: the order exists when the session ends, but nothing
            // has been handed over.
            Assert.Null(second.Tap("TestStore/ButtonLater"));
            second.Frames(60);
            second.Quit();
        }
        using var later = Begin("a2");
        Assert.NotNull(later.Until("PlayerProgress"));
        var coins = dataMgr.GetCompareDtataPlayerItemCount(PlayerItemType.coins);
        Assert.Null(later.Tap("PlayerProgress/SelectProgress/Cloud/ButtonOther"));
        // The payment is settled only after the choice. Credited earlier, the 700 coins would go
        // to the 22 wins that he gives up; they belong to the chosen 21.
        Assert.NotNull(later.Until("PaymentDeferred"));
        Assert.Equal((21, coins + Saved), Progress);
    }

    [Fact]
    public async Task Signing_in_during_the_question_asks_about_the_new_accounts_copy()
    {
        using (var elsewhere = Begin("b1", won: 60))
        {
            // Ties b1's 60 wins to the account that a2 signs in to later.
            await SignIn(elsewhere);
            elsewhere.Quit();
        }
        PlayOnBothSides();
        using var session = Begin("a2");
        Assert.NotNull(session.Until("PlayerProgress"));
        wndMgr.GetWindowObj<MainPanel>()!.TakeInvitation(); // so that the salon's first guest doesn't interrupt
        // The sign-in happens while the question still compares a2 with its former account's copy
        // of 21 wins.
        await SignIn(session);

        // The result isn't checked, since this button belongs to the earlier question and may be
        // gone. Whether or not the tap lands, the 21 wins must not be taken over.
        session.Tap("PlayerProgress/SelectProgress/Cloud/ButtonOther");
        session.Frames(120);

        // His own 22 wins stand, now against the 60 of the new account. That side is ahead, so its
        // button is ButtonFurther.
        Assert.Equal((22, 60), (dataMgr.GetPlayerWin(), dataMgr.GetCompareDtataPlayerWinCount()));
        Assert.Null(session.Tap("PlayerProgress/SelectProgress/Cloud/ButtonFurther"));
    }

    [Fact]
    public async Task After_signing_in_the_player_chats_and_gives_as_that_account()
    {
        uint account;
        using (var elsewhere = Begin("b1", won: 12))
        {
            await SignIn(elsewhere);
            Assert.NotNull(elsewhere.Until(static () => chatMgr.GetMeAccountId() > 0));
            account = chatMgr.GetMeAccountId();
            // Written before the quit, so that these 20 stars go into the account's saved
            // progress.
            Given = 20;
            elsewhere.Quit();
        }
        using var session = Begin("a1", won: 14);
        Assert.NotNull(session.Until(static () => chatMgr.GetMeAccountId() > 0));
        Assert.NotEqual(account, chatMgr.GetMeAccountId());
        Given = 50; // to another team, as another player
        await SignIn(session);
        Assert.NotNull(session.Until(() => chatMgr.GetMeAccountId() == account));
        Assert.NotNull(session.Until("PlayerProgress"));
        // The stars have to change with the account at once, before he has chosen a progress. The
        // 50 were given by another player and must not appear here.
        Assert.Equal(20, Given);
        Assert.Null(session.Tap("PlayerProgress/SelectProgress/Cloud/ButtonOther"));
        Assert.NotNull(session.Until(static () => !wndMgr.IsWndExists<PlayerProgress>()));
        Assert.Equal(20, Given);
    }

    /// <summary>The player's stars in a team's chest.</summary>
    static int Given
    {
        // Both accessors use the same chest, number 7, in the data of the running session; a value
        // set in one session is seen in another only if it was saved and taken over.
        get => dataMgr.GetPlayerContestInfo(Chat.ContestType.Chest, 7).score_count;
        set => dataMgr.GetPlayerContestInfo(Chat.ContestType.Chest, 7).score_count = value;
    }

    [Fact]
    public void A_wipe_without_a_connection_is_remembered()
    {
        using (var first = Begin("a1", won: 20, clock: DateTime.UtcNow.AddHours(-1)))
        {
            // The clock is an hour behind, so this order is dated before the wipe. The one named
            // "since" is made an hour ahead and is dated after it. That order in time decides
            // which purchases stay.
            BuyPiggyBank("before");
            Assert.False(dataMgr.GiveOrder(StoreSettings.ProductId("pack1"), "long before", 1).IsEmpty); // an older version has kept no order
            first.Quit();
        }
        CopyDevice("a1", "a2");
        using (var first = Begin("a1", online: false))
        {
            // The server can't be told now, so the device has to remember the wipe until it is
            // online again.
            locMgr.WipeDataOnReset();
            first.Frames(60);
            first.Quit();
        }
        using (var second = Begin("a2", clock: DateTime.UtcNow.AddHours(1)))
        {
            Win(second);
            BuyPiggyBank("since");
            second.Quit();
        }
        // Started directly and not through Begin, so nothing here depends on reaching the map.
        using (var first = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "a1"), Language = "en" }, new GameOptions { Services = services.Address }))
        {
            Assert.NotNull(first.Until(static () => dataMgr.IsCanSaveServerData()));
            first.Frames(60);
            // In the meantime a2 has saved 21 wins on the server. The remembered wipe has to
            // prevail without a question, and not be undone by them.
            Assert.Equal((0, false), (dataMgr.GetPlayerWin(), dataMgr.IsNeedCopareData()));
            first.Quit();
        }
        using (var second = Begin("a2"))
        {
            Assert.NotNull(second.Until("PlayerProgress"));
            // a2 sees its own 21 wins against the wiped copy's 0 and may still choose; here he
            // takes the empty one.
            Assert.Equal((21, 0), (dataMgr.GetPlayerWin(), dataMgr.GetCompareDtataPlayerWinCount()));
            Assert.Null(second.Tap("PlayerProgress/SelectProgress/Cloud/ButtonOther"));
            second.Frames(60);
            second.Quit();
        }
        using var later = new Session(new() { Seed = 5, SaveFolder = Path.Combine(folder, "a2"), Language = "en" });
        Assert.Null(later.GoToLevel());
        // Only "since" is left: the other two orders are older than the wipe, the second by its
        // timestamp of 1.
        Assert.Equal((0, "since"), (dataMgr.GetPlayerWin(), string.Join(' ', dataMgr.GetDataTable<PlayerPurchaseInfo>().Select(static purchase => purchase.orderid))));
    }

    [Theory]
    [InlineData("", 5, 1)] // a guest until now
    [InlineData("Ben Moon", 30, 0)] // somebody else was signed in: his purchase stays in his account, and his progress isn't recommended
    public async Task Signing_in_brings_the_progress_to_a_second_device(string before, int won, int purchases)
    {
        // Gives the account of Anna Moon 20 wins, the progress that b1 will be offered.
        using (var first = Begin("a1", won: 20))
        {
            await SignIn(first);
            first.Quit();
        }
        using (var second = Begin("b1", won))
        {
            BuyPiggyBank();
            // In the second case b1's 30 wins and its purchase go to Ben Moon's account before
            // Anna signs in on the same device.
            if (before.Length > 0) await SignIn(second, before);
            await SignIn(second);
            Assert.NotNull(second.Until("PlayerProgress"));
            second.Quit();
        }
        using (var second = Begin("b1")) // he takes his time to choose
        {
            Assert.NotNull(second.Until("PlayerProgress"));
            // The server's 20 wins have ButtonFurther in both cases: 20 is more than the guest's
            // 5, and Ben's 30 aren't recommended to Anna.
            Assert.Null(second.Tap("PlayerProgress/SelectProgress/Cloud/ButtonFurther"));
            Assert.NotNull(second.Until(static () => !dataMgr.IsNeedCopareData()));
            // The guest's purchase comes along to his account, 1. Ben's stays with Ben, 0.
            Assert.Equal(purchases, dataMgr.GetPlayerPurchaseCount());
            Win(second);
            second.Quit();
        }
        using (var second = Begin("b1")) // without signing in again
        {
            Win(second);
            second.Quit();
        }
        using var back = Begin("a1");
        Assert.NotNull(back.Until("PlayerProgressNotify"));
        // 20 wins, one more on b1 after the choice and one after its restart make 22. The last
        // counts only if b1 is still signed in to the account.
        Assert.Equal(22, dataMgr.GetCompareDtataPlayerWinCount());
    }

    [Fact]
    public async Task A_player_who_alternates_between_two_servers_only_chooses_after_taking_other_progress()
    {
        using (var other = Begin("b1", won: 20))
        {
            dataMgr.SetPlayerName("Anna");
            await SignIn(other);
            other.Quit();
        }
        // a1 begins on its own server with 3 wins, under a name that differs from the account's,
        // so that each later step shows whose progress is in use.
        using (var embedded = Serve("embedded"))
        using (var first = Begin("a1", won: 3, embedded: embedded, alone: true))
        {
            dataMgr.SetPlayerName("Mina");
            first.Quit();
        }
        // Each round adds 10 stars to the chest of its server. The friends' rounds see 0, 10 and
        // 20, and so do his own, although they alternate. The wins are shared: 3 + 6 rounds = 9.
        foreach (var (alone, stars, online) in ((bool, int, bool)[])[(false, 0, true), (true, 0, true), (true, 10, true), (false, 10, false), (true, 20, true), (false, 20, true)])
        {
            using var embedded = Serve("embedded"); // anew each time, as the program does
            // Ended without Quit, so whatever this start has already written must be enough for
            // the next one to go on from.
            Begin("a1", online: online, embedded: embedded, alone: alone).Dispose(); // a power cut
            using var evening = Begin("a1", online: online, embedded: embedded, alone: alone);
            // Offline, one second is enough to see that saving doesn't become possible; online it
            // gets up to 30.
            Assert.Equal(online, evening.Until(static () => dataMgr.IsCanSaveServerData(), online ? 30f : 1f) is not null);
            Assert.Equal(("Mina", stars), (dataMgr.GetPlayerName(), Given)); // each server has its own team and chest
            Given += 10;
            Win(evening);
            evening.Quit();
        }
        using (var embedded = Serve("embedded"))
        using (var guest = Begin("a1", embedded: embedded))
        {
            Assert.Equal(9, dataMgr.GetPlayerWin());
            Assert.Null(guest.GoToMap()); // a lesson would come before the question
            await SignIn(guest);
            Assert.NotNull(guest.Until("PlayerProgress"));
            // The name of the account applies as soon as he has signed in, while the wins are
            // still waiting for his choice.
            Assert.Equal("Anna", dataMgr.GetPlayerName());
            Assert.Null(guest.Tap("PlayerProgress/SelectProgress/Cloud/ButtonFurther"));
            Assert.NotNull(guest.Until(static () => dataMgr.GetPlayerWin() == 20));
            guest.Quit();
        }
        using var own = Serve("embedded");
        using var back = Begin("a1", embedded: own, alone: true);
        Assert.NotNull(back.Until("PlayerProgress"));
        // His own server was last used in the fifth round: 3 + 5 = 8 wins.
        Assert.Equal(8, dataMgr.GetCompareDtataPlayerWinCount()); // the ninth was won with friends
        Assert.Equal("Mina", dataMgr.GetPlayerName());
    }

    [Fact]
    public async Task What_a_friends_server_knows_of_a_player_opens_his_account_nowhere_else()
    {
        using var embedded = Serve("embedded");
        Begin("a1", won: 20, embedded: embedded, alone: true).Quit();
        string known;
        using (var friends = Begin("a1", embedded: embedded))
        {
            Assert.NotNull(friends.Until(static () => dataMgr.IsCanSaveServerData() && !dataMgr.IsCopyUnderWay));
            // The id by which the friends' server knows him. The stranger below tries it on the
            // player's own server.
            known = BackendMgr.backend!.previousUser;
            friends.Quit();
        }
        using var stranger = new Device(embedded.Address) { Player = known };
        await stranger.SignIn();
        // A save is sent as "md", so a reply without it hands over no progress, although 20 wins
        // are stored there.
        Assert.DoesNotContain("md", (await stranger.Call("loaddata")).Response);
        using var second = Begin("a2", embedded: embedded);
        Assert.Equal(20, dataMgr.GetPlayerWin()); // his other devices find him there
    }

    [Fact]
    public async Task A_player_keeps_the_account_that_an_older_version_opened_on_a_friends_server()
    {
        Begin("a1", won: 20).Quit(); // the server knows him by his own id
        var saved = Path.Combine(folder, "a2", "servercopy.data");
        // Writes the note that a2 already used this server, through the game's own encrypting job
        // so that the game can read it. The fragment without its '#' names the server.
        new LocalSaveFileJobItem { path = saved, encrypt = true, data = new ServerCopyInfo { server = services.Address.Fragment[1..] } }.Execute();
        using var embedded = Serve("embedded");
        using (var first = Begin("a2", embedded: embedded))
        {
            // The folder holds no progress, so the 20 wins show that the game still found the
            // account under his own id.
            Assert.Equal(20, dataMgr.GetPlayerWin());
            await SignIn(first);
            await SignIn(first, "Clara Finch"); // this device moves to an account of hers
            first.Quit();
        }
        using var again = Begin("a2", embedded: embedded);
        Assert.NotNull(again.Until(static () => BackendMgr.IsConnected));
        // The own id must stay in use after the restart, even though two sign-ins have changed the
        // account since.
        Assert.Equal(NativeBridge.playerGameService.id, BackendMgr.backend!.previousUser);
    }

    [Fact]
    public void A_ticket_whose_answer_was_lost_comes_from_its_own_server()
    {
        using var embedded = Serve("embedded");
        using (var friends = Begin("a1", won: 20, embedded: embedded))
        {
            Assert.Equal(0, Tickets(friends));
            // Leaves a deal noted as unanswered, as if the reply had been lost. His account number
            // can't tell the servers apart, so the note must also be tied to the server.
            dataMgr.NoteTeamDeal(TeamDeal.ticket, 5, chatMgr.GetMeAccountId()); // both servers give him the same number
            friends.Quit();
        }
        using (var alone = Begin("a1", embedded: embedded, alone: true))
        {
            // The own server knows the same account number but has no such ticket to give; the
            // count stays 0 and the note must wait.
            Assert.Equal(0, Tickets(alone));
            alone.Quit();
        }
        using var back = Begin("a1", embedded: embedded);
        Assert.Equal(1, Tickets(back));

        static int Tickets(Session session)
        {
            // The ticket can only be credited once the chat has answered, so counting earlier
            // would show 0 for the wrong reason.
            Assert.NotNull(session.Until(static () => chatMgr.IsTeamKnown && !chatMgr.IsInitChatWait()));
            return dataMgr.GetPlayerItemCount(PlayerItemType.free);
        }
    }

    [Fact]
    public async Task Nobody_is_told_that_he_has_lost_a_team_which_is_on_another_server_or_was_another_players()
    {
        using var embedded = Serve("embedded");
        uint team;
        using (var friends = Begin("a1", won: 20, embedded: embedded))
        {
            Assert.Empty(TeamNews(friends));
            // Takes the first team open to all, or 0 if there is none, in which case the wait for
            // joining fails.
            team = Array.Find(chatMgr.GetRoomsArr(), static room => !room.is_private)?.id ?? 0;
            chatMgr.JoinRoom(team);
            Assert.NotNull(friends.Until(static () => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait()));
            // A recognisable number to find again later, when he has been on another server in
            // between.
            dataMgr.SetLastMsgId(7);
            friends.Quit();
        }
        using (var alone = Begin("a1", embedded: embedded, alone: true))
        {
            Assert.Empty(TeamNews(alone));
            alone.Quit();
        }
        using var back = Begin("a1", embedded: embedded);
        // Team and last message are kept for each server: the visit to his own server has neither
        // cleared nor replaced them.
        Assert.Equal((team, 7u), (dataMgr.GetPlayerTeamId(), dataMgr.GetLastMsgId()));
        await SignIn(back);
        Assert.Empty(TeamNews(back));
        Assert.Equal(team, chatMgr.GetMyRoomId());
        // Remembered so that the wait below can tell when the chat has really moved on to Clara's
        // account.
        var anna = chatMgr.GetMeAccountId();
        await SignIn(back, "Clara Finch");
        Assert.NotNull(back.Until(() => chatMgr.GetMeAccountId() != anna)); // the chat changes accounts a moment later
        Assert.Empty(TeamNews(back));
        Assert.Equal(0u, chatMgr.GetMyRoomId());
    }

    [Fact]
    public void Who_has_left_his_team_isnt_told_after_a_power_cut_that_it_has_dismissed_him()
    {
        using var embedded = Serve("embedded");
        using (var game = Begin("a1", won: 20, embedded: embedded))
        {
            Assert.Empty(TeamNews(game));
            chatMgr.JoinRoom(Array.Find(chatMgr.GetRoomsArr(), static room => !room.is_private)?.id ?? 0);
            Assert.NotNull(game.Until(static () => chatMgr.IsJoinedTeam() && !chatMgr.IsInitChatWait()));
            // This save still has him in the team. He leaves only afterwards, and the session ends
            // without Quit, so the disk may hold a team that the server no longer gives him.
            dataMgr.SaveData();
            game.Frames(60);
            chatMgr.LeaveRoom(nextLeader: 0);
            Assert.NotNull(game.Until(static () => !chatMgr.IsJoinedTeam()));
            game.Frames(10);
        }
        using var later = Begin("a1", embedded: embedded);
        Assert.Empty(TeamNews(later));
    }

    static string TeamNews(Session session)
    {
        // An empty text means no bad news, but only once the chat has finished starting; before
        // that it would be empty anyway.
        Assert.NotNull(session.Until(static () => chatMgr.IsTeamKnown && !chatMgr.IsInitChatWait()));
        return chatMgr.BadNews;
    }

    [Fact]
    public void Tables_of_a_friends_server_hold_only_there_and_only_as_long_as_it_has_them()
    {
        using var own = Serve("own");
        var usual = File.ReadAllText(Path.Combine(new Files(folder).Content, "Tables", "Const.csv"));
        // This is the data folder of the shared services, which are the friends' server here;
        // "own" has its own folder and no such table.
        var table = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "services")).FullName, "Main_Table.csv");
        // Each row has a table's path and its content in Base64. Only the price changes, from 1000
        // to 7, so the price alone tells which server's table is in use.
        File.WriteAllText(table, $"path,data\nTables/Const,{usual.Replace("costTeamCreate,1000", "costTeamCreate,7").EncodingToBase64()}");

        Assert.Equal(7, TeamPrice(alone: false));
        Assert.Equal(1000, TeamPrice(alone: true));
        Assert.Equal(7, TeamPrice(alone: false));
        // Once the server has dropped the table, a copy kept on the device must no longer count,
        // and the price is 1000 again.
        File.Delete(table);
        Assert.Equal(1000, TeamPrice(alone: false));

        int TeamPrice(bool alone)
        {
            using var session = Begin("a1", won: 20, embedded: own, alone: alone);
            var price = dataMgr.GetConstVal(ConstType.costTeamCreate);
            session.Quit();
            return price;
        }
    }

    [Fact]
    public void When_tables_arrive_during_the_start_another_version_of_the_places_files_waits_for_the_next_one()
    {
        using (var game = Begin("a1", won: 12))
        {
            // Rebuilds the table from the running game's rows with bundleVersion set to 2 and the
            // rest as it was. That is why it takes a first session.
            var rows = dataMgr.GetCSVTable<CSVConstData>().Select(static row => $"{row.id},{(row.id == ConstType.bundleVersion ? 2 : row.amount)}");
            var slots = File.ReadAllText(Path.Combine(new Files(folder).Content, "Tables", "Stage", "L002.csv")).Replace("201,0,regular", "202,0,regular");
            File.WriteAllText(Path.Combine(folder, "services", "Main_Table.csv"),
                $"path,data\nTables/Stage/L002,{slots.EncodingToBase64()}\nTables/Const,{$"id,amount\n{string.Join('\n', rows)}".EncodingToBase64()}");
            game.Quit();
        }
        // In the first start the new level, 202 in place of 201, already applies while the version
        // stays at 1; the second start brings version 2.
        Assert.Equal((202, 1), Play());
        Assert.Equal((202, 2), Play());

        (int FirstLevel, int Version) Play()
        {
            using var game = Begin("a1");
            game.Frames(60);
            var tables = (dataMgr.GetCSVTable<CSVPlacementData>("Tables/Stage/L002")[0].level_name, downloadMgr.GetBundleVersion());
            game.Quit();
            return tables;
        }
    }

    /// <summary>One win on a1 and on the server, two more on a2, which was without a connection.</summary>
    /// <param name="buyer">Where he buys a piggy bank, too.</param>
    /// <param name="daysAhead">How far the clock of a1 is ahead.</param>
    void PlayOnBothSides(string buyer = "", int daysAhead = 0)
    {
        Begin("a1", won: 20, clock: DateTime.UtcNow.AddDays(daysAhead)).Quit();
        // Copied before either side plays on, so both have the same player and the same 20 wins to
        // start from.
        CopyDevice("a1", "a2");
        using (var first = Begin("a1", clock: DateTime.UtcNow.AddDays(daysAhead)))
        {
            if (buyer == "a1") BuyPiggyBank();
            Win(first);
            first.Quit();
        }
        // Offline, so the server keeps a1's 21 wins while a2 goes to 22. The next start of a2
        // online finds two histories that have gone apart.
        using var second = Begin("a2", online: false);
        if (buyer == "a2") BuyPiggyBank();
        Win(second);
        Win(second);
        second.Quit();
    }

    static void BuyPiggyBank(string order = "1")
    {
        dataMgr.PlayerPiggiBankInfo().coins = Saved;
        // The order is noted before it is given out, as with a real purchase. GiveOrder then takes
        // the time from the game's clock, so a device with a shifted clock dates its purchase
        // accordingly.
        dataMgr.WriteOrder(PiggyBank);
        Assert.False(dataMgr.GiveOrder(PiggyBank, order, GlobalUtilites.ToUnix(App.Clock.Now)).IsEmpty);
    }

    async Task SignIn(Session session, string name = "Anna Moon")
    {
        Assert.NotNull(session.Until(static () => BackendMgr.IsConnected));
        dataMgr.OnSignedIn(name); // as the game does first
        dataMgr.SaveData();
        // The save must have arrived under the present account before the change, or it could end
        // up lost or with the other one.
        Assert.NotNull(session.Until(static () => !dataMgr.IsCopyUnderWay));
        // Cookies are handled by hand: the request has to carry the game's own session cookie, so
        // that the web page signs in that very session.
        using var web = new HttpClient(new SocketsHttpHandler { UseCookies = false });
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(services.Address, "/authorize"))
        {
            Content = new FormUrlEncodedContent([new("name", name), new("word", "lantern")]),
            Headers = { { "Cookie", BackendMgr.Cookie } },
        };
        var person = await (await web.SendAsync(request)).Content.ReadFromJsonAsync<JsonElement>();
        var done = false;
        // There is no callback for failure, so a refused account shows only as the wait below
        // running out.
        BackendMgr.AssignAccount((int)BackendMgr.SocialPlatform.FB, person.GetProperty("user_id").GetString() ?? "", (_, _) => done = true, null);
        Assert.NotNull(session.Until(() => done));
    }

    /// <summary>
    /// Copies the preferences too, so the new device counts as the same player. The target must not
    /// hold these files yet, since File.Copy refuses to overwrite.
    /// </summary>
    void CopyDevice(string from, string to)
    {
        Directory.CreateDirectory(Path.Combine(folder, to));
        foreach (var file in Directory.GetFiles(Path.Combine(folder, from))) File.Copy(file, Path.Combine(folder, to, Path.GetFileName(file)));
    }
}

/*
 * Checks that what DataMgr saves in one run is there in the next, also after damage, a slow or
 * full disk, or a change of version. Each test has a temporary folder; a first DataGame writes
 * into it, and a second one loaded from the same folder shows what survived. Writing goes on in
 * the background, so a test waits for LocalSaveComplete, whose value is the path of the file,
 * before it touches the files or ends the run. The last tests need no disk and check the JSON
 * records themselves.
 */
using System.Reflection;
using System.Text.RegularExpressions;

[Collection("managers")]
public sealed partial class SavingTests : IDisposable
{
    /// <summary>
    /// New for each case, since xUnit makes a new instance. The games in a test are disposed before
    /// this folder is deleted.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>One run of the game, that ends when its last save is on the disk.</summary>
    void Run(Action<DataMgr> play)
    {
        using var game = DataGame.Loaded(folder);
        play(game.Data);
        // Ending the game sooner could leave the file unwritten. A run in which nothing is saved
        // has nothing to wait for here.
        game.Until(EventMsgType.LocalSaveComplete);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Everything_a_player_owns_is_there_again_tomorrow()
    {
        Run(data =>
        {
            data.SetPlayerWin(3);
            data.AddPlayerItem(PlayerItemType.coins, 1234);
            data.SetPlayerPlayLoc(2);
            data.SetTarotStarCount(4, 0, 0);
            data.SetPlayerName("Тилли ☾");
            data.SetDiscountActive();
            data.SaveData();
        });

        using var tomorrow = DataGame.Loaded(folder);
        var data = tomorrow.Data;
        Assert.Equal((3, 1234, 2, 4), (data.GetPlayerWin(), data.GetPlayerItemCount(PlayerItemType.coins), data.GetPlayerLoc(), data.GetTarotTotalStar()));
        Assert.Equal("Тилли ☾", data.GetPlayerName());
        Assert.False(data.GetDiscountActive()); // lasts for one run
        Assert.Equal(3, data.GetPlayerWinLevel()); // wins of old saves count as levels
    }

    [Fact]
    public void A_save_that_found_no_room_is_written_as_soon_as_there_is_some()
    {
        using (var game = DataGame.Loaded(folder))
        {
            // A save is first written beside its file under the name ".new". A directory of that
            // name makes this step fail just as a full disk would. SavePath is read after loading,
            // when it points into the test's folder.
            var obstacle = Directory.CreateDirectory(SavePath.Player + ".new").FullName;
            game.Data.SetPlayerWin(3);
            game.Data.SaveData();
            while (!App.Files.IsAnyUnwritten) game.Until(EventMsgType.LocalSaveComplete);
            // SaveData isn't called again: the waiting save has to be retried by itself once the
            // way is free.
            Directory.Delete(obstacle);
            while (App.Files.IsAnyUnwritten) game.Until(EventMsgType.LocalSaveComplete);
        }

        using var later = DataGame.Loaded(folder);
        Assert.Equal(3, later.Data.GetPlayerWin());
    }

    /// <summary>
    /// A job that blocks until IsFree is set and so holds up the jobs queued behind it, which makes
    /// the order of writes predictable.
    /// </summary>
    sealed class SlowDisk : Korva.Utilites.ThreadJob.BaseJsonDataJobItem
    {
        public readonly ManualResetEventSlim IsFree = new();

        public override void DoWork() => IsFree.Wait();
    }

    [Fact]
    public void On_a_slow_disk_the_newest_save_is_not_kept_waiting_by_older_ones()
    {
        byte[] firstWritten;
        using (var game = DataGame.Loaded(folder))
        {
            var disk = new SlowDisk();
            game.World.New<ParseJsonServerComponent>().job = disk;
            for (var win = 3; win <= 9; win++)
            {
                // The first frame lets the blocking job start, and the later ones put each save
                // into a frame of its own.
                game.Frame();
                game.Data.SetPlayerWin(win);
                game.Data.SaveData();
            }
            game.Frame();
            disk.IsFree.Set();
            // Other files may be finished first, so it waits for the player's.
            while (game.Until(EventMsgType.LocalSaveComplete) as string != SavePath.Player) { }
            // Taken at the first finished write. It must already hold 9 wins, which means that the
            // saves of 3 to 8 waiting behind the disk were replaced and not written one by one.
            firstWritten = File.ReadAllBytes(SavePath.Player);
        }
        // The game has ended and may have written more since; putting the first write back makes
        // sure that this one is judged.
        File.WriteAllBytes($"{folder}/player.data", firstWritten); // as after a power cut in that moment
        using var later = DataGame.Loaded(folder);
        Assert.Equal(9, later.Data.GetPlayerWin());
    }

    [Fact]
    public void On_a_slow_disk_what_is_noted_about_the_progress_waits_for_it_and_for_nothing_older()
    {
        using var game = DataGame.Loaded(folder);
        game.Data.SetPlayerWin(3);
        game.Data.SaveOnDisk();
        // Lets the first save finish completely, so that the paths seen later belong to the steps
        // below.
        while (game.Until(EventMsgType.LocalSaveComplete) as string != SavePath.ServerCopy) { }
        var disk = Block();
        game.Data.SaveOnDisk();
        // The second block stands behind the save just asked for, so releasing the first lets out
        // only what was queued between them.
        var later = Block();
        game.Data.SetGift(); // notes the coins that were taken from the server
        game.Frame();
        disk.IsFree.Set();
        // The player's file comes first: the note about the gift may not reach the disk before the
        // progress it speaks of.
        Assert.Equal(SavePath.Player, game.Until(EventMsgType.LocalSaveComplete));
        for (var card = 0; card < 5; card++)
        {
            game.Data.SetGift();
            game.Data.SaveOnDisk();
            game.Frame();
        }
        later.IsFree.Set();
        // Five rounds with two requests each shrink to three writes, still with the progress
        // between the notes.
        foreach (var file in (string[])[SavePath.ServerCopy, SavePath.Player, SavePath.ServerCopy]) Assert.Equal(file, game.Until(EventMsgType.LocalSaveComplete));
        // The settings are queued last. Were any older write still waiting, its path would come
        // back here instead.
        game.Data.SaveSettings();
        Assert.Equal(SavePath.Settings, game.Until(EventMsgType.LocalSaveComplete));

        // Runs a frame before returning, so that the job is in the queue before the caller asks
        // for the next save.
        SlowDisk Block()
        {
            var job = new SlowDisk();
            game.World.New<ParseJsonServerComponent>().job = job;
            game.Frame();
            return job;
        }
    }

    [Fact]
    public void Of_several_saves_in_one_frame_the_newest_is_kept()
    {
        Run(data =>
        {
            // With fewer wins SaveData may write nothing, as the test of the first levels shows
            // for 2.
            data.SetPlayerWin(3);
            for (var coins = 1; coins <= 3; coins++)
            {
                data.SetPlayerItemCount(PlayerItemType.coins, coins);
                // True, true, false: an older save winning would show in the settings as well as
                // in the coins.
                data.SetXsolla(coins != 3);
                data.SaveData();
                data.SaveSettings();
            }
        });

        using var later = DataGame.Loaded(folder);
        Assert.Equal(3, later.Data.GetPlayerItemCount(PlayerItemType.coins));
        Assert.False(later.Data.IsXsolla());
    }

    [Fact]
    public void Nothing_is_written_before_the_old_save_was_read_nor_in_the_first_levels()
    {
        // Made without Loaded, so the old save hasn't been read and writing now could destroy it.
        using var game = new DataGame(folder);
        game.Data.SetPlayerWin(5);
        game.Data.SaveData();
        game.Data.SaveSettings();
        // No event comes when nothing is written, so a number of frames is given instead.
        game.Frames(10);
        Assert.Empty(Directory.GetFiles(folder, "*.data"));

        using var loaded = DataGame.Loaded(folder);
        // Two wins are still too few for a file; the purchase below makes the same SaveData write
        // one.
        loaded.Data.SetPlayerWin(2);
        loaded.Data.SaveData();
        loaded.Frames(10);
        Assert.False(File.Exists($"{folder}/player.data"));

        loaded.Data.AddPurchaseInfo(StoreSettings.ProductId("pack1"), "1", .99, 1); // what was paid for is never lost
        loaded.Data.SaveData();
        loaded.Until(EventMsgType.LocalSaveComplete);
        Assert.True(File.Exists($"{folder}/player.data"));
    }

    [Fact]
    public void A_damaged_save_gives_way_to_the_one_before_it()
    {
        Run(data => { data.SetPlayerWin(7); data.SaveData(); });
        // The second run puts its save in place of the first, which is kept as the backup.
        Run(data => { data.SetPlayerWin(8); data.SaveData(); });
        // Cutting the text at 500 characters leaves the beginning of the file intact but makes the
        // whole unreadable.
        File.WriteAllText($"{folder}/player.data", File.ReadAllText($"{folder}/player.data")[..500]);

        using var game = DataGame.Loaded(folder);

        Assert.Equal(7, game.Data.GetPlayerWin());
        Assert.True(game.Data.is_save_rescued && LocalizationUtility.Has("ui_save_rescued"));
        // One damaged file gives one report, and the file itself is kept under another name.
        Assert.Single(game.Errors);
        Assert.True(File.Exists($"{folder}/player.data.damaged"));
    }

    [Theory]
    [InlineData("\"ps\":")]
    [InlineData("\"wc\":")]
    [InlineData("\"pi\":")]
    [InlineData("\"c\":")]
    public void A_save_that_lacks_a_main_value_gives_way_to_the_one_before_it(string key)
    {
        Run(data => { data.SetPlayerWin(7); data.AddPlayerItem(PlayerItemType.coins, 500); data.SaveData(); });
        Run(data => { data.SetPlayerWin(8); data.SaveData(); });
        var saved = new LocalSaveData();
        saved.FromJson(File.ReadAllText($"{folder}/player.data"));
        // The content is opened, one key is renamed, and all is wrapped anew with the same
        // saveiter. The wrapping is therefore sound, and only the missing value can tell that the
        // save is bad.
        File.WriteAllText($"{folder}/player.data", LocalSaveData.Wrap(saved.Open().Replace(key, "\"gone\":"), compress: false, encrypt: true, saved.saveiter).ToJson());

        using var game = DataGame.Loaded(folder);

        // Seven wins can only come from the first run, as the second saved 8.
        Assert.Equal((7, 500), (game.Data.GetPlayerWin(), game.Data.GetPlayerItemCount(PlayerItemType.coins)));
        Assert.True(game.Data.is_save_rescued);
    }

    [Fact]
    public void Settings_with_another_record_inside_give_way_to_those_before_them()
    {
        Run(data => { data.SetPlayerWin(7); data.SetGdprConfirm(true); data.SaveSettings(); data.SaveData(); });
        Run(data => { data.SetMusicEnable(false); data.SaveSettings(); });
        // A well-formed save, but of the wrong record: reading it as settings would find none of
        // the expected values.
        File.Copy($"{folder}/player.data", $"{folder}/settings.data", overwrite: true);

        using var game = DataGame.Loaded(folder);

        // The consent shows that these aren't the defaults, and the music that they are older than
        // the second run, which turned it off.
        Assert.True(game.Data.IsGdprConfirm() && game.Data.IsMusicEnable());
        Assert.Single(game.Errors);
    }

    [Fact]
    public void Damaged_tables_of_the_server_are_reported_once()
    {
        Run(data => { data.SetPlayerWin(7); data.SaveData(); });
        KeepTables("half a table");

        // Both starts use the same folder. The first reports the bad tables, the second must stay
        // silent, and both play on with working constants.
        for (var start = 0; start < 2; start++)
        {
            using var game = DataGame.Loaded(folder);
            game.Data.StartLoadMainTableSyncData();
            game.Until(EventMsgType.LoadMainTableSyncData);
            game.Frames(5);
            Assert.Equal(start == 0, game.Errors.Count > 0);
            Assert.InRange(game.Errors.Count, 0, 2);
            Assert.True(game.Data.GetConstVal(ConstType.offer1LifeTime) > 0);
        }
    }

    [Fact]
    public void A_server_may_send_the_levels_of_one_place_alone()
    {
        const string slots = """
            id,extra_count,parent_placement,level_name,level_name_tips,level_type,combo_len,star_limit,jackpot,coins,chips,cardplus,wild,crescent
            1,0,0,0,0,regular,,5,0,0,0,0,0,0
            """;
        // The kept text is a CSV of paths and tables, each table in Base64. Its only row has a
        // star_limit of 5, while the second slot keeps its 1 from the game's own table.
        KeepTables($"path,data\nTables/Stage/L002,{slots.EncodingToBase64()}");
        using var game = DataGame.Loaded(folder);
        game.Data.StartLoadMainTableSyncData();
        game.Until(EventMsgType.LoadMainTableSyncData);
        Assert.Equal([5, 1], game.Data.GetCSVTable<CSVPlacementData>("Tables/Stage/L002").Take(2).Select(static slot => slot.star_limit)); // the place is as long as before
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Puts a copy of server tables into the folder as if kept from an earlier run. Version and
    /// wrapping are right, so only the text itself can be at fault.
    /// </summary>
    void KeepTables(string text)
    {
        var kept = new SyncData { v = GlobalUtilites.AppVersion, mval = text.EncodingToBase64() };
        File.WriteAllText($"{folder}/mtsync.data", LocalSaveData.Wrap(kept.ToJson(), compress: false, encrypt: false, 1).ToJson());
    }

    /// <summary>
    /// A file held for 150 ms is waited for and gives 7 wins. One held for 5 seconds isn't: the
    /// game then takes the backup with 6, or starts from 0 without one.
    /// </summary>
    [Theory]
    [InlineData(150, 7, false)] // a moment is waited for
    [InlineData(5000, 0, false)]
    [InlineData(5000, 6, true)]
    public void A_save_that_another_program_holds_is_never_written_over(int milliseconds, int wins, bool hasBackup)
    {
        if (hasBackup) Run(data => { data.SetPlayerWin(6); data.SaveData(); });
        Run(data => { data.SetPlayerWin(7); data.SaveData(); });
        // FileShare.None keeps others from opening the file while this stream lives.
        using var held = new FileStream($"{folder}/player.data", FileMode.Open, FileAccess.Read, FileShare.None);
        new Thread(() => // a timer's may come late when there are few
        {
            Thread.Sleep(milliseconds);
            held.Dispose();
        }) { IsBackground = true }.Start();

        using var game = DataGame.Loaded(folder);
        Assert.Equal(wins, game.Data.GetPlayerWin());
        // Frees the file now if the thread hasn't yet; disposing twice does no harm.
        held.Dispose();
        // With 0 wins SaveData might write nothing, and it is a write that shows what becomes of
        // the old file.
        game.Data.SaveDataNoCheck();
        game.Until(EventMsgType.LocalSaveComplete);

        // A save that couldn't be read is set aside before the new one takes its name. The one
        // that was read needs no such copy.
        Assert.Equal(wins != 7, File.Exists($"{folder}/player.data.damaged"));
    }

    [Fact]
    public void An_impossible_number_in_a_save_loses_only_itself()
    {
        using var game = DataGame.Loaded(folder);
        game.Data.SetPlayerWin(7);
        game.Data.AddPlayerItem(PlayerItemType.coins, 500);
        game.Data.AddPlayerItem(PlayerItemType.wild, 3);
        game.Data.AddPlayerMsgCount();
        var saved = game.Data.GetCurrentWrapData().ToJson();
        var odd = saved.Replace("\"c\":500", "\"c\":-500").Replace("\"cmc\":1,", "\"cmc\":-1,").Replace("\"los\":0", "\"los\":99999999999999999999");
        // Proves that all three replacements found their text: two minus signs add 2 characters,
        // and twenty nines in place of one 0 add 19.
        Assert.Equal(saved.Length + 2 + 19, odd.Length);

        var read = new WrapData();
        read.FromJson(odd);
        game.Data.SetCurrentWrapData(read);

        Assert.Equal((7, 0, 3), (game.Data.GetPlayerWin(), game.Data.GetPlayerItemCount(PlayerItemType.coins), game.Data.GetPlayerItemCount(PlayerItemType.wild)));
        // A negative count becomes 0 and a number too large becomes int.MaxValue. The reward_index
        // must still be -1, so negatives can't simply be cut off everywhere.
        Assert.Equal((0u, int.MaxValue, -1), (game.Data.GetPlayerMsgCount(), game.Data.GetPlayerLose(), game.Data.GetPlayerSlotInfo().reward_index));
    }

    [Fact]
    public void A_wiped_player_starts_anew_but_keeps_the_settings_and_what_he_is_paying_for()
    {
        var bank = StoreSettings.ProductId("piggybank");
        Run(data =>
        {
            data.SetPlayerWin(50);
            data.PlayerPiggiBankInfo().coins = 700;
            // Written after the coins are set, since the order has to remember the 700 that the
            // wipe then takes from the piggy bank.
            data.WriteOrder(bank);
            data.SetPlayerPlayLoc(3);
            data.SetMusicEnable(false);
            data.SetLocalNotificationEnable(false);
            data.Wipe();
            data.SaveSettings();
        });

        using var game = DataGame.Loaded(folder);
        // The start count of 1 shows that the next run is the wiped player's first.
        Assert.Equal((0, 0, 1), (game.Data.GetPlayerWin(), game.Data.GetPlayerLoc(), game.Data.GetApplicationStartCount()));
        Assert.False(game.Data.IsMusicEnable() || game.Data.IsLocalNotificationEnable());
        Assert.Equal(700, game.Data.GetOrderGoods(bank, "1", int.MaxValue).Items[PlayerItemType.coins]);
    }

    [Fact]
    public void What_a_level_has_gathered_for_the_quests_ends_with_the_program()
    {
        Run(data =>
        {
            data.SetPlayerWin(30);
            data.SetDailyQuest();
            // The 2 is the quest's saved progress; the 5 below belongs to the level being played
            // and must be gone after a restart, without being added to the 2.
            data.SetDailyQuestCurrentCount(1, 2);
            dailyQuestMgr.SetDailyQuest(data.GetDailyQuestDescription(1), 5);
            Assert.Equal(5, data.GetDailyNotCompleteCount(1));
        });

        using var game = DataGame.Loaded(folder);
        Assert.Equal((2, 0), (game.Data.GetDailyQuestCurrentCount(1), game.Data.GetDailyNotCompleteCount(1)));
    }

    [Fact]
    public void A_session_outlives_a_pause_of_five_minutes()
    {
        using var game = DataGame.Loaded(folder);
        game.Data.StartLoadExternalData();
        game.Data.SaveExternalLocalData();

        App.Clock.Sleep(TimeSpan.FromSeconds(300));
        game.Data.PrepareSessionAfterPause();
        Assert.Equal(1u, game.Data.GetSessionInfo().number);
        // The pause is counted from the save and not from the last check: 300 + 1 seconds are over
        // the limit, though only one second has passed since the call above.
        App.Clock.Sleep(TimeSpan.FromSeconds(1));
        game.Data.PrepareSessionAfterPause();
        Assert.Equal(2u, game.Data.GetSessionInfo().number);

        game.Frames(120);
        App.Clock.Sleep(TimeSpan.FromHours(9)); // with the game open
        game.Frame();
        game.Data.SaveExternalLocalData();
        // A long gap starts a new session even without a pause, and the nine hours may not count
        // as time played in it.
        Assert.Equal((3u, 0), (game.Data.GetSessionInfo().number, game.Data.GetSessionInfo().time_total));
    }

    [Fact]
    public void The_last_five_levels_can_be_played_again()
    {
        using var game = DataGame.Loaded(folder);
        for (var level = 1; level <= 6; level++)
        {
            // 86400 seconds are one day after the start of Unix time, printed below as 02/01/1970
            // with the day first.
            game.Data.SaveUserAct(new WrapUserAction { level = $"gl_000{level}", date_time = 86400 });
            game.Until(EventMsgType.LocalSaveComplete);
        }

        var infos = new List<string>();
        for (var slot = 1; slot <= 6; slot++)
        {
            // The answer comes through the callback some frames later. Waiting for it before the
            // next request keeps the list in the order of the slots.
            game.Data.GetUserActInfo(slot, infos.Add);
            while (infos.Count < slot) game.Frame();
        }
        // The slots are used in a circle: the sixth level takes slot 1 from the first, slot 2
        // still has the second, and there is no sixth slot.
        Assert.Equal(["[02/01/1970 00:00:00]: [gl_0006]", "[02/01/1970 00:00:00]: [gl_0002]", "[none]"], [infos[0], infos[1], infos[5]]);
    }

    /// <summary>
    /// An id may name a subfolder, but one that climbs out with ".." or starts at the root gives
    /// null instead of a path.
    /// </summary>
    [Theory]
    [InlineData("gl_0001", true)]
    [InlineData("Test/try", true)]
    [InlineData("../Tables/Const", false)]
    [InlineData("/etc/passwd", false)]
    public void A_level_is_written_among_the_levels_or_not_at_all(string id, bool allowed) =>
        Assert.Equal(allowed, DataMgr.GetLevelLocalPath(id) is not null);

    /// <summary>It was written by the first version, with one record in each table and another value in each field.</summary>
    [Fact]
    public void A_save_of_the_first_version_opens_with_everything_in_it()
    {
        using (var file = File.Create($"{folder}/player.data")) GetType().Assembly.GetManifestResourceStream("FirstVersion.data")?.CopyTo(file);
        var saved = new LocalSaveData();
        saved.FromJson(File.ReadAllText($"{folder}/player.data"));

        using var game = DataGame.Loaded(folder);

        // Compares key and value together, so a changed value counts as lost just like a missing
        // key. The same key may therefore appear twice below, as s does.
        var lost = Values(saved.Open()).Except(Values(game.Data.GetCurrentWrapData().ToJson()));
        Assert.Equal("obt ftsop naofts ds fds lc sar ncc1 ncc2 ncc3 s s", string.Join(' ', lost.Select(static value => value.Split('"')[1]))); // these last for one run
        Assert.Empty(game.Errors);

        static IEnumerable<string> Values(string json) => KeyWithValue().Matches(json).Select(static match => match.Value);
    }

    [Fact]
    public void Values_missing_in_a_text_stay_as_they_are()
    {
        var settings = new SettingsData();
        // Only "me" is in the text: the music goes off, and the sound keeps its default.
        settings.FromJson("""{"me":0}""");
        Assert.Equal((true, false), (settings.soundEnable, settings.musicEnable));
    }

    [Fact]
    public void Data_added_by_a_later_version_survives_a_run_of_this_one()
    {
        // Escaped quotes, half of a surrogate pair, a null and a space inside: the unknown part
        // has to come back character for character, not merely with the same meaning.
        const string record = "\"new\":[{\"a \\\"b\\\"\":\"\\ud83d\"}, null]", table = "\"zz\":{\"x\": []}";
        using var game = DataGame.Loaded(folder);
        game.Data.SetPlayerWin(7);
        var later = new WrapData();
        // The record goes in front of a known key. For the table the closing brace is cut off and
        // put back after it.
        later.FromJson(game.Data.GetCurrentWrapData().ToJson().Replace("\"ac\":", $"{record},\"ac\":")[..^1] + $",{table}}}");

        game.Data.SetCurrentWrapData(later);

        var saved = game.Data.GetCurrentWrapData().ToJson();
        Assert.Contains(record, saved);
        Assert.EndsWith($",{table}}}", saved);
        new WrapData().FromJson(saved);
        // Unknown data belongs to the player too and must go when his data is cleared.
        game.Data.ClearPlayerData();
        Assert.DoesNotContain("new", game.Data.GetCurrentWrapData().ToJson());
    }

    [Fact]
    public void Every_table_of_a_save_is_read_and_written_again()
    {
        // Found by reflection, so a new table is covered without a change here. One that Put or
        // Take leaves out comes back without its row, and the failure shows its name.
        var tables = typeof(WrapData).GetFields().Where(static table => table.FieldType.IsArray && table.Name != nameof(WrapData.pdi)).ToArray(); // discounts last for one run
        var (save, records) = (new WrapData(), new PlayerTables());
        foreach (var table in tables)
        {
            var kind = table.FieldType.GetElementType()!;
            var rows = Array.CreateInstance(kind, 1);
            rows.SetValue(Activator.CreateInstance(kind), 0);
            table.SetValue(save, rows);
        }

        PlayerSnapshot.Put(records, save);

        var saved = PlayerSnapshot.Take(records);
        Assert.Empty(tables.Where(table => table.GetValue(saved) is not Array { Length: 1 }).Select(static table => table.Name));
    }

    /// <summary>
    /// Finds keys with a text or a plain number; lists, nested records and negative numbers don't
    /// match as values.
    /// </summary>
    [GeneratedRegex("""
        "\w+":("[^"]*"|[\d.]+)
        """)]
    private static partial Regex KeyWithValue();

    /// <summary>Players have files with these keys: renaming a field would lose what lies under it.</summary>
    [Theory]
    [InlineData(typeof(WrapData), "v pi pli ps pp ppp pg pdq ai ct lt psi pci pcr pfc pbi pdi si sii ti di pads tle lc pns ppb po2 po2v po3 po3v po4 po4v po ptd tl ts")]
    [InlineData(typeof(PlayerGeneralInfo), "ac ast apt dbd dbct dbsct dbcc dbscc dbc cli clc cl ei ec wll ruv rusc rud ftj pn cs fcs das d2dti lmid lec fbl xbt nct nsct nrct t6t lat pxbt apv tg oe ost obt fso ssi ssc ssso sssc sli sbi lcs lnn pbt pl xt xxt scdt ctp ftps clds codl ccc sbt sba pcdc op ftsop ona ic naofts ds fds lc fttd sar dct qa pai pac")]
    [InlineData(typeof(PlayerLevelCounter), "nscb1e0 nscb2e0 nscb1e1 nscb2e1 cb1e0 nb1ce0 cb2e0 nb2ce0 cb1e1 ncb1e1 cb2e1 ncb2e1")]
    [InlineData(typeof(PlayerStatisticInfo), "st sid gf rs crid cmc chsc chgc gtp gtt sn bw bu be te")]
    [InlineData(typeof(PlayerDailyQuestInfo), "ts tdq1 tdq2 tdq3 sdq1 sdq2 sdq3 dqt1 dqt2 dqt3 dqd1 dqd2 dqd3 dqr1 dqr2 dqr3 dqc1 dqc2 dqc3 dqcc1 dqcc2 dqcc3 dqocc1 dqocc2 dqocc3 ndq1 ndq2 ndq3 dqcc dqtcc dqctc1 dqctc2 dqctc3 tc1 tc2 tc3 dqocc dqrg1 dqrg2 dqrg3 dqi1 dqi2 dqi3 ncc1 ncc2 ncc3 fqd1 fqd2 fqd3 sqd1 sqd2 sqd3")]
    [InlineData(typeof(SettingsData), "se me ve fs eng ne sl or gc idfa gcc lel lee le xs ems em")]
    public void Saved_keys_never_change(Type record, string keys)
    {
        // GetFields promises no order, while the metadata token follows the declaration. The list
        // thus fixes names and order, and a new field has to be added to it in its place.
        var fields = record.GetFields(BindingFlags.Public | BindingFlags.Instance).OrderBy(field => field.MetadataToken);
        Assert.Equal(keys, string.Join(' ', fields.Select(field => field.Name)));
    }
}

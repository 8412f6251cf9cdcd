/// <summary>What is told of a game, as the sending side gets it.</summary>
public sealed class AnalyticTests : IDisposable
{
    /// <summary>
    /// Field initializers run from top to bottom and before the constructor, so the game stands
    /// before analyticMgr is read on the next line.
    /// </summary>
    readonly DataGame game = new();
    readonly AnalyticMgr analytics = analyticMgr;
    readonly AnalyticProcessing processing;
    readonly EcsSystems systems;
    /// <summary>
    /// Filled by the handlers on Told. What the constructor brings about lands here too, so a test
    /// clears the list before the part it wants to measure.
    /// </summary>
    readonly List<SenderAnalyticComponent> told = [];

    public AnalyticTests()
    {
        processing = new(game.World);
        // Subscribed before Initialize, so that nothing told during the start is lost.
        processing.Told += told.Add;
        systems = new EcsSystems(game.World).Add(processing);
        systems.Initialize();
        // Leaves each test with a player who has agreed; without consent the processing tells
        // nothing.
        Agree();
    }

    /// <summary>
    /// The systems go first, since they were built on the game's world.
    /// </summary>
    public void Dispose()
    {
        systems.Dispose(); // it may still be writing
        game.Dispose();
    }

    void Agree()
    {
        game.Send(EventMsgType.GDPRConfirm);
        game.Frames(2);
        systems.Run();
    }

    /// <summary>
    /// Clears the list, lets act raise its events, then applies the world and runs the systems
    /// once. The values of all events of the wanted type come back in one flat array, one event
    /// after the other, so a second event shows up as further values.
    /// </summary>
    object?[] Told(AnalyticEventType type, Action<AnalyticMgr> act)
    {
        told.Clear();
        act(analytics);
        game.World.Apply();
        systems.Run();
        // Values are sorted by parameter key, not by the order in which the sender added them.
        // Expected arrays must follow the order of the keys.
        return told.Where(e => e.type == type).SelectMany(static e => e.param.OrderBy(static p => p.Key).Select(static p => p.Value)).ToArray();
    }

    [Fact]
    public void An_event_is_told_once_in_the_order_of_play_and_then_forgotten()
    {
        told.Clear();
        analytics.D2DLevelUp(4);
        analytics.D2DLevelUp(5);
        game.World.Apply();
        systems.Run();
        // The second run must add nothing: an event told twice would make the list longer than the
        // two levels 4 and 5.
        systems.Run();
        Assert.Equal([4, 5], told.Select(static e => e.param[AnalyticParam.item_value]));
        Assert.True(game.World.Filter<SenderAnalyticComponent>().IsEmpty);
    }

    /// <summary>
    /// The lengths 3, 4 and 5 arrive joined as 345, and the fourth argument, 4, comes only after 9
    /// because of the sorting by key. The 0 before 19 is the moons. The 17 is carried here, yet the
    /// line written for the service further down leaves it out.
    /// </summary>
    [Fact]
    public void A_lost_level_says_so_and_brings_no_moons() => Assert.Equal(
        [1, 2, 3, 5, 345, "lose", 7, 8, 9, 4, 10, 11, 12, 13, 14, 15, 16, 17, 18, 0, 19],
        Told(AnalyticEventType.levelend, static a => a.LevelLose(1, 2, 3, 4, 5, [3, 4, 5], 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19)));

    /// <summary>
    /// Six places follow the 345, for lengths 3 to 8. Length 3 puts the 9 into the first, length 8
    /// into the sixth, and length 2 leaves all six at 0.
    /// </summary>
    [Theory]
    [InlineData(8, 0, 0, 0, 0, 0, 9)]
    [InlineData(3, 9, 0, 0, 0, 0, 0)]
    [InlineData(2, 0, 0, 0, 0, 0, 0)]
    public void A_combo_counts_for_its_own_length_only(int length, params int[] steps) => Assert.Equal(
        [1, 1, 1, 20, 345, .. steps], Told(AnalyticEventType.combo_fu, a => a.D2DComboFU(1, 1, 1, 20, 345, length, 9)));

    [Fact]
    public void Coins_without_a_purchase_name_none_and_no_coins_are_not_told()
    {
        Assert.Equal([1, 2, 3, 0, 1, "Gift", "FreeCoins", "none", 5, 105],
            Told(AnalyticEventType.d2d_coins_get, static a =>
            {
                // Zero coins, so this call must leave no event; the values of the second call
                // alone make up the expected array.
                a.D2DCoinsGet(1, 2, 3, 0, 1, "Gift", "FreeCoins", "", 0, 100);
                a.D2DCoinsGet(1, 2, 3, 0, 1, "Gift", "FreeCoins", "", 5, 105);
            }));
    }

    /// <summary>
    /// The lengths are joined as text and then read as an int: 1 and 2 give 12, -1 and 2 give -12.
    /// Text that can't be read gives 0, and so does 12345678999, which is beyond int.MaxValue
    /// (2147483647).
    /// </summary>
    [Theory]
    [InlineData(12, 1, 2)]
    [InlineData(0, 1, -2)] // "1-2" is no number
    [InlineData(-12, -1, 2)]
    [InlineData(0, 1234, 5678, 999)]
    public void Combo_lengths_are_written_as_one_number(int joined, params int[] lengths) => Assert.Equal(joined, AnalyticMgr.GetUldaInt(lengths));

    [Fact]
    public void A_stay_is_told_in_whole_seconds_when_the_next_begins() => Assert.Equal(["Lobby", 1],
        Told(AnalyticEventType.d2d_time_spent, _ =>
        {
            // This processing isn't among the systems of the constructor, so the test runs it by
            // hand after each frame.
            var places = new LocationProcessing(game.World);
            var locations = locMgr;
            locations.StartAnalyticTimer(AnalyticTimerType.Lobby);
            for (var frame = 0; frame < 110; frame++)
            {
                game.Frame();
                places.Run();
            }
            // Starting the next timer ends the stay in the lobby, and the run after it hands the
            // event over. The stay that begins here isn't told, as nothing follows it.
            locations.StartAnalyticTimer(AnalyticTimerType.Levels);
            places.Run();
        })[2..]);

    /// <summary>
    /// A step is told only when it is higher than the highest so far: 1 passes, the second 1 and
    /// the 0 don't, 7 passes, 5 doesn't, 32 does. The highest is kept in the player's data.
    /// </summary>
    [Fact]
    public void A_new_player_is_followed_step_by_step_and_only_forwards()
    {
        Assert.Equal([1, 7, 32], Told(AnalyticEventType.tutorial, static a =>
        {
            foreach (var step in (int[])[1, 1, 0, 7, 5, 32]) a.Tutorial(step);
        }));
        Assert.Equal(32, game.Data.GetD2DTutorialId());
    }

    /// <summary>
    /// Were 45 kept as the highest step, the 2 after it would look like a step backwards and be
    /// swallowed. A refused id must therefore leave the stored step alone and only log an error.
    /// </summary>
    [Fact]
    public void A_step_that_does_not_exist_never_silences_the_real_ones()
    {
        Assert.Equal([2], Told(AnalyticEventType.tutorial, static a =>
        {
            a.Tutorial(45);
            a.Tutorial(2);
        }));
        Assert.Contains("Analytic: Tutorial id 45 wrong id", game.Errors);
    }

    [Fact]
    public void Nothing_is_told_of_a_player_who_has_not_agreed_yet_and_agreeing_twice_starts_the_services_once()
    {
        // A second processing on the same world, still without consent. The first one writes to
        // the same list, but its systems aren't run here, so it adds nothing.
        var newcomer = new AnalyticProcessing(game.World);
        told.Clear();
        newcomer.Told += told.Add;
        newcomer.Initialize(game.World);
        foreach (var level in (int[])[1, 2, 3])
        {
            analytics.D2DLevelUp(level);
            game.World.Apply();
            // Level 1 meets a processing without consent and is dropped, not kept for later. Level
            // 2 comes after the first consent, behind init; level 3 comes after the second
            // consent, which brings no second init.
            newcomer.Run();
            game.Send(EventMsgType.GDPRConfirm);
            game.Frames(2);
        }
        // The third consent came after the last run in the loop, so this run would show an init
        // that it caused.
        newcomer.Run();
        Assert.Equal([AnalyticEventType.init, AnalyticEventType.d2d_levelup, AnalyticEventType.d2d_levelup], told.Select(static e => e.type));
    }

    [Fact]
    public void What_leaves_the_game_has_the_names_and_the_order_that_the_services_know()
    {
        analytics.LevelLose(1, 2, 3, 4, 5, [3, 4, 5], 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19);
        analytics.SessionStart(3, 4, uint.MaxValue);
        // One call writes two lines: step -1 goes out ahead of step 1.
        analytics.Tutorial(1);
        analytics.AFSessionDuration(61);
        // 7.999 is written as "8.00", rounded to two decimals, and neither "secret" may appear in
        // the line.
        analytics.InAppPurchase(7.999, "EUR", "pack1", "", "secret", "secret", true);
        // A double can't hold 2.01 exactly, so the price in millionths has to be rounded to reach
        // 2010000; cutting it off would give 2009999.
        analytics.GSPAddPurchase("pack1", 2.01, "2,01", "EUR", "", "", "");
        analytics.D2DOffer4(1, 2, 3, "Open", "new", 5, 1.5);
        game.World.Apply();
        systems.Run();
        // Lines may still be on their way to the disk after the run, so the processing ends before
        // the file is read.
        processing.Destroy();

        // Compares each line from its receiver onwards and drops what stands before it. The names
        // must match to the letter, even the space at the end of "Location " in Start_session.
        var lines = File.ReadAllLines(Path.Combine(App.Files.Save, "statistics.jsonl")).Select(static line => line[line.IndexOf("to\"", StringComparison.Ordinal)..]);
        Assert.Equal(
        [
            """to":"dev2dev","event":"Level_End","values":{"Location":1,"Placement":2,"Level_id":3,"Request_extra":5,"Combo_combination":345,"Result":"lose","Used_WildCard":7,"Used_Undo":8,"Used_Extra_Cards":9,"xBet":4,"Coins_Rewarded":10,"Coins_balance":11,"Stars_get":12,"Stars_balance":13,"Chips_get":14,"Chips_balance":15,"Cards":16,"Cards_to_extra":18,"Moons":0,"Buff_Activated":19}}""",
            """to":"dev2dev","event":"Start_session","values":{"Location ":3,"Placement":4,"Number":4294967295}}""",
            """to":"dev2dev","event":"tutorial","values":{"step":-1}}""",
            """to":"dev2dev","event":"tutorial","values":{"step":1}}""",
            """to":"appsflyer","event":"af_session_duration_2m","values":{}}""",
            """to":"appsflyer","event":"af_purchase","values":{"af_content_id":"pack1","af_content_type":"purchase","af_revenue":"8.00","af_currency":"EUR"}}""",
            """to":"gsp","event":"purchase","values":{"productId":"pack1","type":"inapp","title":"","description":"pack1","price":"2,01","price_amount_micros":"2010000","price_currency_code":"EUR","data":"0 characters","signature":"0 characters"}}""",
            """to":"dev2dev","event":"Limited Offer","values":{"Location":1,"Placement":2,"Coins_balance":3,"Action":"Open","User_type":"new","Variant":5,"Usd":1.5}}""",
        ], lines);
    }

    [Fact]
    public void Old_statistics_give_way_to_new_ones()
    {
        var path = Path.Combine(App.Files.Save, "old.jsonl");
        // 99 characters and a line end of one byte make 100 bytes, so the file starts out
        // practically full.
        File.WriteAllLines(path, Enumerable.Repeat(new string('x', 99), StatisticsFile.Most / 100));
        using (var file = new StatisticsFile(path)) file.Add("dev2dev", "newest", []);
        // the game doesn't wait long for a slow disk, but what it has begun to write comes to its end
        Assert.True(SpinWait.SpinUntil(() => File.ReadLines(path).Last().Contains("newest"), TimeSpan.FromSeconds(30)));
        var lines = File.ReadAllLines(path);
        // Making room must keep at least half of the allowed size, not empty the file.
        Assert.InRange(new FileInfo(path).Length, StatisticsFile.Most / 2, StatisticsFile.Most);
        // Old lines may go only as a whole: a cut within a line would leave a first line shorter
        // than 99.
        Assert.All(lines[..^1], static line => Assert.Equal(99, line.Length));
    }
}

/// <summary>What is told of a game, as the sending side gets it.</summary>
public sealed class AnalyticTest : IDisposable
{
    readonly DataGame game = new();
    /// <summary>
    /// Field initialisers run from top to bottom, so the global is read only after the game above
    /// has been created.
    /// </summary>
    readonly AnalyticMgr analytics = analyticMgr;
    readonly AnalyticProcessing processing;
    readonly EcsSystems systems;
    readonly List<SenderAnalyticComponent> told = [];

    /// <summary>
    /// Agreement comes last because the processing must be listening by then; without it the tests
    /// would be told nothing.
    /// </summary>
    public AnalyticTest()
    {
        processing = new(game.World);
        systems = new EcsSystems(game.World).Add(processing);
        systems.Initialize();
        Agree();
    }

    public void Dispose() => game.Dispose();

    void Agree()
    {
        game.Send(EventMsgType.GDPRConfirm);
        game.Frames(2);
        systems.Run();
    }

    /// <summary>
    /// Collects the values of one event type, sorted by parameter key. Expected lists therefore
    /// follow the order of the keys, not that of the arguments.
    /// </summary>
    object?[] Told(AnalyticEventType type, Action<AnalyticMgr> act)
    {
        told.Clear();
        processing.AddSender(type, told.Add);
        act(analytics);
        // New events have to be applied to the world before the systems run, or this run would
        // miss them.
        game.World.Apply();
        systems.Run();
        return told.SelectMany(static e => e.param.OrderBy(static p => p.Key).Select(static p => p.Value)).ToArray();
    }

    [Fact]
    public void An_event_is_told_once_in_the_order_of_play_and_then_forgotten()
    {
        processing.AddSender(AnalyticEventType.d2d_levelup, told.Add);
        analytics.D2DLevelUp(4);
        analytics.WindowOpen("Options"); // nobody wants to know
        analytics.D2DLevelUp(5);
        game.World.Apply();
        systems.Run();
        // A second run would tell the same events again if the first had left them in the world.
        systems.Run();
        Assert.Equal([4, 5], told.Select(static e => e.param[AnalyticParam.item_value]));
        Assert.True(game.World.Filter<SenderAnalyticComponent>().IsEmpty);
    }

    /// <summary>
    /// The combo lengths 3, 4 and 5 arrive joined as 345, and the 0 before the final 19 matches no
    /// argument: it is the moons.
    /// </summary>
    [Fact]
    public void A_lost_level_says_so_and_brings_no_moons() => Assert.Equal(
        [1, 2, 3, 5, 345, "lose", 7, 8, 9, 4, 10, 11, 12, 13, 14, 15, 16, 17, 18, 0, 19],
        Told(AnalyticEventType.levelend, static a => a.LevelLose(1, 2, 3, 4, 5, [3, 4, 5], 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19)));

    /// <summary>
    /// The 9 lands in the first of six places for length 3 and in the last for length 8. Length 2
    /// has no place, so all stay 0.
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
                // An amount of 0 is dropped even though a total of 100 is given; only the second
                // call is told, with its empty purchase as "none".
                a.D2DCoinsGet(1, 2, 3, 0, 1, "Gift", "FreeCoins", "", 0, 100);
                a.D2DCoinsGet(1, 2, 3, 0, 1, "Gift", "FreeCoins", "", 5, 105);
            }));
    }

    /// <summary>
    /// The digits are strung together and read as an int: -1 and 2 give -12. The last case would be
    /// 12345678999, beyond the range of int, and gives 0.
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
            var places = new LocationProcessing(game.World);
            var locations = locMgr;
            locations.StartAnalyticTimer(AnalyticTimerType.Lobby);
            for (var frame = 0; frame < 110; frame++)
            {
                game.Frame();
                places.Run();
            }
            locations.StartAnalyticTimer(AnalyticTimerType.Levels);
            // The change of place is handled here, because the systems run by Told don't include
            // this processing.
            places.Run();
        })[2..]);

    [Fact]
    public void A_new_player_is_followed_step_by_step_and_only_forwards()
    {
        Assert.Equal([1, 7, 32], Told(AnalyticEventType.tutorial, static a =>
        {
            // A step counts only if it is higher than the last one told: the second 1, the 0 and
            // the 5 are dropped, while the jump from 1 to 7 is fine.
            foreach (var step in (int[])[1, 1, 0, 7, 5, 32]) a.Tutorial(step);
        }));
        Assert.Equal(32, game.Data.GetD2DTutorialId());
    }

    [Fact]
    public void A_step_that_does_not_exist_never_silences_the_real_ones()
    {
        Assert.Equal([2], Told(AnalyticEventType.tutorial, static a =>
        {
            // If 45 were remembered as reached, the 2 after it would count as a step back and be
            // lost.
            a.Tutorial(45);
            a.Tutorial(2);
        }));
        Assert.Contains("Analytic: Tutorial id 45 wrong id", game.Errors);
    }

    [Fact]
    public void Nothing_is_told_of_a_player_who_has_not_agreed_yet_and_agreeing_twice_starts_the_services_once()
    {
        // A second processing on the same world, which hasn't seen the agreement given in the
        // constructor.
        var newcomer = new AnalyticProcessing(game.World);
        newcomer.AddSender(AnalyticEventType.init, told.Add);
        newcomer.AddSender(AnalyticEventType.d2d_levelup, told.Add);
        newcomer.Initialize(game.World);
        foreach (var level in (int[])[1, 2, 3])
        {
            // Level 1 comes before the agreement and is lost, not kept for later. Levels 2 and 3
            // are told, and the repeated agreements add no second init.
            analytics.D2DLevelUp(level);
            game.World.Apply();
            newcomer.Run();
            game.Send(EventMsgType.GDPRConfirm);
            game.Frames(2);
        }
        newcomer.Run();
        Assert.Equal([AnalyticEventType.init, AnalyticEventType.d2d_levelup, AnalyticEventType.d2d_levelup], told.Select(static e => e.type));
    }
}

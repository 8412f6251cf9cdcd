/// <summary>
/// Checks everything in the game that waits for a time: daily bonus, free coins, piggy bank,
/// talisman, offers, events and server answers. Two ways of changing the clock carry the tests:
/// Sleep lets time really pass, while MoveWall only turns the clock that the player can set. Gifts
/// should follow the first and not be won or lost by the second. Saving followed by
/// PrepareSessionAfterPause, or by a new game from Again, plays the return of the player.
/// </summary>
[Collection("managers")]
public sealed class ClockTests : IDisposable
{
    /// <summary>
    /// Not readonly, since a restart puts the game from Again in its place. Data reads the field
    /// each time and so follows it, and Dispose ends the last game.
    /// </summary>
    DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    public ClockTests() => Data.SetApplicationFistStartTime();

    public void Dispose() => game.Dispose();

    static void Sleep(double days) => App.Clock.Sleep(TimeSpan.FromDays(days));

    /// <summary>Gives the day of the calendar.</summary>
    int TakeBonus()
    {
        var (day, goods) = Data.TakeDailyBonus();
        Assert.NotEmpty(goods);
        // The goods must also have reached the player, who may have owned some before, hence at
        // least the amount and not exactly it.
        Assert.All(goods, item => Assert.True(item.Value > 0 && Data.GetPlayerItemCount(item.Key) >= item.Value));
        return day;
    }

    [Fact]
    public void Each_day_of_the_month_brings_its_bonus_and_then_the_calendar_begins_anew()
    {
        Assert.False(Data.IsDailyBonus()); // not on the very first day

        for (var day = 1; day <= 30; day++)
        {
            Sleep(1);
            Assert.True(Data.IsDailyBonus());
            // The calendar has 28 days: day 28 gives 28, day 29 gives 1 and day 30 gives 2.
            Assert.Equal((day - 1) % 28 + 1, TakeBonus());
            Assert.False(Data.IsDailyBonus());
        }
    }

    [Fact]
    public void A_piggy_bank_never_begins_anew_while_its_end_can_t_be_written_down()
    {
        Data.SetPlayerWin(60);
        // Unix seconds in a signed 32-bit number end on 19 January 2038 at 03:14:07 UTC, so the 48
        // hours that follow cross that limit.
        App.Clock.MoveWall(new DateTime(2038, 1, 18, 23, 0, 0) - App.Clock.Now);
        var began = 0;
        for (var hour = 0; hour < 48; hour++)
        {
            // The 7 is a mark: a bank that begins anew loses it, and one that goes on keeps it.
            // One beginning is allowed for the 48 calls, but a bank whose end is already past when
            // written would begin again each hour.
            Data.PlayerPiggiBankInfo().coins = 7;
            Data.InitPlayerPiggiBank();
            if (Data.GetPlayerPiggiBankCoins() != 7) began++;
            Sleep(1 / 24d);
        }
        Assert.InRange(began, 0, 1);
    }

    [Fact]
    public void A_gift_with_an_item_but_no_amount_is_reported_and_not_guessed()
    {
        // The text is read in pairs of item and amount. The last item has no partner, and then
        // even the complete pair of coins and 300 is not given.
        DailyBonusBook.ReadReward("coins,300,wild", "no amount", out var types, out _);
        Assert.Empty(types);
        Assert.Contains(game.Errors, static line => line.Contains("no amount"));
    }

    /// <summary>
    /// Nine days are taken and one is missed. With forgiving the calendar goes on at 10; without
    /// it, it falls back to day 8, where the second week begins.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(0, 8)] // back to the first day of the week
    public void A_missed_day_counts_only_when_the_server_says_so(int forgiving, int day)
    {
        PVServerManager.Instance.Cashed_converted_properties[PVServerPropertyType.dailyrewards_logic_] = forgiving;
        for (var taken = 1; taken <= 9; taken++)
        {
            Sleep(1);
            TakeBonus();
        }

        Sleep(2);

        Assert.Equal(day, TakeBonus());
    }

    [Fact]
    public void Setting_the_clock_forward_brings_no_bonus()
    {
        for (var day = 0; day < 3; day++)
        {
            Sleep(1);
            TakeBonus();
        }

        App.Clock.MoveWall(TimeSpan.FromDays(1));
        TakeBonus(); // compared with the bonus before the last, so the first turn of the clock still works
        App.Clock.MoveWall(TimeSpan.FromDays(1));
        Assert.False(Data.IsDailyBonus());

        // A day that really passes makes the bonus due again, so turning the clock locks nobody
        // out.
        Sleep(1);
        Assert.True(Data.IsDailyBonus());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // within the program it has the device's clock
    public void A_clock_that_was_years_ahead_keeps_no_gift_back(bool hasServer)
    {
        Data.StartLoadExternalData();
        App.Clock.MoveWall(TimeSpan.FromDays(1000));
        game.Frame();
        HearServer();
        // From here each gift notes a time that lies about 1000 days ahead of the right one.
        Data.SetPlayerWin(20);
        Data.SetTimeToFreeCoins();
        Data.InitPlayerPiggiBank();
        // Called for what it notes and not for its result: CheckIsNewDay goes by the midnight that
        // was last asked for here.
        Data.SecondsToMidnight(Data.GetCurrentUnixTime());
        TakeBonus();
        Data.SaveExternalLocalData();

        App.Clock.MoveWall(TimeSpan.FromDays(-1000));
        Data.PrepareSessionAfterPause();
        HearServer();

        // After the correction a wait may be no longer than its full length: an hour for the coins
        // and 7200 minutes, five days, for the bank. Uncorrected times would leave about 1000
        // days.
        Assert.InRange(Data.GetTimeToFreeCoins(), 1, 60 * 60);
        Assert.InRange(Data.GetPlayerPiggiBankEndDeltaTime(), 1, 7200 * 60);
        Assert.False(Data.IsDailyBonus());
        for (var day = 1; day <= 3; day++)
        {
            Sleep(1);
            Assert.True(Data.IsDailyBonus() && Data.CheckIsNewDay(), $"day {day}");
            TakeBonus();
        }

        void HearServer()
        {
            // The server's time is taken from the same clock, so it is as far off as the device's.
            if (hasServer) Data.SetServerTime((uint)Data.GetCurrentUnixTime());
        }
    }

    [Theory]
    [InlineData(-2000)]
    [InlineData(-20000)] // some clocks begin in 1970
    public void A_clock_that_was_wrong_for_one_start_takes_nothing_away(int days)
    {
        Data.StartLoadExternalData();
        Sleep(1);
        TakeBonus();
        Data.SetPlayerWin(20);
        Data.InitPlayerPiggiBank();
        Data.AddPlayerPiggiBankCoins();
        var (coins, left) = (Data.GetPlayerPiggiBankCoins(), Data.GetPlayerPiggiBankEndDeltaTime());
        Data.SaveExternalLocalData();

        // The clock is wrong for one start and right for the next, and the state is saved after
        // both, so a wrong time could also do harm by being stored.
        foreach (var turn in new[] { days, -days })
        {
            App.Clock.MoveWall(TimeSpan.FromDays(turn));
            Data.PrepareSessionAfterPause();
            Data.InitPlayerPiggiBank();
            Assert.Equal(coins, Data.GetPlayerPiggiBankCoins());
            // Only the moments that the test itself needs may be missing, for which a minute is
            // allowed.
            Assert.InRange(Data.GetPlayerPiggiBankEndDeltaTime(), left - 60, left);
            Assert.False(Data.IsDailyBonus());
            Data.SaveExternalLocalData();
        }
        Sleep(1);
        Assert.True(Data.IsDailyBonus());
        Assert.InRange(Data.GetPlayerPiggiBankEndDeltaTime(), 1, left - 86400);
    }

    [Fact]
    public void After_a_clock_is_right_again_a_holiday_is_only_a_holiday()
    {
        Data.StartLoadExternalData();
        App.Clock.MoveWall(TimeSpan.FromDays(3));
        game.Frame();
        TakeBonus();
        Data.SetTimeToFreeCoins();
        Data.SaveExternalLocalData();
        App.Clock.MoveWall(TimeSpan.FromDays(-3));
        Data.PrepareSessionAfterPause();
        Data.SaveExternalLocalData();

        // These four days must count as time that passed. Taken for another turn of the clock,
        // they would leave both gifts held back.
        Sleep(4);
        Data.PrepareSessionAfterPause();

        Assert.True(Data.IsDailyBonus());
        Assert.Equal(0, Data.GetTimeToFreeCoins());
    }

    /// <summary>Each change of the clock would make every gift due that comes after a time.</summary>
    [Theory]
    [InlineData(3, false, 1)]
    [InlineData(.9, false, 1)]
    [InlineData(3, true, 2)] // nobody can tell how long a device was off, but a gift gained by that has to be waited for later
    public void Moving_the_clock_back_and_forth_fills_no_gift_again(double days, bool isRestarted, int most)
    {
        Data.StartLoadExternalData();
        // The event covers all the days that the clock is moved to, so a talisman that is refused
        // is refused for its time and not for the end of the event.
        Data.AddCSVTable("Tables/TLE1_Date", new CSVTLESchedule[] { new() { date_start = "26_01_01", date_stop = "30_01_01" } });
        Assert.True(Data.GetTLETime(TLEType.tle, out _, out _) > 0);
        Data.SetTLETalismanLevel(TLEType.tle, 1);
        // One real day makes the gifts due once. All that is given beyond that comes from the
        // clock.
        Sleep(1);

        var (sofa, talisman, evenings) = (0, 0, 0);
        for (var turn = 0; turn < 10; turn++)
        {
            Turn(days);
            if (Data.TakeFreeCoins() > 0) sofa++;
            if (Data.TakeTLETalisman(TLEType.tle) > 0) talisman++;
            if (Data.CheckIsNewDay()) evenings++;
            Data.SecondsToMidnight(Data.GetCurrentUnixTime());
            Turn(-days);
        }
        Assert.InRange(sofa, 1, most);
        Assert.InRange(talisman, 1, most);
        Assert.InRange(evenings, 0, most);

        Sleep(1);
        Assert.True(Data.TakeFreeCoins() > 0 && Data.TakeTLETalisman(TLEType.tle) > 0); // and nobody is locked out for setting it right

        void Turn(double by)
        {
            App.Clock.MoveWall(TimeSpan.FromDays(by));
            // Without its mark of the boot the session looks like one from before a restart, so
            // the time since then can't be measured.
            if (isRestarted && by > 0) Data.GetSessionInfo().boot = "";
            game.Frame();
        }
    }

    /// <summary>Less than a day each time, so that the calendar seems to go on as it should.</summary>
    [Fact]
    public void Setting_the_clock_to_the_next_evening_again_and_again_does_not_empty_the_calendar()
    {
        Data.StartLoadExternalData();
        Sleep(1);
        TakeBonus();
        // Ten turns of 20 hours add up to more than eight days on the calendar, though hardly any
        // time has passed.
        for (var turn = 0; turn < 10; turn++)
        {
            App.Clock.MoveWall(TimeSpan.FromHours(20));
            game.Frame();
            Assert.False(Data.IsDailyBonus());
        }
        Sleep(1);
        Assert.True(Data.IsDailyBonus());
    }

    /// <summary>A device that is switched off at night has often been on for longer this evening than yesterday.</summary>
    [Fact]
    public void Evenings_on_a_device_that_was_off_in_between_bring_all_their_gifts()
    {
        Data.StartLoadExternalData();
        Data.SetPlayerWin(20);
        for (var evening = 1; evening <= 4; evening++)
        {
            Data.SaveData();
            Data.SaveExternalLocalData();
            // The device has been on for one hour on the first evening and four on the last. Going
            // by that alone, only an hour would seem to lie between two evenings, and no gift
            // would be due.
            game = game.Again(DataGame.Start.AddDays(evening), on: TimeSpan.FromHours(evening));
            Data.StartLoadExternalData();

            Assert.True(Data.IsDailyBonus() && Data.CheckIsNewDay(), $"evening {evening}");
            Assert.Equal(evening, TakeBonus());
            Assert.True(Data.TakeFreeCoins() > 0);
            Data.SecondsToMidnight(Data.GetCurrentUnixTime());
        }
    }

    /// <summary>The start asks for the next piggy bank before play begins.</summary>
    [Fact]
    public void A_piggy_bank_outlives_a_start_with_a_dead_clock()
    {
        Data.StartLoadExternalData();
        Data.SetPlayerWin(20);
        Data.InitPlayerPiggiBank();
        Data.AddPlayerPiggiBankCoins();
        var coins = Data.GetPlayerPiggiBankCoins();

        foreach (var clock in new[] { new DateTime(2010, 1, 1), DataGame.Start.AddDays(1) })
        {
            Data.SaveData();
            Data.SaveExternalLocalData();
            game = game.Again(clock);
            // The saved session is not loaded yet at this point, and the bank must still not be
            // emptied on the word of a clock from 2010.
            Data.InitPlayerPiggiBank();
            Data.StartLoadExternalData();
            Assert.Equal(coins, Data.GetPlayerPiggiBankCoins());
        }
        Assert.True(Data.GetPlayerPiggiBankEndDeltaTime() > 0);
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(9)]
    [InlineData(0)]
    public void A_day_lasts_from_the_players_midnight_to_the_next(int hoursAhead)
    {
        App.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(hoursAhead), null, null);
        Data.SecondsToMidnight(Data.GetCurrentUnixTime()); // at ten in the morning
        // Thirteen steps lead from ten o'clock to 23:00, all on the same day. The next one reaches
        // midnight, which already belongs to the new day.
        for (var hour = 11; hour <= 23; hour++)
        {
            Sleep(1 / 24.0);
            Assert.False(Data.CheckIsNewDay(), $"{hour}:00");
        }
        Sleep(1 / 24.0);
        Assert.True(Data.CheckIsNewDay());
        Data.SecondsToMidnight(Data.GetCurrentUnixTime());
        Assert.False(Data.CheckIsNewDay());
    }

    /// <summary>
    /// In October the midnight is noted at 0:20 and is 24 hours and 40 minutes away, since one hour
    /// comes twice. Counted as 23:40 it would fall at 23:00 on the clock, and the check at 23:50
    /// would see a new day too early.
    /// </summary>
    [Theory]
    [InlineData(3, 27, 23)] // the night after it is an hour shorter
    [InlineData(10, 31, 0)] // and this one an hour longer
    public void Summer_time_moves_no_midnight(int month, int day, int hour)
    {
        App.Clock.Zone = Berlin.Zone;
        App.Clock.MoveWall(new DateTime(2027, month, day, hour, 20, 0) - App.Clock.Now);
        Data.SecondsToMidnight(Data.GetCurrentUnixTime());

        App.Clock.MoveWall(new DateTime(2027, month, day, 23, 50, 0) - App.Clock.Now);
        Assert.False(Data.CheckIsNewDay());
        App.Clock.MoveWall(TimeSpan.FromHours(10));
        Assert.True(Data.CheckIsNewDay());
    }

    [Theory]
    [InlineData(3, 28, 1)]
    [InlineData(10, 31, 2)]
    public void Summer_time_neither_ends_nor_prolongs_the_offer_of_half_an_hour(int month, int day, int hour)
    {
        App.Clock.Zone = Berlin.Zone;
        // In October 2:50 comes twice, so the clock is set to the unambiguous 1:50 and an hour
        // passes before the offer begins.
        App.Clock.MoveWall(new DateTime(2027, month, day, hour - 1, 50, 0) - App.Clock.Now);
        Data.StartLoadExternalData();
        Sleep(1 / 24.0);
        Data.InitOffer4AIMGUI(1, 1);
        // The offer must last after 20 minutes and be over after 40. In March it begins at 1:50
        // and the clock shows 3:10 at the first look, 80 minutes later by the dial. In October it
        // begins at 2:50 and the second look is at 2:30, which seems earlier than the start.
        foreach (var isRunning in new[] { true, false })
        {
            Sleep(20 / 1440.0);
            game.Frame();
            Assert.Equal(isRunning, Data.IsOffer4Exists());
        }
    }

    [Fact]
    public void An_answer_of_the_server_is_news_for_a_moment_and_good_for_five_minutes()
    {
        Assert.True(Data.IsQueryWaitTimeExpired("top"));
        Data.SetQueryTimeComplete("top");
        Data.CreateQueryResult(DataResult.gettop, true);
        game.Frames(30);
        Assert.True(Data.IsCallbackExists(DataResult.gettop));
        Assert.False(Data.IsCallbackExists(DataResult.get_contests) || Data.IsQueryWaitTimeExpired("top"));

        game.Frames(10);
        // One second more than the five minutes for which an answer is good.
        Sleep(301.0 / 86400);
        Assert.False(Data.IsCallbackExists(DataResult.gettop));
        Assert.True(Data.IsQueryWaitTimeExpired("top"));
    }

    [Fact]
    public void Free_coins_come_back_after_their_time_and_two_gifts_wait_one_after_the_other()
    {
        // Ten minutes for each gift, so the two calls add up to the 20 minutes expected below.
        PVServerManager.Instance.Cashed_converted_properties[PVServerPropertyType.gold_reward_] = 10;

        Data.SetTimeToFreeCoins();
        Data.SetTimeToFreeCoins();
        Assert.Equal(20 * 60, Data.GetTimeToFreeCoins());

        Sleep(.5);
        Assert.Equal(0, Data.GetTimeToFreeCoins());
    }

    /// <summary>
    /// The game starts at about ten in the morning of 5 January 2027: 14 hours remain until
    /// midnight, and 24 more if the event includes the 6th. An event that is over, not begun or
    /// without a readable date has no time left.
    /// </summary>
    [Theory]
    [InlineData("26_12_31", "27_01_05", 14 * 3600)] // the last day belongs to the event
    [InlineData("27_01_05", "27_01_06", 38 * 3600)]
    [InlineData("26_12_01", "27_01_04", 0)]
    [InlineData("27_01_06", "27_01_07", 0)]
    [InlineData("soon", "27_01_07", 0)]
    public void An_event_runs_from_midnight_to_midnight(string from, string to, int left)
    {
        Data.AddCSVTable("Tables/TLE1_Date", new[] { new CSVTLESchedule { date_start = from, date_stop = to } });
        Data.GetTLETime(TLEType.tle, out _, out _); // the first look begins the event

        Assert.InRange(Data.GetTLETime(TLEType.tle, out _, out _), left - 600, left); // a busy machine loads for many frames
    }
}

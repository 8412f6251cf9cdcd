/// <summary>The event runs by the clock, which a player may turn.</summary>
[Collection("managers")]
public sealed class EventRunTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    /// <summary>
    /// The middle row has a start date that can't be read. It stands between two good rows, so the
    /// tests also show that it neither counts as a run nor hides the row after it.
    /// </summary>
    public EventRunTests() => Data.AddCSVTable("Tables/TLE1_Date", new CSVTLESchedule[]
    {
        new() { date_start = "27_01_04", date_stop = "27_01_10" }, new() { date_start = "broken", date_stop = "27_01_20" },
        new() { date_start = "27_02_01", date_stop = "27_02_07" },
    });

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Both dates of a row belong to its run: with a stop of 27_01_10 the event still runs at
    /// 23:59:59 that day and is over one second later.
    /// </summary>
    [Theory]
    [InlineData("2027-01-03 23:59:59", false)]
    [InlineData("2027-01-04 00:00:00", true)]
    [InlineData("2027-01-10 23:59:59", true)]
    [InlineData("2027-01-11 00:00:00", false)]
    [InlineData("2027-02-07 12:00:00", true)]
    [InlineData("2027-02-08 00:00:00", false)]
    public void The_event_begins_and_ends_at_midnight(string time, bool runs)
    {
        GoTo(time);
        Assert.Equal(runs, TimeLeft > 0);
    }

    [Fact]
    public void Each_run_begins_anew_and_a_clock_that_goes_back_finds_the_old_one()
    {
        GoTo("2027-01-05 10:00:00");
        Assert.True(TimeLeft > 0);
        Data.AddTLEPlayIndex(TLEType.tle);
        Data.SetTLETalismanLevel(TLEType.tle, 1);
        Data.SetTLETalismanUpgaredReward(TLEType.tle, true);

        GoTo("2027-02-01 00:00:00");
        Assert.True(TimeLeft > 0);
        var coins = Data.GetPlayerItemCount(PlayerItemType.coins);
        Assert.Equal((0, 0, true), (Data.GetTLEPlayIndex(TLEType.tle), Data.GetTLETalismanLevel(TLEType.tle), coins > 0)); // what the first one owed came with it

        // Back inside the January run, its play index and talisman level are 1 again. The grade to
        // take is 0 and the coins stay the same, because that reward was already paid when
        // February began.
        GoTo("2027-01-05 12:00:00");
        Assert.True(TimeLeft > 0);
        Assert.Equal((1, 1, 0), (Data.GetTLEPlayIndex(TLEType.tle), Data.GetTLETalismanLevel(TLEType.tle), Data.TakeTLETalismanGrade(TLEType.tle)));
        Assert.Equal(coins, Data.GetPlayerItemCount(PlayerItemType.coins));
    }

    int TimeLeft => Data.GetTLETime(TLEType.tle, out _, out _);

    /// <summary>
    /// MoveWall takes a distance, so the target time is turned into its difference from the present
    /// clock.
    /// </summary>
    static void GoTo(string time) => App.Clock.MoveWall(DateTime.Parse(time, GameCulture.Numbers) - App.Clock.Now);
}

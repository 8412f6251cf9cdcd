/*
 * Plays a real session up to the map and reads which notifications are planned while the app is
 * paused. The constructor starts it in a new temporary folder with the clock at 8:00 on 5 January
 * 2027; the tests then change player data and call Leave, which pauses, collects the fire times
 * and resumes.
 */
using Mirelune.Drive;

/// <summary>What calls a player back who has left.</summary>
public sealed class ReminderTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly Session game;

    public ReminderTest()
    {
        game = new(new() { Seed = 5, SaveFolder = folder, Clock = new(2027, 1, 5, 8, 0, 0), Language = "en" }, new GameOptions { Won = 30 });
        Assert.NotNull(game.Until("map"));
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    static string[] Leave(string text)
    {
        App.Device.TellPaused(true);
        var times = GlobalUtilites.Notifications.Where(reminder => reminder.intent.StartsWith(text + "_")).Select(reminder => reminder.fire).ToArray();
        App.Device.TellPaused(false);
        return times;
    }

    [Theory]
    [InlineData(300, false)]
    [InlineData(301, true)]
    public void Free_coins_call_only_who_would_wait_long(int seconds, bool isCalled)
    {
        var now = App.Clock.Now;
        // The limit itself does not count: 300 seconds plan nothing, 301 plan a call at exactly
        // that moment.
        WorldModelLocator.Need<DataMgr>().GetPlayerFreeCoinsInfo().open_local_time = GlobalUtilites.ToUnix(now) + seconds;
        Assert.Equal(isCalled ? [$"{now.AddSeconds(seconds):s}"] : [], Leave("push2"));
    }

    [Fact]
    public void The_first_morning_call_comes_tomorrow()
    {
        var mornings = Leave("push3");
        // The clock stands before 9:00, yet that day's 9:00 is left out.
        Assert.Equal(("2027-01-06T09:00:00", "2027-01-26T09:00:00", 9), (mornings[0], mornings[^1], mornings.Length));
        WorldModelLocator.Need<DataMgr>().SetLocalNotificationEnable(false);
        Assert.Empty(Leave("push3"));
    }
}

/*
 * Checks when reminders fire by pausing a real session and reading the notifications planned at
 * that moment. The constructor brings the game to the map on a fixed clock, 8:00 on 5 January
 * 2027, so the expected times can be written out. The tests set the player data a reminder depends
 * on and then call Leave, which must pause first and resume last.
 */
using Mirelune.Drive;

/// <summary>The notifications that remind a player of the game after he has left.</summary>
public sealed class ReminderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelune-").FullName;
    readonly Session game;

    public ReminderTests()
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
        // ToArray runs the query while the app is still paused; resuming empties the list. The
        // added underscore keeps "push2" from matching a longer name such as "push20_".
        var times = GlobalUtilites.Notifications.Where(reminder => reminder.intent.StartsWith(text + "_")).Select(reminder => reminder.fire).ToArray();
        App.Device.TellPaused(false);
        return times;
    }

    [Theory]
    [InlineData(300, false)]
    [InlineData(301, true)]
    public void Free_coins_send_a_reminder_only_after_a_long_wait(int seconds, bool isCalled)
    {
        var now = App.Clock.Now;
        dataMgr.GetPlayerFreeCoinsInfo().open_local_time = GlobalUtilites.ToUnix(now) + seconds;
        Assert.Equal(isCalled ? [$"{now.AddSeconds(seconds):s}"] : [], Leave("push2"));
    }

    [Fact]
    public void The_first_morning_reminder_comes_tomorrow()
    {
        var mornings = Leave("push3");
        Assert.Equal(("2027-01-06T09:00:00", "2027-01-26T09:00:00", 9), (mornings[0], mornings[^1], mornings.Length));
        dataMgr.SetLocalNotificationEnable(false);
        Assert.Empty(Leave("push3"));
    }

    [Fact]
    public void The_card_of_the_day_reminds_at_noon_and_before_its_day_ends()
    {
        dataMgr.GetPlayerGeneralInfo().can_change_card = true;
        var calls = Leave("pushcardday");
        // Noon of the 6th is expected twice. With one noon a day from the 7th to the 12th and the
        // end of the 6th that makes 9.
        Assert.Equal(["2027-01-06T12:00:00", "2027-01-06T12:00:00", "2027-01-06T23:59:59", "2027-01-07T12:00:00"], calls[..4]);
        Assert.Equal(("2027-01-12T12:00:00", 9), (calls[^1], calls.Length));
    }

    [Fact]
    public void A_full_piggy_bank_reminds_at_each_noon_until_it_ends()
    {
        var data = dataMgr;
        data.GetPlayerGeneralInfo().is_biggi_bank_tutorial = true;
        // Thirty hours from 8:00 end at about 14:00 on the 6th, so two noons fit in.
        data.PlayerPiggiBankInfo().time_end = GlobalUtilites.ToUnix(App.Clock.Now.AddHours(30));
        data.PlayerPiggiBankInfo().coins = 0;
        Assert.Empty(Leave("notify_piggy2"));
        data.PlayerPiggiBankInfo().coins = data.GetPlayerPiggiBankMaxCoins();
        Assert.Equal(["2027-01-05T12:00:00", "2027-01-06T12:00:00"], Leave("notify_piggy2"));
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(10, false, true)]
    [InlineData(10, true, false)]
    public void An_offer_warns_fourteen_hours_before_it_ends(int more, bool isBought, bool isCalled)
    {
        var (data, now) = (dataMgr, App.Clock.Now);
        data.GetPlayerGeneralInfo().offer_start_time = 1;
        var offer = Assert.Single(data.GetDataTable<PlayerOffer2Info>());
        (offer.time_end, offer.is_buy) = (GlobalUtilites.ToUnix(now.AddHours(14)) + more, isBought);
        // The end lies 14 hours plus "more" ahead, so the warning is due in "more" seconds: at 10
        // it is still to come, at 0 its moment is already here and none is planned.
        Assert.Equal(isCalled ? [$"{now.AddSeconds(more):s}"] : [], Leave("notify_offer2_expiresoon"));
    }
}

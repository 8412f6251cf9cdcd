/*
 * Checks that App.Clock stays exact over long times and across changes of summer time. The first
 * test lets days pass, by sleep or in one huge frame, and then measures ten seconds of ordinary
 * frames. The second sleeps through a night in steps and compares UtcNow with the wall clock.
 */
using System.Collections;
using Mirelune.Stage;

public sealed class ClockTests
{
    [Theory]
    [InlineData(10, true)]
    [InlineData(30, true)]
    [InlineData(10, false)]
    [InlineData(30, false)]
    public void A_game_that_stays_open_for_weeks_keeps_its_time(int days, bool asleep)
    {
        var loop = Loop.Start(new() { Headless = true });
        if (asleep) App.Clock.Sleep(TimeSpan.FromDays(days));
        else loop.Frame((float)TimeSpan.FromDays(days).TotalSeconds);
        // Measured after the jump. A float of seconds at 30 days moves in steps of a quarter, so
        // adding 1/60 to it would change nothing.
        var (time, real) = (App.Clock.Time, App.Clock.Real);
        var frames = 0;
        App.Routines.Start(this, Wait());

        for (var i = 0; i < 600; i++) loop.Frame(1f / 60f);

        Assert.Equal(10, App.Clock.Time - time, .001);
        Assert.Equal(10, App.Clock.Real - real, .001);
        // Two seconds are 120 frames. If the routine never woke, frames would still be 0.
        Assert.InRange(frames, 119, 121);

        IEnumerator Wait()
        {
            var began = App.Clock.Frame;
            yield return new Seconds(2f);
            frames = (int)(App.Clock.Frame - began);
        }
    }

    [Theory]
    [InlineData(3, 6)] // an hour is left out
    [InlineData(10, 4)] // an hour comes twice
    public void When_summer_time_begins_or_ends_only_the_wall_clock_jumps(int month, int hour)
    {
        Loop.Start(new() { Headless = true, Clock = new(2027, month, month == 3 ? 28 : 31, 0, 0, 0) });
        App.Clock.Zone = Berlin.Zone;
        for (var minute = 10; minute <= 5 * 60; minute += 10)
        {
            var before = App.Clock.UtcNow;
            App.Clock.Sleep(TimeSpan.FromMinutes(10));
            Assert.Equal(TimeSpan.FromMinutes(10), App.Clock.UtcNow - before);
        }
        // The start is midnight on the wall, and thirty sleeps make five hours: 6 o'clock when an
        // hour is left out, 4 when one is repeated.
        Assert.Equal(TimeSpan.FromHours(hour), App.Clock.Now.TimeOfDay);
    }
}

using Mirelune.Drive;

/// <summary>A game that stays open for weeks.</summary>
static class LongRun
{
    const int Days = 30;

    /// <summary>Moves both clocks of the run on: one by a sleep of the device, the other by a single long frame.</summary>
    public static void Month(Session session)
    {
        App.Clock.Sleep(TimeSpan.FromDays(Days));
        App.Clock.Scale = Days * 86400f * 60f;
        session.Frames();
        App.Clock.Scale = 1f;
        Assert.True(Math.Min(App.Clock.Time, App.Clock.Real) > (Days - 1) * 86400);
    }
}

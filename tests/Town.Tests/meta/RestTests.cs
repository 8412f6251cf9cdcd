/// <summary>Windows that wait for their player cost next to nothing.</summary>
public sealed class RestTests
{
    [Theory]
    [InlineData("bonus")]
    [InlineData("quests")]
    [InlineData("tarot")]
    public void An_idle_window_allocates_next_to_nothing(string window)
    {
        const int frames = 300;
        using var game = new MapGame(won: 30);
        game.Session.Frames(60);
        switch (window)
        {
            case "bonus": game.Windows.CreateWindow<DailyBonus>(WndType.window); break;
            case "quests": game.Panel.OpenDailyQuest(); break;
            case "tarot": game.Panel.OnStage(); break;
        }
        game.Session.Frames(700); // until it has opened and shown what it has to show
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Session.Frames(frames);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / frames, 0, 64); // timers write a new text now and then
        Assert.Equal(0, game.Errors);
    }
}

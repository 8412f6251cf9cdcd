/*
 * Starts the game several times on one save folder, with the clock moved on by a day, and checks
 * that the daily bonus is paid once and its window leads on. A run on day 0 makes the save, and
 * the run on day 1 meets the bonus. The sessions share the folder and are reached through dataMgr,
 * wndMgr and locMgr, so one is ended before the next begins.
 */
using Mirelune.Drive;

/// <summary>The chest of the day is the player's once, whatever happens to its window.</summary>
public sealed class DailyBonusTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no case sees the saves of
    /// another.
    /// </summary>
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(saves, recursive: true);

    [Theory]
    [InlineData(1, false)] // power cut as it opens
    [InlineData(200, true)] // closed while the calendar rolls
    [InlineData(420, true)] // closed before the chest was opened
    public void Closing_or_killing_the_game_neither_loses_nor_doubles_the_bonus(int frames, bool closes)
    {
        int coins;
        using (var first = Start(day: 0, won: 12))
        {
            coins = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
            first.Quit();
        }
        // Leaving this block without Quit stands for a game that is killed. The row with 1 frame
        // tests it right after the window has appeared.
        using (var next = Start(day: 1))
        {
            Assert.NotNull(next.Until("DailyBonus"));
            next.Frames(frames);
            dataMgr.GetDailyBonusRewardData(1, out var types, out var amounts);
            // Pairs types with amounts and adds up the coins alone. The total is expected even
            // after a single frame, so the payment can't depend on the chest being opened.
            coins += types.Zip(amounts).Where(static item => item.First == PlayerItemType.coins).Sum(static item => item.Second);
            Assert.Equal(coins, dataMgr.GetPlayerItemCount(PlayerItemType.coins));
            if (closes)
            {
                next.Press(Key.Escape);
                next.Frames(60);
                // The first Escape shows the reward instead of closing, and the second one closes.
                Assert.Equal(1f, wndMgr.GetWindowObj<DailyBonus>()?.Part<Group>("Reward").Alpha); // nobody is paid without a word
                next.Press(Key.Escape);
                Assert.NotNull(next.Until(static () => !wndMgr.IsWndExists<DailyBonus>(), 3f));
            }
            Assert.Equal(0, next.Errors);
        }
        using var again = Start(day: 1);
        again.Frames(120);
        // A third start on the same day finds the bonus already taken: no window, the same coins
        // and a count of 1.
        Assert.False(wndMgr.IsWndExists<DailyBonus>());
        Assert.Equal((coins, 1), (dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetDailyBonusCount()));
    }

    [Fact]
    public void A_tap_opens_the_chest_and_another_takes_what_was_in_it()
    {
        using (var first = Start(day: 0, won: 12)) first.Quit();
        using var next = Start(day: 1);
        Assert.NotNull(next.Until("DailyBonus"));
        next.Tap("DailyBonus/ButtonContinue"); // the calendar has rolled enough
        Assert.NotNull(next.Until(static () => wndMgr.GetWindowObj<DailyBonus>()?.Part<Group>("Hint").Alpha == 1f, 1.5f));
        Assert.Null(next.Tap("DailyBonus/ButtonContinue"));
        next.Frames(90);
        Assert.Null(next.Tap("DailyBonus/Reward/ButtonTake"));
        Assert.NotNull(next.Until(static () => !wndMgr.IsWndExists<DailyBonus>(), 3f));
        Assert.Equal(0, next.Errors);
    }

    [Fact]
    public void After_the_bonus_the_cat_announces_the_salon_before_the_player_is_taken_there()
    {
        using (var first = Start(day: 0, won: 16)) first.Quit();
        using var next = Start(day: 1);
        Assert.NotNull(next.Until("DailyBonus"));
        next.Press(Key.Escape);
        next.Frames(60);
        next.Press(Key.Escape);
        Assert.NotNull(next.Until("Baloon"));
        Assert.NotNull(locMgr.GetCurrentLocObj<MainLocation>());
        next.Frames(90);
        Assert.Null(next.Tap("Baloon/ClickNext"));
        Assert.NotNull(next.Until(static () => locMgr.GetCurrentLocObj<SalonLocation>() is not null, 10f));
        Assert.Equal(0, next.Errors);
    }

    /// <summary>
    /// The day is added to a fixed time, so day 1 is exactly 24 hours after day 0. Later starts
    /// leave won at 0. It returns once the map is there, and the caller has to dispose the session.
    /// </summary>
    Session Start(int day, int won = 0)
    {
        Session session = new(new() { Seed = 3, SaveFolder = saves, Language = "en", Clock = new DateTime(2027, 1, 5, 10, 0, 0).AddDays(day) }, new GameOptions { Won = won });
        Assert.NotNull(session.Until("map"));
        return session;
    }
}

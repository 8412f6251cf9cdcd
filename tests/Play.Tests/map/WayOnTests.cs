/*
 * Brings windows, lessons, touches and changes of place together at awkward moments and demands
 * that the player still gets on. A tap returns null when it was accepted, so a tap inside Until is
 * repeated until the part takes it or the time limit ends. GoToMap likewise returns null when it
 * got there, which is how two of the tests prove that nothing blocks the way.
 */
using Mirelune.Drive;

/// <summary>Two things that wait for each other would lock the player out: whatever meets, there is a way on.</summary>
public sealed class WayOnTests
{
    const string MainScreen = "MainPanel/MainPanel/";

    /// <summary>
    /// The rating window is open while the change of place is started. It has to be answerable, and
    /// ChangeNight must follow once it is.
    /// </summary>
    [Fact]
    public void Coins_that_arrive_between_two_places_hold_neither()
    {
        using var game = new MapGame(won: 23);
        game.Windows.CreateWindow<RateUs>(WndType.window); // opens after the last level of a place
        while (!game.Data.IsEndPlacementSwitchToNext()) game.Data.AddPlayerLevelIndex();
        Assert.True(game.Places.TrySwitchToNextLocation());
        game.Places.CreateSwitchToNextStageLocation();
        Assert.NotNull(game.Session.Until("RateUs"));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("RateUs/Stars/Grid/Star4/Icon") is null, 3f));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("RateUs/ButtonRate") is null, 3f));

        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<ChangeNight>, 5f));
        Assert.Null(game.Session.GoToMap());
        Assert.Equal((1, 0), (game.Data.GetPlayerLoc(), game.Errors));
    }

    [Fact]
    public void The_first_visit_begins_at_the_earliest_tap()
    {
        using var game = new MapGame(won: 3);
        Assert.True(game.Places.StartSalonLocation());
        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<CustomTips>, 10f));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("SalonLobby/ButtonPlay") is null, 2f)); // while its lesson fades in
        Assert.NotNull(game.Session.Until("SalonSeance"));
        // Starting the seance during the fading lesson must not leave anything behind that bars
        // the way back.
        Assert.Null(game.Session.GoToMap());
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Who_leaves_the_tarot_cards_in_their_lesson_leaves_the_lesson_too()
    {
        using var game = new MapGame(won: 5);
        game.Data.SetCustomTipsNotComplete(LessonId.TarotDeck);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(MainScreen + "TopRight/Container/CardsTarot"));
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        game.Session.Frames(60);
        game.Session.Tap(new Vector2(1300f, 300f)); // its first line
        // The lesson is still running, yet the close button below it must accept a tap.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("CollectionTarot/ButtonX") is null, 3f));
        Assert.NotNull(game.Session.Until(() => game.Places.GetCurrentLocObj<MainLocation>() is not null && game.IsFree, 10f));
        game.Session.Frames(60);
        Assert.False(game.Windows.IsWndExists<CustomTips>());
        // Escape brings up the question about quitting only if no forgotten lesson swallows the
        // key.
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(nameof(ConfirmQuit), 2f));
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage")]
    [InlineData("BottomRight/Container/Grid/ButtonSalon/Button")]
    [InlineData("TopRight/Container/ButtonSlot/Button")]
    [InlineData("TopRight/Container/CardsTarot")]
    public void Two_fingers_open_one_door(string other)
    {
        using var game = new MapGame(won: 30);
        game.Session.Frames(90);
        // Both points are worked out before the first touch, because a door that opens could cover
        // the other button.
        Vector2[] places = [Place(MainScreen + "Bottom/Container/ButtonPlay"), Place(MainScreen + other)];
        foreach (var phase in (ReadOnlySpan<TouchPhase>)[TouchPhase.Began, TouchPhase.Ended])
        {
            // Both fingers go down before either is lifted, so the two buttons are pressed at the
            // same time.
            for (var finger = 0; finger < 2; finger++) App.Input.Feed(finger, phase, places[finger]);
            game.Session.Frames(4);
        }
        game.Session.Frames(120);
        // Some doors open a window and others lead to another location, so having left the main
        // location counts as one door. The sum must be 1: 0 means that the taps blocked each
        // other, and 2 that both went through.
        Assert.Equal(1, game.Session.Game.Windows.Count(static shown => shown.Kind == "window") + (game.Places.GetCurrentLocObj<MainLocation>() is null ? 1 : 0));
        Assert.Equal(0, game.Errors);

        // Throws when the part is missing or refuses a tap, so a wrong path can not pass as a
        // finger that did nothing.
        static Vector2 Place(string path) => Parts.Find(path) is { } part && Parts.Refusal(part, out var pixel) is null ? pixel : throw new KeyNotFoundException(path);
    }
}

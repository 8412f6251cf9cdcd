/// <summary>The stars of a won level, shown by themselves and on their way over the map.</summary>
public sealed class StarsTests
{
    /// <summary>
    /// The last value is how long the window holds out against closing. For 2.4 seconds that is 144
    /// frames: the first attempt comes after 140 and must be refused, and ten frames later, at 150,
    /// the window must be closing.
    /// </summary>
    [Theory]
    [InlineData(0, false, 2.65f)]
    [InlineData(2, false, 3.85f)]
    [InlineData(2, true, 2.4f)]
    public void Stars_stay_until_they_were_seen_and_can_not_be_closed_before(int stars, bool lessonWaits, float seconds)
    {
        using var game = new MapGame();
        game.Data.GetCustomTips(LessonId.TarotLeave).active = lessonWaits;
        var window = game.Windows.CreateWindow<LevelCompleteStars>(WndType.dialog);
        window.SetResults(stars, 12);
        Assert.NotNull(game.Session.Until(() => window.HasBody));
        // Exactly the picture for this number of stars is active, and with 0 stars none of the
        // three is.
        for (var i = 1; i <= 3; i++) Assert.Equal(i == stars, window.Part($"Center/Stars{i}").Active);

        game.Session.Frames((int)(60f * seconds) - 4);
        window.CloseWindow();
        Assert.Equal(WndActType.show, window.Act);
        // CloseWindow is not called a second time, so the window has to go on to close without
        // another request.
        game.Session.Frames(10);
        Assert.Equal(WndActType.close, window.Act);
        Assert.NotNull(game.Session.Until(() => game.IsFree));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Stars_reach_the_counter_on_the_map_before_an_offer_opens_and_count_at_once_when_another_window_does()
    {
        const string counter = "TopRight/Container/CardsTarot/TextStarCount";
        using var game = new MapGame(won: 30);
        var all = game.Text(counter);
        Fly();
        // While the stars are in the air, the counter must not show the full number yet.
        Assert.NotEqual(all, game.Text(counter));
        game.Windows.CreateWindow<LevelQuit>(WndType.window);
        game.Session.Frames(40);
        // The other window ends the flight: the counter is complete and no stars are on their way
        // any more.
        Assert.Equal((all, false), (game.Text(counter), game.Windows.IsStarsToMainPanel()));
        game.Windows.CloseShowWnd(WndType.window);
        Assert.NotNull(game.Session.Until(() => game.IsFree));

        Fly();
        game.Data.StartOffer();
        game.Places.SetOfferStartShow(false);
        game.Session.Frames(60);
        // The offer is ready, but has to wait for the stars that are still flying.
        Assert.False(game.Windows.IsWndExists<Offer1>());
        Assert.NotNull(game.Session.Until(nameof(Offer1)));
        Assert.Equal(all, game.Text(counter));

        void Fly()
        {
            game.Windows.CreateStarToMainPanel(2, 0, 0f);
            game.Panel.StartInteractive(true);
            game.Session.Frames(30);
        }
    }
}

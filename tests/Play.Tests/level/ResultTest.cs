/*
 * Plays a seeded level to its win through LevelGame and compares the purse before and after, then
 * leaves another level early and looks at what stays on the field. Both tests drive the running
 * game by frames and taps, so they wait for a named window before they read anything from it.
 */
using Mirelune.Drive;

/// <summary>What a finished level books, however impatient the player is.</summary>
public sealed class ResultTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_won_level_pays_what_its_window_shows_and_leads_to_the_map(bool impatient)
    {
        using var game = new LevelGame(seed: 5);
        var (coins, stars) = (game.Has(PlayerItemType.coins), game.Has(PlayerItemType.star));
        game.PlayToTheEnd();
        Assert.Equal("win", game.Level.Result);
        // Runs at most 200 taps and stops as soon as GetExitGame returns something; for the
        // patient player the condition is false from the start.
        for (var i = 0; impatient && i < 200 && game.Match.GetExitGame() is null; i++) game.Session.Tap(new Vector2(1300f, 900f));
        Assert.NotNull(game.Session.Until("LevelComplete"));
        game.Session.Frames(360);

        var won = game.Match.GetUserGameCoins() + game.Match.GetLevelCoinsReward();
        Assert.Equal(coins + won, game.Has(PlayerItemType.coins));
        Assert.True(game.Has(PlayerItemType.star) > stars);

        game.Play("LevelComplete/ButtonNext");
        Assert.NotNull(game.Session.Until("map"));
        Assert.Equal(coins + won, game.Has(PlayerItemType.coins));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Leaving_a_level_takes_all_its_cards_from_the_screen()
    {
        using var game = new LevelGame();
        game.Match.ExitGame(ExitGameResult.silent_exit);
        Assert.NotNull(game.Session.Until("map"));
        game.Session.Frames(10);
        Assert.Empty(App.Scene.Find("Camera2d/FieldMain")?.Children ?? []);
        game.Deal();
        Assert.Single(game.Level.Hand);
    }
}

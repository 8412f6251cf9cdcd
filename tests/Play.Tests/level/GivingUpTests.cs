/*
 * Checks what a player keeps and loses when a level is given up, and when leaving is asked about
 * or refused. Ask opens the quit question by way of Escape and the flag button; the tests then
 * answer it or back out, and compare coins, quests and windows with the values from before.
 */
using Mirelune.Drive;

/// <summary>A level that the player gives up.</summary>
public sealed class GivingUpTests
{
    const string Flag = "GameConsole/GameConsole/Options/Container/Grid/ButtonEndGame/Button", Yes = "LevelQuit/LevelQuit/ButtonYes";

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Giving_up_gives_back_a_tenth_of_the_entry_and_loses_the_quest_progress_of_that_level(int bet)
    {
        using var game = new LevelGame(won: 24, deal: false);
        // Both are read before Deal, because dealing takes the entry price times the bet.
        var (before, price) = (game.Has(PlayerItemType.coins), game.Data.GetLevelCost(false) * bet);
        game.Deal(bet);
        game.Data.SetDailyQuestNotCompleteCount(1, 4);

        Ask(game);
        game.Session.Press(Key.Escape); // changes his mind
        game.Session.Frames(90);
        Assert.Null(game.Level.Result);
        Assert.Equal(before - price, game.Has(PlayerItemType.coins));

        Ask(game);
        game.Session.Tap(Yes);
        // The second tap must not pay the refund twice; its answer is ignored, as the window may
        // be closing already.
        game.Session.Tap(Yes);
        Assert.True(game.Session.Until(nameof(LevelLose)) is not null);
        // The tenth is rounded up in whole coins: a price of 1000 gives back 100, one of 1001
        // gives 1010 / 10 = 101.
        Assert.Equal(before - price + (price + 9) / 10, game.Has(PlayerItemType.coins));
        Assert.Equal(0, game.Data.GetDailyNotCompleteCount(1));
        game.Session.Tap("LevelLose/LevelLose/ButtonNext");
        Assert.True(game.Session.Until("map") is not null);
        Assert.Equal((24, 0), (game.Data.GetPlayerWin(), game.Errors));
    }

    [Fact]
    public void A_level_that_was_just_won_can_not_be_given_up()
    {
        using var game = new LevelGame(seed: 7, won: 24);
        game.PlayToTheEnd(onlyToTheLastCard: true);
        Assert.False(game.Field.IsGameComplete()); // its prizes still fly
        // Calls the handler directly, so the level itself has to refuse, whatever state the button
        // is in.
        game.Windows.GetWindowObj<GameConsole>()?.OnGameExit();
        Assert.False(game.Windows.IsWndExistsOrAsked<LevelQuit>());
    }

    [Fact]
    public void A_lost_level_ends_a_series_of_wins()
    {
        using var game = new LevelGame(won: 24, deal: false);
        game.Data.SetDailyQuestNotComplete(3);
        game.Data.SetDailyQuest(3, true, "3", "passing_levels", "complete_levels_in_a_row", 5, 100, DailyQuest.DQ_Win_Road);
        // The series starts at 2 of 5, so the 0 at the end can only come from a reset.
        game.Data.SetDailyQuestCurrentCount(3, 2);
        game.Deal();
        Ask(game);
        game.Session.Tap(Yes);
        Assert.True(game.Session.Until(nameof(LevelLose)) is not null);
        Assert.Equal(0, game.Data.GetDailyQuestCurrentCount(3));
    }

    [Fact]
    public void Closing_the_window_asks_first_while_a_level_would_be_lost()
    {
        using var game = new LevelGame();
        App.Device.TellClosing();
        Assert.NotNull(game.Session.Until(nameof(ConfirmQuit)));
        Assert.Equal(LocalizationUtility.Get("ui_confirmquit_level"), Parts.Find("ConfirmQuit/Text")?.Get<Label>()?.Text);
        game.Play("ConfirmQuit/ButtonNo");
        Assert.NotNull(game.Session.Until(static () => !wndMgr.IsWndExists<ConfirmQuit>()));
        Assert.Null(game.Level.Result);

        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until(nameof(LevelComplete)));
        App.Device.TellClosing();
        // With the level finished nothing would be lost, so the same call now ends the session
        // without a question.
        Assert.True(game.Session.IsOver);
    }

    static void Ask(LevelGame game)
    {
        game.Session.Press(Key.Escape);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap(Flag));
        // Waits for the question to be there, so that a tap on Yes right after Ask finds its
        // button.
        Assert.True(game.Session.Until(nameof(LevelQuit)) is not null);
    }
}

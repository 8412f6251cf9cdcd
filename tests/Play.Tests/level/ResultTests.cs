/*
 * Plays levels to their end, or stops them midway, and checks what the player then owns, what the
 * result window tells and what is left on the field. LevelGame sets up the state and gives access
 * to the game's data, field and windows, while its session advances time by frames. The usual path
 * is a snapshot of the purse, PlayToTheEnd, a wait for LevelComplete and a comparison. Where a
 * cut-off is tested, Restart comes before the last reading, so that the numbers have to survive
 * it.
 */
using Mirelune.Drive;

/// <summary>What a finished level pays and records, however impatient the player is.</summary>
public sealed class ResultTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_won_level_pays_what_its_window_shows_and_leads_to_the_map(bool impatient)
    {
        using var game = new LevelGame(seed: 5);
        var (coins, stars) = (game.Has(PlayerItemType.coins), game.Has(PlayerItemType.star));
        game.PlayToTheEnd();
        Assert.Equal((13, "win"), (game.Level.Number, game.Level.Result)); // still the thirteenth, though its win is already counted
        // Taps at most 200 times, until GetExitGame returns something, to hurry the end of the
        // level along.
        for (var i = 0; impatient && i < 200 && game.Match.GetExitGame() is null; i++) game.Session.Tap(new Vector2(1300f, 900f));
        Assert.NotNull(game.Session.Until("LevelComplete"));
        if (impatient) game.Session.Tap(new Vector2(200f, 900f));
        // The impatient player has a quarter of the time, 90 frames against 360, and must have
        // been paid in full by then.
        game.Session.Frames(impatient ? 90 : 360);
        // Hurrying must not leave the game clock running at another speed.
        Assert.Equal(1f, App.Clock.Scale);

        // The two parts of the win are read while the level is still there, and the sum is used
        // again on the map to show that leaving pays nothing twice.
        var won = game.Match.GetUserGameCoins() + game.Match.GetLevelCoinsReward();
        Assert.Equal(coins + won, game.Has(PlayerItemType.coins));
        Assert.True(game.Has(PlayerItemType.star) > stars);

        game.Play("LevelComplete/ButtonNext");
        Assert.NotNull(game.Session.Until("map"));
        Assert.Equal(coins + won, game.Has(PlayerItemType.coins));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_win_that_is_cut_off_before_its_result_counts_once_with_its_quests()
    {
        using var game = new LevelGame(won: 23); // the last level of the place, which pays for the whole of it
        game.Data.SetDailyQuestNotCompleteCount(1, 4);
        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until("LevelComplete"));
        game.Session.Frames(10);
        // Taken only ten frames after the window has opened, while the patient run above waits
        // 360. What is owned now must already be final.
        var owned = Owned();
        Assert.InRange(game.Data.GetDailyQuestCurrentCount(1), 4, 100);

        game.Restart();
        // A win booked again at the restart would raise these numbers, and one that was not kept
        // would lower them.
        Assert.Equal(owned, Owned());
        // 23 wins and this one make 24, and the place has moved on to 1.
        Assert.Equal((24, 1), (game.Data.GetPlayerWin(), game.Data.GetPlayerLoc()));

        (int, int, int, int) Owned() => (game.Has(PlayerItemType.coins), game.Has(PlayerItemType.star),
            game.Data.GetDailyQuestCurrentCount(1), game.Data.GetDailyNotCompleteCount(1));
    }

    [Fact]
    public void A_power_cut_right_after_the_last_card_costs_nothing()
    {
        // The run that is watched to its end gives the expected values for the one that is cut
        // off.
        Assert.Equal(Result(watched: true), Result(watched: false));

        static (int, int, int, int, int) Result(bool watched)
        {
            using var game = new LevelGame(won: 23);
            // Unwatched, play stops at the last card and only three frames pass before the
            // restart, so whatever the win brings has to be kept by then or made up for
            // afterwards.
            game.PlayToTheEnd(onlyToTheLastCard: !watched);
            if (watched) Assert.NotNull(game.Session.Until("LevelComplete"));
            game.Session.Frames(watched ? 360 : 3);
            game.Restart();
            return (game.Has(PlayerItemType.coins), game.Has(PlayerItemType.star), game.Has(PlayerItemType.crescent), game.Data.GetPlayerWin(), game.Data.GetPlayerLoc());
        }
    }

    [Fact]
    public void Coins_won_before_a_power_cut_are_kept()
    {
        using var game = new LevelGame();
        var coins = game.Has(PlayerItemType.coins);
        // Plays whatever card fits, or else turns the stock, until the purse changes; 60 moves are
        // the limit, so a deal without coins can not run on forever.
        for (var move = 0; move < 60 && game.Has(PlayerItemType.coins) == coins; move++)
        {
            game.Play(game.Playable() is { } card ? $"card {card.Id}" : "stock");
            game.Session.Frames(60);
        }
        var won = game.Has(PlayerItemType.coins);
        // The loop also ends when the moves run out, and a finished level would test something
        // else, so both are ruled out here.
        Assert.True(won > coins && game.Level.Result is null);

        game.Restart();
        Assert.Equal(won, game.Has(PlayerItemType.coins));
    }

    [Fact]
    public void A_won_event_level_counts_in_the_event_and_not_on_the_map()
    {
        using var game = new LevelGame(seed: 1, deal: false); // a deal that the simple player wins
        // Both are read before the level starts, because the entry price is taken from the purse
        // on the way in.
        var (coins, price) = (game.Has(PlayerItemType.coins), game.Data.GetLevelCost(false));
        game.Match.ShowTLEGame();
        Assert.NotNull(game.Session.Until("level"));
        Assert.Equal(coins - price, game.Has(PlayerItemType.coins));
        game.PlayToTheEnd();
        Assert.Equal("win", game.Level.Result);
        Assert.NotNull(game.Session.Until("LevelComplete"));
        game.Session.Frames(360);
        game.Play("LevelComplete/ButtonNext");
        Assert.NotNull(game.Session.Until("map"));
        game.Session.Frames(60);
        // The event has moved to index 1 while the count of won map levels stays at 12, which is
        // why the play button below still offers level 13.
        Assert.Equal((1, 12), (game.Data.GetTLEPlayIndex(TLEType.tle), game.Data.GetPlayerWinLevel()));
        Assert.Equal("13", Parts.Find("MainPanel/Bottom/Container/ButtonPlay/Number/Text")?.Get<Label>()?.Text);
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_result_tells_how_many_of_its_coins_the_bet_has_added()
    {
        using var game = new LevelGame(deal: false);
        // Gives a purse that can pay the entry at four times the bet.
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 1_000_000);
        game.Deal(bet: 4);
        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until("LevelComplete"));
        game.Session.Frames(360);
        // The field counts the coins without the bet. A single win of 100 would have to show 400
        // in all, ×4 as the bet and +300 as the part that the bet has added.
        var single = game.Field.GetUserCoinsCount() + game.Field.GetLevelCoinsRewardCount();
        Assert.Equal([LocalizationUtility.GetFormatNumber(4 * single), "×4", "+" + LocalizationUtility.GetFormatNumber(3 * single)],
            new[] { "Grid/Coins/Text", "Bet/Grid/Text", "Bet/Grid/Added" }.Select(part => Parts.Find("LevelComplete/Center/Reward/Solitaire/" + part)?.Get<Label>()?.Text));
    }

    /// <summary>
    /// With none held, all three chips fit: 3 owned and 3 shown. With 100 held the purse is full,
    /// so the total stays at 100 and the window must show 0 instead of 3.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(100, 0)]
    public void Chips_that_a_full_purse_does_not_take_are_not_shown_as_won(int held, int shown)
    {
        using var game = new LevelGame(won: 4);
        game.Data.SetPlayerItemCount(PlayerItemType.chips, held);
        game.Field.ChangeUserChipsCount(3);
        game.PlayToTheEnd();
        Assert.Equal((held + shown, shown), (game.Data.GetPlayerTotalChipsCount(), game.Match.GetGameStart()?.level_complete_chips));
    }

    [Fact]
    public void A_wild_card_fades_with_its_shadow()
    {
        using var game = new LevelGame();
        game.Field.AddWildCard();
        game.Session.Frames(120);
        // The added card is expected at the end of the hand.
        var wild = game.Level.Hand[^1];
        game.Field.ViewCardAlpha(wild, 1f, 0f, .1f, 0f);
        game.Session.Frames(20);
        List<Sprite> shown = [];
        // Collects the active sprites under the card's node, so that the shadow is checked
        // together with the face.
        foreach (var card in game.Field.GetViewTable<WildCardView>()!.Items)
            if (card.card_id == wild && card.tr is { } node) shown.AddRange(node.All<Sprite>(inactive: false));
        // Assert.All passes on an empty list, so the card must have been found first.
        Assert.NotEmpty(shown);
        Assert.All(shown, static sprite => Assert.Equal(0f, sprite.Alpha));
    }

    [Fact]
    public void A_new_window_size_brings_no_card_back_behind_the_result()
    {
        using var game = new LevelGame();
        game.PlayToTheEnd(onlyToTheLastCard: true);
        var field = App.Scene.Find("Camera2d/FieldMain")!;
        // Waits until the last cards have left the visible field, since the resize is only of
        // interest after that.
        Assert.NotNull(game.Session.Until(IsBare, 15f));
        game.Session.Frames(12); // the hand has come to rest below
        App.Screen.Set(1200, 800, fullScreen: false);
        game.Session.Frames(5);
        Assert.True(IsBare());

        // Cards may stay active as long as they rest at least 900 units above or below the middle;
        // only those nearer count as visible.
        bool IsBare() => !field.Children.Any(static card => card.Active && MathF.Abs(card.Position.Y) < 900f);
    }

    [Fact]
    public void Leaving_a_level_removes_all_its_cards_from_the_screen()
    {
        using var game = new LevelGame();
        game.Match.ExitGame(ExitGameResult.silent_exit);
        Assert.NotNull(game.Session.Until("map"));
        game.Session.Frames(10);
        Assert.Empty(App.Scene.Find("Camera2d/FieldMain")?.Children ?? []);
        // A new deal starts with a single card in the hand, so none may be carried over from the
        // level that was left.
        game.Deal();
        Assert.Single(game.Level.Hand);
    }

    [Fact]
    public void A_quiz_in_the_salon_is_taught_also_when_an_offer_opens_first()
    {
        using var game = new LevelGame();
        game.Data.SetPlayerSalonSeanceIndex(3); // a quiz
        game.Data.AddPlayerItem(PlayerItemType.crescent, 10);
        game.Data.SetNoAdsOfferFirstTimeSession(true);
        game.Data.StartOffer();
        // The offer has been started, and with both flags cleared it is expected to open on the
        // map ahead of the lesson.
        dataMgr.GetPlayerGeneralInfo().is_offer_show = false;
        locMgr.SetOfferStartShow(false);
        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until("LevelComplete"));
        game.Session.Frames(360);
        game.Play("LevelComplete/ButtonNext");
        Assert.NotNull(game.Session.Until(nameof(Offer1)));
        game.Session.Frames(60);
        // Escape closes the offer, and only then may the lesson take its turn.
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        // An open CustomTips window does not tell which lesson it holds, so the quiz is asked for
        // by its id.
        Assert.Equal((true, 0), (game.Windows.IsLessonWaiting(LessonId.Quiz), game.Errors));
    }
}

/*
 * Checks that the panel of a level pays, charges and shows the right amounts, even when moves,
 * animations and taps overlap. Some tests play through Session as a finger would; others call
 * game.Field or the GameConsole window directly, to start two effects within one frame or to reach
 * a moment that taps rarely hit. After that they let frames pass until the animations have ended,
 * and compare the account in game.Has with the labels and pictures found by path. Checking too
 * early would read a counter or a scale that is still on its way.
 */
using Mirelune.Drive;

/// <summary>The level's panel takes and shows the right amounts.</summary>
public sealed class PanelTests
{
    const string Buttons = "GameConsole/Bottom/Container/";

    /// <summary>
    /// A missing label gives an empty text, so the comparison fails with both values instead of
    /// throwing.
    /// </summary>
    static string ShownCoins() => Parts.Find("GameConsole/Top/Container/Coin/Text")?.Get<Label>()?.Text ?? "";

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(4, true)]
    public void A_won_level_pays_every_coin_once_even_if_its_end_is_cut_short(int bet, bool impatient)
    {
        using var game = new LevelGame(deal: false);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 50_000);
        game.Deal(bet);
        // Read after the deal, so the entry price is not part of the sum checked at the end.
        var before = game.Has(PlayerItemType.coins);
        while (game.Level.Result is null)
        {
            // Plays what fits, then draws, and adds five cards when both run out, so the level
            // goes on until it is won.
            if (game.Playable() is { } card) game.Session.Tap($"card {card.Id}");
            else if (game.Level.Stock > 0) game.Session.Tap("stock");
            else game.Field.AddExtraCards(5);
            game.Session.Frames(25);
        }
        // The impatient player taps in rounds 0, 40, 80 and so on to cut the end short. The loop
        // stops once GetExitGame has a value, or after 1200 rounds.
        for (var i = 0; i < 1200 && game.Match.GetExitGame() is null; i++)
            if (impatient && i % 40 == 0) game.Session.Tap(new Vector2(0f, 300f));
            else game.Session.Frames();

        Assert.Equal("win", game.Level.Result);
        // Coins from play and the reward for the win must each be in the account once; a shortened
        // end that skipped or repeated a payment would break the sum.
        Assert.Equal(before + game.Match.GetUserGameCoins() + game.Match.GetLevelCoinsReward(), game.Has(PlayerItemType.coins));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_star_that_is_taken_back_leaves_the_chest_and_the_table_comes_to_rest()
    {
        using var game = new LevelGame();
        game.Field.ChangeUserStarCount(1);
        // The star is taken back before a frame has passed, so the way back begins while the way
        // there has not been shown.
        game.Field.ChangeUserStarCount(-1);
        game.Field.CreateConsoleUndoStarView(0, 0f);
        Assert.NotNull(game.Session.Until("idle", 5f));
        Assert.Equal("0", Parts.Find("GameConsole/Top/Container/Chest/Mask/Grid/Grid/Star/Text")?.Get<Label>()?.Text);
    }

    [Theory]
    [InlineData(false, "2")]
    [InlineData(true, "0")]
    public void Two_equal_signs_that_a_long_frame_brings_at_once_end_at_the_right_number(bool takenBack, string shown)
    {
        using var game = new LevelGame();
        // A faster clock lets more game time pass in a frame, so that the starts at .05 and .1 can
        // fall into the same one.
        App.Clock.Scale = 6f;
        // The values run 1, 2 when signs are collected and 1, 0 when they are taken back, so the
        // second must be the one that stays; handled in the wrong order, both cases would show 1.
        foreach (var place in (int[])[1, 2])
            if (takenBack) game.Field.CreateConsoleUndoPerkCountView(CardModifier.cups, 3, place, value: 2 - place, .05f * place);
            else game.Field.CreateConsolePerkView(CardModifier.cups, 3, place, value: place, .05f * place);
        game.Session.Frames(30);
        Assert.Equal(shown, Parts.Find("GameConsole/Top/Container/Chest/Mask/Grid/Grid/Perk_3/Text")?.Get<Label>()?.Text);
    }

    [Fact]
    public void Coins_are_paid_at_once_and_the_counter_ends_at_the_same_number()
    {
        using var game = new LevelGame();
        var before = game.Has(PlayerItemType.coins);
        game.Field.EditorCreateCoins200Combo();
        game.Field.EditorCreateJackpotCombo();
        game.Session.Frames(360);
        Assert.Equal(before + game.Match.GetUserGameCoins(), game.Has(PlayerItemType.coins));
        // The account is checked first and the label only after 240 more frames, because the
        // counter may still be running when the coins are already paid.
        game.Session.Frames(240);
        Assert.Equal(LocalizationUtility.GetFormatNumber(game.Has(PlayerItemType.coins)), ShownCoins());
    }

    [Fact]
    public void The_jackpot_window_shrinks_away()
    {
        using var game = new LevelGame();
        var prize = game.Windows.CreateWindow<Jackpot>(WndType.tips);
        // Waits for full size first; otherwise a small scale from before that moment could satisfy
        // the next wait.
        Assert.NotNull(game.Session.Until(() => prize.HasBody && prize.Body.LocalScale.X == 1f));
        // A window that vanished at once would never be seen between 0 and .8, so this catches a
        // missing shrink.
        Assert.NotNull(game.Session.Until(() => prize.Body.LocalScale.X is > 0f and < .8f, Jackpot.Seconds));
    }

    [Fact]
    public void The_counter_leaves_the_reward_for_the_win_to_the_result_window()
    {
        using var game = new LevelGame();
        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until("LevelComplete"));
        game.Session.Frames(120);
        Assert.True(game.Match.GetLevelCoinsReward() > 0);
        // The account holds the reward already, but the panel must not show it yet: with 1200
        // coins and a reward of 200 it reads 1000.
        Assert.Equal(LocalizationUtility.GetFormatNumber(game.Has(PlayerItemType.coins) - game.Match.GetLevelCoinsReward()), ShownCoins());
    }

    [Fact]
    public void Undo_uses_owned_boosters_before_coins()
    {
        using var game = new LevelGame();
        game.Data.SetPlayerItemCount(PlayerItemType.undo, 1);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 1_000);
        // Three draws make the hand 4, which leaves enough moves for both undos.
        for (var i = 0; i < 3; i++)
        {
            game.Play("stock");
            game.Session.Frames(60);
        }
        game.Play(Buttons + "ButtonUndo");
        game.Session.Frames(60);
        // The first undo spends the booster and leaves the coins alone; only the next one, with
        // none left, costs its price.
        Assert.Equal((0, 1_000), (game.Has(PlayerItemType.undo), game.Has(PlayerItemType.coins)));

        var price = game.Match.GetBoosterCost(PlayerItemType.undo);
        game.Play(Buttons + "ButtonUndo");
        game.Session.Frames(60);
        Assert.Equal(1_000 - price, game.Has(PlayerItemType.coins));
        Assert.Equal(2, game.Level.Hand.Count);
    }

    [Fact]
    public void Five_more_cards_are_paid_for_once_however_fast_the_finger_is()
    {
        using var game = new LevelGame();
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 5_000);
        // With no booster of this kind in hand, the cards have to be bought with coins.
        game.Data.SetPlayerItemCount(PlayerItemType.extra, 0);
        while (game.Level.Stock > 0)
        {
            game.Play("stock");
            game.Session.Frames(30);
        }
        game.Session.Frames(30);
        var price = game.Match.GetBoosterCost(PlayerItemType.extra);
        // At a price of 0 the sum below would be right even if the purchase were charged twelve
        // times.
        Assert.True(price > 0);
        // The taps follow each other with no extra frames between them; those after the first may
        // be refused, so their answers are ignored.
        for (var i = 0; i < 12; i++) game.Session.Tap(Buttons + "ButtonAdd5Cards");
        game.Session.Frames(60);
        Assert.Equal((5_000 - price, 5), (game.Has(PlayerItemType.coins), game.Level.Stock));
    }

    [Fact]
    public void No_video_for_more_cards_is_shown_after_the_last_card()
    {
        using var game = new LevelGame();
        game.PlayToTheEnd(onlyToTheLastCard: true);
        // Makes sure the test stands in the short time between the last card and the end of the
        // game, as the case exists only there.
        Assert.True(game.Field.IsWon && !game.Field.IsGameComplete());
        var panel = game.Windows.GetWindowObj<GameConsole>() ?? throw new InvalidOperationException("The level has no panel.");
        panel.OnBoosterAds3Click();
        game.Session.Frames();
        // An open LockScreen is taken as the sign that a video was started.
        Assert.Null(game.Windows.GetWindowObj<LockScreen>());
    }

    [Fact]
    public void A_player_without_a_move_is_told_how_many_cards_are_left()
    {
        using var game = new LevelGame();
        // The stock goes first and then whatever fits the hand, so that in the end there is
        // neither a draw nor a move.
        while (game.Level.Stock > 0)
        {
            game.Play("stock");
            game.Session.Frames(30);
        }
        // Asks again after each card, since playing one can make another playable.
        while (game.Playable() is { } card)
        {
            game.Play($"card {card.Id}");
            game.Session.Frames(60);
        }
        game.Session.Frames(60);
        var plate = Parts.Find(Buttons + "NoCardFits");
        Assert.Equal((true, game.Field.GetFieldCardCount().ToString()), (plate?.Active, plate?.Part<Label>("Left/Count").Text));

        game.Field.AddExtraCards(5);
        game.Session.Frames(60);
        // Five new cards offer a move again, so the plate has to go.
        Assert.False(plate?.Active);
    }

    [Fact]
    public void The_wild_booster_dances_at_its_own_size_even_right_after_it_popped_up()
    {
        using var game = new LevelGame();
        game.Session.Frames(60);
        var panel = game.Windows.GetWindowObj<GameConsole>() ?? throw new InvalidOperationException("The level has no panel.");
        var picture = panel.Part("Bottom/Container/ButtonWild/Body/Image");
        // Taken once the panel has come to rest, before either animation touches the scale.
        var size = picture.LocalScale.X;
        panel.ShowBooster(PlayerItemType.wild);
        // No frame passes between the two calls, so the dance starts while the booster is still
        // popping up. If it took the scale of that moment for its own, the picture would end at
        // the wrong size.
        panel.ShowWildCardCombo();
        game.Session.Frames(90);
        Assert.Equal(size, picture.LocalScale.X, .01f);
    }

    [Fact]
    public void The_wild_booster_comes_back_even_if_its_card_is_spent_and_taken_back_before_it_has_landed()
    {
        using var game = new LevelGame();
        game.Session.Frames(60);
        // An open card on the field is turned to ice to give the wild card a target; its view must
        // be prepared again after the modifier has changed.
        var iced = game.Field.GetCard(game.Level.Cards.First(static card => card is { Place: "field", Open: true }).Id)!;
        iced.modifier = CardModifier.ice;
        game.Field.PrepareViews(iced);
        game.Data.SetPlayerItemCount(PlayerItemType.wild, 1);
        game.Play(Buttons + "ButtonWild");
        // Six frames are too few for the wild card to land, so it is spent in flight and, six
        // frames later, taken back.
        game.Session.Frames(6);
        game.Play($"card {iced.card_id}");
        game.Session.Frames(6);
        game.Field.CardPlayUndo();
        game.Session.Frames(60);
        Assert.True(Parts.Find(Buttons + "ButtonWild") is { Active: true });
    }

    [Fact]
    public void A_button_that_one_move_switches_on_and_off_stays_off()
    {
        using var game = new LevelGame();
        game.Session.Frames(60);
        game.Field.EnableBoosterView(PlayerItemType.extra, true);
        // Both calls come before the next frame, so the later one must win over the animation
        // begun by the first.
        game.Field.EnableBoosterView(PlayerItemType.extra, false);
        game.Session.Frames(60);
        Assert.False(Parts.Find(Buttons + "ButtonAdd5Cards") is { Active: true });
        // Tap returns null when it succeeds, so a value here means that the hidden button refused
        // it.
        Assert.NotNull(game.Session.Tap(Buttons + "ButtonAdd5Cards"));
    }

    [Fact]
    public void A_light_goes_on_only_in_the_row_of_its_own_combo()
    {
        using var game = new LevelGame();
        game.Session.Frames(60);
        var panel = game.Windows.GetWindowObj<GameConsole>() ?? throw new InvalidOperationException("The level has no panel.");
        game.Field.GetComboInfo(out var id, out var count, out _);
        // Lights are numbered from 1 and children from 0; the row is found by its number of
        // lights.
        string? Light(int number) => panel.Part($"Top/Container/Combo/Grid/Grid {count}").Child(number - 1).Part<Image>("Image").Picture?.Name;

        // A point for another combo must leave the row unlit, even though the count is the same.
        panel.AddComboPoint(id + 1, count, 1, SuitType.heart);
        Assert.EndsWith("Streak_Any_r", Light(1));
        // Hearts light the red picture and clubs the black one; taking back point 2 must unlight
        // only the second place.
        panel.AddComboPoint(id, count, 1, SuitType.heart);
        panel.AddComboPoint(id, count, 2, SuitType.clubs);
        Assert.EndsWith("Streak_Red", Light(1));
        Assert.EndsWith("Streak_Blk", Light(2));
        panel.RemoveComboPoint(id, count, 2);
        Assert.EndsWith("Streak_Any_r", Light(2));
    }

    [Fact]
    public void A_combo_restored_while_it_folds_away_is_shown_again()
    {
        using var game = new LevelGame();
        game.Session.Frames(60);
        var panel = game.Windows.GetWindowObj<GameConsole>() ?? throw new InvalidOperationException("The level has no panel.");
        game.Field.GetComboInfo(out var id, out var count, out _);

        Assert.True(panel.SetNextCombo(id + 1, count, ComboType.add_card_2));
        game.Session.Frames(3);
        // The same combo was set three frames ago, so this call is refused, and
        // SetComboNormalScale has to bring back the row that is folding away.
        Assert.False(panel.SetNextCombo(id + 1, count, ComboType.add_card_2));
        panel.SetComboNormalScale();
        game.Session.Frames(60);
        var row = panel.Part($"Top/Container/Combo/Grid/Grid {count}");
        // The height of each picture is checked, since a fold that kept running would leave some
        // of them flat.
        Assert.All(Enumerable.Range(0, count), i => Assert.Equal(1f, row.Child(i).Part("Image").LocalScale.Y));
    }

    [Fact]
    public void A_star_that_sets_off_late_leaves_the_next_prize_in_its_place()
    {
        using var game = new LevelGame(won: 25);
        game.Session.Frames(60);
        game.Field.CreateConsoleStarView(1, 0f); // the next row is there already
        game.Session.Frames(120);
        Assert.Equal(1f, Parts.Find("GameConsole/Top/Container/Combo/Grid/Icon/StarAnim")?.LocalScale.X);
    }

    [Theory]
    [InlineData(6, "stock", Buttons + "ButtonUndo")] // before the star flies
    [InlineData(66, Buttons + "ButtonUndo", "stock")] // while the next row comes
    public void The_prize_and_the_bet_stay_in_sight_when_a_full_combo_is_followed_by_a_draw_and_an_undo(int wait, string first, string second)
    {
        using var game = new LevelGame(won: 25, deal: false);
        game.Deal(bet: 2);
        // Plays or draws, one move at a time from a table at rest, until the first full combo has
        // brought a star.
        while (game.Field.GetUserStarCount() == 0)
        {
            Assert.NotNull(game.Session.Until("idle"));
            game.Play(game.Playable() is { } card ? $"card {card.Id}" : "stock");
        }
        // The wait picks the moment to disturb: after 6 frames a draw and then an undo, after 66
        // an undo and then a draw.
        game.Session.Frames(wait);
        game.Play(first);
        game.Session.Frames(8);
        game.Play(second);
        game.Session.Frames(240);
        Assert.True(Parts.Find("GameConsole/Top/Container/Combo/Grid/Icon/StarAnim") is { Active: true, LocalScale.X: 1f });
        Assert.True(Parts.Find("GameConsole/Top/Container/Combo/Grid/Icon/Xbt") is { Active: true });
    }

    [Theory]
    [InlineData(25)] // one combo, again and again
    [InlineData(44)] // three that take turns
    public void The_row_shows_what_was_collected_however_fast_cards_are_played_drawn_and_taken_back(int won)
    {
        using var game = new LevelGame(won: won);
        game.Data.SetPlayerItemCount(PlayerItemType.undo, 100);
        var dice = new Random(won);
        for (var move = 1; move < 60 && game.Level.Result is null; move++)
        {
            // Of the throws 0 to 9, 0 takes a move back, 1 draws even if a card fits, and 2 to 9
            // play a card when there is one.
            var throwing = dice.Next(10);
            if (throwing == 0) game.Session.Tap(Buttons + "ButtonUndo");
            else if (throwing > 1 && game.Playable() is { } card) game.Session.Tap($"card {card.Id}");
            else if (game.Level.Stock > 0) game.Session.Tap("stock");
            else game.Field.AddExtraCards(5);
            game.Session.Frames(dice.Next(4, 70));
            // Only every sixth move is checked; the others go straight on, so that animations keep
            // running into one another.
            if (move % 6 > 0) continue;

            game.Session.Frames(240);
            game.Field.GetComboInfo(out _, out var count, out _);
            var row = Parts.Find($"GameConsole/Top/Container/Combo/Grid/Grid {count}") ?? throw new InvalidOperationException($"move {move}: there is no row of {count}");
            // A light counts as lit when its picture is not the neutral one; comparing with false
            // leaves out a light without a picture.
            var lit = Enumerable.Range(0, count).Count(i => row.Child(i).Part<Image>("Image").Picture?.Name.EndsWith("Streak_Any_r") == false);
            var prize = Parts.Find("GameConsole/Top/Container/Combo/Grid/Icon/StarAnim");
            // The text of the combo ends with its count, so two lights on the row must match "done
            // = 2 }".
            Assert.EndsWith($"done = {lit} }}", game.Level.Combo?.ToString());
            // The move stands on both sides only to be named in a failure; a prize that is missing
            // or hidden counts as scale 0.
            Assert.Equal((move, true, 1f), (move, row.Active, prize is { Active: true } ? prize.LocalScale.X : 0f));
        }
    }
}

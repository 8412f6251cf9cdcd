/*
 * Follows a level to its end: the win, the pay for cards left in the stock, the loss, and the
 * offer of extra cards. Won plays the only field card and leaves three cards in the stock. The win
 * is noticed in OnUpdate and not in the tap, so a test has to update the field once more before it
 * looks at the result. Views still in their tables can hold the win back.
 */
using static CardType;
using static SuitType;

public class LevelEndTests
{
    /// <summary>
    /// Changes the config it is given, setting the pay for leftover stock cards. The update before
    /// the tap shows that a field with a card left is not complete.
    /// </summary>
    static GameFieldInfo Won(GameFieldInfo.Config config)
    {
        config.coins_deck_card = 10;
        config.coins_deck_card_add = 5;
        var field = TestField.Play(config, c_5, spades, TestField.Card(1, c_6), TestField.Stock(2, c_2), TestField.Stock(3, c_3), TestField.Stock(4, c_4));
        field.OnUpdate(.02f);
        Assert.False(field.IsGameComplete());
        field.OnCardTap(1);
        return field;
    }

    [Fact]
    public void What_is_left_of_the_stock_pays_more_with_each_card()
    {
        var field = Won(new());
        field.OnUpdate(.02f);
        Assert.Equal(GameCompleteState.startwin, field.AddViewTable<GameCompleteView>().Items[0].state);
        // The pay rises by 5 with each leftover card, and the total is also the player's whole
        // coin count because nothing else paid.
        Assert.Equal((10 + 15 + 20, 45, 3), (field.GetUserCoinsCount(), field.GetUserEndDeckCoins(), field.GetUserEndDeckCard()));
    }

    [Fact]
    public void The_win_waits_for_rewards_that_are_still_on_their_way()
    {
        // With a card_count of 1, the single card played by Won already earns the star, whose view
        // then delays the win.
        var field = Won(new() { combo_enabled = true, combo_len = [new() { type = ComboType.star, card_count = 1 }] });
        field.OnUpdate(.02f);
        Assert.False(field.IsGameComplete());
        field.ClearViewTable<ConsoleStarChainView>();
        var jackpot = field.AddView<ShowJackpotCardView>(-1);
        field.OnUpdate(.02f);
        Assert.False(field.IsGameComplete());
        // A jackpot view stops blocking once it is fading; it need not be gone from its table.
        jackpot.state = ShowJackpotCardView.Fading;
        field.OnUpdate(.02f);
        Assert.True(field.IsGameComplete());
    }

    [Fact]
    public void Won_cards_are_shown_one_after_the_other_without_a_pause_between_them()
    {
        var field = TestField.Play(c_5, spades, TestField.Card(1, c_9));
        // Each wait is read before its own view is added, so it covers only the views ahead of it.
        // One show lasts 2, which gives 0, 2, 4 and 6.
        float[] waits = [.. Enumerable.Range(0, 4).Select(card =>
        {
            var wait = field.GetWaitComboTime();
            field.AddView<ShowPlusCardView>(card).tmwaitmove = wait;
            return wait;
        })];
        Assert.Equal([0f, 2f, 4f, 6f], waits);
    }

    [Fact]
    public void A_game_of_the_bot_gets_its_plus_cards_and_is_paid_once_though_a_star_ends_it()
    {
        var top = TestField.Card(1, c_6);
        // Playing the 6 on the 5 uncovers plus_2, which adds two cards to the two in the stock.
        // Four leftover cards at 10 coins make 40; a second payment would show as more.
        var level = TestField.Play(c_5, spades, top, TestField.Under(top, TestField.Card(2, plus_2)), TestField.Stock(3, c_9), TestField.Stock(4, c_9)).GetData();
        var field = new GameFieldInfo(7);
        var config = BotGame.PlainConfig;
        (config.coins_deck_card, config.combo_len) = (10, [new() { type = ComboType.star, card_count = 1 }]);
        Assert.Equal(BotResult.game_complete, BotGame.Play(field, level, config));
        Assert.Equal((40, 4, 1), (field.GetUserEndDeckCoins(), field.GetUserEndDeckCard(), field.GetUserStarCount()));
    }

    [Fact]
    public void The_piggy_bank_fan_always_has_twenty_cards()
    {
        var field = Won(new() { is_piggy_bank = true });
        field.OnUpdate(.02f);
        // Only three cards are left in the stock, so the size of the fan does not depend on it.
        Assert.Equal(20, field.AddViewTable<MovePiggiBankCard>().Count);
        Assert.Equal(18, field.GetFieldCardCount());
    }

    [Fact]
    public void A_player_who_leaves_has_lost()
    {
        var field = TestField.Play(c_5, spades, TestField.Card(1, c_6));
        field.CreateGameLose();
        // The second call must not add another view, which Assert.Single checks.
        field.CreateGameLose();
        Assert.Equal(GameCompleteState.startlose, Assert.Single(field.AddViewTable<GameCompleteView>().Items.ToArray()).state);
    }

    [Fact]
    public void An_empty_stock_offers_extra_cards_and_they_bar_the_way_back()
    {
        var field = TestField.Play(c_5, spades, TestField.Card(1, c_9), TestField.Stock(2, c_2));
        // This draws the only stock card, and the emptied stock brings up the offer.
        field.OnCardTap(2);
        Assert.Contains(field.AddViewTable<EnableBoosterView>().Items.ToArray(), view => view is { booster_type: PlayerItemType.extra, enable: true });

        field.AddExtraCards(5);
        Assert.Equal(5, field.GetDeckCardCount());
        field.CardPlayUndo();
        // The undo changes nothing: card 2 stays on the hand and the five extra cards stay in the
        // stock.
        Assert.Equal((2, 5), (field.HandTop(), field.GetDeckCardCount()));
    }
}

/// <summary>What a level offers, and what it costs to use it.</summary>
public sealed class TermsTests
{
    [Fact]
    public void The_first_levels_teach_one_thing_after_another()
    {
        using var game = new LevelGame(deal: false);
        game.Data.SetCustomTipsComplete(LessonId.Wild);
        // Each level asks for the same extras, a jackpot of 2, one wild card and 3 coins. The
        // first two must refuse them all, the third allows only undo, and the fourth lets
        // everything through.
        var offers = from number in (int[])[1, 2, 3, 4]
                     let level = game.Match.GetGameConfig(new() { level_num = number, jackpot_size = 2, wild_count = 1, coins_count = 3, combo_len = MatchMgr.GetComboInfo([6]) })
                     select (level.undo_enabled, level.extra_enabled, level.wild_enabled, level.jackpot_size, level.wild_count, level.coins_count);
        Assert.Equal([(false, false, false, 0, 0, 0), (false, false, false, 0, 0, 0), (true, false, false, 0, 0, 0), (true, true, true, 2, 1, 3)], offers);
    }

    /// <summary>
    /// Three wins are one too few for signs and four bring four kinds of them, unless the salon is
    /// complete, which takes them away again.
    /// </summary>
    [Theory]
    [InlineData(3, false, 0)]
    [InlineData(4, false, 4)]
    [InlineData(4, true, 0)]
    public void Tarot_signs_lie_on_cards_from_the_fourth_win_until_the_last_guest_the_rarest_first(int won, bool complete, int marks)
    {
        using var game = new LevelGame(won: won, deal: false);
        game.Data.GetPlayerGeneralInfo().salon_seance_complete = complete;
        var perks = game.Match.GetGameConfig(new() { level_num = 5 }).perk_proportion_arr ?? [];
        Assert.Equal(marks, perks.Length);
        // Comparing the list with its own sorted copy shows that the smallest proportion comes
        // first.
        Assert.Equal(perks.Select(static perk => perk.proportion).Order(), perks.Select(static perk => perk.proportion));
        // Event levels carry no signs in any of the three cases.
        Assert.Empty(game.Match.GetTLEGameConfig(new() { level_num = 5 }).perk_proportion_arr ?? []);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Undo_gets_more_expensive_up_to_the_third_time_and_with_the_bet(int bet)
    {
        using var game = new LevelGame(deal: false);
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 100_000);
        game.Deal(bet);
        List<int> paid = [];
        for (var i = 0; i < 4; i++)
        {
            // The price is read before the use is booked, because each use can raise the next one.
            paid.Add(game.Match.GetBoosterCost(PlayerItemType.undo));
            game.Match.AddBoosterUse(PlayerItemType.undo, isBought: true);
        }
        // The third price stands twice, since the fourth undo costs no more than the third.
        int[] prices = [game.Data.GetLevelUndo_1_Cost(), game.Data.GetLevelUndo_2_Cost(), game.Data.GetLevelUndo_3_Cost(), game.Data.GetLevelUndo_3_Cost()];
        Assert.Equal(prices.Select(price => price * bet), paid);
        Assert.Equal(paid.Sum(), game.Match.GetLevelCoinsSpendCount());
    }

    /// <summary>
    /// A tenth of 45 is 4.5 and must come out as 5, so cutting off the fraction or rounding to the
    /// even number would fail. With the bet, 250 times 4 is 1000, which gives 100 back.
    /// </summary>
    [Theory]
    [InlineData(45, 1, 5)]
    [InlineData(250, 4, 100)]
    public void A_lost_level_gives_a_tenth_of_its_entry_back(int cost, int bet, int back)
    {
        using var game = new LevelGame();
        // Cost and bet are written straight into the running level, so the result does not depend
        // on what this level really costs.
        var level = game.Match.GetGameStart() ?? throw new InvalidOperationException("No level runs.");
        (level.level_info.cost_level, level.play_level_xbt) = (cost, bet);
        Assert.Equal(back, game.Match.GetCoinsOnLoseLevel());
    }

    [Fact]
    public void A_restarted_level_lays_out_coins_but_no_second_jackpot_and_can_be_won()
    {
        using var game = new LevelGame();
        var level = game.Field.GetConfig();
        (level.jackpot_size, level.wild_count, level.plus_count, level.chips_count, level.coins_count) = (3, 1, 1, 1, 2);
        game.Field.SetConfig(level);
        // One move is needed to bring up the undo button, whose disappearance is checked after the
        // restart.
        game.Play("stock");
        game.Session.Frames(60);
        var undo = game.Windows.GetWindowObj<GameConsole>()?.Part("Bottom/Container/ButtonUndo");
        Assert.True(undo?.Active);
        game.Match.RestartGame();
        Assert.False(undo?.Active); // there is nothing to take back any more
        level = game.Field.GetConfig();
        // Of the five extras set above, only the 2 coins outlast the restart; the others could
        // otherwise be won twice.
        Assert.Equal((0, 0, 0, 0, 2), (level.jackpot_size, level.wild_count, level.plus_count, level.chips_count, level.coins_count));
        game.Session.Frames(60);
        game.PlayToTheEnd();
        Assert.Equal(("win", 0), (game.Level.Result, game.Errors));
    }
}

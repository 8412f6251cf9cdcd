/*
 * Plays a small level to its end and checks what LevelBooks then pays, counts, reports and saves.
 * The constructor prepares a player, two daily quests and a field where card 1, a six on the open
 * five, is the last card of the table, with two more left in the stock. A test changes what it
 * needs, taps card 1 and calls Step, which runs the field, then the books, then applies the world.
 * Results are read from the shared player data or, for reports and saves, from components in the
 * world.
 */
using static Korva.Utilites.AnalyticEventType;

/// <summary>What a won level pays, counts and reports, in this order.</summary>
public sealed class LevelBooksTests : IDisposable
{
    const int Wins = 12, Coins = 500, Bet = 2, Stars = 3;

    readonly DataGame data = DataGame.Loaded();
    readonly GameComponent game;
    readonly LevelBooks books;

    public LevelBooksTests()
    {
        WorldMgr.InitWorldManagers(data.World);
        data.Data.SetPlayerWin(Wins);
        data.Data.SetPlayerItemCount(PlayerItemType.coins, Coins);
        data.Data.SetDailyQuest(1, true, "1", "collecting_star", QuestKey.Stars, 25, 50, DailyQuest.DQ_Collect_Stars);
        data.Data.SetDailyQuest(3, true, "3", "passing_levels", QuestKey.WinThreeStars, 10, 100, DailyQuest.DQ_Stars);

        game = data.World.New<GameComponent>();
        game.fieldinfo = TestField.Play(new() { coins_deck_card = 10, coins_level_reward = 40 }, CardType.c_5, SuitType.spades,
            TestField.Card(1, CardType.c_6), TestField.Stock(2, CardType.c_2), TestField.Stock(3, CardType.c_3));
        (game.play_level_xbt, game.play_level_num) = (Bet, 20);
        game.level_info = new() { level_num = 20, crescent = 1 };
        data.World.Apply();
        // The stars are put on the table without the bet; the books multiply them when they count,
        // so 3 stars at a bet of 2 make 6 for quest 1.
        game.fieldinfo.ChangeUserStarCount(Stars);
        books = new(game);
        data.Frames(2);
    }

    public void Dispose() => data.Dispose();

    /// <summary>
    /// The field must be updated before the books run: a tap made before the step is then booked
    /// within this same step.
    /// </summary>
    void Step()
    {
        game.fieldinfo.OnUpdate(.02f);
        books.Run();
        data.World.Apply();
    }

    [Fact]
    public void A_level_is_booked_with_its_last_card_prizes_first_then_progress_reports_quests_and_the_save()
    {
        // A step with card 1 still on the table must book nothing, which shows that the tap below
        // is what sets the booking off.
        Step();
        Assert.Equal((false, Coins), (game.is_booked, data.Data.GetPlayerItemCount(PlayerItemType.coins)));

        game.fieldinfo.OnCardTap(1);
        Step();
        const int paid = Bet * (10 + 10 + 40); // two cards of the stock, and the level
        Assert.Equal(Coins + paid, data.Data.GetPlayerItemCount(PlayerItemType.coins));

        var told = data.World.Filter<SenderAnalyticComponent>();
        List<AnalyticEventType> order = [];
        foreach (var (_, act) in told)
            if (act.type != d2d_set_user_profile) order.Add(act.type); // goes with every save
        Assert.Equal([d2d_levelup, levelend, moon_get, d2d_coins_get, d2d_coins_get, combo_rate, combo_wild_rate], order);
        List<object?> reward = [];
        foreach (var (_, act) in told)
        {
            if (act.type == d2d_levelup) Assert.Equal(Wins + 1, act.param[AnalyticParam.item_value]);
            // The report of the level's end holds the balance after payment, 500 + 120 = 620, so
            // the coins have to be paid before it is written.
            if (act.type == levelend) Assert.Contains(Coins + paid, act.param.Values);
            if (act.param.ContainsValue("Reward_Win")) reward.AddRange(act.param.Values);
        }
        // The level's own reward is reported with the bet applied, 2 * 40 = 80, apart from the
        // coins for the stock cards.
        Assert.Contains(Bet * 40, reward);

        WrapData? saved = null;
        // The last save found wins, and the pattern below accepts it only with exactly one entry
        // of totals and one of quests.
        foreach (var (_, save) in data.World.Filter<SaveDataComponent>()) saved = save.data;
        if (saved is not { pi: { } items, ps: [var total], pdq: [var quests] }) throw new InvalidOperationException("Nothing is saved.");
        Assert.Equal((Wins + 1, Coins + paid), (total.wincount, Assert.Single(items, static item => item.pt == (int)PlayerItemType.coins).count));
        Assert.Equal((Stars * Bet, 1), (quests.dqcc1, quests.dqcc3)); // the stars that were won, and one level with all of the table's
    }

    [Fact]
    public void What_a_level_of_the_map_has_taught_the_fair_does_not_teach_again()
    {
        const int plusLesson = 118, fairWithPlus = 902;
        data.Data.AddTLEPlayIndex(TLEType.tle);
        data.Data.SetLevelTipsComplete(GameFieldModifier.tle); // by the fair's first level
        // Without this check the test would prove nothing, since the fair could have offered level
        // 902 from the start.
        Assert.NotEqual(fairWithPlus, data.Data.GetTLELevelInfo().level_num);

        // The number changes after the books were made, so they have to read it from the game at
        // the moment of booking.
        game.play_level_num = plusLesson;
        game.fieldinfo.OnCardTap(1);
        Step();
        Assert.Equal(fairWithPlus, data.Data.GetTLELevelInfo().level_num);
    }

    [Fact]
    public void A_beginner_without_a_star_can_uncover_the_piece_that_he_is_led_to()
    {
        (game.play_level_num, game.play_level_xbt) = (3, 1);
        // Takes back the three stars of the constructor, so the level is won with none and the
        // piece can't be paid for from its stars.
        game.fieldinfo.ChangeUserStarCount(-Stars);
        game.fieldinfo.OnCardTap(1);
        Step();
        Assert.True(data.Data.UncoverTarotPeace(0, out _, out _));
    }

    [Fact]
    public void The_last_card_counts_for_the_quests_of_its_own_level()
    {
        data.Data.SetDailyQuest(2, true, "2", "collecting_cards", QuestKey.RedCards, 5, 50, DailyQuest.DQ_Collect_Red);
        var config = game.fieldinfo.config;
        (config.combo_enabled, config.combo_len) = (true, [new() { type = ComboType.star, card_count = 3 }]);
        game.fieldinfo.SetConfig(config);
        // Connects the field's own counting of cards to the daily quests; the count checked below
        // comes through this call.
        game.fieldinfo.CountQuest = dailyQuestMgr.SetDailyQuest;
        game.fieldinfo.OnCardTap(1);
        Step();
        // One card was tapped, so the quest stands at 1 of 5, and nothing is left over in the
        // count of what is not complete.
        Assert.Equal((1, 0), (data.Data.GetDailyQuestCurrentCount(2), data.Data.GetDailyNotCompleteCount(2)));
    }

    [Fact]
    public void What_is_booked_is_neither_paid_again_nor_taken_back()
    {
        game.fieldinfo.OnCardTap(1);
        Step();
        var (coins, stars) = (data.Data.GetPlayerItemCount(PlayerItemType.coins), data.Data.GetPlayerItemCount(PlayerItemType.star));
        // The undo comes after the booking. The 100 steps that follow, 2 seconds of play, give the
        // books every chance to pay twice or to take something back.
        game.fieldinfo.CardPlayUndo();
        for (var i = 0; i < 100; i++) Step();
        Assert.True(game.fieldinfo.IsGameComplete());
        Assert.Equal((coins, stars, Wins + 1), (data.Data.GetPlayerItemCount(PlayerItemType.coins), data.Data.GetPlayerItemCount(PlayerItemType.star), data.Data.GetPlayerWin()));
    }

    [Fact]
    public void Three_stars_are_those_on_the_table_not_those_that_the_bet_makes()
    {
        // Leaves 2 stars on the table. At a bet of 2 they count as 4 for quest 1, but quest 3
        // stays at 0, although 4 would be enough if it looked at the multiplied number.
        game.fieldinfo.ChangeUserStarCount(-1);
        game.fieldinfo.OnCardTap(1);
        Step();
        Assert.Equal((4, 0), (data.Data.GetDailyQuestCurrentCount(1), data.Data.GetDailyQuestCurrentCount(3)));
    }
}

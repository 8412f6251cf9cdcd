/*
 * Exercises the player's purse and what fills or empties it through DataMgr: coins, chips, the
 * slot machine, stars, talismans, quizzes, day cards, contest chests and server rows. xUnit builds
 * a new instance for each case, so every case starts from its own DataGame.Loaded() and Dispose
 * ends it. A test sets a balance, calls the operation, then reads the balance and the returned
 * values, which have to agree. Days and delays pass through App.Clock.Sleep.
 */
using RealtimePlugin;

/// <summary>
/// xUnit never runs classes of one collection at the same time, and these tests share static state
/// such as App.Clock.
/// </summary>
[Collection("managers")]
public sealed class PurseTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(3, 10, 13, 10, 0)]
    [InlineData(3, -10, 0, 0, 3)] // more can't be taken than there is
    [InlineData(int.MaxValue - 1, 10, int.MaxValue, 10, 0)] // a purse that overflowed would be empty
    public void Coins_come_and_go(int held, int change, int left, int got, int spent)
    {
        // Setting a count must leave the totals alone: with 3 held and 10 added, total_get is 10
        // and not 13.
        Data.SetPlayerItemCount(PlayerItemType.coins, held);

        if (change > 0) Data.AddPlayerItem(PlayerItemType.coins, change);
        else Data.RemovePlayerItem(PlayerItemType.coins, -change);

        var coins = Data.GetPlayerItemInfo(PlayerItemType.coins);
        // Totals differ at the two limits. Taking 10 from 3 counts 3 as spent, while adding 10 to
        // int.MaxValue - 1 counts 10 as got although only 1 fits.
        Assert.Equal((left, got, spent), (coins.count, coins.total_get, coins.total_spend));
    }

    /// <summary>
    /// Both kinds of chips count towards the ten, so with 4 and 3 held only 3 of 5 fit, and with 4
    /// and 6 none do. A negative gift changes nothing.
    /// </summary>
    [Theory]
    [InlineData(4, 3, 5, 3)]
    [InlineData(4, 6, 5, 0)]
    [InlineData(0, 0, 5, 5)]
    [InlineData(0, 0, -2, 0)]
    public void Free_chips_fill_the_purse_but_never_beyond_its_ten(int chips, int premium, int given, int got)
    {
        Data.SetPlayerItemCount(PlayerItemType.chips, chips);
        Data.SetPlayerItemCount(PlayerItemType.chips_premium, premium);

        Data.AddPlayerChipsCount(given);

        Assert.Equal(chips + got, Data.GetPlayerItemCount(PlayerItemType.chips));
    }

    [Fact]
    public void The_slot_machine_starts_on_a_prize_and_pays_by_the_bet()
    {
        Data.SetRandomStartSlotIndex();
        var first = Data.GetSlotReward(1);
        Assert.NotEqual(SlotRewardType.none, first);

        // As many steps as the order has entries lead once round the machine, back to the first
        // prize.
        for (var spin = 0; spin < Data.GetSlotRewardOrder().Length; spin++) Data.AddSlotIndex();
        Assert.Equal(first, Data.GetSlotReward(1));

        // The purse was empty, so the coins in it are just this prize: the bet of 3 times the
        // amount for the player's level.
        Data.AddSlotReward(SlotRewardType.coins2_1, 3, out var item, out var count);
        Assert.Equal((PlayerItemType.coins, 3 * Data.GetPlayerLevelData().slot_coins2_1), (item, count));
        Assert.Equal(count, Data.GetPlayerItemCount(PlayerItemType.coins));
    }

    [Fact]
    public void Stars_buy_the_collection_piece_by_piece_and_are_never_lost()
    {
        Data.AddPlayerItem(PlayerItemType.star, 30);
        var cards = Data.GetCSVTable<CSVTarotData>();

        Assert.Equal(cards[0].cost_1, Data.GetCurStagePeaceTarotStarCount());
        // The arguments are stars, card and piece, both counted from 0. Paying the first piece
        // moves the asked price on to cost_2.
        Data.SetTarotStarCount(cards[0].cost_1, 0, 0);

        Assert.Equal(cards[0].cost_2, Data.GetCurStagePeaceTarotStarCount());
        Assert.Equal(30 - cards[0].cost_1, Data.GetPlayerStarTarotDelta());
        Assert.Equal(1, Data.GetLastCardOpenPeaceAnalyticNum());
        // A cost of 0 means that the card has no such piece, and completeness must not wait for
        // it.
        for (var card = 0; card < cards.Length; card++)
            for (var piece = 0; piece < 5; piece++)
                if (cards[card].Costs[piece] > 0) Data.SetTarotStarCount(1, card, piece);
        Assert.True(Data.IsTarotCardComplete());
    }

    [Fact]
    public void A_card_is_uncovered_in_order_and_its_last_piece_pays_for_all_of_it()
    {
        var cards = Data.GetCSVTable<CSVTarotData>();
        var pieces = cards[0].Costs.Count(cost => cost > 0);
        // Enough for the whole first card, but one star short of the first piece of the second.
        Data.AddPlayerItem(PlayerItemType.star, cards[0].Costs.Sum() + cards[1].cost_1 - 1);
        Assert.False(Data.UncoverTarotPeace(1, out _, out _)); // the first card comes first

        for (var piece = 0; piece < pieces; piece++)
        {
            var before = Data.GetPlayerItemCount(PlayerItemType.coins);
            Assert.True(Data.UncoverTarotPeace(0, out var uncovered, out var goods));
            // A piece gives one kind of goods, the last one five kinds. With five pieces that is
            // piece 4.
            Assert.Equal((piece, piece == pieces - 1 ? 5 : 1), (uncovered, goods.Count));
            Assert.Equal(before + goods[PlayerItemType.coins], Data.GetPlayerItemCount(PlayerItemType.coins));
        }
        // Wild cards come with the last piece alone, so their count is exactly reward5_wild.
        Assert.Equal(cards[0].reward5_wild, Data.GetPlayerItemCount(PlayerItemType.wild));
        Assert.False(Data.UncoverTarotPeace(0, out _, out _) || Data.UncoverTarotPeace(1, out _, out _)); // a star is missing
    }

    /// <summary>
    /// One spin uses one kind of chips, and premium ones go first. That is why 9 chips and 1
    /// premium can't pay a bet of 2, though there are ten in all. A bet of 2 in premium chips gives
    /// 4 of the prize.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 3, true, PlayerItemType.chips, 3)]
    [InlineData(5, 2, 2, true, PlayerItemType.chips_premium, 4)]
    [InlineData(2, 0, 3, false, PlayerItemType.chips, 0)]
    [InlineData(9, 1, 2, false, PlayerItemType.chips_premium, 0)]
    [InlineData(5, 0, -1, false, PlayerItemType.chips, 0)]
    public void A_spin_takes_its_bet_and_premium_chips_pay_double(int chips, int premium, int bet, bool spins, PlayerItemType taken, int times)
    {
        // With a single row in the table, the machine lands on it wherever it stops.
        Data.AddCSVTable("Tables/SlotMachine/Slot_Reward", new[] { new CSVSlotRewardOrder { xbet1 = SlotRewardType.undo, xbet2 = SlotRewardType.wild, xbet3 = SlotRewardType.free } });
        Data.SetPlayerItemCount(PlayerItemType.chips, chips);
        Data.SetPlayerItemCount(PlayerItemType.chips_premium, premium);

        Assert.Equal(spins, Data.SpinSlot(bet, out var spin));

        // A refused spin still names the chips it would have used, with a count of 0.
        Assert.Equal((taken, times), (spin.Chips, spin.Count));
        Assert.Equal(times, Data.GetPlayerItemCount(spin.Item));
        // Double pay isn't a double price: 5 + 2 chips less a bet of 2 leave 5.
        Assert.Equal(chips + premium - (spins ? bet : 0), Data.GetPlayerTotalChipsCount());
    }

    [Fact]
    public void The_talisman_pays_each_time_it_is_full_and_once_for_its_grade()
    {
        // Level 2 with its upgrade reward still waiting gives both payments something to pay.
        Data.SetTLETalismanLevel(TLEType.tle, 2);
        Data.SetTLETalismanUpgaredReward(TLEType.tle, true);

        var (coins, grade) = (Data.TakeTLETalisman(TLEType.tle), Data.TakeTLETalismanGrade(TLEType.tle));
        Assert.True(coins > 0 && grade > 0);
        Assert.Equal((0, 0), (Data.TakeTLETalisman(TLEType.tle), Data.TakeTLETalismanGrade(TLEType.tle)));
        App.Clock.Sleep(TimeSpan.FromSeconds(Data.GetTLETalismanTimeDelay(TLEType.tle)));
        Assert.Equal(coins, Data.TakeTLETalisman(TLEType.tle));
        // Two full talismans and one grade: the grade must not be paid again after the delay.
        Assert.Equal(2 * coins + grade, Data.GetPlayerItemCount(PlayerItemType.coins));
    }

    [Theory]
    [InlineData(true, false, true, true)]
    [InlineData(false, false, false, false)] // asked again another day, for other crescents
    public void A_quiz_costs_crescents_once_and_one_right_answer_leads_on(bool first, bool second, bool third, bool leadsOn)
    {
        var visits = Data.GetCSVTable<CSVSalonSeanceData>();
        var index = Array.FindIndex(visits, visit => visit.type == SalonSeanceType.blitz);
        Data.SetPlayerSalonSeanceIndex(index);
        // Without crescents the quiz is refused, whatever the answers.
        Assert.False(Data.FinishSalonBlitz(first, second, third, out _));
        Data.AddPlayerItem(PlayerItemType.crescent, visits[index].blitz_cost);

        Assert.True(Data.FinishSalonBlitz(first, second, third, out var coins));
        // The exact price was given, so a second try has nothing to pay with.
        Assert.False(Data.FinishSalonBlitz(first, second, third, out _));

        var prices = Data.GetPlayerLevelData();
        // The first case has answers 1 and 3 right and earns both their prizes. With none right
        // there is the consolation sum, and the visit stays where it is.
        Assert.Equal(leadsOn ? prices.blitz_answer1 + prices.blitz_answer3 : prices.blitz_lose_coins, coins);
        Assert.Equal((coins, 0), (Data.GetPlayerItemCount(PlayerItemType.coins), Data.GetPlayerItemCount(PlayerItemType.crescent)));
        Assert.Equal(leadsOn ? index + 1 : index, Data.GetPlayerSalonSeanceIndex());
    }

    [Fact]
    public void A_card_of_the_day_is_paid_once_and_drawn_once_a_day()
    {
        Assert.True(Data.TryPayDayCard()); // the first is free
        Data.DrawDayCard(SalonCardsPlayer.CARD_SUN);
        Assert.True(Data.HasDayCard() && Data.GetTimeToBuff() > 0);

        App.Clock.Sleep(TimeSpan.FromDays(1));
        Data.SecondsToOneDayLeft(Data.GetCurrentUnixTime()); // the quests notice the new day first
        Assert.False(Data.HasDayCard());
        var price = Data.GetDayCardPrice();
        // One coin short must be refused, and the exact price must do.
        Data.SetPlayerItemCount(PlayerItemType.coins, price - 1);
        Assert.False(Data.TryPayDayCard());
        Data.AddPlayerItem(PlayerItemType.coins, 1);

        Assert.True(price > 0 && Data.TryPayDayCard());
        Assert.True(Data.TryPayDayCard()); // after an interruption before the draw he pays nothing more
        Assert.Equal((0, false), (Data.GetPlayerItemCount(PlayerItemType.coins), Data.HasDayCard()));
        Data.DrawDayCard(SalonCardsPlayer.CARD_MOON);
        // Only the draw uses up the payment. After it, paying again on the same day is refused.
        Assert.Equal((true, SalonCardsPlayer.CARD_MOON, false), (Data.HasDayCard(), Data.GetCardTypePlayer(), Data.TryPayDayCard()));
    }

    [Fact]
    public void A_card_drawn_after_midnight_takes_no_quests_away()
    {
        // Notes the current day, so that the sleep below leads into one the quests haven't seen
        // yet.
        Data.SecondsToMidnight(Data.GetCurrentUnixTime());
        App.Clock.Sleep(TimeSpan.FromDays(1));
        Data.DrawDayCard(SalonCardsPlayer.CARD_SUN);
        // Drawing must not mark the new day as noticed, or the quests would miss their change.
        Assert.True(Data.HasDayCard() && Data.CheckIsNewDay());

        Data.SecondsToMidnight(Data.GetCurrentUnixTime());
        Assert.True(Data.HasDayCard() && !Data.CheckIsNewDay());
    }

    [Fact]
    public void The_teams_chest_pays_a_stage_once()
    {
        const uint me = 5;
        // The chest row below carries this id as its user_id.
        game.World.One<ChatComponent>().user.id = me;
        var now = GlobalUtilites.ToUnix(App.Clock.UtcNow);
        Data.SetServerTime((uint)now);
        var stage = new Chat.StageRow { contest_id = 2, stage = 1, type_id = Chat.ContestType.Chest, begin_at = now - 10, end_at = now + 100 };

        Data.OnContestStartCallback([stage]);
        // The same stage arriving twice must leave one contest and one score record.
        Data.OnContestStartCallback([stage]);
        Data.AddContestScore(30);
        // The server's "Coins" has to be understood despite its capital. The prize of stage 2 is
        // there to show that taking stage 1 leaves it alone.
        Data.OnContestStageChangeCallback([new Chat.ChestRow { user_id = me, rewards = [new() { stage = 1, item = "Coins", qty = 40 }, new() { stage = 2, item = "wild", qty = 1 }] }]);

        Assert.Single(Data.GetContestData());
        Assert.Equal(30, Assert.Single(Data.GetDataTable<PlayerContestInfo>()).score_count);
        Assert.Equal(40, Data.AddChestRewardToPlayer(2, 1)[PlayerItemType.coins]);
        Assert.Empty(Data.AddChestRewardToPlayer(2, 1));
        Assert.Equal((40, 0), (Data.GetPlayerItemCount(PlayerItemType.coins), Data.GetPlayerItemCount(PlayerItemType.wild)));

        Data.OnContestEndCallback([new Chat.Contest { id = 2 }]);
        Assert.Single(Data.GetContestData()); // its time isn't over
        // The stage ends 100 seconds after now, so 101 are past it.
        App.Clock.Sleep(TimeSpan.FromSeconds(101));
        Data.OnContestEndCallback([new Chat.Contest { id = 2 }]);
        Assert.Empty(Data.GetContestData());
    }

    [Fact]
    public void Rows_of_the_server_replace_those_with_their_number()
    {
        Data.AddServerTable([new RoomData { id = 1, score = 1 }, new RoomData { id = 2, score = 2 }], newTable: false);
        // Row 1 is replaced in its place and row 3 goes to the end, hence 5, 2, 3. A table that
        // was never sent reads as empty, not as null.
        Data.AddServerTable([new RoomData { id = 1, score = 5 }, new RoomData { id = 3, score = 3 }], newTable: false);

        Assert.Equal([5, 2, 3], Data.GetServerTable<RoomData>().Select(room => room.score));
        Assert.Empty(Data.GetServerTable<RoomMembersData>());
    }
}

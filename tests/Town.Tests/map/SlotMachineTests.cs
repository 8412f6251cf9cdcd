/// <summary>An evening at the slot machine.</summary>
public sealed class SlotMachineTests
{
    /// <summary>
    /// Panel ends in a slash because the name of a part is appended to it, while Door and Leave are
    /// complete paths.
    /// </summary>
    const string Door = "MainPanel/MainPanel/TopRight/Container/ButtonSlot/Button", Panel = "SlotMachineGame/SlotMachineGame/Center/",
        Leave = "SlotMachine/SlotMachine/TopRight/Container/ButtonX";

    [Fact]
    public void A_prize_is_the_players_before_the_reels_stand_still_and_the_map_shows_the_sum()
    {
        // Two chips, so that one remains after the spin and a second, unwanted spin would show in
        // the count.
        using var game = GoToMachine(chips: 2);
        PrepareCoins(game);
        var coins = game.Data.GetPlayerItemCount(PlayerItemType.coins);

        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        // Three frames are far too few for the reels to stop, so coins found now were booked at
        // the start of the spin.
        game.Session.Frames(3);
        var won = game.Data.GetPlayerItemCount(PlayerItemType.coins) - coins;
        Assert.Equal((game.Data.GetPlayerLevelData().slot_coins1, 1), (won, game.Data.GetPlayerTotalChipsCount()));

        // The results of these two taps are ignored, because only their lack of effect matters:
        // one chip must still be left, and Machine throws if the player has left the place.
        game.Session.Tap(Leave); // not while they turn
        game.Session.Tap(Panel + "ButtonPlay");
        Assert.NotNull(game.Session.Until(() => !Machine(game).IsPlay(), 12f));
        Assert.Equal(1, game.Data.GetPlayerTotalChipsCount());

        Assert.Null(game.Session.Tap(Leave));
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<Reward>() is { HasBody: true }, 15f));
        // The sum is the same as during the spin, so the window on the map only shows the prize
        // and does not pay it a second time.
        Assert.Equal((coins + won, 0), (game.Data.GetPlayerItemCount(PlayerItemType.coins), game.Errors));
    }

    [Fact]
    public void Without_chips_the_machine_gives_some_for_a_video_and_then_sells_golden_ones_once()
    {
        using var game = GoToMachine(chips: 1);
        // Uses up the only chip, after which the machine makes its first offer.
        Spin();
        game.Session.Frames(180);
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.NotNull(game.Session.Until(nameof(TestAdvert)));
        // The button can't be tapped from the start, so the tap is repeated until it is accepted.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonReward") is null));
        Assert.NotNull(game.Session.Until(() => game.Data.GetPlayerTotalChipsCount() == DataMgr.SlotVideoChips));

        Empty(PlayerItemType.chips); // the next video has to wait
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.NotNull(game.Session.Until(nameof(TestStore)));
        game.Session.Frames(30);
        Assert.Null(game.Session.Tap("TestStore/ButtonBuy"));
        game.Session.Frames(90);
        // The purchase fills a separate count of golden chips, and GetSlotBuy remembers that it
        // was made, which later keeps the offer from coming back.
        Assert.Equal((game.Data.GetConstVal(ConstType.slotBuyChips), true), (game.Data.GetPlayerItemCount(PlayerItemType.chips_premium), game.Data.GetSlotBuy()));

        Empty(PlayerItemType.chips_premium);
        Assert.True(game.Windows.GetWindowObj<SlotMachineGame>()?.Part("Center/End/Body").Active);
        // Nothing is left to offer, so whether the tap lands is ignored; what counts is that it
        // opens no window.
        game.Session.Tap(Panel + "ButtonPlay");
        game.Session.Frames(30);
        Assert.Equal((WndType.none, 0), (game.Windows.GetActiveWndType(), game.Errors));

        // Leaves one chip and plays it instead of setting the count to 0, so that the offer comes
        // the way it does for a player, at the end of a spin.
        void Empty(PlayerItemType chips)
        {
            game.Data.SetPlayerItemCount(chips, 1);
            Spin();
            game.Session.Frames(180); // the offer comes down
        }

        // Returns only when the reels stand still, so that whatever follows a spin can begin.
        void Spin()
        {
            game.Session.Frames(30);
            Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
            Assert.NotNull(game.Session.Until(() => !Machine(game).IsPlay(), 12f));
        }
    }

    [Theory]
    [InlineData(true, nameof(TestAdvert))]
    [InlineData(false, nameof(TestStore))]
    public void Rapid_presses_for_another_spin_buy_nothing(bool hasVideo, string offer)
    {
        using var game = GoToMachine(chips: 1);
        if (!hasVideo) game.Data.TakeSlotVideoChips(); // the next one has to wait
        // Set again after the video's chips were taken, so that both rows start with exactly one
        // spin.
        game.Data.SetPlayerItemCount(PlayerItemType.chips, 1);
        // The first press spends the chip. The others, ten frames apart, fall while the reels turn
        // or the offer comes down, and although the button accepts them they must not open an
        // advert or the store.
        for (var press = 0; press < 40; press++)
        {
            Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
            game.Session.Frames(10);
        }
        Assert.Equal((0, false, WndType.none), (game.Data.GetPlayerTotalChipsCount(), Machine(game).IsPlay(), game.Windows.GetActiveWndType()));
        game.Session.Frames(40); // the price has been read
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.NotNull(game.Session.Until(offer));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void After_a_video_that_was_broken_off_the_machine_sells_chips()
    {
        using var game = GoToMachine(chips: 1);
        // With no chips left the offer is called up directly, which saves a spin.
        game.Data.SetPlayerItemCount(PlayerItemType.chips, 0);
        Machine(game).TryStartShowBuy(0f);
        game.Session.Frames(90);
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        // Closes the video instead of taking its reward, so no chips are earned and the next press
        // has to lead to the store.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonClose") is null));
        game.Session.Frames(90);
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.NotNull(game.Session.Until(nameof(TestStore)));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_second_finger_can_t_leave_the_machine_while_a_video_earns_chips()
    {
        using var game = GoToMachine(chips: 1);
        game.Data.SetPlayerItemCount(PlayerItemType.chips, 0);
        game.Windows.GetWindowObj<SlotMachineGame>()?.ShowRewarded();
        game.Session.Frames(90);
        // Both buttons are pressed at once, and the video must win: had the player left, its chips
        // would not be seen at the machine.
        game.Session.TapTogether(Panel + "ButtonPlay", Leave);
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("TestAdvert/ButtonReward") is null));
        game.Session.Frames(60);
        Assert.Equal(DataMgr.SlotVideoChips, game.Data.GetPlayerTotalChipsCount());
        // Leaving is only put off while the video runs; afterwards the way back must be open
        // again.
        Assert.Null(game.Session.GoToMap());
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_prize_that_still_flies_lands_at_once_when_the_player_spins_again()
    {
        // Three chips: the first spin leaves two, the second one, which is the count expected
        // while the prize is cut short.
        using var game = GoToMachine(chips: 3);
        PrepareCoins(game);
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<SlotMachine>()?.IsRewardPlay() == true, 12f));
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.Equal((1, true, false), (game.Data.GetPlayerTotalChipsCount(), Machine(game).IsPlay(), game.Windows.GetWindowObj<SlotMachine>()?.IsRewardPlay()));
        // The flight has ended but the prize is still kept, so spinning again must not lose it.
        Assert.True(game.Windows.GetWindowObj<SlotMachine>()?.IsRewardExists());
        Assert.NotNull(game.Session.Until(() => !Machine(game).IsPlay(), 12f));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Chips_that_are_paid_late_reach_a_player_who_waits_at_the_machine()
    {
        using var game = GoToMachine(chips: 1);
        game.Data.SetPlayerItemCount(PlayerItemType.chips, 0);
        // Kept in a variable because the same panel is asked at the end whether its offer has
        // closed.
        var panel = game.Windows.GetWindowObj<SlotMachineGame>() ?? throw new InvalidOperationException("The machine has no panel.");
        panel.ShowBuy(0f);
        game.Session.Frames(90);
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.NotNull(game.Session.Until(nameof(TestStore)));
        game.Session.Frames(30);
        // Puts the payment off: the store closes, but the chips are neither paid nor refused yet.
        Assert.Null(game.Session.Tap("TestStore/ButtonLater"));
        game.Session.Frames(90);
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay")); // it isn't sold twice
        game.Session.Frames(30);
        Assert.False(game.Windows.IsWndExists<TestStore>());

        // The limit is long because the payment is settled only after a while, and the player
        // stays at the machine all that time.
        Assert.NotNull(game.Session.Until(nameof(PaymentDeferred), 61f));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("PaymentDeferred/ButtonClose") is null));
        game.Session.Frames(60);
        // The late chips must arrive in full and take the offer down with them, or the next press
        // would not start a spin.
        Assert.Equal((game.Data.GetConstVal(ConstType.slotBuyChips), false), (game.Data.GetPlayerItemCount(PlayerItemType.chips_premium), panel.Part("Center/Buy/Body").Active));
        Assert.Null(game.Session.Tap(Panel + "ButtonPlay"));
        Assert.True(Machine(game).IsPlay());
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_player_who_has_to_pay_elsewhere_is_told_so_once()
    {
        using var game = GoToMachine(chips: 1);
        storeMgr.InitStoreErrorShow(initXsolla: true, isXsollaError: false);
        game.Session.Frames(60);
        // Fails when the note is missing as well as when it was opened twice.
        Assert.Single(game.Session.Game.Windows, static window => window.Name == nameof(NoteAlternativePayment));
    }

    [Fact]
    public void An_upright_screen_shows_all_three_reels()
    {
        using var game = GoToMachine(chips: 1);
        App.Screen.Set(1080, 2340, fullScreen: false);
        game.Session.Frames(10);
        var edge = game.Windows.GetCameraCmp()?.camera3d?.ViewToWorld(Vector2.One).X ?? 0f;
        // Takes the symbol furthest to the right. Its centre may lie at most 70 percent of the way
        // from the middle of the view to the edge, which leaves room for its other half: with the
        // edge at 5 the limit is 3.5.
        var middleOfTheLast = Machine(game).Node.Part("SlotMachine/field").All<Sprite>().Max(static symbol => symbol.Node.Position.X);
        Assert.InRange(middleOfTheLast, 0f, .7f * edge);
    }

    [Fact]
    public void The_back_key_leads_back_to_the_map()
    {
        using var game = GoToMachine(chips: 1);
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(() => game.Places.GetCurrentLocObj<MainLocation>() is not null && game.IsFree, 15f));
        // The key goes back one step only, so the question about quitting must be neither open nor
        // waiting to open.
        Assert.False(game.Windows.IsWndExistsOrAsked<ConfirmQuit>());
    }

    [Fact]
    public void Without_a_table_of_prizes_the_machine_does_not_open_and_the_map_stays()
    {
        using var game = new MapGame();
        game.Data.SetPlayerItemCount(PlayerItemType.chips, 2);
        // Replaces the table by an empty one once the map is up, so the fault first shows when the
        // door is opened.
        game.Data.AddCSVTable("Tables/SlotMachine/Slot_Reward", Array.Empty<CSVSlotRewardOrder>());
        game.Panel.OnSlot();
        game.Session.Frames(60);
        Assert.Equal((true, 1), (game.IsFree, game.Errors));
    }

    [Theory]
    [InlineData(SlotRewardType.none, SlotLocation.SlotType.coins, 0)]
    [InlineData(SlotRewardType.coins2, SlotLocation.SlotType.coins_many, 3)]
    [InlineData(SlotRewardType.coins1_1, SlotLocation.SlotType.coins, 1)]
    [InlineData(SlotRewardType.coins2_2, SlotLocation.SlotType.coins_many, 2)]
    [InlineData(SlotRewardType.plus, SlotLocation.SlotType.plus, 3)]
    public void The_reels_show_what_was_won_and_nothing_else(SlotRewardType reward, SlotLocation.SlotType symbol, int count)
    {
        // A fixed seed gives the same 300 pictures in each run, so a failure can be repeated.
        var chance = new Random(3);
        for (var spin = 0; spin < 300; spin++)
        {
            var reels = SlotLocation.GetPicture(reward, chance);
            Assert.Equal(count, reels.Count(shown => shown == symbol));
            // Counting one symbol is not enough: for no prize, three plus signs would hold 0 coins
            // and still look like a win. Unless three of a kind were won, at least two different
            // symbols must therefore show.
            Assert.True(count == 3 || reels.Distinct().Count() > 1);
        }
    }

    /// <summary>
    /// Takes the player through the door and returns when the panel is ready for a first spin. The
    /// caller owns the game and has to dispose it.
    /// </summary>
    static MapGame GoToMachine(int chips)
    {
        var game = new MapGame();
        game.Data.SetPlayerItemCount(PlayerItemType.chips, chips);
        game.Session.Frames(60); // the bars slide in
        Assert.Null(game.Session.Tap(Door));
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<SlotMachineGame>()?.Interactive == InteractiveState.start, 10f));
        game.Session.Frames(60);
        return game;
    }

    /// <summary>The next spin brings three of a kind.</summary>
    static void PrepareCoins(MapGame game) =>
        game.Data.GetPlayerSlotInfo().reward_index = Array.FindIndex(game.Data.GetSlotRewardOrder(), static spin => spin.xbet1 == SlotRewardType.coins1);

    /// <summary>
    /// Throws when the player is elsewhere, so asking about the reels also proves that he is still
    /// at the machine.
    /// </summary>
    static SlotLocation Machine(MapGame game) => game.Places.GetCurrentLocObj<SlotLocation>() ?? throw new InvalidOperationException("The machine is gone.");
}

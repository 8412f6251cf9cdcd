/// <summary>The main screen counts what arrives, and the back key leads out step by step.</summary>
public sealed class MainPanelTests
{
    /// <summary>
    /// The path is relative to the main panel, as game.Text expects it, while Session.Tap needs the
    /// name of the window in front.
    /// </summary>
    const string Counter = "Top/Container/Panel/Body/Coin/Text";

    [Fact]
    public void Coins_that_fly_in_are_counted_once_and_only_as_they_land()
    {
        using var game = new MapGame();
        var before = game.Data.GetPlayerItemCount(PlayerItemType.coins);
        // The data have all 500 at once, and only the display lags behind: the flight is asked for
        // separately in the next line.
        game.Data.AddPlayerItem(PlayerItemType.coins, 500);
        game.Windows.CreateCoinsToMainPanel(500);
        game.Windows.StartInteractiveMainPanel();

        List<int> seen = [];
        // The first condition makes sure that at least one number is read, even if no coin were on
        // its way. The range check inside ends a flight that does not finish within 600 frames.
        while (seen.Count == 0 || game.Windows.IsCoinsToMainPanel())
        {
            game.Session.Frames();
            // Keeps the digits alone, because the number is written with separators: 1,234 becomes
            // 1234.
            seen.Add(int.Parse(string.Concat(game.Text(Counter).Where(char.IsDigit))));
            Assert.InRange(seen.Count, 1, 600);
        }
        Assert.Equal((before, before + 500), (seen[0], seen[^1]));
        // Equal to its own sorted copy means that the number did not fall at any time.
        Assert.Equal(seen.Order(), seen);
        // A single jump from the old number to the new one would give 2 different values, so at
        // least 15 show that the coins were counted in as they came.
        Assert.InRange(seen.Distinct().Count(), 15, 25);
        // The landing coins change the display and must not be added to the data a second time.
        Assert.Equal(before + 500, game.Data.GetPlayerItemCount(PlayerItemType.coins));
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData("Bottom/Container/ButtonPlay", nameof(Briefing))]
    [InlineData("Top/Container/Panel/Body/Coin/ButtonStore", nameof(Store))]
    public void Coins_that_still_fly_land_at_once_when_the_player_goes_on(string button, string window)
    {
        using var game = new MapGame(won: 30);
        game.Data.SetFirstDiscountSession(); // otherwise an offer comes before the briefing
        game.Session.Frames(60);
        game.Data.AddPlayerItem(PlayerItemType.coins, 500);
        game.Windows.CreateCoinsToMainPanel(500);
        game.Windows.StartInteractiveMainPanel();
        // Lets the flight get under way before the tap interrupts it.
        game.Session.Frames(30);
        Assert.Null(game.Session.Tap("MainPanel/MainPanel/" + button));
        Assert.NotNull(game.Session.Until(window, 2f));
        Assert.False(game.Windows.IsCoinsToMainPanel());
        // Compares the written text, separators included, so the counter must have reached the
        // full sum and not some number on the way.
        Assert.Equal(LocalizationUtility.GetFormatNumber(game.Data.GetPlayerItemCount(PlayerItemType.coins)), game.Text(Counter));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Coins_that_are_counted_up_begin_at_the_old_number_and_never_jump_ahead()
    {
        using var game = new MapGame();
        var all = game.Data.GetPlayerItemCount(PlayerItemType.coins);
        // Asks the panel to count from 100 below the present sum up to it. The data are not
        // touched, so what is tested is the display alone.
        eventMgr.AddSender(null, EventMsgType.MainPanelShowResource,
            new ShowResData { restype = PlayerItemType.coins, from = all - 100, to = all, tmMove = 1f });
        game.Session.Frames(2);
        game.Windows.StartInteractiveMainPanel();

        List<int> seen = [];
        for (var frame = 0; frame < 240; frame++)
        {
            game.Session.Frames();
            seen.Add(int.Parse(string.Concat(game.Text(Counter).Where(char.IsDigit))));
        }
        // After 101 frames the counter still shows the old number, and by the last of the 240 it
        // has reached the sum.
        Assert.Equal((all - 100, all - 100, all), (seen[5], seen[100], seen[^1]));
        // The first five readings are left out, so the counter may still fall from the full sum to
        // the old number there. From then on it may not go down.
        Assert.Equal(seen.Skip(5).Order(), seen.Skip(5));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void What_was_won_behind_a_window_is_counted_up_once_the_counter_is_back()
    {
        using var game = new MapGame();
        var before = game.Data.GetPlayerItemCount(PlayerItemType.coins);
        // The open window keeps the main panel away, so the coins added below arrive while the
        // counter is out of sight.
        game.Panel.OnOptions();
        game.Session.Frames(60);
        game.Data.AddPlayerItem(PlayerItemType.coins, 300);
        game.Session.Frames(60);
        game.Windows.CloseShowWnd(WndType.window);

        List<int> seen = [];
        for (var frame = 0; frame < 120; frame++)
        {
            game.Session.Frames();
            seen.Add(int.Parse(string.Concat(game.Text(Counter).Where(char.IsDigit))));
        }
        // The first reading after closing must still be the old number. Had the counter moved on
        // behind the window, the player would miss the gain.
        Assert.Equal((before, before + 300), (seen[0], seen[^1]));
        Assert.Equal(seen.Order(), seen);
        // The lower bound rules out a jump, which would give 2 values.
        Assert.InRange(seen.Distinct().Count(), 15, 60);
    }

    [Fact]
    public void The_panel_stays_away_while_somebody_is_about_to_speak()
    {
        using var game = new MapGame();
        game.Panel.OnOptions();
        game.Session.Frames(60);
        var bar = game.Panel.Part("TopRight/Container");
        // Measured after the panel has had 60 frames to leave, since this is the place it has to
        // keep.
        var away = bar.Position;
        // Dialogue 3 is set to activated but not complete, so it is due as soon as the window
        // closes.
        var story = game.Data.GetPlayerDialogInfo(3); // it follows a level
        (story.is_complete, story.is_activated) = (false, true);
        game.Windows.CloseShowWnd(WndType.window);
        for (var frame = 0; frame < 60; frame++)
        {
            game.Session.Frames();
            // Checked after every frame, because a panel that came in briefly and left again would
            // be back at this place at the end.
            Assert.Equal(away, bar.Position);
        }
        // Shows that it was the dialogue that held the panel back, and not a panel that failed to
        // return.
        Assert.True(game.Windows.IsWndActive<Baloon>());
    }

    [Fact]
    public void The_panel_also_stays_away_when_a_dialogue_follows_a_won_level()
    {
        using var game = new LevelGame();
        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until(nameof(LevelComplete)));
        game.Session.Frames(260);
        // Made due only after the level is over and its window has settled, so the dialogue has to
        // be noticed on the way out through the next button.
        var story = game.Data.GetPlayerDialogInfo(3);
        (story.is_complete, story.is_activated) = (false, true);
        var bar = game.Windows.GetWindowObj<MainPanel>()!.Part("TopRight/Container");
        var away = bar.Position;
        game.Play("LevelComplete/ButtonNext");
        // The condition carries a check of its own: whenever Until asks whether the dialogue is
        // there, the bar must still be at its old place.
        Assert.NotNull(game.Session.Until(() =>
        {
            Assert.Equal(away, bar.Position);
            return game.Windows.IsWndActive<Baloon>();
        }, 5f));
    }

    [Fact]
    public void Buttons_follow_what_happens_elsewhere()
    {
        using var game = new MapGame(won: 30);
        var (slot, sofa) = (game.Panel.Part("TopRight/Container/ButtonSlot/Button/Active"), game.Panel.Part("BottomRight/Container/Grid/ButtonFreeCoins/Button/Active"));
        // Without chips the slot button goes dark, and once the free coins are taken the sofa does
        // as well.
        game.Data.SetPlayerItemCount(PlayerItemType.chips, 0);
        game.Data.TakeFreeCoins(1);
        game.Session.Frames(20);
        Assert.Equal((false, false), (slot.Active, sofa.Active));

        game.Data.AddPlayerItem(PlayerItemType.chips, 3); // as from the shop
        // Moves the game's clock on, so that the free coins are due again. Nothing tells the panel
        // about it; the buttons have to find out within the next frames.
        App.Clock.Sleep(TimeSpan.FromHours(2));
        game.Session.Frames(20);
        Assert.Equal((true, true), (slot.Active, sofa.Active));
    }

    [Fact]
    public void The_back_key_asks_before_the_game_ends_and_then_takes_the_question_back()
    {
        using var game = new MapGame();
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until("ConfirmQuit", 2f));
        // The second press must close the question and not count as a yes, which IsOver shows
        // below.
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(() => game.IsFree, 2f));
        Assert.False(game.Session.IsOver);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_salon_without_guests_invites_only_to_the_card_of_the_day(bool isDrawn)
    {
        // With the clock fixed and the guests used up in the next line, the card of the day is the
        // one thing left that the salon can invite to.
        using var game = new MapGame(won: 40, new(2027, 1, 5, 20, 0, 0));
        while (!game.Data.IsPlayerSalonSeanceComplete()) game.Data.FinishSalonSeance([]);
        game.Data.DrawDayCard(SalonCardsPlayer.CARD_FOOL);
        // A day later the card drawn above is out of date, so the player has one to draw again.
        if (!isDrawn) App.Clock.Sleep(TimeSpan.FromDays(1));
        game.Session.Frames(30); // the quests notice the new day first
        game.Data.AddApplicationStartCount();
        game.Data.GetPlayerGeneralInfo().first_time_salon_open_session = false; // as in a new run of the game
        game.Panel.CheckCrescentAlarm();
        // The alarm on the button and the invitation must agree: both present with an undrawn
        // card, both absent otherwise.
        Assert.Equal(!isDrawn, game.Panel.Part("BottomRight/Container/Grid/ButtonSalon/Button/Alarm").Active);
        Assert.Equal(!isDrawn, game.Panel.TakeInvitation());
    }

    [Fact]
    public void Offers_open_one_after_another_without_waiting_for_a_level()
    {
        using var game = new MapGame(won: 30);
        game.Places.ResetShowFlag(); // the welcome offer and the piggy bank both want to be seen
        game.Data.StartOffer();
        Assert.NotNull(game.Session.Until(nameof(Offer1)));
        // Closing the first offer is all the player does; the second has to follow without a level
        // in between.
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(nameof(PiggiBank)));
    }

    [Fact]
    public void Only_a_tap_beside_a_window_closes_it()
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<Options>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(Options)));
        game.Session.Frames(30);
        // Press and release both lie beside the window, but 600 units apart. That is a drag and
        // must leave the window open, while the tap at the same starting point further down closes
        // it.
        game.Session.Down(new(200f, 1000f));
        game.Session.Move(new(200f, 400f));
        game.Session.Up();
        game.Session.Frames(30);
        Assert.True(game.Windows.IsWndActive<Options>());
        game.Session.Tap(new Vector2(200f, 1000f));
        Assert.NotNull(game.Session.Until(() => game.IsFree, 2f));
    }

    [Theory]
    [InlineData(12)]
    [InlineData(60)]
    public void An_idle_map_allocates_next_to_nothing(int won)
    {
        const int frames = 300;
        using var game = new MapGame(won);
        // Runs as many frames beforehand as are measured, so that what is allocated once at the
        // start does not count.
        game.Session.Frames(frames);
        // Counts this thread alone, on which the frames run. The division below drops the
        // remainder: with 300 frames up to 19,499 bytes in all still give 64 and pass.
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Session.Frames(frames);
        // timers write a new text once a second
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / frames, 0, 64);
    }

    [Fact]
    public void A_new_day_brings_new_quests_at_once()
    {
        using var game = new MapGame(won: 30);
        // Some progress on quest 2, so that there is something for the new day to reset. Without
        // it the zeros below could be left over from the start.
        game.Data.SetDailyQuestCurrentCount(2, 3);
        App.Clock.Sleep(TimeSpan.FromDays(1));
        game.Session.Frames(60);
        for (var quest = 1; quest <= 3; quest++) Assert.Equal((true, 0), (game.Data.GetDailyQuest(quest), game.Data.GetDailyQuestCurrentCount(quest)));
    }

    [Fact]
    public void Midnight_changes_the_quests_once()
    {
        using var game = new MapGame(won: 30);
        App.Clock.Sleep(TimeSpan.FromSeconds(game.Data.GetTimeUntilMidnightSeconds() - 1));
        game.Session.Frames(20);
        // Entered when the clock is already close to midnight. If the quests changed once more in
        // the 240 frames that follow, this 3 would be back at 0.
        game.Data.SetDailyQuestCurrentCount(2, 3);
        game.Session.Frames(240);
        Assert.Equal(3, game.Data.GetDailyQuestCurrentCount(2));
    }

    [Fact]
    public void No_button_of_the_main_screen_locks_it()
    {
        using var game = new MapGame(won: 30);
        foreach (var button in game.Panel.Body.All<BaseButton>(inactive: false))
        {
            if (button.messName is "" or "OnPlayFist" or "OnSlot" or "OnSalon" or "OnTLE" or "OnStage") continue; // these lead away from the map
            // Calls the button directly instead of tapping, so buttons that are covered or off the
            // screen are tried as well.
            button.OnClick();
            game.Session.Frames(40); // it has opened
            game.Windows.CloseShowWnd(WndType.window);
            // The message names the button, since the loop would otherwise not tell which one
            // failed.
            Assert.True(game.Session.Until(() => game.IsFree, 3f) is not null, $"{button.messName} has locked the main screen");
        }
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_sale_that_began_meanwhile_is_announced_before_the_piggy_bank()
    {
        using var game = new MapGame(won: 30, clock: new(2027, 1, 5, 12, 0, 0));
        // The player is away from the map when the news of the sale comes, so it cannot be shown
        // until he returns.
        Assert.True(game.Places.StartSlotLocation());
        Assert.NotNull(game.Session.Until(nameof(SlotMachineGame)));
        // The time given lies after the fixed clock of the game.
        PVServerManager.Instance.ServerPropertiesCB(new() { ["Sale_time"] = "06.01.2027 10:00:00" }, false);
        game.Session.Frames(300);
        PVServerManager.Instance.PromoCB([new("1", "−20 %")]);
        // Makes the piggy bank want to be seen too, so that the two compete on the return to the
        // map.
        game.Places.SetPiggiBankShow(false);
        game.Places.StartNextLocation(game.Data.GetPlayerLoc(), false);
        Assert.NotNull(game.Session.Until(nameof(Store), 15f));
    }

    [Fact]
    public void Thousands_of_stars_are_written_like_thousands_of_coins()
    {
        using var game = new MapGame();
        // Five digits, so that the separator of the thousands shows up in the text. The label is
        // searched and not compared, as it may hold more than this number.
        game.Data.AddPlayerItem(PlayerItemType.star, 12345);
        game.Panel.RefreshStarCount();
        Assert.Contains(LocalizationUtility.GetFormatNumber(game.Data.GetPlayerStarTarotDelta()), game.Text("TopRight/Container/CardsTarot/TextStarCount"));
    }
}

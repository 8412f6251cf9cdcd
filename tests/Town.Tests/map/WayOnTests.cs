/*
 * Plays short scenes on the map and checks that the player can go on when two events meet, such as
 * two fingers on two buttons or a lesson that is due while he leaves. A test makes its own
 * MapGame, prepares it through Data, Windows and Places, and then lets Session run frames and send
 * taps and keys. Tap gives null when the tap was accepted, while Until gives null when its time
 * ran out, so Assert.Null on a tap and Assert.NotNull on a wait both stand for success.
 */
using Mirelune.Drive;

/// <summary>Two things that wait for each other would lock the player out: whatever comes together, he can go on.</summary>
public sealed class WayOnTests
{
    const string MainScreen = "MainPanel/MainPanel/";

    /// <summary>
    /// The rating window is asked for before the change of place, so the change has to wait for it
    /// and then still come by itself once the player has rated.
    /// </summary>
    [Fact]
    public void Coins_that_arrive_between_two_places_hold_up_neither()
    {
        using var game = new MapGame(won: 23);
        game.Windows.CreateWindow<RateUs>(WndType.window); // opens after the last level of a place
        while (!game.Data.IsEndPlacementSwitchToNext()) game.Data.AddPlayerLevelIndex();
        // The loop above has added levels until the data reports the end of the place, which is
        // what lets this switch succeed. The call after it leads to the ChangeNight window awaited
        // below.
        Assert.True(game.Places.TrySwitchToNextLocation());
        game.Places.CreateSwitchToNextStageLocation();
        Assert.NotNull(game.Session.Until("RateUs"));
        // The tap is itself the condition: it is tried again until it is accepted or the limit
        // runs out, so no fixed wait for the opening window is needed.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("RateUs/Stars/Grid/Star4/Icon") is null, 3f));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("RateUs/ButtonRate") is null, 3f));

        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<ChangeNight>, 5f));
        Assert.Null(game.Session.GoToMap());
        Assert.Equal((1, 0), (game.Data.GetPlayerLoc(), game.Errors));
    }

    [Fact]
    public void Coins_that_are_bought_before_a_place_has_greeted_its_player_are_counted_after_it()
    {
        using var game = new MapGame(won: 30);
        game.Windows.CreateWindow<Options>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(Options)));
        // The greeting's index leads to the player's own record of it. With is_complete taken back
        // the greeting is due again and competes with the coins and the offer asked for below.
        game.Data.GetDialogOnLocationStart(game.Data.GetPlayerLoc(), out var greeting);
        game.Data.GetPlayerDialogInfo(game.Data.GetDialogIndex(greeting)).is_complete = false;
        // Count, flight and offer are set going while Options is still open, so that they wait
        // together with the greeting when the window closes.
        game.Data.AddPlayerItem(PlayerItemType.coins, 100);
        game.Windows.CreateCoinsToMainPanel(100);
        game.Data.StartOffer();
        game.Windows.CloseShowWnd(WndType.window);
        Assert.NotNull(game.Session.Until("Baloon", 2f)); // no offer and no flight to a counter that is away come before it
        Assert.False(game.Windows.IsWndExistsOrAsked<Offer1>());
        Assert.Null(game.Session.GoToMap());
        game.Session.Frames(90); // they are counted up before his eyes
        Assert.Equal(LocalizationUtility.GetFormatNumber(game.Data.GetPlayerItemCount(PlayerItemType.coins)), game.Text("Top/Container/Panel/Body/Coin/Text"));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_first_visit_begins_at_the_earliest_tap_on_its_lesson()
    {
        using var game = new MapGame(won: 3);
        Assert.True(game.Places.StartSalonLocation());
        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<CustomTips>, 10f));
        // The result of the tap is dropped, because what counts is whether SalonSeance is open or
        // asked for. The tap is repeated while the lesson may still be opening.
        Assert.NotNull(game.Session.Until(() =>
        {
            game.Session.Tap("SalonLobby/ButtonPlay");
            return game.Windows.IsWndExistsOrAsked<SalonSeance>();
        }, 2f));
        Assert.Null(game.Session.GoToMap());
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage")]
    [InlineData("BottomRight/Container/Grid/ButtonSalon/Button")]
    [InlineData("TopRight/Container/ButtonSlot/Button")]
    [InlineData("TopRight/Container/CardsTarot")]
    [InlineData("BottomRight/Container/ButtonTeam")]
    public void Two_fingers_open_one_door(string other)
    {
        using var game = new MapGame(won: 30);
        game.Session.Frames(90);
        game.Session.TapTogether(MainScreen + "Bottom/Container/ButtonPlay", MainScreen + other);
        game.Session.Frames(120);
        // A window left in the queue would open as soon as the first is closed, so the queue has
        // to be empty as well.
        Assert.False(game.Windows.IsWndAsked(WndType.window));
        // Adds up both kinds of door: a window over the map gives 1 + 0, a move to another place 0
        // + 1. A sum of 2 would mean that both fingers got through.
        Assert.Equal(1, game.Session.Game.Windows.Count(static shown => shown.Kind == "window") + (game.Places.GetCurrentLocObj<MainLocation>() is null ? 1 : 0));
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData("TopRight/Container/ButtonSlot/Button", "SlotMachine/SlotMachine/TopRight/Container/")]
    [InlineData("BottomRight/Container/Grid/ButtonTLE/Button", "TLEPanel/TLEPanel/")]
    public void Two_fingers_open_one_door_of_a_room(string door, string panel)
    {
        using var game = new MapGame(won: 30, clock: new(2026, 12, 30, 12, 0, 0));
        game.Data.SetPlayerItemCount(PlayerItemType.chips, 5);
        game.Session.Frames(90);
        Assert.Null(game.Session.Tap(MainScreen + door));
        Assert.Null(game.Session.Wait(panel + "ButtonX", 10f));
        game.Session.TapTogether(panel + "ButtonOptions", panel + "ButtonX");
        // Options is open, no other window waits and no change of place is on its way: the first
        // finger of the pair wins and the cross is ignored.
        Assert.Equal((true, false, false), (game.Windows.IsWndExists<Options>(), game.Windows.IsWndAsked(WndType.window), game.Places.IsNextLocation()));
        Assert.Null(game.Session.GoToMap());
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData("ButtonDelete")]
    [InlineData("ButtonCancel")]
    public void A_player_who_deletes_his_progress_begins_anew_once(string other)
    {
        using var game = new MapGame(won: 30);
        game.Windows.CreateWindow<Wipe>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(Wipe)));
        Assert.Null(game.Session.Tap("Wipe/InputField"));
        // The control word is looked up in the current language, and the field is tapped before
        // it, so that the typed text has somewhere to go.
        game.Session.Type(LocalizationUtility.Get("deletedata_controlword"));
        game.Session.Frames(10);
        // The taps come one frame apart. The first row presses the same button twice, the second
        // tries to cancel what has just been confirmed.
        game.Session.Tap(Session.ToUnits(Hands.PixelOf("Wipe/ButtonDelete")), Session.ToUnits(Hands.PixelOf($"Wipe/{other}")), framesBetween: 1);
        game.Session.Frames(60);
        // The 30 wins are gone and the window is still there, so the second tap has neither closed
        // it nor undone anything.
        Assert.Equal((0, true), (game.Data.GetPlayerWin(), game.Windows.IsWndExists<Wipe>()));
        Assert.Null(game.Session.GoToLevel());
        game.Session.Frames(120);
        Assert.Equal((false, 0), (game.Places.IsNextLocation() || game.Windows.IsWndExists<ChangeNight>(), game.Errors));
    }

    [Fact]
    public void What_a_level_has_set_off_comes_first_when_the_game_ended_before_it()
    {
        using var game = new MapGame(won: 3);
        // Activated but not complete is the state that remains when the game ends between a level
        // and its dialogue. FindIndex takes the first dialogue with this trigger.
        var info = game.Data.GetPlayerDialogInfo(Array.FindIndex(game.Data.main_dialog_data?.mdarr ?? [], static dialog => dialog.dst == (int)DialogStartTrigger.level_complete));
        (info.is_complete, info.is_activated) = (false, true);
        // Lets SalonOpen compete with the dialogue, which has to come first.
        game.Data.GetPlayerGeneralInfo().salon_seance_show_open = false;
        Assert.NotNull(game.Session.Until("Baloon", 3f));
        Assert.True(info.is_complete);
        Assert.False(game.Windows.IsWndExistsOrAsked<SalonOpen>());
    }

    [Fact]
    public void The_back_key_closes_a_question_and_then_the_window_under_it()
    {
        using var game = new MapGame();
        var window = game.Windows.CreateWindow<Options>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(Options)));
        MessageBox.Show(window.Node, "open_page", null, MessageBoxButtons.YesNo);
        game.Session.Press(Key.Escape);
        game.Session.Frames(30);
        // The question was shown on the window's node, so it is looked for below that node. The
        // first Escape may take away the question but not Options.
        Assert.Equal((false, true), (window.Node.GetBelow<MessageBox>() is not null, game.Windows.IsWndExists<Options>()));
        game.Session.Press(Key.Escape);
        game.Session.Frames(30);
        Assert.False(game.Windows.IsWndExists<Options>());
    }

    [Fact]
    public void A_piggy_bank_that_is_ready_when_it_is_first_seen_is_explained_to_the_end()
    {
        using var game = new MapGame(won: 30);
        // Exactly the lowest amount that allows buying, so the bank is ready from the start.
        game.Data.PlayerPiggiBankInfo().coins = game.Data.GetCurrentPiggiBankConfig().min_enabled_to_buy;
        game.Data.SetPlayerPiggiBankShowedFirstMsg(false);
        game.Windows.CreateWindow<PiggiBank>(WndType.window).ShowEnabledToBuyMSg();
        List<int> lessons = [];
        // One condition walks through the lessons: it passes over a lesson that can't be closed
        // yet or is already listed, notes a new one, taps it away and ends at the third. The
        // result of the wait isn't checked, because the comparison below fails if a lesson is
        // missing, foreign or out of order.
        game.Session.Until(() =>
        {
            if (game.Windows.GetWindowObj<CustomTips>() is not { CanClose: true } lesson || lessons.Contains(lesson.GetTipsId())) return false;
            lessons.Add(lesson.GetTipsId());
            game.Session.Tap(new Vector2(300f, 300f));
            return lessons.Count == 3;
        }, 10f);
        Assert.Equal([LessonId.PiggyBank, LessonId.PiggyReady, LessonId.PiggyPresents], lessons);
        Assert.True(Parts.Find("PiggiBank/ButtonBuy") is { ActiveInTree: true });
    }

    [Fact]
    public void Who_comes_from_the_salon_is_not_shown_the_way_there()
    {
        using var game = new MapGame(won: 14);
        // Both lessons are made due and offered, and no frame passes before the move to the salon
        // starts, so they are still pending when the map is left.
        foreach (var lesson in (int[])[LessonId.Quiz, LessonId.DayCard])
        {
            game.Data.SetCustomTipsNotComplete(lesson);
            game.Windows.OfferLesson(lesson);
        }
        Assert.True(game.Places.StartSalonLocation()); // the cat was quicker
        Assert.NotNull(game.Session.Until(nameof(SalonLobby), 10f));
        game.Places.StartNextLocation(game.Data.GetPlayerLoc(), false);
        Assert.NotNull(game.Session.Until(() => game.IsFree, 10f));
        game.Session.Frames(60);
        Assert.False(game.Windows.IsLessonOpen());
    }
}

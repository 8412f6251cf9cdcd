/*
 * Plays visits to the salon and checks its guests, quizzes, lessons, card of the day and the
 * pictures of the room. A test starts a SalonGame with a number of visits behind it, sets up what
 * it needs through Data, Windows and Room, and lets Session run frames and taps. Wait and Until
 * let animations finish before the next step, as input that comes too early may be refused.
 * Several tests change App.Screen in the middle of a movement, where positions have to be worked
 * out anew.
 */
using Mirelune.Drive;
using SalonLobbyWrapContent;

/// <summary>Evenings in the salon: who sits there, what a visit leaves behind, and the way back to the levels.</summary>
public sealed class SalonTests
{
    /// <summary>
    /// Lobby ends with a slash, so that the rest of a path can be added directly, as Play does.
    /// </summary>
    const string Lobby = "SalonLobby/SalonLobby/", Play = Lobby + "SafeAria/Bottom/Container/ButtonPlay";

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(2560, 1080)] // there the portraits are smaller, and on an upright screen larger
    [InlineData(900, 1400)]
    public void A_new_level_brings_decor_and_a_guest_who_takes_his_place(int width, int height)
    {
        using var game = new SalonGame(visits: 4); // the fifth visit raises the salon
        Assert.Equal(("1", "TANYA"), (game.Text("SafeAria/TopLeft/Container/SalonLevel/TextLevel"), game.Waiting[0]));
        // The data records the visit and the room is then told of the result. Index 4 is the fifth
        // visit counted from 0, which fits the 4 visits the game starts with.
        game.Data.FinishSalonSeance([]);
        game.Room.AddSeanceCompleteResult(4, 0, 0f, true);

        // The windows are awaited in the order in which they have to come: progress, new level,
        // new decor and, after the drag, the new guest.
        game.Wait(nameof(SalonProgress));
        game.Wait(nameof(SalonNewLevel));
        game.Wait(nameof(SalonNewDecor));
        game.Session.Frames(120);
        // A drag of 840 pixels must leave the window open, and the one of 1240 below completes it.
        Drag(game.Session, new(660f, 842f), new(1500f, 842f)); // not far enough
        Assert.True(game.Windows.IsWndActive<SalonNewDecor>());
        Drag(game.Session, new(660f, 842f), new(1900f, 842f));
        game.Wait(nameof(SalonNewPers));
        (App.Screen.Width, App.Screen.Height) = (width, height);
        // Keeps the last position seen while the portrait exists, because it is gone by the time
        // the map is free and the comparison is made. The screen has changed its size just before,
        // so the portrait has to find its goal in the new layout.
        var landed = Vector3.Zero;
        Assert.NotNull(game.Session.Until(() =>
        {
            if (Parts.Find("Portrait") is { } portrait) landed = portrait.Position;
            return game.IsFree;
        }, 20f));
        // The guest with the lowest visit index is the next one, whatever the order of the nodes.
        var first = game.Part("SalonLobby/SalonLobby/Aria/Top").All<SalonLobbyWrapItem>(inactive: false)
            .OrderBy(static item => item.GetData().salon_seance_index).First();
        // A tolerance of 20, since the position comes from the last check before the portrait
        // vanished.
        Assert.InRange(Vector3.Distance(landed, first.Node.Position), 0f, 20f);

        Assert.Equal("2", game.Text("SafeAria/TopLeft/Container/SalonLevel/TextLevel"));
        Assert.Equal(["SUNNY", "DANIEL"], game.Waiting[..2]);
        Assert.Equal(["SalonTable2", "SUNNY"], game.Shown("pers_main"));
        Assert.Equal(0, game.Session.Errors);
    }

    [Fact]
    public void A_note_that_is_open_while_the_salon_grows_can_be_closed_again()
    {
        using var game = new SalonGame(visits: 4);
        game.Data.FinishSalonSeance([]);
        game.Room.AddSeanceCompleteResult(4, 0, 0f, true);
        game.Wait(nameof(SalonProgress));
        game.Session.Frames(60);
        // Takes the first part that can be tapped and whose path ends in "/Button". It is then
        // tapped by its coordinates, not by its path.
        var book = Parts.List(game.Part(nameof(SalonProgress))).First(static part => part.Taps && part.Path.EndsWith("/Button"));
        game.Session.Tap(new Vector2(book.X, book.Y));
        game.Session.Frames(300);
        // The cross of the notes accepts the tap, which shows both that the notes had opened and
        // that nothing lies over them. After it the growth of the salon goes on to its next
        // window.
        Assert.Null(game.Session.Tap("SalonProgress/Notes/ButtonX"));
        game.Wait(nameof(SalonNewLevel));
    }

    [Fact]
    public void The_back_key_puts_the_note_about_a_guest_away_and_then_leads_back_to_town()
    {
        using var game = new SalonGame(visits: 4);
        // Passes over quizzes, as is_blitz marks a place in the row that is not a guest.
        var guest = game.Part("SalonLobby/SalonLobby/Aria/Top").All<SalonLobbyWrapItem>(inactive: false).First(static item => !item.GetData().is_blitz);
        SalonLobby.Introduce(guest.GetData());
        game.Wait(nameof(SalonClientInfo));
        game.Session.Frames(60);
        game.Session.Press(Key.Escape);
        // Waits until the note is gone and the lobby is free, so that the second Escape reaches
        // the lobby and not a window that is still closing.
        Assert.NotNull(game.Session.Until(() => !game.Windows.IsWndExists<SalonClientInfo>() && game.IsFree, 3f));
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(() => locMgr.GetCurrentLocObj<MainLocation>() is not null, 10f));
    }

    [Fact]
    public void The_back_key_asks_before_it_leaves_a_guest_in_the_middle_of_his_talk()
    {
        using var game = new SalonGame(visits: 4);
        Assert.Null(game.Session.Tap(Play));
        game.Wait(nameof(SalonSeance));
        game.Session.Press(Key.Escape);
        game.Wait(nameof(SalonConfirmQuit));
        // The same key that asked the question takes it back, and the guest's talk has to be there
        // again.
        game.Session.Press(Key.Escape); // thinks better of it
        game.Wait(nameof(SalonSeance));
    }

    [Theory]
    [InlineData(Play, nameof(SalonSeance))]
    [InlineData(Lobby + "Aria/Top/Container/Clients/Viewport/Grid/Item_1", nameof(SalonClientInfo))]
    public void Two_fingers_open_only_one_window(string first, string opens)
    {
        using var game = new SalonGame(visits: 4);
        // The second finger follows one frame later and always goes to Play. In the first row this
        // is a double tap, in the second a tap on a guest and then on Play.
        game.Session.Tap(Place(first), Place(Play), framesBetween: 1);
        game.Wait(opens);
        // Covers both rows: the talk is open exactly if it was the window expected. The queue is
        // checked too, so that nothing opens later.
        Assert.Equal(opens == nameof(SalonSeance), game.Windows.IsWndExists<SalonSeance>());
        Assert.False(game.Windows.IsWndAsked(WndType.dialog));

        Vector2 Place(string button)
        {
            var part = Parts.List(game.Part(button))[0];
            return new(part.X, part.Y);
        }
    }

    [Fact]
    public void A_portrait_that_nobody_receives_keeps_nobody_in_the_salon()
    {
        using var game = new SalonGame(visits: 5);
        // Two portraits are set moving by hand with the same name, and no window that would
        // receive them.
        for (var guest = 0; guest < 2; guest++) game.Windows.CreateSeancePersMove(new Node("Portrait", game.Part("SalonLobby")).MakeRect(), 0f, 0f, "SUNNY");
        game.Data.FinishSalonSeance([]);
        game.Room.AddSeanceCompleteResult(5, 1, 0f, true);
        Assert.NotNull(game.Session.Until(() => game.IsFree, 20f));
        // Both portraits are gone, yet a single error is counted. The way to the map below shows
        // that the salon holds nobody back.
        Assert.Equal((false, 1), (game.Windows.IsSeancePersMoveExists(), game.Session.Errors));
        Assert.Null(game.Session.GoToMap());
    }

    [Fact]
    public void A_guest_who_speaks_in_a_dialogue_is_not_seen_in_his_chair_as_well()
    {
        using var game = new SalonGame(visits: 4);
        // The cat speaks the first line alone, and the second has TANYA on the right. So she has
        // to stay in her chair at first and leave it for the second line.
        game.Windows.CreateWindow<Baloon>(WndType.dialog).SetDialogData(new()
        {
            darr = [new() { lk = "d16_r2", pl = "CAT", fpl = 1 }, new() { lk = "d16_r1", pl = "CAT", pr = "TANYA" }],
        });
        game.Wait(nameof(Baloon));
        game.Session.Frames(90);
        Assert.Contains("TANYA", game.Shown("pers_main"));
        game.Session.Tap(new Vector2(1300f, 800f));
        game.Session.Frames(120);
        Assert.DoesNotContain("TANYA", game.Shown("pers_main"));
        game.Session.Tap(new Vector2(1300f, 800f));
        Assert.NotNull(game.Session.Until(() => game.IsFree, 10f));
        // When the talk is over she has to be back in the room.
        Assert.Contains("TANYA", game.Shown("pers_main"));
    }

    [Fact]
    public void The_lessons_about_the_waiting_guests_go_on_for_who_comes_back_and_hold_nobody_up_after_his_next_visit()
    {
        using var game = new SalonGame(visits: 1);
        foreach (var lesson in (int[])[LessonId.Guests, LessonId.Portrait]) game.Data.SetCustomTipsNotComplete(lesson);
        // Waits for the right lesson and for CanClose, since a tap on a lesson that can't be
        // closed yet would be lost.
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<CustomTips>() is { CanClose: true } open && open.GetTipsId() == LessonId.Guests, 5f));
        game.Session.Tap(new Vector2(1300f, 200f));
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<CustomTips>() is { CanClose: true } open && open.GetTipsId() == LessonId.Portrait, 5f));

        // Finishes the next visit while the second lesson is still open. After its window is
        // closed it must not come back within 60 frames, and Play has to be free.
        game.Data.FinishSalonSeance([]);
        game.Windows.CloseShowWnd(WndType.tips);
        game.Session.Frames(60);
        Assert.False(game.Windows.IsWndExists<CustomTips>());
        Assert.Null(game.Session.Tap(Play));
        game.Wait(nameof(SalonSeance));
        Assert.Equal(0, game.Session.Errors);
    }

    [Fact]
    public void The_arrow_to_a_portrait_keeps_off_what_the_cat_says_also_where_portraits_are_small()
    {
        using var game = new SalonGame(visits: 1);
        game.Windows.OpenTips(LessonId.Portrait);
        game.Wait(nameof(CustomTips));
        game.Session.Frames(120);
        // The distance on the usual screen is the measure, so the test needs no fixed number for
        // the layout.
        var usual = Distance();
        (App.Screen.Width, App.Screen.Height) = (2560, 1080);
        game.Session.Frames(60);
        Assert.Equal(usual, Distance(), 20f); // it sways

        // The height of the arrow above or below the speech, both as parts of the lesson with
        // Item_2. A missing part fails at the index.
        float Distance() => Parts.List(game.Part("Item_2/Arrow"))[0].Y - Parts.List(game.Part("Item_2/body/baloon"))[0].Y;
    }

    [Fact]
    public void A_tap_on_what_a_lesson_shows_answers_it_and_opens_nothing()
    {
        using var game = new SalonGame(visits: 3);
        game.Windows.OpenTips(LessonId.SalonLevel);
        game.Wait(nameof(CustomTips));
        game.Session.Frames(60);
        var house = Parts.List(game.Part(Lobby + "SafeAria/TopLeft/Container/SalonLevel"))[0];
        // Both points are taken before the tap, while the lesson is open: the house under it, and
        // a spot on the paper left of its centre.
        var paper = Parts.PixelOf(game.Part("SalonLevel/body/baloon/Back"), new(-.35f, 0f)); // beside the text
        // The red channel has to lie between .9 and 1, as the paper should be nearly white.
        using (var shot = game.Session.Shoot()) Assert.InRange(shot[(int)paper.X, (int)paper.Y].R, .9f, 1f); // not grey like the house's button, which it hangs on
        game.Session.Tap(new Vector2(house.X, house.Y));
        // The tap on the house must lead to the next lesson, and the window that the house opens
        // at other times must be neither open nor asked for.
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<CustomTips>()?.GetTipsId() == LessonId.Perks, 3f));
        Assert.False(game.Windows.IsWndExistsOrAsked<SalonProgress>());
    }

    [Fact]
    public void The_second_half_of_a_lesson_comes_again_when_the_game_has_ended_in_the_middle_of_it()
    {
        using var game = new SalonGame(visits: 2);
        // Makes the second half due on its own, as after an end of the game between the halves; it
        // has to open without the first.
        game.Data.SetCustomTipsNotComplete(LessonId.Perks);
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<CustomTips>()?.GetTipsId() == LessonId.Perks, 5f));
    }

    [Fact]
    public void The_list_of_things_can_be_folded_again_on_a_wide_screen()
    {
        using var game = new SalonGame(visits: 3);
        (App.Screen.Width, App.Screen.Height) = (2560, 1080);
        game.Session.Frames(60);
        // Unfolds, folds and unfolds again. The third tap shows that the buttons still work after
        // a full turn.
        foreach (var button in new[] { "ButtonDown", "ButtonUp", "ButtonDown" })
        {
            Assert.Null(game.Session.Tap(Lobby + "SafeAria/TopLeft/Container/Perks/" + button));
            game.Session.Frames(60);
        }
    }

    /// <summary>
    /// The row gives crescents, whether the talks were told, whether a quiz was played, and the
    /// lesson expected. With 0 the way leads to the levels, with 3 to the quiz, and after a played
    /// quiz no lesson comes.
    /// </summary>
    [Theory]
    [InlineData(0, false, false, LessonId.ToTheLevels)]
    [InlineData(3, false, false, LessonId.NextSeance)]
    [InlineData(3, true, false, LessonId.NextSeance)] // he had too few the last time
    [InlineData(9, true, true, null)] // he has played one and lost
    public void Only_a_player_who_can_pay_for_his_first_quiz_is_led_to_it(int crescents, bool isTold, bool hasPlayed, int? lesson)
    {
        using var game = new SalonGame(visits: 3);
        game.Data.SetPlayerItemCount(PlayerItemType.crescent, crescents);
        if (hasPlayed) game.Data.FinishSalonBlitz(false, false, false, out _);
        // Takes back the three lessons in question, so that the state set above decides which one
        // comes and not what the game had already taught.
        foreach (var taught in game.Data.GetDataTable<PlayerCustomTipsInfo>())
            if (taught.tipsid is LessonId.ToTheLevels or LessonId.NextSeance or LessonId.LastSeance) taught.active = taught.complete = false;
        foreach (var told in game.Data.GetDataTable<PlayerDialogInfo>()) told.is_complete = isTold;
        // Up to nine rounds of 120 frames. A talk that is open is tapped on, and the loop ends
        // early when a lesson appears.
        for (var line = 0; line < 9 && !game.Windows.IsWndExists<CustomTips>(); line++)
        {
            game.Session.Frames(120);
            if (game.Windows.IsWndExists<Baloon>()) game.Session.Tap(new Vector2(1300f, 800f));
        }
        // Without a lesson window the right side is null, which is what the last row expects.
        Assert.Equal(lesson, game.Windows.GetWindowObj<CustomTips>()?.GetTipsId());
    }

    [Fact]
    public void A_quiz_goes_on_where_it_was_broken_off_and_one_right_answer_leads_on()
    {
        using var game = new SalonGame(visits: 3);
        var (visit, crescents) = (game.Data.GetPlayerSalonSeanceIndex(), game.Data.GetPlayerItemCount(PlayerItemType.crescent));
        // Stores a wrong first answer without opening the quiz, so Play has to go on with the
        // second question.
        game.Data.AddSalonBlitzAnswer(false); // and then the power failed
        Assert.Null(game.Session.Tap(Play));
        game.Wait(nameof(SalonBlitz));
        Assert.True(game.Data.TryGetSalonBlitzData(out var quiz) && quiz is not null);
        // The place in the array is the number of the question counted from 0, which is why the
        // loop begins at 1: question 0 has been answered above.
        string[] right = ["", Answer(quiz.answer2_n, quiz.answer2_1, quiz.answer2_2, quiz.answer2_3), ""]; // the last by chance
        for (var question = 1; question < 3; question++)
        {
            Assert.Equal(crescents, game.Data.GetPlayerItemCount(PlayerItemType.crescent)); // an interruption now would cost nothing
            Assert.NotNull(game.Session.Until(() => game.Part("SalonBlitz/SalonBlitz/Phase1").Get<Group>() is { Interactable: true }));
            var answers = game.Part("SalonBlitz/SalonBlitz/Phase1/GridButtons").Children.Where(static item => item.Active).ToArray();
            // The choice grows by one with each question: 3 answers for question 1 and 4 for
            // question 2.
            Assert.Equal(question + 2, answers.Length);
            // The answers are compared by their text key, not by their place in the grid. Without
            // a match the first one is taken.
            var chosen = Array.Find(answers, item => item.Part<Label>("Button/Text").Key == right[question]) ?? answers[0];
            game.Session.Until("idle", 2f);
            Assert.Null(game.Session.Tap($"SalonBlitz/SalonBlitz/Phase1/GridButtons/{chosen.Name}/Button"));
        }
        // With the last answer the stored ones are cleared, the visit is counted and 3 crescents
        // are paid, all before the reward is taken.
        Assert.Empty(game.Data.GetSalonBlitzAnswers());
        Assert.Equal((visit + 1, crescents - 3), (game.Data.GetPlayerSalonSeanceIndex(), game.Data.GetPlayerItemCount(PlayerItemType.crescent)));

        Assert.NotNull(game.Session.Until(() => game.Session.Tap("SalonBlitz/SalonBlitz/Reward/Button") is null, 10f));
        Assert.NotNull(game.Session.Until(() => game.IsFree, 20f));
        Assert.Equal(("39", "TANYA"), (game.Text("SafeAria/TopLeft/Container/Reputation/Text"), game.Waiting[0]));
        Assert.Equal(0, game.Session.Errors);

        // The number in the table counts from 1 and the array from 0, so 1 picks the first answer.
        // Numbers outside 1 to 3 would throw here.
        static string Answer(int number, params string[] answers) => answers[number - 1];
    }

    [Theory]
    [InlineData(0, 1)]  // the first guest comes alone
    [InlineData(3, 2)]  // a quiz, and the one guest that the salon's level allows
    [InlineData(41, 3)] // quizzes after a guest aren't told of
    [InlineData(45, 0)] // all stories are told
    public void The_lobby_shows_who_comes_next(int visits, int waiting)
    {
        using var game = new SalonGame(visits);
        // Compares the number of waiting places for visits from 0 to 45, the last of which leaves
        // the lobby empty. The way to the solitaire has to work in that case too.
        Assert.Equal(waiting, game.Waiting.Length);
        Assert.Null(game.Session.Tap(Lobby + "SafeAria/Bottom/Container2/Grid/ButtonSolitaire"));
        Assert.NotNull(game.Session.Until(nameof(MainPanel), 10f));
        Assert.False(game.Windows.IsWndExists<SalonLobby>());
        Assert.Equal(0, game.Session.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the store is asked, and the player changes his mind
    public void The_card_of_the_day_has_its_own_music_until_the_player_leaves_it(bool forSale)
    {
        using var game = new SalonGame(visits: 4);
        Assert.Null(game.Session.Tap(Lobby + "SafeAria/Bottom/Container2/ButtonSalonPlayer"));
        game.Wait(nameof(BriefingSeancePlayer));
        game.Session.Frames(60);
        Assert.Equal("TaroCards", Music());
        if (forSale)
        {
            // Starts the purchase directly, without the button. After the cancel the briefing is
            // still open, so its music has to stay.
            game.Windows.GetWindowObj<BriefingSeancePlayer>()?.PayToPlay();
            game.Wait(nameof(TestStore));
            game.Session.Frames(30);
            Assert.Null(game.Session.Tap("TestStore/ButtonCancel"));
            game.Session.Frames(60);
            Assert.Equal("TaroCards", Music());
        }
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(() => game.IsFree, 5f));
        Assert.Equal("Salon", Music());

        // Looks through the recorded sound requests for the last one that sets the screen's music
        // and keeps what follows the equals sign: "STATE_Current_Screen=Salon" gives "Salon". The
        // cast needs the silent sound, and without such a request Last throws.
        static string Music() => ((SilentSound)App.Sound).Last.Last(static asked => asked.StartsWith("STATE_Current_Screen=", StringComparison.Ordinal)).Split('=')[1];
    }

    [Fact]
    public void A_card_of_the_day_that_is_paid_late_needs_no_second_payment()
    {
        using var game = new SalonGame(visits: 4);
        game.Data.SetPlayerSalonSeanceFirstTime();
        Assert.True(game.Data.TryGetTier("daycard", out var tier));
        // Sets up a late payment for this tier before the first press. That press ends in
        // PaymentDeferred, while the second has to lead to the card itself and not to another
        // purchase.
        game.Data.AddYMError(tier.id, "late", 1, cancelConsume: true);
        Press();
        game.Wait(nameof(PaymentDeferred));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("PaymentDeferred/ButtonClose") is null));
        Press();
        game.Wait(nameof(SalonSeancePlayer));
        Assert.Equal(0, game.Session.Errors);

        // The whole way from the lobby through the briefing to its button, used for both attempts.
        // The taps are repeated, as the lobby may still be closing the window before.
        void Press()
        {
            Assert.NotNull(game.Session.Until(() => game.Session.Tap(Lobby + "SafeAria/Bottom/Container2/ButtonSalonPlayer") is null, 5f));
            game.Wait(nameof(BriefingSeancePlayer));
            Assert.NotNull(game.Session.Until(() => game.Session.Tap("BriefingSeancePlayer/BriefingSeancePlayer/Info/FlyCard/ButtonPlay") is null));
        }
    }

    [Fact]
    public void The_card_of_the_day_is_the_players_as_soon_as_it_is_chosen()
    {
        using var game = new SalonGame(visits: 4);
        Assert.Null(game.Session.Tap(Lobby + "SafeAria/Bottom/Container2/ButtonSalonPlayer"));
        game.Wait(nameof(BriefingSeancePlayer));
        Assert.Null(game.Session.Tap("BriefingSeancePlayer/BriefingSeancePlayer/Info/FlyCard/ButtonPlay"));
        game.Wait(nameof(SalonSeancePlayer));
        Assert.Null(game.Session.Tap("SalonSeancePlayer/SalonSeancePlayer/SafeAria/Center/Phase3/Start"));
        game.Session.Frames(200);
        // Up to this point the card isn't counted, though the window is open and the cards are
        // laid out.
        Assert.False(game.Data.HasDayCard());
        Assert.DoesNotContain("TANYA", game.Shown("pers_main")); // the chair is the player's
        // The results of the taps aren't checked. What counts is that two tries give exactly one
        // card, which is in the data before the window has shown it.
        for (var card = 21; card <= 22; card++) game.Session.Tap($"SalonSeancePlayer/SalonSeancePlayer/SafeAria/Center/Phase3/Center/Cards{card}/Card (1)"); // one is enough
        Assert.Equal((true, 1), (game.Data.HasDayCard(), game.Data.GetCardDayCount()));

        game.Session.Frames(360);
        game.Session.Tap(new Vector2(600f, 900f)); // on the card, which is what the player looks at
        game.Wait(nameof(SalonCompletePlayer));
        // The chair is given back after the closing window, so the guest is looked for once the
        // lobby is free again.
        Assert.NotNull(game.Session.Until(() => game.IsFree, 15f));
        Assert.Contains("TANYA", game.Shown("pers_main"));
        Assert.Equal(0, game.Session.Errors);
    }

    [Fact]
    public void A_player_who_leaves_while_the_guest_still_comes_nearer_finds_the_room_as_it_was()
    {
        using var game = new SalonGame(visits: 4);
        var (room, guest) = (game.Room.Node.Part("back_main"), game.Room.Node.Part("pers_main"));
        // Kept before the movement starts. The comparison at the end has no tolerance, so the way
        // back has to end on the very same values.
        var before = (room.LocalScale.X, guest.LocalScale.X, guest.LocalPosition.X);
        game.Windows.GetWindowObj<SalonLobby>()?.ComeNearer();
        game.Session.Frames(20);
        // Makes sure that the room had really begun to move after 20 frames; otherwise coming back
        // would prove nothing.
        Assert.NotEqual(before.Item1, room.LocalScale.X);
        game.Room.MoveLocFromPos();
        game.Room.MovePersFromPos();
        game.Session.Frames(60);
        Assert.Equal(before, (room.LocalScale.X, guest.LocalScale.X, guest.LocalPosition.X));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // while cards lie on the table
    public void A_guest_who_is_listened_to_stays_beside_the_talk_when_the_window_changes(bool cards)
    {
        using var game = new SalonGame(visits: 4);
        var (lobby, guest) = (game.Windows.GetWindowObj<SalonLobby>()!, game.Room.Node.Part("pers_main"));
        lobby.ComeNearer();
        game.Session.Frames(60);
        // Brings out the cards before the window changes, and they are put away after it, so the
        // way back has to use the new size and not the place remembered from before.
        if (cards) game.Room.MovePersLocToPhase2();
        App.Screen.Set(900, 1100, fullScreen: false);
        game.Session.Frames(60);
        if (cards) game.Room.MovePersLocFromPhase2();
        game.Session.Frames(60);
        // ComeNearer works out the place for the present window. If the guest already stands
        // there, calling it again must not move him.
        var place = guest.LocalPosition.X;
        lobby.ComeNearer();
        game.Session.Frames(60);
        Assert.Equal(guest.LocalPosition.X, place, 0.01f);
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(900, 1400)]
    [InlineData(600, 1400)]
    public void No_sleeve_of_the_guest_is_seen_beside_the_cards(int width, int height)
    {
        using var game = new SalonGame(visits: 2); // the broadest of them
        App.Screen.Set(width, height, fullScreen: false);
        game.Session.Frames(60);
        game.Windows.GetWindowObj<SalonLobby>()!.ComeNearer();
        game.Session.Frames(60);
        game.Room.MovePersLocToPhase2();
        // One picture with the guest and one without. If he is wholly covered or out of view, the
        // two are equal.
        using var with = game.Session.Shoot();
        game.Room.Node.Part("pers_main/" + game.Waiting[0]).Active = false;
        using var without = game.Session.Shoot();
        // Samples every tenth pixel in both directions, which is 128 × 80 points at 1280 × 800.
        for (var x = 0; x < width; x += 10)
            for (var y = 0; y < height; y += 10) Assert.Equal(without[x, y], with[x, y]);
    }

    [Fact]
    public void The_table_takes_the_place_of_a_guest_who_still_comes_nearer()
    {
        using var game = new SalonGame(visits: 4);
        var guest = game.Room.Node.Part("pers_main");
        game.Windows.GetWindowObj<SalonLobby>()!.ComeNearer(); // as well when the window has just changed
        // No frame passes after ComeNearer, so its movement is still ahead when the table takes
        // over. The place set here has to hold for the 60 frames that follow.
        game.Room.MovePersLocToPhase2();
        var aside = guest.LocalPosition.X;
        game.Session.Frames(60);
        Assert.Equal(aside, guest.LocalPosition.X, 0.01f);
    }

    [Fact]
    public void A_card_lies_in_its_place_also_when_the_window_changes()
    {
        using var game = new SalonGame(visits: 4);
        Assert.Null(game.Session.Tap(Play));
        game.Wait(nameof(SalonSeance));
        // Talks on for at most 100 rounds, until the part with the cards exists. If it never
        // comes, the parts asked for below are missing and the test fails there.
        for (var tap = 0; tap < 100 && Parts.Find("SalonSeance/SafeAria/Center/Phase3") is null; tap++)
        {
            game.Session.TalkOn();
            game.Session.Frames(20);
        }
        game.Session.Frames(400);
        App.Screen.Set(2560, 1080, fullScreen: false);
        // Two frames are enough for the layout but not for a slow movement, so the card has to be
        // put in its new place at once.
        game.Session.Frames(2);
        var (card, place) = (game.Part("Canvas/FlyCard"), game.Windows.GetWindowObj<SalonSeance>()!.Part("SafeAria/Center/Phase2/ButtonCard"));
        Assert.InRange(Vector3.Distance(card.Position, place.Position), 0f, 1f);
        // The size is measured against the place and not as a fixed number, because the scale of
        // the place changes with the window.
        Assert.Equal(1.34f * place.WorldScale.X, card.WorldScale.X, 0.01f);
    }

    [Fact]
    public void The_room_fills_a_window_that_changes_while_the_guest_is_left()
    {
        using var game = new SalonGame(visits: 4);
        var room = game.Room.Node.Part("back_main");
        // Both movements are started and get 10 frames before the window changes, so the change
        // falls into them.
        game.Room.MoveLocFromPos();
        game.Room.MovePersFromPos();
        game.Session.Frames(10);
        App.Screen.Set(2200, 700, fullScreen: false);
        game.Session.Frames(60);
        var scale = room.LocalScale.X;
        // Works out the scale anew for the present window. If the value from before is the same,
        // the movement had ended on the right size.
        game.Room.ScaleLocation();
        Assert.Equal(room.LocalScale.X, scale, 0.01f);
    }

    [Theory]
    [InlineData("salonaquarium")] // wide
    [InlineData("salongoodsmell")] // high
    public void A_new_piece_fits_into_its_place(string piece)
    {
        using var game = new SalonGame(visits: 4);
        game.Windows.CreateWindow<SalonNewDecor>(WndType.window).SetData(piece);
        game.Wait(nameof(SalonNewDecor));
        foreach (var part in new[] { "Target", "Slider/Handle/Decor" })
        {
            var image = game.Part("SalonNewDecor/Body/" + part).Get<Image>()!;
            // Target and handle have to show the picture at 1.5 times its own size in both
            // directions: 200 × 100 becomes 300 × 150. This keeps the proportions of wide and high
            // pieces alike.
            Assert.Equal(1.5f * image.Picture!.Size, image.Node.MakeRect().Size);
        }
    }

    [Fact]
    public void News_without_a_picture_is_left_out()
    {
        using var game = new SalonGame(visits: 4);
        // A name without a picture: the window has to give way by itself and leave one error
        // behind.
        game.Windows.CreateWindow<SalonNewPers>(WndType.window).SetData("NOBODY");
        game.Session.Frames(60);
        Assert.True(game.IsFree);
        Assert.Equal(1, game.Session.Errors);
    }

    [Fact]
    public void An_idle_salon_allocates_next_to_nothing()
    {
        const int frames = 300;
        using var game = new SalonGame(visits: 33);
        // A first run of the same length lets the salon settle, so that what is made once at the
        // start isn't counted.
        game.Session.Frames(frames);
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Session.Frames(frames);
        // The whole-number division gives the average per frame, so up to 64 bytes pass.
        // Allocations on other threads aren't counted.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / frames, 0, 64);
    }

    /// <summary>
    /// Moves in ten equal steps with a frame after each, so that the game sees a path and not a
    /// jump: from 660 to 1500 a step is 84. The 30 frames after letting go give the window time to
    /// answer.
    /// </summary>
    static void Drag(Session session, Vector2 from, Vector2 to)
    {
        session.Down(from);
        for (var i = 1; i <= 10; i++)
        {
            session.Move(Vector2.Lerp(from, to, i / 10f));
            session.Frames();
        }
        session.Up();
        session.Frames(30);
    }
}

/*
 * Plays short scenes on the map or in a level and checks when a lesson window (CustomTips) opens,
 * which taps answer it and when the player data count it as complete. A test asks for a lesson
 * through the window manager, or marks it as not complete, then runs frames and looks at windows
 * and data. Until gives null when the awaited thing does not come in time, and a tap by path gives
 * null when it reached its target, so Assert.NotNull around a tap means that it was refused.
 * ExpectAfter is the common ending of the tests that wait for an offer, and OpenBetLesson the
 * common beginning of those about the bet.
 */
using Mirelune.Drive;

/// <summary>Lessons over the windows of the map.</summary>
public sealed class LessonTests
{
    const string Plus = "Briefing/Briefing/Body/ButtonPlus", Play = "Briefing/Briefing/Body/ButtonPlay";

    [Fact]
    public void A_lesson_waits_for_the_offer_that_opens_with_it()
    {
        using var game = new MapGame();
        game.Data.StartOffer();
        // No frame runs between the two requests, so the lesson has to give way to an offer that
        // is asked for but not yet seen to be open.
        game.Windows.AddCustomTips(LessonId.Quests);
        ExpectAfter(nameof(Offer1), game);
    }

    [Fact]
    public void A_lesson_that_a_level_has_earned_waits_until_adverts_and_offers_have_gone()
    {
        using var game = new MapGame();
        game.Data.SetCustomTipsNotComplete(LessonId.Quests);
        game.Data.SetNoAdsOfferFirstTimeSession(true);
        game.Panel.CheckTipsObjectActive(); // as at the end of a level
        game.Windows.CreateWindow<OfferNoAds>(WndType.window);
        ExpectAfter(nameof(OfferNoAds), game);
    }

    [Fact]
    public void A_lesson_about_a_window_that_has_closed_meanwhile_stays_away()
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<DailyQuestBriefing>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(DailyQuestBriefing)));
        game.Windows.OpenTips(LessonId.QuestChest);
        // The window goes before a single frame has passed since the lesson was asked for, so the
        // lesson loses its subject while it is still on its way.
        game.Windows.CloseShowWnd(WndType.window);
        Assert.NotNull(game.Session.Until(() => game.IsFree && !game.Windows.IsWndExists<CustomTips>(), 5f));
        Assert.Equal(0, game.Errors);
    }

    /// <summary>
    /// The number is how many frames pass between the coming of the lesson and the release: with 0
    /// both fall between the same two frames, with 1 the lesson has had one frame to appear.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_tap_in_the_moment_in_which_a_lesson_comes_opens_nothing_below_it(int framesLater)
    {
        using var game = new MapGame();
        game.Session.Frames(60);
        Assert.Null(Parts.Refusal(game.Panel.Part("Bottom/Container/ButtonPlay"), out var button));
        // The press begins on the play button while nothing covers it. If the release still
        // counted for that button, a Briefing would be open or asked for at the end.
        game.Session.Down(Session.ToUnits(button));
        game.Windows.OpenTips(LessonId.Quests);
        game.Session.Frames(framesLater);
        game.Session.Up();
        Assert.False(game.Windows.IsWndExistsOrAsked<Briefing>());
    }

    /// <summary>An impatient player presses before the first lesson comes, and taps on wherever each of them points.</summary>
    [Theory]
    [InlineData(1, LessonId.Slot)]
    [InlineData(12, LessonId.Slot)]
    [InlineData(2, LessonId.Quests, LessonId.QuestPage, LessonId.QuestChest)]
    public void Only_a_tap_that_begins_once_a_lesson_can_be_read_answers_it(int frames, params int[] lessons)
    {
        using var game = new MapGame(won: 30);
        foreach (var lesson in lessons) game.Data.SetCustomTipsNotComplete(lesson);
        game.Session.Frames(60);
        // The last place pressed. PlaceOf falls back on it while the target of a lesson cannot be
        // found, so the player goes on tapping where he tapped before.
        var place = Vector2.Zero;
        // This press begins before the lesson is asked for, so its release must not answer it.
        game.Session.Down(place = PlaceOf(lessons[0]));
        game.Windows.OpenTips(lessons[0]);
        foreach (var lesson in lessons)
        {
            var couldBeRead = false;
            // One round holds the press for the given frames, lets go, and presses again at once.
            // The limit of 100 makes a lesson that cannot be answered fail the test instead of
            // hanging it.
            for (var taps = 0; taps < 100 && !game.Data.IsCustomTipsComplete(lesson); taps++)
            {
                game.Session.Frames(frames);
                game.Session.Up();
                // Leaves before a new press, so the next lesson starts with the finger up and its
                // first release has nothing to answer with.
                if (game.Data.IsCustomTipsComplete(lesson)) break;
                // Noted just before the press, so it tells whether the press that finally
                // completes the lesson began when it could be read. Had the very first press
                // completed it, this would still be false and the check below would fail. The id
                // is compared because another lesson of the row may be the one on screen.
                couldBeRead = game.Windows.GetWindowObj<CustomTips>() is { CanClose: true } open && open.GetTipsId() == lesson;
                game.Session.Down(place = PlaceOf(lesson));
            }
            Assert.Equal((true, true), (couldBeRead, game.Data.IsCustomTipsComplete(lesson)));
        }
        Assert.Equal(0, game.Errors);

        // Finds the widget a lesson points at by the first path in its data. A lesson without
        // window or path, a window without a body and a missing widget all lead to the old place.
        Vector2 PlaceOf(int lesson) => CustomTipsData.GetTipsData(lesson) is { wndName: { } window, path_to_btn_obj: [var path, ..] }
            && game.Windows.GetWindowObj(window) is { HasBody: true } open && open.GetWidget(path) is { } target ? Session.ToUnits(Parts.PixelOf(target, Vector2.Zero)) : place;
    }

    [Fact]
    public void A_tap_on_what_a_lesson_only_shows_goes_on()
    {
        using var game = new MapGame();
        game.Data.SetCustomTipsNotComplete(LessonId.QuestChest);
        game.Windows.CreateWindow<DailyQuestBriefing>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(DailyQuestBriefing)));
        game.Windows.OpenTips(LessonId.QuestChest);
        // A tap before CanClose would not count as an answer, so the test waits for it first.
        Assert.NotNull(game.Session.Until(() => game.Windows.GetWindowObj<CustomTips>() is { CanClose: true }, 5f));
        var chest = game.Windows.GetWindowObj<DailyQuestBriefing>()!.Part("BackSliderMain/ChestBodyImageNotComplete1");
        game.Session.Tap(Session.ToUnits(Parts.PixelOf(chest, Vector2.Zero))); // at other times it tells what is in it
        Assert.True(game.Data.IsCustomTipsComplete(LessonId.QuestChest));
    }

    [Theory]
    [InlineData(LessonId.Seance)]
    [InlineData(LessonId.TarotDeck)]
    public void A_lesson_in_which_the_game_ended_comes_again(int lesson)
    {
        using var game = new LevelGame(won: 5, deal: false);
        // The lesson under test and the one about the piece are both open, and this is saved
        // before the first visit because the game restarts between the visits.
        foreach (var begun in (int[])[lesson, LessonId.TarotPiece]) game.Data.SetCustomTipsNotComplete(begun);
        game.Data.SaveData();
        // The first visit reads half of the lesson and breaks off by restarting. The second must
        // meet the same lesson again, which shows that a half-read lesson was not put down as
        // complete.
        for (var visit = 0; visit < 2; visit++)
        {
            Assert.True(lesson == LessonId.Seance ? locMgr.StartSalonLocation() : locMgr.StartTaroLocation());
            Assert.NotNull(game.Session.Until(nameof(CustomTips), 10f));
            Assert.Equal(lesson, game.Windows.GetWindowObj<CustomTips>()?.GetTipsId());
            game.Session.Frames(60);
            game.Session.Tap(new Vector2(1900f, 900f)); // of two lines the first has been read
            game.Session.Frames(60);
            game.Restart();
        }
    }

    [Fact]
    public void A_lesson_about_the_fair_waits_until_there_is_one()
    {
        // A fixed clock keeps the result independent of the day on which the test runs. It relies
        // on no fair being open at that moment.
        using var game = new MapGame(clock: new(2027, 2, 5, 19, 0, 0));
        game.Windows.AddCustomTips(LessonId.Event);
        game.Session.Frames(60);
        Assert.False(game.Windows.IsWndExists<CustomTips>());
    }

    [Fact]
    public void A_lesson_leaves_with_what_it_points_at()
    {
        using var game = new MapGame();
        game.Data.SetCustomTipsNotComplete(LessonId.Slot);
        game.Windows.OpenTips(LessonId.Slot);
        // Registers somebody who waits for the lesson to end. The last check shows that this wait
        // is released even though the lesson itself stays incomplete.
        game.Windows.AddWaitActTips(LessonId.Slot);
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        game.Session.Frames(60);
        // Takes away the button the lesson points at, without any tap.
        game.Panel.Part("TopRight/Container/ButtonSlot").Active = false;
        Assert.NotNull(game.Session.Until(() => !game.Windows.IsWndExists<CustomTips>(), 2f));
        Assert.False(game.Data.IsCustomTipsComplete(LessonId.Slot));
        Assert.True(game.Windows.IsWaitActTipsComplete(LessonId.Slot)); // nobody could answer it
    }

    [Fact]
    public void The_lesson_about_the_bet_takes_only_what_it_asks_for_and_gives_the_entry_free()
    {
        using var game = OpenBetLesson();
        Assert.NotNull(game.Session.Tap(Play)); // dark and out of reach
        game.Session.Tap(new Vector2(300f, 300f));
        game.Session.Frames(60);
        // Neither the refused button nor the tap on an empty place may have closed the lesson.
        Assert.True(game.Windows.IsWndActive<CustomTips>());

        // Counted before the level starts, so that the comparison below shows that the entry took
        // no coins.
        var coins = game.Data.GetPlayerItemCount(PlayerItemType.coins);
        Assert.Null(game.Session.Tap(Plus));
        // Gives the lesson time to go on from the plus button to the play button, which was
        // refused before and must now accept a tap.
        game.Session.Frames(90);
        Assert.Null(game.Session.Tap(Play));
        Assert.NotNull(game.Session.Until("level"));
        Assert.Equal((2, true), (game.Data.GetXbt(), game.Data.IsShowXbetTutorX2())); // the bet that he has learnt is his from now on
        Assert.Equal((2, coins), (matchMgr.GetGameStart()?.play_level_xbt, game.Data.GetPlayerItemCount(PlayerItemType.coins)));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_cross_of_the_bet_lesson_leads_back_to_the_map()
    {
        using var game = OpenBetLesson();
        Assert.Null(game.Session.Tap("CustomTips/Tips/ButtonX"));
        // Waiting for the lesson alone would not be enough: IsFree asks that the Briefing below it
        // has gone too.
        Assert.NotNull(game.Session.Until(() => game.IsFree && !game.Windows.IsWndExists<CustomTips>(), 5f));
    }

    [Fact]
    public void A_lesson_with_nothing_to_show_never_opens()
    {
        using var game = new MapGame();
        game.Windows.AddCustomTips(LessonId.Undo);
        // Asks on both ways, by queue and directly, since either could open an empty window.
        game.Windows.OpenTips(LessonId.Undo);
        game.Session.Frames(30);
        Assert.False(game.Windows.IsWndExists<CustomTips>());
        // No lesson is left as the current one (-1), and this one counts as complete although it
        // was not shown.
        Assert.Equal((-1, true), (game.Windows.GetCustomTipsId(), game.Data.IsCustomTipsComplete(LessonId.Undo)));
    }

    /// <summary>
    /// Opening the Briefing is enough to bring the lesson once its state is reset, so nothing asks
    /// for it by id. The caller owns the game and has to dispose of it.
    /// </summary>
    static MapGame OpenBetLesson()
    {
        var game = new MapGame(won: 22);
        game.Data.SetXbetX2TutorState(false);
        game.Windows.CreateWindow<Briefing>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        game.Session.Frames(60);
        return game;
    }

    /// <summary>The lesson opens once that window has closed, and no earlier.</summary>
    static void ExpectAfter(string window, MapGame game)
    {
        Assert.NotNull(game.Session.Until(window));
        // Leaves the lesson ample time to come too early; without these frames the next check
        // would prove little.
        game.Session.Frames(60);
        Assert.False(game.Windows.IsWndExists<CustomTips>());
        game.Windows.CloseShowWnd(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        Assert.Equal(0, game.Errors);
    }
}

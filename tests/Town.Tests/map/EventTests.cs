/*
 * Plays through the fair, from its button on the map to its own panel, its levels and its
 * talisman, and through the moments when it begins, ends or meets other events. Tests set the
 * clock inside the week of the fair, either when the game is made or with GoTo, and then go in
 * with Enter. From there they tap or wait: Tap gives null when it has hit, and Until gives null
 * when the awaited thing did not come. Nearly all of them end by checking that the game reported
 * no errors.
 */
using Mirelune.Drive;

/// <summary>The event that comes to town for a week.</summary>
public sealed class EventTests
{
    /// <summary>
    /// Door is the fair's button on the map; Panel is the beginning of the paths within the fair
    /// and ends in a slash.
    /// </summary>
    const string Door = "MainPanel/MainPanel/BottomRight/Container/Grid/ButtonTLE/Button", Panel = "TLEPanel/TLEPanel/";

    /// <summary>
    /// One moment well within the fair, and one three seconds before the midnight that ends it.
    /// </summary>
    static readonly DateTime during = new(2026, 12, 30, 10, 0, 0), lastSeconds = new(2027, 1, 3, 23, 59, 57);

    [Fact]
    public void A_won_level_opens_its_prediction_and_the_talisman_grows_and_pays()
    {
        using var game = new LevelGame(seed: 1, deal: false);
        GoTo(during);
        game.Session.Frames(30);
        game.Data.GetPlayerTLEInfo(TLEType.tle).play_level_index = 4; // the level that the talisman waits for
        Enter(game.Session);
        game.Play(Panel + "Bottom/Container/ButtonPlay");
        Assert.NotNull(game.Session.Until("level"));
        game.PlayToTheEnd();
        Assert.NotNull(game.Session.Until("LevelComplete"));
        game.Session.Frames(360);
        game.Play("LevelComplete/ButtonNext");
        game.Session.Frames(180);
        // Read after the win has been paid, so that the difference below is the talisman's reward
        // alone.
        var coins = game.Has(PlayerItemType.coins);
        game.Session.Press(Key.Escape); // the same as a tap: the prediction leaves, and nobody is asked whether to go
        Assert.NotNull(game.Session.Until(nameof(TLETalisman)));
        // The level index went from 4 to 5, the talisman reached its first level, and its reward
        // has been added.
        Assert.Equal((5, 1, coins + game.Data.GetTLETalismanUbgradeReward(TLEType.tle)),
            (game.Data.GetTLEPlayIndex(TLEType.tle), game.Data.GetTLETalismanLevel(TLEType.tle), game.Has(PlayerItemType.coins)));
        game.Session.Frames(60);
        game.Play("TLETalisman/TLETalisman/ButtonClose");
        Assert.NotNull(game.Session.Until(nameof(Reward)));
        game.Session.Frames(90);
        game.Windows.CloseShowWnd(WndType.window);
        game.Session.Frames(120);
        game.Play(Panel + "BottomRight/Container/Grid/ButtonTalisman/Button");
        game.Session.Frames(340);
        // The first tap on the talisman's button pays its free coins on top of the earlier reward.
        // The next tap pays nothing and opens the talisman's window.
        Assert.Equal(coins + game.Data.GetTLETalismanUbgradeReward(TLEType.tle) + game.Data.GetTLETalismanFreeCoins(TLEType.tle), game.Has(PlayerItemType.coins));
        game.Play(Panel + "BottomRight/Container/Grid/ButtonTalisman/Button"); // it has to fill up again
        Assert.NotNull(game.Session.Until(nameof(TLETalisman)));
        Assert.Equal(0, game.Errors);
    }

    /// <summary>
    /// With 0 hours the win falls into the hour of the buff and brings one star. With 2 hours the
    /// mark is still set, but the time has run out, so it must bring none.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 0)]
    public void A_win_in_the_fair_brings_the_star_of_the_card_of_the_day_while_its_hour_lasts(int hoursAgo, int stars)
    {
        using var game = new LevelGame(seed: 1, deal: false);
        GoTo(during);
        game.Session.Frames(30);
        game.Data.SetTimeToBuff();
        if (hoursAgo > 0) game.Data.SetBuffActive(); // the mark of a level that was lost in that hour
        App.Clock.Sleep(TimeSpan.FromHours(hoursAgo));
        Enter(game.Session);
        // Compared as a difference, as the player may own stars already.
        var before = game.Has(PlayerItemType.star);
        game.Play(Panel + "Bottom/Container/ButtonPlay");
        Assert.NotNull(game.Session.Until("level"));
        game.PlayToTheEnd();
        Assert.Equal((stars, 0), (game.Has(PlayerItemType.star) - before, game.Errors));
    }

    [Fact]
    public void A_level_lost_in_the_fair_leads_back_to_it_and_waits_to_be_played_again()
    {
        using var game = new LevelGame(seed: 1, deal: false);
        GoTo(during);
        Enter(game.Session);
        var (index, wins) = (game.Data.GetTLEPlayIndex(TLEType.tle), game.Data.GetPlayerWin());
        game.Play(Panel + "Bottom/Container/ButtonPlay");
        Assert.NotNull(game.Session.Until("level"));
        game.Windows.GetWindowObj<GameConsole>()?.OnGameExit();
        // The tap is tried again until it hits, so the test need not know when the button can be
        // touched.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("LevelQuit/LevelQuit/ButtonYes") is null));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("LevelLose/LevelLose/ButtonNext") is null));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap(Panel + "Bottom/Container/ButtonPlay") is null));
        Assert.NotNull(game.Session.Until("level"));
        // Neither the place in the fair nor the number of wins has moved, so the same level is
        // waiting.
        Assert.Equal((index, wins, 0), (game.Data.GetTLEPlayIndex(TLEType.tle), game.Data.GetPlayerWin(), game.Errors));
    }

    [Fact]
    public void A_dialogue_announces_the_fair_before_a_lesson_shows_the_way()
    {
        using var game = new MapGame(won: 6, clock: during);
        // Sets the lesson back to unseen, so that both the dialogue and the lesson are still to
        // come.
        foreach (var lesson in game.Data.GetDataTable<PlayerCustomTipsInfo>())
            if (lesson.tipsid == LessonId.Event) lesson.active = lesson.complete = false;
        Assert.NotNull(game.Session.Until(nameof(Baloon)));
        game.Session.Frames(60);
        // After a second of frames there is still only the dialogue; the lesson must not come up
        // beside it.
        Assert.False(game.Windows.IsWndExists<CustomTips>());

        // Taps the dialogue away page by page. Nine taps are the limit, so a dialogue that never
        // closes cannot hang the test.
        for (var tap = 0; game.Windows.IsWndExists<Baloon>() && tap < 9; tap++)
        {
            game.Session.Tap(new Vector2(1300f, 800f));
            game.Session.Frames(45);
        }
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        game.Session.Frames(60);
        // Going in by the button is what completes the lesson, as checked below.
        Assert.Null(game.Session.Tap(Door));
        Assert.NotNull(game.Session.Until(static () => wndMgr.IsWndExists<TLEPanel>(), 10f));
        Assert.Equal((true, 0), (game.Data.IsCustomTipsComplete(LessonId.Event), game.Errors));
    }

    [Fact]
    public void A_player_who_left_before_the_way_to_the_fair_was_shown_sees_it_the_next_time()
    {
        using var game = new MapGame(won: 6, clock: during);
        // Marks the dialogue as seen but leaves the lesson open, as if the player had quit between
        // the two. The lesson then has to come without the dialogue.
        game.Data.GetDialogTLEAfterLevelComplete(6, out var dialog);
        game.Data.SetDialogComplete(dialog);
        game.Data.SetCustomTipsNotComplete(LessonId.Event);
        Assert.NotNull(game.Session.Until(nameof(CustomTips)));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void At_midnight_the_fair_leaves_with_the_player_in_it()
    {
        // Starts a minute early, since going in takes some time of its own. Only when the player
        // is inside does the clock jump to the last three seconds.
        using var game = new MapGame(clock: lastSeconds.AddMinutes(-1));
        Enter(game.Session);
        GoTo(lastSeconds);
        Assert.NotNull(game.Session.Until(() => game.IsFree, 30f));
        game.Session.Frames(30);
        Assert.Equal((false, 0), (game.Panel.Part("BottomRight/Container/Grid/ButtonTLE").Active, game.Errors));
    }

    [Fact]
    public void A_player_who_slept_in_the_fair_until_the_next_one_has_to_enter_it_again()
    {
        using var game = new MapGame(clock: during);
        Enter(game.Session);
        App.Clock.Sleep(TimeSpan.FromDays(28));
        // Another fair is open by then, so the panel cannot have closed merely because there is
        // none.
        Assert.True(game.Data.IsTLEOpen());
        Assert.NotNull(game.Session.Until(static () => !wndMgr.IsWndExists<TLEPanel>(), 15f));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_discount_that_ends_in_the_fair_leaves_its_button_too()
    {
        using var game = new MapGame(clock: during);
        game.Data.SetDiscountActive();
        game.Data.SetTimeToDiscount();
        Enter(game.Session);
        Assert.Equal($"{game.Data.GetLevelCost(true)}", Price());
        // Sleeps one second longer than the discount lasts. The panel stays open, so the price has
        // to change by itself.
        App.Clock.Sleep(TimeSpan.FromSeconds(game.Data.GetTimeToDiscount() + 1));
        game.Session.Frames(30);
        Assert.Equal(($"{game.Data.GetLevelCost(false)}", 0), (Price(), game.Errors));

        string? Price() => Parts.Find(Panel + "Bottom/Container/ButtonPlay/Cost/textCoin")?.Get<Label>()?.Text;
    }

    [Fact]
    public void The_quests_and_their_lesson_wait_until_the_player_leaves_the_fair()
    {
        using var game = new MapGame(won: 12, clock: during);
        game.Data.SetCustomTipsNotComplete(LessonId.Quests);
        Enter(game.Session);
        // A window opened and closed over the fair, and then the check of the map's buttons, are
        // two occasions on which the map might bring up its lesson. With the player still in the
        // fair, neither may do so.
        game.Windows.CreateWindow<OfferNoAds>(WndType.window);
        Assert.NotNull(game.Session.Until(nameof(OfferNoAds)));
        game.Session.Frames(60);
        game.Windows.CloseShowWnd(WndType.window);
        game.Session.Frames(60);
        game.Panel.CheckTipsObjectActive(); // as after each level
        game.Session.Frames(60);
        Assert.False(game.Windows.IsWndExists<CustomTips>() || game.Windows.IsWndExists<DailyQuestBriefing>());
        Assert.Equal(0, game.Errors);
    }

    /// <summary>
    /// Moves the clock by the difference to now, so it can go forwards or back.
    /// </summary>
    static void GoTo(DateTime time) => App.Clock.MoveWall(time - App.Clock.Now);

    /// <summary>
    /// Returns only when the fair's panel takes input, and a second of frames later. Must be called
    /// from the map, with the fair open and nothing in front of its button.
    /// </summary>
    static void Enter(Session session)
    {
        session.Frames(60); // the bars slide in
        Assert.Null(session.Tap(Door));
        Assert.NotNull(session.Until(static () => wndMgr.GetWindowObj<TLEPanel>()?.Interactive == InteractiveState.start, 15f));
        session.Frames(60);
    }
}

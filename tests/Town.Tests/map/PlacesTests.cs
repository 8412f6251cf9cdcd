/*
 * Plays the map in a simulated session and checks which place, dialogue or prize the player meets
 * next. A test builds its own game with a number of levels won, changes the saved data or calls a
 * manager directly, then lets frames run until a window or state appears. Session.Until gives null
 * when its condition fails to come in time, while Session.Tap and GoToMap give null when they
 * succeed, so their asserts look opposite. Windows and labels are then read back from the scene,
 * and several tests also check that no error was logged.
 */
using Mirelune.Drive;

/// <summary>The way from place to place.</summary>
public sealed class PlacesTests
{
    [Fact]
    public void After_its_last_level_a_place_gives_way_to_the_next()
    {
        using var game = new MapGame(won: 23);
        // Taken before the switch, because afterwards GetCurrentLocObj gives the new place and the
        // old one could no longer be asked whether it still exists.
        var before = game.Places.GetCurrentLocObj<MainLocation>();
        while (!game.Data.IsEndPlacementSwitchToNext()) game.Data.AddPlayerLevelIndex();
        // The loop above has raised the level index until the data reports the end of the place.
        // Only then may the switch be granted, and the journey itself is started by the next call.
        Assert.True(game.Places.TrySwitchToNextLocation());
        game.Places.CreateSwitchToNextStageLocation();

        // These waits run one after another, so they also fix the order: first the curtain, then a
        // free game, then the balloon of the new place.
        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<ChangeNight>, 2f));
        Assert.NotNull(game.Session.Until(() => game.IsFree, 5f));
        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<Baloon>, 2f));
        Assert.Null(Parts.Find("ChangeNight")); // the place was seen first
        // the panel waits until the place has greeted its player
        Assert.True(Parts.Find("MainPanel/MainPanel/Bottom/Container/ButtonPlay") is { Position.Y: < -900f });
        Assert.False(before.Exists());
        Assert.Equal("Loc02", game.Places.GetCurrentLocObj<MainLocation>()?.Node.Child(0).Name);
        // The counter starts anew: no level of the new place is won yet, whatever total the player
        // brings along.
        Assert.StartsWith("0/", game.Text("Top/Container/Stages/TextCount"));
        game.Session.Frames(120);
        Assert.False(game.Windows.IsWndExists<ChangeNight>());
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void After_the_last_place_the_player_hears_once_how_it_goes_on()
    {
        // Adds up the levels of all places from their tables. One line per file is taken off for
        // the header, so a table of 31 lines counts as 30 levels.
        var levels = Directory.EnumerateFiles(Path.Combine(new Files(null).Content, "Tables/Stage"), "L0*.csv").Sum(static place => File.ReadLines(place).Count() - 1);
        using var game = new MapGame(won: levels - 1);
        game.Session.Frames(60);
        Assert.True(game.IsFree);
        // One level was left to win, and raising the index counts it as won, so the balloon has to
        // come without a tap.
        game.Data.AddPlayerLevelIndex();
        Assert.NotNull(game.Session.Until("Baloon", 3f));
        Assert.Equal(LocalizationUtility.Get("d24_r1"), game.Windows.GetWindowObj<Baloon>()?.Part<Label>("Bottom/Back/Text").Text);
        Assert.Null(game.Session.GoToMap());
        game.Data.GetPlayerLevelInfo(); // the next level begins
        game.Session.Frames(60);
        Assert.True(game.IsFree);
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void Most_of_a_line_can_be_read_when_its_dialogue_invites_to_tap()
    {
        using var game = new MapGame();
        game.Windows.CreateWindow<Baloon>(WndType.window).SetDialogData(new() { darr = [new() { pl = "CAT", fpl = 1, lk = "d24_r1" }] });
        // An alpha strictly between 0 and 1 catches the invitation while it is fading in, which is
        // the earliest moment a player could follow it.
        Assert.NotNull(game.Session.Until(static () => Parts.Find("Baloon/TapToClose")?.Get<Group>() is { Alpha: > 0f and < 1f }, 3f));
        var line = Parts.Find("Baloon/Bottom/Back/Text")?.Get<Label>();
        // Visible counts the letters already written. The half is an integer division, so a line
        // of 41 letters needs at least 20.
        Assert.InRange(line?.Visible ?? 0, line?.Text.Length / 2 ?? 0, int.MaxValue);
    }

    [Theory]
    [InlineData(23, 1)]
    [InlineData(60, 2)] // he has come further meanwhile
    public void A_tap_on_the_main_screen_leads_to_the_place_whose_files_were_missing(int won, int place)
    {
        using var game = new MapGame(won);
        game.Session.Frames(60); // its bars slide in
        // Marks place 1 as the one to be loaded. With 60 levels won the player belongs in place 2,
        // so the second row proves that his progress decides and not the old mark.
        game.Data.SetPlayerLoadLoc(1);
        Assert.Null(game.Session.Tap("MainPanel/MainPanel/TopRight/Container/CardsTarot"));
        // Arriving is not enough: the mark must be cleared as well, or a later tap could start the
        // same journey again.
        Assert.NotNull(game.Session.Until(() => game.Data.GetPlayerLoc() == place && game.Data.GetPlayerLoadLoc() <= 0, 10f));
        Assert.NotNull(game.Session.Until(() => game.IsFree, 5f));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_player_who_comes_back_before_his_new_place_is_downloaded_sees_the_old_one()
    {
        using var game = new MapGame(won: 60);
        // The files have to be there first. If the fetching ended after the next lines, it could
        // set them ready again and undo the preparation.
        Assert.NotNull(game.Session.Until(() => downloadMgr.IsLocFilesReadyExistsInfo(3))); // they are fetched ahead
        game.Data.SetPlayerPlayLoc(3);
        // Places count from 0 and their folders from 1, so index 3 belongs to Loc04.
        downloadMgr.SetFileReadyInfo(DownloadContentHelper.GetDownloadLocalPath(downloadMgr.GetBundleVersion(), "Loc04"), false);
        // A visit to the tarot place and back makes the game choose and build the map's place
        // again, now with the files of Loc04 reported as not ready.
        Assert.True(game.Places.StartTaroLocation());
        Assert.NotNull(game.Session.Until(() => game.Places.GetCurrentLocObj<TaroLocation>() is not null, 10f));
        Assert.Null(game.Session.GoToMap());
        Assert.Equal(("Loc03", 0), (game.Places.GetCurrentLocObj<MainLocation>()?.Node.Child(0).Name, game.Errors));
    }

    [Theory]
    [InlineData(RewardWndType.location_complete, "ui_reward_place")]
    [InlineData(RewardWndType.daily_quest, "ui_reward_quests")]
    [InlineData(RewardWndType.slot, null)]
    public void A_prize_that_comes_by_itself_says_what_it_is_for(RewardWndType type, string? reason)
    {
        using var game = new MapGame();
        // Only the daily quest has a task of its own. The completed place shares the slot
        // machine's, so there the type alone decides whether a reason is shown.
        var prize = type == RewardWndType.daily_quest ? game.Windows.CreateDailyQuestRewardTask(type) : game.Windows.CreateSlotRewardTask(type);
        prize[PlayerItemType.coins] = 700;
        Assert.NotNull(game.Session.Until(nameof(Reward)));
        Assert.Equal(reason is null ? null : LocalizationUtility.Get(reason), Parts.Find("Reward/Why")?.Get<Label>()?.Text);
    }

    [Fact]
    public void A_new_place_greets_its_player_before_the_salon_invites_him()
    {
        var saves = Directory.CreateTempSubdirectory("mirelune-");
        try
        {
            // Both sessions use these options and so the same saves. The second changes only the
            // clock, to the same hour of the next day.
            StartOptions stage = new() { Seed = 5, SaveFolder = saves.FullName, Language = "en", Clock = new(2027, 1, 5, 20, 0, 0) };
            using (Session before = new(stage, new GameOptions { Won = 52, Visits = 9 }))
            {
                Assert.Null(before.GoToMap());
                dataMgr.GetDialogOnLocationStart(dataMgr.GetPlayerLoc(), out var greeting);
                // Marks the greeting as not yet heard, so that it is due when the second session
                // starts from the save.
                dataMgr.GetPlayerDialogInfo(dataMgr.GetDialogIndex(greeting)).is_complete = false;
                dataMgr.DrawDayCard(SalonCardsPlayer.CARD_FOOL);
            }
            using Session session = new(stage with { Clock = new(2027, 1, 6, 20, 0, 0) }, new GameOptions()); // a new card waits
            List<string> heard = [];
            // Ends as soon as the invitation was heard, or after 40 rounds if it never comes. A
            // round lets a line appear, notes it and then clears it away to make room for the
            // next.
            for (var tap = 0; tap < 40 && !heard.Contains(Invitation()); tap++)
            {
                session.Frames(120);
                if (Parts.Find("Baloon/Bottom/Back/Text")?.Get<Label>()?.Text is { } line) heard.Add(line);
                session.ClearWay();
            }
            // Only the ends of the list are compared, so lines in between, or one that was noted
            // twice, do no harm.
            Assert.Equal((LocalizationUtility.Get("d15_r1"), Invitation()), (heard.FirstOrDefault(), heard.LastOrDefault()));
        }
        finally { saves.Delete(recursive: true); }

        static string Invitation() => dataMgr.TryGetSalonSeanceData(out var next) ? LocalizationUtility.GetFormatKey("salon_invitation", LocalizationUtility.Get(next.persname)) : "";
    }

    [Fact]
    public void After_the_last_story_the_salon_invites_only_to_the_card_of_the_day()
    {
        // Stories are finished one by one until none is left, since only then does the invitation
        // name no person.
        using var game = new MapGame(won: 60);
        while (!game.Data.IsPlayerSalonSeanceComplete()) game.Data.FinishSalonSeance([]);
        // The two values are set together because the alarm is checked directly below, without a
        // real second start of the game.
        var player = game.Data.GetPlayerGeneralInfo();
        (player.appstartcount, player.first_time_salon_open_session) = (2, false); // he comes back another day
        game.Panel.CheckCrescentAlarm();
        Assert.NotNull(game.Session.Until(nameof(Baloon), 3f));
        Assert.Equal(LocalizationUtility.Get("salon_invitation_cards"), game.Windows.GetWindowObj<Baloon>()?.Part<Label>("Bottom/Back/Text").Text);
    }
}

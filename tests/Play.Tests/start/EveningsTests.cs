/*
 * Runs the game over several days by closing it and opening it again on the same save folder with
 * a later clock. One test compares purse, wins and piggy bank with the evening before; the other
 * leaves a lesson and a story open in a save and checks the order in which they return. The folder
 * belongs to one test instance and is deleted in Dispose.
 */
using Mirelune.Drive;

/// <summary>A level each day, and the game closed for the night.</summary>
public sealed class EveningsTests : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public void Dispose() => Directory.Delete(saves, recursive: true);

    [Fact]
    public void Nothing_is_lost_overnight_and_each_day_brings_its_gift_and_quests()
    {
        var evening = new Dictionary<PlayerItemType, int>();
        var (wins, banked, quests) = (0, 0, "");
        for (var day = 0; day < 3; day++)
        {
            var clock = new DateTime(2027, 1, 5, 10, 0, 0).AddDays(day);
            // Only the first day is given its 26 wins. Later days pass 0 and have to find theirs
            // in the save.
            var session = new Session(new() { Seed = day + 1, SaveFolder = saves, Language = "en", Clock = clock }, new GameOptions { Won = day == 0 ? 26 : 0 });
            Assert.NotNull(session.Until("map"));
            session.Frames(60);
            var data = dataMgr;
            if (day > 0)
            {
                Assert.NotNull(session.Until("DailyBonus"));
                data.GetDailyBonusRewardData(day, out var gifts, out var amounts);
                // The day's gift is added to last evening's purse first, so any other difference
                // shows up as a loss or an extra.
                foreach (var (gift, amount) in gifts.Zip(amounts)) evening[gift] += amount;
                Assert.Equal(evening, Purse());
                Assert.Equal((wins, banked), (data.GetPlayerWin(), data.GetPlayerPiggiBankCoins()));
                Assert.NotEqual(quests, Quests());
            }
            quests = Quests();
            // The free coins are taken on each day, so the wait that starts below must be over by
            // the next morning.
            Assert.Equal(0, data.GetTimeToFreeCoins());
            data.SetTimeToFreeCoins();

            Assert.Null(session.GoToLevel());
            session.PlayLevel();
            // That is 0, 60 and 120 frames after PlayLevel returns.
            session.Frames(60 * day); // the window is closed at a different moment of the level's end each night
            Assert.True(session.Quit());
            Assert.Equal(0, session.Errors);
            (evening, wins, banked) = (Purse(), data.GetPlayerWin(), data.GetPlayerPiggiBankCoins());

            Dictionary<PlayerItemType, int> Purse() => Enum.GetValues<PlayerItemType>().ToDictionary(static item => item, data.GetPlayerItemCount);
            string Quests() => string.Join(' ', Enumerable.Range(1, 3).Select(data.GetDailyQuestDescription));
        }
        // Makes sure that there was something to lose: without a new win or banked coins the
        // comparisons would prove little.
        Assert.True(wins > 26 && banked > 0);
    }

    [Fact]
    public void Lessons_and_stories_that_are_new_to_an_old_save_come_one_after_another()
    {
        const int secondDeck = 3; // the dialogue that leads to the tarot cards
        const string book = "MainPanel/MainPanel/Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage";
        // The first session is disposed before the second opens the same folder.
        using (var before = Begin(5, won: 40))
        {
            Assert.NotNull(before.Until("map"));
            dataMgr.SetCustomTipsNotComplete(LessonId.Quests);
            dataMgr.SetDailyQuestFirstTutor(false);
            var story = dataMgr.GetPlayerDialogInfo(secondDeck);
            (story.is_complete, story.is_activated) = (false, true);
            dataMgr.SaveData();
            Assert.True(before.Quit());
        }

        using var game = Begin(6);
        Assert.NotNull(game.Until(nameof(DailyBonus)));
        game.Frames(60);
        // The lesson is due, but has to wait behind the daily gift.
        Assert.False(wndMgr.IsWndExists<CustomTips>());

        wndMgr.CloseWindow<DailyBonus>();
        Assert.NotNull(game.Until(nameof(Baloon)));
        // Taps through the story, 20 times at most, until it opens the tarot cards; the lesson may
        // not cut in at any step.
        for (var tap = 0; tap < 20 && !wndMgr.IsWndExists<CollectionTarot>(); tap++)
        {
            game.Frames(60);
            Assert.False(wndMgr.IsWndExists<CustomTips>());
            game.Tap(new Vector2(1300f, 300f));
        }
        game.Frames(120);
        locMgr.StartNextLocation(dataMgr.GetPlayerLoc(), false);

        // Only back on the map, with the main panel active, does the lesson get its turn.
        Assert.NotNull(game.Until(static () => wndMgr.IsWndActive<CustomTips>() && wndMgr.IsWndActive<MainPanel>()));
        game.Frames(60);
        Assert.Null(game.Tap(book));
        Assert.NotNull(game.Until(nameof(DailyQuestBriefing)));
        Assert.Equal(0, game.Errors);
    }

    /// <summary>
    /// The day sets both the seed and the clock, so Begin(5) and then Begin(6) make two evenings in
    /// a row, and the second brings a daily gift.
    /// </summary>
    Session Begin(int day, int won = 0) =>
        new(new() { Seed = day, SaveFolder = saves, Language = "en", Clock = new(2027, 1, day, 19, 0, 0) }, new GameOptions { Won = won });
}

/// <summary>The quest book pays at once and shows it afterwards.</summary>
public sealed class QuestBookTests
{
    /// <summary>
    /// The full path, as Session.Tap takes it. Where the search starts from the panel itself, the
    /// leading "MainPanel/" of 10 characters is cut off and the rest begins with "Top/".
    /// </summary>
    const string Book = "MainPanel/Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage";

    [Fact]
    public void Finished_quests_and_their_chest_are_paid_once_however_early_the_book_is_closed()
    {
        using var game = new MapGame(won: 30);
        var coins = game.Data.GetPlayerItemCount(PlayerItemType.coins);
        // Fills the three slots up to their targets and adds their rewards to the coins expected.
        // Setting the progress comes before the book is opened, which is when the payment is
        // checked.
        for (var slot = 1; slot <= 3; slot++)
        {
            coins += game.Data.GetDailyQuestReward(slot);
            game.Data.SetDailyQuestCurrentCount(slot, game.Data.GetDailyQuestCount(slot));
        }
        Open(game);
        Assert.True(game.Data.GetDailyQuestRewardGet(1));
        var mark = game.Panel.Part(Book["MainPanel/".Length..] + "/BookOpenImage/Alarm");
        Assert.True(mark.Active);
        // The three rewards are the lower bound; the upper one is left open because the content of
        // the chest isn't known here.
        Assert.InRange(game.Data.GetPlayerItemCount(PlayerItemType.coins), coins, int.MaxValue); // the chest may hold some as well
        // Read anew, chest included, so that the second opening can be held to an exact number: it
        // may show the rewards again but not pay them.
        coins = game.Data.GetPlayerItemCount(PlayerItemType.coins);
        // Escape comes directly after the book has appeared, before it has had time to show the
        // rewards. The mark on the map's button therefore stays until the second visit.
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(() => game.IsFree, 5f));

        Open(game);
        game.Session.Frames(300);
        Assert.False(mark.Active); // all is seen
        Assert.Equal((coins, 3), (game.Data.GetPlayerItemCount(PlayerItemType.coins), game.Data.GetDailyQuestCompleteCount()));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_book_shows_what_was_earned_and_goes_on_to_the_next_quests()
    {
        using var game = new MapGame(won: 30);
        for (var slot = 1; slot <= 3; slot++) game.Data.SetDailyQuestCurrentCount(slot, game.Data.GetDailyQuestCount(slot));
        Open(game);
        // Tapping is repeated until the button takes it, as the reward appears after the cards
        // have been shown.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("DailyQuestBriefing/Reward/ButtonTake") is null, 10f));
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("DailyQuestBriefing/ButtonPlay") is null, 5f));
        // an offer of cheaper levels may come before the briefing
        Assert.NotNull(game.Session.Until(() => game.Windows.IsWndExists<Briefing>() || game.Windows.IsWndExists<DiscountLevel>(), 3f));
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_lesson_has_two_chests_and_ends_with_coins_that_fly_to_the_map()
    {
        using var game = new MapGame(won: 11);
        game.Data.SetCustomTipsComplete(LessonId.Quests);
        // Two rounds of three quests: after the first chest 3 are counted and the lesson still
        // runs, after the second 6 are counted and it has ended.
        for (var chest = 1; chest <= 2; chest++)
        {
            game.Data.TutorStart(true);
            game.Data.SetDailyQuest();
            for (var slot = 1; slot <= 3; slot++) game.Data.SetDailyQuestCurrentCount(slot, game.Data.GetDailyQuestCount(slot));
            Open(game);
            Assert.NotNull(game.Session.Until(() => game.Session.Tap("DailyQuestBriefing/Reward/ButtonTake") is null, 10f));
            Assert.NotNull(game.Session.Until(() => game.IsFree, 5f));
            Assert.Equal((3 * chest, chest == 1), (game.Data.GetDailyQuestTutorCompleteCount(), game.Data.GetTutorStart()));
            // The coins are looked for on the map's panel after both rounds: absent after the
            // first chest, present after the second.
            Assert.Equal(chest == 2, game.Panel.Node.Find("FlyCoins_Coin") is not null);
        }
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void A_level_that_finishes_a_quest_leads_to_the_book_once()
    {
        using var game = new MapGame(won: 30);
        game.Data.SetDailyQuestCurrentCount(2, game.Data.GetDailyQuestCount(2));
        game.Session.Frames(60);
        Assert.False(game.Windows.IsWndExists<DailyQuestBriefing>()); // not without a level

        // Reports a won level to the map. The finished quest alone has not opened the book in the
        // 60 frames before.
        locMgr.CreateUpdatePlayerWin();
        Assert.NotNull(game.Session.Until("DailyQuestBriefing"));
        game.Session.Frames(300);
        game.Session.Press(Key.Escape);
        Assert.NotNull(game.Session.Until(() => game.IsFree, 5f));
        // Once the map is free it is given another 60 frames, in which the book would come back if
        // the same quest led to it twice.
        game.Session.Frames(60);
        Assert.True(game.IsFree);
        Assert.Equal(0, game.Errors);
    }

    [Fact]
    public void The_book_with_its_way_to_the_next_level_opens_in_the_next_place()
    {
        using var game = new MapGame(won: 51);
        game.Data.SetDailyQuestCurrentCount(2, game.Data.GetDailyQuestCount(2));
        game.Data.AddPlayerLevelIndex();
        // The change of place is asked for before the win is reported, so the book is due while
        // the old place is being left. It has to wait for the new place and its greeting.
        Assert.True(game.Places.TrySwitchToNextLocation());
        game.Places.CreateSwitchToNextStageLocation();
        locMgr.CreateUpdatePlayerWin();
        Assert.NotNull(game.Session.Until(game.Windows.IsWndExists<ChangeNight>, 2f));
        Assert.NotNull(game.Session.Until("Baloon", 10f)); // it greets its player first
        // While a tap on the dialogue is accepted the condition is false and the talk goes on. It
        // holds once the tap is refused and the book is open.
        Assert.NotNull(game.Session.Until(() => game.Session.Tap("Baloon/ClickNext") is not null && game.Windows.IsWndExists<DailyQuestBriefing>(), 10f));
        Assert.Equal(0, game.Errors);
    }

    [Theory]
    [InlineData(12)] // his lesson was yesterday
    [InlineData(30)]
    public void What_was_done_before_midnight_is_still_paid_in_the_morning_and_new_quests_are_there(int won)
    {
        using var game = new MapGame(won);
        game.Data.SetCustomTipsComplete(LessonId.Quests);
        game.Data.SetDailyQuest();
        var coins = game.Data.GetPlayerItemCount(PlayerItemType.coins) + game.Data.GetDailyQuestReward(2);
        game.Data.SetDailyQuestCurrentCount(2, game.Data.GetDailyQuestCount(2));
        // Sleeps to 5 seconds past midnight, so the day changes while no frame runs. The reward of
        // slot 2 was added to the coins above and must survive the change.
        App.Clock.Sleep(TimeSpan.FromSeconds(game.Data.GetTimeUntilMidnightSeconds() + 5));
        Assert.NotNull(game.Session.Until("Reward"));
        Assert.Equal(coins, game.Data.GetPlayerItemCount(PlayerItemType.coins));
        // The new day leaves no trace of the finished quest: the slots are active and start from
        // 0.
        Assert.All(game.Data.QuestSlots, static slot => Assert.Equal((true, 0), (slot.IsActive, slot.Done)));
    }

    [Fact]
    public void At_midnight_the_open_book_turns_to_the_new_day()
    {
        using var game = new MapGame(won: 30);
        game.Data.SetDailyQuestCurrentCount(2, 1);
        Open(game);
        // Stops 5 seconds before midnight, so that the day changes during the 600 frames, with the
        // book open.
        App.Clock.Sleep(TimeSpan.FromSeconds(game.Data.GetTimeUntilMidnightSeconds() - 5));
        game.Session.Frames(600);
        var shown = game.Windows.GetWindowObj<DailyQuestBriefing>()?.Part<Label>("GridBody/Cards/Quest2/Body/DailySlider/QuestCount").Text;
        // Slot 2 had 1 done. The label has to show 0 and the target of the new quest, which is
        // read after midnight.
        Assert.Equal(($"0/{game.Data.GetDailyQuestCount(2)}", 0), (shown, game.Errors));
    }

    [Fact]
    public void At_midnight_the_hints_before_a_level_tell_of_the_new_day()
    {
        using var game = new MapGame(won: 30);
        game.Data.SetFirstDiscountSession(); // nobody offers him a cheaper level
        game.Data.SetDailyQuestCurrentCount(2, 1);
        game.Session.Frames(60);
        Assert.Null(game.Session.Tap("MainPanel/ButtonPlay"));
        Assert.NotNull(game.Session.Until(nameof(Briefing)));
        // Shows that the hint carried the old progress before midnight, without which the "0"
        // below would prove nothing.
        Assert.Equal("1", Done());
        App.Clock.Sleep(TimeSpan.FromSeconds(game.Data.GetTimeUntilMidnightSeconds() - 5));
        game.Session.Frames(600);
        Assert.Equal(("0", 0), (Done(), game.Errors));

        // Reads the second visible QuestCount, as ElementAt counts from 0, and keeps what stands
        // before the slash: "1/5" gives "1". A missing briefing gives null, which fails the
        // comparison.
        string? Done() => game.Windows.GetWindowObj<Briefing>()?.Part("GridBody").All<Label>(inactive: false)
            .Where(static label => label.Node.Name == "QuestCount").ElementAt(1).Text.Split('/')[0];
    }

    /// <summary>
    /// Leaves the book open for the caller. A refused tap or a book that doesn't appear fails the
    /// test here, so the map must be free when this is called.
    /// </summary>
    static void Open(MapGame game)
    {
        game.Session.Frames(60); // the bar slides in first
        Assert.Null(game.Session.Tap(Book));
        Assert.NotNull(game.Session.Until("DailyQuestBriefing"));
    }
}

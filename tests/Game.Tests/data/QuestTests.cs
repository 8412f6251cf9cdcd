/// <summary>
/// Follows the three daily quests from their draw to their pay. SetDailyQuest draws them,
/// RemoveQuest clears them, FinishDailyQuest pays a finished slot, and TakeQuestChest gives what
/// several finished ones have earned. Progress made inside a level goes through the static
/// dailyQuestMgr, which these tests share with other classes of the collection, so they must not
/// run side by side.
/// </summary>
[Collection("managers")]
public sealed class QuestTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Quests_are_new_each_day_and_the_chest_gives_every_prize_once()
    {
        Data.SetPlayerWinLevel(21); // the bets are still closed
        var drawn = new HashSet<string>();
        // Sixty draws of three give a closed quest ample chance to show up, and make more than ten
        // kinds likely.
        for (var day = 0; day < 60; day++)
        {
            var yesterday = Enumerable.Range(1, 3).Select(Data.GetDailyQuestDescription).ToArray();
            Data.RemoveQuest();
            Data.SetDailyQuest();
            var today = Enumerable.Range(1, 3).Select(Data.GetDailyQuestDescription).ToArray();
            // Only the same slot is compared with yesterday.
            Assert.All(today.Zip(yesterday), pair => Assert.NotEqual(pair.First, pair.Second));
            drawn.UnionWith(today);
        }
        Assert.DoesNotContain(drawn, quest => quest.Contains("at_bet"));
        Assert.True(drawn.Count > 10);

        // Types and amounts are joined into text, so that two chests compare by their content.
        var chest = Enumerable.Range(0, 6).Select(_ =>
        {
            Data.GetDailyQuestRewardData(out var types, out var amounts);
            return string.Join(',', types.Zip(amounts));
        });
        Assert.Equal(6, chest.Distinct().Count());
    }

    [Fact]
    public void Progress_on_yesterdays_quests_counts_for_nothing_today()
    {
        Data.SetPlayerWinLevel(30);
        Data.SetDailyQuest();
        var (first, second) = (Data.GetDailyQuestDescription(1), Data.GetDailyQuestDescription(2));
        dailyQuestMgr.SetDailyQuest(second, 1); // and the program ended in its level
        Data.RemoveQuest();
        dailyQuestMgr.SetDailyQuest(first, 1); // the new ones aren't drawn yet
        Data.SetDailyQuest();
        // Neither amount noted above may reach the new quests when the level completes, so each
        // slot stays at 0.
        dailyQuestMgr.CompleteLevel(true);
        Assert.All(Data.QuestSlots, slot => Assert.Equal((true, 0), (slot.IsActive, slot.Done)));
    }

    [Theory]
    [InlineData(false, 9, 3)]
    [InlineData(true, 6, 2)] // the lesson is shorter
    public void Finished_quests_pay_and_every_third_opens_a_chest(bool lesson, int all, int chests)
    {
        // Twelve attempts follow, more than a day allows: 9 quests give 3 chests, and the lesson's
        // 6 give 2.
        Data.SetPlayerWinLevel(30);
        Data.TutorStart(lesson);
        Data.SetDailyQuest();
        var (coins, quests, opened) = (0, 0, new List<int>());
        for (var round = 0; round < 4; round++)
            for (var slot = 1; slot <= 3; slot++)
            {
                Assert.Equal(0, Data.FinishDailyQuest(slot)); // not yet
                // Read before finishing, as the slot has another quest to offer in the next round.
                var reward = Data.GetDailyQuestReward(slot);
                Data.SetDailyQuestCurrentCount(slot, Data.GetDailyQuestCount(slot));
                var paid = Data.FinishDailyQuest(slot);
                if (paid == 0) continue; // the day is done

                quests++;
                coins += reward;
                Assert.Equal(reward, paid);
                // Null or empty means that no chest is due yet. A chest may hold no coins, so they
                // are added with a default of 0.
                if (Data.TakeQuestChest(out var chest) is not { Count: > 0 } prize) continue;
                opened.Add(chest);
                coins += prize.GetValueOrDefault(PlayerItemType.coins);
            }
        Assert.Equal((all, chests, coins), (quests, opened.Count, Data.GetPlayerItemCount(PlayerItemType.coins)));
        Assert.Equal(Enumerable.Range(1, chests), opened);
        Assert.False(Data.GetTutorStart());
    }

    [Fact]
    public void The_quest_lesson_gives_fixed_quests_that_pay_more_in_later_places()
    {
        Data.SetPlayerPlayLoc(3);
        Data.SetPlayerWinLevel(230); // whatever a level costs
        Data.TutorStart(true);
        Data.SetDailyQuest();

        Assert.Equal(("win_the_levels", 1, 350), (Data.GetDailyQuestDescription(1), Data.GetDailyQuestCount(1), Data.GetDailyQuestReward(1)));
        // With one quest of this slot counted as complete, the next assignment must follow the
        // lesson's fixed list and not chance.
        Data.SetDailyQuestCompleteTierCount(1, 1);
        Data.SetDailyQuestNotComplete(1);
        Data.AssignRandomQuestForTier("1", 1);
        Assert.Equal("collect_jack_cards", Data.GetDailyQuestDescription(1));
    }
}

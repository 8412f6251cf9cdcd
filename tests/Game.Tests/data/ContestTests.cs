/*
 * Checks the book of team contests: its stages, the stars given and the rewards. What the server
 * sends is made by hand with Stage and Rewards and passed to Start, Join and SetTop. The book
 * keeps its state in the player's records, so a second book over the same tables acts like the
 * game after a restart.
 */
using RealtimePlugin;

public sealed class ContestTests
{
    const uint Me = 1001, Old = 2, New = 4;

    readonly PlayerTables records = new();
    readonly ServerClock server = new();
    readonly ContestBook book;

    public ContestTests()
    {
        Loop.Start(new() { Headless = true });
        // Lies between 900 and 1100, the begin and the default end of a stage, so the contests are
        // running.
        server.Set(1000);
        book = Open();
    }

    ContestBook Open() => new(records, server, new(records, static _ => { }));

    [Fact]
    public void A_stage_that_is_reached_takes_the_place_of_the_open_one()
    {
        book.Start([Stage(Old, 1), Stage(Old, 2)]);
        // The first stage comes again, now completed. It replaces its earlier row, so there are
        // still two stages and the chest moves on to the second.
        book.Start([Stage(Old, 1, completed: true), Stage(Old, 2)]);

        Assert.Equal([true, false], book.Stages.Select(stage => stage.completed));
        Assert.Equal(2u, book.OpenChest?.stage);
    }

    [Fact]
    public void A_chest_that_the_others_have_filled_still_takes_stars()
    {
        book.Start([Stage(Old, 1, completed: true)]);
        book.AddScore(5);
        Assert.Equal((Old, 5), (records.Get<PlayerContestInfo>()[0].contest_id, records.Get<PlayerContestInfo>()[0].score_count));
    }

    [Fact]
    public void What_was_given_on_the_other_device_stays_given()
    {
        book.Start([Stage(New, 1)]);
        book.AddScore(20);
        // The higher count wins: 20 here and 50 there give 50 and not 70, and the later 40 lowers
        // nothing. The 5 stars are then added to make 55.
        book.Join([Given(Old, 30), Given(New, 50)]);
        book.Join([Given(New, 40)]);
        book.AddScore(5);
        Assert.Equal(55, book.Of(Chat.ContestType.Chest, New).score_count);
        Assert.Equal([Old], book.Past.Select(past => past.contest_id)); // may have a reward

        static PlayerContestInfo Given(uint contest, int score) => new() { type_id = (int)Chat.ContestType.Chest, contest_id = contest, score_count = score };
    }

    [Fact]
    public void Rewards_wait_beyond_the_end_of_their_contest_and_are_paid_once()
    {
        book.Start([Stage(Old, 1)]);
        book.AddScore(30);
        book.SetTop(Old, Rewards((1, "Coins", 40), (2, "wild", 1), (2, "5", 9)));
        Assert.Equal(40, book.TakeReward(Old, 1, Me)[PlayerItemType.coins]);

        // Brings the server's time from 1000 to 1101, just beyond the end of the old contest at
        // 1100.
        App.Clock.Sleep(TimeSpan.FromSeconds(101));
        book.Start([Stage(New, 1, end: 2000)]);
        Assert.Equal([Old], book.Past.Select(past => past.contest_id));

        // the server has heard of nothing yet
        book.SetTop(Old, Rewards((1, "Coins", 40), (2, "wild", 1)));
        // The list still names the reward of stage 1, which has been taken. The record of that
        // payment has to outlive Settle, or it would be paid again.
        book.Settle(Old, Me);
        Assert.Empty(book.TakeReward(Old, 1, Me));
        Assert.Equal(Old, book.GetRewardId(Me));
        Assert.Equal(PlayerItemType.wild, Assert.Single(book.TakeReward(Old, 2, Me)).Key);
        Assert.Equal(0u, book.GetRewardId(Me));

        Open().Settle(Old, Me); // the next evening, without a team that would be told what runs
        Assert.NotEmpty(book.Past);
        // Only an empty list shows that the server knows of the payments. Then Settle may drop the
        // old contest and the records that guarded against paying twice.
        book.SetTop(Old, Rewards());
        book.Settle(Old, Me);
        Assert.Empty(book.Past);
        Assert.Empty(records.Get<PlayerContestReward>());
    }

    static Chat.StageRow Stage(uint contest, uint stage, bool completed = false, long end = 1100) =>
        new() { contest_id = contest, stage = stage, type_id = Chat.ContestType.Chest, completed = completed, begin_at = 900, end_at = end };

    static Chat.ChestRow[] Rewards(params (uint Stage, string Item, uint Count)[] rewards) =>
        [new() { user_id = Me, rewards = [.. rewards.Select(reward => new Chat.ChestRewardRow { stage = reward.Stage, item = reward.Item, qty = reward.Count })] }];
}

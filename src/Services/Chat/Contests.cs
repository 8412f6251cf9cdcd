namespace Mirelune.Services;

/// <summary>
/// The chest that a team fills with stars, and the tournament of the teams. What somebody gave to a team stays there when he goes.
/// Each method is part of a change that its caller has begun.
/// </summary>
sealed class Contests(Database database, Outbox outbox, IReadOnlyList<ChestStage> stages)
{
    const int MostPointsPerMinute = 30;
    const long RewardsWait = 28 * Week.Day;

    /// <summary>All stages of the contests that run at that time, as a team sees them.</summary>
    public StageRow[] Stages(long room, long at)
    {
        var week = Week.At(at);
        if (!week.RunsAt(at)) return [];
        var (chest, tournament) = (week.Contests[0], week.Contests[1]);
        var total = Total(chest.id, room);
        return
        [
            .. stages.Select((stage, i) => new StageRow(chest.id, i + 1, total >= stage.Stars, chest.type_id, chest.title, chest.begin_at, chest.end_at,
                stage.Stars, Items(stage))),
            new(tournament.id, 1, false, tournament.type_id, tournament.title, tournament.begin_at, tournament.end_at, 0, []),
        ];
    }

    /// <summary>A player reports how many stars he has won since the contest began.</summary>
    /// <returns>Whether that has brought his team to another stage.</returns>
    public bool Report(long contest, long account, long room, long total, long at)
    {
        var week = Week.At(at);
        if (contest != week.Chest || !week.RunsAt(at)) throw new Refusal("This contest is not running");
        var possible = ((at - week.Begin) / 60 + 1) * MostPointsPerMinute; // nobody can play faster
        return Add(contest, account, room, Math.Min(total, possible) - Given(contest, account), at);
    }

    /// <returns>Whether that has brought the team to another stage.</returns>
    public bool Add(long contest, long account, long room, long points, long at)
    {
        if (points <= 0) return false;
        var before = Total(contest, room);
        var isNew = !database.One($"SELECT 1 FROM score WHERE contest = {contest} AND room = {room} AND account = {account}", _ => true);
        database.Run($"""
            INSERT INTO score VALUES ({contest}, {room}, {account}, {points}) ON CONFLICT DO UPDATE SET score = score + excluded.score
            """);
        var hasReached = Reached(before) != Reached(before + points);
        if (!hasReached && (!isNew || Reached(before) == 0)) return false;

        // with his first stars a player also earns the stages reached before
        var members = hasReached ? database.All($"SELECT account FROM member WHERE room = {room} AND rank < {Rank.Dismissed}", row => row.GetInt64(0)) : [account];
        outbox.Tell(members, "contest_started", Stages(room, at), evenCaller: true);
        outbox.Tell(members, "contest_stage_changed", ChestTop(contest, room, at), evenCaller: true);
        return hasReached;
    }

    /// <summary>Everybody who gave something to this team, and those members who gave to another one and have rewards from there.</summary>
    public ChestRow[] ChestTop(long contest, long room, long at) => [.. database.All($"""
        SELECT account, sum(iif(room = {room}, score, 0)) AS given FROM score
        WHERE contest = {contest} AND (room = {room} OR account IN (SELECT account FROM member WHERE room = {room} AND rank < {Rank.Dismissed}))
        GROUP BY account ORDER BY given DESC, account
        """, row => (Account: row.GetInt64(0), Score: row.GetInt64(1))).Select(row => new ChestRow(row.Account, row.Account, row.Score, Rewards(contest, row.Account, at)))];

    /// <summary>What somebody has given to all his teams, and what he gets for it.</summary>
    public ChestRow Share(long contest, long account, long at) => new(account, account, Given(contest, account), Rewards(contest, account, at));

    /// <summary>The same stars count as for the chest.</summary>
    public GroupmentRow[] TournamentTop(long contest) => [.. database.All($"""
        SELECT room.id, coalesce(sum(score), 0) AS total FROM room LEFT JOIN score ON room = room.id AND contest = {Week.Of(contest).Chest} GROUP BY room.id ORDER BY total DESC, room.id
        """, row => new GroupmentRow(row.GetInt64(0), row.GetInt64(0), row.GetInt64(1), []))];

    /// <summary>Notes that the game has handed out a stage's reward, so that no other device does it again.</summary>
    public Reward Claim(long contest, long stage, long account, long room, long at)
    {
        if (Rewards(contest, account, at).All(reward => reward.stage != stage)) throw new Refusal("There is no such reward to take");
        database.Run($"INSERT INTO claim VALUES ({contest}, {stage}, {account})");
        var members = database.One($"SELECT count(*) FROM score WHERE contest = {contest} AND room = {room}", row => row.GetInt64(0));
        return new(contest, contest, stage, room, account, members, true, Items(stages[(int)stage - 1]));
    }

    /// <summary>Deletes the contests whose rewards can no longer be taken.</summary>
    public void Tidy(long at)
    {
        var oldest = Week.At(at - RewardsWait).Chest - 2;
        database.Run($"DELETE FROM score WHERE contest < {oldest}");
        database.Run($"DELETE FROM claim WHERE contest < {oldest}");
    }

    /// <summary>The rewards that he hasn't taken yet, for the stages reached by any team that he gave something to.</summary>
    ChestRewardRow[] Rewards(long contest, long account, long at)
    {
        if (account < Accounts.FirstPlayer || contest != Week.Of(contest).Chest || at > Week.Of(contest).End + RewardsWait) return [];
        var best = database.One($"""
            SELECT max((SELECT sum(score) FROM score WHERE contest = mine.contest AND room = mine.room)) FROM score AS mine WHERE contest = {contest} AND account = {account}
            """, row => row.IsDBNull(0) ? 0 : row.GetInt64(0));
        var taken = database.All($"SELECT stage FROM claim WHERE contest = {contest} AND account = {account}", row => row.GetInt32(0));
        return
        [
            .. from stage in Enumerable.Range(1, Reached(best))
               where !taken.Contains(stage)
               from reward in stages[stage - 1].Rewards
               select new ChestRewardRow(stage, reward.Item, reward.Quantity),
        ];
    }

    int Reached(long total) => stages.Count(stage => total >= stage.Stars);

    long Given(long contest, long account) =>
        database.One($"SELECT coalesce(sum(score), 0) FROM score WHERE contest = {contest} AND account = {account}", row => row.GetInt64(0));

    long Total(long contest, long room) =>
        database.One($"SELECT coalesce(sum(score), 0) FROM score WHERE contest = {contest} AND room = {room}", row => row.GetInt64(0));

    static StageItemsRow[] Items(ChestStage stage) => [.. stage.Rewards.Select(reward => new StageItemsRow(reward.Item, reward.Quantity))];
}

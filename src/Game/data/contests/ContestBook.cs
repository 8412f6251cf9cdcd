using RealtimePlugin;

namespace Korva.Utilites;

/// <summary>
/// The contests of the teams: which run now, what the player has added to them, and which of their rewards he has taken. The servers tell about
/// them; only the player's own part is saved. It stays until nothing is left to take, also when the contest is long over.
/// </summary>
public sealed class ContestBook(PlayerTables records, ServerClock server, Purse purse)
{
    readonly Dictionary<uint, Chat.ChestRow[]> tops = []; // by contest: what each member has given to the chest

    public Chat.StageRow[] Stages { get; private set; } = [];

    /// <summary>The places of the teams in the tournament.</summary>
    public Chat.GroupmentRow[] Tournament { get; set; } = [];

    /// <summary>Whether the server has told what runs now.</summary>
    public bool IsKnown { get; private set; }

    /// <summary>Newer rows replace older ones of the same stage, which may be completed by now.</summary>
    public void Start(Chat.StageRow[] rows)
    {
        Stages = [.. rows.DistinctBy(Key), .. Stages.ExceptBy(rows.Select(Key), Key).Where(old => GetTimeLeft(old.contest_id) > 0)];
        IsKnown = true;

        static (uint, uint) Key(Chat.StageRow row) => (row.contest_id, row.stage);
    }

    /// <summary>A contest stays until its time is over, whatever the server says.</summary>
    public void End(uint contest)
    {
        if (GetTimeLeft(contest) == 0) Stages = Array.FindAll(Stages, row => row.contest_id != contest);
    }

    public bool IsRunning(uint contest) => Array.Exists(Stages, row => row.contest_id == contest);

    /// <summary>0 when none of this kind runs.</summary>
    public uint GetId(Chat.ContestType type) => Array.Find(Stages, row => row.type_id == type)?.contest_id ?? 0;

    /// <summary>The chest that the team fills now.</summary>
    public Chat.StageRow? OpenChest => Array.Find(Stages, static row => row is { type_id: Chat.ContestType.Chest, completed: false });

    /// <summary>Seconds; 0 while the server's time isn't known.</summary>
    public int GetTimeLeft(uint contest) =>
        Array.Find(Stages, row => row.contest_id == contest) is { begin_at: > 0 } row && server.Now > 0 ? (int)Math.Clamp(row.end_at - server.Now, 0, int.MaxValue) : 0;

    public PlayerContestInfo Of(Chat.ContestType type, uint contest) => records.Row<PlayerContestInfo, (int Type, uint Contest)>(
        ((int)type, contest),
        static (row, key) => (row.type_id, row.contest_id) == key,
        static (row, key) => (row.type_id, row.contest_id) = key);

    /// <summary>
    /// Adds the score of a won level to the running chest, even to a full one, since everybody who gives something has a share in it. While no chest
    /// is known, it goes to all that the player has begun.
    /// </summary>
    public void AddScore(int score)
    {
        if ((OpenChest ?? Array.Find(Stages, static row => row.type_id == Chat.ContestType.Chest)) is { } chest) Add(Of(chest.type_id, chest.contest_id));
        else
            foreach (var row in records.Get<PlayerContestInfo>())
                if (row.type_id == (int)Chat.ContestType.Chest) Add(row);

        void Add(PlayerContestInfo row)
        {
            row.score_count = Purse.Sum(row.score_count, score);
            row.is_server_sync = false;
        }
    }

    /// <summary>
    /// Merges what the player has given in other progress of his. His teams keep what they got, so the higher score of each contest counts, and its
    /// rewards still wait for him.
    /// </summary>
    public void Join(PlayerContestInfo[] given)
    {
        foreach (var there in given)
            if (Of((Chat.ContestType)there.type_id, there.contest_id) is var here && here.score_count < there.score_count)
                (here.score_count, here.is_server_sync) = (there.score_count, there.is_server_sync);
    }

    public void SetTop(uint contest, Chat.ChestRow[] rows) => tops[contest] = rows;
    public Chat.ChestRow[] GetTop(uint contest) => tops.GetValueOrDefault(contest) ?? [];

    /// <summary>Rewards that the server holds for the player, until it knows that he has taken them.</summary>
    /// <param name="account">The player's number in the chat.</param>
    public Chat.ChestRewardRow[] GetRewards(uint contest, uint account) =>
        account == 0 ? [] : Array.Find(GetTop(contest), row => row.user_id == account)?.rewards ?? [];

    /// <summary>The first contest with a reward to take; 0 when there is none.</summary>
    public uint GetRewardId(uint account) =>
        tops.Keys.FirstOrDefault(contest => Array.Exists(GetRewards(contest, account), reward => !IsRewardTaken(contest, reward.stage)));

    public bool IsRewardTaken(uint contest, uint stage) =>
        Array.Exists(records.Get<PlayerContestReward>(), row => row.contest_id == contest && row.stage == stage && row.done);

    /// <summary>Pays what the player's part in a stage has earned, once.</summary>
    public Dictionary<PlayerItemType, int> TakeReward(uint contest, uint stage, uint account)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        var rewards = Array.FindAll(GetRewards(contest, account), reward => reward.stage == stage);
        if (rewards.Length == 0 || IsRewardTaken(contest, stage)) return goods;

        foreach (var reward in rewards)
        {
            if (ItemOf(reward.item) is not PlayerItemType.none and var item) goods[item] = Purse.Sum(goods.GetValueOrDefault(item), reward.qty);
            else App.Log.Error($"can't get ChestRewardRow for contest:{contest}, stage:{stage}");
        }
        purse.Add(goods);
        records.Row<PlayerContestReward, (uint Contest, uint Stage)>(
            (contest, stage),
            static (row, key) => (row.contest_id, row.stage) == key,
            static (row, key) => (row.contest_id, row.stage) = key).done = true;
        return goods;
    }

    /// <summary>Contests that are over, but in which the player's part is still noted.</summary>
    public IEnumerable<PlayerContestInfo> Past => records.Get<PlayerContestInfo>().Where(row => row.contest_id != 0 && !IsRunning(row.contest_id));

    /// <summary>
    /// Forgets a contest that is over, unless the server still has a reward for the player. Call it when the contest's leaderboard has just arrived.
    /// The server tells only members of a team which contests run, so without a team nothing is forgotten.
    /// </summary>
    public void Settle(uint contest, uint account)
    {
        if (account == 0 || !IsKnown || IsRunning(contest) || GetRewards(contest, account).Length > 0) return;
        tops.Remove(contest);
        records.Set(Array.FindAll(records.Get<PlayerContestInfo>(), row => row.contest_id != contest));
        records.Set(Array.FindAll(records.Get<PlayerContestReward>(), row => row.contest_id != contest));
    }

    /// <summary>Finds an item by its name, whatever the case of the letters.</summary>
    public static PlayerItemType ItemOf(string name) =>
        Array.Find(Enum.GetValues<PlayerItemType>(), item => item.ToString().Equals(name, StringComparison.OrdinalIgnoreCase));
}

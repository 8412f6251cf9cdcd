using RealtimePlugin;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>
/// The contests of the teams: which run now, what the player has added to them, and which of their rewards he has taken. The chat server tells about
/// them; only the player's own part is saved.
/// </summary>
public sealed class ContestBook(PlayerTables records, ServerClock server, Purse purse)
{
    readonly Dictionary<uint, Chat.ChestRow[]> tops = []; // by contest: what each member has given to the chest

    public Chat.StageRow[] Stages { get; private set; } = [];

    /// <summary>The server has told what runs now.</summary>
    public bool IsKnown { get; private set; }

    public void Start(Chat.StageRow[] rows)
    {
        foreach (var row in rows)
            if (!IsRunning(row.contest_id, row.stage)) Stages = [.. Stages, row];
        if (GetId(Chat.ContestType.Chest) is > 0 and var chest) Forget(Chat.ContestType.Chest, except: chest);
        IsKnown = true;
    }

    /// <summary>A contest stays until its time is over, whatever the server says.</summary>
    public void End(uint contest)
    {
        if (GetTimeLeft(contest) == 0) Stages = Array.FindAll(Stages, row => row.contest_id != contest);
    }

    public bool IsRunning(uint contest, uint stage) => Array.Exists(Stages, row => row.contest_id == contest && row.stage == stage);

    /// <summary>0 when none of this kind runs.</summary>
    public uint GetId(Chat.ContestType type) => Array.Find(Stages, row => row.type_id == type)?.contest_id ?? 0;

    /// <summary>Seconds; 0 while the server's time isn't known.</summary>
    public int GetTimeLeft(uint contest) =>
        Array.Find(Stages, row => row.contest_id == contest) is { begin_at: > 0 } row && server.Now > 0 ? (int)Math.Clamp(row.end_at - server.Now, 0, int.MaxValue) : 0;

    public PlayerContestInfo Of(Chat.ContestType type, uint contest) => records.Row<PlayerContestInfo, (int Type, uint Contest)>(
        ((int)type, contest),
        static (row, key) => (row.type_id, row.contest_id) == key,
        static (row, key) => (row.type_id, row.contest_id) = key);

    /// <summary>The score of a won level goes to the chest that is open, or to all that the player has begun.</summary>
    public void AddScore(int score)
    {
        if (Array.Find(Stages, static row => row is { type_id: Chat.ContestType.Chest, completed: false }) is { } open) Add(Of(open.type_id, open.contest_id));
        else
            foreach (var row in records.Get<PlayerContestInfo>())
                if (row.type_id == (int)Chat.ContestType.Chest) Add(row);

        void Add(PlayerContestInfo row)
        {
            row.score_count = Purse.Sum(row.score_count, score);
            row.is_server_sync = false;
        }
    }

    public void SetTop(uint contest, Chat.ChestRow[] rows) => tops[contest] = rows;
    public Chat.ChestRow[] GetTop(uint contest) => tops.GetValueOrDefault(contest) ?? [];

    public bool IsRewardTaken(uint contest, uint stage) =>
        Array.Exists(records.Get<PlayerContestReward>(), row => row.contest_id == contest && row.stage == stage && row.done);

    /// <summary>Pays what the player's part in a stage has earned, once.</summary>
    /// <param name="account">The player's number in the chat.</param>
    public Dictionary<PlayerItemType, int> TakeReward(uint contest, uint stage, uint account)
    {
        var goods = new Dictionary<PlayerItemType, int>();
        if (account == 0 || IsRewardTaken(contest, stage) || Array.Find(GetTop(contest), row => row.user_id == account) is not { } own) return goods;

        foreach (var reward in own.rewards)
        {
            if (reward.stage != stage) continue;
            if (Enum.TryParse<PlayerItemType>(reward.item, ignoreCase: true, out var item)) goods[item] = Purse.Sum(goods.GetValueOrDefault(item), reward.qty);
            else App.Log.Error($"can't get ChestRewardRow for contest:{contest}, stage:{stage}");
        }
        purse.Add(goods);
        records.Row<PlayerContestReward, (uint Contest, uint Stage)>(
            (contest, stage),
            static (row, key) => (row.contest_id, row.stage) == key,
            static (row, key) => (row.contest_id, row.stage) = key).done = true;
        return goods;
    }

    /// <summary>Old contests of a kind leave the player's records.</summary>
    public void Forget(Chat.ContestType type, uint except)
    {
        var old = records.Get<PlayerContestInfo>().Where(row => row.type_id == (int)type && row.contest_id != except).Select(static row => row.contest_id).ToHashSet();
        records.Set(Array.FindAll(records.Get<PlayerContestInfo>(), row => !old.Contains(row.contest_id)));
        records.Set(Array.FindAll(records.Get<PlayerContestReward>(), row => !old.Contains(row.contest_id)));
    }
}

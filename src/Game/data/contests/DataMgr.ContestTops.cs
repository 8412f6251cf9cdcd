using RealtimePlugin;

namespace Korva.Utilites;

// What the game server keeps of teams and their contests.
partial class DataMgr
{
    const string SpotQuery = "chat.get_leaderboard_spot";

    /// <summary>A place in the leaderboards.</summary>
    public sealed class WrapServerTop : BaseData
    {
        public uint id;

        /// <summary>"top_users" or "top_rooms".</summary>
        public string leaderboard = "";

        public uint spot;
    }

    /// <summary>Asks which places the player and his team have.</summary>
    public void StartGetTop()
    {
        if (chatMgr.GetMeAccountId() is not 0 and var me && IsQueryWaitTimeExpired(SpotQuery)) AskForRows<WrapServerTop>(SpotQuery, $$"""{"user_id":{{me}}}""", rows =>
        {
            if (rows is not null)
            {
                SetQueryTimeComplete(SpotQuery);
                OnGetTop(rows);
                eventMgr.AddSender(null, EventMsgType.GetPlayerTop);
            }
            CreateQueryResult(DataResult.gettop, rows is not null);
        });
    }

    public void OnGetTop(WrapServerTop[] rows)
    {
        SetPlayerGlobalTopPlace(SpotOf("top_users"));
        SetTeamGlobalTopPlace(SpotOf("top_rooms"));

        uint SpotOf(string leaderboard) => Array.FindLast(rows, row => row.leaderboard == leaderboard)?.spot ?? 0;
    }

    public void StartGetCurrentChestTop() => StartChestTopById(GetCurrentTeamChestContestId());

    /// <summary>Asks what each member has given to a chest, and what the player gets for it.</summary>
    public void StartChestTopById(uint contestId) => AskForTop<Chat.ChestRow>("chat.chest_top", contestId, rows =>
    {
        if (rows is not null)
        {
            SetChestTop(contestId, rows);
            contests.Settle(contestId, chatMgr.GetMeAccountId());
        }
        world.New<GetChestTopComplete>();
    });

    /// <summary>Asks how the teams stand in the tournament.</summary>
    public void StartGetCurrentGroupmentTop() => StartGetGroupmentTop(GetCurrentGroupmentContestId());

    public void StartGetGroupmentTop(uint contestId) => AskForTop<Chat.GroupmentRow>("chat.groupment_top", contestId, rows =>
    {
        if (rows is not null)
        {
            contests.Tournament = rows;
            world.One<ContestGroupmentRewardComponent>();
        }
        world.New<GetGrouopmenTopComplete>();
    });

    /// <summary>Other members may have filled a chest meanwhile, even in a team that the player has left since.</summary>
    public void AskForRewards()
    {
        StartGetPrewContestTop();
        StartGetCurrentChestTop();
    }

    /// <summary>Contests that are over may still hold a reward for the player. They are forgotten only once the server has answered.</summary>
    public void StartGetPrewContestTop() // sic
    {
        foreach (var past in contests.Past.ToArray())
            if (past.type_id == (int)Chat.ContestType.Chest) StartChestTopById(past.contest_id);
            else if (past.type_id == (int)Chat.ContestType.Groupment) StartGetGroupmentTop(past.contest_id);
    }

    /// <summary>Lets the map look for rewards, and reports again those already taken: the server may not have heard of them.</summary>
    void SetChestTop(uint contest, Chat.ChestRow[] rows)
    {
        contests.SetTop(contest, rows);
        ClaimRewards(rewardsOnServer);
        if (IsChestRewardRow()) world.One<ContestChestRewardComponent>();
    }

    void AskForTop<T>(string query, uint contest, Action<T[]?> answer) where T : BaseData
    {
        if (contest != 0) AskForRows(query, $$"""{"contest_id":{{contest}},"room_id":{{GetPlayerTeamId()}}}""", answer);
    }

    /// <param name="answer">Gets null when there is no valid answer.</param>
    void AskForRows<T>(string query, string json, Action<T[]?> answer) where T : BaseData => StartGetServerJson(query, $"'{json}'", (response, _) =>
    {
        T[]? rows = null;
        try { rows = response is null ? null : RecordJson.Read<T[]>(response); }
        catch (RecordJsonException damage) { CDebug.LogFormat("db get data exception {0}, {1}", query, damage.Message); }
        answer(rows);
    });
}

using RealtimePlugin;

namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>The chat server tells which contests run, and hears in turn what the player has won while he was offline.</summary>
    public void OnContestStartCallback(Chat.StageRow[] rows)
    {
        contests.Start(rows);
        CreateQueryResult(DataResult.get_contests, true);
        AskForRewards();
        if (Array.Exists(GetDataTable<PlayerContestInfo>(), static row => !row.is_server_sync)) SendContestScore();
    }

    public void OnContestEndCallback(Chat.Contest[] ended)
    {
        foreach (var contest in ended) contests.End(contest.id);
        StartGetPrewContestTop();
    }

    public void OnContestStageChangeCallback(Chat.ChestRow[] rows)
    {
        if (GetCurrentTeamChestContestId() is > 0 and var contest) SetChestTop(contest, rows);
    }

    public Chat.StageRow[] GetContestData() => contests.Stages;
    public bool IsCurrentContestDataReady() => contests.IsKnown;
    public bool IsCurrentContestExists(uint contestId) => contests.IsRunning(contestId);
    public uint GetCurrentTeamChestContestId() => contests.GetId(Chat.ContestType.Chest);
    public uint GetCurrentGroupmentContestId() => contests.GetId(Chat.ContestType.Groupment);
    public int GetStageRowTimeLeft(uint contestId) => contests.GetTimeLeft(contestId);
    public int GetTeamChestTimeLeft() => contests.GetTimeLeft(GetTeamChestStageRowUncomplete().contest_id);

    // each of these is an empty row when there is none
    public Chat.StageRow GetStageRowById(uint contestId) => FindStage(row => row.contest_id == contestId);
    public Chat.StageRow GetTeamChestStageRow(uint stage) => FindStage(row => row.type_id == Chat.ContestType.Chest && row.stage == stage);
    public Chat.StageRow GetTeamChestStageRowUncomplete() => contests.OpenChest ?? new();
    public Chat.StageRow GetTeamChestStageRowCompleted() =>
        FindStage(row => row is { type_id: Chat.ContestType.Chest, completed: true } && GetStageRowTimeLeft(row.contest_id) > 0);

    public bool IsTeamChestUncompleteContentExists() => contests.OpenChest is not null;

    /// <summary>A stage is reached, and its reward not taken.</summary>
    public bool IsTeamChestCompletedContentExists_NoCheckStageDone() =>
        Array.Exists(contests.Stages, row => row is { type_id: Chat.ContestType.Chest, completed: true } && !IsContestRewardDone(row.contest_id, row.stage));

    public PlayerContestInfo GetPlayerContestInfo(Chat.ContestType type, uint contestId) => contests.Of(type, contestId);

    /// <param name="score">The stars of a won level.</param>
    public void AddContestScore(int score) => contests.AddScore(score);

    /// <summary>Tells the chat server how much the player has won for the contests that run.</summary>
    public void SendContestScore()
    {
        foreach (var row in GetDataTable<PlayerContestInfo>())
            if (contests.IsRunning(row.contest_id)) chatMgr.SendContenstScore(row.contest_id, (Chat.ContestType)row.type_id, (uint)Math.Max(row.score_count, 0));
    }

    public void SetContestServerSync(uint contestId)
    {
        foreach (var row in GetDataTable<PlayerContestInfo>())
            if (row.contest_id == contestId) row.is_server_sync = true;
    }

    public Chat.ChestRow[] GetChestRows(uint contestId) => contests.GetTop(contestId);
    public Chat.GroupmentRow[] GetGroupmentRows() => contests.Tournament;
    public Chat.ChestRewardRow[] GetChestRewardRow(uint contestId) => contests.GetRewards(contestId, chatMgr.GetMeAccountId());

    /// <summary>A contest with a reward that the player can take; 0 when there is none.</summary>
    public uint GetFistChestRewardRowId() => contests.GetRewardId(chatMgr.GetMeAccountId()); // sic
    public bool IsChestRewardRow() => GetFistChestRewardRowId() != 0;
    public bool IsContestRewardDone(uint contestId, uint stage) => contests.IsRewardTaken(contestId, stage);

    /// <summary>Pays what the player has earned in a stage of the team's chest, once, and saves. The server is told when it has the save.</summary>
    public Dictionary<PlayerItemType, int> AddChestRewardToPlayer(uint contestId, uint stage)
    {
        var goods = contests.TakeReward(contestId, stage, chatMgr.GetMeAccountId());
        if (IsContestRewardDone(contestId, stage)) SaveData();
        return goods;
    }

    PlayerContestReward[] rewardsOnServer = []; // those in the server's copy of the progress

    /// <summary>The server's copy of the progress holds these now.</summary>
    void OnRewardsSaved(PlayerContestReward[]? taken)
    {
        var before = rewardsOnServer;
        rewardsOnServer = taken ?? [];
        ClaimRewards(rewardsOnServer.Where(row => !Array.Exists(before, old => (old.contest_id, old.stage) == (row.contest_id, row.stage))));
    }

    /// <summary>
    /// Tells the chat server that these rewards are taken, but not before the server's copy holds them: the player may still go on with the progress
    /// of another device, which hasn't had them.
    /// </summary>
    void ClaimRewards(IEnumerable<PlayerContestReward> saved)
    {
        foreach (var row in saved)
            if (IsContestRewardDone(row.contest_id, row.stage) && Array.Exists(GetChestRewardRow(row.contest_id), reward => reward.stage == row.stage))
                chatMgr.SendContenstReward(row.contest_id, row.stage);
    }

    public static PlayerItemType StrToPlayerItem(string name) => ContestBook.ItemOf(name);

    Chat.StageRow FindStage(Predicate<Chat.StageRow> which) => Array.Find(contests.Stages, which) ?? new();
}

using RealtimePlugin;

namespace Korva.Utilites;

partial class DataMgr
{
    public void OnContestStartCallback(Chat.StageRow[] rows)
    {
        contests.Start(rows);
        CreateQueryResult(DataResult.get_contests, true);
    }

    public void OnContestEndCallback(Chat.Contest[] ended)
    {
        foreach (var contest in ended) contests.End(contest.id);
    }

    public void OnContestStageChangeCallback(Chat.ChestRow[] rows)
    {
        if (GetCurrentTeamChestContestId() is > 0 and var contest) contests.SetTop(contest, rows);
    }

    public Chat.StageRow[] GetContestData() => contests.Stages;
    public bool IsCurrentContestDataReady() => contests.IsKnown;
    public uint GetCurrentTeamChestContestId() => contests.GetId(Chat.ContestType.Chest);
    public uint GetCurrentGroupmentContestId() => contests.GetId(Chat.ContestType.Groupment);
    public int GetStageRowTimeLeft(uint contest_id) => contests.GetTimeLeft(contest_id);
    public PlayerContestInfo GetPlayerContestInfo(Chat.ContestType type, uint contest_id) => contests.Of(type, contest_id);
    public void AddContestScore(int score) => contests.AddScore(score);
    public Chat.ChestRow[] GetChestRows(uint contest_id) => contests.GetTop(contest_id);
    public bool IsContestRewardDone(uint contest_id, uint stage) => contests.IsRewardTaken(contest_id, stage);

    /// <summary>Pays what the player has earned in a stage of the team's chest, once, and saves.</summary>
    /// <param name="account">The player's number in the chat.</param>
    public Dictionary<PlayerItemType, int> AddChestRewardToPlayer(uint contest_id, uint stage, uint account)
    {
        var goods = contests.TakeReward(contest_id, stage, account);
        if (goods.Count > 0) SaveData();
        return goods;
    }
}

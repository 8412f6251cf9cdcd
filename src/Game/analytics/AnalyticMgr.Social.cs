namespace Korva.Utilites;

/// <summary>Teams, leaderboards and friends.</summary>
public sealed partial class AnalyticMgr
{
    public int top_items_count = 50; // places in the leaderboards

    /// <param name="action">For example "Open_icon", "Create", "Join", "Leave", "Kick" or "Write".</param>
    public AnalyticMap D2DTeamAction(string action)
    {
        var place = dataMgr.GetTeamGlobalTopPlace();
        return Send(AnalyticEventType.d2d_team_action, action, "none", 0, dataMgr.GetPlayerLastRoomStatus().ToString(), place,
            IsTeamInTop(place), dataMgr.GetPlayerTeamId());
    }

    /// <param name="type">The page: "Players", "Teams" or "Friends".</param>
    public AnalyticMap D2DLeaderBoardOpen(string type)
    {
        var (player, team) = (dataMgr.GetPlayerGlobalTopPlace(), dataMgr.GetTeamGlobalTopPlace());
        return Send(AnalyticEventType.d2d_leaderboard_open, type, player, player <= top_items_count, team, IsTeamInTop(team),
            chatMgr.GetMyRoomId());
    }

    public AnalyticMap D2DSocialTryConnect(BackendMgr.SocialPlatform platform) =>
        Send(AnalyticEventType.d2d_social_try_connect, platform.ToString(), 0);

    /// <param name="friendsPlay">Friends who play the game.</param>
    public AnalyticMap D2DSocialConnectSuccess(string platform, int friendsPlay) =>
        Send(AnalyticEventType.d2d_social_connect_success, platform, 0, friendsPlay);

    public AnalyticMap D2DSocialInvite(string platform, int friendsPlay) =>
        Send(AnalyticEventType.d2d_social_invite, platform, 0, friendsPlay);

    /// <param name="sourceType">Where the player signed in: "Loadscreen" or "Settings".</param>
    public AnalyticMap LoginFB(int location, int placement, string sourceType) =>
        Send(AnalyticEventType.LoginFB, location, placement, sourceType);

    bool IsTeamInTop(uint place) => place != 0 && place <= top_items_count;
}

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

    /// <param name="Type">The page: "Players", "Teams" or "Friends".</param>
    public AnalyticMap D2DLeaderBoardOpen(string Type)
    {
        var (player, team) = (dataMgr.GetPlayerGlobalTopPlace(), dataMgr.GetTeamGlobalTopPlace());
        return Send(AnalyticEventType.d2d_leaderboard_open, Type, player, player <= top_items_count, team, IsTeamInTop(team),
            chatMgr.GetMyRoomId());
    }

    public AnalyticMap D2DSocialTryConnect(BackendMgr.SocialPlatform platform) =>
        Send(AnalyticEventType.d2d_social_try_connect, platform.ToString(), 0);

    /// <param name="friends_play">Friends who play the game.</param>
    public AnalyticMap D2DSocialConnectSuccess(string platform, int friends_play) =>
        Send(AnalyticEventType.d2d_social_connect_success, platform, 0, friends_play);

    public AnalyticMap D2DSocialInvite(string platform, int friends_play) =>
        Send(AnalyticEventType.d2d_social_invite, platform, 0, friends_play);

    /// <param name="source_type">Where the player signed in: "Loadscreen" or "Settings".</param>
    public AnalyticMap LoginFB(int location, int placement, string source_type) =>
        Send(AnalyticEventType.LoginFB, location, placement, source_type);

    bool IsTeamInTop(uint place) => place != 0 && place <= top_items_count;
}

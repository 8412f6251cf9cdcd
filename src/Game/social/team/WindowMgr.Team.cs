using RealtimePlugin;

namespace Korva.Utilites;

/// <summary>Opens the team window.</summary>
public sealed partial class WindowMgr
{
    /// <summary>Without a connection, or before teams are unlocked, another window opens and says so.</summary>
    public PlayerTeam? OnTeam()
    {
        if (!dataMgr.IsChatStarted()) CreateWindow<PlayerTeamFake>(WndType.window);
        else if (chatMgr.IsChat()) return CreateWindow<PlayerTeam>(WndType.window);
        else CreateWindow<NoInternet>(WndType.window).SetOpenAction(NoInternet.OpenAction.playerteam);
        return null;
    }

    /// <summary>Opens the team window to join a team of a leaderboard.</summary>
    public void FromPlayerTopToTeam(Chat.Room room, string socialName)
    {
        CloseActiveWnd(WndType.window);
        OnTeam()?.FromPlayerTop(room, socialName);
        analyticMgr.D2DTeamAction("Open_other");
    }
}

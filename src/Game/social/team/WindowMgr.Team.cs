using RealtimePlugin;

namespace Korva.Utilites;

/// <summary>The way to the player's team.</summary>
public sealed partial class WindowMgr
{
    /// <summary>Opens the team's window. Without a connection another one tells so, and so does one before teams have opened.</summary>
    public PlayerTeam? OnTeam()
    {
        if (!dataMgr.IsChatStarted()) CreateWindow<PlayerTeamFake>(WndType.window);
        else if (chatMgr.IsChat()) return CreateWindow<PlayerTeam>(WndType.window);
        else CreateWindow<NoInternet>(WndType.window).SetOpenAction(NoInternet.OpenAction.playerteam);
        return null;
    }

    /// <summary>From a leaderboard into one of its teams.</summary>
    public void FromPlayerTopToTeam(Chat.Room room, string socialName)
    {
        CloseActiveWnd(WndType.window);
        OnTeam()?.FromPlayerTop(room, socialName);
        analyticMgr.D2DTeamAction("Open_other");
    }
}

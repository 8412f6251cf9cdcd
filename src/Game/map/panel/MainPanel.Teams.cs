// Teams and their chat.
public sealed partial class MainPanel
{
    public void OnTeam()
    {
        if (wndMgr.IsCoinsToMainPanel()) return;
        NotOpenYet.Tell();
        analyticMgr.D2DTeamAction("Open_icon");
    }
}

using Korva.Social;
using static Korva.Utilites.Outside;

// Joining a team from its card.
public sealed partial class PlayerTop
{
    const float NotePause = 3f; // seconds

    double lastNote = -NotePause;

    public void OnJoinClick()
    {
        if (!dataMgr.IsChatStarted()) SwitchPage(Page.NotAvailable, false);
        else if (chatMgr.GetMyRoomId() != 0) Refuse("Team_NeedLeaveTeam");
        // 0 = unknown: a player's row doesn't say how many fit into his team
        else if (currentRoom.max_members > 0 && currentRoom.members_count >= currentRoom.max_members) Refuse("Team_YouCantJoinTeam");
        else wndMgr.FromPlayerTopToTeam(currentRoom, SocialMgr.Instance.FullName ?? "");
    }

    void Refuse(string reason)
    {
        if (SinceStart - lastNote < NotePause) return;
        lastNote = SinceStart;
        PlayerTeam.Float(Body, "Windows/ToolTips/" + reason)?.LocalPosition = default;
    }
}

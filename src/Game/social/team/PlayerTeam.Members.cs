/*
 * Shows the player's own team and leads him through sending a member away or leaving. Both go
 * through a confirmation page that remembers a user id until the player decides; the request then
 * goes to chatMgr, and CheckCallBacks changes the page when the result arrives. OnMembersChanged
 * refreshes whichever of these views is open when the list of users changes.
 */
using RealtimePlugin;

// The player's own team: who is in it, who is sent away, and leaving it.
public sealed partial class PlayerTeam
{
    /// <summary>
    /// Ids, with 0 for nobody.
    /// </summary>
    uint selDismissUser, selNextLeaderUser;
    Chat.User[] myRoomUsersLeave = []; // those who may lead after the player

    void InitMyTeam()
    {
        CDebug.Log("CHAT:PlayerTeam: InitMyTeam");
        PayFirstJoin();
        Open("MyTeam", Tabs.myteam, "players_t19");
        selNextLeaderUser = 0;
        ShowTeam();
        UsersScroll.ReInit(chatMgr.GetUsersArr().Length, 0, 170);
    }

    void OnMembersChanged()
    {
        // Runs the confirmation again to rebuild the list of successors; a chosen one who is still
        // in the team stays chosen.
        if (Part("LeaveConfirm").Active) OnLeaveTeam(); // others may lead after him
        // The tab can still be myteam while a confirmation page is shown instead, hence both
        // checks.
        if (selTab != Tabs.myteam || !Part("MyTeam").Active) return;
        ShowTeam();
        UsersScroll.Grow(chatMgr.GetUsersArr().Length); // the list keeps its place
    }

    void ShowTeam()
    {
        var team = Part("MyTeam/Team");
        team.Part<Label>("TextTeamName").Text = chatMgr.GetMyRoomTitle();
        team.Part<Label>("TextDescr").Text = GetDescription(chatMgr.GetMyRoomDescription());
        team.Part<Image>("Badge").Picture = GetBadge(chatMgr.GetMyRoomBadge());
        team.Part<Label>("Info/Teamers/TextCount").Text = $"{chatMgr.GetMyRoomUserCount()}/{chatMgr.GetMyRoomMaxMembers()}";
        team.Part<Label>("Info/TeamScore/TextCount").Text = LocalizationUtility.GetFormatNumber(chatMgr.GetMyRoom().star);
        team.Part("ButtonChest").Active = dataMgr.GetCurrentTeamChestContestId() != 0;
    }

    /// <summary>The chest that the team fills, or the one that it has filled.</summary>
    public void OnTeamChest() => SetPreviousWnd<PlayerTeamChest>().SetOpenAction(
        dataMgr.IsTeamChestUncompleteContentExists() ? PlayerTeamChest.OpenAction.play_contest : PlayerTeamChest.OpenAction.completed_contest);

    /// <summary>A player gets a few coins for the first team that he joins, but not for founding one.</summary>
    void PayFirstJoin()
    {
        if (dataMgr.IsFistTeamJoined() || !chatMgr.IsJoinedTeam()) return;
        var reward = dataMgr.GetConstVal(ConstType.rewardTeamJoin);
        // InitMyTeam comes here on each opening, so this mark is what keeps the reward from being
        // paid again. It is saved together with the coins.
        dataMgr.SetFistTeamJoined();
        dataMgr.AddPlayerItem(PlayerItemType.coins, reward, true, false, true);
        dataMgr.SaveData();
        ShowCoins(default, reward);
    }

    // ---- sending somebody away ----

    /// <param name="index">His row.</param>
    void OnDismissUser(int index)
    {
        // The list may have become shorter since the row was drawn.
        if (index < 0 || index >= chatMgr.GetUsersArr().Length)
        {
            App.Log.Error("OnDismissUser - wrong user index");
            return;
        }
        var user = chatMgr.GetUsersArr()[index];
        // The id is kept and not the row, because rows can shift before the player confirms.
        selDismissUser = user.id;
        ShowPage("DismissConfirm", "areyousure");
        Part<Label>("DismissConfirm/TextName").Text = user.first_name;
        Part<Image>("DismissConfirm/Portrait").Picture = Portraits.Of(user.id);
    }

    public void OnDismissConfirm()
    {
        // The page isn't left here; the disuser result brings the player back to the team.
        if (selDismissUser != 0) chatMgr.DismissUser(selDismissUser);
    }

    public void OnDismissCancel()
    {
        selDismissUser = 0;
        InitMyTeam();
    }

    // ---- leaving ----

    public void OnLeaveTeam()
    {
        CDebug.LogFormat("CHAT: PlayerTeam: InitLeaveConfirm owner={0}", chatMgr.IsMeRoomOwner());
        ShowPage("LeaveConfirm", "areyousure");
        myRoomUsersLeave = [.. chatMgr.GetUsersArr().Where(static user => user.id != chatMgr.GetMyRoomOwner()).OrderBy(static user => user.star)];
        // alone in it, a leader leaves like anybody else
        var isLeader = chatMgr.IsMeRoomOwner() && myRoomUsersLeave.Length > 0;
        (Part("LeaveConfirm/Usual").Active, Part("LeaveConfirm/Leader").Active) = (!isLeader, isLeader);
        Part<Image>("LeaveConfirm/Usual/Badge").Picture = GetBadge(chatMgr.GetMyRoomBadge());
        // A leader always has a successor selected: the earlier choice if that user still exists,
        // otherwise the first in the list. Everybody else sends 0.
        if (!isLeader) selNextLeaderUser = 0;
        else if (!chatMgr.IsUserExists(selNextLeaderUser)) selNextLeaderUser = myRoomUsersLeave[0].id;
        if (isLeader) LeaveScroll.ReInit(myRoomUsersLeave.Length, 0, 170);
    }

    void OnNewLeaderSelect(uint id)
    {
        CDebug.LogFormat("PlayerTeam: OnNewLeaderSelect newuser={0}", id);
        selNextLeaderUser = id;
        // Redraws the rows in view, so that they reflect the new choice.
        LeaveScroll.UpdateVisible();
    }

    public void OnLeaveConfirm()
    {
        CDebug.Log("CHAT: PlayerTeam: OnLeaveConfirm");
        // The leaveroom result ends this through OnLeft, once the player is no longer in a team.
        chatMgr.LeaveRoom(selNextLeaderUser);
    }

    public void OnLeaveCancel()
    {
        selNextLeaderUser = 0;
        InitMyTeam();
    }
}

using Korva.WrapContent;
using RealtimePlugin;
using static Korva.Utilites.Outside;

/// <summary>
/// The team window: finding, founding and running a team, its chat, and tickets for each other. It sends requests through <see cref="ChatMgr"/> and looks
/// for their results every frame. One page is open at a time; players with a team have other tabs than those without.
/// </summary>
public sealed partial class PlayerTeam : BaseWindow
{
    public enum Tabs { none, join, teams, myteam, createteam, editeam, chat, getlife, getlifenoteam, top_join_team } // sic

    /// <summary>Notes and actions that come at most once in three seconds.</summary>
    public enum TeamAct { join_team, life_full, user_error, team_request_succes, inbox_isfull, title_is_empty, title_3_chars, desc_is_emty, not_done } // sic

    const float OpeningTime = .4f; // seconds

    static readonly string[] pages =
        ["Join", "CreateTeam", "Teams", "MyTeam", "Gifts", "TeamInfo", "EditTeam", "Badges", "EnterName", "Chat", "DismissConfirm", "LeaveConfirm"];

    static readonly string[] badgeNames = WindowMgr.GetUIBadgeSpriteNames();

    readonly double[] actDic = new double[Enum.GetValues<TeamAct>().Length]; // real seconds since start
    Tabs selTab, prevTab;

    public static Picture? GetBadge(int index) => wndMgr.GetSpriteCompressCashe(badgeNames[index >= 0 && index < badgeNames.Length ? index : 0]);

    /// <summary>Opens at the tickets that others have given.</summary>
    public void SetOpenTabHappy() => selTab = chatMgr.GetMyRoomId() != 0 ? Tabs.getlife : Tabs.getlifenoteam;

    public void SetSelectedTab(Tabs tabs) => (prevTab, selTab) = (selTab, tabs);

    public override void Init(bool fistTime)
    {
        if (!fistTime)
        {
            LookAgain();
            return;
        }
        CDebug.LogFormat("PlayerTeam: IsJoinedTeam={0}, IsFistTeam={1}, GetPlayerTeamId={2}", chatMgr.IsJoinedTeam(), dataMgr.IsFistTeamJoined(), dataMgr.GetPlayerTeamId());
        Part<Label>("Ribbon/Text").Plain = true; // may be a team's name
        PrepareFields();
        PrepareBadges();
        PrepareLists();
        PrepareChat();
        OpenFirstPage();

        eventMgr.AddReceiver(Node, EventMsgType.ChatUserJoinedRoom, (_, _) => OnMembersChanged());
        eventMgr.AddReceiver(Node, EventMsgType.ChatUserLeaveRoom, (_, _) => OnMembersChanged());
        eventMgr.AddReceiver(Node, EventMsgType.ChatUserDissmis, (_, data) => OnDismissUser(data is int index ? index : -1));
        tweenMgr.Wait(OpeningTime, Node, StartFirstQuery);
        chatMgr.SetChatWndActive(true);
    }

    protected override void OnUpdate()
    {
        RunTalk();
        CheckLockScreen();
        CheckCallBacks();
        CheckChatConnect();
    }

    protected override void OnClose()
    {
        draft = ChatInput.Text;
        chatMgr.SetChatWndActive(false);
        eventMgr.RemoveReceiver(Node);
        base.OnClose();
    }

    protected override void OnJournalNext() => CloseWindow();

    public void SetTitleText(string title) => Part<Label>("Ribbon/Text").Text = title;

    void OpenFirstPage()
    {
        if (topGroupId != 0 || selTab == Tabs.top_join_team)
        {
            selTab = Tabs.top_join_team;
            ShowPage("");
        }
        else if (selTab == Tabs.getlife) InitGiftTab();
        else if (selTab == Tabs.getlifenoteam) InitGiftNoTeam();
        else if (chatMgr.IsJoinedTeam()) InitMyTeamChat();
        else if (chatMgr.IsTeamKnown) OpenWithoutTeam();
        else
        {
            ShowPage("");
            Part("ButtonsSet1").Active = Part("ButtonsSet2").Active = false; // the server will say which of them he needs
        }
    }

    /// <summary>Catches up on what happened while another window covered this one.</summary>
    void LookAgain()
    {
        if (chatMgr.IsJoinedTeam()) OnMembersChanged();
        else if (Part("ButtonsSet2").Active && chatMgr.IsTeamKnown && !chatMgr.IsInitChatWait()) OnLeft();
    }

    void OpenWithoutTeam()
    {
        if (dataMgr.IsFistTeamJoined() || selTab == Tabs.teams) InitTeams();
        else InitJoin();
    }

    void StartFirstQuery()
    {
        if (topGroupId != 0) chatMgr.InitChat(topGroupId);
        else if (chatMgr.IsUpdateRequered())
        {
            chatMgr.SetUpdateRequered(false);
            chatMgr.InitChat();
        }
    }

    // ---- pages ----

    void InitJoin()
    {
        Open("Join", Tabs.join, "players_t51");
        selTab = prevTab;
        Part<Label>("Join/Text6").Text = LocalizationUtility.GetFormatKey("players_t50", LocalizationUtility.GetFormatNumber(dataMgr.GetConstVal(ConstType.rewardTeamJoin)));
    }

    /// <summary>Shows a page under its title, with its tab switched on.</summary>
    void Open(string page, Tabs tab, string title)
    {
        SetSelectedTab(tab);
        EnableButtons(tab);
        ShowPage(page, title);
    }

    void ShowPage(string page, string title = "")
    {
        foreach (var name in pages) Part(name).Active = name == page;
        if (title.Length > 0) SetTitleText(LocalizationUtility.Get(title));
    }

    /// <summary>Each page belongs to one of the two bars; the tab of the open one looks pressed.</summary>
    void EnableButtons(Tabs tab)
    {
        var isInside = tab is Tabs.myteam or Tabs.chat or Tabs.getlife;
        var (outside, inside) = (Part("ButtonsSet1"), Part("ButtonsSet2"));
        (outside.Active, inside.Active) = (!isInside, isInside);
        Press(outside.Part("ButtonCreate"), tab == Tabs.createteam);
        Press(outside.Part("ButtonGifts"), tab == Tabs.getlifenoteam);
        Press(outside.Part("ButtonTeams"), tab == Tabs.teams);
        Press(inside.Part("ButtonMyTeam"), tab == Tabs.myteam);
        Press(inside.Part("ButtonGifts"), tab == Tabs.getlife);
        Press(inside.Part("ButtonChat"), tab == Tabs.chat);

        static void Press(Node button, bool isOpen) => (button.Part("Enable").Active, button.Part("Disable").Active) = (!isOpen, isOpen);
    }

    public void OnTeamsClick()
    {
        if (HasName(Tabs.teams)) InitTeams();
    }

    public void OnCreateTeamClick()
    {
        if (HasName(Tabs.createteam)) InitCreateTeam();
    }

    public void OnMyTeam()
    {
        InitMyTeam();
        chatMgr.RefreshRoom(); // the members may have won stars since the window opened
    }

    public void OnChatClick() => InitMyTeamChat();

    /// <summary>Asks for the player's name before the page opens, if he hasn't given one yet.</summary>
    bool HasName(Tabs next)
    {
        if (dataMgr.GetPlayerName().Length > 0) return true;
        SetSelectedTab(next);
        EnableButtons(next);
        InitEnterName();
        return false;
    }

    // ---- lists ----

    WrapScroll RoomsScroll => field ??= Part<WrapScroll>("Teams/Scroll View");
    WrapScroll UsersScroll => field ??= Part<WrapScroll>("MyTeam/Scroll View");
    WrapScroll LeaveScroll => field ??= Part<WrapScroll>("LeaveConfirm/Leader/Scroll View");
    WrapScroll LifeScroll => field ??= Part<WrapScroll>("Gifts/Gifts/Scroll View");

    void PrepareLists()
    {
        Fill<PTRoomListItem, Chat.Room>(RoomsScroll, chatMgr.GetRoomsArr, (row, room) => row.SetItemData(room, () => InitTeamInfo(row.index)));
        Fill<PTUserListItem, Chat.User>(UsersScroll, chatMgr.GetUsersArr, static (row, user) => row.SetItemData(user));
        Fill<PTUserLeaveListItem, Chat.User>(LeaveScroll, () => myRoomUsersLeave, (row, user) => row.SetItemData(user, selNextLeaderUser, OnNewLeaderSelect));
        Fill<PTLifeListItem, Chat.Message>(LifeScroll, () => lives, static (row, life) => row.SetItemData(life));
    }

    /// <summary>Whether three seconds have passed since the last time. If so, they begin anew.</summary>
    bool MayAct(TeamAct act)
    {
        const float pause = 3f;

        if (actDic[(int)act] != 0f && SinceStart - actDic[(int)act] < pause) return false;
        actDic[(int)act] = SinceStart;
        return true;
    }
}

using RealtimePlugin;

// The list of teams, and the page of a single one.
public sealed partial class PlayerTeam
{
    const int LeastLetters = 3;

    uint topGroupId; // a team of the leaderboard that the player wants to join; 0 for none
    string socialName = "";
    bool topSetName;
    Chat.Room shownRoom = new();

    InputField Search => field ??= Part<InputField>("Teams/Search/InputField");

    /// <summary>The player comes from a leaderboard to join this team.</summary>
    public void FromPlayerTop(Chat.Room room, string socialName)
    {
        CDebug.LogFormat("FromPlayerTop: {0}", room.id);
        (topGroupId, this.socialName) = (room.id, socialName);
    }

    void InitTeams()
    {
        Open("Teams", Tabs.teams, "players_t40");
        if (chatMgr.IsFound && Search.Text.Length == 0) chatMgr.GetRooms(); // the list shows what an earlier visit searched for
        FillTeams();
        Part("Teams/NoResults").Active = false; // the answer may still be on its way
    }

    void FillTeams()
    {
        var count = chatMgr.GetRoomsArr().Length;
        CDebug.LogFormat("CHAT: PlayerTeam InitRoomScroll romms={0}", count); // sic
        RoomsScroll.ReInit(count, 0, 185);
        Part("Teams/NoResults").Active = count == 0;
    }

    public void OnSearchTeam()
    {
        if (Search.Text.Length < LeastLetters) ShowNote("Team_Min3Chars", TeamAct.user_error);
        else if (!chatMgr.IsRoomSearch()) chatMgr.GetRooms(Search.Text);
    }

    public void OnClearSearch()
    {
        Search.Text = "";
        chatMgr.GetRooms();
    }

    // ---- one team ----

    void InitTeamInfo(int index)
    {
        if (index >= chatMgr.GetRoomsArr().Length) return;
        SetSelectedTab(Tabs.teams);
        InitTeamInfo(chatMgr.GetRoomsArr()[index]);
    }

    public void OnMyTeamInfo() => InitTeamInfo(chatMgr.GetMyRoom());

    void InitTeamInfo(Chat.Room room)
    {
        CDebug.LogFormat("CHAT: PlayerTeam: InitTeamInfo room id={0}, playerroom={1}", room.id, chatMgr.GetMyRoomId());
        shownRoom = room;
        ShowPage("TeamInfo");
        SetTitleText(room.title);
        var info = Part("TeamInfo");
        ShowRoom(info, room);
        foreach (var name in (ReadOnlySpan<string>)["Grid", "Info", "ButtonBack"]) info.Part(name).Active = true;
        info.Part("Wait").Active = info.Part("Confirm").Active = false;
        var isOwn = room.id == chatMgr.GetMyRoomId();
        info.Part("Grid/ButtonLeave").Active = isOwn;
        info.Part("Grid/ButtonEdit").Active = isOwn && chatMgr.IsMeRoomOwner();
        info.Part("Grid/ButtonJoin").Active = !isOwn;
    }

    static void ShowRoom(Node info, Chat.Room room)
    {
        info.Part<Label>("Team/TextNameTeam").Text = room.title;
        info.Part<Label>("Team/TextDescr").Text = GetDescription(room.description);
        info.Part<Image>("Team/Badge").Picture = GetBadge(room.cover_id);
        info.Part<Label>("Info/TextTeamers/TextCount").Text = $"{room.members_count}/{room.max_members}";
        (info.Part("Info/TextTeamType/TextOpen").Active, info.Part("Info/TextTeamType/TextClose").Active) = (!room.is_private, room.is_private);
        info.Part<Label>("Info/TextTeamScore/TextCount").Text = LocalizationUtility.GetFormatNumber(room.star);
        info.Part<Label>("Info/TextTeamHelp/TextCount").Text = LocalizationUtility.GetFormatNumber((int)room.life_accept_count);
    }

    static string GetDescription(string text) => text is "" or "No description room" ? LocalizationUtility.Get("players_t6") : text;

    public void OnBackInfoTeam()
    {
        if (selTab is Tabs.join or Tabs.teams) ShowPage("Teams", "players_t40");
        else if (chatMgr.IsJoinedTeam()) InitMyTeam();
        else OnLeft(); // he has come from a leaderboard, and only asked to join
    }

    /// <summary>Joins an open team, and asks to join a closed one.</summary>
    public void OnJoinTeam()
    {
        if (shownRoom.id == 0 || !MayAct(TeamAct.join_team)) return;
        CDebug.LogFormat("CHAT: PlayerTeam OnJoinTeam id={0}", shownRoom.id);
        if (shownRoom.is_private) chatMgr.SendUserRequest(shownRoom.id, dataMgr.GetPlayerName());
        else chatMgr.JoinRoom(shownRoom.id);
    }

    void OnKnocked()
    {
        ShowNote("Team_JoinToClosedTeamRequest", TeamAct.team_request_succes);
        Part("TeamInfo/Grid").Active = false;
        var asked = shownRoom;
        tweenMgr.Wait(NoteTime, Node, () => Part("TeamInfo/Wait").Active = shownRoom == asked && !Part("TeamInfo/Grid").Active); // once the note has gone
    }

    /// <summary>Tells him that a team has dismissed or refused him, unless he has joined another one since.</summary>
    void TellBadNews()
    {
        var note = chatMgr.BadNews;
        chatMgr.BadNews = "";
        if (chatMgr.IsJoinedTeam()) return;
        Float(Body, "Windows/ToolTips/" + note);
        wndMgr.ShowChatNotify(false, 0f, 0f);
        if (Part("TeamInfo").Active && !Part("TeamInfo/Grid").Active) InitTeamInfo(shownRoom); // he can ask again
    }

    void OnRefused()
    {
        if (MayAct(TeamAct.user_error) && Float(Body, "Windows/ToolTips/Team_YouCantJoinTeam") is { } note) note.LocalPosition = default;
        if (topGroupId == 0) return;
        topGroupId = 0;
        if (chatMgr.IsJoinedTeam()) chatMgr.InitChat();
        else OnLeft();
    }

    // ---- joining from a leaderboard ----

    void OnPlayerTopCallback()
    {
        CDebug.LogFormat("PlayerTeam: OnPlayerTopCallback id={0}", topGroupId);
        if (!topSetName)
        {
            if (socialName.Length == 0)
            {
                InitEnterName();
                return;
            }
            if (dataMgr.GetPlayerName().Length == 0) SetName(socialName);
            topSetName = true;
        }
        OnPlayerTopJoinTeam();
    }

    void OnPlayerTopJoinTeam()
    {
        CDebug.LogFormat("PlayerTeam: OnPlayerTopJoinTeam id={0}, my_room={1}", topGroupId, chatMgr.GetMyRoomId());
        if (!chatMgr.IsJoinedTeam()) OnJoinTeamFromPlayerTop();
        else if (chatMgr.GetMyRoomId() == topGroupId) OnRoomChanged();
        else if (chatMgr.GetRoom(topGroupId) is { } room) InitTeamConfirmFromTop(room);
        else App.Log.Error("PlayerTeam: InitTeamConfirmFromTop room is null");
    }

    void InitTeamConfirmFromTop(Chat.Room room)
    {
        InitTeamInfo(room);
        var info = Part("TeamInfo");
        foreach (var name in (ReadOnlySpan<string>)["Grid", "Info", "ButtonBack"]) info.Part(name).Active = false;
        info.Part("Confirm").Active = true;
        info.Part<Label>("Confirm/TeamOld/TextTeamName").Text = chatMgr.GetMyRoomTitle();
        info.Part<Image>("Confirm/TeamOld/Badge").Picture = GetBadge(chatMgr.GetMyRoomBadge());
        info.Part<Label>("Confirm/TeamNew/TextTeamName").Text = room.title;
        info.Part<Image>("Confirm/TeamNew/Badge").Picture = GetBadge(room.cover_id);
    }

    /// <summary>A closed team has to be asked here, too.</summary>
    public void OnJoinTeamFromPlayerTop()
    {
        if (topGroupId == 0) return;
        CDebug.LogFormat("PlayerTeam: ChangeRoom new id={0}", topGroupId);
        if (chatMgr.IsRoomMaxMembers(topGroupId)) OnRefused(); // before he leaves his own
        else if (chatMgr.GetRoom(topGroupId) is { is_private: true } closed)
        {
            topGroupId = 0;
            chatMgr.SendUserRequest(closed.id, dataMgr.GetPlayerName());
            InitTeamInfo(closed);
        }
        else chatMgr.ChangeRoom(topGroupId);
    }

    public void OnBackPlayerTop()
    {
        wndMgr.CreateWindow<PlayerTop>(WndType.window);
        CloseWindow();
    }

    void OnRoomChanged()
    {
        topGroupId = 0;
        if (chatMgr.IsJoinedTeam()) InitMyTeam();
    }
}

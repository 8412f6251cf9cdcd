/*
 * Shows the tournament in two tabs: the teams by place, and the members of the player's own team
 * by stars won. Init hands both scroll lists their row fillers, opens the teams tab with the data
 * at hand, then sends the requests. OnUpdate waits for answers and calls Refresh, which rebuilds
 * the array of the open tab alone and moves its list to the player's own row. Changing tabs goes
 * through Open, which ends in the same Refresh.
 */
using Korva.WrapContent;
using RealtimePlugin;

/// <summary>The tournament of the teams: their places, and what each member of the player's own has won for it.</summary>
public sealed class PlayerTeamTournament : BaseWindow
{
    public enum TabType { teams, myteam }

    /// <summary>
    /// Taken once, when the window is created, so that OnUpdate can notice when the current contest
    /// becomes another one.
    /// </summary>
    readonly uint contest = dataMgr.GetCurrentGroupmentContestId();

    EcsFilter<GetGrouopmenTopComplete> Tops => field ??= World.Filter<GetGrouopmenTopComplete>();
    TabType tabType;
    (int Place, Chat.GroupmentRow Row, Chat.Room Team)[] teams = [];
    Chat.User[] players = [];

    public override void Init(bool fistTime)
    {
        // The row fillers and requests are set up once; a repeated Init leaves the open tab and
        // its rows as they are.
        if (!fistTime) return;
        // The list gets a function instead of the array, because Refresh replaces the array: a
        // function reads the field anew at each call, while a passed array would stay the empty
        // first one.
        PlayerTeam.Fill<TeamTurnamentTeamsListItem, (int Place, Chat.GroupmentRow Row, Chat.Room Team)>(
            Part<WrapScroll>("Teams/Scroll View"), () => teams, static (row, team) => row.SetItemData(team.Place, team.Row, team.Team));
        PlayerTeam.Fill<TeamTurnamentPlayersListItem, Chat.User>(
            Part<WrapScroll>("Players/Scroll View"), () => players, static (row, player) => row.SetItemData(player));
        InitTeamsTab();
        chatMgr.GetRooms(); // their names and badges
        dataMgr.StartGetCurrentGroupmentTop();
        dataMgr.StartGetCurrentChestTop();
    }

    protected override void OnUpdate()
    {
        if (contest != dataMgr.GetCurrentGroupmentContestId()) CloseWindow(); // its week is over
        // Removing the events makes one arrival cause one Refresh, not one in each update. When a
        // top has arrived the chat isn't asked at all, since Refresh reads the rooms anyway.
        if (!Tops.IsEmpty) World.RemoveAll<GetGrouopmenTopComplete>();
        else if (!chatMgr.IsChatQueryCallbackExists(ChatResult.getrooms)) return;
        Refresh();
    }

    public void OnTeamsClick() => InitTeamsTab();

    public void OnMyTeamClick() => InitMyTeamTab();

    public void InitTeamsTab() => Open(TabType.teams);

    public void InitMyTeamTab() => Open(TabType.myteam);

    /// <summary>
    /// The tab buttons go as well, and tabType keeps its value, so answers that arrive meanwhile
    /// still refresh the hidden list. Open brings the buttons back.
    /// </summary>
    public void InitInfo() => (Part("Teams").Active, Part("Players").Active, Part("Buttons").Active, Part("Info").Active) = (false, false, false, true);

    void Open(TabType tab)
    {
        // Must be set before Refresh, which chooses by it what to rebuild.
        tabType = tab;
        var isTeams = tab == TabType.teams;
        (Part("Teams").Active, Part("Players").Active, Part("Buttons").Active, Part("Info").Active) = (isTeams, !isTeams, true, false);
        Press("ButtonTeams", isTeams);
        Press("ButtonPlayers", !isTeams);
        Refresh();

        // The open tab shows its Disable part and the other one its Enable part, so exactly one of
        // the two parts is active in each button.
        void Press(string button, bool isOpen) => (Part($"Buttons/{button}/Enable").Active, Part($"Buttons/{button}/Disable").Active) = (!isOpen, isOpen);
    }

    void Refresh()
    {
        if (tabType == TabType.myteam)
        {
            // A member without a row in the contest counts as 0 stars and stays in the list. The
            // sort is stable, so equal members keep the chat's order. New users are built to carry
            // the contest's stars, which leaves the chat's own records untouched.
            var given = dataMgr.GetChestRows(dataMgr.GetCurrentTeamChestContestId()); // the same stars count for both contests
            players =
            [
                .. from user in chatMgr.GetUsersArr()
                   let stars = (int)(Array.Find(given, row => row.user_id == user.id)?.score ?? 0)
                   orderby stars descending
                   select new Chat.User { id = user.id, first_name = user.first_name, star = stars },
            ];
            Show("Players", players.Length, 176, Array.FindIndex(players, static player => player.id == chatMgr.GetMeAccountId()));
            return;
        }
        var own = chatMgr.GetMyRoom();
        // The place is numbered before unknown teams are dropped, so a gap keeps the other places
        // right: if the second of three teams is unknown, the remaining two show places 0 and 2,
        // counted from zero. A dropped team can appear once the rooms have arrived and Refresh
        // runs again.
        teams =
        [
            .. from entry in dataMgr.GetGroupmentRows().Index()
               let team = entry.Item.room_id == own.id ? own : chatMgr.GetRoom(entry.Item.room_id)
               where team is not null
               select (entry.Index, entry.Item, team),
        ];
        // Searched in the finished array, because after a dropped team the place no longer equals
        // the row.
        Show("Teams", teams.Length, 192, Array.FindIndex(teams, team => team.Team.id == own.id));

        void Show(string page, int count, int size, int ownRow)
        {
            var list = Part<WrapScroll>(page + "/Scroll View");
            list.ReInit(count, 0, size);
            list.GoTo(ownRow);
        }
    }
}

/// <summary>A team with its place and its stars.</summary>
public sealed class TeamTurnamentTeamsListItem : WrapScrollItem // sic
{
    /// <summary>
    /// The place comes from the caller and not from the row's index, as the two differ when a team
    /// was left out.
    /// </summary>
    public void SetItemData(int place, Chat.GroupmentRow row, Chat.Room team)
    {
        var isOwn = team.id == chatMgr.GetMyRoomId();
        PlayerTeam.ShowPlace(Node.Part<Label>("TextPosition"), Node.Part<Image>("PosImage"), place);
        PlayerTeam.ShowOwn(Node.Part<Image>("back"), Node.Part<Image>("back/backCup"), isOwn);
        Node.Part<Image>("Badge").Picture = PlayerTeam.GetBadge(team.cover_id);
        Node.Part<Label>("TextNameTeam").Text = team.title;
        Node.Part<Label>("TextScore").Text = LocalizationUtility.GetFormatNumber((int)row.score);
    }
}

/// <summary>A member with what he has won for the team.</summary>
public sealed class TeamTurnamentPlayersListItem : TeamMemberItem // sic
{
    /// <summary>
    /// The stars shown are those that Refresh has put into the user, that is, the ones won in this
    /// contest.
    /// </summary>
    public void SetItemData(Chat.User user) => ShowMember(user, Node.Part<Label>("TextName"));
}

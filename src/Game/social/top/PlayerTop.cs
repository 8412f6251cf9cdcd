using Korva.Social;
using Korva.WrapContent;
using RealtimePlugin;

/// <summary>The best players, teams and friends, and the card of any of their teams.</summary>
public sealed partial class PlayerTop : BaseWindow
{
    public enum Page { None, LockScreen, Players, Teams, Friends, TeamInfo, NotAvailable }

    public const int None = -1;

    static readonly string[] pages = ["LockScreen", "Players", "Teams", "Friends", "FriendsInvite", "FriendsNo", "TeamInfo", "NotAvailable"];

    readonly Stack<Page> pageStack = [];
    readonly Dictionary<uint, Chat.Room> knownRooms = [];
    Page current;
    Chat.Room currentRoom = new();

    /// <summary>The row that shows the button to its team.</summary>
    public int OpenRow { get; private set; } = None;

    public override void Init(bool fistTime)
    {
        List("Players").onInitializeItem = (row, _, index) => row.Get<TopListItem>()?.UpdateItem(this, playersList[index]);
        List("Teams").onInitializeItem = (row, _, index) => row.Get<TopListItem>()?.UpdateItem(this, rooms[index]);
        List("Friends").onInitializeItem = (row, _, index) => row.Get<TopListItem>()?.UpdateItem(this, friendsList[index]);
        SwitchPage(Page.LockScreen, false);
        GetTopUsers();
        GetTopRooms();
        GetTopFriends();
    }

    public void OnPlayersClick() => SwitchPage(Page.Players, false);
    public void OnTeamsClick() => SwitchPage(Page.Teams, false);
    public void OnFriendsClick() => SwitchPage(Page.Friends, false);

    /// <summary>Shows the button to the team of a row, or hides it.</summary>
    public void OpenTeamButton(int row, Chat.Room? room)
    {
        var next = room is null || OpenRow == row ? None : row;
        if (next == OpenRow) return;
        OpenRow = next;
        List(current.ToString()).UpdateVisible();
    }

    public void OnTeamInfoClick(Chat.Room room)
    {
        currentRoom = room;
        SwitchPage(Page.TeamInfo, false);
    }

    public void SwitchPagePrevious()
    {
        if (pageStack.TryPop(out var page)) SwitchPage(page, true);
        else CloseWindow(); // there is no page to go back to
    }

    /// <param name="previous">The player goes back to it, so the page that he leaves isn't remembered.</param>
    void SwitchPage(Page page, bool previous)
    {
        if (page == current || !this.Exists()) return;
        if (!previous && current is not (Page.None or Page.LockScreen)) pageStack.Push(current);
        (current, OpenRow) = (page, None);
        SwitchButtons();
        switch (page)
        {
            case Page.Players: ShowList("players_t39", playersList.Count); break;
            case Page.Teams: ShowList("players_t40", rooms.Length); break;
            case Page.Friends: ShowPageFriends(); break;
            case Page.TeamInfo: ShowPageTeamInfo(); break;
            case Page.NotAvailable:
                var isLocked = pageStack.TryPeek(out var before) && before == Page.TeamInfo; // he wants to join before teams are unlocked
                (Part("NotAvailable/NoTeams").Active, Part("NotAvailable/NoList").Active) = (isLocked, !isLocked);
                Show("NotAvailable", "players_t18");
                break;
            default: Show("LockScreen"); break;
        }
        if (!previous) ShowOwnRow();
    }

    /// <summary>The best come first; then the list moves to the player's own row when it is far down.</summary>
    void ShowOwnRow()
    {
        var row = current switch
        {
            Page.Players => playersList.FindIndex(static player => player.isMe),
            Page.Teams => Array.FindIndex(rooms, static room => room.id == chatMgr.GetMyRoomId()),
            Page.Friends => friendsList.FindIndex(static friend => friend.isMe),
            _ => None,
        };
        if (row != None) List(current.ToString()).GoTo(row);
    }

    void ShowPageFriends()
    {
        var social = SocialMgr.Instance;
        if (!social.IsLoggedIn) Show("FriendsNo", "players_t8");
        else if (social.Friends.Count + social.Gamers.Count == 0) Show("FriendsInvite", "players_t42");
        else
        {
            if (friendsList.Count == 0) GetTopFriends(); // they have arrived since the window opened
            ShowList("players_t41", friendsList.Count);
        }
        analyticMgr.D2DLeaderBoardOpen("Friends");
    }

    void ShowList(string title, int count)
    {
        var list = List(current.ToString());
        Show(current.ToString(), title);
        list.ReInit(count, 0, list.itemSize);
        if (current != Page.Friends) analyticMgr.D2DLeaderBoardOpen(current.ToString());
    }

    void Show(string shown, string? title = null)
    {
        foreach (var page in pages) Part(page).Active = page == shown;
        if (title is not null) Part<Label>("Ribbon/Text").Key = title;
    }

    /// <summary>The current tab stands out, the others can be chosen.</summary>
    void SwitchButtons()
    {
        Part("Buttons").Active = current is >= Page.Players and <= Page.TeamInfo;
        foreach (var tab in (ReadOnlySpan<Page>)[Page.Players, Page.Teams, Page.Friends])
        {
            Part($"Buttons/Button{tab}/Enable").Active = tab != current;
            Part($"Buttons/Button{tab}/Disable").Active = tab == current;
        }
    }

    WrapScroll List(string page) => Part<WrapScroll>($"{page}/Scroll View");

    // ---- the social network ----

    public void OnFBLogin()
    {
        var social = SocialMgr.Instance;
        social.OnLoginComplete = success =>
        {
            if (!success) SwitchPage(Page.Friends, false);
        };
        social.OnGetGamersComplete = _ =>
        {
            if (!this.Exists()) return;
            GetTopFriends();
            SwitchPage(Page.Friends, false);
        };
        SwitchPage(Page.LockScreen, false);
        social.Login(SocialSelector.FB);
    }

    public void OnShareClick() => GlobalUtilites.ShareGame();

    /// <summary>Shares the game, and has the social network keep an invitation for the friend.</summary>
    public void OnInviteClick(UserSocial? friend)
    {
        OnShareClick();
        if (friend is null) return;
        var social = SocialMgr.Instance;
        social.OnInviteComplete = isSent =>
        {
            if (isSent) Hint.Show(LocalizationUtility.GetFormatKey("ui_top_invited", friend.fullName));
        };
        social.Invite([friend.id]);
    }
}

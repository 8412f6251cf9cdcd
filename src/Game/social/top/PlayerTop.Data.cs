/*
 * Fetches the three leaderboards and the details of single teams. Ask sends a call and Read turns
 * the text into a record, or null; the answers then fill playersList, rooms, friendsList and
 * knownRooms. An answer touches the screen only if its page is still the current one, for
 * otherwise SwitchPage reads the same fields when the page opens. The row callbacks set in Init
 * index into these collections, so a list must be initialised again after its collection changes.
 */
using Korva.Social;
using RealtimePlugin;

// What the game server sends. A missing or unreadable answer changes nothing.
partial class PlayerTop
{
    /// <summary>
    /// The second limit includes the player himself.
    /// </summary>
    const int MostGamers = 24, MostFriends = 50;

    readonly List<FriendOrPlayer> playersList = [], friendsList = [];
    Chat.Room[] rooms = [];

    void GetTopUsers() => Ask<TopUsersArray>("top_users_by_star", "{}", top =>
    {
        // Cleared only when there is an answer, so a failed call keeps the old rows; the loop then
        // runs over an empty array.
        if (top is not null) playersList.Clear();
        foreach (var player in top?.array ?? [])
        {
            var entry = new FriendOrPlayer { isMe = player.me || player.id == chatMgr.GetMeAccountId() };
            entry.SetPlayer(player);
            playersList.Add(entry);
        }
        playersList.Sort(FriendOrPlayer.Compare);
        // Leaves the lock screen only if the window still waits there. Another page that has
        // opened meanwhile stays.
        if (current == Page.LockScreen) SwitchPage(top is null ? Page.NotAvailable : Page.Players, false);
    });

    void GetTopRooms() => Ask<TopRoomsArray>("top_rooms_by_star", "{}", top =>
    {
        rooms = top?.array ?? rooms;
        if (current != Page.Teams) return;
        var list = List("Teams"); // not by ShowList: the open page has been reported already
        list.ReInit(rooms.Length, 0, list.itemSize);
        ShowOwnRow();
    });

    /// <summary>The player among his friends: those who play first, and 50 of them at most.</summary>
    void GetTopFriends()
    {
        var social = SocialMgr.Instance;
        // Without a login, an own profile or anybody to compare with, nothing is asked and the
        // list stays as it was.
        if (!social.IsLoggedIn || social.Me is not { } me || social.Gamers.Count + social.Friends.Count == 0) return;
        // Filled before the answer comes, because ShowPageFriends reads the count directly after
        // this call. Until then the entries have no scores.
        friendsList.Clear();
        friendsList.Add(new() { social = me, isMe = true });
        // With 30 gamers and 40 friends, 24 gamers and 25 friends are taken, which makes 50 with
        // the player. With 30 gamers and 5 friends it is 24 + 5 + 1 = 30.
        foreach (var friend in social.Gamers.Take(MostGamers).Concat(social.Friends).Take(MostFriends - 1)) friendsList.Add(new() { social = friend });

        var ids = string.Join(',', friendsList.Select(static friend => $"\"{friend.social?.id}\""));
        Ask<TopUsersArray>("top_friends_by_star", $$"""{"friends":[{{ids}}]}""", top =>
        {
            // Whoever is missing from the answer keeps a null user; Compare puts him last and his
            // row offers an invitation.
            foreach (var entry in friendsList)
                if (Array.Find(top?.array ?? [], player => player.friend_id == entry.social?.id) is { } player) entry.SetPlayer(player);
            // older servers put everybody who signed in on a device into one account: those are no friends of his
            friendsList.RemoveAll(static entry => !entry.isMe && entry.user?.id == chatMgr.GetMeAccountId());
            // The player's own entry is spared above, so the list can't be empty here and
            // ShowPageFriends doesn't start this request again.
            friendsList.Sort(FriendOrPlayer.Compare);
            if (current != Page.Friends) return;
            ShowPageFriends();
            ShowOwnRow();
        });
    }

    void ShowPageTeamInfo()
    {
        // A row of a player knows just the id, title and badge of his team, so the rest is asked
        // for once and kept while the window lives.
        if (knownRooms.TryGetValue(currentRoom.id, out var known))
        {
            ShowTeam(known);
            return;
        }
        // Changes the picture only: current remains TeamInfo, by which the answer below recognises
        // that the card is still wanted.
        Show("LockScreen");
        dataMgr.StartGetServerJson("chat.get_room_by_id", $$"""'{"id":{{currentRoom.id}}}'""", (text, _) =>
        {
            // without an answer the card shows what the row knew
            if (Read<Chat.Room>("chat.get_room_by_id", text) is { } room)
            {
                knownRooms[room.id] = room;
                if (room.id == currentRoom.id) currentRoom = room; // the player may be looking at another one by now
            }
            // If the answer belongs to a team the player has left for another, this shows the
            // other one with what is known of it; its own answer completes it later.
            if (current == Page.TeamInfo) ShowTeam(currentRoom);
        }, Node);
    }

    void ShowTeam(Chat.Room room)
    {
        // OnJoinClick works with currentRoom, so it must be the team on the card, with its member
        // limit if known.
        currentRoom = room;
        Show("TeamInfo", "players_t18");
        // A description equal to that of a new Chat.Room counts as none, like an empty one.
        var isSilent = room.description.Length == 0 || room.description == new Chat.Room().description;
        Part<Image>("TeamInfo/Badge").Picture = TopListItem.GetBadge(room);
        Part<Label>("TeamInfo/TextNameTeam").Text = room.title;
        Part<Label>("TeamInfo/TextDescr").Text = isSilent ? LocalizationUtility.Get("players_t6") : room.description;
        Part<Label>("TeamInfo/Info/TextTeamers/TextCount").Text = $"{room.members_count}/{room.max_members}";
        var door = Part("TeamInfo/Info/TextTeamType");
        door.Part<Label>("TextOpen").Key = room.is_private ? "ui_team_closed" : "ui_team_open";
        (door.Part("Open").Active, door.Part("Closed").Active) = (!room.is_private, room.is_private);
        Part<Label>("TeamInfo/Info/TextTeamScore/TextCount").Text = LocalizationUtility.GetFormatNumber(room.star);
        Part<Label>("TeamInfo/Info/TextTeamHelp/TextCount").Text = LocalizationUtility.GetFormatNumber((int)room.life_accept_count);
    }

    /// <summary>
    /// The answer is a bare array, but a record needs a named field: [{"id":7}] becomes
    /// {"array":[{"id":7}]}. Null stays null, so that Read reports no answer.
    /// </summary>
    void Ask<T>(string call, string parameters, Action<T?> answer) where T : BaseData =>
        dataMgr.StartGetServerJson(call, $"'{parameters}'", (text, _) => answer(Read<T>(call, text is null ? null : $$"""{"array":{{text}}}""")), Node);

    /// <summary>
    /// Null, empty and unreadable text all give null, and the last is logged with the name of the
    /// call. Other exceptions pass through.
    /// </summary>
    static T? Read<T>(string call, string? text) where T : BaseData
    {
        try { return text is { Length: > 0 } ? RecordJson.Read<T>(text) : null; }
        catch (RecordJsonException failure)
        {
            CDebug.Log($"{call} can't parse. {failure.Message}");
            return null;
        }
    }
}

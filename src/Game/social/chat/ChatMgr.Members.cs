using RealtimePlugin;

namespace Korva.Utilites;

// Who is in the player's team. Each change makes a new list, so a list that was handed out can still be read.
partial class ChatMgr
{
    Chat.User[] myRoomUsers = []; // most stars first
    Chat.User[] myRoomUsersDis = []; // sent away by the owner

    public Chat.User[] GetUsersArr() => myRoomUsers;
    public uint[] GetUsersAccount() => Array.ConvertAll(myRoomUsers, static user => user.id);
    public Chat.User? GetUser(uint id) => Array.Find(myRoomUsers, user => user.id == id);
    public Chat.User? GetChatUserByAccountId(uint id) => GetUser(id);
    public string GetUserName(uint id) => GetUser(id)?.first_name ?? "";
    public bool IsUserExists(uint id) => GetUser(id) is not null;
    public Chat.User? GetUserDis(uint id) => Array.Find(myRoomUsersDis, user => user.id == id);
    public bool IsUserDisExists(uint id) => GetUserDis(id) is not null;

    /// <summary>All that the server knows of the team, those who were sent away included.</summary>
    public void SetUsersArr(Chat.User[] arr)
    {
        myRoomUsers = ByStars(arr.Where(static user => user.rank is Chat.Rank.Creator or Chat.Rank.Member));
        myRoomUsersDis = ByStars(arr.Where(static user => user.rank is Chat.Rank.Dismissed));
    }

    public void AddUsersArr(Chat.User[] arr) => myRoomUsers = ByStars(myRoomUsers.Concat(arr.Where(user => !IsUserExists(user.id))));

    public void OnUserJoined(Chat.User user)
    {
        myRoomUsers = ByStars(myRoomUsers.Where(member => member.id != user.id).Append(user)); // the list may have him already
        var notice = new Chat.Message
        {
            id = GetLastMsgId(), type_id = Chat.MessageType.Action, content = UserJoined, creator_name = user.first_name, user_id = GetMeAccountId(), room_id = GetMyRoomId(),
        };
        AddNewMessage(notice);
        eventMgr.AddSender(null, EventMsgType.ChatUserJoinedRoom, notice);
    }

    public void OnUserDismiss(Chat.User? user)
    {
        if (user is null) return;
        myRoomUsers = Array.FindAll(myRoomUsers, member => member.id != user.id);
        if (!IsUserDisExists(user.id))
            myRoomUsersDis = [.. myRoomUsersDis.Append(user).OrderBy(static gone => gone.first_name, StringComparer.CurrentCulture)];
        CheckMsgByUsers();
    }

    public void OnUserLeaved(Chat.User user) // sic
    {
        myRoomUsers = Array.FindAll(myRoomUsers, member => member.id != user.id);
        eventMgr.AddSender(null, EventMsgType.ChatUserLeaveRoom);
    }

    /// <summary>The next owner when the player leaves a team that he owns: the member with the most stars.</summary>
    public uint GetDefaultUserIdForLeave() =>
        IsMeRoomOwner() ? Array.Find(myRoomUsers, user => user.id != GetMeAccountId())?.id ?? 0 : 0;

    static Chat.User[] ByStars(IEnumerable<Chat.User> users) => [.. users.OrderByDescending(static user => user.star)];
}

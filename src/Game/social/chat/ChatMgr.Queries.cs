namespace Korva.Utilites;

// What is fetched from the server, and what is still under way.
partial class ChatMgr
{
    /// <summary>Fetches the player's team and its members anew.</summary>
    public void RefreshRoom()
    {
        CDebug.Log("CHAT: refresh room init");
        world.One<RefreshRoomUsers>().action = ChatAction.none;
    }

    public void GetChatUsers() => world.New<ChatUserRoom>();

    public void GetCurrentRoom()
    {
        CDebug.LogFormat("CHAT: ChatMgr GetCurrentRoom {0}", world.Filter<ChatGetCurrentRoomComponent>().Count);
        world.One<ChatGetCurrentRoomComponent>();
    }

    public void GetRooms() => GetRooms(0);

    /// <param name="roomId">The last team that is shown already; 0 for the first page.</param>
    public void GetRooms(uint roomId) => AskForRooms(roomId, "");

    /// <param name="wildcard">Part of a team's name.</param>
    public void GetRooms(string wildcard) => AskForRooms(0, wildcard);

    public void GetRoomById(uint roomId) => world.New<ChatGetRoomComponent>().id = roomId;

    /// <param name="fromId">The oldest message that is there already; 0 for the newest page.</param>
    public void GetMessages(uint fromId, uint count)
    {
        var request = world.New<ChatGetMessageComponent>();
        (request.lastItem, request.perPage) = (fromId, count);
    }

    public void GetLifes() => world.New<ChatGetLife>();

    public bool IsInitChatWait() => world.Any<InitChatComponent>();
    public bool IsRefreshRoomWait() => world.Any<RefreshRoomUsers>();
    public bool IsChangeRoom() => world.Any<ChangeRoomComponent>();
    public bool IsSetNameQueryWait() => world.Any<ChatSetUserName>();
    public bool IsDisUserQueryWait() => world.Any<ChatDismissUser>();
    public bool IsCreateRoomQueryWait() => world.Any<ChatCreateRoomComponent>();
    public bool IsJoinRoomQueryWait() => world.Any<ChatJoinRoom>();
    public bool IsLeaveRoomQueryWait() => world.Any<ChatLeaveRoom>();
    public bool IsCurrentRoomQueryWait() => world.Any<ChatGetCurrentRoomComponent>();
    public bool IsRoomUsersQueryWait() => world.Any<ChatUserRoom>();
    public bool IsMessangesQueryWait() => world.Any<ChatGetMessageComponent>(); // sic
    public bool IsGetRoomsQueryWait() => world.Any<ChatGetRoomsComponent>();
    public bool IsRoomSearch() => IsGetRoomsQueryWait();
    public bool IsGetLifeQueryWait() => world.Any<ChatGetLife>();
    public bool IsWaitConsumeLife() => world.Any<ChatConsumeLife>();

    /// <summary>The list of teams shows what was searched for.</summary>
    public bool IsFound { get; private set; }

    void AskForRooms(uint lastItem, string wildcard)
    {
        IsFound = wildcard.Length > 0;
        var request = world.One<ChatGetRoomsComponent>();
        (request.lastItem, request.wildcard) = (lastItem, wildcard);
    }
}

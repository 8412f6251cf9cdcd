namespace Korva.Utilites;

// What is fetched from the server, and what is still under way.
partial class ChatMgr
{
    /// <summary>Fetches the player's team and its members anew.</summary>
    public void RefreshRoom()
    {
        CDebug.Log("CHAT: refresh room init");
        _world.One<RefreshRoomUsers>().action = ChatAction.none;
    }

    public void GetChatUsers() => _world.New<ChatUserRoom>();

    public void GetCurrentRoom()
    {
        CDebug.LogFormat("CHAT: ChatMgr GetCurrentRoom {0}", _world.Filter<ChatGetCurrentRoomComponent>().Count);
        _world.One<ChatGetCurrentRoomComponent>();
    }

    public void GetRooms() => GetRooms(0);

    /// <param name="roomid">The last team that is shown already; 0 for the first page.</param>
    public void GetRooms(uint roomid) => AskForRooms(roomid, "");

    /// <param name="wildcard">Part of a team's name.</param>
    public void GetRooms(string wildcard) => AskForRooms(0, wildcard);

    public void GetRoomById(uint roomid) => _world.New<ChatGetRoomComponent>().id = roomid;

    /// <param name="fromId">The oldest message that is there already; 0 for the newest page.</param>
    public void GetMessages(uint fromId, uint count)
    {
        var request = _world.New<ChatGetMessageComponent>();
        (request.lastItem, request.perPage) = (fromId, count);
    }

    public void GetLifes() => _world.New<ChatGetLife>();

    public bool IsInitChatWait() => _world.Any<InitChatComponent>();
    public bool IsRefreshRoomWait() => _world.Any<RefreshRoomUsers>();
    public bool IsChangeRoom() => _world.Any<ChangeRoomComponent>();
    public bool IsSetNameQueryWait() => _world.Any<ChatSetUserName>();
    public bool IsDisUserQueryWait() => _world.Any<ChatDismissUser>();
    public bool IsCreateRoomQueryWait() => _world.Any<ChatCreateRoomComponent>();
    public bool IsJoinRoomQueryWait() => _world.Any<ChatJoinRoom>();
    public bool IsLeaveRoomQueryWait() => _world.Any<ChatLeaveRoom>();
    public bool IsCurrentRoomQueryWait() => _world.Any<ChatGetCurrentRoomComponent>();
    public bool IsRoomUsersQueryWait() => _world.Any<ChatUserRoom>();
    public bool IsMessangesQueryWait() => _world.Any<ChatGetMessageComponent>(); // sic
    public bool IsGetRoomsQueryWait() => _world.Any<ChatGetRoomsComponent>();
    public bool IsRoomSearch() => IsGetRoomsQueryWait();
    public bool IsGetLifeQueryWait() => _world.Any<ChatGetLife>();
    public bool IsWaitConsumeLife() => _world.Any<ChatConsumeLife>();

    /// <summary>The teams that are shown were searched for.</summary>
    public bool IsFound { get; private set; }

    void AskForRooms(uint lastItem, string wildcard)
    {
        IsFound = wildcard.Length > 0;
        var request = _world.One<ChatGetRoomsComponent>();
        (request.lastItem, request.wildcard) = (lastItem, wildcard);
    }
}

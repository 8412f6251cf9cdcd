using RealtimePlugin;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// The player and his team, and the teams that are shown.
partial class ChatMgr
{
    readonly EcsFilter<ChatComponent> chat = world.Filter<ChatComponent>();
    Chat.Room[] viewRooms = [];

    public bool IsChat() => chat.First is not null && Chat.isConnected;
    public bool IsChatFistInitExist() => chat.First is { chatstate: not ChatState.none }; // sic

    public uint GetMeAccountId() => chat.First?.user.id ?? 0;
    public string GetMeAccountName() => chat.First?.user.first_name ?? "";

    public bool IsJoinedTeam() => Own is not null;
    public uint GetMyRoomId() => Own?.id ?? 0;
    public uint GetMyRoomOwner() => Own?.owner_id ?? 0;
    public string GetMyRoomTitle() => Own?.title ?? "";
    public string GetMyRoomDescription() => Own?.description ?? "";
    public int GetMyRoomBadge() => Own?.cover_id ?? 0;
    public int GetMyRoomUserCount() => Own is null ? 0 : myRoomUsers.Length;
    public uint GetMyRoomMaxMembers() => Own?.max_members ?? 0;

    /// <summary>An empty one without a team.</summary>
    public Chat.Room GetMyRoom() => chat.First?.room ?? new();

    public bool IsMeRoomOwner() => GetMeAccountId() is not 0 and var me && me == GetMyRoomOwner();
    public bool IsRoomOwner(uint accountId) => chat.First?.room.owner_id == accountId;

    /// <summary>Seconds until the player may ask for lives again, as the server has told it and our clock has run on since.</summary>
    public int GetNetxtTimeLifeReques() // sic
    {
        if (chat.First is not { } connection || !IsChat()) return 0;
        var user = connection.user;
        var pause = user.life_request_timeout;
        var elapsed = user.update_time - user.life_request_time;
        if (pause <= 0 || elapsed > pause) return 0;
        return (int)Math.Clamp(pause - elapsed - (long)Math.Ceiling(SinceStart - (connection.get_life_request_time + 1f)), 0, pause);
    }

    public Chat.Room[] GetRoomsArr() => viewRooms;
    public Chat.Room? GetRoom(uint id) => Array.Find(viewRooms, room => room.id == id);
    public bool IsRoomExists(uint id) => GetRoom(id) is not null;
    public bool IsRoomMaxMembers(uint id) => GetRoom(id) is { } room && room.members_count >= room.max_members;

    public void SetViewRooms(Chat.Room[]? arr) => viewRooms = arr ?? viewRooms;

    /// <summary>They replace older records of the same teams: one may have closed since.</summary>
    public void AddViewRooms(Chat.Room[] arr) => viewRooms = [.. viewRooms.ExceptBy(arr.Select(static room => room.id), static room => room.id), .. arr];

    /// <summary>The player has no team any more.</summary>
    public void OnLeaveTeam()
    {
        if (chat.First is not { } connection) return;
        (connection.room, connection.roomstate) = (new(), RoomState.wait);
        (myRoomUsers, chatMessage, chatMessageBase) = ([], [], []);
        getAllMsg = false;
    }

    /// <summary>Without a connection his team isn't known.</summary>
    public void OnDissconectChat() => OnLeaveTeam(); // sic

    public void OnUserNameChange(string name)
    {
        if (chat.First is not { } connection) return;
        connection.user.first_name = name;
        if (GetUser(connection.user.id) is { } member) member.first_name = name;
    }

    Chat.Room? Own => chat.First is { roomstate: RoomState.init } connection ? connection.room : null;
}

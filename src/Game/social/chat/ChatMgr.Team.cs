using RealtimePlugin;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// The player and his team, and the teams that are shown.
partial class ChatMgr
{
    readonly EcsFilter<ChatComponent> _chat = world.Filter<ChatComponent>();
    Chat.Room[] view_romms = []; // sic

    public bool IsChat() => _chat.First is not null && Chat.isConnected;
    public bool IsChatFistInitExist() => _chat.First is { chatstate: not ChatState.none }; // sic

    public uint GetMeAccountId() => _chat.First?.user.id ?? 0;
    public string GetMeAccountName() => _chat.First?.user.first_name ?? "";

    public bool IsJoinedTeam() => Own is not null;
    public uint GetMyRoomId() => Own?.id ?? 0;
    public uint GetMyRoomOwner() => Own?.owner_id ?? 0;
    public string GetMyRoomTitle() => Own?.title ?? "";
    public string GetMyRoomDescription() => Own?.description ?? "";
    public int GetMyRoomBadge() => Own?.cover_id ?? 0;
    public int GetMyRoomUserCount() => Own is null ? 0 : myroom_users.Length;
    public uint GetMyRoomMaxMembers() => Own?.max_members ?? 0;

    /// <summary>An empty one without a team.</summary>
    public Chat.Room GetMyRoom() => _chat.First?.room ?? new();

    public bool IsMeRoomOwner() => GetMeAccountId() is not 0 and var me && me == GetMyRoomOwner();
    public bool IsRoomOwner(uint account_id) => _chat.First?.room.owner_id == account_id;

    /// <summary>Seconds until the player may ask for lives again, as the server has told it and our clock has run on since.</summary>
    public int GetNetxtTimeLifeReques() // sic
    {
        if (_chat.First is not { } connection || !IsChat()) return 0;
        var user = connection.user;
        var pause = user.life_request_timeout;
        var elapsed = user.update_time - user.life_request_time;
        if (pause <= 0 || elapsed > pause) return 0;
        return (int)Math.Clamp(pause - elapsed - (long)Math.Ceiling(SinceStart - (connection.get_life_request_time + 1f)), 0, pause);
    }

    public Chat.Room[] GetRoomsArr() => view_romms;
    public Chat.Room? GetRoom(uint id) => Array.Find(view_romms, room => room.id == id);
    public bool IsRoomExists(uint id) => GetRoom(id) is not null;
    public bool IsRoomMaxMembers(uint id) => GetRoom(id) is { } room && room.members_count >= room.max_members;

    public void SetViewRooms(Chat.Room[]? arr) => view_romms = arr ?? view_romms;
    public void AddViewRooms(Chat.Room[] arr) => view_romms = [.. view_romms, .. arr.Where(room => !IsRoomExists(room.id))];

    /// <summary>The player has no team any more.</summary>
    public void OnLeaveTeam()
    {
        if (_chat.First is not { } connection) return;
        (connection.room, connection.roomstate) = (new(), RoomState.wait);
        (myroom_users, chat_message, chat_message_base) = ([], [], []);
        getallmsg = false;
    }

    /// <summary>Without a connection his team isn't known.</summary>
    public void OnDissconectChat() => OnLeaveTeam(); // sic

    public void OnUserNameChange(string name)
    {
        if (_chat.First is not { } connection) return;
        connection.user.first_name = name;
        if (GetUser(connection.user.id) is { } member) member.first_name = name;
    }

    Chat.Room? Own => _chat.First is { roomstate: RoomState.init } connection ? connection.room : null;
}

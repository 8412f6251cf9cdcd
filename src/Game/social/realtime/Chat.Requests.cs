using System.Text.Json;

namespace RealtimePlugin;

// What can be asked of the chat server. Each request is an event with one object; the reply is an event of the same name. The server knows who asks from the
// connection. A new request needs
// 1. a method here, and its answer in Services/Chat/Requests.cs: the work itself is done in Teams, which tells the other players by outbox.Tell;
// 2. a record in social/chat/ChatComponents.cs and a method of ChatMgr that makes it, for windows to call;
// 3. its ChatRequests in ChatProcessing, which sends it, and a ChatResult that tells how it ended.
// The others hear of it in ChatProcessing.Events.cs. An entry of the chat arrives as "message": PTChatListItem chooses the part of PlayerTeam/Chat.xml that shows it.
partial class Chat
{
    static readonly JsonSerializerOptions wire = new() { IncludeFields = true };

    public void SetUserName(string userName, Action onComplete, Action<string> onFail) => Ask("set_username", new { first_name = userName }, onComplete, onFail);

    public void CreateRoom(Room room, Action<Room> onComplete, Action<string> onFail) => Ask("create_room", room, onComplete, onFail);

    /// <param name="onComplete">Gets the room that was sent.</param>
    public void UpdateRoom(Room room, Action<Room> onComplete, Action<string> onFail) => Ask("update_room", room, () => onComplete(room), onFail);

    public void GetRoom(uint id, Action<Room> onComplete, Action<string> onFail) => Ask("get_room", new { id }, onComplete, onFail);

    public void JoinRoom(uint roomId, Action<Room> onComplete, Action<string> onFail) => Ask("join_room", new { roomId }, onComplete, onFail);

    public void LeaveRoom(uint roomId, Action onComplete, Action<string> onFail) => Ask("leave_room", new { roomId }, onComplete, onFail);

    public void SendUserRequest(string userName, uint roomId, Action<Message> onComplete, Action<string> onFail) =>
        Ask("send_user_request", new { userName, roomId }, onComplete, onFail);

    public void AcceptUserRequest(uint replyTo, Action<Message> onComplete, Action<string> onFail) =>
        Ask("accept_user_request", new { replyTo, reply = true }, onComplete, onFail);

    public void RejectUserRequest(uint replyTo, Action<Message> onComplete, Action<string> onFail) =>
        Ask("reject_user_request", new { replyTo, reply = false }, onComplete, onFail);

    public void DismissUser(uint userId, uint roomId, Action<Message> onComplete, Action<string> onFail) =>
        Ask("dismiss_user", new { userId, roomId }, onComplete, onFail);

    public void SendLifeRequest(uint roomId, Action<Message> onComplete, Action<string> onFail) => Ask("send_life_request", new { roomId }, onComplete, onFail);

    public void AcceptLifeRequest(uint replyTo, Action<Message> onComplete, Action<string> onFail) =>
        Ask("accept_life_request", new { replyTo }, onComplete, onFail);

    public void SendMessage(uint roomId, string message, Action<Message> onComplete, Action<string> onFail) =>
        Ask("send_message", new { roomId, message }, onComplete, onFail);

    /// <summary>An empty reply is a good one, any other says what is wrong.</summary>
    public void SendBroadcastMessage(string message, Action onComplete, Action<string> onFail) => Ask<string>("send_broadcast", new { message }, reply =>
    {
        if (reply.Length == 0) onComplete();
        else onFail(reply);
    }, onFail);

    public void Messages(uint roomId, uint lastItem, uint perPage, bool orderDesc, Action<Message[]> onComplete, Action<string> onFail) =>
        Ask("get_messages", new { roomId, lastItem, perPage, orderDesc }, onComplete, onFail);

    public void LifeMessages(Action<Message[]> onComplete, Action<string> onFail) => Ask("get_life_messages", new { }, onComplete, onFail);

    public void DeleteLifeMessages(uint userId, Action<Message[]> onComplete, Action<string> onFail) =>
        Ask("delete_life_messages", new { userId }, onComplete, onFail);

    public void ConsumeLife(uint replyTo, Action onComplete, Action<string> onFail) => Ask("consume_life", new { replyTo }, onComplete, onFail);

    public void Rooms(uint lastItem, uint perPage, string wildcard, string countryCode, Action<Room[]> onComplete, Action<string> onFail) =>
        Ask("get_rooms", new { lastItem, perPage, wildcard, countryCode }, onComplete, onFail);

    public void UserRooms(uint lastItem, uint perPage, string wildcard, Action<Room[]> onComplete, Action<string> onFail) =>
        Ask("get_user_rooms", new { lastItem, perPage, wildcard }, onComplete, onFail);

    public void Users(Action<User[]> onComplete, Action<string> onFail) => Ask("get_users", new { }, onComplete, onFail);

    public void Me(Action<UserProfile> onComplete, Action<string> onFail) => Ask("get_user", new { }, onComplete, onFail);

    public void RoomMembers(uint roomId, Action<User[]> onComplete, Action<string> onFail) => Ask("get_room_members", new { roomId }, onComplete, onFail);

    public void SetOwnerRoom(uint userId, uint roomId, Action onComplete, Action<string> onFail) =>
        Ask("set_owner_room", new { userId, roomId }, onComplete, onFail);

    public void UpdateContestScore(uint contestId, uint roomId, uint userId, uint score, Action onComplete, Action<string> onFail) =>
        Ask("update_contest_score", new { contestId, roomId, userId, score }, onComplete, onFail);

    public void UpdateChestScore(uint contestId, uint roomId, uint userId, uint score, Action onComplete, Action<string> onFail) =>
        Ask("update_chest_score", new { contestId, roomId, userId, score }, onComplete, onFail);

    public void UpdateGroupmentScore(uint contestId, uint roomId, uint userId, uint score, Action onComplete, Action<string> onFail) =>
        Ask("update_groupment_score", new { contestId, roomId, userId, score }, onComplete, onFail);

    public void RevokeContestReward(uint contestId, uint stage, uint roomId, uint userId, Action<Reward> onComplete, Action<string> onFail) =>
        Ask("revoke_contest_reward", new { contestId, stage, roomId, userId }, onComplete, onFail);

    public void InvalidateContestUser(uint contestId, uint roomId, uint userId, Action onComplete, Action<string> onFail) =>
        Ask("invalidate_contest_user", new { contestId, roomId, userId }, onComplete, onFail);

    public void ValidateContestUser(uint contestId, uint roomId, uint userId, Action onComplete, Action<string> onFail) =>
        Ask("validate_contest_user", new { contestId, roomId, userId }, onComplete, onFail);

    static void Ask(string method, object request, Action onComplete, Action<string> onFail) =>
        Ask(method, request, line => line.Once(method, onComplete, onFail), onFail);

    static void Ask<T>(string method, object request, Action<T> onComplete, Action<string> onFail) where T : notnull =>
        Ask(method, request, line => line.Once(method, onComplete, onFail), onFail);

    static void Ask(string method, object request, Action<SocketClient> expect, Action<string> onFail)
    {
        if (socketClient is not { } line || !line.IsConnected())
        {
            onFail(NoConnection);
            return;
        }
        expect(line); // before the reply can come
        line.Emit(method, JsonSerializer.Serialize(request, wire));
    }
}

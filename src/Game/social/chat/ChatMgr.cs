using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>
/// Where the game asks for all that happens between players: teams, their talk, lives for each other. A request is written down here, carried out by
/// <see cref="ChatProcessing"/>, and its outcome shows for a moment, see <see cref="IsChatQueryCallbackExists(ChatResult)"/>. What the server has told of the
/// player's team is kept here too; of his own number and team everything is empty while there is no connection.
/// </summary>
public sealed partial class ChatMgr(EcsWorld world) : BaseMgr(world)
{
    /// <summary>Connects and fetches everything anew, whatever was under way.</summary>
    /// <param name="top_group">A team that is only to be looked at.</param>
    public void InitChat(uint top_group = 0)
    {
        CDebug.LogFormat("CHAT: Create init chat component InitChat top_group={0}, _initchat.EntitiesCount={1}", top_group, _world.Filter<InitChatComponent>().Count);
        _world.RemoveAll<InitChatComponent>();
        var request = _world.New<InitChatComponent>();
        (request.top_join_group, request.strat_act_time) = (top_group, SinceStart);
        _world.Apply();
    }

    public void DisconnectChat() => _world.New<DisconnectComponent>();

    /// <summary>Listens to what the server tells unasked, or stops doing so.</summary>
    public void ConnectCallback(bool connect) => _world.New<ChatConnectCallback>().connect = connect;

    public void SetUserName(string name)
    {
        if (!IsSetNameQueryWait()) _world.One<ChatSetUserName>().name = name;
    }

    /// <summary>To be filled in by whoever asks, before the frame is over.</summary>
    public ChatCreateRoomComponent CreateRoom()
    {
        CDebug.Log("ChatMgr: create room");
        if (_world.Filter<ChatCreateRoomComponent>().First is { } there) return there;
        var request = _world.One<ChatCreateRoomComponent>();
        request.description = "";
        return request;
    }

    public void JoinRoom(uint roomId)
    {
        CDebug.LogFormat("CHAT: ChatMgr join room roomId={0}, _joinroom.EntitiesCount={1}", roomId, _world.Filter<ChatJoinRoom>().Count);
        _world.RemoveAll<ChatJoinRoom>();
        _world.One<ChatJoinRoom>().roomId = roomId;
    }

    public void LeaveRoom() => LeaveRoom(GetDefaultUserIdForLeave());

    /// <param name="nextleader">Who owns the team from now on; 0 for nobody.</param>
    public void LeaveRoom(uint nextleader) => _world.One<ChatLeaveRoom>().nextleader = nextleader;

    /// <summary>Leaves the player's team and joins another one.</summary>
    public void ChangeRoom(uint newRoomId) => _world.New<ChangeRoomComponent>().new_room_id = newRoomId;

    public void DismissUser(uint id) => _world.New<ChatDismissUser>().id = id;

    /// <summary>Knocks at a closed team.</summary>
    public void SendUserRequest(uint roomId, string username)
    {
        var request = _world.New<ChatRequestUser>();
        (request.roomId, request.username) = (roomId, username);
    }

    /// <param name="user_id">The message that asked to join.</param>
    public void SendUserRequestAnswer(uint user_id, bool accept)
    {
        var request = _world.New<ChatRequestUserAnswer>();
        (request.user_id, request.accept) = (user_id, accept);
    }

    /// <summary>Asks the team for lives.</summary>
    public void SendLifeRequest()
    {
        CDebug.Log("CHAT: ChatMgr SendLifeRequest");
        _world.New<ChatSendLifeRequest>();
    }

    /// <param name="touser">The message that asked for lives.</param>
    /// <param name="pos_x">Where on the screen the thanks are to start.</param>
    public void SendLifeRequestAnswer(uint touser, float pos_x, float pos_y)
    {
        var request = _world.New<ChatLifeRequestAnswer>();
        (request.userid, request.pos) = (touser, new(pos_x, pos_y));
    }

    /// <summary>Takes a life that somebody has given.</summary>
    public void ConsumeLife(float pos_x, float pos_y, uint msg_id)
    {
        var request = _world.New<ChatConsumeLife>();
        (request.pos, request.msg_id) = (new(pos_x, pos_y), msg_id);
    }

    public void SendMessage(string content)
    {
        CDebug.LogFormat("CHAT: SendMessage content={0}", content);
        _world.New<ChatSendMessageComponent>().content = content;
    }

    public void SendContenstScore(uint contenst_id, RealtimePlugin.Chat.ContestType type, uint score) // sic
    {
        var request = _world.New<ChatContenstScoreComponent>();
        (request.contest_id, request.type, request.score) = (contenst_id, type, score);
    }

    public void SendContenstReward(uint contenst_id, uint stage) // sic
    {
        var request = _world.New<ChatContenstRewardComponent>();
        (request.contest_id, request.stage) = (contenst_id, stage);
    }
}

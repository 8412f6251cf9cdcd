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
    /// <param name="topGroup">A team that is only to be looked at.</param>
    public void InitChat(uint topGroup = 0)
    {
        CDebug.LogFormat("CHAT: Create init chat component InitChat top_group={0}, _initchat.EntitiesCount={1}", topGroup, world.Filter<InitChatComponent>().Count);
        world.RemoveAll<InitChatComponent>();
        var request = world.New<InitChatComponent>();
        (request.top_join_group, request.strat_act_time) = (topGroup, SinceStart);
        world.Apply();
    }

    public void DisconnectChat() => world.New<DisconnectComponent>();

    /// <summary>Listens to what the server tells unasked, or stops doing so.</summary>
    public void ConnectCallback(bool connect) => world.New<ChatConnectCallback>().connect = connect;

    public void SetUserName(string name)
    {
        if (!IsSetNameQueryWait()) world.One<ChatSetUserName>().name = name;
    }

    /// <summary>The others know the player by the name that he has given himself last.</summary>
    public void TellName()
    {
        if (IsChat() && dataMgr.GetPlayerName() is { Length: > 0 } name && name != GetMeAccountName()) SetUserName(name);
    }

    /// <summary>To be filled in by the caller before the frame is over.</summary>
    public ChatCreateRoomComponent CreateRoom()
    {
        CDebug.Log("ChatMgr: create room");
        if (world.Filter<ChatCreateRoomComponent>().First is { } there) return there;
        var request = world.One<ChatCreateRoomComponent>();
        request.description = "";
        return request;
    }

    public void JoinRoom(uint roomId)
    {
        CDebug.LogFormat("CHAT: ChatMgr join room roomId={0}, _joinroom.EntitiesCount={1}", roomId, world.Filter<ChatJoinRoom>().Count);
        world.RemoveAll<ChatJoinRoom>();
        world.One<ChatJoinRoom>().roomId = roomId;
    }

    public void LeaveRoom() => LeaveRoom(GetDefaultUserIdForLeave());

    /// <param name="nextLeader">Who owns the team from now on; 0 for nobody.</param>
    public void LeaveRoom(uint nextLeader) => world.One<ChatLeaveRoom>().nextleader = nextLeader;

    /// <summary>Leaves the player's team and joins another one.</summary>
    public void ChangeRoom(uint newRoomId) => world.New<ChangeRoomComponent>().new_room_id = newRoomId;

    public void DismissUser(uint id) => world.New<ChatDismissUser>().id = id;

    /// <summary>Knocks at a closed team.</summary>
    public void SendUserRequest(uint roomId, string userName)
    {
        var request = world.New<ChatRequestUser>();
        (request.roomId, request.username) = (roomId, userName);
    }

    /// <param name="userId">The message that asked to join.</param>
    public void SendUserRequestAnswer(uint userId, bool accept)
    {
        var request = world.New<ChatRequestUserAnswer>();
        (request.user_id, request.accept) = (userId, accept);
    }

    /// <summary>Asks the team for lives.</summary>
    public void SendLifeRequest()
    {
        CDebug.Log("CHAT: ChatMgr SendLifeRequest");
        world.New<ChatSendLifeRequest>();
    }

    /// <param name="toUser">The message that asked for lives.</param>
    /// <param name="posX">Where on the screen the thanks are to start.</param>
    public void SendLifeRequestAnswer(uint toUser, float posX, float posY)
    {
        var request = world.New<ChatLifeRequestAnswer>();
        (request.userid, request.pos) = (toUser, new(posX, posY));
    }

    /// <summary>Takes a life that somebody has given.</summary>
    public void ConsumeLife(float posX, float posY, uint msgId)
    {
        var request = world.New<ChatConsumeLife>();
        (request.pos, request.msg_id) = (new(posX, posY), msgId);
    }

    public void SendMessage(string content)
    {
        CDebug.LogFormat("CHAT: SendMessage content={0}", content);
        world.New<ChatSendMessageComponent>().content = content;
    }

    public void SendContenstScore(uint contenstId, RealtimePlugin.Chat.ContestType type, uint score) // sic
    {
        var request = world.New<ChatContenstScoreComponent>();
        (request.contest_id, request.type, request.score) = (contenstId, type, score);
    }

    public void SendContenstReward(uint contenstId, uint stage) // sic
    {
        var request = world.New<ChatContenstRewardComponent>();
        (request.contest_id, request.stage) = (contenstId, stage);
    }
}

using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>
/// The game's access to everything between players: teams, their chat, lives for each other. A request is noted here and carried out by
/// <see cref="ChatProcessing"/>; its result can be read for a moment, see <see cref="IsChatQueryCallbackExists(ChatResult)"/>. What the server has told about
/// the player's team is kept here, too. Without a connection his number and his team are empty.
/// </summary>
public sealed partial class ChatMgr(EcsWorld world) : BaseMgr(world)
{
    /// <summary>Connects and fetches everything anew, whatever was under way.</summary>
    /// <param name="topGroup">A team of a leaderboard, to be fetched as well; 0 for none.</param>
    public void InitChat(uint topGroup = 0)
    {
        CDebug.LogFormat("CHAT: Create init chat component InitChat top_group={0}, _initchat.EntitiesCount={1}", topGroup, world.Filter<InitChatComponent>().Count);
        world.RemoveAll<InitChatComponent>();
        var request = world.New<InitChatComponent>();
        (request.top_join_group, request.strat_act_time) = (topGroup, SinceStart);
        world.Apply();
    }

    public void DisconnectChat() => world.New<DisconnectComponent>();

    /// <summary>Starts or stops listening to the server's events.</summary>
    public void ConnectCallback(bool connect) => world.New<ChatConnectCallback>().connect = connect;

    public void SetUserName(string name)
    {
        if (!IsSetNameQueryWait()) world.One<ChatSetUserName>().name = name;
    }

    /// <summary>Tells the server the player's name when it has changed.</summary>
    public void TellName()
    {
        if (IsChat() && dataMgr.GetPublicName() is { Length: > 0 } name && name != GetMeAccountName()) SetUserName(name);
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

    /// <param name="nextLeader">The team's next owner; 0 for none.</param>
    public void LeaveRoom(uint nextLeader) => world.One<ChatLeaveRoom>().nextleader = nextLeader;

    /// <summary>Leaves the player's team and joins another one.</summary>
    public void ChangeRoom(uint newRoomId) => world.New<ChangeRoomComponent>().new_room_id = newRoomId;

    public void DismissUser(uint id) => world.New<ChatDismissUser>().id = id;

    /// <summary>Asks to join a closed team.</summary>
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
    /// <param name="posX">Where on the screen the coins for it appear.</param>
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

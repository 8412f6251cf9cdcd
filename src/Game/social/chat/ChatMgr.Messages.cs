using RealtimePlugin;

namespace Korva.Utilites;

// The messages of the player's team. Each change makes a new list, so a list that was handed out can still be read.
partial class ChatMgr
{
    const string UserJoined = "user_joined";

    Chat.Message[] chatMessage = []; // the oldest first
    Chat.Message[] chatMessageBase = []; // without requests to join, which only the owner sees
    Chat.Message[] lifeMessage = []; // lives that were given to the player
    bool isLifeComing;

    public Chat.Message[] GetMessageArr() => IsMeRoomOwner() ? chatMessage : chatMessageBase;
    public Chat.Message? GetMessage(uint id) => Array.Find(chatMessage, message => message.id == id);
    public bool IsMessageExists(uint id) => GetMessage(id) is not null;

    /// <summary>The oldest.</summary>
    public uint GetTopMessageId() => chatMessage is [var oldest, ..] ? oldest.id : 0;

    /// <summary>The newest.</summary>
    public uint GetLastMsgId() => chatMessage is [.., var newest] ? newest.id : 0;

    /// <summary>Adds a new message.</summary>
    public void AddNewMessage(Chat.Message msg)
    {
        if (IsAnsweredRequest(msg)) msg = CreateJoinedUserToClosedTeam(msg.creator_name, msg.id);
        chatMessage = [.. chatMessage, msg];
        CheckMsgByUsers();
        if (msg.type_id != Chat.MessageType.UserRequest || IsMeRoomOwner()) eventMgr.AddSender(null, EventMsgType.ChatMessage, msg);
    }

    /// <summary>Adds a page of messages. Players who were let into a closed team show as joined.</summary>
    public void AddNewMessage(Chat.Message[] messages)
    {
        CDebug.LogFormat("CHAT: add message chat_message={0}", chatMessage.Length);
        var fetched = messages.Select(static message => message.id).ToHashSet();
        // a note that somebody joined has the number 0 if it came before any message; the page has it with its real one
        var known = chatMessage.Where(message => !fetched.Contains(message.id) && message is not { id: 0, type_id: Chat.MessageType.Action });
        var all = messages.Concat(known).ToArray();
        var joined = all.Where(IsAnsweredRequest).Select(request => CreateJoinedUserToClosedTeam(request.creator_name, request.id));
        chatMessage = [.. all.Concat(joined).OrderBy(static message => message.id)];
        CheckMsgByUsers();
    }

    /// <summary>Adds a message that only this player sees.</summary>
    public Chat.Message AddNewMessage(string text)
    {
        var message = new Chat.Message { type_id = Chat.MessageType.Message, content = text, user_id = GetMeAccountId(), room_id = GetMyRoomId() };
        chatMessage = [.. chatMessage, message];
        return message;
    }

    public void RemoveMessage(uint id) => chatMessage = Array.FindAll(chatMessage, message => message.id != id);

    /// <summary>Removes the requests of a player who was turned away.</summary>
    public void SetUserAcceptedMsg(Chat.Message reply)
    {
        CDebug.LogFormat("CHAT: found local user request id={0}", reply.id);
        chatMessage = Array.FindAll(chatMessage, message => message.content != Chat.MESSAGE_USER_REQUESTED || message.user_id != reply.user_id);
    }

    /// <summary>A request for lives has been answered.</summary>
    public void SetLifeRequestAccepted(Chat.Message reply)
    {
        foreach (var request in chatMessage)
        {
            if (request.content != Chat.MESSAGE_LIFE_REQUESTED) continue;
            if (request.user_id == GetMeAccountId()) isLifeComing = true;
            if (request.id != reply.id) continue;
            request.replies = reply.replies;
            CDebug.LogFormat("CHAT: found local life request id={0}", request.id);
        }
    }

    public Chat.Message[] GetLifeMessages() => lifeMessage;

    /// <summary>Somebody may have given a life since the list was fetched.</summary>
    public bool NeedLifesUpdate() => isLifeComing;

    public void AddLifeMessages(Chat.Message[] arr) => (lifeMessage, isLifeComing) = (arr, false);

    public void OnConsumeLife(uint msgId) => lifeMessage = Array.FindAll(lifeMessage, life => life.id != msgId);

    /// <summary>Removes requests for lives from members who have left, and answered requests to join.</summary>
    void CheckMsgByUsers()
    {
        chatMessage = Array.FindAll(chatMessage, message => IsValidMessageByUser(message) && message is not { type_id: Chat.MessageType.UserRequest, replies.Length: > 0 });
        chatMessageBase = Array.FindAll(chatMessage, static message => message.type_id != Chat.MessageType.UserRequest);
    }

    /// <summary>While the members aren't known, everybody counts as one.</summary>
    bool IsValidMessageByUser(Chat.Message message) =>
        message.type_id != Chat.MessageType.LifeRequest || myRoomUsers.Length == 0 || IsUserExists(message.user_id);

    static bool IsAnsweredRequest(Chat.Message message) =>
        message is { type_id: Chat.MessageType.UserRequest, content: Chat.MESSAGE_USER_REQUESTED, replies.Length: > 0 };

    /// <summary>Says that a player has joined, in place of his request.</summary>
    Chat.Message CreateJoinedUserToClosedTeam(string name, uint id) =>
        new() { id = id, type_id = Chat.MessageType.Action, creator_name = name, content = UserJoined, room_id = GetMyRoomId() };
}

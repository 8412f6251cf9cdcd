using static RealtimePlugin.Chat;

namespace Korva.Utilites;

// Events that the server sends by itself. While the team window is closed, most of them only make it fetch everything when it opens.
partial class ChatProcessing
{
    static readonly string[] events =
    [
        EVENT_CONNECT, EVENT_CONNECT_ERROR, EVENT_ERROR, EVENT_DISCONNECT,
        EVENT_USER_JOINED, EVENT_USER_LEAVED, EVENT_MESSAGE, EVENT_USER_ACCEPTED, EVENT_USER_REJECTED, EVENT_USER_DISMISSED, EVENT_LIFE_ACCEPTED,
        EVENT_CONTEST_STARTED, EVENT_CONTEST_ENDED, EVENT_CONTEST_STAGE_CHANGED,
    ];

    void ListenToServer()
    {
        StopListening();
        chat.On(EVENT_CONNECT, OnChatConnect);
        chat.On<string>(EVENT_CONNECT_ERROR, OnLineLost);
        chat.On<string>(EVENT_ERROR, OnTokenRefused);
        chat.On<string>(EVENT_DISCONNECT, OnLineLost);
        chat.On<User>(EVENT_USER_JOINED, OnUserJoined);
        chat.On<User>(EVENT_USER_LEAVED, OnUserLeaved);
        chat.On<Message>(EVENT_MESSAGE, OnMessage);
        chat.On<Message>(EVENT_USER_ACCEPTED, OnUserAccepted);
        chat.On<Message>(EVENT_USER_REJECTED, OnUserRejected);
        chat.On<User>(EVENT_USER_DISMISSED, OnUserDismissed);
        chat.On<Message>(EVENT_LIFE_ACCEPTED, OnLifeAccepted);
        chat.On<StageRow[]>(EVENT_CONTEST_STARTED, dataMgr.OnContestStartCallback);
        chat.On<Contest[]>(EVENT_CONTEST_ENDED, dataMgr.OnContestEndCallback);
        chat.On<ChestRow[]>(EVENT_CONTEST_STAGE_CHANGED, dataMgr.OnContestStageChangeCallback);
    }

    void StopListening()
    {
        foreach (var name in events) chat.Off(name);
    }

    void OnUserJoined(User user)
    {
        CDebug.LogFormat("CHAT: EVENT_USER_JOINED user_name={0}", user.first_name);
        if (!chatMgr.IsJoinedTeam()) return;
        chatMgr.OnUserJoined(user);
        if (chatMgr.IsChatWndActive()) chatMgr.RefreshRoom();
        else chatMgr.SetUpdateRequered(true);
    }

    /// <summary>Everything is fetched anew when the team has another owner, and when the player himself has left on another device.</summary>
    void OnUserLeaved(User user)
    {
        CDebug.Log("CHAT: EVENT_USER_LEAVED");
        if (!IsWatched()) return;
        chatMgr.OnUserLeaved(user);
        if (user.id != chatMgr.GetMeAccountId() && !chatMgr.IsRoomOwner(user.id))
        {
            chatMgr.RefreshRoom(); // his stars have gone with him
            return;
        }
        chatMgr.OnLeaveTeam();
        chatMgr.InitChat();
        dataMgr.SetLastMsgId(0);
    }

    void OnMessage(Message message)
    {
        CDebug.LogFormat("CHAT: EVENT_MESSAGE content={0}, mes_id={1}", message.content, message.id);
        if (message.room_id != chatMgr.GetMyRoomId()) return; // of a team that he has just left
        wndMgr.ShowChatNotify(true, .5f, 1f);
        chatMgr.AddNewMessage(message);
    }

    void OnUserAccepted(Message message)
    {
        CDebug.LogFormat("CHAT: EVENT_USER_ACCEPTED roomid={0}, room_wait={1}, user_id={2}", chatMgr.GetMyRoomId(), chatMgr.IsCurrentRoomQueryWait(), message.user_id);
        if (!IsWatched())
        {
            chatMgr.RefreshRoom(); // what he wins from now on counts for his team
            wndMgr.ShowChatNotify(true, .5f, 1f);
        }
        else chatMgr.InitChat(); // also when a start is under way: it may have asked for his team a moment too early
    }

    /// <summary>The team window tells him, now or when it opens.</summary>
    void OnUserRejected(Message message)
    {
        CDebug.LogFormat("CHAT: EVENT_USER_REJECTED roomid={0}", message.room_id);
        chatMgr.BadNews = "Team_TurnedAway";
        wndMgr.ShowChatNotify(true, .5f, 1f);
    }

    void OnUserDismissed(User user)
    {
        CDebug.LogFormat("CHAT: Event user dismissed: {0} me account={1}", user.id, chatMgr.GetMeAccountId());
        if (!IsWatched()) return;
        if (user.id != chatMgr.GetMeAccountId())
        {
            chatMgr.OnUserDismiss(user);
            chatMgr.RefreshRoom();
            AddChatCallback(ChatResult.disuser);
            return;
        }
        chatMgr.OnLeaveTeam();
        chatMgr.BadNews = "Team_Dismissed";
        dataMgr.SetLastMsgId(0);
        AddChatCallback(ChatResult.disuser_me);
        analyticMgr.D2DTeamAction("Kick"); // names the team
        dataMgr.SetPlayerTeamId(0);
    }

    void OnLifeAccepted(Message message)
    {
        CDebug.LogFormat("CHAT: EVENT_LIFE_ACCEPTED type={0} content={1}, reply_to={2}, new_id={3}", message.type_id, message.content, message.reply_to, message.id);
        chatMgr.SetLifeRequestAccepted(message);
        AddChatCallback(ChatResult.incoming_requestlife_answer);
    }

    /// <returns>false when the window is closed and has to fetch it later.</returns>
    bool IsWatched()
    {
        if (chatMgr.IsChatWndActive()) return true;
        chatMgr.SetUpdateRequered(true);
        return false;
    }
}

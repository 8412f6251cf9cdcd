using RealtimePlugin;
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// The player himself, and who is in his team or wants to be.
partial class ChatProcessing
{
    void GetCurUser() => chat.Me(profile =>
    {
        CDebug.LogFormat("CHAT: get current user id={0}, name={1}, update_time={2}, life_request_time={3}, life_request_timeout={4}",
            profile.id, profile.first_name, profile.update_time, profile.life_request_time, profile.life_request_timeout);
        if (chatFilter.First is { } connection) (connection.user, connection.get_life_request_time) = (profile, SinceStart);
        AddChatCallBackPool(ChatResult.stopwaitinit);
        AddChatCallback(ChatResult.curuser);
        chatMgr.TellName();
        chatMgr.SetInitState(ChatInitState.get_user);
        dataMgr.StartGetTop();
    }, error => Fail(ChatResult.curuser, "get current users", error, ChatResult.stopinit));

    void SetUserName(string name) => chat.SetUserName(name, () =>
    {
        CDebug.Log("CHAT: set user success");
        AddChatCallback(ChatResult.setname);
        chatMgr.OnUserNameChange(name);
    }, error => Fail(ChatResult.setname, "set user name", error));

    void GetRoomUsers() => chat.RoomMembers(chatMgr.GetMyRoomId(), users =>
    {
        CDebug.LogFormat("CHAT: get users count={0}", users.Length);
        chatMgr.SetUsersArr(users);
        AddChatCallBackPool(ChatResult.stopwaitinit, ChatResult.stopwaitrefroom, ChatResult.stopwaitchangeroom);
        AddChatCallback(ChatResult.users);
        chatMgr.SetInitState(ChatInitState.get_current_room_user);
    }, error => Fail(ChatResult.users, "can't get users", error, ChatResult.stopinit, ChatResult.stoprefroom, ChatResult.stopchangeroom));

    void DismissUser(uint id)
    {
        CDebug.LogFormat("CHAT: dismiss user id={0}", id);
        chat.DismissUser(id, chatMgr.GetMyRoomId(), note =>
        {
            chatMgr.AddNewMessage(note);
            chatMgr.OnUserDismiss(chatMgr.GetUser(id));
            chatMgr.RefreshRoom(); // his stars have gone with him
            AddChatCallback(ChatResult.disuser);
        }, error => Fail(ChatResult.disuser, "dismiss user", error));
    }

    /// <summary>Asks to join a closed team.</summary>
    void SendUserRequest(ChatRequestUser request) => chat.SendUserRequest(request.username, request.roomId, message =>
    {
        CDebug.LogFormat("CHAT: user request success masg={0}", message.content); // sic
        AddChatCallback(ChatResult.requestuser);
    }, error =>
    {
        var isDismissed = error.Contains("dismissed", StringComparison.Ordinal);
        Fail(isDismissed ? ChatResult.requestuser_dis_error : ChatResult.requestuser_max_error, "user request", error);
        if (!isDismissed) RefreshOutdatedList(request.roomId, error);
    });

    void AnswerUserRequest(ChatRequestUserAnswer answer)
    {
        if (answer.accept) chat.AcceptUserRequest(answer.user_id, reply =>
        {
            CDebug.LogFormat("CHAT: user answer request success masg={0}, user_id={1}", reply.content, reply.user_id);
            AddChatCallback(ChatResult.useraccepted);
            chatMgr.InitChat();
        }, Failed);
        else chat.RejectUserRequest(answer.user_id, reply =>
        {
            CDebug.LogFormat("CHAT: user answer request success msg={0}", reply.content);
            chatMgr.SetUserAcceptedMsg(reply);
            AddChatCallback(ChatResult.useraccepted);
        }, Failed);

        void Failed(string error)
        {
            var stillKnocks = error.StartsWith(Chat.NoConnection, StringComparison.Ordinal) || error.Contains("maximum", StringComparison.Ordinal);
            if (!stillKnocks) chatMgr.RemoveMessage(answer.user_id); // he has found another team meanwhile
            Fail(ChatResult.useraccepted, "answer request", error);
        }
    }
}

namespace Korva.Utilites;

// The team's messages.
partial class ChatProcessing
{
    void GetMessages(ChatGetMessageComponent request) => chat.Messages(chatMgr.GetMyRoomId(), request.lastItem, request.perPage, true, messages =>
    {
        CDebug.LogFormat("CHAT: get messages count={0} lastItem={1}, perPage={2} room id={3}, user id={4}",
            messages.Length, request.lastItem, request.perPage, chatMgr.GetMyRoomId(), chatMgr.GetMeAccountId());
        chatMgr.AddNewMessage(messages);
        AddChatCallBackPool(ChatResult.stopwaitinit, ChatResult.stopwaitchangeroom);
        AddChatCallback(ChatResult.messages);
        if (messages.Length < request.perPage) chatMgr.SetAllMessagesFlag(true);
        if (dataMgr.GetLastMsgId() < chatMgr.GetLastMsgId()) wndMgr.ShowChatNotify(true, 0f, .5f);
        chatMgr.SetInitState(ChatInitState.get_messages);
    }, error => Fail(ChatResult.messages, "can't get messages", error, ChatResult.stopinit, ChatResult.stopchangeroom));

    void SendMessage(string text) => chat.SendMessage(chatMgr.GetMyRoomId(), text, message =>
    {
        CDebug.LogFormat("CHAT: send messages count={0}", text);
        AddChatCallback(ChatResult.sendmessage);
        chatMgr.AddNewMessage(message);
        dataMgr.AddPlayerMsgCount();
        analyticMgr.D2DTeamAction("Write");
    }, error => Fail(ChatResult.sendmessage, "can't send messages", error));
}

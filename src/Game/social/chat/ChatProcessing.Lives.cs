using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// Lives that members of a team give each other.
partial class ChatProcessing
{
    void SendLifeRequest()
    {
        CDebug.Log("CHAT: ChatProcessing SendLifeRequest");
        chat.SendLifeRequest(chatMgr.GetMyRoomId(), message =>
        {
            CDebug.LogFormat("CHAT: send life request successful msg={0}, type={1}, reply_to={2}, user_id={3}", message.content, message.type_id, message.reply_to, message.user_id);
            chatMgr.SetLifeRequestAccepted(message);
            if (chatFilter.First is { } connection)
            {
                connection.user.update_time = connection.user.life_request_time = message.created_at;
                connection.get_life_request_time = SinceStart;
            }
            AddChatCallback(ChatResult.requestlife);
        }, error => Fail(ChatResult.requestlife, "send life request", error));
    }

    void SendLifeRequestAnswer(ChatLifeRequestAnswer answer)
    {
        CDebug.LogFormat("CHAT: ChatProcessing SendLifeRequestAnswer id={0}", answer.userid);
        Begin(TeamDeal.help, answer.userid, () => chat.AcceptLifeRequest(answer.userid, message =>
        {
            CDebug.LogFormat("CHAT: send life request answer successful msg={0}, type={1} orig_id={2}, incomming_id={3}, reply_to={4}",
                message.content, message.type_id, answer.userid, message.id, message.reply_to); // sic
            chatMgr.SetLifeRequestAccepted(message);
            Book(TeamDeal.help, answer.userid);
            AddChatCallback(ChatResult.requestlifeanswer);
        }, error =>
        {
            Refused(TeamDeal.help, answer.userid, error);
            Fail(ChatResult.requestlifeanswer_error, "send life request answer", error);
        }));
    }

    void GetLifes() => chat.LifeMessages(lives =>
    {
        CDebug.LogFormat("CHAT: ChatProcessing GetLifes success life={0}", lives.Length);
        chatMgr.AddLifeMessages(lives);
        SettleTickets(lives);
        AddChatCallback(ChatResult.getlifes);
        AddChatCallBackPool(ChatResult.stopwaitinit);
        chatMgr.SetInitState(ChatInitState.get_gifts);
    }, error => Fail(ChatResult.getlifes, "ChatProcessing GetLifes", error, ChatResult.stopinit));

    void ConsumeLife(uint id) => Begin(TeamDeal.ticket, id, () => chat.ConsumeLife(id, () =>
    {
        CDebug.LogFormat("CHAT: ChatProcessing ConsumeLife success id={0}", id);
        Book(TeamDeal.ticket, id);
        chatMgr.OnConsumeLife(id);
        AddChatCallback(ChatResult.consumelife);
    }, error =>
    {
        Refused(TeamDeal.ticket, id, error);
        Fail(ChatResult.consumelife_error, "ChatProcessing ConsumeLife", error);
        if (chatMgr.IsChat()) chatMgr.GetLifes(); // he may have taken it on his other device
    }));
}

using RealtimePlugin;

namespace Korva.Utilites;

// Requests that cost or bring coins or tickets. The game may end after the server has carried one out and before it is booked here, so it is noted in the
// player's file before the server is asked. When an answer was missed, the server's own lists tell whether it was done.
partial class ChatProcessing
{
    readonly List<(TeamDeal Kind, uint Id, Action Ask)> unasked = []; // until their notes are saved
    readonly HashSet<(TeamDeal, uint)> underWay = []; // an answer may still come

    /// <param name="id">The ticket, or the message that asks for one; 0 for the player's own team.</param>
    void Begin(TeamDeal kind, uint id, Action ask)
    {
        if (!chatMgr.IsChat())
        {
            ask(); // it fails at once
            return;
        }
        dataMgr.NoteTeamDeal(kind, id, chatMgr.GetMeAccountId());
        underWay.Add((kind, id));
        unasked.Add((kind, id, ask));
    }

    void RunDeals()
    {
        for (var i = 0; i < unasked.Count; i++)
        {
            var (kind, id, ask) = unasked[i];
            if (!dataMgr.IsTeamDealSaved(kind, id)) continue;
            unasked.RemoveAt(i--);
            ask();
        }
    }

    void ForgetAnswers()
    {
        unasked.Clear();
        underWay.Clear();
    }

    /// <summary>The server has done it.</summary>
    void Book(TeamDeal kind, uint id)
    {
        underWay.Remove((kind, id));
        dataMgr.CloseTeamDeal(kind, id);
        switch (kind)
        {
            case TeamDeal.founding:
                var price = dataMgr.GetConstVal(ConstType.costTeamCreate);
                dataMgr.SetFistTeamJoined();
                dataMgr.RemovePlayerItem(PlayerItemType.coins, price);
                analyticMgr.D2DHardBuy("Social", "TeamCreate", 1, price, "Coins");
                analyticMgr.D2DTeamAction("Create");
                break;
            case TeamDeal.help: // the player is thanked with coins
                dataMgr.AddPlayerItem(PlayerItemType.coins, dataMgr.GetConstVal(ConstType.teamCoinsLifeRequest));
                dataMgr.AddPlayerHelpSend();
                analyticMgr.D2DTeamAction("Help_Send");
                break;
            case TeamDeal.ticket: // a free entry to a level
                dataMgr.AddPlayerItem(PlayerItemType.free, 1);
                dataMgr.AddPlayerHelpGet();
                analyticMgr.D2DTeamAction("Help_Get");
                break;
        }
        dataMgr.SaveData();
    }

    void Refused(TeamDeal kind, uint id, string error)
    {
        underWay.Remove((kind, id));
        if (!error.StartsWith(Chat.NoConnection, StringComparison.Ordinal)) dataMgr.CloseTeamDeal(kind, id); // otherwise it may have been done
    }

    /// <summary>Those whose answers were missed.</summary>
    uint[] MissedDeals(TeamDeal kind) =>
    [
        .. from deal in dataMgr.GetDataTable<PlayerTeamDeal>()
           where deal.kind == kind && deal.account == chatMgr.GetMeAccountId() && !underWay.Contains((kind, deal.id))
           select deal.id,
    ];

    /// <param name="isDone">What the server's list says.</param>
    void Settle(TeamDeal kind, uint id, bool isDone)
    {
        if (!MissedDeals(kind).Contains(id)) return; // was answered, or is asked for again
        CDebug.LogFormat("CHAT: {0} {1} was missed, done={2}", kind, id, isDone);
        if (isDone) Book(kind, id);
        else dataMgr.CloseTeamDeal(kind, id);
    }

    void SettleFounding()
    {
        foreach (var id in MissedDeals(TeamDeal.founding)) Settle(TeamDeal.founding, id, chatMgr.IsMeRoomOwner());
    }

    void SettleTickets(Chat.Message[] there)
    {
        foreach (var id in MissedDeals(TeamDeal.ticket)) Settle(TeamDeal.ticket, id, !Array.Exists(there, life => life.id == id));
    }

    /// <summary>The request may be far back in the chat, so it is fetched by its number.</summary>
    void SettleHelp()
    {
        foreach (var id in MissedDeals(TeamDeal.help))
            chat.Messages(chatMgr.GetMyRoomId(), id + 1, 1, true,
                found => Settle(TeamDeal.help, id, found is [var request] && request.id == id && request.replies.Contains(chatMgr.GetMeAccountId())),
                static error => CDebug.LogFormat("CHAT: can't look for a request: {0}", error));
    }
}

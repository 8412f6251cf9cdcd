using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// The three procedures that take several steps. Each step notes the next one, then sends its request; the answer sets off the next.
partial class ChatProcessing
{
    const uint PageLength = 25;

    /// <summary>Connects and fetches what the team window shows.</summary>
    void RunStart()
    {
        if (starts.Pending is not { } next || SinceStart - next.strat_act_time < next.wait_act_time || !starts.TakeOldest(out var start)) return;
        start.strat_act_time = SinceStart;
        CDebug.LogFormat("CHAT: InitChat {0} top_join_group={1}", start.action, start.top_join_group);
        if (start.action > ChatAction.connect) start.wait_act_time = 0f;
        switch (start.action)
        {
            case ChatAction.none:
                start.action = ChatAction.connect;
                EndWaits();
                // these would ask for the members of a team that is no longer known, and their failure would end this start
                refreshes.DropPending();
                members.DropPending();
                AddChatCallback(ChatResult.stopwaitinit);
                break;
            case ChatAction.connect:
                start.action = ChatAction.get_current_user;
                Connect(start);
                break;
            case ChatAction.get_current_user:
                start.action = ChatAction.get_current_room;
                GetCurUser();
                break;
            case ChatAction.get_current_room:
                start.action = start.top_join_group == 0 ? ChatAction.get_room_users : ChatAction.get_default_rooms;
                chatMgr.GetCurrentRoom();
                break;
            case ChatAction.get_default_rooms when start.top_join_group != 0:
                start.action = ChatAction.end;
                chatMgr.GetRoomById(start.top_join_group);
                break;
            case ChatAction.get_default_rooms:
                start.action = ChatAction.get_life_gifts;
                chatMgr.GetRooms();
                break;
            case ChatAction.get_room_users:
                start.action = ChatAction.get_last_msg;
                chatMgr.GetChatUsers();
                break;
            case ChatAction.get_last_msg:
                start.action = ChatAction.get_life_gifts;
                chatMgr.GetMessages(0, PageLength);
                break;
            case ChatAction.get_life_gifts:
                start.action = ChatAction.end;
                chatMgr.GetLifes();
                break;
            case ChatAction.end:
                starts.End();
                AddChatCallback(ChatResult.init);
                chatMgr.SetInitState(ChatInitState.end_init);
                chatMgr.TellName();
                break;
        }
    }

    /// <summary>Ends the start when a step stays without an answer, so that windows don't wait for ever.</summary>
    bool EndLateStart()
    {
        if (starts.Waiting is not { } start || SinceStart - start.strat_act_time <= StepTime) return false;
        CDebug.LogFormat("CHAT: InitChat Remove by time act={0}", start.action);
        starts.End();
        return true;
    }

    void RestartStart()
    {
        CDebug.Log("CHAT: InitChat RestartWaitInit");
        if (starts.Waiting is { } start) (start.action, start.strat_act_time, start.wait_act_time) = (ChatAction.none, SinceStart, .1f);
        starts.Resume();
    }

    /// <summary>Fetches the player's team and its members anew.</summary>
    void RunRefresh()
    {
        if (!refreshes.TakeOldest(out var refresh)) return;
        CDebug.LogFormat("CHAT: refresh room {0}", refresh.action);
        switch (refresh.action)
        {
            case ChatAction.none:
                refresh.action = ChatAction.get_room_users;
                chatMgr.GetCurrentRoom();
                break;
            case ChatAction.get_room_users:
                refresh.action = ChatAction.end;
                chatMgr.GetChatUsers();
                break;
            default: refreshes.End(); break;
        }
    }

    /// <summary>Leaves the player's team, then joins another one.</summary>
    void RunChange()
    {
        if (!changes.TakeOldest(out var change)) return;
        CDebug.LogFormat("LeaveRoom {0} my_room_id={1}", change.stage, chatMgr.GetMyRoomId());
        switch (change.stage)
        {
            case 0:
                change.stage = 1;
                if (chatMgr.IsJoinedTeam()) chatMgr.LeaveRoom();
                else AddChatCallback(ChatResult.stopwaitchangeroom);
                break;
            case 1:
                change.stage = 4;
                chatMgr.JoinRoom(change.new_room_id);
                break;
            default:
                AddChatCallback(ChatResult.room_chaged);
                changes.End();
                break;
        }
    }
}

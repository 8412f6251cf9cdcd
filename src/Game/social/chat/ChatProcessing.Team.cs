using RealtimePlugin;

namespace Korva.Utilites;

// Teams: the list, the player's own, founding, joining and leaving one.
partial class ChatProcessing
{
    const uint ListLength = 50;

    void GetCurrentUserRoom()
    {
        CDebug.Log("CHAT: GetCurrentUserRoom");
        var team = dataMgr.GetPlayerTeamId();
        dataMgr.SetPlayerLastRoomStatus(PlayerRoomStatus.none);
        chat.UserRooms(0, 1, "", rooms =>
        {
            CDebug.LogFormat("CHAT: get user rooms count={0}", rooms.Length);
            if (rooms is [var room, ..])
            {
                SetOwnRoom(room);
                dataMgr.SetPlayerLastRoomStatus(chatMgr.IsMeRoomOwner() ? PlayerRoomStatus.leader : PlayerRoomStatus.member);
                AddChatCallBackPool(ChatResult.stopwaitinit, ChatResult.stopwaitrefroom);
                SettleHelp();
            }
            else
            {
                chatMgr.OnLeaveTeam();
                if (chatFilter.First is { } connection) connection.roomstate = RoomState.needcreate;
                dataMgr.SetPlayerTeamId(0);
                AddChatCallBackPool(ChatResult.continue_init_no_room, ChatResult.stoprefroom);
                if (team != 0)
                {
                    chatMgr.BadNews = "Team_Dismissed";
                    analyticMgr.D2DTeamAction("Kicked");
                }
                dataMgr.AskForRewards();
            }
            SettleFounding();
            AddChatCallback(ChatResult.currentroom);
            chatMgr.SetInitState(ChatInitState.get_current_room);
        }, error => Fail(ChatResult.currentroom, "can't get user room", error, ChatResult.stopinit, ChatResult.stoprefroom));
    }

    void GetRooms(ChatGetRoomsComponent request)
    {
        var language = LocalizationMgr.Get2LetterISOCodeFromSystemLanguage();
        CDebug.LogFormat("CHAT: GetRooms id={0}, lastItem={1}, wildcard=[{2}], lang_code=[{3}]", chatMgr.GetMyRoomId(), request.lastItem, request.wildcard, language);
        chat.Rooms(request.lastItem, ListLength, request.wildcard, language, rooms =>
        {
            CDebug.LogFormat("CHAT: get rooms count={0}", rooms.Length);
            chatMgr.SetViewRooms(rooms);
            AddChatCallBackPool(ChatResult.stopwaitinit);
            AddChatCallback(ChatResult.getrooms);
            chatMgr.SetInitState(ChatInitState.get_rooms);
        }, error => Fail(ChatResult.getrooms, "can't get rooms", error, ChatResult.stopinit));
    }

    void GetRoom(uint id) => chat.GetRoom(id, room =>
    {
        CDebug.LogFormat("CHAT: get room id={0}", room.id);
        chatMgr.AddViewRooms([room]);
        AddChatCallBackPool(ChatResult.stopwaitinit);
        AddChatCallback(ChatResult.getroom);
        chatMgr.SetInitState(ChatInitState.get_rooms);
    }, error => Fail(ChatResult.getroom, "can't get rooms", error, ChatResult.stopinit));

    void CreateOrEditRoom(ChatCreateRoomComponent request)
    {
        var room = new Chat.Room { title = request.title, cover_id = (ushort)request.picture, description = request.description, is_private = request.is_private };
        if (request.edit) EditRoom(room);
        else if (chatMgr.GetMyRoomId() != 0) AddChatCallback(ChatResult.createroom);
        else Begin(TeamDeal.founding, 0, () => chat.CreateRoom(room, OnRoomCreated, error =>
        {
            Refused(TeamDeal.founding, 0, error);
            Fail(ChatResult.createroom, "can't create room", error);
        }));
    }

    /// <summary>The team is paid for once it exists.</summary>
    void OnRoomCreated(Chat.Room room)
    {
        CDebug.LogFormat("CHAT: create room id={0}", room.id);
        SetOwnRoom(room);
        Book(TeamDeal.founding, 0);
        AddChatCallback(ChatResult.createroom);
        chatMgr.InitChat();
    }

    void EditRoom(Chat.Room room)
    {
        if (!chatMgr.IsJoinedTeam())
        {
            AddChatCallback(ChatResult.editroom);
            return;
        }
        var old = chatMgr.GetMyRoom();
        (room.id, room.country_code, room.owner_id, room.members_count) = (old.id, old.country_code, old.owner_id, old.members_count);
        (room.score, room.min_level, room.max_members, room.life_accept_count) = (old.score, old.min_level, old.max_members, old.life_accept_count);
        chat.UpdateRoom(room, changed =>
        {
            CDebug.LogFormat("CHAT: update room id={0}", changed.id);
            changed.star = old.star; // isn't sent, but shown
            SetOwnRoom(changed);
            AddChatCallback(ChatResult.editroom);
        }, error => Fail(ChatResult.editroom, "can't update room", error));
    }

    void JoinRoom(uint id)
    {
        CDebug.LogFormat("CHAT: join room id={0}", id);
        if (!chatMgr.IsChat() || chatMgr.IsJoinedTeam())
        {
            AddChatCallBackPool(ChatResult.stopchangeroom);
            AddChatCallback(ChatResult.joinroom);
            return;
        }
        chat.JoinRoom(id, room =>
        {
            CDebug.LogFormat("CHAT: join room success id={0}", room.id);
            SetOwnRoom(room);
            AddChatCallback(ChatResult.joinroom);
            chatMgr.InitChat();
            AddChatCallback(ChatResult.stopwaitchangeroom);
            analyticMgr.D2DTeamAction("Join");
        }, error =>
        {
            if (error.Contains("team is closed", StringComparison.Ordinal) && !chatMgr.IsChangeRoom())
            {
                // it was still open when the player saw it in the list
                AddChatCallback(ChatResult.joinroom);
                chatMgr.SendUserRequest(id, dataMgr.GetPlayerName());
                return;
            }
            var isDismissed = error.Contains("dismissed", StringComparison.OrdinalIgnoreCase);
            Fail(isDismissed ? ChatResult.joinroom_dis_error : ChatResult.joinroom_max_error, "join room fail", error);
            AddChatCallback(ChatResult.stopchangeroom);
            if (!isDismissed) RefreshOutdatedList(id, error);
        });
    }

    void LeaveRoom(uint nextLeader)
    {
        var room = chatMgr.GetMyRoomId();
        CDebug.LogFormat("CHAT: leave room room id={0} me_user_id={1}, nextleader={2}", room, chatMgr.GetMeAccountId(), nextLeader);
        if (room == 0) LeaveFailed("no Team");
        else if (nextLeader == 0) Leave();
        else chat.SetOwnerRoom(nextLeader, room, Leave, LeaveFailed);

        void Leave() => chat.LeaveRoom(room, () =>
        {
            CDebug.LogFormat("CHAT: leave room success room id={0} user id={1}", room, chatMgr.GetMeAccountId());
            chatMgr.OnLeaveTeam();
            chatMgr.GetRooms();
            dataMgr.SetLastMsgId(0);
            dataMgr.SetPlayerTeamId(0);
            dataMgr.SaveData(); // or after a power cut he would read that the team has dismissed him
            AddChatCallback(ChatResult.leaveroom);
            AddChatCallback(ChatResult.stopwaitchangeroom);
            analyticMgr.D2DTeamAction("Leave");
        }, LeaveFailed);

        void LeaveFailed(string error)
        {
            Fail(ChatResult.leaveroom, "leave room fail", error);
            AddChatCallback(ChatResult.stopwaitchangeroom);
        }
    }

    void SetOwnRoom(Chat.Room room)
    {
        if (chatFilter.First is { } connection) (connection.room, connection.roomstate) = (room, RoomState.init);
        dataMgr.SetPlayerTeamId(room.id);
    }

    /// <summary>Fetches the list again when it shows room in a team that the server refuses as full or gone.</summary>
    void RefreshOutdatedList(uint room, string error)
    {
        var isOutdated = error.Contains("Room contains maximum", StringComparison.OrdinalIgnoreCase) || error.Contains("Room does not found", StringComparison.OrdinalIgnoreCase);
        if (isOutdated && !chatMgr.IsRoomMaxMembers(room)) chatMgr.GetRooms();
    }

    /// <param name="result">How the request ended, for windows too.</param>
    /// <param name="also">What it means for a longer procedure.</param>
    void Fail(ChatResult result, string what, string error, params ReadOnlySpan<ChatResult> also)
    {
        CDebug.LogFormat("CHAT: {0} error [{1}]", what, error);
        AddChatCallBackPool(also);
        AddChatCallback(result, failed: true);
    }
}

/*
 * Runs the player's chat requests inside the game's entity loop. A request stays pending until Run
 * takes it, is then marked as waiting while its method does the work, and goes once a ChatResult
 * ends it. AddChatCallback writes that result twice: as a record for windows, which AgeResults
 * removes after a moment, and into callbackPool, which FollowResults empties at the start of the
 * next Run. Longer procedures such as start, refresh and change of room use results to become
 * pending again rather than to end. New work therefore begins only in a run that had no results to
 * follow.
 */
using RealtimePlugin;

namespace Korva.Utilites;

/// <summary>
/// Carries out what was asked of <see cref="ChatMgr"/>. A request ends with a <see cref="ChatResult"/>, which is shown to windows for a moment and
/// steers this system in its next run: it ends the requests of its kind, or lets a longer procedure take its next step.
/// </summary>
public sealed partial class ChatProcessing(EcsWorld world) : IEcsSystem
{
    const float ResultTime = .3f, StepTime = 10f; // seconds

    readonly EcsFilter<ChatComponent> chatFilter = world.Filter<ChatComponent>();
    readonly EcsFilter<ChatCallbackComponent> callback = world.Filter<ChatCallbackComponent>();
    /// <summary>
    /// Results this system has yet to follow. Unlike the records in callback, they have no
    /// lifetime: the next Run handles and removes them.
    /// </summary>
    readonly sPoolInfo<ChatResult> callbackPool = new();
    readonly Chat chat = new();

    /// <summary>
    /// The text is used only in the log line for a request that is dropped unsent. A new kind needs
    /// more than its field here: Run must take it, and EndedBy must name the result that ends it.
    /// </summary>
    readonly ChatRequests<InitChatComponent> starts = new(world, "start");
    readonly ChatRequests<RefreshRoomUsers> refreshes = new(world, "refresh room");
    readonly ChatRequests<ChangeRoomComponent> changes = new(world, "change room");
    readonly ChatRequests<ChatGetCurrentRoomComponent> ownRooms = new(world, "get current room");
    readonly ChatRequests<ChatSetUserName> names = new(world, "get setusername");
    readonly ChatRequests<ChatDismissUser> dismissals = new(world, "dismiss user");
    readonly ChatRequests<ChatCreateRoomComponent> foundings = new(world, "create room");
    readonly ChatRequests<ChatGetRoomsComponent> roomLists = new(world, "get rooms");
    readonly ChatRequests<ChatGetRoomComponent> rooms = new(world, "get room by id");
    readonly ChatRequests<ChatJoinRoom> joins = new(world, "wait join room");
    readonly ChatRequests<ChatLeaveRoom> leaves = new(world, "leave room");
    readonly ChatRequests<ChatUserRoom> members = new(world, "get users");
    readonly ChatRequests<ChatGetMessageComponent> pages = new(world, "get messages");
    readonly ChatRequests<ChatSendMessageComponent> messages = new(world, "send message");
    readonly ChatRequests<ChatRequestUser> knocks = new(world, "send request");
    readonly ChatRequests<ChatRequestUserAnswer> knockAnswers = new(world, "answer request");
    readonly ChatRequests<ChatSendLifeRequest> lifeRequests = new(world, "send life request");
    readonly ChatRequests<ChatLifeRequestAnswer> lifeAnswers = new(world, "send life answer");
    readonly ChatRequests<ChatGetLife> lifeLists = new(world, "get lifes");
    readonly ChatRequests<ChatConsumeLife> lifeTakings = new(world, "consume life");
    /// <summary>
    /// EndedBy names neither scores nor rewards, so EndWaits leaves those two waiting when it ends
    /// the other kinds.
    /// </summary>
    readonly ChatRequests<ChatContenstScoreComponent> scores = new(world, "send contest score");
    readonly ChatRequests<ChatContenstRewardComponent> rewards = new(world, "send contest reward");

    public void Initialize(EcsWorld world) => eventMgr.Once(EventMsgType.ChatInit, OnChatInit);

    /// <summary>
    /// The Chat is created by this system and so is released with it.
    /// </summary>
    public void Destroy() => chat.Dispose();

    public void Run()
    {
        // Comes before FollowResults, so that a result added during this call is followed in the
        // same run and not one run later.
        Chat.Deliver();
        // Either one being true ends the run here. Pending requests aren't lost, as nothing has
        // taken or dropped them yet; they are looked at again in the next run. EndLateStart isn't
        // called at all when results were followed.
        if (FollowResults() || EndLateStart()) return;

        CheckAfterSleep();
        RunReconnect();
        RunStart();
        RunRefresh();
        RunChange();
        // TakeOldest doesn't check whether an earlier request still waits, whereas TakeNewest
        // takes nothing while one does.
        if (ownRooms.TakeOldest(out _)) GetCurrentUserRoom();
        // With three names pending and none waiting, the third is sent and two are dropped. If one
        // is still waiting, all three are dropped.
        if (names.TakeNewest(out var name)) SetUserName(name.name);
        if (dismissals.TakeNewest(out var dismissal)) DismissUser(dismissal.id);
        if (foundings.TakeNewest(out var founding)) CreateOrEditRoom(founding);
        if (roomLists.TakeNewest(out var list)) GetRooms(list);
        if (rooms.TakeNewest(out var room)) GetRoom(room.id);
        // The first tap counts: of joins to rooms A, B and C pending together, A is sent and the
        // others are dropped.
        if (joins.TakeOldest(out var join)) JoinRoom(join.roomId);
        if (leaves.TakeNewest(out var leave)) LeaveRoom(leave.nextleader);
        if (members.TakeNewest(out _)) GetRoomUsers();
        if (pages.TakeNewest(out var page)) GetMessages(page);
        // Messages are content that mustn't be merged, so all are sent, in order, even while
        // earlier ones wait. TakeAll has marked them and returned an array before the first is
        // sent, so sending can't disturb the loop.
        foreach (var message in messages.TakeAll()) SendMessage(message.content);
        foreach (var knock in knocks.TakeAll()) SendUserRequest(knock);
        foreach (var answer in knockAnswers.TakeAll()) AnswerUserRequest(answer);
        foreach (var _ in lifeRequests.TakeAll()) SendLifeRequest();
        foreach (var answer in lifeAnswers.TakeAll()) SendLifeRequestAnswer(answer);
        if (lifeLists.TakeNewest(out _)) GetLifes();
        // Nothing is taken while one waits, so the request that AddChatCallback later finds in
        // Waiting is the one sent here.
        if (lifeTakings.TakeNewest(out var taking)) ConsumeLife(taking.msg_id);
        RunDeals();
        RunContests();

        // A run that returned early doesn't get here, so its time isn't added to the age of the
        // records.
        AgeResults();
        RunDisconnect();
        RunConnectCallback();
    }

    /// <summary>Once, when the player's data has come from the server.</summary>
    static void OnChatInit()
    {
        if (dataMgr.IsChatStarted()) chatMgr.InitChat();
        else CDebug.Log("CHAT: cant start chat DataMgr IsChatStarted is false");
    }

    /// <summary>Tells windows and this system how a request ended.</summary>
    void AddChatCallback(ChatResult result, bool failed = false)
    {
        var record = world.New<ChatCallbackComponent>();
        (record.result, record.failed) = (result, failed);
        // Only results about a life carry a position, copied from the first waiting request of
        // that kind; others get the default, as does a life result when none waits. It must be
        // read now, because the next Run ends that request.
        record.pos = result switch
        {
            ChatResult.requestlifeanswer or ChatResult.requestlifeanswer_error => lifeAnswers.Waiting?.pos,
            ChatResult.consumelife or ChatResult.consumelife_error or ChatResult.consumelife_isfull => lifeTakings.Waiting?.pos,
            _ => null,
        } ?? default;
        AddChatCallBackPool(result);
    }

    /// <summary>Tells only this system.</summary>
    void AddChatCallBackPool(params ReadOnlySpan<ChatResult> results)
    {
        // A result that is already queued isn't added again, so two equal reports before the next
        // Run are followed once.
        foreach (var result in results)
            if (!callbackPool.Items.Contains(result)) callbackPool.AddItem(result);
    }

    void AgeResults()
    {
        // The time is added before the comparison: with steps of 0.125 s a record reaches 0.125,
        // 0.25 and 0.375, and goes in the third run, the first above 0.3.
        foreach (var (entity, record) in callback.Backwards)
            if ((record.tmCurWait += App.Clock.Delta) > ResultTime) world.RemoveEntity(entity);
    }

    /// <returns>true when there were any: the requests that they end must be gone before anything new begins.</returns>
    bool FollowResults()
    {
        if (callbackPool.Count == 0) return false;
        // Goes from the last to the first, so that removing an item doesn't shift those still to
        // be followed.
        for (var i = callbackPool.Count - 1; i >= 0; i--)
        {
            Follow(callbackPool[i]);
            callbackPool.RemoveItem(i);
        }
        return true;
    }

    /// <summary>
    /// Does one of three things with the waiting requests of a kind: ends them, makes them pending
    /// again for their next step, or, for restartinit, hands over to RestartStart.
    /// </summary>
    void Follow(ChatResult result)
    {
        switch (result)
        {
            case ChatResult.init:
                // EndWaits spares the starts, so they are ended separately. End removes only what
                // waits; requests still pending survive and can be sent in a later run.
                starts.End();
                EndWaits();
                break;
            case ChatResult.restartinit: RestartStart(); break;
            case ChatResult.continue_init_no_room:
                // Must be set before Resume, after which the request no longer counts as waiting
                // and couldn't be found here. The same start then goes on with the default rooms.
                if (starts.Waiting is { } start) start.action = ChatAction.get_default_rooms;
                starts.Resume();
                break;
            case ChatResult.stopwaitinit: starts.Resume(); break;
            // Compare stoprefroom, which ends the refresh: this one only takes the waiting mark
            // off, so the same request can be taken up again in the next run.
            case ChatResult.stopwaitrefroom: refreshes.Resume(); break;
            case ChatResult.stopwaitchangeroom: changes.Resume(); break;
            // EndedBy gives null for results that are of interest only to others, such as
            // accepted, and then nothing happens.
            default: EndedBy(result)?.End(); break;
        }
    }

    /// <summary>The requests that a result ends. One that no result ends would wait for ever, so the build fails until each new result is listed.</summary>
    IChatRequests? EndedBy(ChatResult result) => result switch
    {
        ChatResult.stopinit => starts,
        ChatResult.stoprefroom => refreshes,
        ChatResult.stopchangeroom => changes,
        ChatResult.setname => names,
        ChatResult.currentroom => ownRooms,
        ChatResult.getrooms => roomLists,
        ChatResult.getroom => rooms,
        ChatResult.createroom or ChatResult.editroom => foundings,
        ChatResult.joinroom or ChatResult.joinroom_dis_error or ChatResult.joinroom_max_error => joins,
        ChatResult.requestuser or ChatResult.requestuser_error or ChatResult.requestuser_dis_error or ChatResult.requestuser_max_error => knocks,
        ChatResult.leaveroom => leaves,
        ChatResult.users => members,
        ChatResult.disuser => dismissals,
        ChatResult.messages => pages,
        ChatResult.useraccepted => knockAnswers,
        ChatResult.sendmessage => messages,
        ChatResult.requestlife => lifeRequests,
        ChatResult.requestlifeanswer or ChatResult.requestlifeanswer_error => lifeAnswers,
        ChatResult.getlifes => lifeLists,
        ChatResult.consumelife or ChatResult.consumelife_error or ChatResult.consumelife_isfull => lifeTakings,
        ChatResult.init or ChatResult.restartinit or ChatResult.continue_init_no_room or ChatResult.stopwaitinit or ChatResult.stopwaitrefroom
            or ChatResult.stopwaitchangeroom or ChatResult.curuser or ChatResult.disuser_me or ChatResult.accepted or ChatResult.menewowner
            or ChatResult.incoming_requestlife_answer or ChatResult.room_chaged => null,
    };

    /// <summary>A new start makes all other requests pointless, except those for a single team.</summary>
    void EndWaits()
    {
        CDebug.Log("CHAT: ClearWaitsForInit");
        // Going through the results reaches some kinds repeatedly, such as joins by three of them.
        // That does no harm, since End returns at once when nothing waits.
        foreach (var result in Enum.GetValues<ChatResult>())
            if (result is not (ChatResult.stopinit or ChatResult.getroom)) EndedBy(result)?.End();
    }
}

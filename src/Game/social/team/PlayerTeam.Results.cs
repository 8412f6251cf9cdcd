/*
 * Asks the chat manager what has ended and changes the window accordingly. CheckCallBacks handles
 * the results and clears them, CheckLockScreen covers the window while GetWait names an open
 * query, and CheckChatConnect hands over to the NoInternet window when the chat isn't there. What
 * a result leads to depends on selTab and on topGroupId, which isn't 0 while a team from the top
 * list is being dealt with.
 */
using static Korva.Utilites.Outside;

// How requests have ended, and whether the chat is still there.
public sealed partial class PlayerTeam
{
    const float ConnectCheckTime = .5f, NoticeableWait = .6f; // seconds

    // the player's own requests whose failure no other note tells
    static readonly ChatResult[] wishes =
    [
        ChatResult.createroom, ChatResult.editroom, ChatResult.leaveroom, ChatResult.disuser, ChatResult.useraccepted,
        ChatResult.sendmessage, ChatResult.requestlife, ChatResult.requestlifeanswer_error, ChatResult.consumelife_error,
    ];

    bool lockScreenEnabled;
    /// <summary>
    /// Both are readings of SinceStart, in seconds.
    /// </summary>
    double lastTimeConnectCheck, lockedSince;

    /// <summary>Handles all results of the frame in this order, then drops them.</summary>
    void CheckCallBacks()
    {
        // Read once, before the handlers below, which may change the tab. Checks of isChat go by
        // the tab at the start, those of selTab by the one that is open by then.
        var isChat = selTab == Tabs.chat;
        if (Ended(ChatResult.init) && chatMgr.IsTeamKnown) OnInitCallCallback();
        if (Ended(ChatResult.accepted) && isChat) ChatScroll.UpdateVisible();
        if (Ended(ChatResult.users) && selTab == Tabs.myteam) OnMembersChanged();
        if (Ended(ChatResult.disuser) && selTab == Tabs.myteam) InitMyTeam();
        // && binds tighter than ||: being sent away is enough by itself, while leaveroom also
        // needs the player to be without a team and topGroupId to be 0.
        if (Ended(ChatResult.disuser_me) || Ended(ChatResult.leaveroom) && !chatMgr.IsJoinedTeam() && topGroupId == 0) OnLeft();
        if (Ended(ChatResult.createroom) && chatMgr.IsJoinedTeam()) InitMyTeam();
        if (Ended(ChatResult.editroom) && chatMgr.IsJoinedTeam()) InitMyTeam();
        if (Ended(ChatResult.joinroom) && chatMgr.IsJoinedTeam()) InitMyTeam();
        // One call of OnRefused covers these results, even if several came in the same frame.
        if (Ended(ChatResult.joinroom_dis_error) || Ended(ChatResult.joinroom_max_error)
            || Ended(ChatResult.requestuser_dis_error) || Ended(ChatResult.requestuser_max_error)) OnRefused();
        if (topGroupId != 0 && chatMgr.HasFailed(ChatResult.getroom)) OnRefused(); // it has gone
        if (Ended(ChatResult.getrooms) && topGroupId == 0) FillTeams();
        // The pattern after is covers both gift tabs, so the result is required for either.
        if (Ended(ChatResult.getlifes) && selTab is Tabs.getlife or Tabs.getlifenoteam) InitLifeScroll();
        if (Ended(ChatResult.requestuser_error)) ShowNote("Team_YouCantJoinTeam", TeamAct.user_error);
        if (Ended(ChatResult.consumelife_isfull)) ShowNote("Team_HappyFull", TeamAct.life_full);
        if (chatMgr.IsChatQueryCallbackExists(ChatResult.consumelife, out var place)) OnConsumeLife(place);
        if (Ended(ChatResult.requestuser)) OnKnocked();
        if (Ended(ChatResult.sendmessage)) OnSent();
        if (Ended(ChatResult.incoming_requestlife_answer))
        {
            // On the gift tab this only sends a request; the list changes when getlifes arrives.
            if (isChat) ChatScroll.UpdateVisible();
            else if (selTab == Tabs.getlife && chatMgr.NeedLifesUpdate()) chatMgr.GetLifes();
        }
        if (chatMgr.IsChatQueryCallbackExists(ChatResult.requestlifeanswer, out place))
        {
            ShowCoins(place, dataMgr.GetConstVal(ConstType.teamCoinsLifeRequest));
            if (isChat) ChatScroll.UpdateVisible();
        }
        if (Ended(ChatResult.room_chaged)) OnRoomChanged();
        // However many of the wishes have failed, a single note is shown.
        if (chatMgr.HasFailed(wishes)) ShowNote("Team_NotDone", TeamAct.not_done);
        // Bad news isn't told while the lock screen is on.
        if (chatMgr.BadNews.Length > 0 && !lockScreenEnabled) TellBadNews();
        // Has to stay last and be reached on every path: results left in place would be handled
        // again at the next call.
        chatMgr.ClearCallbacks();
    }

    static bool Ended(ChatResult result)
    {
        if (!chatMgr.IsChatQueryCallbackExists(result)) return false;
        CDebug.LogFormat("CHAT: PlayerTeam: Callback ChatResult.{0}", result);
        return true;
    }

    /// <summary>The chat has started anew.</summary>
    void OnInitCallCallback()
    {
        // A team from the top list goes first, then the lack of a team. Only the gift tab is kept;
        // from the others a member lands in the chat.
        if (topGroupId != 0) OnPlayerTopCallback();
        else if (chatMgr.GetMyRoomId() == 0) OpenWithoutTeam();
        else if (selTab == Tabs.getlife) InitGiftTab();
        else InitMyTeamChat();
    }

    void OnLeft()
    {
        InitTeams();
        OnClearSearch();
    }

    void CheckLockScreen()
    {
        var wait = GetWait();
        var isLocked = wait.Length > 0;
        // Acts only when the lock goes on or off. If one query follows another without a gap,
        // lockedSince stays, so the waits count as one.
        if (isLocked != lockScreenEnabled)
        {
            if (isLocked) CDebug.Log("PlayerTeam: EnableLockScreen - > " + wait);
            (lockScreenEnabled, lockedSince) = (isLocked, SinceStart);
            // The cover comes at once, its Wait part only after NoticeableWait. Locked at 10.0, it
            // appears at the first check after 10.6; an answer at 10.4 means that it is never
            // seen.
            Part("LockScreen").Active = isLocked;
            Part("LockScreen/Wait").Active = false;
        }
        else if (isLocked && SinceStart - lockedSince > NoticeableWait) Part("LockScreen/Wait").Active = true;
    }

    /// <summary>What the player has to wait for now; nothing when the name is empty.</summary>
    string GetWait() =>
        chatMgr.IsInitChatWait() ? nameof(chatMgr.IsInitChatWait)
        : chatMgr.IsCurrentRoomQueryWait() ? nameof(chatMgr.IsCurrentRoomQueryWait)
        : chatMgr.IsCreateRoomQueryWait() ? nameof(chatMgr.IsCreateRoomQueryWait)
        : chatMgr.IsJoinRoomQueryWait() ? nameof(chatMgr.IsJoinRoomQueryWait)
        : chatMgr.IsLeaveRoomQueryWait() ? nameof(chatMgr.IsLeaveRoomQueryWait)
        : chatMgr.IsSetNameQueryWait() ? nameof(chatMgr.IsSetNameQueryWait)
        : chatMgr.IsGetLifeQueryWait() ? nameof(chatMgr.IsGetLifeQueryWait)
        : chatMgr.IsRefreshRoomWait() ? nameof(chatMgr.IsRefreshRoomWait)
        : selTab switch
        {
            Tabs.teams when chatMgr.IsGetRoomsQueryWait() => nameof(chatMgr.IsGetRoomsQueryWait),
            Tabs.chat when chatMgr.IsMessangesQueryWait() => nameof(chatMgr.IsMessangesQueryWait),
            Tabs.myteam when chatMgr.IsDisUserQueryWait() => nameof(chatMgr.IsDisUserQueryWait),
            Tabs.myteam when chatMgr.IsRoomUsersQueryWait() => nameof(chatMgr.IsRoomUsersQueryWait),
            _ => "",
        };

    /// <summary>Without a connection another window says so, and waits until it is back.</summary>
    void CheckChatConnect()
    {
        // Limits the check to about twice a second, however often it is called.
        if (SinceStart - lastTimeConnectCheck < ConnectCheckTime) return;
        lastTimeConnectCheck = SinceStart;
        // A known team, a start of the chat under way or a window that mustn't close each leave
        // things as they are.
        if (chatMgr.IsTeamKnown || chatMgr.IsInitChatWait() || !canClose) return;
        // The chat is ended before it is started anew, and this window closes before the other
        // takes its place.
        chatMgr.OnDissconectChat();
        chatMgr.InitChat();
        CloseWindow();
        // Only the list of teams is remembered as the tab to return to; any other is passed on as
        // none.
        wndMgr.CreateWindow<NoInternet>(WndType.window).LeadBackToTeam(selTab == Tabs.teams ? selTab : Tabs.none);
    }
}

/*
 * Works through the missing links as a small state machine. Half a second after opening,
 * CheckProblem asks GetProblem for the first thing that fails, shows it through SetState and
 * starts the repair: sign-in, then server data, then chat. OnUpdate polls only while the network
 * or the chat is awaited; the other waits end in callbacks. Once the state is ReadyContinue and
 * the window may close, OnUpdate closes it and opens the place held in openAction.
 */
using Plugins.NativePlugin;

/// <summary>
/// Opens when something needs a connection that isn't there. It names the first thing that is missing, fixes what it can, and closes once its opener
/// has all it needs; the team's window then opens by itself.
/// </summary>
public sealed class NoInternet : BaseWindow
{
    /// <summary>
    /// Decides how much has to work: playerteam needs the chat, playertop a server connection, and
    /// the others only the network and the game service. Just playerteam and playertop open a
    /// window afterwards.
    /// </summary>
    public enum OpenAction { none, playerteam, playertop, optionssocial, optionsoptions }

    /// <summary>
    /// LanNotReachable and WaitChatConnect are looked at again on each update. WaitConnect is left
    /// by a callback, and GCNoConnect or BackEndNoConnect after a failed try stay until the player
    /// acts.
    /// </summary>
    public enum StateType { none, FindProblem, LanNotReachable, GCNoConnect, WaitConnect, WaitChatConnect, BackEndNoConnect, ChatNoConnect, ReadyContinue }

    const float LookAfter = .5f; // seconds

    OpenAction openAction;
    PlayerTeam.Tabs page;
    StateType state;

    public void SetOpenAction(OpenAction act) => openAction = act;

    /// <param name="page">Where the player was in the team's window.</param>
    public void LeadBackToTeam(PlayerTeam.Tabs page) => (openAction, this.page) = (OpenAction.playerteam, page);

    public override void Init(bool fistTime)
    {
        // The opener calls SetOpenAction on the window it has created, and the delayed first look
        // reads that choice.
        if (!fistTime) return;
        state = StateType.FindProblem;
        tweenMgr.Wait(LookAfter, Node, CheckProblem);
    }

    protected override void OnUpdate()
    {
        // The chat wait is polled because InitChat is given no callback here; the network wait,
        // because the game's host may become known at any time.
        if (state is StateType.LanNotReachable or StateType.WaitChatConnect) CheckProblem();
        else if (state == StateType.ReadyContinue && canClose)
        {
            // Cleared before closing, so that a further update can't open the next window twice.
            state = StateType.none;
            CloseWindow();
            // where the player was, or wanted to go
            if (openAction == OpenAction.playerteam) wndMgr.OnTeam()?.SetSelectedTab(page);
            else if (openAction == OpenAction.playertop) wndMgr.CreateWindow<PlayerTop>(WndType.window);
        }
    }

    /// <summary>
    /// Leaves without going on to openAction, which only OnUpdate follows.
    /// </summary>
    public void ContinueAndClose() => CloseWindow();

    public void OnGCLoginClick()
    {
        CDebug.Log("OnGCLoginClick");
        SetState(StateType.WaitConnect);
        // The permission is saved before the attempt, so it stays given even if this sign-in
        // fails.
        dataMgr.SetCanGameCenterConnect(true);
        dataMgr.SaveSettings();
        gcMgr.InitGameCenter(true, false, Node, connected =>
        {
            if (connected) LoadServerData();
            else SetState(StateType.GCNoConnect);
        });
    }

    void LoadServerData()
    {
        // Drops a receiver left by an earlier try, or one answer would be handled twice. The new
        // one is in place before the load starts, so an answer that comes at once is not missed.
        eventMgr.RemoveReceiver(Node, EventMsgType.LoadServerData);
        eventMgr.AddReceiver(Node, EventMsgType.LoadServerData, (_, success) =>
        {
            eventMgr.RemoveReceiver(Node, EventMsgType.LoadServerData);
            // A missing value, or one that isn't a bool, counts as failure too.
            if (success is not true)
            {
                SetState(StateType.BackEndNoConnect);
                return;
            }
            // This state is set whatever the opener wanted. The next update asks GetProblem again,
            // and for an opener that needs no chat that already gives ReadyContinue.
            SetState(StateType.WaitChatConnect);
            chatMgr.InitChat();
        });
        dataMgr.LoadPlayerServerData();
    }

    void CheckProblem()
    {
        var problem = GetProblem();
        // Polling comes through here on each update; without this the log, the parts and the
        // repair would start again every time although nothing had changed.
        if (problem == state) return;
        CDebug.Log($"NoInternet: CheckProblem state={state} new_problem={problem}, chatWait={chatMgr.IsInitChatWait()}, ischat={chatMgr.IsChat()} open_action={openAction}");
        SetState(problem);
        if (problem == StateType.GCNoConnect) OnGCLoginClick();
        else if (problem == StateType.BackEndNoConnect)
        {
            SetState(StateType.WaitConnect);
            LoadServerData();
        }
        else if (problem == StateType.ChatNoConnect)
        {
            SetState(StateType.WaitChatConnect);
            chatMgr.InitChat();
        }
    }

    /// <summary>
    /// The order matters, as each check builds on those before it. With playertop and no earlier
    /// server connection the result is BackEndNoConnect; with optionssocial the same situation is
    /// already ReadyContinue. Only playerteam gets as far as the chat, which must both exist and
    /// have finished its start.
    /// </summary>
    StateType GetProblem()
    {
        if (ServiceHosts.Game is null) return StateType.LanNotReachable;
        if (!NativeBridge.IsConnectGameService()) return StateType.GCNoConnect;
        if (openAction == OpenAction.playertop && !BackendMgr.HadConnection) return StateType.BackEndNoConnect;
        if (openAction != OpenAction.playerteam) return StateType.ReadyContinue;
        if (chatMgr.IsInitChatWait()) return StateType.WaitChatConnect;
        return chatMgr.IsChat() && chatMgr.IsInitStateExists(ChatInitState.end_init) ? StateType.ReadyContinue : StateType.ChatNoConnect;
    }

    void SetState(StateType next)
    {
        state = next;
        var isWaiting = next is StateType.WaitConnect or StateType.WaitChatConnect;
        var (isOffline, isSignedOut) = (next == StateType.LanNotReachable, next == StateType.GCNoConnect);
        Part("NoInternet").Active = isOffline;
        Part("NoGameCenter").Active = isSignedOut;
        // Shown for whatever the other parts don't cover, such as BackEndNoConnect and
        // ChatNoConnect.
        Part("NoServer").Active = !isOffline && !isSignedOut && !isWaiting && next != StateType.ReadyContinue;
        // On ReadyContinue the waiting sign is left as it was, so it doesn't vanish while the
        // window is still waiting for canClose.
        if (next != StateType.ReadyContinue) Part("WaitConnect").Active = isWaiting;
        Part("ButtonContinue").Active = !isSignedOut;
    }
}

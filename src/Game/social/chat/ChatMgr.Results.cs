using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// How requests have ended, how far the start has come, and what the team window notes for the chat.
partial class ChatMgr
{
    readonly EcsFilter<ChatCallbackComponent> _chatcallback = world.Filter<ChatCallbackComponent>();
    readonly Dictionary<ChatInitState, double> init_dic = []; // when each stage was first reached, in real seconds since start

    bool is_chat_wnd_active, is_update_requered, getlastmsg, getallmsg;

    /// <summary>A closed team has not let the player in, and he doesn't know it yet.</summary>
    public bool WasTurnedAway { get; set; }

    /// <summary>A request of this kind has ended within the last third of a second.</summary>
    public bool IsChatQueryCallbackExists(ChatResult result) => IsChatQueryCallbackExists(result, out _);

    /// <param name="pos">Where on the screen it was asked for: known of lives that are given or taken.</param>
    public bool IsChatQueryCallbackExists(ChatResult result, out Vector2 pos)
    {
        foreach (var (_, answer) in _chatcallback.Backwards)
        {
            if (answer.result != result) continue;
            pos = answer.pos;
            return true;
        }
        pos = default;
        return false;
    }

    /// <summary>A request of one of these kinds has just come to nothing.</summary>
    public bool HasFailed(params ReadOnlySpan<ChatResult> results)
    {
        foreach (var (_, answer) in _chatcallback)
            foreach (var result in results)
                if (answer.failed && answer.result == result) return true;
        return false;
    }

    public void ClearCallbacks() => _world.RemoveAll<ChatCallbackComponent>();

    public void StartInitState()
    {
        init_dic.Clear();
        SetInitState(ChatInitState.start_init);
    }

    public void SetInitState(ChatInitState state) => init_dic.TryAdd(state, SinceStart);

    public bool IsInitStateExists(ChatInitState state) => init_dic.GetValueOrDefault(state) > .0001f;

    /// <summary>The server has answered on this connection, so whoever seems to have no team has none.</summary>
    public bool IsTeamKnown => IsChat() && IsInitStateExists(ChatInitState.get_current_room);

    /// <summary>The team window is open.</summary>
    public void SetChatWndActive(bool active) => is_chat_wnd_active = active;
    public bool IsChatWndActive() => is_chat_wnd_active;

    /// <summary>Something has happened that the window must fetch when it opens.</summary>
    public void SetUpdateRequered(bool requered) => is_update_requered = requered; // sic
    public bool IsUpdateRequered() => is_update_requered;

    public void SetLastMessagesFlag(bool last) => getlastmsg = last;
    public bool IsLastMessages() => getlastmsg;

    /// <summary>There are no older messages.</summary>
    public void SetAllMessagesFlag(bool all) => getallmsg = all;
    public bool IsAllMessages() => getallmsg;
}

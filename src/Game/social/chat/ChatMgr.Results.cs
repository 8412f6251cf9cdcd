using static Korva.Utilites.Outside;

namespace Korva.Utilites;

// How requests have ended, how far the start has come, and what the team window notes for the chat.
partial class ChatMgr
{
    readonly EcsFilter<ChatCallbackComponent> chatCallback = world.Filter<ChatCallbackComponent>();
    readonly Dictionary<ChatInitState, double> initDic = []; // when each stage was first reached, in real seconds since start

    bool isChatWndActive, isUpdateRequered, getLastMsg, getAllMsg;

    /// <summary>The template of the note which tells the player that a team has dismissed or refused him; empty when there is none to show.</summary>
    public string BadNews { get; set; } = "";

    /// <summary>A request of this kind has ended within the last third of a second.</summary>
    public bool IsChatQueryCallbackExists(ChatResult result) => IsChatQueryCallbackExists(result, out _);

    /// <param name="pos">Where on the screen it was asked for: known of lives that are given or taken.</param>
    public bool IsChatQueryCallbackExists(ChatResult result, out Vector2 pos)
    {
        foreach (var (_, answer) in chatCallback.Backwards)
        {
            if (answer.result != result) continue;
            pos = answer.pos;
            return true;
        }
        pos = default;
        return false;
    }

    /// <summary>A request of one of these kinds has just failed.</summary>
    public bool HasFailed(params ReadOnlySpan<ChatResult> results)
    {
        foreach (var (_, answer) in chatCallback)
            foreach (var result in results)
                if (answer.failed && answer.result == result) return true;
        return false;
    }

    public void ClearCallbacks() => world.RemoveAll<ChatCallbackComponent>();

    public void StartInitState()
    {
        initDic.Clear();
        SetInitState(ChatInitState.start_init);
    }

    public void SetInitState(ChatInitState state) => initDic.TryAdd(state, SinceStart);

    public bool IsInitStateExists(ChatInitState state) => initDic.GetValueOrDefault(state) > .0001f;

    /// <summary>The server has said on this connection which team the player has, if any.</summary>
    public bool IsTeamKnown => IsChat() && IsInitStateExists(ChatInitState.get_current_room);

    /// <summary>The team window is open.</summary>
    public void SetChatWndActive(bool active) => isChatWndActive = active;
    public bool IsChatWndActive() => isChatWndActive;

    /// <summary>Something has happened that the window must fetch when it opens.</summary>
    public void SetUpdateRequered(bool requered) => isUpdateRequered = requered; // sic
    public bool IsUpdateRequered() => isUpdateRequered;

    public void SetLastMessagesFlag(bool last) => getLastMsg = last;
    public bool IsLastMessages() => getLastMsg;

    /// <summary>There are no older messages.</summary>
    public void SetAllMessagesFlag(bool all) => getAllMsg = all;
    public bool IsAllMessages() => getAllMsg;
}

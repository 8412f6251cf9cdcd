/*
 * Answers questions about the running game by asking its managers anew at each call; it keeps no
 * state of the game itself. Level, Find and part of IsStill go through LevelEyes, the rest comes
 * from the managers and the window filter.
 */
namespace Mirelune.Drive;

/// <summary>The running game, as its managers know it.</summary>
public sealed class GameView : IGameView
{
    static readonly PlayerItemType[] kinds = [.. Enum.GetValues<PlayerItemType>().Where(static kind => kind != PlayerItemType.none)];

    readonly EcsFilter<WndComponent> windows = WorldMgr.GetWorld().Filter<WndComponent>();
    readonly LevelEyes eyes = new();

    /// <summary>
    /// The order matters: a deal is named before the match is looked at, and "map" is what remains
    /// once no match runs, a window exists and nothing is loading.
    /// </summary>
    public string Screen =>
        matchMgr.IsGameShowInProgress() ? "deal"
        : matchMgr.IsGame() ? matchMgr.GetExitGame() is null ? "level" : "result"
        : windows.IsEmpty || wndMgr.GetSessionComponent().waitLoadingLoc || wndMgr.IsWndActive<Loading>() ? "start"
        : "map";

    public bool IsStill => !wndMgr.IsAnyActWndExists() && !IsAnythingMoving() && !eyes.IsMoving();

    public LevelView? Level => eyes.See();

    public Vector2? Find(string target, out string refusal) => eyes.Find(target, out refusal);

    public IReadOnlyList<WindowView> Windows
    {
        get
        {
            List<WindowView> list = [];
            // A window is ready only when it is fully shown and its object exists and takes input;
            // one still without a type gets an empty name.
            foreach (var (_, window) in windows)
                list.Add(new(window.stype?.Name ?? "", window.wndtype.ToString(), window.acttype.ToString(),
                    window is { acttype: WndActType.show, obj.Interactive: InteractiveState.start }));
            return list;
        }
    }

    public IReadOnlyList<WaitView> Waits => waitMgr.List();

    /// <summary>
    /// Null, not an empty list, until the data is ready.
    /// </summary>
    public IReadOnlyDictionary<string, int>? Items => !dataMgr.IsDataReady() ? null : kinds.ToDictionary(static kind => kind.ToString(), dataMgr.GetPlayerItemCount);

    // What goes on for ever, a glow or a bobbing arrow, is not waited for.
    bool IsAnythingMoving()
    {
        // A tween counts while it is neither killed nor paused; a negative loopCount marks an
        // endless one.
        foreach (var kind in tweenMgr.Kinds)
            for (var i = 0; i < kind.Count; i++)
                if (kind.At(i) is { kill: false, paused: false, loopCount: >= 0 }) return true;
        return false;
    }
}

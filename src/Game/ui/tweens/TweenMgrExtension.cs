/*
 * Fills in the fields of a tween or sequence after TweenMgr has made it. The tween methods are
 * mostly generic, so a chain keeps the exact type and can still end in a call such as SetLocal.
 * Nearly all only store values that later steps read; SetLocal also moves the element at once. For
 * sequences, AddTween and JoinTween pick a level and Take enters it, so a tween's loop count
 * should be set before it is added.
 */
namespace Korva.Utilites;

/// <summary>Settings for a tween that was just made; each call returns the tween.</summary>
public static class TweenMgrExtension
{
    public static T SetEase<T>(this T tween, Easing.Ease ease) where T : TweenBaseComponent
    {
        tween.ease = ease;
        return tween;
    }

    public static T SetDelay<T>(this T tween, float tmDelay) where T : TweenBaseComponent
    {
        // Counted again before each play, since the end of a loop sets the delay clock back to 0.
        tween.tmDelay = tmDelay;
        return tween;
    }

    /// <param name="count">Plays in all; negative = without end.</param>
    public static T SetLoop<T>(this T tween, LoopType loop, int count) where T : TweenBaseComponent
    {
        (tween.loopType, tween.loopCount) = (loop, count);
        // Counts of 0 and 1 both play once. With PingPong, 2 goes there and back.
        return tween;
    }

    public static T Pause<T>(this T tween) where T : TweenBaseComponent
    {
        // Stops the delay clock as well as the move; Resume goes on from the same point.
        tween.paused = true;
        return tween;
    }

    public static T Resume<T>(this T tween) where T : TweenBaseComponent
    {
        tween.paused = false;
        return tween;
    }

    /// <param name="goCallback">The action runs only while this owner exists; none = always.</param>
    public static T OnComplete<T>(this T tween, object? goCallback, Action? action) where T : TweenBaseComponent
    {
        // No action leaves an earlier callback in place rather than clearing it.
        if (action is null) return tween;
        (tween.callback, tween.gocallback) = (action, goCallback);
        (tween.calloncomplete, tween.checkgooncomplete) = (true, goCallback is not null);
        return tween;
    }

    /// <summary>
    /// Shares gocallback with OnComplete, and the later call replaces the owner for both, so give
    /// both the same one.
    /// </summary>
    public static TweenColorComponent OnUpdate(this TweenColorComponent tween, object? goCallback, Action<Color>? action)
    {
        if (action is null) return tween;
        (tween.updatecallback, tween.gocallback) = (action, goCallback);
        (tween.callonupdate, tween.checkgoonupdate) = (true, goCallback is not null);
        return tween;
    }

    public static TweenMoveComponent SetLocal(this TweenMoveComponent tween, bool local)
    {
        tween.isLocal = local;
        // With the target gone only the flag is stored; otherwise the node jumps to frompos in the
        // chosen space.
        if (!tween.target.Exists()) return tween;
        if (local) tween.target.LocalPosition = tween.frompos;
        else tween.target.Position = tween.frompos;
        return tween;
    }

    public static TweenScaleComponent SetLocal(this TweenScaleComponent tween, bool local)
    {
        tween.isLocal = local;
        if (tween.target.Exists()) tween.target.LocalScale = tween.frompos;
        return tween;
    }

    /// <summary>Starts the tween in the middle, where its circle stands already.</summary>
    public static TweenCircleComponent SetCurrentVal(this TweenCircleComponent tween, int cur)
    {
        // Takes effect only if cur lies from from up to to, both included.
        if (cur < tween.from || cur > tween.to) return tween;
        // From 20 to 100, cur = 40 gives 20 / 80 = .25, so a tween of 2 seconds starts at .5. This
        // is a share of time and meets cur exactly only on the Linear curve. Equal ends would
        // divide by zero.
        var share = tween.from == tween.to ? 0f : (float)(cur - tween.from) / (tween.to - tween.from);
        // Shortens the first play only, as a loop starts again from 0.
        tween.tmMoveCur = share * tween.tmMove;
        return tween;
    }

    /// <summary>Puts a tween after all others of the sequence.</summary>
    public static TweenSeqComponent AddTween(this TweenSeqComponent seq, TweenBaseComponent tween) =>
        Take(seq, tween, seq.levelsCount + 1);

    /// <summary>Lets a tween run together with the last one of the sequence.</summary>
    public static TweenSeqComponent JoinTween(this TweenSeqComponent seq, TweenBaseComponent tween) =>
        Take(seq, tween, Math.Max(seq.levelsCount, 1));

    public static TweenSeqComponent OnComplete(this TweenSeqComponent seq, object? goCallback, Action? action)
    {
        if (action is null) return seq;
        (seq.callback, seq.gocallback) = (action, goCallback);
        (seq.calloncomplete, seq.checkgooncomplete) = (true, goCallback is not null);
        return seq;
    }

    public static TweenSeqComponent SetLoop(this TweenSeqComponent seq, LoopType loop, int count)
    {
        (seq.loopType, seq.loopCount) = (loop, count);
        return seq;
    }

    /// <summary>
    /// Levels start at 1. Adding A, adding B and joining C gives levels 1, 2 and 2; joining to an
    /// empty sequence also gives 1.
    /// </summary>
    static TweenSeqComponent Take(TweenSeqComponent seq, TweenBaseComponent tween, int level)
    {
        // An endless tween would never let its level finish. It is refused but keeps running on
        // its own, and the sequence stays unchanged.
        if (tween.loopCount < 0)
        {
            App.Log.Error($"can't add infinitie tween to sequence id={seq.id}"); // sic
            return seq;
        }
        (tween.seq, tween.seqlevel, seq.levelsCount) = (seq, level, level);
        return seq;
    }
}

/*
 * Moves the tweens, alone or in a sequence, and retires both through their kill flag. Each frame
 * the tweens step first and the sequences after them, so a sequence judges its members by where
 * they stand in this frame. A finished lone tween is only marked here; its removal hooks run at
 * its next step. A finished member stays, so that a looping sequence can restart it.
 */
namespace Korva.Utilites;

/// <summary>
/// Steps all tweens once a frame: kind by kind, the newest first. A tween that a callback starts moves in the same frame when its kind
/// comes later.
/// </summary>
public sealed class TweenProcessing(EcsWorld world) : IEcsSystem
{
    readonly EcsWorld world = world;

    public void Run()
    {
        var delta = App.Clock.Delta;
        foreach (var kind in tweenMgr.Kinds)
            // callbacks may add records at the end; removals show after this system's run
            for (var i = kind.Count - 1; i >= 0; i--)
                if (i < kind.Count) Step(kind.At(i), kind.EntityAt(i), delta);

        foreach (var (entity, seq) in tweenMgr.Sequences.Backwards) Step(seq, entity);
    }

    void Step(TweenBaseComponent tween, int entity, float delta)
    {
        if (tween.kill)
        {
            tween.BeforeRemove();
            tween.OnRemoveComp();
            world.RemoveEntity(entity);
            return;
        }

        if (tween.seq is not { } seq)
        {
            tween.OnMove(delta);
            if (tween.IsComplete()) tween.kill = true;
            return;
        }

        seq.curLevel = tween.seqlevel;
        if (seq.kill) (tween.seq, tween.kill) = (null, true);
        else if (!tween.IsComplete() && MayRun(tween, seq)) tween.OnMove(delta); // a finished member waits for its sequence
    }

    void Step(TweenSeqComponent seq, int entity)
    {
        if (seq.kill)
        {
            // Catches the members that had their step before the sequence was killed. Such a
            // sequence ends without OnComplete.
            foreach (var member in Members(seq)) (member.seq, member.kill) = (null, true);
            (seq.callback, seq.gocallback) = (null, null);
            world.RemoveEntity(entity);
            return;
        }

        // An empty sequence passes too, so it ends or loops at once.
        if (Members(seq).Any(static m => !m.IsComplete())) return;
        if (seq.IsLoop())
        {
            seq.OnEndLoop();
            foreach (var member in Members(seq)) Restart(member, seq);
            return;
        }
        foreach (var member in Members(seq)) (member.seq, member.kill) = (null, true);
        seq.OnComplete();
        seq.kill = true;
    }

    static void Restart(TweenBaseComponent member, TweenSeqComponent seq)
    {
        member.OnSeqRestart();
        if (seq.loopType != LoopType.PingPong) return;
        // Mirrors the order for the way back: of three levels, 1 becomes 3, 2 stays and 3 becomes
        // 1.
        member.seqlevel = seq.levelsCount - member.seqlevel + 1;
        if (member.loopType == LoopType.PingPong) member.ChangeEndPoints();
    }

    /// <summary>
    /// A level waits for the one right below it, which has itself waited for the one before. If no
    /// member has that level, nothing holds it back: with only levels 1 and 3, both run together.
    /// </summary>
    bool MayRun(TweenBaseComponent tween, TweenSeqComponent seq) =>
        tween.seqlevel <= 1 || Members(seq).All(m => m.seqlevel != tween.seqlevel - 1 || m.IsComplete());

    List<TweenBaseComponent> Members(TweenSeqComponent seq)
    {
        List<TweenBaseComponent> members = [];
        foreach (var kind in tweenMgr.Kinds)
            for (var i = 0; i < kind.Count; i++)
                if (kind.At(i) is var tween && tween.seq == seq) members.Add(tween);
        return members;
    }
}

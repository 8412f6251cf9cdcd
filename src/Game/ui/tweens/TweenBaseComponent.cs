namespace Korva.Utilites;

public enum LoopType { PingPong, Restart }

/// <summary>
/// One running change of one value: a delay, then a move along a curve, maybe several times. <see cref="TweenMgr"/> makes the
/// records, <see cref="TweenProcessing"/> steps them.
/// </summary>
public abstract class TweenBaseComponent
{
    public uint id;
    public TweenSeqComponent? seq;
    public int seqlevel;
    public Easing.Ease ease;
    public float tmMove, tmMoveCur, tmDelay, tmDelayCur;
    public Action? callback, updatecallback;
    public object? gocallback;
    public bool checkgooncomplete, checkgoonupdate, calloncomplete, callonupdate;
    public LoopType loopType;
    public int loopCount, loopCur;
    public bool paused, kill;

    public virtual bool IsComplete() => !IsDelay() && !IsLoop() && tmMoveCur > tmMove;

    public virtual bool IsDelay() => tmDelay > tmDelayCur;

    /// <summary>Whether another play follows this one; a negative count never ends.</summary>
    public virtual bool IsLoop() => loopCount < 0 || loopCur < loopCount - 1;

    public virtual void OnEndLoop()
    {
        tmMoveCur = tmDelayCur = 0f;
        if (loopCur < loopCount) loopCur++;
        if (loopType == LoopType.PingPong) ChangeEndPoints();
    }

    public virtual void OnComplete()
    {
        if (!calloncomplete) return;
        calloncomplete = false;
        if (!checkgooncomplete || Existence.IsThere(gocallback)) callback?.Invoke();
    }

    public virtual void OnMove(float deltaTime)
    {
        if (paused) return;
        tmDelayCur += deltaTime;
        if (IsDelay()) return;

        tmMoveCur += deltaTime;
        if (tmMoveCur < tmMove)
        {
            MoveValue(deltaTime);
            return;
        }
        SetEndValue();
        if (IsLoop()) OnEndLoop();
        else OnComplete();
    }

    public virtual void MoveValue(float deltaTime) { }

    public virtual void BeforeRemove() => seq = null;

    /// <summary>True when the target is gone.</summary>
    public virtual bool IsRemoved() => false;

    public virtual void OnSeqRestart()
    {
        loopCur = 0;
        tmMoveCur = tmDelayCur = 0f;
    }

    public virtual void ChangeEndPoints() { }

    public virtual void OnRemoveComp()
    {
        seq = null;
        callback = updatecallback = null;
        gocallback = null;
    }

    public virtual void SetEndValue() { }

    /// <summary>Where the curve stands now; below 1 until the end value is set.</summary>
    protected float Eased => Easing.EaseTween(ease, tmMoveCur / tmMove);

    /// <summary>Back to a new record; only the id stays.</summary>
    internal void Reset()
    {
        OnRemoveComp();
        (seqlevel, ease, loopType, loopCount, loopCur) = (0, default, default, 0, 0);
        tmMove = tmMoveCur = tmDelay = tmDelayCur = 0f;
        checkgooncomplete = checkgoonupdate = calloncomplete = callonupdate = paused = kill = false;
    }
}

public sealed class TweenWaitComponent : TweenBaseComponent;

/// <summary>Tweens that run one after another (levels) or together (within a level).</summary>
public sealed class TweenSeqComponent
{
    public uint id;
    public int levelsCount, curLevel;
    public Action? callback;
    public object? gocallback;
    public bool checkgooncomplete, calloncomplete;
    public LoopType loopType;
    public int loopCount, loopCur;
    public bool paused, kill;

    public bool IsLoop() => loopCount < 0 || loopCur < loopCount - 1;

    public void OnEndLoop()
    {
        curLevel = 0;
        if (loopCur < loopCount) loopCur++;
    }

    public void OnComplete()
    {
        if (!calloncomplete) return;
        if (!checkgooncomplete || Existence.IsThere(gocallback)) callback?.Invoke();
        calloncomplete = false;
    }
}

using System.Collections;

namespace Mirelune.Stage;

/// <summary>Something a routine can wait for.</summary>
public interface IAwaited
{
    /// <summary>Asked once a frame until it is true, so that a wait may count its own time.</summary>
    bool Done { get; }
}

/// <summary>Waits this many scaled seconds when a routine yields it.</summary>
public sealed class Seconds(float time) : IAwaited
{
    readonly double end = App.Clock.Time + time;

    public bool Done => App.Clock.Time >= end;
}

/// <summary>
/// Work that spans frames, written as one method: <c>yield return null</c> waits a frame, <c>yield return new Seconds(2)</c> or
/// any <see cref="IAwaited"/> waits for it. A routine ends with its owner.
/// </summary>
public sealed class Routines
{
    readonly List<Routine> running = [];

    /// <param name="owner">A node or behaviour; when it is destroyed the routine stops.</param>
    public Routine Start(object owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        running.Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>Calls in the next frame, for answers that are promised for later.</summary>
    public void InNextFrame(object owner, Action call)
    {
        Start(owner, Steps());

        IEnumerator Steps()
        {
            yield return null;
            call();
        }
    }

    internal void Step()
    {
        // routines that a step starts have made their first step already
        var count = running.Count;
        for (var i = 0; i < count; i++) running[i].Step();
        running.RemoveAll(static r => r.Done);
    }
}

public sealed class Routine(object owner, IEnumerator steps) : IAwaited
{
    IAwaited? wait;

    public bool Done { get; private set; }

    public void Stop() => Done = true;

    internal void Step()
    {
        if (Done) return;
        if (!Existence.IsThere(owner)) { Done = true; return; }
        if (wait is { Done: false }) return;
        wait = null;
        try
        {
            if (!steps.MoveNext()) Done = true;
            else wait = steps.Current as IAwaited;
        }
        catch (Exception e)
        {
            Done = true;
            App.Log.Exception(e, owner.GetType().Name);
        }
    }
}

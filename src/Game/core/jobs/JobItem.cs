namespace Korva.Utilites.ThreadJob;

/// <summary>
/// A piece of slow work with its own inputs and outputs. The inputs are set before it is added to a <see cref="JobQueue"/>;
/// the outputs are read once it is done. A worker touches nothing else.
/// </summary>
public abstract class JobItem
{
    // volatile ints would allow a store to pass a later load; the handshake with the worker needs full order
    int abort, started, dataReady;

    int isOut; // handed to a worker that hasn't finished yet
    long frame; // of that moment

    public bool IsAborted => Interlocked.CompareExchange(ref abort, 0, 0) != 0;
    public bool IsStarted => Interlocked.CompareExchange(ref started, 0, 0) != 0;
    public bool IsDataReady => Interlocked.CompareExchange(ref dataReady, 0, 0) != 0;

    /// <summary>No worker has been given it yet, so the main thread may still change its inputs.</summary>
    public bool IsWaiting => Volatile.Read(ref isOut) == 0 && !IsStarted; // in this order: a worker could do all of it in between

    /// <summary>Runs on a worker thread.</summary>
    public abstract void DoWork();

    /// <summary>Runs on the main thread when the job enters the queue.</summary>
    public virtual void Init() { }

    /// <summary>Runs on the main thread, in the update that finds the job done. Keep it short.</summary>
    public virtual void OnFinished() { }

    /// <summary>Does the work at once, on the calling thread.</summary>
    public void Execute()
    {
        Interlocked.Exchange(ref started, 1);
        DoWork();
        Interlocked.Exchange(ref dataReady, 1);
    }

    /// <summary>A waiting job is dropped, and a running one ends without reporting back.</summary>
    public void AbortJob()
    {
        Interlocked.Exchange(ref abort, 1);
        ComeBack();
    }

    public void ResetJobState()
    {
        Interlocked.Exchange(ref abort, 0);
        Interlocked.Exchange(ref started, 0);
        Interlocked.Exchange(ref dataReady, 0);
    }

    /// <summary>The job counts as under way from here on, not from the worker's first step: a headless run is faster than threads wake up.</summary>
    internal void GoOut()
    {
        frame = App.Clock.Frame;
        if (Interlocked.Exchange(ref isOut, 1) == 0) App.Errands.Begin();
    }

    internal void ComeBack()
    {
        if (Interlocked.Exchange(ref isOut, 0) == 1) App.Errands.End();
    }

    internal bool IsEarly => App.Errands.IsEarly(frame);

    internal void MarkDone() => Interlocked.Exchange(ref dataReady, 1);
}

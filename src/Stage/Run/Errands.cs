namespace Mirelune.Stage;

/// <summary>
/// Work that other threads or machines are doing for the game: jobs, requests. A run without a window waits for it, as it would
/// otherwise be many frames ahead of the answer.
/// </summary>
public sealed class Errands
{
    int count;

    public bool AreOut => Volatile.Read(ref count) > 0;

    /// <summary>
    /// Set for runs without a window: they wait for all errands between two frames, and see none as done in the frame that began it.
    /// </summary>
    public bool AreSteady { get; set; }

    /// <summary>Whether what was begun in this frame must not be over yet, so that it ends in the same frame on any machine.</summary>
    public bool IsEarly(long frame) => AreSteady && frame == App.Clock.Frame;

    public void Begin() => Interlocked.Increment(ref count);

    /// <summary>Counts the work until it is over: it reads as completed by then.</summary>
    public void Count(Task work)
    {
        Begin();
        work.ContinueWith(static (_, errands) => ((Errands?)errands)?.End(), this, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    public void End() => Interlocked.Decrement(ref count);
}

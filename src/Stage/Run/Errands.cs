namespace Mirelune.Stage;

/// <summary>
/// Work that other threads or machines are doing for the game: jobs, requests. A run without a window waits for it, as it would
/// otherwise be many frames ahead of the answer.
/// </summary>
public sealed class Errands
{
    int count;

    public bool AreOut => Volatile.Read(ref count) > 0;

    public void Begin() => Interlocked.Increment(ref count);

    public void End() => Interlocked.Decrement(ref count);
}

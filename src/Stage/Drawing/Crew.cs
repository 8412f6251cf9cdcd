namespace Mirelune.Stage;

/// <summary>Work that falls into numbered parts which don't depend on each other.</summary>
interface IShared
{
    void Do(int part);
}

/// <summary>
/// Threads that share the work of one picture. The library's own parallel loops allocate on each call, and these run several
/// times in each frame.
/// </summary>
static class Crew
{
    static readonly int hands = Math.Clamp(Environment.ProcessorCount, 1, 8) - 1;
    static readonly Lock gate = new();
    static readonly SemaphoreSlim begin = new(0);
    static IShared? work;
    static int count, next, inside;
    static bool open, hired;

    /// <param name="helpers">How many other threads are worth waking, at most.</param>
    public static void Run(IShared shared, int parts, int helpers)
    {
        // Only tests draw two pictures at once: the second one is then drawn by its own thread alone.
        if (parts < 2 || hands == 0 || !gate.TryEnter())
        {
            for (var i = 0; i < parts; i++) shared.Do(i);
            return;
        }
        try
        {
            Hire();
            (work, count, next) = (shared, parts, 0);
            Interlocked.Exchange(ref open, true);
            // a thread that still has to wake up for the last picture helps with this one
            if (Math.Min(Math.Min(hands, helpers), parts - 1) - begin.CurrentCount is > 0 and var missing) begin.Release(missing);
            Take();
            // Threads that wake up late, as on a busy machine, find nothing to do, and nothing waits for them.
            Interlocked.Exchange(ref open, false);
            for (var spin = new SpinWait(); Volatile.Read(ref inside) > 0;) spin.SpinOnce(sleep1Threshold: -1);
            work = null;
        }
        finally { gate.Exit(); }
    }

    static void Take()
    {
        for (int i; (i = Interlocked.Increment(ref next) - 1) < count;) work?.Do(i);
    }

    static void Hire()
    {
        if (hired) return;
        hired = true;
        for (var i = 0; i < hands; i++)
            new Thread(static () =>
            {
                while (true)
                {
                    begin.Wait();
                    Interlocked.Increment(ref inside);
                    if (Volatile.Read(ref open)) Take();
                    Interlocked.Decrement(ref inside);
                }
            }) { IsBackground = true, Name = "Drawing" }.Start();
    }
}

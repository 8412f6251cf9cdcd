namespace Mirelune.Services;

/// <summary>Allows a number of requests in a row, and then one per interval. Quicker ones aren't refused, they wait.</summary>
sealed class Pace(int inARow, TimeSpan interval)
{
    readonly Lock one = new();
    TimeSpan free;

    static TimeSpan Now => TimeSpan.FromMilliseconds(Environment.TickCount64);

    /// <summary>Whether no earlier request counts any more.</summary>
    public bool IsAtRest
    {
        get { lock (one) return free <= Now; }
    }

    /// <returns>How long the next one has to wait.</returns>
    public TimeSpan Next()
    {
        lock (one)
        {
            var now = Now;
            free = (free > now ? free : now) + interval;
            var wait = free - now - inARow * interval;
            return wait > TimeSpan.Zero ? wait : TimeSpan.Zero;
        }
    }
}

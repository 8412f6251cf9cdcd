namespace Mirelune.Services;

/// <summary>So many things in a row, and then one in each interval. Who is quicker isn't refused, he waits.</summary>
sealed class Pace(int inARow, TimeSpan interval)
{
    readonly Lock one = new();
    TimeSpan free;

    /// <returns>How long the next one has to wait.</returns>
    public TimeSpan Next()
    {
        lock (one)
        {
            var now = TimeSpan.FromMilliseconds(Environment.TickCount64);
            free = (free > now ? free : now) + interval;
            var wait = free - now - inARow * interval;
            return wait > TimeSpan.Zero ? wait : TimeSpan.Zero;
        }
    }
}

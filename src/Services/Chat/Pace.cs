namespace Mirelune.Services;

/// <summary>So many things in a row, and then one in each interval. Who is quicker isn't refused, he waits.</summary>
sealed class Pace(int inARow, TimeSpan interval)
{
    TimeSpan free;

    /// <returns>How long the next one has to wait.</returns>
    public TimeSpan Next()
    {
        var now = TimeSpan.FromMilliseconds(Environment.TickCount64);
        free = (free > now ? free : now) + interval;
        var wait = free - now - inARow * interval;
        return wait > TimeSpan.Zero ? wait : TimeSpan.Zero;
    }
}

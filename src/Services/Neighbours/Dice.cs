namespace Mirelune.Services;

/// <summary>Random numbers that depend only on the numbers given, on every machine and in every run.</summary>
struct Dice
{
    ulong state;

    public Dice(params ReadOnlySpan<long> numbers)
    {
        foreach (var number in numbers)
        {
            state ^= (ulong)number;
            state = Roll();
        }
    }

    /// <summary>From the first number to the last, both included.</summary>
    public long Between(long first, long last) => first + (long)(Roll() % (ulong)(last - first + 1));

    public T Pick<T>(IReadOnlyList<T> from) => from[(int)Between(0, from.Count - 1)];

    ulong Roll() // SplitMix64
    {
        state += 0x9E3779B97F4A7C15;
        var z = (state ^ (state >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}

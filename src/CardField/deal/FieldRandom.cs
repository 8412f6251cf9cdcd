/// <summary>The dice of one card field (xorshift, 128 bits of state): the same seed and the same taps give the same game.</summary>
public sealed class FieldRandom
{
    const uint Low31 = 0x7FFFFFFF;

    uint x, y, z, w;

    public FieldRandom(uint seed) => Seed(seed);

    public void Seed(uint seed)
    {
        // the seed is spread over all words, so that neighbouring seeds don't start alike
        x = Spread(ref seed);
        y = Spread(ref seed);
        z = Spread(ref seed);
        w = Spread(ref seed) | 1; // a state of zeros would never leave zero
    }

    /// <summary>A whole number from lo up to hi, hi left out; lo when there is nothing between them.</summary>
    public int Range(int lo, int hi) => lo >= hi ? lo : lo + (int)((long)(hi - lo) * (Next() & Low31) >> 31);

    public int Range(int count) => Range(0, count);

    /// <summary>A number between lo and hi, both included.</summary>
    public float Range(float lo, float hi) => (float)(lo + (double)(hi - lo) * (Next() & Low31) / Low31);

    uint Next()
    {
        var t = x ^ (x << 11);
        (x, y, z) = (y, z, w);
        return w = w ^ (w >> 19) ^ t ^ (t >> 8);
    }

    static uint Spread(ref uint seed)
    {
        seed += 0x9E3779B9;
        var v = seed;
        v = (v ^ (v >> 16)) * 0x85EBCA6B;
        v = (v ^ (v >> 13)) * 0xC2B2AE35;
        return v ^ (v >> 16);
    }
}

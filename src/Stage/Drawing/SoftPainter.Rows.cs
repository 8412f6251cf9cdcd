namespace Mirelune.Stage;

sealed unsafe partial class SoftPainter
{
    // Four channels of a pixel in one number, 16 bits each: blue, green, red, alpha. Half rounds a division by 256.
    const ulong Channels = 0x00ff00ff00ff00ff, Half = 0x0080008000800080, Carry = 0x0100010001000100;

    struct Note
    {
        public Bitmap Source;
        public int Left, Top, Right, Bottom;
        public Vector3 S, T, U, V;      // value = x * X + y * Y + Z
        public ulong Tint;              // 0 to 256 for each channel
        public bool Half, Even, Plain;
    }

    void IShared.Do(int band)
    {
        var (first, end) = (band * BandRows, Math.Min(band * BandRows + BandRows, on.Height));
        for (var i = 0; i < count; i++)
        {
            ref var n = ref notes[i];
            var (y, last) = (Math.Max(first, n.Top), Math.Min(end, n.Bottom));
            for (; y < last; y++) Row(n, y);
        }
    }

    void Row(in Note n, int y)
    {
        var yc = y + .5f;
        float s = n.S.Y * yc + n.S.Z, t = n.T.Y * yc + n.T.Z, lo = n.Left + .5f, hi = n.Right + .5f;
        Cut(s, n.S.X, ref lo, ref hi);
        Cut(t, n.T.X, ref lo, ref hi);
        if (n.Half) Cut(s + t, n.S.X + n.T.X, ref lo, ref hi);
        int x = Math.Max(n.Left, (int)MathF.Ceiling(lo - .5f)), end = Math.Min(n.Right, (int)MathF.Ceiling(hi - .5f));
        if (x >= end) return;

        var source = n.Source;
        int stride = source.Stride, maxU = (source.Width << 16) - 1, maxV = (source.Height << 16) - 1;
        var xc = x + .5f;
        int u = (int)((n.U.X * xc + n.U.Y * yc + n.U.Z) * 65536f), du = (int)MathF.Round(n.U.X * 65536f);
        int v = (int)((n.V.X * xc + n.V.Y * yc + n.V.Z) * 65536f), dv = (int)MathF.Round(n.V.X * 65536f);
        var pixels = source.Pixels;
        var (tint, plain, even) = (n.Tint, n.Plain, n.Even);
        for (var d = on.Pixels + (long)y * on.Stride; x < end; x++, u += du, v += dv)
        {
            int uu = Math.Clamp(u, -65536, maxU), vv = Math.Clamp(v, -65536, maxV);
            var upper = pixels + (long)(vv >> 16) * stride + (uu >> 16);
            var lower = upper + stride;
            if ((upper[0] | upper[1] | lower[0] | lower[1]) == 0) continue;
            uint fx = (uint)(uu >> 8) & 255, fy = (uint)(vv >> 8) & 255, both = fx * fy >> 8;
            var c = (Spread(upper[0]) * (256 - fx - fy + both) + Spread(upper[1]) * (fx - both)
                + Spread(lower[0]) * (fy - both) + Spread(lower[1]) * both + Half >> 8) & Channels;
            if (!plain) c = even ? (c * (tint >> 48) + Half >> 8) & Channels : Tinted(c, tint);
            d[x] = Over(c, d[x]);
        }
    }

    // The part of a row where k0 + k * x lies in 0 to 1.
    static void Cut(float k0, float k, ref float lo, ref float hi)
    {
        if (MathF.Abs(k) < 1e-9f)
        {
            if (k0 is < 0f or >= 1f) hi = lo - 1f;
            return;
        }
        float a = -k0 / k, b = (1f - k0) / k;
        lo = MathF.Max(lo, MathF.Min(a, b));
        hi = MathF.Min(hi, MathF.Max(a, b));
    }

    static ulong Spread(uint pixel) => (pixel | (ulong)pixel << 24) & Channels;

    static ulong Tinted(ulong c, ulong tint) =>
        (c & 0xffff) * (tint & 0xffff) + 128 >> 8
        | ((c >> 16 & 0xffff) * (tint >> 16 & 0xffff) + 128 >> 8) << 16
        | ((c >> 32 & 0xffff) * (tint >> 32 & 0xffff) + 128 >> 8) << 32
        | ((c >> 48) * (tint >> 48) + 128 >> 8) << 48;

    static uint Over(ulong s, uint below)
    {
        var a = (uint)(s >> 48);
        if (a == 255) return (uint)(s | s >> 24);
        s += (Spread(below) * (256 - a) + Half >> 8) & Channels;
        var past = s & Carry;   // channels that went past 255, which added light does
        s = (s | (past - (past >> 8))) & Channels;
        return (uint)(s | s >> 24);
    }
}

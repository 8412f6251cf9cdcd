using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Mirelune.Stage;

sealed unsafe partial class SoftPainter
{
    // Optimised at the first call: otherwise the first second or two of a run would be drawn by slow code.
    const MethodImplOptions Hot = MethodImplOptions.AggressiveOptimization;

    // Two pixels at a time: four channels of 16 bits for each, blue first. Half rounds a division by 256.
    static Vector128<ushort> Half => Vector128.Create((ushort)128);

    struct Note
    {
        public Bitmap Source;
        public PixelArea Area;
        public Vector3 S, T, U, V;      // value = x * X + y * Y + Z
        public ulong Tint;              // 0 to 256 for each channel
        public ulong Name;              // a hash of everything that its pixels depend on
        public bool Half, Plain, Flat;  // Flat: one colour throughout
    }

    /// <summary>The notes that lie in a tile below what changes there.</summary>
    /// <param name="Count">Up to which note.</param>
    /// <param name="Name">Stands for their pixels; 0 when there are none.</param>
    readonly record struct Below(int Count, ulong Name);

    [MethodImpl(Hot)]
    public void Do(int part)
    {
        var band = bands[part];
        var (first, end) = (band * columns, band * columns + columns);
        for (var tile = first; tile < end; tile++)
        {
            if (wanted[tile] == on.Tiles[tile]) continue;
            var left = tile;
            var (from, isKept) = Ground(left);
            for (; tile < end && wanted[tile] != on.Tiles[tile] && Ground(tile) == (from, isKept); tile++) on.Tiles[tile] = wanted[tile];
            Draw(new PixelArea((left - first) * TileWidth, band * TileHeight, (tile - first) * TileWidth, (band + 1) * TileHeight).Within(new(0, 0, on.Width, on.Height)), from, isKept);
            if (from > 0 && !isKept)
                for (var kept = left; kept < tile; kept++) ground.Tiles[kept] = below[kept].Name;
            tile--;
        }
    }

    // Up to which note the ground of a tile reaches, and whether it is there already.
    (int Count, bool IsKept) Ground(int tile) =>
        !clears || on != window || below[tile].Name == 0 ? (0, false) : (below[tile].Count, ground.Tiles[tile] == below[tile].Name);

    [MethodImpl(Hot)]
    void Draw(in PixelArea part, int from, bool isKept)
    {
        if (on == window)
        {
            ref var change = ref changes[part.Top / TileHeight];
            change = change.IsEmpty ? part : change.Around(part);
        }
        if (isKept) Copy(ground, on, part);
        else
        {
            if (clears)
                for (var y = part.Top; y < part.Bottom; y++) on.Row(y)[part.Left..part.Right].Fill(background);
            Draw(part, 0, from);
            if (from > 0) Copy(on, ground, part);
        }
        Draw(part, from, count);
    }

    [MethodImpl(Hot)]
    void Draw(in PixelArea part, int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            ref var n = ref notes[i];
            var area = n.Area.Within(part);
            for (var y = area.Top; y < area.Bottom; y++) Row(n, y, area.Left, area.Right);
        }
    }

    static void Copy(Bitmap from, Bitmap to, in PixelArea part)
    {
        for (var y = part.Top; y < part.Bottom; y++) from.Row(y)[part.Left..part.Right].CopyTo(to.Row(y)[part.Left..part.Right]);
    }

    [MethodImpl(Hot)]
    void Row(in Note n, int y, int left, int right)
    {
        var yc = y + .5f;
        float s = n.S.Y * yc + n.S.Z, t = n.T.Y * yc + n.T.Z, lo = n.Area.Left + .5f, hi = n.Area.Right + .5f;
        Cut(s, n.S.X, ref lo, ref hi);
        Cut(t, n.T.X, ref lo, ref hi);
        if (n.Half) Cut(s + t, n.S.X + n.T.X, ref lo, ref hi);
        int x = Math.Max(n.Area.Left, (int)MathF.Ceiling(lo - .5f)), end = Math.Min(right, (int)MathF.Ceiling(hi - .5f));
        if (Math.Max(x, left) >= end) return;

        if (n.Flat)
        {
            Fill(n.Tint, on.Pixels + (long)y * on.Stride, Math.Max(x, left), end);
            return;
        }
        var source = n.Source;
        int stride = source.Stride, maxU = (source.Width << 16) - 1, maxV = (source.Height << 16) - 1;
        var xc = x + .5f;
        int u = (int)((n.U.X * xc + n.U.Y * yc + n.U.Z) * 65536f), du = (int)MathF.Round(n.U.X * 65536f);
        int v = (int)((n.V.X * xc + n.V.Y * yc + n.V.Z) * 65536f), dv = (int)MathF.Round(n.V.X * 65536f);
        // a part of a row has the same pixels as the whole
        if (left > x) (x, u, v) = (left, u + (left - x) * du, v + (left - x) * dv);
        uint* pixels = source.Pixels, row = on.Pixels + (long)y * on.Stride;
        var (tint, plain) = (Vector128.Create(n.Tint).AsUInt16(), n.Plain);
        for (; x < end; x += 2, u += 2 * du, v += 2 * dv)
        {
            int u0 = Math.Clamp(u, -65536, maxU), v0 = Math.Clamp(v, -65536, maxV), u1 = Math.Clamp(u + du, -65536, maxU), v1 = Math.Clamp(v + dv, -65536, maxV);
            uint* first = pixels + (long)(v0 >> 16) * stride + (u0 >> 16), second = pixels + (long)(v1 >> 16) * stride + (u1 >> 16);
            Vector128<byte> upper = Pairs(first, second), lower = Pairs(first + stride, second + stride);
            if ((upper | lower) == default) continue;
            Vector128<ushort> fx = Fractions(u0, u1), fy = Fractions(v0, v1);
            var c = Mix(Mix(Left(upper), Left(lower), fy), Mix(Right(upper), Right(lower), fy), fx);
            if (!plain) c = (c * tint + Half) >> 8;
            var below = (ulong*)(row + x);
            var both = Over(c, *below);
            if (end - x >= 2) *below = both;
            else row[x] = (uint)both;
        }
    }

    [MethodImpl(Hot)]
    static void Fill(ulong tint, uint* row, int x, int end)
    {
        var c = (Vector128.Create((ushort)255) * Vector128.Create(tint).AsUInt16() + Half) >> 8;
        var color = (uint)Vector128.NarrowWithSaturation(c, c).AsUInt64()[0];
        if (color >> 24 == 255)
        {
            new Span<uint>(row + x, end - x).Fill(color);
            return;
        }
        for (; x < end; x += 2)
        {
            var below = (ulong*)(row + x);
            var both = Over(c, *below);
            if (end - x >= 2) *below = both;
            else row[x] = (uint)both;
        }
    }

    // Two neighbours for each of two pixels.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<byte> Pairs(uint* first, uint* second) => Vector128.Create(*(ulong*)first, *(ulong*)second).AsByte();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<ushort> Fractions(int first, int second) => Vector128.Shuffle(Vector128.Create(first, second, 0, 0).AsByte(),
        Vector128.Create(1, 255, 1, 255, 1, 255, 1, 255, 5, 255, 5, 255, 5, 255, 5, 255)).AsUInt16();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<ushort> Left(Vector128<byte> pairs) => Vector128.Shuffle(pairs,
        Vector128.Create(0, 255, 1, 255, 2, 255, 3, 255, 8, 255, 9, 255, 10, 255, 11, 255)).AsUInt16();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<ushort> Right(Vector128<byte> pairs) => Vector128.Shuffle(pairs,
        Vector128.Create(4, 255, 5, 255, 6, 255, 7, 255, 12, 255, 13, 255, 14, 255, 15, 255)).AsUInt16();

    // Numbers wrap within 16 bits on the way, never at the end.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<ushort> Mix(Vector128<ushort> a, Vector128<ushort> b, Vector128<ushort> share) => ((a << 8) + (b - a) * share + Half) >> 8;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static ulong Over(Vector128<ushort> c, ulong below)
    {
        var rest = Vector128.Create((ushort)256) - Vector128.Shuffle(c.AsByte(),
            Vector128.Create(6, 255, 6, 255, 6, 255, 6, 255, 14, 255, 14, 255, 14, 255, 14, 255)).AsUInt16();
        c += (Vector128.WidenLower(Vector128.CreateScalar(below).AsByte()) * rest + Half) >> 8;
        return Vector128.NarrowWithSaturation(c, c).AsUInt64()[0];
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
}

namespace Mirelune.Stage;

/// <summary>
/// Draws without a graphics card: on machines that have none, and wherever the same pixels must come out of each run. Quads are
/// only noted down; <see cref="Flush"/> draws them in bands of rows, each band in the order of the notes, so that the result
/// doesn't depend on the number of threads. A picture consists of tiles: those that would get the same quads as last time stay as
/// they are. Where something moves, what lies below it is kept and needn't be drawn again.
/// </summary>
sealed partial class SoftPainter : Painter, IShared
{
    const int TileWidth = 64, TileHeight = 16;
    const int FewTiles = 40; // not worth waking other threads for
    const int FramesOfAGround = 60; // until a higher one is looked for

    Bitmap window, ground, on;
    Texture? target;
    PixelArea clip;
    readonly List<int> bands = [];
    Note[] notes = new Note[256];
    ulong[] wanted = [];
    Below[] below = []; // for each tile
    HashSet<ulong> last = [], now = []; // names of the quads in the last frame of the window, and in this one
    PixelArea[] changes = [];
    int count, columns, frame;
    uint background;
    bool clears;

    public SoftPainter(int width, int height)
    {
        (on, ground) = (window = new(width, height), new(width, height));
        Into(null);
    }

    public override int Width => on.Width;

    public override int Height => on.Height;

    /// <summary>The window's picture, after <see cref="Present"/>.</summary>
    public Bitmap Picture => window;

    /// <summary>What has changed in it since they were cleared last: a part for each band of rows, or an empty one.</summary>
    public Span<PixelArea> Changes => changes;

    /// <summary>The window has lost its picture.</summary>
    public void ShowAll()
    {
        for (var i = 0; i < changes.Length; i++) changes[i] = new(0, i * TileHeight, window.Width, Math.Min((i + 1) * TileHeight, window.Height));
    }

    public override Texture Load(Bitmap pixels)
    {
        pixels.CloseEdges();
        return new(this, pixels.Width, pixels.Height) { Bitmap = pixels };
    }

    public override Texture Sheet(int width, int height) => Target(width, height);

    public override Texture Target(int width, int height) => new(this, width, height) { Bitmap = new(width, height) };

    public override void Clip(in PixelArea area) => clip = area.Within(new(0, 0, on.Width, on.Height));

    public override void Into(Texture? to)
    {
        Flush();
        target?.Bitmap?.CloseEdges();
        target = to;
        on = to?.Bitmap ?? window;
        clip = new(0, 0, on.Width, on.Height);
        columns = (on.Width + TileWidth - 1) / TileWidth;
        var rows = (on.Height + TileHeight - 1) / TileHeight;
        if (on.Tiles.Length == 0) on.Tiles = new ulong[columns * rows];
        if (wanted.Length < on.Tiles.Length) wanted = new ulong[on.Tiles.Length];
        if (on != window || ground.Tiles.Length > 0) return;
        (changes, below, ground.Tiles) = (new PixelArea[rows], new Below[on.Tiles.Length], new ulong[on.Tiles.Length]);
    }

    public override void Clear(in Color color)
    {
        (count, clears) = (0, true);
        background = Byte(color.A) << 24 | Byte(color.R * color.A) << 16 | Byte(color.G * color.A) << 8 | Byte(color.B * color.A);
        static uint Byte(float part) => (uint)(Math.Clamp(part, 0f, 1f) * 255f + .5f);
    }

    public override Bitmap Read()
    {
        Flush();
        var copy = new Bitmap(on.Width, on.Height);
        for (var y = 0; y < on.Height; y++) on.Row(y).CopyTo(copy.Row(y));
        return copy;
    }

    public override void Present() => Flush();

    public override void Resize(int width, int height)
    {
        if ((window.Width, window.Height) == (width, height)) return;
        Flush();
        var old = (window, ground);
        (window, ground) = (new(width, height), new(width, height));
        if (on == old.window) Into(null);
        old.window.Dispose();
        old.ground.Dispose();
    }

    internal override void Free(Texture texture) => Flush();

    public override void Dispose()
    {
        base.Dispose();
        window.Dispose();
        ground.Dispose();
    }

    void Flush()
    {
        if (count == 0 && !clears) return;
        Quads += count;
        var tiles = wanted.AsSpan(0, on.Tiles.Length);
        if (clears) tiles.Fill(background + 1ul);
        else on.Tiles.CopyTo(tiles);
        var keeps = clears && on == window;
        NameTiles(tiles, keeps);
        PaintChanged(tiles);
        on.Name = (ulong)on.Width;
        foreach (var tile in tiles) on.Name = Join(on.Name, tile);
        (count, clears) = (0, false);
        if (!keeps) return;
        (last, now) = (now, last);
        now.Clear();
    }

    /// <summary>A tile's name is a hash of all quads that are drawn in it.</summary>
    /// <param name="keeps">Notes as well what lies below the first thing that moves.</param>
    void NameTiles(Span<ulong> tiles, bool keeps)
    {
        if (keeps) below.AsSpan().Clear();
        var renews = ++frame % FramesOfAGround == 0;
        for (var i = 0; i < count; i++)
        {
            ref var n = ref notes[i];
            var isNew = keeps && now.Add(n.Name) && !last.Contains(n.Name);
            for (var y = n.Area.Top / TileHeight; y <= (n.Area.Bottom - 1) / TileHeight; y++)
                for (var x = n.Area.Left / TileWidth; x <= (n.Area.Right - 1) / TileWidth; x++)
                {
                    ref var tile = ref tiles[y * columns + x];
                    if (keeps)
                    {
                        ref var under = ref below[y * columns + x];
                        if (isNew && under.Name == 0 || !renews && tile == ground.Tiles[y * columns + x]) under = new(i, tile);
                    }
                    tile = Join(tile, n.Name);
                }
        }
    }

    void PaintChanged(ReadOnlySpan<ulong> tiles)
    {
        bands.Clear();
        var changed = 0;
        for (var i = 0; i < tiles.Length; i++)
        {
            if (tiles[i] == on.Tiles[i]) continue;
            changed++;
            if (bands.Count == 0 || bands[^1] != i / columns) bands.Add(i / columns);
        }
        if (changed > FewTiles) Crew.Run(this, bands.Count, changed / FewTiles);
        else
            for (var i = 0; i < bands.Count; i++) Do(i);
    }

    static ulong NameOf(Bitmap source, in Quad q, in PixelArea clip)
    {
        var name = Join(source.Name, q.Half ? 1ul : 0ul);
        name = Join(Join(Join(name, Bits(q.At)), Bits(q.Across)), Bits(q.Down));
        name = Join(Join(Join(name, Bits(q.From)), Bits(q.FromAcross)), Bits(q.FromDown));
        name = Join(Join(name, Bits(new(q.Tint.X, q.Tint.Y))), Bits(new(q.Tint.Z, q.Tint.W)));
        return Join(Join(name, (ulong)clip.Left << 32 | (uint)clip.Top), (ulong)clip.Right << 32 | (uint)clip.Bottom);
        static ulong Bits(Vector2 pair) => System.Runtime.CompilerServices.Unsafe.BitCast<Vector2, ulong>(pair);
    }

    static ulong Join(ulong a, ulong b) => BitOperations.RotateLeft((a ^ b) * 0x9e3779b97f4a7c15, 29);

    public override void Draw(Texture texture, in Quad q)
    {
        if (texture.Bitmap is not { } source || texture.IsDisposed) return;
        if (!texture.Changed.IsEmpty)
        {
            source.CloseEdges(texture.Changed.Top, texture.Changed.Bottom);
            source.Name = Bitmap.NewName();
            texture.MarkSent();
        }
        var (e, f) = (q.Across, q.Down);
        var area = e.X * f.Y - e.Y * f.X;
        if (!(MathF.Abs(area) >= 1e-6f)) return;

        var lo = q.At + Vector2.Min(e, default) + Vector2.Min(f, default);
        var hi = q.At + Vector2.Max(e, default) + Vector2.Max(f, default);
        var left = Math.Max(clip.Left, (int)MathF.Floor(MathF.Max(lo.X, -1f)));
        var top = Math.Max(clip.Top, (int)MathF.Floor(MathF.Max(lo.Y, -1f)));
        var right = Math.Min(clip.Right, (int)MathF.Ceiling(MathF.Min(hi.X, 1e5f)));
        var bottom = Math.Min(clip.Bottom, (int)MathF.Ceiling(MathF.Min(hi.Y, 1e5f)));
        if (left >= right || top >= bottom) return;

        if (count == notes.Length) Array.Resize(ref notes, count * 2);
        ref var n = ref notes[count++];
        (n.Source, n.Area, n.Half) = (source, new(left, top, right, bottom), q.Half);

        // Where a pixel lies in the quad: s along its upper edge, t along its left one, both 0 to 1 inside.
        n.S = new(f.Y / area, -f.X / area, 0f);
        n.T = new(-e.Y / area, e.X / area, 0f);
        n.S.Z = -(q.At.X * n.S.X + q.At.Y * n.S.Y);
        n.T.Z = -(q.At.X * n.T.X + q.At.Y * n.T.Y);

        // And where on the texture, in pixels.
        var size = new Vector2(source.Width, source.Height);
        var (from, across, down) = (q.From * size, q.FromAcross * size, q.FromDown * size);
        n.U = n.S * across.X + n.T * down.X + new Vector3(0f, 0f, from.X - .5f);
        n.V = n.S * across.Y + n.T * down.Y + new Vector3(0f, 0f, from.Y - .5f);

        // Edges often lie exactly on the middle of a pixel. Moved by a hair, they leave no gap between neighbours when they are rounded.
        const float hair = 1f / 256f;
        n.S.Z -= (n.S.X + n.S.Y) * hair;
        n.T.Z -= (n.T.X + n.T.Y) * hair;

        var tint = q.Tint;
        n.Tint = Share(tint.Z) | Share(tint.Y) << 16 | Share(tint.X) << 32 | Share(tint.W) << 48;
        n.Plain = tint == Vector4.One;
        // the left half of the white texture fades
        n.Flat = texture == White && MathF.Min(q.From.X, MathF.Min(q.From.X + q.FromAcross.X, q.From.X + q.FromDown.X)) >= .5f;
        n.Name = NameOf(source, q, clip);
    }

    static ulong Share(float part) => (ulong)Math.Clamp((int)(part * 256f + .5f), 0, 256);
}

namespace Mirelune.Stage;

public sealed partial class Label
{
    struct Stamp
    {
        public Texture Sheet;
        public Vector4 Place;
        public Vector2 Corner, Size;    // pixels of the window
        public Area Area;               // the same in the node's space
        public int Letter, Tint;
        public bool IsPainted;          // has its own colours
    }

    Stamp[] stamps = [];
    int stampCount, sheetsEdition;
    bool isStamped;
    Matrix3x2 stampedAt, last;
    Vector2 stampedOrigin;

    // A label at rest is set on whole pixels and as sharp as can be. One that moves, grows or turns takes its last pictures
    // along, so that an opening window doesn't draw every letter anew on every frame.
    internal override void Paint(Pen pen)
    {
        var block = Block;
        if (text.Length == 0 || Visible == 0) return;
        var sheets = GlyphSheets.For(pen.Painter);
        sheets.Tidy();
        var (now, origin) = (pen.ToPixels, Origin);
        var rests = now == last;
        last = now;
        if (!isStamped || sheetsEdition != sheets.Edition || origin != stampedOrigin || rests && now != stampedAt || IsCoarse(now))
            SetStamps(pen, sheets, block, origin);

        var sharp = now == stampedAt && IsUpright(now);
        foreach (ref readonly var stamp in stamps.AsSpan(0, stampCount))
        {
            if (Visible >= 0 && stamp.Letter >= Visible) continue;
            var color = stamp.Tint == 0 || stamp.IsPainted ? Color : block.Tint(stamp.Tint) with { A = block.Tint(stamp.Tint).A * Alpha };
            if (sharp) pen.DrawPixels(stamp.Sheet, stamp.Corner, stamp.Size, stamp.Place, color, Additive);
            else pen.Draw(stamp.Sheet, stamp.Area, stamp.Place, color, Additive);
        }
    }

    void Forget() => isStamped = false;

    // Pictures of less than two thirds of the size look soft, far too large ones sparkle.
    bool IsCoarse(in Matrix3x2 now) =>
        Height(now) / MathF.Max(Height(stampedAt), 1e-6f) is > 1.5f or < .5f && Height(now) > 1e-3f;

    static float Height(in Matrix3x2 m) => new Vector2(m.M21, m.M22).Length();

    static bool IsUpright(in Matrix3x2 m) => m.M12 == 0f && m.M21 == 0f && m.M22 < 0f && MathF.Abs(m.M11 + m.M22) < .001f * m.M11;

    void SetStamps(Pen pen, GlyphSheets sheets, TextBlock block, Vector2 origin)
    {
        (isStamped, stampedAt, stampedOrigin, sheetsEdition, stampCount) = (true, pen.ToPixels, origin, sheets.Edition, 0);
        var scale = MathF.Max(pen.Scale, 1e-3f);
        var upright = IsUpright(stampedAt);
        var look = Lettering.Find(style);
        var signs = block.Signs;
        if (stamps.Length < signs.Length * look.Coats.Length) stamps = new Stamp[signs.Length * look.Coats.Length];
        foreach (var coat in look.Coats)
            foreach (ref readonly var sign in signs)
            {
                if (sign.IsBlank) continue;

                // The foot of the line goes to a whole pixel, its letters and what lies below them to quarters.
                var coatUnit = sign.Unit * sign.Face.CapUnits / 700f;
                var local = origin + new Vector2(sign.X, sign.Y);
                var foot = Vector2.Transform(local, stampedAt);
                if (upright && sign.Turn == 0f) foot.Y = MathF.Round(foot.Y);
                foot.Y += coat.Down * coatUnit * scale;
                int right = upright ? (int)MathF.Round(foot.X * 4f) : 0, down = upright ? (int)MathF.Round(foot.Y * 4f) : 0;
                var picture = sheets.Get(new(sign.Face, sign.Id, coat, sign.Unit * scale, coatUnit * scale,
                    (short)MathF.Round(sign.Turn * GlyphSheets.TurnSteps), (byte)(right & 3), (byte)(down & 3)));
                if (picture.Sheet is not { } sheet) continue;

                ref var stamp = ref stamps[stampCount++];
                stamp.Sheet = sheet;
                stamp.Place = picture.Place;
                stamp.Size = picture.Size;
                stamp.Corner = new Vector2(right >> 2, down >> 2) + picture.Corner;
                var corner = (picture.Corner - new Vector2(right & 3, down & 3) / 4f) / scale;
                var size = picture.Size / scale;
                stamp.Area = new(local.X + corner.X, local.Y - coat.Down * coatUnit - corner.Y - size.Y, size.X, size.Y);
                (stamp.Letter, stamp.Tint, stamp.IsPainted) = (sign.Letter, block.TintOf(sign.Letter), coat.Fill is not null);
            }
    }
}

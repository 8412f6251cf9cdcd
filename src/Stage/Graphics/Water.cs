namespace Mirelune.Stage;

/// <summary>
/// Lets the water of a painted picture move: over its own rectangle it draws the picture once more, bent by waves that grow towards the
/// viewer and die away at the edges. The picture lies in the middle of the node above.
/// </summary>
public sealed class Water : Graphic
{
    const int Columns = 8, Rows = 32;
    const float Far = .3f; // how high waves are at the horizon, compared with those in front

    readonly Vector2[] bent = new Vector2[(Columns + 1) * (Rows + 1)];

    public Picture? Picture { get; set; }

    /// <summary>How far the waves push what is seen to the side, in units.</summary>
    public float Swell { get; set; } = 26f;

    /// <summary>How many waves lie between the horizon and the front.</summary>
    public float Waves { get; set; } = 4f;

    /// <summary>How far the waves have come: the broad ones across and forwards, then the small ones. Each repeats after 1.</summary>
    public Vector4 Phase { get; set; }

    internal override Picture? Shown => Picture;

    internal override void Paint(Pen pen)
    {
        if (Node.Rect is not { } rectangle || Picture is not { Page: { } page } picture) return;
        var texture = page.Use();
        var (area, tint) = (rectangle.Local, pen.Tint(Color));
        var corner = new Vector2(Node.LocalPosition.X, Node.LocalPosition.Y) + area.Min + picture.Size * picture.Pivot;
        for (var row = 0; row <= Rows; row++)
            for (var column = 0; column <= Columns; column++)
            {
                var share = new Vector2((float)column / Columns, (float)row / Rows);
                var seen = (corner + share * area.Size + new Vector2(Push(share), 0f)) / picture.Size;
                bent[row * (Columns + 1) + column] = new(
                    float.Lerp(picture.Inner.X, picture.Inner.Z, seen.X), float.Lerp(picture.Inner.W, picture.Inner.Y, seen.Y));
            }

        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                var at = row * (Columns + 1) + column;
                Vector2 a = Place(column, row), b = Place(column + 1, row), c = Place(column, row + 1), d = Place(column + 1, row + 1);
                pen.Triangle(texture, a, b, c, bent[at], bent[at + 1], bent[at + Columns + 1], tint);
                pen.Triangle(texture, d, c, b, bent[at + Columns + 2], bent[at + Columns + 1], bent[at + 1], tint);
            }

        Vector2 Place(int column, int row) => area.Min + new Vector2((float)column / Columns, (float)row / Rows) * area.Size;
    }

    float Push(Vector2 share)
    {
        var near = 1f - share.Y;
        var edge = MathF.Min(1f, 16f * share.X * (1f - share.X) * share.Y * near * 2f);
        var depth = MathF.Sqrt(near) * Waves; // waves lie closer together far away
        var broad = MathF.Sin(MathF.Tau * (depth - Phase.Y)) * MathF.Cos(MathF.Tau * (share.X - Phase.X));
        var small = MathF.Sin(MathF.Tau * (2f * depth + share.X * 2f - Phase.W)) * MathF.Cos(MathF.Tau * (share.X * 3f + Phase.Z));
        return Swell * edge * float.Lerp(Far, 1f, near) * (broad + small / 3f);
    }
}

/*
 * Paints an interface image as a plain rectangle, a single quad, nine slices or a clock sector.
 * Paint chooses by picture, border and fill, after it has turned away what would be invisible.
 * Share finds the filled part for the plain colour and the slices; a sector follows the
 * rectangle's edge instead.
 */
namespace Mirelune.Stage;

public sealed partial class Image
{
    internal override Picture? Shown => Picture;

    internal override void Paint(Pen pen)
    {
        if (Node.Rect is not { } rectangle || Color.A <= 0f) return;
        var area = rectangle.Local;
        // A whole fill ignores FillAmount; the other kinds draw nothing at 0 or below.
        if (area.Width <= 0f || area.Height <= 0f || FillAmount <= 0f && Fill != FillKind.Whole) return;

        if (Picture is null)
        {
            pen.Fill(Share(area), Color, Additive);
            return;
        }
        // A picture without a page draws nothing at all; the plain colour is only for an image
        // with no picture.
        if (Picture.Page is not { } page) return;
        var texture = page.Use();
        if (KeepShape) area = Fit(area, Picture.Size);
        // A radial fill of 1 or more goes on to the slices, where Share leaves the area whole.
        if (Fill == FillKind.Radial && FillAmount < 1f) PaintSector(pen, texture, area);
        else if (Picture.Border == default && Fill == FillKind.Whole)
        {
            // the clear rim of the picture goes beyond the rectangle, and smooths the edges
            var grow = area.Size / Picture.Size * Picture.Rim;
            pen.Draw(texture, new(area.X - grow.X, area.Y - grow.Y, area.Width + 2f * grow.X, area.Height + 2f * grow.Y), Picture.Place, Color, Additive);
        }
        else PaintSlices(pen, texture, area);
    }

    Area Share(in Area area) => Fill switch
    {
        FillKind.Horizontal => area with { Width = area.Width * Math.Min(FillAmount, 1f) },
        FillKind.Vertical => area with { Height = area.Height * Math.Min(FillAmount, 1f) },
        _ => area,
    };

    static Area Fit(in Area area, Vector2 shape)
    {
        // The tighter side decides: a shape of 50 by 50 in 200 by 100 grows by 2 to 100 by 100,
        // centred.
        var size = shape * Math.Min(area.Width / shape.X, area.Height / shape.Y);
        var corner = area.Center - size / 2f;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    // Three columns and three rows; those at the edges keep their size. Pieces beyond the filled share are cut off.
    void PaintSlices(Pen pen, Texture texture, in Area area)
    {
        var (size, border, rim, place) = (Picture!.Size, Picture.Border, Picture.Rim, Picture.Place);
        var stretch = border == default ? area.Size / size : Vector2.One;
        // Borders too wide for the area shrink together: 30 and 30 in a width of 40 become 20
        // each. The 1 avoids a division by zero.
        var shrink = Math.Min(1f, Math.Min(area.Width / Math.Max(border.X + border.Z, 1f), area.Height / Math.Max(border.Y + border.W, 1f)));
        var end = Share(area);
        // An uncut side has no limit, since its rim reaches beyond the area and would otherwise be
        // lost.
        var limit = new Vector2(end.Right < area.Right ? end.Right : float.MaxValue, end.Top < area.Top ? end.Top : float.MaxValue);
        // Page shares per canvas unit; Place includes the rim on both sides, so the size must too.
        var unit = new Vector2(place.Z - place.X, place.W - place.Y) / (size + new Vector2(2f * rim));

        ReadOnlySpan<float> xs = [area.X - rim * stretch.X, area.X + border.X * shrink, area.Right - border.Z * shrink, area.Right + rim * stretch.X];
        ReadOnlySpan<float> us = [place.X, place.X + (rim + border.X) * unit.X, place.Z - (rim + border.Z) * unit.X, place.Z];
        ReadOnlySpan<float> ys = [area.Y - rim * stretch.Y, area.Y + border.Y * shrink, area.Top - border.W * shrink, area.Top + rim * stretch.Y];
        // Runs from the lower edge to the upper one, to match the rising ys.
        ReadOnlySpan<float> vs = [place.W, place.W - (rim + border.Y) * unit.Y, place.Y + (rim + border.W) * unit.Y, place.Y];
        for (var row = 0; row < 3; row++)
        {
            var (y, top, v, upper) = (ys[row], ys[row + 1], vs[row], vs[row + 1]);
            if (!Cut(y, ref top, v, ref upper, limit.Y)) continue;
            for (var column = 0; column < 3; column++)
            {
                var (x, right, u, outer) = (xs[column], xs[column + 1], us[column], us[column + 1]);
                if (!Cut(x, ref right, u, ref outer, limit.X)) continue;
                pen.Draw(texture, new(x, y, right - x, top - y), new(u, upper, outer, v), Color, Additive);
            }
        }
    }

    static bool Cut(float from, ref float to, float u, ref float end, float limit)
    {
        if (to <= from || from >= limit) return false;
        if (to <= limit) return true;
        // The picture is cut in proportion, not squeezed: from 0 to 10 with a limit of 5, shares
        // .2 to .4 end at .3.
        end = u + (end - u) * (limit - from) / (to - from);
        to = limit;
        return true;
    }

    // Triangles round the middle, clockwise from the top, each up to the next corner.
    void PaintSector(Pen pen, Texture texture, in Area area)
    {
        // Each corner must end a triangle, or its straight outer side would cut the corner off. A
        // fill of .5 gives three: to 1/8, to 3/8 and to .5.
        ReadOnlySpan<float> corners = [1f / 8f, 3f / 8f, 5f / 8f, 7f / 8f, 1f];
        var from = 0f;
        foreach (var corner in corners)
        {
            var to = Math.Min(corner, FillAmount);
            if (to > from) pen.Triangle(texture, area, Picture!.Inner, new(.5f), OnEdge(from), OnEdge(to), Color, Additive);
            from = to;
        }
    }

    // Where the hand of a clock meets the edge of a square, as shares from the lower left.
    static Vector2 OnEdge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        // Dividing by the larger part pushes the point out to the square: a turn of 1/8 gives (1,
        // 1), a quarter gives (1, .5).
        return new Vector2(.5f) + new Vector2(sin, cos) * (.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }
}

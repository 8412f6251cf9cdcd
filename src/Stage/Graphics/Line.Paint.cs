namespace Mirelune.Stage;

public sealed partial class Line
{
    internal override int? OwnOrder => Order;

    internal override void Paint(Pen pen)
    {
        var count = Points.Count;
        if (count < 2 || Width <= 0f) return;
        var segments = Closed && count > 2 ? count : count - 1;
        // one pixel fades out on either side, of which half belongs to the line
        var fade = 1f / Math.Max(pen.Scale, 1e-6f);
        var (inner, outer) = (Math.Max(Width / 2f - fade / 2f, 0f), Width / 2f + fade / 2f);
        for (var i = 0; i < segments; i++)
        {
            var (a, b) = (Points[i], Points[(i + 1) % count]);
            if (a == b) continue;
            var before = i > 0 ? Points[i - 1] : Closed ? Points[count - 1] : a;
            var after = i + 2 < count ? Points[i + 2] : Closed ? Points[(i + 2) % count] : b;
            Vector2 start = Corner(before, a, b), end = Corner(a, b, after);
            pen.Strip(a - start * outer, a - start * inner, b - end * outer, b - end * inner, 0f, 1f, Color, Additive);
            pen.Strip(a - start * inner, a + start * inner, b - end * inner, b + end * inner, 1f, 1f, Color, Additive);
            pen.Strip(a + start * inner, a + start * outer, b + end * inner, b + end * outer, 1f, 0f, Color, Additive);
        }
    }

    // The offset from a point to the left edge of a line of width 2. At a bend both parts share it; sharp bends are cut short.
    static Vector2 Corner(Vector2 before, Vector2 at, Vector2 after)
    {
        Vector2 come = at - before, go = after - at;
        if (come == default) come = go;
        if (go == default) go = come;
        var (left, next) = (Left(come), Left(go));
        var half = left + next;
        var length = half.LengthSquared();
        return length < .2f ? next : half * (2f / length);
    }

    static Vector2 Left(Vector2 way) => Vector2.Normalize(new(-way.Y, way.X));
}

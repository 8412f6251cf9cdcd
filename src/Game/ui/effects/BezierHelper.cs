/// <summary>
/// A path of cubic curves. It runs through every third point; the two points between two of those pull it to their sides.
/// </summary>
public sealed class BezierHelper
{
    public enum BezierControlPointMode { Free, Aligned, Mirrored }

    Vector2[] points = [];

    public int CurveCount => (points.Length - 1) / 3;

    public void AddPoint(Vector2 point) => points = ArrayTool.AddToArray(points, point);

    /// <summary>A place on the path, 0 = its beginning, 1 = its end. It needs four points at least.</summary>
    public Vector3 GetPoint(float t)
    {
        var (from, share) = Segment(t, points.Length);
        return new(GetPoint(points[from], points[from + 1], points[from + 2], points[from + 3], share), 0f);
    }

    public void Reset()
    {
        points = [new(1f, 0f), new(2f, 0f), new(3f, 0f), new(4f, 0f)];
    }

    /// <summary>The first point of the curve that holds this share of the path, and the share within it.</summary>
    internal static (int First, float Share) Segment(float t, int count)
    {
        if (t >= 1f) return (count - 4, 1f);
        var along = Math.Clamp(t, 0f, 1f) * ((count - 1) / 3);
        return ((int)along * 3, along - (int)along);
    }

    static Vector2 GetPoint(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t)
    {
        t = Math.Clamp(t, 0f, 1f);
        var u = 1f - t;
        return u * u * u * p0 + 3f * u * u * t * p1 + 3f * u * t * t * p2 + t * t * t * p3;
    }
}

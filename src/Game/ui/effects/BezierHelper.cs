using Assets.Scripts.BezierCurvedParticlesFlow;

/// <summary>
/// A path of cubic curves. It runs through every third point; the two points between two of those pull it to their sides.
/// </summary>
public sealed class BezierHelper
{
    public enum BezierControlPointMode { Free, Aligned, Mirrored }

    Vector3[] points = [];

    public int CurveCount => (points.Length - 1) / 3;

    public void AddPoint(Vector2 point) => points = ArrayTool.AddToArray(points, new Vector3(point, 0f));

    /// <summary>A place on the path, 0 = its beginning, 1 = its end. It needs four points at least.</summary>
    public Vector3 GetPoint(float t)
    {
        var (from, share) = Segment(t, points.Length);
        return BezierLogic.GetPoint(points[from], points[from + 1], points[from + 2], points[from + 3], share);
    }

    public void Reset()
    {
        points = [new(1f, 0f, 0f), new(2f, 0f, 0f), new(3f, 0f, 0f), new(4f, 0f, 0f)];
    }

    /// <summary>The first point of the curve that holds this share of the path, and the share within it.</summary>
    internal static (int First, float Share) Segment(float t, int count)
    {
        if (t >= 1f) return (count - 4, 1f);
        var along = Math.Clamp(t, 0f, 1f) * ((count - 1) / 3);
        return ((int)along * 3, along - (int)along);
    }
}

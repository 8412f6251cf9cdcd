namespace Assets.Scripts.BezierCurvedParticlesFlow;

/// <summary>
/// The path of a flow of particles: cubic curves one after the other. Points 0, 3, 6 … are its joints; between two of them lie the handle
/// that leaves the first and the one that enters the second. Listeners keep something in step with the points.
/// </summary>
public sealed class BezierLogic
{
    public delegate void ControllPointsChange(int idx); // sic

    public delegate void OnRemoveComplete(int start, int count);

    public event ControllPointsChange? OnAdded;
    public event ControllPointsChange? OnMoved;
    public event ControllPointsChange? OnRemoved;
    public event OnRemoveComplete? OnRemoveCompleted;

    Vector3[]? points;

    public Vector3[] Points
    {
        get
        {
            if (points is null) Reset();
            return points ?? [];
        }
    }

    public int ControlPointCount => Points.Length;

    public int CurveCount => (Points.Length - 1) / 3;

    public bool HasPointEventHandlers() => OnAdded is not null && OnMoved is not null && OnRemoved is not null && OnRemoveCompleted is not null;

    /// <summary>A place on the path; (1, 1, 1) while there is none.</summary>
    public Vector3 GetPoint(float t)
    {
        if (Points is not { Length: >= 4 } points) return Vector3.One;
        var (from, share) = BezierHelper.Segment(t, points.Length);
        return GetPoint(points[from], points[from + 1], points[from + 2], points[from + 3], share);
    }

    public Vector3 GetVelocity(float t)
    {
        if (Points is not { Length: >= 4 } points) return Vector3.One;
        var (from, share) = BezierHelper.Segment(t, points.Length);
        return GetFirstDerivative(points[from], points[from + 1], points[from + 2], points[from + 3], share);
    }

    public Vector3 GetDirection(float t)
    {
        var velocity = GetVelocity(t);
        return velocity.Length() > .00001f ? Vector3.Normalize(velocity) : default;
    }

    public Vector3 GetControlPoint(int index) => Points[index];

    /// <summary>Moves a point. The handles of a joint go with it.</summary>
    public void SetControlPoint(int index, Vector3 point, bool fireEvent)
    {
        var points = Points;
        if (index % 3 == 0)
        {
            var way = point - points[index];
            if (index > 0) points[index - 1] += way;
            if (index + 1 < points.Length) points[index + 1] += way;
        }
        points[index] = point;
        if (fireEvent) OnMoved?.Invoke(index);
    }

    /// <summary>Adds one more curve, straight ahead.</summary>
    public void AddPoint()
    {
        var (last, ahead) = (Points[^1], GetDirection(1f));
        points = [.. Points, last + ahead, last + 2f * ahead, last + 3f * ahead];
        var count = points.Length;
        // a joint before its handle
        OnAdded?.Invoke(count - 3);
        OnAdded?.Invoke(count - 1);
        OnAdded?.Invoke(count - 2);
    }

    /// <param name="selectedIndex">A joint. It goes with the handles next to it.</param>
    /// <param name="doRemoval">false only tells the listeners.</param>
    public void RemovePoint(int selectedIndex, bool doRemoval)
    {
        var points = Points;
        var isLast = selectedIndex == points.Length - 1;
        var (start, end) = selectedIndex == 0 ? (0, 2) : (selectedIndex - 1, isLast ? selectedIndex + 1 : selectedIndex + 2);
        if (end > points.Length) return;
        if (doRemoval) this.points = [.. points[..start], .. points[end..]];

        if (selectedIndex == 0) OnRemoved?.Invoke(1);
        else
        {
            OnRemoved?.Invoke(selectedIndex - 1);
            if (!isLast) OnRemoved?.Invoke(selectedIndex + 1);
        }
        OnRemoved?.Invoke(selectedIndex);
        if (doRemoval) OnRemoveCompleted?.Invoke(start, end - start);
    }

    /// <summary>Tells the listeners that all points are removed.</summary>
    public void CleanUp()
    {
        if (this.points is not { } points) return;
        for (var joint = 0; joint < points.Length; joint += 3) RemovePoint(joint, doRemoval: false);
        OnRemoveCompleted?.Invoke(0, points.Length);
    }

    public void Reset()
    {
        CleanUp();
        points = [default, new(2f, 0f, 0f), new(3f, 0f, 0f), new(4f, 0f, 0f)];
        foreach (var index in (ReadOnlySpan<int>)[0, 1, 3, 2]) OnAdded?.Invoke(index);
    }

    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        t = Math.Clamp(t, 0f, 1f);
        var u = 1f - t;
        return u * u * u * p0 + 3f * u * u * t * p1 + 3f * u * t * t * p2 + t * t * t * p3;
    }

    public static Vector3 GetFirstDerivative(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        t = Math.Clamp(t, 0f, 1f);
        var u = 1f - t;
        return 3f * u * u * (p1 - p0) + 6f * u * t * (p2 - p1) + 3f * t * t * (p3 - p2);
    }
}

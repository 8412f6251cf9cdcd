/*
 * Stateless helpers for plane geometry and rounding. The distance to a segment is measured from
 * its closest point, found as a clamped fraction of the way, while the other nearest-point method
 * clamps a length. Rounding to int goes through the double version, so both treat halves alike.
 */
namespace Korva.Utilites;

partial class GlobalUtilites
{
    /// <summary>The smallest whole numbers with the ratio of a screen: 1920 × 1080 gives 16 and 9.</summary>
    public static (float Width, float Height) GetAspectRatio(int width, int height)
    {
        for (var by = 1; ; by++)
        {
            var wide = (float)width / height * by;
            var rounded = (float)Math.Round((double)wide, 2);
            // Near misses count as whole, since only two decimals are compared: 1000 × 999 is
            // 1.001, rounds to 1.00 and gives 1 and 1.
            if (rounded == (int)MathF.Round(wide)) return (rounded, by);
        }
    }

    /// <summary>Turns a point counter-clockwise about another, in degrees.</summary>
    public static Vector3 RotatePointAroundPoint(Vector3 point, Vector3 center, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180f));
        var arm = point - center;
        // Only X and Y turn; the result's Z is 0 whatever the point had.
        return new Vector3(center.X + arm.X * cos - arm.Y * sin, center.Y + arm.X * sin + arm.Y * cos, 0f);
    }

    /// <summary>On a line without length, its start.</summary>
    public static Vector2 NearestPointOnLine(Vector2 start, Vector2 end, Vector2 point)
    {
        var length = (end - start).Length();
        var direction = length > .00001f ? (end - start) / length : Vector2.Zero;
        // The clamp keeps the result between both ends: from (0, 0) to (10, 0), the point (14, 3)
        // projects to 14 and gives (10, 0).
        return start + direction * Math.Clamp(Vector2.Dot(point - start, direction), 0f, length);
    }

    public static Vector2 ClosestPointOnLineSegment(Vector2 start, Vector2 end, Vector2 point) =>
        start + (end - start) * Math.Clamp(CommonExtensions.InverseLerp(start, end, point), 0f, 1f);

    public static float DistancePointToSegment(Vector2 start, Vector2 end, Vector2 point) =>
        (point - ClosestPointOnLineSegment(start, end, point)).Length();

    /// <summary>Halves go away from zero.</summary>
    public static double RoundCorrectToDouble(double value, int decimals) => Math.Round(value, decimals, MidpointRounding.AwayFromZero);

    public static int RoundCorrectToInt(double value) => (int)RoundCorrectToDouble(value, 0);
}

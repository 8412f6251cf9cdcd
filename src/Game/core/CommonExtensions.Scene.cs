partial class CommonExtensions
{
    public static T SetAlpha<T>(this T g, float newAlpha) where T : Graphic
    {
        g.Alpha = newAlpha;
        return g;
    }

    public static float GetAlpha<T>(this T g) where T : Graphic => g.Alpha;

    /// <summary>Replaces the listener set by code. What the template wires to the button stays.</summary>
    public static void AddSingleListener(this Button button, Action act) => button.OnlyOnClick(act);

    /// <summary>Maps places in one node's space to those in another's.</summary>
    public static Matrix3x2 TransformTo(this Node from, Node to) =>
        from.World * (Matrix3x2.Invert(to.World, out var back) ? back : Matrix3x2.Identity);

    /// <summary>
    /// A rectangle as another node sees it. Only two corners are mapped: mirrored sizes are negative, and turned ones don't
    /// enclose the whole.
    /// </summary>
    public static Area RectRelativeTo(this Rectangle transform, Node to)
    {
        var map = transform.Node.TransformTo(to);
        var local = transform.Local;
        var near = Vector2.Transform(local.Min, map);
        var far = Vector2.Transform(new Vector2(local.Right, local.Top), map);
        return new Area(near.X, near.Y, far.X - near.X, far.Y - near.Y);
    }

    public static float GetLength(this Animator animator, string clipName) => animator.Length(clipName);
}

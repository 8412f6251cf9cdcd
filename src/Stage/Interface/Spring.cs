namespace Mirelune.Stage;

/// <summary>
/// Scales a node about its own scale, with a little swing at the end. If the node gets another scale meanwhile, that becomes the one to swing about.
/// </summary>
struct Spring
{
    const float Stiffness = 1100f, Damping = 34f;

    // the distance from rest: 0 = the node's own scale
    float away, speed;
    Vector3 rest, shown;

    public void Step(Node node, float target)
    {
        target -= 1f;
        if (away == 0f && target == 0f) return;
        if (away == 0f || node.LocalScale != shown) rest = node.LocalScale;

        // fixed small steps keep a slow frame from shaking the spring apart
        for (var left = Math.Min(App.Clock.RawDelta, .1f); left > 0f; left -= 1 / 120f)
        {
            var step = Math.Min(left, 1 / 120f);
            speed += ((target - away) * Stiffness - speed * Damping) * step;
            away += speed * step;
        }
        if (target == 0f && MathF.Abs(away) < .001f && MathF.Abs(speed) < .02f) (away, speed) = (0f, 0f);
        node.LocalScale = shown = new(rest.X * (1f + away), rest.Y * (1f + away), rest.Z);
    }

    /// <summary>Ends the swing at once.</summary>
    public void Rest(Node node)
    {
        if (away != 0f && node.LocalScale == shown) node.LocalScale = rest;
        (away, speed) = (0f, 0f);
    }
}

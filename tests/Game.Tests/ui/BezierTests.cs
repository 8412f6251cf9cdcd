/*
 * Checks points on a finished path by their coordinates, and then how a path being edited grows
 * and keeps its handles in step with a joint.
 */
using Assets.Scripts.BezierCurvedParticlesFlow;

/// <summary>Paths that cards and lights fly along.</summary>
public sealed class BezierTests
{
    [Theory]
    [InlineData(0f, 0f, 0f)]
    [InlineData(.25f, .5f, .75f)]
    [InlineData(.5f, 1f, 0f)]
    [InlineData(.75f, 1.5f, -.75f)]
    [InlineData(1f, 2f, 0f)]
    public void A_path_runs_through_its_joints_and_bends_towards_its_handles(float t, float x, float y)
    {
        var path = new BezierHelper();
        // Joint, two handles, joint, two handles, joint: two cubic curves, with t running over
        // both. At .25 the first is half done, and x = (0 + 3·0 + 3·1 + 1) / 8 = .5, y = (0 + 3 +
        // 3 + 0) / 8 = .75.
        foreach (var point in (ReadOnlySpan<Vector2>)[new(0f, 0f), new(0f, 1f), new(1f, 1f), new(1f, 0f), new(1f, -1f), new(2f, -1f), new(2f, 0f)])
            path.AddPoint(point);
        Assert.True(Vector3.Distance(new(x, y, 0f), path.GetPoint(t)) < .0001f);
    }

    [Fact]
    public void A_joint_moves_its_handles_and_a_longer_path_goes_straight_on()
    {
        var way = new BezierLogic();
        List<int> added = [];
        way.AddPoint();
        way.OnAdded += added.Add;
        way.AddPoint();
        Assert.Equal([7, 9, 8], added); // a handle needs its joint
        Assert.Equal(new Vector3(10f, 0f, 0f), way.GetControlPoint(9));

        way.SetControlPoint(6, new(7f, 5f, 0f), fireEvent: false);
        // The handles 5 and 7 follow joint 6 and stay one unit to either side of it.
        Assert.Equal([new(6f, 5f, 0f), new(7f, 5f, 0f), new(8f, 5f, 0f)], way.Points[5..8]);
    }
}

using System.Text.RegularExpressions;

namespace Assets.Scripts.BezierCurvedParticlesFlow;

/// <summary>
/// Moves its node's particles along a curve: they appear at its start and reach its end as their life runs out. The node has a child for each
/// point of the curve: moving one bends the flow.
/// </summary>
public sealed partial class ParticlesAnimatedBezierFlowController : Behaviour, ILateUpdate, IParticleWay
{
    Dictionary<int, BezierCurvePointInformer> informers = [];
    BezierLogic? bezierLogic;
    Particles? system;

    /// <summary>Puts each particle where its age belongs.</summary>
    public bool UsePositions { get; set; }

    /// <summary>Gives each particle the speed that the curve has at its age.</summary>
    public bool UseVelocities { get; set; }

    public BezierLogic BezierLogic
    {
        get
        {
            var logic = bezierLogic ??= new();
            if (logic.HasPointEventHandlers()) return logic;
            logic.OnAdded += AddInformer;
            logic.OnMoved += index => PlaceInformer(index, GetInformer(index));
            logic.OnRemoved += RemoveInformer;
            logic.OnRemoveCompleted += CloseGap;
            return logic;
        }
    }

    public void RegisterInformer(int idx, BezierCurvePointInformer informer) => informers[idx] = informer;

    public BezierCurvePointInformer? GetInformer(int idx) => informers.GetValueOrDefault(idx);

    public List<BezierCurvePointInformer> GetInformers() => [.. informers.Values];

    public void LateUpdate()
    {
        system ??= Get<Particles>();
        system?.Lead(this);
    }

    void IParticleWay.Lead(float share, ref Vector2 place, ref Vector2 speed)
    {
        if (UseVelocities && BezierLogic.GetVelocity(share) is var velocity) speed = new(velocity.X, velocity.Y);
        if (UsePositions && BezierLogic.GetPoint(share) is var point) place = new(point.X, point.Y);
    }

    protected override void OnEnable()
    {
        // those that the template has placed come before any that the curve would make itself
        informers = Node.All<BezierCurvePointInformer>().ToDictionary(static informer => informer.Index);
    }

    protected override void OnDestroy() => bezierLogic?.CleanUp();

    void AddInformer(int index)
    {
        if (GetInformer(index).Exists()) return;
        var (name, joint) = (index % 3) switch
        {
            0 => ($"control_point_{index / 3}", -1),
            1 => ($"angle_out_{index / 3}", index - 1),
            _ => ($"angle_in_{(index + 1) / 3}", index + 1),
        };
        // a handle is a child of its joint and moves with it
        var node = new Node(name, joint >= 0 && GetInformer(joint) is { } owner ? owner.Node : Node);
        var informer = node.Add(new BezierCurvePointInformer { Controller = this, Index = index });
        RegisterInformer(index, informer);
        PlaceInformer(index, informer);
    }

    void PlaceInformer(int index, BezierCurvePointInformer? informer)
    {
        if (!informer.Exists()) return;
        var point = BezierLogic.GetControlPoint(index);
        informer.Node.Position = new(Node.ToWorld(new(point.X, point.Y)), Node.Position.Z + point.Z);
    }

    void RemoveInformer(int index)
    {
        if (GetInformer(index) is not { HasToBeDestroyed: null } informer) return;
        informer.HasToBeDestroyed = true;
        if (informer.Exists()) informer.Node.Destroy();
    }

    // What stood behind the removed points moves up, in its name as well.
    void CloseGap(int start, int count)
    {
        Dictionary<int, BezierCurvePointInformer> left = [];
        foreach (var (index, informer) in informers)
        {
            if (index >= start && index < start + count) continue;
            var moved = index < start ? index : index - count;
            left[moved] = informer;
            if (moved == index) continue;
            informer.Index = moved;
            if (informer.Exists()) informer.Node.Name = LastNumber().Replace(informer.Name, static n => (int.Parse(n.Value) - 1).ToString());
        }
        informers = left;
    }

    [GeneratedRegex(@"(\d+)(?!.*\d)")]
    private static partial Regex LastNumber();
}

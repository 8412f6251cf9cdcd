namespace Assets.Scripts.BezierCurvedParticlesFlow;

/// <summary>Stands for one point of a flow's curve: the curve follows wherever it is moved or animated to.</summary>
public sealed class BezierCurvePointInformer : Behaviour, IUpdate
{
    const float Still = 1e-10f; // squared

    Vector3 lastPosition;
    bool bound;

    public ParticlesAnimatedBezierFlowController? Controller { get; set; }

    public int Index { get; set; }

    /// <summary>Set when the curve itself has dropped the point.</summary>
    public bool? HasToBeDestroyed { get; set; }

    protected override void OnEnable()
    {
        bound = false; // a flow that is shown again has forgotten its points
        InitializeIfNeeded();
    }

    public void Update()
    {
        InitializeIfNeeded();
        if (Vector3.DistanceSquared(Node.LocalPosition, lastPosition) >= Still) UpdatePosition();
    }

    // One from a template finds its flow above itself.
    void InitializeIfNeeded()
    {
        Controller = Node.GetAbove<ParticlesAnimatedBezierFlowController>() ?? Controller;
        if (Controller is null || bound) return;
        bound = true;
        Controller.RegisterInformer(Index, this);
        UpdatePosition();
    }

    public void UpdatePosition()
    {
        if (Controller is not { } controller) return;
        var place = new Vector3(controller.Node.ToLocal(new(Node.Position.X, Node.Position.Y)), Node.Position.Z - controller.Node.Position.Z);
        var way = controller.BezierLogic;
        if (Index < way.ControlPointCount && Vector3.DistanceSquared(way.GetControlPoint(Index), place) >= Still) way.SetControlPoint(Index, place, false);
        lastPosition = Node.LocalPosition;
    }

    protected override void OnDestroy()
    {
        if (HasToBeDestroyed == true || Controller is not { IsDestroyed: false } controller) return;
        var way = controller.BezierLogic;
        var joint = Index % 3 == 0;
        if (!joint) App.Log.Error("One shall not remove Bezier curve Angle Points! Please Undo!");
        else if (Index == 0 || Index == way.ControlPointCount - 1) App.Log.Error("One shall not remove Bezier curve End Points! Please Undo!");
        HasToBeDestroyed = true;
        if (joint) way.RemovePoint(Index, doRemoval: true);
    }
}

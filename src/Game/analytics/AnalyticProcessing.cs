namespace Korva.Utilites;

/// <summary>
/// Hands every event of the frame to whoever sends its kind, and forgets it. What happens before the player has agreed is
/// nobody's business and isn't kept.
/// </summary>
public sealed class AnalyticProcessing(EcsWorld world) : IEcsSystem
{
    readonly EcsWorld _world = world;
    readonly EcsFilter<SenderAnalyticComponent> _act = world.Filter<SenderAnalyticComponent>();
    // kinds without a sender go nowhere
    readonly Dictionary<AnalyticEventType, Action<SenderAnalyticComponent>> senders = [];

    ReceiverEventComponent? loadingInitR;
    bool isAgreed;

    public void Initialize(EcsWorld world) => loadingInitR = eventMgr.AddReceiver(null, EventMsgType.GDPRConfirm, OnGDPRConfirm);

    public void Run()
    {
        foreach (var (entity, act) in _act)
        {
            isAgreed |= act.type == AnalyticEventType.init;
            if (isAgreed && senders.TryGetValue(act.type, out var send)) send(act);
            _world.RemoveEntity(entity);
        }
    }

    /// <summary>Names who sends a kind of event on. He reads the values with the types that <see cref="AnalyticMgr"/> put in.</summary>
    public void AddSender(AnalyticEventType type, Action<SenderAnalyticComponent> send) => senders.Add(type, send);

    void OnGDPRConfirm(Node? sender, object? data)
    {
        analyticMgr.InitAnalytics();
        if (loadingInitR != null) eventMgr.RemoveReceiver(loadingInitR); // agreeing twice starts nothing twice
    }
}

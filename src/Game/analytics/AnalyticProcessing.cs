namespace Korva.Utilites;

/// <summary>Hands every event of the frame to the reports, then drops it. What happens before the player has agreed isn't kept.</summary>
public sealed class AnalyticProcessing : IEcsSystem
{
    readonly EcsWorld world;
    readonly EcsFilter<SenderAnalyticComponent> act;
    readonly StatisticsFile file;
    readonly AnalyticServices services;
    readonly AnalyticReports reports;

    bool isAgreed;

    /// <summary>Raised for each event that is reported.</summary>
    public event Action<SenderAnalyticComponent>? Told;

    /// <param name="path">Of the statistics; a file in the player's save folder when none is given.</param>
    public AnalyticProcessing(EcsWorld world, string? path = null)
    {
        (this.world, act) = (world, world.Filter<SenderAnalyticComponent>());
        file = new(path ?? Path.Combine(App.Files.Save, "statistics.jsonl"));
        services = new(file);
        reports = new(services);
    }

    public void Initialize(EcsWorld world) => eventMgr.Once(EventMsgType.GDPRConfirm, () => analyticMgr.InitAnalytics());

    public void Run()
    {
        foreach (var (entity, act) in act)
        {
            world.RemoveEntity(entity); // first, so that one that fails doesn't come back every frame
            if (act.type == AnalyticEventType.init)
            {
                isAgreed = true;
                services.InitAnalytic();
            }
            if (isAgreed)
            {
                Told?.Invoke(act);
                reports.Send(act);
            }
        }
        file.Update();
    }

    public void Destroy() => file.Dispose();
}

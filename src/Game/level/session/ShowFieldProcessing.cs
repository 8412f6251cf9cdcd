/// <summary>Deals a new level in, while the level's start waits for it.</summary>
public sealed class ShowFieldProcessing : IEcsSystem
{
    readonly ShowFieldChildProcessing deal = new();
    EcsFilter<WaitLoadingCloseComponent> _loadings = null!;
    EcsFilter<ShowGameComponent> _shows = null!;

    public void Initialize(EcsWorld world)
    {
        _loadings = world.Filter<WaitLoadingCloseComponent>();
        _shows = world.Filter<ShowGameComponent>();
        deal.Initialize(world);
    }

    public void Run()
    {
        if (!_loadings.IsEmpty || _shows.First is not { } show) return;
        if (show.state == ShowGameState.startshowfield)
        {
            deal.InitField();
            show.state = ShowGameState.showfield;
        }
        else if (show.state == ShowGameState.showfield) deal.Run(App.Clock.Delta);
    }
}

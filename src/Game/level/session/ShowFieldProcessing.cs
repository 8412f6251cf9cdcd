/// <summary>Deals a new level in, while the level's start waits for it.</summary>
public sealed class ShowFieldProcessing(EcsWorld world) : IEcsSystem
{
    /// <summary>
    /// InitField resets this one object for each new level, so deal.Run must not come before it;
    /// the two fall in separate frames, because the branch that starts the deal doesn't run it.
    /// </summary>
    readonly ShowFieldChildProcessing deal = new(world);
    readonly EcsFilter<ShowGameComponent> shows = world.Filter<ShowGameComponent>();

    public void Run()
    {
        if (waitMgr.Holds(Held.level) || shows.First is not { } show) return;
        if (show.state == ShowGameState.startshowfield)
        {
            deal.InitField();
            (show.state, show.is_dealing) = (ShowGameState.showfield, true);
        }
        else if (show.is_dealing)
        {
            deal.Run(App.Clock.Delta);
            // The deal hangs on this flag, not on the state, so it runs on when the state changes
            // midway.
            show.is_dealing = !deal.IsOver;
        }
    }
}

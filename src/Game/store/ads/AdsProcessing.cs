namespace Korva.Utilites;

/// <summary>Answers those who wait for a video. Without a service behind it, every one has failed to load.</summary>
public sealed class AdsProcessing(EcsWorld world) : IEcsSystem
{
    const int NoFill = 204;

    readonly EcsWorld _world = world;
    readonly EcsFilter<ShowVideoComponent> _show_video = world.Filter<ShowVideoComponent>();

    public void Run()
    {
        foreach (var (entity, _) in _show_video.Backwards)
        {
            var result = _world.New<AdsResultComplete>();
            (result.is_reward, result.is_dismissed, result.failed_show) = (false, false, false);
            (result.failed_load, result.error_code, result.tm_complete) = (true, NoFill, App.Clock.Real);
            _world.RemoveEntity(entity);
        }
    }
}

namespace Korva.Utilites;

public sealed class VibrationProcessing(EcsWorld world) : IEcsSystem
{
    readonly EcsWorld world = world;
    readonly EcsFilter<VibrationComponent> vibrationFilter = world.Filter<VibrationComponent>();

    // What was asked for while it is off is dropped, not kept for later.
    public void Run()
    {
        foreach (var (entity, request) in vibrationFilter.Backwards)
        {
            request.tm_wait -= App.Clock.Delta;
            if (vibrationMgr.IsVibrationEnable())
            {
                if (request.tm_wait > 0f) continue;
                Play(request.type);
            }
            world.RemoveEntity(entity);
        }
    }

    // strength of the slow and the quick motor, seconds
    static void Play(VibrationType type)
    {
        var (slow, quick, time) = type switch
        {
            VibrationType.soft => (.25f, 0f, .06f),
            VibrationType.success => (.3f, .5f, .18f),
            VibrationType.rigid => (.6f, .3f, .07f),
            VibrationType.failure => (.7f, .2f, .25f),
            VibrationType.selection => (0f, .25f, .03f),
            _ => default,
        };
        if (time > 0f) App.Device.Rumble(slow, quick, time);
    }
}

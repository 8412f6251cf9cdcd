namespace Korva.Utilites;

/// <summary>A request for a short shake.</summary>
public sealed class VibrationComponent
{
    public VibrationType type;
    public float tm_wait;
}

/// <summary>Vibration is off while there is one.</summary>
public sealed class VibrationPauseComponent;

/// <summary>Short shakes that go with what is played; felt on a gamepad.</summary>
public sealed class VibrationMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<VibrationPauseComponent> _pause = world.Filter<VibrationPauseComponent>();

    public void CreateVibration(VibrationType type, float tm_wait = 0f)
    {
        var request = _world.New<VibrationComponent>();
        (request.type, request.tm_wait) = (type, tm_wait);
    }

    public bool IsVibrationEnable() => _pause.IsEmpty;

    public void SetVibrationEnable(bool enable)
    {
        if (enable) _world.RemoveAll<VibrationPauseComponent>();
        else _world.One<VibrationPauseComponent>();
    }
}

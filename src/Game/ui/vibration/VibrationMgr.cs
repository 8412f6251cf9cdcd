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
    readonly EcsFilter<VibrationPauseComponent> pause = world.Filter<VibrationPauseComponent>();

    public void CreateVibration(VibrationType type, float tmWait = 0f)
    {
        var request = world.New<VibrationComponent>();
        (request.type, request.tm_wait) = (type, tmWait);
    }

    public bool IsVibrationEnable() => pause.IsEmpty;

    public void SetVibrationEnable(bool enable)
    {
        if (enable) world.RemoveAll<VibrationPauseComponent>();
        else world.One<VibrationPauseComponent>();
    }
}

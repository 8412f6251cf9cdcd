namespace Korva.Utilites;

/// <summary>All sound is asked for here, by the name of its event; <see cref="SoundProcessing"/> hands it on once a frame.</summary>
public sealed class SoundMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<SoundPauseComponent> _pause = world.Filter<SoundPauseComponent>();
    readonly EcsFilter<WwiseUniqueLoopContainer> _wwise_unique_container = world.Filter<WwiseUniqueLoopContainer>();
    uint wwise_id;

    public void SendWwiseEvent(WwiseName name, float value = 0f) => SendWwiseEvent(name, 0f, value);

    public void SendWwiseEvent(WwiseName name, float tm_wait, float value)
    {
        var request = _world.New<WwiseComponent>();
        (request.name, request.value, request.tm_wait) = (name, value, tm_wait);
    }

    /// <summary>Starts a loop on an emitter of its own; the id stops it.</summary>
    public uint StartWwiseLoopEvent(WwiseName name, float value = 0f)
    {
        Start(name, value, out _);
        CDebug.Log($"wwise event start: (loop) name={name}");
        return wwise_id;
    }

    /// <param name="tmwait">How long its emitter lives.</param>
    public void StartWwiseSingleEvent(WwiseName name, float tmwait, float value = 0f)
    {
        Start(name, value, out var entity);
        _world.Add<WwiseDestroyContainer>(entity).tmwait = tmwait;
        CDebug.Log($"wwise event start: (single) name={name}");
        _world.Apply();
    }

    /// <param name="name">The event that stops the loop.</param>
    public void StopWwiseLoopEvent(WwiseName name, uint id, float value = 0f)
    {
        if (!TryGetWwiseLoop(id, out var go))
        {
            App.Log.Error($"can't find wwise loop conteiner id={id}"); // sic
            return;
        }
        Request(name, value, go);
    }

    public bool TryGetWwiseLoop(uint id, out Node? go)
    {
        foreach (var (_, loop) in _wwise_unique_container.Backwards)
        {
            if (loop.event_id != id) continue;
            go = loop.go;
            return true;
        }
        go = null;
        return false;
    }

    /// <summary>Silences everything while something else plays over the game.</summary>
    public void WwiseSuspend() => App.Sound.Suspend();

    public void WwiseWakeUp() => App.Sound.Wake();

    public bool IsSoundEnable() => !IsPaused(SoundType.sound);

    public bool IsMusicEnable() => !IsPaused(SoundType.music);

    public void SetSoundEnable(bool enable) =>
        SetEnable(SoundType.sound, enable, enable ? WwiseName.sound_pause_stop : WwiseName.sound_pause_start);

    public void SetMusicEnable(bool enable) =>
        SetEnable(SoundType.music, enable, enable ? WwiseName.music_pause_stop : WwiseName.music_pause_start);

    public void StartCheckUserSoundStatus() => _world.One<CheckUserSoundStatus>();

    void SetEnable(SoundType type, bool enable, WwiseName request)
    {
        if (enable)
        {
            foreach (var (entity, pause) in _pause.Backwards)
                if (pause.soundType == type) _world.RemoveEntity(entity);
        }
        else if (!IsPaused(type)) _world.New<SoundPauseComponent>().soundType = type;
        SendWwiseEvent(request);
        _world.Apply();
    }

    bool IsPaused(SoundType type)
    {
        foreach (var (_, pause) in _pause)
            if (pause.soundType == type) return true;
        return false;
    }

    void Start(WwiseName name, float value, out int entity)
    {
        var loop = _world.New<WwiseUniqueLoopContainer>(out entity);
        (loop.event_id, loop.name, loop.go) = (++wwise_id, name, new($"Sound {name}", App.Scene.Lasting));
        Request(name, value, loop.go);
    }

    void Request(WwiseName name, float value, Node? go)
    {
        var request = _world.New<WwiseLoopComponent>();
        (request.name, request.value, request.go) = (name, value, go);
        _world.Apply();
    }
}

/*
 * Turns calls for sound into request entities in the world, which SoundProcessing.Run then hands
 * to the sound engine. Plain events, states and volumes go out as a WwiseComponent. A sound with
 * an emitter of its own goes through Start, which makes a WwiseUniqueLoopContainer and a
 * WwiseLoopComponent that share one node. A loop is stopped by the id its start returned, so the
 * caller has to keep that id. Whether sound or music is off is read from the SoundPauseComponent
 * entities, not from the engine.
 */
namespace Korva.Utilites;

/// <summary>All sound is asked for here, by the name of its event; <see cref="SoundProcessing"/> hands it on once a frame.</summary>
public sealed class SoundMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<SoundPauseComponent> pause = world.Filter<SoundPauseComponent>();
    readonly EcsFilter<WwiseUniqueLoopContainer> wwiseUniqueContainer = world.Filter<WwiseUniqueLoopContainer>();
    uint wwiseId;

    public void SendWwiseEvent(WwiseName name, float value = 0f) => SendWwiseEvent(name, 0f, value);

    public void SendWwiseEvent(WwiseName name, float tmWait, float value)
    {
        var request = world.New<WwiseComponent>();
        (request.name, request.value, request.tm_wait) = (name, value, tmWait);
    }

    /// <summary>Starts a loop on an emitter of its own; the id stops it.</summary>
    public uint StartWwiseLoopEvent(WwiseName name, float value = 0f)
    {
        Start(name, value, out _);
        CDebug.Log($"wwise event start: (loop) name={name}");
        // Start has just counted wwiseId up, so it still holds the id of this loop. Single sounds
        // use up ids too: after a loop with 1 and a single sound with 2, the next loop gets 3.
        return wwiseId;
    }

    /// <param name="tmWait">How long its emitter lives.</param>
    public void StartWwiseSingleEvent(WwiseName name, float tmWait, float value = 0f)
    {
        Start(name, value, out var entity);
        // This component sets a single sound apart from a loop: SoundProcessing counts time down
        // only for emitters that have it, so a loop never ends by time.
        world.Add<WwiseDestroyContainer>(entity).tmwait = tmWait;
        CDebug.Log($"wwise event start: (single) name={name}");
        world.Apply();
    }

    /// <param name="name">The event that stops the loop.</param>
    public void StopWwiseLoopEvent(WwiseName name, uint id, float value = 0f)
    {
        if (!TryGetWwiseLoop(id, out var go))
        {
            App.Log.Error($"can't find wwise loop conteiner id={id}"); // sic
            return;
        }
        // The stop event goes to the loop's own node, by which RunLoops can also find the
        // container again.
        Request(name, value, go);
    }

    public bool TryGetWwiseLoop(uint id, out Node? go)
    {
        foreach (var (_, loop) in wwiseUniqueContainer.Backwards)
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

    public void StartCheckUserSoundStatus() => world.One<CheckUserSoundStatus>();

    /// <summary>
    /// Switching off twice adds no second pause, and switching on removes every pause of the type.
    /// The request goes out in either case, even if nothing has changed, and sets the volume to 0
    /// or 1 when it is carried out.
    /// </summary>
    void SetEnable(SoundType type, bool enable, WwiseName request)
    {
        if (enable)
        {
            foreach (var (entity, pause) in pause.Backwards)
                if (pause.soundType == type) world.RemoveEntity(entity);
        }
        else if (!IsPaused(type)) world.New<SoundPauseComponent>().soundType = type;
        SendWwiseEvent(request);
        world.Apply();
    }

    bool IsPaused(SoundType type)
    {
        foreach (var (_, pause) in pause)
            if (pause.soundType == type) return true;
        return false;
    }

    void Start(WwiseName name, float value, out int entity)
    {
        var loop = world.New<WwiseUniqueLoopContainer>(out entity);
        (loop.event_id, loop.name, loop.go) = (++wwiseId, name, new($"Sound {name}", App.Scene.Lasting));
        Request(name, value, loop.go);
    }

    void Request(WwiseName name, float value, Node? go)
    {
        var request = world.New<WwiseLoopComponent>();
        (request.name, request.value, request.go) = (name, value, go);
        world.Apply();
    }
}

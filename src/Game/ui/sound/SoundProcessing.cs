namespace Korva.Utilites;

/// <summary>Hands the frame's sound requests to the player, and ends the emitters whose time is over.</summary>
public sealed class SoundProcessing(EcsWorld world) : IEcsSystem
{
    const float IdleTime = 20f; // seconds without a touch until the music grows calm

    static readonly string[] EventNames = Enum.GetNames<WwiseName>();

    readonly EcsWorld _world = world;
    readonly EcsFilter<WwiseComponent> _wwise = world.Filter<WwiseComponent>();
    readonly EcsFilter<WwiseLoopComponent> _wwise_loop = world.Filter<WwiseLoopComponent>();
    readonly EcsFilter<WwiseUniqueLoopContainer> _wwise_unique_container = world.Filter<WwiseUniqueLoopContainer>();
    readonly EcsFilter<WwiseUniqueLoopContainer, WwiseDestroyContainer> _wwise_container_destroy = world.Filter<WwiseUniqueLoopContainer, WwiseDestroyContainer>();
    readonly EcsFilter<CheckUserSoundStatus> _check_user_sound_status = world.Filter<CheckUserSoundStatus>();
    Node? service_go;
    double last_sound_status_check = 15f;
    bool is_status_active = true;

    public void Initialize(EcsWorld world)
    {
        eventMgr.Once(EventMsgType.LoadingSceneInit, () => service_go = new("Sound", App.Scene.Lasting));
        // start-up waits for this answer, whether there is a sound card or not
        eventMgr.Once(EventMsgType.GDPRConfirm, () => eventMgr.AddSender(null, EventMsgType.SoundReady));
    }

    public void Run()
    {
        var delta = App.Clock.Delta;
        foreach (var (entity, request) in _wwise)
        {
            request.tm_wait -= delta;
            if (request.tm_wait > 0f && request.name != WwiseName.none) continue;
            Apply(request.name, request.value);
            _world.RemoveEntity(entity);
        }
        RunLoops();
        WatchPlayer();
        foreach (var (entity, emitter, end) in _wwise_container_destroy.Backwards)
        {
            end.tmwait -= delta;
            if (end.tmwait < 0f) End(entity, emitter);
        }
    }

    void Apply(WwiseName name, float value)
    {
        if (name == WwiseName.none) return;
        if (SoundStates.States.TryGetValue(name, out var state)) App.Sound.SetState(state.Group, state.Value);
        else if (SoundStates.Switches.TryGetValue(name, out var choice)) App.Sound.SetSwitch(choice.Group, choice.Value, service_go);
        else if (SoundStates.Parameters.TryGetValue(name, out var parameter)) App.Sound.SetParameter(parameter.Name, parameter.Value);
        else if (name == WwiseName.music_intense) App.Sound.SetParameter(SoundStates.Intensity, value);
        else App.Sound.Post(EventNames[(int)name], service_go);
    }

    void RunLoops()
    {
        foreach (var (entity, request) in _wwise_loop)
        {
            App.Sound.Post(EventNames[(int)request.name], request.go);
            if (request.name is WwiseName.bomb_fuse_loop_stop or WwiseName.bomb_tick_after_1_loop_stop or WwiseName.bomb_falling_cards_stop)
                foreach (var (container, loop) in _wwise_unique_container.Backwards)
                    if (loop.go == request.go) End(container, loop);
            _world.RemoveEntity(entity);
        }
    }

    void WatchPlayer()
    {
        if (_check_user_sound_status.IsEmpty) return;
        var now = App.Clock.Real;
        if (App.Input.Count > 0) last_sound_status_check = now;
        var active = now - last_sound_status_check <= IdleTime;
        if (active == is_status_active) return;
        is_status_active = active;
        soundMgr.SendWwiseEvent(active ? WwiseName.switch_user_status_active : WwiseName.switch_user_status_idle);
    }

    void End(int entity, WwiseUniqueLoopContainer emitter)
    {
        emitter.go?.Destroy();
        _world.RemoveEntity(entity);
    }
}

/*
 * Each Run carries out the plain requests whose wait is over, posts the emitter requests, watches
 * for an idle player and then ends single emitters. Apply picks the engine call by looking the
 * name up in SoundStates, while RunLoops posts its names as events without a lookup. Posting comes
 * before the countdown, so even a single sound with a time of 0 is posted before its emitter goes.
 */
namespace Korva.Utilites;

/// <summary>Hands the frame's sound requests to the player, and ends the emitters whose time is over.</summary>
public sealed class SoundProcessing(EcsWorld world) : IEcsSystem
{
    const float IdleTime = 20f; // seconds without a touch until the music grows calm

    /// <summary>
    /// GetNames sorts by value, so indexing with (int)name gives the right text only while the
    /// values of WwiseName run from 0 without gaps or doubles.
    /// </summary>
    static readonly string[] eventNames = Enum.GetNames<WwiseName>();

    readonly EcsWorld world = world;
    readonly EcsFilter<WwiseComponent> wwise = world.Filter<WwiseComponent>();
    readonly EcsFilter<WwiseLoopComponent> wwiseLoop = world.Filter<WwiseLoopComponent>();
    readonly EcsFilter<WwiseUniqueLoopContainer> wwiseUniqueContainer = world.Filter<WwiseUniqueLoopContainer>();
    readonly EcsFilter<WwiseUniqueLoopContainer, WwiseDestroyContainer> wwiseContainerDestroy = world.Filter<WwiseUniqueLoopContainer, WwiseDestroyContainer>();
    readonly EcsFilter<CheckUserSoundStatus> checkUserSoundStatus = world.Filter<CheckUserSoundStatus>();
    Node? serviceGo;
    /// <summary>
    /// While nobody touches anything, the player counts as active until Real passes 35, which is
    /// this 15 plus IdleTime.
    /// </summary>
    double lastSoundStatusCheck = 15f;
    bool isStatusActive = true;

    public void Initialize(EcsWorld world)
    {
        eventMgr.Once(EventMsgType.LoadingSceneInit, () => serviceGo = new("Sound", App.Scene.Lasting));
        // start-up waits for this answer, whether there is a sound card or not
        eventMgr.Once(EventMsgType.GDPRConfirm, () => eventMgr.AddSender(null, EventMsgType.SoundReady));
    }

    public void Run()
    {
        var delta = App.Clock.Delta;
        foreach (var (entity, request) in wwise)
        {
            request.tm_wait -= delta;
            // A wait of .05 at a delta of .02 leaves .03, .01 and -.01, so the third Run applies
            // it. The name none doesn't wait: its request is dropped at once.
            if (request.tm_wait > 0f && request.name != WwiseName.none) continue;
            Apply(request.name, request.value);
            world.RemoveEntity(entity);
        }
        RunLoops();
        WatchPlayer();
        foreach (var (entity, emitter, end) in wwiseContainerDestroy.Backwards)
        {
            end.tmwait -= delta;
            if (end.tmwait < 0f) End(entity, emitter);
        }
    }

    /// <summary>
    /// The value counts only for music_intense; names in Parameters bring their own fixed number,
    /// and the other calls take none.
    /// </summary>
    void Apply(WwiseName name, float value)
    {
        if (name == WwiseName.none) return;
        if (SoundStates.States.TryGetValue(name, out var state)) App.Sound.SetState(state.Group, state.Value);
        else if (SoundStates.Switches.TryGetValue(name, out var choice)) App.Sound.SetSwitch(choice.Group, choice.Value, serviceGo);
        else if (SoundStates.Parameters.TryGetValue(name, out var parameter)) App.Sound.SetParameter(parameter.Name, parameter.Value);
        else if (name == WwiseName.music_intense) App.Sound.SetParameter(SoundStates.Intensity, value);
        else App.Sound.Post(eventNames[(int)name], serviceGo);
    }

    void RunLoops()
    {
        foreach (var (entity, request) in wwiseLoop)
        {
            App.Sound.Post(eventNames[(int)request.name], request.go);
            // These stop events end the emitter as well, after they have been posted on it. The
            // container is found by its node, since the request carries no id.
            if (request.name is WwiseName.bomb_fuse_loop_stop or WwiseName.bomb_tick_after_1_loop_stop or WwiseName.bomb_falling_cards_stop)
                foreach (var (container, loop) in wwiseUniqueContainer.Backwards)
                    if (loop.go == request.go) End(container, loop);
            world.RemoveEntity(entity);
        }
    }

    void WatchPlayer()
    {
        if (checkUserSoundStatus.IsEmpty) return;
        var now = App.Clock.Real;
        if (App.Input.Count > 0) lastSoundStatusCheck = now;
        var active = now - lastSoundStatusCheck <= IdleTime;
        if (active == isStatusActive) return;
        isStatusActive = active;
        // The plain requests of this Run have already been gone through, so the switch is made in
        // the next Run at the earliest.
        soundMgr.SendWwiseEvent(active ? WwiseName.switch_user_status_active : WwiseName.switch_user_status_idle);
    }

    void End(int entity, WwiseUniqueLoopContainer emitter)
    {
        emitter.go?.Destroy();
        world.RemoveEntity(entity);
    }
}

// How the reels run and stop, one after the other. A large prize often creeps into its place.
public sealed partial class SlotLocation
{
    /// <summary>Seconds, and world units a second. Each reel's start counts from that of the reel before it.</summary>
    public record struct SlotConfig(
        float tmmove, float delta_slot_tm, float curdelta_start_slot_tm_1, float curdelta_start_slot_tm_2, float curdelta_start_slot_tm_3,
        float move_speed, float time_to_speed);

    /// <summary>The next spin uses it; the developers' console can change it.</summary>
    public SlotConfig config = new(1.5f, .8f, .2f, .15f, .3f, 6000f, .25f);

    /// <summary>
    /// A reel goes from spins to bounces and then to still. Only the last one can take creeps in
    /// place of bounces.
    /// </summary>
    enum Motion { still, spins, bounces, creeps }

    const float BounceSeconds = .15f, BounceWay = 90f, CreepSeconds = .6f;
    const float LastSpeed = 4000f, CreepSpeed = 1000f, SharpSpeed = 4000f;
    const float NearLine = 170f, FarFromLine = 350f;
    const float LongestStep = 160f; // in a slow frame the symbol must not jump over the range in which it is looked for
    const int Creeping = 60; // of a hundred large prizes

    readonly SlotReel[] reels = new SlotReel[3];
    readonly Motion[] motions = new Motion[3];
    /// <summary>
    /// Only the first positive delay counts down, so they add up: with the preset values the reels
    /// start after about .2, .35 and .65 s.
    /// </summary>
    readonly float[] delays = new float[3], runs = new float[3]; // seconds until it starts, and since
    SlotType[] targets = [];
    /// <summary>
    /// curTmMove runs once all reels have started; curDeltaSlotTm runs from the last call of Stop.
    /// </summary>
    float curTmMove, curDeltaSlotTm, creepWay;
    bool isAlmost3;

    /// <summary>
    /// True from StartReels on, even while the reels wait for their start, so IsPlay refuses a
    /// second spin at once.
    /// </summary>
    bool IsReelMoving => Array.Exists(motions, static motion => motion != Motion.still);

    void StartReels(SlotRewardType reward)
    {
        targets = GetPicture(reward, App.Scatter);
        // The range relies on the order in which SlotRewardType declares its members.
        isAlmost3 = reward is >= SlotRewardType.coins1 and <= SlotRewardType.wild && App.Scatter.Next(100) < Creeping;
        (delays[0], delays[1], delays[2]) = (config.curdelta_start_slot_tm_1, config.curdelta_start_slot_tm_2, config.curdelta_start_slot_tm_3);
        Array.Clear(runs);
        Array.Fill(motions, Motion.spins);
        curTmMove = curDeltaSlotTm = 0f;
        soundMgr.SendWwiseEvent(WwiseName.slot_machine_loop);
    }

    void RunReels(float delta)
    {
        if (!IsReelMoving) return;
        // Reels before the waiting one already spin, and those after it stand. With -1 nobody
        // waits and all may run.
        var waiting = Array.FindIndex(delays, static delay => delay > 0f);
        if (waiting >= 0) delays[waiting] -= delta;
        else curTmMove += delta;
        if (motions[0] != Motion.spins) curDeltaSlotTm += delta;
        for (var reel = 0; reel < reels.Length; reel++)
            switch (motions[reel])
            {
                case Motion.spins when waiting < 0 || reel < waiting: Spin(reel, delta); break;
                case Motion.bounces: Bounce(reel, delta); break;
                case Motion.creeps: Creep(reel, delta); break;
            }
    }

    void Spin(int reel, float delta)
    {
        runs[reel] += delta;
        // The last reel slows down once the second has stopped. Stop has just set curDeltaSlotTm
        // to 0, so the slowing begins at full speed.
        var slowing = reel == 2 && motions[1] != Motion.spins;
        var last = isAlmost3 ? CreepSpeed : LastSpeed;
        // Halfway through the .8 s the last reel runs at 3500 if it is going to creep and at 5000
        // if not. Before that, speed grows evenly from the reel's start; the small minimum avoids
        // a division by zero when the console sets that time to 0.
        var speed = slowing ? float.Lerp(config.move_speed, last, Math.Clamp(curDeltaSlotTm / config.delta_slot_tm, 0f, 1f))
            : config.move_speed * Math.Min(runs[reel] / MathF.Max(config.time_to_speed, .001f), 1f);
        // A reel about to creep gets sharp at 4000, which it reaches after .32 s, so the player
        // can read the symbols as they come. Otherwise the limit is 3000, and an ordinary last
        // reel, which never goes below 4000, stays blurred until it stops.
        reels[reel].IsBlurred = speed > (slowing && isAlmost3 ? SharpSpeed : config.move_speed / 2f);
        // The narrower of the two ranges searched below lies between 180 and 350 and is 170 wide,
        // so a step of 160 cannot pass over it.
        reels[reel].Fall(Math.Min(speed * App.Clock.SmoothDelta, LongestStep));

        // The first reel goes by the total time, the others by the time since the reel before them
        // stopped. A reel that is due still spins on until its target comes into range.
        var isDue = reel == 0 ? curTmMove > config.tmmove : motions[reel - 1] != Motion.spins && curDeltaSlotTm > config.delta_slot_tm;
        if (!isDue) return;
        var above = reels[reel].Above(targets[reel]);
        if (reel == 2 && isAlmost3)
        {
            // Takes the symbol while it is still well away from the line, to leave it a way to
            // creep.
            if (above is > NearLine + 10f and < FarFromLine) StartCreep(reel, above);
        }
        else if (Math.Abs(above) < NearLine) Stop(reel);
    }

    /// <summary>
    /// Also restarts curDeltaSlotTm, from which the next reel measures its turn.
    /// </summary>
    void Stop(int reel)
    {
        soundMgr.SendWwiseEvent(reel == 2 ? WwiseName.slot_final_click : WwiseName.slot_click);
        if (reel == 1) soundMgr.SendWwiseEvent(WwiseName.slot_machine_slow_stop);
        reels[reel].Stop(targets[reel]);
        (motions[reel], runs[reel], curDeltaSlotTm) = (Motion.bounces, 0f, 0f);
    }

    void Bounce(int reel, float delta)
    {
        runs[reel] += delta;
        var t = Math.Min(runs[reel] / BounceSeconds, 1f);
        // Half a sine wave: 90 units away at .075 s and back at the end, where 0 is set outright
        // so that no rounding is left.
        reels[reel].Place(t < 1f ? BounceWay * MathF.Sin(MathF.PI * t) : 0f);
        if (t >= 1f) Rest(reel);
    }

    void StartCreep(int reel, float above)
    {
        soundMgr.SendWwiseEvent(WwiseName.slot_slow_loop_stop);
        reels[reel].Stop(targets[reel]);
        // Stop sets the reel to its target, and this moves it back by the distance still to go,
        // where Creep takes over. From 300 away the offset is -300, then -150 at .3 s and 0 at .6
        // s.
        reels[reel].Place(-above);
        (motions[reel], runs[reel], creepWay) = (Motion.creeps, 0f, above);
    }

    void Creep(int reel, float delta)
    {
        runs[reel] += delta;
        var t = Math.Min(runs[reel] / CreepSeconds, 1f);
        reels[reel].Place(-creepWay * (1f - t));
        if (t >= 1f) Rest(reel);
    }

    /// <summary>
    /// The last reel ends the play. It is set to still first, so that it no longer counts as moving
    /// when EndPlay runs.
    /// </summary>
    void Rest(int reel)
    {
        motions[reel] = Motion.still;
        if (reel == 2) EndPlay();
    }
}

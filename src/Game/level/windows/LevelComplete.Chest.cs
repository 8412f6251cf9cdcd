// The panel's chest: it flies to the middle, grows and opens, and light and sparks come with it.
public sealed partial class LevelComplete
{
    const float ChestWait = .15f, ChestSeconds = 1f, ChestRest = -50f, ChestDrop = -20f;
    const float ButtonsAfterChest = 2.2f, SparkleLife = 14f;
    const float GlideSeconds = .25f, StillScale = .78f;

    Rectangle MainChestRec => field ??= Part("Center/Chest").MakeRect();
    Rectangle ParticlesFlyRec => field ??= Part("Center/ParticlesFlyMain").MakeRect();
    Node ParticleOriginal => field ??= Part("Center/ParticlesOpen/Body");
    Node ParticleLeft => field ??= Part("Center/ParticlesOpen/Left");
    Node ParticleRight => field ??= Part("Center/ParticlesOpen/Right");
    Node ChestBodyTr => field ??= Part("Center/Chest/body");
    Node ParticlesLockGo => field ??= Part("Center/ParticlesOpenLock");
    Particles ParticlesFly => field ??= Part<Particles>("Center/ParticlesFlyMain/ParticlesFly");
    Animator Chest => field ??= Part<Animator>("Center/Chest/body");
    /// <summary>
    /// Where the flight begins, in the units of Center; RunChest measures the whole way from here.
    /// </summary>
    Vector2 chestStart;
    float chestWaitTime, chestCurTime, tmWaitLeft, tmWaitRight;
    /// <summary>
    /// chestMoved is true from InitChest until the landing, particleMoved from the landing on. The
    /// others let a step of the flight happen once.
    /// </summary>
    bool chestMoved, chestAnimStarted, isParticleFlyStopped, isParticleOpenStart, particleMoved;

    void InitChest()
    {
        ParticleOriginal.Active = ParticlesLockGo.Active = false;

        // The panel's chest is taken from the canvas to the world and into Center, then lowered by
        // 20. Without a panel body or canvas the start is the resting place, and the chest only
        // grows there.
        chestStart = gameConsole is { HasBody: true } console && wndMgr.GetCameraCmp()?.canvas is { } canvas
            ? Part("Center").ToLocal(canvas.Node.ToWorld(console.GetChestPos())) + new Vector2(0f, ChestDrop) : new(0f, ChestRest);
        MainChestRec.AnchoredPosition = chestStart;
        MainChestRec.Node.Active = false;
        (chestWaitTime, chestMoved) = (ChestWait, true);

        // it glides to the place of the still picture that takes over from it
        tweenMgr.Wait(AnimTm - GlideSeconds, Node, () =>
        {
            var still = Part("Center/Reward").LocalPosition + Part("Center/Reward/Chest").LocalPosition;
            tweenMgr.Move(MainChestRec.Node, MainChestRec.Node.LocalPosition, still, GlideSeconds, checkObj: true).SetEase(Easing.Ease.EaseInOutQuad);
            tweenMgr.Scale(ChestBodyTr, Vector3.One, new(StillScale, StillScale, 1f), GlideSeconds, checkObj: true);
        });
        // The fade begins TmView after the glide has ended: the glide starts a quarter of a second
        // before AnimTm and lasts just that long.
        tweenMgr.CGAlpha(MainChestRec.Node.GetOrAdd<Group>(), 1f, 0f, TmView).SetDelay(AnimTm + TmView);
    }

    void RunChest()
    {
        // The wait counts down only while chestMoved is set, and after the landing nothing below
        // runs any more.
        if (!chestMoved || (chestWaitTime -= App.Clock.Delta) > 0f) return;
        if (!chestAnimStarted) StartChest();
        chestCurTime += App.Clock.Delta;
        var t = chestCurTime / ChestSeconds;
        // Sideways the way shrinks to 0, the middle: a start at 400 is at 200 when t is .5. The
        // height passes ChestRest a little and comes back.
        Vector2 place = new(chestStart.X * (1f - Easing.EaseInOutQuad(t)), chestStart.Y + (ChestRest - chestStart.Y) * Easing.EaseOutBack(t));
        MainChestRec.AnchoredPosition = ParticlesFlyRec.AnchoredPosition = place;
        // Grows from 1 to 2.8 and is 1.9 halfway.
        var trail = 1f + 1.8f * Math.Min(t, 1f);
        ParticlesFlyRec.Node.LocalScale = new(trail, trail, 1f);
        // Starts at a quarter of the size and is .625 halfway. The clamp holds it at 1 in the last
        // frame, where t is past the end.
        var size = Math.Clamp(.25f + .75f * Easing.EaseInOutCubic(t), .25f, 1f);
        ChestBodyTr.LocalScale = new(size, size, 1f);
        if (t > .75f && !isParticleFlyStopped)
        {
            // The flag keeps Stop from being sent again in each frame that is left.
            isParticleFlyStopped = true;
            ParticlesFly.Stop();
        }
        if (t > .85f && !isParticleOpenStart)
        {
            isParticleOpenStart = true;
            ParticlesLockGo.Active = true;
        }
        if (t > 1f) LandChest();
    }

    void StartChest()
    {
        chestAnimStarted = true;
        MainChestRec.Node.Active = true;
        Chest.Speed = .95f;
        Chest.Play("Opening");
        // The panel's chest goes off in the same step in which this one appears, so that two are
        // not seen.
        gameConsole?.EnableChest(false);
        soundMgr.SendWwiseEvent(WwiseName.levelcomplete_start);
        ParticlesFly.Play();
    }

    void LandChest()
    {
        (chestMoved, particleMoved) = (false, true);
        // The last frame comes with t above 1, so the exact resting place is set here.
        MainChestRec.AnchoredPosition = new(0f, ChestRest);
        soundMgr.SendWwiseEvent(WwiseName.levelcomplete_stop);
        (tmWaitLeft, tmWaitRight) = (Between(.01f, .7f), Between(.01f, .7f));
        tweenMgr.Wait(ButtonsAfterChest, Node, ShowButtons);
    }

    void RunSparkles()
    {
        if (!particleMoved) return;
        Sparkle(ref tmWaitLeft, ParticleLeft);
        Sparkle(ref tmWaitRight, ParticleRight);
    }

    void Sparkle(ref float wait, Node side)
    {
        // The wait belongs to the caller's side and is passed by reference, so both sides count on
        // their own.
        wait -= App.Clock.Delta;
        if (wait > 0f) return;
        wait = Between(1f, 2f);
        var sparkle = ParticleOriginal.Clone(side);
        sparkle.LocalPosition = Vector3.Zero;
        // The pattern was switched off in InitChest, so its copy has to be switched on.
        sparkle.Active = true;
        // Sparkles of one side come at least a second apart, so about 14 of them live at a time at
        // most.
        sparkle.Destroy(SparkleLife);
    }

    // The player may leave while they still play.
    void StopSounds()
    {
        // Both flags hold only between StartChest and LandChest. Before that the sound has not
        // begun, and after it LandChest has stopped it.
        if (chestMoved && chestAnimStarted) soundMgr.SendWwiseEvent(WwiseName.levelcomplete_stop);
        if (coinsStarted && coinsStartedSound) StopCount();
    }

    static float Between(float least, float most) => least + (most - least) * App.Scatter.NextSingle();
}

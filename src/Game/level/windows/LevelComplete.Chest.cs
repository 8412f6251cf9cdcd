// The panel's chest: it flies to the middle, grows and opens, and light and sparks come with it.
public sealed partial class LevelComplete
{
    const float ChestWait = .15f, ChestSeconds = 1f, ChestRest = -50f, ChestDrop = -20f;
    const float ButtonsAfterChest = 2.2f, SparkleLife = 14f;
    const float GlideSeconds = .25f, StillScale = .78f;

    Rectangle main_chest_rec => field ??= Part("Center/Chest").MakeRect();
    Rectangle particles_fly_rec => field ??= Part("Center/ParticlesFlyMain").MakeRect();
    Node particle_original => field ??= Part("Center/ParticlesOpen/Body");
    Node particle_left => field ??= Part("Center/ParticlesOpen/Left");
    Node particle_right => field ??= Part("Center/ParticlesOpen/Right");
    Node chest_body_tr => field ??= Part("Center/Chest/body");
    Node particles_lock_go => field ??= Part("Center/ParticlesOpenLock");
    Particles particles_fly => field ??= Part<Particles>("Center/ParticlesFlyMain/ParticlesFly");
    Animator chest => field ??= Part<Animator>("Center/Chest/body");
    Vector2 strt_chest_pos;
    float chest_waittime, chest_curtime, tmwait_left, tmwait_right;
    bool chest_moved, chest_anim_started, is_particle_fly_stopped, is_particle_open_start, particle_moved;

    void InitChest()
    {
        particle_original.Active = particles_lock_go.Active = false;

        strt_chest_pos = game_console is { HasBody: true } console && wndMgr.GetCameraCmp()?.canvas is { } canvas
            ? Part("Center").ToLocal(canvas.Node.ToWorld(console.GetChestPos())) + new Vector2(0f, ChestDrop) : new(0f, ChestRest);
        main_chest_rec.AnchoredPosition = strt_chest_pos;
        main_chest_rec.Node.Active = false;
        (chest_waittime, chest_moved) = (ChestWait, true);

        // it glides to the place of the still picture that takes over from it
        tweenMgr.Wait(anim_tm - GlideSeconds, Node, () =>
        {
            var still = Part("Center/Reward").LocalPosition + Part("Center/Reward/Chest").LocalPosition;
            tweenMgr.Move(main_chest_rec.Node, main_chest_rec.Node.LocalPosition, still, GlideSeconds, checkobj: true).SetEase(Easing.Ease.EaseInOutQuad);
            tweenMgr.Scale(chest_body_tr, Vector3.One, new(StillScale, StillScale, 1f), GlideSeconds, checkobj: true);
        });
        tweenMgr.CGAlpha(main_chest_rec.Node.GetOrAdd<Group>(), 1f, 0f, tm_view).SetDelay(anim_tm + tm_view);
    }

    void RunChest()
    {
        if (!chest_moved || (chest_waittime -= App.Clock.Delta) > 0f) return;
        if (!chest_anim_started) StartChest();
        chest_curtime += App.Clock.Delta;
        var t = chest_curtime / ChestSeconds;
        Vector2 place = new(strt_chest_pos.X * (1f - Easing.EaseInOutQuad(t)), strt_chest_pos.Y + (ChestRest - strt_chest_pos.Y) * Easing.EaseOutBack(t));
        main_chest_rec.AnchoredPosition = particles_fly_rec.AnchoredPosition = place;
        var trail = 1f + 1.8f * Math.Min(t, 1f);
        particles_fly_rec.Node.LocalScale = new(trail, trail, 1f);
        var size = Math.Clamp(.25f + .75f * Easing.EaseInOutCubic(t), .25f, 1f);
        chest_body_tr.LocalScale = new(size, size, 1f);
        if (t > .75f && !is_particle_fly_stopped)
        {
            is_particle_fly_stopped = true;
            particles_fly.Stop();
        }
        if (t > .85f && !is_particle_open_start)
        {
            is_particle_open_start = true;
            particles_lock_go.Active = true;
        }
        if (t > 1f) LandChest();
    }

    void StartChest()
    {
        chest_anim_started = true;
        main_chest_rec.Node.Active = true;
        chest.Speed = .95f;
        chest.Play("Opening");
        game_console?.EnableChest(false);
        soundMgr.SendWwiseEvent(WwiseName.levelcomplete_start);
        particles_fly.Play();
    }

    void LandChest()
    {
        (chest_moved, particle_moved) = (false, true);
        main_chest_rec.AnchoredPosition = new(0f, ChestRest);
        soundMgr.SendWwiseEvent(WwiseName.levelcomplete_stop);
        (tmwait_left, tmwait_right) = (Between(.01f, .7f), Between(.01f, .7f));
        tweenMgr.Wait(ButtonsAfterChest, Node, ShowButtons);
    }

    void RunSparkles()
    {
        if (!particle_moved) return;
        Sparkle(ref tmwait_left, particle_left);
        Sparkle(ref tmwait_right, particle_right);
    }

    void Sparkle(ref float wait, Node side)
    {
        wait -= App.Clock.Delta;
        if (wait > 0f) return;
        wait = Between(1f, 2f);
        var sparkle = particle_original.Clone(side);
        sparkle.LocalPosition = Vector3.Zero;
        sparkle.Active = true;
        sparkle.Destroy(SparkleLife);
    }

    // Somebody may leave while they still sound.
    void StopSounds()
    {
        if (chest_moved && chest_anim_started) soundMgr.SendWwiseEvent(WwiseName.levelcomplete_stop);
        if (coins_started && coins_started_sound) StopCount();
    }

    static float Between(float least, float most) => least + (most - least) * App.Scatter.NextSingle();
}

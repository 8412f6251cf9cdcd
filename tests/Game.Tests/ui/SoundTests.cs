/// <summary>
/// Checks sound and vibration requests from the manager call to the device, frame by frame.
/// Requests go to soundMgr and vibrationMgr, the systems work them off on each Run, and the tests
/// read the outcome from the silent sound device or the recorded rumbles. The managers are reached
/// through shared state, so the constructor clears them and builds them anew on a fresh world, and
/// Dispose clears them again. Classes of the same xUnit collection do not run in parallel, so they
/// cannot disturb one another through that state.
/// </summary>
[Collection("managers")]
public sealed class SoundTests : IDisposable
{
    readonly Loop loop = Loop.Start(new() { Headless = true });
    readonly EcsWorld world = new();
    readonly EcsSystems systems;
    readonly List<float> shakes = [];

    public SoundTests()
    {
        WorldModelLocator.Cleanup();
        WorldMgr.InitWorldManagers(world);
        systems = new EcsSystems(world).Add(new SoundProcessing(world)).Add(new VibrationProcessing(world));
        systems.Initialize();
        App.Device.Rumble = (_, _, seconds) => shakes.Add(seconds);
    }

    public void Dispose() => WorldModelLocator.Cleanup();

    /// <summary>
    /// Entries add up from frame to frame, in the order in which the device got them. The cast
    /// needs the silent device of a headless loop.
    /// </summary>
    string Heard => string.Join(' ', ((SilentSound)App.Sound).Last);

    void Seconds(float time)
    {
        // The margin of .001 absorbs rounding: .4f less four times .1f may leave a tiny rest,
        // which must not buy a fifth frame.
        for (var left = time; left > .001f; left -= .1f)
        {
            loop.Frame(.1f);
            systems.Run();
        }
    }

    [Fact]
    public void A_sound_comes_when_its_wait_is_over()
    {
        soundMgr.SendWwiseEvent(WwiseName.none);
        // Four frames make .4 s, short of this wait of .45 s; nine make .9 s. The event none above
        // leaves no entry.
        soundMgr.SendWwiseEvent(WwiseName.card_flies, .45f, 0f);
        soundMgr.SendWwiseEvent(WwiseName.button_click);
        Seconds(.4f);
        Assert.Equal("button_click", Heard);
        Seconds(.5f);
        Assert.Equal("button_click card_flies", Heard);
    }

    [Theory]
    [InlineData(WwiseName.taro_state_card_3, 0f, "STATE_Taro=II")]
    [InlineData(WwiseName.taro_state_card_priestess, 0f, "STATE_Taro=II")]
    [InlineData(WwiseName.music_phase_minus, 0f, "music_phase=-1")]
    [InlineData(WwiseName.music_intense, 1.5f, "music_intense=1.5")]
    [InlineData(WwiseName.ambience_notredame, 0f, "STATE_Location=NotreDame")]
    [InlineData(WwiseName.guest_character_benking, 0f, "guest_character=BenKing")]
    public void Some_names_set_something_instead_of_sounding(WwiseName name, float value, string heard)
    {
        // For music_intense the 1.5f becomes the value that is set, though card_flies takes the
        // same argument as a wait.
        soundMgr.SendWwiseEvent(name, value);
        Seconds(.2f); // the systems see it from the next frame on
        Assert.Equal(heard, Heard);
    }

    [Fact]
    public void The_switches_hold_until_they_are_turned_back()
    {
        soundMgr.SetSoundEnable(false);
        soundMgr.SetSoundEnable(false);
        soundMgr.SetMusicEnable(false);
        soundMgr.SetMusicEnable(true);
        // Asked before any frame has run, so the switches must count from the call itself.
        Assert.Equal((false, true), (soundMgr.IsSoundEnable(), soundMgr.IsMusicEnable()));
        soundMgr.SetSoundEnable(true);
        Assert.True(soundMgr.IsSoundEnable());
        Seconds(.1f);
        // Repeated calls are passed on as well: five calls, five entries.
        Assert.Equal("volume_sfx=0 volume_sfx=0 volume_music=0 volume_music=1 volume_sfx=1", Heard);
    }

    [Fact]
    public void The_fuse_of_a_bomb_burns_on_an_emitter_of_its_own()
    {
        // This takes number 1, the loop 2. Emitter 1 lasts .25 s: still there after two frames,
        // gone after four.
        soundMgr.StartWwiseSingleEvent(WwiseName.bomb_explosion, .25f);
        var fuse = soundMgr.StartWwiseLoopEvent(WwiseName.bomb_fuse_loop);
        Assert.Equal(2u, fuse);
        Seconds(.2f);
        Assert.True(soundMgr.TryGetWwiseLoop(1, out _));
        Seconds(.2f);
        Assert.False(soundMgr.TryGetWwiseLoop(1, out _));

        Assert.True(soundMgr.TryGetWwiseLoop(fuse, out var emitter));
        soundMgr.StopWwiseLoopEvent(WwiseName.bomb_fuse_loop_stop, fuse);
        Seconds(.1f);
        Assert.False(emitter.Exists());
        Assert.False(soundMgr.TryGetWwiseLoop(fuse, out _));
        Assert.Equal("bomb_explosion bomb_fuse_loop bomb_fuse_loop_stop", Heard);
    }

    [Fact]
    public void The_music_calms_down_while_the_player_is_away()
    {
        soundMgr.StartCheckUserSoundStatus();
        Seconds(36f);
        Assert.Equal("switch_user_status=idle", Heard);
        App.Input.Feed(0, TouchPhase.Began, new(10f, 10f));
        Seconds(.3f);
        Assert.Equal("switch_user_status=idle switch_user_status=active", Heard);
    }

    [Fact]
    public void Shakes_missed_while_vibration_is_off_are_not_made_up_for_later()
    {
        vibrationMgr.CreateVibration(VibrationType.soft, .25f);
        Seconds(.2f);
        Assert.Empty(shakes);
        Seconds(.1f);
        Assert.Single(shakes);

        vibrationMgr.CreateVibration(VibrationType.rigid, .2f);
        // Off for one frame only and on again before the .2 s are over, so the waiting shake must
        // be dropped, not just held back.
        vibrationMgr.SetVibrationEnable(false);
        Seconds(.1f);
        vibrationMgr.SetVibrationEnable(true);
        Seconds(.5f);
        Assert.Single(shakes);
    }
}

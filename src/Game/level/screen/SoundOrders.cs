/// <summary>Sounds and vibrations that the field asks for.</summary>
public sealed class SoundOrders(LevelScene scene) : OrderPlayer(scene)
{
    const float SingleSoundSeconds = .2f;

    readonly lPoolInfoView<SoundEventView> soundEventTable = scene.Table<SoundEventView>();
    readonly lPoolInfoView<VibrationEventView> vibrationEventTable = scene.Table<VibrationEventView>();
    readonly lPoolInfoView<SoundLoopEventView> soundLoopEventTable = scene.Table<SoundLoopEventView>();

    /// <summary>
    /// Plays in table order first and removes in a second pass. The wait must be exceeded, not just
    /// reached: with a tmwait of .5 and frames of .25 the sound starts in the third frame.
    /// </summary>
    public void RunSoundEvent()
    {
        foreach (var sound in soundEventTable.Items)
        {
            sound.curtmwait += DtTime;
            if (sound.curtmwait <= sound.tmwait) continue;
            if (sound.is_single) soundMgr.StartWwiseSingleEvent(sound.name, SingleSoundSeconds, 0f);
            else soundMgr.SendWwiseEvent(sound.name, sound.value);
        }
        // The same test as above picks what has just played, so it can't sound again in the next
        // frame. Going down from the end keeps the indexes still to visit valid when an order
        // goes.
        for (var i = soundEventTable.Count - 1; i >= 0; i--)
            if (soundEventTable.Items[i] is var sound && sound.curtmwait > sound.tmwait) FieldInfo.RemoveView(sound);
    }

    public void RunVibrationEvent()
    {
        foreach (var vibration in vibrationEventTable.Backwards)
        {
            // The wait isn't counted here: it is handed to vibrationMgr, so the order can leave in
            // the same frame.
            vibrationMgr.CreateVibration(vibration.name, vibration.tmwait);
            FieldInfo.RemoveView(vibration);
        }
    }

    // The order stays while its sound runs: removing it stops the sound.
    public void RunLoopSoundEvent()
    {
        if (!soundLoopEventTable.Changed) return;
        var waiting = false;
        foreach (var loop in soundLoopEventTable.Items)
        {
            if (loop.init) continue;
            loop.tmwait -= DtTime;
            if (loop.tmwait > 0f)
            {
                waiting = true;
                continue;
            }
            loop.event_id = soundMgr.StartWwiseLoopEvent(loop.start_name, 0f);
            loop.held = new RunningSound(soundMgr);
            loop.init = true;
        }
        // Stays set while a loop still waits; without it the check at the top would end the
        // countdown.
        soundLoopEventTable.Changed = waiting;
    }

    sealed class RunningSound(SoundMgr soundMgr) : IHeld
    {
        public void LetGo(BaseView order)
        {
            // event_id is read when the order is let go, not when the holder is made; with 0 no
            // stop is sent.
            if (order is SoundLoopEventView { event_id: not 0 } loop) soundMgr.StopWwiseLoopEvent(loop.stop_name, loop.event_id);
        }
    }

    public void ClearSoundEventTable()
    {
        FieldInfo.ClearViewTable<SoundEventView>();
        soundMgr.SendWwiseEvent(WwiseName.money_from_cards_stop);
    }
}

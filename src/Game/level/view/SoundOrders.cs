/// <summary>Sounds and vibrations that the field asks for.</summary>
public sealed class SoundOrders(LevelScene scene) : OrderPlayer(scene)
{
    const float SingleSoundSeconds = .2f;

    readonly lPoolInfoView<SoundEventView> sound_event_table = scene.Table<SoundEventView>();
    readonly lPoolInfoView<VibrationEventView> vibration_event_table = scene.Table<VibrationEventView>();
    readonly lPoolInfoView<SoundLoopEventView> sound_loop_event_table = scene.Table<SoundLoopEventView>();

    public void RunSoundEvent()
    {
        // Two passes: the first plays the due sounds in the order of the table, the second takes
        // them out from the back. Removing in the first would change the list under the loop.
        foreach (var sound in sound_event_table.Items)
        {
            sound.curtmwait += dtTime;
            // A sound with no wait goes out in the first call with a dtTime above zero. The second
            // pass tests the exact opposite, so what it removes has been played.
            if (sound.curtmwait <= sound.tmwait) continue;
            if (sound.is_single) soundMgr.StartWwiseSingleEvent(sound.name, SingleSoundSeconds, 0f);
            else soundMgr.SendWwiseEvent(sound.name, sound.value);
        }
        for (var i = sound_event_table.Count - 1; i >= 0; i--)
            if (sound_event_table.Items[i] is var sound && sound.curtmwait > sound.tmwait) fieldinfo.RemoveView(sound);
    }

    public void RunVibrationEvent()
    {
        foreach (var vibration in vibration_event_table.Backwards)
        {
            // The wait is handed on instead of being counted here, so the record can go at once.
            vibrationMgr.CreateVibration(vibration.name, vibration.tmwait);
            fieldinfo.RemoveView(vibration);
        }
    }

    // The order stays while its sound runs: it is what stops it.
    public void RunLoopSoundEvent()
    {
        if (!sound_loop_event_table.Changed) return;
        var waiting = false;
        foreach (var loop in sound_loop_event_table.Items)
        {
            if (loop.init) continue;
            loop.tmwait -= dtTime;
            if (loop.tmwait > 0f)
            {
                waiting = true;
                continue;
            }
            loop.soundMgr = soundMgr;
            loop.event_id = soundMgr.StartWwiseLoopEvent(loop.start_name, 0f);
            loop.init = true;
        }
        // The flag stays up while a loop still counts down; otherwise the next call would return
        // early and its wait would stand still.
        sound_loop_event_table.Changed = waiting;
    }

    public void ClearSoundEventTable()
    {
        // Sounds still waiting are dropped unplayed. Loops lie in a table of their own and are not
        // touched.
        fieldinfo.ClearViewTable<SoundEventView>();
        soundMgr.SendWwiseEvent(WwiseName.money_from_cards_stop);
    }
}

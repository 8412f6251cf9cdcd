namespace Mirelune.Stage;

/// <summary>Loudness, once a frame.</summary>
sealed partial class SoundBoard
{
    const float CalmMusic = .55f, CoveredMusic = .7f; // while the player rests; while a window covers the game
    const float CardPause = 1f; // seconds between two looks for a sound card
    const float LedMusic = .1f, StepBack = .15f, StepForth = 1.5f; // while another tune leads; seconds to fade down, and up again

    public void Step(float seconds)
    {
        var quiet = (Is(switches, Names.Resting) ? CalmMusic : 1f) * (Is(states, Names.Covered) ? CoveredMusic : 1f);
        calm += (quiet - calm) * Math.Min(1f, seconds / CrossFade);
        behind += ((led ? LedMusic : 1f) - behind) * Math.Min(1f, seconds / (led ? StepBack : StepForth));
        now += seconds;
        led = false;
        if (now - looked >= CardPause) LookForCard();

        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var sound = playing[i];
            if (sound.Entry.Loop && sound.Emitter is not null && !Existence.IsThere(sound.Emitter)) Leave(sound, EmitterFade);
            if (!sound.Leaving) Aim(sound);
            sound.Level = sound.Target > sound.Level
                ? Math.Min(sound.Target, sound.Level + sound.Speed * seconds)
                : Math.Max(sound.Target, sound.Level - sound.Speed * seconds);

            if (sound.Voice.Done || (sound.Leaving && sound.Level <= 0f))
            {
                sound.Voice.Stop();
                playing.RemoveAt(i);
                continue;
            }
            var gain = MathF.Sin(sound.Level * MathF.PI / 2f) * Loudness(sound.Entry.Bus);
            if (sound.Entry is { Loop: true, Bus: Music }) gain *= behind;
            led |= Leads(sound) && gain > 0f;
            if (gain == sound.Heard) continue;
            sound.Heard = gain;
            sound.Voice.SetGain(gain);
        }
    }

    // Headphones that are plugged in after the start play what has begun meanwhile.
    void LookForCard()
    {
        looked = now;
        if (!output.TakeCard()) return;
        PlayScreen();
        PlayPlace();
    }

    bool Leads(Playing sound) =>
        !sound.Leaving && sound.Entry.Leads > 0 && (sound.Entry.Loop || now - sound.Began < sound.Entry.Leads);

    void Aim(Playing sound)
    {
        if (table.LayerOf(sound.Name) is not { } layer) return;
        var phase = parameters.GetValueOrDefault(Names.Phase);
        var hushed = phase < 0f || Is(states, Names.Hushed);
        var level = hushed
            ? layer.Hushed
            : Math.Clamp(layer.From + phase / 2f + parameters.GetValueOrDefault(Names.Intensity), 0f, 1f);
        // a layer that is heard sinks so slowly that it finishes its phrase
        (sound.Target, sound.Speed) = (level, 1f / (hushed || level > sound.Level ? LayerGlide : LayerFall));
    }

    float Loudness(string bus) => bus == Music
        ? parameters.GetValueOrDefault(Names.MusicVolume, 1f) * calm
        : parameters.GetValueOrDefault(Names.SoundVolume, 1f);

    static bool Is(Dictionary<string, string> values, (string Group, string Value) sought) => values.GetValueOrDefault(sought.Group) == sought.Value;
}

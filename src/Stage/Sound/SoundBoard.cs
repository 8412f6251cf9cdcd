namespace Mirelune.Stage;

/// <summary>One sound that is under way.</summary>
interface IVoice
{
    /// <summary>Nothing more will be heard of it.</summary>
    bool Done { get; }

    void SetGain(float gain);

    void Stop();
}

/// <summary>Plays files. What to play, and how loud, is decided by <see cref="SoundBoard"/>.</summary>
interface ISoundOutput : IDisposable
{
    /// <summary>None when all voices are taken.</summary>
    /// <param name="from">The sample with which a loop begins; later rounds begin at its start.</param>
    IVoice? Play(string file, bool loop, float gain, int from = 0);

    /// <summary>What is played within begins in one moment.</summary>
    void Together(Action plays);

    void Pause(bool paused);

    /// <summary>Looks for a sound card as long as there is none.</summary>
    /// <returns>Whether there is one from now on.</returns>
    bool TakeCard() => false;
}

/// <summary>
/// Turns events, states and parameters into sounds: takes in turn, one loop of music and one of the place at a time with a
/// cross-fade between them, and level music in layers that swell with the play.
/// </summary>
sealed partial class SoundBoard(SoundTable table, ISoundOutput output) : ISound, IDisposable
{
    const float CrossFade = 1f, LayerGlide = 2f, LayerFall = 24f, EmitterFade = .2f; // seconds
    const float OneMoment = .03f; // s; two of the same within it would only be louder
    const float Fresh = .2f; // s; a sound that comes so late still belongs to what is seen
    const string Music = "music", Ambience = "ambience";

    sealed class Playing(string name, SoundTable.Entry entry, object? emitter, IVoice voice, double began)
    {
        public readonly string Name = name;
        public readonly SoundTable.Entry Entry = entry;
        public readonly object? Emitter = emitter;
        public readonly IVoice Voice = voice;
        public readonly double Began = began;

        /// <summary>Glides from 0 to 1 and back; its loudness follows a curve, so that two that cross stay as loud as one.</summary>
        public float Level = 1f, Target = 1f, Speed = 1f / CrossFade;

        public bool Leaving;
        public float Heard = -1f;
    }

    readonly List<Playing> playing = [];
    readonly Dictionary<string, int> lastTake = [], visits = [];
    readonly Dictionary<string, double> lastTime = [];
    readonly Dictionary<string, (object? Emitter, double Time)> held = []; // what happened during a pause
    readonly HashSet<string> missed = [];
    readonly Dictionary<string, string> states = [], switches = [];
    readonly Dictionary<string, float> parameters = [];
    bool musicOn, ambienceOn, led, paused;
    string? laidOver; // a loop of music that no screen has asked for
    float calm = 1f, behind = 1f;
    double now, looked;

    /// <summary>The sounds of the baked folder on the machine's sound card; none when there is no sound at all.</summary>
    public static SoundBoard? Open()
    {
        var folder = Path.Combine(App.Files.Baked, "sounds");
        return SdlSoundOutput.Open(folder) is { } output ? new(SoundTable.Read(Path.Combine(folder, "index.json")), output) : null;
    }

    public void Post(string name, object? emitter = null)
    {
        if (table.Find(name) is { Loop: true, Bus: Music }) laidOver = name;
        Play(name, emitter);
    }

    public void SetState(string group, string value)
    {
        states[group] = value;
        if (group == Names.Screen) laidOver = null;
        if (group == Names.Place) PlayPlace();
        else if (musicOn && HasSay(group) && table.OfState(group, value) is { } sound) Play(sound);
    }

    public void SetSwitch(string group, string value, object? emitter = null) => switches[group] = value;

    public void SetParameter(string name, float value) => parameters[name] = value;

    public void Suspend() => output.Pause(paused = true);

    public void Wake()
    {
        output.Pause(paused = false);
        // an advert has been gone for a few frames, and its reward may be there already
        foreach (var (name, (emitter, time)) in held)
            if (now - time < Fresh) Begin(name, emitter, together: false);
        held.Clear();
    }

    public void Dispose() => output.Dispose();

    static SoundNames Names => App.SoundNames;

    string? StateSound(string group) => states.TryGetValue(group, out var value) ? table.OfState(group, value) : null;

    // The themes of the tarot cards belong to their own screen. Over the music of another they are heard only while a reading lasts.
    bool HasSay(string group) => laidOver is not null || (StateSound(Names.Screen) is { } screen && table.LeadsTo(group, screen));

    void Play(string name, object? emitter = null)
    {
        if (table.Find(name) is not { } entry)
        {
            if (missed.Add(name)) App.Log.Error($"No sound is called \"{name}\".");
            return;
        }
        foreach (var stop in entry.Stops ?? []) Silence(stop, emitter);
        musicOn |= name == Music;
        if (name == Music && StateSound(Names.Screen) is { } screen) Play(screen, emitter);
        else if (entry.Starts is { Length: > 1 } layers)
            output.Together(() => { foreach (var layer in layers) Begin(layer, emitter, together: true); });
        else if (entry.Starts is [var start])
        {
            if (start == Ambience)
            {
                ambienceOn = true;
                PlayPlace();
            }
            else if (start == Music) Play(Music, emitter);
            else Begin(start, emitter, together: false);
        }
        if (entry.Files.Length > 0) Begin(name, emitter, together: false);
    }

    void PlayScreen()
    {
        if (musicOn && StateSound(Names.Screen) is { } screen) Play(screen);
    }

    void PlayPlace()
    {
        if (!ambienceOn) return;
        if (StateSound(Names.Place) is { } place && table.Find(place) is { Files.Length: > 0 }) Begin(place, null, together: false);
        else LeaveBus(Ambience, CrossFade);
    }

    /// <param name="together">One of several loops that share their bus: it ends no other of them.</param>
    void Begin(string name, object? emitter, bool together)
    {
        if (table.Find(name) is not { Files.Length: > 0 } entry) return;
        var bedded = entry is { Loop: true, Bus: Music or Ambience };
        if (bedded && !TakeBus(name, entry, together)) return;
        if (!entry.Loop)
        {
            if (paused)
            {
                held[name] = (emitter, now); // all of it at once would be too much afterwards
                return;
            }
            if (now - lastTime.GetValueOrDefault(name, -1d) < OneMoment) return;
            lastTime[name] = now;
        }
        // a loop would click if it began at full volume
        if (output.Play(Take(name, entry), entry.Loop, entry.Loop ? 0f : Loudness(entry.Bus), Entrance(name, entry)) is not { } voice) return;
        playing.Add(new(name, entry, emitter, voice, now) { Level = bedded ? 0f : 1f });
    }

    /// <summary>Fades out what plays on the bus of music or ambience that begins.</summary>
    /// <returns>false when it is still playing there itself: it goes on, and needn't begin.</returns>
    bool TakeBus(string name, SoundTable.Entry entry, bool together)
    {
        var again = playing.FindLast(there => there.Name == name);
        if (again is { Leaving: false }) return false;
        foreach (var there in playing)
            if (there.Entry.Loop && there.Entry.Bus == entry.Bus && !(together && table.LayerOf(there.Name) is not null))
                Leave(there, CrossFade);
        if (again is null || together) return true;
        (again.Leaving, again.Target, again.Speed) = (false, 1f, 1f / CrossFade);
        return false;
    }

    // Music that starts again in each level starts with its next section.
    int Entrance(string name, SoundTable.Entry entry)
    {
        if (entry.Entrances is not { Length: > 0 } places) return 0;
        var visit = visits.GetValueOrDefault(name);
        visits[name] = visit + 1;
        return places[visit % places.Length];
    }

    // Takes are chosen by chance, never one twice in a row; each guest has a voice of his own.
    string Take(string name, SoundTable.Entry entry)
    {
        var count = entry.Files.Length;
        if (entry.Guests is { } guests)
            return entry.Files[Math.Max(0, Array.FindIndex(guests,
                g => g.Equals(switches.GetValueOrDefault(Names.Guest), StringComparison.OrdinalIgnoreCase)))];
        var take = count < 2 ? 0 : (lastTake.GetValueOrDefault(name) + App.Scatter.Next(1, count)) % count;
        lastTake[name] = take;
        return entry.Files[take];
    }

    // A loop is stopped where it was started; elsewhere only when nothing of that name runs there.
    void Silence(SoundTable.Stop stop, object? emitter)
    {
        if (stop.Name is Music or Ambience)
        {
            if (stop.Name == Music) musicOn = false;
            else ambienceOn = false;
            LeaveBus(stop.Name, stop.Fade);
            return;
        }
        var here = false;
        foreach (var there in playing)
            if (there.Name == stop.Name && there.Emitter == emitter && !there.Leaving)
            {
                Leave(there, stop.Fade);
                here = true;
            }
        if (!here)
            foreach (var there in playing)
                if (there.Name == stop.Name) Leave(there, stop.Fade);

        // themes that have followed the overlaid music end with it, and the screen's own music comes back
        if (stop.Name != laidOver) return;
        laidOver = null;
        PlayScreen();
    }

    void LeaveBus(string bus, float fade)
    {
        foreach (var there in playing)
            if (there.Entry.Loop && there.Entry.Bus == bus) Leave(there, fade);
    }

    static void Leave(Playing sound, float fade)
    {
        if (sound.Leaving) return;
        sound.Leaving = true;
        (sound.Target, sound.Speed) = (0f, 1f / Math.Max(fade, .03f)); // anything shorter clicks
    }
}

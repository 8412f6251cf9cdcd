using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirelune.Stage;

/// <summary>The machine's sound card.</summary>
sealed unsafe class SdlSoundOutput : ISoundOutput
{
    const int Most = 4096; // samples that go to the card in one piece
    const uint FadeTime = 60; // ms
    const string Ahead = "2048"; // samples that the card has in advance: 46 ms, longer than any garbage collection

    readonly Mixer mixer = new(TimeProvider.System);
    readonly SoundFiles files;
    readonly Dictionary<string, Series> series = [];
    readonly float[] sum = new float[Most];
    readonly GCHandle self;
    SDL_AudioStream* stream;
    int cards = -1; // at the last look
    Start? start;

    SdlSoundOutput(string folder)
    {
        files = new(folder);
        self = GCHandle.Alloc(this);
    }

    /// <summary>None when the machine has no sound at all. A card may still be plugged in later.</summary>
    public static SdlSoundOutput? Open(string folder)
    {
        if (PulseServer.HasNoDevice())
        {
            App.Log.Warning("No sound: the sound server has no device.");
            return null;
        }
        SDL_SetHint("SDL_AUDIO_DEVICE_SAMPLE_FRAMES", Ahead);
        var output = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? new SdlSoundOutput(folder) : null;
        if (output?.TakeCard() != true) App.Log.Warning($"No sound: {SDL_GetError()}");
        return output;
    }

    public bool TakeCard()
    {
        if (stream is not null) return false;
        var count = 0;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        if (count == cards) return false; // one that can't be opened isn't tried again and again: that would make the game stutter
        cards = count;
        if (OpenCard()) return true;
        if (count == 0) return false;
        // some sound servers tell only at the beginning which of them is to be played on
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && OpenCard();
    }

    bool OpenCard()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Mixer.Channels, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream is null || SDL_ResumeAudioStreamDevice(stream)) return stream is not null;
        SDL_DestroyAudioStream(stream);
        stream = null;
        return false;
    }

    public IVoice? Play(string file, bool loop, float gain, int from)
    {
        if (stream is null) return null; // without a sound card it would never end
        var voice = new Voice(gain, start, loop ? null : SeriesOf(file));
        if (!mixer.Add(voice)) return null;
        start?.Await();
        files.Begin(voice, file, loop, from);
        return voice;
    }

    // The takes of one sound are called "coin.1.ogg", "coin.2.ogg".
    Series SeriesOf(string file)
    {
        var name = file.Split('.')[0];
        return series.TryGetValue(name, out var known) ? known : series[name] = new();
    }

    public void Together(Action plays)
    {
        start = new();
        plays();
        start.Ready();
        start = null;
    }

    public void Pause(bool paused) => mixer.Paused = paused;

    public void Dispose()
    {
        mixer.Paused = true; // the last tone fades instead of breaking off
        SDL_Delay(FadeTime);
        SDL_DestroyAudioStream(stream); // waits for the card's thread; nothing is asked for after this
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        files.Dispose();
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint self, SDL_AudioStream* stream, int needed, int total)
    {
        if (GCHandle.FromIntPtr(self).Target is SdlSoundOutput output) output.Fill(stream, needed / sizeof(float));
    }

    void Fill(SDL_AudioStream* to, int needed)
    {
        while (needed > 0)
        {
            var part = sum.AsSpan(0, Math.Min(needed + needed % Mixer.Channels, Most));
            mixer.Mix(part);
            fixed (float* first = part) SDL_PutAudioStreamData(to, (nint)first, part.Length * sizeof(float));
            needed -= part.Length;
        }
    }
}

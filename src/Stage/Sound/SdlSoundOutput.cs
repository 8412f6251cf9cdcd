using System.Collections.Concurrent;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Mirelune.Stage;

/// <summary>
/// The sound card. One thread of its own decodes; the card's thread only ever finds finished samples, so that nothing the game
/// does can make it crackle.
/// </summary>
sealed unsafe class SdlSoundOutput : ISoundOutput
{
    const int Rate = 44100, Channels = 2, MostVoices = 32;
    const int Ahead = Rate * Channels * sizeof(float); // a second of each loop is ready
    const long KeptBytes = 48 << 20;

    readonly SDL_AudioDeviceID device;
    readonly string folder;
    readonly BlockingCollection<Action> work = [];
    readonly List<Voice> loops = [];
    readonly Stack<IntPtr> idle = [];
    readonly ConcurrentDictionary<string, float[]> kept = [];
    readonly Thread thread;
    long keptBytes;
    int voices;

    SdlSoundOutput(SDL_AudioDeviceID device, string folder)
    {
        (this.device, this.folder) = (device, folder);
        thread = new(Decode) { IsBackground = true, Name = "Sound" };
        thread.Start();
    }

    /// <summary>None when the machine has no sound at all.</summary>
    public static SdlSoundOutput? Open(string folder)
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0) return new(device, folder);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        App.Log.Warning($"No sound: {SDL_GetError()}");
        return null;
    }

    public IVoice? Play(string file, bool loop, float gain)
    {
        IntPtr stream;
        lock (idle)
        {
            if (!idle.TryPop(out stream))
            {
                if (voices == MostVoices) return null;
                stream = NewStream();
                if (stream == 0) return null;
                voices++;
            }
        }
        SDL_SetAudioStreamGain((SDL_AudioStream*)stream, gain);
        var voice = new Voice(this, stream, Path.Combine(folder, file), loop);
        work.TryAdd(voice.Begin);
        return voice;
    }

    public void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }

    public void Dispose()
    {
        work.CompleteAdding();
        thread.Join();
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    IntPtr NewStream()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Rate };
        var stream = SDL_CreateAudioStream(&format, null);
        if (stream is null || !SDL_BindAudioStream(device, stream))
        {
            App.Log.Error($"A sound can't be played: {SDL_GetError()}");
            return 0;
        }
        return (IntPtr)stream;
    }

    void Decode()
    {
        while (!work.IsCompleted)
        {
            if (work.TryTake(out var step, millisecondsTimeout: loops.Count > 0 ? 100 : 1000)) Try(step);
            for (var i = loops.Count - 1; i >= 0; i--)
                if (loops[i].Stopped) loops.RemoveAt(i);
                else Try(loops[i].Feed);
        }
    }

    static void Try(Action step)
    {
        try { step(); }
        catch (Exception e) when (e is IOException or InvalidDataException or InvalidOperationException or ArgumentException)
        {
            App.Log.Error($"A sound can't be read: {e.Message}");
        }
    }

    float[] Whole(string path)
    {
        if (kept.TryGetValue(path, out var samples)) return samples;
        using var reader = new VorbisReader(path);
        samples = new float[reader.TotalSamples * reader.Channels];
        for (int at = 0, read; (read = reader.ReadSamples(samples, at, samples.Length - at)) > 0;) at += read;
        if ((keptBytes += samples.Length * sizeof(float)) > KeptBytes)
        {
            kept.Clear();
            keptBytes = samples.Length * sizeof(float);
        }
        return kept[path] = samples;
    }

    static void Put(IntPtr stream, ReadOnlySpan<float> samples)
    {
        fixed (float* first = samples) SDL_PutAudioStreamData((SDL_AudioStream*)stream, (IntPtr)first, samples.Length * sizeof(float));
    }

    void GiveBack(IntPtr stream)
    {
        SDL_ClearAudioStream((SDL_AudioStream*)stream);
        lock (idle) idle.Push(stream);
    }

    /// <summary>Begun, fed and ended on the decoding thread; only its loudness and its end are asked for from outside.</summary>
    sealed class Voice(SdlSoundOutput output, IntPtr stream, string path, bool loop) : IVoice
    {
        readonly float[] part = loop ? new float[Rate / 4 * Channels] : [];
        VorbisReader? reader;
        volatile bool begun, stopped;

        public bool Stopped => stopped;

        public bool Done => stopped || (begun && !loop && SDL_GetAudioStreamAvailable((SDL_AudioStream*)stream) == 0);

        public void SetGain(float gain)
        {
            if (!stopped) SDL_SetAudioStreamGain((SDL_AudioStream*)stream, gain);
        }

        public void Stop()
        {
            if (stopped) return;
            stopped = true;
            output.work.TryAdd(End);
        }

        public void Begin()
        {
            if (stopped) return;
            try
            {
                if (loop)
                {
                    reader = new(path);
                    output.loops.Add(this);
                }
                else
                {
                    Put(stream, output.Whole(path));
                    SDL_FlushAudioStream((SDL_AudioStream*)stream);
                }
                begun = true;
            }
            catch
            {
                Stop(); // the stream is free for the next sound
                throw;
            }
        }

        // At its end the file begins again in the same stream, so no gap is heard.
        public void Feed()
        {
            while (reader is { TotalSamples: > 0 } && SDL_GetAudioStreamQueued((SDL_AudioStream*)stream) < Ahead)
            {
                var read = reader.ReadSamples(part, 0, part.Length);
                if (read > 0) Put(stream, part.AsSpan(0, read));
                else reader.SeekTo(0L);
            }
        }

        void End()
        {
            reader?.Dispose();
            reader = null;
            output.GiveBack(stream);
        }
    }
}

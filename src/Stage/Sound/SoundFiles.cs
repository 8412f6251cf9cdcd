using System.Collections.Concurrent;
using NVorbis;

namespace Mirelune.Stage;

/// <summary>Reads sounds on a thread of its own. Short ones are kept, loops come in pieces as they are heard.</summary>
sealed class SoundFiles : IDisposable
{
    const int Ahead = 1 << 17; // samples of a loop that are ready: one and a half seconds
    const int Piece = Mixer.Rate / 4 * Mixer.Channels;
    const long KeptSamples = 12 << 20;

    readonly record struct Loop(Voice Voice, string File, VorbisReader Reader);

    readonly string folder;
    readonly BlockingCollection<(Voice Voice, string File, bool Loop, int From)> begun = [];
    readonly List<Loop> loops = [];
    readonly Dictionary<string, float[]> kept = [];
    readonly HashSet<string> damaged = [];
    readonly float[] piece = new float[Piece];
    readonly Thread thread;
    long keptSamples;

    public SoundFiles(string folder)
    {
        this.folder = folder;
        thread = new(Work) { IsBackground = true, Name = "Sound" };
        thread.Start();
    }

    public void Begin(Voice voice, string file, bool loop, int from = 0) => begun.Add((voice, file, loop, from));

    public void Dispose()
    {
        begun.CompleteAdding();
        thread.Join();
        foreach (var loop in loops) loop.Reader.Dispose();
    }

    void Work()
    {
        while (!begun.IsCompleted)
        {
            if (begun.TryTake(out var next, millisecondsTimeout: loops.Count > 0 ? 100 : 1000)) Open(next.Voice, next.File, next.Loop, next.From);
            for (var i = loops.Count - 1; i >= 0; i--)
            {
                if (!loops[i].Voice.Done && Feed(loops[i])) continue;
                loops[i].Reader.Dispose();
                loops.RemoveAt(i);
            }
        }
    }

    void Open(Voice voice, string file, bool loop, int from)
    {
        try
        {
            if (loop)
            {
                var reader = Read(file);
                loops.Add(new(voice, file, reader));
                if (from > 0) reader.SeekTo(from);
                voice.Open(Ahead);
            }
            else if (kept.TryGetValue(file, out var samples)) voice.Play(samples);
            else kept[file] = PlayFirst(voice, file);
        }
        catch (Exception e) when (IsOfFile(e)) { Fail(voice, file, e); }
    }

    // At its end the file begins again in the same stream, so no gap is heard.
    bool Feed(in Loop loop)
    {
        try
        {
            while (loop.Voice.Room >= Piece)
            {
                var count = loop.Reader.ReadSamples(piece, 0, Piece);
                if (count > 0) loop.Voice.Put(piece.AsSpan(0, count));
                else loop.Reader.SeekTo(0L);
            }
            return true;
        }
        catch (Exception e) when (IsOfFile(e))
        {
            Fail(loop.Voice, loop.File, e);
            return false;
        }
    }

    static bool IsOfFile(Exception e) => e is IOException or InvalidDataException or InvalidOperationException or ArgumentException;

    // once for each file, however often it is asked for
    void Fail(Voice voice, string file, Exception e)
    {
        voice.GiveUp();
        if (damaged.Add(file)) App.Log.Error($"The sound \"{file}\" can't be read: {e.Message}");
    }

    // It is heard from its first piece on: reading a long one to its end would make it late.
    float[] PlayFirst(Voice voice, string file)
    {
        using var reader = Read(file);
        var samples = new float[reader.TotalSamples * Mixer.Channels];
        for (int at = 0, read; (read = reader.ReadSamples(samples, at, Math.Min(Piece, samples.Length - at))) > 0;) voice.Play(samples, at += read);
        voice.Play(samples);
        if ((keptSamples += samples.Length) <= KeptSamples) return samples;
        kept.Clear();
        keptSamples = samples.Length;
        return samples;
    }

    VorbisReader Read(string file)
    {
        var reader = new VorbisReader(Path.Combine(folder, file));
        if (reader is { Channels: Mixer.Channels, SampleRate: Mixer.Rate, TotalSamples: > 0 }) return reader;
        reader.Dispose();
        throw new InvalidDataException($"{Mixer.Channels} channels at {Mixer.Rate} Hz are expected.");
    }
}

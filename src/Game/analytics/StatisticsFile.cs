/*
 * Collects reports as lines of JSON in memory and appends them to a file through a job queue. Add
 * fills the buffer, and Update, called each frame, hands it to a WriteJob once the pause is over.
 * From then on the buffer belongs to the job, and Add fills a new one. Dispose queues what is left
 * and gives the queue one second to finish.
 */
using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;
using Korva.Utilites.ThreadJob;

namespace Korva.Utilites;

/// <summary>
/// What would be told to outside services, one line each, in the player's save folder. It is written every few seconds, beside the game, and forgets its
/// oldest lines when it grows too large.
/// </summary>
public sealed class StatisticsFile(string path) : IDisposable
{
    public const int Most = 5_000_000; // bytes
    /// <summary>
    /// Cutting to 4,000,000 bytes rather than just below the limit leaves room for a million more
    /// before the file must be rewritten again.
    /// </summary>
    const int Kept = Most * 4 / 5; // what stays when the oldest go
    const float Pause = 5f; // seconds

    static readonly JsonWriterOptions asTyped = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    ArrayBufferWriter<byte> lines = new();
    JobQueue? queue;
    double nextWrite;

    public void Add(string to, string name, ReadOnlySpan<(string Name, object? Value)> values)
    {
        // The writer must be disposed before the line break is added, because only then has all of
        // its text reached the buffer.
        using (var json = new Utf8JsonWriter(lines, asTyped))
        {
            json.WriteStartObject();
            json.WriteNumber("at", GlobalUtilites.ToUnix(App.Clock.UtcNow));
            json.WriteString("to", to);
            json.WriteString("event", name);
            json.WriteStartObject("values");
            foreach (var (key, value) in values)
            {
                json.WritePropertyName(key);
                JsonSerializer.Serialize(json, value);
            }
            json.WriteEndObject();
            json.WriteEndObject();
        }
        lines.Write("\n"u8);
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        queue?.Update();
        if (lines.WrittenCount == 0 || App.Clock.Real < nextWrite) return;
        nextWrite = App.Clock.Real + Pause;
        Write();
    }

    public void Dispose()
    {
        if (lines.WrittenCount > 0) Write();
        queue?.Finish(TimeSpan.FromSeconds(1));
        queue?.Dispose();
    }

    void Write()
    {
        (queue ??= new(1)).AddJob(new WriteJob(path, lines));
        // The job still reads the old buffer, so it must not be cleared and used again here.
        lines = new();
    }

    sealed class WriteJob(string path, ArrayBufferWriter<byte> lines) : JobItem
    {
        string error = "";

        public override void DoWork()
        {
            try
            {
                // The new lines count, too: 4,999,000 bytes in the file and 2,000 waiting exceed
                // the limit, so the file is cut before they are appended.
                if (new FileInfo(path) is { Exists: true } there && there.Length + lines.WrittenCount > Most) Shorten();
                using var file = Files.Open(path, FileMode.Append, FileShare.Read);
                file.Write(lines.WrittenSpan);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { error = failure.Message; }
        }

        public override void OnFinished()
        {
            if (error.Length > 0) App.Log.Error($"Statistics are not written: {error}");
        }

        void Shorten()
        {
            var all = File.ReadAllBytes(path).AsSpan();
            var newest = all[Math.Max(all.Length - Kept, 0)..];
            // The cut may fall inside a line, so everything up to the first line break goes as
            // well. Without a break IndexOf gives -1, the start becomes 0 and all of the piece
            // stays.
            App.Files.Replace(path, newest[(newest.IndexOf((byte)'\n') + 1)..]);
        }
    }
}

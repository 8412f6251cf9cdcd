using System.Net;

namespace Mirelune.Stage;

/// <summary>Requests over the network; their answers are read on the main thread.</summary>
public sealed class Web
{
    static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan };

    public WebRequest Get(string address) => new(Client, new(HttpMethod.Get, address));

    /// <summary>Fetches into a file. What an earlier try has left there is kept, and only the rest is asked for.</summary>
    public WebRequest Download(string address, string file) => new(Client, new(HttpMethod.Get, address), file);

    public WebRequest Post(string address, HttpContent body, params ReadOnlySpan<(string Name, string Value)> headers)
    {
        var message = new HttpRequestMessage(HttpMethod.Post, address) { Content = body };
        foreach (var (name, value) in headers) message.Headers.TryAddWithoutValidation(name, value);
        return new(Client, message);
    }
}

/// <summary>One request under way. Poll <see cref="Done"/> or wait for it in a routine.</summary>
public sealed class WebRequest : IAwaited, IDisposable
{
    readonly CancellationTokenSource cancel = new();
    readonly Task work;
    volatile float progress;

    internal WebRequest(HttpClient client, HttpRequestMessage message, string? file = null)
    {
        App.Errands.Begin(); // here, not in the task: a run without a window would rush ahead before a thread is free for it
        work = Task.Run(() => Run(client, message, file));
    }

    public bool Done => work.IsCompleted;

    /// <summary>0 to 1, as far as the other side tells the length.</summary>
    public float Progress => progress;

    /// <summary>The answer's status; 0 when none came.</summary>
    public int Status { get; private set; }

    public byte[] Body { get; private set; } = [];

    public string Text => System.Text.Encoding.UTF8.GetString(Body);

    /// <summary>Why there is no good answer; empty when there is.</summary>
    public string Error { get; private set; } = "";

    public void Dispose() => cancel.Cancel();

    async Task Run(HttpClient client, HttpRequestMessage message, string? file)
    {
        try
        {
            if (file is not null)
            {
                await Fetch(client, message, file);
                return;
            }
            using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
            Status = (int)answer.StatusCode;
            if (!answer.IsSuccessStatusCode) Error = $"{Status} {answer.ReasonPhrase}";
            await using var stream = await answer.Content.ReadAsStreamAsync(cancel.Token);
            var length = answer.Content.Headers.ContentLength ?? 0;
            using var body = new MemoryStream((int)Math.Clamp(length, 0, 1 << 24));
            var part = new byte[81920];
            for (int read; (read = await stream.ReadAsync(part, cancel.Token)) > 0;)
            {
                body.Write(part, 0, read);
                if (length > 0) progress = (float)body.Length / length;
            }
            Body = body.ToArray();
            progress = 1f;
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or UnauthorizedAccessException)
        {
            (Status, Error) = (0, e.Message);
        }
        finally { App.Errands.End(); }
    }

    async Task Fetch(HttpClient client, HttpRequestMessage message, string file)
    {
        var there = File.Exists(file) ? new FileInfo(file).Length : 0;
        if (there > 0) message.Headers.Range = new(there, null);
        using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
        Status = (int)answer.StatusCode;
        // nothing is left to ask for: the earlier try had come to the end
        if (answer.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable && answer.Content.Headers.ContentRange?.Length == there)
        {
            progress = 1f;
            return;
        }
        if (!answer.IsSuccessStatusCode)
        {
            Error = $"{Status} {answer.ReasonPhrase}";
            return;
        }
        if (answer.StatusCode != HttpStatusCode.PartialContent || answer.Content.Headers.ContentRange?.From != there) there = 0;
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        await using var to = new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read);
        to.SetLength(there);
        to.Position = there;

        await using var stream = await answer.Content.ReadAsStreamAsync(cancel.Token);
        var length = there + (answer.Content.Headers.ContentLength ?? 0);
        var part = new byte[81920];
        for (int read; (read = await stream.ReadAsync(part, cancel.Token)) > 0;)
        {
            await to.WriteAsync(part.AsMemory(0, read), cancel.Token);
            if (length > there) progress = Math.Min((float)to.Position / length, 1f);
        }
        progress = 1f;
    }
}

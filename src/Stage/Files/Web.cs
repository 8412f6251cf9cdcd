using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Mirelune.Stage;

/// <summary>
/// Requests over the network; their answers are read on the main thread. Nothing is remembered between two of them: callers that need a cookie send
/// it as a header.
/// </summary>
public sealed class Web
{
    const int LargestAnswer = 1 << 20; // bytes

    static readonly ConcurrentDictionary<string, RemoteCertificateValidationCallback> judges = new(StringComparer.OrdinalIgnoreCase);

    static readonly HttpClient client = new(new SocketsHttpHandler { UseCookies = false, SslOptions = { RemoteCertificateValidationCallback = IsGenuine } })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>How long the other side may keep silent before a request counts as failed.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>From now on this decides about the host's certificates, instead of the system.</summary>
    public static void Trust(string host, RemoteCertificateValidationCallback judge) => judges[host] = judge;

    /// <param name="largest">A longer answer is an error, in bytes.</param>
    public WebRequest Get(string address, IEnumerable<(string Name, string Value)>? headers = null, long largest = LargestAnswer) =>
        Send(new(HttpMethod.Get, address), headers, largest);

    /// <summary>Fetches into a file. What an earlier try has left there is kept, and only the rest is asked for.</summary>
    /// <param name="largest">The file never grows beyond this, in bytes.</param>
    public WebRequest Download(string address, string file, long largest) => new(client, new(HttpMethod.Get, address), Patience, largest, file);

    /// <inheritdoc cref="Get"/>
    public WebRequest Post(string address, HttpContent body, IEnumerable<(string Name, string Value)>? headers = null, long largest = LargestAnswer) =>
        Send(new(HttpMethod.Post, address) { Content = body }, headers, largest);

    WebRequest Send(HttpRequestMessage message, IEnumerable<(string Name, string Value)>? headers, long largest)
    {
        foreach (var (name, value) in headers ?? []) message.Headers.TryAddWithoutValidation(name, value);
        return new(client, message, Patience, largest);
    }

    static bool IsGenuine(object line, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors) =>
        line is SslStream { TargetHostName: var host } && judges.TryGetValue(host, out var judge) ? judge(line, certificate, chain, errors) : errors == SslPolicyErrors.None;
}

/// <summary>One request under way. Poll <see cref="Done"/> or wait for it in a routine.</summary>
public sealed class WebRequest : IAwaited, IDisposable
{
    readonly CancellationTokenSource cancel = new();
    readonly TimeSpan patience;
    readonly long largest;
    readonly Task work;
    readonly long begun = App.Clock.Frame;
    volatile bool dropped;
    volatile float progress;

    internal WebRequest(HttpClient client, HttpRequestMessage message, TimeSpan patience, long largest, string? file = null)
    {
        (this.patience, this.largest) = (patience, largest);
        work = Task.Run(() => Run(client, message, file));
        App.Errands.Count(work);
    }

    public bool Done => work.IsCompleted && !App.Errands.IsEarly(begun);

    /// <summary>0 to 1, as far as the other side tells the length.</summary>
    public float Progress => progress;

    /// <summary>The answer's status; 0 when none came.</summary>
    public int Status { get; private set; }

    public byte[] Body { get; private set; } = [];

    public string Text => System.Text.Encoding.UTF8.GetString(Body);

    /// <summary>The answer's "Set-Cookie" lines, each with all its attributes.</summary>
    public IReadOnlyList<string> Cookies { get; private set; } = [];

    /// <summary>Why there is no good answer; empty when there is.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The answer came, but its file could not be written here.</summary>
    public bool IsUnwritten { get; private set; }

    public void Dispose()
    {
        dropped = true;
        cancel.Cancel();
    }

    async Task Run(HttpClient client, HttpRequestMessage message, string? file)
    {
        try
        {
            var there = file is not null && File.Exists(file) ? new FileInfo(file).Length : 0;
            if (there > 0) message.Headers.Range = new(there, null);
            cancel.CancelAfter(patience);
            using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
            Status = (int)answer.StatusCode;
            if (answer.Headers.TryGetValues("Set-Cookie", out var cookies)) Cookies = [.. cookies];
            if (file is not null) await Fetch(answer, file, there);
            else
            {
                if (!answer.IsSuccessStatusCode) Error = $"{Status} {answer.ReasonPhrase}";
                using var body = new MemoryStream();
                await Copy(answer.Content, body);
                Body = body.ToArray();
            }
            if (Error.Length == 0) progress = 1f;
        }
        catch (OperationCanceledException) when (!dropped)
        {
            (Status, Error) = (0, $"No answer for {patience.TotalSeconds:0} seconds");
        }
        catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or UnauthorizedAccessException)
        {
            (Status, Error) = (0, e.Message);
            if (IsUnwritten && file is not null) Files.GiveUp(file); // on a full disk, half a file would only take the room that saves need
        }
    }

    async Task Fetch(HttpResponseMessage answer, string file, long there)
    {
        // nothing is left to ask for: the earlier try had come to the end
        if (answer.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable && answer.Content.Headers.ContentRange?.Length == there) return;
        if (!answer.IsSuccessStatusCode)
        {
            Error = $"{Status} {answer.ReasonPhrase}";
            // what lies here is longer than the file on the host by now: the next try begins anew
            if (answer.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable) File.Delete(file);
            return;
        }
        if (answer.StatusCode != HttpStatusCode.PartialContent || answer.Content.Headers.ContentRange?.From != there) there = 0;
        await using var to = Open(file, there);
        await Copy(answer.Content, to);
    }

    FileStream Open(string file, long there)
    {
        try
        {
            if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
            var to = new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read, bufferSize: 0);
            to.SetLength(there);
            to.Position = there;
            return to;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            IsUnwritten = true;
            throw;
        }
    }

    // The length that a host announces may be wrong, so every part is counted.
    async Task Copy(HttpContent content, Stream to)
    {
        await using var stream = await content.ReadAsStreamAsync(cancel.Token);
        var length = to.Position + (content.Headers.ContentLength ?? 0);
        var part = new byte[81920];
        for (int read; (read = await stream.ReadAsync(part, cancel.Token)) > 0;)
        {
            cancel.CancelAfter(patience);
            if (to.Position + read > largest) throw new IOException($"The answer is longer than {largest} bytes");
            try { await to.WriteAsync(part.AsMemory(0, read), cancel.Token); }
            catch (IOException)
            {
                IsUnwritten = true;
                throw;
            }
            if (content.Headers.ContentLength > 0) progress = Math.Min((float)to.Position / length, 1f);
        }
    }
}

/*
 * Plays the game's server over real HTTP on a loopback port. Serve takes one request at a time,
 * stores its form in Asked and sends what the test's Answer function returns for it. A test sets
 * Answer before a request and reads Asked after the reply; Dispose closes the listener and so ends
 * the loop.
 */
using System.Net;
using System.Text;
using System.Web;

/// <summary>A game server that answers what the test has written, and keeps what it was asked.</summary>
sealed class ScriptedServer : IDisposable
{
    public const string Password = "lantern-by-sea", Salt = "ninefloors";

    readonly HttpListener listener = new();

    public ScriptedServer()
    {
        // Password and salt stand together after the '#'. A fragment isn't part of an HTTP
        // request, so the listener's prefix is built from scheme, host and port only.
        Address = new($"http://127.0.0.1:{FreePort()}/#{Password}{Salt}");
        listener.Prefixes.Add(Address.GetLeftPart(UriPartial.Authority) + "/");
        listener.Start();
        _ = Task.Run(Serve);
    }

    public Uri Address { get; }

    /// <summary>Status, body and cookies, one a line, for a form; silence when there is none.</summary>
    public Func<Form, (int Status, string Body, string Cookie)?> Answer { get; set; } = static _ => (200, Reply(""), "");

    /// <summary>
    /// Filled in order of arrival and before Answer runs, so a request that gets silence is listed
    /// too.
    /// </summary>
    public List<Form> Asked { get; } = [];

    /// <summary>
    /// Status 1 has empty feedback, another status has "no": Reply("", status: 2) is a refusal that
    /// reaches the caller as "no".
    /// </summary>
    public static string Reply(string response, int status = 1) =>
        System.Text.Json.JsonSerializer.Serialize(new { status_code = status, response, feedback = status == 1 ? [] : new[] { "no" }, timestamp = 1_800_000_000 });

    public void Dispose() => listener.Close();

    static int FreePort()
    {
        // Port 0 lets the system pick a free port. The probe is closed on return, which releases
        // the port for the listener.
        using var probe = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    async Task Serve()
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
            var fields = HttpUtility.ParseQueryString(await reader.ReadToEndAsync());
            var form = new Form([.. fields.AllKeys.Select(name => (name ?? "", fields[name] ?? ""))], context.Request.Headers["Cookie"] ?? "", context.Request.Url?.AbsolutePath ?? "");
            lock (Asked) Asked.Add(form);
            // A null answer doesn't match the pattern; the response then stays open and the client
            // goes on waiting.
            if (Answer(form) is not var (status, body, cookie)) continue;
            foreach (var one in cookie.Split('\n', StringSplitOptions.RemoveEmptyEntries)) context.Response.AppendHeader("Set-Cookie", one);
            context.Response.StatusCode = status;
            if (body.Length > 0) await context.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(body));
            context.Response.Close();
        }
    }

    internal sealed record Form((string Name, string Value)[] Fields, string Cookie, string Path)
    {
        /// <summary>
        /// For an unknown name Find returns a default tuple whose Value is null, which becomes ""
        /// here.
        /// </summary>
        public string this[string name] => Array.Find(Fields, field => field.Name == name).Value ?? "";
    }
}

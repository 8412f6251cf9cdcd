/*
 * Carries each call to the game server as a posted form and returns its outcome through one of two
 * callbacks. The public methods build the form and pass it to SendRequest, which runs Send as a
 * routine; Send posts it, takes over the cookies and turns the reply into a Result. SendRequest
 * then decrypts that if needed, updates the sign-in state and chooses between success and failure.
 * The calls share the cookie, the isLogged flag and the previous account and time, from which
 * BackendMgr decides whether to sign in again before a call.
 */
using System.Collections;
using System.Security.Cryptography;
using System.Text;

namespace Korva.Utilites;

/// <summary>Sends forms to the game server, keeps the session's cookie, and reads the replies.</summary>
public sealed partial class Backend : Behaviour
{
    /// <summary>What the server replies; anything but 1 is a failure.</summary>
    public sealed class Result : BaseData
    {
        /// <summary>
        /// Stays 0, which is NONE and so a failure, unless a reply sets it.
        /// </summary>
        public int status_code;
        public string response = "";
        public string[] feedback = [];
        public uint timestamp; // Unix time of the server

        public bool IsOk => status_code == (int)ResultStatus.CMD_OK;
    }

    /// <summary>
    /// The numbers are those the server sends, 0 to 3 in this order, so moving a member would
    /// change how replies are read.
    /// </summary>
    public enum ResultStatus { NONE, CMD_OK, CMD_ERROR, CMD_DENIED }

    /// <summary>
    /// 8 &lt;&lt; 20 is 8,388,608.
    /// </summary>
    const int LargestReply = 8 << 20; // bytes; the longest is a whole main table, encrypted

    readonly Web web = new() { Patience = TimeSpan.FromSeconds(BackendSettings.Timeout) };
    readonly TextCipher cipher = new(BackendSettings.CipherPassword, BackendSettings.CipherSalt);

    /// <summary>
    /// Sent back with each request. A reply that sets "a=1; Path=/" and "b=2" is stored as "a=1;
    /// b=2" and replaces the whole earlier text; a reply without cookies leaves it as it was.
    /// </summary>
    string cookie = "";
    bool isLogged;

    public string Cookie => cookie;

    /// <summary>Unix time of the last successful call of a player who was signed in; 0 = never.</summary>
    public uint previousTimestamp { get; private set; }

    /// <summary>
    /// Kept together with previousUser so that BackendMgr can repeat the login for the same account
    /// once the session has lapsed.
    /// </summary>
    public string previousPlatform { get; private set; } = "";
    public string previousUser { get; private set; } = "";

    public static uint GetTimestamp() => (uint)GlobalUtilites.ToUnix(App.Clock.UtcNow);

    /// <summary>A clock that was set back makes the difference huge, and the session counts as lapsed.</summary>
    public bool UserIsLoggedIn() => isLogged && GetTimestamp() - previousTimestamp < BackendSettings.Lifetime;

    public void Login(string platform, string user, BackendMgr.Complete? onComplete, BackendMgr.Fail? onFail) =>
        SendAccount("login", platform, user, onComplete, onFail);

    public void AssignAccount(string platform, string user, BackendMgr.Complete? onComplete, BackendMgr.Fail? onFail) =>
        SendAccount("assign-account", platform, user, onComplete, onFail);

    public void Logout(BackendMgr.Complete? onComplete, BackendMgr.Fail? onFail) => SendRequest([("action", "logout")], onFail, result =>
    {
        // Runs only when the server has confirmed; after a failed logout the player still counts
        // as signed in.
        isLogged = false;
        onComplete?.Invoke(result.response, result.timestamp);
    });

    public void Call(string method, string json, BackendMgr.Complete? onComplete, BackendMgr.Fail? onFail)
    {
        var secret = BackendSettings.IsEncrypting;
        // The flag is read once, so that the form and the reading of its reply agree: encrypted
        // parameters go out as "data" and the response is decrypted, while plain ones go out as
        // "params" and it is not.
        SendRequest(
            [("method", method), ("v", BackendSettings.Version), .. secret ? [("action", "backend-encrypt"), ("data", Encrypt(json))] : new[] { ("action", "backend"), ("params", json) }],
            onFail,
            result =>
            {
                // Each success starts the Lifetime anew, so a session lapses after a pause of that
                // length and not at a fixed time after the login.
                previousTimestamp = GetTimestamp();
                onComplete?.Invoke(DecodeHtmlEntities(result.response), result.timestamp);
            },
            secret);
    }

    /// <summary>
    /// Encrypted both ways whatever IsEncrypting says. Success doesn't touch previousTimestamp, so
    /// guest calls don't prolong a session.
    /// </summary>
    public void CallGuest(string method, string json, BackendMgr.Complete? onComplete, BackendMgr.Fail? onFail) => SendRequest(
        [("action", "backend-guest"), ("method", method), ("data", Encrypt(json)), ("sign", Encrypt(BackendSettings.CipherPassword)), ("v", BackendSettings.Version)],
        onFail,
        result => onComplete?.Invoke(DecodeHtmlEntities(result.response), result.timestamp),
        secret: true);

    /// <summary>
    /// The response is handed over just as it came, neither decrypted nor freed of HTML entities.
    /// </summary>
    public void CallPublic(string action, string parameters, BackendMgr.Complete? onComplete, BackendMgr.Fail? onFail) =>
        SendRequest([("action", action), ("params", parameters)], onFail, result => onComplete?.Invoke(result.response, result.timestamp));

    void SendAccount(string action, string platform, string user, BackendMgr.Complete? onComplete, BackendMgr.Fail? onFail) => SendRequest(
        [("action", action), ("user", user), ("platform", platform), ("hashsum", MD5Sum(user + BackendSettings.SecretKey)), ("v", BackendSettings.Version)],
        onFail,
        result =>
        {
            // The flag, the account and the time are all set before onComplete, because BackendMgr
            // sends the waiting call from inside that callback.
            if (action == "login") isLogged = true;
            (previousPlatform, previousUser, previousTimestamp) = (platform, user, GetTimestamp());
            onComplete?.Invoke(result.response, result.timestamp);
        });

    /// <param name="secret">The response is encrypted.</param>
    void SendRequest((string Name, string Value)[] form, BackendMgr.Fail? onFail, Action<Result> onComplete, bool secret = false) =>
        App.Routines.Start(this, Send(form, result =>
        {
            // Must come before the checks below, since Open can turn a success into CMD_ERROR.
            // Replies that report a failure are not decrypted, and their feedback is passed on as
            // it came.
            if (secret && result.IsOk) Open(result);
            if (result.status_code == (int)ResultStatus.CMD_DENIED) isLogged = false; // the server has ended the session, and the next call begins a new one
            if (result.IsOk) onComplete(result);
            else onFail?.Invoke(result.feedback, result.timestamp);
        }));

    IEnumerator Send((string Name, string Value)[] form, Action<Result> callback)
    {
        var address = BackendSettings.BaseUrl;
        // Nothing is sent unless the address is absolute and GameHost.IsPrivate accepts it;
        // otherwise the caller gets an ordinary failure.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var server) || !GameHost.IsPrivate(server))
        {
            // Waits a frame so that even this failure arrives after the call has returned, as
            // BackendMgr promises its callers.
            yield return null;
            callback(GenerateNotAvailableResult("No connection available"));
            yield break;
        }
        LogRequest(address, form);
        using var request = web.Post(
            address,
            new FormUrlEncodedContent(form.Select(static field => KeyValuePair.Create(field.Name, field.Value))),
            cookie.Length > 0 ? [("Cookie", cookie)] : [],
            LargestReply);
        // The reply's cookies, status and text are read only once this wait is over. Cookies are
        // taken over whatever the status is.
        yield return request;

        // the attributes behind the semicolon are for browsers
        if (request.Cookies.Count > 0) cookie = string.Join("; ", request.Cookies.Select(static cookie => cookie.Split(';')[0]));
        // Only status 200 is parsed. Any other is reported as CMD_ERROR with the request's error
        // as its feedback.
        var result = request.Status == 200 ? GenerateCompletedResult(request.Text) : GenerateNotAvailableResult(request.Error);
        LogResponse(result);
        callback(result);
    }

    /// <summary>
    /// With no reply there is no server time, so the device's own clock fills the timestamp.
    /// </summary>
    static Result GenerateNotAvailableResult(string error) => new() { status_code = (int)ResultStatus.CMD_ERROR, timestamp = GetTimestamp(), feedback = [error] };

    static Result GenerateCompletedResult(string text)
    {
        var result = new Result();
        try { result.FromJson(text); }
        catch (RecordJsonException failure)
        {
            App.Log.Error($"can't parse [{text.Length} characters], error:{failure.Message}"); // a damaged reply may still hold the token
            // A fresh object drops whatever was filled in before the parser failed. Its status is
            // 0, so onFail runs with empty feedback and a timestamp of 0.
            return new();
        }
        return result;
    }

    /// <summary>
    /// Changes the result in place. If decryption fails, the response keeps its encrypted text, but
    /// the status becomes CMD_ERROR, so SendRequest calls onFail and that text isn't delivered.
    /// </summary>
    void Open(Result result)
    {
        try { result.response = Decrypt(result.response); }
        catch (Exception e) when (e is FormatException or CryptographicException or DecoderFallbackException)
        {
            (result.status_code, result.feedback) = ((int)ResultStatus.CMD_ERROR, ["The reply was not encrypted with the key of this server."]);
        }
    }

    // What players send, and what opens their accounts, stays out of the log.
    static void LogRequest(string address, (string Name, string Value)[] form) => Log(
        $"=> {address}?{string.Join('&', form.Where(static field => field.Name is not ("user" or "hashsum" or "sign" or "data" or "params")).Select(static field => $"{field.Name}={field.Value}"))}");

    /// <summary>
    /// Only the length of the response is logged, because the answer to a login is the token that
    /// opens the chat.
    /// </summary>
    static void LogResponse(Result result) => Log($"<= {result.status_code} {string.Join(' ', result.feedback)} {result.response.Length} characters");

    static void Log(string line)
    {
        if (BackendSettings.IsDebug) App.Log.Trace($"[Backend] {line}");
    }
}

/*
 * Plays the game's side of the account service: forms are posted to /web/, and each reply is
 * unpacked into a status and a response text. SignIn, Account, Call and Save build their fields
 * and end in Post, which also carries the session cookie from one request to the next. The address
 * supplies everything secret in its fragment, both the key and the certificate's fingerprint. The
 * chat's Line signs in through this class to get its token.
 */
using System.Net.Http.Json;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Mirelune.Services.Tests;

/// <summary>A player's device: it speaks to the services as the game does.</summary>
sealed class Device(Uri address) : IDisposable
{
    public const int Ok = 1, Failed = 2, Denied = 3;

    /// <summary>Platforms, by the game's numbers.</summary>
    public const int Network = 1, Own = 5;

    /// <summary>
    /// The fragment begins with '#', so this takes the 24 characters after it. The first 14 are the
    /// password of the cipher and the text of Signature, the last 10 its salt and the ending of the
    /// sign-in hash. A shorter fragment throws here.
    /// </summary>
    readonly string key = address.Fragment[1..25];

    /// <summary>
    /// Cookies are off in the handler because Post keeps them by hand, where a test can read them
    /// or give them to another device. A certificate counts only by its SHA-256 fingerprint at the
    /// end of the fragment, so one that no authority has signed passes too.
    /// </summary>
    public HttpClient Web { get; } = new(new SocketsHttpHandler
    {
        UseCookies = false,
        SslOptions = { RemoteCertificateValidationCallback = (_, certificate, _, _) => address.Fragment.EndsWith($".{certificate?.GetCertHashString(HashAlgorithmName.SHA256).ToLowerInvariant()}") },
    })
    { BaseAddress = address };

    /// <summary>The secret id that the game has drawn for this device.</summary>
    public string Player { get; init; } = Guid.NewGuid().ToString("N");

    public string Cookie { get; set; } = "";

    public Task<(int Status, string Response)> SignIn() => Account("login", Own, Player);

    public Task<(int Status, string Response)> Account(string action, int platform, string user) =>
        Post(("action", action), ("user", user), ("platform", $"{platform}"), ("hashsum", Sum(user + key[14..])), ("v", "1.0.7"));

    /// <summary>
    /// The single quotes around the JSON are part of the value that is sent.
    /// </summary>
    public Task<(int Status, string Response)> Call(string method, string json = "{}") =>
        Post(("method", method), ("v", "1.0.7"), ("action", "backend"), ("params", $"'{json}'"));

    public Task<(int Status, string Response)> Save(int wins, string name = "", int stars = 0, int id = 0) => Call("savedata", JsonSerializer.Serialize(new
    {
        md = new { wins }, sw = new { pn = Convert.ToBase64String(Encoding.UTF8.GetBytes(name)), lc = 1, rid = 0, sc = 0, str = stars, sid = "", st = 0 }, gf = 0, id,
    }));

    /// <summary>Signs in to the social network on this device.</summary>
    /// <returns>The user's number there; null when the word is wrong.</returns>
    public async Task<string?> Authorize(string name, string word)
    {
        // Sends the cookie, but unlike Post takes none from the answer, and turns a failed status
        // into null where Post throws.
        using var request = new HttpRequestMessage(HttpMethod.Post, "/authorize") { Content = Form(("name", name), ("word", word)) };
        if (Cookie != "") request.Headers.Add("Cookie", Cookie);
        using var answer = await Web.SendAsync(request);
        return answer.IsSuccessStatusCode ? (await answer.Content.ReadFromJsonAsync<JsonElement>()).GetProperty("user_id").GetString() : null;
    }

    public async Task<(int Status, string Response)> Post(params (string Name, string Value)[] form)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "/web/") { Content = Form(form) };
        if (Cookie != "") request.Headers.Add("Cookie", Cookie);
        using var answer = await Web.SendAsync(request);
        answer.EnsureSuccessStatusCode();
        // Only the name and value before the first semicolon are kept. An answer without the
        // header leaves the old cookie in place, and two cookies at once would throw.
        if (answer.Headers.TryGetValues("Set-Cookie", out var cookies)) Cookie = cookies.Single().Split(';')[0];
        var reply = await answer.Content.ReadFromJsonAsync<JsonElement>();
        return (reply.GetProperty("status_code").GetInt32(), reply.GetProperty("response").GetString()!);
    }

    public string Encrypt(string text)
    {
        using var cipher = Cipher();
        return Convert.ToBase64String(cipher.CreateEncryptor().TransformFinalBlock(Encoding.UTF8.GetBytes(text), 0, Encoding.UTF8.GetByteCount(text)));
    }

    public string Decrypt(string text)
    {
        using var cipher = Cipher();
        var bytes = Convert.FromBase64String(text);
        return Encoding.UTF8.GetString(cipher.CreateDecryptor().TransformFinalBlock(bytes, 0, bytes.Length));
    }

    /// <summary>What the game encrypts to show that it knows the server.</summary>
    public string Signature => Encrypt(key[..14]);

    public void Dispose() => Web.Dispose();

    static FormUrlEncodedContent Form(params (string Name, string Value)[] form) => new(form.Select(f => KeyValuePair.Create(f.Name, f.Value)));

    static string Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    // the hex digits are the key, and the first 16 of them the initialisation vector
    Aes Cipher()
    {
        // The 16 derived bytes become 32 hex digits, and these are used as text: 32 bytes make a
        // 256-bit key, and 16 fill one AES block.
        var digits = Convert.ToHexStringLower(Rfc2898DeriveBytes.Pbkdf2(key[..14], Encoding.UTF8.GetBytes(key[14..]), 100, HashAlgorithmName.SHA1, 16));
        var cipher = Aes.Create();
        (cipher.Mode, cipher.Padding) = (CipherMode.CBC, PaddingMode.PKCS7);
        (cipher.Key, cipher.IV) = (Encoding.UTF8.GetBytes(digits), Encoding.UTF8.GetBytes(digits[..16]));
        return cipher;
    }
}

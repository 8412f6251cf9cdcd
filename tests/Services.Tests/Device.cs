/*
 * Posts forms to /web/ as a player's game does and turns each JSON reply into a status and a
 * response text. SignIn builds the login form and hands it to Post, which sends the current Cookie
 * and stores a new one when the answer sets it. Later calls therefore run in the session of the
 * last sign-in.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Mirelune.Services.Tests;

/// <summary>A player's device: it speaks to the game server as the game does.</summary>
sealed class Device(Uri address) : IDisposable
{
    public const int Ok = 1, Failed = 2, Denied = 3;

    /// <summary>
    /// The handler's own cookie store is off, so Cookie alone decides the session and a test can
    /// hand it to another device.
    /// </summary>
    readonly HttpClient web = new(new SocketsHttpHandler { UseCookies = false }) { BaseAddress = address };

    /// <summary>The secret id that the game has drawn for this device.</summary>
    public string Player { get; init; } = Guid.NewGuid().ToString("N");

    public string Cookie { get; set; } = "";

    /// <summary>
    /// The key travels in the address after "#", a part that HTTP requests leave out; [1..] drops
    /// the "#".
    /// </summary>
    string Key => address.Fragment[1..];

    public Task<(int Status, string Response)> SignIn() => SignIn(5, Player);

    public Task<(int Status, string Response)> SignIn(int platform, string user, string action = "login") =>
        Post(("action", action), ("user", user), ("platform", $"{platform}"), ("hashsum", Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(user + Key[14..24])))), ("v", "1.0.7"));

    public async Task<(int Status, string Response)> Post(params (string Name, string Value)[] form)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "/web/") { Content = new FormUrlEncodedContent(form.ToDictionary(f => f.Name, f => f.Value)) };
        if (Cookie != "") request.Headers.Add("Cookie", Cookie);
        using var answer = await web.SendAsync(request);
        answer.EnsureSuccessStatusCode();
        // Keeps just "name=value" and throws if the server sets more than one cookie.
        if (answer.Headers.TryGetValues("Set-Cookie", out var cookies)) Cookie = cookies.Single().Split(';')[0];
        var reply = JsonDocument.Parse(await answer.Content.ReadAsStringAsync()).RootElement;
        return (reply.GetProperty("status_code").GetInt32(), reply.GetProperty("response").GetString()!);
    }

    public void Dispose() => web.Dispose();
}

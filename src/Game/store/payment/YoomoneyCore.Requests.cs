/*
 * Carries a request to the payment server and its reply back to one of two handlers. Send stamps a
 * fresh id, fixes the JSON and starts Ask as a routine, which waits, posts and moves to the next
 * host on failure. Read then checks the reply and calls onReply or onError. The host index is
 * shared by all requests, so one that fails over moves the later ones too.
 */
using System.Collections;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;

namespace Yoomoney;

// How the payment server is spoken to: signed JSON, answered with the id of the request.
partial class YoomoneyCore
{
    const string Glyphs = "abcdefghijklmnopqrstuvwxyz0123456789", Unavailable = "Service Unavailable!";

    int currentURL; // the address in use; it never goes back

    public static string GetSign(string jsonBody, int gameId) => CreateMD5((CreateMD5(jsonBody) + CreateMD5(gameId + YoomoneySettings.Salt)).ToLowerInvariant());

    static string CreateMD5(string input) => FileUtility.GetMD5Checksum(Encoding.ASCII.GetBytes(input));

    /// <summary>
    /// The upper bound is exclusive, so an id has five to nine characters.
    /// </summary>
    static string RandomRequestId() => string.Concat(Enumerable.Range(0, App.Random.Next(5, 10)).Select(static _ => Glyphs[App.Random.Next(Glyphs.Length)]));

    void Send(string path, RequestData request, Action<string> onError, Action<JsonElement> onReply, float wait = 0f)
    {
        // Must precede ToJson: the id is part of the signed text, and Read compares the reply with
        // it.
        request.request_id = RandomRequestId();
        App.Routines.Start(this, Ask(path, request.ToJson(), request, onError, onReply, App.Clock.Real + wait));
    }

    IEnumerator Ask(string path, string json, RequestData request, Action<string> onError, Action<JsonElement> onReply, double start)
    {
        while (App.Clock.Real < start) yield return null;
        var hosts = YoomoneySettings.Api;
        if (hosts.Length == 0)
        {
            onError("No connection available");
            yield break;
        }
        // Only continue reaches the increment. With three hosts a failure at 0 and 1 leads to 2,
        // and an error there goes to onError.
        for (; ; currentURL++)
        {
            var body = new StringContent(json, Encoding.UTF8, new MediaTypeHeaderValue("application/json"));
            using var answer = App.Web.Post(hosts[currentURL] + path + (YoomoneySettings.Values.sandbox ? "?sandbox=true" : ""), body, [("PV_SIGN", GetSign(json, request.game_id))]);
            yield return answer;

            // Status 0 gives the transport's error. Any other answer counts as the server's own if
            // it mentions request_id, so a refusal from it isn't tried on another host.
            var error = answer.Status == 0 ? answer.Error : answer.Text.Contains("request_id") ? "" : Unavailable;
            if (error.Length > 0 && currentURL < hosts.Length - 1) continue;
            if (error.Length > 0) onError(error);
            else Read(answer.Text, request.request_id, onError, onReply);
            yield break;
        }
    }

    static void Read(string text, string requestId, Action<string> onError, Action<JsonElement> onReply)
    {
        JsonElement reply;
        // Unreadable text becomes an undefined element, which the next test reports as
        // unavailable.
        try { reply = JsonSerializer.Deserialize<JsonElement>(text); }
        catch (JsonException) { reply = default; }
        if (reply.ValueKind != JsonValueKind.Object) onError(Unavailable);
        else if (Text(reply, "request_id") != requestId) onError("Request IDs are different!");
        else if (reply.TryGetProperty("error", out var error)) onError($"{error} ({Text(reply, "error_id")})");
        else onReply(reply);
    }
}

using System.Collections;
using System.Net;

namespace Korva.Social;

/// <summary>
/// Talks to a network's page: holds its address, the parameters in it, and a table of calls whose answers come later. Waiting for them is a routine,
/// whose current value is the result once there is one.
/// </summary>
public static class SocialGenerals
{
    /// <summary>One call. The caller that has taken the slot frees it.</summary>
    public sealed class Request
    {
        public string script = "";

        /// <summary>What the page has answered; none until it has.</summary>
        public string? result;

        public bool inUse;

        public void Use() => (inUse, result) = (true, null);

        public void Free() => (script, result, inUse) = ("", null, false);
    }

    const int Slots = 8;
    const string Outside = "local";

    /// <summary>The part of an address that tells which network a page belongs to.</summary>
    public static readonly IReadOnlyDictionary<SocialSelector, string> platforms =
        new Dictionary<SocialSelector, string> { [SocialSelector.FB] = Uri.TryCreate(ServiceHosts.Social, UriKind.Absolute, out var network) ? network.Authority : Outside };

    // parameters with such names may open an account, so their values are never logged
    static readonly string[] secrets = ["token", "secret", "key", "hash", "sid", "code"];

    static string url = "";

    public static SocialSelector platform { get; set; }

    /// <summary>The page that talks to the game, if there is one.</summary>
    public static Uri? Page { get; set; }

    public static Request[] request { get; private set; } = [];

    /// <summary>The parameters in the address.</summary>
    public static Dictionary<string, string> urlParts { get; private set; } = [];

    /// <summary>Forgets the calls of an earlier run.</summary>
    public static void Reset() => (request, Page, url) = ([.. Enumerable.Range(0, Slots).Select(static _ => new Request())], null, "");

    public static void Init()
    {
        if (url.Length > 0) return;
        url = GetURL();
        GetSocial();
    }

    public static string GetURL()
    {
        // the rest of it may hold a secret
        App.Log.Warning($"SocialGenerals GetURL: {Page?.GetLeftPart(UriPartial.Authority)}");
        return Page?.AbsoluteUri ?? Outside;
    }

    public static SocialSelector GetSocial()
    {
        Init();
        var found = platforms.FirstOrDefault(static network => url.Contains(network.Value, StringComparison.Ordinal)).Key;
        return platform = found == SocialSelector.none ? SocialSelector.FB : found;
    }

    public static string GetSocialStr() => $"{GetSocial()}";

    /// <summary>Reads the parameters of an address. Of two with the same name, the first counts.</summary>
    public static void ParseURL(string url)
    {
        urlParts = [];
        foreach (var piece in url.Split('&'))
        {
            var words = piece.Split('=');
            var name = words[0];
            if (name.Length == 0 || urlParts.ContainsKey(name)) continue;
            var value = words.Length > 2 ? piece.Replace(name + "=", "") : words[^1];
            urlParts[name] = value = words.Length == 1 ? "" : WebUtility.UrlDecode(value);
            App.Log.Trace($">>> {name} = {(secrets.Any(secret => name.Contains(secret, StringComparison.OrdinalIgnoreCase)) ? "…" : value)}");
        }
    }

    /// <summary>Waits for a free slot, takes it, and ends with its number.</summary>
    public static IEnumerator GetFreeCallbackNum()
    {
        int free;
        do yield return null;
        while ((free = Array.FindIndex(request, static slot => !slot.inUse)) < 0);
        request[free].Use();
        yield return free;
    }

    /// <summary>Ends with the answer.</summary>
    public static IEnumerator WaitResult(int n)
    {
        while (request[n].result is null) yield return null;
        yield return request[n].result;
    }

    /// <summary>Ends with the answer, or fails.</summary>
    /// <param name="t">Seconds of the game.</param>
    /// <exception cref="TimeoutException">There was none in time.</exception>
    public static IEnumerator WaitResultOrTimeout(int n, float t)
    {
        var end = App.Clock.Time + t;
        while (request[n].result is null && App.Clock.Time < end) yield return null;
        if (request[n].result is null)
        {
            var message = $"Timeout for JS[{n}]\n{request[n].script}";
            App.Log.Warning(message);
            throw new TimeoutException(message);
        }
        yield return request[n].result;
    }
}

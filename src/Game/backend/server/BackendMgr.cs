namespace Korva.Utilites;

/// <summary>
/// The game's access to its server. Each call answers exactly once, later, on the main thread. A session that has lapsed is renewed
/// before the next call.
/// </summary>
public static class BackendMgr
{
    /// <summary>Who vouches for a player; the server knows them by these numbers.</summary>
    public enum SocialPlatform { FB = 1, VK, OK, GC, GPG }

    public delegate void Complete(string response, uint timestamp);

    public delegate void Fail(string[] feedback, uint timestamp);

    const string OtherPlayer = "other"; // the server's answer when this device now uses another account
    const string NoLogin = "You need to log in before calling ";

    /// <summary>
    /// The server has linked this device to a person of a social network. True when it now uses another account than before: one that he has, or a new
    /// one, if this was somebody else's.
    /// </summary>
    public static event Action<bool>? onAccountAssigned;

    static Backend? instance;
    static Scene? run;
    static bool deleted;

    /// <summary>Made at its first use in a run; null after the game has ended.</summary>
    public static Backend? backend
    {
        get
        {
            if (run != App.Scene) (instance, run, deleted) = (null, App.Scene, false);
            if (instance is null && !deleted) instance = new Node(nameof(Backend), App.Scene.Lasting).Add<Backend>();
            return instance;
        }
    }

    public static bool IsConnected => backend?.UserIsLoggedIn() ?? false;

    /// <summary>Tells other services at the same address who is asking: to be sent as the header "Cookie". Empty before a login.</summary>
    public static string Cookie => backend?.Cookie ?? "";

    /// <summary>The same, but empty for a stranger's host, which could use it to act as the player.</summary>
    public static string CookieFor(string address)
    {
        var isOwn = Uri.TryCreate(address, UriKind.Absolute, out var asked) && Uri.TryCreate(BackendSettings.BaseUrl, UriKind.Absolute, out var own)
            && asked.Authority == own.Authority;
        return isOwn ? Cookie : "";
    }

    /// <summary>Somebody has signed in during this run, even if that has lapsed.</summary>
    public static bool HadConnection => backend is { previousTimestamp: > 0 };

    /// <param name="platform">A <see cref="SocialPlatform"/>.</param>
    /// <param name="user">The player's secret id: whoever knows it can act as him.</param>
    /// <param name="onComplete">Gets the token that opens the chat.</param>
    public static void Login(int platform, string user, Complete? onComplete, Fail? onFail) => backend?.Login($"{platform}", user, onComplete, onFail);

    public static void Logout(Complete? onComplete, Fail? onFail)
    {
        if (IsConnected) backend?.Logout(onComplete, onFail);
        else onFail?.Invoke([NoLogin + "logout"], Backend.GetTimestamp());
    }

    /// <summary>Links an account of a social network to the player who is signed in, or signs in the player who has it already.</summary>
    public static void AssignAccount(int platform, string user, Complete? onComplete, Fail? onFail) => WhenConnected(
        client => client.AssignAccount($"{platform}", user, (response, timestamp) =>
        {
            onAccountAssigned?.Invoke(response == OtherPlayer);
            onComplete?.Invoke(response, timestamp);
        }, onFail),
        onFail);

    /// <param name="json">The parameters, in a pair of single quotes.</param>
    public static void Call(string method, string json, Complete? onComplete, Fail? onFail) =>
        WhenConnected(client => client.Call(method, json, onComplete, onFail), onFail);

    /// <summary>Needs no login, only the key of the server.</summary>
    public static void CallGuest(string method, string json, Complete? onComplete, Fail? onFail) => backend?.CallGuest(method, json, onComplete, onFail);

    public static void CallPublic(string action, string parameters, Complete? onComplete, Fail? onFail) =>
        backend?.CallPublic(action, parameters, onComplete, onFail);

    /// <summary>The game ends, and no more requests are sent.</summary>
    public static void Destroy()
    {
        instance?.Node.Destroy();
        (instance, run, deleted) = (null, App.Scene, true);
    }

    static void WhenConnected(Action<Backend> call, Fail? onFail)
    {
        if (backend is not { } client) return;
        if (IsConnected) call(client);
        else if (HadConnection) client.Login(client.previousPlatform, client.previousUser, (_, _) => call(client), onFail);
        else onFail?.Invoke([NoLogin + "the backend"], Backend.GetTimestamp());
    }
}

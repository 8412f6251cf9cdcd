using System.Collections;

namespace Korva.Utilites;

/// <summary>
/// Talks to the game server. There is none yet: every call fails in the next frame, as it does for a player without a
/// connection.
/// </summary>
public static class BackendMgr
{
    public enum SocialPlatform { FB = 1, VK, OK, GC, GPG }

    public delegate void Complete(string response, uint timestamp);

    public delegate void Fail(string[] feedback, uint timestamp);

    public static bool IsConnected => false;

    public static void Call(string method, string json, Complete? onComplete, Fail? onFail) => FailLater(onFail);
    public static void CallGuest(string method, string json, Complete? onComplete, Fail? onFail) => FailLater(onFail);
    public static void CallPublic(string action, string parameters, Complete? onComplete, Fail? onFail) => FailLater(onFail);

    static void FailLater(Fail? onFail)
    {
        if (onFail != null) App.Routines.Start(onFail, Answer(onFail));
    }

    static IEnumerator Answer(Fail onFail)
    {
        yield return null;
        onFail(["No connection available"], (uint)GlobalUtilites.ToUnix(App.Clock.UtcNow));
    }
}

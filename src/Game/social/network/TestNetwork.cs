using System.Collections;
using Plugins.NativePlugin;

namespace Korva.Social;

/// <summary>
/// Signs players in where no social network's own program does: on the network's page, or, without a browser, with a name and a password in a window that
/// is marked as a test. The pass that the network gives is kept encrypted, so that the player stays signed in.
/// </summary>
public static class TestNetwork
{
    const string PageCall = "signIn({v = '5.63', test_mode = '0'}, OnGetParam)";
    const float Patience = 600f; // seconds; the page is open no longer than that

    static string PassPath => Path.Combine(App.Files.Save, $"social{ServiceHosts.SocialMark}.data");

    /// <summary>The pass as the network wrote it; empty when nobody is signed in or it has lapsed.</summary>
    public static string Pass { get; private set; } = "";

    static Routine? asking;

    public static void Start()
    {
        (Pass, asking) = ("", null);
        if (!File.Exists(PassPath)) return;
        try
        {
            if (IsGood(LocalSaveData.Open(File.ReadAllText(PassPath))) is { } pass) Pass = pass;
        }
        catch (Exception failure) { App.Log.Warning($"the pass of the social network can't be read: {failure.Message}"); }
    }

    public static void SignIn(NativeBridge answer)
    {
        // if two windows asked, the one left unanswered would sign him out again
        if (asking is { Done: false } || wndMgr.IsWndExistsOrAsked<TestSignIn>()) return;
        // a browser would warn of a certificate that only the players know
        if (ServiceHosts.Game is { Print.Length: > 0 }) SignInHere(answer);
        else asking = App.Routines.Start(SocialMgr.Instance, SignInOnPage(answer));
    }

    static IEnumerator SignInOnPage(NativeBridge answer)
    {
        var free = SocialGenerals.GetFreeCallbackNum();
        while (free.MoveNext() && free.Current is null) yield return null;
        var slot = (int)free.Current!;
        VKSocial.PrepareAndCall(slot, PageCall);
        var wait = SocialGenerals.WaitResultOrTimeout(slot, Patience);
        while (GoesOn(wait)) yield return null;
        var result = wait.Current as string;
        SocialGenerals.request[slot].Free();

        if (result == NetworkPage.None) SignInHere(answer);
        else if (Date(result ?? "") is { } pass) Keep(pass, answer);
        else answer.OnVkAuthorizeFailed("nobody has come");
    }

    static bool GoesOn(IEnumerator wait)
    {
        try { return wait.MoveNext() && wait.Current is null; }
        catch (TimeoutException) { return false; } // already logged
    }

    static void SignInHere(NativeBridge answer)
    {
        var page = wndMgr.CreateWindow<TestSignIn>(WndType.top_loading);
        page.Ask(choice =>
        {
            if (choice == TestSignIn.Choice.sign_in) asking = App.Routines.Start(SocialMgr.Instance, Authorize(page.PlayerName, page.Word, answer));
            else answer.OnVkAuthorizeFailed("cancelled");
        });
    }

    /// <summary>The network keeps the invitation until that friend signs in.</summary>
    public static void Invite(string userId, NativeBridge answer) => VKSocial.Ask("apps.sendRequest", $"user_id={Uri.EscapeDataString(userId)}", text =>
    {
        if (text is not null) answer.OnVkRequestResult(text);
        else answer.OnVkRequestFailed("refused");
    });

    public static void SignOut()
    {
        Pass = "";
        TryOnDisk(static () => File.Delete(PassPath));
    }

    /// <summary>A player whose pass can't be stored is signed in all the same, until the game ends.</summary>
    static void TryOnDisk(Action act)
    {
        try { act(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            App.Log.Warning($"the pass of the social network stays as it was on the disk: {failure.Message}");
        }
    }

    static IEnumerator Authorize(string name, string word, NativeBridge answer)
    {
        var form = new FormUrlEncodedContent([new("name", name), new("word", word)]);
        var address = ServiceHosts.Social + "/authorize";
        using var request = App.Web.Post(address, form, [("Cookie", BackendMgr.CookieFor(address))]);
        yield return request;

        if (request.Error.Length > 0 || Date(request.Text) is not { } pass)
        {
            Hint.Show(LocalizationUtility.Get(request.Status switch { 403 => "ui_testsignin_refused", 429 => "ui_signin_often", _ => "ui_nointernet_server" }));
            answer.OnVkAuthorizeFailed(request.Error);
            yield break;
        }
        Keep(pass, answer);
    }

    static void Keep(string pass, NativeBridge answer)
    {
        Pass = pass;
        TryOnDisk(() => SaveFile.Replace(PassPath, LocalSaveData.Wrap(pass, compress: false, encrypt: true, saveIter: 0).ToJson()));
        answer.OnVkAuthorized(pass);
    }

    /// <summary>Dates a new pass by this device's clock, which may be far from the network's.</summary>
    static string? Date(string pass)
    {
        if (Read(pass) is not { } token) return null;
        token.created = GlobalUtilites.ToUnix(App.Clock.UtcNow);
        return IsGood(token.ToJson());
    }

    static string? IsGood(string pass)
    {
        if (Read(pass) is not { } token) return null;
        var end = token.created + (long.TryParse(token.expires_in, out var life) ? life : 0);
        return token.access_token.Length > 0 && end > GlobalUtilites.ToUnix(App.Clock.UtcNow) ? pass : null;
    }

    static NativePlugin.AccessToken? Read(string pass)
    {
        try { return RecordJson.Read<NativePlugin.AccessToken>(pass); }
        catch (RecordJsonException) { return null; }
    }
}

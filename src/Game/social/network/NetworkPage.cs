using System.Collections;

namespace Korva.Social;

/// <summary>
/// The network's sign-in page in the player's browser. The game never sees his password. It shows the same number as the page, so that he knows they
/// belong together, and asks the network who has signed in.
/// </summary>
public static class NetworkPage
{
    /// <summary>In place of an answer: no page can be opened, or the player prefers to sign in within the game.</summary>
    public const string None = "none";

    /// <summary>In place of an answer: the player has cancelled, or nobody has signed in in time.</summary>
    public const string Nobody = "";

    const float Pause = 1f; // seconds between two questions

    sealed class Visit : BaseData
    {
        /// <summary>The page's path at the network.</summary>
        public string page = "";

        /// <summary>Lets its owner ask who has signed in. It never appears in an address.</summary>
        public string ticket = "";
    }

    /// <summary>Opens the page for the call in this slot and puts the answer there.</summary>
    public static void Run(int n) => App.Routines.Start(SocialMgr.Instance, Open(SocialGenerals.request[n]));

    static IEnumerator Open(SocialGenerals.Request call)
    {
        SignInWait.Choice? choice = null;
        var window = wndMgr.CreateWindow<SignInWait>(WndType.top_loading); // before the network answers: a second tap would ask for a second page
        window.Ask(answer => choice = answer);
        using var request = Post("/sign-in", ("lang", localizationMgr.GetLanguage() == "RU" ? "ru" : "en"));
        while (!request.Done && choice is null) yield return null;
        if (choice is not null)
        {
            call.result = Meaning(choice);
            yield break;
        }
        var visit = request.Error.Length == 0 ? Read(request.Text) : null;
        if (visit is null || !Show(visit.page))
        {
            if (visit is not null) Drop(visit);
            wndMgr.CloseWindow<SignInWait>();
            call.result = None;
            yield break;
        }
        window.Number = SocialGenerals.urlParts.GetValueOrDefault("number", "");
        string? told = null;
        yield return App.Routines.Start(SocialMgr.Instance, Listen(visit, isOver: () => choice is not null || !call.inUse, text => told = text));

        if (choice is null)
        {
            wndMgr.CloseWindow<SignInWait>();
            if (string.IsNullOrEmpty(told)) Hint.Show(LocalizationUtility.Get("ui_signin_late"));
        }
        else if (told is null)
        {
            Drop(visit);
            told = Meaning(choice);
        }
        if (call.inUse) call.result = told;
    }

    static string Meaning(SignInWait.Choice? choice) => choice == SignInWait.Choice.here ? None : Nobody;

    /// <summary>Asks until somebody has signed in, the page has expired, or nobody waits any more.</summary>
    static IEnumerator Listen(Visit visit, Func<bool> isOver, Action<string> tell)
    {
        while (!isOver())
        {
            using var request = Post("/authorize", ("ticket", visit.ticket));
            while (!request.Done && !isOver()) yield return null;
            if (request is { Done: true, Status: 200 or 403 })
            {
                tell(request.Status == 200 ? request.Text : Nobody);
                yield break;
            }
            // a network that is out of reach for a moment may be back before the player has signed in
            for (var next = App.Clock.Real + Pause; App.Clock.Real < next && !isOver();) yield return null;
        }
    }

    static bool Show(string page)
    {
        if (!page.StartsWith('/') || !Uri.TryCreate(ServiceHosts.Social + page, UriKind.Absolute, out var address) || !GameHost.IsPrivate(address)) return false;
        SocialGenerals.Page = address;
        SocialGenerals.Init();
        SocialGenerals.ParseURL(address.Query.TrimStart('?'));
        return App.Device.OpenLink(address);
    }

    static void Drop(Visit visit) => Post("/sign-in/drop", ("ticket", visit.ticket));

    static WebRequest Post(string path, (string Name, string Value) field)
    {
        var address = ServiceHosts.Social + path;
        return App.Web.Post(address, new FormUrlEncodedContent([new(field.Name, field.Value)]), [("Cookie", BackendMgr.CookieFor(address))]);
    }

    static Visit? Read(string text)
    {
        try { return RecordJson.Read<Visit>(text); }
        catch (RecordJsonException) { return null; }
    }
}

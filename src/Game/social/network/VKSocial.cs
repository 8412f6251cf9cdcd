using System.Collections;
using Plugins.NativePlugin;

namespace Korva.Social;

/// <summary>
/// The social network behind the game's one login. The platform signs the player in; the network's own interface tells who he is and whom he knows.
/// After each login four more answers follow: the player, his portrait, his friends, and those who play.
/// </summary>
public sealed class VKSocial : BaseSocial
{
    public sealed class VKUser : BaseData
    {
        public int id;
        public string first_name = "", last_name = "", photo_max = "";

        public UserSocial ToUser() => new($"{id}", $"{first_name} {last_name}".Trim(), photo_max);
    }

    sealed class VKAll : BaseData
    {
        public VKUser[] response = [];
    }

    sealed class VKUsers : BaseData
    {
        public VKFriendsResponse response = new();
    }

    sealed class VKFriendsResponse : BaseData
    {
        public VKUser[] friends = [], gamers = [];
    }

    UserSocial? me;

    static string NameKey => $"vk_name_here{ServiceHosts.SocialMark}";

    /// <summary>The name of whoever signed in last on this device, on any server.</summary>
    public static string LastPlayer => App.Preferences.GetText("vk_name");

    /// <summary>Shows the player who is signed in even while the network is out of reach.</summary>
    static string KnownName
    {
        get => App.Preferences.GetText(NameKey) is { Length: > 0 } name ? name : LastPlayer; // older versions knew no other
        set
        {
            App.Preferences.Set("vk_name", value);
            App.Preferences.Set(NameKey, value);
            App.Preferences.Save();
        }
    }

    public override bool IsLoggedIn => NativeBridge.IsLoggedInVk();
    public override string UserId => NativeBridge.accessTokenVk.user_id;
    public override string FullName => me?.fullName ?? (IsLoggedIn ? KnownName : "");
    public override UserSocial Me => me ?? base.Me;

    public override void Init()
    {
        NativeBridge.onVkInitialized = _ =>
        {
            OnInitComplete?.Invoke(IsLoggedIn);
            if (IsLoggedIn) Login();
            else OnLoginComplete?.Invoke(false);
        };
        NativeBridge.InitVk();
    }

    public override void Login()
    {
        if (IsLoggedIn)
        {
            OnAuthorized();
            return;
        }
        NativeBridge.onVkAuthorized = _ => OnAuthorized();
        NativeBridge.onVkAuthorizeFailed = () => OnLoginComplete?.Invoke(false);
        NativeBridge.AuthorizeVk();
    }

    public override void Logout()
    {
        NativeBridge.LogoutVk();
        (me, Friends, Gamers) = (null, [], []);
        KnownName = "";
        base.Logout();
    }

    public override void AskAgain()
    {
        if (HasMissed && IsLoggedIn) AskWhoIsHere();
    }

    public override void JoinGroup(string id) => Ask("groups.join", $"group_id={Uri.EscapeDataString(id)}", text => OnJoinGroupComplete?.Invoke(text is not null));

    public override void Invite(IReadOnlyList<string> selected)
    {
        if (!IsLoggedIn || selected.Count == 0)
        {
            OnInviteComplete?.Invoke(false);
            return;
        }
        NativeBridge.onVkRequestResult = _ => OnInviteComplete?.Invoke(true);
        NativeBridge.onVkRequestFailed = _ => OnInviteComplete?.Invoke(false);
        NativeBridge.AppRequestVk("invite", selected[0], "", "invite");
    }

    public override void Publish()
    {
        if (IsLoggedIn)
            Ask("wall.post", $"owner_id={UserId}&friends_only=0&from_group=0&message=&attachments={Uri.EscapeDataString(ServiceHosts.Store)}", text => OnPublishComplete?.Invoke(text is not null));
        else OnPublishComplete?.Invoke(false);
    }

    /// <summary>Puts a call into its slot and has the network's page run it; the answer comes into the same slot.</summary>
    public static void PrepareAndCall(int n, string script)
    {
        var settings = VkontakteSettings.Instance;
        SocialGenerals.request[n].script = script.Replace("OnGetParam", $"{n}").Replace("VKAPI", $"{n}")
            .Replace("test_mode = '0'", $"test_mode = '{settings.test_mode}'").Replace("v = '5.63'", $"v = '{settings.version}'");
        NetworkPage.Run(n);
    }

    void OnAuthorized()
    {
        App.Log.Trace("VKSocial.Login: signed in");
        OnLoginComplete?.Invoke(true);
        AskWhoIsHere();
    }

    void AskWhoIsHere()
    {
        HasMissed = false;
        Ask("users.get", $"user_ids={UserId}&fields=photo_max", OnMe);
        Ask("execute.GetFriends", "", OnFriends);
    }

    void OnMe(string? text)
    {
        HasMissed |= text is null;
        var found = Read<VKAll>(text) is { response: [var first, ..] } ? first.ToUser() : null;
        if (found?.ToString() != me?.ToString()) me = found; // otherwise his photo has arrived or is on its way
        if (me is not null) KnownName = me.fullName;
        OnGetMeComplete?.Invoke(me is not null);
        if (me is null) OnGetAvatarComplete?.Invoke(false);
        else App.Routines.Start(SocialMgr.Instance, me.GetPhoto(photo => OnGetAvatarComplete?.Invoke(photo is not null)));
    }

    void OnFriends(string? text)
    {
        HasMissed |= text is null;
        var answer = Read<VKUsers>(text)?.response;
        Friends = [.. (answer?.friends ?? []).Select(static user => user.ToUser())];
        Gamers = [.. (answer?.gamers ?? []).Select(static user => user.ToUser())];
        OnGetFriendsComplete?.Invoke(answer is not null);
        OnGetGamersComplete?.Invoke(answer is not null);
    }

    /// <param name="answered">Gets nothing when the network refuses or doesn't answer.</param>
    public static void Ask(string method, string param, Action<string?> answered) => App.Routines.Start(SocialMgr.Instance, Send(method, param, answered));

    static IEnumerator Send(string method, string param, Action<string?> answered)
    {
        var (address, settings, pass) = (VkontakteSettings.ApiUrl, VkontakteSettings.Instance, NativeBridge.accessTokenVk.access_token);
        var query = $"{param}&access_token={pass}&v={settings.version}&https={settings.https}&test_mode={settings.test_mode}";
        using var request = App.Web.Get($"{address}/{method}?{query}", headers: [("Cookie", BackendMgr.CookieFor(address))]);
        yield return request;

        if (pass != NativeBridge.accessTokenVk.access_token) yield break; // he has signed out, and somebody else may be here
        var isValid = request.Error.Length == 0 && request.Text is { Length: > 0 } text && !text.Contains("error_code", StringComparison.Ordinal);
        if (!isValid) App.Log.Warning($"VKSocial: {method} failed. {request.Error}");
        answered(isValid ? request.Text : null);
    }

    static T? Read<T>(string? text) where T : BaseData
    {
        try { return text is null ? null : RecordJson.Read<T>(text); }
        catch (RecordJsonException failure)
        {
            App.Log.Warning($"VKSocial: an answer can't be read. {failure.Message}");
            return null;
        }
    }
}

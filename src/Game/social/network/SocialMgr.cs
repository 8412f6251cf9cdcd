using System.Collections;

namespace Korva.Social;

/// <summary>The game's access to social networks. Set a callback before the call whose end it reports; signing out clears them all.</summary>
public sealed class SocialMgr : Singleton<SocialMgr>
{
    readonly Dictionary<SocialSelector, BaseSocial> socials = new() { [SocialSelector.FB] = new VKSocial() };

    public Action<bool>? OnInitComplete, OnLoginComplete, OnGetMeComplete, OnGetAvatarComplete, OnJoinGroupComplete, OnInviteComplete,
        OnGetFriendsComplete, OnGetGamersComplete, OnPublishComplete;

    /// <summary>The player allows adverts to track him.</summary>
    public bool idfaEnabled;

    string savedFor = ""; // the last person for whose sign-in the progress here was saved
    string knownAs = ""; // the person whom the game server has last linked to this device
    bool isAssigning;

    public SocialSelector Selected { get; private set; }

    public BaseSocial? Current { get; private set; }

    public bool IsLoggedIn => Current?.IsLoggedIn ?? false;
    public string? FullName => Current?.FullName;
    public string? UserId => Current?.UserId;
    public Picture? Avatar => Current?.Avatar;
    public UserSocial? Me => Current?.Me;
    public IReadOnlyList<UserSocial> Friends => Current?.Friends ?? [];
    public IReadOnlyList<UserSocial> Gamers => Current?.Gamers ?? [];

    protected override void OnCreate()
    {
        SocialGenerals.Reset();
        UserSocial.ForgetPhotos();
    }

    /// <summary>Signs the player in again, if he was signed in when the game ended.</summary>
    public void Init()
    {
        foreach (var (selector, social) in socials)
        {
            social.OnInitComplete = _ => OnInitComplete?.Invoke(true);
            social.OnLoginComplete = success =>
            {
                if (success) SetCurrent(selector);
                OnLoginComplete?.Invoke(success);
            };
            social.Init();
        }
    }

    public void Login(SocialSelector selector)
    {
        SetCurrent(selector);
        Current?.Login();
    }

    public void Logout()
    {
        if (Current is not { } social) return;
        social.Logout();
        SetCurrent(SocialSelector.none);
    }

    public void AskAgain() => Current?.AskAgain();

    /// <summary>Somebody has signed in, and the account that the game writes to may still be another player's.</summary>
    public bool IsNewToServer => IsLoggedIn && UserId != knownAs && (isAssigning || dataMgr.IsAccountPersonal);

    public void JoinGroup(string id)
    {
        if (Current is not { } social) return;
        social.OnJoinGroupComplete = success => OnJoinGroupComplete?.Invoke(success);
        social.JoinGroup(id);
    }

    public void Invite(IReadOnlyList<string> selected)
    {
        if (Current is not { } social) return;
        social.OnInviteComplete = success => OnInviteComplete?.Invoke(success);
        social.Invite(selected);
    }

    public void Publish()
    {
        if (Current is not { } social) return;
        social.OnPublishComplete = success => OnPublishComplete?.Invoke(success);
        social.Publish();
    }

    /// <param name="result">The platform's answer to the question whether adverts may track the player.</param>
    public void SetIDFA(string result) => idfaEnabled |= result.Contains("authorized", StringComparison.Ordinal);

    public void ResetCallbacks() => OnInitComplete = OnLoginComplete = OnGetMeComplete = OnGetAvatarComplete = OnJoinGroupComplete = OnInviteComplete
        = OnGetFriendsComplete = OnGetGamersComplete = OnPublishComplete = null;

    void SetCurrent(SocialSelector selector)
    {
        App.Log.Trace($"SocialMgr.SetCurrent: {Selected} > {selector}");
        (Selected, Current) = (selector, socials.GetValueOrDefault(selector));
        if (Current is { } social) SetCallbacks(social);
        else ResetCallbacks();
    }

    void SetCallbacks(BaseSocial social)
    {
        social.OnLoginComplete = success =>
        {
            if (success) dataMgr.OnSignedIn(social.UserId);
            OnLoginComplete?.Invoke(success);
            if (!success) Logout();
        };
        social.OnGetMeComplete = success =>
        {
            if (success) AssignAccount(social);
            OnGetMeComplete?.Invoke(success);
        };
        social.OnGetAvatarComplete = success => OnGetAvatarComplete?.Invoke(success);
        social.OnGetFriendsComplete = success => OnGetFriendsComplete?.Invoke(success);
        social.OnGetGamersComplete = success =>
        {
            dataMgr.SetPlayerSocialInGameFriends(Gamers.Count);
            OnGetGamersComplete?.Invoke(success);
        };
    }

    /// <summary>The game server learns who plays here, so that the progress follows him to other devices.</summary>
    void AssignAccount(BaseSocial social)
    {
        var id = social.UserId;
        if (id.Length == 0 || !Enum.TryParse<BackendMgr.SocialPlatform>(Selected.ToString(), out var platform)) return;
        dataMgr.SetPlayerSocialId(id);
        dataMgr.SetPlayerSocialType((int)platform);
        // at the start the game server isn't connected yet. Once it is, the network is asked again, as the server trusts only what that has just confirmed
        if (!BackendMgr.HadConnection) social.HasMissed = true;
        else
        {
            isAssigning = true;
            App.Routines.Start(this, Assign());
        }

        IEnumerator Assign()
        {
            // whoever played here before gets all that he has done and paid for into his account. Only once: if the server refuses it, the game asks for
            // the server's copy, and that answer leads here again
            if (savedFor != id) dataMgr.SaveData();
            savedFor = id;
            while (dataMgr.IsCopyUnderWay) yield return null;
            if (id != social.UserId) yield break;
            BackendMgr.AssignAccount((int)platform, id, // this works even after hours, as it renews a session that has lapsed
                (_, _) =>
                {
                    (knownAs, isAssigning) = (id, false);
                    chatMgr.TellName();
                },
                (feedback, _) =>
                {
                    (social.HasMissed, isAssigning) = (true, false);
                    App.Log.Warning($"Me: Error Assign {platform} {string.Join(' ', feedback)}");
                });
        }
    }
}

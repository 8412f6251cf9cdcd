namespace Korva.Social;

public enum SocialSelector { none, FB = 3 }

/// <summary>A social network as the game sees it. Each operation reports once whether it worked.</summary>
public abstract class BaseSocial
{
    public Action<bool>? OnInitComplete, OnLoginComplete, OnGetMeComplete, OnGetAvatarComplete, OnJoinGroupComplete, OnInviteComplete,
        OnGetFriendsComplete, OnGetGamersComplete, OnPublishComplete;

    public abstract bool IsLoggedIn { get; }

    public abstract string UserId { get; }

    /// <summary>Empty until the network has answered.</summary>
    public abstract string FullName { get; }

    public virtual UserSocial Me => new(UserId, FullName);

    /// <summary>The player's photo; none until it has arrived.</summary>
    public Picture? Avatar => Me.avatar;

    public IReadOnlyList<UserSocial> Friends { get; protected set; } = [];

    /// <summary>The friends who play, too.</summary>
    public IReadOnlyList<UserSocial> Gamers { get; protected set; } = [];

    /// <summary>The network hasn't answered everything, or the game server doesn't know yet who plays here.</summary>
    public bool HasMissed { get; set; }

    /// <summary>Signs in again without a question, if the player was signed in when the game ended.</summary>
    public abstract void Init();

    public abstract void Login();

    /// <summary>Repeats requests that have failed. To be called once the game server answers.</summary>
    public abstract void AskAgain();

    public virtual void Logout() => OnInitComplete = OnLoginComplete = OnGetMeComplete = OnGetAvatarComplete = OnJoinGroupComplete = OnInviteComplete
        = OnGetFriendsComplete = OnGetGamersComplete = OnPublishComplete = null;

    public abstract void JoinGroup(string id);

    /// <summary>Invites the first of these friends to play.</summary>
    public abstract void Invite(IReadOnlyList<string> selected);

    public abstract void Publish();
}

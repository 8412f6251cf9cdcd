namespace Korva.Social;

/// <summary>Somebody in the social network.</summary>
public sealed record UserSocial(string id, string fullName, string avatarUrl = "")
{
    public override string ToString() => $"{id} {fullName} {avatarUrl}";
}

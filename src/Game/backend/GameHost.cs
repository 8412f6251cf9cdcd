using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

/// <summary>
/// The address of a game server, as players pass it on: "https://friends.example/#KEY", or "#KEY.PRINT" where only the certificate with that print
/// is to be trusted. The chat, the social network and the terms are at the same address.
/// </summary>
public sealed record GameHost(Uri Address, string Key, string Print)
{
    const int KeyLength = 24, PasswordLength = 14, PrintLength = 64;

    public string CipherPassword => Key[..PasswordLength];

    public string CipherSalt => Key[PasswordLength..];

    /// <summary>
    /// Tells servers apart, also when they move to another machine or network. Whoever plays on one knows its key, and could start another with it, but
    /// not with its certificate.
    /// </summary>
    public string Id => $"{Key}.{(Print.Length > 0 ? Print.ToLowerInvariant() : Address.IsLoopback ? "" : Address.Host)}";

    /// <summary>The id by which this server gets to know a player: the same on all of his devices, and worth nothing on any other server.</summary>
    public string IdOf(string player) =>
        player.Length == 0 ? "" : Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(player), Encoding.UTF8.GetBytes(Id)));

    /// <returns>none when it can't be one, or when others on the network could read what is sent there.</returns>
    public static GameHost? Read(string text)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var address) || !IsPrivate(address)) return null;
        var words = address.Fragment.TrimStart('#').Split('.');
        if (words[0].Length != KeyLength || words.Length > 2 || words.Length == 2 && words[1].Length != PrintLength) return null;
        return new(new(address.GetLeftPart(UriPartial.Authority)), words[0], words.Length == 2 ? words[1] : "");
    }

    /// <summary>Nobody on the network can read what is sent there.</summary>
    public static bool IsPrivate(Uri address) => address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback;

    /// <summary>Checks a certificate. If the address has a print, only the certificate with that print counts.</summary>
    public bool IsGenuine(object line, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors) => Print.Length == 0
        ? errors == SslPolicyErrors.None
        : Print.Equals(certificate?.GetCertHashString(HashAlgorithmName.SHA256), StringComparison.OrdinalIgnoreCase);
}

/// <summary>
/// A game server as players are told of it: "https://friends.example/#KEY", or "#KEY.PRINT" where only the certificate with that print
/// is to be trusted. The chat, the social network and the terms are at the same address.
/// </summary>
public sealed record GameHost(Uri Address, string Key, string Print)
{
    const int KeyLength = 24, PrintLength = 64;

    /// <returns>none when it can't be one, or when everybody on the way could read what is said.</returns>
    public static GameHost? Read(string text)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var address) || !(address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback)) return null;
        var words = address.Fragment.TrimStart('#').Split('.');
        if (words[0].Length != KeyLength || words.Length > 2 || words.Length == 2 && words[1].Length != PrintLength) return null;
        return new(new(address.GetLeftPart(UriPartial.Authority)), words[0], words.Length == 2 ? words[1] : "");
    }
}

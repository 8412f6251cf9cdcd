/// <summary>
/// Where the game's servers are. A build names real ones in the content file of this name; what it leaves empty is answered by
/// the services that run inside the program, if it started them.
/// </summary>
public static class ServiceHosts
{
    sealed class Addresses : BaseData
    {
        public string content = "", country = "", country_own = "", terms = "", store = "";
    }

    static readonly ContentSettings<Addresses> addresses = new(nameof(ServiceHosts));

    /// <summary>Set by whoever starts the game; without it, requests to hosts that are not named fail.</summary>
    public static Uri? Embedded { get; set; }

    public static string Content => Or(addresses.Value.content);

    /// <summary>Tells the country of whoever asks.</summary>
    public static string Country => Or(addresses.Value.country);

    /// <summary>The same from the maker's own server, asked when the first doesn't answer.</summary>
    public static string CountryOwn => Or(addresses.Value.country_own);

    /// <summary>The page with what the player agrees to.</summary>
    public static string Terms => addresses.Value.terms is { Length: > 0 } page ? page : Embedded is { } host ? new Uri(host, "terms").AbsoluteUri : "";

    /// <summary>The game's page in its store.</summary>
    public static string Store => addresses.Value.store;

    static string Or(string host) => host.Length > 0 ? host.TrimEnd('/') : Embedded?.GetLeftPart(UriPartial.Authority) ?? "";
}

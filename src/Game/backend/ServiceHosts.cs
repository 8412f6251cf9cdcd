/// <summary>
/// Where the game's servers are. A build names real ones in the content file of this name; what it leaves empty is answered by
/// the services that run inside the program, if it started them.
/// </summary>
public static class ServiceHosts
{
    sealed class Addresses : BaseData
    {
        public string game = "", social = "", content = "", country = "", country_own = "", promotion = "";
        public string terms = "", privacy = "", store = "", community = "", community_ru = "", gallery = ""; // pages for players
    }

    static readonly ContentSettings<Addresses> addresses = new(nameof(ServiceHosts));

    /// <summary>Set by the program that starts the game; without it, requests to hosts that are not named fail.</summary>
    public static Uri? Embedded { get; set; }

    /// <summary>The server that the player wants to play on; none = the build's.</summary>
    public static GameHost? Chosen { get; set; }

    /// <summary>Where players sign in, save their game and meet; none = nowhere.</summary>
    public static GameHost? Game => Chosen ?? GameHost.Read(addresses.Value.game is { Length: > 0 } own ? own : Embedded?.OriginalString ?? "");

    /// <summary>
    /// How the game server is recognised after a restart; empty = there is none. The one inside the program has another key each time.
    /// </summary>
    public static string GameId => Game is not { } host ? "" : host.Address.Authority == Embedded?.Authority ? "embedded" : host.Id;

    public static string Social => addresses.Value.social is { Length: > 0 } own && Chosen is null ? own.TrimEnd('/') : Game?.Address.GetLeftPart(UriPartial.Authority) ?? "";

    /// <summary>A friend's server has a social network of its own, which knows nobody from here. This names what is saved for each; empty for the build's.</summary>
    public static string SocialMark => Chosen is { } friends ? $"-{Backend.MD5Sum(friends.Id)[..8]}" : "";

    public static string Content => Or(addresses.Value.content);

    /// <summary>Has the banners of other games.</summary>
    public static string Promotion => Or(addresses.Value.promotion);

    /// <summary>Tells callers in which country they are.</summary>
    public static string Country => Or(addresses.Value.country);

    /// <summary>The same from the maker's own server, asked when the first doesn't answer.</summary>
    public static string CountryOwn => Or(addresses.Value.country_own);

    /// <summary>The page with what the player agrees to.</summary>
    public static string Terms
    {
        get
        {
            if (Chosen is null && addresses.Value.terms is { Length: > 0 } page) return page;
            return (Game?.Address ?? Embedded) is { } host ? new Uri(host, "terms").AbsoluteUri : "";
        }
    }

    /// <summary>The page that tells what is stored about players; the terms tell it, too.</summary>
    public static string Privacy => Chosen is null && addresses.Value.privacy is { Length: > 0 } page ? page : Terms;

    public static string Community => addresses.Value.community;

    public static string CommunityRussian => addresses.Value.community_ru;

    /// <summary>The game's page on a network for pictures; the settings lead there once a build has one.</summary>
    public static string Gallery => addresses.Value.gallery;

    /// <summary>The game's page in its store.</summary>
    public static string Store => addresses.Value.store;

    static string Or(string host) => host.Length > 0 ? host.TrimEnd('/') : Embedded?.GetLeftPart(UriPartial.Authority) ?? "";
}

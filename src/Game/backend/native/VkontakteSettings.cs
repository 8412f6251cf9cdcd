namespace Plugins.NativePlugin;

/// <summary>
/// Where and how the social network is asked. A build writes its own values into the content file of this name. Only a developer's own pass
/// comes from an environment variable, so that it never gets into a file of the game: the whole address that the login page led to.
/// </summary>
public sealed class VkontakteSettings : BaseData
{
    public const string Variable = "MIRELUNE_VK_REDIRECT";

    static readonly ContentSettings<VkontakteSettings> settings = new(nameof(VkontakteSettings));

    // the fields are the keys of the file

    /// <summary>Its methods; empty for the network that <see cref="ServiceHosts"/> names.</summary>
    public string apiUrl = "";

    /// <summary>The login page, for the app {0}, the version {1} and the rights {2}.</summary>
    public string oauthUrl = "";

    public string version = "5.63", https = "1", test_mode = "0";

    /// <summary>The game's group on the network, and its own number there.</summary>
    public int groupID, gamesID;

    public static VkontakteSettings Instance => settings.Value;

    /// <summary>Where the methods are, without a slash at the end.</summary>
    public static string ApiUrl => Instance.apiUrl is { Length: > 0 } own ? own.TrimEnd('/') : ServiceHosts.Social + "/method";

    public static string GetTokenEditor() => Get("access_token");

    public static string GetUserEditor() => Get("user_id");

    static string Get(string param) => Get(Environment.GetEnvironmentVariable(Variable) ?? "", param);

    /// <summary>The first value of that name behind the address's "#"; empty when there is none.</summary>
    internal static string Get(string address, string param)
    {
        if (address.Split('#') is not [_, var answer, ..]) return "";
        foreach (var pair in answer.Split('&'))
            if (pair.Split('=') is [var name, { Length: > 0 } value, ..] && name == param) return value;
        return "";
    }
}

namespace Plugins.NativePlugin;

/// <summary>
/// A developer's own pass to the social network: the whole address that its login page led to, in an environment variable, so
/// that it never gets into a file of the game.
/// </summary>
public static class VkontakteSettings
{
    public const string Variable = "MIRELUNE_VK_REDIRECT";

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

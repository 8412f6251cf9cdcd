namespace Korva.Utilites;

/// <summary>
/// How the game speaks to its server. A build writes its own values into the content file of this name. Its hosts and secrets count
/// only where <see cref="ServiceHosts"/> names no server.
/// </summary>
public sealed class BackendSettings : BaseData
{
    public enum EnvironmentType { Production, Staging }

    public enum SchemeType { https, http }

    static readonly ContentSettings<BackendSettings> settings = new(nameof(BackendSettings));

    // the fields are the keys of the file
    public bool isDebug, isEncrypting;
    public string version = "1.0.7";
    public SchemeType scheme;
    public EnvironmentType environment;
    public int timeout = 10, lifetime = 1440; // seconds
    public string productionHost = "", stagingHost = "";
    public string cipherPassword = "", cipherSalt = "", secret = "";

    static BackendSettings Instance => settings.Value;

    /// <summary>Writes what is asked and answered to the log.</summary>
    public static bool IsDebug { get => Instance.isDebug; set => Instance.isDebug = value; }

    public static bool IsEncrypting { get => Instance.isEncrypting; set => Instance.isEncrypting = value; }
    public static SchemeType Scheme { get => Instance.scheme; set => Instance.scheme = value; }
    public static EnvironmentType Environment { get => Instance.environment; set => Instance.environment = value; }

    /// <summary>How long the server may keep silent, in seconds.</summary>
    public static int Timeout { get => Instance.timeout; set => Instance.timeout = value; }

    /// <summary>How long a login lasts after the last success, in seconds.</summary>
    public static int Lifetime => Instance.lifetime;

    /// <summary>Of the protocol, not of the game.</summary>
    public static string Version => Instance.version;

    public static string CipherPassword => ServiceHosts.Game?.CipherPassword ?? Instance.cipherPassword;
    public static string CipherSalt => ServiceHosts.Game?.CipherSalt ?? Instance.cipherSalt;

    /// <summary>Goes into the hash sum of a login.</summary>
    public static string SecretKey => ServiceHosts.Game is null && Instance.secret.Length > 0 ? Instance.secret : CipherSalt;

    /// <summary>Empty when there is no server.</summary>
    public static string BaseUrl => ServiceHosts.Game is { } host ? new Uri(host.Address, "web/").AbsoluteUri : (Environment, Scheme) switch
    {
        (EnvironmentType.Staging, _) when Instance.stagingHost.Length == 0 => "",
        (EnvironmentType.Staging, SchemeType.https) => $"https://{Instance.stagingHost}:1443/web/",
        (EnvironmentType.Staging, _) => $"http://{Instance.stagingHost}:1080/web/",
        _ when Instance.productionHost.Length == 0 => "",
        _ => $"{Scheme}://{Instance.productionHost}/web/",
    };
}

namespace RealtimePlugin;

public enum EnvironmentType { Production, Staging }

/// <summary>How the chat is reached. A build may bring a content file of this name.</summary>
public sealed class RealtimePluginSettings : BaseData
{
    public const string SettingsAssetName = nameof(RealtimePluginSettings);

    static readonly ContentSettings<RealtimePluginSettings> settings = new(SettingsAssetName);

    public bool _debugging, _secure;
    public EnvironmentType _environment = EnvironmentType.Staging;

    /// <summary>A lost connection is opened again.</summary>
    public bool _reconnects;

    /// <summary>Seconds before the first try; each further one waits twice as long.</summary>
    public int _reconnectWait = 5;

    /// <summary>Below 0 there is no limit.</summary>
    [MayBeNegative]
    public int _reconnectAttempts = -1;

    /// <summary>For phones and browsers; on a computer every opening makes a new connection anyway.</summary>
    public bool _forceNew;

    /// <summary>Seconds that an answer may take.</summary>
    public int _timeout = 10;

    public string _socketPath = "/socket";

    /// <summary>The servers' hosts, asked when nobody has named another.</summary>
    public string _production = "localhost", _staging = "localhost";

    public static RealtimePluginSettings Instance => settings.Value;

    /// <summary>The chat is where the game server is.</summary>
    public static string BaseUrl => ServiceHosts.Game?.Address.GetLeftPart(UriPartial.Authority) ?? Instance.OwnUrl;

    /// <summary>Only staging servers have ports of their own.</summary>
    public string OwnUrl => (_secure ? "https://" : "http://") + (_environment, _secure) switch
    {
        (EnvironmentType.Production, _) => _production,
        (_, true) => _staging + ":10443",
        (_, false) => _staging + ":10080",
    };
}

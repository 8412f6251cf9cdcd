namespace Plugins.BillingPlugin;

/// <summary>How the platform's store is spoken to.</summary>
public static class BillingPluginSettings
{
    public const string PluginVersion = "0.2.2";

    public enum MarketplaceType { GooglePlay = 2 }

    public sealed class Values : BaseData
    {
        public bool isDebug;
        public MarketplaceType marketplace = MarketplaceType.GooglePlay;
        public int timeout = 20000;
    }

    static readonly ContentSettings<Values> settings = new(nameof(BillingPluginSettings));

    public static bool IsDebug => settings.Value.isDebug;
    public static MarketplaceType Marketplace => settings.Value.marketplace;

    /// <summary>Milliseconds without an answer after which a question has failed.</summary>
    public static int Timeout => settings.Value.timeout;
}

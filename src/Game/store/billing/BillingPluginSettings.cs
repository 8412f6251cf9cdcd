namespace Plugins.BillingPlugin;

/// <summary>How the platform's store is spoken to.</summary>
public static class BillingPluginSettings
{
    sealed class Values : BaseData
    {
        public int timeout = 20000;
    }

    static readonly ContentSettings<Values> settings = new(nameof(BillingPluginSettings));

    /// <summary>Milliseconds without an answer after which a question has failed.</summary>
    public static int Timeout => settings.Value.timeout;
}

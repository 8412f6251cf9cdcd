/*
 * Defines what a platform's billing must answer, and picks the client that does it. A platform
 * derives from BillingClient and overrides the questions it supports, while the others throw. The
 * factory falls back on the desktop client.
 */
using Plugins.BillingPlugin.Domain;
using Plugins.BillingPlugin.Dto;

namespace Plugins.BillingPlugin;

public interface IBillingClient
{
    void QuerySkuDetails(ProductBag productBag, Action<SkuDetails[]> onComplete, Action<Error> onError);
    void QueryPurchases(Action<Purchase[]> onComplete, Action<Error> onError);
    void LaunchBillingFlow(string sku, Action<Purchase[]> onComplete, Action<Error> onError);
}

public sealed class BillingPluginException(string message) : Exception(message);

/// <summary>Base of every platform's client. There is one in each run of the game.</summary>
public abstract class BillingClient : IBillingClient
{
    static Scene? run;

    protected BillingClient()
    {
        // The scene is remembered statically, so a second client in the same scene is refused
        // while a new scene may have its own.
        if (run == App.Scene) throw new BillingPluginException("BillingClient already initialized");
        run = App.Scene;
    }

    /// <summary>
    /// Throws at once rather than through onError, so callers must not wait for a handler.
    /// </summary>
    public virtual void QuerySkuDetails(ProductBag productBag, Action<SkuDetails[]> onComplete, Action<Error> onError) => throw Missing(nameof(QuerySkuDetails));

    public virtual void QueryPurchases(Action<Purchase[]> onComplete, Action<Error> onError) => throw Missing(nameof(QueryPurchases));

    public virtual void LaunchBillingFlow(string sku, Action<Purchase[]> onComplete, Action<Error> onError) => throw Missing(nameof(LaunchBillingFlow));

    static BillingPluginException Missing(string method) => new($"Not implemented {method} method");
}

public static class BillingClientFactory
{
    public static IBillingClient Create() => OtherPlatform.Own?.CreateBilling() ?? new DesktopBillingClient();
}

/*
 * Turns the billing client's three requests into calls on a bridge object that lives on the
 * phone's side. Bridge and product bag are made together at the first request and then kept, so
 * every request works with the same pair. Ask sends each request with two listeners, one for an
 * array of results and one for an error, and Listener turns the JSON they hear into records for
 * the caller's handlers.
 */
using Plugins.BillingPlugin.Domain;
using Plugins.BillingPlugin.Dto;
using Plugins.NativePlugin;

namespace Plugins.BillingPlugin;

/// <summary>Asks the phone's store through classes of the app's own. The names are theirs.</summary>
public sealed class AndroidBillingClient(NativeFunction phone) : BillingClient
{
    const string PackageName = "com.korva.billing.";

    (NativeFunction Bridge, NativeFunction Products)? found;

    /// <summary>The store's bridge, and the products that it was last asked about. If they can't be found, the next question looks again.</summary>
    (NativeFunction Bridge, NativeFunction Products) Side
    {
        get
        {
            // The pair is stored only once Find has returned, so a failure leaves the field null
            // and the next request tries again.
            try { return found ??= Find(); }
            catch (Exception failure) { throw new BillingPluginException(failure.Message); } // whatever that side throws
        }
    }

    public override void QuerySkuDetails(ProductBag productBag, Action<SkuDetails[]> onComplete, Action<Error> onError)
    {
        var products = Side.Products;
        // The bag outlives the request, so products of an earlier question have to go before new
        // ones are added.
        products("clear");
        foreach (var product in productBag.FindAllInApp()) products("addInApp", product.Sku, product.IsConsumable);
        foreach (var product in productBag.FindAllSubs()) products("addSubs", product.Sku);
        Ask("invokeQuerySkuDetails", products, onComplete, onError);
    }

    public override void LaunchBillingFlow(string sku, Action<Purchase[]> onComplete, Action<Error> onError) => Ask("invokeLaunchBillingFlow", sku, onComplete, onError);

    /// <summary>
    /// This passes the bag as the last QuerySkuDetails left it.
    /// </summary>
    public override void QueryPurchases(Action<Purchase[]> onComplete, Action<Error> onError) => Ask("invokeQueryPurchases", Side.Products, onComplete, onError);

    (NativeFunction Bridge, NativeFunction Products) Find()
    {
        // With calls each setter on what the previous one returned, so every setter has to return
        // an object, or Object throws.
        var options = phone.Object(PackageName + "dto.BillingOptions.<init>").With(
            ("setMarketplace", $"{BillingPluginSettings.Marketplace}"), ("setDebugging", BillingPluginSettings.IsDebug),
            ("setTimeout", BillingPluginSettings.Timeout), ("setClientVersion", BillingPluginSettings.PluginVersion));
        return (phone.Object(PackageName + "bridge.NativeBridge.<init>", options), phone.Object(PackageName + "domain.ProductBag.<init>"));
    }

    void Ask<T>(string method, object what, Action<T[]> onComplete, Action<Error> onError) =>
        Side.Bridge("billingService." + method, what, Listener("Array", onComplete), Listener("Object", onError));

    /// <summary>
    /// For results T is itself an array type, so the whole JSON text is read at once. Hear logs
    /// what fails in reading or in the handler.
    /// </summary>
    static NativeListener Listener<T>(string kind, Action<T> heard) where T : notnull =>
        new($"{PackageName}bridge.{kind}ResultCallback", json => heard(RecordJson.Read<T>(json)));
}

/*
 * Sends billing requests to the app's native library as a function name with JSON or plain text.
 * Each request pins its two handlers and passes their numbers along; the library answers through
 * NativeHandles.Entry, which finds the handler by its number. The constructor hands over that
 * entry, so it comes before any request.
 */
using System.Text.Json;
using Plugins.BillingPlugin.Domain;
using Plugins.BillingPlugin.Dto;
using Plugins.NativePlugin;

namespace Plugins.BillingPlugin;

/// <summary>Asks the phone's store through functions of the app's own library. The names are that side's.</summary>
public sealed class IosBillingClient : BillingClient
{
    readonly NativeFunction library;

    public IosBillingClient(NativeFunction library)
    {
        this.library = library;
        library("Initialize", JsonSerializer.Serialize(new
        {
            debugging = BillingPluginSettings.IsDebug, timeout = BillingPluginSettings.Timeout, clientVersion = BillingPluginSettings.PluginVersion,
        }), NativeHandles.Entry);
    }

    /// <summary>
    /// The serializer keeps these property names as written, so renaming one changes what the
    /// library receives.
    /// </summary>
    public override void QuerySkuDetails(ProductBag productBag, Action<SkuDetails[]> onComplete, Action<Error> onError) => library("InvokeQuerySkuDetails", JsonSerializer.Serialize(new
    {
        inapps = productBag.FindAllInApp().Select(static product => new { sku = product.Sku, consumable = product.IsConsumable }),
        subs = productBag.FindAllSubs().Select(static product => new { sku = product.Sku }),
    }), Pin(onComplete), Pin(onError));

    public override void LaunchBillingFlow(string sku, Action<Purchase[]> onComplete, Action<Error> onError) => library("InvokeLaunchBillingFlow", sku, Pin(onComplete), Pin(onError));

    public override void QueryPurchases(Action<Purchase[]> onComplete, Action<Error> onError) => library("InvokeQueryPurchases", Pin(onComplete), Pin(onError));

    /// <summary>
    /// A handler stays pinned until the library answers its number with unpin set; success and
    /// error have separate numbers.
    /// </summary>
    static nint Pin<T>(Action<T> heard) where T : notnull => NativeHandles.Pin(json => heard(RecordJson.Read<T>(json)));
}

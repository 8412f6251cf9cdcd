/*
 * Passes questions on to an IBillingClient and repacks its arrays of products and purchases into
 * the bags of the Domain namespace, so that callers don't depend on those JSON types. Failures go
 * to onFailed unchanged, as the platform's Error. An empty answer gives an empty bag and still
 * counts as completed.
 */
using Plugins.BillingPlugin.Domain;
using Plugins.BillingPlugin.Dto;

namespace Plugins.BillingPlugin;

/// <summary>The platform's store, as far as it tells of products and purchases. Each question is answered once, by one of its two handlers.</summary>
public sealed class Billing(IBillingClient billingClient)
{
    public const int ERROR_CODE_BILLING_SERVICE_DISCONNECTED = 1000, ERROR_CODE_PURCHASE_CANCELED_BY_USER = 1030, ERROR_CODE_BILLING_UNAVAILABLE = 1040;

    /// <summary>
    /// A client derived from BillingClient can be made once in a scene, so a second call there
    /// throws.
    /// </summary>
    public Billing() : this(BillingClientFactory.Create()) { }

    public void QuerySkuDetails(ProductBag productBag, Action<ProductDetailsBag> onCompleted, Action<Error> onFailed) =>
        billingClient.QuerySkuDetails(productBag, answer =>
        {
            var bag = new ProductDetailsBag();
            // Matched by position: title comes before sku here, while sku is first in Bag.
            foreach (var sku in answer) bag.Add(new(sku.title, sku.sku, sku.price, sku.priceCurrencyCode, sku.priceAmount, sku.description));
            onCompleted(bag);
        }, onFailed);

    public void LaunchBillingFlow(string sku, Action<PurchaseBag> onCompleted, Action<Error> onFailed) =>
        billingClient.LaunchBillingFlow(sku, answer => onCompleted(Bag(answer)), onFailed);

    public void QueryPurchases(Action<PurchaseBag> onCompleted, Action<Error> onFailed) =>
        billingClient.QueryPurchases(answer => onCompleted(Bag(answer)), onFailed);

    static PurchaseBag Bag(Purchase[] purchases)
    {
        var bag = new PurchaseBag();
        foreach (var purchase in purchases)
            bag.Add(new(purchase.sku, purchase.orderId, purchase.token, purchase.signature, purchase.receipt, purchase.isTestMode));
        return bag;
    }
}
